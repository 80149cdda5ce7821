using SkiaSharp;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>The signs that a map can have, as seals on the paper.</summary>
enum MapSign { Camp, Gate, Keep, Seat }

/// <summary>The map of a zone: washes of colour and ink on old paper, north at the top.</summary>
/// <param name="width">Metres from edge to edge; the origin lies in the middle.</param>
sealed class MapPicture(
    Land land, Place place, float width, GroundPicture ground, Func<Vector2, float> waterHeight, IEnumerable<(MapSign Sign, Vector2 At)> signs)
{
    const int Size = 1024;

    static readonly Vector3 paper = new(0.82f, 0.735f, 0.57f), ink = new(0.16f, 0.13f, 0.12f), sunlight = new(1, 0.95f, 0.78f),
        water = new(0.30f, 0.58f, 0.64f), deepWater = new(0.11f, 0.32f, 0.45f);

    static readonly SKColor
        roof = new(0xFF3C6288), wood = new(0xFFA87442), trees = new(0xFF4F8038);

    readonly InkPainting painting = new(Size, Size);
    readonly Noise noise = new(2);
    readonly float scale = Size / width;

    public byte[] Paint()
    {
        painting.Wash(0, 0, Size, Size, (x, y) =>
        {
            var point = new Vector2(x + 0.5f - Size / 2, Size / 2 - y - 0.5f) / scale;
            var inside = new Area(land.Min.X, land.Max.X, land.Min.Y, land.Max.Y).Distance(point);
            var torn = inside * scale + 12 * noise.Cloud(x / 40f, y / 40f, 3);
            return (torn > -6 ? paper : Vector3.Lerp(Color(point), paper, Ease.Step(-30, -6, torn)), 1);
        });
        painting.Draw(DrawThings);
        return painting.Png(grain: 0.03f);
    }

    Vector3 Color(Vector2 point)
    {
        var (height, normal) = (land.At(point), land.Normal(point));
        var color = Vector3.Lerp(paper, Earth(point) * new Vector3(1.08f, 1.1f, 1.12f), 0.82f);

        // Slopes larger than a man are lit from the north-west, as on all maps; steep rock shows the strokes of the brush.
        var slope = (land.At(point + new Vector2(3, -3)) - land.At(point + new Vector2(-3, 3))) / 8.5f;
        color = Vector3.Lerp(color, slope > 0 ? sunlight : ink, Math.Clamp(Math.Abs(slope) * 0.7f, 0, 0.5f));
        var stroke = Math.Clamp(0.25f + 0.5f * noise.At(point.X / 2.2f, point.Y / 7), 0, 0.6f);
        color = Vector3.Lerp(color, ink, Ease.Step(0.85f, 0.5f, normal.Y) * stroke);

        var depth = waterHeight(point) - height;
        color = Vector3.Lerp(color, Vector3.Lerp(water, deepWater, Ease.Step(0, 2.5f, depth)), Ease.Step(0, 0.2f, depth));
        return Vector3.Lerp(color, ink, 0.6f * Ease.Step(0.35f, 0, MathF.Abs(depth - 0.1f)));
    }

    /// <summary>The colour of the ground around a place, without its tufts.</summary>
    Vector3 Earth(Vector2 point)
    {
        var sum = Vector3.Zero;
        for (var i = 0; i < 9; i++) sum += ground.At(point + new Vector2(i % 3 - 1, i / 3 - 1) * 1.3f);
        return sum / 9;
    }

    void DrawThings(Sketch sketch)
    {
        foreach (var thing in Called("Tree").Concat(Called("Wood"))) DrawTree(sketch, thing);
        foreach (var thing in place.Things.Except(Called("Mountain")))                   // mountains stand beyond the map's rim
        {
            if (!place.Models.TryGetValue(thing.Model, out var model) || model.Mesh is null) continue;
            if (model.HasBoxes(Solid.Building)) DrawRoof(sketch, thing, roof);
            else if (model.HasBoxes(Solid.Ground)) DrawRoof(sketch, thing, wood);            // bridges, jetties, stages
        }
        foreach (var (sign, at) in signs) DrawSign(sketch, sign, at);
    }

    /// <summary>Draws a sign, large enough to be read where the whole map is half as wide.</summary>
    void DrawSign(Sketch sketch, MapSign sign, Vector2 at)
    {
        const float radius = 19, field = 32;                                                 // the figures are drawn on a field so wide
        var (color, figure) = seals[sign];
        var (x, y) = Spot(new(at.X, 0, at.Y));
        var seal = Shapes.Circle(x, y, radius);
        sketch.Shadow(seal, 2, 1.5f, 2.5f, SKColors.Black.Faded(0.6f));
        sketch.Fill(seal, color);
        sketch.Line(seal, 2.2f, new(0xFFF6E7C4));
        sketch.Line(Shapes.Circle(x, y, radius + 1.6f), 1.1f, Palette.PaperInk);
        sketch.Fill(Shapes.Path(figure).Moved(x - field / 2, y - field / 2), new(0xFFFFF3D2));
    }

    /// <summary>The seal of each sign: a tent with its pennant, a gateway, a tower and a crown.</summary>
    static readonly Dictionary<MapSign, (SKColor Color, string Figure)> seals = new()
    {
        [MapSign.Camp] = (new(0xFF2F6B4A), "M15 4H17L23 7L17 9.5V11L27 26H19.5L16 17L12.5 26H5L15 11Z"),
        [MapSign.Gate] = (new(0xFFA82E22), "M4 7H8.5V10H13.5V7H18.5V10H23.5V7H28V26H21.5V20A5.5 5.5 0 0 0 10.5 20V26H4Z"),
        [MapSign.Keep] = (new(0xFF35507E), "M8 5H12V8H14.4V5H17.6V8H20V5H24V13H22L23.5 27H18V22A2 2 0 0 0 14 22V27H8.5L10 13H8Z"),
        [MapSign.Seat] = (new(0xFFB07A18), "M6 25L4 10L10.8 15.2L16 6L21.2 15.2L28 10L26 25Z"),
    };

    IEnumerable<Place.Thing> Called(string name) =>
        place.Things.Where(thing => thing.Name.StartsWith(name, StringComparison.Ordinal));

    void DrawTree(Sketch sketch, in Place.Thing thing)
    {
        var (x, y) = Spot(thing.At);
        var radius = 2.3f * thing.Scale * scale;
        sketch.Fill(Shapes.Circle(x + radius * 0.3f, y + radius * 0.4f, radius), SKColors.Black.Faded(0.35f));
        sketch.FillAround(Shapes.Circle(x, y, radius), new(x - radius * 0.35f, y - radius * 0.4f), radius * 1.4f,
            trees.Lighter(0.35f), trees, trees.Darker(0.55f));
    }

    void DrawRoof(Sketch sketch, in Place.Thing thing, SKColor color)
    {
        var size = place.Models[thing.Model].Mesh!.Bounds.Size * thing.Scale * scale;
        var (x, y) = Spot(thing.At);
        var area = new SKRect(x - size.X / 2, y - size.Z / 2, x + size.X / 2, y + size.Z / 2);
        var outline = Shapes.Box(area).Turned(thing.Turn.Y, x, y);
        sketch.Shadow(outline, 1.4f, 1.8f, 2.4f, SKColors.Black.Faded(0.6f));
        sketch.Fill(outline, color);
        if (Math.Min(size.X, size.Z) > 8)
            sketch.Fill(Shapes.Box(new(area.Left, area.Top, area.Right, y)).Turned(thing.Turn.Y, x, y),
                color.Lighter(0.32f));
        sketch.Line(outline, 1.1f, Palette.PaperInk);
    }

    (float X, float Y) Spot(Vector3 point) => (Size / 2 + point.X * scale, Size / 2 - point.Z * scale);
}
