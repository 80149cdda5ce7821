/*
 * Builds the meshes of a castle's breakable parts, whole or battered as isBroken tells, and keeps
 * no state between calls. Each piece is shaped round the origin, then turned, moved and given its
 * stuff and tint; the order matters, since a turn after a move swings the piece round the origin.
 * Breach hands its battered state to BrokenBreach, which ends with a heap from Rubble, while Keep
 * builds what both states share and then splits. Scatter comes from seeded Random objects, so
 * equal arguments give equal meshes, but one more draw changes whatever is drawn after it.
 */
using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>The parts of a castle that can be broken, whole and battered. Their outer side faces -z.</summary>
static class Works
{
    /// <summary>Metres of rampart that a catapult breaks down at once.</summary>
    public const float BreachLength = 15.4f;

    /// <summary>
    /// Side of the keep's square stone foot in metres. Keep derives the hall, doors and hangings
    /// from it, so they follow when it changes.
    /// </summary>
    public const float KeepSize = 9.4f;

    /// <summary>The opening of a prison's gate.</summary>
    public const float BarsOpening = 8.1f, BarsHeight = 4.4f;

    /// <summary>
    /// Soot darkens what is left of broken parts. Core is the darkest tint, used for the inner wall
    /// of BrokenBreach, so that it stands out behind the paler columns.
    /// </summary>
    static readonly Color
        iron = new(0.29f, 0.28f, 0.30f), brass = new(0.69f, 0.55f, 0.30f), pale = new(0.86f, 0.82f, 0.74f),
        soot = new(0.42f, 0.38f, 0.36f), core = new(0.26f, 0.235f, 0.225f), stone = new(0.60f, 0.59f, 0.56f);

    /// <summary>One wing of a gate, from its hinge at 0 towards +x.</summary>
    public static MeshSketch Wing(float width, float height, bool isBroken)
    {
        const int Planks = 6;
        var (wing, chance) = (new MeshSketch(), new Random(5));
        var plank = width / Planks;
        for (var i = 0; i < Planks; i++)
        {
            var (from, to) = (0.06f, height - 0.04f);
            var x = (i + 0.5f) * plank;
            // The hanging upper pieces must be made before the next lines shorten to, because they
            // reach up to the full height. Plank 2 then ends at 0.22 of it and starts again at
            // 0.34, plank 4 has its gap between 0.47 and 0.62, and plank 3 keeps only its lower
            // 0.52.
            if (isBroken && i is 2 or 4) Splinter(x, to * (i == 2 ? 0.34f : 0.62f), to, 1);
            if (isBroken && i is 3) to *= 0.52f;
            if (isBroken && i is 2) to *= 0.22f;
            if (isBroken && i is 4) to *= 0.47f;
            Splinter(x, from, to, isBroken && i is 2 or 3 or 4 ? -1 : 0);
        }
        // Heights of the iron bands as shares of the gate's height. When broken, the middle one
        // shrinks to a tilted stump centred at 0.2 of the width, which leaves it at the hinge
        // side.
        foreach (var y in new[] { 0.14f, 0.5f, 0.86f })
            if (!isBroken || y != 0.5f)
                wing.Add(MeshSketch.Box(width - 0.05f, 0.32f, 0.42f).Move(width / 2, y * height, 0)
                    .Of(Stuff.Plain, iron));
            else
                wing.Add(MeshSketch.Box(width * 0.42f, 0.32f, 0.42f).Turn(Vector3.UnitZ, -9)
                    .Move(width * 0.2f, y * height, 0)
                    .Of(Stuff.Plain, iron));
        // Rows lie at (row + 0.75) / 5.5 of the height, so rows 0, 2 and 4 come to 0.136, 0.5 and
        // 0.864 and sit on the three bands.
        for (var row = 0; row < 5; row++)
            for (var column = 0; column < 5; column++)
            {
                // Columns 2 and 3 are centred at 0.5 and 0.7 of the width, over the broken planks
                // 2 to 4, where knobs would float in the gap.
                if (isBroken && column is 2 or 3 && row is 1 or 2 or 3) continue;
                foreach (var face in new[] { -1, 1 })
                    wing.Add(MeshSketch.Lathe([new(0.17f, 0), new(0, 0.14f)], 5)
                        .Turn(Vector3.UnitX, face * 90)
                        .Move((column + 0.5f) * width / 5, (row + 0.75f) * height / 5.5f, face * 0.15f)
                        .Of(Stuff.Plain, brass));
            }
        return wing;

        // Broken planks end in points.
        void Splinter(float x, float from, float to, int end)
        {
            // Drawn once per board, so its points share its tint. A whole wing draws nothing from
            // chance.
            var tint = isBroken ? Color.Lerp(Color.White, soot, 0.3f + 0.6f * chance.NextSingle()) : Color.White;
            var board = MeshSketch.Box(plank - 0.03f, to - from, 0.3f).Move(x, (from + to) / 2, 0)
                .Of(Stuff.Lacquer, tint);
            // An end of -1 puts three points on top of the board; 1 puts them at its foot and
            // flips them by a negative scale, so that they point down. With 0 the board stays
            // square.
            if (end != 0)
                for (var tip = -1; tip <= 1; tip++)
                    board.Add(MeshSketch.Cone(plank * 0.2f, 0.35f + 0.3f * chance.NextSingle(), 4).Scale(1, -end, 0.7f)
                        .Move(x + tip * plank * 0.3f, end < 0 ? to : from, 0).Of(Stuff.Lacquer, tint));
            wing.Add(board);
        }
    }

