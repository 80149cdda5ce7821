namespace Vantor.PracticeServer;

/// <summary>Two fight each other, though they live in peace. Whoever would fall has lost and keeps his last breath.</summary>
sealed class Duel : Meeting
{
    // Results that count down, begin the fight and end it.
    const int FirstCount = 7, Fight = 12, Decided = 13;

    /// <summary>Metres between two who arrange a duel, and from its place to where one of them has run away.</summary>
    const float Near = 10, Away = 50;

    readonly Vector3 place;
    float passed;
    int count = FirstCount - 1;

    Duel(Person one, Person other) : base(one, other)
    {
        place = (one.Place + other.Place) / 2;
        one.ShowWith(other, CommunityState.Duels, place: place);
        other.ShowWith(one, CommunityState.Duels, place: place);
    }

    /// <summary>Whether the countdown is over.</summary>
    public bool IsOn => count == Fight;

    public static int ObstacleBetween(Person one, Person other)
    {
        const int notNow = 1;
        return Vector3.Distance(one.Place, other.Place) > Near || !S03_DATA_OBJECT.Instance.GetZoneData(one.Zone!.Number).mActiveBimu
            ? notNow : Wish.Possible;
    }

    public static void Begin(Wish wish, Person one, Person other)
    {
        _ = new Duel(one, other);                                            // its place is known before the clients draw it
        wish.TellAgreed(one, other);
    }

    protected override void Go(float seconds)
    {
        passed += seconds;
        while (count < Fight && passed >= count - FirstCount + 2) Tell(++count);
        foreach (var fighter in (ReadOnlySpan<Person>)[One, Other])
            if (!IsOver && Vector3.Distance(fighter.Place, place) > Away) Leave(fighter);
    }

    void Tell(int result)
    {
        One.TellCompany(Other, CommunitySort.DuelAnswer, result);
        Other.TellCompany(One, CommunitySort.DuelAnswer, result);
    }

    /// <summary>Ends the duel: the other one has won.</summary>
    public override void Leave(Person loser)
    {
        var winner = PartnerOf(loser);
        End();
        One.TellCompany(winner, CommunitySort.DuelAnswer, Decided);
        Other.TellCompany(winner, CommunitySort.DuelAnswer, Decided);
    }
}
