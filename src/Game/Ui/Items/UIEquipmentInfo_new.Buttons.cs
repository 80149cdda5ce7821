/*
 * Decides which buttons the detail panel offers for the thing it shows, and sends the messages
 * that a press begins. setBtnEnable passes the thing's part of the equipment to setTypeBtnAct,
 * which keeps it in currSelectBtnActionType; that field steers the layout and later the presses.
 * ArrangeUses serves things to use and animals, ArrangeImprovements the rest, and HideUnheard then
 * takes away buttons without a listener. The fields for the current item must be set before, as
 * most checks read them and not their parameters. The screen for a soul animal's gear enters
 * through setTypeBtnActByTypeInfo instead.
 */
using static Vantor.Game.GlobalEnumList;
using static Vantor.Game.ItemLook;
using static Vantor.Game.ItemNumber;
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>
/// The column of buttons: which there are for which thing, and what they begin. Improving itself is the business of other screens,
/// which hear of it.
/// </summary>
public sealed partial class UIEquipmentInfo_new
{
    // The buttons and their locks do not have the same order.
    public const int BTN_INDEX_ENHANCE = 0, BTN_INDEX_UPWARD = 1, BTN_INDEX_SMELT = 2;
    public const int BTN_INDEX_USE = 3, BTN_INDEX_DOWNGRADE = 4, BTN_INDEX_IMPROVE_RESET = 5;
    /// <summary>
    /// Use is button 3 but lock 5, and lowering is button 4 but lock 3. An index for one array must
    /// not be used for the other, which is why ShowButton and Place take both.
    /// </summary>
    public const int LOCK_INDEX_ENHANCE = 0, LOCK_INDEX_UPWARD = 1, LOCK_INDEX_SMELT = 2;
    public const int LOCK_INDEX_DOWNGRADE = 3, LOCK_INDEX_IMPROVE_RESET = 4, LOCK_INDEX_USE = 5;

    /// <summary>The texts on the buttons.</summary>
    public enum BtnText
    {
        /// <summary>
        /// The numbers are ids in the string table; they are cast to int and passed to SetCaption.
        /// </summary>
        Use = 100416, Enhance = 10497, Upward = 11378, Smelt = 100201, DownGrade = 11380, ImproveReset = 11381,
        PetFood = 10114, PetMerge = 12002, PetEquip = 100121,
    }

    const int UsedPart = 1, SoulAnimalPart = 8, PetPart = 10, OtherUsedPart = 16;            // parts of the equipment that have buttons of their own
    const int ButtonStep = 55;

    /// <summary>The places that the layout gave the buttons.</summary>
    Vector3[] placesOfButtons = [];

    /// <summary>
    /// Has to run before ArrangeImprovements moves a button for the first time; otherwise the moved
    /// places would be recorded as those of the layout, and ArrangeUses would restore the wrong
    /// ones. A label that is missing gets a zero vector, which keeps the indices in step with
    /// BtnsLabel.
    /// </summary>
    void setDefaultBtnSet()
    {
        placesOfButtons = Array.ConvertAll(BtnsLabel, static label => label?.Object.Parent?.LocalPosition ?? default);
        SetCaption(BTN_INDEX_ENHANCE, 100194);
        SetCaption(BTN_INDEX_UPWARD, 100200);
        SetCaption(BTN_INDEX_SMELT, 100201);
    }

    /// <summary>
    /// Only things that are worn, carried or of type 4 get buttons; for others the whole column is
    /// hidden. The panel is fitted in both cases, once the column is settled.
    /// </summary>
    public void setBtnEnable(int itemIndex)
    {
        const int oldBag = 4;
        if (BtnRoot is null) return;
        if (currType is Worn or Carried or oldBag) setTypeBtnAct(PartOf(itemIndex), itemIndex);
        else BtnRoot.Hide();
        Fit();
    }

