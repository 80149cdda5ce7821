using static Vantor.Game.UISoulAnimalEquipPanel;
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>
/// Makes a piece of a soul animal's gear better by one, for an awl and silver. It may break; only a guarding awl keeps it whole.
/// </summary>
public sealed partial class UISoulAnimalEquipEnhance : UIObj
{
    const int FIXED_ENHACE_COST = Smith.PriceOfGear;
    const int Loose = -2, Worn = -1, None = -1, Click = 3;
    const string SPR_NAME_BTN_DISABLE = "UI_BTN_RED_H56", SPR_NAME_BTN_ENABLED = "UI_BTN_BLUE_H56";

    /// <summary>Whether the window below this one was closed: no way leads back there.</summary>
    public bool ForceCloseFlag;

    public Label? AnimalName;
    public OptionLabelSet?[] BaseOptions = [], EnhancedOptions = [];
    public UISoulAnimalEquipGrid? MaterialGrid;
    public Label? Norm_EnhanceCost, Norm_EnhanceLabel;
    public Sprite? Norm_EnhanceSprite, Norm_ItemIconLeft, Norm_ItemSlotLeft, Norm_ItemIconRight, Norm_ItemSlotRight;
    public SceneObject? Norm_IconLock;

    /// <summary>The place of the piece: the animal's in the bag, -1 for the worn animal, or -2 for a piece that no animal wears.</summary>
    int AnimalInvenIndex = Loose;

    /// <summary>A loose piece's place in the bag, and where the better one came to lie.</summary>
    int EquipInvenIndex = None, NextEquipInvenIndex = None;

    int EquipIndex = None, SelectedMaterialSlot = None, SelectedMaterialIndex = None;

    /// <summary>Whether an attempt goes on, from the request until its outcome has been shown.</summary>
    bool OnEnhance;

    /// <summary>Whether the server has not answered yet.</summary>
    bool isAwaiting;

    /// <summary>The piece that the views describe, and what it will be.</summary>
    (int Item, int Next) shown;

    static UISoulAnimalEquipPanel? AnimalEquipPanel => UIController.ShownScreen<UISoulAnimalEquipPanel>();

    static UICharacterPanel? Window => UIController.ShownScreen<UICharacterPanel>();

    public override void Initialize(int depth)
    {
        base.Initialize(depth);
        MaterialGrid?.Initialize(OnSelectMaterial);
        Object.Hide();
        foreach (var word in (ReadOnlySpan<Sprite?>)[Succ_SpriteLabel, Fail_Title])
            if (word.Exists()) word!.Atlas = Tables.GetTextAtlas();
    }

    protected override void Enabled() => Listen(BCMsgID.UI_INVENTORY_UPDATE, (int _) => MaterialGrid?.OnChangeTab(ANIMAL_EQUIP_TYPE.ENHANCE));

    /// <param name="animalInvenIndex">-2 for a piece that no animal wears.</param>
    public void ActivateUI(int animalInvenIndex, int equipInvenIndex, int itemID)
    {
        OnEnhance = isAwaiting = false;
        (AnimalInvenIndex, EquipInvenIndex, NextEquipInvenIndex, EquipIndex) = (animalInvenIndex, equipInvenIndex, None, itemID);
        (SelectedMaterialSlot, SelectedMaterialIndex) = (None, None);
        setactivate(true);
        Refreash(itemID);
        ResetEffects();
        SetActive_CharCam(false);
    }

    /// <summary>Shows or hides the character's model, which would stand before this screen.</summary>
    static void SetActive_CharCam(bool isShown)
    {
        Window?.CharModel?.SetActiveCharacterCamera1(isShown);
        Window?.Equipment?.SetActiveSuperBuff(isShown);
    }

    void Refreash(int itemID)
    {
        MaterialGrid?.Reset();
        MaterialGrid?.OnChangeTab(ANIMAL_EQUIP_TYPE.ENHANCE);
        SetCacheDatas(itemID);
        SetOptionLabels();
        SetEffectElements_Normal();
        SelectedMaterialIndex = SelectedMaterialSlot == None ? None : GET_SELECT_ITEM_FACTOR(SelectedMaterialSlot, isEquip: false).mIndex;
        if (UISoulAnimalEquipGrid.GetEquipTypeFromItemID(SelectedMaterialIndex) != ANIMAL_EQUIP_TYPE.ENHANCE)        // it was used up
            (SelectedMaterialSlot, SelectedMaterialIndex) = (None, None);
        SelectMaterial();
    }

