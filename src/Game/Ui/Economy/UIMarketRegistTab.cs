/*
 * Joins the bag, the popup and the list of laid-out offers into one selling tab. A click on a
 * carried thing arrives as a broadcast with its slot, and OpenRegistPopup either refuses it or
 * hands it to the popup, which asks the server. The server's answer comes back as another
 * broadcast and closes the popup, then renews the bag and the list.
 */
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>Selling: what the character carries stands beside what it has laid out.</summary>
public sealed class UIMarketRegistTab : Component
{
    public UIMarketRegistPopup? RegistPopup;
    public UIMarketRegistItemList? RegistList;
    public UIMarketInven? Inven;

    UIMarketPage? ownerManager;

    public G_AVATAR_INFO Avatar => S01_GLOBAL_OBJECT.Instance.mG_AVATAR_INFO[CURR_AVATAR_INDEX];

    public void Init(UIMarketPage owner)
    {
        ownerManager = owner;
        RegistPopup?.Init(this);
        RegistList?.Init(this);
        Inven?.Init();
    }

    protected override void Enabled()
    {
        Listen(BCMsgID.UI_MARKET_REGISTITEM_CLICK, OpenRegistPopup);
        Listen(BCMsgID.SERVER_R_MARKET_REGIST, Server_MarketRegist);
    }

    public void OpenTab()
    {
        Inven?.OpenTab();
        RegistPopup?.Object.Hide();
        RegistList?.OpenTab();
    }

    /// <summary>Opens the popup for a thing that is to be sold. An animal is sold without what it wears.</summary>
    public void OpenRegistPopup(int slotIndex)
    {
        var item = Avatar.mInventoryInfo[slotIndex];
        var kind = ItemLook.KindOf(item.mIndex);
        if (kind == GlobalEnumList.E_ITEM_TYPE.E_MYSTIC && item.mSocketInfo[0] != 0) S01_GLOBAL_OBJECT.Instance.SHOW_MESSAGE_1(12177);
        else if (kind == GlobalEnumList.E_ITEM_TYPE.E_SOUL_ANIMAL && IsSoulAnimalHasEquipment(item))
            S01_GLOBAL_OBJECT.Instance.SHOW_MESSAGE_1(12091);
        else
        {
            RegistPopup?.Object.Show();
            // Without an owning page the type falls back to MAINMENU, for which the popup hides
            // its sell buttons.
            RegistPopup?.OpenPopup(slotIndex, ownerManager?.MarketOpenType ?? MARKET_OPENTYPE.MAINMENU);
        }
    }

    public void Server_MarketRegist()
    {
        RegistPopup?.OnClickClose();
        BroadCastMessenger.Broadcast(BCMsgID.UI_MARKETINVEN_UPDATE);
        // A false result needs no retry here, because the list remembers the search and repeats it
        // in its own Step.
        if (RegistList?.Search() == false) Log.Info("Server_MarketRegist() 검색실패 ");
    }
}
