using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>What the player can choose about the game.</summary>
public sealed class UIOption : UIObj
{
    const int None = -1, Basic = 0, Company = 1, Hunting = 2, Help = 3, Account = 4;

    /// <summary>The sprites that light up a tab while its page is seen.</summary>
    public Sprite?[] SelectMenuTabSpr = [];

    int currActiveStep = None;

    public override void Initialize(int depth)
    {
        currActiveStep = None;
        Object.Hide();
        base.Initialize(depth);
    }

    /// <summary>Opens the window at its first page, which stays as it was when the window was left there.</summary>
    public override void ActivateUI()
    {
        Object.Show();
        ChangeStep(Basic);
    }

    public override void DeActivateUI() => Object.Hide();

    public void OnClickDefaultOptionSetting() => ChangeStep(Basic);
    public void OnClickGameOptionSetting() => ChangeStep(Company);
    public void OnClickAutoHuntingOptionSetting() => ChangeStep(Hunting);
    public void OnClickQuestionUsSetting() => ChangeStep(Help);
    public void OnClickAccountOptionSetting() => ChangeStep(Account);

    void ChangeStep(int step)
    {
        if (currActiveStep == step) return;
        currActiveStep = step;
        for (var i = 0; i < SelectMenuTabSpr.Length; i++) SET_ACTIVE_GAMEOBJECT(i == step, SelectMenuTabSpr[i]);
        S01_GLOBAL_OBJECT.Instance.Click();
        ActiveUIObjContentsOnlyOne(step);
    }

    /// <summary>Shows the skills of another weapon in hand, with which the character hunts by itself.</summary>
    public void UpdateData() => (FindCurrentActiveUIContents(Hunting) as AutoHuntingOptionSetting)?.UpdateAutoSKills();
}
