namespace Vantor.PracticeServer;

/// <summary>A guard whom the lord of a castle has hired. He fights the attackers, and nobody takes his place when he falls.</summary>
sealed class CastleGuard : Monster
{
    readonly Storm storm;

    public CastleGuard(Storm storm, int duty, int castle, Vector3 post, ZoneGround ground)
        : base(CastlePlan.FirstGuard + 2 * castle + duty, post, ground, (int)(post.X * 7 + post.Z))
    {
        (this.storm, Duty, IsSummoned, Place) = (storm, duty, true, post);
        (Action.mIndex, Action.mFront) = (Stands, 180);
    }

    /// <summary>The guard's post: 0 behind the gate, 1 on the wall.</summary>
    public int Duty { get; }

    protected override bool IsPrey(Person one) => base.IsPrey(one) && storm.IsOn && storm.Attacks(one) && !storm.Defends(one);

    protected override bool CanBeStruckBy(Person other) => IsPrey(other);

    protected override void Look()
    {
        var sight = Data.mFollowInfo[0] * 0.1f;
        foreach (var one in Zone!.Objects)
            if (one is Person person && Vector3.Distance(person.Place, Place) < sight && IsPrey(person))
            {
                Notice(person);
                return;
            }
    }

    /// <summary>Waits at his post, where he stays.</summary>
    protected override void Wander() => pause = Seconds(2, 5);

    protected override void Lose(WorldObject by, int action, HitResult result, int damage)
    {
        base.Lose(by, action, result, damage);
        if (Life <= 0) storm.Lose(this);
    }
}
