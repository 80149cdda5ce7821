/*
 * Builds pillars, a broken pillar, a dragon wound around one, and a seated sage with a seat of
 * petals. Stump starts from Pillar and lays the pieces listed in Drums beside it, while the
 * dragon's coil is fitted by its numbers to the pillar's radius. SageBody and SageHead each hand
 * their lumps to Carve, which forms them into one skin and paints moss on it. Both use the same
 * coordinates, so the head fits the neck without being moved.
 */
using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>Remains of old halls: pillars and statues. Their front is +z.</summary>
static class Ruin
{
    static readonly Color stone = new(0.86f, 0.86f, 0.80f), moss = new(0.52f, 0.62f, 0.45f);

    /// <summary>A round pillar of hewn courses on a foot with eight sides.</summary>
    public static MeshSketch Pillar(float height)
    {
        // Dragon's coil at 1.52 and the cone and drums of Stump are fitted to this radius by their
        // own numbers, so they must change with it.
        const float Course = 2.4f, Wide = 1.3f;
        Vector2[] foot =
        [
            new(2.1f, -0.5f), new(2.1f, 0.45f), new(1.75f, 0.6f), new(1.75f, 0.95f), new(1.95f, 1.05f),
            new(1.95f, 1.25f), new(Wide, 1.4f),
        ];
        var pillar = MeshSketch.Lathe(foot, 8).Flat().Of(Stuff.Plaster, stone);
        // Starts 0.1 below the top of the foot, so no gap shows between eight sides and ten. Min
        // cuts the last course at the height: 4.2 gives courses from 1.3 to 3.7 and from 3.7 to
        // 4.2. The 0.1 in the condition avoids a sliver at the top, which stays open.
        for (var from = 1.3f; from < height - 0.1f; from += Course)
        {
            Vector3[][] rings = [Ring(from), Ring(Math.Min(from + Course, height))];
            pillar.Add(MeshSketch.Loft(rings, startCap: false, endCap: false).Smooth(60).Of(Stuff.Masonry, stone));
        }
        // Both heights are seams between courses, 1.3 + 2.4 and 1.3 + 4 * 2.4, which the bands
        // hide; another Course needs other heights. A band too near the top is left out, as in the
        // stump of 4.2, where 3.7 is not below 3.2.
        foreach (var from in new[] { 3.7f, 10.9f })
            if (from < height - 1)
            {
                Vector2[] band =
                    [new(Wide, from), new(1.5f, from + 0.1f), new(1.5f, from + 0.5f), new(Wide, from + 0.6f)];
                pillar.Add(MeshSketch.Lathe(band, 10).Of(Stuff.Plaster, stone));
            }
        return pillar;

        static Vector3[] Ring(float y) => MeshSketch.Ring(new(0, y, 0), Wide, Wide, 10);
    }

    /// <summary>The pieces of a pillar beside its stump: the start of each, the degrees by which it is turned, and its length in metres.</summary>
    public static readonly (float X, float Z, float Turn, float Length)[] Drums =
        [(3.4f, 1.6f, 24, 3.2f), (5.2f, -2.2f, 70, 2.2f)];

    /// <summary>The stump of a broken pillar, with its drums around it.</summary>
    public static MeshSketch Stump()
    {
        // The tilted cone fills the open top of the pillar as a rough break; its base lies just
        // below the rim.
        var stump = Pillar(4.2f).Add(MeshSketch.Cone(1.3f, 1.1f, 7).Turn(Vector3.UnitZ, 8).Move(0.1f, 4, 0).Flat()
            .Of(Stuff.Plaster, stone));
        // The first turn lays the drum along z and the second points it around y, so the order
        // matters. Its axis is at 0.95 with a radius of 1.28, so it sinks about 0.33 into the
        // ground.
        foreach (var (x, z, turn, length) in Drums)
            stump.Add(MeshSketch.Cylinder(1.28f, length, 10).Of(Stuff.Masonry, stone)
                .Turn(Vector3.UnitX, 90).Turn(Vector3.UnitY, turn).Move(x, 0.95f, z));
        return stump;
    }

