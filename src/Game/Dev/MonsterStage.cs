namespace Vantor.Game;

/// <summary>
/// Beasts and their kings come at whoever looks, each in a frame that shows what he is like. The space key lets them fight on.
/// </summary>
public sealed class MonsterStage : Component
{
    /// <summary>Who does what until which frame, metres to the side and back from where the stage begins, and degrees by which he looks past the camera.</summary>
    static readonly (int Monster, int Action, int Frame, float Aside, float Back, float Front)[] all =
    [
        (603, 542, 23, 0.2f, 3.6f, 4),
        (612, 747, 40, -4.2f, 4.8f, 38), (601, 2, 30, 4.9f, 6.4f, -22),
        (602, 2, 20, -1.4f, 12.5f, 0), (609, 2, 10, 9.6f, 9.8f, -24), (608, 2, 40, -9.6f, 10.5f, 24),
        (24, 5, 13, 6.6f, 2.4f, -30), (9, 5, 13, -7.0f, 2.2f, 30),
        (15, 4, 5, -1.5f, -3.9f, 26), (25, 4, 11, 1.6f, -3.2f, -24), (26, 4, 6, -3.7f, -1.6f, 30), (6, 4, 12, 3.6f, -1.4f, -34),
        (1, 4, 14, 0.5f, -1.6f, 8), (18, 5, 15, -5.4f, 0.2f, 24), (17, 5, 12, 5.4f, 0.0f, -30),
    ];

    readonly List<EnemyActor> monsters = [];
    bool isOn;

    protected override void Created()
    {
        S05_PATCH_LOGIC.LoadData();
        foreach (var (monster, action, _, aside, back, front) in all) monsters.Add(Show(monster, action, new(aside, 0, -back), front));
    }

    EnemyActor Show(int monster, int action, Vector3 place, float front)
    {
        var actor = new SceneObject($"Monster {monster}") { Layer = SceneLayer.World }.Add<EnemyActor>();
        actor.Initialize();
        var record = new G_OBJECT_FOR_MONSTER();
        record.Initialize();
        (record.mIndex, record.mG_ACTION_INFO.mIndex, record.mG_ACTION_INFO.mFront) = (monster, action, Object.Angles.Y + front);
        (Object.Position + Object.Rotation.Rotate(place)).CopyTo(record.mG_ACTION_INFO.mCoord_1!);
        S04_UTILITY_OBJECT.Instance.Ground(record.mG_ACTION_INFO.mCoord_1!);
        actor.Set(monsters.Count, monsters.Count, 1, record);
        actor.Place();
        return actor;
    }

    protected override void Step()
    {
        if (Input.WasKeyPressed(Key.Space)) isOn = !isOn;
        foreach (var (i, monster) in monsters.Index())
        {
            var isAwaited = isOn || monster.GetMotionTime * 30 < all[i].Frame;
            foreach (var clips in monster.Object.GetAllBelow<ClipPlayer>()) clips.IsEnabled = isAwaited;
            if (isAwaited) monster.Logic(Clock.FrameTime);
        }
    }
}
