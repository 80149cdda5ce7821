/*
 * Fills a loaded zone with a player and a monster in every slot and measures the time and bytes
 * that their logic takes, apart from any drawing. Run builds the world in the order that later
 * steps need: the zone, the manager with its cameras and screens, the players, the monsters, and
 * last MeasureFights, which lets those monsters cast. Enter and Release each make the actor of one
 * slot and set it down where Somewhere finds ground. The measurements share one InGameManager, so
 * the actors of earlier ones are still in the world during later ones.
 */
using Vantor.Game;

namespace Vantor.Bench;

/// <summary>What the actors cost besides their pictures: 300 characters who run through the first zone, and 300 monsters that wander.</summary>
public sealed class WorldBenchmark : Benchmark
{
    /// <summary>
    /// Every slot must be filled, because the measured loops take each entry without asking whether
    /// it is null.
    /// </summary>
    const int Players = S01_GLOBAL_OBJECT.MAX_AVATAR_OBJECT_NUM, Monsters = S01_GLOBAL_OBJECT.MAX_MONSTER_OBJECT_NUM;

    public override void Run()
    {
        using var runtime = StartRuntime();
        (Resources.Load<SceneObject>("z001/z001") ?? throw new FileNotFoundException("There is no zone; build the content first")).Copy();
        var world = new SceneObject("World").Add<InGameManager>();
        world.WorldCam = new SceneObject("camera") { Position = new(0, 20, -30) }.Add<Camera>();
        world.UICam = new SceneObject("flat camera").Add<Camera>();
        world.UICam.IsOrthographic = true;
        var plates = new SceneObject("plates");
        plates.Add<Panel>();
        new SceneObject("screens").Add<UIController>().MonsterUIInfo = plates;
        InGameObjPool.ExplicitInit();
        // Enter looks for ground by casting a ray, so the zone has to be in the world before this.
        for (var i = 0; i < Players; i++) world.Players[i] = Enter(i);
        for (var i = 0; i < 600; i++) runtime.Frame();                // until all are dressed

        var way = 0f;
        // The places are read now, before anyone runs; the distance from them shows that the
        // measured logic did move the players.
        var before = world.Players.Select(static player => player!.GetCoord1()).ToList();
        var (time, bytes) = Measure(() =>
        {
            // Slot 0 is left out here, and so it is from the sum of the ways below.
            foreach (var player in world.Players.AsSpan(1))
            {
                // The step is a thirtieth of a second however long the frame really took, so each
                // run does comparable work.
                player!.Logic(1 / 30f);
                player.Place();
            }
        });
        for (var i = 1; i < Players; i++) way += Vector3.Distance(before[i], world.Players[i]!.GetCoord1());
        // Measure gives microseconds, hence the division for milliseconds.
        Print("logic of all who run", time / 1000, $"ms, {bytes} B a frame");
        Print("metres that each has come", way / Players, "");

        (time, bytes) = Measure(() =>
        {
            foreach (var player in world.Players.AsSpan(1))
            {
                player!.updateForOutLawStateForNameLabel();
                player.updateForHeadHudFollowing();
            }
        });
        Print("names over their heads", time / 1000, $"ms, {bytes} B a frame");

        S05_PATCH_LOGIC.LoadData();
        for (var i = 0; i < Monsters; i++) world.Enemys[i] = Release(i);
        runtime.Frame();
        (time, bytes) = Measure(() =>
        {
            foreach (var monster in world.Enemys)
            {
                monster!.Logic(1 / 30f);
                monster.Place();
            }
        });
        Print("logic of all who wander", time / 1000, $"ms, {bytes} B a frame");
        MeasureFights(world);
    }