    public void setTypeBtnAct(int itemEquiTypeInfo, int itemIndex)
    {
        // Stored before anything else, because check_UseButtonActive, HideUnheard and the handlers
        // of presses read it.
        currSelectBtnActionType = itemEquiTypeInfo;
        if (Is_OldSiegeCostumeItemIndex(itemIndex))
        {
            HideButtons();
            return;
        }
        // The position in this list is the button's index, so the order must follow the BTN_INDEX
        // constants. All captions are written anew because ArrangeUses may have changed some for
        // the thing before, such as feeding on the second button.
        ReadOnlySpan<BtnText> captions = [BtnText.Enhance, BtnText.Upward, BtnText.Smelt, BtnText.Use, BtnText.DownGrade, BtnText.ImproveReset];
        for (var i = 0; i < captions.Length; i++) SetCaption(i, (int)captions[i]);
        if (itemEquiTypeInfo is UsedPart or SoulAnimalPart or PetPart or OtherUsedPart) ArrangeUses(itemIndex);
        else ArrangeImprovements(itemIndex);
        // Comes last: it only hides, and a later Show would bring back a button that nobody hears.
        HideUnheard();
    }

    /// <summary>Hides buttons whose press nobody would hear: what most of them begin is up to the screen that shows the details.</summary>
    void HideUnheard()
    {
        // The same message can go out with different arguments: UI_CLICK_EHANCE_BUTTON carries
        // three ints for a soul animal's gear and none for other equipment. The check therefore
        // names the type of the listener, and has to change together with the broadcast.
        ReadOnlySpan<(int Button, bool IsHeard)> begins = currSelectBtnActionType switch
        {
            SoulAnimalPart =>
            [
                (BTN_INDEX_ENHANCE, Events.HasListeners<Action<int, int>>(BCMsgID.UI_SOUL_ANIMAL_EQUIP_OPEN)),
                (BTN_INDEX_UPWARD, Events.HasListeners(BCMsgID.UI_CLICK_USE_DESCRIPTION_ITEM)),
                (BTN_INDEX_SMELT, Events.HasListeners(BCMsgID.UI_SOUL_ANIMAL_MERGE)),
            ],
            PetPart =>
            [
                (BTN_INDEX_ENHANCE, UICharacterPanel.CanSetJewels),
                (BTN_INDEX_UPWARD, Events.HasListeners(BCMsgID.UI_SOUL_ANIMAL_MERGE)),
                (BTN_INDEX_USE, Events.HasListeners(BCMsgID.UI_SOUL_ANIMAL_MERGE)),
            ],
            UsedPart or OtherUsedPart when !IsValidSoulAnimalEquipByType(currItemType) => [(BTN_INDEX_USE, HasUse(currItemIndex))],
            var _ when IsValidSoulAnimalEquipByType(currItemType) =>
                [(BTN_INDEX_ENHANCE, Events.HasListeners<Action<int, int, int>>(BCMsgID.UI_CLICK_EHANCE_BUTTON))],
            _ =>
            [
                (BTN_INDEX_ENHANCE, Events.HasListeners<Action>(BCMsgID.UI_CLICK_EHANCE_BUTTON)),
                (BTN_INDEX_UPWARD, Events.HasListeners<Action>(BCMsgID.UI_CLICK_UPDOWN_BUTTON)),
                (BTN_INDEX_SMELT, Events.HasListeners(BCMsgID.UI_CLICK_MELT_BUTTON)),
                (BTN_INDEX_DOWNGRADE, Events.HasListeners(BCMsgID.UI_CLICK_DOWN_GRADE_BUTTON)),
                (BTN_INDEX_IMPROVE_RESET, Events.HasListeners(BCMsgID.UI_CLICK_RESET_IMPROVE)),
            ],
        };
        foreach (var (button, isHeard) in begins)
            if (!isHeard) ButtonOf(button)?.Hide();
    }

