namespace Vantor.Game;

/// <summary>What two players ask each other and do together, as requests and their answers number it.</summary>
public static class CommunitySort
{
    // What one can ask for. Taking it back has the next number, and the answer the one after that.
    public const int Duel = 1, Trade = 4, Friend = 10, Party = 15;
    public const int DuelAnswer = Duel + 2, TradeAnswer = Trade + 2, FriendAnswer = Friend + 2, PartyAnswer = Party + 2;

    public const int CancelTrade = 7, RegisterGoods = 8, AgreeToTrade = 9, RemoveFriend = 13, ShowFriends = 14;
}
