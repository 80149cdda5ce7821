/*
 * Sorts what a client asks about company: wishes, friends and trades. Handle passes a wish to
 * Negotiate, where three numbers in a row ask, withdraw and answer. Self.Meeting holds the
 * Question or Trade that the later steps need. Refuse changes nothing and only picks a result that
 * fits the sort.
 */
namespace Vantor.PracticeServer;

/// <summary>What the player asks others, and answers them.</summary>
sealed partial class Player
{
    public void Handle(in CommunityRequest request)
    {
        // A lambda cannot capture an in parameter, so the sort is copied for it.
        var sort = request.Sort;
        if (Array.Find(Wish.All, wish => sort >= wish.Sort && sort <= wish.Sort + 2) is { } wish) Negotiate(wish, request);
        else if (sort == CommunitySort.RemoveFriend) LeaveFriend(request.ObjectIndex);
        else if (sort == CommunitySort.ShowFriends) TellFriends();
        else if (Self.Meeting is Trade trade)
        {
            if (sort == CommunitySort.CancelTrade) trade.Cancel(Self);
            else if (sort == CommunitySort.RegisterGoods) trade.Register(Self);
            else if (sort == CommunitySort.AgreeToTrade) trade.Agree(Self);
        }
    }

    void Negotiate(Wish wish, in CommunityRequest request)
    {
        const int yes = 1;
        // Null without a meeting or in one of another kind; withdrawals and answers then have no
        // effect.
        var question = Self.Meeting as Question;
        if (request.Sort == wish.Sort)
        {
            if (IsOutOfBreath()) return;
            var result = wish.Ask(Self, Zone.Find(ObjectSort.Player, request.ObjectIndex, request.UniqueNumber) as Person);
            if (result != Wish.Possible) Tell(new CommunityAnswer { Sort = wish.Sort, Result = result });
        }
        else if (question?.Wish != wish) return;
        else if (request.Sort == wish.Sort + 1) question.Withdraw();
        else if (question.Other == Self) question.Answer(request.ObjectIndex == yes);
    }

    /// <summary>Frees the client of a request that came too late: the other one had answered already, or was gone.</summary>
    public void Refuse(in CommunityRequest request)
    {
        // A result has its meaning by the sort: 1 is "not disturbed" for a question, but "too
        // late" for a withdrawal.
        const int notPossible = -1, notDisturbed = 1, tooLate = 4, withdrawn = 0, tooLateToWithdraw = 1;
        Tell(new CommunityAnswer
        {
            Sort = request.Sort,
            Result = request.Sort switch
            {
                1 or 4 or 10 or 15 => notDisturbed,
                2 or 5 or 11 or 16 => Self.Meeting is Duel or Trade ? tooLateToWithdraw : withdrawn,
                3 or 6 or 12 or 17 => tooLate,
                CommunitySort.CancelTrade => withdrawn,
                _ => notPossible,
            },
        });
    }
}
