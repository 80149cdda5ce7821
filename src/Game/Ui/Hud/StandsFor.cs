namespace Vantor.Game;

/// <summary>Hides another object as long as its own is shown: a lock lies in the place of what it locks.</summary>
public sealed class StandsFor : Component
{
    public SceneObject? Hidden;

    protected override void Enabled() => Hidden?.Hide();

    protected override void Disabled() => Hidden?.Show();
}
