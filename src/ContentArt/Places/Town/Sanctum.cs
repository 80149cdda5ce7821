/*
 * Builds the meshes of a tall round hall from simple solids: bays of wall, a wall with a round
 * window, a gate, and bowls of fire on chains. Round gives the places and the width for bays in a
 * ring, and Bay builds one of them with its floor at y = 0. The builders join pieces from Slab,
 * Courses, Sides, Arch and Frame, then tint them with Paint and Dusk. Add, Turn and Paint change
 * the sketch they are called on, so the order of calls decides which pieces a turn or tint
 * reaches.
 */
using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>The parts of halls for giants: walls with galleries, portals, windows, fires on chains. Their front is +z.</summary>
static class Sanctum
{
    /// <summary>
    /// Course is the height of one row of masonry, Gallery the height of the gallery's floor, and
    /// Loggia the room above it. With the gap of 2 in Sill, the panes reach from 10.6 + 5.6 + 2 =
    /// 18.2 up to 28.2, whatever height Bay is given.
    /// </summary>
    const float Course = 2.4f, Gallery = 10.6f, Loggia = 5.6f, PaneWidth = 2.6f, PaneHeight = 10;

    /// <summary>Metres of the height at which the windows under the vault begin.</summary>
    public const float Sill = Gallery + Loggia + 2;

    /// <summary>Metres from the middle of a bay to its windows.</summary>
    static readonly float[] windows = [-2.7f, 2.7f];

    /// <summary>Metres of the height from which banners hang.</summary>
    public const float Rail = Gallery + 0.2f;

    static readonly Color stone = new(0.92f, 0.90f, 0.86f), shade = new(0.16f, 0.15f, 0.18f), iron = new(0.24f, 0.23f, 0.25f),
        brass = new(0.80f, 0.62f, 0.32f);

    /// <summary>The places of bays in a ring, on both sides between two portals that face each other, and the width of each.</summary>
    public static (float Width, IEnumerable<(Vector2 At, float Yaw)> Places) Round(float radius, int bays)
    {
        // Half the angle that a portal takes from the ring. The radius must be at least GateWidth
        // / 2 - 0.3, or Asin gives NaN and all places with it.
        var gate = MathF.Asin((Landmark.GateWidth / 2 - 0.3f) / radius);
        // What the two half portals leave of a half circle is shared among the bays of that side,
        // so bays counts one side and Places yields twice as many.
        var turn = (MathF.PI - 2 * gate) / bays;
        // A bay is as wide as the chord under its angle, plus 0.1 so that neighbours overlap. With
        // a radius of 20 and a turn of 0.343, that is 40 * sin(0.1715) + 0.1 = 6.9.
        return (2 * radius * MathF.Sin(turn / 2) + 0.1f, Places());

        IEnumerable<(Vector2, float)> Places()
        {
            foreach (var side in new[] { 0, MathF.PI })
                for (var bay = 0; bay < bays; bay++)
                {
                    // A straight bay touches the ring only with its ends, so its middle lies
                    // nearer to the centre, by the factor cos(turn / 2): 19.7 for a radius of 20
                    // and a turn of 0.343.
                    var (angle, away) = (side + gate + (bay + 0.5f) * turn, radius * MathF.Cos(turn / 2));
                    // At holds x and z. An angle of 0 points along +z, and the added 180 degrees
                    // turn the bay's front, which is +z, back to the centre.
                    yield return (new Vector2(MathF.Sin(angle), MathF.Cos(angle)) * away, angle * 180 / MathF.PI + 180);
                }
        }
    }

