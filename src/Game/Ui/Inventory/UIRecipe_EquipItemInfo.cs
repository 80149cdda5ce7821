using static Vantor.Game.ItemLook;
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>A piece of equipment that a recipe could take.</summary>
public sealed class UIRecipe_EquipItemInfo : Component
{
    const float SizeOfJewels = 0.4f;

    UIRecipe? recipeHandler => field ??= Object.GetAbove<UIRecipe>();
    public Label? enhanceLabel, levelLabel, nameLabel;
    public Sprite? itemSprite, itemGradeSlot;
    public SceneObject? isLcok, jewelGrid;
    public Sprite?[] jewelSlots = [], jewelIcons = [];

    SELECT_ITEM_DATA selectItemData;

    public void Set_ItemInfo(SELECT_ITEM_DATA item)
    {
        selectItemData = item;
        var piece = GET_SELECT_ITEM_FACTOR(item);
        SET_LABEL_FIXCOLOR(nameLabel, S03_DATA_OBJECT.Instance.GET_NAME_WITH_ITEM_DATA(piece.mIndex));
        SET_LABEL_FIXCOLOR(enhanceLabel, piece.Get_ImproveString());
        SET_LABEL_FIXCOLOR(levelLabel, piece.Get_LevelString());
        ShowIcon(itemSprite, piece.Get_Atlas(), piece);
        if (itemGradeSlot.Exists()) itemGradeSlot.SpriteName = piece.Get_ItemGradeSpriteName();
        ShowSockets(jewelGrid, jewelIcons, jewelSlots, piece.mIndex, piece.mSocketInfo, SizeOfJewels);
        SET_ACTIVE_GAMEOBJECT(S03_DATA_OBJECT.Instance.GET_ITEM_CHECK_LOCK(piece.mIndex) > 0, isLcok);
        Object.Show();
    }

    /// <summary>Hides a row for which there is no piece.</summary>
    public void Set_ItemInfo(int index) => Object.Hide();

    /// <summary>Chooses a piece. The list switches all rows off when it opens, which is no choice.</summary>
    public void OnClick_SelectItem()
    {
        if (Object.Get<Toggle>() is not { IsOn: false }) recipeHandler?.OnSelectEquipItem(selectItemData);
    }
}
