/*
 * Draws one cushion of the hatching screen from the character's record. Reset works out the state
 * first and then sets each picture and label from it, so it must run again whenever the record
 * changes. While the component is enabled, a repeating timer refreshes the remaining time of a
 * hatching egg and calls Reset once that time has run out. Clicks are passed to the trainer screen
 * with the index of the slot.
 */
using static Vantor.Game.E_SOULANIMAL_SLOT_STATE;
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>A cushion: still to be bought, free, or with an egg whose time runs. What it shows follows from the character's record.</summary>
public sealed class UISoulAnimalHatchingSlot : Component
{
    static readonly Color yellow = new(1, 0.89411765f, 0.47058824f, 0.8f), grey = new(0.7764706f, 0.7764706f, 0.7764706f, 0.8f);

    public Sprite? _cuShionIcon, _eggIcon, _slotLockIcon;

    /// <summary>Glows around an egg that is ready, and says so.</summary>
    public SceneObject? _eggHatchingCompleteEffIcon, _eggHatchingCompleteIcon;

    public Label? _currSlotStateLabel, _remainHatchingTimeLabel;

    E_SOULANIMAL_SLOT_STATE _state;
    int _slotIndex;

    /// <summary>
    /// A reference, not a copy, so each read sees the record as it is now.
    /// </summary>
    static ref readonly G_AVATAR_INFO Own => ref CurrentAvatar;

    int Egg => Own.Get_SoulAnimalHatchingEggIndex(_slotIndex);

    int TimeLeft => Get_RemainTime(Own.Get_SoulAnimalHatchingTime(_slotIndex));

    /// <summary>
    /// The state as of the last Reset; a change in the record does not show here before the next
    /// one.
    /// </summary>
    public E_SOULANIMAL_SLOT_STATE GetSlotState() => _state;

    protected override void Enabled() => CallAfter(1, updateTime, every: 1);

    protected override void Disabled() => CancelCalls(updateTime);

    public void Initialize(int slotIndex)
    {
        // Must be set before Reset, because the state, the egg and the time are all looked up by
        // this index.
        _slotIndex = slotIndex;
        Reset();
    }

    public void Reset()
    {
        // Has to come first: the steps below read _state and do not work it out themselves.
        setState();
        setEggIcon();
        setLockIcon();
        setCusionIcon();
        setHatchingCompleteIcon();
        setUpperState();
    }

    void setState()
    {
        // mEggInfoSize serves as the count of opened slots. With 2, slots 0 and 1 are open, slot 2
        // can be bought and slot 3 cannot yet. The order matters, as egg and time are only looked
        // up for an opened slot.
        _state = _slotIndex > Own.mEggInfoSize ? NOT_OPEN
            : _slotIndex == Own.mEggInfoSize ? CAN_OPEN
            : Egg == 0 ? OPEN
            : TimeLeft >= 1 ? HATCHING : HATCHING_COMPLETE;
    }

    void setEggIcon()
    {
        var hasEgg = _state is HATCHING or HATCHING_COMPLETE;
        var (picture, size) = hasEgg ? (GET_ITEM_2DSPR_NAME(Egg), 163) : ("UI_ICON_EGG", 130);
        if (_eggIcon.Exists())
        {
            // A ready egg has its own picture: a name such as X.IMG becomes X_3.IMG. A name
            // without .IMG stays as it is.
            _eggIcon.SpriteName = _state == HATCHING_COMPLETE ? picture.Replace(".IMG", "_3.IMG", StringComparison.Ordinal) : picture;
            (_eggIcon.Width, _eggIcon.Height) = (size, hasEgg ? size : 160);
            _eggIcon.Alpha = hasEgg ? 1 : 0.1f;                  // where none lies, there is only its shape
        }
    }

    void setLockIcon()
    {
        if (_slotLockIcon.Exists()) _slotLockIcon.SpriteName = _state == CAN_OPEN ? "UI_IMG_EGG_OPEN" : "UI_IMG_EGG_LOCK";
        SET_ACTIVE_GAMEOBJECT(_state is NOT_OPEN or CAN_OPEN, _slotLockIcon);
    }

    void setCusionIcon()
    {
        if (_cuShionIcon.Exists()) _cuShionIcon.SpriteName = _state switch
        {
            NOT_OPEN or CAN_OPEN => "UI_IMG_CUSHION_DISABLED",
            HATCHING_COMPLETE => "UI_IMG_CUSHION_ef",
            _ => "UI_IMG_CUSHION_01",
        };
    }

    void setHatchingCompleteIcon()
    {
        SET_ACTIVE_GAMEOBJECT(_state == HATCHING_COMPLETE, _eggHatchingCompleteEffIcon);
        SET_ACTIVE_GAMEOBJECT(_state == HATCHING_COMPLETE, _eggHatchingCompleteIcon);
    }

    void setUpperState()
    {
        // Zero stands for no text. It covers both states with an egg, for which the label is
        // hidden.
        var text = _state switch { NOT_OPEN => 100606, CAN_OPEN => 11175, OPEN => 100607, _ => 0 };
        if (text != 0) SET_LABEL(_currSlotStateLabel, VynStringTable.Get(text), _state == OPEN ? yellow : grey);
        SET_ACTIVE_GAMEOBJECT(text != 0, _currSlotStateLabel);
        setUpperSlotRemainTimeLabel();
    }

    void setUpperSlotRemainTimeLabel()
    {
        if (_state == HATCHING) SET_LABEL(_remainHatchingTimeLabel, Get_RemainTimeStringD2(TimeLeft), Color.White);
        // The label's parent is switched, so whatever else sits under it appears and disappears
        // with the time.
        SET_ACTIVE_GAMEOBJECT(_state == HATCHING, _remainHatchingTimeLabel.OrNull()?.Object.Parent);
    }

    void updateTime()
    {
        // Only a running egg needs the timer. Once the time drops below 1, Reset moves the state
        // to HATCHING_COMPLETE, and later ticks end here.
        if (_state != HATCHING) return;
        if (TimeLeft < 1) Reset();
        else setUpperSlotRemainTimeLabel();
    }

    public void OnClickCurrSlot() => UIController.Screen<UISoulAnimalTrainer>()?.OnClickAnimalSlot(_slotIndex);
}
