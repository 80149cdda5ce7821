/*
 * Builds the meshes of things that burn or come out of the fire: a kiln, a smithy, a beacon, a
 * fire bowl, a bed of cooling swords and a shelf of pots. The public methods join boxes, lathed
 * outlines and smaller helpers into a new sketch: Kiln and Forge share Mouth, Beacon and FireBowl
 * share Coals, and CastingBed lays Kerb and Blade. A part gets its stuff and colour before it is
 * added, so that it keeps them beside parts of another stuff. Turn and Move act about the origin,
 * so a part that should spin in place is turned first and moved afterwards.
 */
using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>Kilns and forges for clay and iron. Their mouths face +z.</summary>
static class Furnace
{
    /// <summary>
    /// The channels are factors and may exceed 1, as ember's red does at 1.4; don't clamp them
    /// here.
    /// </summary>
    static readonly Color
        soot = new(0.12f, 0.09f, 0.08f), ember = new(1.4f, 0.62f, 0.24f), iron = new(0.27f, 0.26f, 0.28f),
        brick = new(0.92f, 0.72f, 0.62f);

    /// <summary>A round kiln of bricks, as high as two people.</summary>
    public static MeshSketch Kiln()
    {
        // The outline starts 0.8 below the ground and ends by turning inwards from 0.7 to 0.4 at
        // the top, which gives the chimney a visible lip.
        Vector2[] dome =
        [
            new(2.9f, -0.8f), new(2.85f, 0.9f), new(2.6f, 1.9f), new(2, 2.8f), new(1.1f, 3.5f), new(0.62f, 3.9f),
            new(0.55f, 5.2f), new(0.72f, 5.25f), new(0.7f, 5.5f), new(0.4f, 5.5f),
        ];
        var kiln = MeshSketch.Lathe(dome, 14).Smooth(30).Of(Stuff.Masonry, brick)
            .Add(MeshSketch.Lathe([new(3, 0.75f), new(3, 1), new(2.8f, 1.05f)], 14).Of(Stuff.Plaster, brick));
        // The wall's radius is 2.85 at a height of 0.9, so the frame, which is 1 deep, stands half
        // inside the wall and half before it.
        return kiln.Add(Mouth(1.5f, 1.8f).Move(0, 0, 2.85f));
    }

    /// <summary>
    /// The mouth is a closed front without a hollow behind it. The soot panel ends at z 0.37, the
    /// ember panel at 0.40 and the frame at 0.5, so the embers show before the soot and both look
    /// sunk into the stone. Moving one of them by a few hundredths can hide another.
    /// </summary>
    static MeshSketch Mouth(float width, float height)
    {
        var mouth = MeshSketch.Box(width, height, 0.1f).Move(0, height / 2, 0.32f).Of(Stuff.Plain, soot)
            .Add(MeshSketch.Box(width * 0.8f, height * 0.42f, 0.1f).Move(0, height * 0.25f, 0.35f)
                .Of(Stuff.Plain, ember))
            .Add(MeshSketch.Box(width + 1, 0.4f, 1).Move(0, height + 0.2f, 0).Of(Stuff.Masonry));
        // The jambs reach from 0.6 below the mouth's foot up to the lintel, and as each is 0.5
        // wide, the lintel's width + 1 covers both.
        foreach (var side in new[] { -1, 1 })
            mouth.Add(MeshSketch.Box(0.5f, height + 0.6f, 1).Move(side * (width / 2 + 0.25f), height / 2 - 0.3f, 0)
                .Of(Stuff.Masonry));
        return mouth;
    }

    /// <summary>The places of the posts that carry the roof of a <see cref="Forge"/>.</summary>
    public static readonly Vector3[] ForgePosts =
        [new(-4.7f, 0, 0), new(4.7f, 0, 0), new(-4.7f, 0, 3.9f), new(-1.6f, 0, 3.9f), new(1.6f, 0, 3.9f), new(4.7f, 0, 3.9f)];