    /// <summary>Shows the buttons of things to use, and of animals. They stand where the layout put them.</summary>
    void ArrangeUses(int itemIndex)
    {
        // Gear of a soul animal is offered without asking check_UseButtonActive. If nothing is
        // offered, switching off the root is enough and the single buttons are left alone.
        var isGear = IsValidSoulAnimalEquipByType(currItemType);
        var isOffered = isGear || check_UseButtonActive();
        BtnRoot?.IsActive = isOffered;
        if (!isOffered) return;
        HideButtons();
        // Undoes the shifts that ArrangeImprovements made for an earlier thing, as both ways share
        // the same buttons.
        for (var i = 0; i < placesOfButtons.Length; i++) ButtonOf(i)?.LocalPosition = placesOfButtons[i];
        if (isGear)
        {
            // Gear has only this button here; it stays visible with a lock when the piece cannot
            // be improved.
            ShowButton(BTN_INDEX_ENHANCE, LOCK_INDEX_ENHANCE, !IsEnhanceableAnimalEquip(itemIndex));
            return;
        }
        var (isWorn, animal) = (currType == Worn, GET_CURRENT_ITEMFACTOR());
        var isPetWithJewel = currSelectBtnActionType == PetPart && CHECK_CAN_PET_JEWEL_INSTALL(itemIndex);
        // Opening jewels or gear is offered only while the animal is worn, and for a pet only if
        // it can take a jewel.
        if (isWorn && (isPetWithJewel || currSelectBtnActionType == SoulAnimalPart))
        {
            SetCaption(BTN_INDEX_ENHANCE, (int)BtnText.PetEquip);
            ShowButton(BTN_INDEX_ENHANCE, LOCK_INDEX_ENHANCE, isLocked: false);
        }
        switch (currSelectBtnActionType)
        {
            case SoulAnimalPart when isWorn:
                SetCaption(BTN_INDEX_UPWARD, (int)BtnText.PetFood);
                ShowButton(BTN_INDEX_UPWARD, LOCK_INDEX_UPWARD, isLocked: false);
                // Feeding, set up just before, does not depend on this: a soul animal past the
                // last growing index, or with that content closed, keeps the feeding button and
                // only loses merging.
                if (itemIndex > LastGrowingAnimal || !IsOpen(S14_CONTENTS_KEY.CONTENTS_KEY_302)) break;
                SetCaption(BTN_INDEX_SMELT, (int)BtnText.PetMerge);
                if (animal.Get_AnimalEXP() < Feeding.MostGrowth) ShowButton(BTN_INDEX_SMELT, LOCK_INDEX_SMELT, isLocked: false);
                else Lock(LOCK_INDEX_SMELT, true);
                break;
            // A pet with a jewel merges through the second button and one without through the use
            // button. At MostGrowth neither is shown.
            case PetPart when isPetWithJewel && isWorn && animal.Get_PetEXP() < Feeding.MostGrowth:
                SetCaption(BTN_INDEX_UPWARD, (int)BtnText.PetMerge);
                ShowButton(BTN_INDEX_UPWARD, LOCK_INDEX_UPWARD, isLocked: false);
                break;
            // Shares its body with carried things to use; the caption that is set after the switch
            // turns the button into merging for a pet.
            case PetPart when !isPetWithJewel && isWorn && animal.Get_PetEXP() < Feeding.MostGrowth:
            case UsedPart or OtherUsedPart when currType == Carried:
                ButtonOf(BTN_INDEX_USE)?.Show();
                break;
        }
        var isJewel = Check_JewelType(currItemType);
        // Runs for every kind, so it also clears the lock that a jewel shown before may have left
        // on the use button.
        Lock(LOCK_INDEX_USE, isJewel && !Check_HaveItem(1052, 1053));                                // a hammer melts it
        SetCaption(BTN_INDEX_USE, isJewel ? 10495 : currSelectBtnActionType == PetPart ? (int)BtnText.PetMerge : (int)BtnText.Use);
    }

