using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>The small menu under another player's name: what one can ask him for.</summary>
public sealed partial class UIInGameActorInfo
{
    const float DuelReach = 10;                  // metres
    const int Duel = 0, Trade = 1, Friend = 2, Party = 3;

    // The numbers under which the server knows the requests and their withdrawal.
    static readonly (int Ask, int Withdraw)[] sorts = [(1, 2), (4, 5), (10, 11), (15, 16)];

    public void OnClickPVP() => Ask(Duel, onPvpConfirmCallback, onPvpCancelCallback);

    public void OnClickTrade() => Ask(Trade, onTradeConfirmCallback, onTradeCancelCallback);

    public void OnClickFriend() => Ask(Friend, onFriendConfirmCallback, onFriendCancelCallback);

    public void OnClickParty()
    {
        if (World?.Players[0] is { AvatarInfo.mCommunityObjectInfo: [0, ..] } && CurrentAvatar.mPartyName == "") Global.Refuse(10724);     // no party
        else Ask(Party, onPartyConfirmCallback, onPartyCancelCallback);
    }

    public void OnClickWisper()
    {
        if (FindAsked() is not { } player) return;
        if (IsBusy(player)) Global.Refuse(100494);
        else
        {
            UIInGame.Instance?.UIIngameChat?.OnChatWisper(player.AvatarInfo.mAvatarName);
            reset();
        }
    }

    /// <summary>Guilds invite from their own window.</summary>
    public void OnClickGuild()
    {
        if (FindAsked() is not null) reset();
    }

    void Ask(int kind, Action confirm, Action cancel)
    {
        if (FindAsked() is not { } player) return;
        if (IsBusy(player)) Global.Refuse(100494);
        else if (player.AvatarInfo.mLifeInfo[1] < 1) Global.Refuse(100461);
        else if (kind == Duel && Vector3.Distance(player.GetCoord1(), World!.Players[0]!.GetCoord1()) > DuelReach) Global.Refuse(100494);
        else
        {
            Global.IsPlayerOccupiedByNetwork = false;                               // a question taken back too late leaves it set
            UIController.Instance?.SetActiveCommunityRequestPopup(kind, player.AvatarInfo.mAvatarName, confirm, cancel);
            reset();
        }
    }

    PlayerActor? FindAsked()
    {
        if (World?.Players[0] is { } own && IsBusy(own))
        {
            Global.Refuse(100460);                                                  // one thing at a time
            return null;
        }
        var found = World?.Players.FirstOrDefault(static player =>
            player is not null && player.Matches(Global.tTargetAvatarObjectIndex, Global.tTargetAvatarObjectUniqIndex));
        if (found is null) reset();
        return found;
    }

    static bool IsBusy(PlayerActor player) => player.AvatarInfo.mCommunityObjectInfo[0] != 0;

    public void onPvpConfirmCallback() => Send(sorts[Duel].Ask);
    public void onPvpCancelCallback() => Withdraw(Duel);
    public void onTradeConfirmCallback() => Send(sorts[Trade].Ask);
    public void onTradeCancelCallback() => Withdraw(Trade);
    public void onFriendConfirmCallback() => Send(sorts[Friend].Ask);
    public void onFriendCancelCallback() => Withdraw(Friend);
    public void onPartyConfirmCallback() => Send(sorts[Party].Ask);
    public void onPartyCancelCallback() => Withdraw(Party);

    static void Send(int sort) =>
        S02_NETWORK_OBJECT.Instance.T_COMMUNITY(sort, Global.tTargetAvatarObjectIndex, Global.tTargetAvatarObjectUniqIndex);

    /// <summary>Once the other one was asked, the server's answer closes the popup.</summary>
    static void Withdraw(int kind)
    {
        if (Global.IsPlayerOccupiedByNetwork) Send(sorts[kind].Withdraw);
        else UIController.Instance?.ClearPopup();
    }
}
