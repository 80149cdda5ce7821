namespace Vantor.Game;

/// <summary>What became of a request to another player. Meetings themselves are still to come.</summary>
public partial class S02_NETWORK_OBJECT
{
    partial void R_COMMUNITY_OK(in CommunityAnswer message)
    {
        const int duel = 1, trade = 4, friend = 10, party = 15;
        if (message is not { Sort: duel or trade or friend or party, Result: >= 1 and <= 3 }) return;
        var reason = message.Result switch { 1 => 100459, 2 => 100460, _ => 100461 };
        Tell(() =>
        {
            S01_GLOBAL_OBJECT.Instance.SHOW_MESSAGE_2(VynStringTable.Get(reason), Color.Red);
            S01_GLOBAL_OBJECT.Instance.IsPlayerOccupiedByNetwork = false;
            if (UIController.Instance?.IsActiveCommunityRequestPopup() == true) UIController.Instance.ClearPopup();
        });
    }
}