    /// <summary>
    /// Shows the buttons of equipment. A button that this part of the game lacks for now leaves its place free, one that the thing lacks does not.
    /// </summary>
    void ArrangeImprovements(int itemIndex)
    {
        var item = GET_CURRENT_ITEMFACTOR();
        // Goes through the children of the root and not BtnsLabel, so a child without a label is
        // hidden too.
        foreach (var button in BtnRoot?.Children ?? []) button.Hide();
        var hasSuper = IsOpen(S14_CONTENTS_KEY.CONTENTS_KEY_306);
        var hasMelting = IsOpen(S14_CONTENTS_KEY.CONTENTS_KEY_1000);
        var hasLowering = IsOpen(S14_CONTENTS_KEY.CONTENTS_KEY_1001);
        var (isSafe, hasEvent) = (item.Get_LeftSafeImproveCount() > 0, item.IsSuperImproveEventApply());
        // Counts the places taken from the top. A button whose content is closed still takes one:
        // with melting closed, the second and third places stay empty and lowering stands in the
        // fourth. A thing without a next stage never calls Place for it, so melting moves up to
        // the second.
        var place = 0;

        if (Tables.GET_CHECK_IMPROVE_WITH_ITEM_DATA(itemIndex) is 0 or 2)
        {
            setSuperImprove(ref item);
            // While the super improvements are closed, a thing that has reached
            // SUPER_IMPROVE_VALUE loses the button but not its place.
            var isAtEnd = !hasSuper && currImprove >= SUPER_IMPROVE_VALUE;
            // Locked in three cases: at that end, at the most its kind allows, or when no safe
            // improvements are left and no event is running. Because && binds before ||, an event
            // lifts only the last of them.
            Place(BTN_INDEX_ENHANCE, LOCK_INDEX_ENHANCE, isAtEnd || currImprove >= MostImprove(itemIndex) || !isSafe && !hasEvent, !isAtEnd);
        }

        // 1 and above is the index of the next stage, -1 shows the button locked for good, and
        // other values give no button. Testing -1 first keeps it from being looked up as an item.
        var next = Tables.GET_UPGRADE_NEXT_INDEX_WITH_ITEM_DATA(itemIndex);
        if (next is >= 1 or -1)
            Place(BTN_INDEX_UPWARD, LOCK_INDEX_UPWARD, next == -1 || CurrentAvatar.mLevel < Tables.GET_UPGRADE_LEVEL_WITH_ITEM_DATA(next),
                hasMelting);

        // The value 2 shows the button but always locks it; 0 and 3 leave the lock to
        // IsPossibleMelt and the present melt.
        var melt = Tables.GET_CHECK_MELT_WITH_ITEM_DATA(itemIndex);
        if (melt is 0 or 2 or 3)
            Place(BTN_INDEX_SMELT, LOCK_INDEX_SMELT, melt == 2 || !IsPossibleMelt(itemIndex, currMelt), hasMelting);

        if (Tables.GET_DOWNGRADE_NEXT_INDEX_WITH_ITEM_DATA(itemIndex) > 0 && Get_DownGradePosibleIndex(itemIndex))
            Place(BTN_INDEX_DOWNGRADE, LOCK_INDEX_DOWNGRADE, !Check_HaveDownGradeItem(), hasLowering);
        else Lock(LOCK_INDEX_DOWNGRADE, true);

        var isSin = Get_SinLevelState(itemIndex) is 3 or 4;
        // Costumes never get this button. Others need a super improvement, and it is unlocked only
        // with the reset item in hand, no safe improvements left and no waiting time. For sin
        // levels 3 and 4 a running event locks it as well.
        if (!item.Check_IsCostume() && IsSuperImproved(itemIndex, currImprove))
        {
            var canReset = Check_HaveImproveResetItem() && !isSafe && !(isSin && hasEvent) && Get_ImproveResetTime(item) <= 0;
            Place(BTN_INDEX_IMPROVE_RESET, LOCK_INDEX_IMPROVE_RESET, !canReset, hasSuper);
        }
        else Lock(LOCK_INDEX_IMPROVE_RESET, true);
        BtnRoot?.Show();

        // The place is counted even if the button is closed or missing, and the lock is set both
        // ways, so nothing remains from the thing before.
        void Place(int button, int lockIndex, bool isLocked, bool isOpen)
        {
            if (ButtonOf(button) is { } placed) setButtonInterval(placed, place);
            Lock(lockIndex, isLocked);
            ButtonOf(button)?.IsActive = isOpen;
            place++;
        }
    }

    /// <summary>Whether a part of the game is open for now.</summary>
    static bool IsOpen(int content) => Tables.GET_CONTENTS_ACTIVE_DATA(content);

