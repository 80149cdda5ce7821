namespace Vantor.Game;

/// <summary>With whom the character is busy: a duel or a trade has two sides.</summary>
public sealed partial class PlayerActor
{
    const float FarthestRivalSquared = 100;

    int Business => AvatarInfo.mCommunityObjectInfo[0];

    public bool IsBusy => Business != CommunityState.Free;

    public bool IsTrading => Business == CommunityState.Trades;

    /// <summary>Whether the character is in a duel, which two have agreed to fight with each other, and with nobody else.</summary>
    public bool IsInDuel => Business == CommunityState.Duels;

    public bool IsRival(PlayerActor other) => AvatarInfo.mCommunityObjectInfo is var duel && other.Matches(duel[2], duel[3]);

    /// <summary>Takes a duel back that is being arranged, when either walks away.</summary>
    void WithdrawFromDistantRival()
    {
        const int withdraw = CommunitySort.Duel + 1;
        if (Business is not (CommunityState.AsksForDuel or CommunityState.IsAskedForDuel)) return;
        var duel = AvatarInfo.mCommunityObjectInfo;
        if (InGameManager.Instance?.Find(ObjectSort.Player, duel[2], duel[3]) is not { } rival) return;
        if (Vector3.DistanceSquared(GetCoord1(), rival.GetCoord1()) > FarthestRivalSquared)
            Network.T_COMMUNITY(withdraw, rival.ObjectIndex, rival.UniqueNumber);
    }
}
