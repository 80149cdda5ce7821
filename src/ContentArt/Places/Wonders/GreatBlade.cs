/*
 * Builds the mesh of a giant sword stuck in the land, which DragonBones scales up and plants
 * beside its skull. Blade and Hilt are modelled upright, with y as height along the sword, and
 * Make joins them, tilts them as one and adds the level BrokenGround around the foot. Colours that
 * depend on height or on the way a face looks are painted on the parts before that tilt. Parts
 * that shine get Grotto.Shining as their cover.
 */
using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>A giant's sword that was thrust into the land and still glows. Its front is +z.</summary>
static class GreatBlade
{
    /// <summary>Metres from the ground to the guard.</summary>
    const float Guard = 17;

    /// <summary>Metres of half the groove in its middle, in which the signs stand, and of the blade's thickness there.</summary>
    const float Groove = 0.52f, GrooveDepth = 0.24f;

    static readonly Color
        iron = new(0.30f, 0.31f, 0.37f), steel = new(0.80f, 0.82f, 0.92f), heat = new(1.5f, 0.50f, 0.16f), ember = new(1, 0.46f, 0.14f),
            fire = new(1, 0.78f, 0.36f), brass = new(0.66f, 0.48f, 0.30f),
        leather = new(0.36f, 0.13f, 0.12f), silk = new(0.62f, 0.11f, 0.10f), earth = new(0.34f, 0.30f, 0.31f), crust = new(0.62f, 0.54f, 0.52f);

    /// <summary>The outline from below the ground to the guard: the width to the right and to the left, with notches.</summary>
    static readonly (float Y, float Right, float Left)[] outline =
        [(-3, 1.5f, 1.5f), (5.7f, 1.62f, 1.62f), (6.1f, 1.63f, 1.30f), (6.9f, 1.64f, 1.64f), (10.8f, 1.70f, 1.70f), (11.3f, 1.32f, 1.70f),
            (11.7f, 1.50f, 1.71f), (12.3f, 1.72f, 1.72f), (Guard, 1.80f, 1.80f)];

    /// <summary>The strokes of each sign: the place of its middle, its length, and the degrees by which it leans.</summary>
    static readonly (float X, float Y, float Long, float Lean)[][] signs =
    [
        [(0, 0, 1.5f, 0), (0.14f, 0.32f, 0.62f, -52), (-0.14f, -0.12f, 0.62f, -52)],
            [(-0.17f, 0, 1.3f, 8), (0.17f, 0, 1.3f, -8), (0, 0.05f, 0.5f, 90)],
        [(0, 0.1f, 1.3f, 0), (0.15f, 0.36f, 0.6f, 48), (-0.15f, 0.36f, 0.6f, -48), (0, -0.5f, 0.62f, 90)],
            [(0.1f, 0.26f, 0.9f, 34), (0.1f, -0.26f, 0.9f, -34), (-0.24f, 0, 1, 0)],
    ];

    /// <summary>
    /// The hilt is lifted first so that its zero meets the blade's last ring. Both then tilt about
    /// the origin at ground level, which keeps the foot in place, and the ground comes last so that
    /// it stays level.
    /// </summary>
    public static MeshSketch Make() => Blade().Add(Hilt().Move(0, Guard, 0)).Turn(Vector3.UnitZ, 9).Turn(Vector3.UnitX, -6).Add(BrokenGround());

