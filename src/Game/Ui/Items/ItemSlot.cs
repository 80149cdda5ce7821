/*
 * Draws one place of the character's equipment from the record of what is worn there. Each refresh
 * goes through reset, which stores the place's index, fetches the item and hands it to the icon,
 * labels, bar, mark, frame and sockets. The index has to be stored first, because the label and
 * the bar choose between pet, soul animal and other things by it, and clicks report it. The hunger
 * warning is also refreshed by a message.
 */
using static Vantor.Game.ItemLook;
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>One place of the character's equipment, and what it wears there.</summary>
public sealed class ItemSlot : Component
{
    const float SizeOfJewels = 0.7f;

    public Sprite? emptyItemSpr, SelectSpr, ItemSpr, ItemGradeSpr;
    public ProgressBar? ExpProgressBar;          // of pet and soul animal
    public Label? ItemLevelLabel, ItemEnhanceLabel;
    public Sprite? ShopIcon, CostumeCombineIcon;
    public SceneObject? hungryObj;               // warns that the soul animal starves, whatever place this is
    public SceneObject? jewelGrid;
    public Sprite?[] jewelsIcons = [], jewelSlots = [];

    int currSlotIndex;

    protected override void Enabled() => Listen(BCMsgID.UI_REFRESH_ANIMALINFO, Refresh_Hungry);

    public void Reset(int slotIndex) => reset(slotIndex);

    public void UpdateEquipmentSet(int slotIndex) => reset(slotIndex);

    void reset(int slotIndex)
    {
        currSlotIndex = slotIndex;
        var item = GET_SELECT_ITEM_FACTOR(slotIndex, isEquip: true);
        // A refresh drops the selection, so whoever refreshes the chosen place has to select it
        // again.
        DeSelectSlot();
        setItemSprData(item);
        Refresh_Hungry();
        ShowMark(CostumeCombineIcon, item);
        ShowGrade(ItemGradeSpr, item);
        // For the second weapon the bar is neither hidden nor set; it stays as it was.
        if (slotIndex != EquipSlot.SecondWeapon) setExperienceBar(item);
        ShowSockets(jewelGrid, jewelsIcons, jewelSlots, item.mIndex, item.mSocketInfo, SizeOfJewels);
    }

    /// <summary>
    /// Index 0 means an empty place. The old picture is then only hidden, not cleared, since the
    /// method returns before the icon is set.
    /// </summary>
    void setItemSprData(ITEM_FACTOR item)
    {
        var isTaken = item.mIndex != 0;
        SET_ACTIVE_GAMEOBJECT(isTaken, ItemSpr);
        SET_ACTIVE_GAMEOBJECT(!isTaken, emptyItemSpr);
        SET_ACTIVE_GAMEOBJECT(isTaken && IsSoldInShops(item.mIndex), ShopIcon);
        SET_ACTIVE_GAMEOBJECT(isTaken, ItemLevelLabel);
        ShowImprovement(ItemEnhanceLabel, isTaken ? item.mImprove * EHANCE_MULTIPLE_VALUE : 0);
        if (!isTaken) return;
        ShowIcon(ItemSpr, Tables.GetItemAtlas(item.mIndex), item);
        if (currSlotIndex is EquipSlot.Pet or EquipSlot.Animal) setPetEXP(item);
        else setItemLevel(item.mIndex);
    }

    /// <summary>
    /// A level equal to MAX_SEONG_LV is still written as a plain level; only those above it are
    /// written with a rank.
    /// </summary>
    void setItemLevel(int itemIndex)
    {
        var level = LevelOf(itemIndex);
        SET_LABEL_FIXCOLOR(ItemLevelLabel, level > S15_GAME_DEF.MAX_SEONG_LV
            ? LevelAndRank(level)
            : VynStringTable.Get(10180, level));
    }

    /// <summary>
    /// Growth takes the place of the level in the same label. It is cut, not rounded: 99.999 is
    /// shown as 99.99%.
    /// </summary>
    void setPetEXP(in ITEM_FACTOR animal)
    {
        var growth = currSlotIndex == EquipSlot.Animal ? animal.Get_AnimalEXP() : GetPetExpPer(animal.mIndex, animal.mExperience);
        SET_LABEL_FIXCOLOR(ItemLevelLabel, Growth(growth));
        SET_ACTIVE_GAMEOBJECT(animal.mIndex is < 2611 or > 2620, ItemLevelLabel);            // those that are ridden no longer grow
    }

    /// <summary>
    /// The growth is a percentage and the bar takes a fraction, hence the division by 100. Other
    /// things that are worn get an empty bar, not a hidden one.
    /// </summary>
    void setExperienceBar(in ITEM_FACTOR item)
    {
        SET_ACTIVE_GAMEOBJECT(item.mIndex > 0, ExpProgressBar);
        ExpProgressBar?.Value =
            currSlotIndex switch { EquipSlot.Animal => item.Get_AnimalEXP() / 100, EquipSlot.Pet => item.Get_PetEXP() / 100, _ => 0 };
    }

    /// <summary>
    /// Reads the soul animal's place and not currSlotIndex, so it gives the same answer in every
    /// slot. Without an animal the warning is hidden and hunger is not asked for.
    /// </summary>
    public void Refresh_Hungry()
    {
        var animal = GET_SELECT_ITEM_FACTOR(EquipSlot.Animal, isEquip: true);
        SET_ACTIVE_GAMEOBJECT(animal.mIndex > 0 && animal.Get_AnimalHungryParameter() < 1, hungryObj);
    }

    public void OnClickSlotItem() => UIController.Screen<UICharacterPanel>()?.SetSelectEquipSlot(currSlotIndex);

    public void SetSelectSlot(bool isActive) => SET_ACTIVE_GAMEOBJECT(isActive, SelectSpr);

    public void DeSelectSlot() => SetSelectSlot(false);

    public Atlas? GetSlectSlotAtlas() => ItemSpr?.Atlas;
}
