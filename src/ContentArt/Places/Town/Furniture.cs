/*
 * Builds small props for streets, gardens and training grounds, from lanterns and jars to a boat
 * and a drum. The methods don't depend on each other except through Jar, which Goods uses here,
 * and they share only a few colours. They return a new sketch, made by lathing outlines, placing
 * boxes and spheres, and giving a stuff to what has been joined so far. For that reason the order
 * of Of, Add, Turn and Move matters: a call reaches what is already in the sketch and leaves later
 * parts alone.
 */
using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>Smaller things for streets and gardens. Their front is +z.</summary>
static class Furniture
{
    /// <summary>
    /// Values above 1 brighten the stuff they are laid on, as glow does for the paper of a lamp.
    /// </summary>
    static readonly Color
        stone = new(0.66f, 0.66f, 0.63f), brass = new(0.69f, 0.55f, 0.30f), glow = new(1.25f, 0.92f, 0.62f),
        pale = new(1.25f, 1.15f, 1.02f), straw = new(0.80f, 0.68f, 0.45f);

    /// <summary>A paper lantern that hangs from a post.</summary>
    public static MeshSketch Lantern() => MeshSketch.Box(0.36f, 0.5f, 0.36f).Move(0, 0, 0).Of(Stuff.Masonry)
        .Add(MeshSketch.Box(0.14f, 3.3f, 0.14f).Move(0, 1.65f, 0).Of(Stuff.Lacquer))
        .Add(MeshSketch.Box(0.1f, 0.1f, 1).Move(0, 3.2f, 0.35f).Of(Stuff.Lacquer))
        .Add(MeshSketch.Lathe([new(0.72f, 3.30f), new(0.66f, 3.36f), new(0.25f, 3.5f), new(0, 3.66f)], 4)
            .Turn(Vector3.UnitY, 45).Move(0, 0, 0.35f).Flat().Of(Stuff.Tiles))
        .Add(MeshSketch.Lathe([new(0.10f, 0), new(0.24f, 0.12f), new(0.27f, 0.28f), new(0.24f, 0.44f),
            new(0.10f, 0.56f)], 6).Move(0, 2.5f, 0.65f).Of(Stuff.Cloth, glow))
        .Add(MeshSketch.Cylinder(0.11f, 0.06f, 6).Move(0, 3.05f, 0.65f).Of(Stuff.Wood))
        .Add(MeshSketch.Cylinder(0.11f, 0.06f, 6).Move(0, 2.46f, 0.65f).Of(Stuff.Wood));

    /// <summary>
    /// The light is a box from 1.16 to 1.50. It stands exactly on the foot's top and reaches 0.02
    /// into the roof, which begins at 1.48, so a change of one outline has to be followed by the
    /// others.
    /// </summary>
    public static MeshSketch StoneLantern()
    {
        Vector2[] foot =
        [
            new(0.42f, -0.3f), new(0.40f, 0.16f), new(0.16f, 0.26f), new(0.14f, 0.95f), new(0.34f, 1.08f),
            new(0.34f, 1.16f),
        ];
        Vector2[] roof =
        [
            new(0.56f, 1.48f), new(0.50f, 1.58f), new(0.12f, 1.84f), new(0.10f, 1.92f), new(0.13f, 2.02f),
            new(0, 2.14f),
        ];
        return MeshSketch.Lathe(foot, 6).Add(MeshSketch.Lathe(roof, 6)).Flat().Of(Stuff.Plaster, stone)
            .Add(MeshSketch.Box(0.34f, 0.34f, 0.34f).Move(0, 1.33f, 0).Of(Stuff.Cloth, glow));
    }

