namespace Vantor.Game;

/// <summary>A ridden animal glows by the improvement of its gear, and at the highest in the colour of its rider's people.</summary>
public sealed class VehicleEffect : Component
{
    const int MINIMUM_IMPROVE = 6, MAXIMUM_IMPROVE = 15;

    /// <summary>The glows of the levels from 6 to 14.</summary>
    public SceneObject?[] Effects = [];

    /// <summary>The glows of level 15, by people.</summary>
    public SceneObject?[] EffectsForLimit = [];

    SceneObject? CurrentActive;

    /// <summary>Shows the glow of a level. One that is shown already goes on.</summary>
    public void ActiveEffect(int improve, int tribe, bool isActive)
    {
        var glow = !isActive ? null : improve == MAXIMUM_IMPROVE ? EffectsForLimit.ElementAtOrDefault(tribe - 1)
            : Effects.ElementAtOrDefault(improve - MINIMUM_IMPROVE);
        if (glow == CurrentActive) return;
        CurrentActive?.Hide();
        CurrentActive = glow;
        glow?.Show();
    }

    public void DeactiveEffects() => ActiveEffect(0, 0, false);
}
