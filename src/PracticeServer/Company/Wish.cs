namespace Vantor.PracticeServer;

/// <summary>What one player can ask another, with the numbers that stand for it in messages.</summary>
/// <param name="Sort">Of the request. Taking it back and the answer have the next two.</param>
/// <param name="Option">Where a player says whether he wants to be asked this.</param>
/// <param name="Asked">The result that asks the other one.</param>
/// <param name="Accepted">The result that tells the asker of a yes. The other one gets the next.</param>
/// <param name="Obstacle">Why this cannot be between these two, as a result; <see cref="Possible"/> when it can.</param>
/// <param name="Agree">Begins what both want now, and tells them so by <see cref="TellAgreed"/>.</param>
sealed record Wish(int Sort, int Option, int Asked, int Accepted, Func<Person, Person, int> Obstacle, Action<Wish, Person, Person> Agree)
{
    public const int Possible = 0;

    // Results of a request that all wishes share.
    const int NotDisturbed = 1, Busy = 2, Dead = 3, DeclinedToAsker = 1, DeclinedByOther = 2, Withdrawn = 0, WithdrawnFromOther = 2;

    public static readonly Wish
        Duel = new(CommunitySort.Duel, 1, 4, 5, PracticeServer.Duel.ObstacleBetween, PracticeServer.Duel.Begin),
        Trade = new(CommunitySort.Trade, 2, 4, 5, PracticeServer.Trade.ObstacleBetween, PracticeServer.Trade.Begin),
        Friendship = new(CommunitySort.Friend, 3, 4, 5, Friends.ObstacleBetween, Friends.Begin),
        Party = new(CommunitySort.Party, 4, 5, 6, PracticeServer.Party.ObstacleBetween, PracticeServer.Party.Begin);

    public static readonly Wish[] All = [Duel, Trade, Friendship, Party];

    int Withdrawal => Sort + 1;

    int Answer => Sort + 2;

    /// <summary>Asks somebody for something, who has some time to think.</summary>
    /// <returns>What the asker hears: that the other one was asked, or why not.</returns>
    public int Ask(Person asker, Person? other)
    {
        if (asker.Meeting is not null) return Busy;
        if (other is not { IsPresent: true, Meeting: null } || other == asker) return NotDisturbed;
        if (other is Hero && other.Info.mCommunityOptionInfo[Option] != 1) return NotDisturbed;
        if (asker.Life <= 0 || other.Life <= 0) return Dead;
        var obstacle = Obstacle(asker, other);
        if (obstacle == Possible) _ = new Question(this, asker, other);
        return obstacle;
    }

    public void TellAsked(Person asker, Person other)
    {
        asker.TellCompany(other, Sort, Possible);
        other.TellCompany(asker, Sort, Asked);
    }

    public void TellAgreed(Person asker, Person other)
    {
        other.TellCompany(asker, Answer, Accepted + 1);
        asker.TellCompany(other, Answer, Accepted);
    }

    public void TellDeclined(Person asker, Person other)
    {
        other.TellCompany(asker, Answer, DeclinedByOther);
        asker.TellCompany(other, Answer, DeclinedToAsker);
    }

    public void TellWithdrawn(Person asker, Person other)
    {
        asker.TellCompany(other, Withdrawal, Withdrawn);
        other.TellCompany(asker, Withdrawal, WithdrawnFromOther);
    }
}
