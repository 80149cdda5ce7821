namespace Vantor.Game;

/// <summary>
/// Shows every look of monsters, each in the frame in which a blow of its lands. The space key lets them strike on.
/// </summary>
public sealed class MonsterStage : Component
{
    const int PlainHit = 15;

    /// <summary>Who does what, metres to the side and back from where the stage begins, and degrees by which he looks past the camera.</summary>
    static readonly (int Monster, int Action, float Aside, float Back, float Front)[] all =
    [
        (612, 747, 0.4f, 6.2f, 20),
        (603, 542, -8.2f, 10.5f, 18), (601, 722, 8.4f, 10.5f, -20), (608, 5, -14, 14.6f, 22), (602, 731, 14.4f, 14.6f, -20),
        (24, 5, -8.6f, 5, 26), (9, 5, 8.6f, 5, -22),
        (25, 5, -4.9f, -1.2f, 38), (17, 5, -3.2f, -0.4f, 22), (15, 102, -1.4f, -1.6f, 40), (26, 102, 1.5f, -1.6f, -40), (18, 5, 3.2f, -0.2f, -8), (6, 5, 4.9f, -1.2f, -34),
    ];

    readonly List<EnemyActor> monsters = [];
    bool isOn;

    protected override void Created()
    {
        S05_PATCH_LOGIC.LoadData();
        foreach (var (monster, action, aside, back, front) in all) monsters.Add(Show(monster, action, new(aside, 0, -back), front));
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
        foreach (var monster in monsters)
        {
            var hit = Blow.OfActions.TryGetValue(monster.ActionInfo.mIndex, out var blow) ? blow.Frames[0] : PlainHit;
            var isAwaited = isOn || monster.GetMotionTime * 30 < hit;
            foreach (var clips in monster.Object.GetAllBelow<ClipPlayer>()) clips.IsEnabled = isAwaited;
            if (isAwaited) monster.Logic(Clock.FrameTime);
        }
    }
}