    /// <summary>Measures fights. Bolts live for seconds, so many frames of almost no length are measured.</summary>
    static void MeasureFights(InGameManager world)
    {
        const int aura = 15, ofPhase = 903, warlord = 30;
        // Even 10,000 frames of this length add up to only one second of the game.
        const float moment = 0.0001f;
        // One number serves as the slot of an effect, a bolt and the monster that casts both.
        // Bullets must be just as long as Effects, since the loop below goes through all of it,
        // and there must be at least as many monsters.
        for (var i = 0; i < world.Effects.Length; i++)
        {
            (world.Effects[i] = new SceneObject("effect").Add<EffectObject>()).Initialize();
            (world.Bullets[i] = new SceneObject("bolt").Add<BulletObject>()).Initialize();
            var monster = world.Enemys[i]!;
            (monster.MonsterInfo.mIndex, monster.ActionInfo.mIndex) = (warlord, 5);
            // By reference, so that the target is written into the monster's own action. The
            // target is the player of the same slot, and the 1 is the number that Enter and
            // Release hand to Set.
            ref var action = ref monster.ActionInfo;
            (action.mTargetObjectSort, action.mTargetObjectServerIndex, action.mTargetObjectUniqueNumber) = (ObjectSort.Player, i, 1);
            world.CREATE_EFFECT_OBJECT(aura, ofPhase, i, ObjectSort.Monster, i, 1, action, 0, tAllowDuplicate: true);
            world.CREATE_BULLET_OBJECT(i, ObjectSort.Monster, i, 1, action);
        }
        var (time, bytes) = Measure(() =>
        {
            foreach (var effect in world.Effects) effect!.Logic(moment);
            foreach (var bolt in world.Bullets) bolt!.Logic(moment);
        });
        // Counted after the measurement: a low number warns that the time below covers few living
        // effects and bolts.
        Print("effects and bolts in the air", world.Effects.Count(static effect => effect!.mValidState)
            + world.Bullets.Count(static bolt => bolt!.mValidState), "");
        Print("logic of effects and bolts", time / 1000, $"ms, {bytes} B a frame");
    }

    /// <summary>A monster that has a long way to go.</summary>
    static EnemyActor Release(int slot)
    {
        var monster = new SceneObject($"MONSTER_OBJECT_{slot + 1:D3}").Add<EnemyActor>();
        monster.Initialize();
        ref var record = ref monster.MonsterInfo;
        // Both references reach into the monster's own record, which must be complete before Set
        // receives it. The kinds go round from 1 to 30: slot 29 gets 30, and slot 30 gets 1 again.
        ref var action = ref record.mG_ACTION_INFO;
        (record.mIndex, action.mIndex, action.mSpeed) = (slot % 30 + 1, 3, 1.5f);
        // The start is a place on the ground. The goal is another one times ten, up to 1500 from
        // the middle along x and z, so that the monster does not arrive while it is measured.
        Somewhere().CopyTo(action.mCoord_1);
        (Somewhere() * 10).CopyTo(action.mCoord_2);
        monster.Set(slot, slot, 1, record);
        return monster;
    }

    /// <summary>
    /// Makes a runner whose looks follow from the slot: slot 4 gets tribe 2, gender 1, face 2, head
    /// 5 and weapon 2. Tribe, face and weapon change together, so there are 42 different looks
    /// before they repeat.
    /// </summary>
    static PlayerActor Enter(int slot)
    {
        var player = new SceneObject($"AVATAR_OBJECT_{slot + 1:D3}").Add<PlayerActor>();
        player.Initialize();
        ref var avatar = ref player.AvatarInfo;
        (avatar.mTribe[0], avatar.mGender, avatar.mFace, avatar.mHead, avatar.mWeapon) = (slot % 3 + 1, slot % 2 + 1, slot % 3 + 1, slot % 7 + 1,
            slot % 3 + 1);
        // The motion depends on the weapon: weapons 1 to 3 give 7 to 9.
        ref var action = ref avatar.mG_ACTION_INFO;
        (action.mIndex, action.mSpeed, action.mFront) = (avatar.mWeapon + 6, 5, Chance.Between(0, 360));
        Somewhere().CopyTo(action.mCoord_1);
        player.Set(slot, slot, 1, avatar, isNameLabelActive: true);
        return player;
    }

    /// <summary>
    /// Finds a random place by looking straight down from a height of 200, at the layers of
    /// LM_CHECK_Y_COORD alone. Where the ray meets nothing, the place is the origin.
    /// </summary>
    static Vector3 Somewhere()
    {
        var sky = new Vector3(Chance.Between(-150, 150), 200, Chance.Between(-150, 150));
        return Physics.CastRay(new(sky, -Vector3.UnitY), out var ground, layers: S15_GAME_DEF.LM_CHECK_Y_COORD) ? ground.Point : Vector3.Zero;
    }
}
