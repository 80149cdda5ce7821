using static Vantor.Game.GlobalEnumList;
using static Vantor.Game.ItemLook;
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>
/// A thing in any list: its picture, and what tells at a glance how good it is. The list says with every fill what kind of
/// cell it is; what a tap does follows from that.
/// </summary>
public sealed partial class UIInvenItem : Component
{
    public const int GRID_TYPE_TRADE = 8, GRID_TYPE_MARKET = 10;

    /// <summary>A list from which things are only taken to the character's window.</summary>
    public const int ShowsInWindow = 100;

    const float SizeOfJewels = 0.4f;

    public Sprite? Icon, SelectIcon, GradeSpr, CheckerIcon;
    public Label? AmountLabel;                   // of pets and soul animals, their growth
    public Label? EquipMentingLabel, EnhanceLabel, NeedLevelLabel;
    public BoxCollider? Col;
    public Label? IsEquipAble;                   // the mark of what the character can not use
    public Sprite? ShopIcon, LockIcon, CostumeCombinedIcon, jewelSkillSpr;
    public SceneObject? jewelGrid;
    public Sprite?[] jewelsIcons = [], jewelSlots = [];

    int currentIndex, currItemIndex, currItemInvenInfoIndex, currType;
    bool currIsEquip, isActivate;
    int[]? currSocketInfo;

    public int GetCurrItemIndex => currItemIndex;

    public int GetCurrInvenInventoryInfoIndex => currItemInvenInfoIndex;

    public int GetCurrIndex => currentIndex;

    public BoxCollider? Collider => field ??= Object.Get<BoxCollider>();

    public Atlas? ItemAtlas => Icon?.Atlas;

    /// <summary>Shows a thing that the character has.</summary>
    /// <param name="index">The cell's place in its list.</param>
    /// <param name="type">The kind of list.</param>
    /// <param name="itemInventoryInfoIndex">Where the thing is: a slot of the inventory or, with <paramref name="isequip"/>, of the
    /// equipment.</param>
    /// <param name="atlas">Without one the cell is empty.</param>
    public void SetItemData(int index, int type, int itemIndex, int itemInventoryInfoIndex, int itemAmount, Atlas? atlas,
        bool isequip, bool isSelectCheck, bool isSellCheck, int[]? socketList)
    {
        Begin(index, type, itemIndex, itemInventoryInfoIndex, isSelectCheck, isSellCheck, isequip);
        (currIsEquip, currSocketInfo) = (isequip, socketList);
        if (atlas is null)
        {
            ShowNothing();
            return;
        }
        var item = GET_SELECT_ITEM_FACTOR(itemInventoryInfoIndex, isequip);
        if (CHECK_IS_EQUIP_ITEM(itemIndex)) ShowEquipment(item);
        else ShowAmount(item, itemAmount);
        ShowLook(item, atlas, canPetsBeUnfit: false);
    }

    /// <summary>Shows a thing that need not be the character's.</summary>
    /// <param name="slotidx">Where it lies in the inventory, or -1.</param>
    /// <param name="amount">-1: as many as there are.</param>
    public void SetItemData_New(int index, int slotidx, int type, ITEM_FACTOR factor, Atlas? atlas, bool isequip, bool isSelectCheck,
        bool isSellCheck, int amount, int[]? socketList)
    {
        Begin(index, type, factor.mIndex, slotidx, isSelectCheck, isSellCheck, isequip);
        (currIsEquip, currSocketInfo) = (isequip, socketList);
        if (atlas is null)
        {
            ShowNothing();
            return;
        }
        if (!CHECK_IS_EQUIP_ITEM(factor.mIndex)) ShowAmount(factor, amount == -1 ? factor.mDuplication : amount);
        else if (amount == -1) ShowEquipment(GET_SELECT_ITEM_FACTOR(slotidx, isequip));
        else ShowNeededLevel(factor.mIndex);
        ShowLook(factor, atlas, canPetsBeUnfit: true);
    }

    /// <summary>Shows one of the two costumes that are to be combined.</summary>
    public void SetCostumeCombineItemData(int index, int itemIndex, int type, int slotidx, Atlas? atlas)
    {
        Begin(index, type, itemIndex, slotidx, isSelected: false, isChecked: false, isWorn: false);
        if (atlas is null)
        {
            ShowNothing();
            return;
        }
        var costume = GET_SELECT_ITEM_FACTOR(slotidx, isEquip: false);
        isActivate = true;
        ShowIcon(Icon, atlas, costume);
        SET_ACTIVE_GAMEOBJECT(true, Icon);
        ShowEquipment(costume);
        SetCostumeGradeBgSpr(GradeSpr, itemIndex, costume.mExperience, costume.mImproveSafeDate);
        SET_ACTIVE_GAMEOBJECT(itemIndex > 0, GradeSpr);
        SetActiveItemMarkIcon(CostumeCombinedIcon, IsCombineCostume(itemIndex, costume.mExperience, costume.mImproveSafeDate), ITEM_MARK.COMBINED);
        ShowMarks(isUnfit: IsAvailableItem(itemIndex));
    }

