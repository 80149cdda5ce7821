/*
 * Holds the paintings as ready-made InkScene values: pigments, disc, light, mountains and people
 * as data, and the rest as callbacks that draw when a sketch is handed to them. Places in the data
 * are shares of the height, also across, so x goes beyond 1 in a wide picture; the callbacks turn
 * shares into pixels themselves. Static fields are set in the order of the text, so the pigments
 * must stand above the paintings that use them. Range takes the sign of its lean by dividing by
 * its absolute value, so the lean must not be 0.
 */
using SkiaSharp;

namespace Vantor.ContentArt;

/// <summary>The paintings.</summary>
static class InkScenes
{
    /// <summary>
    /// For the branches in front and the threads of blossoms, whatever the painting's pigments are.
    /// SKColor needs the alpha in front, unlike the pigments below.
    /// </summary>
    static readonly SKColor ink = new(0xFF17161A);

    /// <summary>
    /// Written as RGB without alpha, which Pigments.Brush adds. Several paintings share a set: a
    /// change to jade shows in Lake, Title, Calm and Summit, one to dusk in Maples and Evening.
    /// Where ochre and ember name no Needles, they stay 0 and no pines grow.
    /// </summary>
    static readonly Pigments
        jade = new(Paper: 0xF3EBDA, Ink: 0x14161C, Summit: 0x2F8078, Slope: 0x7FA58A,
            Sky: 0xA9C8C8, Glow: 0xF8DEB4, Disc: 0xD8452A, Needles: 0x2E5E4A),
        gold = new(Paper: 0xF8EBCB, Ink: 0x1C1A24, Summit: 0x3E6C9A, Slope: 0xB79A72,
            Sky: 0xE9B872, Glow: 0xFFE9B0, Disc: 0xFFF7E0, Needles: 0x3A6450),
        night = new(Paper: 0x4A648F, Ink: 0x070B18, Summit: 0x1E2F5C, Slope: 0x34507E,
            Sky: 0x0E1736, Glow: 0x6F8BB4, Disc: 0xF4EBCF, Needles: 0x14243E,
            Light: 0xE4EAF4, Shade: 0x5868A0),
        dusk = new(Paper: 0xF5E2D4, Ink: 0x1D1526, Summit: 0x6A5C92, Slope: 0xB898A4,
            Sky: 0xB9A2C6, Glow: 0xFAD3A8, Disc: 0xF0A060, Needles: 0x5A4460),
        ochre = new(Paper: 0xF7E4C4, Ink: 0x24120E, Summit: 0xB0502E, Slope: 0xD79A62,
            Sky: 0x8FB4B6, Glow: 0xFBD79A, Disc: 0xFFF3D0),
        ember = new(Paper: 0xC8573A, Ink: 0x0D0608, Summit: 0x3A1418, Slope: 0x7C2A20,
            Sky: 0x200C14, Glow: 0xF59A4C, Disc: 0xFFD58A,
            Light: 0xFFD9A8, Shade: 0x5A3040),
        winter = new(Paper: 0xF1F1EE, Ink: 0x161A22, Summit: 0xB4C2CE, Slope: 0xDCE2E6,
            Sky: 0xA7B6C4, Glow: 0xF4E6D8, Disc: 0xD8452A, Needles: 0x3C4C50);

    /// <summary>A high mountain and its shoulders, steeper on the side to which it leans.</summary>
    static Mountain[] Range(float x, float top, float wide, float near, float lean = 0.3f) =>
    [
        new(Slope.Peak, x - 1.05f * lean / MathF.Abs(lean) * wide, top + 0.20f, 0.86f, wide * 0.6f, near * 0.7f, -lean),
        new(Slope.Peak, x + 0.75f * wide, top + 0.15f, 0.86f, wide * 0.55f, near * 0.8f, lean),
        new(Slope.Peak, x - 0.36f * wide, top + 0.07f, 0.86f, wide * 0.62f, near * 0.9f, lean * 0.5f),
        new(Slope.Peak, x, top, 0.86f, wide * 0.8f, near, lean),
        new(Slope.Peak, x + 0.30f * wide, top + 0.12f, 0.86f, wide * 0.5f, near * 1.2f, -lean),
    ];

