using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>
/// The parts of castles: ramparts with a walk on top, towers and gatehouses. Their outer side faces -z, and all stand deep enough for a terrace that
/// is higher inside than outside.
/// </summary>
static class Fortress
{
    /// <summary>Metres of the height of the walk on the ramparts, and of their thickness at the foot.</summary>
    public const float Walk = 9, Thickness = 8.25f;

    /// <summary>Metres of the way through a gatehouse, and of the gatehouse itself.</summary>
    public const float GateOpening = 9, GateHeight = 7, GateWidth = 27, GateDepth = 13;

    public const float TowerSize = 13;

    /// <summary>Metres that the masonry goes down, by which it leans inwards for each metre of height, and of one course.</summary>
    const float Foot = 12, Lean = 0.055f, Course = 2.15f;

    static readonly Color
        pale = new(0.80f, 0.79f, 0.75f), dusk = new(0.70f, 0.70f, 0.69f), white = new(0.96f, 0.93f, 0.86f),
        paving = new(1.12f, 1.08f, 1),
        brass = new(0.69f, 0.55f, 0.30f), dark = new(0.52f, 0.46f, 0.42f);

    /// <summary>Hewn stone in courses of equal height, which leans inwards on the sides that are seen.</summary>
    public static MeshSketch Stone(
        float width, float depth, float height, float foot = Foot, bool leansAside = false, Color? tint = null)
    {
        var stone = new MeshSketch();
        var courses = (int)MathF.Round((height + foot) / Course);
        for (var course = 0; course < courses; course++)
        {
            var (from, to) = (Ease.Mix(-foot, height, (float)course / courses),
                Ease.Mix(-foot, height, (course + 1f) / courses));
            stone.Add(MeshSketch.Loft([Ring(from), Ring(to)], startCap: false, endCap: false)
                .Of(Stuff.Masonry, Weathered(tint ?? Color.White, (from + to) / 2, height)));
        }
        var (top, rows) = (Ring(height), Math.Max(1, (int)MathF.Round(depth / 2.4f)));
        for (var row = 0; row < rows; row++)                                     // flagstones
        {
            var (from, to) = ((float)row / rows, (row + 1f) / rows);
            stone.Add(new MeshSketch()
                .Quad(Vector3.Lerp(top[0], top[3], from), Vector3.Lerp(top[1], top[2], from), Vector3.Lerp(top[1], top[2], to),
                    Vector3.Lerp(top[0], top[3], to)).Flat().Of(Stuff.Masonry, paving));
        }
        return stone;

        Vector3[] Ring(float y)
        {
            var (x, z) = (width / 2 - (leansAside ? Math.Max(y, 0) * Lean : 0), depth / 2 - Math.Max(y, 0) * Lean);
            return [new(-x, y, z), new(x, y, z), new(x, y, -z), new(-x, y, -z)];
        }
    }

    /// <summary>The colour of stone on a wall: each course differs, damp rises from the ground, and soot lies below the battlements.</summary>
    static Color Weathered(Color stone, float at, float height)
    {
        var light = 0.97f + 0.09f * MathF.Sin(at * 5.1f + height) - 0.20f * Ease.Step(2.6f, 0, at) - 0.10f * Ease.Step(height - 2.4f, height, at);
        return stone * new Color(light, light * 0.99f, light * 0.97f);
    }

    /// <summary>The traces of former sieges on a wall: newer stones, some that stand out, and open holes.</summary>
    static MeshSketch Scars(float length)
    {
        var (scars, chance) = (new MeshSketch(), new Random((int)(length * 10)));
        for (var i = 0; i < length * 1.1f; i++)
        {
            var (wide, high, isHole) = (0.5f + 0.9f * chance.NextSingle(), 0.34f + 0.26f * chance.NextSingle(), i % 5 == 0);
            var (x, y) = ((chance.NextSingle() - 0.5f) * (length - 2), 0.6f + (Walk - 1.6f) * chance.NextSingle());
            var face = y * Lean - Thickness / 2;
            var light = 0.58f + 0.42f * chance.NextSingle();
            scars.Add(Bar(wide, high, 0.3f).Turn(Vector3.UnitY, 180).Turn(Vector3.UnitX, 3).Move(x, y, face + (isHole ? 0.135f : 0.08f))
                .Of(isHole ? Stuff.Plain : Stuff.Masonry, isHole ? new(0.10f, 0.085f, 0.08f) : new(light, light * 0.97f, light * 0.92f)));
            if (isHole)                                                          // the stones around it are chipped
                for (var chip = 0; chip < 3; chip++)
                    scars.Add(Bar(0.3f + 0.3f * chance.NextSingle(), 0.22f, 0.3f).Turn(Vector3.UnitY, 180).Turn(Vector3.UnitZ, chance.Next(40) - 20)
                        .Move(x + (chip - 1) * wide * 0.5f, y + (chip % 2 == 0 ? -0.5f : 0.5f) * high, face + 0.06f)
                        .Of(Stuff.Masonry, new(0.66f, 0.63f, 0.60f)));
        }
        return scars;
    }

