namespace Vantor.Game;

/// <summary>Gives the particle system on its object a fixed place in the drawing order.</summary>
public sealed class ParticleRenderOrder : Component
{
    public int renderOrder;

    protected override void FirstRun()
    {
        if (Object.TryGet<ParticleSystem>(out var system)) system.SortingOrder = renderOrder;
    }
}
