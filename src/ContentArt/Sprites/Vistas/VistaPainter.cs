/*
 * Turns a Vista into a finished picture. The constructor fixes the camera, builds the massif,
 * finds the crags for each pixel column and draws the props into pictures. Paint then calls See
 * for each pixel of a reduced picture: it follows the look to land, water or sky, colours what it
 * meets with Surface, Plain or Sky, and lays air and props over it. See also fills distances,
 * which Outline needs afterwards. The result is repainted in strokes on a larger canvas, where
 * shadows, people and the vista's Air follow in this order.
 */
using SkiaSharp;

namespace Vantor.ContentArt;

/// <summary>Paints a landscape as light, air and water make it.</summary>
sealed partial class VistaPainter
{
    /// <summary>How much larger the canvas is than what is looked at: strokes hide the difference.</summary>
    const float Enlarged = 1.6f;

    readonly Vista vista;
    readonly Daylight hour;
    readonly int width, height;
    /// <summary>
    /// Focus is how many pixels a metre takes at a distance of one metre; horizon is a row of the
    /// reduced picture.
    /// </summary>
    readonly float focus, horizon;
    readonly Massif massif;
    readonly Crag[][] columns;
    readonly Vector3 eye, sun;
    readonly PropPicture[] props, mirrored, people;
    /// <summary>
    /// Written by See and read by Outline. Holds land, water and sky but no props, so props get no
    /// ink.
    /// </summary>
    readonly float[] distances;
    readonly SpaceNoise noise = new(3);
    readonly Noise drift = new(3);

    /// <summary>
    /// The size asked for is that of the canvas; the body overwrites both parameters with the
    /// reduced size, so 1600 becomes 1000 in what follows.
    /// </summary>
    public VistaPainter(int width, int height, Vista vista, PropStore store)
    {
        (this.vista, this.width, this.height, hour) = (vista, (int)(width / Enlarged), (int)(height / Enlarged), vista.Hour);
        (width, height) = (this.width, this.height);
        (focus, horizon) = (width * vista.Lens, height * vista.Horizon);
        (eye, sun) = (new(0, vista.Eye, 0), Vector3.Normalize(vista.Light));
        // Has to exist before the pictures are made, as Grounded asks it for heights.
        massif = new(vista.Crags, vista.Woods);
        columns = [.. Enumerable.Range(0, width).Select(x => massif.Before(new((x - width / 2f) / focus, 1)))];
        distances = new float[width * height];
        props = Pictures(static prop => prop is not Person, 1, Seen);
        // A mirror image is the prop turned over at the water's height 0 and seen by the same eye:
        // a roof at 20 m is drawn at -20 m.
        mirrored = vista.IsDry ? [] : Pictures(static prop => prop is not Person, 1, point => Seen(point with { Y = -point.Y }));
        // People are drawn at the size of the canvas, as they go onto it directly and not through
        // the strokes. Their distance is not scaled.
        people = Pictures(static prop => prop is Person, Enlarged, point => Seen(point) * new Vector3(Enlarged, Enlarged, 1));

        PropPicture[] Pictures(Func<Prop, bool> isMeant, float scale, Func<Vector3, Vector3> seen) =>
            [.. vista.Props.Where(isMeant).AsParallel().AsOrdered().Select(prop => new PropPicture(
                (prop with { At = Grounded(prop.At) }).Faces(store, vista), vista, (int)(width * scale), (int)(height * scale), seen,
                samples: scale > 1 ? 6 : 3))];
    }

    public byte[] Paint()
    {
        var seen = new Vector3[width * height];
        // A row writes its own part of seen and distances, so the rows need no lock; Outline has
        // to wait for them, as it looks at the rows above and below.
        Parallel.For(0, height, y =>
        {
            for (var x = 0; x < width; x++) seen[y * width + x] = Rich(See(x, y));
        });
        Outline(seen);
        var canvas = new BrushWork(seen, width, height, (int)(width * Enlarged), (int)(height * Enlarged));
        var painting = canvas.Paint([1 / 36f, 1 / 72f, 1 / 140f, 1 / 260f, 1 / 420f]);
        // After the strokes, which would smear them, and before the people, who stand on them.
        painting.Draw(Shadows);
        foreach (var person in people)                       // with a finer brush than the land
            painting.Wash(0, 0, painting.Width, painting.Height, (x, y) =>
                person.At(x, y).Color is { W: > 0 } color ? (Rich(Opaque(color)), color.W) : default);
        if (vista.Air is { } air) painting.Draw(air);
        return painting.Png(grain: 0.02f);
    }