    /// <summary>A stretch of rampart: battlements outside and, unless stairs end there, a rail inside.</summary>
    public static MeshSketch Rampart(float length, bool hasRail = true)
    {
        const float Edge = Thickness / 2 - Walk * Lean;
        var rampart = Stone(length + 0.06f, Thickness, Walk).Add(Scars(length))
            .Add(MeshSketch.Box(length + 0.06f, 0.35f, 0.7f).Move(0, Walk - 0.1f, -Edge).Of(Stuff.Plaster, dusk))
            .Add(Battlements(length).Move(0, Walk, 0.35f - Edge));
        return hasRail ? rampart.Add(Rail(length).Move(0, Walk, Edge - 0.25f)) : rampart;
    }

    /// <summary>A wall as high as a man's chest with teeth on it, along x.</summary>
    public static MeshSketch Battlements(float length)
    {
        var count = Math.Max(1, (int)MathF.Round(length / 2.4f));
        var teeth = MeshSketch.Box(length + 0.04f, 0.95f, 0.6f).Move(0, 0.47f, 0).Of(Stuff.Masonry, pale);
        for (var i = 0; i < count; i++)
        {
            var x = ((i + 0.5f) / count - 0.5f) * length;
            teeth.Add(MeshSketch.Box(1.45f, 0.85f, 0.6f).Move(x, 1.37f, 0).Of(Stuff.Masonry, pale))
                .Add(MeshSketch.Box(1.6f, 0.14f, 0.78f).Move(x, 1.85f, 0).Of(Stuff.Plain, new(0.42f, 0.46f, 0.47f)));
        }
        return teeth;
    }

    static MeshSketch Rail(float length)
    {
        var rail = new MeshSketch();
        foreach (var (height, size) in new[] { (0.95f, 0.13f), (0.5f, 0.09f) })
            rail.Add(MeshSketch.Box(length, size, size).Move(0, height, 0).Of(Stuff.Lacquer));
        var posts = Math.Max(1, (int)MathF.Round(length / 2.4f));
        for (var i = 0; i < posts; i++)
            rail.Add(MeshSketch.Box(0.17f, 1.15f, 0.17f).Move(((i + 0.5f) / posts - 0.5f) * length, 0.57f, 0)
                .Of(Stuff.Lacquer));
        return rail;
    }

    /// <summary>A tower that juts out of the rampart, with an open hall on top through which the walk leads, and storeys above it.</summary>
    public static MeshSketch Tower(int storeys)
    {
        const float Hall = TowerSize - 3.4f, High = 4.2f;
        var tower = Stone(TowerSize, TowerSize, Walk);
        tower.Add(Battlements(TowerSize - 1.4f).Move(0, Walk, 0.9f - TowerSize / 2));
        foreach (var side in new[] { -1, 1 })
            tower.Add(Battlements(2.4f).Turn(Vector3.UnitY, 90).Move(side * (TowerSize / 2 - 0.9f), Walk, -4.4f));
        foreach (var z in new[] { -Hall / 2, Hall / 2 })
            tower.Add(House.Posts(-Hall / 2, Hall / 2, z, 4, Walk - 0.05f, High, 0.19f));
        return tower
            .Add(MeshSketch.Box(Hall + 0.5f, 0.55f, Hall + 0.5f).Move(0, Walk + High - 0.1f, 0).Of(Stuff.Frieze))
            .Add(new Roof(Hall + 3.4f, Hall + 3.4f, 1.7f, 2.4f, 0.7f).Make().Move(0, Walk + High + 0.1f, 0))
            .Add(Storeys(storeys, Hall * (0.46f + 0.1f * storeys), Walk + High + 0.6f));
    }