    /// <summary>A dragon of bronze around a pillar.</summary>
    public static MeshSketch Dragon()
    {
        const int Steps = 44;
        var path = new Vector3[Steps];
        for (var i = 0; i < Steps; i++)
        {
            var up = (float)i / (Steps - 1);
            // Counts the angle back from the head: at up = 1 it is 0.35 whatever the factor, so
            // the head stays near the front while 11.6 radians, almost two turns, wind away below
            // it.
            var (sin, cos) = MathF.SinCos((up - 1) * 11.6f + 0.35f);
            // Keeps the body just outside the pillar's 1.3, then lets the neck reach out to about
            // 3 metres over the last part of the path.
            var away = 1.52f + 1.5f * Ease.Step(0.86f, 1, up);
            path[i] = new(sin * away, 2 + 6.6f * up - 0.6f * Ease.Step(0.9f, 1, up), cos * away);
        }
        var dragon = MeshSketch.Tube(path, Thickness, 7).Smooth(70);
        // Leaves out three points at each end, which keeps i - 1 and i + 1 within the path and the
        // comb clear of the head and the tip of the tail.
        for (var i = 3; i < Steps - 3; i += 2)                                   // the comb along its back
        {
            var outwards = Vector3.Normalize(path[i] with { Y = 0 });
            var along = Vector3.Normalize(path[i + 1] - path[i - 1]) * 0.35f;
            var foot = path[i] + outwards * 0.25f;
            var tip = foot + outwards * 0.35f + along;
            dragon.Add(new MeshSketch().Triangle(new(foot - along), new(foot + along * 0.4f), new(tip)).Flat().Line());
        }
        // The 20 degrees match the 0.35 radians at which the path ends, so the face looks straight
        // out from the pillar; a new end angle needs a new turn here.
        dragon.Add(DragonHead().Turn(Vector3.UnitX, 14).Turn(Vector3.UnitY, 20)
            .Move(path[^1] + new Vector3(0.1f, 0.05f, 0.35f)));
        // Comes last so that body, comb and head are coloured alike, and reads the normals that
        // Smooth and Flat have left: 0.95 of the pale colour on top, 0.45 at the sides.
        return dragon.Of(Stuff.Plain).Paint(static corner =>
            Color.Lerp(new(0.26f, 0.33f, 0.30f), new(0.62f, 0.66f, 0.50f), 0.45f + 0.5f * corner.Normal.Y));

        // The sine runs past its peak: about 0.07 at the tail, 0.40 a little beyond the middle,
        // and 0.35 at the neck, where Min holds it from a share of 0.784 onwards.
        static Vector2 Thickness(float share) =>
            new(0.06f + 0.34f * MathF.Sin(MathF.Min(share * 1.25f + 0.02f, 1) * 2.1f));
    }

    static MeshSketch DragonHead()
    {
        var head = MeshSketch.Sphere(0.42f, 8, 5).Scale(0.95f, 0.85f, 1.15f)
            .Add(MeshSketch.Sphere(0.3f, 8, 4).Scale(0.85f, 0.6f, 1.35f).Move(0, -0.05f, 0.55f))
            .Add(MeshSketch.Sphere(0.26f, 7, 4).Scale(0.8f, 0.35f, 1.4f).Turn(Vector3.UnitX, 16).Move(0, -0.32f, 0.4f));
        foreach (var side in new[] { -1, 1 })
        {
            Vector3[] horn =
                [new(side * 0.2f, 0.25f, 0), new(side * 0.34f, 0.62f, -0.3f), new(side * 0.3f, 0.8f, -0.8f)];
            Vector3[] whisker =
                [new(side * 0.2f, -0.1f, 0.85f), new(side * 0.6f, 0, 0.95f), new(side * 0.75f, -0.4f, 0.7f)];
            head.Add(MeshSketch.Tube(horn, static share => new(0.09f * (1.1f - share)), 5))
                .Add(MeshSketch.Tube(whisker, static share => new(0.04f * (1.2f - share)), 4))
                .Add(MeshSketch.Sphere(0.11f, 6, 4).Move(side * 0.24f, 0.22f, 0.35f));
        }
        // Seven strands, 0.75 radians apart, reach 2.25 to either side of the top, which leaves
        // the throat free. The turn of -110 degrees points them backwards and a little down.
        for (var strand = -3; strand <= 3; strand++)                             // the mane
        {
            var (sin, cos) = MathF.SinCos(strand * 0.75f);
            head.Add(MeshSketch.Cone(0.16f, 0.8f, 4).Turn(Vector3.UnitX, -110).Move(sin * 0.36f, cos * 0.32f, -0.25f));
        }
        return head;
    }

    /// <summary>
    /// A sage of stone who sits with crossed legs, without his head. With it he is a little higher than a metre; statues are many times larger.
    /// </summary>
    public static MeshSketch SageBody(int triangles = 2000) => Carve(triangles, static add =>
    {
        // From the hips upwards, each limb is a chain whose next lump begins about where the last
        // one ended: the thigh stops at (0.44, 0.11, 0.20) and the shin starts at (0.43, 0.09,
        // 0.22). Moving one end alone would tear the limb apart.
        add(new(0, 0.15f, -0.02f), 0.20f, new(0, 0.20f, -0.02f), 0.19f, new(1.3f, 0.8f, 1));
        add(new(0, 0.32f, -0.02f), 0.18f, new(0, 0.60f, -0.03f), 0.165f, new(1.2f, 1, 0.8f));
        add(new(0.13f, 0.14f, 0.02f), 0.125f, new(0.44f, 0.11f, 0.20f), 0.10f);
        add(new(0.43f, 0.09f, 0.22f), 0.095f, new(0.04f, 0.08f, 0.38f), 0.075f);
        add(new(0.08f, 0.67f, -0.03f), 0.095f, new(0.24f, 0.64f, -0.03f), 0.085f);
        add(new(0.26f, 0.62f, -0.02f), 0.085f, new(0.32f, 0.40f, 0.07f), 0.085f);
        add(new(0.31f, 0.38f, 0.09f), 0.095f, new(0.09f, 0.27f, 0.30f), 0.075f);
        add(new(0.30f, 0.34f, 0.10f), 0.08f, new(0.33f, 0.16f, 0.16f), 0.10f);              // the sleeve hangs
        add(new(0, 0.25f, 0.33f), 0.055f, new(0.05f, 0.25f, 0.33f), 0.055f, new(1.2f, 0.7f, 1));
        add(new(0.03f, 0.70f, 0.09f), 0.045f, new(0.02f, 0.36f, 0.15f), 0.05f, flow: 0.02f);     // the robe's hems
        add(new(0, 0.70f, -0.01f), 0.065f, new(0, 0.78f, 0), 0.06f);
    });

