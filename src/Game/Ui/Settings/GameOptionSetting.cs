/*
 * Lets the player choose which requests reach him and whether guild flags, his costume and his
 * cape are seen. A click on most options only sends a new value; UpdataOptionData takes the
 * answer, and its setter redraws the row, stores the value and saves. The join request option
 * changes at once without the server, while costume and cape redraw as soon as their send call
 * returns true. Page and server number the options differently, and slots translates from the
 * first to the second. Whispers have three states and therefore a counter of their own.
 */
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>
/// Which requests of others reach the player, and what they see of him. The server keeps it with the character: its answer
/// changes the page, not the click.
/// </summary>
public sealed class GameOptionSetting : OptionPage
{
    /// <summary>
    /// The two view states run in opposite directions: 1 shows the costume, but 0 shows the cape.
    /// </summary>
    const int Shown = 1, CapeShown = 0;

    /// <summary>The server's slots, in the order in which the page counts its own options.</summary>
    static readonly int[] slots = [3, 5, 6, 4, 0, 2, 1];

    public OptionRow? FriendJoin, GuildJoin, GuildFlag, PartyJoin, JoinRequest, WisperJoin, TradeJoin, PvpJoin, Costume, Cape;

    /// <summary>The setting for whispers from which the next click goes on. It moves on even when the request is refused.</summary>
    int wisperDisplayLabelCnt;

    protected override void Build()
    {
        // Read anew at each build, so a counter that ran ahead through a refused click falls back
        // to the stored state.
        wisperDisplayLabelCnt = Options.GetEnableWisperRequest();
        setFriendJoinOptionEnable(Options.GetEnableJoinFriendRequest());
        setGuildJoinOptionEnable(Options.GetEnableJoinGuildRequest());
        setGuildFlagOptionEnable(Options.GetEnableGuildFlagVisible());
        setPartyJoinOptionEnable(Options.GetEnableJoinPartyRequest());
        setJoinRequestOptionEnable(Options.GetEnableJoinRequest());
        setWisperJoinOptionEnable(wisperDisplayLabelCnt is 0 or 1, wisperDisplayLabelCnt);
        setTradeJoinOptionEnable(Options.GetEnableTradeRequest());
        setPvpJoinOptionEnable(Options.GetEnablePvpRequest());
        // Costume and cape come from the character, not from the options, so they are only shown
        // here and not stored.
        Show(Costume, CurrentAvatar.mCostumeViewState == Shown);
        Show(Cape, CurrentAvatar.mCapeViewState == CapeShown);
    }

    public void OnClickFriendJoinRequestEnable() => Ask(0, Options.GetEnableJoinFriendRequest());
    public void OnClickGuildJoinRequestEnable() => Ask(1, Options.GetEnableJoinGuildRequest());
    public void OnClickGuildFlagVisibleEnable() => Ask(2, Options.GetEnableGuildFlagVisible());
    public void OnClickPartyJoinRequestEnable() => Ask(3, Options.GetEnableJoinPartyRequest());
    public void OnClickTradeJoinRequestEnable() => Ask(5, Options.GetEnableTradeRequest());
    public void OnClickPvpJoinRequestEnable() => Ask(6, Options.GetEnablePvpRequest());

    /// <summary>
    /// An option that is on sends 0, one that is off sends 1. The stored value stays until the
    /// answer comes, so a second click before that sends the same value again instead of taking the
    /// first one back.
    /// </summary>
    void Ask(int option, bool isOn)
    {
        Click();
        sendNetworkOptionChangeData(option, isOn ? 0 : 1);
    }

    public void OnClickWisperJoinRequestEnable()
    {
        Click();
        // Goes round 0, 1, 2 and back to 0; any value other than 0 or 1 starts again at 0.
        wisperDisplayLabelCnt = wisperDisplayLabelCnt is 0 or 1 ? wisperDisplayLabelCnt + 1 : 0;
        sendNetworkOptionChangeData(4, wisperDisplayLabelCnt);
    }

    public void OnClickJoinRequestEnable()
    {
        Click();
        // This option has no place in slots, so it is stored and shown right away.
        setJoinRequestOptionEnable(!Options.GetEnableJoinRequest());
    }