    /// <summary>
    /// Crowns a table mountain with a model that has no motion. The place is given apart from the
    /// mountain's own, with nothing to tie them together, so whoever moves the table must move its
    /// tower as well.
    /// </summary>
    static InkBeast Tower(string model, Vector2 at, float size) => new(model + ".prefab.glb", null, 0, 25, at, size) { Mist = 0.15f };

    /// <summary>
    /// The first Range puts its highest peak at 0.95 with its top at 0.28, and its far shoulder at
    /// 0.95 - 1.05 * 0.36 = 0.57 with its top at 0.48. In the paintings with a single person, the x
    /// of the light is above 0 where the disc stands to the right of that person and below 0 where
    /// it stands to the left; keep the two in step when either moves.
    /// </summary>
    public static readonly InkScene Lake = new(jade, new(1.10f, 0.24f, 0.115f), new(0.6f, 0.6f, 0.6f),
    [
        .. Range(0.95f, 0.28f, 0.36f, 0.10f), .. Range(0.22f, 0.36f, 0.3f, 0.10f),
        new(Slope.Table, 1.22f, 0.47f, 0.95f, 0.09f, 0.4f) { Crown = Tower("z001/Pagoda", new(1.22f, 0.49f), 0.010f) },
        new(Slope.Pillar, 1.36f, 0.34f, 0.95f, 0.08f, 0.45f),
        new(Slope.Pillar, 1.62f, 0.08f, 1.0f, 0.13f, 0.7f), new(Slope.Pillar, 1.48f, 0.26f, 1.0f, 0.09f, 0.8f, -0.2f),
        new(Slope.Pillar, 1.74f, 0.36f, 1.08f, 0.12f, 0.95f),
    ])
    {
        // The numbers become names of files: tribe 1, gender 2 and cloak 4 ask for
        // c_001_002_skin/C_001_002_010_004.prefab.glb, and the motion for
        // c_001_002_motion/A_126.anim.glb. A name that the store lacks ends in a ContentError. The
        // wind is below 0, so the cloak flies to the left, away from the sun.
        People = [new InkPerson(1, 2, 21, 4, 1, "A_126", 0.2f, 25, new(0.60f, 1.33f), 0.60f, -0.7f)],
        Behind = static sketch =>
        {
            // Here x is a share of the width, while the mountains measure it by the height. In a
            // picture twice as wide as high, 0.44 lies at 0.88 in their measure, so cranes and
            // boat shift against the mountains when the proportions change.
            Scenery.Cranes(sketch, sketch.Width * 0.44f, sketch.Height * 0.16f, sketch.Height * 0.016f, 7, 3);
            Scenery.Boat(sketch, sketch.Width * 0.66f, sketch.Height * 0.80f, sketch.Height * 0.075f);
        },
        Before = static sketch => Branch(sketch, 9, [new(-0.02f, 0.08f), new(0.12f, 0.12f), new(0.22f, 0.07f), new(0.36f, 0.10f)], 0.055f,
            (at, size, chance) => InkPlants.Needles(sketch, at, size, new(0xFF12201E), new(0xFF3E7A62), chance)),
    };

    /// <summary>
    /// The dragon comes before the person because People runs from the far to the near. The person
    /// stands to the right of the sun, so light and wind have the opposite signs to those of Lake.
    /// </summary>
    public static readonly InkScene Clouds = new(gold, new(0.72f, 0.30f, 0.15f), new(-0.6f, 0.6f, 0.6f),
    [
        new(Slope.Pillar, 0.86f, 0.56f, 0.90f, 0.05f, 0.15f), new(Slope.Pillar, 1.02f, 0.42f, 0.92f, 0.07f, 0.2f),
        new(Slope.Pillar, 1.60f, 0.34f, 0.95f, 0.09f, 0.3f), new(Slope.Pillar, 0.66f, 0.46f, 0.92f, 0.06f, 0.25f),
        new(Slope.Pillar, 0.52f, 0.50f, 0.95f, 0.05f, 0.4f), new(Slope.Pillar, 0.12f, 0.10f, 1.0f, 0.13f, 0.75f),
        new(Slope.Pillar, 0.30f, 0.32f, 1.0f, 0.08f, 0.8f),
        new(Slope.Table, 0.02f, 0.52f, 1.1f, 0.12f, 0.95f),
    ])
    {
        People =
        [
            new InkBeast("resources/Effects/WaterDragon.prefab.glb", null, 0, 0, new(0.62f, 0.72f), 0.11f)
            {
                Mist = 0.14f, HasScales = true,
            },
            new InkPerson(1, 1, 21, 4, 1, "A_016", 0.2f, -25, new(1.30f, 1.36f), 0.60f, 0.8f),
        ],
        Behind = static sketch => Scenery.Cranes(sketch, sketch.Width * 0.30f, sketch.Height * 0.22f, sketch.Height * 0.020f, 8, 5),
    };

