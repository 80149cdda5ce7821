namespace Vantor.Engine;

/// <summary>
/// Models and particles among the widgets. They lie over the widgets of their panel, or right where a widget gave them
/// its place.
/// </summary>
public sealed partial class PanelTree
{
    readonly List<(Widget Widget, WidgetBatch Batch)> leaders = [];
    readonly List<WidgetBatch> occupied = [];

    /// <summary>Makes everything ready to be drawn.</summary>
    internal void Prepare()
    {
        Update();
        foreach (var (widget, batch) in leaders)
        {
            try { widget.WhenDrawn?.Invoke(batch); }
            catch (Exception e) { Log.Failure(e, widget.ToString()); }
        }

        foreach (var batch in occupied) batch.ClearRenderers();
        occupied.Clear();
        if (batches.Count == 0 || Camera.Of(SceneLayer.Interface) is not { } camera) return;
        for (var i = 0; i < camera.Seen.Count; i++)
        {
            var batch = PlaceOf(camera.Seen[i]);
            if (batch.Renderers.Count == 0) occupied.Add(batch);
            batch.Add(camera.Seen[i]);
        }
    }

    WidgetBatch PlaceOf(Renderer renderer)
    {
        if (renderer.SortingLayer == WidgetBatch.InterfaceLayer && renderer.SortingOrder < batches.Count)
            return batches[renderer.SortingOrder];
        return renderer.Object.GetAbove<Panel>() is { IsRunning: true } panel ? panel.Batches[^1] : batches[^1];
    }
}