    /// <summary>Ink along whatever stands before something much farther away; the nearer, the darker.</summary>
    void Outline(Vector3[] seen)
    {
        // Collected first and laid on at the end, since fresh ink would change the colour
        // differences of the pixels that follow.
        var lines = new List<(int Place, float Ink)>();
        for (var y = 1; y < height - 1; y++)
            for (var x = 1; x < width - 1; x++)
            {
                var place = y * width + x;
                var here = distances[place];
                var farthest = place;
                foreach (var next in (ReadOnlySpan<int>)[place - 1, place + 1, place - width, place + width])
                    if (distances[next] > distances[farthest]) farthest = next;
                // At 100 m a neighbour at 160 m gives no line, one at 180 m does. Sky counts as 9
                // times Sight, so land before it passes.
                if (distances[farthest] < here * 1.7f) continue;
                var parted = Math.Clamp((seen[place] - seen[farthest]).Length() * 5 - 0.3f, 0, 1);       // by mist they are not
                var ink = Math.Clamp(0.75f + drift.Cloud(x / 40f, y / 40f, 2), 0.1f, 1) * parted * MathF.Exp(-here / vista.Sight * 3);
                lines.Add((place, ink));
            }
        foreach (var (place, ink) in lines) seen[place] = Vector3.Lerp(seen[place], hour.DarkRock * 0.22f, ink);
    }

    /// <summary>Those of people, on the ground beside their feet.</summary>
    void Shadows(Sketch sketch)
    {
        foreach (var person in vista.Props.OfType<Person>())
        {
            // With focus 850 and a person at 8 m, a metre takes 850 * 1.6 / 8 = 170 pixels of the
            // canvas.
            var (feet, metre) = (Seen(Grounded(person.At)) * Enlarged, focus * Enlarged / person.At.Z);
            var fall = -MathF.Sign(sun.X) * 0.2f * metre;
            var shadow = SKRect.Create(feet.X + fall - 0.8f * metre, feet.Y - 0.1f * metre, 1.6f * metre, 0.23f * metre);
            sketch.Glow(Shapes.Oval(shadow), 0.07f * metre, new SKColor(0xFF0C1018).Faded(0.6f));
        }
    }

    /// <summary>What has no height stands on the ground.</summary>
    Vector3 Grounded(Vector3 point) => float.IsNaN(point.Y) ? point with { Y = massif.Height(point.X, point.Z) } : point;

    /// <returns>Where a point is on the painting, and how far away.</returns>
    Vector3 Seen(Vector3 point) => new(width / 2f + point.X / point.Z * focus, horizon - (point.Y - eye.Y) / point.Z * focus, point.Z);

    Vector3 See(int x, int y)
    {
        var way = Vector3.Normalize(new((x + 0.5f - width / 2f) / focus, (horizon - y - 0.5f) / focus, 1));
        // How far the look goes until height 0: from 30 m up with way.Y at -0.1 it is 300 m. A
        // level or rising look never gets there.
        var water = way.Y < 0 ? eye.Y / -way.Y : float.MaxValue;
        var land = massif.Meet(columns[x], eye, way, Math.Min(water, vista.Sight), 1 / focus);
        var far = land ?? (water < vista.Sight * 2 ? water : vista.Sight);
        // The exact comparison works because far was copied from water if the look ends there.
        var isSky = land is null && far != water;
        distances[y * width + x] = isSky ? vista.Sight * 9 : far;
        var behind = isSky ? Sky(way) : land is null ? Plain(columns[x], way, far, x, y) : Surface(columns[x], eye + way * far, far);
        var color = Air(way, far, behind, x, y, isSky);
        // Depth counts straight ahead but far along the look, hence the division: 100 m at way.Z
        // 0.8 are 125 m. The 3 m let a prop show although the ground it stands in is slightly
        // nearer. Props are laid on in list order, not by distance.
        foreach (var prop in props)
            if (prop.At(x, y) is { Color.W: > 0 } there && there.Depth / way.Z < far + 3)
                color = color * (1 - there.Color.W) + there.Color.W * Air(way, there.Depth / way.Z, Opaque(there.Color), x, y);
        return color;
    }

    /// <summary>As thick paint: full colours, deep shadows.</summary>
    static Vector3 Rich(Vector3 color)
    {
        color = Vector3.Clamp(color, Vector3.Zero, Vector3.One);
        // An S-shaped curve, mixed in by 40 %: 0.25 becomes 0.21 and 0.75 becomes 0.79. It needs
        // the clamp before it.
        color = Vector3.Lerp(color, color * color * (new Vector3(3) - 2 * color), 0.4f);
        return Vector3.Lerp(new(Vector3.Dot(color, new(0.3f, 0.55f, 0.15f))), color, 1.18f);
    }

    /// <summary>
    /// Takes the weighting by coverage out again; W must be above 0, which callers check first.
    /// </summary>
    static Vector3 Opaque(Vector4 color) => new Vector3(color.X, color.Y, color.Z) / color.W;