    public static readonly InkScene Lanterns = new(night, new(1.20f, 0.22f, 0.10f), new(0.6f, 0.5f, 0.5f),
    [
        .. Range(1.0f, 0.34f, 0.40f, 0.2f), new(Slope.Pillar, 0.10f, 0.16f, 1.0f, 0.13f, 0.6f),
        new(Slope.Pillar, 1.64f, 0.20f, 1.0f, 0.12f, 0.7f),
        new(Slope.Pillar, 1.50f, 0.40f, 1.0f, 0.07f, 0.8f),
    ])
    {
        People = [new InkPerson(2, 1, 21, 12, 1, "A_016", 0.2f, 25, new(0.55f, 1.38f), 0.60f, -0.8f)],
        Behind = static sketch =>
        {
            var (width, height) = (sketch.Width, sketch.Height);
            // Repeats the disc of this scene, 1.20, 0.22 and 0.10, in pixels. Change both
            // together, or the seas and the halo leave the moon.
            LanternFeast.Moon(sketch, 1.20f * height, 0.22f * height, 0.10f * height);
            // The 90 is the number of attempts and the seed as well: another count gives another
            // arrangement, and lanterns that find no room are left out.
            LanternFeast.Drift(sketch, new(width * 0.40f, height * 0.70f, width * 1.02f, height * 0.92f), height * 0.075f, 90);
            // The way starts above the water's area and bends to the left as it climbs. At a width
            // of 1.8 heights its third point lies at 1.15 and 0.24, close to the moon at 1.20 and
            // 0.22.
            LanternFeast.Rise(sketch, height * 0.11f, 40, new(width * 0.80f, height * 0.60f), new(width * 0.74f, height * 0.38f),
                new(width * 0.64f, height * 0.24f), new(width * 0.54f, height * 0.06f));
        },
    };

    public static readonly InkScene Maples = new(dusk, new(0.60f, 0.30f, 0.14f), new(-0.6f, 0.6f, 0.6f),
    [
        .. Range(0.55f, 0.36f, 0.40f, 0.14f), .. Range(1.5f, 0.30f, 0.36f, 0.12f),
        new(Slope.Pillar, 0.16f, 0.20f, 1.0f, 0.12f, 0.7f),
        new(Slope.Table, 0.36f, 0.46f, 1.0f, 0.12f, 0.6f) { Crown = Tower("z001/Pagoda", new(0.36f, 0.485f), 0.011f) },
    ])
    {
        People = [new InkPerson(2, 2, 21, 4, 1, "A_010", 0.7f, -25, new(1.16f, 1.34f), 0.60f, 0.8f)],
        Before = static sketch =>
        {
            // The way starts at the right and its tip points to the left, as a branch is given
            // from where it grows. At a height of 1000 pixels, a size of 0.016 reaches the
            // callback as 9.6 to 22.4 pixels.
            Branch(sketch, 11, [new(1.80f, 0.05f), new(1.60f, 0.10f), new(1.46f, 0.07f), new(1.26f, 0.13f)], 0.016f, (at, size, chance) =>
            {
                // Eleven twigs offer 28 places, which makes 196 leaves. Near draws from chance
                // before the size does, so swapping the arguments would change the picture.
                for (var leaf = 0; leaf < 7; leaf++)
                    Drifting.Leaf(sketch, Near(at, size * 1.6f, chance), size * (0.6f + 0.8f * chance.NextSingle()), chance);
            });
            // Drawn after the branch, so these leaves pass in front of it.
            Drifting.Leaves(sketch, 70);
        },
    };