    static MeshSketch Blade()
    {
        // The ends stay open because the lower one lies 3 m underground and the guard hides the
        // upper one. Flat facets matter for the paint: cutting edges and groove walls have an x
        // normal above 0.3 and turn to steel, while the broad slopes, at about 0.2, stay iron.
        var blade = MeshSketch.Loft([.. outline.Select(static ring => Section(ring.Y, ring.Right, ring.Left))], startCap: false,
            endCap: false).Flat().Of(Stuff.Plain)
            .Paint(static corner => Color.Lerp(heat, MathF.Abs(corner.Normal.X) > 0.3f ? steel : iron, Ease.Step(0.5f, 6.5f, corner.Position.Y)));
        // Seven signs repeat the four patterns, with middles from 3.4 to 15.1 m. The step of 1.95
        // m leaves a gap even between the tallest, about 1.7 m high. A stroke leans about its own
        // middle before it moves onto the groove's floor; the half turn at the end puts its twin
        // on the back.
        for (var i = 0; i < 7; i++)
            foreach (var (x, y, long_, lean) in signs[i % signs.Length])
                foreach (var turn in new[] { 0, 180 })
                    blade.Add(MeshSketch.Slab([new(-0.10f, 0.1f * long_), new(0, -0.56f * long_), new(0.10f, 0.1f * long_),
                        new(0, 0.56f * long_)], 0.06f).Turn(Vector3.UnitZ, lean).Move(x, 3.4f + 1.95f * i + y, GrooveDepth)
                        .Of(Stuff.Plain, Color.Lerp(fire, ember, i / 6f)).Cover(Grotto.Shining).Turn(Vector3.UnitY, turn));
        return blade;
    }

    /// <summary>A cut through the blade: two edges, two slopes on each side, and the groove between them.</summary>
    static Vector3[] Section(float y, float right, float left)
    {
        // Points run from the left edge to the right one. A width must stay above about 0.86,
        // since 0.72 of it has to lie outside the groove's rim at 0.62; the narrowest notch, 1.30,
        // gives 0.94.
        Vector2[] front = [new(-left, 0), new(-0.72f * left, 0.34f), new(-Groove - 0.1f, 0.46f), new(-Groove, GrooveDepth),
            new(Groove, GrooveDepth), new(Groove + 0.1f, 0.46f), new(0.72f * right, 0.34f), new(right, 0)];
        // The back mirrors the six inner points in reverse order, leaving out the two edges that
        // both sides share, so a ring has 14 points.
        return [.. front.Concat(front[1..^1].Reverse().Select(static point => point with { Y = -point.Y }))
            .Select(point => new Vector3(point.X, y, point.Y))];
    }

    static MeshSketch Hilt()
    {
        const float Grip = 6.2f, Ring = 1.15f;
        Vector3[] horns = [new(-3.5f, 2, 0), new(-3.35f, 0.95f, 0), new(-2.6f, 0.2f, 0), new(-1.3f, -0.15f, 0), new(0, 0.1f, 0),
            new(1.3f, -0.15f, 0), new(2.6f, 0.2f, 0), new(3.35f, 0.95f, 0), new(3.5f, 2, 0)];
        // Thickness falls from 1.04 in the middle to 0.04 at both tips, so the horns end almost in
        // a point.
        var hilt = MeshSketch.Tube(horns, static share => new Vector2(0.66f, 0.80f) * (1.04f - MathF.Pow(MathF.Abs(2 * share - 1), 2.4f)),
            8, up: Vector3.UnitZ).Smooth(50).Of(Stuff.Plain, brass);
        foreach (var turn in new[] { 90, -90 })
            hilt.Add(MeshSketch.Lathe([new(1.05f, 0.4f), new(1.05f, 0.86f), new(0.86f, 0.98f), new(0.66f, 0.84f), new(0.5f, 0.84f)], 14)
                .Of(Stuff.Plain, brass)
                .Add(MeshSketch.Sphere(0.56f, 10, 6).Scale(1, 0.6f, 1).Move(0, 0.84f, 0).Of(Stuff.Plain, ember).Cover(Grotto.Shining))
                .Turn(Vector3.UnitX, turn));
        // Radii alternate to make ridges, and the paint's limit of 0.56 lies halfway between 0.50
        // and 0.62, which lightens the ridges only.
        hilt.Add(MeshSketch.Lathe([.. Enumerable.Range(0, 19)
            .Select(static i => new Vector2(i % 2 == 0 ? 0.50f : 0.62f, 0.4f + i * (Grip - 0.4f) / 18))], 10).Of(Stuff.Plain)
            .Paint(static corner => new Vector2(corner.Position.X, corner.Position.Z)
                .Length() > 0.56f ? leather * new Color(1.7f, 1.5f, 1.5f) : leather));
        // The seventeenth point falls on the first and closes the ring. Its lowest part reaches
        // down to 6.0, a little into the grip's end at 6.2.
        hilt.Add(MeshSketch.Tube([.. Enumerable.Range(0, 17).Select(static i => MathF.SinCos(i * MathF.Tau / 16))
            .Select(static way => new Vector3(way.Sin * Ring, Grip + Ring + 0.1f + way.Cos * Ring, 0))], 0.3f, 8)
            .Smooth(70).Of(Stuff.Plain, brass));
        // Sag and waves grow with the share, so both ribbons start at the same point on the grip;
        // the phase keeps their waves apart.
        foreach (var (far, low, phase) in new[] { (8.4f, 2.6f, 0f), (6.2f, 4.4f, 1.7f) })
            hilt.Add(MeshSketch.Tube([.. Enumerable.Range(0, 13).Select(i => i / 12f).Select(share =>
                    new Vector3(0.2f + far * share, Grip + 0.4f - low * share * share + 0.55f * share * MathF.Sin(7 * share + phase),
                        0.9f * MathF.Sin(6 * share + phase) * share))],
                static share => new(0.34f + 0.40f * share - 0.70f * share * share * share, 0.04f), 4, up: Vector3.UnitZ)
                    .Smooth(60).Of(Stuff.Cloth, silk));
        return hilt;
    }