    /// <summary>Rooms of lacquered wood above each other, each narrower than the one below and under a roof of its own.</summary>
    static MeshSketch Storeys(int count, float width, float from, float narrower = 0.82f)
    {
        const float High = 3.3f;
        var storeys = new MeshSketch();
        for (var left = count; left > 0; left--)
        {
            var isTop = left == 1;
            storeys.Add(Chamber(width, width, from, High))
                .Add(MeshSketch.Box(width + 0.3f, 0.4f, width + 0.3f).Move(0, from + High - 0.2f, 0).Of(Stuff.Frieze))
                .Add(new Roof(width + 3, width + 3, isTop ? 3.2f : 1.5f, isTop ? 0 : width * 0.5f, 0.8f).Make().Move(0, from + High, 0));
            (from, width) = (from + High + 0.4f, width * narrower);
        }
        return storeys;
    }

    /// <summary>A room of timber and plaster with windows and a balcony all around.</summary>
    static MeshSketch Chamber(float width, float depth, float from, float height)
    {
        const float Bay = 2, Out = 0.75f;                                          // a bay of the painted wall has a window in its middle
        var chamber = new MeshSketch();
        foreach (var (wide, away, turn) in new[] { (width, depth / 2, 0), (depth, width / 2, 90), (width, depth / 2, 180), (depth, width / 2, 270) })
        {
            var bays = Math.Max(2, (int)MathF.Round(wide / Bay));
            var (wall, bay, side) = (new MeshSketch(), wide / bays, new MeshSketch());
            for (var i = 0; i < bays; i++)
            {
                var x = (i - bays / 2f) * bay;
                wall.Quad(Spot(x, 0, 0), Spot(x + bay, Bay, 0), Spot(x + bay, Bay, 1), Spot(x, 0, 1));
            }
            side.Add(wall.Flat().Cover(StuffStrips.Surface).Paint(white));
            for (var i = 0; i <= bays; i++)
                side.Add(Bar(0.2f, 0.42f, 0.95f).Move((i - bays / 2f) * bay, from + height - 0.42f, away + 0.4f).Of(Stuff.Frieze));
            side.Add(Bar(0.24f, height, 0.24f).Move(wide / 2, from + height / 2, away).Of(Stuff.Lacquer))
                .Add(Bar(wide + 2 * Out, 0.16f, Out).Move(0, from + 0.5f, away + Out / 2).Of(Stuff.Wood))
                .Add(Bar(wide + 2 * Out, 0.1f, 0.1f).Move(0, from + 1.3f, away + Out - 0.06f).Of(Stuff.Lacquer))
                .Add(Bar(wide + 2 * Out, 0.07f, 0.07f).Move(0, from + 0.95f, away + Out - 0.06f).Of(Stuff.Lacquer));
            for (var i = 0; i <= bays; i++)
                side.Add(Bar(0.11f, 0.9f, 0.11f).Move((i - bays / 2f) * (bay + 2 * Out / bays), from + 0.92f, away + Out - 0.06f).Of(Stuff.Lacquer));
            chamber.Add(side.Turn(Vector3.UnitY, turn));

            Corner Spot(float x, float along, float up) =>
                new(new(x, from + up * height, away)) { TexCoord = StuffStrips.Spot(Stuff.Wall, along, up) };
        }
        return chamber;
    }

    /// <summary>A beam around 0 without the sides that nobody sees: its front, its top and its lower side.</summary>
    static MeshSketch Bar(float wide, float high, float deep)
    {
        var (x, y, z) = (wide / 2, high / 2, deep / 2);
        var bar = new MeshSketch().Quad(new Vector3(-x, -y, z), new(x, -y, z), new(x, y, z), new(-x, y, z))
            .Quad(new Vector3(-x, -y, -z), new(x, -y, -z), new(x, -y, z), new(-x, -y, z));
        if (wide >= 1) return bar.Quad(new Vector3(-x, y, z), new(x, y, z), new(x, y, -z), new(-x, y, -z)).Flat();
        return bar.Quad(new Vector3(x, -y, z), new(x, -y, -z), new(x, y, -z), new(x, y, z))
            .Quad(new Vector3(-x, -y, -z), new(-x, -y, z), new(-x, y, z), new(-x, y, -z)).Flat();
    }