    /// <summary>An open smithy under a broad roof.</summary>
    public static MeshSketch Forge()
    {
        const float Wide = 10, High = 3.9f;
        var forge = House.Base(Wide, 9, 0.15f)
            .Add(MeshSketch.Box(Wide, High, 0.6f).Move(0, High / 2, -4).Of(Stuff.Masonry))
            .Add(MeshSketch.Box(3.6f, 3.4f, 2.4f).Move(0, 1.7f, -2.7f).Of(Stuff.Masonry, brick))
            .Add(Mouth(1.7f, 1.5f).Move(0, 0.5f, -1.6f));
        // The corners go round in the same order at each height, as the loft joins corners of
        // equal index; another order in one ring would twist the chimney.
        Vector3[] Ring(float y, float half) =>
            [new(-half, y, half), new(half, y, half), new(half, y, -half), new(-half, y, -half)];
        // The chimney starts at 3.3, which is 0.1 inside the hearth block of 3.4, and passes
        // through the roof, so it needs no caps.
        forge.Add(MeshSketch.Loft([Ring(3.3f, 1.3f), Ring(6, 0.95f), Ring(11, 0.75f)], startCap: false, endCap: false)
            .Flat().Of(Stuff.Masonry, brick).Move(0, 0, -2.7f));
        forge.Add(MeshSketch.Box(2, 0.35f, 2).Move(0, 10.8f, -2.7f).Of(Stuff.Plaster, brick));
        // First and last x are the same and the count is 1, so a call sets a single post. Going
        // through ForgePosts keeps the drawn posts and the published places alike.
        foreach (var post in ForgePosts) forge.Add(House.Posts(post.X, post.X, post.Z, 1, 0.1f, High, 0.16f, Stuff.Wood));
        // The roof rests at High, the top of the back wall. Of the things below it, the cone is
        // turned by -90 degrees before it is moved, so it becomes the anvil's horn along x, and
        // the last thin slab ends 0.025 above the wooden trough, so that its colour shows as
        // water.
        return forge.Add(new Roof(Wide + 2, 10.6f, 2.6f, 5.4f, 0.6f).Make().Move(0, High, 0))
            .Add(MeshSketch.Cylinder(0.42f, 0.6f, 8).Move(0, 0.1f, 2).Of(Stuff.Wood))
            .Add(MeshSketch.Box(1, 0.28f, 0.42f).Move(0, 0.84f, 2).Of(Stuff.Plain, iron))
            .Add(MeshSketch.Cone(0.2f, 0.5f, 5).Turn(Vector3.UnitZ, -90).Move(0.5f, 0.86f, 2).Of(Stuff.Plain, iron))
            .Add(MeshSketch.Box(2.2f, 0.7f, 0.9f).Move(-3.2f, 0.45f, 0.6f).Of(Stuff.Wood))
            .Add(MeshSketch.Box(1.9f, 0.05f, 0.6f).Move(-3.2f, 0.8f, 0.6f).Of(Stuff.Plain, new(0.30f, 0.36f, 0.38f)));
    }

    /// <summary>A pillar of stone with a burning bowl of bronze.</summary>
    public static MeshSketch Beacon()
    {
        // A lathe of four sides, turned by 45 degrees, gives a square shaft whose faces are
        // parallel to those of the box below it.
        var beacon = MeshSketch.Box(1.5f, 1.1f, 1.5f, 0.08f).Move(0, 0.1f, 0).Of(Stuff.Masonry)
            .Add(MeshSketch.Lathe([new(0.62f, 0.6f), new(0.5f, 2.1f), new(0.66f, 2.2f), new(0.66f, 2.4f)], 4).Turn(Vector3.UnitY, 45).Flat()
                .Of(Stuff.Masonry, new(0.72f, 0.74f, 0.80f)))
            .Add(MeshSketch.Lathe([new(0.3f, 2.4f), new(0.74f, 2.62f), new(0.95f, 3.05f), new(0.99f, 3.12f), new(0.86f, 3.1f)], 14)
                .Of(Stuff.Plain, new(0.30f, 0.42f, 0.38f)))
            .Add(MeshSketch.Lathe([new(0.97f, 2.98f), new(1.02f, 3.05f), new(1.02f, 3.12f), new(0.95f, 3.14f)], 14)
                .Of(Stuff.Plain, new(0.84f, 0.60f, 0.32f)));
        return beacon.Add(Coals(12, 0.76f, 0.2f).Move(0, 3.1f, 0));
    }

    /// <summary>A heap of glowing coals.</summary>
    public static MeshSketch Coals(int count, float radius, float size) => MeshSketch.Of(Enumerable.Range(0, count).Select(coal =>
    {
        // Steps of the golden angle keep the coals from lining up in rows.
        var (sin, cos) = MathF.SinCos(coal * MeshSketch.GoldenAngle);
        // The square root spreads the coals evenly over the disc, where a plain share would crowd
        // the middle. Of 12 coals within 0.76, the first lies at 0 and the last at 0.73. Without
        // the cast, the whole-number division would put them all at 0.
        var away = radius * MathF.Sqrt((float)coal / count);
        return MeshSketch.Sphere(size, 4, 2).Flat().Turn(Vector3.UnitX, coal * 50).Move(sin * away, 0, cos * away)
            .Of(Stuff.Plain).Cover(Grotto.Shining)
            .Paint((coal % 3) switch { 0 => new Color(0.62f, 0.17f, 0.07f), 1 => new(1, 0.50f, 0.16f), _ => new(1, 0.70f, 0.32f) });
    }));