    public void Refreash()
    {
        if (IsValidSoulAnimalEquip(EquipIndex)) Refreash(EquipIndex);
    }

    /// <summary>Notes the piece as it is, and one better.</summary>
    void SetCacheDatas(int itemID) => shown = (itemID, GetSoulAnimalEquipEnhancedID(itemID, 1));

    void SetOptionLabels()
    {
        SET_LABEL_FIXCOLOR(AnimalName, Tables.GET_NAME_WITH_ITEM_DATA(shown.Item));
        var options = GetOptionValues(shown.Item, shown.Next);
        OptionLabelSet.Fill(BaseOptions, options.Select(static stat => (GetStatLabel(stat.Kind), $"{stat.Origin}")));
        OptionLabelSet.Fill(EnhancedOptions, options.Select(static stat => (GetStatLabel(stat.Kind), $"{stat.Enhanced}")));
    }

    void SetEffectElements_Normal()
    {
        SET_LABEL_FIXCOLOR(Norm_EnhanceCost, Format.Text("{0:N0}", FIXED_ENHACE_COST));
        ShowPiece(shown.Item, Norm_ItemIconLeft, Norm_ItemSlotLeft);
        ItemLook.ShowImprovement(Norm_EnhanceLabel, GetSoulAnimalEquipImprove(shown.Item));
    }

    static void ShowPiece(int item, Sprite? icon, Sprite? frame)
    {
        ItemLook.ShowIcon(icon, Tables.GetItemAtlas(item), Tables.GET_2D_DATA_NUMBERE_WITH_ITEM_DATA(item));
        if (frame.Exists()) frame.SpriteName = GetItemGradeBGName(item);
    }

    /// <summary>All that either of two pieces adds, in one list.</summary>
    static List<(STAT_TYPE Kind, int Origin, int Enhanced)> GetOptionValues(int itemID, int nextID)
    {
        var (now, next) = (GetEquipStats(itemID).ToDictionary(), GetEquipStats(nextID).ToDictionary());
        STAT_TYPE[] order =
        [
            STAT_TYPE.AttackPower, STAT_TYPE.DefensePower, STAT_TYPE.AttackSuccess, STAT_TYPE.AttackBlock,
            STAT_TYPE.ElementAttackPower, STAT_TYPE.ElementDefensePower, STAT_TYPE.LifeUp, STAT_TYPE.ManaUp,
        ];
        return [.. order.Where(kind => now.ContainsKey(kind) || next.ContainsKey(kind))
            .Select(kind => (kind, now.GetValueOrDefault(kind), next.GetValueOrDefault(kind)))];
    }

    // ---- the awl ----

    void OnSelectMaterial(ANIMAL_EQUIP_TYPE tab, SLOT_TYPE slot, int itemID, int invenIndex, Atlas? atlas)
    {
        if (invenIndex == SelectedMaterialSlot)
        {
            OnClickDeselect();
            return;
        }
        Global.PLAY_UI_EFFECT_SOUND(Click);
        (SelectedMaterialSlot, SelectedMaterialIndex) = (invenIndex, GET_SELECT_ITEM_FACTOR(invenIndex, isEquip: false).mIndex);
        SelectMaterial();
    }

    public void OnClickDeselect()
    {
        if (OnEnhance || SelectedMaterialSlot == None) return;
        Global.PLAY_UI_EFFECT_SOUND(Click);
        MaterialGrid?.DeselectAllItems();
        (SelectedMaterialSlot, SelectedMaterialIndex) = (None, None);
        SelectMaterial();
    }

    void SelectMaterial()
    {
        var isChosen = SelectedMaterialSlot != None;
        SET_ACTIVE_GAMEOBJECT(isChosen, Norm_ItemIconRight);
        if (isChosen) ShowPiece(SelectedMaterialIndex, Norm_ItemIconRight, Norm_ItemSlotRight);
        else if (Norm_ItemSlotRight.Exists()) Norm_ItemSlotRight.SpriteName = "UI_SLOT_ITEM01";
        SET_ACTIVE_GAMEOBJECT(isChosen && Tables.GET_ITEM_CHECK_LOCK(SelectedMaterialIndex) != 0, Norm_IconLock);
        SetEnhanceButtonSprite();
    }

