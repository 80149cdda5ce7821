/*
 * Builds the meshes of a round pond from code, with the middle of the pond as origin and y as
 * height. The public methods don't call one another: each returns a new sketch for one layer, and
 * Stones gathers the solid parts from the private builders. What holds the layers together is the
 * set of radii and heights at the top, from which ground, kerbs, water, fish and fallen petals
 * take their places. Most points on a circle come from At, which counts angles as shares of a
 * whole turn. There is no changing state, and the random numbers have fixed seeds, so the same
 * arguments give the same shapes again.
 */
using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>
/// A round pond in the middle of a square, with a lotus of marble on its island. Two rows of stones lead over it along z, and the water is so shallow
/// that one can walk in it. Heights are measured from the square.
/// </summary>
static class LotusPond
{
    /// <summary>Metres from the middle to both edges of the water, to the end of its kerb, and to the square's own ground.</summary>
    public const float Island = 3.3f, Shore = 5.6f, Kerb = 6.06f, Apron = 7.3f;

    /// <summary>
    /// Shared by Water, Carps and Blossoms, so they rise and sink together. It must stay above
    /// -0.2, where the inner faces of both kerbs end, or the edge of the water would show beneath
    /// them.
    /// </summary>
    public const float WaterLevel = -0.07f;

    const float Bed = -0.36f, Top = 0.07f;
    /// <summary>
    /// Both the ground and the water are cut into this many segments.
    /// </summary>
    const int Sides = 72;

    static readonly Color vein = new(0.78f, 0.70f, 0.72f), stone = new(0.62f, 0.62f, 0.61f), moss = new(0.40f, 0.46f, 0.32f),
        brass = new(0.92f, 0.70f, 0.34f);

    /// <summary>All parts that people can stand on.</summary>
    public static MeshSketch Stones()
    {
        // The profile falls from the square to the bed, crosses it and climbs the island. It stops
        // 0.2 m from the middle, where the brass knob of Lotus, 0.284 m in radius at its foot,
        // stands over the hole.
        var pond = Turned(new(0.20f, 0.30f, 0.32f), (Apron, 0.006f), (Kerb - 0.1f, 0.012f), (Shore + 0.1f, 0.03f), (Shore + 0.04f, -0.1f),
            (Shore, Bed), (Island, Bed), (Island - 0.02f, -0.1f), (Island - 0.1f, 0.012f), (0.2f, 0.012f))
            .Add(Tesserae()).Add(Waves());
        // The profile starts on the paving, goes over the top and ends below the water at -0.2, so
        // neither the waterline nor the ground's own wall behind the stone is seen.
        for (var piece = 0; piece < 30; piece++)
            pond.Add(Bowed(piece, 30, (Kerb, 0), (Kerb - 0.015f, Top - 0.03f), (Kerb - 0.06f, Top), (Shore + 0.07f, Top),
                (Shore + 0.01f, Top - 0.025f), (Shore - 0.03f, Top - 0.07f),
                (Shore, Top - 0.12f), (Shore + 0.02f, -0.2f)));
        for (var piece = 0; piece < 18; piece++)
            pond.Add(Bowed(piece, 18, (Island - 0.02f, -0.2f), (Island, Top - 0.12f), (Island + 0.03f, Top - 0.07f),
                (Island - 0.01f, Top - 0.025f), (Island - 0.07f, Top),
                (Island - 0.36f, Top), (Island - 0.41f, Top - 0.03f), (Island - 0.42f, 0)));
        // Three stones on each side, at 3.72, 4.45 and 5.18 m from the middle. With a depth of
        // about 0.7 m each, they leave narrow gaps and fit between Island and Shore; a change to
        // either radius needs a new spacing.
        foreach (var side in new[] { -1, 1 })
            for (var step = 0; step < 3; step++)
                pond.Add(Step(step + side, side * (Island + 0.42f + step * 0.73f)));
        // The radius of 2.84 m leaves 4 cm to the foot of the island's kerb, which ends at Island
        // - 0.42 = 2.88 m.
        return pond.Add(Lotus(Island - 0.46f).Occlude(0.3f, 0.75f));
    }

