/*
 * Builds the gate as two meshes in the same space: Make gives the solid towers, vault and hall,
 * and Falls gives the glowing iron on the towers' front and back. The road is at y = 0 with the
 * gate's middle at the origin, and parts are built around their own origin before they are moved
 * into place. The constants tie the parts together, so a change to Aside, TowerSize or Top moves
 * the fires, falls and vault with the towers.
 */
using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>
/// The gate before the town of smiths: two old towers with fires on top, from which molten iron runs down, and a hall on a vault between them. It is
/// so low that one sees all of it from the town. The way leads through along z.
/// </summary>
static class FireGate
{
    /// <summary>Metres from the middle of the road to that of a tower, and the width of a tower.</summary>
    public const float Aside = 7.7f, TowerSize = 5.6f;

    /// <summary>The places of the fires on the towers.</summary>
    public static readonly Vector3[] Hearths = [new(-Aside, Top + 1.4f, 0), new(Aside, Top + 1.4f, 0)];

    /// <summary>The places of the molten iron on both faces of each tower's inner side, and the height from which it runs.</summary>
    public const float FallAside = Aside - TowerSize / 2 + 0.5f, FallAhead = TowerSize / 2 + 0.12f, FallTop = Top - 0.6f;

    /// <summary>
    /// Top is the towers' height above the road and Foot their depth below it; Deck is the height
    /// of the hall's floor, and Deep the vault's depth along z.
    /// </summary>
    const float Top = 9.4f, Deck = 7.6f, Deep = 4.6f, Foot = 4;

    static readonly Color
        bronze = new(0.40f, 0.42f, 0.37f), brass = new(0.95f, 0.66f, 0.32f), copper = new(0.50f, 0.13f, 0.06f),
            gilt = new(1.25f, 0.80f, 0.30f), stone = new(1.18f, 0.98f, 0.88f), soot = new(0.20f, 0.16f, 0.17f), pale = new(0.98f, 0.84f, 0.72f);

    public static MeshSketch Make(Color cloth)
    {
        var gate = new MeshSketch();
        // The seeds are 4 and 6, so the towers differ from each other but come out the same at
        // each build.
        foreach (var side in new[] { -1, 1 })
            gate.Add(Tower(side + 5, cloth).Add(Bowl().Move(0, Top, 0)).Move(side * Aside, 0, 0));
        return gate.Add(Vault()).Add(Hall().Move(0, Deck, 0));
    }

    /// <summary>A tower of hewn stone, black where smoke and iron went over it.</summary>
    static MeshSketch Tower(int seed, Color cloth)
    {
        const int Courses = 6;
        // Six equal courses fill the 13.4 m from -Foot to Top, each about 2.23 m high.
        const float High = (Top + Foot) / Courses;
        var (tower, chance) = (new MeshSketch(), new Random(seed));
        for (var course = 0; course < Courses; course++)
        {
            var (low, stray) = (course * High - Foot, 0.05f * chance.NextSingle());
            // The last ring draws in by 0.09 m over the top 0.05 m, which leaves a groove between
            // courses. The open ends are hidden by the next course and by the cap.
            tower.Add(MeshSketch.Loft([Ring(low, stray), Ring(low + High * 0.45f, stray), Ring(low + High - 0.05f, stray),
                Ring(low + High, stray - 0.09f)], startCap: false, endCap: false)
                .Flat().Of(Stuff.Masonry, stone));
        }
        // The soot is painted on what the tower holds so far, so the brackets and reliefs added
        // below stay unsmoked. It begins around Top - 3.6, where the sine moves its edge up and
        // down by as much as 1.2 m, and reaches 72% at most.
        tower.Add(MeshSketch.Box(TowerSize + 0.2f, 0.5f, TowerSize + 0.2f, 0.1f).Move(0, Top - 0.1f, 0).Of(Stuff.Plaster, stone))
            .Add(MeshSketch.Box(TowerSize + 1.5f, 1.5f, TowerSize + 1.5f, 0.16f).Move(0, 0.1f, 0).Of(Stuff.Masonry, stone))
            .Paint(corner => Color.Lerp(corner.Color, soot,
                0.72f * Ease.Step(Top - 3.6f, Top, corner.Position.Y + 1.2f * MathF.Sin(corner.Position.X * 2.3f + corner.Position.Z + seed))));
        // Each piece is placed on the face towards +z and then turned about the tower's axis, so
        // the move has to come before the turn.
        foreach (var turn in new[] { 0, 90, 180, 270 })
        {
            for (var bracket = 0; bracket < 5; bracket++)                        // they carry the cornice
                tower.Add(MeshSketch.Box(0.36f, 0.6f, 0.5f).Move((bracket - 2) * 1.1f, Top - 0.6f, TowerSize / 2 - 0.12f)
                    .Of(Stuff.Frieze).Turn(Vector3.UnitY, turn));
            // Only 0 and 180 pass, the two faces that look along the road.
            if (turn % 180 == 0) tower.Add(Relief(cloth).Move(0, 1.5f, TowerSize / 2 - 0.02f).Turn(Vector3.UnitY, turn));
        }
        return tower;

        // Gives eight points, two for each cut corner. The loft needs the same count and order in
        // every ring.
        Vector3[] Ring(float y, float stray)
        {
            // The walls lean: half the width is 2.7 m at Top and 3.03 m at the road, before stray.
            // Math.Max stops the widening below the road, so the foot goes down straight.
            var half = TowerSize / 2 + stray + 0.035f * (Top - Math.Max(y, 0)) - 0.1f;
            var ring = new Vector3[8];
            for (var i = 0; i < 4; i++)
            {
                var (x, z) = (i is 1 or 2 ? half : -half, i < 2 ? half : -half);
                var (before, after) = (Chip(), Chip());
                // The first point is held back along the side by which the ring arrives, the
                // second lies on the side by which it leaves. For corner 1 with half = 3, before =
                // 0.1 and after = 0.2 they are (2.9, y, 3) and (3, y, 2.8).
                var isAlongX = i % 2 == 1;                                       // where the ring comes from
                ring[2 * i] = isAlongX ? new(x - MathF.Sign(x) * before, y, z) : new(x, y, z - MathF.Sign(z) * before);
                ring[2 * i + 1] = isAlongX ? new(x, y, z - MathF.Sign(z) * after) : new(x - MathF.Sign(x) * after, y, z);
            }
            return ring;
        }

        // The cube keeps most cuts small and lets a few go deep: a draw of 0.5 gives 0.13 m, and
        // the limit is 0.5 m.
        float Chip() => 0.08f + 0.42f * MathF.Pow(chance.NextSingle(), 3);
    }

