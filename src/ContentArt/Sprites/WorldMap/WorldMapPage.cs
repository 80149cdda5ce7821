using System.Runtime.InteropServices;
using SkiaSharp;

namespace Vantor.ContentArt;

/// <summary>
/// A page of the world's map as an old painter would make it: washes of colour for each people's land, the sea around it, mountains,
/// woods and roads. Places are in the units of the layout, from the middle, with y upwards.
/// </summary>
/// <param name="sites">The zones on the page, by their numbers.</param>
/// <param name="ways">Pairs of zones with a portal between them.</param>
sealed class WorldMapPage(Dictionary<int, Vector2> sites, List<(int From, int To)> ways)
{
    const int Width = 900, Height = 620;
    const float Scale = 1.6f;                    // pixels of a unit

    static readonly Vector3 paper = new(0.95f, 0.87f, 0.66f), ink = new(0.14f, 0.11f, 0.11f),
        sea = new(0.08f, 0.29f, 0.42f), shallows = new(0.36f, 0.69f, 0.71f);

    /// <summary>Everybody's land, that of the three tribes, and of the vagabonds.</summary>
    static readonly Vector3[] lands =
        [new(0.78f, 0.68f, 0.38f), new(0.36f, 0.60f, 0.25f), new(0.46f, 0.34f, 0.64f), new(0.79f, 0.38f, 0.20f), new(0.62f, 0.60f, 0.36f)];

    static readonly SKColor road = new(0xFFFFEBB8), edge = new(0xFF4A3020), snow = new(0xFFF6F4EC), rock = new(0xFF8A8890);

    /// <summary>Crowns of the trees in each of the lands.</summary>
    static readonly SKColor[] crowns = [new(0xFF8A8A34), new(0xFF2F7434), new(0xFFC86AA8), new(0xFFB8441C), new(0xFF76803A)];

    readonly Noise noise = new(11);
    readonly Dictionary<int, int> owners = Owners(ways);

    /// <summary>Along the roads that leave the page the land goes on.</summary>
    readonly Vector2[] capes =
    [
        .. ways.Where(way => sites.ContainsKey(way.From) && !sites.ContainsKey(way.To))
            .SelectMany(way => End(sites, way.From, way.To) is { } end ? new[] { end, (sites[way.From] + end) / 2 } : []),
    ];

    /// <summary>Where a road ends: in its zone, or at the rim if that is on the other page. Null for one that leads to neither.</summary>
    static Vector2? End(Dictionary<int, Vector2> sites, int from, int to)
    {
        if (sites.TryGetValue(to, out var site)) return site;
        var start = sites[from];
        if (to is not (22 or 25 or 31 or 37 or 100 or 115) || from == 115 || start == default) return null;
        var way = Vector2.Normalize(start);
        return start + way * Math.Min((Width / 2f - Math.Abs(start.X)) / Math.Abs(way.X), (Height / 2f - Math.Abs(start.Y)) / Math.Abs(way.Y));
    }

    /// <summary>The town from which a zone is reached says whose it is. What all share is reached from several, and belongs to nobody.</summary>
    static Dictionary<int, int> Owners(List<(int From, int To)> ways)
    {
        int[] shared = [22, 45, 115, 116, 117, 118];
        var owners = new Dictionary<int, int> { [1] = 1, [2] = 2, [3] = 3, [100] = 4 };
        var waiting = new Queue<int>(owners.Keys);
        while (waiting.TryDequeue(out var zone))
            foreach (var (_, next) in ways.Where(way => way.From == zone && !shared.Contains(way.To)))
                if (owners.TryAdd(next, owners[zone])) waiting.Enqueue(next);
        return owners;
    }

    public byte[] Paint(bool withRoads)
    {
        var painting = new InkPainting((int)(Width * Scale), (int)(Height * Scale));
        painting.Wash(0, 0, painting.Width, painting.Height, (x, y) => (Ground(PlaceOf(x, y)), 1));
        painting.Draw(sketch =>
        {
            sketch.Canvas.Scale(Scale);
            if (withRoads) DrawRoads(sketch);
            DrawScenery(sketch);
        });
        return painting.Png(grain: 0.05f);
    }

    public byte[] PaintRoads() => Transparent(Scale, surface =>
    {
        surface.Canvas.Scale(Scale);
        DrawRoads(new(surface.Canvas, Width, Height));
    });

    /// <summary>What lies over a land that is not the player's own.</summary>
    public byte[] PaintMist(int owner)
    {
        const float scale = 0.5f;
        var (width, height) = ((int)(Width * scale), (int)(Height * scale));
        var pixels = new byte[width * height * 4];
        Parallel.For(0, height, y =>
        {
            for (var x = 0; x < width; x++)
            {
                var place = new Vector2(x / scale - Width / 2f, Height / 2f - y / scale);
                var share = ShareOf(place, owner) * Ease.Step(-10, 40, Shore(place));
                var mist = Math.Clamp(share * (0.42f + 0.3f * noise.Cloud(place.X / 90, place.Y / 45, 3)), 0, 0.65f);
                var pixel = pixels.AsSpan((y * width + x) * 4, 4);
                (pixel[0], pixel[1], pixel[2], pixel[3]) = (226, 222, 208, (byte)(mist * 255));
            }
        });
        using var picture = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        Marshal.Copy(pixels, 0, picture.GetPixels(), pixels.Length);
        return picture.ToPng();
    }

