namespace Vantor.Game;

/// <summary>The root of a scene's screens, by which the rest of the program finds them.</summary>
public sealed partial class UIController : Component
{
    static UIController? latest;

    /// <summary>That of the running scene, if it has one.</summary>
    public static UIController? Instance => latest.OrNull();

    protected override void Created() => latest = this;
}