    /// <summary>One bay of a wall: a niche below, a gallery behind pillars above it, and two tall windows under the vault.</summary>
    /// <param name="light">The light in the niche and behind the gallery.</param>
    /// <param name="day">The light through the glass.</param>
    public static MeshSketch Bay(float width, float height, Color light, Color day)
    {
        // The masonry stands at z = 0 and begins at -1, below the floor. The niche and the
        // gallery's back lie 0.04 and 0.05 before it, so that they cover the wall instead of
        // sharing its plane.
        var bay = Courses(width, -1, height, 0)
            .Add(Arch(4.6f, 7.4f, 0.3f).Move(0, 0, 0.04f)
                .Paint(corner => Color.Lerp(light, shade, Ease.Step(0, 5.5f, corner.Position.Y)) * new Color(0.62f, 0.62f, 0.62f)))
            .Add(Frame(4.6f, 7.4f, 0.34f))
            .Add(Slab(width + 0.2f, 0.7f, 2.6f, Gallery, 1.2f)).Add(Slab(width + 0.2f, 0.4f, 1.9f, Gallery - 0.5f, 0.9f))
            .Add(new MeshSketch().Quad(new Vector3(-width / 2, Gallery + 0.3f, 0.05f), new(width / 2, Gallery + 0.3f, 0.05f),
                new(width / 2, Gallery + Loggia, 0.05f), new(-width / 2, Gallery + Loggia, 0.05f)).Smooth(30).Of(Stuff.Plain)
                .Paint(corner => Color.Lerp(light, shade, Ease.Step(Gallery - 2, Gallery + 4, corner.Position.Y)) * new Color(0.5f, 0.5f, 0.5f)))
            .Add(Slab(width + 0.2f, 0.16f, 0.24f, Gallery + 1.5f, 2.2f)).Add(Slab(width + 0.2f, 0.9f, 2.6f, Gallery + Loggia, 1.2f));
        for (var post = 0; post < 4; post++)
        {
            // Posts stand in the middle of quarters of the width, and balusters width / 8 further
            // on. A bay 8 wide has posts at -3, -1, 1 and 3 and balusters at -2, 0, 2 and 4, so
            // the last baluster stands on the joint and the left edge has none.
            var x = ((post + 0.5f) / 4 - 0.5f) * width;
            bay.Add(MeshSketch.Cylinder(0.3f, Loggia - 0.3f, 7).Move(x, Gallery + 0.3f, 1.9f).Of(Stuff.Plaster, stone));
            bay.Add(MeshSketch.Lathe([new(0.13f, 0), new(0.2f, 0.4f), new(0.1f, 0.8f), new(0.13f, 1.1f)], 6)
                .Move(x + width / 8, Gallery + 0.35f, 2.2f).Of(Stuff.Plaster, stone));
        }
        foreach (var x in windows)
            bay.Add(Arch(PaneWidth, PaneHeight, 0.3f).Move(x, Sill, 0.04f).Paint(shade)).Add(Frame(PaneWidth, PaneHeight, 0.2f).Move(x, Sill, 0));
        // Only the left edge gets a pier, so that bays in a row don't double it at their joints.
        // It is stacked from pieces two courses high, the last one cut at the wall's height.
        for (var from = -1f; from < height; from += Course * 2)
            bay.Add(Sides(1.7f, 1.5f, from, Math.Min(from + Course * 2, height)).Move(-width / 2, 0, 0.4f));
        // The back is built at z = 1 and turned to z = -1, facing away from the hall. Dusk
        // multiplies the colours that are there by then, so it has to follow the pieces it shall
        // darken.
        Dusk(bay.Add(Courses(width, -1, height, 1).Turn(Vector3.UnitY, 180)), 5, height);
        var fire = Color.Lerp(Color.White, light * new Color(1.4f, 1.4f, 1.4f), 0.75f);
        // Firelight tints everything added so far, strongest at the floor and gone at a height of
        // 13. It multiplies, so it keeps the fading in the niche and the gallery.
        bay.Paint(corner => corner.Color * Color.Lerp(fire, Color.White, Ease.Step(0, 13, corner.Position.Y)));
        // The glass comes after both tints, so that neither Dusk nor the fire dims it. It lies
        // 0.03 before the dark arch, and the two seeds give the two windows of a bay different
        // patterns.
        foreach (var x in windows) bay.Add(Glass(day, seed: x > 0 ? 3 : 8).Move(x, Sill, 0.07f));
        return bay;
    }