    /// <summary>A surface that runs around the middle, from its outer edge inwards.</summary>
    static MeshSketch Turned(Color color, params ReadOnlySpan<(float Away, float Height)> profile)
    {
        var rings = new List<Vector3[]>();
        foreach (var (away, height) in profile) rings.Add(MeshSketch.Ring(new(0, height, 0), away, away, Sides));
        return MeshSketch.Loft(rings, startCap: false, endCap: false).Of(Stuff.Plaster, color);
    }

    /// <summary>
    /// Turn is a share of the circle: 0 lies towards -z, 0.25 towards -x, and values above 1 simply
    /// go round again. The pattern always matches and only serves to name sine and cosine within an
    /// expression, so the default is never returned.
    /// </summary>
    static Vector3 At(float turn, float away, float height) => MathF.SinCos(turn * MathF.Tau) is var (sin, cos)
        ? new(-sin * away, height, -cos * away) : default;

    /// <summary>One of the stones of a kerb, with worn edges.</summary>
    static MeshSketch Bowed(int piece, int pieces, params ReadOnlySpan<(float Away, float Height)> profile)
    {
        const int Parts = 3;
        // A share of the stone's length left free at both ends, so the gap between two neighbours
        // is 0.036 of a length.
        const float Joint = 0.018f;
        var (rings, unevenness) = (new List<Vector3[]>(), 0.008f * MathF.Sin(piece * 2.4f));
        // Only heights above 0 are altered, so the foot stays where the profile puts it. There the
        // whole stone is lifted or sunk by up to 8 mm, and its two ends drop 12 mm more, which
        // rounds it towards the joints: a top of 0.07 becomes 0.058 at the ends before the
        // unevenness. A plain loop is used because a span can't be captured by a lambda.
        foreach (var (away, height) in profile)
            rings.Add([.. Enumerable.Range(0, Parts + 1)
                .Select(part => At((piece + Joint + (1 - 2 * Joint) * part / Parts) / pieces, away,
                    height + (height > 0 ? unevenness - (part is 0 or Parts ? 0.012f : 0) : 0)))]);
        // The rows span one stone and not a full circle, so they must not be closed from last
        // point to first.
        return MeshSketch.Loft(rings, startCap: false, endCap: false, isClosed: false).Smooth(60).Of(Stuff.Plaster, Worn(piece));
    }

    /// <summary>The colour of a stone by its number: each differs a little.</summary>
    static Color Worn(int number)
    {
        // The remainder runs through 0, 2, 4, 1, 3 for successive numbers, so neighbours differ
        // clearly and the shade stays between 0.82 and 1.08. This holds for numbers from 0 up, as
        // a negative one would give a negative remainder.
        var shade = 0.82f + 0.065f * (number * 7 % 5);
        return Color.Lerp(stone, moss, number % 4 == 0 ? 0.4f : 0.08f) * new Color(shade, shade, shade);
    }

    /// <summary>One of the stones that lead over the water, each of a width of its own.</summary>
    static MeshSketch Step(int number, float z)
    {
        const int Corners = 14;
        // Wide is half the width, from 0.70 to 0.90 m. Noise shifts the ragged outline, so stones
        // with the same number still differ by their z.
        var (wide, noise) = (0.80f + 0.10f * MathF.Sin(number * 3 + z), number * 1.7f + z);
        (float Size, float Height)[] profile = [(0.90f, Bed), (1, -0.12f), (1.01f, Top - 0.05f), (0.98f, Top - 0.015f), (0.92f, Top),
            (0.3f, Top + 0.012f)];
        // Rows go from the bed up to the slightly domed top. They share one noise, so the outline
        // keeps its shape from row to row and only its size changes. The start needs no cap, since
        // it stands on the bed.
        return MeshSketch.Loft([.. profile.Select(step => Enumerable.Range(0, Corners).Select(corner =>
        {
            var (sin, cos) = MathF.SinCos(corner * MathF.Tau / Corners);
            var worn = step.Size * (1 + 0.05f * MathF.Sin(corner * 2.1f + noise) + 0.04f * MathF.Sin(corner * 1.3f - noise));
            // The 9 keeps the number given to Worn positive, as Stones counts from -1. The last
            // sine moves the stone up to 14 cm sideways, so the path isn't quite straight.
            return new Vector3(-sin * wide * worn + 0.14f * MathF.Sin(number * 7 + z), step.Height, z - cos * 0.35f * worn);
        }).ToArray())], startCap: false).Smooth(60).Of(Stuff.Plaster, Worn(number + 9));
    }