    /// <summary>One wing of a gate of bars, from its hinge at 0 towards +x.</summary>
    public static MeshSketch BarredWing(bool isBroken)
    {
        // Comes to 3.99 m, so two closed wings leave 0.12 m between them in the opening.
        const float Width = BarsOpening / 2 - 0.06f;
        var wing = new MeshSketch();
        for (var i = 0; i < 8; i++)
        {
            // Bars 3 and 4 are gone, and their neighbours 2 and 5 tilt by -7.5 and 7.5 degrees,
            // from (i - 3.5) * 5. The cross beams below stay whole and still span the gap.
            if (isBroken && i is 3 or 4) continue;
            wing.Add(MeshSketch.Cylinder(0.07f, BarsHeight, 5)
                .Turn(Vector3.UnitZ, isBroken && i is 2 or 5 ? (i - 3.5f) * 5 : 0)
                .Move((i + 0.5f) * Width / 8, 0.08f, 0).Of(Stuff.Plain, iron));
        }
        foreach (var y in new[] { 0.25f, BarsHeight * 0.5f, BarsHeight - 0.1f })
            wing.Add(MeshSketch.Box(Width, 0.2f, 0.2f).Move(Width / 2, y, 0).Of(Stuff.Wood));
        return wing;
    }

    /// <summary>A weak stretch of rampart, held by beams.</summary>
    public static MeshSketch Breach(bool isBroken)
    {
        if (isBroken) return BrokenBreach();
        const int Panels = 9;
        // Out is the z of the gallery's boards, counted from half the rampart's thickness, so the
        // gallery keeps its distance when Fortress.Thickness changes.
        const float Wide = BreachLength / Panels, Out = 1.25f - Fortress.Thickness / 2 - 2.1f;
        var wall = Fortress.Rampart(BreachLength);
        for (var i = 0; i < Panels; i++)                                          // a gallery of wood hangs before the battlements
        {
            // Centres the nine panels on 0: i runs from 0 to 8, so x runs from -4 to 4 panel
            // widths. Even panels are pale, odd ones carry a shield.
            var x = (i - (Panels - 1) / 2f) * Wide;
            wall.Add(MeshSketch.Box(Wide - 0.05f, 1.3f + 0.12f * MathF.Sin(i * 2.3f), 0.13f).Move(x, 9.2f, Out)
                .Of(Stuff.Wood, i % 2 == 0 ? pale : stone));
            if (i % 2 == 1) wall.Add(Shield().Scale(0.8f).Move(x, 9.2f, Out - 0.06f));
            wall.Add(MeshSketch.Tube([new(x, 6, -3.7f), new(x, 8.5f, Out + 0.15f)], 0.13f, 4).Of(Stuff.Wood));
        }
        for (var i = 0; i < 4; i++)
            wall.Add(MeshSketch.Box(0.42f, 6.3f, 0.4f).Turn(Vector3.UnitX, -3).Move((i - 1.5f) * 4.3f, 2.9f, -4.2f).Of(Stuff.Wood));
        wall.Add(MeshSketch.Box(BreachLength, 0.18f, 1.7f).Move(0, 8.5f, Out + 0.8f).Of(Stuff.Wood))
            .Add(MeshSketch.Box(BreachLength - 0.8f, 0.4f, 0.36f).Move(0, 5.8f, -4.05f).Of(Stuff.Wood));
        return wall;
    }

    /// <summary>
    /// A lathe's axis stands along y; the last turn lays it along -z, so the brass boss looks
    /// outwards like the rampart.
    /// </summary>
    static MeshSketch Shield() => MeshSketch.Lathe([new(0.95f, 0), new(0.9f, 0.1f), new(0.3f, 0.24f)], 12)
        .Of(Stuff.Lacquer).Add(MeshSketch.Lathe([new(0.3f, 0.2f), new(0.22f, 0.34f), new(0, 0.38f)], 8)
            .Of(Stuff.Plain, brass))
        .Turn(Vector3.UnitX, -90);

