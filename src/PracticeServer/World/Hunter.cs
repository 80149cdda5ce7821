using static Vantor.Game.ActionKind;

namespace Vantor.PracticeServer;

/// <summary>Somebody who fights the monsters around a town: looks for one, runs up, strikes in combos, rests when it was hard.</summary>
sealed class Hunter : Bot
{
    const float Sight = 30, SecondsOfDeath = 12;

    /// <summary>The share of his strength that a fellow in a raid puts into his blows: he leaves the boss to those who came for him.</summary>
    const float ZealOfFellow = 0.4f;

    readonly Vector3 home;
    readonly float zeal = 1;
    Monster? prey;

    public Hunter(Vector3 home, ZoneGround ground, int number) : this(home, ground, number, lowestRank: 1, highestRank: 2) { }

    /// <summary>A fellow in a raid, as strong as somebody of that level.</summary>
    public Hunter(Vector3 home, ZoneGround ground, int number, int level) : this(home, ground, number, RankOf(level), RankOf(level))
    {
        (Info.mLevel, zeal) = (level, ZealOfFellow);
        Grow();
    }

    Hunter(Vector3 home, ZoneGround ground, int number, int lowestRank, int highestRank) : base(ground, number, highestRank, lowestRank)
    {
        Place = this.home = home;
        pause = Seconds(0, 4);
    }

    protected override float Zeal => zeal;

    /// <summary>The action of a blow. Against a boss everybody shows his arts, one in each combo.</summary>
    protected override int MotionOf(int blow)
    {
        const int skills = 10, last = 2;
        return prey is Boss && blow == last ? FirstAttackSkill + skills * (Look.mWeapon - 1) + chance.Next(skills) : base.MotionOf(blow);
    }

    /// <summary>
    /// Metres from a boss, and between two who fight him: a ring with gaps, in which each is seen and no flame reaches two at once.
    /// </summary>
    const float Respect = 2.4f, Gap = 3.2f, LeastGap = 2.5f;

    protected override float ApartBefore(WorldObject foe) => foe is Boss ? LeastGap : base.ApartBefore(foe);

    protected override bool IsInReach(WorldObject foe) =>
        foe is Boss boss ? Vector3.Distance(foe.Place, Place) < boss.Radius + Respect + 1 : base.IsInReach(foe);

    protected override Vector3? PlaceBefore(WorldObject foe) =>
        foe is Boss boss ? Throng.FindPlace(this, foe, ground, boss.Radius + Respect, share: Gap / (2 * Room)) ?? base.PlaceBefore(foe)
            : base.PlaceBefore(foe);

    protected override void Live(float seconds)
    {
        pause -= seconds;
        if (Life <= 0)
        {
            if (pause <= 0) Rise(home, rest: 3);
        }
        else if (IsGoing && !(prey is not (null or Boss) && CanStrike(prey)) && Run(seconds)) return;
        else if (prey is { Life: > 0, IsPresent: true } && prey.Zone == Zone)
        {
            if (Fight(prey, seconds)) return;
            if (prey is not Boss) GoElsewhere();             // a boss comes by himself
            prey = null;
        }
        else if (pause <= 0) Seek();
        else if (Action.mIndex != Stands) Act(Stands);
    }

    /// <summary>Goes somewhere else, as something lies between him and his prey. From another side he may get there.</summary>
    void GoElsewhere() => SetOut(Place + Bearing.Any(chance) * Seconds(4, 10), shortest: 1);

    /// <summary>Looks for the next monster; after a hard fight he first gets his breath back.</summary>
    void Seek()
    {
        var most = Look.mLifeInfo[0];
        if (Life < most)
        {
            Life = Math.Min(most, Life + most / 8);
            TellLife();
            pause = 1;
            return;
        }
        pause = Seconds(1, 3);
        prey = Zone!.Objects.OfType<Monster>()
            .Where(monster => monster is { Life: > 0, IsPresent: true } && Vector3.Distance(monster.Place, home) < Sight)
            .MinBy(monster => Vector3.DistanceSquared(monster.Place, Place));
        if (prey is null && Vector3.Distance(Place, home) > 5) SetOut(home, shortest: 1);
    }

    /// <summary>Frees a comrade by a skill that each tribe has.</summary>
    public void Loosen(Person comrade)
    {
        const int skillOfFirst = 5, skillsOfTribe = 19;
        Action.mFront = Bearing.Of(comrade.Place - Place);
        Act(SetsFree, skill: skillOfFirst + skillsOfTribe * (Look.mTribe[0] - 1), target: comrade);
        pause = 1.5f;
        comrade.BeFreed();
    }

    protected override void Fall(WorldObject by)
    {
        base.Fall(by);
        (prey, pause) = (null, SecondsOfDeath);
    }
}
