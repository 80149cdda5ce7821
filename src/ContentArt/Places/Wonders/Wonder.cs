/*
 * Makes landmarks for different lands, each by one method that stands alone and returns a finished
 * mesh in metres. They share only the colours; random numbers and noise start from fixed seeds, so
 * a landmark comes out the same each time unless its arguments differ. The sheets of water, ice
 * and light are grids whose local functions compute a point from its row and column, so that
 * neighbouring quads meet exactly.
 */
using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>
/// The great things by which one knows a land, so large that players see them on arrival. Fronts are +z, feet reach some metres into the ground.
/// </summary>
static class Wonder
{
    static readonly Color
        stone = new(0.86f, 0.86f, 0.80f), straw = new(0.90f, 0.78f, 0.52f), twine = new(0.56f, 0.46f, 0.30f),
        paper = new(1, 0.99f, 0.94f),
        ice = new(0.62f, 0.82f, 0.96f), deepIce = new(0.34f, 0.56f, 0.78f), snow = new(0.94f, 0.97f, 1),
        stream = new(0.58f, 0.76f, 0.84f), foam = new(0.98f, 1, 1);

    /// <summary>An old tree with a rope around it from which white papers hang.</summary>
    /// <param name="other">The second colour of its leaves.</param>
    public static MeshSketch Elder(int seed, Leaf leaf, Color other)
    {
        const float High = 25, Rope = 5.2f;
        var tree = new Tree(seed).Elder(High, 27, leaf, Color.White, other);
        // Point 18 falls on point 0 and closes the ring. The rope sags by 0.7 at the front and not
        // at all on the back half, where the cosine is below 0.
        Vector3[] ring = [.. Enumerable.Range(0, 19).Select(static i => MathF.SinCos(i * MathF.Tau / 18))
            .Select(static way => new Vector3(way.Sin * 2.5f, Rope - 0.7f * Math.Max(0, way.Cos), way.Cos * 2.4f))];
        // 24 whole waves around the trunk leave no seam where the angle jumps, and the share of
        // height slants them like twisted strands.
        tree.Add(MeshSketch.Tube(ring, 0.36f, 7).Smooth(60).Of(Stuff.Plain).Paint(static corner =>
            Color.Lerp(twine, straw, 0.5f + 0.5f * MathF.Sin(MathF.Atan2(corner.Position.X, corner.Position.Z) * 24 + corner.Position.Y * 7))));
        for (var i = 0; i < 9; i++)
        {
            // Nine papers from -2.08 to 2.08 radians, about 119 degrees to either side, so the
            // back stays free.
            var (sin, cos) = MathF.SinCos((i - 4) * 0.52f);
            // Follows the sag of the rope, just outside its surface: 2.5 + 0.36 is 2.86, and the
            // papers hang at 2.9.
            var from = new Vector3(sin * 2.9f, Rope - 0.4f - 0.7f * Math.Max(0, cos), cos * 2.8f);
            var side = new Vector3(cos, 0, -sin) * 0.26f;
            for (var fold = 0; fold < 3; fold++)                                 // each a step aside from the one above
            {
                // Folds are 0.72 long but start 0.62 apart, so each overlaps the next by 0.10.
                var top = from + side * (fold % 2 == 0 ? 0.5f : -0.5f) - new Vector3(0, fold * 0.62f, 0);
                var down = new Vector3(0, -0.72f, 0);
                tree.Add(new MeshSketch().Quad(top - side + down, top + side + down, top + side, top - side).Flat().Line().Of(Stuff.Plain, paper));
            }
        }
        return tree;
    }

