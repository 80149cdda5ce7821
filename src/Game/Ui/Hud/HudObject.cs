namespace Vantor.Game;

/// <summary>A number or a sign that leaps off somebody in a fight.</summary>
public sealed partial class HudObject : Component
{
    public bool isActive;

    public void Initialize() => isActive = false;
}
