/*
 * Leads the player through combining two costumes, with _currCombineStep as the state that decides
 * what a touch may do. SetSelectItem remembers a touched costume, Register puts it in a place, and
 * TurnTo sets step, button and preview together. OnClickCostumeCombineGo sends the request;
 * UpdateCostumeDataInfo then shows the new costume, and OnAnswered ends the wait. The costume has
 * to come before the answer, because it is ignored once isAwaiting is false. Step moves on when an
 * animation has run out, and Restart brings everything back to the start.
 */
using static Vantor.Game.ItemLook;
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>
/// Makes one costume of two: the material is gone, and the main one takes over the kinds of options that it had. The player sees the options
/// beforehand, and with their values when it is done.
/// </summary>
public sealed partial class UICostumeCombine : UIObj
{
    // Steps of the work, as _currCombineStep has them.
    const int NoMain = 1, NoMaterial = 2, Ready = 3, Asked = 4, Shining = 5, Shown = 6, Fading = 7, Done = 8;

    /// <summary>
    /// Main and Material index the registered entries, the cells and the sprites alike. Result is
    /// only a third frame in _costumeSprBg and has no entry of its own.
    /// </summary>
    const int Main = 0, Material = 1, Result = 2, ChosenCostume = 12;
    const string Shine = "Costume_recipe_ani", Fade = "Costume_recipe_ani01";

    public ClipPlayer? _effectAnim;
    public SceneObject?[] _effectParticles = [];
    public Label? _combineCostLabel;
    public Sprite? _combineBtnSpr;
    public BoxCollider? _combineBtnCollider;
    public UICostumeCombineScrollView? _scrollView;
    public UICostumeInfoPopup? _detailInfoPopup;

    /// <summary>The cells of the main costume and the material.</summary>
    public UIInvenItem?[] _costumeSlotItem = [];

    public Sprite?[] _costumeSprBg = [], _costumeSprIcon = [];

    /// <summary>The sprite that takes all touches while the result is shown.</summary>
    public Sprite? _blockBG;

    public Label?[] _beforCostumeOptionLabels = [], _beforCostumeOptionValues = [];
    public Label?[] _resultCostumeOptionLabels = [], _resultCostumeOptionValues = [];
    public Sprite?[] _resultCostumeOptionArrowSpr = [];

    /// <summary>
    /// -1 means that nothing is chosen. The step is 0 until the first Restart, which the button
    /// treats like NoMain.
    /// </summary>
    int _currSelectCostumeItemIndex = -1, _currSelectCostumeInvenInfoIndex = -1, _currCombineStep;
    /// <summary>
    /// Counts from the start of the shining or the fading, and so is set back to 0 whenever one of
    /// them begins.
    /// </summary>
    float _animDelayT;

    /// <summary>Whether the server was asked, and its answer has not ended.</summary>
    bool isAwaiting;

    /// <summary>
    /// The two entries stay the same objects and are changed in place. A slot below 0 marks an
    /// empty one; slot 0 is a real place in the bag.
    /// </summary>
    readonly tempInvenItemData[] _registerdCombineItemInfoIndexs = [new(), new()];

    public override void Initialize(int depth)
    {
        SET_LABEL_FIXCOLOR(_combineCostLabel, Format.Text("{0:n0}", COSTUME_COMBINE_COST));
        _scrollView?.Initialize();
        _detailInfoPopup?.Initialize();
        // The clips are added under the names by which Play and LengthOf ask for them later. One
        // that cannot be loaded is left out.
        foreach (var clip in (ReadOnlySpan<string>)[Shine, Fade])
            if (_effectAnim.Exists() && AssetLoad.LoadCostumeCombineAnimation(clip) is { } loaded) _effectAnim.Add(loaded, clip);
        base.Initialize(depth);
    }

    protected override void Enabled() => Listen(BCMsgID.UI_USE_INVEN_ITEM, OnAnswered);

    public override void ActivateUI()
    {
        setactivate(true);
        // Each opening starts with empty places and a fresh list, as closing only hides the window
        // and leaves the choice standing.
        Restart();
    }

    public override void DeActivateUI() => setactivate(false);

    // ---- choosing the pair ----

    /// <summary>Called when a costume of the list was touched.</summary>
    public void SetSelectItem(int currSelectScrollviewItemIndex, int currSelectItemIndex, int currSelectItemInvenInfoIndex)
    {
        (_currSelectCostumeItemIndex, _currSelectCostumeInvenInfoIndex) = (currSelectItemIndex, currSelectItemInvenInfoIndex);
        // The choice is stored before this test, so a touch without a costume also wipes the
        // former one, and Register then does nothing.
        if (currSelectItemIndex < 0 || currSelectItemInvenInfoIndex < 0) return;
        _scrollView?.OnCurrSelectItem(currSelectScrollviewItemIndex);
        _detailInfoPopup?.SetActive(true, type: 10, slotIndex: -1, currSelectItemInvenInfoIndex, Tables.GetItemAtlas(currSelectItemIndex),
            isSubWeapon: false);
    }

