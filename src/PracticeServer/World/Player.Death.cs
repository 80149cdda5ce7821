/*
 * Takes the character through death. Fall takes buffs, experience and, from outlaws, a thing;
 * LieDown starts the clock that Lie moves on. A ReviveRequest counts only after five seconds, may
 * cost a thing, and ends in Rise, which heals him. Until then mExperiencePenalty remembers the
 * loss, so that a full revival can give it back.
 */
namespace Vantor.PracticeServer;

/// <summary>The character falls and rises again.</summary>
sealed partial class Player
{
    /// <summary>Seconds for which nobody can rise.</summary>
    const int SecondsOfDeath = 5;

    // Things that bring back to life on the spot, and those that give back the experience, too.
    static readonly int[] revivals = [1036, 1106, 1045], fullRevivals = [1107, 1037, 1043];

    float lying;
    int told;                                        // seconds left, as the client knows them

    public void Fall(WorldObject by)
    {
        Self.Slide(Self.Falls, away: by, speed: 5);
        LoseBuffs();
        LoseExperience();
        if (Info.mOutlawPoint > 0) LoseThing();
        LieDown();
    }

    /// <summary>
    /// told begins one above the count, so that Lie(0) sends 5 at once.
    /// </summary>
    void LieDown()
    {
        (lying, told) = (0, SecondsOfDeath + 1);
        Lie(0);
    }

    /// <summary>Takes experience for a death. Newcomers lose nothing.</summary>
    void LoseExperience()
    {
        const int firstToLose = 10;
        const float share = 0.05f;
        var loss = Info.mLevel < firstToLose ? 0 : (int)(Tables.GET_LEVEL_UP_EXPERIENCE_WITH_LEVEL_DATA(Info.mLevel) * share);
        // Never more than he has: a loss of 500 from 300 takes 300, and just that can come back.
        Info.mExperiencePenalty = Math.Min(loss, Info.mExperience);
        Info.mExperience -= Info.mExperiencePenalty;
        TellExperience();
    }

    void LoseThing()
    {
        var bag = Items.Bag(ref Info);
        // Empty slots and things of quests are spared; the slot that is drawn loses its whole
        // stack.
        var slots = Enumerable.Range(0, bag.Length)
            .Where(slot => Info.mInventoryInfo[slot].mIndex is not 0 and var item && !Items.IsOfQuest(item)).ToArray();
        if (slots.Length == 0) return;
        var slot = slots[Chance.Next(slots.Length)];
        bag[slot] = Items.None();
        TellSlot(ItemChange.Lost, slot);
    }

    void Lie(float seconds)
    {
        lying += seconds;
        // Whole seconds only: 0.9 still leaves 5, and 1.0 leaves 4. From 6 on it is negative, and
        // nothing more is sent.
        var left = SecondsOfDeath - (int)lying;
        if (left < told && left >= 0) Tell(new ReviveTimeMessage { Time = told = left });
    }

    public void Handle(in ReviveRequest request)
    {
        if (Self.Life > 0 || lying < SecondsOfDeath) return;
        // Comes after the check of the wait, so that a request too early uses nothing up.
        if (request.Kind != 0 && !Consume(request.Kind == 1 ? revivals : fullRevivals)) return;
        // Must come before Rise, which clears the penalty.
        if (request.Kind == 2) Info.mExperience += Info.mExperiencePenalty;
        Rise(isHere: request.Kind != 0);
    }

    public void Rise(bool isHere)
    {
        Info.mExperiencePenalty = 0;
        TellExperience();
        Atone();
        if (!isHere) (Self.Place, Self.Action.mFront) = Storm.Of(Zone)?.WakingPlace(Self)
            ?? (LevelBattle.In(Zone.Number) >= 0 ? Towns.ArrivalInArena(Info.GetTribe_Look()) : Towns.Arrival(Zone.Number));
        Heal();
        Self.Act(Self.Appears);
        LookRound();
    }

    /// <summary>Takes one of several things that serve the same purpose.</summary>
    bool Consume(int[] items)
    {
        // The order of the list decides which thing is used first.
        foreach (var item in items)
            if (Items.Find(ref Info, item) is >= 0 and var slot)
            {
                Take(ItemChange.Used, slot);
                return true;
            }
        return false;
    }
}
