/*
 * Draws one place of what the character has put aside and handles its two buttons. UIInven_Trade
 * calls Initialize for each place on every refresh, which sets the place's number and switches
 * between the filled and the empty look. The register button only makes the page wait for a thing
 * to be touched, while the other button asks the server to move the thing back. Neither changes
 * the character's data here.
 */
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>A place for something that is put aside, and what lies there.</summary>
public sealed class UIInven_TradeItemData : Component
{
    const int Click = 3;

    public Sprite? CurrSlotSelectSpr, ItemGradeSpr, TradeItemIconSpr;

    /// <summary>The objects that are shown for a thing, and for an empty place.</summary>
    public SceneObject? RegisteredItemSlot, RegisterStateSlot;

    public Label? TradeItemNameLabel, TradeNeedItemLvLabel, TradeItemOptionLabel;

    /// <summary>
    /// The place's position in mTradeInfo, which both buttons rely on, so Initialize has to run
    /// before a click.
    /// </summary>
    int currSlotIndex;

    public void Initialize(ITEM_FACTOR itemData, int slotIndex, Atlas? atlas)
    {
        currSlotIndex = slotIndex;
        var isFilled = itemData.mIndex > 0;
        setCurrSlotState(isFilled ? 1 : 0);
        // An empty place skips this, so the icon and texts keep their old content and only the
        // shown object changes.
        if (isFilled) setRegisterItemData(itemData, atlas);
        if (ItemGradeSpr.Exists()) ItemGradeSpr.Color = GetItemGradeColor(itemData.mIndex);
        SET_ACTIVE_GAMEOBJECT(isFilled, ItemGradeSpr);
        // Each refresh takes the selection mark off; SetOnRegisterItem puts it on the waiting
        // place afterwards.
        SET_ACTIVE_GAMEOBJECT(false, CurrSlotSelectSpr);
    }

    void setRegisterItemData(ITEM_FACTOR item, Atlas? atlas)
    {
        var level = Tables.GET_LEVEL_WITH_ITEM_DATA(item.mIndex);
        ItemLook.ShowIcon(TradeItemIconSpr, atlas, item);
        SET_LABEL(TradeItemNameLabel, Tables.GET_NAME_WITH_ITEM_DATA(item.mIndex), GetItemGradeColor(item.mIndex));
        SET_LABEL(TradeNeedItemLvLabel, Format.Text("{0} {1:n0}{2}", VynStringTable.Get(100196), level, GetAvatarLevelDesc(level)), Color.White);
        SET_LABEL(TradeItemOptionLabel, Format.Text("{0:n0}{1}", item.mDuplication, VynStringTable.Get(100403)), Color.White);
    }

    /// <summary>
    /// 0 is an empty place and any other value a filled one, so the two objects are never switched
    /// on together.
    /// </summary>
    void setCurrSlotState(int currSlotState)
    {
        SET_ACTIVE_GAMEOBJECT(currSlotState == 0, RegisterStateSlot);
        SET_ACTIVE_GAMEOBJECT(currSlotState != 0, RegisteredItemSlot);
    }

    public void OnClickRegistrationItem()
    {
        Global.PLAY_UI_EFFECT_SOUND(Click);
        UIController.Screen<UIInven>()?.tradeContents?.SetOnRegisterItem(currSlotIndex);
    }

    /// <summary>Puts all of the thing back into the bag.</summary>
    public void OnClickUnRegistrationItem()
    {
        Global.PLAY_UI_EFFECT_SOUND(Click);
        // Reads the character's current entry at the moment of the click, not the item that was
        // last drawn.
        ref readonly var item = ref CurrentAvatar.mTradeInfo[currSlotIndex];
        // A slot is looked for first, and only a result from 0 upwards is used; the whole stack
        // then goes there in one request.
        if (GetEmptyInventoryIndex(item.mIndex) is >= 0 and var slot)
            S02_NETWORK_OBJECT.Instance.T_TRADE_TO_INVENTORY(currSlotIndex, item.mDuplication, slot);
        else Global.Refuse(100379);                                      // the bag is full
    }
}