    /// <summary>A stretch of rampart whose outer face has fallen down; the core and the walk behind it still hold.</summary>
    static MeshSketch BrokenBreach()
    {
        const int Columns = 15;
        // The wall is split in depth: a core of 4.6 m and an outer layer with the rest, so
        // Fortress.Thickness must be greater than 4.6.
        const float Wide = BreachLength / Columns, Inner = 4.6f, Outer = Fortress.Thickness - Inner;
        var (wall, chance) = (Fortress.Stone(BreachLength, Inner, Fortress.Walk, foot: 1, tint: core)
            .Move(0, 0, (Fortress.Thickness - Inner) / 2), new Random(11));
        for (var i = 0; i < Columns; i++)
        {
            // Aside is the distance from the breach's lowest point, nearly 0 there and nearly 1 at
            // both ends. With 15 columns that point is 6.75, so column 7 gets 0.03, column 0 gets
            // 0.9 and column 14 gets 0.97; the dip lies slightly off the middle.
            var (x, aside) = ((i - Columns / 2) * Wide, MathF.Abs(i - Columns * 0.45f) / (Columns / 2f));
            // Column 7 comes out about 1 to 2.9 m high, while the ends reach some 9 m, cut off at
            // Fortress.Walk so that no column rises over the walk. High is drawn before light;
            // swapping them changes the whole ruin.
            var (high, light) = (Math.Min(1.4f + 8.4f * MathF.Pow(aside, 0.8f) + 1.9f * (chance.NextSingle() - 0.5f), Fortress.Walk),
                0.55f + 0.35f * aside + 0.12f * chance.NextSingle());
            // Low columns are also thinner and pushed up to 0.5 m back towards the core, so the
            // face caves in around the dip.
            wall.Add(Fortress.Stone(Wide, Outer * (0.72f + 0.28f * aside), high, foot: 1, tint: new(light, light * 0.97f, light * 0.93f))
                .Move(x, 0, (Outer - Fortress.Thickness) / 2 + 0.5f * (1 - aside)));
            // Inside this loop stone is the counter and hides the colour of that name. Each higher
            // block sits 1.1 m further back.
            for (var stone = 0; stone < 3; stone++)                              // loose ones, about to fall
                wall.Add(MeshSketch.Box(0.5f + 0.5f * chance.NextSingle(), 0.45f, 0.7f).Turn(Vector3.UnitY, chance.Next(70) - 35)
                    .Turn(Vector3.UnitZ, chance.Next(50) - 25)
                    .Move(x + 0.5f * (chance.NextSingle() - 0.5f), high + 0.12f + 0.12f * stone, -3.6f + 1.1f * stone)
                    .Of(Stuff.Masonry, new(light, light * 0.97f, light * 0.93f)));
        }
        // Centring a beam at 0.42 of its length sinks the foot of a nearly upright one into the
        // ground; the one at -58 degrees lies clear of it, over the rubble.
        foreach (var (x, lean, high) in new[] { (-5.4f, 6f, 7f), (-2.6f, 38, 6.4f), (1.2f, -58, 5.4f), (4.9f, -14, 7) })
            wall.Add(MeshSketch.Box(0.42f, high, 0.4f).Turn(Vector3.UnitZ, lean).Turn(Vector3.UnitX, -8)
                .Move(x, high * 0.42f, -4.7f).Of(Stuff.Wood, soot));
        return wall.Add(Rubble(12, 4.2f, 2.6f, 3).Move(0, 0, -5));
    }

    /// <summary>Blocks and beams in a heap along x.</summary>
    public static MeshSketch Rubble(float length, float depth, float height, int seed)
    {
        var (heap, chance) = (new MeshSketch(), new Random(seed));
        for (var i = 0; i < 46; i++)
        {
            var (x, z) = (2 * chance.NextSingle() - 1, 2 * chance.NextSingle() - 1);
            var size = 0.5f + 0.8f * chance.NextSingle();
            // The heap is a dome: with a height of 2.6, blocks rise up to 2.6 at the centre but
            // only 0.52 at the ends of x, and stay on the ground in the corners, where Max stops
            // the factor from going negative.
            var up = height * Math.Max(0, 1 - x * x * 0.8f - z * z) * chance.NextSingle();
            heap.Add(MeshSketch.Box(size * 1.5f, size * 0.8f, size)
                .Turn(Vector3.UnitX, 50 * (chance.NextSingle() - 0.5f))
                .Turn(Vector3.UnitY, chance.Next(180)).Move(x * length / 2, up + size * 0.2f, z * depth / 2)
                .Of(Stuff.Masonry, i % 3 == 0 ? pale : stone));
        }
        for (var i = 0; i < 5; i++)
            heap.Add(MeshSketch.Box(3.4f, 0.3f, 0.3f).Turn(Vector3.UnitZ, 28 * (chance.NextSingle() - 0.4f))
                .Turn(Vector3.UnitY, chance.Next(180))
                .Move((chance.NextSingle() - 0.5f) * length * 0.8f, height * 0.5f, 0)
                .Of(Stuff.Wood, soot));
        return heap;
    }

