/*
 * Builds the larger structures of a town as meshes from boxes, lofts, lathed shapes and tubes.
 * Block gives Wall, Tower and Gate their leaning stonework, while Tower, Gate, Arch and Pagoda
 * take walls, posts or roofs from House and Roof. Arch hangs the lettered Board and sets DrumStone
 * at its posts, and Pavilion stacks two roofs from Tent. Bridge and ArchedBoards compute the same
 * curve separately, so a change to one needs the other. Methods hold no state between calls; y is
 * up, and most stonework reaches below y = 0 to allow for uneven ground.
 */
using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>Gates, walls, bridges and pavilions. Ways lead through them along z.</summary>
static class Landmark
{
    public const float WallLength = 12, WallHeight = 5.2f, GateWidth = 18, GateOpening = 7;

    /// <summary>
    /// Metres that the stonework of Block goes down below y = 0.
    /// </summary>
    const float Foot = 5;

    static readonly Color pale = new(0.78f, 0.78f, 0.75f), brass = new(0.69f, 0.55f, 0.30f), gold = new(0.98f, 0.74f, 0.36f);

    /// <summary>
    /// A piece of the town's wall along x, deep enough for a slope, with battlements on one side of its walk and a rail on the other.
    /// </summary>
    public static MeshSketch Wall()
    {
        // The extra 0.1 m makes pieces set WallLength apart overlap slightly, so no slit shows
        // between them.
        var wall = Block(WallLength + 0.1f, WallHeight, 2.6f, 2.1f)
            .Add(MeshSketch.Box(WallLength, 0.6f, 0.3f).Move(0, WallHeight + 0.3f, -0.9f).Of(Stuff.Masonry, pale));
        // Five battlements at 2.4 m fill exactly 12 m, so their rhythm carries on into the next
        // piece. Each is 1.5 m wide and leaves a gap of 0.9 m.
        for (var i = 0; i < 5; i++)
            wall.Add(MeshSketch.Box(1.5f, 0.85f, 0.4f).Move((i - 2) * 2.4f, WallHeight + 0.42f, 0.85f).Of(Stuff.Masonry, pale));
        return wall;
    }

    /// <summary>A piece of low wall along x, with a post at each end: one looks over it.</summary>
    public static MeshSketch Parapet(float length)
    {
        var parapet = MeshSketch.Box(length, 2.5f, 0.5f).Move(0, -0.85f, 0).Of(Stuff.Masonry)
            .Add(MeshSketch.Box(length, 0.12f, 0.66f).Move(0, 0.45f, 0).Of(Stuff.Plaster, pale));
        // A lathe with four sides has its corners on the axes; the turn by 45° brings the faces of
        // the post in line with the wall. Posts are centred on the ends, so adjoining pieces share
        // one.
        foreach (var side in new[] { -1, 1 })
            parapet.Add(MeshSketch.Lathe([new(0.40f, -0.4f), new(0.40f, 0.72f), new(0.5f, 0.76f), new(0.5f, 0.86f), new(0, 1.12f)], 4)
                .Turn(Vector3.UnitY, 45).Flat().Move(side * length / 2, 0, 0).Of(Stuff.Plaster, pale));
        return parapet;
    }

    /// <summary>Hewn stone that leans inwards, in courses of equal height.</summary>
    static MeshSketch Block(float width, float height, float depthBelow, float depthAbove)
    {
        // Only the depth shrinks with height. The ends stay upright, which lets blocks join along
        // x without a wedge between them.
        var block = new MeshSketch();
        // depthBelow holds at y = -Foot and not at the ground: a Wall is 2.6 m deep at its foot,
        // about 2.36 m at y = 0 and 2.1 m on top.
        var lean = (depthBelow - depthAbove) / 2 / (height + Foot);
        // Four courses share the whole height including the foot, 2.55 m each for a Wall. The 0.01
        // keeps a rounding error from adding a fifth course on top.
        for (var from = -Foot; from < height - 0.01f; from += (height + Foot) / 4)
        {
            var to = from + (height + Foot) / 4;
            block.Add(MeshSketch.Loft([Ring(from), Ring(to)], startCap: false, endCap: false).Of(Stuff.Masonry));
        }
        // Just the top is closed; the underside stays open below ground.
        return block.Add(MeshSketch.Cap(Ring(height)).Of(Stuff.Plaster, pale));

        Vector3[] Ring(float y)
        {
            var (x, z) = (width / 2, depthBelow / 2 - (y + Foot) * lean);
            return [new(-x, y, z), new(x, y, z), new(x, y, -z), new(-x, y, -z)];
        }
    }

