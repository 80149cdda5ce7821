using System.Runtime.InteropServices;
using SkiaSharp;

namespace Vantor.ContentArt;

/// <summary>
/// A page of the world's map in the manner of an old painter. Places are in the units of the layout, from the middle, with y upwards.
/// </summary>
sealed class WorldMapPage
{
    const int Width = 900, Height = 620;
    const float AboveName = 11;                  // units from a name's middle to the foot of what stands on it
    const float Scale = 2;                       // pixels of a unit

    static readonly Vector3 paper = new(0.95f, 0.87f, 0.66f), ink = new(0.14f, 0.11f, 0.11f),
        sea = new(0.08f, 0.29f, 0.42f), shallows = new(0.36f, 0.69f, 0.71f), stream = new(0.20f, 0.54f, 0.70f);

    /// <summary>The colours of lands: those of nobody, of the three tribes, and of the vagabonds.</summary>
    static readonly Vector3[] lands =
        [new(0.72f, 0.64f, 0.42f), new(0.44f, 0.55f, 0.30f), new(0.49f, 0.43f, 0.56f), new(0.70f, 0.45f, 0.30f), new(0.62f, 0.60f, 0.40f)];

    static readonly SKColor road = new(0xFFF6E2B4), edge = new(0xFF4A3020);

    static readonly Vector3 rock = new(0.52f, 0.50f, 0.50f), redRock = new(0.66f, 0.36f, 0.24f), snow = new(0.97f, 0.97f, 1);

    /// <summary>The colours of trees in each of the lands.</summary>
    static readonly Vector3[] crowns =
        [new(0.47f, 0.46f, 0.22f), new(0.21f, 0.36f, 0.20f), new(0.44f, 0.29f, 0.46f), new(0.55f, 0.27f, 0.15f), new(0.38f, 0.42f, 0.24f)];

    readonly Noise noise = new(11);
    readonly Dictionary<int, Vector2> sites;
    readonly List<(int From, int To)> ways;
    readonly MapRiver[] rivers;
    readonly Dictionary<int, int> owners;

    /// <summary>Points along the roads that leave the page, around which land goes on.</summary>
    readonly Vector2[] capes;

    /// <summary>Points all along the roads.</summary>
    readonly Vector2[] milestones;

    /// <summary>Units from the shore, above zero on land; to the nearest name, sight or road; to the nearest river's bank.</summary>
    readonly Chart shore, room, toRiver;

    /// <summary>The share that each owner has in a place: borders are soft.</summary>
    readonly Chart[] shares;

    /// <param name="sites">The zones on the page, by their numbers.</param>
    /// <param name="ways">Pairs of zones with a portal between them.</param>
    /// <param name="courses">The bends of each river, from its source on.</param>
    public WorldMapPage(Dictionary<int, Vector2> sites, List<(int From, int To)> ways, params Vector2[][] courses)
    {
        (this.sites, this.ways, owners) = (sites, ways, Owners(ways));
        capes =
        [
            .. ways.Where(way => sites.ContainsKey(way.From) && !sites.ContainsKey(way.To))
                .SelectMany(way => End(way.From, way.To) is { } end ? new[] { end, (sites[way.From] + end) / 2 } : []),
        ];
        milestones = [.. Roads().SelectMany(static road => Enumerable.Range(0, 17).Select(i => road.At(i / 16f)))];
        (shore, room) = (new(Width, Height, Shore), new(Width, Height, Room));
        rivers = [.. courses.Select(bends => new MapRiver(bends, noise, place => Shore(place) < -5))];
        toRiver = new(Width, Height, ToRiver);
        shares = [.. Enumerable.Range(0, lands.Length).Select(owner => new Chart(Width, Height, place => ShareOf(place, owner)))];
    }

