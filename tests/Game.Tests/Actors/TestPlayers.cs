using System.Buffers.Binary;

namespace Vantor.Game.Tests;

/// <summary>
/// Characters on flat ground 10 m high, with a wall at z = 20 and water from x = 50 on. All their motions last one second.
/// The first is the player's own, and the test is his server.
/// </summary>
public sealed class TestPlayers : IDisposable
{
    public const float Ground = 10;
    const int EndOfAction = 8;

    readonly TestWire wire = new();

    public TestPlayers()
    {
        var motions = Enumerable.Range(1, 125).Select(static motion => ($"A_{motion:D3}.anim.xml", """<MotionClip Length="1"/>"""));
        Pack("c_001_001_skin", ("C_001_001_000_000.prefab.xml", """<ClipPlayer Name="Skeleton"/>"""));
        Pack("c_001_001_motion", [.. motions]);
        Block(new(0, Ground - 5, 0), new(100, 10, 400), layer: 9);
        Block(new(0, Ground + 5, 20.5f), new(100, 10, 1), layer: 10);
        Block(new(75, Ground - 5, 0), new(50, 10.2f, 400), layer: SceneLayer.Water);
        World = new SceneObject("World").Add<InGameManager>();
        World.IsEnabled = false;                                     // tests move people themselves
        S03_DATA_OBJECT.Dic_ActorAni.Clear();
        UtilitySetting.AVATAR_IS_BATTLE_STATE = false;               // whatever the test before fought

        static void Pack(string name, params (string, string)[] files) =>
            S01_GLOBAL_OBJECT.Instance.New_AssetBundles[name] = Bundle.Open(name, TestBundle.Pack(files));
    }

    public InGameManager World { get; }

    public TestWire Wire => wire;

    public static void Block(Vector3 middle, Vector3 size, int layer) =>
        new SceneObject("block") { Position = middle, Layer = layer }.Add<BoxCollider>().Size = size;

    /// <param name="slot">0 is the player's own.</param>
    public PlayerActor Enter(int slot, int action = 2, int level = 1, int weapon = 1, Vector3? at = null, float speed = 0, int slowing = 0)
    {
        var player = World.Players[slot] = new SceneObject($"Player {slot}").Add<PlayerActor>();
        player.Initialize();
        ref var avatar = ref player.AvatarInfo;
        (avatar.mTribe[0], avatar.mGender, avatar.mLevel, avatar.mWeapon, avatar.mLifeInfo[1]) = (1, 1, level, weapon, 100);
        (avatar.mG_ACTION_INFO.mIndex, avatar.mG_ACTION_INFO.mSpeed, avatar.mG_ACTION_INFO.mSkillIndex) = (action, speed, slowing);
        (at ?? new(0, Ground, 0)).CopyTo(avatar.mG_ACTION_INFO.mCoord_1);
        player.Set(slot, 100 + slot, 1, avatar, true);
        return player;
    }

    /// <summary>
    /// What the server is told: "8:2" says that the character goes on to action 2, "7:11" asks for action 11, "5:2" for another zone.
    /// </summary>
    public List<string> Sent()
    {
        var sent = new List<string>();
        for (ReadOnlySpan<byte> bytes = wire.Sent(); bytes.Length > 0;)
        {
            var request = BinaryPrimitives.ReadInt32LittleEndian(bytes);
            sent.Add(request is 5 or 7 or EndOfAction ? $"{request}:{BinaryPrimitives.ReadInt32LittleEndian(bytes[4..])}" : $"{request}");
            bytes = bytes[(request switch { 5 => 16, 7 => 56, EndOfAction => 24, 9 => 16, 10 => 40, 106 => 4,
                _ => throw new InvalidDataException($"{request}") })..];
        }
        return sent;
    }

    public void Dispose() => wire.Dispose();
}