    static byte[] Transparent(float scale, Action<SKSurface> draw)
    {
        using var surface = SKSurface.Create(new SKImageInfo((int)(Width * scale), (int)(Height * scale), SKColorType.Rgba8888, SKAlphaType.Premul));
        surface.Canvas.Clear(SKColors.Transparent);
        draw(surface);
        using var image = surface.Snapshot();
        return image.ToPng();
    }

    static Vector2 PlaceOf(int x, int y) => new(x / Scale - Width / 2f, Height / 2f - y / Scale);

    /// <summary>Units from the shore, above zero on land.</summary>
    float Shore(Vector2 place)
    {
        var nearest = float.MaxValue;
        foreach (var site in sites.Values) nearest = Math.Min(nearest, Vector2.Distance(place, site));
        foreach (var cape in capes) nearest = Math.Min(nearest, 30 + Vector2.Distance(place, cape));
        return 108 + 52 * noise.Cloud(place.X / 110 + 3, place.Y / 110, 5) - nearest;
    }

    /// <summary>How much a place belongs to an owner: borders are soft.</summary>
    float ShareOf(Vector2 place, int owner)
    {
        var (own, all) = (0f, 0f);
        var bent = place + 22 * new Vector2(noise.Cloud(place.X / 70, place.Y / 70 + 9, 3), noise.Cloud(place.X / 70 + 40, place.Y / 70, 3));
        foreach (var (zone, site) in sites)
        {
            var weight = 1 / (1 + MathF.Pow(Vector2.DistanceSquared(bent, site) / 2500, 3));
            all += weight;
            if (owners.GetValueOrDefault(zone) == owner) own += weight;
        }
        return own / Math.Max(all, 1e-6f);
    }

    Vector3 Ground(Vector2 place)
    {
        var shore = Shore(place);
        if (shore < 0)
        {
            // The ground shines through near the coast, where lines of foam run along it.
            var foam = Math.Clamp(MathF.Cos(shore / 6) * 3 - 2.2f, 0, 1) * Ease.Step(-46, -4, shore);
            var water = Vector3.Lerp(sea, shallows, Ease.Step(-70, 0, shore + 14 * noise.Cloud(place.X / 50, place.Y / 25, 3)) * 0.9f);
            return Vector3.Lerp(Vector3.Lerp(water, paper, 0.3f * foam), ink, 0.7f * Ease.Step(-3, 0, shore));
        }
        var color = Vector3.Zero;
        for (var owner = 0; owner < lands.Length; owner++) color += lands[owner] * ShareOf(place, owner);
        color = Vector3.Lerp(color, paper, 0.12f + 0.3f * noise.Cloud(place.X / 60, place.Y / 60 + 70, 4));

        // Light from the north-west.
        var slope = Hill(place + new Vector2(-2, 2)) - Hill(place);
        color = Vector3.Lerp(color, slope < 0 ? paper : ink, Math.Clamp(Math.Abs(slope) * 2.6f, 0, 0.36f));
        color = Vector3.Lerp(color, paper, 0.6f * Ease.Step(12, 3, shore));                 // a beach
        return Vector3.Lerp(color, ink, 0.5f * Ease.Step(3, 0, shore));
    }

    float Hill(Vector2 place) => noise.Cloud(place.X / 48 + 7, place.Y / 48, 5);

    static SKPoint On(Vector2 place) => new(Width / 2f + place.X, Height / 2f - place.Y);

    /// <summary>Roads swing a little, as roads do.</summary>
    void DrawRoads(Sketch sketch)
    {
        var paths = new List<SKPath>();
        foreach (var (from, to) in ways)
        {
            if (!sites.TryGetValue(from, out var start)) continue;
            if (from > to && sites.ContainsKey(to)) continue;                // it was drawn from the other side
            if (End(sites, from, to) is not { } end) continue;
            var side = Vector2.Normalize(new Vector2(start.Y - end.Y, end.X - start.X)) * (18 * noise.At(from * 3.7f, to * 1.3f) + 8);
            var (middle, a, b) = ((start + end) / 2 + side, On(start), On(end));
            paths.Add(Shapes.Build(path =>
            {
                path.MoveTo(a);
                path.QuadTo(On(middle), b);
            }));
        }
        foreach (var path in paths) sketch.Line(path, 7, edge.Faded(0.75f));
        foreach (var path in paths) sketch.Line(path, 4.4f, road);
    }