    /// <summary>The pond's bed of small glazed stones.</summary>
    static MeshSketch Tesserae()
    {
        const int Rings = 10, Count = 96;
        const float Joint = 0.07f;
        Color deep = new(0.13f, 0.27f, 0.31f), bright = new(0.30f, 0.48f, 0.47f), foam = new(0.66f, 0.68f, 0.60f);
        // The fixed seed gives the same bed on each call. Changing the number or order of draws
        // recolours the tiles that follow.
        var (bed, chance) = (new MeshSketch(), new Random(8));
        for (var ring = 0; ring < Rings; ring++)
            for (var tile = 0; tile < Count; tile++)
            {
                var (inner, outer) = (Ease.Mix(Island, Shore, (ring + Joint) / Rings), Ease.Mix(Island, Shore, (ring + 1f) / Rings));
                // Odd rings are shifted by half a tile, so the joints don't line up. The last tile
                // then ends beyond a whole turn, which At allows.
                var (from, to) = ((tile + Joint + 0.5f * (ring % 2)) / Count, (tile + 1f + 0.5f * (ring % 2)) / Count);
                // The distance, in rings, from a wavy line that swings 3 rings around the middle
                // of the bed, 96 / 12 = 8 times per round. At tile 3 the line is at ring 7.5, so
                // rings 7 and 8 are both 0.5 away and become foam.
                var wave = MathF.Abs(ring - 4.5f - 3 * MathF.Sin(tile * MathF.Tau / 12));
                var shade = 0.78f + 0.34f * chance.NextSingle();
                // Away from the foam the colour deepens with distance, blurred by chance. The
                // clamp is needed because the distance reaches 7.5, and 7.5 / 6 is more than 1.
                // Foam tiles skip this draw, so a wider foam band also changes the tiles after it.
                var color = (wave < 0.75f ? foam
                    : Color.Lerp(bright, deep, Math.Clamp(wave / 6 + 0.3f * (chance.NextSingle() - 0.5f), 0, 1)))
                    * new Color(shade, shade, shade);
                // One centimetre above the bed, which would otherwise lie in the same plane.
                bed.Add(new MeshSketch().Quad(At(from, outer, Bed + 0.01f), At(to, outer, Bed + 0.01f), At(to, inner, Bed + 0.01f),
                    At(from, inner, Bed + 0.01f)).Of(Stuff.Plain, color));
            }
        return Level(bed);
    }

