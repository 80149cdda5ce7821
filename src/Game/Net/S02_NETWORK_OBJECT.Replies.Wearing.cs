/*
 * Tells the player how the use or the moving of an item went, and redraws the screens that show
 * it. R_OBJECT_EQUIP_INFO is the exception that carries an item: it stores it for the player
 * concerned and then has the actor's look reset. The moving answers share TellHandling, which
 * plays one sound and picks one of two texts, where 0 means done. Most of the redrawing is done
 * whatever the result.
 */
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>
/// What came of using a thing, or of putting it somewhere else. The things themselves have changed before: the server tells each slot on
/// its own.
/// </summary>
public sealed partial class S02_NETWORK_OBJECT
{
    /// <summary>
    /// Played by TellHandling for a success and a refusal alike.
    /// </summary>
    const int HandlingSound = 10;

    /// <summary>Somebody whom the player sees, or the player himself, wears something else.</summary>
    partial void R_OBJECT_EQUIP_INFO(in ObjectEquipMessage message)
    {
        const int worn = 1, weaponSound = 18, clothesSound = 12;
        var slot = message.EquipSlot;
        // This check keeps the slot usable as an index below, so it must stay ahead of the array
        // writes. It drops changes other than 1, slots below 0 or beyond Ornament, and the second
        // weapon.
        if (message.Change != worn || slot is < 0 or EquipSlot.SecondWeapon or > EquipSlot.Ornament) return;
        if (Actor<PlayerActor>(ObjectSort.Player, message.ObjectIndex, message.UniqueNumber) is not { } player) return;
        // Comes after the actor lookup, so a change on somebody who is not found makes no sound.
        S01_GLOBAL_OBJECT.Instance.PLAY_UI_EFFECT_SOUND(slot == EquipSlot.Weapon ? weaponSound : clothesSound);
        ref readonly var item = ref message.Item;
        // This Wear belongs to the avatar record and is not the static Wear for companions. It
        // runs before the ornament is sorted out, so the player's own ornament is recorded though
        // the actor never gets it.
        if (IsOwn(player)) CurrentAvatar.Wear(slot, item);
        if (slot == EquipSlot.Ornament) return;                              // it is not to be seen
        player.AvatarInfo.mEquipInfo[slot].Assign(item);
        // The weapon kind is derived from the item's index and must change along with the item,
        // before the actor's equipment is reset.
        if (slot == EquipSlot.Weapon) player.AvatarInfo.mWeapon = GetWeaponKind(item.mIndex);
        Tell(() => player.ResetForceEquipment(slot));
        // For a vagabond, a change of any slot below SecondWeapon except the weapon also resets
        // the hat, after the changed slot itself.
        if (slot < EquipSlot.SecondWeapon && slot != EquipSlot.Weapon && player.AvatarInfo.CheckVagabond())
            Tell(() => player.ResetForceEquipment(EquipSlot.Hat));
    }

    partial void R_USE_INVENTORY_ITEM_OK(in UseInventoryItemAnswer message)
    {
        const int usingSound = 297, notHere = 3, notNow = 4, upgradeFailed = 2;
        var (global, result) = (S01_GLOBAL_OBJECT.Instance, message.Result);
        // Results 3 and 4 have texts of their own, and any other nonzero result gets the general
        // refusal. A success shows a text only if CheckShowItemUseLabel allows it.
        if (result == notHere) global.SHOW_MESSAGE_1(10231);
        else if (result == notNow) global.SHOW_MESSAGE_1(10232);
        else if (result != 0) global.Refuse(100420);               // it cannot be used
        else if (CheckShowItemUseLabel()) global.SHOW_MESSAGE_1(100419);
        // Listeners get the result for refusals too, so they must check it themselves.
        Announce(BCMsgID.UI_USE_INVEN_ITEM, result);
        global.PLAY_UI_EFFECT_SOUND(usingSound);
        // Extra is judged apart from the result: with result 0 and Extra 2 the item counts as used
        // and the upgrade is still announced as failed.
        if (message.Extra == upgradeFailed) Announce(BCMsgID.UI_SIN_UPGRADE_FAIL_RESULT);
    }

    partial void R_INVENTORY_TO_EQUIP_OK(in InventoryToEquipAnswer message)
    {
        Log.Detail($"R_INVENTORY_TO_EQUIP_OK:{message.Result},tInventoryInfoIndex:{message.InventorySlot},tEquipInfoIndex:{message.EquipSlot}");
        // Done before the result is looked at, so the weapon set is reset after a refusal as well.
        if (message.EquipSlot == EquipSlot.SecondWeapon) ShowSecondWeapon();
        TellHandling(message.Result, 100392, 100393);
        if (message.Result == 0) Tell(static () => UIController.Screen<UIOption>()?.UpdateData());
        Tell(static () => UIController.Screen<UICharacterPanel>()?.UpdateEquipmentInfo());
        Tell(static () => UIController.Screen<UIInven>()?.UpdateItem());
    }

    partial void R_EQUIP_TO_INVENTORY_OK(in EquipToInventoryAnswer message)
    {
        Log.Detail($"R_EQUIP_TO_INVENTORY_OK:{message.Result},tEquipInfoIndex:{message.EquipSlot},tInventoryInfoIndex: {message.InventorySlot}");
        TellHandling(message.Result, 100392, 100393);
        // The value EquipSlot.WeaponSwap in the inventory slot marks an exchange of weapons, hence
        // the comparison with an equipment constant. The weapon set is then reset and a jewel
        // change announced.
        if (message.InventorySlot == EquipSlot.WeaponSwap)
        {
            ShowSecondWeapon();
            Announce(BCMsgID.SERVER_R_EQUIPMENT_JEWEL_CHANGE);
        }
        Tell(static () => UIController.Screen<UICharacterPanel>()?.Equipment?.UpdateEquipmentItem());
        Tell(static () => UIController.Screen<UIInven>()?.UpdateItem());
    }

    /// <summary>
    /// Does nothing when any part of the in-game screen is absent.
    /// </summary>
    void ShowSecondWeapon() => Tell(() => UI_InGame?.UIUseItem?.uiSecondaryWeaponSet?.Reset());

    partial void R_INVENTORY_TO_TRADE_OK(in InventoryToTradeAnswer message)
    {
        var (result, slot) = (message.Result, message.InventorySlot);
        TellHandling(result, 100399, 100400);
        // Result and slot are sent after a refusal too, and the trade contents are redrawn in both
        // cases.
        Announce(BCMsgID.UI_INVENTORY_TO_TRADE_OK, result, slot);
        ShowPutAside();
    }

    partial void R_TRADE_TO_INVENTORY_OK(in TradeToInventoryAnswer message)
    {
        TellHandling(message.Result, 100401, 100402);
        ShowPutAside();
    }

    static void ShowPutAside() => Tell(static () => UIController.ShownScreen<UIInven>()?.tradeContents?.UpdateTradeItem());

    /// <summary>Says whether a thing lies where it was to be put.</summary>
    static void TellHandling(int result, [TextId] int done, [TextId] int refused)
    {
        S01_GLOBAL_OBJECT.Instance.PLAY_UI_EFFECT_SOUND(HandlingSound);
        TellResult(result, done, refused);
    }
}
