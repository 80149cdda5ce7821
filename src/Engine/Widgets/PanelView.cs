namespace Vantor.Engine;

/// <summary>How a panel stands on the screen, in logical pixels from its middle.</summary>
/// <param name="Place">From the panel's units to the screen.</param>
/// <param name="Window">Left, bottom, right and top edge of what is not clipped away.</param>
/// <param name="Softness">For each edge, how far inside it the content fades.</param>
/// <param name="IsRound">The window is the oval between its edges.</param>
public readonly record struct PanelView(Matrix3x2 Place, Vector4 Window, Vector4 Softness, bool IsRound = false)
{
    const float Everything = 1e6f;

    internal static PanelView Unclipped(in Matrix3x2 place) =>
        new(place, new(-Everything, -Everything, Everything, Everything), Vector4.Zero);

    /// <summary>Narrows the window to a region, given by its middle and size in the panel's units.</summary>
    internal PanelView Clipped(Vector4 region, Vector2 softness)
    {
        var half = new Vector2(region.Z, region.W) / 2;
        var corner = Vector2.Transform(new Vector2(region.X, region.Y) - half, Place);
        var opposite = Vector2.Transform(new Vector2(region.X, region.Y) + half, Place);
        var soft = Vector2.Abs(Vector2.TransformNormal(softness, Place));
        var (low, high) = (Vector2.Min(corner, opposite), Vector2.Max(corner, opposite));

        var (window, fading) = (Window, Softness);
        if (low.X > window.X) (window.X, fading.X) = (low.X, soft.X);
        if (low.Y > window.Y) (window.Y, fading.Y) = (low.Y, soft.Y);
        if (high.X < window.Z) (window.Z, fading.Z) = (high.X, soft.X);
        if (high.Y < window.W) (window.W, fading.W) = (high.Y, soft.Y);
        return this with { Window = window, Softness = fading };
    }
}