    public static MeshSketch Lion()
    {
        // The plinth's top is at 0.3 + 0.7 = 1, the height from which the lion is built.
        var lion = MeshSketch.Box(1.1f, 1.4f, 1.7f, 0.06f).Move(0, 0.3f, 0).Of(Stuff.Masonry);
        // Part counts y from the plinth's top and adds the 1 itself, while the mane and the
        // forelegs below are given in heights from the ground. It scales before it moves, since
        // the other order would stretch the offset too.
        MeshSketch Part(float radius, float x, float y, float z, float wide = 1, float high = 1, float deep = 1) =>
            MeshSketch.Sphere(radius, 7, 4).Scale(wide, high, deep).Move(x, y + 1, z);
        var body = Part(0.42f, 0, 0.42f, -0.3f, 1, 1, 1.15f).Add(Part(0.36f, 0, 0.75f, 0.05f, 1, 1.35f, 0.9f))
            .Add(Part(0.36f, 0, 1.35f, 0.22f, 1.1f, 1, 0.95f)).Add(Part(0.20f, 0, 1.26f, 0.55f, 1.15f, 0.8f, 1))
            .Add(Part(0.16f, 0, 0.65f, -0.78f, 0.8f, 1.9f, 0.8f));
        for (var curl = 0; curl < 9; curl++)                                     // the mane
        {
            var (sin, cos) = MathF.SinCos(curl * MathF.Tau / 9);
            // Nine curls, 40 degrees apart, circle the head, whose centre is at 1 + 1.35 = 2.35.
            // At z 0.12 they sit 0.1 behind that centre and leave the face free.
            body.Add(MeshSketch.Sphere(0.15f, 4, 3).Move(sin * 0.38f, 2.36f + cos * 0.36f, 0.12f));
        }
        foreach (var side in new[] { -1, 1 })
        {
            var x = side * 0.24f;
            body.Add(MeshSketch.Tube([new(x, 1.8f, 0.2f), new(x, 1.35f, 0.42f), new(x, 1.02f, 0.46f)], 0.12f, 5))
                .Add(Part(0.16f, x, 0.1f, 0.56f, 1, 0.7f, 1.2f))
                .Add(Part(0.20f, side * 0.34f, 0.12f, 0.1f, 0.9f, 0.8f, 1.6f))
                .Add(Part(0.05f, side * 0.14f, 1.45f, 0.56f));
        }
        // The body is kept in a sketch of its own until here, so that one call gives it plaster
        // and the plinth keeps its masonry.
        return lion.Add(body.Of(Stuff.Plaster, stone));
    }

    /// <summary>Boxes and jars in front of a shop.</summary>
    public static MeshSketch Goods() =>
        MeshSketch.Box(0.8f, 0.7f, 0.8f).Move(0, 0.3f, 0)
        .Add(MeshSketch.Box(0.6f, 0.5f, 0.6f).Turn(Vector3.UnitY, 22).Move(0.05f, 0.9f, 0)).Of(Stuff.Wood, pale)
        .Add(Jar(0.42f).Move(0.95f, 0, 0.15f)).Add(Jar(0.34f).Move(0.75f, 0, 0.9f))
        .Add(Jar(0.38f).Move(-0.8f, 0, 0.5f));

    /// <summary>
    /// The outline is drawn for size 1, about 2.15 high and 0.95 in radius, and then scaled, so
    /// size is not the height: 0.42 gives a jar 0.9 high. Its foot starts at -0.12 times the size
    /// and sinks a little into whatever it stands on. The last point turns inwards and down to form
    /// the lip.
    /// </summary>
    public static MeshSketch Jar(float size)
    {
        Vector2[] side =
            [new(0.5f, -0.12f), new(0.95f, 0.9f), new(0.85f, 1.6f), new(0.45f, 2), new(0.55f, 2.15f), new(0.4f, 2.05f)];
        return MeshSketch.Lathe(side, 8).Smooth(60).Scale(size).Of(Craft.Glaze);
    }

    /// <summary>A pole with a short yard, from which a long cloth can hang.</summary>
    public static MeshSketch BannerPole() => MeshSketch.Box(0.11f, 6.9f, 0.11f).Move(0, 2.95f, 0).Of(Stuff.Wood)
        .Add(MeshSketch.Box(1.15f, 0.07f, 0.07f).Move(0.5f, 5.9f, 0).Of(Stuff.Wood))
        .Add(MeshSketch.Lathe([new(0.09f, 6.35f), new(0.05f, 6.5f), new(0.09f, 6.6f), new(0, 6.95f)], 5).Of(Stuff.Plain, brass));

