namespace Vantor.Game;

/// <summary>A message with one button.</summary>
public sealed class UIPopupOK : UIPopUpBase
{
    public Button? button;

    /// <summary>The text on the button.</summary>
    public Label? LBButton;

    /// <summary>Makes the callback the only thing that the button does.</summary>
    public void SetButtonOnClick(Action callback) => button?.Clicked.Set(callback);
}
