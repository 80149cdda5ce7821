namespace Vantor.Game;

/// <summary>
/// Beasts and their kings come at whoever looks, each in a frame that shows what he is like. The space key lets them fight on.
/// </summary>
public sealed class MonsterStage : Component
{
    /// <summary>Who does what until which frame (the motion has begun a little earlier), metres to the side and back from where the stage begins, and degrees by which he looks past the camera.</summary>
    static readonly (int Monster, int Action, int Frame, float Aside, float Back, float Front)[] all =
    [
        (603, 542, 23, 0.4f, 3.4f, 4),
        (612, 747, 40, -4.0f, 4.6f, 38), (601, 2, 30, 5.5f, 5.2f, -26),
        (602, 2, 20, -1.6f, 12, 0), (609, 2, 10, 9.8f, 9.4f, -28), (608, 2, 40, -9.2f, 9.8f, 24),
        (24, 5, 8, 6.7f, 2.4f, -34), (9, 5, 8, -7.2f, 1.9f, 30),
        (15, 5, 7, -0.7f, -4.3f, 22), (20, 102, 7, -2.5f, -3.3f, 26), (25, 5, 6, 1.4f, -3.7f, -14), (10, 5, 7, -4.0f, -1.6f, 30),
        (26, 5, 7, 3.0f, -3.5f, -36), (6, 5, 7, 4.7f, -2.2f, -38), (18, 5, 15, -5.5f, -1.2f, 28), (17, 5, 8, -5.3f, 0.9f, 28),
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
