namespace Vantor.Game;

/// <summary>
/// The behaviour of somebody while the player looks at him: he shows his art with the weapon, himself, and his art again, and puts the weapon away.
/// Then he stands at ease; now and then he tries something else.
/// </summary>
/// <param name="owner">Waits for the end of motions.</param>
/// <param name="show">Begins a motion and returns its length in seconds; 0 when there is none.</param>
sealed class Demeanour(Component owner, Func<int, float> show)
{
    /// <summary>Motions by their numbers. Weapons have their own, which follow these.</summary>
    const int Idle = 2, Face = 129, DrawBeforeFirst = 9, SheatheBeforeFirst = 12, FlourishBeforeFirst = 125, PoseBeforeFirst = 129,
        EncoreBeforeFirst = 132, Skills = 10;

    /// <summary>How often somebody looks about before he draws his weapon again.</summary>
    const int QuietRounds = 1;

    /// <summary>Whether somebody shows his art with a weapon in it. The effect of such a motion has its number.</summary>
    public static bool IsFlourish(int motion) => motion is > FlourishBeforeFirst and < PoseBeforeFirst;

    readonly Queue<int> next = [];
    int weapon, tried, rounds;
    bool isSitting;                                              // for a portrait, until something else is asked of him

    /// <param name="weapon">From 1.</param>
    public void TryWeapon(int weapon)
    {
        (this.weapon, tried) = (weapon, 0);
        Begin(FlourishBeforeFirst + weapon, PoseBeforeFirst + weapon, EncoreBeforeFirst + weapon,
            PoseBeforeFirst + weapon, SheatheBeforeFirst + weapon);
    }

    /// <param name="skill">From 0.</param>
    public void TrySkill(int skill) => Begin(Skill(skill), SheatheBeforeFirst + weapon);

    /// <summary>Looks at the player for as long as nothing else is tried.</summary>
    public void ShowFace()
    {
        Begin(Face);
        isSitting = true;
    }

    public void Rest()
    {
        weapon = 0;
        Begin();
    }

    int Skill(int number) => 56 + Skills * weapon + number;

    void Begin(params ReadOnlySpan<int> motions)
    {
        next.Clear();
        isSitting = false;
        foreach (var motion in motions) next.Enqueue(motion);
        rounds = 0;
        GoOn();
    }

    void GoOn()
    {
        owner.CancelCalls(GoOn);
        int motion;
        float seconds;
        do
        {
            if (next.Count == 0) Choose();
            motion = next.Dequeue();
            seconds = show(motion);
            isSitting &= seconds > 0;
        }
        while (seconds <= 0 && motion != Idle);                  // one that is missing or damaged is left out
        if (seconds > 0) owner.CallAfter(seconds, GoOn);
    }

    void Choose()
    {
        const int stride = 3;                                    // through the skills, so that none comes again soon
        if (isSitting || weapon == 0 || rounds++ < QuietRounds)
        {
            next.Enqueue(isSitting ? Face : Idle);
            return;
        }
        rounds = 0;
        next.Enqueue(DrawBeforeFirst + weapon);
        next.Enqueue(Skill(tried++ * stride % Skills));
        next.Enqueue(SheatheBeforeFirst + weapon);
    }
}