    /// <summary>Metres above the ground at which the fire of a <see cref="FireBowl"/> begins.</summary>
    public const float BowlHearth = 0.56f;

    /// <summary>A bowl of bronze on a foot of stone, as high as a knee, with coals in it.</summary>
    public static MeshSketch FireBowl()
    {
        // The coals lie 0.01 below BowlHearth, which is also the height of the bowl's widest ring,
        // so that constant and the outline belong together.
        return MeshSketch.Lathe([new(0.24f, 0), new(0.11f, 0.18f), new(0.15f, 0.38f)], 6).Smooth(30).Of(Stuff.Plaster, new(0.52f, 0.47f, 0.48f))
            .Add(MeshSketch.Lathe([new(0.12f, 0.38f), new(0.31f, 0.56f), new(0.24f, 0.54f)], 10).Smooth(40)
                .Of(Stuff.Plain, new(0.86f, 0.56f, 0.26f))).Add(Coals(5, 0.15f, 0.085f).Move(0, BowlHearth - 0.01f, 0));
    }

    /// <summary>A row of uneven stones along z, worn pale at their upper edges.</summary>
    static MeshSketch Kerb(float length, float wide, float high, Random chance)
    {
        var (kerb, from) = (new MeshSketch(), -length / 2);
        // Stones of 0.55 to 1.15 are laid until the end is reached, and the last is cut to fit. A
        // rest of 0.05 or less stays bare: the joint takes 0.025 off a stone, so a shorter rest
        // could give a box of no length or less.
        while (from < length / 2 - 0.05f)
        {
            var to = Math.Min(from + 0.55f + 0.6f * chance.NextSingle(), length / 2);
            var (shade, top) = (0.74f + 0.26f * chance.NextSingle(), high * (0.94f + 0.12f * chance.NextSingle()));
            // Five numbers are drawn from chance for a stone. Adding, dropping or reordering a
            // draw changes the look of the later stones and of later kerbs that share the
            // generator.
            kerb.Add(MeshSketch.Box(wide * (0.96f + 0.08f * chance.NextSingle()), top, to - from - 0.025f).Of(Stuff.Plaster)
                .Paint(corner => (corner.Normal.Y > 0.5f ? new Color(0.86f, 0.80f, 0.76f) : new(0.50f, 0.46f, 0.48f))
                    * new Color(shade, shade, shade))
                .Move((chance.NextSingle() - 0.5f) * 0.025f, top / 2 - 0.02f, (from + to) / 2));
            from = to;
        }
        return kerb;
    }

    /// <summary>A bed of black sand in which great blades cool. They lie along x, and the last one still shines white.</summary>
    public static MeshSketch CastingBed(Vector2 size)
    {
        const float Wide = 0.44f, High = 0.32f, Sand = 0.24f, Apart = 1.75f;
        // The fixed seed makes the bed come out alike on each call with the same size.
        var (bed, chance) = (new MeshSketch(), new Random(9));
        // The first pass lays the kerbs beside x, the second swaps the two sizes and turns the
        // kerbs by 90 degrees to close the other two sides. The lower, outer kerb is 1.6 longer so
        // that it meets its neighbours round the corners.
        foreach (var (turn, across, along) in new[] { (0, size.X, size.Y), (90, size.Y, size.X) })
            foreach (var side in new[] { -1, 1 })
                bed.Add(Kerb(along - 0.1f, Wide, High, chance).Move(side * (across + Wide) / 2, 0, 0).Turn(Vector3.UnitY, turn))
                    .Add(Kerb(along + 1.6f, 0.42f, 0.14f, chance).Move(side * (across / 2 + Wide + 0.18f), 0, 0).Turn(Vector3.UnitY, turn));
        foreach (var x in new[] { -1, 1 })
            foreach (var z in new[] { -1, 1 })
                bed.Add(MeshSketch.Box(0.66f, 0.54f, 0.66f, 0.06f).Move(0, 0.23f, 0).Of(Stuff.Plaster, new(0.62f, 0.56f, 0.56f))
                    .Add(MeshSketch.Lathe([new(0.12f, 0.5f), new(0.24f, 0.6f), new(0.27f, 0.7f), new(0.2f, 0.7f)], 10)
                        .Of(Stuff.Plain, new(0.80f, 0.56f, 0.30f)))
                    .Move(x * (size.X + Wide) / 2, 0, z * (size.Y + Wide) / 2));
        // Occlude runs before the sand and the blades are added, so its shading falls on the
        // stones alone and the glowing metal keeps its colours. The sand at 0.24 stays below the
        // lowest kerb stone, whose top is at about 0.28.
        bed.Occlude(1, 0.7f).Add(MeshSketch.Plate(size.X, size.Y, 2, 4).Move(0, Sand, 0).Of(Stuff.Plaster, new(0.17f, 0.13f, 0.14f)));
        // The division is cut to a whole number: a depth of 9 gives 5 blades, and less than 1.75
        // gives none, which skips the loop and its remainder by zero.
        var blades = (int)(size.Y / Apart);
        // Two flat shapes make a blade: a dark mould, 0.07 wider, and the sword 0.012 above it, so
        // that they don't flicker through each other. Multiplying by 3 before the remainder mixes
        // the heats: five blades get 0.26, 0.74, 0.42, 0.90 and 0.58. A count that 3 divides
        // repeats values instead.
        for (var blade = 0; blade < blades; blade++)
            foreach (var (rim, above, heat) in new[] { (0.07f, 0.012f, 0f), (0, 0.024f, 0.1f + 0.8f * (blade * 3 % blades + 1) / blades) })
                bed.Add(Blade(rim, heat).Turn(Vector3.UnitY, blade % 2 * 180).Move(0, Sand + above, (blade - (blades - 1) / 2f) * Apart));
        return bed;
    }

