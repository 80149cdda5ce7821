namespace Vantor.Game;

/// <summary>
/// Beasts and their kings come at whoever looks, each in a frame that shows what he is like. The space key lets them fight on.
/// </summary>
public sealed class MonsterStage : Component
{
    /// <summary>
    /// The stage's cast: who does what until which frame (the motion has begun a little earlier), metres to the side and back from where the stage
    /// begins, and degrees by which he looks past the camera.
    /// </summary>
    static readonly (int Monster, int Action, int Frame, float Aside, float Back, float Front)[] all =
    [
        (603, 2, 30, 0.2f, 6.4f, 8),
        (612, 747, 40, -4.6f, 5.2f, 38), (601, 2, 30, 6.4f, 7.0f, -26),
        (602, 2, 20, -3.6f, 13, 0), (609, 2, 10, 11.4f, 10.6f, -30), (608, 2, 40, -10.4f, 10.4f, 24),
        (24, 101, 10, 5.3f, -0.9f, -30), (9, 101, 10, -6.2f, -0.1f, 30),
        (26, 4, 7, 3.0f, -3.1f, -26), (25, 2, 140, 1.1f, -4.2f, -12), (15, 102, 9, -1.2f, -3.6f, 58), (20, 4, 6, -2.8f, -2.7f, 26),
        (17, 5, 10, -3.7f, -2.4f, 30), (18, 5, 15, -7.6f, 1.8f, 28),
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
