/*
 * Runs the hatching window as a chain of click, question, request and answer. A click stores the
 * place and its state, and a confirmed question sends the request that fits this stored state. For
 * an open place the egg selection comes in between and calls back with the chosen egg. Nothing is
 * changed locally on confirming: the server's messages redraw the places, and an opened egg is
 * shown by an effect screen that reports back when it is done.
 */
using static Vantor.Game.ItemNumber;
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>
/// Ten cushions on which soul animals hatch. The player buys a place, lays an egg, waits, and opens it. Everything is drawn from what the
/// server has told.
/// </summary>
public sealed class UISoulAnimalTrainer : UIObj
{
    /// <summary>
    /// `OpensEgg` goes where a request otherwise carries an inventory slot; being negative, it
    /// cannot be mistaken for one.
    /// </summary>
    const int OpensEgg = -3, None = -1;

    public UISoulAnimalTapMenu? _tapMenu;
    public UISoulAnimalHatchingManager? _hatchingManager;
    public UISoulAnimalSelectionPop? _selectionPop;

    /// <summary>
    /// Loaded with the first opened egg and forgotten when the effect reports that it is done.
    /// </summary>
    UISoulAnimalEffect? _soulAnimalEffect;
    E_SOULANIMAL_SLOT_STATE _currSelectSlotState;
    int _currSelectSlotIndex = None, _currEggItemIndex = BrownEgg;

    static UIController? Controller => UIController.Instance;

    public override void Initialize(int depth)
    {
        _tapMenu?.Initialize();
        _hatchingManager?.Initialize();
        base.Initialize(depth);
    }

    protected override void Enabled()
    {
        Listen(BCMsgID.SERVER_R_OPEN_NEW_EGG_SLOT, refresh_OpenNewSlot);
        Listen(BCMsgID.SERVER_R_REFRESH_EGGINFO, refresh_EggInfo);
        Listen(BCMsgID.SERVER_R_OBTAIN_ANIMAL, refresh_OpenEgg);
        Listen(BCMsgID.SERVER_R_OBTAIN_ANIMAL_EXTRA, OnGetExtraItem);
    }

    public override void ActivateUI()
    {
        reset();
        setactivate(true);
        refresh_EggCount();
    }

    public override void DeActivateUI()
    {
        _selectionPop?.Hide();
        if (_soulAnimalEffect.Exists()) _soulAnimalEffect!.DeActivateUI();                 // it stands before the menu
        setactivate(false);
    }

    /// <summary>
    /// Forgets the chosen place but not the egg kind, which `SetEggItemIndex` sets anew before its
    /// question.
    /// </summary>
    void reset()
    {
        (_currSelectSlotState, _currSelectSlotIndex) = (E_SOULANIMAL_SLOT_STATE.NONE, None);
        _tapMenu?.Reset();
        _hatchingManager?.Reset();
    }

    /// <summary>
    /// The state is read once here, and confirming relies on that reading. Opening questions are
    /// numbered from 2: `BrownEgg` gives 2, the next item number 3. A finished place whose egg is
    /// outside the range asks nothing.
    /// </summary>
    public void OnClickAnimalSlot(int currSelectSlotIndex)
    {
        if (_hatchingManager is null) return;
        (_currSelectSlotState, _currSelectSlotIndex) = (_hatchingManager.GetCurrSelectSlotState(currSelectSlotIndex), currSelectSlotIndex);
        const int buySlot = 0, firstOpening = 2;
        switch (_currSelectSlotState)
        {
            case E_SOULANIMAL_SLOT_STATE.CAN_OPEN: Ask(buySlot, SOUL_ANIMAL_HATCHING_SLOT_BUY_GOLD_COST); break;
            case E_SOULANIMAL_SLOT_STATE.OPEN: _selectionPop?.Open(this); break;
            case E_SOULANIMAL_SLOT_STATE.HATCHING_COMPLETE
                when CurrentAvatar.Get_SoulAnimalHatchingEggIndex(currSelectSlotIndex) is >= BrownEgg and <= WhiteEgg and var egg:
                Ask(firstOpening + egg - BrownEgg, gold: 0);
                break;
        }
        // Only the manager is reset; the window's own `reset` would lose the choice that the open
        // question still needs.
        _hatchingManager.Reset();
    }

    void Ask(int question, int gold) => Controller?.SetActiveSoulAnimalTrainerPopup(question, gold, onConfirmCallback, onCancelCallback);

    /// <param name="kind">The egg's place among the three.</param>
    public void SetEggItemIndex(int kind)
    {
        const int hatching = 1;
        _currEggItemIndex = BrownEgg + kind;
        Ask(hatching, SOUL_ANIMAL_HATCHING_COST);
    }