    /// <summary>The improvement at which a thing can get no better.</summary>
    int MostImprove(int itemIndex) =>
        currItemType == (int)E_ITEM_TYPE.E_COSTUME ? MAX_LIMIT_IMPROVE_COSTUME
            : Tables.GET_STEP_WITH_ITEM_DATA(itemIndex) is 3 or 4 ? MAX_LIMIT_IMPROVE_3SIN_SET
            : MAX_LIMIT_IMPROVE;

    /// <summary>
    /// Only the height changes: an activeCount of 2 puts the button at -110, two steps below the
    /// first.
    /// </summary>
    public static void setButtonInterval(SceneObject button, int activeCount) =>
        button.LocalPosition = button.LocalPosition with { Y = -ButtonStep * activeCount };

    /// <summary>Whether a thing has anything to press at all.</summary>
    public bool check_UseButtonActive()
    {
        // The refusals stand first because later rules would allow some of the same things.
        if (currItemIndex == Reliquary) return false;
        // Above MAX_GAP_LV the pills 1119, 1148 and 1149 are refused, up to and including it 1150
        // to 1153. IsUsable lists all of them, so this test has to come before it.
        var isForOtherRank = CurrentAvatar.mLevel > S15_GAME_DEF.MAX_GAP_LV
            ? currItemIndex is 1119 or 1148 or 1149 : currItemIndex is >= 1150 and <= 1153;          // pills that help to learn
        if (isForOtherRank) return false;
        var kind = (E_ITEM_TYPE)currItemType;
        if (kind == E_ITEM_TYPE.E_PACKAGE || currSelectBtnActionType == SoulAnimalPart) return true;
        // If this fails, the pet is not refused yet; it goes on to the rules for its kind and
        // index.
        if (currSelectBtnActionType == PetPart && currType == Worn && IsOpen(S14_CONTENTS_KEY.CONTENTS_KEY_301)) return true;
        // Settles the matter for jewels: those at MELT_JEWEL_STEP_7 or above get no button, and
        // the rules below are not reached.
        if (Check_JewelType(currItemType)) return Tables.GET_STEP_WITH_ITEM_DATA(currItemIndex) < MELT_JEWEL_STEP_7;
        // Gear counts only while the panel for it is running. Kinds without a rule of their own
        // are usable if they are a recipe or their number is in IsUsable.
        return kind switch
        {
            >= E_ITEM_TYPE.E_40_SOUL_ANIMAL_HELMET and <= E_ITEM_TYPE.E_42_SOUL_ANIMAL_GLOVE => AnimalEquipPanel is { IsRunning: true },
            E_ITEM_TYPE.E_GACHA => !IsEgg(currItemIndex),                            // eggs hatch elsewhere
            E_ITEM_TYPE.E_SKILL_BOOK or >= E_ITEM_TYPE.E_PASSIVE_CREATE_ITEM and <= E_ITEM_TYPE.E_DRINK_ITEM => true,
            _ => Tables.mRECIPE_INFO.Has(currItemIndex) || IsUsable(currItemIndex),
        };
    }

    /// <summary>
    /// Reached only for kinds that have no rule in check_UseButtonActive, so a number added here
    /// has no effect on a jewel, for example.
    /// </summary>
    static bool IsUsable(int itemIndex) => itemIndex is >= FirstElixir and <= LastElixir or VagabondsWrit or GuildCall or NewLooks or NewName
        or 101 or 1028 or 1029 or 1038 or 1039 or 1044 or 1046 or 1047 or 1104                       // pills and talismans
        or >= 1118 and <= 1121 or >= 1123 and <= 1126 or 1130 or 1131 or >= 1148 and <= 1153
        || IsCastleBanner(itemIndex) || IsForSiege(itemIndex) || Is_SiegeCostumeItemIndex(itemIndex) || IsDemonSeal(itemIndex)
        || BoxNumber.IsToOpen(itemIndex);

    /// <summary>Shows the buttons for the gear of a soul animal, on the screen where the animal wears it.</summary>
    public void setTypeBtnActByTypeInfo(int itemIndex)
    {
        // All buttons are hidden first, since the call below shows only two of them and is skipped
        // for things that are not gear. currSelectBtnActionType is not set on this way; it keeps
        // its value.
        HideButtons();
        BtnRoot?.IsActive = IsValidSoulAnimalEquipByType(currItemType) && setTypeBtnActByTypeInfo_AnimalEquip(itemIndex);
    }