    /// <summary>Metres of a watchtower's width at its foot.</summary>
    public const float WatchSize = 7.4f;

    /// <summary>A slender tower behind the rampart: stone up to a height, then storeys of wood.</summary>
    public static MeshSketch Watchtower(float stone, int storeys)
    {
        const float Edge = WatchSize / 2;
        var (top, tower) = (WatchSize - 2 * stone * Lean, Stone(WatchSize, WatchSize, stone, foot: 1, leansAside: true));
        tower.Add(MeshSketch.Box(top + 1.3f, 0.5f, top + 1.3f).Move(0, stone, 0).Of(Stuff.Plaster, dusk));
        foreach (var turn in new[] { 0f, 90, 180, 270 })
            tower.Add(Battlements(top + 0.7f).Move(0, stone + 0.1f, top / 2 + 0.3f).Turn(Vector3.UnitY, turn))
                .Add(MeshSketch.Box(0.5f, 1.5f, 0.3f).Move(0, stone - 3, Edge - (stone - 3) * Lean).Turn(Vector3.UnitY, turn)
                    .Of(Stuff.Plain, new(0.12f, 0.11f, 0.12f)));                // a slit for archers
        return tower.Add(Storeys(storeys, top - 0.5f, stone + 0.2f, narrower: 0.86f));
    }

    /// <summary>The castle's last refuge: five broad storeys on a foot of stone.</summary>
    public static MeshSketch Donjon() => Stone(21, 21, 8.6f, leansAside: true)
        .Add(House.Walls(17, 17, 8.4f, 4.4f)).Add(MeshSketch.Box(17.6f, 0.6f, 17.6f).Move(0, 12.6f, 0).Of(Stuff.Frieze))
        .Add(new Roof(22, 22, 2.4f, 10, 1.2f).Make().Move(0, 12.8f, 0))
        .Add(Storeys(4, 13.6f, 14.2f, narrower: 0.8f));

    /// <summary>Two piers with a gateway between them and a hall of two storeys above. The wings of the gate are not part of it.</summary>
    public static MeshSketch Gatehouse()
    {
        const float Pier = (GateWidth - GateOpening) / 2, Hall = GateWidth - 7, Deep = GateDepth - 6.4f;
        var gate = new MeshSketch();
        foreach (var side in new[] { -1, 1 })
        {
            gate.Add(Stone(Pier, GateDepth, Walk).Move(side * (GateOpening + Pier) / 2, 0, 0));
            gate.Add(MeshSketch.Box(0.5f, GateHeight, 0.7f).Move(side * (GateOpening / 2 - 0.2f), GateHeight / 2, -3.4f)
                .Of(Stuff.Wood));
        }
        var vault = Walk - GateHeight;
        gate.Add(MeshSketch.Box(GateOpening + 0.4f, vault, GateDepth - 1.2f).Move(0, GateHeight + vault / 2, 0)
            .Of(Stuff.Wood));
        foreach (var face in new[] { -1, 1 })
        {
            gate.Add(MeshSketch.Box(GateOpening + 0.4f, 0.6f, 0.5f)
                .Move(0, GateHeight + 0.3f, face * (GateDepth / 2 - 0.5f)).Of(Stuff.Frieze));
            gate.Add(House.Posts(-Hall / 2 - 1.3f, Hall / 2 + 1.3f, face * (Deep / 2 + 1.3f), 8, Walk - 0.05f, 3.9f,
                0.2f));
        }
        gate.Add(MeshSketch.Box(GateWidth - 1, 0.3f, GateDepth - 1).Move(0, Walk - 0.14f, 0).Of(Stuff.Plaster, pale));
        gate.Add(Battlements(GateWidth - 1.6f).Move(0, Walk, 0.9f - GateDepth / 2))
            .Add(Heraldry.Board(7.4f, 2.5f).Turn(Vector3.UnitX, 7).Move(0, Walk - 1.15f, GateDepth / 2 - 0.1f).Turn(Vector3.UnitY, 180));
        return gate
            .Add(House.Walls(Hall, Deep, Walk, 3.9f, tint: white))
            .Add(MeshSketch.Box(Hall + 3, 0.6f, Deep + 3).Move(0, Walk + 3.8f, 0).Of(Stuff.Frieze))
            .Add(new Roof(Hall + 6.4f, Deep + 6.4f, 2, Hall * 0.86f, 1).Make().Move(0, Walk + 4, 0))
            .Add(Chamber(Hall * 0.74f, Deep * 0.66f, Walk + 4.8f, 3.7f))
            .Add(MeshSketch.Box(Hall * 0.74f + 0.6f, 0.5f, Deep * 0.66f + 0.6f).Move(0, Walk + 8.3f, 0)
                .Of(Stuff.Frieze))
            .Add(new Roof(Hall * 0.74f + 4.4f, Deep * 0.66f + 4.6f, 3.6f, Hall * 0.46f, 1.1f).Make()
                .Move(0, Walk + 8.5f, 0));

    }

