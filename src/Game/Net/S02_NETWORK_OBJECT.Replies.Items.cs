/*
 * Keeps the current avatar's inventory, equipment, money, trade and potion figures in step with
 * the server. The longest path is R_INVENTORY_INFO: it compares the slot with the new item, hands
 * money to TakeMoney, and otherwise tells of finds, writes the slot and refreshes buttons and
 * lists. Old contents have to be read before Assign overwrites them, and screens are refreshed
 * after it. The handlers write through CurrentAvatar, which the screens and the other handlers
 * share.
 */
using static Vantor.Game.ItemChange;
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>
/// What the player's character owns. The server tells each slot that has changed and each sum of money, with a number for the
/// reason; some reasons are told to the player, too.
/// </summary>
public sealed partial class S02_NETWORK_OBJECT
{
    partial void R_INVENTORY_INFO(in InventoryMessage message)
    {
        ref var own = ref CurrentAvatar;
        var (change, slot, item) = (message.Change, message.InventorySlot, message.Item);
        // Has to be read before Assign below, because the loss list, the gain and the former index
        // all come from it. A negative slot has no contents, so default stands in.
        var before = slot >= 0 ? own.mInventoryInfo[Within(own.mInventoryInfo, slot)] : default;
        // The message carries the new total. If the slot held 5 and the message says 8, gained
        // carries 3.
        var gained = item with { mDuplication = item.mDuplication - before.mDuplication };

        if (slot >= 0 && change == Lost) LoseItemFactors.Add(before.Kept());
        if (slot >= 0 && change == Collected) Announce(BCMsgID.SERVER_R_OBTAIN_ANIMAL_EXTRA, gained);

        // A negative slot means money, with the new sum in mDuplication. Reason 112 and NewJewel
        // are the exceptions: they take the item path without a slot, which is why that path tests
        // the slot again.
        if (slot < 0 && change is not (112 or NewJewel)) TakeMoney(change, item.mDuplication);
        else
        {
            if (slot >= 0 && change is Gained or 49 or 50) TellFind(item.mIndex, gained.mDuplication);
            // The or belongs to the pattern, so IsNews is asked for all three reasons.
            if (change is Gained or 49 or 52 && IsNews(item.mIndex)) T_NEWS(3, item.mIndex, item.mImprove, item.mMelt, item.mExperience);
            if (slot >= 0 && change == Unpacked) TellPrize(gained, slot);
            if (slot >= 0)
            {
                own.mInventoryInfo[slot].Assign(item);
                // Screens get the index of what lay in the slot before, not of what has just been
                // written.
                Announce(BCMsgID.SEND_USED_ITEM_INDEX, before.mIndex);
            }
            RefreshButtons(change, slot, before.mIndex, item);
            // One of the two messages is sent: if OBTAIN_ANIMAL has a key in the messenger it
            // takes the prize, otherwise the gacha message does.
            if (slot >= 0 && change == Unpacked) Announce(
                BroadCastMessenger<ITEM_FACTOR>.HaveKey(BCMsgID.SERVER_R_OBTAIN_ANIMAL) ? BCMsgID.SERVER_R_OBTAIN_ANIMAL
                    : BCMsgID.SERVER_R_GET_GACHA_ITEM, gained);
            // Reasons 4 and 18 leave the open lists alone, but the general inventory update still
            // goes out.
            if (change is not (4 or 18)) RefreshLists(change, slot, item);
            Announce(BCMsgID.UI_INVENTORY_UPDATE);
        }

        if (change == NewJewel)
        {
            Announce(BCMsgID.UI_PET_JEWEL, 0);
            Tell(static () => OpenCharacterWindow?.Equipment?.UpdateEquipmentItem());
        }
        // Goes out for money as well, and unlike the call above it carries the item's index.
        Announce(BCMsgID.UI_INVENTORY_UPDATE, item.mIndex);
        if (change == 100) own.mGoldMoney = item.mDuplication;
        if (slot < 0) return;
        if (change == JewelCut) Announce(BCMsgID.SERVER_R_JEWEL_LEVELUP_RESULT, JewelCut, item);
        // The slot is emptied after the screens above were given the item with its index still
        // set.
        if (change == SpentUp && item.mDuplication < 1) own.mInventoryInfo[slot].mIndex = 0;
        if (change == Enhanced) Tell(() => UIController.Screen<UICharacterPanel>()?.AnimalEquipEnhance?.SetNextEquipIndex(slot));
    }

    static UICharacterPanel? OpenCharacterWindow => UIController.ShownScreen<UICharacterPanel>();