    /// <summary>
    /// A failed check sends nothing, and the popup is closed either way.
    /// </summary>
    void onConfirmCallback()
    {
        Controller?.ClearPopup();
        switch (_currSelectSlotState)
        {
            case E_SOULANIMAL_SLOT_STATE.CAN_OPEN when check_CanBuySlot(): Network.T_EGG_INFO_SIZE(); break;
            // Here `egg` is the inventory slot where the egg lies, not its item number. It is
            // looked up only after the checks, and a negative result ends the matter without a
            // request.
            case E_SOULANIMAL_SLOT_STATE.OPEN when check_CanRegistEgg() && Get_InventoryInfoSlotIndex(_currEggItemIndex) is >= 0 and var egg:
                Network.T_USE_INVENTORY_ITEM(egg, _currSelectSlotIndex, -1);
                break;
            case E_SOULANIMAL_SLOT_STATE.HATCHING_COMPLETE:
                // Room for four things is required before the request goes out, whatever the egg
                // turns out to hold.
                const int mostFinds = 4;
                if (CheckEmptyInventorySlot(mostFinds)) Network.T_USE_INVENTORY_ITEM(OpensEgg, _currSelectSlotIndex, -1);
                else Global.SHOW_MESSAGE_1(100541);                          // the bag is too full
                break;
        }
    }

    void onCancelCallback()
    {
        reset();
        Controller?.ClearPopup();
    }

    /// <summary>
    /// Gold is checked first, so a player who lacks both gold and further places hears only about
    /// the gold. With ten places, a size of 9 passes and 10 is refused.
    /// </summary>
    static bool check_CanBuySlot()
    {
        if (!CurrentAvatar.Check_EnoughGold(SOUL_ANIMAL_HATCHING_SLOT_BUY_GOLD_COST)) return Refuse(11180);
        return CurrentAvatar.mEggInfoSize < CurrentAvatar.mEggInfo.GetLength(0) || Refuse(11181);        // there are no more places
    }

    bool check_CanRegistEgg()
    {
        if (!Check_HaveItem(_currEggItemIndex)) return Refuse(_currEggItemIndex switch { BrownEgg => 11182, GoldenEgg => 11183, _ => 12219 });
        if (CurrentAvatar.Get_SoulAnimalHatchingEggIndex(_currSelectSlotIndex) is 1 or 2) return Refuse(11184);
        return CurrentAvatar.Check_EnoughGold(SOUL_ANIMAL_HATCHING_COST)
            || Refuse(_currEggItemIndex switch { BrownEgg => 11185, GoldenEgg => 11186, _ => 12220 });
    }

    /// <summary>
    /// Returns false so that a check can show its message and fail in one expression.
    /// </summary>
    static bool Refuse([TextId] int reason)
    {
        Global.SHOW_MESSAGE_1(reason);
        return false;
    }

    // ---- answers ----

    void refresh_OpenNewSlot()
    {
        _hatchingManager?.Reset();
        Controller?.ClearPopup();
    }

    void refresh_EggInfo()
    {
        const float untilCounted = 0.2f;
        _hatchingManager?.Reset();
        // The places are redrawn at once, the egg counts only after the delay.
        CallAfter(untilCounted, refresh_EggCount);
    }

    static void refresh_EggCount() => BroadCastMessenger.Broadcast(BCMsgID.UI_REFRESH_AMOUNT_EGG);

    /// <summary>Shows what was in an egg. The server empties its place only after it has told that.</summary>
    void refresh_OpenEgg(ITEM_FACTOR animal)
    {
        // If the window was reset before the answer came, no place is chosen; egg number 0 is then
        // passed instead of looking up place -1.
        loadSoulAnimaEffectPrefab(animal, _currSelectSlotIndex == None ? 0 : CurrentAvatar.Get_SoulAnimalHatchingEggIndex(_currSelectSlotIndex));
        _hatchingManager?.Reset();
        Controller?.ClearPopup();
    }

    void loadSoulAnimaEffectPrefab(ITEM_FACTOR animal, int eggNumber)
    {
        if (!_soulAnimalEffect.Exists()) _soulAnimalEffect = UIController.Load<UISoulAnimalEffect>("UI_Pet_effect");
        if (_soulAnimalEffect is not { } shown) return;
        // An effect that still exists is used again, so it is cleared before the new find and egg
        // are set, and activated last.
        shown.Reset();
        if (animal.Check_ITEM_IS_SOUL_ANIMAL()) shown.Set_ObtainedSoulAnimal(animal);
        else shown.Set_ObtainedItem(animal);
        shown.SetEgg(eggNumber);
        shown.ActivateUI();
    }

    void OnGetExtraItem(ITEM_FACTOR item)
    {
        // An extra find is dropped unless the effect already exists, so it has to arrive after the
        // main one.
        if (_soulAnimalEffect.Exists()) _soulAnimalEffect!.AddExtraItem(item);
    }

    /// <param name="type">0: back to the eggs; else the player goes on elsewhere.</param>
    public void DoneUISoulAnimalHachingEffect(int type)
    {
        // Forgotten first, so that `DeActivateUI` below does not call back into the effect that is
        // reporting here.
        _soulAnimalEffect = null;
        reset();
        if (type == 0) return;
        UIInGame.Instance?.Mainmenu?.ClearMenuListIndex();
        DeActivateUI();
    }
}