    /// <summary>A burnt tree with crows on it.</summary>
    public static MeshSketch CrowsOak()
    {
        var oak = new Tree(9).Dead(24, 27).Paint(static corner => corner.Color * new Color(0.50f, 0.44f, 0.46f));
        var chance = new Random(4);
        for (var i = 0; i < 16; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 2.4f);
            // The first third of the corner list is left out when a perch is drawn.
            var at = oak.Corners[chance.Next(oak.Corners.Length / 3, oak.Corners.Length)].Position;
            // The body is stretched and tilted before the head is added, so the head stays round;
            // both then turn together.
            oak.Add(MeshSketch.Sphere(0.34f, 6, 4).Scale(0.8f, 0.9f, 1.7f).Turn(Vector3.UnitX, -28)
                .Add(MeshSketch.Sphere(0.2f, 5, 3).Move(0, 0.42f, 0.42f)).Turn(Vector3.UnitY, i * 67)
                .Move(at + new Vector3(0.1f * sin, 0.3f, 0.1f * cos)).Of(Stuff.Plain, new(0.10f, 0.09f, 0.12f)));
        }
        return oak;
    }

    /// <summary>A pagoda on a steep rock with stairs.</summary>
    public static MeshSketch Perch()
    {
        const float High = 13;
        var perch = Rock.Mesa(23, High, 8.6f).Add(Landmark.Pagoda(4).Scale(0.82f).Move(0, High - 0.6f, 0));
        for (var step = 0; step < 34; step++)
        {
            // Dividing by 33, one less than the number of steps, brings the last step to exactly
            // 1. The stairs wind from 0.3 to 2.775 radians and draw closer to the rock as they
            // rise.
            var (up, (sin, cos)) = (step / 33f, MathF.SinCos(0.3f + step * 0.075f));
            // The extra 90 degrees lay the 2.6 side across the path. Each step rises by 12 / 33,
            // about 0.36, less than its thickness of 0.5, so no gap opens between them.
            perch.Add(MeshSketch.Box(2.6f, 0.5f, 1.2f).Turn(Vector3.UnitY, (0.3f + step * 0.075f) * 180 / MathF.PI + 90)
                .Move(sin * (11.4f - 2.6f * up), 0.2f + (High - 1) * up, cos * (9.4f - 2.2f * up)).Of(Stuff.Masonry, stone));
        }
        return perch;
    }

    /// <summary>A rainbow in the mist of a fall: half a ring around its foot, seen from +z.</summary>
    public static MeshSketch Rainbow(float radius, Surface light)
    {
        const int Steps = 32;
        // Runs from the inner edge to the outer one. The alpha of 0 at both ends lets the bow fade
        // out; seven colours make six strips.
        Color[] bands = [new(0.55f, 0.25f, 0.85f, 0), new(0.30f, 0.35f, 1, 0.55f), new(0.20f, 0.85f, 0.75f, 0.8f),
            new(0.45f, 0.95f, 0.30f, 0.9f), new(1, 0.90f, 0.25f, 1), new(1, 0.50f, 0.20f, 0.9f), new(1, 0.25f, 0.25f, 0)];
        var rainbow = new MeshSketch();
        for (var step = 0; step < Steps; step++)
            for (var band = 0; band + 1 < bands.Length; band++)
                rainbow.Quad(Spot(step, band), Spot(step, band + 1), Spot(step + 1, band + 1), Spot(step + 1, band));
        return rainbow.Cover(light);

        Corner Spot(int step, int band)
        {
            var (sin, cos) = MathF.SinCos(MathF.PI * step / Steps);
            // The squared cosine makes the feet strongest, with 0.32 of the band's alpha, and the
            // top faintest with 0.10.
            return new(new Vector3(cos, sin, 0) * radius * (1 + 0.022f * band)) { Normal = Vector3.UnitZ, TexCoord = new(0.5f),
                Color = bands[band].WithAlpha(bands[band].A * (0.10f + 0.22f * cos * cos)) };
        }
    }

    /// <summary>A stream that falls over the edge of the high land, between its rocks.</summary>
    public static MeshSketch Waterfall()
    {
        const float High = 24, Half = 6.2f;
        const int Rows = 12, Strands = 18;
        var (water, noise) = (new MeshSketch(), new Noise(23));
        for (var row = 0; row < Rows; row++)
            for (var part = 0; part < Strands; part++) water.Quad(Spot(row, part), Spot(row, part + 1), Spot(row + 1, part + 1), Spot(row + 1, part));
        // Foam goes by noise stretched along the fall, with more of it over the lowest 5 m; the
        // clamp keeps the sum a valid share.
        water.Smooth(90).Of(Stuff.Plain)
            .Paint(corner => Color.Lerp(stream, foam,
                Math.Clamp(0.55f + 0.9f * noise.At(corner.Position.X * 1.7f, corner.Position.Y * 0.12f) + Ease.Step(5, 0, corner.Position.Y), 0, 1)));
        foreach (var (x, z, high, radius, seed) in new[] { (-12.5f, -4f, 27f, 9f, 3), (13, -5, 31, 10, 6), (0, -15.5f, 26, 11, 8),
            (-20, 1, 15, 7, 11), (21.5f, 0, 13, 7, 14), (3.5f, 6, 3.4f, 3, 15), (-5, 7, 2.6f, 2.4f, 17) })
            water.Add(Rock.Crag(seed, high, radius)
                .Paint(static corner => Color.Lerp(new(0.56f, 0.60f, 0.60f), corner.Normal.Y > 0.5f ? new(0.52f, 0.66f, 0.44f) : stone,
                    0.5f + 0.5f * corner.Normal.Y)).Move(x, -2, z));
        return water;

        Vector3 Spot(int row, int part)
        {
            // up goes from 0 at the foot to 1 at the edge, side from -1 to 1. The cast and the 2f
            // keep the divisions from being whole-numbered.
            var (up, side) = ((float)row / Rows, part * 2f / Strands - 1);
            var strand = 0.35f * noise.At(side * 9, up * 1.5f);
            // The sheet narrows from 7.44 to 5.58 on each side of its middle. Its foot swings
            // forward, and the last term, which only the two topmost rows of points feel, bends it
            // back by up to 7 onto the high land.
            return new(side * Half * (1.2f - 0.3f * up), High * up - 0.5f,
                2.6f + strand + 3.4f * MathF.Pow(1 - up, 1.5f) - 1.2f * side * side - 7 * Ease.Step(0.84f, 1, up));
        }
    }

    /// <summary>A stream that has frozen as it fell.</summary>
    public static MeshSketch FrozenFall()
    {
        const float High = 21, Half = 8.5f;
        const int Columns = 34, Rows = 9;
        var noise = new Noise(17);
        var sheet = new MeshSketch();
        for (var column = 0; column < Columns; column++)
            for (var row = 0; row < Rows; row++)
                sheet.Quad(Spot(column, row), Spot(column + 1, row), Spot(column + 1, row + 1), Spot(column, row + 1));
        // Snow lies where the normal looks up, which is on the ledges that Depth makes.
        sheet.Smooth(42).Of(Stuff.Plain)
            .Paint(static corner => Color.Lerp(Color.Lerp(deepIce, ice,
                Math.Clamp(0.25f + corner.Position.Y / High + 0.5f * corner.Normal.X, 0, 1)), snow, Ease.Step(0.25f, 0.7f, corner.Normal.Y)));
        // Steps of 0.618 taken modulo 1 spread the icicles over the width without clumps, up to 1
        // m from the edges; i % 3 deals them out to three heights.
        for (var i = 0; i < 26; i++)                                             // icicles below the ledges
        {
            var (x, row) = ((i * 0.618f % 1 * 2 - 1) * (Half - 1), i % 3);
            // Heights of 0.97, 0.66 and 0.35 lie just below the top and the ledges at 0.6875 and
            // 0.375, where Depth jumps. Change them along with the 3.2 in Depth.
            var (top, long_) = (High * (0.97f - 0.31f * row), 2.4f + 2.6f * MathF.Abs(noise.At(i, 3)));
            // This one is painted after it was moved, so top is taken off again: the share is 0 at
            // the tip and 1 at the root.
            sheet.Add(MeshSketch.Cone(0.34f, long_, 5).Turn(Vector3.UnitX, 180).Move(x, top, Depth(x, top / High) + 0.5f).Of(Stuff.Plain).Paint(
                corner => Color.Lerp(ice, snow, Math.Clamp((corner.Position.Y - top + long_) / long_, 0, 1))));
        }
        foreach (var (x, z, high, radius, seed) in new[] { (-13.5f, -3f, 24f, 9f, 3), (13.8f, -4, 27, 9.5f, 6), (0, -12, 25, 12, 8),
            (-21, 1, 13, 6.5f, 11), (22, 0, 11, 6, 14) })
            sheet.Add(Rock.Crag(seed, high, radius)
                .Paint(static corner => Color.Lerp(new(0.66f, 0.70f, 0.78f), snow, Ease.Step(0.3f, 0.6f, corner.Normal.Y))).Move(x, -2, z));
        return sheet;

        // Serves both the sheet and its icicles, so that they stay together. Floor makes the
        // ledges, each 1.1 further out than the one above; in the middle the ice goes from -1 at
        // the top to 7.8 at the foot. up must not exceed 1, or the power has no real value.
        float Depth(float x, float up) => 5.5f * MathF.Pow(1 - up, 1.6f) + 1.1f * MathF.Floor((1 - up) * 3.2f) - 0.06f * x * x / 3 - 1;

        Vector3 Spot(int column, int row)
        {
            var (x, up) = (((float)column / Columns * 2 - 1) * Half, (float)row / Rows);
            var rib = 0.75f * MathF.Abs(MathF.Sin(column * 1.9f + 0.6f * noise.At(column * 0.3f, up * 2))) + 0.5f * noise.At(column * 0.7f, up * 5);
            // Only the drawn x widens towards the foot, by a quarter; Depth gets the unwidened
            // one.
            return new(x * (1.25f - 0.25f * up), High * up - 1, Depth(x, up) + rib);
        }
    }

    /// <summary>An arch of rock with a road below it along z.</summary>
    public static MeshSketch Span()
    {
        var span = new Sandstone(15, 36, 3)
            .Add(1, 0, 25.5f, 5.6f, taper: 0.25f, wall: 18).Add(-21, 0, 35, 7.4f, taper: 0.32f, lean: 2)
            .Add(-32, -4, 20, 5, taper: 0.4f, wall: 2)
            .Add(22, -1, 22, 7, taper: 0.3f, lean: -1).Add(32, 3, 11, 5, wall: 2)
            .Arch(new(0, 0), new(10.8f, 19.5f)).Make(6600, 0.5f);
        // Each pole runs forward from z 2 to 7.5, and its banner hangs near the end at 7.2, on
        // either side of the road.
        foreach (var x in new[] { -13.4f, 13.4f })                             // traders hang their colours beside the road
            span.Add(Caravan.Banner(2.8f, 9.5f, new(0.16f, 0.38f, 0.46f)).Move(x, 16.5f, 7.2f))
                .Add(MeshSketch.Tube([new(x, 16.8f, 2), new(x, 16.8f, 7.5f)], 0.14f, 5).Of(Stuff.Wood));
        return span;
    }
}
