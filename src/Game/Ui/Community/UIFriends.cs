using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>
/// Whom the player knows, and who of them is here. The names come with the character; level, place and guild follow as soon as the
/// server has told them.
/// </summary>
public sealed partial class UIFriends : UIObj
{
    public Label? MenuLabel, BtnFriendDeleteLabel, BtnFriendWisperLabel, CurrFriendCntLabel;
    public Label? FriendsNickNameLabel, FriendsCurrZoneLabel, FriendsGuildNameLabel;
    public UIFriendScrollView? scrollView;

    /// <summary>The text that says that there is nobody.</summary>
    public SceneObject? EmptyFriendObj;

    /// <summary>The buttons for the chosen friend.</summary>
    public Button? Remove, Whisper;

    readonly List<tempFriendItemData> tfidList = [];

    /// <summary>The name of the chosen friend, as rows come and go; empty when nobody is chosen.</summary>
    public string SelectedFriend { get; private set; } = "";

    public override void Initialize(int depth)
    {
        scrollView?.Initialize(this);
        reset();
        base.Initialize(depth);
    }

    void reset()
    {
        SET_LABEL(MenuLabel, VynStringTable.Get(100115), Color.White);
        SET_LABEL(BtnFriendDeleteLabel, VynStringTable.Get(100156), Color.White);                    // end the friendship
        SET_LABEL(BtnFriendWisperLabel, VynStringTable.Get(100157), Color.White);                    // whisper
        SET_LABEL(FriendsNickNameLabel, VynStringTable.Get(100158), Color.White);
        SET_LABEL(FriendsCurrZoneLabel, VynStringTable.Get(100159), Color.White);
        SET_LABEL(FriendsGuildNameLabel, VynStringTable.Get(100160), Color.White);
        setCurrFriendCntLabel();
    }

    void setCurrFriendCntLabel() =>
        SET_LABEL(CurrFriendCntLabel, $"{VynStringTable.Get(100115)} {tfidList.Count}/{LIMIT_FRIENDS_LIST}", Color.White);

    public override void ActivateUI()
    {
        const int informationOfAll = 14;
        Object.Show();
        tfidList.RemoveAll(static row => !CurrentAvatar.mFriendInfo.Contains(row.Name));
        foreach (var name in CurrentAvatar.mFriendInfo) addFriendList(name);
        Show();
        Network.SendSoon(static () => Network.T_COMMUNITY(informationOfAll, 0, 0));                  // till then all seem to be away
    }

    public override void DeActivateUI() => Object.Hide();

    void Show()
    {
        scrollView?.Reset();
        setCurrFriendCntLabel();
        EmptyFriendObj?.IsActive = tfidList.Count == 0;
        ShowButtons();
    }

    void ShowButtons()
    {
        Remove?.IsEnabled = SelectedFriend != "";
        Whisper?.IsEnabled = SelectedFriend != "";
    }

    // ---- who is in it ----

    void addFriendList(string friendName)
    {
        if (!string.IsNullOrEmpty(friendName)) Put(new() { Name = friendName });
    }

    /// <summary>Puts a friend's row in the place of what was known of him.</summary>
    void Put(tempFriendItemData row)
    {
        var place = tfidList.FindIndex(known => known.Name == row.Name);
        if (place >= 0) tfidList[place] = row;
        else tfidList.Add(row);
    }

    public void UpdateFriendList(tempFriendItemData tfid)
    {
        if (string.IsNullOrEmpty(tfid.Name)) return;
        Put(tfid);
        Show();
    }

    public void RemoveFriendData(string nickName)
    {
        if (tfidList.RemoveAll(row => row.Name == nickName) == 0) return;
        if (SelectedFriend == nickName) SelectedFriend = "";
        Show();
    }

    public void AddFriendData(tempFriendItemData friend) => UpdateFriendList(friend);

    public void RemoveFriendData(tempFriendItemData friend) => RemoveFriendData(friend.Name);

    public tempFriendItemData? GetFriendData(int index) => tfidList.ElementAtOrDefault(index);

    public int GetFriendDataMaxCnt() => tfidList.Count;

    // ---- what is done with the chosen one ----

    public void SetSelectFriendItem(int index)
    {
        SelectedFriend = GetFriendData(index)?.Name ?? "";
        scrollView?.OnCurrSelectItem(index);
        ShowButtons();
    }

    public void Reset()
    {
        SelectedFriend = "";
        Show();
    }

    public void OnClickRemoveFriends() => RemoveFriend(SelectedFriend);

    public void RemoveFriend(string nickName)
    {
        const int endFriendship = 13;
        if (string.IsNullOrEmpty(nickName)) return;
        if (Array.IndexOf(CurrentAvatar.mFriendInfo, nickName) is >= 0 and var slot) Network.T_COMMUNITY(endFriendship, slot, 0);
    }

    public void OnClickWispterFriends()
    {
        if (SelectedFriend != "") UIController.Open<UIChat>("UIChatting")?.OnOpenFromTrade(SelectedFriend);
    }
}
