using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>A line of the options. Its button says how things stand, and changes that.</summary>
public sealed class OptionRow : Component
{
    public Button? Switch;
    public Label? State;

    public void Show(bool isOn, string state)
    {
        Switch?.NormalSprite = isOn ? "UI_BTN_BLUE_H56" : "UI_BTN_RED_H56";
        SET_LABEL(State, state, Color.White);
    }
}
