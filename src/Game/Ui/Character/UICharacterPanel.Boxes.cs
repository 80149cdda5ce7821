using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>
/// What comes of using a thing. The server names everything that was in a box before it says that the box is open; how much it was, and
/// which box, decides on which screen the player sees it.
/// </summary>
public sealed partial class UICharacterPanel
{
    const int SpiritBox = 2081, CardsOfBox = 3;

    List<ITEM_FACTOR> gachaItemList = [];
    readonly List<ITEM_FACTOR> gachaItemInfo = [];               // the same, while a box of the guild or one with doors is opened
    UIGacha? ui_Gacha, ui_GachaSpiritual;
    UIGuildGacha? uIGuildGacha;
    UIGacha_Six? uiGacha_Six;

    /// <summary>The slot of the box that is being opened.</summary>
    public int InvenIndex_Gacha { get; set; }

    /// <summary>Whether a box is just being opened.</summary>
    public bool Check_ActiveSubPanel() => IsShown(uIGuildGacha) || IsShown(uiGacha_Six) || IsShown(ui_Gacha) || IsShown(ui_GachaSpiritual);

    public void GetGachaItemInfo(ITEM_FACTOR itemInfo) => gachaItemList.Add(itemInfo.Kept());

    public void GetGachaItemAmount(ITEM_FACTOR itemInfo)
    {
        if (BoxNumber.ShowsAllAtOnce(PREV_USE_ITEM_INDEX) || BoxNumber.IsCabinet(PREV_USE_ITEM_INDEX)) gachaItemInfo.Add(itemInfo.Kept());
    }

    public void ResetGachaItemList() => gachaItemInfo.Clear();

    /// <summary>Forgets what was used before the window opened: that is not answered in it.</summary>
    void ForgetBoxes()
    {
        gachaItemInfo.Clear();
        gachaItemList.Clear();
        PREV_USE_ITEM_INDEX = -1;
    }

    /// <summary>Shows what came of using a thing, or that the server refused it.</summary>
    public void CreateUIGachaPrefab(int result)
    {
        const int failed = 2;
        if (result == failed) S01_GLOBAL_OBJECT.Instance.SHOW_MESSAGE_2(VynStringTable.Get(10441), Color.White);     // it could not be handed out
        if (result != 0) CloseBoxes();                                   // they wait for the next box
        else if (gachaItemList.Count > 0)
        {
            if (ShowBox(PREV_USE_ITEM_INDEX)) UIController.Instance?.PopUpCommonMsg?.Object.Hide();  // "used": it can be seen
            else TellContent();
        }
        PREV_USE_ITEM_INDEX = -1;
        gachaItemList.Clear();
    }

    /// <returns>Whether the box has a screen.</returns>
    bool ShowBox(int box)
    {
        if (BoxNumber.ShowsAllAtOnce(box))
        {
            uIGuildGacha = Child(uIGuildGacha, "UIGuildGacha");
            uIGuildGacha?.SetResultInfo(gachaItemInfo, InvenIndex_Gacha, box);
            gachaItemInfo.Clear();
            return uIGuildGacha is not null;
        }
        if (BoxNumber.IsCabinet(box))
        {
            uiGacha_Six = Child(uiGacha_Six, "UIGacha_Six");
            uiGacha_Six?.Set_OpenBoxItemIndex(box);
            uiGacha_Six?.SetResultInfo(gachaItemInfo, InvenIndex_Gacha);
            gachaItemInfo.Clear();
            return uiGacha_Six is not null;
        }
        if (box < 0 || gachaItemList.Count != CardsOfBox && !CheckOneGacha(box)) return false;           // the window was closed in between
        return box == SpiritBox ? Deal(ref ui_GachaSpiritual, "UIGachaSpiritual", box) : Deal(ref ui_Gacha, "UIGacha", box);
    }

    bool Deal(ref UIGacha? cards, string layout, int box)
    {
        cards.OrNull()?.Init();                                  // before it is seen again
        cards = Child(cards, layout, static made => made.Init());
        cards?.SetResultInfo(ref gachaItemList, box, InvenIndex_Gacha);
        return cards is not null;
    }

    /// <summary>Names what was in a box that needs no screen. A great find is told to everybody.</summary>
    void TellContent()
    {
        if (!CheckInstantNewsItem()) return;
        const int greatest = 4, fromBox = 2;
        var (tables, first) = (S03_DATA_OBJECT.Instance, gachaItemList[0].mIndex);
        if (tables.GET_TYPE_INFO_1_WITH_ITEM_DATA(first) == greatest && tables.CHECK_EQUIP_ITEM_INDEX(first))
            S02_NETWORK_OBJECT.Instance.T_NEWS(fromBox, first, 1, 0, 0);
        var names = string.Join(", ", gachaItemList.Select(item => tables.GET_NAME_WITH_ITEM_DATA(item.mIndex)));
        S01_GLOBAL_OBJECT.Instance.SHOW_MESSAGE_2(VynStringTable.Get(10440, names), Color.White);
    }

    void CloseBoxes()
    {
        if (IsShown(ui_Gacha)) ui_Gacha!.OnClose();
        if (IsShown(ui_GachaSpiritual)) ui_GachaSpiritual!.OnClose();
        if (IsShown(uIGuildGacha)) uIGuildGacha!.OnClose();
        if (IsShown(uiGacha_Six)) uiGacha_Six!.OnClick_Close();
    }
}