    public bool setTypeBtnActByTypeInfo_AnimalEquip(int itemIndex)
    {
        if (!check_UseButtonActive()) return false;
        SetCaption(BTN_INDEX_ENHANCE, (int)BtnText.Enhance);
        ShowButton(BTN_INDEX_ENHANCE, LOCK_INDEX_ENHANCE, !IsEnhanceableAnimalEquip(itemIndex));
        // One button serves both directions, and currType tells which: whether the piece is shown
        // from the equipment or from elsewhere.
        SetCaption(BTN_INDEX_UPWARD, currType == UISoulAnimalEquipPanel.TYPE_EQUIPMENT ? 11372 : 10762);     // take off, put on
        // The lock falls at equality: a piece of level 50 is locked for a character of level 49
        // and open at 50.
        ShowButton(BTN_INDEX_UPWARD, LOCK_INDEX_UPWARD, CurrentAvatar.mLevel < LevelOf(itemIndex));
        return true;
    }

    /// <summary>
    /// The button is the parent of its label. An index outside the array or a missing label gives
    /// null, which callers pass over, so a layout may lack buttons.
    /// </summary>
    SceneObject? ButtonOf(int index) => BtnsLabel.ElementAtOrDefault(index)?.Object.Parent;

    void SetCaption(int button, [TextId] int text) => SET_LABEL_FIXCOLOR(BtnsLabel.ElementAtOrDefault(button), VynStringTable.Get(text));

    void ShowButton(int button, int lockIndex, bool isLocked)
    {
        ButtonOf(button)?.Show();
        Lock(lockIndex, isLocked);
    }

    /// <summary>
    /// Hides the buttons only; their locks keep their state until ShowButton, Place or Lock sets
    /// them again.
    /// </summary>
    void HideButtons()
    {
        for (var i = 0; i < BtnsLabel.Length; i++) ButtonOf(i)?.Hide();
    }

    /// <summary>
    /// The visible lock is itself the state, with no flag beside it. IsLocked reads it back, so a
    /// lock that the layout lacks counts as open.
    /// </summary>
    void Lock(int index, bool isLocked) => SET_ACTIVE_GAMEOBJECT(isLocked, BtnLock.ElementAtOrDefault(index));

    bool IsLocked(int index) => BtnLock.ElementAtOrDefault(index) is { IsActive: true };

    public void Set_AllBtnLcokState(bool active)
    {
        for (var i = 0; i < BtnLock.Length; i++) Lock(i, active);
    }

    // ---- presses ----

    public void OnClickBtn_Ehance()
    {
        // A locked button stays visible and can be pressed, so the press has to be refused here.
        if (IsLocked(LOCK_INDEX_ENHANCE)) return;
        switch (currSelectBtnActionType)
        {
            // currSelectBtnActionType may hold one of the gear panel's types instead of a part.
            // The test by item type catches gear whose action type is a part, before the cases for
            // pets and animals.
            case UISoulAnimalEquipPanel.TYPE_EQUIPMENT or UISoulAnimalEquipPanel.TYPE_INVENTORY:
            case var _ when IsValidSoulAnimalEquipByType(currItemType):
                // The panel closes before the message goes out, and the arguments are read only
                // afterwards, so this relies on setActivate leaving those fields as they are. Only
                // the default case sends its message without closing.
                OnClickExit();
                BroadCastMessenger<int, int, int>.Broadcast(
                    BCMsgID.UI_CLICK_EHANCE_BUTTON, currSelectBtnActionType, currItemInvenSlotIndex, currItemIndex);
                break;
            case PetPart:
                OnClickExit();
                Window?.OnClick_Jewel(true, 0);
                break;
            case SoulAnimalPart:
                OnClickExit();
                BroadCastMessenger<int, int>.Broadcast(BCMsgID.UI_SOUL_ANIMAL_EQUIP_OPEN, currItemInvenSlotIndex, currItemIndex);
                break;
            default:
                BroadCastMessenger.Broadcast(BCMsgID.UI_CLICK_EHANCE_BUTTON);
                break;
        }
    }

