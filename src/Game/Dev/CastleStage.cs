namespace Vantor.Game;

/// <summary>
/// Puts up the gates, walls and keeps of a castle. The space key opens, batters and fells them and raises them anew.
/// </summary>
public sealed class CastleStage : Component
{
    static readonly (string Motion, bool IsBattered)[] states =
        [("A_001", false), ("A_002", false), ("A_001", true), ("A_007", true)];

    /// <summary>The number of the model of the stretches that catapults can break.</summary>
    const int Wall = 9;

    public int Zone = 65;

    /// <summary>How the parts of the castle stand at first: 0 closed, 1 open, 2 battered, 3 fallen.</summary>
    public int State;

    /// <summary>Whether catapults have already broken the ramparts, whatever the gates look like.</summary>
    public bool HasBreaches;

    readonly List<(ClipPlayer Player, bool IsWall)> structures = [];

    protected override void FirstRun()
    {
        foreach (var (monster, place) in CastlePlan.Structures(Zone))
        {
            var model = S03_DATA_OBJECT.Instance.GET_3D_DATA_NUMBER_WITH_MONSTER_DATA(monster);
            if (AssetLoad.CreateMonsterSkinLoad(model) is not { } structure) continue;
            structure.LocalPosition = place;
            var player = structure.GetOrAdd<ClipPlayer>();
            foreach (var motion in (ReadOnlySpan<int>)[1, 2, 7])
                if (AssetLoad.MonsterAnimationLoad(model, motion) is { } clip) player.Add(clip, $"A_{motion:D3}");
            structures.Add((player, model == Wall));
        }
        Show();
    }

    protected override void Step()
    {
        if (!Input.WasKeyPressed(Key.Space)) return;
        State = (State + 1) % states.Length;
        Show();
    }

    void Show()
    {
        var (motion, isBattered) = states[State];
        foreach (var (player, isWall) in structures)
        {
            player.Play(motion);
            if (player.Object.Get<EnemyMeshObject>() is not { } looks) continue;
            var isBroken = isBattered || isWall && HasBreaches;
            foreach (var look in looks.fullHP) look.IsActive = !isBroken;
            foreach (var look in looks.halfHP) look.IsActive = isBroken;
        }
    }
}