    /// <summary>Clods around the blade with a glow below them, and splinters of rock.</summary>
    static MeshSketch BrokenGround()
    {
        // The fixed seed repeats the same ground at each call. Clods and splinters draw from it in
        // turn, so one more draw changes all that follow.
        var (chance, ground) = (new Random(7), MeshSketch.Lathe([new(6.4f, -0.5f), new(3.6f, 0.16f), new(0, 0.4f)], 14).Of(Stuff.Plain)
            .Paint(static corner => Color.Lerp(ember, fire, Ease.Step(4, 1, corner.Position.Length()))).Cover(Grotto.Shining));
        foreach (var (count, away, size, tilt) in new[] { (7, 2.9f, 1.25f, 30f), (11, 5, 1.5f, 13) })
            for (var i = 0; i < count; i++)
            {
                var (wide, high) = (size * (0.85f + 0.3f * chance.NextSingle()), 0.3f + 0.3f * chance.NextSingle());
                // One factor for each of the ring's seven points, shared by all three edges so
                // that the clod's sides run straight down.
                float[] corners = [.. Enumerable.Range(0, 7).Select(_ => 0.68f + 0.5f * chance.NextSingle())];
                Vector3[] Edge(float y, float share) =>
                    [.. MeshSketch.Ring(new(0, y, 0), wide * share, wide * share, 7)
                        .Select((point, corner) => new Vector3(point.X * corners[corner], y, point.Z * corners[corner]))];
                // The clod tilts about its own middle, raising the rim near the blade, and only
                // then moves out and turns to its place in the circle. Paint comes after the
                // turns, so the crust lies on what finally faces up.
                ground.Add(MeshSketch.Loft([Edge(-1.2f, 0.7f), Edge(high - 0.15f, 1), Edge(high, 0.88f)], startCap: false).Flat()
                    .Turn(Vector3.UnitX, tilt * (0.6f + 0.8f * chance.NextSingle())).Move(0, 0.1f, away)
                    .Turn(Vector3.UnitY, (i + 0.4f * chance.NextSingle()) * 360 / count)
                    .Texture(static corner => new(corner.Position.X / 5, (corner.Position.Z - corner.Position.Y) / 5)).Cover(Rock.Surface)
                    .Paint(static corner => Color.Lerp(earth, crust, corner.Normal.Y)));
            }
        // Splinters stand 45 degrees apart with up to 14 of play, and lean outward by 24 to 44
        // degrees.
        for (var i = 0; i < 8; i++)
            ground.Add(Megalith.Stone(i + 3, 2 + 2.6f * chance.NextSingle()).Turn(Vector3.UnitX, 24 + 20 * chance.NextSingle())
                .Move(0, 0, 3.8f + 1.6f * chance.NextSingle())
                .Turn(Vector3.UnitY, 24 + i * 45 + 14 * chance.NextSingle())
                .Paint(static corner => Color.Lerp(earth, crust, 0.5f + 0.5f * corner.Normal.Y)));
        return ground;
    }
}