    /// <summary>The sage's head, at its place on the body.</summary>
    public static MeshSketch SageHead(int triangles = 1300) => Carve(triangles, static add =>
    {
        // The skull comes first, and its lower end meets the neck at about 0.78. The features on
        // it ask for a flow of 0.01 to 0.03 instead of the 0.05 set in Carve, as a wide blend
        // would melt such small lumps into the face.
        add(new(0, 0.92f, 0.01f), 0.125f, new(0, 0.94f, 0), 0.125f, new(0.88f, 1.12f, 0.98f), 0.03f);
        add(new(0, 0.95f, 0.120f), 0.016f, new(0, 0.885f, 0.145f), 0.024f, flow: 0.02f);
        add(new(0.025f, 0.965f, 0.120f), 0.016f, new(0.085f, 0.970f, 0.095f), 0.013f, flow: 0.015f);
        add(new(0.045f, 0.930f, 0.108f), 0.020f, new(0.055f, 0.930f, 0.104f), 0.018f, new(1.3f, 0.7f, 1), 0.01f);
        add(new(0.012f, 0.855f, 0.128f), 0.018f, new(0.075f, 0.800f, 0.115f), 0.010f, flow: 0.012f);
        add(new(0, 0.825f, 0.090f), 0.070f, new(0, 0.62f, 0.150f), 0.030f, new(1.25f, 1, 0.8f), 0.03f);
        add(new(0.112f, 0.94f, 0), 0.026f, new(0.115f, 0.87f, 0), 0.022f, new(0.6f, 1, 1), 0.015f);
        add(new(0, 1.07f, -0.02f), 0.055f, new(0, 1.12f, -0.03f), 0.045f, flow: 0.02f);
    });

    /// <summary>Adds a lump from one point to another, with a radius at each.</summary>
    public delegate void Lump(
        Vector3 from, float radius, Vector3 to, float endRadius, Vector3? squash = null, float? flow = null);

    /// <summary>Makes one stone of lumps that flow into each other. Those beside the middle have a twin on the other side.</summary>
    public static MeshSketch Carve(int triangles, Action<Lump> shape)
    {
        const string Bone = "Stone";
        var clay = new Clay(new Rig().Add(Bone, null, default)) { Flow = 0.05f };
        // Runs the caller's shape at once, so the lumps are all in the clay before Skin is called.
        // They share one bone and one colour, which leaves callers to give only the geometry.
        shape((from, radius, to, endRadius, squash, flow) =>
            clay.Add(Bone, stone, from, radius, to, endRadius, squash, flow));
        return clay.Skin(triangles).Of(Stuff.Plaster, stone)
            .Paint(static corner => Color.Lerp(stone, moss, Ease.Step(0.55f, 0.95f, corner.Normal.Y) * 0.8f));
    }

    /// <summary>A seat of stone petals for a statue.</summary>
    public static MeshSketch Lotus(float radius)
    {
        // Only the radii grow with the parameter; the heights are fixed, so the top is at 1.9 to
        // 1.95 for a seat of any size.
        var seat = MeshSketch.Lathe([new(radius * 1.12f, -0.6f), new(radius * 1.12f, 0.5f), new(radius * 0.86f, 0.9f),
            new(radius * 0.86f, 1.3f), new(radius, 1.9f), new(0, 1.95f)], 16).Of(Stuff.Plaster, stone);
        const int Petals = 16;
        // The second row sits lower, leans out further and is shifted by half a petal, 11.25
        // degrees, to fill the gaps of the first. Each petal is moved out before the last turn,
        // which then swings it around the middle of the seat.
        foreach (var (row, lift, lean) in new[] { (0, 1.25f, 26f), (1, 1.05f, 48) })
            for (var petal = 0; petal < Petals; petal++)
                seat.Add(MeshSketch.Sphere(radius * 0.22f, 7, 4).Scale(1, 1.35f, 0.3f).Turn(Vector3.UnitX, lean)
                    .Move(0, lift, radius * (0.96f + 0.08f * row))
                    .Turn(Vector3.UnitY, (petal + row * 0.5f) * 360 / Petals).Of(Stuff.Plaster, stone));
        return seat;
    }
}
