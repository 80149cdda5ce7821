namespace Vantor.Game;

/// <summary>The buttons of the skills that everybody has.</summary>
public sealed partial class UICommonSkill : Component
{
    /// <summary>Running fast.</summary>
    public void OnClick_COMMONSKILL_1() =>
        InputManager.Instance?.ACT_SKILL(S03_DATA_OBJECT.Instance.GetRunSkillIndex(UtilitySetting.CurrentAvatar.mTribe[0]));

    public void Reset() { }
}
