/*
 * Checks a pool that lends copies of a template and keeps its stock under an owner object. NewPool
 * registers it under number 7, by which the static methods find it, while a copy finds its way
 * back from the object alone. The callbacks note in a list when a copy is taken or given back.
 * Culling and the clearing of destroyed copies take time, which passes only through host.Step.
 */
namespace Vantor.Game.Tests;

public sealed class PoolTests : IDisposable
{
    readonly TestHost host = new();
    readonly List<string> told = [];
    readonly SceneObject owner = new("owner");
    readonly VynPooledObject template = SceneObject.NewTemplate("row").Add<VynPooledObject>();

    public PoolTests()
    {
        // Set on the template before a pool exists; the copies made from it report to the same
        // list.
        template.OnSpawn = () => told.Add("taken");
        template.OnDespawn = () => told.Add("given back");
    }

    public void Dispose() => host.Dispose();

    [Theory]
    [InlineData(EPoolExceededMode.Ignore, "new", "taken taken taken")]
    [InlineData(EPoolExceededMode.StopSpawning, "none", "taken taken")]
    [InlineData(EPoolExceededMode.ReUse, "oldest", "taken taken given back taken")]
    public void A_full_pool_does_what_its_mode_says(EPoolExceededMode mode, string third, string events)
    {
        var pool = NewPool(min: 2, max: 2, mode);
        var (oldest, other) = (pool.Spawn(), pool.Spawn());

        // Both copies are out. Ignore makes a third beyond the maximum, StopSpawning returns null,
        // and ReUse gives the oldest back before it is taken again, which explains the extra
        // "given back".
        var answer = pool.Spawn();
        Assert.Equal(third, answer is null ? "none" : answer == oldest ? "oldest" : answer == other ? "other" : "new");
        Assert.Equal(events, string.Join(' ', told));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Copies_come_back_and_are_used_again(bool staysAwake)
    {
        var pool = NewPool(min: 1, hide: staysAwake);
        var hand = new SceneObject("hand") { LocalPosition = new(0, 1, 0) };
        var copy = pool.Spawn()!;
        Assert.Equal(("row_clone", true, owner), (copy.Object.Name, copy.Object.IsActiveInTree, copy.Object.Parent));
        // Moved to another parent, so that giving it back has to return it to the owner.
        copy.Object.SetParent(hand);

        VynObjectPool.DespawnObject(copy.Object);
        pool.Despawn(copy);                                             // is there already
        Assert.Equal(("row_stock", staysAwake, owner), (copy.Object.Name, copy.Object.IsActiveInTree, copy.Object.Parent));
        // A copy that stays awake in stock is put far away instead of being switched off, so
        // taking it again must reset its position.
        Assert.Equal(staysAwake, copy.Object.Position.Length() > 99999);

        Assert.Same(copy, VynObjectPool.SpawnObject(7));
        Assert.Equal(Vector3.Zero, copy.Object.LocalPosition);
        Assert.NotSame(copy, pool.Spawn());
        Assert.Equal(3, owner.Children.Count);                          // the second one was made in a block of two

        VynObjectPool.DespawnAllObjects(7);
        Assert.All(owner.Children, static child => Assert.Equal("row_stock", child.Name));
        // The hand came from no pool, so it is destroyed instead, which is complete only after a
        // step.
        VynObjectPool.DespawnObject(hand);
        host.Step();
        Assert.True(hand.IsDestroyed);
    }

    [Fact]
    public void Unused_copies_beyond_the_maximum_go_in_blocks()
    {
        var pool = NewPool(min: 9);
        // Nine copies stand against a maximum of five. A block of two goes per second, 9, 7, 5,
        // and then it stops.
        foreach (var left in new[] { 9, 7, 5, 5 })
        {
            Assert.Equal(left, owner.Children.Count);
            host.Step(FrameClock.FramesPerSecond);
        }
        pool.Populate(4);
        // Without smart culling one call gets down to the maximum, with no time passing.
        pool.Cull(bSmartCull: false);
        Assert.Equal(5, owner.Children.Count);
    }

    [Fact]
    public void Copies_that_somebody_destroyed_are_passed_over()
    {
        // The maximum limits copies in use, not stock: three are made though only two may be out.
        var pool = NewPool(min: 3, max: 2, EPoolExceededMode.ReUse);
        owner.Children[2].Destroy();                                    // the next one in stock
        var (first, second) = (pool.Spawn()!, pool.Spawn()!);
        first.Object.SafeDestroy();
        host.Step();
        // The stock is empty and the oldest copy is gone, so reuse must move on to the second.
        Assert.Same(second, pool.Spawn());
        pool.DespawnAll();
        Assert.Same(second, pool.Spawn());
    }

    [Fact]
    public void Destroyed_copies_make_room_for_others_after_a_while()
    {
        var pool = NewPool(min: 1, max: 1, EPoolExceededMode.StopSpawning);
        // The destroyed copy still fills the only place until the pool looks again, about a second
        // later.
        pool.Spawn()!.Object.Destroy();
        host.Step(FrameClock.FramesPerSecond + 1);
        Assert.NotNull(pool.Spawn());
    }

    [Fact]
    public void A_number_belongs_to_the_pool_that_took_it_first()
    {
        var first = NewPool();
        var second = NewPool();
        Assert.Contains("7 is already taken", Assert.Single(host.Complaints));
        // The second pool never got the number, so releasing it must not strike out the first.
        second.Release();
        Assert.Same(first, VynObjectPool.GetPool(7));

        // Preparing the pool again under 8 frees 7.
        first.Prepare(8, template, 2, 1, 5, EPoolExceededMode.Ignore, true, 1, false);
        Assert.Null(VynObjectPool.SpawnObject(7));
        Assert.Same(first, VynObjectPool.GetPool(8));
        owner.Destroy();
        host.Step();
        Assert.Null(VynObjectPool.GetPool(8));
    }

    [Fact]
    public void Taking_from_stock_and_giving_back_allocates_nothing()
    {
        // The callbacks would add to the list, whose growth would be counted.
        template.OnSpawn = template.OnDespawn = null;
        var pool = NewPool(min: 3);
        for (var i = 0; i < 2; i++)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            pool.Despawn(pool.Spawn());
            if (i == 1) Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
        }
    }

    VynObjectPool NewPool(int min = 1, int max = 5, EPoolExceededMode mode = EPoolExceededMode.Ignore, bool hide = false) =>
        VynObjectPool.NewPool(owner, 7, template, 2, min, max, mode, autoCull: true, cullingSpeed: 1, hideOnDespawn: hide)!;
}
