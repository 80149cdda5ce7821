namespace Vantor.Game;

/// <summary>Explains what quests there are.</summary>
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
