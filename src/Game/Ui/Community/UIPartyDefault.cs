using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>
/// The popup of the party: how it is to be when it is founded, how it is and who may change that, or the parties that a search has found.
/// Whoever opens it closes it for good.
/// </summary>
public sealed class UIPartyDefault : UIObj
{
    /// <summary>What the popup is for.</summary>
    public const int Options = 0, SecondPage = 1, PartyList = 2;

    const int Founding = 0;                          // else it is about the party that there is
    const int FewestMembers = 2;

    public Label? TitleLabel, PartyMemberCntLabel, ItemDistributeLabel, QuickPartyJoinLabel;
    public Label? OptionSaveBtnLabel, PartyCancelBtnLabel, PartyConfirmBtnLabel, PartyOUTBtnLabel;
    public Label? ItemDistribute_EachLabel, ItemDistribute_TurnLabel, QuickPartyJoin_Y_Label, QuickPartyJoin_N_Label;

    /// <summary>The buttons to found, close, save and leave.</summary>
    public SceneObject?[] Btns = [];

    /// <summary>The buttons for 2 to 5 members.</summary>
    public SceneObject?[] PartyMemeberCntBtns = [];

    /// <summary>The buttons that say how things are shared: to each, and in turn.</summary>
    public SceneObject?[] ItemDistributeBtns = [];

    /// <summary>The buttons that say whether anybody can join: no, and yes.</summary>
    public SceneObject?[] QuickJoinPartyBtns = [];

    public SceneObject? BG_Lines;

    /// <summary>The pages, one for each of the popup's uses.</summary>
    public SceneObject?[] ContentsRoot = [];

    public UIPartySearchingScrollView? ScrollView;

    bool isPartyOwner;
    int currPartyMemberCnt, currItemDistributeIndex, currQuickJoinPartyIndex;
    int currPopupType, currPopupSubType;

    static UIPartyMatching? PartyScreen => UIInGame.Instance?.LeftTopMenu?.partyMachInfo;

    public bool IsPartyList => currPopupType == PartyList;

    /// <summary>Opens a new popup over the fight.</summary>
    public static UIPartyDefault? Open(int type, int subType, bool partyOwner, List<C_PartyInfo>? parties = null)
    {
        if (UIController.Create<UIPartyDefault>("UIPartyDefaultPopup") is not { } popup) return null;
        popup.Initialize(popup.Object.Get<Panel>()?.Depth ?? 0);
        popup.SetActiveType(type, subType, partyOwner, isActive: true, parties);
        return popup;
    }

    public override void Initialize(int depth)
    {
        setData(E_SCENE_TYPE.PLAY, Object);
        ForgetChoices();
        DeActivateUI();
        SetCaptions();
        setDefaultSetting();
        setScrollView();
        base.Initialize(depth);
    }

    /// <summary>Closes the popup when the player dies: whoever falls must see how he can rise again.</summary>
    protected override void Enabled() => Listen(BCMsgID.UI_DEAD, OnClickExit);

    void SetCaptions()
    {
        SET_LABEL(TitleLabel, VynStringTable.Get(100434), Color.White);
        SET_LABEL(PartyMemberCntLabel, VynStringTable.Get(100437), Color.White);
        SET_LABEL(ItemDistributeLabel, VynStringTable.Get(100438), Color.White);
        SET_LABEL(QuickPartyJoinLabel, VynStringTable.Get(100439), Color.White);
        SET_LABEL(OptionSaveBtnLabel, VynStringTable.Get(100440), Color.White);
        SET_LABEL(PartyConfirmBtnLabel, VynStringTable.Get(100434), Color.White);
        SET_LABEL(PartyCancelBtnLabel, VynStringTable.Get(100085), Color.White);
        SET_LABEL(PartyOUTBtnLabel, VynStringTable.Get(100445), Color.White);
        SET_LABEL(ItemDistribute_EachLabel, VynStringTable.Get(100441), Color.White);
        SET_LABEL(ItemDistribute_TurnLabel, VynStringTable.Get(100442), Color.White);
        SET_LABEL(QuickPartyJoin_N_Label, VynStringTable.Get(100443), Color.White);
        SET_LABEL(QuickPartyJoin_Y_Label, VynStringTable.Get(100444), Color.White);
    }

    void setScrollView()
    {
        if (PartyScreen?.uiNonePartyState is { } parties) ScrollView?.Initialize(parties);
    }

    public override void ActivateUI() => Object.Show();

    public override void DeActivateUI() => Object.Hide();

