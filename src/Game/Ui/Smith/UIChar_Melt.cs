/*
 * Melts a bag item into the one on the anvil to raise its mMelt. The list offers what can be
 * melted, OnSelectInvenItem_Material records the chosen item, row and bag slot, and HasMaterial
 * compares that record with the bag. OnClickEnchanceBtn tests purity and silver before Ask; Send
 * names both slots to the server, and the answer goes through OnAnswer. KeepMaterial either renews
 * the choice or drops it.
 */
using static Vantor.Game.ItemLook;
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>Melts salt or another good piece into a thing, which makes it purer.</summary>
public sealed partial class UIChar_Melt : AnvilPanel
{
    const int Purest = 24;

    public Label? MaterialNeedLevel;
    public Sprite? ShopIcon_Material;

    int currMaterialSlotIndex = None;            // the row of what is to be melted

    public void initialize()
    {
        ScrollView_Material?.Initialize(UICharacterEnhanceScrollView.Melt);
        CurrSelectItemInfo?.Initialize();
        InitializeContents();
    }

    protected override void Enabled()
    {
        Listen(BCMsgID.UI_MELT_ITEM, OnServer_MeltResult);
        base.Enabled();
    }

    /// <param name="inventorySlot">What lies there is not offered, unless the thing on the anvil is worn; -1 clears the panel.</param>
    public override void Reset(int inventorySlot)
    {
        // A worn item's slot number counts equipment slots, so passing it on would leave out an
        // unrelated bag slot.
        List(UICharacterEnhanceScrollView.Melt, currIsEquip ? None : inventorySlot);
        if (inventorySlot == None) Clear();
    }

    protected override void ListMaterial(bool isFirst) => List(UICharacterEnhanceScrollView.Melt, currIsEquip ? None : AvatarInfo_Inven_Equip_Index);

    public override void OnSelectInvenItem_Material(int itemIndex, int cellIndex, int inventorySlot, Atlas? atlas)
    {
        ScrollView_Material?.OnCurrSelectItem(cellIndex);
        SetMaterialIcon(itemIndex, atlas);
        (currMaterialIndex, currMaterialSlotIndex, AvatarInfo_Inven_Material_Index, materialIconAtlas) =
            (itemIndex, cellIndex, inventorySlot, atlas);
        CheckActiveEnhanceBtn();
    }

    protected override void SetMaterialIcon(int item, Atlas? atlas)
    {
        base.SetMaterialIcon(item, atlas);
        SET_LABEL_FIXCOLOR(MaterialNeedLevel, LevelText(LevelOf(item)));
        SET_ACTIVE_GAMEOBJECT(true, MaterialNeedLevel);
        SET_ACTIVE_GAMEOBJECT(getShopIcon(item), ShopIcon_Material);
    }

    protected override void ReleaseMaterial()
    {
        // SetMaterialIcon adds the level and the shop icon to what the base class shows, so both
        // have to be hidden here too.
        base.ReleaseMaterial();
        currMaterialSlotIndex = None;
        SET_ACTIVE_GAMEOBJECT(false, MaterialNeedLevel);
        SET_ACTIVE_GAMEOBJECT(false, ShopIcon_Material);
    }

    public override void OnClickMaterialIcon() { }

    /// <summary>
    /// The bag slot is read again: if it now holds another item, the number no longer matches
    /// currMaterialIndex and the choice does not count.
    /// </summary>
    protected override bool HasMaterial() => GET_SELECT_ITEM_FACTOR(AvatarInfo_Inven_Material_Index, isEquip: false) is var material
        && material.mIndex == currMaterialIndex && CanBeMelted(material);

    /// <summary>Chooses salt again, of which more may be there. Whatever else was melted is gone.</summary>
    protected override void KeepMaterial()
    {
        // Row and slot are looked up afresh, because the stack used before may be gone while
        // another slot still has the same salt.
        if (Check_MeltStoneType(currMaterialIndex) && ScrollView_Material is { } list && list.RowOf(currMaterialIndex) is >= 0 and var row)
            OnSelectInvenItem_Material(currMaterialIndex, row, list.GetCurrInvenItemData_Melt_Material(row)!.invenItemSlotIndex_Material,
                materialIconAtlas);
        else ReleaseMaterial();
    }

    protected override int Cost() => Smith.PriceOfMelting(tempEquipInfo);

    public void OnClickEnchanceBtn()
    {
        // Two limits apply: 24 for all items, and the one that IsPossibleMelt sets for this item.
        // At mMelt 24 the second is not asked.
        if (tempEquipInfo.mMelt >= Purest || !IsPossibleMelt(tempEquipInfo.mIndex, tempEquipInfo.mMelt)) Refuse(10431);       // it can get no purer
        else if (CurrentAvatar.mInventorySilverMoney < currCost) Refuse(10432);                      // too little silver
        else Ask();
    }

    protected override bool Send(int equipSlot, int inventorySlot) =>
        S02_NETWORK_OBJECT.Instance.T_ITEM_MELT(equipSlot, inventorySlot, AvatarInfo_Inven_Material_Index);

    public void OnServer_MeltResult(int result) => OnAnswer(result);

    protected override ITEM_FACTOR Tell(UIInven_EffectEnhance result, bool isSuccess) =>
        result.SetInfo_Melt(isSuccess, tempEquipInfo, currIsEquip, AvatarInfo_Inven_Equip_Index, isSubWeapon);

    public override void CloseReseut()
    {
        base.CloseReseut();
        ScrollView_Material?.ListView.Reset_Test();
    }
}