    static MeshSketch Relief(Color cloth)
    {
        const float Wide = 2.9f, High = 5.3f;
        var relief = MeshSketch.Box(Wide, High, 0.5f).Move(0, High / 2, 0).Of(Stuff.Cloth, cloth);
        // Side serves twice: it picks the left or right post, and also the lower or upper beam.
        foreach (var side in new[] { -1, 1 })
            relief.Add(MeshSketch.Box(0.34f, High + 0.5f, 0.64f, 0.06f).Move(side * Wide / 2, High / 2, 0.05f).Of(Stuff.Plaster, pale))
                .Add(MeshSketch.Box(Wide + 0.9f, 0.36f, 0.76f, 0.06f).Move(0, side > 0 ? High + 0.1f : -0.1f, 0.05f).Of(Stuff.Plaster, pale));
        // Five flames, the tallest in the middle. Their thickness goes from 0.225 at the root to
        // about 0.30 halfway and almost nothing at the tip. The paint adds the normal's z to the
        // height, so facets that face outwards turn to gilt lower down.
        foreach (var (x, high, lean) in new[] { (0f, 3.9f, 0.18f), (-0.52f, 2.9f, -0.26f), (0.54f, 3.1f, 0.30f),
            (-0.95f, 1.9f, -0.20f), (0.96f, 2, 0.20f) })
            relief.Add(MeshSketch.Tube([new(x * 0.5f, 0.4f, 0.22f), new(x * 1.08f, 0.4f + high * 0.34f, 0.26f),
                new(x * 0.8f - lean, 0.4f + high * 0.7f, 0.26f), new(x * 0.9f + lean, 0.4f + high, 0.28f)],
                static share => new Vector2(0.30f, 0.30f)
                    * (0.35f + 2.2f * share * (1 - share) + 0.4f * (1 - share) - 0.36f * share * share), 6, up: Vector3.UnitZ).Flat().Of(Stuff.Plain)
                .Paint(static corner => Color.Lerp(copper, gilt, Ease.Step(0.4f, 3.8f, corner.Position.Y + 1.2f * corner.Normal.Z))));
        return relief;
    }