    public static readonly InkScene Canyon = new(ochre, new(0.96f, 0.44f, 0.21f), new(0.6f, 0.6f, 0.6f),
    [
        new(Slope.Table, 0.82f, 0.58f, 0.92f, 0.10f, 0.2f), new(Slope.Table, 1.02f, 0.52f, 0.92f, 0.13f, 0.15f),
        new(Slope.Table, 0.44f, 0.48f, 0.92f, 0.16f, 0.2f), new(Slope.Table, 0.12f, 0.22f, 1.0f, 0.17f, 0.5f),
        new(Slope.Table, 1.14f, 0.60f, 1.0f, 0.08f, 0.6f),
        new(Slope.Table, 1.48f, 0.50f, 1.15f, 0.26f, 0.85f) { Crown = Tower("z006/Smiths' tower", new(1.46f, 0.53f), 0.018f) },
    ])
    {
        People = [new InkPerson(3, 2, 21, 4, 1, "A_126", 0.2f, 25, new(0.56f, 1.34f), 0.62f, -0.8f)],
        Behind = static sketch => Scenery.Cranes(sketch, sketch.Width * 0.62f, sketch.Height * 0.16f, sketch.Height * 0.02f, 6, 9),
    };

    /// <summary>
    /// The beast is the farther one and so comes first. Its motion is named with its bundle, while
    /// a person gives the bare name and builds the bundle from tribe and gender.
    /// </summary>
    public static readonly InkScene Furnace = new(ember, new(0.62f, 0.36f, 0.20f), new(-0.7f, 0.5f, 0.4f),
    [
        .. Range(0.60f, 0.50f, 0.44f, 0.4f), new(Slope.Pillar, 0.14f, 0.14f, 1.0f, 0.13f, 0.85f),
        new(Slope.Pillar, 0.32f, 0.42f, 1.0f, 0.07f, 0.7f),
        new(Slope.Pillar, 1.70f, 0.10f, 1.0f, 0.13f, 0.8f),
    ])
    {
        People =
        [
            new InkBeast("m006/M_006_603_OBJECT.prefab.glb", "m006/A_002.anim.glb", 0.3f, 20, new(0.50f, 1), 0.11f)
            {
                Mist = 0.28f,
            },
            new InkPerson(3, 1, 21, 6, 1, "A_126", 0.2f, -15, new(1.26f, 1.36f), 0.62f, 0.9f),
        ],
        Before = static sketch => Drifting.Sparks(sketch, 160),
    };

    /// <summary>
    /// The disc has the size 0, yet its place is still given, on the side from which the light
    /// comes.
    /// </summary>
    public static readonly InkScene Snow = new(winter, new(1.22f, 0.24f, 0), new(0.6f, 0.6f, 0.6f),
    [
        .. Range(1.12f, 0.07f, 0.62f, 0.45f), new(Slope.Pillar, 1.66f, 0.36f, 1.0f, 0.11f, 0.8f),
        new(Slope.Pillar, 1.50f, 0.56f, 1.0f, 0.07f, 0.85f),
    ])
    {
        People = [new InkPerson(1, 2, 21, 7, 1, "A_010", 0.7f, 25, new(0.58f, 1.36f), 0.62f, -0.7f)],
        Before = static sketch =>
        {
            // The way begins at -0.02, outside the left edge, so the cut end of the branch is not
            // seen. Ten twigs offer 25 places, and three blossoms at each make 75.
            Branch(sketch, 10, [new(-0.02f, 0.30f), new(0.10f, 0.20f), new(0.20f, 0.19f), new(0.36f, 0.07f)], 0.014f, (at, size, chance) =>
            {
                for (var flower = 0; flower < 3; flower++)
                    InkPlants.Blossom(sketch, Near(at, size * 1.2f, chance), size * (0.5f + 0.9f * chance.NextSingle()),
                    new(0xFFD23A3E), ink, chance);
            });
            // Comes last, so that snow also falls in front of the branch and its blossoms.
            Scenery.Snowfall(sketch, 500, 5);
        },
    };

