using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>
/// A table on which two players lay what they offer each other. Each touch sends one request; what lies on the table changes when the
/// server says so, on both sides. First both settle what they offer, then both agree.
/// </summary>
public sealed partial class UITrade : UIObj
{
    const int Click = 3, None = -1;

    public UITradeInfo? myTradeCartInfo, targetTradeCartInfo;

    /// <summary>The button that settles what the player offers, then agrees.</summary>
    public Sprite? RegisterCompleteBtnSpr;

    public BoxCollider? RegisterCompleteBtnBoxCollider, RegisterCancelBtnBoxCollider;
    public Label? TradeBtnLabel, CancelBtnLabel;
    public SceneObject? ButtonRoot;

    /// <summary>The text in the place of the buttons once the player has agreed.</summary>
    public Label? AcceptDesc;

    string targetAvatarName = "";

    static PlayerActor? Own => InGameManager.Instance?.Players[0];

    /// <summary>The other player, while he is in sight.</summary>
    static PlayerActor? Partner => UIInGame.Instance?.TradePartner;

    static int StepOf(PlayerActor player) => player.AvatarInfo.mCommunityObjectInfo[1];

    public override void Initialize(int depth)
    {
        myTradeCartInfo?.Reset();
        targetTradeCartInfo?.Reset();
        scrollView?.Initialize();
        uiEquipmentInfo?.Initialize();
        calculater?.Initialize();
        Pick(None, None);
        base.Initialize(depth);
        Object.Hide();
    }

    public override void ActivateUI()
    {
        base.ActivateUI();
        targetAvatarName = Partner?.AvatarInfo.mAvatarName ?? "";
        myTradeCartInfo?.SetActive(true, CurrentAvatar.mAvatarName);
        targetTradeCartInfo?.SetActive(true, targetAvatarName);
        myTradeCartInfo?.Reset();
        targetTradeCartInfo?.Reset();
        ShowStep(100487);                                                // settles the offer
        Object.Show();
        TurnToTab(Others);
    }

    /// <summary>Hides the window. The trade itself goes on: only a request or the server ends it.</summary>
    public override void DeActivateUI()
    {
        Reset();
        SET_ACTIVE_GAMEOBJECT(false, AcceptDesc);
        ButtonRoot?.Show();
        RegistButtonRoot?.Show();
        SET_ENABLE_BOXCOLLIDER(true, RegisterCompleteBtnBoxCollider);
        SET_ENABLE_BOXCOLLIDER(true, RegisterCancelBtnBoxCollider);
        Object.Hide();
        base.DeActivateUI();
    }

    public void Reset()
    {
        uiEquipmentInfo?.Reset();
        scrollView?.Reset();
        calculater?.Reset();
    }

    public void SetActive(bool isActive) => Object.IsActive = isActive;

    /// <summary>Puts the window away, whoever sat there.</summary>
    public void CancelTrade(int targetObjectIndex, int targetObjectUniqNumber) => DeActivateUI();

    public void setCancelBtnLabel() => SET_LABEL(CancelBtnLabel, VynStringTable.Get(100085), Color.White);

    // ---- settling and agreeing ----

    void ShowStep([TextId] int caption)
    {
        RegisterCompleteBtnSpr?.Color = Color.White;
        SET_LABEL(TradeBtnLabel, VynStringTable.Get(caption), Color.White);
    }

    /// <summary>Settles the offer, then agrees.</summary>
    public void OnClickTradeRegisterdItemComplete()
    {
        Global.PLAY_UI_EFFECT_SOUND(Click);
        if (Own is not { } own) return;
        if (StepOf(own) == 0) Ask(CommunitySort.RegisterGoods);
        else if (StepOf(own) == 1) Agree();
    }

    static void Agree()
    {
        var step = Partner is { } partner ? StepOf(partner) : None;
        Log.Detail($"Agrees to trade with {Partner?.ObjectIndex}, {Partner?.UniqueNumber}, whose step is {step}");
        if (step == 0) Global.Refuse(12083);                             // the other one has not settled his offer
        else Ask(CommunitySort.AgreeToTrade);
    }

    static bool Ask(int sort) => UIInGame.Instance?.AskTradePartner(sort) == true;

    public void OnClickCancelTrade()
    {
        Global.PLAY_UI_EFFECT_SOUND(Click);
        Ask(CommunitySort.CancelTrade);
    }

    /// <summary>Breaks the trade off, as whoever turns to another window does: nobody leaves the table without a word.</summary>
    /// <returns>False while that cannot be said; the window then has to stay.</returns>
    public static bool Leave() =>
        UIController.ShownScreen<UITrade>() is null || UIInGame.Instance is not { IsTrading: true } || Ask(CommunitySort.CancelTrade);

    /// <summary>Called when what the player offers is settled.</summary>
    public void SetRegisterItemsComplete(int targetObjectIndex, int targetObjectUniqNumber)
    {
        (Global.tTargetAvatarObjectIndex, Global.tTargetAvatarObjectUniqIndex) = (targetObjectIndex, targetObjectUniqNumber);
        Pointer.ChangeMeaning();                                         // who taps twice to settle it has not agreed yet
        RegistButtonRoot?.Hide();
        SET_ENABLE_BOXCOLLIDER(true, RegisterCompleteBtnBoxCollider);
    }

    /// <summary>Called when the player has agreed.</summary>
    public void SetAcceptingTrade(int targetObjectIndex, int targetObjectUniqNumber)
    {
        (Global.tTargetAvatarObjectIndex, Global.tTargetAvatarObjectUniqIndex) = (targetObjectIndex, targetObjectUniqNumber);
        ButtonRoot?.Hide();
        SET_LABEL_FIXCOLOR(AcceptDesc, VynStringTable.Get(11203));
        SET_ACTIVE_GAMEOBJECT(true, AcceptDesc);
    }

    /// <summary>Called when somebody has taken a step. Only the two at the table matter.</summary>
    /// <param name="playerIndex">His place in the world; the player's own is 0.</param>
    public void UpdateTradeState(int playerIndex)
    {
        if (Own is not { } own || playerIndex != 0 && Partner?.ClientIndex != playerIndex) return;
        if (StepOf(own) == 0) ShowStep(100487);
        if (StepOf(own) == 1)
        {
            ShowStep(100488);                                            // agrees
            RegistButtonRoot?.Hide();
            SET_ENABLE_BOXCOLLIDER(true, RegisterCompleteBtnBoxCollider);
            myTradeCartInfo?.SetActive_RegistBG(true);
        }
        if (Partner is { } partner && StepOf(partner) == 1) targetTradeCartInfo?.SetActive_RegistBG(true);
    }

    /// <summary>Opens the chat for a word to the other one.</summary>
    public void OnOpenChatDetail()
    {
        Global.PLAY_UI_EFFECT_SOUND(Click);
        UIController.Open<UIChat>("UIChatting")?.OnOpenFromTrade(targetAvatarName);
    }
}