    /// <summary>A square tower where the wall turns.</summary>
    public static MeshSketch Tower()
    {
        const float High = 7.5f;
        // The roof starts 0.1 m below the top of the walls, so no gap opens under it. The stone
        // alone is 2.3 m higher than WallHeight.
        return Block(6.5f, High, 7.4f, 6.4f)
            .Add(House.Walls(4.6f, 4.6f, High, 2.6f, tint: pale))
            .Add(new Roof(7.4f, 7.4f, 2.8f, 1.4f, 0.6f).Make().Move(0, High + 2.5f, 0));
    }

    /// <summary>A town gate: two stone piers, a bridge of beams between them, and a hall on top.</summary>
    public static MeshSketch Gate(bool isShut)
    {
        // Each pier takes half of what the opening leaves, (18 - 7) / 2 = 5.5 m, and so covers x
        // from 3.5 to 9 on its side.
        const float High = 6.4f, Deep = 7, Pier = (GateWidth - GateOpening) / 2;
        var gate = new MeshSketch();
        foreach (var side in new[] { -1, 1 })
            gate.Add(Block(Pier, High, Deep + 0.8f, Deep).Move(side * (GateOpening + Pier) / 2, 0, 0));
        // The beams reach 0.2 m into each pier and hang down to 5.1 m, which is the clear height
        // of the passage.
        gate.Add(MeshSketch.Box(GateOpening + 0.4f, 1.3f, Deep - 0.2f).Move(0, High - 0.65f, 0).Of(Stuff.Wood));
        foreach (var side in new[] { -1, 1 })
        {
            // A wing is built standing open, its length along z, and is half as long as the
            // opening is wide. At 5.2 m it ends 0.1 m inside the beams, which hides its upper
            // edge.
            var wing = MeshSketch.Box(0.22f, High - 1.2f, GateOpening / 2).Move(0, (High - 1.2f) / 2, 0)
                .Of(Stuff.Lacquer);
            // Whole division sorts twelve nails into four rows of three, the rows at 1, 2.05, 3.1
            // and 4.15 m. Both faces get them, as either may be seen.
            for (var nail = 0; nail < 12; nail++)
                foreach (var face in new[] { -1, 1 })
                    wing.Add(MeshSketch.Box(0.08f, 0.16f, 0.16f)
                        .Move(face * 0.13f, 1 + nail / 3 * 1.05f, (nail % 3 - 1) * 0.9f)
                        .Of(Stuff.Plain, brass));
            // Shut, the wings are turned across the way and centred at ±1.75 m, so they meet in
            // the middle. Open, they lie along the piers and leave the passage free.
            gate.Add(isShut ? wing.Turn(Vector3.UnitY, 90).Move(side * GateOpening / 4, 0, 0)
                : wing.Move(side * (GateOpening / 2 - 0.14f), 0, 0.4f));
        }
        // The board stands on the +z side only, 3 cm in front of the slab's edge, or the slab
        // would cut through it.
        gate.Add(MeshSketch.Box(3.6f, 1, 0.16f).Move(0, High + 0.1f, Deep / 2 + 0.1f)
            .Of(Stuff.Wood, new(0.5f, 0.45f, 0.42f)));
        return gate.Add(MeshSketch.Box(GateWidth, 0.3f, Deep + 0.3f).Move(0, High + 0.1f, 0).Of(Stuff.Plaster, pale))
            .Add(House.Walls(GateWidth - 5, Deep - 2.6f, High + 0.2f, 3, tint: pale))
            .Add(House.Posts(-GateWidth / 2 + 1.6f, GateWidth / 2 - 1.6f, Deep / 2 - 0.7f, 6, High + 0.2f, 3, 0.16f))
            .Add(House.Posts(-GateWidth / 2 + 1.6f, GateWidth / 2 - 1.6f, 0.7f - Deep / 2, 6, High + 0.2f, 3, 0.16f))
            .Add(MeshSketch.Box(GateWidth - 2.6f, 0.5f, Deep - 1).Move(0, High + 3.1f, 0).Of(Stuff.Frieze))
            .Add(new Roof(GateWidth + 1, Deep + 3, 3.6f, GateWidth * 0.62f, 0.9f).Make().Move(0, High + 3.3f, 0));
    }

