/*
 * Runs the auction window from the server messages that Enabled subscribes to. Item messages fill
 * ItemInfoList, the end of that series builds the rows, and then each start, bid and outcome
 * applies to the entry at CurItemIndex. EndItem moves that index on and ClearRows sets it back to
 * 0. The player's clicks change MyPrice and send it, but the highest bid on show changes when the
 * server reports it, not on the click. ActivateUI empties everything, so it has to come before the
 * items arrive.
 */
using static Vantor.Game.UI_Item_Raid_Auction;
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>
/// What a raid's boss left goes to the highest bidder, one thing after the other, for gold. The server leads it: it says what is sold, how
/// long, who bids and who got it; the player only bids.
/// </summary>
public sealed class UI_Popup_Raid_Auction : UIObj
{
    const int FirstBid = 100;
    const float BiddingTime = 30;
    const string SomebodyElse = "******";

    /// <summary>The object with all that is seen. Whoever closes it lets the present thing go; the next one brings it back.</summary>
    public SceneObject? Window;

    public SceneObject? Obj_Auction, Obj_Msg;
    public UI_Popup_Raid_Detail_Info? Detail_Info;
    public Label? Lb_ItemName, Lb_Type, Lb_Grade, Lb_Level, Lb_Tribe, Lb_Amount;
    public Label? Lb_MaxPrice, Lb_CurBidder, Lb_MyPrice, Lb_MyCurGold, Lb_RemainTime, AuctionMsg;
    public Sprite? Img_ItemBg, Img_ItemIcon, Img_Gradient;

    /// <summary>The smoke around what is of the finest grade.</summary>
    public SceneObject? Img_GradeSmog;

    public ProgressBar? RemainGuage;
    public Grid? ItemList;

    /// <summary>The object over the button of whoever does not want the thing.</summary>
    public SceneObject? BlockOkBtn;

    /// <summary>The object that keeps anybody from bidding between two things.</summary>
    public SceneObject? Obj_InputBlock;

    /// <summary>
    /// CurMaxPrice at FirstBid with an empty CurBidderName means that nobody has bid yet.
    /// CurItemIndex is the thing on sale or, between two sales, already the next one.
    /// </summary>
    int CurMaxPrice = FirstBid, MyPrice = FirstBid, CurItemIndex;
    string CurBidderName = "";
    /// <summary>
    /// CurItemIndex is used for this list and for the rows, so sorting or removing in one alone
    /// would mark the wrong row.
    /// </summary>
    readonly List<ITEM_FACTOR> ItemInfoList = [];
    readonly List<UI_Item_Raid_Auction> UIItemInfoList = [];

    /// <summary>
    /// Null before the rows exist and after the last one is done, hence the null checks wherever it
    /// is used.
    /// </summary>
    UI_Item_Raid_Auction? CurrentRow => UIItemInfoList.ElementAtOrDefault(CurItemIndex);

    protected override void Enabled()
    {
        Listen(BCMsgID.UI_AUCTION_RECEIVE_ITEM_INFO, OnServer_ReceiveItemInfo);
        Listen(BCMsgID.UI_AUCTION_RECEIVE_END, OnServer_ReceiveItemInfo_End);
        Listen(BCMsgID.UI_AUCTION_START, OnServer_Auction_Start);
        Listen(BCMsgID.UI_AUCTION_TIMER, OnServer_Bid_Timer);
        Listen(BCMsgID.UI_AUCTION_BID, OnServer_Bid);
        Listen(BCMsgID.UI_AUCTION_RESTART, OnServer_Auction_ReStart);
        Listen(BCMsgID.UI_AUCTION_CANCEL, OnServer_Auction_Cancel);
        Listen(BCMsgID.UI_AUCTION_SUCCESS, OnServer_Auction_Success);
        Listen(BCMsgID.UI_AUCTION_END, OnServer_Auction_End);
        Listen(BCMsgID.UI_AUCTION_ITEM_CLICK, OnOpenItemInfo);
    }

