using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>A friend: his level, where he is, and his guild.</summary>
public sealed class UIParty_Friends_Item : Component
{
    const float TimeToSee = 0.5f;                    // seconds

    static readonly Color unknown = Color.FromBytes(150, 145, 135, 255);

    public Sprite? USTribeIcon, USPartyQuitBtn, UISelectSpr;
    public Label? LBLevel, LBName, LBConectionArea, LBGuldName;

    /// <summary>The friend's name as it is stored; the label has it escaped.</summary>
    public string userName { get; private set; } = "";

    double shownSince;

    public int Index { get; private set; }

    public void SetFriendsData(int index, int tribeIndex, int lv, string nickName, int zoneNumber, string guildName, int markSort, int markColor)
    {
        if (userName != nickName) shownSince = Clock.Time;
        (Index, userName) = (index, nickName);
        setFriendTribeIcon(tribeIndex, guildName, markSort, markColor);
        setFriendLv(lv);
        SET_LABEL(LBName, Label.Escape(nickName), Color.White);
        setMapNameLabel(zoneNumber);
        setFriendGuildName(guildName);
        SetActiveSelectSpr(false);
        setKickOffPartyMemeberBtnActive(true);
    }

    void setFriendLv(int lv) => SET_LABEL(LBLevel, lv == 0 ? "-" : GET_LEVEL_STRING(lv), Color.Yellow);

    void setMapNameLabel(int zoneNumber) => setFriendConnectZoneName(zoneNumber < 1 ? "" : FindMapName(zoneNumber));

    void setFriendConnectZoneName(string zoneName)
    {
        if (zoneName == "") SET_LABEL(LBConectionArea, VynStringTable.Get(100161), unknown);                         // not here
        else SET_LABEL(LBConectionArea, zoneName, Color.Yellow);
    }

    void setFriendGuildName(string guildName)
    {
        if (guildName == "") SET_LABEL(LBGuldName, VynStringTable.Get(10536), unknown);                              // none
        else SET_LABEL(LBGuldName, Label.Escape(guildName), Color.White);
    }

    void setFriendTribeIcon(int tribeIndex, string guildName, int markSort, int markColor)
    {
        USTribeIcon?.IsEnabled = tribeIndex > 0;                         // nothing is known of him yet
        USTribeIcon?.SpriteName = guildName == "" ? Get_TribeSpriteName(tribeIndex) : Get_GuildIconSpriteName(markSort);
        USTribeIcon?.Color = guildName == "" ? Color.White : Get_GuildColor(markColor);
    }

    public void SetActiveSelectSpr(bool isActive) => UISelectSpr?.Object.IsActive = isActive;

    public void setKickOffPartyMemeberBtnActive(bool isActive) => USPartyQuitBtn?.Object.IsActive = isActive;

    public void OnClickSelectItem() => UIController.Screen<UIFriends>()?.SetSelectFriendItem(Index);

    /// <summary>
    /// Begins to end the friendship, once the player had time to see the row: when a friend goes, the next one moves up under the finger.
    /// </summary>
    public void OnClickRemoveFriend()
    {
        if (Clock.Time - shownSince >= TimeToSee) UIController.Screen<UIFriends>()?.RemoveFriend(userName);
    }
}