    /// <summary>A round bed of stone for the tree in the middle of a square.</summary>
    public static MeshSketch TreeBed(float radius)
    {
        // The rim is 0.52 wide, of which 0.4 lies inside the radius, so the radius must be greater
        // than 0.4 to leave room for earth.
        var (inner, outer) = (radius - 0.4f, radius + 0.12f);
        Vector2[] rim =
        [
            new(radius, -0.5f), new(radius, 0.55f), new(outer, 0.55f), new(outer, 0.68f), new(inner, 0.68f),
            new(inner, 0.45f),
        ];
        // The earth reaches 0.05 into the wall and lies at 0.5, above the wall's inner end at
        // 0.45, so its edge is hidden.
        var earth = MeshSketch.Cap(MeshSketch.Ring(new(0, 0.5f, 0), inner + 0.05f, inner + 0.05f, 16));
        return MeshSketch.Lathe(rim, 16).Flat().Of(Stuff.Masonry).Add(earth.Of(Stuff.Plain, new(0.42f, 0.44f, 0.32f)));
    }

    public static MeshSketch Censer()
    {
        Vector2[] bowl =
        [
            new(0.5f, 0.75f), new(0.85f, 1), new(0.92f, 1.4f), new(0.78f, 1.65f), new(0.95f, 1.75f), new(0.95f, 1.85f),
            new(0.7f, 1.8f), new(0.6f, 1.55f),
        ];
        var censer = MeshSketch.Lathe(bowl, 12);
        // A leg is modelled along x and then turned about the vertical axis through the bowl's
        // middle, which spreads the three evenly. Its upper end lies inside the bowl and hides the
        // joint.
        for (var leg = 0; leg < 3; leg++)
            censer.Add(MeshSketch.Tube([new(0.75f, -0.1f, 0), new(0.62f, 0.5f, 0), new(0.5f, 1, 0)], 0.13f, 5)
                .Turn(Vector3.UnitY, leg * 120));
        return censer.Of(Stuff.Plain, new(0.46f, 0.40f, 0.28f));
    }

    public static MeshSketch Boat()
    {
        // The outline goes down and up along the outside from left to right, then back along the
        // inside, so the loft makes a hull with thickness and an open top.
        Vector2[] frame =
        [
            new(-1, 0.45f), new(-0.7f, -0.1f), new(0.7f, -0.1f), new(1, 0.45f),
            new(0.85f, 0.42f), new(0.6f, 0.08f), new(-0.6f, 0.08f), new(-0.85f, 0.42f),
        ];
        // Only x is scaled. The planks keep their height towards the ends, where the hull narrows
        // from 0.78 to 0.2 and is lifted by up to 0.5.
        Vector3[] Cut(float z, float half, float lift) =>
            [.. frame.Select(point => new Vector3(point.X * half, point.Y + lift, z))];
        // The roof is an open sheet, and isClosed: false keeps the loft from joining the arch's
        // two feet with a floor.
        var roof = MeshSketch.Loft([Arch(-0.8f), Arch(0.9f)], startCap: false, endCap: false, isClosed: false)
            .Of(Stuff.Wood, new(1.5f, 1.35f, 1.05f)).Line();
        var hull = MeshSketch.Loft([Cut(-2.7f, 0.25f, 0.45f), Cut(-1.8f, 0.62f, 0.12f), Cut(0, 0.78f, 0),
            Cut(1.8f, 0.62f, 0.1f), Cut(2.9f, 0.2f, 0.5f)]);
        return hull.Of(Stuff.Wood).Add(roof);

        static Vector3[] Arch(float z) => [.. Enumerable.Range(0, 7).Select(i =>
        {
            // Seven points, 30 degrees apart, run from the right foot at y 0.4 over the top at
            // 1.35 to the left foot. The feet end just below the hull's edge, which is at 0.45 in
            // the middle.
            var (sin, cos) = MathF.SinCos(i * MathF.PI / 6);
            return new Vector3(cos * 0.72f, 0.4f + sin * 0.95f, z);
        })];
    }

    /// <summary>A low platform of planks to fight on, half a step high.</summary>
    public static MeshSketch Stage(float size) => MeshSketch.Box(size, 0.85f, size).Move(0, -0.05f, 0).Of(Stuff.Masonry)
        .Add(MeshSketch.Box(size + 0.4f, 0.1f, size + 0.4f).Move(0, 0.40f, 0).Of(Stuff.Wood, pale))
        .Add(MeshSketch.Lathe([new(size * 0.36f, 0.452f), new(size * 0.345f, 0.458f)], 28).Of(Stuff.Lacquer));

