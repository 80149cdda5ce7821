namespace Vantor.Engine;

/// <summary>What widgets must have in common to be drawn together.</summary>
readonly record struct WidgetPaint(Texture? Texture, Material? Material);

/// <summary>Widgets that are drawn with one call.</summary>
public sealed class WidgetBatch
{
    /// <summary>The sorting layer of renderers that take a place among widgets.</summary>
    public const string InterfaceLayer = "Interface";

    readonly List<Renderer> renderers = [];

    internal WidgetBatch(Panel panel) => Panel = panel;

    public Panel Panel { get; }

    public Texture? Texture { get; private set; }

    public Material? Material { get; private set; }

    /// <summary>Where the batch's corners begin among those of the panel. Four make a rectangle.</summary>
    public int FirstVertex { get; internal set; }

    public int VertexCount { get; internal set; }

    /// <summary>The place of the batch's first widget among all that are drawn.</summary>
    internal int FirstWidget { get; private set; }

    /// <summary>A renderer with this layer and the batch's order is drawn right after it.</summary>
    public string SortingLayer => InterfaceLayer;

    /// <summary>The place among all batches of the interface.</summary>
    public int SortingOrder { get; internal set; }

    public int RenderQueue => Material?.RenderQueue ?? 3000;

    /// <summary>Models and particles that stand here: over the batch, depth-tested against each other.</summary>
    public IReadOnlyList<Renderer> Renderers => renderers;

    internal void Begin(in WidgetPaint paint, int firstWidget) =>
        (Texture, Material, FirstWidget, FirstVertex, VertexCount) = (paint.Texture, paint.Material, firstWidget, 0, 0);

    internal bool IsPaintedWith(in WidgetPaint paint) => Texture == paint.Texture && Material == paint.Material;

    internal void Add(Renderer renderer) => renderers.Add(renderer);

    internal void ClearRenderers() => renderers.Clear();
}