    /// <summary>The end of a road: in its zone, or at the rim if that is on the other page. Null for one that leads to neither.</summary>
    Vector2? End(int from, int to)
    {
        if (sites.TryGetValue(to, out var site)) return site;
        var start = sites[from];
        if (to is not (22 or 25 or 31 or 37 or 100 or 115) || from == 115 || start == default) return null;
        var way = Vector2.Normalize(start);
        return start + way * Math.Min((Width / 2f - Math.Abs(start.X)) / Math.Abs(way.X), (Height / 2f - Math.Abs(start.Y)) / Math.Abs(way.Y));
    }

    /// <summary>The owner of each zone, by the town from which it is reached. Zones that are reached from several belong to nobody.</summary>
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
        var sights = sites.Where(static site => MapSights.Has(site.Key)).OrderByDescending(static site => site.Value.Y).AsParallel().AsOrdered()
            .Select(static site =>
                (Zone: site.Key, Foot: On(site.Value + new Vector2(0, AboveName)), Picture: MapSights.Photograph(site.Key, Scale))).ToList();
        var relief = new MapRelief(painting.Width, painting.Height, Scale, (x, y) => HeightOf(PlaceOf(x, y)));
        painting.Wash(0, 0, painting.Width, painting.Height, (x, y) =>
        {
            var row = relief.Row(x, y);
            var color = Ground(PlaceOf(x, row));
            if (shore[PlaceOf(x, row)] > 0) color *= relief.Light(x, row);
            return (Vector3.Lerp(color, ink, 0.55f * relief.Ridge(x, y)), 1);
        });
        painting.Draw(sketch =>
        {
            sketch.Canvas.Scale(Scale);
            if (withRoads) DrawRoads(sketch);
            foreach (var (zone, foot, picture) in sights) MapSights.Draw(sketch, zone, foot, picture);
            DrawBoats(sketch);
        });
        return painting.Png(grain: 0.04f);
    }

    public byte[] PaintRoads() => Transparent(Scale, surface =>
    {
        surface.Canvas.Scale(Scale);
        DrawRoads(new(surface.Canvas, Width, Height));
    });

    /// <summary>The mist over a land that is not the player's own.</summary>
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
                var share = shares[owner][place] * Ease.Step(-10, 40, shore[place]);
                var clear = Ease.Step(16, -6, room[place]);                   // names and what stands on them are seen through it
                var mist = Math.Clamp(share * (0.22f + 0.34f * noise.Cloud(place.X / 90, place.Y / 45, 3)) * (1 - 0.75f * clear), 0, 0.5f);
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

    /// <summary>The share that an owner has in a place: borders are soft.</summary>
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

    /// <summary>Units from the nearest water, below zero in it. The banks of rivers are narrower than the shores of the sea.</summary>
    float Inland(Vector2 place) => Math.Min(shore[place], 3 * Bank(place));

    Vector3 Ground(Vector2 place)
    {
        var inland = Inland(place);
        if (inland < 0) return Water(place, inland);
        var (color, crown) = (Vector3.Zero, Vector3.Zero);
        for (var owner = 0; owner < lands.Length; owner++)
        {
            var share = shares[owner][place];
            (color, crown) = (color + lands[owner] * share, crown + crowns[owner] * share);
        }
        color = Vector3.Lerp(color, paper, 0.12f + 0.22f * noise.Cloud(place.X / 60, place.Y / 60 + 70, 4));
        var mountain = Mountain(place);
        var stone = Vector3.Lerp(rock, redRock, shares[3][place]) * (1 + 0.12f * noise.Cloud(place.X / 14, place.Y / 5, 2));
        color = Vector3.Lerp(color, stone, Ease.Step(3, 13, mountain + 3 * noise.At(place.X / 9, place.Y / 9)));
        color = Vector3.Lerp(color, snow, Ease.Step(17, 24, mountain + 5 * noise.At(place.X / 6, place.Y / 6)) * (1 - shares[3][place]));
        if (Wood(place) is > 0 and var wood)
            color = crown * (0.72f + 0.13f * wood + 0.24f * noise.Cloud(place.X / 26, place.Y / 26, 2));
        color = Vector3.Lerp(color, paper, Ease.Mix(0.34f, 0.6f, Ease.Step(16, 8, shore[place])) * Ease.Step(12, 3, inland));    // a beach
        return Vector3.Lerp(color, ink, 0.55f * Ease.Step(3, 0, inland));
    }

    /// <summary>The colour of water: the ground shines through near the coast, with lines of foam; rivers are of a clearer blue.</summary>
    Vector3 Water(Vector2 place, float inland)
    {
        var foam = Math.Clamp(MathF.Cos(inland / 6) * 3 - 2.2f, 0, 1) * Ease.Step(-46, -4, inland);
        var water = Vector3.Lerp(sea, shallows, Ease.Step(-70, 0, inland + 14 * noise.Cloud(place.X / 50, place.Y / 25, 3)) * 0.9f);
        water = Vector3.Lerp(water, stream, 0.85f * Ease.Step(-16, 4, shore[place]) * Ease.Step(-0.4f, -1.8f, Bank(place)));
        return Vector3.Lerp(Vector3.Lerp(water, paper, 0.3f * foam), ink, 0.7f * Ease.Step(-3, 0, inland));
    }

    float HeightOf(Vector2 place)
    {
        if (Inland(place) <= 0) return 0;
        var valley = Ease.Step(-1, 5, Bank(place));
        return valley * (1.6f + 2.4f * noise.Cloud(place.X / 48 + 7, place.Y / 48, 4) + Mountain(place) + Wood(place));
    }

    /// <summary>The height of mountains at a place. They stand in chains, and keep away from roads, names and shores.</summary>
    float Mountain(Vector2 place)
    {
        var free = Math.Min(Math.Min(room[place] - 5, place.Y + Height / 2f - 14), Math.Min(shore[place] - 6, Bank(place) - 3));
        if (free <= 0) return 0;
        var chain = Ease.Step(0.55f, 0.95f, 1 - MathF.Abs(noise.Cloud(place.X / 120 + 31, place.Y / 120 + 4, 2)) * 1.5f);
        if (chain <= 0) return 0;
        var (ridges, high, weight, at) = (0f, 0.6f, 1f, place / 30);
        for (var octave = 0; octave < 5; octave++)
        {
            var ridge = 1 - MathF.Abs(noise.At(at.X + octave * 7, at.Y));
            ridges += high * weight * ridge * ridge;
            (weight, high, at) = (Math.Clamp(ridge * ridge * 1.4f, 0, 1), high * 0.5f, at * 2.1f);
        }
        return 34 * chain * Ease.Step(0, 26, free) * Math.Max(0, ridges - 0.16f);
    }

    /// <summary>The height of a wood's leaves at a place.</summary>
    float Wood(Vector2 place)
    {
        var free = Math.Min(Math.Min(room[place], shore[place] - 8), Math.Min(2 * Bank(place) - 3, 9 - 2 * Mountain(place)));
        if (free <= 0) return 0;
        var dense = Ease.Step(-0.06f, 0.3f, noise.Cloud(place.X / 62 + 90, place.Y / 62, 3))
            * Ease.Step(0, 13, free + 4 * noise.At(place.X / 9, place.Y / 9));
        if (dense <= 0.1f) return 0;
        var leaves = 0.7f * Crown(place / 6.2f) + 0.3f * Crown(place / 3.3f + new Vector2(40, 7)) + 1.5f * dense - 1.2f;
        return leaves <= 0 ? 0 : 0.6f + 2.2f * Math.Min(leaves, 1.2f);
    }

    /// <summary>A round top in each cell of a plane, 1 in its middle.</summary>
    float Crown(Vector2 place)
    {
        place = new(0.83f * place.X + 0.56f * place.Y, 0.83f * place.Y - 0.56f * place.X);                // no rows from north to south
        var (column, row, nearest) = ((int)MathF.Floor(place.X), (int)MathF.Floor(place.Y), 1f);
        for (var i = 0; i < 9; i++)
        {
            var (x, y) = (column + i % 3 - 1, row + i / 3 - 1);
            var aside = new Vector2(noise.At(x * 3.37f + 0.5f, y * 2.71f), noise.At(x * 2.71f, y * 3.37f + 0.5f));
            var top = new Vector2(x + 0.5f, y + 0.5f) + 0.8f * aside;
            nearest = Math.Min(nearest, Vector2.DistanceSquared(top, place));
        }
        return MathF.Max(0, 1 - 2.2f * nearest);
    }

    /// <summary>Units to the nearest name, sight or road.</summary>
    float Room(Vector2 place)
    {
        var room = float.MaxValue;
        foreach (var (zone, site) in sites)
        {
            room = Math.Min(room, Away(site, new(52, 12)));
            if (!MapSights.Has(zone)) continue;
            var half = MapSights.Half(zone);
            room = Math.Min(room, Away(site + new Vector2(0, AboveName + half * 0.4f), new(half * 0.7f, half * 0.4f)));
        }
        foreach (var spot in milestones) room = Math.Min(room, Vector2.Distance(place, spot) - 6);
        return room;

        // The distance to a rectangle with round corners, so that woods grow around it.
        float Away(Vector2 middle, Vector2 half)
        {
            var away = Vector2.Abs(place - middle) - half;
            return Vector2.Max(away, Vector2.Zero).Length() + Math.Min(0, Math.Max(away.X, away.Y));
        }
    }

    /// <summary>Units to the nearest river's bank, below 0 in its water.</summary>
    float ToRiver(Vector2 place) => rivers.Length == 0 ? float.MaxValue : rivers.Min(river => river.ToBank(place));

    /// <summary>Units to the nearest river's bank, from a table that is measured anew only where somebody sees the difference.</summary>
    float Bank(Vector2 place) => toRiver[place] is var far && far < 5 ? ToRiver(place) : far;

    static SKPoint On(Vector2 place) => new(Width / 2f + place.X, Height / 2f - place.Y);

    IEnumerable<MapRoad> Roads()
    {
        foreach (var (from, to) in ways)
        {
            if (!sites.TryGetValue(from, out var start)) continue;
            if (from > to && sites.ContainsKey(to)) continue;                // one of the two directions is enough
            if (End(from, to) is not { } end) continue;
            yield return new(start, start + Course(from, to, end), sites.ContainsKey(to) ? end + Course(to, from, start) : (start + end) / 2, end);
        }
    }

    /// <summary>The direction in which a road leaves a zone, so that it goes through without a corner.</summary>
    Vector2 Course(int zone, int next, Vector2 end)
    {
        var site = sites[zone];
        var others = ways.Where(way => way.From == zone && way.To != next).Select(way => End(zone, way.To)).OfType<Vector2>().ToList();
        var course = others is [var before] ? Vector2.Normalize(end - site) + Vector2.Normalize(site - before) : end - site;
        return course.Length() < 0.1f ? default : Vector2.Normalize(course) * Vector2.Distance(site, end) * 0.36f;
    }

    void DrawRoads(Sketch sketch)
    {
        var paths = Roads().Select(static road => Shapes.Build(path =>
        {
            path.MoveTo(On(road.Start));
            path.CubicTo(On(road.Leave), On(road.Arrive), On(road.End));
        })).ToList();
        foreach (var path in paths) sketch.Line(path, 4.8f, edge.Faded(0.6f));
        foreach (var path in paths) sketch.Line(path, 3, road);
    }

    void DrawBoats(Sketch sketch)
    {
        var chance = new Random(5);
        var boats = new List<Vector2>();
        for (var tries = 0; boats.Count < 3 && tries < 400; tries++)
        {
            var place = new Vector2(chance.Next(40 - Width / 2, Width / 2 - 40), chance.Next(90 - Height / 2, Height / 2 - 30));
            if (shore[place] > -34 || boats.Exists(other => Vector2.Distance(other, place) < 90)) continue;
            boats.Add(place);
            Scenery.Boat(sketch, On(place).X, On(place).Y, 26);
        }
    }
}
