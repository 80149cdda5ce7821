/*
 * Assembles a whole townhouse from the ground up, and also offers the eaves and the covered
 * gallery that a street can use by themselves. Make builds the ground storey, stacks storeys that
 * shrink as they rise, with eaves between them, and closes the house with Top. Storey makes three
 * sides of windows through Bay and Paper, each built facing +z and then turned into place. The
 * parts share one random sequence, chance, and the list lights, which Lanterns fills for Make to
 * return. Both change while building, so the order of the calls decides how a house looks.
 */
using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>The upper end of a house: four slopes, a gable towards the street, or a small room with a view.</summary>
enum Crown
{
    /// <summary>
    /// Hip and Gable matter to Top alone. Tower also makes Make shrink the last storey to a small
    /// room with a balcony of its own.
    /// </summary>
    Hip, Gable, Tower,
}

/// <summary>
/// A house of a busy street: a shop that is open below, a balcony above it, and rooms into which one sees. It stands on the ground and its front is
/// +z.
/// </summary>
/// <param name="Storeys">The number of storeys above the shop.</param>
/// <param name="Walls">The colour of the walls.</param>
/// <param name="Silk">The colour of the cloths over the shop.</param>
sealed partial record Townhouse(float Width, float Depth, int Storeys, Color Walls, Color Silk, int Seed, Ware Sells,
    Crown Crown = Crown.Hip)
{
    /// <summary>
    /// These are the heights of the shop and of each storey above it, and how far a balcony juts
    /// out. LintelFoot, Height and the place of the lanterns follow from them.
    /// </summary>
    const float Shop = 3.2f, High = 2.7f, Balcony = 0.95f;

    /// <summary>
    /// Channels may exceed 1. Here dusk and shadow colour the lit room behind an open window and
    /// the people in it, and lamplight tints glowing paper.
    /// </summary>
    static readonly Color
        dark = new(0.62f, 0.50f, 0.50f), lacquer = new(1.15f, 0.80f, 0.80f), lamplight = new(1.16f, 1.06f, 0.98f),
            dusk = new(0.46f, 0.20f, 0.12f), shadow = new(0.40f, 0.17f, 0.08f);

    /// <summary>The outline of somebody who sits in a room: sleeves, neck, head and a knot of hair.</summary>
    static readonly (float Up, float Half)[] outline = [(0, 0.38f), (0.24f, 0.33f), (0.42f, 0.24f), (0.49f, 0.07f), (0.54f, 0.07f),
        (0.59f, 0.12f), (0.69f, 0.145f), (0.79f, 0.12f), (0.84f, 0.05f), (0.90f, 0.06f), (0.95f, 0.02f)];

    /// <summary>
    /// The same seed and settings repeat the same house only while the draws keep their number and
    /// order. Make uses the sequence up as it goes, so a second call on the same instance yields
    /// other windows. A copy made with "with" shares this object and the list below.
    /// </summary>
    readonly Random chance = new(Seed);
    /// <summary>
    /// Holds the lights in the house's coordinates. It stays empty by day and is not cleared by
    /// Make, so a second call by night would return the first call's lights too.
    /// </summary>
    readonly List<Vector3> lights = [];

    /// <summary>Whether the sun outshines the lamps inside: paper is then lit from without, and lanterns are of silk.</summary>
    public bool IsByDay { get; init; }

    /// <summary>
    /// Counts up to the top of the last storey's walls, without the roof: two storeys give 3.2 + 2
    /// * 2.7 = 8.6.
    /// </summary>
    public float Height => Shop + Storeys * High;

    /// <returns>The house, and the places of its lanterns' lights.</returns>
    public (MeshSketch Mesh, Vector3[] Lights) Make()
    {
        var house = Ground();
        // A house of 8 by 7 with three storeys gets floors of 8 by 7, 7.1 by 6.1 and 6.2 by 5.2,
        // which begin at 3.2, 5.9 and 8.6.
        var (wide, deep, top) = (Width, Depth, Shop);
        for (var storey = 0; storey < Storeys; storey++)
        {
            var isLast = storey == Storeys - 1;
            var isRoom = isLast && Crown == Crown.Tower;
            // This comes after the usual narrowing by the storey below, so a tower's room in that
            // example is about 3.5 by 3.2.
            if (isRoom) (wide, deep) = (wide * 0.56f, deep * 0.62f);
            house.Add(Storey(wide, deep, top, hasBalcony: storey == 0 || isRoom));
            top += High;
            // The eaves take the measures of the storey just built and the height at which the
            // next begins. They must therefore come after top is raised and before wide and deep
            // shrink.
            if (!isLast) house.Add(Eaves(wide, deep, 1.15f, 0.5f).Add(Rafters(wide, deep, 0.98f, -0.02f, -0.50f)).Move(0, top, 0));
            if (!isLast) (wide, deep) = (wide - 0.9f, deep - 0.9f);
        }
        return (house.Add(Top(wide, deep).Move(0, top - 0.1f, 0)), [.. lights]);
    }

    /// <summary>
    /// Each roof is built with 0 at the walls' upper end. Make sets it 0.1 lower, so that it
    /// overlaps the walls.
    /// </summary>
    MeshSketch Top(float wide, float deep)
    {
        if (Crown == Crown.Tower) return new Roof(wide + 2.2f, deep + 2.2f, 2.3f, 0, 0.8f).Make()
            .Add(Rafters(wide, deep, 0.85f, 0.06f, -0.16f));
        if (Crown == Crown.Hip) return new Roof(wide + 2, deep + 2, deep * 0.40f, wide * 0.62f, 0.7f).Make()
            .Add(Rafters(wide, deep, 0.82f, 0.06f, -0.16f));

        var (rise, gable) = (wide * 0.36f, new MeshSketch());
        // Multiplying x by side swaps the lower corners at the back, so that both triangles face
        // outwards.
        foreach (var side in new[] { 1, -1 })
            gable.Triangle(new(new(-side * wide / 2, 0, side * deep / 2)), new(new(side * wide / 2, 0, side * deep / 2)),
                new(new(0, rise, side * deep / 2)));
        gable.Flat().Of(Stuff.Plaster, Walls).Add(MeshSketch.Box(wide, 0.2f, 0.2f).Move(0, 0.1f, deep / 2).Of(Stuff.Frieze))
            .Add(MeshSketch.Box(0.18f, rise - 0.2f, 0.14f).Move(0, rise / 2, deep / 2).Of(Stuff.Lacquer, lacquer));
        foreach (var side in new[] { -1, 1 })
            gable.Add(MeshSketch.Tube([new(side * wide * 0.3f, 0.1f, deep / 2 + 0.04f), new(0, rise * 0.62f, deep / 2 + 0.04f)],
                static _ => new(0.07f), 4, hasEnds: false).Flat().Of(Stuff.Lacquer, lacquer));
        // The roof is turned by 90 degrees to bring its gable to the street. Its width is
        // therefore taken from deep and its depth from wide.
        return new Roof(deep + 1.9f, wide + 1.7f, rise + 0.5f, deep + 1.9f, 0.3f).Make().Turn(Vector3.UnitY, 90).Move(0, -0.25f, 0)
            .Add(gable);
    }

    /// <summary>Beams that carry the eaves on three sides, from the wall to their edge.</summary>
    static MeshSketch Rafters(float wide, float deep, float reach, float atWall, float atEdge)
    {
        const float Apart = 0.85f, Thick = 0.07f, Below = 0.15f;
        var rafters = new MeshSketch();
        // The back gets no beams. The other three sides are built facing +z and then turned, so
        // length is the side's own width and away its distance from the middle.
        foreach (var (length, away, turn) in new[] { (wide, deep / 2, 0), (deep, wide / 2, 90), (deep, wide / 2, 270) })
        {
            // Beams stand at both ends, hence one more than count: a length of 6 gives 7 gaps of
            // 0.857 and 8 beams. The length must be at least 0.85, or count is 0 and x becomes 0 /
            // 0.
            var (side, count) = (new MeshSketch(), (int)(length / Apart));
            for (var i = 0; i <= count; i++)
            {
                var x = ((float)i / count - 0.5f) * length;
                Vector3 from = new(x, atWall - Below, away - 0.05f), to = new(x, atEdge - 0.08f, away + reach), thick = new(Thick, 0, 0),
                    high = new(0, Below, 0);
                // Two slanting faces meet in the beam's lower edge; the upper side is left open
                // towards the roof. The second quad runs from the edge back to the wall so that it
                // faces the other way.
                side.Quad(from, to, to - thick + high, from - thick + high).Quad(to, from, from + thick + high, to + thick + high);
            }
            rafters.Add(side.Turn(Vector3.UnitY, turn));
        }
        return rafters.Flat().Of(Stuff.Wood, dark);
    }

    /// <summary>The colour of a corner with rain's and feet's traces near the ground.</summary>
    static Color Worn(in Corner corner) => corner.Color * Color.Lerp(new(0.56f, 0.47f, 0.40f), Color.White,
        Ease.Step(0, 2.4f, corner.Position.Y));

    /// <summary>
    /// The colour is asked for by position, so the sketch must already stand where color expects
    /// it. By day the result is dimmed to 0.9.
    /// </summary>
    MeshSketch Shining(MeshSketch sketch, Func<Vector3, Color> color)
    {
        var strength = IsByDay ? 0.9f : 1;
        return sketch.Flat().Of(Stuff.Plain).Cover(Grotto.Shining)
            .Paint(corner => color(corner.Position) * new Color(strength, strength, strength));
    }

    /// <summary>The side of the shop's back room: timber, small windows, and a long cloth in the house's colour.</summary>
    MeshSketch Flank(float length, float away)
    {
        // The outer two of three bays have windows and the middle one the cloth. A length of 5
        // puts the windows at -1.67 and 1.67, each 1.27 wide.
        const int Bays = 3;
        var flank = MeshSketch.Box(length, 0.16f, 0.12f).Move(0, 1.05f, away).Of(Stuff.Wood, dark);
        for (var post = 0; post <= Bays; post++)
            flank.Add(Post((post / (float)Bays - 0.5f) * length, 0, Shop, away, 0.16f, Stuff.Wood, dark));
        foreach (var bay in new[] { 0, 2 }) flank.Add(Paper(((bay + 0.5f) / Bays - 0.5f) * length, length / Bays / 2 - 0.2f, 1.3f, 2.5f,
            away + 0.03f));
        return flank.Add(new MeshSketch()
            .Quad(new Vector3(-0.55f, 0.5f, away + 0.12f), new(0.55f, 0.5f, away + 0.12f), new(0.55f, 2.9f, away + 0.1f),
                new(-0.55f, 2.9f, away + 0.1f)).Flat().Of(Stuff.Cloth, Silk).Line())
            .Add(MeshSketch.Lathe([new(0.34f, 0), new(0.34f, 0.01f)], 14).Turn(Vector3.UnitX, 90).Move(0, 1.9f, away + 0.13f)
                .Of(Stuff.Plain, new(1, 0.92f, 0.74f)));
    }

    MeshSketch Storey(float wide, float deep, float from, bool hasBalcony)
    {
        // The walls rise 0.1 above the storey's height, into what stands on them.
        var (x, z, top) = (wide / 2, deep / 2, from + High + 0.1f);
        // The back is one plain quad without posts or windows.
        var storey = new MeshSketch().Quad(new Vector3(x, from, -z), new(-x, from, -z), new(-x, top, -z), new(x, top, -z)).Flat()
            .Of(Stuff.Wall);
        foreach (var (length, away, turn) in new[] { (wide, z, 0), (deep, x, 90), (deep, x, 270) })
        {
            // Bays are about 1.9 wide, but a side has at least two: 8 gives 4, and 2 still gives
            // 2.
            var (side, bays) = (new MeshSketch(), Math.Max(2, (int)MathF.Round(length / 1.9f)));
            for (var post = 0; post <= bays; post++)
                side.Add(Post((post / (float)bays - 0.5f) * length, from, High, away, 0.2f, Stuff.Lacquer, lacquer));
            side.Add(MeshSketch.Box(length + 0.1f, 0.24f, 0.24f).Move(0, from + High - 0.3f, away).Of(Stuff.Frieze))
                .Add(MeshSketch.Box(length + 0.1f, 0.1f, 0.24f).Move(0, from + 0.78f, away).Of(Stuff.Lacquer, lacquer));
            // Only the front can have an open window, and not in its outermost bays: with 4 bays
            // the draw yields 1 or 2. Otherwise -1 matches no bay, and nothing is drawn from
            // chance.
            var open = turn == 0 && bays > 2 ? 1 + chance.Next(bays - 2) : -1;
            // Bays onto a balcony begin 0.1 above the floor, like doors. The others begin at 0.83,
            // the upper face of the lacquered rail set just before, and all end at the lower edge
            // of the frieze.
            for (var bay = 0; bay < bays; bay++)
                side.Add(Bay(((bay + 0.5f) / bays - 0.5f) * length, length / bays / 2, from, from
                    + (hasBalcony && turn == 0 ? 0.1f : 0.83f), from + High - 0.42f, away, isOpen: bay == open));
            storey.Add(side.Turn(Vector3.UnitY, turn));
        }
        return hasBalcony ? storey.Add(Rail(wide, deep, from)) : storey;
    }

    /// <summary>The wall around a window that lies back between two posts: paper over a lattice, or a room with somebody in it.</summary>
    MeshSketch Bay(float middle, float half, float from, float low, float high, float away, bool isOpen)
    {
        // This Room is the depth of the room behind an open window and hides the shop's constant
        // of that name.
        const float Deep = 0.16f, Room = 1.1f;
        var (inner, top) = (half - 0.17f, from + High + 0.1f);
        // Both lists go round in the same order from the lower left, so that equal indices are
        // neighbouring corners.
        Vector3[] outside = [At(-half, from, 0), At(half, from, 0), At(half, top, 0), At(-half, top, 0)],
            frame = [At(-inner, low, 0), At(inner, low, 0), At(inner, high, 0), At(-inner, high, 0)];
        var (wall, reveal) = (new MeshSketch(), new MeshSketch());
        // Four quads fill the wall between the outer rectangle and the window, and four more line
        // the opening inwards. The remainder joins the last corner to the first.
        for (var side = 0; side < 4; side++)
        {
            var next = (side + 1) % 4;
            wall.Quad(outside[side], outside[next], frame[next], frame[side]);
            reveal.Quad(frame[side], frame[next], Back(frame[next], Deep), Back(frame[side], Deep));
        }
        var bay = wall.Flat().Of(Stuff.Plaster, Walls).Add(reveal.Flat().Of(Stuff.Wood, dark));
        if (!isOpen) return bay.Add(Paper(middle, inner, low, high, away - Deep));

        // One half of the window is slid aside, and shows a lamp and somebody beside it.
        bay.Add(Paper(middle - inner / 2, inner / 2, low, high, away - Deep));
        var lamp = new Vector3(middle + inner * 0.15f, Ease.Mix(low, high, 0.62f), away - Room + 0.25f);
        // Four sides lead back to the rear wall, which is a fan of triangles around a point right
        // behind the lamp. Colour is set at corners only, so without that point the wall could not
        // be brightest there.
        var room = new MeshSketch();
        for (var side = 0; side < 4; side++)
        {
            var (a, b) = (frame[side], frame[(side + 1) % 4]);
            room.Quad(Back(a, Deep), Back(b, Deep), Back(b, Room), Back(a, Room))
                .Triangle(new(Back(a, Room)), new(Back(b, Room)), new(lamp with { Z = away - Room }));
        }
        bay.Add(Shining(room, at => Color.Lerp(new(1.1f, 0.72f, 0.36f), dusk, Ease.Step(0.1f, 1.3f, Vector3.Distance(at, lamp)))))
            .Add(Shining(MeshSketch.Lathe([new(0.05f, -0.14f), new(0.12f, -0.05f), new(0.12f, 0.05f), new(0.05f, 0.14f)], 6)
                .Move(lamp), _ => new(1.8f, 1.5f, 1)));
        // The person sits 0.3 nearer to the window than the lamp and so is seen as an outline
        // against the lit room.
        return bay.Add(Somebody(middle + inner * 0.6f, low, lamp.Z + 0.3f));

        Vector3 At(float x, float y, float z) => new(middle + x, y, away + z);

        static Vector3 Back(Vector3 point, float by) => point with { Z = point.Z - by };
    }

    /// <summary>
    /// Draws the outline as a flat strip, with each pair of neighbouring rows mirrored about x. It
    /// looks to +z, and low is where the lap meets the floor or sill.
    /// </summary>
    MeshSketch Somebody(float x, float low, float z)
    {
        var somebody = new MeshSketch();
        for (var row = 0; row + 1 < outline.Length; row++)
            somebody.Quad(At(row, -1), At(row, 1), At(row + 1, 1), At(row + 1, -1));
        return Shining(somebody, static _ => shadow);

        Vector3 At(int row, int side) => new(x + side * outline[row].Half, low + outline[row].Up, z);
    }

    /// <summary>
    /// Paper over a lattice, brightest where a lamp stands behind it. Behind some windows somebody sits, and others are nearly dark.
    /// </summary>
    MeshSketch Paper(float middle, float half, float low, float high, float away)
    {
        const float Left = 0.42f, Right = 1.58f, Lower = 0.383f, Upper = 0.75f, Round = 6;
        // The draws in this method have a fixed order. One window in three takes the other
        // lattice, and half of them are mirrored.
        var (kind, isMirrored) = (chance.Next(3) == 0 ? Round : 0, chance.Next(2) == 0);
        // A quarter of the windows stay at 0.36. The rest get 0.86 to 1.05, so the tests against
        // 0.5 below separate dark windows from lit ones.
        var glow = chance.NextSingle() is > 0.25f and var strength ? 0.8f + 0.25f * strength : 0.36f;
        var lamp = new Vector2(middle + half * (chance.NextSingle() - 0.5f), Ease.Mix(low, high, 0.35f + 0.25f * chance.NextSingle()));
        // Light is painted at corners and blended between them, so lit paper needs a finer grid, 2
        // by 2 or 3 by 3. By day or in the dark one quad is enough.
        var (window, fine) = (new MeshSketch(), IsByDay || glow < 0.5f ? 1 : half > 0.7f ? 3 : 2);
        for (var i = 0; i < fine * fine; i++)
        {
            var (column, row) = (i % fine, i / fine);
            window.Quad(Spot(column, row), Spot(column + 1, row), Spot(column + 1, row + 1), Spot(column, row + 1));
        }
        window.Flat();
        // Returning here skips the last draw below, so a house by day can differ from its night
        // version in the windows that follow, even with the same seed.
        if (IsByDay) return window.Cover(StuffStrips.Surface).Paint(glow < 0.5f ? new Color(1.1f, 1.08f, 1.06f) : new(1.6f, 1.58f, 1.56f));

        window.Cover(Grotto.Shining).Paint(corner =>
        {
            var near = Ease.Step(1.25f, 0.1f, Vector2.Distance(new(corner.Position.X, corner.Position.Y), lamp));
            return lamplight * Color.Lerp(new(0.62f * glow, 0.40f * glow, 0.27f * glow), new(1.55f * glow, 1.42f * glow, 1.25f * glow),
                near);
        });
        // One lit window in three shows somebody in front of the lamp's place, 0.012 before the
        // paper so that the two surfaces do not coincide. Dark windows make no draw.
        return glow < 0.5f || chance.Next(3) > 0 ? window : window.Add(Somebody(lamp.X, low, away + 0.012f));

        // Mirroring changes the place in the texture only; the corner itself stays, and with it
        // the direction in which the quad faces.
        Corner Spot(int column, int row)
        {
            var (x, up) = ((float)column / fine, (float)row / fine);
            return new(new(middle + (2 * x - 1) * half, Ease.Mix(low, high, up), away))
                { TexCoord = StuffStrips.Spot(Stuff.Wall, kind + Ease.Mix(Left, Right, isMirrored ? 1 - x : x), Ease.Mix(Lower, Upper, up)) };
        }
    }

    MeshSketch Rail(float wide, float deep, float from)
    {
        // The rail is 0.25 longer than the wall on either side, and the posts are spread from end
        // to end over that length.
        var (front, half) = (deep / 2 + Balcony, wide / 2 + 0.25f);
        var rail = MeshSketch.Box(2 * half + 0.1f, 0.14f, Balcony + 0.1f).Move(0, from + 0.05f, front - Balcony / 2).Of(Stuff.Wood, dark);
        foreach (var (y, thick) in new[] { (0.92f, 0.10f), (0.30f, 0.07f) })
            rail.Add(MeshSketch.Box(2 * half, thick, 0.09f).Move(0, from + y, front).Of(Stuff.Lacquer, lacquer));
        // wide must be at least 1.1, or posts is 0 and the division below has no meaning.
        var posts = (int)(wide / 1.1f);
        for (var post = 0; post <= posts; post++)
            rail.Add(Post((post * 2f / posts - 1) * half, from + 0.05f, 0.9f, front, 0.07f, Stuff.Lacquer, lacquer));
        foreach (var side in new[] { -1, 1 })
            rail.Add(MeshSketch.Box(0.08f, 0.09f, Balcony).Move(side * half, from + 0.92f, front - Balcony / 2).Of(Stuff.Lacquer, lacquer));
        // Bedding and flowers come last and draw from chance, after the storey's windows have
        // taken their draws.
        return rail.Add(OnRail(half, from + 0.92f, front));
    }

    /// <summary>A post without its ends, which nobody sees.</summary>
    static MeshSketch Post(float x, float from, float high, float z, float thick, Stuff stuff, Color tint) =>
        MeshSketch.Tube([new(x, from, z), new(x, from + high, z)], _ => new(0.7f * thick), 4, hasEnds: false).Flat().Of(stuff, tint);

    MeshSketch Lanterns(float length, int count, float height, float away)
    {
        // Silk lanterns by day add nothing to lights.
        if (IsByDay)
            return MeshSketch.Of(Enumerable.Range(0, count)
                .Select(i => Household.HangingLantern().Scale(1.5f + 0.3f * (i % 2)).Move(((i + 0.5f) / count - 0.5f) * length, height, away)));
        var (row, shining) = PaperLanterns.Rope(length, 0.05f, count);
        // The lights get the same shift as the rope, so that each stays in its lantern. They are
        // final here, since Make does not move the ground storey.
        lights.AddRange(shining.Select(light => light + new Vector3(0, height, away)));
        return row.Move(0, height, away);
    }

    /// <summary>A narrow roof around a house, on which its next storey stands.</summary>
    public static MeshSketch Eaves(float width, float depth, float reach, float drop)
    {
        const int Pieces = 4;
        var (tiles, below) = (new MeshSketch(), new MeshSketch());
        // Four pieces on each side let the outer edge bend. The sides follow each other around the
        // house, and the end of one is the beginning of the next, so the corners close.
        for (var side = 0; side < 4; side++)
            for (var piece = 0; piece < Pieces; piece++)
            {
                var (a, b, c, d) = (At(side, piece, 0), At(side, piece + 1, 0), At(side, piece + 1, 1), At(side, piece, 1));
                tiles.Quad(Tile(side, a, 0), Tile(side, b, 0), Tile(side, c, 0.45f), Tile(side, d, 0.45f));
                // The timber is 0.14 thick: one quad is its outer edge and the other its
                // underside.
                var thick = new Vector3(0, -0.14f, 0);
                below.Quad(a + thick, b + thick, b, a).Quad(d + thick, c + thick, b + thick, a + thick);
            }
        return tiles.Smooth(40).Cover(StuffStrips.Surface).Add(below.Flat().Of(Stuff.Wood, dark));

        Vector3 At(int side, int piece, int up)
        {
            var place = piece * 2f / Pieces - 1;
            // The outer edge lies reach beyond the walls and the inner one 0.3 within them.
            var half = new Vector2(width, depth) / 2 + new Vector2(up == 0 ? reach : -0.3f);
            // The cube keeps the middle low and lifts the corners: with a drop of 0.5 the edge is
            // at -0.5 in the middle, -0.45 halfway and -0.1 at the corners.
            var height = up == 0 ? -drop + 0.4f * MathF.Abs(place * place * place) : 0.3f;
            return side switch
            {
                0 => new(place * half.X, height, half.Y),
                1 => new(half.X, height, -place * half.Y),
                2 => new(-place * half.X, height, -half.Y),
                _ => new(-half.X, height, place * half.Y),
            };
        }

        // The tiles' pattern runs along the eaves, which is x at front and back and z at the
        // sides.
        static Corner Tile(int side, Vector3 at, float up) =>
            new(at) { TexCoord = StuffStrips.Spot(Stuff.Tiles, side % 2 == 0 ? at.X : at.Z, up) };
    }

    /// <summary>A roofed way from one upper storey to another, along x over a street, with lanterns below it.</summary>
    public static (MeshSketch Mesh, Vector3[] Lights) Gallery(float length)
    {
        const float Deep = 2.5f, Rise = 0.7f;
        const int Pieces = 8;
        var gallery = new MeshSketch();
        // Everything is first built straight and in pieces, because only corners are raised at the
        // end; a single long box could not follow the arch.
        for (var piece = 0; piece < Pieces; piece++)
        {
            var (middle, wide) = (((piece + 0.5f) / Pieces - 0.5f) * length, length / Pieces);
            gallery.Add(MeshSketch.Box(wide, 0.34f, Deep).Move(middle, 0, 0).Of(Stuff.Frieze));
            foreach (var side in new[] { -1, 1 })
            {
                gallery.Add(MeshSketch.Box(wide, 0.10f, 0.1f).Move(middle, 1, side * Deep / 2).Of(Stuff.Lacquer, lacquer))
                    .Add(Post(middle - wide / 2, 0.05f, 2.5f, side * Deep / 2, 0.14f, Stuff.Lacquer, lacquer))
                    .Add(MeshSketch.Box(wide, 0.28f, 0.12f).Move(middle, 2.4f, side * Deep / 2).Of(Stuff.Frieze));
                // Brightness and the lamp's place vary by piece without chance, so galleries of
                // equal length are alike.
                var (glow, lamp) = (0.62f + 0.34f * (piece * 5 % 7) / 6, 0.3f + 0.4f * (piece * 3 % 4) / 3);
                Corner[] edge = [Spot(0, 0), Spot(1, 0), Spot(1, 1), Spot(0, 1)];
                var (flame, lattice) = (Spot(lamp, 0.45f), new MeshSketch());
                // Four triangles meet in the flame, which gives the lattice one inner corner that
                // can be brighter than its edge.
                for (var end = 0; end < 4; end++) lattice.Triangle(edge[end], edge[(end + 1) % 4], flame);
                // The flame is found by exact equality of positions. Moving or turning the lattice
                // before this would leave no corner equal, and the window would be dark
                // throughout.
                gallery.Add(lattice.Flat().Line().Cover(Grotto.Shining).Paint(corner => corner.Position == flame.Position
                    ? lamplight * new Color(1.4f * glow, 1.3f * glow, 1.15f * glow) : lamplight * new Color(0.66f * glow, 0.46f * glow,
                        0.34f * glow)));

                Corner Spot(float across, float up) =>
                    new(new(middle + (across - 0.5f) * (wide - 0.2f), Ease.Mix(0.2f, 0.92f, up), side * Deep / 2))
                    {
                        TexCoord = StuffStrips.Spot(Stuff.Wall, Ease.Mix(0.42f, 1.58f, across), Ease.Mix(0.383f, 0.75f, up)),
                    };
            }
        }
        gallery.Add(new Roof(length + 0.6f, Deep + 1.7f, 1.2f, length + 0.6f, 0.1f).Make().Move(0, 2.5f, 0));
        var (lanterns, lights) = PaperLanterns.Rope(length - 1, 0, 7);
        gallery.Add(lanterns.Scale(1, 0.75f, 1).Move(0, -0.15f, 0));
        // The corners are changed in place, after deck, roof and lanterns have all been added, so
        // that they bend together. The lights below go through the same curve.
        foreach (ref var corner in gallery.Corners) corner.Position = Arched(corner.Position);
        return (gallery, [.. lights.Select(light => Arched(light - new Vector3(0, 0.15f, 0)))]);

        // The rise is 0.7 in the middle, 0.525 at a quarter of the length and 0 at the ends, which
        // therefore keep the height of the storeys they meet.
        Vector3 Arched(Vector3 point) => point with { Y = point.Y + Rise * (1 - 4 * point.X * point.X / (length * length)) };
    }
}