    static MeshSketch Glass(Color light, int seed)
    {
        const int Rows = 9, Columns = 3;
        const float Lead = 0.07f;
        var (glass, chance) = (new MeshSketch(), new Random(seed));
        for (var row = 0; row < Rows; row++)
            for (var column = 0; column < Columns; column++)
            {
                // Rows share the height from 0.4 to 9.9, about 1.06 each. Lead is taken off the
                // foot of each pane, and the dark arch behind shows through the gap as a bar.
                var (low, high) = (Ease.Mix(0.4f, PaneHeight - 0.1f, (float)row / Rows) + Lead, Ease.Mix(0.4f, PaneHeight - 0.1f, (row + 1f) / Rows));
                // Panes grow brighter towards the top, with some chance in each: the lowest row
                // mixes 0.10 to 0.55 of the bright colour, the highest 0.50 to 0.95.
                var tone = Color.Lerp(light * new Color(0.26f, 0.22f, 0.34f),
                    Color.Lerp(light, Color.White, 0.12f) * new Color(0.84f, 0.84f, 0.84f), 0.10f + 0.45f * row / Rows + 0.45f * chance.NextSingle());
                glass.Add(new MeshSketch()
                    .Quad(Spot(column, low, Lead), Spot(column + 1, low, -Lead), Spot(column + 1, high, -Lead), Spot(column, high, Lead))
                    .Smooth(30).Of(Stuff.Plain, tone));
            }
        return glass.Cover(Grotto.Shining);

        // Columns divide the arch's width at that very height, so panes narrow with the curve. The
        // insets of two neighbours leave a gap of 0.035 + 0.035 = 0.07 between them.
        Vector3 Spot(int column, float y, float inset) =>
            new((column * 2f / Columns - 1) * HalfOf(PaneWidth, PaneHeight, y) * 0.94f + inset / 2, y, 0);
    }

    /// <summary>The wall above a portal with a round, glowing window. It is seen from both sides.</summary>
    public static MeshSketch WindowWall(float width, float from, float height, Color glass, float radius = 6.4f)
    {
        // The wheel lies 0.05 before the wall and spans from + 3 to from + 2 * radius + 3. The two
        // ledges, at from + 0.4 and from + 2 * radius + 5, thus stay clear of it.
        var window = Window(radius, glass).Move(0, from + radius + 3, 1.3f);
        var half = Courses(width, from, height, 1.25f).Add(Slab(width, 0.8f, 0.9f, from + 0.4f, 1.5f))
            .Add(Slab(width, 0.8f, 0.9f, from + 2 * radius + 5, 1.5f)).Add(window);
        // The second side is a copy, since Turn would otherwise turn the first side too. Dusk
        // comes last and darkens both alike, the glass included.
        return Dusk(half.Add(half.Copy().Turn(Vector3.UnitY, 180)), 16, height);
    }

    /// <summary>A wheel of stone with glass between its spokes.</summary>
    static MeshSketch Window(float radius, Color glass)
    {
        const int Spokes = 12;
        var wheel = MeshSketch.Cap([.. MeshSketch.Ring(default, radius, radius, 36)]).Turn(Vector3.UnitX, 90).Of(Stuff.Plain)
            .Cover(Grotto.Shining).Paint(corner =>
        {
            var away = new Vector2(corner.Position.X, corner.Position.Y).Length() / radius;
            return Color.Lerp(Color.Lerp(glass, Color.White, 0.8f), glass, away);
        });
        // The rim, a middle hoop and an inner one. The spokes below are 0.74 of the radius long
        // around 0.63, so they reach from the inner hoop at 0.26 to the rim.
        foreach (var (at, thick) in new[] { (radius, 0.62f), (radius * 0.62f, 0.24f), (radius * 0.26f, 0.26f) }) wheel.Add(Hoop(at, thick));
        for (var spoke = 0; spoke < Spokes; spoke++)
        {
            wheel.Add(MeshSketch.Box(0.26f, radius * 0.74f, 0.3f).Move(0, radius * 0.63f, 0.12f)
                .Turn(Vector3.UnitZ, spoke * 360f / Spokes).Of(Stuff.Plain, shade));
            // Small hoops sit halfway between spokes and cover 0.67 to 0.93 of the radius, which
            // just fits between the middle hoop at 0.62 and the rim.
            wheel.Add(Hoop(radius * 0.13f, 0.14f).Move(0, radius * 0.80f, 0).Turn(Vector3.UnitZ, (spoke + 0.5f) * 360f / Spokes));
        }
        return wheel;

        static MeshSketch Hoop(float radius, float thick)
        {
            // The last point repeats the first, 37 points for 36 steps, so that the tube closes
            // and needs no ends. Hoops of a radius up to 2 make do with 10 steps.
            Vector3[] way = [.. Enumerable.Range(0, radius > 2 ? 37 : 11).Select(i => MathF.SinCos(i * MathF.Tau / (radius > 2 ? 36 : 10)))
                .Select(turn => new Vector3(turn.Sin, turn.Cos, 0) * radius)];
            return MeshSketch.Tube(way, _ => new(thick, thick), 4, up: Vector3.UnitZ, hasEnds: false)
                .Of(Stuff.Plain, thick > 0.5f ? stone * new Color(0.6f, 0.6f, 0.6f) : shade);
        }
    }