    public static MeshSketch Arch()
    {
        // Paint applies to what the sketch holds so far, which is just the posts. Parts added
        // below keep their colours, so this must stay ahead of them.
        var arch = House.Posts(-5.6f, 5.6f, 0, 2, -0.4f, 6, 0.28f)
            // lacquer that is renewed each spring
            .Add(House.Posts(-2.7f, 2.7f, 0, 2, -0.4f, 7.6f, 0.33f)).Paint(static corner => corner.Color * new Color(1.4f, 1.24f, 1.16f));
        foreach (var x in new[] { -5.6f, -2.7f, 2.7f, 5.6f })
        {
            arch.Add(MeshSketch.Box(0.9f, 0.6f, 1.9f, 0.08f).Move(x, 0.15f, 0).Of(Stuff.Plaster, pale));
            // A drum is made lying flat; the turn stands it on edge with its carved face pointing
            // away from the post, one before it and one behind.
            foreach (var z in new[] { -0.62f, 0.62f })
                arch.Add(DrumStone().Turn(Vector3.UnitX, z > 0 ? 90 : -90).Move(x, 0.86f, z));
        }
        // Each bay is a width, a height and a middle. The side bays span x from 2.45 to 5.85 and
        // so reach 0.25 m past their posts at 2.7 and 5.6; the middle one passes its posts by 0.4
        // m.
        foreach (var (width, height, x) in new[] { (3.4f, 4.9f, -4.15f), (3.4f, 4.9f, 4.15f), (6.2f, 6.1f, 0) })
        {
            arch.Add(MeshSketch.Box(width, 0.65f, 0.34f).Move(x, height, 0).Of(Stuff.Frieze))
                .Add(MeshSketch.Box(width, 0.22f, 0.4f).Move(x, height - 0.75f, 0).Of(Stuff.Lacquer));
            foreach (var up in new[] { -0.36f, 0.34f }) arch.Add(MeshSketch.Box(width, 0.06f, 0.42f).Move(x, height + up, 0).Of(Stuff.Plain, gold));
            // A side bay gets 6 brackets, the middle one 11. Each is centred in an equal share of
            // the width, and deep and shallow ones take turns.
            var brackets = (int)(width / 0.56f);
            for (var i = 0; i < brackets; i++)
                arch.Add(MeshSketch.Box(0.2f, 0.3f, i % 2 == 0 ? 1.5f : 1.1f)
                    .Move(x + ((i + 0.5f) / brackets - 0.5f) * width, height + 0.48f, 0).Of(i % 2 == 0 ? Stuff.Lacquer : Stuff.Frieze));
            arch.Add(new Roof(width + 1, 2.3f, 0.95f, width * 0.75f, 0.42f).Make().Move(x, height + 0.6f, 0));
            // The fish is drawn once, with its bend towards +x, and mirrored by the scale for the
            // other end of the ridge.
            foreach (var side in new[] { -1, 1 })                                // fishes whose tails keep fire away
                arch.Add(MeshSketch.Tube([new(0, 0, 0), new(0.16f, 0.26f, 0), new(0.02f, 0.52f, 0)],
                    static share => new(0.12f * (1.1f - share), 0.07f), 4).Scale(side, 1, 1)
                    .Move(x + side * width * 0.36f, height + 1.6f, 0).Of(Stuff.Plain, gold));
        }
        // Hung on the +z side with its back sunk into the beam, so that it doesn't float.
        return arch.Add(Board().Move(0, 5.95f, 0.2f));
    }