    /// <summary>Colours the button that enhances. That only informs: the button always answers.</summary>
    void SetEnhanceButtonSprite()
    {
        if (Norm_EnhanceSprite.Exists())
            Norm_EnhanceSprite.SpriteName = SelectedMaterialSlot != None && Check_HaveSilverCoin(FIXED_ENHACE_COST) ? SPR_NAME_BTN_ENABLED
                : SPR_NAME_BTN_DISABLE;
    }

    // ---- the attempt ----

    public void OnClickButton_Enhance()
    {
        if (OnEnhance) return;
        if (SelectedMaterialSlot == None) Global.Refuse(10421);                              // choose an awl
        else if (!Check_HaveSilverCoin(FIXED_ENHACE_COST)) Global.Refuse(10418);             // too little silver
        else if (AnimalInvenIndex == Loose && !CheckEmptyInventorySlot(1)) Global.Refuse(10793);     // no room for the better piece
        else
        {
            var place = AnimalInvenIndex == Loose ? EquipInvenIndex
                : Tables.GET_TYPE_INFO_2_WITH_ITEM_DATA(EquipIndex) - UISoulAnimalEquipPanel.FirstKind;
            SetAwaiting(S02_NETWORK_OBJECT.Instance.T_ANIMAL_ITEM_REINFORCE(AnimalInvenIndex, place, SelectedMaterialSlot));
        }
    }

    void SetAwaiting(bool isAsked)
    {
        OnEnhance = isAwaiting = isAsked;
        MaterialGrid?.SelectDisable = isAsked;
    }

    public void SetNextEquipIndex(int inventorySlot) => NextEquipInvenIndex = AnimalInvenIndex == Worn ? None : inventorySlot;

    /// <param name="result">1 and more: it worked; 0: it failed; below 0: the server has refused.</param>
    public void OnEnhanceResult(int result, int animalIndex, int equipIndex, int enhancedIndex)
    {
        const int sound = 430;
        if (!isAwaiting) return;
        isAwaiting = false;
        if (result < 0)
        {
            SetAwaiting(false);
            Global.Refuse(605448);                                           // it could not be done
            return;
        }
        var isKept = result == 0 && ItemNumber.IsGuardingAwl(SelectedMaterialIndex);
        if (!isKept) SetItemFactor(animalIndex, equipIndex, enhancedIndex);
        Global.PLAY_UI_EFFECT_SOUND(sound);
        PlayAnimAndWait(EffectNormal, ANIM_OPEN, result > 0 ? OnEnhanceResult_Success : OnEnhanceResult_Fail);
    }

    /// <summary>Writes the better piece into the record. What an animal wears is told here alone; what lies in the bag was told before.</summary>
    void SetItemFactor(int animalIndex, int equipIndex, int enhancedIndex)
    {
        ref var own = ref CurrentAvatar;
        var animals = animalIndex == Worn ? own.mEquipInfo : own.mInventoryInfo;
        var animal = animalIndex == Worn ? EQUIP_SLOT_ANIMAL : animalIndex;
        if (animal >= 0 && animal < animals.Length && equipIndex is >= 0 and < 3) animals[animal].mSocketInfo[equipIndex] = enhancedIndex;
        (AnimalInvenIndex, EquipInvenIndex, EquipIndex) = (animalIndex, equipIndex, enhancedIndex);
    }

    // ---- closing ----

    /// <summary>Closes the screen, but not while the server is asked, unless its answer is lost. What still plays ends at once.</summary>
    public void OnClickButton_Close()
    {
        if (isAwaiting && S02_NETWORK_OBJECT.Instance.mWaitForPacketResult) return;
        if (AnimRoutine is not null)
        {
            SkipAnim();
            OnEnhanceEnd();
        }
        Close();
    }

    public void OnclickButton_FailBack() => Close();

    void Close()
    {
        AnimalEquipPanel?.OnCloseEnhancePopup();
        ForceCloseFlag = false;
        setactivate(false);
        SetActive_CharCam(true);
    }
}
