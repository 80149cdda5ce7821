namespace Vantor.Game;

/// <summary>Gives whatever is drawn on its object a fixed place in the drawing order.</summary>
public sealed class RenderOrder : Component
{
    public int renderOrder;

    protected override void FirstRun() => Object.Get<Renderer>()?.SortingOrder = renderOrder;
}
