namespace Vantor.PracticeServer;

/// <summary>
/// A monster that comes out of a seal for whoever broke it, a great one also for his party, and brings a treasure. Nobody else can strike it, and it
/// goes when he does.
/// </summary>
sealed class Demon : Monster
{
    const int ForCaller = 1, ForParty = 2;

    readonly Person caller;
    readonly bool isGreat;

    public Demon(int kind, Vector3 place, ZoneGround ground, int seed, Person caller, bool isGreat) : base(kind, place, ground, seed)
    {
        (this.caller, this.isGreat, IsSummoned, Place) = (caller, isGreat, true, place);
        BelongTo(caller.Name, isGreat && caller.Look.mPartyName != "" ? ForParty : ForCaller);
    }

    protected override int[][] Treasures => isGreat ? [[2042, 2051, 2401], [2065, 2071, 2072, 2081]] : [[2042, 2051, 2401]];

    protected override bool IsPrey(Person one) => base.IsPrey(one) && CanBeStruckBy(one);

    protected override bool CanBeStruckBy(Person other) =>
        other.Name == caller.Name || isGreat && caller.Look.mPartyName != "" && other.Look.mPartyName == caller.Look.mPartyName;

    public override void Step(float seconds)
    {
        if (caller.Zone == Zone) base.Step(seconds);
        else Zone!.Remove(this);
    }
}
