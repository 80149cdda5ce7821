namespace Vantor.Game;

/// <summary>Shows or hides the costume of the castle's masters.</summary>
public sealed partial class UICastleCostumeToggle : Component
{
    public void SetActive(bool active) { }
    public void _Update() { }
}
