/*
 * Shows the friends held by a UIFriends panel as rows, and marks the chosen one. It keeps no
 * friends itself: after Initialize has stored the panel, the callbacks ask it for the count and
 * for each friend. A new choice only changes the marks, while Reset refreshes the view.
 */
namespace Vantor.Game;

/// <summary>The rows of the friends.</summary>
public sealed class UIFriendScrollView : Component
{
    public UIListView ListView = new();

    UIFriends? friendPanel;

    public void Initialize(UIFriends panel)
    {
        friendPanel = panel;
        ListView.OnGetItemCount = OnGetItemCount;
        ListView.OnUpdateItem = OnUpdateItem;
        ListView.Init(0);
    }

    public int OnGetItemCount() => friendPanel?.GetFriendDataMaxCnt() ?? 0;

    public void OnUpdateItem(int index, SceneObject row)
    {
        if (friendPanel?.GetFriendData(index) is not { } friend || row.Get<UIParty_Friends_Item>() is not { } shown) return;
        // Tribe needs a first entry even for a friend of whom only the name is known so far.
        shown.SetFriendsData(index, friend.Tribe[0], friend.Lv, friend.Name, friend.ZoneNumber, friend.GuildName, friend.MarkSort, friend.MarkColor);
        // Compared by name, since a friend's index shifts when one before him is removed.
        shown.SetActiveSelectSpr(friend.Name == friendPanel.SelectedFriend);
    }

    public void OnCurrSelectItem(int index)
    {
        foreach (var row in ListView.GetList())
            if (row.m_GameObject?.Get<UIParty_Friends_Item>() is { } shown) shown.SetActiveSelectSpr(shown.Index == index);
    }

    /// <returns>Empty for a friend whose row is not in view.</returns>
    public string OnGetItemNickName(int index) => ListView.GetItem(index)?.Get<UIParty_Friends_Item>()?.userName ?? "";

    public void Reset() => ListView.Refresh(0);
}