    public override void ActivateUI()
    {
        setactivate(true);
        ShowWindow(true);
        SET_ACTIVE_GAMEOBJECT(false, Detail_Info);
        SET_ACTIVE_GAMEOBJECT(false, BlockOkBtn);
        SET_ACTIVE_GAMEOBJECT(false, Obj_InputBlock);
        ShowMessage(11101);                                                  // it will begin soon
        Init();
    }

    public override void DeActivateUI()
    {
        ShowWindow(false);
        setactivate(false);
    }

    /// <summary>
    /// Window and the room that UIInGame makes change together here; switching Window directly
    /// would leave the room as it was.
    /// </summary>
    void ShowWindow(bool isShown)
    {
        SET_ACTIVE_GAMEOBJECT(isShown, Window);
        UIInGame.Instance?.MakeRoom(isShown);
    }

    void ShowMessage([TextId] int text)
    {
        SET_ACTIVE_GAMEOBJECT(false, Obj_Auction);
        SET_ACTIVE_GAMEOBJECT(true, Obj_Msg);
        SET_LABEL_FIXCOLOR(AuctionMsg, VynStringTable.Get(text));
    }

    public void Init()
    {
        ResetPrices();
        ItemInfoList.Clear();
        ClearRows();
    }

    /// <summary>
    /// Both prices start at 100, so the first bidder can confirm without raising.
    /// </summary>
    void ResetPrices()
    {
        ChangeMaxBidInfo(FirstBid, "");
        MyPrice = FirstBid;
        ShowOwn();
    }

    /// <summary>
    /// The gold is read anew on each call, so the label follows a purchase only when this runs
    /// again, as it does after a success.
    /// </summary>
    void ShowOwn()
    {
        SET_LABEL_FIXCOLOR(Lb_MyPrice, Format.Text("{0:n0}", MyPrice));
        SET_LABEL_FIXCOLOR(Lb_MyCurGold, Format.Text("{0:n0}", CurrentAvatar.mGoldMoney));
    }

    /// <summary>
    /// Keeps the bidder's real name, since OnClickOK compares it with the player's own; only the
    /// label gets the masked one.
    /// </summary>
    void ChangeMaxBidInfo(int price, string bidder)
    {
        (CurMaxPrice, CurBidderName) = (price, bidder);
        SET_LABEL_FIXCOLOR(Lb_MaxPrice, Format.Text("{0:n0}", price));
        SET_LABEL_FIXCOLOR(Lb_CurBidder, GetBidNickname(bidder));
    }

    /// <summary>The name of a bidder. Nobody reads against whom he bids.</summary>
    static string GetBidNickname(string name) => name == "" ? "" : name == CurrentAvatar.mAvatarName ? Label.Escape(name) : SomebodyElse;

    // ---- the list ----

    void ClearRows()
    {
        foreach (var row in UIItemInfoList) row.Object.Destroy();
        UIItemInfoList.Clear();
        CurItemIndex = 0;
    }

    void OnServer_ReceiveItemInfo(ITEM_FACTOR item) => ItemInfoList.Add(item.Kept());

    void OnServer_ReceiveItemInfo_End()
    {
        // Init would not do here: it would also empty ItemInfoList, which has just been filled.
        ClearRows();
        CreateItemList(ItemInfoList);
    }

    void CreateItemList(List<ITEM_FACTOR> items)
    {
        foreach (var item in items)
        {
            if (ItemList is null || AssetLoad.CreateUIPrefabLoad("UI_Item_Raid_Auction") is not { } made
                || made.Get<UI_Item_Raid_Auction>() is not { } row)
                continue;
            VynGlue.AttachChild(made, ItemList.Object, Vector3.Zero, Quaternion.Identity, Vector3.One);
            row.SetInfo(item, Status.Wait);
            UIItemInfoList.Add(row);
        }
        ItemList?.ArrangeSoon();
    }

    void OnOpenItemInfo(ITEM_FACTOR item) => Detail_Info?.SetItemnfo(item);

    // ---- what the server tells ----