    /// <summary>A drum of stone that holds a post upright.</summary>
    static MeshSketch DrumStone()
    {
        const int Sides = 16;
        (Vector2 At, Color Color)[] rings =
        [
            (new(0.44f, -0.14f), new(0.62f, 0.60f, 0.57f)), (new(0.47f, 0.04f), new(0.74f, 0.71f, 0.66f)),
                (new(0.39f, 0.16f), new(0.84f, 0.80f, 0.73f)),
            (new(0.31f, 0.10f), new(0.30f, 0.34f, 0.42f)), (new(0.15f, 0.12f), new(0.36f, 0.50f, 0.70f)), (new(0, 0.20f), new(1, 0.80f, 0.42f)),
        ];
        // Rings are given as distance from the axis and height. A corner takes the colour of the
        // ring nearest in both, which requires painting before the drum is moved or turned.
        return MeshSketch.Lathe([.. rings.Select(static ring => ring.At)], Sides).Of(Stuff.Plain)
            .Paint(corner => rings.MinBy(ring =>
                Vector2.DistanceSquared(ring.At, new(new Vector2(corner.Position.X, corner.Position.Z).Length(), corner.Position.Y))).Color);
    }

    /// <summary>A dark board with a golden rim, on which "mountains and water" is written with a broad brush.</summary>
    static MeshSketch Board()
    {
        const float half = 1.15f, high = 0.46f;
        // Depths keep things apart here: the wood ends at z = 0.08, the rim lies at 0.088, and ink
        // starts at 0.09.
        var board = MeshSketch.Box(2 * half, 2 * high, 0.16f).Of(Stuff.Plain, new(0.10f, 0.14f, 0.24f));
        (float X, float Y, float Wide, float High)[] rim =
            [(0, high - 0.05f, half, 0.05f), (0, 0.05f - high, half, 0.05f), (0.05f - half, 0, 0.05f, high), (half - 0.05f, 0, 0.05f, high)];
        foreach (var (x, y, wide, up) in rim)
            board.Add(new MeshSketch()
                .Quad(new Vector3(x - wide, y - up, 0.088f), new(x + wide, y - up, 0.088f), new(x + wide, y + up, 0.088f),
                    new(x - wide, y + up, 0.088f)).Flat().Of(Stuff.Plain));
        foreach (var (middle, sign) in new[] { (-0.5f, mountains), (0.5f, water) })
            foreach (var stroke in sign) board.Add(Brush(stroke, middle));
        // Whatever lies in front of 0.085 turns gold, rim and ink alike, whatever colour it was
        // given; the wood behind keeps its own.
        return board.Paint(static corner => corner.Position.Z > 0.085f ? new(1.1f, 0.82f, 0.42f) : corner.Color);

        // A stroke of the brush; each of its points has the brush's width there.
        static MeshSketch Brush(Vector3[] stroke, float middle)
        {
            var ink = new MeshSketch();
            for (var i = 0; i + 1 < stroke.Length; i++)
            {
                var (from, to) = (stroke[i], stroke[i + 1]);
                // Points that follow each other must differ, since a length of zero can't be
                // normalized.
                var way = Vector2.Normalize(new(to.X - from.X, to.Y - from.Y));
                var aside = new Vector3(-way.Y, way.X, 0);
                // Each stretch lies 1 mm in front of the one before, so that their overlapping
                // ends don't flicker in the same plane.
                var (a, b) = (new Vector3(middle + from.X, from.Y, 0.09f + 0.001f * i), new Vector3(middle + to.X, to.Y, 0.09f + 0.001f * i));
                // Both ends run on by 12 mm, which closes the notch where a stroke bends.
                var overlap = new Vector3(way, 0) * 0.012f;
                ink.Quad(a - overlap - aside * from.Z, b + overlap - aside * to.Z, b + overlap + aside * to.Z, a - overlap + aside * from.Z);
            }
            return ink.Flat().Of(Stuff.Plain);
        }
    }

    /// <summary>The strokes of the two signs 山 and 水: points with half the brush's width.</summary>
    static readonly Vector3[][]
        mountains =
        [
            [new(0, 0.31f, 0.045f), new(0.005f, 0.10f, 0.034f), new(0, -0.20f, 0.036f)],
            [new(-0.27f, 0.10f, 0.042f), new(-0.26f, -0.06f, 0.032f), new(-0.27f, -0.22f, 0.036f), new(0.27f, -0.22f, 0.030f)],
            [new(0.27f, 0.12f, 0.044f), new(0.265f, -0.06f, 0.033f), new(0.27f, -0.27f, 0.036f)],
        ],
        water =
        [
            [new(0, 0.31f, 0.044f), new(0.005f, 0, 0.036f), new(0, -0.25f, 0.040f), new(-0.04f, -0.28f, 0.030f), new(-0.11f, -0.22f, 0.006f)],
            [new(-0.29f, 0.11f, 0.026f), new(-0.11f, 0.13f, 0.034f), new(-0.15f, 0, 0.028f),
                new(-0.22f, -0.11f, 0.020f), new(-0.31f, -0.19f, 0.006f)],
            [new(0.26f, 0.22f, 0.036f), new(0.18f, 0.12f, 0.024f), new(0.05f, 0.04f, 0.008f)],
            [new(0.04f, 0.06f, 0.012f), new(0.13f, -0.07f, 0.026f), new(0.23f, -0.17f, 0.042f), new(0.33f, -0.21f, 0.008f)],
        ];