    /// <summary>
    /// The sum is the new total, not the difference. The messages subtract the stored balance, so
    /// they must come before it is overwritten: 1500 against a stored 1200 tells of 300.
    /// </summary>
    static void TakeMoney(int change, int sum)
    {
        const int coins = 4;
        var global = S01_GLOBAL_OBJECT.Instance;
        ref var own = ref CurrentAvatar;
        if (change == SilverGained)
        {
            global.SHOW_MESSAGE_1(10229, sum - own.mInventorySilverMoney);
            global.PLAY_UI_EFFECT_SOUND(coins);
        }
        if (change == GoldGained) global.SHOW_MESSAGE_1(10230, sum - own.mGoldMoney);

        // The reasons listed here are paid in gold. A reason that is not listed is stored as
        // silver, so a new gold reason has to be added to the list.
        if (change is >= 37 and <= 40 or 60 or 66 or 67 or 69 or 72 or 82 or 83 or 85 or 94 or 97 or 98) own.mGoldMoney = sum;
        else own.mInventorySilverMoney = sum;
        Tell(static () => UIController.Screen<UITopMenu>()?.UpdateTopMenu());
    }

    /// <param name="more">How many there are now that were not there before. Equipment comes one by one.</param>
    static void TellFind(int item, int more)
    {
        // A stack that grows from 5 to 8 tells of 3; a thing that does not stack tells of 1,
        // whatever the difference.
        var isStacked = S03_DATA_OBJECT.Instance.GET_EQUIP_INFO_2_WITH_ITEM_DATA(item) == 1;
        S01_GLOBAL_OBJECT.Instance.SHOW_MESSAGE_1(GetItemMsg(item, isStacked ? more : 1));
    }

    /// <summary>Whether everybody hears who found such a thing.</summary>
    static bool IsNews(int item)
    {
        var tables = S03_DATA_OBJECT.Instance;
        // It must be of type 4 and none of the three excepted items. A stackable item must also
        // pass IsGreatOrb.
        return tables.GET_TYPE_INFO_1_WITH_ITEM_DATA(item) == 4 && item is not (1501 or 1505 or 1509)
            && (tables.GET_EQUIP_INFO_2_WITH_ITEM_DATA(item) != 1 || IsGreatOrb(item));
    }

    /// <summary>Tells screens, and everybody if it is news, what was in the box that was opened.</summary>
    static void TellPrize(ITEM_FACTOR prize, int slot)
    {
        Announce(BCMsgID.SERVER_R_ADDED_GACHA_ITEM_NOTICE, prize);
        Tell(() => BroadCastMessenger<ITEM_FACTOR, int,
            int>.Broadcast(BCMsgID.SERVER_R_ADDED_GACHA_ITEM_NOTICE_INVEN_INFO, prize, slot, PREV_USE_ITEM_INDEX));
        if (Check_InstantBroadCast(PREV_USE_ITEM_INDEX)) Check_T_NEWS(2, prize);
    }

    /// <summary>Brings the buttons over the world up to date, which show what is left.</summary>
    /// <param name="former">What lay in the slot before.</param>
    void RefreshButtons(int change, int slot, int former, ITEM_FACTOR item)
    {
        if (change == UsedFromKey) Announce(BCMsgID.SERVER_R_UPDATEITEMHOTKEY, item.mIndex);         // the button counts when its press is answered
        else
        {
            // When one item replaces another, both are refreshed, so that the button of the former
            // does not keep its old count.
            if (former != item.mIndex) RefreshPotion(former);
            RefreshPotion(item.mIndex);
        }
        if (change is Gained or Used)
        {
            Tell(() => UI_InGame?.IsShowWarpBtnActive());
            Tell(() => UI_InGame?.UICommonSKills?.Reset());
        }
        if (slot >= 0 && change is 102 or 114 or 120) Announce(BCMsgID.UI_SIN_UPGRADE_RESULT, slot, item);
    }

    static void RefreshPotion(int item)
    {
        var potion = S03_DATA_OBJECT.Instance.GET_POTION_TYPE_1_WITH_ITEM_DATA(item);
        // Callers pass the index of whatever lay or lies in the slot, so things that are no
        // potions are turned away here.
        if (!Check_IsPosition(potion)) return;
        Announce(BCMsgID.SERVER_R_UPDATE_POTION_DATA, potion, item);
        Announce(BCMsgID.SERVER_R_UPDATEITEMHOTKEY, item);
    }

    static void RefreshLists(int change, int slot, ITEM_FACTOR item)
    {
        if (change == ItemChange.SafeAgain) Announce(BCMsgID.SERVER_R_IMPROVE_COUNT_RESET);
        if (slot >= 0)
        {
            Tell(() => OpenCharacterWindow?.Equipment?.ItemScrollView?.Update_ScrollView(item, slot));
            Tell(() => UIController.ShownScreen<UIInven>()?.UpdateInventory(slot, item));
            Tell(() => UIController.ShownScreen<UICostumeCombine>()?.UpdateCostumeDataInfo(item, slot));
        }
        // Stands outside the slot test, so a purchase without a slot refreshes the castle screen
        // too.
        if (change == BoughtInCastle) Announce(BCMsgID.UI_CASTLE_UPDATE);
    }

