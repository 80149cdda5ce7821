/*
 * Fills one cell of the jewel list and reports taps on it. SetItemData stores where the jewel
 * stack lies and draws it; OnClick_Jewel later hands those stored numbers to the jewel manager of
 * the character's window, or does nothing when there is none.
 */
using static Vantor.Game.ItemLook;
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>A stack of jewels among those that can be put into a socket.</summary>
public sealed class UIInvenItem_Jewel : Component
{
    public Sprite? itemIconSpr, selectSpr, itemGradeSpr;
    public SceneObject? itemIsLock;
    public Label? itemAmountLb;
    public Sprite? jewelSkillSpr;

    /// <summary>
    /// All 0 until the first SetItemData, so a cell has to be filled before it is tapped.
    /// </summary>
    int scrollListIndex, invenIndex, itemtableIndex;

    public void SetItemData(int scrollIndex, int inventoryIndex, int itemIndex, int itemAmount, bool isSelectCheck)
    {
        var tables = S03_DATA_OBJECT.Instance;
        (scrollListIndex, invenIndex, itemtableIndex) = (scrollIndex, inventoryIndex, itemIndex);
        ShowIcon(itemIconSpr, tables.GetItemAtlas(itemIndex), tables.GET_2D_DATA_NUMBERE_WITH_ITEM_DATA(itemIndex));
        if (itemGradeSpr.Exists()) itemGradeSpr.SpriteName = GET_ITEM_GRADE_BG(itemIndex);
        ShowJewelSkill(jewelSkillSpr, itemIndex);
        SET_LABEL_FIXCOLOR(itemAmountLb, $"{itemAmount}");
        SetActiveSelectSpr(isSelectCheck);
        SET_ACTIVE_GAMEOBJECT(tables.GET_ITEM_CHECK_LOCK(itemIndex) != 0, itemIsLock);
    }

    public void SetActiveSelectSpr(bool isSelect) => SET_ACTIVE_GAMEOBJECT(isSelect, selectSpr);

    /// <summary>
    /// The order differs from SetItemData, where the list index comes first; all three are ints, so
    /// the compiler would not notice a swap.
    /// </summary>
    public void OnClick_Jewel() =>
        UIController.Screen<UICharacterPanel>()?.jewelManager?.OnClick_Jewel(invenIndex, itemtableIndex, scrollListIndex);
}