    /// <summary>An open pavilion with six posts and two roofs, on a round base.</summary>
    /// <param name="isPassage">Whether there is a way out opposite the way in.</param>
    public static MeshSketch Pavilion(float radius, bool isPassage = false)
    {
        const float Floor = 0.45f, High = 3.3f;
        Vector3[] Ring(float r, float y) => MeshSketch.Ring(new(0, y, 0), r, r, 6);
        MeshSketch Band(float low, float lowRadius, float high, float highRadius) =>
            MeshSketch.Loft([Ring(lowRadius, low), Ring(highRadius, high)], startCap: false, endCap: false);

        // The base goes down to 2.5 m below the ground, and its cover juts out 0.15 m beyond the
        // masonry.
        var pavilion = Band(-2.5f, radius + 1.1f, Floor, radius + 1).Of(Stuff.Masonry)
            .Add(MeshSketch.Cap(Ring(radius + 1.15f, Floor)).Of(Stuff.Plaster, pale));
        var posts = Ring(radius - 0.25f, Floor);
        for (var i = 0; i < 6; i++)
        {
            // From and to are the same x with a count of 1, which sets a single post.
            pavilion.Add(House.Posts(posts[i].X, posts[i].X, posts[i].Z, 1, Floor, High, 0.17f));
            // Rails run from post i to the next one. Gaps 3 and 0 lie opposite each other, so a
            // passage leads straight through. The post itself is already set and stands in either
            // case.
            if (i == 3 || isPassage && i == 0) continue;                         // the way in
            var (a, b) = (posts[i], posts[(i + 1) % 6]);
            foreach (var (height, size) in new[] { (0.85f, 0.07f), (0.45f, 0.05f) })
                pavilion.Add(MeshSketch.Tube([a + new Vector3(0, height, 0), b + new Vector3(0, height, 0)], size, 4)
                    .Of(Stuff.Lacquer));
        }
        var top = Floor + High;
        // The parts reach into each other so that no seam opens. The lower roof ends 1.5 m above
        // the posts; the band between the roofs starts at 1.2 m and ends at 2.1 m, inside the
        // upper roof, which begins at 2 m. That roof closes to a point, as its inner radius is 0.
        return pavilion.Add(Band(top - 0.5f, radius, top, radius).Of(Stuff.Frieze))
            .Add(Tent(radius + 1.5f, radius * 0.5f, 1.5f).Move(0, top, 0))
            .Add(Band(top + 1.2f, radius * 0.5f, top + 2.1f, radius * 0.5f).Of(Stuff.Lacquer))
            .Add(Tent(radius * 0.5f + 1.1f, 0, 2).Move(0, top + 2, 0));
    }

