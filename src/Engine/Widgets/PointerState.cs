namespace Vantor.Engine;

/// <summary>What the player touches: handlers read here which widget called them.</summary>
public sealed class PointerState
{
    /// <summary>The object whose event is being handled. Its name, parent and place among its siblings say what was touched.</summary>
    public SceneObject? Sender { get; internal set; }
}
