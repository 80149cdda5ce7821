/*
 * Asks the picked player for a duel, trade, friendship or party. A click goes through FindAsked,
 * which looks the player up by the two global target numbers, and then Ask, which checks his state
 * and opens a popup with a confirm and a cancel callback. Confirm sends the request; cancel goes
 * to Withdraw. SetActive_PICK_PlayerActor must have set the global numbers beforehand, and they
 * have to outlive reset(), since Send reads them again after the menu has closed.
 */
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>The small menu under another player's name: what one can ask him for.</summary>
public sealed partial class UIInGameActorInfo
{
    const float DuelReach = 10;                  // metres
    const int Duel = 0, Trade = 1, Friend = 2, Party = 3;

    /// <summary>
    /// Indexed by Duel, Trade, Friend and Party, so both orders must change together.
    /// </summary>
    static readonly int[] sorts = [CommunitySort.Duel, CommunitySort.Trade, CommunitySort.Friend, CommunitySort.Party];

    public void OnClickPVP() => Ask(Duel, onPvpConfirmCallback, onPvpCancelCallback);

    public void OnClickTrade() => Ask(Trade, onTradeConfirmCallback, onTradeCancelCallback);

    public void OnClickFriend() => Ask(Friend, onFriendConfirmCallback, onFriendCancelCallback);

    public void OnClickParty()
    {
        // A busy character skips this check and goes on to Ask, so that FindAsked refuses him with
        // 100460 rather than for the missing party.
        if (World?.Players[0] is { IsBusy: false } && CurrentAvatar.mPartyName == "") Global.Refuse(10724);     // no party
        else Ask(Party, onPartyConfirmCallback, onPartyCancelCallback);
    }

    public void OnClickWisper()
    {
        if (FindAsked() is not { } player) return;
        if (player.IsBusy) Global.Refuse(100494);
        else
        {
            UIInGame.Instance?.UIIngameChat?.OnChatWisper(player.AvatarInfo.mAvatarName);
            reset();
        }
    }

    /// <summary>Closes the menu: guilds invite from their own window.</summary>
    public void OnClickGuild()
    {
        if (FindAsked() is not null) reset();
    }

    void Ask(int kind, Action confirm, Action cancel)
    {
        if (FindAsked() is not { } player) return;
        if (player.IsBusy) Global.Refuse(100494);
        else if (player.AvatarInfo.mLifeInfo[1] < 1) Global.Refuse(100461);
        else if (kind == Duel && Vector3.Distance(player.GetCoord1(), World!.Players[0]!.GetCoord1()) > DuelReach) Global.Refuse(100494);
        else
        {
            Global.IsPlayerOccupiedByNetwork = false;                               // a question taken back too late leaves it set
            UIController.Instance?.SetActiveCommunityRequestPopup(kind, player.AvatarInfo.mAvatarName, confirm, cancel);
            reset();
        }
    }

    /// <summary>
    /// Null comes about in two ways: the own character is busy, which is refused with the menu left
    /// open, or nobody matches both numbers, which closes the menu. Callers just return.
    /// </summary>
    PlayerActor? FindAsked()
    {
        if (World?.Players[0] is { IsBusy: true })
        {
            Global.Refuse(100460);                                                  // one thing at a time
            return null;
        }
        var found = World?.Players.FirstOrDefault(static player =>
            player is not null && player.Matches(Global.tTargetAvatarObjectIndex, Global.tTargetAvatarObjectUniqIndex));
        if (found is null) reset();
        return found;
    }

    public void onPvpConfirmCallback() => Send(sorts[Duel]);
    public void onPvpCancelCallback() => Withdraw(Duel);
    public void onTradeConfirmCallback() => Send(sorts[Trade]);
    public void onTradeCancelCallback() => Withdraw(Trade);
    public void onFriendConfirmCallback() => Send(sorts[Friend]);
    public void onFriendCancelCallback() => Withdraw(Friend);
    public void onPartyConfirmCallback() => Send(sorts[Party]);
    public void onPartyCancelCallback() => Withdraw(Party);

    static void Send(int sort) =>
        S02_NETWORK_OBJECT.Instance.T_COMMUNITY(sort, Global.tTargetAvatarObjectIndex, Global.tTargetAvatarObjectUniqIndex);

    /// <summary>Takes a question back. Once the other one was asked, the server's answer closes the popup.</summary>
    static void Withdraw(int kind)
    {
        // Ask clears this flag before it opens the popup, so a set flag means that the question
        // went out since. The withdrawal is sent as the sort plus one, so CommunitySort must keep
        // each withdrawal directly after its request.
        if (Global.IsPlayerOccupiedByNetwork) Send(sorts[kind] + 1);
        else UIController.Instance?.ClearPopup();
    }
}