    /// <summary>A roof with six slopes that sweep up at their corners.</summary>
    static MeshSketch Tent(float reach, float inner, float height)
    {
        const int Steps = 3, Pieces = 2;
        var (tent, below, ribs) = (new MeshSketch(), new MeshSketch(), new MeshSketch());
        for (var side = 0; side < 6; side++)
        {
            for (var piece = 0; piece < Pieces; piece++)
            {
                // With an inner radius of 0 the last row of quads narrows to a point at the top.
                for (var step = 0; step < Steps; step++)
                    tent.Quad(Tile(step, piece), Tile(step, piece + 1), Tile(step + 1, piece + 1),
                        Tile(step + 1, piece));
                // The ceiling uses the very points of the eaves, so both edges meet. Taking b
                // before a turns its faces downwards.
                var (a, b) = (Tile(0, piece).Position, Tile(0, piece + 1).Position);
                below.Triangle(new(b), new(a), new(new(0, 0.2f, 0)));
            }
            // One rib a side is enough, along its first spoke: the far spoke belongs to the next
            // side. It lies 5 cm above the tiles, so they don't cover it.
            var rib = Enumerable.Range(0, Steps + 1).Select(step => Tile(step, 0).Position + new Vector3(0, 0.05f, 0));
            ribs.Add(MeshSketch.Tube([.. rib], 0.08f, 4));

            Corner Tile(int step, int piece)
            {
                var (up, across) = ((float)step / Steps, (float)piece / Pieces);
                // up goes from 0 at the eaves to 1 at the inner edge, across from 0 to 1 between
                // two spokes.
                var radius = Ease.Mix(reach, inner, up);
                var (a, b) = (Spoke(side), Spoke(side + 1));
                // This is 1 at a spoke on the eaves and 0 halfway between spokes or at the top. It
                // lifts the corners by 0.45 m and pushes them out by 5%.
                var corner = MathF.Pow(MathF.Abs(across * 2 - 1), 2) * (1 - up) * (1 - up);
                var point = Vector3.Lerp(a, b, across) * radius * (1 + 0.05f * corner);
                // The slope steepens upwards: a third of the way in gives 0.22 of the height, two
                // thirds 0.56.
                point.Y = height * (0.5f * up + 0.5f * up * up) + 0.45f * corner;
                // The side of a hexagon is as long as its radius, so this is the distance in
                // metres from the middle of the slope, and tiles keep their width towards the top.
                return new(point) { TexCoord = StuffStrips.Spot(Stuff.Tiles, (across - 0.5f) * radius, up) };
            }
        }
        // Tiles are smoothed and covered before the ceiling and ribs join, as those have surfaces
        // of their own.
        tent.Smooth(35).Cover(StuffStrips.Surface).Add(below.Flat().Of(Stuff.Wood, new(0.46f, 0.34f, 0.27f)))
            .Add(ribs.Of(Stuff.Plain, new(0.42f, 0.46f, 0.47f)));
        // Only a roof that closes to a point gets an ornament; otherwise something else stands on
        // its inner edge.
        if (inner > 0) return tent;

        Vector2[] finial = [new(0.24f, -0.1f), new(0.2f, 0.2f), new(0.09f, 0.32f), new(0.2f, 0.55f), new(0, 1)];
        return tent.Add(MeshSketch.Lathe(finial, 6).Move(0, height, 0).Of(Stuff.Plain, brass));

        static Vector3 Spoke(int number)
        {
            // Spoke 6 falls on spoke 0 again, so the last side closes the ring without a special
            // case.
            var (sin, cos) = MathF.SinCos(number * MathF.Tau / 6);
            return new(-sin, 0, -cos);
        }
    }

    /// <summary>A tower of roofs, each storey narrower than the one below.</summary>
    /// <param name="hasLight">Whether lamps burn in the tower.</param>
    public static MeshSketch Pagoda(int storeys, bool hasLight = false)
    {
        var pagoda = House.Base(10, 10, 1);
        // y is the floor of the current storey; the first stands on the base, which is 1 m high.
        var y = 1f;
        for (var storey = 0; storey < storeys; storey++)
        {
            // Storeys lose 0.75 m each: the ninth is 0.6 m wide, and a tenth would come out below
            // zero.
            var size = 6.6f - storey * 0.75f;
            // Walls start 0.4 m below the floor and end at y + 2.8, just where the roof begins.
            // The next storey's walls start 0.2 m above that, hidden in the roof.
            pagoda.Add(House.Walls(size, size, y - 0.4f, 3.2f, storey == 0 || hasLight ? Stuff.Wall : Stuff.Lacquer));
            if (hasLight) pagoda.Add(House.Windows(size, size, y - 0.4f, 3.2f));
            pagoda.Add(MeshSketch.Box(size + 0.3f, 0.4f, size + 0.3f).Move(0, y + 2.65f, 0).Of(Stuff.Frieze));
            // The last roof is steeper and has no flat part on top, since nothing stands on it.
            var isTop = storey == storeys - 1;
            pagoda.Add(new Roof(size + 3.2f, size + 3.2f, isTop ? 3.2f : 1.5f, isTop ? 0 : 0.4f, 0.7f).Make()
                .Move(0, y + 2.8f, 0));
            y += 3.4f;
        }
        return pagoda;
    }