    /// <summary>A gate without doors between two piers, as wide and deep as a town's.</summary>
    public static MeshSketch Portal(float height)
    {
        const float Opening = Landmark.GateOpening, Pier = (Landmark.GateWidth - Opening) / 2, Deep = 7;
        // The lintel fills the space from 6.2 up to the given height, so height must be greater
        // than 6.2. For 14 it is 7.8 high around 10.1. It is 0.8 wider than the opening on each
        // side and so rests in the piers.
        var portal = Slab(Opening + 1.6f, height - 6.2f, Deep + 0.6f, (height + 6.2f) / 2, 0)
            .Add(Slab(Landmark.GateWidth + 1, 0.8f, Deep + 1.4f, height, 0));
        foreach (var side in new[] { -1, 1 })
        {
            for (var from = -1f; from < height - 0.5f; from += Course)
                portal.Add(Sides(Pier, Deep, from, Math.Min(from + Course, height)).Move(side * (Opening + Pier) / 2, 0, 0));
            foreach (var face in new[] { -1, 1 })
            {
                portal.Add(MeshSketch.Lathe([new(0.95f, -0.5f), new(0.95f, 0.7f), new(0.66f, 1), new(0.6f, height - 1.6f),
                    new(0.95f, height - 0.9f), new(0.95f, height - 0.3f)], 10)
                    .Move(side * (Opening / 2 + 1.1f), 0, face * (Deep / 2 + 0.5f)).Of(Stuff.Plaster, stone));
                portal.Add(MeshSketch.Lathe([new(0.7f, height * 0.55f), new(0.7f, height * 0.55f + 0.5f)], 10)
                    .Move(side * (Opening / 2 + 1.1f), 0, face * (Deep / 2 + 0.5f)).Of(Stuff.Plain, brass));
            }
        }
        return portal;
    }

    /// <summary>
    /// A bowl of embers around the origin, held by three thin chains that meet above it. One thick
    /// chain goes on from 3.5 up to the height given, measured from the bowl; up to about 4.2 that
    /// is too short for a single link.
    /// </summary>
    public static MeshSketch HangingFire(float chain)
    {
        var bowl = MeshSketch.Lathe([new(0.15f, -0.55f), new(0.85f, -0.25f), new(1.25f, 0.2f), new(1.35f, 0.42f), new(1.15f, 0.36f)], 12)
            .Of(Stuff.Plain, iron)
            .Add(MeshSketch.Lathe([new(1.30f, 0.16f), new(1.40f, 0.30f)], 12).Of(Stuff.Plain, brass))
            .Add(MeshSketch.Sphere(1.08f, 9, 4).Scale(1, 0.32f, 1).Move(0, 0.34f, 0).Of(Stuff.Plain, new(1.4f, 0.8f, 0.4f)).Cover(Grotto.Shining));
        for (var side = 0; side < 3; side++)
            bowl.Add(Chain(new(1.3f, 0.35f, 0), new(0, 3.6f, 0), 0.16f).Turn(Vector3.UnitY, side * 120));
        return bowl.Add(Chain(new(0, 3.5f, 0), new(0, chain, 0), 0.26f));
    }

    /// <summary>
    /// Links are laid upwards from 0, then turned towards the goal and moved to the start. An
    /// upright chain gets no turn, because the cross product has no length there, so its lower end
    /// must be given first.
    /// </summary>
    public static MeshSketch Chain(Vector3 from, Vector3 to, float size)
    {
        var (chain, length) = (new MeshSketch(), Vector3.Distance(from, to));
        // Rounding down stretches the links to fill the length, and the factor 1.25 lets them
        // overlap. A length of 3.5 at size 0.16 gives 7 links, one per 0.5 metres, each 0.625
        // long. Below three sizes there are none.
        var count = (int)(length / (size * 3));
        for (var link = 0; link < count; link++)
            chain.Add(MeshSketch.Box(size * 1.5f, length / count * 1.25f, size * 0.45f).Turn(Vector3.UnitY, link % 2 * 90)
                .Move(0, (link + 0.5f) * length / count, 0));
        var way = (to - from) / length;
        var axis = Vector3.Cross(Vector3.UnitY, way);
        if (axis.Length() > 1e-3f) chain.Turn(axis, MathF.Acos(way.Y) * 180 / MathF.PI);
        return chain.Move(from).Of(Stuff.Plain, iron);
    }