    public void SetActiveType(int type, int subType, bool partyOwner, bool isActive, List<C_PartyInfo>? parties)
    {
        isPartyOwner = partyOwner;
        setCurrActiveContentsType(type, subType, parties);
        Object.IsActive = isActive;
    }

    public void setCurrActiveContentsType(int type, int subType, List<C_PartyInfo>? parties)
    {
        (currPopupType, currPopupSubType) = (type, subType);
        if (type is not (Options or SecondPage or PartyList)) return;
        for (var page = 0; page < ContentsRoot.Length; page++) ContentsRoot[page]?.IsActive = page == type;
        if (type != SecondPage) BG_Lines?.IsActive = type == Options;
        if (type != Options) return;
        var isFounding = subType == Founding;
        if (!isFounding) setPartyOptionSet();
        bool[] isShown = [isFounding, true, !isFounding && isPartyOwner, !isFounding];
        for (var i = 0; i < Btns.Length; i++) Btns[i]?.IsActive = isShown[i];
    }

    // ---- choices ----

    void ForgetChoices()
    {
        isPartyOwner = false;
        (currPartyMemberCnt, currItemDistributeIndex, currQuickJoinPartyIndex) = (FewestMembers, 1, 1);
    }

    /// <summary>Marks how the party is now.</summary>
    public void setPartyOptionSet()
    {
        ref readonly var party = ref S01_GLOBAL_OBJECT.Instance.mG_PARTY_INFO;
        (currPartyMemberCnt, currItemDistributeIndex, currQuickJoinPartyIndex) = (party.mMemberNum, party.mItemRule, party.mSearchRule);
        setDefaultSetting();
    }

    public void setDefaultSetting()
    {
        Mark(PartyMemeberCntBtns, currPartyMemberCnt - FewestMembers);
        Mark(ItemDistributeBtns, currItemDistributeIndex - 1);
        Mark(QuickJoinPartyBtns, currQuickJoinPartyIndex - 1);
    }

    /// <summary>Marks the chosen one of some buttons, by its second child.</summary>
    static void Mark(SceneObject?[] buttons, int chosen)
    {
        for (var i = 0; i < buttons.Length; i++) buttons[i]?.Children.ElementAtOrDefault(1)?.IsActive = i == chosen;
    }

    public void OnClickPartyMember2() => Choose(ref currPartyMemberCnt, 2);
    public void OnClickPartyMember3() => Choose(ref currPartyMemberCnt, 3);
    public void OnClickPartyMember4() => Choose(ref currPartyMemberCnt, 4);
    public void OnClickPartyMember5() => Choose(ref currPartyMemberCnt, 5);
    public void OnClickItemDistribute_EACH() => Choose(ref currItemDistributeIndex, ItemRule.ToFinder);
    public void OnClickItemDistribute_TURN() => Choose(ref currItemDistributeIndex, ItemRule.InTurn);
    public void OnClickQuickJoinParty_N() => Choose(ref currQuickJoinPartyIndex, 1);
    public void OnClickQuickJoinParty_Y() => Choose(ref currQuickJoinPartyIndex, 2);

    void Choose(ref int option, int value)
    {
        if (!isPartyOwner) return;
        option = value;
        setDefaultSetting();
    }

    // ---- buttons: the server's answer closes the popup ----

    public void OnClickPartyCreate()
    {
        if (currPopupType != Options)
        {
            OnClickExit();
            return;
        }
        Log.Detail($"!!!!! CREATE PARTY {currPartyMemberCnt} , {currItemDistributeIndex} , {currQuickJoinPartyIndex}");
        S02_NETWORK_OBJECT.Instance.T_PARTY_CREATE(currPartyMemberCnt, currItemDistributeIndex, currQuickJoinPartyIndex);
    }

    public void OnClickPartyOptionSave()
    {
        if (!HasParty() || !isPartyOwner) return;
        Log.Detail($"!!!!! OPTION CHANGE PARTY {currPartyMemberCnt} , {currItemDistributeIndex} , {currQuickJoinPartyIndex}");
        S02_NETWORK_OBJECT.Instance.T_PARTY_OPTION(currPartyMemberCnt, currItemDistributeIndex, currQuickJoinPartyIndex);
    }

    public void OnClickPartyOut() => S02_NETWORK_OBJECT.Instance.T_PARTY_LEAVE();

    public void OnClickExit()
    {
        ForgetChoices();
        DeActivateUI();
        if (currPopupSubType == Founding) PartyScreen?.OnConfirmPartyCreate();
        else PartyScreen?.OnConfirmPartyOptionChange();
    }
}
