/*
 * Draws one market offer in a cell and handles the touches on it. SetItem stores the offer and
 * fills all labels and icons from it; SetItem_Regist runs SetItem first and then changes what
 * differs for the player's own offers. The helpers and both click handlers read the stored fields,
 * so a cell must be filled before it is touched. A touch broadcasts the offer, which the buy tab
 * answers with its popup, while taking back sends a request to the server.
 */
using System.Globalization;
using static Vantor.Game.GlobalEnumList;
using static Vantor.Game.ItemLook;
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>An offer in a list: of others, which a touch opens, or one's own, which can be taken back.</summary>
public sealed class UIMarketItem : Component
{
    const float SizeOfJewels = 0.4f;

    public Sprite? Sp_ItemGradeBG, Sp_ItemIcon, Sp_ShopIcon, CostumeCombineIcon, jewelSkillSpr;
    public Label? Lb_ItemName, Lb_ItemAmount, Lb_RemainTime, Lb_Silver, Lb_Gold, Lb_SellComplete, Lb_Enhance, Lb_NeedLevel;

    /// <summary>What one piece costs, where there are several.</summary>
    public Label? Lb_Each;

    /// <summary>The button that takes the offer back.</summary>
    public SceneObject? Obj_SellCancel;

    public SceneObject? Obj_IsEquipImpossible, jewelGrid;
    public Sprite?[] jewelSlots = [], jewelsIcons = [];

    int marketInfoIndex, itemIndex, itemAmount;
    MARKET_ITEMINFO itemnInfo;

    /// <summary>
    /// Looked up at each use, and null if the button is not set or has no collider.
    /// </summary>
    BoxCollider? TakeBackArea => Obj_SellCancel?.Get<BoxCollider>();

    public void SetItem(MARKET_ITEMINFO marketItem, Atlas? atlas)
    {
        var item = marketItem.mItemFactor;
        (marketInfoIndex, itemIndex, itemAmount) = (marketItem.mMarketInfoIndex, item.mIndex, item.mDuplication);
        // Must come before the drawing below, because prices, worth and sockets are read from this
        // field and not from the parameter.
        itemnInfo.Assign(marketItem);
        // For index 0 the fields are stored but nothing is drawn, so labels and icons keep their
        // earlier content.
        if (itemIndex == 0) return;

        ShowGrade(Sp_ItemGradeBG, item);
        ShowMark(CostumeCombineIcon, item);
        ShowIcon(Sp_ItemIcon, atlas, item);
        setAmountLabel((int)KindOf(itemIndex), VynStringTable.Get(10893, itemAmount));               // "× 12"
        SET_ACTIVE_GAMEOBJECT(true, Lb_ItemAmount);
        SET_LABEL_FIXCOLOR(Lb_ItemName, Tables.GET_NAME_WITH_ITEM_DATA(itemIndex));
        SET_LABEL_FIXCOLOR(Lb_RemainTime, Get_DateDataString(SetRemainTime(marketItem.mPeriod)));
        ShowPrices();
        SET_ACTIVE_GAMEOBJECT(IsAvailableItem(itemIndex), Obj_IsEquipImpossible);
        ShowWorth();
        refresh_SocketJewel();
        refresh_JewelSkillInfo(itemIndex);
        SET_ACTIVE_GAMEOBJECT(getShopIcon(itemIndex), Sp_ShopIcon);
    }

    void ShowPrices()
    {
        SET_LABEL_FIXCOLOR(Lb_Silver, Format.Text("{0:n0}", itemnInfo.mSilverMoney));
        // Silver disappears when the offer asks for none; gold is shown even when it is 0.
        SET_ACTIVE_GAMEOBJECT(itemnInfo.mSilverMoney > 0, Lb_Silver);
        SET_LABEL_FIXCOLOR(Lb_Gold, Format.Text("{0:n0}", itemnInfo.mGoldMoney));
        SET_ACTIVE_GAMEOBJECT(itemAmount > 1, Lb_Each);
        // Ends here for a single piece, whose own price is the total, and also keeps an amount of
        // 0 away from the division.
        if (itemAmount < 2) return;
        // Divided as floats to keep parts of a coin: 12 pieces for 1000 gold cost 83.33 each,
        // shown with one decimal, while 12 for 30000 cost 2500 and are shown without any.
        var (gold, silver) = ((float)itemnInfo.mGoldMoney / itemAmount, (float)itemnInfo.mSilverMoney / itemAmount);
        SET_LABEL_FIXCOLOR(Lb_Each,
            silver > 0 ? VynStringTable.Get(604004, Rounded(gold), Rounded(silver)) : VynStringTable.Get(604003, Rounded(gold)));
    }

    /// <summary>A price as text: below a hundred a part of a coin matters.</summary>
    static string Rounded(float price) => Format.Text(price < 100 ? "{0:0.#}" : "{0:n0}", price);

    /// <summary>Shows what makes a thing better than others of its kind: how often it was improved, or how far it has grown.</summary>
    void ShowWorth()
    {
        var kind = KindOf(itemIndex);
        // Cells are filled again for other offers, so both labels are switched off first;
        // otherwise a thing with neither value would show those of the offer before it.
        SET_ACTIVE_GAMEOBJECT(false, Lb_Enhance);
        SET_ACTIVE_GAMEOBJECT(false, Lb_NeedLevel);
        if (CHECK_IS_EQUIP_ITEM(itemIndex))
        {
            setImproveLabel(itemnInfo.mItemFactor.mImprove * EHANCE_MULTIPLE_VALUE);
            setNeedLevelLabel(itemIndex);
        }
        else if (kind is E_ITEM_TYPE.E_MYSTIC or E_ITEM_TYPE.E_SOUL_ANIMAL) setSelectItemExp();
        else if (IsValidSoulAnimalEquip(itemIndex)) setImproveLabel(GetSoulAnimalEquipImprove(itemIndex));
    }

