/*
 * Passes a tap on a cell to whoever handles the list it lies in. The kind of list, stored at the
 * last fill, picks the receiver: a screen that is looked up and skipped when it is missing, or the
 * listeners of a broadcast. Animals to be fed to another take a longer way: ChooseFodder refuses,
 * asks or goes straight on, and SelectConsumePetOrAnimal then flips the check mark and announces
 * it.
 */
using static Vantor.Game.ItemLook;
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>What a tap on a cell does in which list.</summary>
public sealed partial class UIInvenItem
{
    /// <summary>
    /// These share one range of numbers with GRID_TYPE_TRADE (8), GRID_TYPE_MARKET (10) and
    /// ShowsInWindow (100), so a new kind must differ from those too. A kind without a case, such
    /// as 1, ignores taps.
    /// </summary>
    const int Bag = 0, TradeBag = 3, EnhanceMaterial = 5, SinUpgrade = 6, UpgradeMaterial = 7, MeltMaterial = 9;
    const int Costumes = 11, ChosenCostumes = 12, Fodder = 13, AnimalGear = 14;

    public void OnSelectItem()
    {
        // A cell filled without an atlas is empty but still keeps the numbers it was given, which
        // must not be sent on.
        if (!isActivate) return;
        var (cell, item, slot) = (currentIndex, currItemIndex, currItemInvenInfoIndex);
        switch (currType)
        {
            case Bag when Equipment is { } tab:
                tab.OnSelectInvenItem(cell, -1, slot);
                // Sent after the tab has taken the selection, because the equipment slot in the
                // message is read back from the tab.
                BroadCastMessenger<int, int, int>.Broadcast(BCMsgID.UI_INVEN_ITEM_CLICK, cell, tab.GetCurrSelectItemEquipInfoSlotIndex(), slot);
                break;
            case TradeBag:
                UIController.Screen<UIInven>()?.tradeContents?.OnSelectInvenItem(item, cell, slot, ItemAtlas);
                break;
            case EnhanceMaterial:
                Equipment?.EnhanceInfo?.OnSelectInvenItem_Material(item, cell, slot, ItemAtlas);
                break;
            case SinUpgrade:
                BroadCastMessenger<int, int>.Broadcast(BCMsgID.UI_SIN_UPGRADE, cell, slot);
                break;
            case UpgradeMaterial:
                Equipment?.UpwardInfo?.OnSelectInvenItem_Material(item, cell, slot, ItemAtlas);
                break;
            case GRID_TYPE_TRADE when UIController.Screen<UITrade>() is { } trade:
                trade.Show_TradeItemInfo(item, cell, slot);
                BroadCastMessenger<int>.Broadcast(BCMsgID.UI_TRADE_REGIST_ITEM_CLICK, -1);
                break;
            case MeltMaterial:
                Equipment?.MeltInfo?.OnSelectInvenItem_Material(item, cell, slot, ItemAtlas);
                break;
            // Has to stand before the plain market case, which takes every tap that this condition
            // lets through.
            case GRID_TYPE_MARKET when Tables.GET_CONTENTS_ACTIVE_DATA(S14_CONTENTS_KEY.CONTENTS_KEY_401):
                S01_GLOBAL_OBJECT.Instance.SHOW_MESSAGE_1(10827);            // the market is closed
                break;
            case GRID_TYPE_MARKET:
                BroadCastMessenger<int>.Broadcast(BCMsgID.UI_MARKET_REGISTITEM_CLICK, slot);
                break;
            case Costumes:
                UIController.Screen<UICostumeCombine>()?.SetSelectItem(cell, item, slot);
                break;
            case ChosenCostumes:
                UIController.Screen<UICostumeCombine>()?.SetClearSelectItem(cell);
                break;
            case Fodder:
                ChooseFodder();
                break;
            case ShowsInWindow:
                UICharacterPanel.Show(slot);
                break;
            case AnimalGear:
                BroadCastMessenger<int, int>.Broadcast(BCMsgID.UI_SOUL_ANIMAL_EQUIP_SELECT, cell, slot);
                break;
        }
    }

    static UIEquiment_new? Equipment => UIController.Screen<UICharacterPanel>()?.Equipment;

    /// <summary>Marks a pet or soul animal to be fed to another one. What was put into it would be lost, so the player is asked.</summary>
    void ChooseFodder()
    {
        const int pet = 10, highGrade = 4;                                   // a part of the equipment, a grade
        // Taking back a choice loses nothing, so it needs no question.
        if (CheckerIcon is { Object.IsActive: true })
        {
            SelectConsumePetOrAnimal();
            return;
        }
        var animal = GET_SELECT_ITEM_FACTOR(currItemInvenInfoIndex, currIsEquip);
        var isPet = PartOf(currItemIndex) == pet;
        // An animal that still holds something is refused: this popup gets only the cancelling
        // handler, so nothing is marked.
        if (isPet ? animal.mSocketInfo[0] != 0 : IsSoulAnimalHasEquipment(animal))
        {
            UIController.Instance?.OpenCommonPopup(12002, isPet ? 12178 : 12097, Color.White, SelectConsumePetOrAnimalCancel, null);
            return;
        }
        var isHigh = Tables.GET_TYPE_INFO_1_WITH_ITEM_DATA(currItemIndex) >= highGrade;
        var hasGrown = (isPet ? animal.Get_PetEXP() : animal.Get_AnimalEXP()) > 0;
        if (!isHigh && !hasGrown)
        {
            SelectConsumePetOrAnimal();
            return;
        }
        // Here at least one of the two is true. Grade 3 with growth gives HAS_EXP, grade 4 without
        // growth SIN, and grade 4 with growth SIN_HAS_EXP.
        var question = !isHigh ? QA_POPUP_TYPE.CONSUME_PET_HAS_EXP : hasGrown ? QA_POPUP_TYPE.CONSUME_PET_SIN_HAS_EXP
            : QA_POPUP_TYPE.CONSUME_PET_SIN;
        UIController.Instance?.SetActiveQAPopup(question, "", SelectConsumePetOrAnimal, SelectConsumePetOrAnimalCancel);
    }

    public void SelectConsumePetOrAnimal()
    {
        SelectConsumePetOrAnimalCancel();
        // The check mark itself is the state, so it must be read before the next line changes it.
        var isChosen = CheckerIcon is not { Object.IsActive: true };
        SetActiveCheckerSpr(isChosen);
        BroadCastMessenger<int, int, bool>.Broadcast(BCMsgID.UI_SELECT_CONSUME_PET_OR_ANIMAL, currItemIndex, currItemInvenInfoIndex, isChosen);
    }

    public void SelectConsumePetOrAnimalCancel() => UIController.Instance?.ClearPopup();
}