    /// <summary>A long cloth with a golden ring for a wall, seen from +z. Its upper end lies at 0.</summary>
    public static MeshSketch Hanging(Color cloth)
    {
        const float Wide = 2.2f, Long = 6.4f;
        var banner = new MeshSketch();
        for (var i = 0; i < 4; i++)
            banner.Quad(At(-Wide / 2, i + 1), At(Wide / 2, i + 1), At(Wide / 2, i), At(-Wide / 2, i));
        banner.Triangle(new(At(-Wide / 2, 4)), new(At(0, 4.5f)), new(At(Wide / 2, 4)));
        banner.Smooth(90).Of(Stuff.Cloth, cloth);
        foreach (var (outer, inner) in new[] { (0.80f, 0.64f), (0.34f, 0.01f) })
            banner.Add(MeshSketch.Loft([Circle(outer), Circle(inner)], startCap: false, endCap: false)
                .Turn(Vector3.UnitX, 90).Move(0, -Long * 0.42f, 0.16f).Of(Stuff.Plain, brass));
        return banner.Add(MeshSketch.Box(Wide + 0.5f, 0.14f, 0.14f).Of(Stuff.Wood));

        static Vector3[] Circle(float radius) => MeshSketch.Ring(default, radius, radius, 16);

        static Vector3 At(float x, float row) => new(x, -row * Long / 4.5f, 0.05f + 0.06f * MathF.Sin(row * 2.2f));
    }

    /// <summary>Stairs between two cheeks of stone: their foot lies at +z, their landing behind 0.</summary>
    public static MeshSketch Stairs(float width, float height, float length, int count, float landing)
    {
        var (flight, half) = (new MeshSketch(), width / 2 - 0.25f);
        for (var step = 0; step < count; step++)
        {
            var (top, bottom) = (height * (count - step) / count, height * (count - step - 1) / count);
            var (back, front) = (length * step / count, length * (step + 1) / count);
            flight.Quad(new Vector3(-half, top, front), new(half, top, front), new(half, top, back),
                new(-half, top, back));
            flight.Quad(new Vector3(-half, bottom, front), new(half, bottom, front), new(half, top, front),
                new(-half, top, front));
        }
        var stairs = flight.Flat().Of(Stuff.Plaster, new(0.95f, 0.94f, 0.90f));
        foreach (var side in new[] { -1, 1 })
            stairs.Add(Cheek(height, length, landing, 0.3f).Move(side * (width / 2 - 0.25f), 0, 0));
        return stairs.Add(MeshSketch.Box(width, 0.5f, landing).Move(0, height - 0.25f, -landing / 2)
            .Of(Stuff.Plaster, pale));
    }