    public static MeshSketch Drum()
    {
        Vector2[] belly = [new(0.72f, -0.55f), new(0.86f, -0.25f), new(0.88f, 0), new(0.86f, 0.25f), new(0.72f, 0.55f)];
        // The drum is modelled upright, round the y axis, as the lathe works.
        var drum = MeshSketch.Lathe(belly, 20).Of(Stuff.Lacquer);
        // One skin is made for the top, and a half turn about x brings its twin to the bottom. At
        // 0.76 it is wider than the belly's end of 0.72 and covers that edge.
        foreach (var face in new[] { 0, 180 })
            drum.Add(MeshSketch.Lathe([new(0.76f, 0.50f), new(0.73f, 0.56f), new(0, 0.56f)], 18).Smooth(30).Of(Craft.Skin).Turn(Vector3.UnitX, face));
        // This lays the drum down so that its skins face along z. It must happen before the stand
        // is added, or the stand would be turned over as well.
        drum.Turn(Vector3.UnitX, 90).Move(0, 1.45f, 0);
        // The uprights begin at x 0.88, the belly's greatest radius, so they touch the drum
        // without cutting into it.
        foreach (var side in new[] { -1, 1 })
            drum.Add(MeshSketch.Box(0.14f, 1.5f, 0.14f).Move(side * 0.95f, 0.7f, 0).Of(Stuff.Wood))
                .Add(MeshSketch.Box(0.14f, 0.14f, 1.1f).Move(side * 0.95f, 0.07f, 0).Of(Stuff.Wood));
        return drum.Add(MeshSketch.Box(2, 0.12f, 0.12f).Move(0, 0.5f, 0).Of(Stuff.Wood));
    }

    public static MeshSketch WeaponRack()
    {
        var rack = MeshSketch.Box(2, 0.1f, 0.1f).Move(0, 1.1f, 0).Of(Stuff.Lacquer)
            .Add(MeshSketch.Box(2, 0.12f, 0.4f).Move(0, 0.25f, 0).Of(Stuff.Lacquer));
        foreach (var side in new[] { -1, 1 })
            rack.Add(MeshSketch.Box(0.12f, 1.3f, 0.5f).Move(side, 0.6f, 0).Of(Stuff.Wood));
        // Long and short weapons take turns. Their lower ends at 0.3 are sunk into the board,
        // whose top is at 0.31, and z 0.07 puts the shafts against the front of the upper bar. The
        // tips start at 0.3 + length, so 2.6 or 1.8.
        for (var i = 0; i < 6; i++)
        {
            var (x, length) = (-0.75f + i * 0.3f, i % 2 == 0 ? 2.3f : 1.5f);
            rack.Add(MeshSketch.Box(0.045f, length, 0.045f).Move(x, 0.3f + length / 2, 0.07f)
                .Of(Stuff.Wood, new(1.2f, 1.1f, 1)));
            rack.Add(MeshSketch.Lathe([new(0.02f, 0), new(0.055f, 0.09f), new(0, 0.36f)], 4)
                .Move(x, 0.3f + length, 0.07f).Of(Stuff.Plain, new(0.72f, 0.75f, 0.77f)));
        }
        return rack;
    }

    /// <summary>
    /// Trunk and head are joined in an inner Add so that the straw-coloured cloth reaches them and
    /// not the pole. The belt's radius is 0.285 against the trunk's 0.27, which keeps it visible.
    /// </summary>
    public static MeshSketch Dummy() => MeshSketch.Cylinder(0.09f, 1.9f, 6).Of(Stuff.Wood)
        .Add(MeshSketch.Lathe([new(0.16f, 0.85f), new(0.27f, 1), new(0.27f, 1.42f), new(0.14f, 1.55f)], 8)
            .Add(MeshSketch.Sphere(0.17f, 7, 5).Move(0, 1.75f, 0)).Of(Stuff.Cloth, straw))
        .Add(MeshSketch.Box(1.3f, 0.09f, 0.09f).Move(0, 1.33f, 0).Of(Stuff.Wood))
        .Add(MeshSketch.Lathe([new(0.285f, 1.15f), new(0.285f, 1.23f)], 8).Of(Stuff.Lacquer));
}
