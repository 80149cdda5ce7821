/*
 * Fills one cell of an exchange from the item tables. SetExchangeItemInfo draws the thing and the
 * amount needed, while ShowOwned writes the player's own count and is called apart from it.
 */
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>A thing that an exchange takes or gives.</summary>
public sealed class ExchangeItemInfo : Component
{
    public Sprite? itemIcon, itemBG;
    public Label? itemAmount, itemName;

    /// <summary>The text of how many the player has.</summary>
    public Label? OwnedAmount;

    public void SetExchangeItemInfo(int itemIndex, int needAmount)
    {
        var tables = S03_DATA_OBJECT.Instance;
        ItemLook.ShowIcon(itemIcon, tables.GetItemAtlas(itemIndex), tables.GET_2D_DATA_NUMBERE_WITH_ITEM_DATA(itemIndex));
        if (itemBG.Exists()) itemBG.SpriteName = GetItemGradeBGName(itemIndex);
        SET_LABEL_FIXCOLOR(itemAmount, $"{needAmount}");
        SET_LABEL_FIXCOLOR(itemName, tables.GET_NAME_WITH_ITEM_DATA(itemIndex));
    }

    /// <summary>
    /// The colour only tells whether the amount suffices: with a need of 5, owning 4 gives the
    /// reddish one and owning 5 the tan.
    /// </summary>
    public void ShowOwned(int amount, int need) => SET_LABEL(OwnedAmount, VynStringTable.Get(604612, amount),
        amount < need ? Color.FromBytes(255, 122, 96) : Color.FromBytes(184, 165, 130));
}