    /// <summary>The paved ring of waves around the pond.</summary>
    static MeshSketch Waves()
    {
        const int Count = 56;
        const float Joint = 0.03f, Low = 0.012f, High = 0.024f;
        Color pale = new(0.68f, 0.66f, 0.62f), blue = new(0.17f, 0.31f, 0.42f);
        var waves = new MeshSketch();
        for (var wave = 0; wave < Count; wave++)
        {
            var shade = 0.80f + 0.08f * (wave * 7 % 5);
            // Corners of one wave as shares of its width and metres from the middle, mirrored
            // about 0.5. The pale stone fills the space from the kerb to the tip, the two blue
            // ones what remains out to Apron.
            Vector3 left = Spot(Joint, Kerb), leftShoulder = Spot(Joint, 6.5f), leftCrest = Spot(0.2f, 6.78f), tip = Spot(0.5f, 7),
                right = Spot(1 - Joint, Kerb), rightShoulder = Spot(1 - Joint, 6.5f), rightCrest = Spot(0.8f, 6.78f);
            // The three outlines run the same way round, which gives their triangles the same
            // facing. A blue outline must begin at a corner from which its other corners can be
            // reached in a straight line, as Lay spreads its triangles from there.
            Lay(pale, left, right, rightShoulder, rightCrest, tip, leftCrest, leftShoulder);
            Lay(blue, Spot(0, Apron), leftShoulder, leftCrest, tip, Spot(0.5f, Apron));
            Lay(blue, Spot(1, Apron), Spot(0.5f, Apron), tip, rightCrest, rightShoulder);

            Vector3 Spot(float share, float away) => At((wave + share) / Count, away, Low);

            void Lay(Color color, params ReadOnlySpan<Vector3> edge)
            {
                var (piece, middle) = (new MeshSketch(), edge[0]);
                // Adds up to the mean of the corners without summing large coordinates.
                foreach (var corner in edge[1..]) middle += (corner - edge[0]) / edge.Length;
                for (var i = 0; i < edge.Length; i++)
                {
                    var (here, next) = (edge[i], edge[(i + 1) % edge.Length]);
                    // Pale pieces are raised: a sloping border 4.5 cm wide climbs from 0.012 to
                    // 0.036, and triangles to the middle close the top. Others stay flat. The test
                    // needs the plain colour, so the shade is only multiplied in afterwards.
                    if (color == pale) piece.Quad(Inner(here), Inner(next), next, here)
                        .Triangle(new(middle with { Y = Low + High }), new(Inner(next)), new(Inner(here)));
                    else if (i > 0) piece.Triangle(new(edge[0]), new(next), new(here));
                }
                waves.Add(piece.Smooth(60).Of(Stuff.Plaster, color * new Color(shade, shade, shade)));

                Vector3 Inner(Vector3 corner) => corner + Vector3.Normalize(middle - corner) * 0.045f + new Vector3(0, High, 0);
            }
        }
        return waves;
    }

    /// <summary>The flower of marble: three rows of petals within lines of brass.</summary>
    static MeshSketch Lotus(float radius)
    {
        Color rose = new(0.50f, 0.27f, 0.29f), blush = new(0.80f, 0.62f, 0.58f), jade = new(0.20f, 0.31f, 0.28f);
        var lotus = new MeshSketch();
        for (var slab = 0; slab < 40; slab++)
        {
            var shade = 0.8f + 0.08f * (slab * 7 % 5);
            // Two rings of slabs, the inner one darker, with a joint of 0.01 of the radius, or 2.8
            // cm, between them.
            foreach (var (outer, inner, tone) in new[] { (radius, 0.76f * radius, 1f), (0.75f * radius, 0.3f, 0.8f) })
                lotus.Add(Level(new MeshSketch()
                    .Quad(At((slab + 0.03f) / 40, outer, 0.026f), At((slab + 0.97f) / 40, outer, 0.026f),
                        At((slab + 0.97f) / 40, inner, 0.026f), At((slab + 0.03f) / 40, inner, 0.026f)))
                    .Of(Stuff.Plain, new Color(0.15f, 0.27f, 0.38f) * new Color(shade * tone, shade * tone, shade * tone)));
        }
        // From and to, like wide, are shares of the radius; wide is half a petal's width. Rows
        // further in start higher, so they lie over the ones before. A turn of 0.5 sets a row off
        // by half a petal: petal 3 of the second row stands at 3.5 * 360 / 12 = 105 degrees.
        foreach (var (petals, from, to, wide, low, turn, root, tip) in new[]
        {
            (12, 0.30f, 0.96f, 0.20f, 0.026f, 0f, jade, new Color(0.40f, 0.51f, 0.43f)),
                (12, 0.26f, 0.88f, 0.19f, 0.036f, 0.5f, rose, blush),
            (10, 0.16f, 0.66f, 0.165f, 0.056f, 0, new(0.60f, 0.36f, 0.36f), new(0.86f, 0.73f, 0.67f)),
                (8, 0.08f, 0.42f, 0.13f, 0.076f, 0.5f, new(0.68f, 0.47f, 0.44f), new(0.92f, 0.84f, 0.76f)),
        })
            for (var petal = 0; petal < petals; petal++)
                lotus.Add(Petal(radius * from, radius * to, radius * wide, low, root, tip)
                    .Turn(Vector3.UnitY, (petal + turn) * 360 / petals));
        return lotus.Add(MeshSketch.Lathe([new(0.10f * radius, 0.07f), new(0.098f * radius, 0.125f), new(0.07f * radius, 0.135f)], 20)
            .Of(Stuff.Plain, brass));
    }

