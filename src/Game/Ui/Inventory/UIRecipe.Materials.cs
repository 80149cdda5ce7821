using static Vantor.Game.ItemLook;
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>What the recipe takes, and the piece of equipment among it that the player chooses: it will be gone.</summary>
public partial class UIRecipe
{
    const int EquipmentPlace = 6;

    /// <summary>The slots of what could be the piece, and of what of it is improved enough.</summary>
    readonly List<SELECT_ITEM_DATA> selectEquipItems = [], verifiedItems = [];

    SELECT_ITEM_DATA selectEquipItem;

    /// <summary>The chosen piece as the player saw it. Something else may lie in its slot by now.</summary>
    ITEM_FACTOR chosen;

    void Forget()
    {
        (selectEquipItem, chosen) = (default, default);
        selectEquipItems.Clear();
        verifiedItems.Clear();
    }

    /// <summary>Shows the pictures of all materials, and lets each cell be filled by its place and its material.</summary>
    protected void ShowMaterials(Action<int, int, UIRecipeMaterialSlot> fill)
    {
        var materials = recipeInfo.mRecipeRes ?? [];
        for (var place = 0; place < uIRecipeMaterialSlots.Length; place++)
        {
            if (uIRecipeMaterialSlots[place] is not { } cell) continue;
            var material = place < materials.Length ? materials[place] : 0;
            cell.Init();
            SET_ACTIVE_GAMEOBJECT(material != 0, cell);
            SET_ACTIVE_GAMEOBJECT(material != 0, ArrSpMaterialIcon.ElementAtOrDefault(place)?.Object.Parent);
            if (material == 0) continue;
            ShowLook(cell, ArrSpMaterialGradeBG.ElementAtOrDefault(place), material);
            fill(place, material, cell);
        }
        ObjMaterial?.Get<Grid>()?.ArrangeSoon();
    }

    protected static void ShowLook(UIRecipeMaterialSlot cell, Sprite? grade, int material)
    {
        cell.Set_ItemInfo(Tables.GetItemAtlas(material), IconOfItem(material));
        SET_LABEL_FIXCOLOR(cell.nameLabel, Tables.GET_NAME_WITH_ITEM_DATA(material));
        if (grade.Exists()) grade.SpriteName = GetItemGradeBGName(material);
    }

    void ShowMaterial(int place, int material, UIRecipeMaterialSlot cell)
    {
        var need = recipeInfo.mRecipeResCount[place];
        if (Check_IsEquipmentItem(material))
        {
            FindEquipment(place);
            if (verifiedItems.Count > 0) return;
            _isImpossibleCombine = true;
            cell.Set_Dimmed(true);
            cell.Set_CantCombineEquipItem(
                selectEquipItems.Count == 0 ? "+0/120"
                    : $"+{HeightImproveFromList() * EHANCE_MULTIPLE_VALUE}/{RECIPE_EQUIP_IMPROVE * EHANCE_MULTIPLE_VALUE}",
                $"{selectEquipItems.Count}/{need}");
            if (place == EquipmentPlace) cell.Set_JewelInfo(material, null);
            return;
        }
        var amount = TotalItemAmount(material);
        _isEnoughmaterial &= amount >= need;
        cell.Set_Dimmed(amount < need);
        cell.Set_StackItemInfo(amount < need ? $"{amount}/{need}" : $"{need}", Color.White);
    }

    void FindEquipment(int place)
    {
        var found = Get_SelectItemDataList(GetRecipePieces(recipeInfo, place));
        selectEquipItems.AddRange(found);
        verifiedItems.AddRange(found.Where(static item => GET_SELECT_ITEM_FACTOR(item).Get_Improve() >= RECIPE_EQUIP_IMPROVE));
    }

    /// <summary>How many of a material the player has. What is bound to him counts as well.</summary>
    public virtual int TotalItemAmount(int recipeMaterial) => GetRecipeSubstitutes(recipeMaterial).Sum(Get_inventoryItemTotalAmount);

    int HeightImproveFromList() => selectEquipItems.Count == 0 ? 0 : selectEquipItems.Max(static item => GET_SELECT_ITEM_FACTOR(item).Get_Improve());

    /// <summary>Chooses the piece at once if only one will do; among several the player chooses, as it will be gone.</summary>
    void ChooseEquipment()
    {
        if (verifiedItems.Count == 1) OnSelectEquipItem(verifiedItems[0]);
        else if (verifiedItems.Count > 1)
        {
            SET_ACTIVE_GAMEOBJECT(true, equipMaterialChangeButtonObj);
            uIRecipeMaterialSlots.ElementAtOrDefault(EquipmentPlace)?.Set_ToChoose();
            _isImpossibleCombine = true;
        }
        else if (recipeInfo.Check_IsHundredRecipe() && recipeInfo.CheckHaveEquipMaterial()) _isImpossibleCombine = true;
    }

    public void OnClickEquipMaterialChange()
    {
        if (!recipeInfo.Check_IsHundredRecipe() && !recipeInfo.CheckHaveEquipMaterial()) return;
        if (verifiedItems.Count < 2 || _isCombine) return;
        Global.Click();
        equipMaterialItemList?.Reset(verifiedItems);
    }

    public void OnSelectEquipItem(SELECT_ITEM_DATA itemSlotIndex)
    {
        selectEquipItem = itemSlotIndex;
        chosen = GET_SELECT_ITEM_FACTOR(itemSlotIndex).Kept();
        if (uIRecipeMaterialSlots.ElementAtOrDefault(EquipmentPlace) is { } cell)
        {
            cell.Set_Dimmed(false);
            cell.Set_ItemInfo(chosen.Get_Atlas(), chosen.Get_ItemSpriteName());
            SET_LABEL_FIXCOLOR(cell.nameLabel, Tables.GET_NAME_WITH_ITEM_DATA(chosen.mIndex));
            cell.Set_EquipItemInfo(chosen);
            cell.Set_JewelInfo(chosen.mIndex, chosen.mSocketInfo);
        }
        SET_ACTIVE_GAMEOBJECT(false, equipMaterialChangeButtonObj);
        _isImpossibleCombine = false;
        ShowRate();
    }

    bool HoldsChosen()
    {
        var held = GET_SELECT_ITEM_FACTOR(selectEquipItem);
        return chosen.mIndex != 0
            && (held.mIndex, held.mImprove, held.mMelt, held.mExperience) == (chosen.mIndex, chosen.mImprove, chosen.mMelt, chosen.mExperience);
    }
}
