namespace Vantor.Game;

/// <summary>A line that tells of a running event.</summary>
public sealed class UIEventSlot : Component
{
    public Label? uiLabel;

    public void SetLabel(string text) => UtilitySetting.SET_LABEL_FIXCOLOR(uiLabel, text);
}