    /// <summary>Shows an offer of the player's own.</summary>
    public void SetItem_Regist(MARKET_ITEMINFO marketItem, Atlas? atlas, bool isComplte)
    {
        // Comes first, as it sets itemIndex and itemAmount and draws the labels that the lines
        // below correct.
        SetItem(marketItem, atlas);
        var kind = KindOf(itemIndex);
        // Relies on the order of E_ITEM_TYPE: each kind from necklace to the last weapon loses its
        // amount label.
        if (kind is >= E_ITEM_TYPE.E_NECKLACE and <= E_ITEM_TYPE.E_MAKYO_MANDOLIN) SET_ACTIVE_GAMEOBJECT(false, Lb_ItemAmount);
        else if (kind is not (E_ITEM_TYPE.E_MYSTIC or E_ITEM_TYPE.E_SOUL_ANIMAL or E_ITEM_TYPE.E_COSTUME))
        {
            // For the remaining kinds the level is hidden, the amount becomes a plain number, and
            // the improvement is shown only on a soul animal's equipment improved at least once.
            // Mystics, soul animals and costumes keep what SetItem has drawn.
            SET_ACTIVE_GAMEOBJECT(IsValidSoulAnimalEquip(itemIndex) && GetSoulAnimalEquipImprove(itemIndex) > 0, Lb_Enhance);
            SET_ACTIVE_GAMEOBJECT(false, Lb_NeedLevel);
            SET_LABEL(Lb_ItemAmount, itemAmount.ToString(CultureInfo.InvariantCulture), Color.White);
        }
        SET_ACTIVE_GAMEOBJECT(isComplte, Lb_SellComplete);
        Obj_SellCancel?.IsActive = !isComplte;
        // An earlier press in this cell may have left the collider off, so each new offer turns it
        // on again.
        SET_ENABLE_BOXCOLLIDER(true, TakeBackArea);
        SET_ACTIVE_GAMEOBJECT(getShopIcon(itemIndex), Sp_ShopIcon);
    }

    /// <summary>
    /// A negative count is shown as 0.
    /// </summary>
    public void setImproveLabel(int improve) => ShowImprovement(Lb_Enhance, Math.Max(improve, 0));

    /// <summary>
    /// The parameter hides the field of the same name, so the level is that of the item passed in.
    /// </summary>
    public void setNeedLevelLabel(int itemIndex)
    {
        SET_LABEL(Lb_NeedLevel, LevelAndRank(LevelOf(itemIndex)), levelColor);
        SET_ACTIVE_GAMEOBJECT(true, Lb_NeedLevel);
    }

    public void setSelectItemExp()
    {
        var item = itemnInfo.mItemFactor;
        // The two kinds measure growth differently: a mystic through its index and experience, a
        // soul animal from the whole item. Any other kind counts as 0.
        var growth = KindOf(itemIndex) switch
        {
            E_ITEM_TYPE.E_MYSTIC => GetPetExpPer(itemIndex, item.mExperience),
            E_ITEM_TYPE.E_SOUL_ANIMAL => item.Get_AnimalEXP(),
            _ => 0,
        };
        SET_LABEL(Lb_NeedLevel, Growth(growth), Color.White);
        SET_ACTIVE_GAMEOBJECT(itemIndex is < 2611 or > 2620, Lb_NeedLevel);                          // those that are ridden no longer grow
    }

    public void setAmountLabel(int itemType, string amount) => SET_LABEL_FIXCOLOR(Lb_ItemAmount, amount);

    public void refresh_SocketJewel() => ShowSockets(jewelGrid, jewelsIcons, jewelSlots, itemIndex, itemnInfo.mItemFactor.mSocketInfo, SizeOfJewels);

    public void refresh_JewelSkillInfo(int itemIndex) => ShowJewelSkill(jewelSkillSpr, itemIndex);

    public bool getShopIcon(int itemIndex) => IsSoldInShops(itemIndex);

    // ---- touches ----

    public void OnclickItem() => BroadCastMessenger<MARKET_ITEMINFO>.Broadcast(BCMsgID.UI_MARKET_SEARCHITEM_CLICK, itemnInfo);

    /// <summary>Takes the offer back. A second press must not ask a second time.</summary>
    public void OnClickSellCancel()
    {
        // The bag needs room for the returned things before the server is asked; the slot found
        // here is sent along.
        var slot = Get_InventoryEmptySlotIndex(itemIndex, itemAmount);
        if (slot < 0)
        {
            S01_GLOBAL_OBJECT.Instance.SHOW_MESSAGE_1(10830);                                        // the bag is full
            return;
        }
        // Switched off before sending. After a successful call it stays off until the cell is
        // filled again by SetItem_Regist; only a failed one turns it on here.
        SET_ENABLE_BOXCOLLIDER(false, TakeBackArea);
        if (S02_NETWORK_OBJECT.Instance.T_MARKET_COLLECT(marketInfoIndex, slot)) return;
        SET_ENABLE_BOXCOLLIDER(true, TakeBackArea);
        Log.Info("전송실패.");
    }
}
