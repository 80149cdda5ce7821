/*
 * Improves the item on the anvil by one step, for stones and silver. ListMaterial picks which
 * stones are offered from the item's step and improvement, while StonesFor, IsEnough and Cost
 * supply the numbers for the base class. OnClickEnchanceBtn checks limits, silver and safe
 * attempts before Ask, Send builds the server call, and OnServer_EnhanceResult passes the answer
 * to OnAnswer. These steps share tempEquipInfo, the item now on the anvil.
 */
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>Makes a thing better by one. From a certain improvement on, only so many attempts are safe.</summary>
public sealed partial class UIChar_Enhance : StonePanel
{
    const int SafeContents = S14_CONTENTS_KEY.CONTENTS_KEY_306;

    /// <summary>The object that tells how many safe attempts are left, and whether an event makes all of them safe.</summary>
    public SceneObject? superImproveObj;

    public Label? superImproveLabel, superImproveTitleLabel, superImproveEventLabel;

    protected override int packetMaterialCount => 10;

    protected override List<TempInvenItemFactor_Material> Stones => ScrollView_Material?.RealEhanceMaterialList ?? [];

    int SinStep => Get_SinLevelState(tempEquipInfo.mIndex);

    bool IsLimited => IsSuperImproved(tempEquipInfo.mIndex, tempEquipInfo.mImprove);

    public void initialize()
    {
        ScrollView_Material?.Initialize(UICharacterEnhanceScrollView.Enhance);
        CurrSelectItemInfo?.Initialize();
        InitializeContents();
    }

    protected override void Enabled()
    {
        Listen(BCMsgID.UI_ENHANCE_ITEM, OnServer_EnhanceResult);
        Listen(BCMsgID.SUPER_IMPROVE_EVENT, SuperImproveEventLabelVisible);
        base.Enabled();
    }

    /// <param name="type">0 clears the panel, 1 fills the list again, others make it anew.</param>
    public override void Reset(int type)
    {
        // Type 0 clears and then also takes the else below, so the materials are listed anew after
        // the clearing; only type 1 skips the new listing.
        if (type == 0) Clear();
        if (type == 1) ScrollView_Material?.ReFreshScrollView();
        else ListMaterial(isFirst: false);
    }

    public void UpdateEnhanceItem() => Reset(1);

    /// <summary>
    /// The arms are tried from the top, so their order counts. At step 4 and improvement 20 a sub
    /// weapon gets EnhanceHigh even on the first listing, while at 12 the first listing gives
    /// Enhance and a later one EnhanceHigh, provided 12 is below SUPER_IMPROVE_VALUE.
    /// </summary>
    protected override void ListMaterial(bool isFirst) => List((SinStep, tempEquipInfo.mImprove) switch
    {
        (4, >= 20) or (3, _) or (_, >= SUPER_IMPROVE_VALUE) => UICharacterEnhanceScrollView.EnhanceHigh,
        (4, _) when isFirst && isSubWeapon => UICharacterEnhanceScrollView.Enhance,
        (4, <= 9) => UICharacterEnhanceScrollView.EnhanceLow,
        (4, _) => UICharacterEnhanceScrollView.EnhanceHigh,
        _ => UICharacterEnhanceScrollView.Enhance,
    });

    protected override void SetBodyIcon()
    {
        base.SetBodyIcon();
        superImproveObj?.IsActive = IsLimited;
        // The count of safe attempts matters only in the limited range, so the labels stay
        // unwritten for other items.
        if (!IsLimited) return;
        SuperImproveEventLabelVisible();
        SET_LABEL_FIXCOLOR(superImproveLabel, Format.Text(VynStringTable.Get(10423), tempEquipInfo.Get_LeftSafeImproveCount()));
    }

    protected override string LevelText(int level) => isSubWeapon ? GET_LEVEL_STRING(level) : base.LevelText(level);

    public void SuperImproveEventLabelVisible() => SET_ACTIVE_GAMEOBJECT(tempEquipInfo.IsSuperImproveEventApply(), superImproveEventLabel);

    // ---- stones ----

    protected override void ChangeAmount(int stone, int by) => ScrollView_Material?.TempChange_Enhance_Material_Amount(stone, by);

    protected override int StonesFor(int stone) => Smith.StonesForImprovement(tempEquipInfo, stone);

    protected override bool IsEnough(int amount, int need)
    {
        // A negative need marks a stone that cannot serve this item. It has to be caught first, as
        // the comparison below would let it pass.
        if (need < 0) return Refuse(10414);                                                          // of no use here
        if (amount >= need) return true;
        Global.SHOW_MESSAGE_2(Format.Text(VynStringTable.Get(10415), need), Color.Red);              // so many are needed
        return false;
    }

    protected override int Cost() => Smith.PriceOfImprovement(tempEquipInfo);

    // ---- the blow ----

    public void OnClickEnchanceBtn()
    {
        var improve = tempEquipInfo.mImprove;
        // The first check that fails gives the only message. With 0 safe attempts left a limited
        // item still goes through while the event applies.
        if (improve >= (Tables.GET_STEP_WITH_ITEM_DATA(tempEquipInfo.mIndex) == 3 ? MAX_LIMIT_IMPROVE_3SIN_SET : MAX_LIMIT_IMPROVE))
            Refuse(10416);      // no better
        else if (tempEquipInfo.Check_IsCostume() && improve >= MAX_LIMIT_IMPROVE_COSTUME) Refuse(10417);
        else if (currCost > CurrentAvatar.mInventorySilverMoney) Refuse(10418);                      // too little silver
        else if (IsLimited && tempEquipInfo.Get_LeftSafeImproveCount() <= 0 && !tempEquipInfo.IsSuperImproveEventApply())
            Refuse(10419);      // no safe attempt
        else
        {
            // Noted before the request, while tempEquipInfo still has the old improvement.
            EnhanceResult?.prevItemImprove = improve;
            Ask();
        }
    }

    protected override bool Send(int equipSlot, int inventorySlot)
    {
        // Ten entries are read, matching packetMaterialCount; the two have to change together with
        // the server call.
        var slots = Named;
        return S02_NETWORK_OBJECT.Instance.T_ITEM_IMPROVE(
            equipSlot, inventorySlot, slots[0], slots[1], slots[2], slots[3], slots[4], slots[5], slots[6], slots[7], slots[8], slots[9]);
    }

    public void OnServer_EnhanceResult(int result) => OnAnswer(result);

    protected override ITEM_FACTOR Tell(UIInven_EffectEnhance result, bool isSuccess) =>
        result.SetInfo(isSuccess, tempEquipInfo, currIsEquip, AvatarInfo_Inven_Equip_Index, isSubWeapon);

    /// <summary>Closes the result, and the panel with a thing that can get no better.</summary>
    public override void CloseReseut()
    {
        base.CloseReseut();
        if (AvatarInfo_Inven_Equip_Index == None) return;
        // While SafeContents is off, SUPER_IMPROVE_VALUE is the end, so the panel closes as soon
        // as an item has reached it.
        var most = !Tables.GET_CONTENTS_ACTIVE_DATA(SafeContents) ? SUPER_IMPROVE_VALUE
            : Tables.GET_STEP_WITH_ITEM_DATA(tempEquipInfo.mIndex) is 3 or 4 ? MAX_LIMIT_IMPROVE_3SIN_SET
            : MAX_LIMIT_IMPROVE;
        if (tempEquipInfo.mImprove >= most) OnClickExit();
    }
}