    void DrawScenery(Sketch sketch)
    {
        var chance = new Random(5);
        var things = new List<(Vector2 Place, float Size, bool IsMountain)>();
        for (var i = 0; i < 6000; i++)
        {
            var place = new Vector2(chance.Next(-Width / 2, Width / 2), chance.Next(-Height / 2, Height / 2));
            var size = 0.7f + 0.6f * chance.NextSingle();
            var isMountain = Hill(place) > 0.07f;
            var room = isMountain ? 19 : 8;
            if (Shore(place) < (isMountain ? 22 : 12) || !isMountain && noise.Cloud(place.X / 60 + 90, place.Y / 60, 3) < -0.02f || IsTaken(place) || isMountain && IsTaken(place + new Vector2(0, 22))) continue;
            if (things.Exists(other => Vector2.Distance(other.Place, place) < (other.IsMountain ? 19 : room))) continue;
            things.Add((place, size, isMountain));
        }
        foreach (var (place, size, isMountain) in things.OrderByDescending(static thing => thing.Place.Y))
            if (isMountain) DrawMountain(sketch, On(place), size * 17, chance);
            else DrawTree(sketch, On(place), size * 4.8f, crowns[Enumerable.Range(0, crowns.Length).MaxBy(owner => ShareOf(place, owner))]);

        for (var (boats, tries) = (0, 0); boats < 4 && tries < 400; tries++)
        {
            var place = new Vector2(chance.Next(40 - Width / 2, Width / 2 - 40), chance.Next(90 - Height / 2, Height / 2 - 30));
            if (Shore(place) > -34 || things.Exists(other => Vector2.Distance(other.Place, place) < 90)) continue;
            things.Add((place, 1, false));
            Scenery.Boat(sketch, On(place).X, On(place).Y, 26);
            boats++;
        }
    }

    /// <summary>Names and roads stay free.</summary>
    bool IsTaken(Vector2 place)
    {
        foreach (var (zone, site) in sites)
        {
            if (Math.Abs(place.X - site.X) < 78 && place.Y - site.Y is > -40 and < 28) return true;
            foreach (var (_, to) in ways.Where(way => way.From == zone))
                if (End(sites, zone, to) is { } end && DistanceToLine(place, site, end) < 20) return true;
        }
        return false;
    }

    static float DistanceToLine(Vector2 place, Vector2 start, Vector2 end)
    {
        var way = end - start;
        var share = Math.Clamp(Vector2.Dot(place - start, way) / way.LengthSquared(), 0, 1);
        return Vector2.Distance(place, start + way * share);
    }

    /// <summary>Mountains are seen from the side, as on every old map.</summary>
    static void DrawMountain(Sketch sketch, SKPoint foot, float size, Random chance)
    {
        var high = size * (1.5f + 0.5f * chance.NextSingle());
        SKPoint[] ridge =
        [
            new(foot.X - size, foot.Y), new(foot.X - size * 0.55f, foot.Y - high * 0.5f), new(foot.X - size * 0.2f, foot.Y - high * 0.74f),
            new(foot.X, foot.Y - high), new(foot.X + size * 0.3f, foot.Y - high * 0.64f), new(foot.X + size * 0.6f, foot.Y - high * 0.4f),
            new(foot.X + size, foot.Y),
        ];
        var shape = Shapes.Build(path => path.AddPoly(ridge, close: true));
        sketch.Shadow(shape, 1.6f, 2, 1.5f, SKColors.Black.Faded(0.45f));
        sketch.FillDown(shape, snow, snow.Mixed(rock, 0.5f), rock, rock.Mixed(edge, 0.25f));
        var shade = Shapes.Build(path => path.AddPoly(
            [.. ridge[3..], new(foot.X - size * 0.05f, foot.Y), new(foot.X + size * 0.12f, foot.Y - high * 0.5f)], close: true));
        sketch.FillDown(shade, new SKColor(0xFF4C5A78).Faded(0.55f), new SKColor(0xFF2E3448).Faded(0.8f));
        sketch.Fill(Shapes.Brush(ridge[..4], 0.4f, 1.2f, 1.7f), Palette.PaperInk.Faded(0.7f));
        sketch.Fill(Shapes.Brush([.. ridge[3..6]], 1.7f, 1, 0.4f), Palette.PaperInk.Faded(0.7f));
    }

    static void DrawTree(Sketch sketch, SKPoint foot, float size, SKColor crown)
    {
        var shadow = new SKRect(foot.X - size * 0.8f, foot.Y - size * 0.3f, foot.X + size * 1.5f, foot.Y + size * 0.4f);
        sketch.Fill(Shapes.Oval(shadow), SKColors.Black.Faded(0.3f));
        sketch.Line(Shapes.Line(foot.X, foot.Y, foot.X, foot.Y - size), 1.1f, Palette.PaperInk);
        var middle = new SKPoint(foot.X, foot.Y - size * 1.5f);
        sketch.FillAround(Shapes.Circle(middle.X, middle.Y, size), new(middle.X - size * 0.4f, middle.Y - size * 0.45f), size * 1.5f,
            crown.Lighter(0.4f), crown, crown.Darker(0.6f));
    }
}