    /// <summary>Begins to sell a thing: the next of the own list, as the news names nothing that is not known.</summary>
    void OnServer_Auction_Start(ITEM_FACTOR item, string name, int price, int seconds)
    {
        // Without this check, a start before the list has come or after its last thing would index
        // past the end below.
        if (CurItemIndex >= ItemInfoList.Count) return;
        ShowWindow(true);
        SET_ACTIVE_GAMEOBJECT(true, Obj_Auction);
        SET_ACTIVE_GAMEOBJECT(false, Obj_Msg);
        ResetPrices();
        SetCurItemInfo(ItemInfoList[CurItemIndex]);
        // A sold thing stays at Calculate until the next start, and turning it to Done reveals
        // buyer and price. For the first thing the index is -1, which yields null.
        UIItemInfoList.ElementAtOrDefault(CurItemIndex - 1)?.ChangeStatus(Status.Done);
        CurrentRow?.ChangeStatus(Status.Process);
        // The gauge starts full at 30 seconds; the timer messages bring it down from there.
        SetRemainTimeGuage((int)BiddingTime);
        SET_ACTIVE_GAMEOBJECT(false, BlockOkBtn);
        SET_ACTIVE_GAMEOBJECT(false, Obj_InputBlock);
    }

    void SetCurItemInfo(ITEM_FACTOR item)
    {
        ItemLook.ShowIcon(Img_ItemIcon, item.Get_Atlas(), item);
        Img_ItemBg?.SpriteName = GetItemGradeBGName(item.mIndex);
        SET_LABEL_FIXCOLOR(Lb_ItemName, Tables.GET_NAME_WITH_ITEM_DATA(item.mIndex));
        SET_LABEL_FIXCOLOR(Lb_Type, GetItemTypeLocalMessage(item.mIndex));
        SET_LABEL_FIXCOLOR(Lb_Grade, GetItemGradeLocalMessage(item.mIndex));
        SET_LABEL_FIXCOLOR(Lb_Level, LevelAndRank(Tables.GET_LEVEL_WITH_ITEM_DATA(item.mIndex)));
        SET_LABEL_FIXCOLOR(Lb_Tribe,
            VynStringTable.Get(Tables.GET_EQUIP_INFO_1_WITH_ITEM_DATA(item.mIndex) switch { 2 => 100053, 3 => 100055,
                4 => 100057, 5 => 12192, _ => 100165 }));
        SET_LABEL_FIXCOLOR(Lb_Amount, item.mDuplication > 1 ? Format.Text("{0:n0}", item.mDuplication) : "");
        const int finest = 4;
        var grade = GetItemGrade(item.mIndex);
        SET_ACTIVE_GAMEOBJECT(grade == finest, Img_GradeSmog);
        // A grade outside 1 to 4 keeps the colour that is already there.
        if (Img_Gradient.Exists()) Img_Gradient.Color = grade switch
        {
            1 => Color.FromBytes(116, 116, 116),
            2 => Color.FromBytes(75, 181, 0),
            3 => Color.FromBytes(181, 121, 0),
            finest => Color.FromBytes(227, 0, 197),
            _ => Img_Gradient.Color,
        };
    }

    void OnServer_Bid_Timer(ITEM_FACTOR item, string name, int price, int seconds) => SetRemainTimeGuage(seconds);

    void SetRemainTimeGuage(int seconds)
    {
        // BiddingTime is a float, so 15 seconds give 0.5; a whole-number constant would cut that
        // to 0.
        RemainGuage?.Value = seconds / BiddingTime;
        SET_LABEL_FIXCOLOR(Lb_RemainTime, VynStringTable.Get(10347, seconds));
    }

    /// <summary>
    /// MyPrice stays as it was: whoever had chosen 110 and sees a bid of 121 must raise again
    /// before he can confirm.
    /// </summary>
    void OnServer_Bid(ITEM_FACTOR item, string name, int price, int seconds) => ChangeMaxBidInfo(price, name);

    void OnServer_Auction_Success(ITEM_FACTOR item, string name, int price, int seconds)
    {
        // The price has to be set before EndItem, which moves CurItemIndex on, so that CurrentRow
        // would be the next thing.
        CurrentRow?.SetPriceInfo(price, GetBidNickname(name));
        EndItem(Status.Calculate);
        ShowOwn();
    }