    /// <summary>The game's own picture: two who meet at sunrise. The sun stands behind a letter of the game's name.</summary>
    public static readonly InkScene Title = new(jade, new(0.987f, 0.238f, 0.10f), new(0.1f, 0.7f, 0.6f),
    [
        .. Range(0.62f, 0.34f, 0.30f, 0.10f), .. Range(1.24f, 0.36f, 0.30f, 0.08f),
        new(Slope.Pillar, 0.36f, 0.26f, 0.92f, 0.07f, 0.35f), new(Slope.Pillar, 0.10f, 0.06f, 1.0f, 0.13f, 0.55f),
        new(Slope.Pillar, 0.24f, 0.20f, 1.0f, 0.08f, 0.6f),
        new(Slope.Pillar, 1.44f, 0.28f, 0.92f, 0.07f, 0.35f), new(Slope.Pillar, 1.70f, 0.08f, 1.0f, 0.13f, 0.55f),
        new(Slope.Pillar, 1.56f, 0.22f, 1.0f, 0.08f, 0.6f),
    ])
    {
        People = [new InkPerson(3, 1, 21, 4, 1, "A_126", 0.2f, 30, new(0.26f, 1.20f), 0.48f, -0.6f),
            new InkPerson(1, 2, 21, 4, 1, "A_016", 0.2f, -32, new(1.50f, 1.20f), 0.48f, 0.6f)],
    };

    /// <summary>
    /// Shares the mountains and people of Title, so a change there shows here too. It must stay
    /// below Title: higher up, Title would still be null when this is set, and the whole class
    /// would fail to initialise.
    /// </summary>
    public static readonly InkScene Evening = Title with { Pigments = dusk };

    /// <summary>Far mountains: widgets and texts stand out before them.</summary>
    public static readonly InkScene Calm = new(jade, new(1.40f, 0.22f, 0.07f), default,
        [.. Range(0.35f, 0.40f, 0.36f, 0.10f), .. Range(1.45f, 0.34f, 0.42f, 0.12f)]);

    /// <summary>Behind somebody who shows himself, a little right of the middle; nearly a square.</summary>
    public static readonly InkScene Summit = new(jade, new(0.74f, 0.27f, 0.17f), default,
    [
        .. Range(0.62f, 0.40f, 0.34f, 0.10f), new(Slope.Pillar, 0.98f, 0.30f, 0.95f, 0.08f, 0.45f),
        new(Slope.Pillar, 0.36f, 0.34f, 0.95f, 0.07f, 0.4f),
        new(Slope.Pillar, 0.12f, 0.06f, 1.0f, 0.13f, 0.6f),
    ]) { Behind = static sketch => Scenery.Cranes(sketch, sketch.Width * 0.36f, sketch.Height * 0.16f, sketch.Height * 0.018f, 5, 3) };

    /// <summary>A branch that reaches into the picture.</summary>
    /// <param name="way">In shares of the height.</param>
    /// <param name="bloom">Draws what grows at a place; its size is a share of the height as well.</param>
    static void Branch(Sketch sketch, int twigs, SKPoint[] way, float size, Action<SKPoint, float, Random> bloom)
    {
        // Both ways across are scaled by the height, so the branch keeps its shape in a picture of
        // any proportions.
        var unit = sketch.Height;
        // A new Random with a fixed seed makes the branch come out the same at each painting,
        // whatever was drawn before. The size is drawn from it first, between 0.6 and 1.4 times
        // the given one, and then bloom goes on drawing from the same source.
        InkPlants.Branch(sketch, [.. way.Select(point => new SKPoint(point.X * unit, point.Y * unit))], 0.022f * unit, twigs, ink, new(4),
            (at, luck) => bloom(at, size * unit * (0.6f + 0.8f * luck.NextSingle()), luck));
    }

    /// <summary>Somewhere around a point.</summary>
    static SKPoint Near(SKPoint point, float away, Random chance) =>
        new(point.X + away * (2 * chance.NextSingle() - 1), point.Y + away * (2 * chance.NextSingle() - 1));
}
