using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>
/// Letters to the character, and the thing that each brings. They are taken one by one, or all of them, each as soon as the server has
/// answered for the one before.
/// </summary>
public sealed partial class UIMail : UIObj
{
    const int MAIL_MAX_COUNT = 50;
    const float RefreshEvery = 60;               // seconds

    public UIListView MailList = new();
    public Label? RemainMailCountLabel;
    public SceneObject? EmptyMailObj, ReceiveAllItemsButton;
    public Button? RefreshButton;

    readonly List<UIMailItemInfo> mailItemInfos = [];

    bool RefreshAvailable
    {
        get;
        set
        {
            field = value;
            RefreshButton?.IsEnabled = value;
        }
    } = true;

    /// <summary>The letter that was asked for last while all are taken; null when nobody takes all.</summary>
    UIMailItemInfo? asked;

    public override void Initialize(int depth)
    {
        MailList.OnGetItemCount = () => mailItemInfos.Count;
        MailList.OnUpdateItem = (index, row) => row.Get<UIMailItem>()?.SetItemInfo(mailItemInfos[index]);
        MailList.Init(0);
        base.Initialize(depth);
    }

    public override void ActivateUI()
    {
        Object.Show();
        asked = null;
        SetMailInfos();
        AskForMailbox();
    }

    public override void DeActivateUI()
    {
        asked = null;
        Object.Hide();
    }

    protected override void Enabled()
    {
        Listen(BCMsgID.SERVER_R_MAILINFO_OK, SetMailInfos);
        Listen(BCMsgID.SERVER_R_MAILBOX_INVENTORY_OK, OnServer_MailInventoryOK);
        Listen(BCMsgID.UI_DEAD, DeActivateUI);
        CallAfter(0, MailRefreshTimer, every: RefreshEvery);
    }

    protected override void Disabled() => CancelCalls();

    /// <summary>Lists what has come for the character and has not run out.</summary>
    public void SetMailInfos()
    {
        mailItemInfos.Clear();
        var mailbox = InGameManager.Instance?.MailBox ?? [];
        for (var i = 0; i < mailbox.Length; i++)
            if (UIMailItemInfo.Of(i, mailbox[i]) is { } info) mailItemInfos.Add(info);
        UpdateUI();
        if (asked is not null) GoOn();
    }

    public void UpdateUI()
    {
        MailList.Refresh(0);
        SET_LABEL_FIXCOLOR(RemainMailCountLabel, $"{mailItemInfos.Count}/{MAIL_MAX_COUNT}");
        EmptyMailObj?.IsActive = mailItemInfos.Count == 0;
        ReceiveAllItemsButton?.IsActive = mailItemInfos.Count > 0;
    }

    /// <summary>Asks whether something new has come, which the player may do once in a minute.</summary>
    public void OnClickRefresh()
    {
        if (!RefreshAvailable) return;
        RefreshAvailable = false;
        Network.T_GET_MAILBOX_INFO();
    }

    void MailRefreshTimer() => RefreshAvailable = true;

    /// <summary>Asks for the mailbox: the answer does not say whether it worked; the mailbox does.</summary>
    void OnServer_MailInventoryOK() => AskForMailbox();

    /// <summary>Asks for the mailbox, again and again until the server owes no other answer: what is listed would stay old.</summary>
    void AskForMailbox()
    {
        CancelCalls(AskForMailbox);
        if (!Network.T_GET_MAILBOX_INFO()) CallAfter(1, AskForMailbox);
    }

    // ---- taking all ----

    /// <summary>Takes all letters, one after the other. A second touch changes nothing while an answer is due.</summary>
    public void OnClickReceiveAllItems()
    {
        if (mailItemInfos.Count > 0 && !Network.CHECK_NETWORK_LOCK_FOR_ITEM()) ReceiveAllItem();
    }

    void ReceiveAllItem() => asked = Receive(mailItemInfos[0]) ? mailItemInfos[0] : null;

    /// <summary>Takes the next letter. One that still lies in its place was refused: asking again would never end.</summary>
    void GoOn()
    {
        if (mailItemInfos.Count > 0 && mailItemInfos[0] != asked) ReceiveAllItem();
        else asked = null;
    }

    /// <returns>Whether the server was asked.</returns>
    public static bool Receive(UIMailItemInfo mail)
    {
        var slot = Get_InventoryEmptySlotIndex(mail.ItemIndex, mail.ItemCount);
        if (slot >= 0) return Network.T_MAILBOX_TO_INVENTORY(mail.Index, slot);
        S01_GLOBAL_OBJECT.Instance.SHOW_MESSAGE_1(10388);                                            // the bag is full
        return false;
    }

    public void OnClickCloseButton() => DeActivateUI();
}
