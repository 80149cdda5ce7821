using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>Tells what using something does, and asks whether to.</summary>
public sealed class UIChar_UseDescription : Component
{
    public Label? titleLabel, descriptionLabel, buttonLabel;
    public Button? button;

    /// <summary>Hides the question, as it was about something on a page that the player has left.</summary>
    protected override void Disabled() => Object.Hide();

    /// <param name="act">What the button does before the panel closes.</param>
    public void SetUseDescription(string title, string description, Action act, string btLabel)
    {
        SET_LABEL_FIXCOLOR(titleLabel, title);
        SET_LABEL_FIXCOLOR(descriptionLabel, description);
        SET_LABEL_FIXCOLOR(buttonLabel, btLabel);
        button?.Clicked.Clear();
        button?.Clicked.Add(act);
        button?.Clicked.Add(OnClickClose);
        Object.Show();
    }

    public void OnClickClose()
    {
        if (Object.IsActive) S01_GLOBAL_OBJECT.Instance.Click();
        Object.Hide();
    }
}