    static MeshSketch Vault()
    {
        // An odd count puts one stone, number 6, at the crown; as an even number it stands out by
        // 0.14 m, like both end stones.
        const int Stones = 13;
        // The arch ends half a metre inside the inner faces of the towers, which hides its ends.
        const float Half = Aside - TowerSize / 2 + 0.5f;
        var (vault, face) = (new MeshSketch(), new MeshSketch());
        for (var i = 0; i < Stones; i++)
        {
            var (from, to, stands) = (Under(i), Under(i + 1), i % 2 == 0 ? 0.14f : 0);
            var z = Deep / 2 + stands;
            vault.Quad(At(from, z), At(from, -z), At(to, -z), At(to, z));
            foreach (var side in new[] { -1, 1 })
            {
                // The back face swaps its two ends, so that its quads keep the winding that faces
                // outwards.
                var (a, b) = side > 0 ? (from, to) : (to, from);
                var (c, d) = (Outer(b), Outer(a));
                // The first quad is the stone's face; the second fills the wall from the stone's
                // upper edge to the deck.
                face.Quad(At(a, side * z), At(b, side * z), At(c, side * z), At(d, side * z))
                    .Quad(At(d, side * (Deep / 2)), At(c, side * (Deep / 2)), At(c with { Y = Deck }, side * (Deep / 2)),
                        At(d with { Y = Deck }, side * (Deep / 2)));
            }
        }
        var span = vault.Flat().Of(Stuff.Masonry, new(0.80f, 0.58f, 0.48f)).Add(face.Flat().Of(Stuff.Masonry, stone))
            .Add(MeshSketch.Box(2 * Half, 0.36f, Deep + 0.9f, 0.08f).Move(0, Deck, 0).Of(Stuff.Plaster, pale));
        // The lathe stands along y, so it is first tipped towards +z, then moved to the front, and
        // last turned with its place to the back.
        foreach (var side in new[] { 0, 180 })                                   // the people's seal over the keystone
            span.Add(MeshSketch.Lathe([new(1.05f, 0), new(1.05f, 0.18f), new(0.86f, 0.22f), new(0.82f, 0.12f), new(0.4f, 0.16f),
                new(0.3f, 0.34f), new(0, 0.36f)], 18)
                .Turn(Vector3.UnitX, 90).Move(0, Deck - 1, Deep / 2 + 0.1f).Of(Stuff.Plain, brass).Turn(Vector3.UnitY, side));
        return span;

        static Vector3 At(Vector2 point, float z) => new(point.X, point.Y, z);

        // The angle runs from -1.36 to 1.36 radians. As 0.978 is the sine of 1.36, the ends land
        // on -Half and Half, about 2.7 m high, while the crown nears 5.8 m. Change both numbers
        // together.
        static Vector2 Under(int i) =>
            MathF.SinCos((2f * i / Stones - 1) * 1.36f) is var (sin, cos) ? new(sin / 0.978f * Half, 1.9f + 3.9f * cos) : default;

        // The limit keeps the wall above a stone from turning upside down if the arch comes near
        // the deck.
        static Vector2 Outer(Vector2 point) => new(point.X, Math.Min(point.Y + 0.85f, Deck));
    }

    /// <summary>The guard's hall of dark lacquer, with lit windows.</summary>
    static MeshSketch Hall()
    {
        const float Wide = 8.2f, High = 2.2f;
        var hall = House.Walls(Wide - 1, Deep - 1.2f, 0.1f, High, Stuff.Wall).Add(House.Windows(Wide - 1, Deep - 1.2f, 0.1f, High))
            .Add(MeshSketch.Box(Wide, 0.42f, Deep).Move(0, High + 0.05f, 0).Of(Stuff.Frieze));
        // Scaling z by a little more than 1 pushes the rails and brackets outwards on both faces,
        // whatever its sign.
        foreach (var z in new[] { Deep / 2 - 0.3f, 0.3f - Deep / 2 })
        {
            hall.Add(House.Posts(-Wide / 2 + 0.2f, Wide / 2 - 0.2f, z, 5, 0.1f, High, 0.14f))
                .Add(MeshSketch.Box(Wide, 0.1f, 0.1f).Move(0, 0.8f, z * 1.12f).Of(Stuff.Lacquer));
            for (var bracket = 0; bracket < 9; bracket++)
                hall.Add(MeshSketch.Box(0.26f, 0.42f, 0.6f).Move((bracket - 4) * Wide / 8.4f, High + 0.4f, z * 1.14f).Of(Stuff.Frieze));
        }
        return hall.Add(new Roof(Wide + 2.6f, Deep + 2.8f, 1.3f, Wide * 0.72f, 0.75f).Make().Move(0, High + 0.5f, 0))
            .Add(MeshSketch.Box(Wide * 0.62f, 1, Deep * 0.5f).Move(0, High + 1.9f, 0).Of(Stuff.Lacquer))
            .Add(MeshSketch.Box(Wide * 0.62f + 0.3f, 0.3f, Deep * 0.5f + 0.3f).Move(0, High + 2.4f, 0).Of(Stuff.Frieze))
            .Add(new Roof(Wide * 0.62f + 2.4f, Deep * 0.5f + 2.6f, 1.7f, Wide * 0.4f, 0.85f).Make().Move(0, High + 2.5f, 0));
    }