    /// <summary>Sand, or a lake that mirrors what stands behind it.</summary>
    Vector3 Plain(Crag[] near, Vector3 way, float far, int x, int y)
    {
        var point = eye + way * far;
        if (!vista.IsDry) return Water(near, point, way, far, x, y);
        var dunes = Math.Clamp(0.35f + drift.Cloud(point.X / 60, point.Z / 25, 5), 0, 1);
        return Vector3.Lerp(hour.Rock, hour.DarkRock, dunes) * (hour.Sun * 0.6f * Sunlit(point, 60) + hour.Shade);
    }

    Vector3 Water(Crag[] near, Vector3 point, Vector3 way, float far, int x, int y)
    {
        var calm = Math.Clamp(far / 900, 0.15f, 1);
        // The factor falls from 0.047 near by to 0.022 from 900 m on, so distant water lies
        // smoother.
        var ripples = new Vector2(drift.Cloud(point.X / 9, point.Z / 3.5f, 3), drift.Cloud(point.X / 5 + 50, point.Z / 2.2f, 3))
            * 0.035f / (0.6f + calm);
        // The absolute value and the 0.002 keep the reflected look rising, or it would run under
        // the water.
        var up = Vector3.Normalize(new(way.X + ripples.X, MathF.Abs(ripples.Y - way.Y) + 0.002f, way.Z));
        var land = massif.Meet(near, point, up, vista.Sight, 3 / focus);
        var seen = Sky(up);
        if (land is { } away)
            seen = Vector3.Lerp(Surface(near, point + up * away, far + away), hour.Low, 1 - MathF.Exp(-(away + far) / vista.Sight * 1.4f));
        var (mirrorX, mirrorY) = (x + (int)(ripples.X * height * 0.35f), y + (int)(ripples.Y * height * 0.35f));
        foreach (var prop in mirrored)
            if (prop.At(mirrorX, mirrorY) is { Color.W: > 0 } there && there.Depth < far + (land ?? float.MaxValue))
                seen = Vector3.Lerp(seen, Opaque(there.Color), there.Color.W);
        // The water's own colour takes 0.16 when one looks along it and up to 0.56 when one looks
        // down.
        return Vector3.Lerp(seen, Vector3.Lerp(hour.DarkLeaf, hour.High, 0.45f), 0.16f + 0.4f * Math.Clamp(-way.Y * 2.2f, 0, 1));
    }

    Vector3 Surface(Crag[] near, Vector3 point, float far)
    {
        var grain = far / focus;
        var spot = massif.Describe(near, point, grain);
        // The test for shadow starts a little off the surface, or the crag would shade its own
        // point.
        var lit = Math.Clamp(Vector3.Dot(spot.Normal, sun) * 0.9f + 0.1f, 0, 1)
            * Sunlit(point + spot.Normal * spot.Size * 0.08f, spot.Size);
        var sky = 0.55f + 0.45f * spot.Normal.Y;
        var shade = 1 - 0.55f * spot.Depth;

        var vein = noise.At(new Vector3(point.X, point.Y * 4, point.Z) / spot.Size * 1.7f);
        var rock = Vector3.Lerp(hour.Rock, hour.DarkRock, Math.Clamp(0.35f + 0.5f * vein + spot.Depth * 0.7f, 0, 1));
        // Fine growth is used while a pixel covers at most 5 cm; farther away it would turn into
        // specks.
        var growth = grain > 0.05f ? 0.25f * noise.At(point / 60)
            : 0.4f * noise.At(point / 1.3f) + 0.45f * noise.At(point * new Vector3(6, 2, 6)) - 0.15f;
        var leaf = Vector3.Lerp(hour.DarkLeaf, hour.Leaf, Math.Clamp(spot.Normal.Y * 0.9f + growth, 0, 1));
        var color = Vector3.Lerp(rock, leaf, spot.Leaf);
        // Snow sets in over 220 m of height, and vein frays its edge: at 0.2 it starts 44 m lower.
        // An unset SnowLine makes this part 0.
        var snow = Math.Max(hour.Snow, Math.Clamp((point.Y - vista.SnowLine) / 220 + vein, 0, 1));
        if (snow > 0)
            color = Vector3.Lerp(color, new(0.95f, 0.97f, 1), snow * Math.Clamp((spot.Normal.Y + 0.25f * vein - 0.18f) * 4, 0, 1));
        return color * (hour.Sun * lit + hour.Shade * sky * shade);
    }

    /// <summary>How much of the sun reaches a point past the mountains before it.</summary>
    float Sunlit(Vector3 point, float size)
    {
        var open = 1f;
        for (var far = size * 0.2f; far < size * 9; far *= 1.7f)
        {
            var distance = float.MaxValue;
            foreach (ref readonly var crag in vista.Crags.AsSpan())
                distance = Math.Min(distance, crag.Distance(point + sun * far) + crag.Wide * 0.05f);
            // A look that just grazes a crag gives half light; full light needs a gap of a seventh
            // of the way, so shadows grow softer with distance.
            open = Math.Min(open, 0.5f + distance / far * 3.5f);
            if (open <= 0) return 0;
        }
        return open;
    }
}