    static MeshSketch Slab(float width, float height, float depth, float y, float z) =>
        MeshSketch.Box(width, height, depth).Move(0, y, z).Of(Stuff.Plaster, stone);

    /// <summary>The front side of hewn courses.</summary>
    static MeshSketch Courses(float width, float from, float to, float z)
    {
        var wall = new MeshSketch();
        // Stops when less than 0.1 is left, which avoids a sliver as the last course. From -1 to
        // 14 there are seven courses, the last from 13.4 to 14.
        for (; from < to - 0.1f; from += Course)
        {
            var next = Math.Min(from + Course, to);
            wall.Add(new MeshSketch()
                .Quad(new Vector3(-width / 2, from, z), new(width / 2, from, z), new(width / 2, next, z), new(-width / 2, next, z))
                .Smooth(30).Of(Stuff.Masonry));
        }
        return wall;
    }

    /// <summary>The four sides of a pillar.</summary>
    static MeshSketch Sides(float width, float depth, float from, float to)
    {
        Vector3[] Ring(float y) =>
            [new(-width / 2, y, depth / 2), new(width / 2, y, depth / 2), new(width / 2, y, -depth / 2), new(-width / 2, y, -depth / 2)];
        return MeshSketch.Loft([Ring(from), Ring(to)], startCap: false, endCap: false).Of(Stuff.Masonry, stone);
    }

    /// <summary>
    /// Runs from the left foot to the right one, then over the curve from right to left in nine
    /// points. Frame relies on this order: it moves the left foot to the end, so that its tube goes
    /// up and over but not across the floor.
    /// </summary>
    static Vector2[] Outline(float width, float height) =>
        [new(-width / 2, 0), new(width / 2, 0), .. Enumerable.Range(0, 9).Select(i => MathF.SinCos(i * MathF.PI / 8))
            .Select(turn => new Vector2(turn.Cos * width / 2, height - width / 2 + turn.Sin * width / 2 * 1.2f))];

    /// <summary>The wall behind an arch, in rows from its foot up, so that light can fade on it.</summary>
    static MeshSketch Arch(float width, float height, float low)
    {
        var arch = new MeshSketch();
        const int Rows = 6;
        for (var row = 0; row < Rows; row++)
        {
            var (from, to) = (low + (height - low) * row / Rows, low + (height - low) * (row + 1) / Rows);
            arch.Quad(new Vector3(-Half(from), from, 0), new(Half(from), from, 0), new(Half(to), to, 0), new(-Half(to), to, 0));
        }
        return arch.Smooth(30).Of(Stuff.Plain);

        float Half(float y) => HalfOf(width, height, y);
    }

    /// <summary>Metres by which an arch opens to both sides at a height.</summary>
    static float HalfOf(float width, float height, float y)
    {
        // Below height - 0.6 * width the sides are upright, above that they follow an ellipse.
        // With 4.6 by 7.4 the curve starts at 4.64, and at 6.02 round is 0.5 and the half width
        // 2.3 * 0.866 = 1.99. The lower limit keeps the root from NaN and leaves the tip 0.02 of
        // the half width.
        var round = Math.Clamp((y - height + width * 0.6f) / (width * 0.6f), 0, 1);
        return width / 2 * MathF.Sqrt(Math.Max(1 - round * round, 0.0004f));
    }

    static MeshSketch Frame(float width, float height, float thick) =>
        MeshSketch.Tube([.. Outline(width, height).Skip(1).Append(new(-width / 2, 0)).Select(static point => new Vector3(point, 0.1f))],
        _ => new(thick, thick), 4, up: Vector3.UnitZ).Of(Stuff.Plaster, stone);

    /// <summary>Paints the light of low fires, which fades higher up.</summary>
    static MeshSketch Dusk(MeshSketch sketch, float from, float height) => sketch.Paint(corner =>
    {
        // Full brightness up to the first height, half of it at the second.
        var left = 1 - 0.5f * Ease.Step(from, height, corner.Position.Y);
        return corner.Color * new Color(left, left, left);
    });
}