    public void SetRegisterMainCostumeItemData() => Register(Main);

    public void SetRegisterMaterialCostumeItemData() => Register(Material);

    void Register(int place)
    {
        var (item, slot) = (_currSelectCostumeItemIndex, _currSelectCostumeInvenInfoIndex);
        if (item < 0 || slot < 0) return;
        // Compares slots, not items: two costumes of the same kind in different slots may be
        // paired, but one costume cannot fill both places, nor be put in its own place again.
        if (Array.Exists(_registerdCombineItemInfoIndexs, entry => entry.inventoryInfoIndex == slot))
        {
            Global.SHOW_MESSAGE_1(100582);                                   // it lies there already
            return;
        }
        Global.Click();
        var entry = _registerdCombineItemInfoIndexs[place];
        // Takes the check mark from the costume that lay here before. This has to come before the
        // entry is overwritten, because Mark finds the row by the entry's old values.
        Mark(entry, isChosen: false);
        (entry.inventoryInfoIndex, entry.inventoryInfoItemIndex) = (slot, item);
        // AreAlike reads the costumes through the entries, so the new one is written first and
        // taken out again if the pair is refused. The costume that it replaced does not come back.
        if (isPossibleToCombine && AreAlike)
        {
            Clear(place);
            TurnTo(place == Main ? NoMain : NoMaterial, isLive: false);
            Global.SHOW_MESSAGE_1(100584);                                   // the same kinds of options
            return;
        }
        // The first empty place decides the step. If the material is put in first, the step is
        // still NoMain; the main costume then makes it Ready and brings up the preview.
        TurnTo(IsEmpty(Main) ? NoMain : IsEmpty(Material) ? NoMaterial : Ready, isLive: isPossibleToCombine);
        Mark(entry, isChosen: true);
        ShowChosen(place);
        _detailInfoPopup?.Reset();
    }

    void ShowChosen(int place)
    {
        var entry = _registerdCombineItemInfoIndexs[place];
        var costume = CostumeAt(place);
        var atlas = Tables.GetItemAtlas(costume.mIndex);
        _costumeSlotItem.ElementAtOrDefault(place)?.SetCostumeCombineItemData(place, costume.mIndex, ChosenCostume, entry.inventoryInfoIndex, atlas);
        SET_ACTIVE_GAMEOBJECT(true, _costumeSlotItem.ElementAtOrDefault(place));
        // The number of options picks the frame, and a negative count is raised to 0.
        setCostumeBgSpr(place, Math.Max(Tables.GET_MAX_COSTUME_OptionCount(costume.mIndex, costume.mExperience, costume.mImproveSafeDate), 0));
        ShowIcon(_costumeSprIcon.ElementAtOrDefault(place), atlas, costume);
        SET_ACTIVE_GAMEOBJECT(true, _costumeSprIcon.ElementAtOrDefault(place));
        if (place == Main) setCostumeOptionLabels(OptionRows.Before, costume, TypesOf(costume));
    }

    /// <summary>Takes a costume out of its place.</summary>
    public void SetClearSelectItem(int costumeItemSlotIndex)
    {
        // From Shining on the entries are empty and the places belong to the result, so nothing
        // can be taken out any more.
        if (costumeItemSlotIndex is not (Main or Material) || _currCombineStep > Asked || IsEmpty(costumeItemSlotIndex)) return;
        // Has to come before Clear, which wipes the item and slot that Mark searches for.
        Mark(_registerdCombineItemInfoIndexs[costumeItemSlotIndex], isChosen: false);
        Clear(costumeItemSlotIndex);
        if (IsEmpty(Main) && IsEmpty(Material)) Restart();
    }

    void Clear(int place)
    {
        SET_ACTIVE_GAMEOBJECT(false, _costumeSlotItem.ElementAtOrDefault(place));
        SET_ACTIVE_GAMEOBJECT(false, _costumeSprIcon.ElementAtOrDefault(place));
        setCostumeBgSpr(place, 1);
        if (place == Main) HideOptions(_beforCostumeOptionLabels, _beforCostumeOptionValues, []);
        // The preview needs both costumes, so it goes whichever of them is taken out. The main
        // one's own rows go only with the main one.
        HideOptions(_resultCostumeOptionLabels, _resultCostumeOptionValues, _resultCostumeOptionArrowSpr);
        Empty(_registerdCombineItemInfoIndexs[place]);
    }

