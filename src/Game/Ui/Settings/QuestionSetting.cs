namespace Vantor.Game;

/// <summary>Help: how the game is played.</summary>
public sealed class QuestionSetting : UIObjContents
{
    /// <summary>The text that folds out over the page.</summary>
    public SceneObject? GameUseDescRoot;

    public override void InitializeContents()
    {
        GameUseDescRoot?.Hide();
        base.InitializeContents();
    }

    public override void Reset(int type)
    {
        GameUseDescRoot?.Hide();
        base.Reset(type);
    }

    public void OnClickGameUseDesc() => GameUseDescRoot?.IsActive = !GameUseDescRoot.IsActive;

    public void OnClickExit() => OnClickGameUseDesc();

    // Buttons that do nothing, as their pages do not exist yet.
    public void OnClickWorldMessage() { }
    public void OnClickGameUseGrade() { }
    public void OnClickQuestionUs() { }
    public void OnClickCommunity() { }
    public void OnClicFAQ() { }
    public void OnClicCOMPANYIntroduce() { }
    public void OnClickMobileServiceGameUseDesc() { }
    public void OnClickUseManageGuide() { }
    public void OnClicUserInfoProcess() { }
    public void OnClicGoldBuyItemPercent() { }
}