    /// <summary>A petal along z. Its middle stands out, its edges lie on the ground.</summary>
    static MeshSketch Petal(float from, float to, float half, float low, Color root, Color tip)
    {
        const int Length = 6;
        const float Rise = 0.05f, Rim = 0.017f;
        float[] across = [-1, -0.6f, 0, 0.6f, 1];
        Vector3[] Row(Func<float, Vector3> spot) => [.. Enumerable.Range(0, Length + 1).Select(i => spot((float)i / Length))];
        // Half the width at a share of the length: about 0.18 of half at the root, widest a little
        // beyond the middle, and 0 at the tip. There the sine of a rounded pi comes out just below
        // zero, and without Max the fractional power would give NaN.
        float Wide(float share) => half * MathF.Pow(MathF.Max(0, MathF.Sin(MathF.PI * MathF.Pow(0.06f + 0.94f * share, 1.25f))), 0.72f);
        // The parabola across the petal is 0 at the edges, which therefore stay at low. Lengthwise
        // the ridge starts at 0.023, reaches 0.05 before the middle and ends near 0.008.
        float High(float side, float share) => low + Rise * (1 - side * side) * MathF.Sin(MathF.PI * (0.15f + 0.8f * share));
        var face = MeshSketch.Loft([.. across.Select(side => Row(share => new(side * Wide(share), High(side, share), Ease.Mix(from, to, share))))],
            startCap: false, endCap: false, isClosed: false).Smooth(70).Of(Stuff.Plaster);
        // Reads x and z of a petal that still lies along z, so it has to run before Lotus turns
        // the petal into place.
        face.Paint(corner => Color.Lerp(root, tip, Ease.Step(from, to, corner.Position.Z))
            * (MathF.Abs(corner.Position.X) < 0.1f * half ? vein : Color.White));
        var rim = new MeshSketch();
        foreach (var side in new[] { -1, 1 })
        {
            Vector3[] inner = Row(share => new(side * Wide(share), low + 0.004f, Ease.Mix(from, to, share))),
                outer = Row(share => new(side * (Wide(share) + Rim), low + 0.002f, Ease.Mix(from, to + Rim, share)));
            // The two sides mirror each other, which would reverse the facing of one; swapping the
            // rows keeps both facing the same way.
            rim.Add(MeshSketch.Loft(side < 0 ? [outer, inner] : [inner, outer], startCap: false, endCap: false, isClosed: false));
        }
        return face.Add(Level(rim).Of(Stuff.Plain, brass));
    }

    /// <summary>
    /// Makes a sketch take light as if it were flat. It changes the corners in place and returns
    /// the same sketch, so it reaches only what has been added by then.
    /// </summary>
    static MeshSketch Level(MeshSketch sketch)
    {
        foreach (ref var corner in sketch.Corners) corner.Normal = Vector3.UnitY;
        return sketch;
    }

