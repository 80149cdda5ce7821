/*
 * Shows the jewel that the player touched with its icon, texts and a stack of sections, and passes
 * the wish to set it in on to the UIJewelManager above it. Initialize makes the sections once and
 * must run before OnSelect_Jewel, or there are none to show. OnSelect_Jewel keeps the jewel's
 * table index and bag slot in two fields, from which the checks, the sections and OnClick_Action
 * read them. The manager owns the chosen socket; without one the panel closes itself.
 */
using static Vantor.Game.GlobalEnumList;
using static Vantor.Game.ItemLook;
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>The jewel that the player touched, and the button that sets it in.</summary>
public sealed class UIJewelInfo : Component
{
    const int Sections = 7;

    public Sprite? itemIconSpr, itemGradeSpr;
    public Label? itemNameLb, itemTypeLb, itemGrade, itemOptionLb;
    public Button? actionBtn;
    public Label? actionLb;

    /// <summary>The text in the button's place under a jewel that has to be cut first.</summary>
    public SceneObject? TooRough;

    public Sprite? jewelSkillSpr;

    /// <summary>The parent of the description's sections, and what they are copied from.</summary>
    public SceneObject? ItemDataListRoot, ItemDataPreset;

    /// <summary>
    /// The place in this list is also the section number that SetData, ResetData and IsVisible get,
    /// and the order from top to bottom.
    /// </summary>
    readonly List<ItemInfoSlot> activeAbilities = [];
    int selectItemTableIndex, selectJewelInvenSlotIndex;

    UIJewelManager? jewelManager => field ??= Object.GetAbove<UIJewelManager>();

    public void Initialize()
    {
        Object.Hide();
        // A second call only hides the panel; without this check it would add seven more sections.
        if (activeAbilities.Count > 0 || ItemDataPreset is null) return;
        ItemDataPreset.Hide();
        for (var i = 0; i < Sections; i++)
        {
            var section = ItemDataPreset.Copy(ItemDataListRoot).Get<ItemInfoSlot>()!;
            section.SetData(i);
            activeAbilities.Add(section);
        }
    }

    public void OnSelect_Jewel(int tableIndex, int invenSlotIndex)
    {
        if (jewelManager is null || jewelManager.Get_SelectedJewelSlot() < 0)
        {
            OnClick_Close();
            return;
        }
        (selectItemTableIndex, selectJewelInvenSlotIndex) = (tableIndex, invenSlotIndex);
        ShowIcon(itemIconSpr, Tables.GetItemAtlas(tableIndex), Tables.GET_2D_DATA_NUMBERE_WITH_ITEM_DATA(tableIndex));
        if (itemGradeSpr.Exists()) itemGradeSpr.SpriteName = GET_ITEM_GRADE_BG(tableIndex);
        SET_LABEL_FIXCOLOR(itemNameLb, Tables.GET_NAME_WITH_ITEM_DATA(tableIndex));
        SET_LABEL_FIXCOLOR(itemGrade, GetItemGradeLocalMessage(tableIndex) + VynStringTable.Get(100304));
        SET_LABEL_FIXCOLOR(itemTypeLb, GetItemTypeLocalMessage(tableIndex));
        SET_LABEL_FIXCOLOR(itemOptionLb, Tables.GET_DESCRIPTION_WITH_ITEM_DATA(tableIndex, 10));
        SET_LABEL_FIXCOLOR(actionLb, VynStringTable.Get(10762));
        SET_ACTIVE_GAMEOBJECT(CanBeSet, actionBtn);
        SET_ACTIVE_GAMEOBJECT(IsRough(tableIndex), TooRough);
        ShowJewelSkill(jewelSkillSpr, tableIndex);
        ShowSections();
        Object.Show();
    }

    /// <summary>Whether a jewel must be cut before a socket takes it.</summary>
    public static bool IsRough(int jewel) => !Check_CanPetJewelEquipableItem(jewel) && Tables.GET_STEP_WITH_ITEM_DATA(jewel) == 0;

    /// <summary>
    /// An orb passes even where the socket is full, as JewelInstall lets it do for a pet; another
    /// jewel must be cut and needs a free socket.
    /// </summary>
    bool CanBeSet => Check_CanPetJewelEquipableItem(selectItemTableIndex) || !IsRough(selectItemTableIndex) && IsSocketFree;

    /// <summary>
    /// The range is tested first, so that -1, no socket chosen, gives false and is not used as an
    /// index.
    /// </summary>
    bool IsSocketFree =>
        jewelManager?.Get_SelectedJewelSlot() is >= 0 and < 5 and var socket && jewelManager.Get_SelectedItem().mSocketInfo[socket] == 0;

    void ShowSections()
    {
        var height = 0f;
        for (var i = 0; i < activeAbilities.Count; i++)
        {
            var section = activeAbilities[i];
            section.Object.IsActive = IsVisible(i);
            if (!section.Object.IsActive) continue;
            // A shown section starts where the one before it ended: with offsets of 40 and 60 they
            // lie at 0 and -40, and height ends at 100.
            section.Object.SetLocal(new(0, -height, 0), Quaternion.Identity, Vector3.One);
            section.ResetData(i, selectItemTableIndex, 0, 0, 0, 0, 0, 0, -1, sin3Option: true, socketInfo: null);
            height += section.DeltaOffset;
        }
        var view = ItemDataListRoot?.Parent;
        var isLong = view?.Get<Panel>() is { } panel && height >= panel.FinalClipRegion.W;
        foreach (var section in activeAbilities) SET_ENABLE_BOXCOLLIDER(isLong, section.Bcollider);              // it drags the list
        if (view?.Get<ScrollView>() is { IsRunning: true } scroll) scroll.Rewind();
    }

    /// <summary>
    /// By part alone, 2 to 10 and 15 have abilities, while 0, 1, 8 and all from 10 on have a
    /// description. So part 8 shows both, and part 9 has no description.
    /// </summary>
    bool IsVisible(int section) => section switch
    {
        ItemInfoSlot.Abilities => Check_Jewel(selectItemTableIndex) || Check_CanPetJewelEquipableItem(selectItemTableIndex)
            || PartOf(selectItemTableIndex) is >= 2 and <= 10 or 15,
        ItemInfoSlot.UseEffects => KindOf(selectItemTableIndex) == E_ITEM_TYPE.E_POTION,
        ItemInfoSlot.Descriptions => PartOf(selectItemTableIndex) is < 2 or 8 or > 9,
        _ => false,
    };

    public void OnClick_Action()
    {
        if (jewelManager is not { } sockets) return;
        var isPet = CHECK_CAN_PET_JEWEL_INSTALL(sockets.Get_SelectedItem().mIndex);
        if (!isPet && !IsSocketFree) return;
        S01_GLOBAL_OBJECT.Instance.Click();
        // The panel closes only if a request went out; after a refusal it stays open.
        if (sockets.JewelInstall(sockets.Get_SelectedJewelSlot(), selectJewelInvenSlotIndex)) OnClick_Close();
    }

    public void OnClick_Close()
    {
        jewelManager?.Set_CloseJewelInfo();
        Object.Hide();
    }
}
