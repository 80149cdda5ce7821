/*
 * Keeps a light in step with one of two states, chosen by buttonBlinkStateID when the component is
 * enabled. The event carries no value: DirSkill reads the state afresh each time, so repeated
 * calls do no harm.
 */
namespace Vantor.Game;

/// <summary>A light on a button that blinks while what it switches is on.</summary>
public sealed class ButtonBlink : Component
{
    /// <summary>The event that switches the light.</summary>
    public int buttonBlinkStateID;

    public AlphaTween? TAFastRunColor;

    protected override void Enabled()
    {
        if (buttonBlinkStateID == BCMsgID.UI_TOGGLE_SPAWN_SOUL_ANIMAL) Listen(BCMsgID.UI_TOGGLE_SPAWN_SOUL_ANIMAL, DirSkill);
        else if (buttonBlinkStateID == BCMsgID.UI_FAST_RUN) Listen(BCMsgID.UI_FAST_RUN, DirSkill);
        else return;
        // The event only tells of later changes, so the present state is fetched once here.
        DirSkill();
    }

    public void DirSkill()
    {
        if (TAFastRunColor is null) return;
        ref readonly var avatar = ref UtilitySetting.CurrentAvatar;
        // Tween and object switch together. A summoned animal whose hungry parameter is 0 leaves
        // the light off.
        TAFastRunColor.IsEnabled = TAFastRunColor.Object.IsActive = buttonBlinkStateID switch
        {
            BCMsgID.UI_TOGGLE_SPAWN_SOUL_ANIMAL =>
                avatar.mAnimalSummonState == 1 && avatar.mEquipInfo[EquipSlot.Animal].Get_AnimalHungryParameter() > 0,
            BCMsgID.UI_FAST_RUN => InGameManager.Instance is { mFAST_RUN_STATE: true },
            _ => false,
        };
    }
}