    public static MeshSketch Water(Surface surface)
    {
        // The ring runs 5 cm beyond Shore and Island, so its edges are hidden behind the kerbs.
        var (water, clear) = (new MeshSketch(), new Color(0.54f, 0.84f, 0.86f));
        for (var piece = 0; piece < Sides; piece++)
            water.Quad(Wet(piece, Shore + 0.05f), Wet(piece + 1, Shore + 0.05f), Wet(piece + 1, Island - 0.05f),
                Wet(piece, Island - 0.05f));
        return water.Cover(surface);

        // The cast matters: in whole numbers the division would give 0 for each piece below Sides.
        Corner Wet(int piece, float away) => new(At((float)piece / Sides, away, WaterLevel)) { Normal = Vector3.UnitY, Color = clear };
    }

    /// <summary>Carps that follow each other around the island.</summary>
    /// <param name="shoal">The number of the shoal, by which it differs from others.</param>
    public static MeshSketch Carps(int shoal, int count)
    {
        var carps = new MeshSketch();
        for (var carp = 0; carp < count; carp++)
        {
            // Numbers differ between shoals as long as a shoal has at most 17 carps.
            var number = shoal * 17 + carp;
            // Carps are spread evenly and moved by at most 0.35 of their spacing, so at least 0.3
            // of it remains between two places. Lanes lie from 3.8 to 5.1 m, half a metre clear of
            // both shores. Unlike for At, the turn is in radians. A count of 0 gives an empty
            // sketch.
            carps.Add(Carp(number, (carp + 0.35f * MathF.Sin(number * 5)) * MathF.Tau / count,
                Ease.Mix(Island + 0.5f, Shore - 0.5f, 0.5f + 0.5f * MathF.Sin(number * 2.4f)),
                    WaterLevel - 0.055f - 0.025f * (number % 3)));
        }
        return carps;
    }

    static MeshSketch Carp(int number, float turn, float lane, float depth)
    {
        const int Around = 8;
        (float Along, float Wide, float High)[] body = [(0, 0.014f, 0.012f), (0.04f, 0.040f, 0.038f), (0.12f, 0.062f, 0.062f),
            (0.25f, 0.073f, 0.076f), (0.37f, 0.066f, 0.070f),
            (0.48f, 0.048f, 0.052f), (0.58f, 0.020f, 0.030f), (0.64f, 0.012f, 0.034f)];
        var size = 1 + 0.1f * (number % 4);
        Color white = new(1.35f, 1.30f, 1.22f), red = number % 4 == 3 ? new(1.40f, 0.82f, 0.18f) : new(1.45f, 0.34f, 0.08f),
            ink = new(0.12f, 0.12f, 0.15f);
        var skin = MeshSketch.Loft([.. body.Select(part =>
            Enumerable.Range(0, Around).Select(p => MathF.SinCos(-p * MathF.Tau / Around) is var (sin, cos)
            ? new Vector3(part.Along, sin * part.High, cos * part.Wide) : default).ToArray())]).Smooth(80).Of(Stuff.Plain);
        // Painted while the body is still straight, with x running from nose to tail, because Bend
        // changes the positions that the pattern is made from.
        skin.Paint(corner =>
        {
            var (along, up) = (corner.Position.X, corner.Position.Y);
            if (up < -0.02f) return white;
            var patch = MathF.Sin(along * 13 + number * 1.7f) + 0.7f * MathF.Sin(corner.Position.Z * 38 + number);
            // Patch lies between -1.7 and 1.7. A limit of -1.2 colours nearly the whole back of
            // the orange carps, -0.1 about half of the red ones. Ink is tested first, so it wins
            // where both would apply.
            return number % 5 == 4 && patch < -0.75f ? ink : patch > (number % 4 == 3 ? -1.2f : -0.1f) ? red : white;
        });
        var fins = new MeshSketch();
        Fin(red, new(0.62f, 0.02f, 0), new(0.80f, 0.075f, 0.05f), new(0.73f, 0, 0));
        Fin(red, new(0.62f, -0.02f, 0), new(0.73f, 0, 0), new(0.79f, -0.06f, -0.05f));
        foreach (var side in new[] { -1, 1 })
        {
            Fin(white, new(0.14f, -0.03f, side * 0.055f), new(0.24f, -0.045f, side * 0.16f), new(0.22f, -0.035f, side * 0.06f));
            Fin(white, new(0.38f, -0.04f, side * 0.045f), new(0.46f, -0.05f, side * 0.105f), new(0.44f, -0.04f, side * 0.04f));
        }
        Fin(white, new(0.22f, 0.07f, 0), new(0.30f, 0.125f, 0), new(0.46f, 0.055f, 0));
        // Skin and fins are bent together, so they stay attached. Length along x becomes an angle
        // by dividing by the lane's radius: 0.64 m on a lane of 4 m is 0.16 radians. The sideways
        // swing is zero at 0.15, behind the head, and may grow towards the tail.
        return skin.Add(fins).Bend(spot =>
        {
            var swing = 0.05f * (spot.X - 0.15f) * MathF.Sin(spot.X * 7 + number * 1.9f) * 3;
            var (sin, cos) = MathF.SinCos(turn + size * spot.X / lane);
            var away = lane + size * (spot.Z + swing);
            return new(sin * away, depth + size * spot.Y, cos * away);
        }).Smooth(70);

        void Fin(Color color, Vector3 a, Vector3 b, Vector3 c) =>
            fins.Add(new MeshSketch().Triangle(new(a), new(b), new(c)).Of(Stuff.Plain, color).Line());
    }

