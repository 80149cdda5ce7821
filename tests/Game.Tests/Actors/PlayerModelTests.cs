/*
 * Drives the PCCacheManager singleton through DespawnPCObject and SpawnPCObject and checks which
 * parked models come back, which are destroyed and when. NewModel builds each model and gives it,
 * through Init, the pair of numbers by which SpawnPCObject looks it up. Destruction is read only
 * after host.Step(), because it takes effect when a frame runs. One test leaves the cache aside
 * and checks PCCacheInfo's own record of equipped parts.
 */
namespace Vantor.Game.Tests;

public sealed class PlayerModelTests : IDisposable
{
    const int SkeletonPart = 14;

    /// <summary>
    /// Field initializers run from top to bottom, so the host exists before PCCacheManager.Instance
    /// is first read.
    /// </summary>
    readonly TestHost host = new();
    readonly PCCacheManager cache = PCCacheManager.Instance;

    public void Dispose() => host.Dispose();

    [Fact]
    public void Who_returns_gets_the_model_that_was_put_away_last()
    {
        // The third model differs only in its second number and is put away last, so a lookup by 5
        // alone would wrongly return it.
        var (older, newer, other) = (NewModel(5, 77), NewModel(5, 77), NewModel(5, 78));
        var (parts, plate) = (new SceneObject("PARTS"), new SceneObject("Baram").Add<MonsterUIInfo>());
        newer.SetEquipItemInfo(2, itemID: 81001, new("body"), null);
        cache.DespawnPCObject(older.Object, null, null);
        cache.DespawnPCObject(newer.Object, parts, plate);
        cache.DespawnPCObject(other.Object, null, null);
        // Parking hides the parts and the plate and withdraws the item's confirmation, yet the
        // entry keeps its ItemID, which is read again after the spawn.
        Assert.Equal((false, false, false), (parts.IsActive, plate.Object.IsActive, newer.GetEquipItemInfo(2)!.IsValid));
        Assert.True(newer.Object.Position.Length() > 99999);

        Assert.Same(newer, cache.SpawnPCObject(5, 77));
        Assert.Equal((true, true, Vector3.Zero), (parts.IsActive, plate.Object.IsActive, newer.Object.LocalPosition));
        Assert.Equal(81001, newer.GetEquipItemInfo(2)!.ItemID);
        // The older model dies while it is parked. The cache has to pass over it and return null,
        // not the dead object or the (5, 78) model.
        older.Object.SafeDestroy();
        host.Step();
        Assert.Null(cache.SpawnPCObject(5, 77));
    }

    [Fact]
    public void Parts_that_nobody_confirmed_go()
    {
        var model = NewModel(1, 1);
        var (body, cape, glow) = (new SceneObject("body"), new SceneObject("cape"), new SceneObject("glow"));
        model.SetEquipItemInfo(2, 10, body, null);
        model.SetEquipItemInfo(1, 20, cape, glow);
        model.SetEquipItemInfo(19, 30, body, null);                     // there is no such part
        model.Invalidate();
        // Invalidate withdraws every confirmation and this line renews one, so part 2 stays while
        // part 1 loses both its object and its effect.
        model.GetEquipItemInfo(2)!.IsValid = true;

        model.DestroyInvalidEquipItems();
        host.Step();
        Assert.Equal((false, true, true), (body.IsDestroyed, cape.IsDestroyed, glow.IsDestroyed));
        Assert.Equal((-1, null), (model.GetEquipItemInfo(1)!.ItemID, model.GetEquipItemInfo(1)!.ItemObj));
    }

    [Fact]
    public void The_oldest_models_make_room_and_give_their_skeletons_back()
    {
        var template = SceneObject.NewTemplate("skeleton");
        template.Add<MeshRenderer>();
        VynObjectPool.NewPool(new SceneObject("pool"), 1001, template.Add<VynPooledObject>(), 2, 1, 4, EPoolExceededMode.Ignore, true, 1, true);
        var skeleton = VynObjectPool.SpawnObject(1001)!;
        var first = NewModel(0, 0);
        skeleton.Object.SetParent(first.Object);
        skeleton.Object.Get<MeshRenderer>()!.IsEnabled = false;
        first.SetEquipItemInfo(SkeletonPart, 0, skeleton.Object, null);

        cache.DespawnPCObject(first.Object, null, null);
        // With the first model this parks 201. The next one is the 202nd, which pushes out the
        // first and leaves 201 children.
        for (var i = 1; i <= 200; i++) cache.DespawnPCObject(NewModel(i, i).Object, null, null);
        host.Step();
        Assert.False(first.IsDestroyed);                                // one more than the limit finds room
        cache.DespawnPCObject(NewModel(201, 201).Object, null, null);
        host.Step();
        Assert.True(first.IsDestroyed);
        Assert.Equal(201, cache.Object.Children.Count);
        Assert.True(skeleton.Object.Get<MeshRenderer>()!.IsEnabled);
        // Getting the same instance shows that the skeleton went back to its pool and did not die
        // with the model it hung under.
        Assert.Same(skeleton, VynObjectPool.SpawnObject(1001));
    }

    [Fact]
    public void Models_that_nobody_asks_for_go_after_five_minutes()
    {
        var (early, late) = (NewModel(1, 1), NewModel(2, 2));
        cache.DespawnPCObject(early.Object, null, null);
        host.Step(seconds: 20);
        cache.DespawnPCObject(late.Object, null, null);
        host.Step(seconds: 275);
        // The early model has now waited 20 + 275 + 10 = 305 seconds and the late one 285, so only
        // the first is past 300.
        host.Step(frames: 10 * FrameClock.FramesPerSecond);             // until the next look at them
        host.Step();
        Assert.Equal((true, false), (early.IsDestroyed, late.IsDestroyed));
    }

    [Fact]
    public void What_is_no_players_model_is_not_kept()
    {
        // Without a PCCacheInfo the object has no numbers to be found by, so it is destroyed, and
        // its plate with it.
        var (stray, plate) = (new SceneObject("stray"), new SceneObject("plate").Add<MonsterUIInfo>());
        cache.DespawnPCObject(stray, null, plate);
        host.Step();
        Assert.Equal((true, true), (stray.IsDestroyed, plate.IsDestroyed));
    }

    static PCCacheInfo NewModel(int index, int unique)
    {
        var model = new SceneObject("MODEL").Add<PCCacheInfo>();
        model.Init(index, unique);
        return model;
    }
}