    /// <summary>The wall beside stairs that run from z = length up to a height at 0, in courses.</summary>
    /// <param name="above">Metres by which the wall is higher than the stairs.</param>
    static MeshSketch Cheek(float height, float length, float landing, float above)
    {
        const float Half = 0.25f, Below = 1.5f;
        var (sides, top) = (new MeshSketch(), new MeshSketch());
        var (end, courses) = (height + above, Math.Max(1, (int)MathF.Round((height + above) / Course)));
        for (var course = -1; course < courses; course++)
        {
            var (from, to) = (course < 0 ? -Below : Height(course), Height(course + 1));
            var (low, high) = (Front(from), Front(to));
            sides.Add(new MeshSketch()
                .Quad(new Vector3(Half, from, low), new(Half, from, -landing), new(Half, to, -landing),
                    new(Half, to, high))
                .Quad(new Vector3(-Half, from, -landing), new(-Half, from, low), new(-Half, to, high),
                    new(-Half, to, -landing)).Flat().Of(Stuff.Masonry, pale));
            top.Quad(new Vector3(-Half, from, low), new(Half, from, low), new(Half, to, high), new(-Half, to, high));
        }
        top.Quad(new Vector3(-Half, end, 0), new(Half, end, 0), new(Half, end, -landing), new(-Half, end, -landing));
        return sides.Add(top.Flat().Of(Stuff.Plaster, pale));

        float Height(int course) => Ease.Mix(above, end, (float)course / courses);

        float Front(float y) => length * Math.Min(1 - (y - above) / height, 1);
    }

    /// <summary>A paved slope between low walls: up from +z to a height at 0.</summary>
    public static MeshSketch Ramp(float width, float height, float length)
    {
        const int Pieces = 7;
        var deck = new MeshSketch();
        for (var piece = 0; piece < Pieces; piece++)
        {
            var (low, high) = ((float)piece / Pieces, (piece + 1f) / Pieces);
            deck.Add(new MeshSketch().Quad(At(-1, low), At(1, low), At(1, high), At(-1, high)).Flat()
                .Of(Stuff.Masonry, pale));
        }
        foreach (var side in new[] { -1, 1 })
            deck.Add(Cheek(height, length, 0, 0.9f).Move(side * (width / 2 + 0.2f), 0, 0));
        return deck.Add(MeshSketch.Box(width, 0.5f, 4).Move(0, height - 0.24f, -2).Of(Stuff.Masonry, pale));

        Vector3 At(int side, float up) => new(side * width / 2, height * up, length * (1 - up));
    }

    /// <summary>The front of a terrace along x, with a balustrade on top.</summary>
    public static MeshSketch Terrace(float length, float height)
    {
        var terrace = Stone(length + 0.04f, 1.7f, height, foot: 1).Add(
            MeshSketch.Box(length, 0.2f, 0.42f).Move(0, height + 0.95f, 0).Of(Stuff.Plaster, pale));
        var posts = (int)(length / 1.9f);
        for (var i = 0; i <= posts; i++)
            terrace.Add(MeshSketch.Box(0.3f, 1.15f, 0.3f)
                .Move(((float)i / posts - 0.5f) * (length - 0.4f), height + 0.57f, 0)
                .Of(Stuff.Plaster, pale));
        return terrace.Add(MeshSketch.Box(length, 0.5f, 0.14f).Move(0, height + 0.45f, 0).Of(Stuff.Plaster, dusk));
    }

    /// <summary>A fence of beams along x, too high to climb.</summary>
    public static MeshSketch Bars(float length)
    {
        const float High = 4.6f;
        var bars = MeshSketch.Box(length, 1, 0.7f).Move(0, 0, 0).Of(Stuff.Masonry, dusk);
        foreach (var y in new[] { 1.5f, High - 0.6f })
            bars.Add(MeshSketch.Box(length, 0.24f, 0.3f).Move(0, y, 0).Of(Stuff.Wood));
        for (var i = 0; i < 13; i++)
            bars.Add(MeshSketch.Lathe([new(0.1f, 0.4f), new(0.1f, High), new(0, High + 0.35f)], 4)
                .Move(((i + 0.5f) / 13 - 0.5f) * length, 0, 0).Of(Stuff.Wood, dark));
        return bars;
    }

    public static MeshSketch PrisonPost() => MeshSketch.Box(1.4f, 6.4f, 1.4f).Move(0, 2.2f, 0).Of(Stuff.Masonry, dusk)
        .Add(new Roof(2.4f, 2.4f, 0.9f, 0, 0.25f).Make().Move(0, 5.4f, 0));
}
