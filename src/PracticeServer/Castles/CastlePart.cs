namespace Vantor.PracticeServer;

/// <summary>
/// A keep, a wall or a gate of a castle. What it has lost is kept; once it has fallen it lies there until somebody pays for the repair.
/// </summary>
sealed class CastlePart : Monster
{
    const int IsShutNow = Appears, IsOpenNow = Stands;

    /// <summary>
    /// Attackers for whom castles are made, and the most that one of them counts for where fewer come: each does the work of several.
    /// </summary>
    const int MadeFor = 100, MostWork = 12;

    readonly Storm storm;
    readonly int part;

    public CastlePart(Storm storm, int part, int kind, Vector3 place, ZoneGround ground) : base(kind, place, ground, kind)
    {
        (this.storm, this.part) = (storm, part);
        Life = Math.Max(0, MostLife - storm.DamageOf(part));
        if (Life == 0) Action.mIndex = Dies;
    }

    public bool IsGate => CastlePlan.IsGate(Kind);

    bool IsPrison => IsGate && CastlePlan.NumberOfGate(Kind) == CastlePlan.Prison;

    public bool IsWall => CastlePlan.IsWall(Kind);

    /// <summary>Whether the part is a gate that is shut.</summary>
    public bool IsShut => IsGate && Life > 0 && Action.mIndex == IsShutNow;

    /// <summary>A castle shows a breach to whoever knows of no wall there.</summary>
    public override bool IsLandmark => true;

    public override void Step(float seconds) { }

    double restsAt;

    /// <summary>Whether nobody gets past the part. Who runs can still slip below a gate that is coming down.</summary>
    public bool Bars => IsClosed && (!IsGate || Zone?.Clock >= restsAt);

    public bool IsClosed => IsGate ? IsShut : Life > 0;

    /// <returns>Whether it moves: one that is broken does not.</returns>
    public bool Move(bool isOpen)
    {
        if (Life <= 0 || IsShut != isOpen) return false;
        Act(isOpen ? IsOpenNow : IsShutNow);
        restsAt = (Zone?.Clock ?? 0) + Storm.GateMoves;
        return true;
    }

    /// <summary>Whether somebody can strike the part. Only engines break walls, and nobody strikes a gate that stands open.</summary>
    protected override bool CanBeStruckBy(Person other) =>
        storm.IsOn && storm.Attacks(other) && !storm.Defends(other) && !IsWall && (!IsGate || IsShut);

    protected override void Lose(WorldObject by, int action, HitResult result, int damage)
    {
        var work = Math.Clamp(MadeFor / Math.Max(1, storm.CountAttackers()), 1, MostWork);
        if (IsPrison) work = Math.Max(1, work / 3);                     // prisoners have no tools
        base.Lose(by, action, result, Math.Min(damage * work, Life));
        storm.DamageOf(part) = MostLife - Life;
        if (Life <= 0) storm.HearOfFall(this);
    }

    /// <summary>Takes the blow of an engine.</summary>
    public void Break(WorldObject engine, int action, int damage)
    {
        if (Life > 0 && storm.IsOn) Lose(engine, action, HitResult.Hit, damage);
    }

    public void Restore()
    {
        storm.DamageOf(part) = 0;
        if (Life == MostLife) return;
        var hadFallen = Life <= 0;
        Life = MostLife;
        TellLife();
        if (hadFallen) Act(IsGate ? IsShutNow : Stands);
    }
}