    static MeshSketch Bowl()
    {
        // The points are radius and height, from the foot up the outside and over the lip.
        var bowl = MeshSketch.Lathe([new(1.3f, 0), new(1.2f, 0.2f), new(0.7f, 0.34f), new(0.8f, 0.6f), new(1.7f, 0.9f), new(2.15f, 1.45f),
            new(2.2f, 1.75f), new(2, 1.75f)], 20)
            .Smooth(40).Of(Stuff.Plain, bronze)
            .Add(MeshSketch.Lathe([new(2.16f, 1.5f), new(2.3f, 1.56f), new(2.3f, 1.74f), new(2.16f, 1.8f)], 20).Of(Stuff.Plain, brass));
        for (var horn = 0; horn < 8; horn++)
            bowl.Add(MeshSketch.Tube([new(2.1f, 1.5f, 0), new(2.55f, 1.9f, 0), new(2.5f, 2.6f, 0)],
                static along => new(0.17f * (1 - along) + 0.02f), 5)
                .Turn(Vector3.UnitY, horn * 45 + 22.5f).Of(Stuff.Plain, brass));
        // A step of 2.4 radians, close to the golden angle, with the root of the number as
        // distance spreads the coals evenly without rows. The last lies 1.8 m out, within the
        // lip's 2 m, and 0.23 m lower than the first, so they form a heap.
        for (var coal = 0; coal < 26; coal++)
        {
            var (sin, cos) = MathF.SinCos(coal * 2.4f);
            var away = 0.36f * MathF.Sqrt(coal);
            bowl.Add(MeshSketch.Sphere(0.46f, 6, 4).Move(sin * away, 1.75f - 0.07f * away * away, cos * away).Of(Stuff.Plain).Cover(Grotto.Shining)
                .Paint(coal % 3 == 0 ? new Color(0.70f, 0.20f, 0.06f) : new(1, 0.62f, 0.22f)));
        }
        return bowl;
    }

    /// <summary>Molten iron on the towers: white in its middle, dark at its edges.</summary>
    public static MeshSketch Falls()
    {
        const int Rows = 34, Columns = 8;
        var (falls, heat) = (new MeshSketch(), new Noise(8));
        foreach (var side in new[] { -1, 1 })
            foreach (var face in new[] { -1, 1 })
            {
                var fall = new MeshSketch();
                for (var row = 0; row < Rows; row++)
                    for (var column = 0; column < Columns; column++)
                        fall.Quad(Drop(row, column), Drop(row, column + 1), Drop(row + 1, column + 1), Drop(row + 1, column));
                falls.Add(fall.Turn(Vector3.UnitY, face < 0 ? 180 : 0).Move(side * FallAside, 0, face * FallAhead));
            }
        // The paint comes after the falls are in place, because Glow reads positions in the gate's
        // space.
        return falls.Of(Stuff.Plain).Cover(Grotto.Shining).Paint(Glow);

        static Vector3 Drop(int row, int column)
        {
            // Row 0 is the foot, where down is 1, and the last row is the top. Neighbouring quads
            // ask for the same row and column and get the same point, so no gaps open.
            var (down, across) = (1 - (float)row / Rows, 2f * column / Columns - 1);
            var ragged = 1 + 0.3f * MathF.Sin(row * 1.9f + column) * MathF.Sin(row * 0.73f + 2 * column);
            // The iron widens from 0.26 to 0.60 m on each side before the ragged factor, bulges in
            // its middle, and leans out by 0.5 m at a foot 1.5 m below the road.
            return new(across * ragged * (0.26f + 0.34f * down * down), Ease.Mix(FallTop, -1.5f, down),
                0.24f * (1 - across * across) * ragged + 0.5f * down * down);
        }

        Color Glow(Corner corner)
        {
            // The absolute x folds both towers into one: middle is 1 on a fall's centre line, 0 at
            // 0.46 m from it, and negative beyond.
            var middle = 1 - MathF.Abs(MathF.Abs(corner.Position.X) - FallAside) / 0.46f;
            var (x, y) = (corner.Position.X + 0.4f * corner.Position.Z, corner.Position.Y);
            // The noise changes more slowly along y than along x, which draws it out into streaks
            // down the fall.
            var hot = -0.12f + 1.05f * middle + 0.8f * heat.At(x * 4.1f, y * 0.8f) + 0.45f * heat.At(x * 9, y * 2.4f);
            // The two ramps do not meet at 0.34: the colour jumps from dull red to orange there,
            // which gives the dark crust a sharp edge.
            return hot < 0.34f ? Color.Lerp(new(0.13f, 0.07f, 0.07f), new(0.80f, 0.20f, 0.03f), Math.Clamp(hot / 0.34f, 0, 1))
                : Color.Lerp(new(0.98f, 0.34f, 0.05f), new(1, 0.92f, 0.62f), Math.Clamp((hot - 0.34f) / 0.66f, 0, 1));
        }
    }
}