    /// <summary>A sword as long as a room, seen from above: pommel, grip, guard and blade.</summary>
    /// <param name="rim">Metres by which the mould reaches beyond the sword.</param>
    /// <param name="heat">The sword's heat, from 0, where it is black, to 1, where it is white.</param>
    static MeshSketch Blade(float rim, float heat)
    {
        (float Along, float Half)[] cuts = [(-2.02f, 0.10f), (-1.94f, 0.24f), (-1.74f, 0.24f), (-1.68f, 0.12f), (-1.12f, 0.14f), (-1.1f, 0.62f),
            (-0.96f, 0.74f),
            (-0.82f, 0.56f), (-0.78f, 0.27f), (0.6f, 0.33f), (1.3f, 0.37f), (1.7f, 0.26f), (2.04f, 0.005f)];
        var blade = new MeshSketch();
        // Two strips join a cut to the next, one on either side of the middle line, so the middle
        // has corners of its own to colour.
        for (var cut = 0; cut + 1 < cuts.Length; cut++)
            foreach (var side in new[] { -1, 0 })
                blade.Quad(Spot(cut, side + 1), Spot(cut + 1, side + 1), Spot(cut + 1, side), Spot(cut, side));
        var (middle, edge) = (Color.Lerp(new(0.30f, 0.05f, 0.03f), new(1, 0.62f, 0.20f), heat),
            Color.Lerp(new(0.12f, 0.03f, 0.03f), new(0.74f, 0.16f, 0.03f), heat));
        // Corners at z exactly 0 count as the middle, which holds only while the blade lies at the
        // origin, so painting must come before the caller's Move. Heat 0 means the mould; swords
        // get more than 0.1 and never match it.
        return blade.Flat().Of(Stuff.Plain).Cover(Grotto.Shining)
            .Paint(corner => heat == 0 ? soot * new Color(0.5f, 0.5f, 0.5f) : corner.Position.Z == 0 ? middle : edge);

        // The rim widens the outline at each cut but lengthens it only at the first and last one.
        Vector3 Spot(int cut, int side) => new(cuts[cut].Along + (cut == 0 ? -rim : cut == cuts.Length - 1 ? rim : 0), 0,
            side * (cuts[cut].Half + rim));
    }

    public static MeshSketch Pots()
    {
        var pots = MeshSketch.Box(3.4f, 0.1f, 0.7f).Move(0, 0.62f, -0.7f).Of(Stuff.Wood);
        foreach (var x in new[] { -1.4f, 1.4f })
            pots.Add(MeshSketch.Box(0.2f, 0.7f, 0.6f).Move(x, 0.25f, -0.7f).Of(Stuff.Wood));
        Color[] clays = [new(1.30f, 1.05f, 0.90f), Color.White, new(1.55f, 1.35f, 1.15f)];
        // Jar sets its own stuff, so the clay is painted on afterwards. The second row starts one
        // clay further on, so that jars near each other differ.
        for (var i = 0; i < 3; i++)
            pots.Add(Furniture.Jar(0.27f + 0.05f * (i % 2)).Move(-1.1f + i * 1.1f, 0.68f, -0.7f).Paint(clays[i % 3]));
        for (var i = 0; i < 4; i++)
            pots.Add(Furniture.Jar(0.44f + 0.06f * (i % 3)).Move(-1.5f + i * 1.04f, 0.02f, 0.35f + 0.25f * (i % 2))
                .Paint(clays[(i + 1) % 3]));
        return pots;
    }
}