    /// <summary>A stone bridge along z that rises in an arch.</summary>
    /// <param name="sunk">Metres by which the deck lies lower, where something else covers it.</param>
    public static MeshSketch Bridge(float length, float width, float rise, float sunk = 0)
    {
        const int Pieces = 10;
        var (deck, sides, rail) = (new MeshSketch(), new MeshSketch(), new MeshSketch());
        for (var i = 0; i < Pieces; i++)
        {
            var (a, b) = (Along(i), Along(i + 1));
            var edge = width / 2 + 0.3f;
            // Only the deck is lowered by sunk. Sides and rails keep their height, so they still
            // fit what is laid over it.
            deck.Quad(At(a.Deck, edge, -sunk), At(a.Deck, -edge, -sunk), At(b.Deck, -edge, -sunk), At(b.Deck, edge, -sunk));
            deck.Quad(At(a.Vault, -edge), At(a.Vault, edge), At(b.Vault, edge), At(b.Vault, -edge));
            // The sides rise 0.35 m above the curve of the deck and form a kerb.
            sides.Quad(At(a.Vault, -edge), At(b.Vault, -edge), At(b.Deck, -edge, 0.35f), At(a.Deck, -edge, 0.35f));
            sides.Quad(At(b.Vault, edge), At(a.Vault, edge), At(a.Deck, edge, 0.35f), At(b.Deck, edge, 0.35f));
        }
        // The rails run along the middle of the 0.3 m that the bridge has beyond its width on
        // either side, which leaves the full width free to walk.
        foreach (var x in new[] { -width / 2 - 0.15f, width / 2 + 0.15f })
        {
            var way = Enumerable.Range(0, Pieces + 1).Select(i => At(Along(i).Deck, x)).ToArray();
            rail.Add(MeshSketch.Tube(way, _ => new(0.13f, 0.09f), 4).Move(0, 0.95f, 0));
            rail.Add(MeshSketch.Tube(way, _ => new(0.2f, 0.12f), 4).Move(0, 0.3f, 0));
            foreach (var foot in way) rail.Add(MeshSketch.Box(0.26f, 1.25f, 0.26f).Move(0, 0.62f, 0).Move(foot));
        }
        // The deck is smoothed so that its ten straight pieces look like one curve; the sides stay
        // flat.
        return deck.Smooth(40).Of(Stuff.Masonry, pale).Add(sides.Flat().Of(Stuff.Masonry))
            .Add(rail.Of(Stuff.Plaster, new(0.80f, 0.80f, 0.77f)));

        static Vector3 At(Vector3 point, float x, float above = 0) => new(x, point.Y + above, point.Z);

        (Vector3 Deck, Vector3 Vault) Along(int piece)
        {
            // share runs from -1 at one end over 0 in the middle to 1. The deck is a parabola that
            // is 0 at both ends and reaches rise in the middle.
            var share = (float)piece / Pieces * 2 - 1;
            var deck = rise * (1 - share * share);
            // The opening below is half an ellipse over the middle 62% of the length; 0.3844 is
            // 0.62 squared, so the root stays above zero. Outside it the stone goes down to -2.2.
            // At the crown the vault lies 0.8 m below the deck.
            var arch = Math.Abs(share) < 0.62f ? MathF.Sqrt(1 - share * share / 0.3844f) * (rise + 0.6f) - 1.4f : -2.2f;
            // Min keeps at least half a metre of stone under the deck.
            return (new(0, deck, share * length / 2), new(0, Math.Min(arch, deck - 0.5f), share * length / 2));
        }
    }