    /// <summary>A tower that keeps watch over a ward, with a drum under its roof.</summary>
    public static MeshSketch Keep(bool isBroken)
    {
        // Heights build on each other: the hall stands on Base at 5.4, the drum's floor lies at
        // 10.1 and the upper roof at 14.5. Raising Base lifts all of them.
        const float Base = 5.4f, Hall = KeepSize - 1.8f, Top = Base + 4.7f, High = Top + 4.4f;
        var keep = Fortress.Stone(KeepSize, KeepSize, Base, foot: 1, leansAside: true)
            .Add(House.Walls(Hall - 0.8f, Hall - 0.8f, Base - 0.1f, 3.6f, tint: isBroken ? soot : null))
            .Add(MeshSketch.Box(Hall, 0.5f, Hall).Move(0, Base + 3.5f, 0).Of(Stuff.Frieze, isBroken ? soot : null));
        foreach (var z in new[] { -Hall / 2, Hall / 2 })
            keep.Add(House.Posts(-Hall / 2, Hall / 2, z, 4, Base - 0.1f, 3.6f, 0.2f));
        foreach (var turn in new[] { 0f, 180 })
        {
            var door = MeshSketch.Box(2.1f, 2.8f, 0.3f).Move(0, 1.4f, 0).Of(Stuff.Lacquer)
                .Add(MeshSketch.Box(2.9f, 0.35f, 0.5f).Move(0, 2.95f, 0).Of(Stuff.Wood))
                .Add(MeshSketch.Box(0.05f, 2.8f, 0.34f).Move(0, 1.4f, 0).Of(Stuff.Plain, iron));
            foreach (var side in new[] { -1, 1 })
                door.Add(MeshSketch.Box(0.3f, 2.9f, 0.45f).Move(side * 1.2f, 1.4f, 0).Of(Stuff.Wood))
                    .Add(MeshSketch.Box(0.2f, 0.2f, 0.4f).Move(side * 0.22f, 1.4f, 0).Of(Stuff.Plain, brass));
            // Moved to the front face first and turned afterwards, so the half turn carries the
            // second door to the opposite face. The hangings go round the four sides in the same
            // way.
            keep.Add(door.Move(0, 0, KeepSize / 2 - 0.05f).Turn(Vector3.UnitY, turn));
        }
        foreach (var turn in new[] { 0f, 90, 180, 270 })
            keep.Add(Fortress.Hanging(new(0.66f, 0.24f, 0.18f)).Scale(0.62f)
                .Move(2.9f, Base - 0.2f, KeepSize / 2 + 0.02f)
                .Turn(Vector3.UnitY, turn));
        // A battered keep ends here: bare posts and charred beams under one tilted roof, without
        // the drum's storey.
        if (isBroken)
        {
            keep.Add(House.Posts(-Hall / 2 + 1, Hall / 2 - 1, 0, 3, Base + 3.4f, 2.3f, 0.2f, Stuff.Wood));
            foreach (var (x, lean) in new[] { (-2f, 24f), (1.4f, -40), (2.8f, 12) })
                keep.Add(MeshSketch.Box(0.3f, 5, 0.3f).Turn(Vector3.UnitX, lean).Move(x, Base + 4.6f, 0.6f)
                    .Of(Stuff.Wood, soot));
            return keep.Add(new Roof(Hall + 2.8f, Hall + 2.8f, 1.5f, 2, 0.7f).Make().Turn(Vector3.UnitZ, 9)
                .Move(-0.6f, Base + 3.4f, 0));
        }

        keep.Add(new Roof(Hall + 3.4f, Hall + 3.4f, 1.5f, 2.6f, 0.8f).Make().Move(0, Base + 3.8f, 0))
            .Add(MeshSketch.Box(Hall - 1.7f, 0.6f, Hall - 1.7f).Move(0, Top, 0).Of(Stuff.Lacquer))
            .Add(Furniture.Drum().Scale(1.25f).Move(0, Top + 0.25f, 0));
        foreach (var z in new[] { 1.1f - Hall / 2, Hall / 2 - 1.1f })
            keep.Add(House.Posts(1.1f - Hall / 2, Hall / 2 - 1.1f, z, 3, Top, 4.2f, 0.17f));
        return keep.Add(MeshSketch.Box(Hall - 1.6f, 0.45f, Hall - 1.6f).Move(0, High - 0.2f, 0).Of(Stuff.Frieze))
            .Add(new Roof(Hall + 1.8f, Hall + 1.8f, 3.4f, 0, 0.9f).Make().Move(0, High, 0));
    }
}