    void OnServer_Auction_Cancel(ITEM_FACTOR item, string name, int price, int seconds)
    {
        CurrentRow?.SetPriceInfo(0, "");
        EndItem(Status.Done);
        Global.SHOW_MESSAGE_1(11105);                                        // nobody wanted it
    }

    /// <summary>Notes what became of the thing. An outcome after the last one is about nothing.</summary>
    void EndItem(Status status)
    {
        // Bidding stays blocked until the next start lifts it.
        SET_ACTIVE_GAMEOBJECT(true, Obj_InputBlock);
        SetRemainTimeGuage((int)BiddingTime);
        // Leaving here without a row also keeps CurItemIndex from growing past the number of rows.
        if (CurrentRow is not { } row) return;
        row.ChangeStatus(status);
        CurItemIndex++;
    }

    void OnServer_Auction_ReStart(ITEM_FACTOR item, string name, int price, int seconds, int reason)
    {
        // CurItemIndex does not move, so the next start offers the same thing again. A reason
        // outside 1 to 3 blocks the input without a message.
        SET_ACTIVE_GAMEOBJECT(true, Obj_InputBlock);
        if (reason is >= 1 and <= 3) Global.SHOW_MESSAGE_1(reason switch { 1 => 11102, 2 => 11103, _ => 11104 });
    }

    void OnServer_Auction_End()
    {
        ShowMessage(11106);
        // With the window hidden nobody would see the closing message, so the whole popup goes;
        // otherwise it stays until the player closes it.
        if (Window is { IsActive: false }) DeActivateUI();
    }

    // ---- bidding ----

    public void OnClickUpPrice()
    {
        // Counts from the highest bid, not from MyPrice, so repeated clicks do not add up: 100
        // gives 110 each time, and 105 gives 115, as the fraction is dropped. Gold is the limit:
        // with 50 gold the price becomes 50, which OnClickOK then refuses as too low.
        MyPrice = Math.Min(CurrentAvatar.mGoldMoney, CurMaxPrice + (int)(CurMaxPrice * 0.1f));
        ShowOwn();
    }

    public void OnClickOK()
    {
        // A bid equal to the maximum passes only as the first one: 100 is sent while there is no
        // bidder, but refused once somebody has bid 100. The first check that applies decides
        // which message appears.
        var isFirst = CurMaxPrice == FirstBid && CurBidderName == "";
        if (GetCurrInventoryCount() >= CurrentAvatar.mInventoryInfoSize) Global.SHOW_MESSAGE_1(11107);       // the bag is full
        else if (MyPrice == CurMaxPrice && !isFirst) Global.SHOW_MESSAGE_1(11108);                           // raise first
        else if (MyPrice < CurMaxPrice) Global.SHOW_MESSAGE_1(11109);                                        // others bid more
        else if (!isFirst && CurBidderName == CurrentAvatar.mAvatarName) Global.SHOW_MESSAGE_1(11110);       // the highest bid is his own
        else S02_NETWORK_OBJECT.Instance.T_AUCTION(MyPrice);
    }

    /// <summary>
    /// Tells the server nothing; the button is free again at the next start.
    /// </summary>
    public void OnClickCancel() => SET_ACTIVE_GAMEOBJECT(true, BlockOkBtn);

    public void OnClickChat() => BroadCastMessenger.Broadcast(BCMsgID.UI_AUCTION_CHAT_CLICK);

    public void OnClickClose()
    {
        // Once all things are done there is nothing to come back for, so the popup closes for
        // good; before that only the window is hidden.
        if (CurItemIndex >= ItemInfoList.Count || Window is null)
        {
            DeActivateUI();
            return;
        }
        ShowWindow(false);
        var isSelling = Obj_Auction is { IsActive: true } && Obj_InputBlock is not { IsActive: true };
        // The message is left out only while the last thing is on sale. With three things, index 2
        // on sale gives 3 < 3 and stays silent; in the pause before it, the message still appears,
        // as its start is yet to come.
        if (!isSelling || CurItemIndex + 1 < ItemInfoList.Count) Global.SHOW_MESSAGE_1(605819);              // it comes back with the next thing
    }
}