    /// <summary>Fallen petals at the kerbs, on the water and around it.</summary>
    public static MeshSketch Blossoms()
    {
        var (blossoms, chance) = (new MeshSketch(), new Random(12));
        for (var i = 0; i < 330; i++)
        {
            var (drift, turn) = (chance.NextSingle(), chance.NextSingle());
            if (MathF.Sin(turn * 40) + 0.8f * MathF.Sin(turn * 17 + 2) < -0.3f) continue;               // they lie in heaps
            // Petals go in turn to the paving, the water and the island. Squaring drift crowds
            // them at the kerb: half of the draws fall within the first quarter of the strip, such
            // as 12.5 of 50 cm on the paving.
            var (away, height) = i % 3 == 0 ? (Kerb + 0.02f + 0.5f * drift * drift, 0.022f) : i % 3 == 1
                ? (Shore - 0.04f - 0.9f * drift * drift, WaterLevel + 0.006f)
                : (Island - 0.45f - 0.3f * drift * drift, 0.034f);
            var (middle, size) = (At(turn, away, height), 0.022f + 0.014f * chance.NextSingle());
            var (sin, cos) = MathF.SinCos(chance.NextSingle() * MathF.Tau);
            // Two half diagonals at right angles seen from above, the second 0.7 as long. The
            // small height tilts the petal.
            Vector3 along = new Vector3(sin, 0.12f, cos) * size, aside = new Vector3(cos, 0, -sin) * size * 0.7f;
            blossoms.Add(new MeshSketch().Quad(middle - along, middle + aside, middle + along, middle - aside)
                .Of(Stuff.Plain, Color.Lerp(new(0.94f, 0.52f, 0.62f), new(1.08f, 0.84f, 0.88f), chance.NextSingle())));
        }
        return Level(blossoms);
    }