    void Begin(int index, int type, int itemIndex, int slot, bool isSelected, bool isChecked, bool isWorn)
    {
        (currentIndex, currType, currItemIndex, currItemInvenInfoIndex) = (index, type, itemIndex, slot);
        SET_LABEL(EquipMentingLabel, VynStringTable.Get(100175), Color.FromBytes(251, 255, 0, 255));        // "worn"
        SetEquipMentSpr(isWorn);
        SetActiveSelectSpr(isSelected);
        SetActiveCheckerSpr(isChecked);
        SET_ACTIVE_GAMEOBJECT(false, AmountLabel);
        SET_ACTIVE_GAMEOBJECT(false, EnhanceLabel);
        SET_ACTIVE_GAMEOBJECT(false, NeedLevelLabel);
    }

    /// <summary>Empties the cell: it is used again for another thing, so nothing of the last one may stay.</summary>
    void ShowNothing()
    {
        isActivate = false;
        if (Icon.Exists()) Icon.SpriteName = "";
        foreach (var picture in (ReadOnlySpan<Widget?>)[Icon, GradeSpr, LockIcon, ShopIcon, IsEquipAble, CostumeCombinedIcon, jewelSkillSpr])
            SET_ACTIVE_GAMEOBJECT(false, picture);
        SET_ACTIVE_GAMEOBJECT(false, jewelGrid);
        ShowAmount("", isGrowth: false);
    }

    void ShowLook(ITEM_FACTOR item, Atlas atlas, bool canPetsBeUnfit)
    {
        isActivate = true;
        ShowIcon(Icon, atlas, item);
        SET_ACTIVE_GAMEOBJECT(true, Icon);
        ShowMark(CostumeCombinedIcon, item);
        ShowGrade(GradeSpr, item);
        currSocketInfo = item.mSocketInfo;
        ShowSockets(jewelGrid, jewelsIcons, jewelSlots, currItemIndex, currSocketInfo, SizeOfJewels);
        ShowJewelSkill(jewelSkillSpr, currItemIndex);
        ShowMarks(IsUnfit(item, canPetsBeUnfit));
    }

    void ShowMarks(bool isUnfit)
    {
        SET_ACTIVE_GAMEOBJECT(isUnfit, IsEquipAble);
        SET_ACTIVE_GAMEOBJECT(IsSoldInShops(currItemIndex), ShopIcon);
        SET_ACTIVE_GAMEOBJECT(Tables.GET_ITEM_CHECK_LOCK(currItemIndex) != 0, LockIcon);
    }

    /// <summary>
    /// Whether the character can not use a thing. Where things change hands: whether an animal wears something, and so has to stay.
    /// </summary>
    /// <param name="canPetsBeUnfit">Whether a pet without a jewel counts like everything else.</param>
    bool IsUnfit(in ITEM_FACTOR item, bool canPetsBeUnfit)
    {
        if (currType is GRID_TYPE_TRADE or GRID_TYPE_MARKET)
        {
            var kind = KindOf(item.mIndex);
            if (kind == E_ITEM_TYPE.E_SOUL_ANIMAL) return IsSoulAnimalHasEquipment(item);
            if (kind == E_ITEM_TYPE.E_MYSTIC && (!canPetsBeUnfit || item.mSocketInfo[0] != 0)) return item.mSocketInfo[0] != 0;
        }
        return IsAvailableItem(item.mIndex);
    }

    void ShowEquipment(in ITEM_FACTOR item)
    {
        ShowImprovement(EnhanceLabel, item.mImprove * EHANCE_MULTIPLE_VALUE);
        ShowNeededLevel(item.mIndex);
    }

    void ShowNeededLevel(int itemIndex)
    {
        var level = LevelOf(itemIndex);
        SET_LABEL_FIXCOLOR(NeedLevelLabel, level <= S15_GAME_DEF.MAX_SEONG_LV
            ? VynStringTable.Get(10422, level)                       // "Lv. 45"
            : LevelAndRank(level));
        SET_ACTIVE_GAMEOBJECT(true, NeedLevelLabel);
    }

    /// <summary>Shows how many pieces there are, or how far an animal has grown. An animal's gear is improved as well.</summary>
    void ShowAmount(in ITEM_FACTOR item, int count)
    {
        const int soulAnimal = 8, pet = 10;                          // parts of the equipment
        if (IsValidSoulAnimalEquip(currItemIndex)) ShowImprovement(EnhanceLabel, Math.Max(GetSoulAnimalEquipImprove(currItemIndex), 0));
        var part = PartOf(currItemIndex);
        if (part == pet) ShowAmount(Growth(GetPetExpPer(item.mIndex, item.mExperience)), isGrowth: true);
        else if (part == soulAnimal) ShowAmount(Growth(item.Get_AnimalEXP()), isGrowth: true);
        else ShowAmount($"{count}", isGrowth: false);
    }

    void ShowAmount(string text, bool isGrowth)
    {
        SET_LABEL(AmountLabel, text, Color.White);
        if (AmountLabel.Exists()) AmountLabel.FontSize = isGrowth ? 16 : 20;
        SET_ACTIVE_GAMEOBJECT(!isGrowth || currItemIndex is < 2611 or > 2620, AmountLabel);        // those that are ridden no longer grow
    }

    public void SetActiveSelectSpr(bool isActive) => SET_ACTIVE_GAMEOBJECT(isActive, SelectIcon);

    public void SetActiveCheckerSpr(bool isActive) => SET_ACTIVE_GAMEOBJECT(isActive, CheckerIcon);

    public void SetEquipMentSpr(bool isActive) => SET_ACTIVE_GAMEOBJECT(isActive, EquipMentingLabel);
}
