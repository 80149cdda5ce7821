/*
 * Builds meshes of a sword, a halberd, a shield and cracked ground, with y up. The weapons are
 * fixed shapes put together from lofts, tubes and turned profiles. Crater alone draws on chance,
 * from a generator made of its seed, so the same seed and radius give the same cracks and stones;
 * its inner Strip turns the path of a crack into a ribbon.
 */
using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>The weapons of fallen giants, which stand in the ground.</summary>
static class Relic
{
    static readonly Color steel = new(0.50f, 0.50f, 0.54f), rust = new(0.40f, 0.26f, 0.18f), brass = new(0.66f, 0.48f, 0.24f),
        hide = new(0.22f, 0.16f, 0.13f);

    public static MeshSketch Sword()
    {
        // Each pair is a height and half the blade's width. The first lies at -0.6, so the lower
        // end is in the ground, and the narrow 0.26 at 1.0, between 0.36 and 0.38, cuts a notch
        // into the edges.
        var blade = MeshSketch.Loft([.. new[] { (-0.6f, 0.30f), (0.9f, 0.36f), (1.0f, 0.26f), (1.2f, 0.38f), (2.6f, 0.40f), (3.5f, 0.44f),
            (3.7f, 0.34f) }.Select(static cut => Cut(cut.Item1, cut.Item2))]).Flat();
        // Brightens what is further than 0.2 from the middle: the least half width is 0.26, so the
        // points on the edges pass and the ridges at x = 0 do not. Guard, grip and pommel come
        // after Paint and keep their own colours.
        return blade.Of(Stuff.Plain)
            .Paint(static corner => Color.Lerp(rust, steel, Ease.Step(0.1f, 2.2f, corner.Position.Y))
                * (MathF.Abs(corner.Position.X) > 0.2f ? new Color(1.5f, 1.5f, 1.5f) : Color.White))
            .Add(MeshSketch.Tube([new(-0.95f, 4.05f, 0), new(-0.55f, 3.80f, 0), new(0, 3.74f, 0), new(0.55f, 3.80f, 0),
                new(0.95f, 4.05f, 0)], static share => new(0.15f - 0.16f * MathF.Abs(share - 0.5f)), 6).Of(Stuff.Plain, brass))
            .Add(MeshSketch.Cylinder(0.11f, 1.2f, 8).Move(0, 3.8f, 0).Of(Stuff.Plain, hide))
            .Add(MeshSketch.Sphere(0.21f, 8, 5).Move(0, 5.1f, 0).Of(Stuff.Plain, brass));

        static Vector3[] Cut(float y, float half) => [new(half, y, 0), new(0, y, -0.09f), new(-half, y, 0), new(0, y, 0.09f)];
    }

    public static MeshSketch Halberd(Color banner)
    {
        var halberd = MeshSketch.Cylinder(0.09f, 6.2f, 7).Move(0, -0.5f, 0).Of(Stuff.Plain, hide);
        // A cut is its height, the x of its thickest part and the x of its edge. The edge swings
        // out from 0.3 to 1.2 and back to 0.2, which makes the curve of the axe.
        halberd.Add(MeshSketch.Loft([.. new[] { (4.7f, 0.1f, 0.3f), (4.9f, 0.1f, 1.05f), (5.5f, 0.1f, 1.2f), (6.0f, 0.1f, 0.85f),
            (6.2f, 0.1f, 0.2f) }.Select(static cut =>
            new Vector3[] { new(cut.Item3, cut.Item1, 0), new(cut.Item2, cut.Item1, -0.07f), new(-0.12f, cut.Item1, 0),
                new(cut.Item2, cut.Item1, 0.07f) })]).Flat().Of(Stuff.Plain, steel))
            .Add(MeshSketch.Cone(0.14f, 1.1f, 4).Move(0, 5.7f, 0).Of(Stuff.Plain, steel));
        var cloth = MeshSketch.Loft([.. Enumerable.Range(0, 6)
            .Select(static row => new Vector3[] { new(-0.08f, 4.5f - 0.42f * row, 0),
                new(-0.55f, 4.46f - 0.42f * row, 0.10f * MathF.Sin(row * 1.4f)),
                new(-1.0f + 0.10f * row, 4.3f - 0.44f * row + 0.16f * (row % 2), 0.16f * MathF.Cos(row * 1.1f)) })],
            startCap: false, endCap: false, isClosed: false).Line().Smooth(60).Of(Stuff.Plain, banner);
        return halberd.Add(cloth);
    }