    public void OnClickCostumeEnable()
    {
        Click();
        // The new state is worked out from the character's value, which this method does not write
        // itself. A costume at 1 sends 0, and the row turns red only if the call returns true.
        var state = CurrentAvatar.mCostumeViewState == Shown ? 0 : Shown;
        if (Network.T_COSTUME_VIEW_STATE(state)) Show(Costume, state == Shown);
    }

    public void OnClickCapeEnable()
    {
        Click();
        // The numbers are the reverse of the costume's: a hidden cape at 1 sends 0, and the row
        // turns blue.
        var state = CurrentAvatar.mCapeViewState == CapeShown ? 1 : CapeShown;
        if (Network.T_CAPE_VIEW_STATE(state)) Show(Cape, state == CapeShown);
    }

    /// <param name="optionSlotIndex">As the page counts them.</param>
    public void sendNetworkOptionChangeData(int optionSlotIndex, int optionValue)
    {
        // The guild flag is option 2 on the page, slots[2] is 6, and case 6 of UpdataOptionData
        // sets the flag again. An index outside 0 to 6 or a value of -1 sends nothing, and the
        // caller is not told.
        if (optionSlotIndex >= 0 && optionSlotIndex < slots.Length && optionValue != -1)
            Network.T_SET_COMMUNITY_OPTION_INFO(slots[optionSlotIndex], optionValue);
    }

    /// <summary>Takes an option that the server has changed.</summary>
    /// <param name="optionSlotIndex">As the server counts them.</param>
    public void UpdataOptionData(int optionSlotIndex, int optionSlotValue)
    {
        // For the plain options only 1 means on. Whispers get the raw number, as a bool cannot
        // hold three states. A slot without a case is ignored.
        var isOn = optionSlotValue == 1;
        switch (optionSlotIndex)
        {
            case 0: setWisperJoinOptionEnable(optionSlotValue is 0 or 1, optionSlotValue); break;
            case 1: setPvpJoinOptionEnable(isOn); break;
            case 2: setTradeJoinOptionEnable(isOn); break;
            case 3: setFriendJoinOptionEnable(isOn); break;
            case 4: setPartyJoinOptionEnable(isOn); break;
            case 5: setGuildJoinOptionEnable(isOn); break;
            case 6: setGuildFlagOptionEnable(isOn); break;
        }
    }

    public void setFriendJoinOptionEnable(bool isOn) => Keep(FriendJoin, isOn, Options.SetEnableJoinFriendRequest);
    public void setGuildJoinOptionEnable(bool isOn) => Keep(GuildJoin, isOn, Options.SetEnableJoinGuildRequest);

    public void setGuildFlagOptionEnable(bool isOn)
    {
        Keep(GuildFlag, isOn, Options.SetEnableGuildFlagVisible);
        // Comes after the option is stored, so that whatever reads it while the icons are set
        // finds the new value. Without a running game the loop has nothing to go through, and
        // missing or invalid players are passed over.
        foreach (var player in InGameManager.Instance?.Players ?? [])
            if (player is { mValidState: true }) player.Set_GuildIcon();
    }

    public void setPartyJoinOptionEnable(bool isOn) => Keep(PartyJoin, isOn, Options.SetEnableJoinPartyRequest);
    public void setJoinRequestOptionEnable(bool isOn) => Keep(JoinRequest, isOn, Options.SetEnableJoinRequest);
    public void setTradeJoinOptionEnable(bool isOn) => Keep(TradeJoin, isOn, Options.SetEnableTradeRequest);
    public void setPvpJoinOptionEnable(bool isOn) => Keep(PvpJoin, isOn, Options.SetEnablePvpRequest);

    /// <summary>
    /// The colour follows isActive and the text follows the index, so states 0 and 1 are both blue
    /// but read differently. The index is what gets stored. The click counter is not touched here,
    /// so it does not follow the server's answer.
    /// </summary>
    public void setWisperJoinOptionEnable(bool isActive, int currentWisperJoinRequestIndex)
    {
        WisperJoin?.Show(isActive, VynStringTable.Get(currentWisperJoinRequestIndex switch { 0 => 100219, 1 => 100256, _ => 100221 }));
        Options.SetEnableWisperRequest(currentWisperJoinRequestIndex);
        Save();
    }

    void Keep(OptionRow? row, bool isOn, Action<bool> store)
    {
        Show(row, isOn);
        store(isOn);
        Save();
    }

    static void Show(OptionRow? row, bool isOn) => row?.Show(isOn, VynStringTable.Get(isOn ? 100219 : 100221));
}