    /// <summary>
    /// Looks into the bag slot at the time of the call, so it gives what lies there now. Call it
    /// only for a place that is filled.
    /// </summary>
    ITEM_FACTOR CostumeAt(int place) => GET_SELECT_ITEM_FACTOR(_registerdCombineItemInfoIndexs[place].inventoryInfoIndex, isEquip: false);

    bool IsEmpty(int place) => _registerdCombineItemInfoIndexs[place].inventoryInfoIndex < 0;

    bool isPossibleToCombine => !IsEmpty(Main) && !IsEmpty(Material);

    bool AreAlike
    {
        get
        {
            // Needs both places filled; Register tests isPossibleToCombine first for that reason.
            var (main, material) = (CostumeAt(Main), CostumeAt(Material));
            return IsRegisteredCostumeCombineSameTime(main.mIndex, main.mExperience, material.mIndex, material.mExperience,
                main.mImproveSafeDate, material.mImproveSafeDate);
        }
    }

    static void Empty(tempInvenItemData entry) => (entry.inventoryInfoIndex, entry.inventoryInfoItemIndex) = (-1, -1);

    /// <summary>
    /// Only rows in view can be found. For a costume scrolled out of sight, or an empty entry, the
    /// search gives -1.
    /// </summary>
    void Mark(tempInvenItemData entry, bool isChosen) =>
        _scrollView?.OnCurrCheckItem(isChosen, _scrollView.FindCurrSelectedItemIndex(entry.inventoryInfoItemIndex, entry.inventoryInfoIndex));

    // ---- the steps ----

    public void OnClickCostumeCombineGo()
    {
        // The tests run from the missing costume to the gold, and the request comes last because
        // the condition itself sends it. Only if it returns true does the step become Asked;
        // otherwise everything stays as it was and the player can press again.
        if (_currCombineStep <= NoMain) Global.SHOW_MESSAGE_1(100576);           // first the main costume
        else if (_currCombineStep == NoMaterial) Global.SHOW_MESSAGE_1(100577);  // then the material
        else if (_currCombineStep != Ready) return;
        else if (!isPossibleToCombine)
        {
            // Reached when one costume was taken out after Ready: SetClearSelectItem keeps the
            // step unless both places are empty.
            Global.SHOW_MESSAGE_1(100583);                                   // one of them is missing
            Restart();
        }
        else if (!CurrentAvatar.Check_EnoughGold(COSTUME_COMBINE_COST)) Global.SHOW_MESSAGE_1(100578);
        else if (S02_NETWORK_OBJECT.Instance.T_USE_INVENTORY_ITEM(
            _registerdCombineItemInfoIndexs[Main].inventoryInfoIndex, _registerdCombineItemInfoIndexs[Material].inventoryInfoIndex, -1))
        {
            Global.Click();
            isAwaiting = true;
            _currCombineStep = Asked;
            // Red with isLive false switches the collider off, so the button takes no second press
            // during the request.
            setCombineBtnState(Color.Red, isLive: false);
        }
    }

    /// <summary>Ends the answer. If no costume came before it, the server has refused, and the player can try again.</summary>
    void OnAnswered(int result)
    {
        isAwaiting = false;
        // If the new costume has come, the step is already Shining or later, and the answer must
        // not turn it back.
        if (_currCombineStep == Asked) TurnTo(Ready, isLive: isPossibleToCombine);
    }

    /// <summary>
    /// Called when a thing in the bag has changed. After the request, a costume that comes is the new one, whatever the player chose meanwhile.
    /// </summary>
    public void UpdateCostumeDataInfo(ITEM_FACTOR newItem, int changeInventoryInfoIndex)
    {
        const int sound = 415;
        // Other changes of the bag arrive here too. An emptied slot, such as one that held a used
        // costume, has no item and is passed over, as is a thing that is no costume.
        if (!isAwaiting || newItem.mIndex <= 0 || !newItem.Check_IsCostume()) return;
        // Cleared at once, so that a second change of a costume in the same answer does not start
        // the showing again.
        isAwaiting = false;
        Global.PLAY_UI_EFFECT_SOUND(sound);
        _detailInfoPopup?.Reset();
        _scrollView?.Reset();
        // The slots may hold something else by now, so the entries are emptied. Their check marks
        // have already gone with the reset of the list.
        foreach (var entry in _registerdCombineItemInfoIndexs) Empty(entry);
        foreach (var cell in _costumeSlotItem) SET_ACTIVE_GAMEOBJECT(false, cell);
        ShowIcon(_costumeSprIcon.ElementAtOrDefault(Main), Tables.GetItemAtlas(newItem.mIndex), newItem);
        SET_ACTIVE_GAMEOBJECT(true, _costumeSprIcon.ElementAtOrDefault(Main));
        // The only place that asks for Result, so values appear just for a costume that really
        // exists.
        setCostumeOptionLabels(OptionRows.Result, newItem, TypesOf(newItem));
        (_currCombineStep, _animDelayT) = (Shining, 0);
        SET_ACTIVE_GAMEOBJECT(true, _blockBG);
        _effectAnim?.Play(Shine);
    }