    partial void R_EQUIP_INFO(in EquipMessage message)
    {
        ref var own = ref CurrentAvatar;
        var (change, slot) = (message.Change, message.EquipSlot);
        Log.Detail($"R_EQUIP_INFO:{change}");
        // The second weapon has a field of its own and no place in mEquipInfo, so it skips this
        // call. The result is dropped, since the next line indexes with the slot itself.
        if (slot != EquipSlot.SecondWeapon) Within(own.mEquipInfo, slot);
        // A reference to the storage itself, so that Assign below changes the avatar and not a
        // copy.
        ref var worn = ref slot == EquipSlot.SecondWeapon ? ref own.mWeaponInfo : ref own.mEquipInfo[slot];

        if (change is EquipChange.PutOn or EquipChange.TakenOff && slot == EquipSlot.Animal)
        {
            // Putting on or taking off an animal ends its summoning. The state is reset before the
            // broadcasts, so that listeners read 0.
            own.mAnimalSummonState = 0;
            Announce(BCMsgID.UI_TOGGLE_SPAWN_SOUL_ANIMAL);
            Announce(BCMsgID.UI_SOUL_ANIMAL_CHANGED_OK);
            Tell(() => UI_InGame?.ServerSoulAnimalStateChanged());
        }
        // Has to come before Assign, while the place still holds what was lost. An empty place,
        // with index 0, is not recorded.
        if (change == EquipChange.LostAtDeath && worn.mIndex != 0) LoseItemFactors.Add(worn.Kept());
        if (change == EquipChange.ImprovementReset) Announce(BCMsgID.SERVER_R_IMPROVE_COUNT_RESET);
        if (change == EquipChange.JewelChanged) Announce(BCMsgID.SERVER_R_EQUIPMENT_JEWEL_CHANGE);

        worn.Assign(message.Item);
        if (slot == EquipSlot.Mask) own.mMaskDecoState = message.Item.mIndex;
        // Places numbered above Mask share this one field, so the last one written counts.
        if (slot > EquipSlot.Mask) own.mOtherDecoState = message.Item.mIndex;
        if (slot == EquipSlot.Animal) Announce(BCMsgID.UI_REFRESH_ANIMALINFO);         // its button shows which one it is
    }

    /// <summary>Takes what lies in a trade. Only what the player himself offers is kept; the other's offer lives in the window.</summary>
    partial void R_TRADE_INFO(in TradeMessage message)
    {
        ref var own = ref CurrentAvatar;
        var (slot, item) = (message.TradeSlot, message.Item);
        switch (message.Change)
        {
            case TradeChange.OwnSilver:
                // Stored first, because the two calls below pass no value and leave the screens to
                // look it up. The sum travels in mDuplication.
                own.mTradeSilverMoney = item.mDuplication;
                Tell(static () => UIController.Screen<UITopMenu>()?.UpdateTopMenu());
                Tell(static () => UIController.Screen<UITrade>()?.UpdataSilverMoney());
                break;
            case TradeChange.OwnItem:
                own.mTradeInfo[Within(own.mTradeInfo, slot)].Assign(item);
                Tell(static () => UIController.Screen<UITrade>()?.UpdataTradeCartItem());
                break;
            case TradeChange.TheirSilver: Tell(() => UIController.Screen<UITrade>()?.UpdateTargetSilverMoney(slot, item.mDuplication)); break;
            case TradeChange.TheirItem: Tell(() => UIController.Screen<UITrade>()?.UpdateTargetTradeCartItem(slot, item)); break;
        }
    }

    partial void R_POTION_STAT_INFO(in PotionStatMessage message)
    {
        ref var own = ref CurrentAvatar;
        // The value replaces the stored figure and is not added to it. Sorts outside 1 to 4 change
        // nothing.
        switch (message.Sort)
        {
            case 1: own.mLifePotion = message.Value; break;
            case 2: own.mManaPotion = message.Value; break;
            case 3: own.mStrengthPotion = message.Value; break;
            case 4: own.mWisdomPotion = message.Value; break;
        }
    }

    partial void R_ALL_INVENTORY_INFO(in AllInventoryMessage message)
    {
        // The whole array is replaced, so a reference to the former one no longer shows the
        // inventory.
        CurrentAvatar.mInventoryInfo = message.Items;                    // made for this message alone
        Announce(BCMsgID.SERVER_R_RECIPE_COMBINE, message.Work, message.ResultSlot);
    }
}