    public void OnClickBtn_Upward()
    {
        if (IsLocked(LOCK_INDEX_UPWARD)) return;
        if (currSelectBtnActionType == SoulAnimalPart) OfferFood();
        else if (currSelectBtnActionType == UISoulAnimalEquipPanel.TYPE_EQUIPMENT)
            BroadCastMessenger<int, int, int>.Broadcast(BCMsgID.UI_CLICK_UPDOWN_BUTTON, currSelectBtnActionType, -1, currItemIndex);
        else if (currSelectBtnActionType == UISoulAnimalEquipPanel.TYPE_INVENTORY)
            BroadCastMessenger<int, int, int>.Broadcast(
                BCMsgID.UI_CLICK_UPDOWN_BUTTON, currSelectBtnActionType, currItemInvenSlotIndex, currItemIndex);
        else BroadCastMessenger.Broadcast(BCMsgID.UI_CLICK_UPDOWN_BUTTON);
    }

    /// <summary>Asks whether the soul animal is to be fed.</summary>
    void OfferFood()
    {
        // Looks at the animal that is worn, not at the thing shown. The checks run in order and
        // only the first that fails gives a message. Nothing is fed here: possibleToUseItemAction
        // goes along with the question for its listener to call.
        var animal = GET_SELECT_ITEM_FACTOR(EquipSlot.Animal, isEquip: true);
        if (!Check_HaveItem(1145, 1146)) S01_GLOBAL_OBJECT.Instance.SHOW_MESSAGE_1(10463);           // no hay
        else if (animal.mIndex < 1) S01_GLOBAL_OBJECT.Instance.SHOW_MESSAGE_1(10464);                // no animal
        else if (animal.mImproveSafeDate >= SOUL_ANIMAL_MAX_HUNGRY) S01_GLOBAL_OBJECT.Instance.SHOW_MESSAGE_1(10465);        // it is full
        else BroadCastMessenger<string, string, Action, string>.Broadcast(BCMsgID.UI_CLICK_USE_DESCRIPTION_ITEM,
            VynStringTable.Get(10466), VynStringTable.Get(10467), possibleToUseItemAction, VynStringTable.Get(10468));
    }

    public void OnCLickBtn_Smelt()
    {
        if (currSelectBtnActionType == SoulAnimalPart) BroadCastMessenger.Broadcast(BCMsgID.UI_SOUL_ANIMAL_MERGE);
        else BroadCastMessenger<int>.Broadcast(BCMsgID.UI_CLICK_MELT_BUTTON, currItemInvenSlotIndex);
    }

    public void OnClickBtn_DownGrade() => BroadCastMessenger.Broadcast(BCMsgID.UI_CLICK_DOWN_GRADE_BUTTON);

    public void OnClickBtn_ResetImprove() => BroadCastMessenger.Broadcast(BCMsgID.UI_CLICK_RESET_IMPROVE);

    /// <summary>
    /// The panel is hidden first, so the callback and the listeners run after setActivate(false).
    /// </summary>
    public void OnClickExit()
    {
        setActivate(false);
        mCallbackClosed?.Invoke();
        BroadCastMessenger<int>.Broadcast(BCMsgID.UI_INVEN_ITEM_EXIT, currType);
    }

    /// <summary>Called when an event for improvements began or ended.</summary>
    public void SuperImproveEvent()
    {
        // A negative type means that there is nothing to refresh. Otherwise the improvement is
        // brought up to date before the buttons, whose locks depend on whether an event is
        // running.
        if (currType < 0) return;
        if (currType is Worn or Carried && Get_SlotIndex() is >= 0 and var slot) setSuperImprove(slot);
        if (currItemIndex >= 0) setBtnEnable(currItemIndex);
    }

    /// <summary>Shows the same thing again, after it changed.</summary>
    public void ReSelectItem() => SetActivate(true, currType, currEquipInfoSlotIndex, currItemInvenSlotIndex, ItemIconSpr?.Atlas, false);
}
