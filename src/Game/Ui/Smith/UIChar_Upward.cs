/*
 * Turns the item on the anvil into the next of its line, for stones and silver. Next is looked up
 * from tempEquipInfo, and a value below 1 means that the line ends, which blocks both choosing
 * stones and asking for the upgrade. OnClickUpGrade checks line, level and silver before Ask, Send
 * puts four stone slots into the server call, and OnServer_EnhanceResult sorts the answer into
 * refusal, success and failure.
 */
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>Turns a piece of equipment into the next of its line.</summary>
public sealed partial class UIChar_Upward : StonePanel
{
    const int Refused = 0;

    /// <summary>The text of how much of its improvement the piece would keep, if not all.</summary>
    public Label? LossLabel;

    protected override int packetMaterialCount => 4;

    protected override List<TempInvenItemFactor_Material> Stones => ScrollView_Material?.RealUpwardMaterialList ?? [];

    int Next => Tables.GET_UPGRADE_NEXT_INDEX_WITH_ITEM_DATA(tempEquipInfo.mIndex);

    public override void InitializeContents()
    {
        // InitializeContents calls initialize here, so initialize must not call it back, or the
        // two would run without end.
        initialize();
        base.InitializeContents();
    }

    public void initialize()
    {
        ScrollView_Material?.Initialize(UICharacterEnhanceScrollView.Upward);
        CurrSelectItemInfo?.Initialize();
    }

    protected override void Enabled()
    {
        Listen(BCMsgID.UI_UPDOWN_ITEM, OnServer_EnhanceResult);
        base.Enabled();
    }

    /// <param name="type">0 clears the panel, 1 fills the list again, others make it anew.</param>
    public override void Reset(int type)
    {
        // Type 0 is not 1, so after clearing it also makes the list anew.
        if (type == 0) Clear();
        if (type == 1) ScrollView_Material?.ReFreshScrollView();
        else ListMaterial(isFirst: false);
    }

    public void UpdateUpDownItem() => Reset(1);

    protected override void ListMaterial(bool isFirst) => List(UICharacterEnhanceScrollView.Upward);

    protected override string LevelText(int level) => GET_LEVEL_STRING(level);

    protected override void SetBodyIcon()
    {
        base.SetBodyIcon();
        SET_LABEL_FIXCOLOR(LossLabel, VynStringTable.Get(604629, MAX_LIMIT_IMPROVE_3SIN_SET * EHANCE_MULTIPLE_VALUE));
        // Seen when the next piece is of step 3 or 4 and the improvement is above
        // MAX_LIMIT_IMPROVE_3SIN_SET; at exactly that value the label stays hidden.
        SET_ACTIVE_GAMEOBJECT(Tables.GET_STEP_WITH_ITEM_DATA(Next) is 3 or 4 && tempEquipInfo.mImprove > MAX_LIMIT_IMPROVE_3SIN_SET, LossLabel);
    }

    // ---- stones ----

    protected override void ChangeAmount(int stone, int by) => ScrollView_Material?.TempChange_UpDown_Material_Amount(stone, by);

    public override void OnSelectInvenItem_Material(int itemIndex, int cellIndex, int inventorySlot, Atlas? atlas)
    {
        // Checked before the row is marked, so a refused touch leaves the mark in the list as it
        // was.
        if (Next < 1)
        {
            Refuse(10436);                                                                           // the last of its line
            return;
        }
        ScrollView_Material?.OnCurrSelectItem(cellIndex);
        base.OnSelectInvenItem_Material(itemIndex, cellIndex, inventorySlot, atlas);
    }

    /// <summary>Chooses the stones again, unless the piece is the last of its line.</summary>
    protected override void KeepMaterial()
    {
        if (Next < 1) ReleaseMaterial();
        else base.KeepMaterial();
    }

    /// <summary>
    /// The need depends on the item alone; which stone is chosen does not change it.
    /// </summary>
    protected override int StonesFor(int stone) => Smith.StonesForUpgrade(tempEquipInfo.mIndex);

    protected override int StonesToKeep(int stone) => Smith.StonesKeptForUpgrade(tempEquipInfo.mIndex);

    /// <summary>
    /// A need below 2 passes without a message. With 2 stones for a need of 3 the player sees text
    /// 10434.
    /// </summary>
    protected override bool IsEnough(int amount, int need) =>
        amount >= need || need < 2 || Refuse(need switch { 2 => 10433, 3 => 10434, _ => 10435 });

    protected override int Cost() => Smith.PriceOfUpgrade(tempEquipInfo.mIndex);

    // ---- the blow ----

    public void OnClickUpGrade()
    {
        if (Next < 1) Refuse(10436);                                                                 // the last of its line
        else if (CurrentAvatar.mLevel < Smith.LevelOfNext(tempEquipInfo.mIndex)) Refuse(10437);      // too low a level
        else if (CurrentAvatar.mInventorySilverMoney < currCost) Refuse(10438);                      // too little silver
        else Ask();
    }

    protected override bool Send(int equipSlot, int inventorySlot)
    {
        // Four entries are read, matching packetMaterialCount.
        var slots = Named;
        return S02_NETWORK_OBJECT.Instance.T_ITEM_LEVEL_UP(equipSlot, inventorySlot, slots[0], slots[1], slots[2], slots[3]);
    }

    public void OnServer_EnhanceResult(int result)
    {
        // An answer that TakeAnswer does not accept is dropped.
        if (!TakeAnswer()) return;
        // 0 is a refusal, which frees the panel without a blow; 1 is a success, 2 and above a
        // failed blow.
        if (result != Refused) Strike(isSuccess: result < 2);
        else
        {
            Refuse(10439);
            SetBusy(false);
        }
    }

    protected override ITEM_FACTOR Tell(UIInven_EffectEnhance result, bool isSuccess) =>
        result.SetInfo_Upward(isSuccess, tempEquipInfo, currIsEquip, AvatarInfo_Inven_Equip_Index, isSubWeapon);
}
