namespace Vantor.Game;

/// <summary>The page that explains what quests there are.</summary>
public sealed class UIQuest : UIObj
{
    public override void ActivateUI()
    {
        Object.Show();
        base.ActivateUI();
    }

    public override void DeActivateUI()
    {
        Object.Hide();
        base.DeActivateUI();
    }
}