    /// <summary>Called when the player has seen the result.</summary>
    public void OnClickResultCombine()
    {
        // A touch during the shining is ignored; Step has to reach Shown first.
        if (_currCombineStep != Shown) return;
        Global.Click();
        (_currCombineStep, _animDelayT) = (Fading, 0);
        HideCostumes();
        _effectAnim?.Play(Fade);
    }

    protected override void Step()
    {
        if (_currCombineStep is not (Shining or Fading) || !_effectAnim.Exists()) return;
        _animDelayT += Clock.FrameTime * GLOBAL_DELTA_T;
        // Waits a little longer than the clip: a shine of length 2 ends when the count reaches 3,
        // and a fade of length 1 when it reaches 1.1.
        if (_currCombineStep == Shining && _animDelayT >= _effectAnim.LengthOf(Shine) + 1) TurnTo(Shown, isLive: false);
        else if (_currCombineStep == Fading && _animDelayT >= _effectAnim.LengthOf(Fade) + 0.1f) Restart();
    }

    /// <summary>
    /// Leaves isAwaiting alone. If the window is closed and opened again during a request, the new
    /// costume is still recognised when it comes.
    /// </summary>
    void Restart()
    {
        _animDelayT = 0;
        (_currSelectCostumeItemIndex, _currSelectCostumeInvenInfoIndex) = (-1, -1);
        // The entries can be emptied without Mark, because the reset of the list below takes away
        // the check marks of the rows in view.
        foreach (var entry in _registerdCombineItemInfoIndexs) Empty(entry);
        foreach (var effect in _effectParticles) SET_ACTIVE_GAMEOBJECT(false, effect);
        _effectAnim?.Play(Fade);
        foreach (var cell in _costumeSlotItem) SET_ACTIVE_GAMEOBJECT(false, cell);
        HideCostumes();
        _detailInfoPopup?.Reset();
        _scrollView?.Reset();
        TurnTo(NoMain, isLive: false);
    }

    void HideCostumes()
    {
        SET_ACTIVE_GAMEOBJECT(false, _blockBG);
        foreach (var icon in _costumeSprIcon) SET_ACTIVE_GAMEOBJECT(false, icon);
        // Grade 1 is the frame of an empty place, as in Clear.
        for (var i = 0; i < _costumeSprBg.Length; i++) setCostumeBgSpr(i, 1);
        HideOptions(_beforCostumeOptionLabels, _beforCostumeOptionValues, []);
        HideOptions(_resultCostumeOptionLabels, _resultCostumeOptionValues, _resultCostumeOptionArrowSpr);
    }

    /// <summary>Shows the frame of a costume. The new one's is never seen: it shines in the place of the main one.</summary>
    void setCostumeBgSpr(int place, int grade)
    {
        SetCostumeGradeBgSpr(_costumeSprBg.ElementAtOrDefault(place), grade);
        // Only the loop in HideCostumes comes here with Result, and it stays within the array, so
        // the direct index is in range.
        if (place == Result) SET_ACTIVE_GAMEOBJECT(false, _costumeSprBg[place]);
    }

    void TurnTo(int step, bool isLive)
    {
        _currCombineStep = step;
        setCombineBtnState(isLive ? Color.White : Color.Grey, isLive);
        // A live step reads both costumes, so callers pass true only when both places are filled.
        // Otherwise the option rows are left as they are, which keeps the result's values in sight
        // when the step turns to Shown.
        if (isLive)
            setCostumeOptionLabels(OptionRows.Preview, CostumeAt(Material),
                GetCombinedOptionType(TypesOf(CostumeAt(Main)), TypesOf(CostumeAt(Material))));
    }

    /// <summary>Colours the button. A grey one still answers, and says what is missing.</summary>
    void setCombineBtnState(Color color, bool isLive)
    {
        if (_combineBtnSpr.Exists()) _combineBtnSpr.Color = color;
        if (color != Color.Grey) _combineBtnCollider?.IsEnabled = isLive;
    }
}