    /// <summary>Leaves that lie on the water, some with a flower between them.</summary>
    public static MeshSketch Leaves()
    {
        const int Edge = 13;
        var leaves = new MeshSketch();
        // The leaves are grouped around the origin at height 0, not placed on the pond's water, so
        // the caller has to move them there.
        foreach (var (x, z, size, turn) in new[] { (0f, 0f, 0.34f, 0f), (0.55f, 0.18f, 0.25f, 2.1f), (-0.38f, 0.42f, 0.22f, 4f),
            (0.2f, -0.47f, 0.18f, 1.2f) })
        {
            // The corners leave out 0.2 radians on either side of turn, which makes the notch of
            // the leaf.
            Vector3 Spot(int corner, float away, float height) =>
                MathF.SinCos(turn + 0.2f + corner * (MathF.Tau - 0.4f) / Edge) is var (sin, cos)
                ? new(x + sin * size * away, height, z + cos * size * away) : default;
            Vector3[] Row(float away, float height) => [.. Enumerable.Range(0, Edge + 1).Select(corner =>
                Spot(corner, away * (1 + 0.03f * MathF.Sin(corner * 2.2f)), height + 0.004f * MathF.Sin(corner * 2.6f + size * 30)))];
            // The rows start below the rim, rise over it and run inwards almost to the middle.
            // Closing them would fill the notch.
            var leaf = MeshSketch.Loft([Row(0.98f, -0.012f), Row(1.02f, 0.022f), Row(0.90f, 0.010f), Row(0.03f, 0.008f)], startCap: false,
                endCap: false, isClosed: false).Smooth(50).Of(Stuff.Plain);
            // The limit of 0.96 falls between the rows: with its waviness the rim is never nearer
            // than 0.989 and the next row never further than 0.927, so the red stays at the edge.
            leaves.Add(leaf.Paint(corner => Vector2.Distance(new(corner.Position.X, corner.Position.Z), new(x, z)) / size is var away
                ? Color.Lerp(new(0.46f, 0.60f, 0.28f), Color.Lerp(new(0.14f, 0.36f, 0.20f), new(0.28f, 0.42f, 0.17f), size * 2 - 0.3f),
                    Ease.Step(0, 0.5f, away)) * (away > 0.96f ? new(0.90f, 0.62f, 0.52f) : Color.White) : default));
        }
        return leaves;
    }

    /// <summary>A lotus in flower, a hand above the water.</summary>
    public static MeshSketch Flower()
    {
        var flower = MeshSketch.Lathe([new(0.015f, -0.3f), new(0.013f, 0.1f)], 5).Of(Stuff.Plain, new(0.34f, 0.52f, 0.26f))
            .Add(MeshSketch.Lathe([new(0.02f, 0.1f), new(0.045f, 0.15f), new(0.04f, 0.16f)], 9).Of(Stuff.Plain, new(0.98f, 0.80f, 0.28f)));
        // A larger open makes a petal steeper, not wider open: it adds height and takes away
        // reach. The first row reaches 0.175 m outwards, the last only 0.058, so the rows close
        // towards the heart.
        foreach (var (petals, open, length, start) in new[] { (9, 0.30f, 0.20f, 0f), (8, 0.62f, 0.19f, 20), (6, 0.98f, 0.16f, 5) })
            for (var petal = 0; petal < petals; petal++)
            {
                Vector3[] Row(float side) => [.. Enumerable.Range(0, 4).Select(i => i / 3f).Select(share =>
                    new Vector3(side * 0.052f * MathF.Pow(MathF.Max(0, MathF.Sin(MathF.PI * (0.08f + 0.92f * share))), 0.7f),
                        share * length * open + 0.02f * side * side + 0.05f * share * share,
                        0.02f + share * length * (1.1f - 0.75f * open)))];
                // The order counts: colour depends on the distance from the petal's root at the
                // origin, then the petal is lifted to the top of the stalk at 0.1, and only then
                // turned around it.
                flower.Add(MeshSketch.Loft([Row(1), Row(0), Row(-1)], startCap: false, endCap: false, isClosed: false).Smooth(60).Line()
                    .Of(Stuff.Plain)
                    .Paint(corner => Color.Lerp(new(1.1f, 0.95f, 0.92f), new(1.04f, 0.44f, 0.58f),
                        Ease.Step(0.05f, 0.2f, new Vector2(corner.Position.Y, corner.Position.Z).Length())))
                    .Move(0, 0.1f, 0).Turn(Vector3.UnitY, start + petal * 360f / petals));
            }
        return flower;
    }
}
