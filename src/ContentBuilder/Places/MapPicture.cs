/*
 * Paints in layers, each over the last: ground colour for every pixel, then trees and roofs, then
 * bare paper creeping in from the edges. Colour works from points on the land, while DrawThings
 * and DrawRoof work in pixels, to which Spot converts. Both ways put the greatest Z, north, at row
 * 0.
 */
using SkiaSharp;
using Vantor.Engine;

namespace Vantor.ContentBuilder.Places;

/// <summary>The map of a zone: washes of colour and ink on old paper, north at the top.</summary>
sealed class MapPicture(Land land, Place place, Func<Vector2, Color> ground, Func<Vector2, float> waterHeight)
{
    const int Size = 1024;

    static readonly Vector3 paper = new(0.906f, 0.843f, 0.706f), ink = new(0.23f, 0.19f, 0.16f), water = new(0.60f, 0.70f, 0.69f);
    static readonly SKColor roof = new(0xFF4E5557), wood = new(0xFF8A6B50), trees = new(0xFF5E6B52);

    readonly InkPainting painting = new(Size, Size);
    readonly Noise noise = new(2);
    /// <summary>
    /// Drawn sizes use the scale of the width on both axes, while Spot scales each axis by itself;
    /// the two agree when the land is square.
    /// </summary>
    readonly float pixelsPerMetre = Size / (land.Max.X - land.Min.X);

    public byte[] Paint()
    {
        painting.Wash(0, 0, Size, Size, (x, y) => (Colour(land.Min + (land.Max - land.Min) * new Vector2(x + 0.5f, Size - y - 0.5f) / Size), 1));
        painting.Draw(DrawThings);
        painting.Wash(0, 0, Size, Size, (x, y) =>
        {
            // The noise frays the border: paper covers all where this is 6 or less, and nothing
            // from 46 up.
            var toEdge = Math.Min(Math.Min(x, Size - x), Math.Min(y, Size - y)) + 14 * noise.Cloud(x / 40f, y / 40f, 3);
            return (paper, Ease.Step(46, 6, toEdge));
        });
        return painting.Png(grain: 0.05f);
    }

    Vector3 Colour(Vector2 point)
    {
        var (height, normal, earth) = (land.At(point), land.Normal(point), ground(point));
        var color = Vector3.Lerp(paper, new Vector3(earth.R, earth.G, earth.B) * 1.25f, 0.5f);

        // Light from the north-west, as on all maps; steep rock shows the strokes of the brush.
        var light = Vector3.Dot(normal, Vector3.Normalize(new(-1, 1.3f, 1))) - 0.68f;
        // Level ground gives 1.3 / 1.92 - 0.68, almost 0, and so keeps its colour; only slopes
        // turn to paper or ink.
        color = Vector3.Lerp(color, light > 0 ? paper : ink, Math.Clamp(Math.Abs(light) * 0.9f, 0, 0.6f));
        var steepness = Ease.Step(0.85f, 0.5f, normal.Y);
        color = Vector3.Lerp(color, ink, steepness * Math.Clamp(0.25f + 0.5f * noise.At(point.X / 2.2f, point.Y / 7), 0, 0.6f));

        var depth = waterHeight(point) - height;
        // Strongest at a depth of 0.1 and gone below -0.25 or above 0.45, which leaves an ink line
        // along the water's edge.
        var shore = Ease.Step(0.35f, 0, MathF.Abs(depth - 0.1f));
        color = Vector3.Lerp(color, water * (1 - 0.05f * Math.Clamp(depth, 0, 2)), Ease.Step(0, 0.2f, depth));
        return Vector3.Lerp(color, ink, shore * 0.45f);
    }

    void DrawThings(Sketch sketch)
    {
        // Trees come first, so that roofs lie over them.
        foreach (var thing in place.Things.Where(thing => thing.Name.StartsWith("Tree", StringComparison.Ordinal)))
        {
            var (x, y) = Spot(thing.At);
            var radius = 2.1f * thing.Scale * pixelsPerMetre;
            sketch.Fill(Shapes.Circle(x, y, radius), trees.Mixed(new(0xFF2F3A33), 0.35f).Faded(0.8f));
            sketch.Fill(Shapes.Circle(x - radius * 0.25f, y - radius * 0.25f, radius * 0.6f), trees.Lighter(0.25f).Faded(0.8f));
        }
        foreach (var thing in place.Things)
        {
            // DrawRoof relies on this check, as it reads the model and its mesh without asking.
            if (!place.Models.TryGetValue(thing.Model, out var model) || model.Mesh is null) continue;
            if (model.HasBoxes(Solid.Building)) DrawRoof(sketch, thing, roof);
            else if (model.HasBoxes(Solid.Ground)) DrawRoof(sketch, thing, wood);                              // bridges, jetties, stages
        }
    }

    void DrawRoof(Sketch sketch, in Place.Thing thing, SKColor color)
    {
        // Measured before turning; the outline is then turned about the thing's own spot.
        var size = place.Models[thing.Model].Mesh!.Bounds.Size * thing.Scale * pixelsPerMetre;
        var (x, y) = Spot(thing.At);
        var area = new SKRect(x - size.X / 2, y - size.Z / 2, x + size.X / 2, y + size.Z / 2);
        var outline = Shapes.Box(area).Turned(thing.Turn.Y, x, y);
        sketch.Shadow(outline, 1.2f, 1.2f, 1.6f, SKColors.Black.Faded(0.35f));
        sketch.Fill(outline, color);
        // The upper half, split at the middle before turning, is lit like a roof's slope; roofs of
        // 8 pixels or less stay plain.
        if (Math.Min(size.X, size.Z) > 8)
            sketch.Fill(Shapes.Box(new(area.Left, area.Top, area.Right, y)).Turned(thing.Turn.Y, x, y), color.Lighter(0.22f));
        sketch.Line(outline, 0.8f, Palette.PaperInk.Faded(0.8f));
    }

    (float X, float Y) Spot(Vector3 point) =>
        ((point.X - land.Min.X) / (land.Max.X - land.Min.X) * Size, (land.Max.Y - point.Z) / (land.Max.Y - land.Min.Y) * Size);
}
