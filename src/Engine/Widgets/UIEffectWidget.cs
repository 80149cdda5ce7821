namespace Vantor.Engine;

/// <summary>
/// Gives its place among the widgets to the renderer on its object: an effect or a model then lies over what is below
/// the widget and under what is above it. It takes on the widget's colour too.
/// </summary>
public sealed class UIEffectWidget : Widget
{
    Renderer? renderer;

    public override Material? Material => renderer?.OwnMaterial;

    protected override void Created()
    {
        renderer = Object.Get<Renderer>();
        WhenDrawn = Lead;
    }

    /// <summary>Adds corners without an area: nothing is seen of them, but they have a place.</summary>
    protected internal override void Fill(WidgetGeometry geometry, Color color) =>
        geometry.AddRectangle(Vector4.Zero, Vector4.Zero, color);

    void Lead(WidgetBatch batch)
    {
        if (!renderer.Exists()) return;
        (renderer.SortingLayer, renderer.SortingOrder) = (batch.SortingLayer, batch.SortingOrder);
        if (Material is not { } material) return;
        material.Color = material.Tint = Color.WithAlpha(FinalAlpha);
    }
}