    /// <summary>
    /// Boards that follow the arch of a bridge at night, so that people tread on them everywhere: pale in the middle, and warm beside lights on the
    /// rails.
    /// </summary>
    /// <param name="lamps">The places of those lights along the bridge, in metres from its middle.</param>
    public static MeshSketch ArchedBoards(float length, float width, float rise, float[] lamps, Color light)
    {
        const int Count = 40, Pieces = 3;
        const float Edge = 0.05f, Joint = 0.022f, Sunk = 0.02f;                  // feet find the ground on chords of the arch
        // The fixed seed gives the same shades on each call. One number is drawn for each piece
        // laid, so laying in another order would change them.
        var (boards, chance) = (new MeshSketch(), new Random(7));
        for (var board = 0; board < Count; board++)
        {
            var (from, to) = (Along(board), Along(board + 1));
            // Odd boards shift by half a piece so that joints don't line up. At a width of 6 m,
            // even ones have pieces of 2, 2 and 2 m, odd ones 1, 2, 2 and 1 m.
            var offset = board % 2 * 0.5f;
            for (var piece = 0; piece <= Pieces; piece++)
            {
                var (west, east) = (Across(piece - offset), Across(piece + 1 - offset) - Joint);
                // Even boards have no fourth piece: both ends are clamped to the edge, and the
                // joint then puts east before west.
                if (east <= west) continue;
                var (aside, along, shade) = (MathF.Abs(west + east) / 2, (from + to) / 2, 0.62f + 0.38f * chance.NextSingle());
                var worn = Color.Lerp(new(1, 0.91f, 0.94f), new(0.74f, 0.64f, 0.76f), Ease.Step(0.4f, 2.6f, aside)) * new Color(shade, shade, shade);
                // aside has no sign, so each lamp warms both rails alike. Its light is full within
                // 0.3 m and gone at 4.6 m, and the strongest lamp counts. Max throws on an empty
                // array, so at least one lamp is needed.
                var warmth = lamps.Max(lamp => Ease.Step(4.6f, 0.3f, new Vector2(width / 2 - aside, lamp - along).Length()));
                var color = Color.Lerp(worn, light * new Color(shade, shade, shade), 0.42f * warmth);
                // Three strips make up a board: a bright edge of 50 mm, the wood, and a dark joint
                // of 22 mm. A board is length / 40 long and must exceed those 72 mm, so the bridge
                // has to be longer than 2.88 m.
                Lay(west, east, from, from + Edge, Color.Lerp(color, new(1, 0.92f, 0.80f), 0.35f));          // the edge that feet polish
                Lay(west, east, from + Edge, to - Joint, color);
                Lay(west, east, to - Joint, to, color * new Color(0.24f, 0.20f, 0.24f));
            }
        }
        return boards;

        void Lay(float west, float east, float near, float far, Color color) => boards.Add(new MeshSketch()
            .Quad(At(west, near), At(west, far), At(east, far), At(east, near)).Flat().Of(Stuff.Plaster, color));

        // The parabola of Bridge again, with share written as 2z / length: a quarter of the length
        // from the middle, it has 0.75 of the rise.
        Vector3 At(float x, float z) => new(x, rise * (1 - 4 * z * z / (length * length)) - Sunk, z);

        float Along(int board) => ((float)board / Count - 0.5f) * length;

        // Clamping cuts the shifted pieces off at the edges of the way.
        float Across(float piece) => Math.Clamp((piece / Pieces - 0.5f) * width, -width / 2, width / 2);
    }

    /// <summary>A wooden deck along z on posts that stand in the water.</summary>
    public static MeshSketch Jetty(float length, float width)
    {
        // The top of the deck lies at y = 0, so rails and posts are measured from where one
        // stands.
        var jetty = MeshSketch.Box(width, 0.16f, length + 0.3f).Move(0, -0.08f, 0)
            .Of(Stuff.Wood, new(1.2f, 1.15f, 1.1f));
        // Posts stand about 2.4 m apart: 12 m gives 6 pairs. At least two pairs are needed, as the
        // step below divides by count - 1.
        var count = Math.Max(2, (int)MathF.Round(length / 2.4f) + 1);
        for (var i = 0; i < count; i++)
            foreach (var side in new[] { -1, 1 })
                jetty.Add(MeshSketch.Box(0.18f, 4.1f, 0.18f)
                    .Move(side * (width / 2 - 0.1f), -1.05f, (i / (count - 1f) - 0.5f) * length).Of(Stuff.Lacquer));
        foreach (var side in new[] { -1, 1 })
            foreach (var height in new[] { 0.9f, 0.45f })
                jetty.Add(MeshSketch.Box(0.09f, 0.09f, length).Move(side * (width / 2 - 0.1f), height, 0)
                    .Of(Stuff.Lacquer));
        return jetty;
    }
}
