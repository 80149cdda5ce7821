/*
 * Maps answers about duels, trades, friends and parties to a text, two flags and a set of steps,
 * so that one lookup by sort and result settles what happens. The initializer of All runs first,
 * with the rows that belong to one exchange; the static constructor then writes those that the
 * four kinds of question share. Steps is only data: nothing in the type carries it out. The
 * indexer throws for a pair without a row, so look pairs up with TryGetValue.
 */
using static Vantor.Game.CommunitySort;
using static Vantor.Game.CommunityStep;

namespace Vantor.Game;

/// <summary>What an answer between two players means for this one.</summary>
/// <param name="Text">What he reads.</param>
/// <param name="IsBusy">Whether the server still has to say something about it.</param>
/// <param name="IsRed">It went wrong.</param>
readonly record struct CommunityOutcome([TextId] int Text, bool IsBusy, CommunityStep Steps = None, bool IsRed = false)
{
    /// <summary>
    /// What follows from answers between players, by the number of the exchange and its result. What is missing means nothing, or has a method of its
    /// own.
    /// </summary>
    public static readonly Dictionary<(int Sort, int Result), CommunityOutcome> All = new()
    {
        [(Duel, 0)] = new(100458, true, AwaitAnswer),
        [(DuelAnswer, 0)] = new(100466, true, CloseRequest, IsRed: true),
        [(DuelAnswer, 1)] = new(100467, false, CloseRequest),
        [(DuelAnswer, 2)] = new(100468, false, CloseAnswer),
        [(DuelAnswer, 3)] = new(100468, false, CloseRequest | Refuse),
        [(DuelAnswer, 4)] = new(100468, false, CloseAnswer),
        [(DuelAnswer, 5)] = new(100469, false, CloseRequest | BeginDuel),
        [(DuelAnswer, 6)] = new(100469, false, CloseAnswer | BeginDuel),

        [(Trade, 0)] = new(100470, true, AwaitAnswer),
        [(TradeAnswer, 0)] = new(100466, true, CloseRequest, IsRed: true),
        [(TradeAnswer, 1)] = new(100471, false, CloseRequest),
        [(TradeAnswer, 2)] = new(100472, false, CloseAnswer | SeeDeath),
        [(TradeAnswer, 3)] = new(100471, false, CloseRequest | Refuse),
        [(TradeAnswer, 4)] = new(100471, false, CloseAnswer | SeeDeath),
        [(TradeAnswer, 5)] = new(100476, true, CloseRequest | BeginTrade),
        [(TradeAnswer, 6)] = new(100476, true, CloseAnswer | BeginTrade),
        [(CancelTrade, 0)] = new(100472, false, EndTrade | SeeDeath),
        [(CancelTrade, 1)] = new(100463, true, CloseRequest, IsRed: true),
        [(CancelTrade, 2)] = new(100472, false, EndTrade | SeeDeath),
        [(CancelTrade, 3)] = new(100486, false, EndTrade | SeeDeath),
        [(CancelTrade, 4)] = new(11977, false, EndTrade | SeeDeath),
        [(CancelTrade, 5)] = new(100474, false, EndTrade | SeeDeath),
        [(RegisterGoods, 0)] = new(100491, true, ShowRegistered, IsRed: true),
        [(RegisterGoods, 1)] = new(100478, true, IsRed: true),
        [(RegisterGoods, 2)] = new(100492, true, IsRed: true),
        [(AgreeToTrade, 0)] = new(100484, true, ShowAccepted),
        [(AgreeToTrade, 1)] = new(100489, true, IsRed: true),
        [(AgreeToTrade, 2)] = new(100490, true, IsRed: true),
        [(AgreeToTrade, 3)] = new(100485, false, EndTrade | SeeDeath),

        [(Friend, 0)] = new(100495, true, AwaitAnswer),
        [(Friend, 5)] = new(100496, false, CloseRequest, IsRed: true),
        [(Friend, 6)] = new(100497, false, CloseRequest, IsRed: true),
        [(Friend, 7)] = new(100496, false, CloseRequest, IsRed: true),
        [(Friend, 8)] = new(100498, false, CloseRequest, IsRed: true),
        [(FriendAnswer, 0)] = new(100466, true, CloseRequest),
        [(FriendAnswer, 1)] = new(100499, false, CloseRequest | CloseAnswer),
        [(FriendAnswer, 2)] = new(100500, false, CloseRequest | CloseAnswer),
        [(FriendAnswer, 3)] = new(100500, false, CloseRequest | CloseAnswer | Refuse),
        [(FriendAnswer, 4)] = new(100500, false, CloseRequest | CloseAnswer),
        [(FriendAnswer, 5)] = new(100501, false, CloseRequest | CloseAnswer),
        [(FriendAnswer, 6)] = new(100501, false, CloseRequest | CloseAnswer),
        [(RemoveFriend, 0)] = new(100502, false),
        [(RemoveFriend, 1)] = new(100460, false, IsRed: true),
        [(RemoveFriend, 2)] = new(100503, false, IsRed: true),
        [(ShowFriends, 0)] = new(100504, false),

        [(Party, 0)] = new(100517, false, CloseRequest),
        [(Party, 4)] = new(100518, false, CloseRequest, IsRed: true),
        [(PartyAnswer, 0)] = new(100466, true, CloseRequest),
        [(PartyAnswer, 1)] = new(100519, false, CloseRequest),
        [(PartyAnswer, 2)] = new(100520, false, CloseAnswer),
        [(PartyAnswer, 3)] = new(100519, false, CloseRequest | Refuse),
        [(PartyAnswer, 4)] = new(100520, false, CloseAnswer),
        [(PartyAnswer, 5)] = new(100466, true, CloseRequest),
        [(PartyAnswer, 6)] = new(100521, false, CloseRequest),
        [(PartyAnswer, 7)] = new(100521, false, CloseAnswer),
    };

    /// <summary>
    /// Runs once, before the first use of the type and after the initializer of All, so the
    /// dictionary exists by now. Setting through the indexer adds a missing pair and replaces a
    /// present one: where the loop and the initializer name the same pair, the loop's row wins
    /// without an error.
    /// </summary>
    static CommunityOutcome()
    {
        // The loop relies on numbering: the sort directly after a question, wish + 1, must belong
        // to the same kind. Renumbering CommunitySort can put three rows of a kind under the wrong
        // exchange, and the compiler will not notice. Each pass writes six rows.
        foreach (var wish in new[] { Duel, Trade, Friend, Party })
        {
            // Results 1 to 3 of a question differ in their text alone: (Party, 2) gives 100460 in
            // red. Failures peculiar to one kind stand in the initializer, from 5 for Friend and
            // at 4 for Party.
            All[(wish, 1)] = new(100459, false, CloseRequest, IsRed: true);
            All[(wish, 2)] = new(100460, false, CloseRequest, IsRed: true);
            All[(wish, 3)] = new(100461, false, CloseRequest, IsRed: true);
            All[(wish + 1, 0)] = new(100462, false, CloseRequest);
            // The question closes, yet IsBusy stays true. Duels, trades and parties show this in
            // red, friends do not.
            All[(wish + 1, 1)] = new(100463, true, CloseRequest, IsRed: wish != Friend);
            // A trade also gets SeeDeath: 2 | 32 = 34, where the other kinds get 2. The trade rows
            // above do the same when they close the answer or end the trade, except where
            // BeginTrade follows.
            All[(wish + 1, 2)] = new(100464, false, wish == Trade ? CloseAnswer | SeeDeath : CloseAnswer);
        }
    }
}
