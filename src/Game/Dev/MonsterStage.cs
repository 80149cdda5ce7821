namespace Vantor.Game;

/// <summary>
/// Shows every look of monsters, each in the frame in which a blow of its lands. The space key lets them strike on.
/// </summary>
public sealed class MonsterStage : Component
{
    const int PlainHit = 15;

    /// <summary>Who does what, from the first row to the last.</summary>
    static readonly (int Monster, int Action)[][] rows =
    [
        [(1, 102), (6, 5), (3, 5), (8, 5), (25, 5), (26, 5)],
        [(9, 5), (601, 735), (612, 747), (608, 5), (24, 5)],
        [(371, 5), (612, 722), (372, 5)],
    ];

    /// <summary>Metres between two of a row, by row, and how far behind the first it stands.</summary>
    static readonly (float Apart, float Behind)[] places = [(2.1f, 0), (4.1f, 4.3f), (6.4f, 9.5f)];

    readonly List<EnemyActor> monsters = [];
    bool isOn;

    protected override void Created()
    {
        S05_PATCH_LOGIC.LoadData();
        foreach (var (number, row) in rows.Index())
            foreach (var (place, (monster, action)) in row.Index())
                monsters.Add(Show(monster, action, new((place - (row.Length - 1) / 2f) * places[number].Apart, 0, -places[number].Behind)));
    }

    EnemyActor Show(int monster, int action, Vector3 place)
    {
        var actor = new SceneObject($"Monster {monster}") { Layer = SceneLayer.World }.Add<EnemyActor>();
        actor.Initialize();
        var record = new G_OBJECT_FOR_MONSTER();
        record.Initialize();
        (record.mIndex, record.mG_ACTION_INFO.mIndex, record.mG_ACTION_INFO.mFront) = (monster, action, 25);
        (Object.Position + place).CopyTo(record.mG_ACTION_INFO.mCoord_1!);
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
