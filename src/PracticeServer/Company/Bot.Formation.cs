using static Vantor.Game.ActionKind;

namespace Vantor.PracticeServer;

/// <summary>
/// How those who live by themselves help with a skill of their party: each runs to a free mark around its master, stands there, joins in
/// when he begins, and then goes on with his life.
/// </summary>
partial class Bot
{
    const int Marks = UtilitySetting.ACTIVE_CONDITION_MINIMUM_PARTY_SKILL_MEMBER;

    int mark;                                        // 1 to 4; 0 while nobody needs him

    /// <returns>Whether he has no time for anything else.</returns>
    bool FormUp(float seconds)
    {
        if (Master is not { } master)
        {
            if (mark != 0) Disperse();
            return false;
        }
        if (Action.mIndex is PartyStance or PartySkill)
        {
            if (Action.mIndex != master.Action.mIndex) Act(master.Action.mIndex);
        }
        else if (mark == 0 || IsTaken(master, mark)) TakeMark(master);
        else if (!IsGoing || !Run(seconds)) Stand(master);
        return true;
    }

    /// <summary>The one of the party who has called the others. They answer without a skill of their own.</summary>
    Person? Master
    {
        get
        {
            if (Party is null || Life <= 0 || !IsPresent) return null;
            foreach (var member in Party.Members)
                if (member != this && member.Zone == Zone
                    && member.Action is { mIndex: PartyStance or PartySkill, mSkillIndex: not 0 })
                    return member;
            return null;
        }
    }

    /// <summary>
    /// Takes a mark of the formation. Whoever comes from far away or around corners begins where a straight way leads there, so that nobody waits for
    /// him.
    /// </summary>
    void TakeMark(Person master)
    {
        const float longestWay = 25;
        mark = Enumerable.Range(1, Marks).Where(one => !IsTaken(master, one))
            .OrderBy(one => Vector3.DistanceSquared(PlaceOf(master, one), Place)).FirstOrDefault();
        if (mark == 0) return;
        if (IsRiding) CallAnimal(0);
        var (end, way) = (PlaceOf(master, mark), Place - PlaceOf(master, mark));
        var start = ground.Walk(end, end + way.Normalized() * Math.Min(way.Length(), longestWay));
        if (Vector3.Distance(start, Place) > 1) Place = start;
        if (!SetOut(end, shortest: 0.5f)) Stand(master);
    }

    void Stand(Person master)
    {
        Place = PlaceOf(master, mark);
        Action.mFront = Bearing.Of(master.Place - Place);
        Act(PartyStance);
    }

    void Disperse()
    {
        (mark, pause) = (0, Seconds(1, 3));
        if (Life > 0 && IsPresent) Act(Stands);
    }

    Vector3 PlaceOf(Person master, int one)
    {
        var place = S04_UTILITY_OBJECT.Instance.Get_SKILL_MEMBER_LOCATION(one, ref master.Action);
        return ground.Below(place, S04_UTILITY_OBJECT.DELTA_HEIGHT) ?? place;
    }

    /// <summary>Whether somebody else goes to a mark. Players stand where they like; the others have told each other where they go.</summary>
    bool IsTaken(Person master, int one)
    {
        const float step = 1;
        foreach (var member in Party!.Members)
        {
            if (member == this || member == master || member.Zone != Zone) continue;
            if (member is Bot other ? other.mark == one : Vector3.Distance(member.Place, PlaceOf(master, one)) < step) return true;
        }
        return false;
    }
}