    public static MeshSketch Shield(Color paint)
    {
        var shield = MeshSketch.Lathe([new(1.55f, 0), new(1.60f, 0.06f), new(1.45f, 0.16f), new(0.5f, 0.34f), new(0.42f, 0.46f),
            new(0, 0.56f)], 18).Smooth(40).Of(Stuff.Plain)
            .Paint(corner => new Vector2(corner.Position.X, corner.Position.Z).Length() is > 1.4f or < 0.52f ? brass : paint);
        // A dark scar whose height falls with the distance from the middle, so that it follows the
        // shield but stays above it: 0.574 at z = 0.1, where the boss is about 0.54 high.
        return shield.Add(MeshSketch.Loft([.. new[] { (-1.55f, 0.02f), (-0.7f, 0.10f), (0.1f, 0.06f),
            (0.7f, 0.01f) }.Select(static cut =>
            new Vector3[] { new(-cut.Item2, 0.60f - 0.26f * MathF.Abs(cut.Item1), cut.Item1),
                new(cut.Item2, 0.60f - 0.26f * MathF.Abs(cut.Item1), cut.Item1) })],
            startCap: false, endCap: false, isClosed: false).Line().Of(Stuff.Plain, new(0.06f, 0.05f, 0.05f)));
    }

    /// <summary>Broken floor around the place of a blow.</summary>
    /// <param name="depth">The surface in the cracks.</param>
    public static MeshSketch Crater(float radius, Surface depth, int seed)
    {
        const int Branches = 8, Steps = 6;
        // One sequence serves both cracks and stones, so a draw added or moved changes all that
        // comes after it.
        var (chance, crater) = (new Random(seed), new MeshSketch());
        for (var branch = 0; branch < Branches; branch++)
        {
            var (turn, way) = ((branch + 0.6f * chance.NextSingle()) * MathF.Tau / Branches, new Vector3[Steps]);
            var reach = radius * (0.55f + 0.45f * chance.NextSingle());
            for (var step = 0; step < Steps; step++)
            {
                // The distance grows evenly with the step and only the direction wanders, by up to
                // 0.25 radians at a time, so a crack never runs back towards the middle.
                way[step] = new Vector3(MathF.Sin(turn), 0, MathF.Cos(turn)) * (reach * step / (Steps - 1));
                turn += (chance.NextSingle() - 0.5f) * 0.5f;
            }
            // The covered strip is half as wide and 0.012 higher, so the dark one shows as a rim
            // beside it and the two don't flicker in one plane.
            crater.Add(Strip(way, 0.20f * radius / 3, 0.026f).Of(Stuff.Plain, new(0.07f, 0.05f, 0.05f)))
                .Add(Strip(way, 0.10f * radius / 3, 0.038f).Texture(static corner => new(corner.Position.X / 7, corner.Position.Z / 7))
                    .Cover(depth).Paint(Color.White));
        }
        for (var stone = 0; stone < 16; stone++)
        {
            var (sin, cos) = MathF.SinCos(chance.NextSingle() * MathF.Tau);
            // The product of two draws favours small stones: 0.5 and 0.5 give 0.135, in a range
            // from 0.08 to 0.30.
            var size = 0.08f + 0.22f * chance.NextSingle() * chance.NextSingle();
            crater.Add(MeshSketch.Sphere(size, 5, 3).Scale(1.2f, 0.7f, 1).Turn(Vector3.UnitY, chance.Next(360)).Flat()
                .Move(sin * radius * (0.3f + 0.6f * chance.NextSingle()), size * 0.3f, cos * radius * (0.3f + 0.6f * chance.NextSingle()))
                .Of(Stuff.Plain, new(0.46f, 0.40f, 0.38f)));
        }
        return crater;

        static MeshSketch Strip(Vector3[] way, float half, float height)
        {
            var strip = new MeshSketch();
            for (var step = 0; step + 1 < way.Length; step++)
                strip.Quad(new Corner(Edge(step, 1)), new(Edge(step, -1)), new(Edge(step + 1, -1)), new(Edge(step + 1, 1)));
            foreach (ref var corner in strip.Corners) corner.Normal = Vector3.UnitY;
            return strip;

            Vector3 Edge(int step, int side)
            {
                var along = (way[Math.Min(step + 1, way.Length - 1)] - way[Math.Max(step - 1, 0)]).Normalized();
                // The ribbon narrows to a point and is pinched at odd steps. With half = 0.2 and
                // six points the half widths are 0.2, 0.096, 0.12, 0.048, 0.04 and 0.
                return way[step] + new Vector3(along.Z, 0, -along.X)
                    * (side * half * (1 - (float)step / (way.Length - 1)) * (step % 2 == 0 ? 1 : 0.6f)) + new Vector3(0, height, 0);
            }
        }
    }
}
