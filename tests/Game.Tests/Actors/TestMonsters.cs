/*
 * Puts monsters into the world of a TestPlayers, gives them orders as the server would, and reads
 * back the hits they report. The constructor packs the motion bundles and fills the monster table
 * before the player enters and the wire connects. A test then calls Show to place a monster, Tell
 * for further orders, Live to let time pass and Reports for the outcome. World, wire and player
 * belong to the inner TestPlayers, which Dispose releases.
 */
using System.Buffers.Binary;

namespace Vantor.Game.Tests;

/// <summary>Monsters on the ground of <see cref="TestPlayers"/>. Their motions last a second; those of bosses, from 102 on, last four.</summary>
public sealed class TestMonsters : IDisposable
{
    /// <summary>
    /// These are row numbers in the monster table, not model numbers: Boar is row 4 but uses model
    /// 2, whose bundle is packed as 002.
    /// </summary>
    public const int Wolf = 1, Spirit = 2, Robber = 3, Boar = 4;

    readonly TestPlayers players = new();

    public TestMonsters()
    {
        // The fixed numbers may also be among the keys of Blow.OfActions, so Distinct is applied
        // when packing to keep file names in a bundle unique.
        int[] plain = [1, 2, 3, 4, 5, 6, 7], longer = [202, 302, 303, 551, 563, 564,
            .. Blow.OfActions.Keys.Where(static action => action is not (747 or 748))];
        Pack("001", plain, longer);
        Pack("003", [.. plain, 8, 10], []);
        Pack("002", [.. plain, 9], []);
        for (var monster = 1; monster <= 612; monster++) TestTables.Data.mMONSTER_INFO.Add(monster, (ref MONSTER_DATA row) =>
        {
            row.m3DDataNumber = monster switch { Robber => 3, Boar => 2, _ => 1 };
            row.mTypeInfo[2] = monster >= 600 ? 6 : monster == Spirit ? 3 : 0;
            (row.mTotalHitNum, row.mHitFrameInfo[0], row.mRadiusInfo[0]) = (1, 15, 20);
            (row.mSizeInfo[0], row.mSizeInfo[1], row.mBulletInfo[1]) = (10, 20, 200);
        });
        Player = players.Enter(0);
        Wire.Step();                                                         // connects

        static void Pack(string model, int[] plain, int[] longer) => TestMonsters.Pack("m" + model,
        [
            ($"M_{model}_000_OBJECT.prefab.xml", """<ClipPlayer Name="Model" With="EnemyMeshObject" EnemyMeshObject.halfHP="Battered"><Object Name="Battered"/></ClipPlayer>"""),
            .. plain.Select(static motion => ($"A_{motion:D3}.anim.xml", """<MotionClip Length="1"/>""")),
            .. longer.Distinct().Select(static motion => ($"A_{motion:D3}.anim.xml", """<MotionClip Length="4"/>""")),
        ]);
    }

    /// <summary>What the program has downloaded.</summary>
    public static void Pack(string bundle, (string, string)[] files) =>
        S01_GLOBAL_OBJECT.Instance.New_AssetBundles[bundle] = Bundle.Open(bundle, TestBundle.Pack(files));

    public PlayerActor Player { get; }

    public InGameManager World => players.World;

    public TestWire Wire => players.Wire;

    /// <summary>
    /// The height counts from the ground at 10, so At(3, 4, 2) is (3, 12, 4).
    /// </summary>
    public static Vector3 At(float x, float z, float above = 0) => new(x, TestPlayers.Ground + above, z);

    /// <summary>A monster that has just been told to do something.</summary>
    /// <param name="goal">Where the action leads.</param>
    /// <param name="skill">The skill's form, or how fast a slide slows down.</param>
    public EnemyActor Show(int monster, int action, Vector3? at = null, Vector3? goal = null, float speed = 0, int skill = 0, int slot = 0,
        PlayerActor? target = null)
    {
        // A slot's actor is created once and reused. One that is still valid is switched off
        // before Set gives it its new record.
        var actor = World.Enemys[slot] ??= New();
        if (actor.mValidState) actor.Off();
        // The monster enters with action 2 and only then gets the wanted action through Tell, so
        // it arrives as an order to a monster already there.
        actor.Set(slot, 500 + slot, 1, Record(monster, 2, at ?? At(0, 0)));
        Tell(actor, action, goal, speed, skill, target);
        return actor;
    }

    static EnemyActor New()
    {
        var actor = new SceneObject("Monster").Add<EnemyActor>();
        actor.Initialize();
        return actor;
    }

    public static G_OBJECT_FOR_MONSTER Record(int monster, int action, Vector3 at)
    {
        var record = TestGame.New<G_OBJECT_FOR_MONSTER>();
        (record.mIndex, record.mG_ACTION_INFO.mIndex) = (monster, action);
        record.mLifeInfo[0] = record.mLifeInfo[1] = 1000;
        at.CopyTo(record.mG_ACTION_INFO.mCoord_1);
        return record;
    }

    public static void Tell(EnemyActor actor, int action, Vector3? goal = null, float speed = 0, int skill = 0, PlayerActor? target = null)
    {
        var told = TestGame.New<G_ACTION_INFO>();
        // Starting from the actor's present action keeps whatever is not overwritten below.
        // Without a goal the action leads to where the actor stands.
        told.Assign(actor.ActionInfo);
        (told.mIndex, told.mSpeed, told.mSkillIndex) = (action, speed, skill);
        (goal ?? actor.GetCoord1()).CopyTo(told.mCoord_2);
        // Without a target these fields stay as Assign left them; they are not reset.
        if (target is not null)
            (told.mTargetObjectSort, told.mTargetObjectServerIndex, told.mTargetObjectUniqueNumber) = (ObjectSort.Player, target.ObjectIndex,
                target.UniqueNumber);
        actor.R_G_ACTION_INFO_OK(told);
    }

    public static void Live(EnemyActor actor, float seconds)
    {
        // Half a second is 15 frames. Rounding keeps a product slightly above a whole number from
        // adding a frame.
        for (var frame = 0; frame < MathF.Round(seconds * 30); frame++) actor.Logic(1 / 30f);
    }

    /// <summary>The actions of monsters by which the player was reported hit.</summary>
    public List<int> Reports()
    {
        var reports = new List<int>();
        // Each report is 40 bytes, or ten little-endian integers; number 8, at byte 32, is the
        // action. Anything other than a hit by a monster fails the assertion.
        for (ReadOnlySpan<byte> bytes = Wire.Sent(); bytes.Length > 0; bytes = bytes[40..])
        {
            Assert.Equal((10, 2, ObjectSort.Monster), (Number(bytes, 0), Number(bytes, 1), Number(bytes, 5)));
            reports.Add(Number(bytes, 8));
        }
        return reports;

        static int Number(ReadOnlySpan<byte> bytes, int place) => BinaryPrimitives.ReadInt32LittleEndian(bytes[(place * 4)..]);
    }

    public void Dispose() => players.Dispose();
}
