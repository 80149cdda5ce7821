using static Vantor.Game.ActionKind;

namespace Vantor.PracticeServer;

/// <summary>How those who live by themselves fight: they run up and strike in combos.</summary>
partial class Bot
{
    /// <summary>The three blows of a weapon: how long they last, and at which second each lands.</summary>
    static readonly (float Seconds, float[] Hits)[] combo = [(0.9f, [0.4f]), (1.3f, [0.5f, 1]), (2.1f, [0.5f, 1.2f, 1.7f])];

    float sinceBlow;
    int blow, hits;                                  // which of the three it is, and how often it has landed
    int motion;

    /// <summary>The first of the weapon's blows. The three weapons have theirs one after the other.</summary>
    protected int FirstBlow => 12 + 4 * Look.mWeapon;

    /// <summary>The action of standing with the weapon in the hand.</summary>
    protected int DrawnWeapon => 2 + Look.mWeapon;

    /// <summary>The action of one of the three blows.</summary>
    protected virtual int MotionOf(int blow) => FirstBlow + blow;

    protected virtual bool IsInReach(WorldObject foe) => Vector3.Distance(foe.Place, Place) < RadiusOf(foe) + 1.5f;

    static float RadiusOf(WorldObject foe) => foe is Monster monster ? monster.Radius : 0;

    /// <summary>Whether the bot is near enough to strike, and nobody stands where it does.</summary>
    protected bool CanStrike(WorldObject foe) => IsInReach(foe) && !Throng.IsCrowded(this, ApartBefore(foe));

    /// <summary>Metres between two who fight the bot, below which one of them looks for another place.</summary>
    protected virtual float ApartBefore(WorldObject foe) => 0;

    /// <returns>Whether a way leads to him.</returns>
    protected bool Fight(WorldObject foe, float seconds)
    {
        if (pause <= 0 && !CanStrike(foe) && GoUpTo(foe)) return true;
        if (pause <= 0 && !IsInReach(foe)) return false;
        sinceBlow += seconds;
        if (Action.mIndex == motion && hits < combo[blow].Hits.Length && sinceBlow >= combo[blow].Hits[hits])
        {
            hits++;
            Hit(foe);
        }
        if (pause > 0) return true;
        (blow, hits, sinceBlow) = ((blow + 1) % combo.Length, 0, 0);
        pause = combo[blow].Seconds;
        Action.mFront = Bearing.Of(foe.Place - Place);
        motion = MotionOf(blow);
        Act(motion, target: foe);
        return true;
    }

    /// <summary>Goes up to a foe. While the others leave no place before him, the bot waits behind them.</summary>
    bool GoUpTo(WorldObject foe)
    {
        const float shortest = 0.5f;
        var place = PlaceBefore(foe);
        if (SetOut(place ?? foe.Place, shortest)) return true;
        if (place is null || IsInReach(foe)) return false;
        pause = Seconds(0.3f, 0.6f);
        Action.mFront = Bearing.Of(foe.Place - Place);
        Act(Stands);
        return true;
    }

    /// <summary>The place from which to strike at a foe; null while the others leave none. Around a giant everybody has more room.</summary>
    protected virtual Vector3? PlaceBefore(WorldObject foe) =>
        Throng.FindPlace(this, foe, ground, distance: 1.2f + RadiusOf(foe), share: Math.Max(1, 2 * RadiusOf(foe)));

    /// <summary>Takes a step to any side, if the bot stands inside somebody.</summary>
    protected bool StepAside() => Throng.IsCrowded(this) && SetOut(Place + Bearing.Any(chance) * 1.2f, shortest: 0.5f);

    /// <summary>The share of its strength that the bot puts into blows against monsters.</summary>
    protected virtual float Zeal => 1;

    void Hit(WorldObject foe)
    {
        if (foe is Monster monster) monster.Suffer(this, Action.mIndex, Zeal);
        else if (foe is Person person && IsInReach(foe) && Might.Strike(person.Might, chance) is var (result, damage))
            person.Suffer(this, Action.mIndex, result, Math.Min(damage, person.Look.mLifeInfo[0] / FewestBlowsFor(person)));
    }

    /// <summary>How many blows a foe needs at least to fall: whoever fights with the bot has a chance.</summary>
    protected virtual int FewestBlowsFor(Person foe) => 20;

    /// <summary>Blows that fell the bot in a duel, at most.</summary>
    const int MostBlows = 12;

    protected override int WearShield(int damage) => damage > 0 && Meeting is Duel ? Math.Max(damage, Look.mLifeInfo[0] / MostBlows) : damage;
}
