/*
 * Builds small props as MeshSketch values, put together from boxes, lathes, tubes, spheres and
 * lofts that each get a stuff and often a colour. The methods keep no state and don't depend on
 * each other, except that Goods takes its jars from Jar. The same arguments give the same mesh,
 * even where chance picks the colours. Height is y with the ground at 0, and many parts begin
 * below it, so that they still meet ground that drops a little. Loops drop the result of Add and
 * so rely on it changing the sketch it is called on.
 */
using Vantor.ContentBuilder.Modelling;
using Vantor.Engine;

namespace Vantor.ContentBuilder.Places;

/// <summary>Smaller things that stand in streets and gardens. Their front is +z.</summary>
static class Furniture
{
    /// <summary>
    /// Shared so that the lion matches the stone lantern, and both lanterns shine alike.
    /// </summary>
    static readonly Color stone = new(0.66f, 0.66f, 0.63f), brass = new(0.69f, 0.55f, 0.30f), glow = new(1.25f, 0.92f, 0.62f);

    /// <summary>A market stall with a striped roof of cloth and goods on its table.</summary>
    public static MeshSketch Stall(Color cloth, int goods)
    {
        const float Wide = 3.2f, Deep = 2.2f;
        var stall = MeshSketch.Box(Wide - 0.3f, 0.12f, 1.1f).Move(0, 0.85f, 0.35f).Of(Stuff.Wood)
            .Add(MeshSketch.Box(Wide - 0.5f, 0.8f, 0.9f).Move(0, 0.4f, 0.35f).Of(Stuff.Wood, new(0.8f, 0.75f, 0.7f)));
        // Each post reaches from -0.3 up to its height. The front pair ends at 2.1 and the back
        // pair at 2.6, just under the sloping roof, which is about 2.13 and 2.65 high there.
        // Whoever changes the slope must change these heights too.
        foreach (var x in new[] { -Wide / 2, Wide / 2 })
            foreach (var (z, height) in new[] { (Deep / 2, 2.1f), (-Deep / 2, 2.6f) })
                stall.Add(MeshSketch.Box(0.1f, height + 0.3f, 0.1f).Move(x, height / 2 - 0.15f, z).Of(Stuff.Wood));

        const int Stripes = 6;
        for (var stripe = 0; stripe < Stripes; stripe++)
        {
            // The right edge of one stripe and the left edge of the next come from the same
            // fraction, such as 1/6 for the first two, so no gap opens between them.
            var (left, right) = (Ease.Mix(-1.8f, 1.8f, stripe / (float)Stripes), Ease.Mix(-1.8f, 1.8f, (stripe + 1f) / Stripes));
            // The second quad hangs 0.27 down from the front edge of the first and shares its two
            // corners there.
            var roof = new MeshSketch()
                .Quad(new Vector3(left, 2.05f, 1.45f), new(right, 2.05f, 1.45f), new(right, 2.68f, -1.25f), new(left, 2.68f, -1.25f))
                .Quad(new Vector3(left, 1.78f, 1.47f), new(right, 1.78f, 1.47f), new(right, 2.05f, 1.45f), new(left, 2.05f, 1.45f));
            stall.Add(roof.Flat().Of(Stuff.Cloth, stripe % 2 == 0 ? cloth : Color.White).Line());
        }

        // The seed decides nothing but the colours of the goods; equal numbers give equal stalls.
        var chance = new Random(goods);
        Color[] colors = [new(0.78f, 0.42f, 0.24f), new(0.62f, 0.66f, 0.36f), new(0.80f, 0.68f, 0.42f), new(0.46f, 0.38f, 0.48f)];
        for (var i = 0; i < 5; i++)
        {
            // 0.91 is the top of the table: its middle at 0.85 plus half of its 0.12. The baskets
            // stand from -1.12 to 1.12, and each second one is 0.12 farther to the front.
            var at = new Vector3((i - 2) * 0.56f, 0.91f, 0.3f + 0.12f * (i % 2));
            stall.Add(MeshSketch.Lathe([new(0.17f, 0), new(0.25f, 0.15f)], 6).Move(at).Of(Stuff.Wood, new(1.25f, 1.15f, 0.95f)));
            // The flattened sphere has its middle at the basket's rim, so the goods heap about
            // 0.115 above it and hide the open inside.
            stall.Add(MeshSketch.Sphere(0.23f, 6, 4).Scale(1, 0.5f, 1).Move(at + new Vector3(0, 0.15f, 0)).Of(Stuff.Plain, colors[chance.Next(colors.Length)]));
        }
        return stall;
    }

    /// <summary>A paper lantern that hangs from a post.</summary>
    public static MeshSketch Lantern() => MeshSketch.Box(0.36f, 0.5f, 0.36f).Move(0, 0, 0).Of(Stuff.Masonry)
        .Add(MeshSketch.Box(0.14f, 3.3f, 0.14f).Move(0, 1.65f, 0).Of(Stuff.Lacquer))
        .Add(MeshSketch.Box(0.1f, 0.1f, 1).Move(0, 3.2f, 0.35f).Of(Stuff.Lacquer))
        .Add(MeshSketch.Lathe([new(0.72f, 3.30f), new(0.66f, 3.36f), new(0.25f, 3.5f), new(0, 3.66f)], 4).Turn(Vector3.UnitY, 45).Move(0, 0, 0.35f).Flat().Of(Stuff.Tiles))
        .Add(MeshSketch.Lathe([new(0.10f, 0), new(0.24f, 0.12f), new(0.27f, 0.28f), new(0.24f, 0.44f), new(0.10f, 0.56f)], 6).Move(0, 2.5f, 0.65f).Of(Stuff.Cloth, glow))
        .Add(MeshSketch.Cylinder(0.11f, 0.06f, 6).Move(0, 3.05f, 0.65f).Of(Stuff.Wood))
        .Add(MeshSketch.Cylinder(0.11f, 0.06f, 6).Move(0, 2.46f, 0.65f).Of(Stuff.Wood));

    /// <summary>A lantern of stone, as gardens have them.</summary>
    public static MeshSketch StoneLantern() => MeshSketch.Lathe([new(0.42f, -0.3f), new(0.40f, 0.16f), new(0.16f, 0.26f), new(0.14f, 0.95f), new(0.34f, 1.08f), new(0.34f, 1.16f)], 6).Flat().Of(Stuff.Plaster, stone)
        .Add(MeshSketch.Box(0.34f, 0.34f, 0.34f).Move(0, 1.33f, 0).Of(Stuff.Cloth, glow))
        .Add(MeshSketch.Lathe([new(0.56f, 1.48f), new(0.50f, 1.58f), new(0.12f, 1.84f), new(0.10f, 1.92f), new(0.13f, 2.02f), new(0, 2.14f)], 6).Flat().Of(Stuff.Plaster, stone));

    /// <summary>A guardian lion that sits on its pedestal.</summary>
    public static MeshSketch Lion()
    {
        // The pedestal reaches from -0.4 to 1, and its top is the floor for the lion.
        var lion = MeshSketch.Box(1.1f, 1.4f, 1.7f, 0.06f).Move(0, 0.3f, 0).Of(Stuff.Masonry);
        // Adds 1 to y, so that heights given to Part count from the top of the pedestal. The mane
        // and the forelegs don't go through Part and have that 1 in their numbers already.
        MeshSketch Part(float radius, float x, float y, float z, float wide = 1, float high = 1, float deep = 1) =>
            MeshSketch.Sphere(radius, 7, 4).Scale(wide, high, deep).Move(x, y + 1, z);
        // Hindquarters, chest, head, muzzle and raised tail, in this order.
        var body = Part(0.42f, 0, 0.42f, -0.3f, 1, 1, 1.15f).Add(Part(0.36f, 0, 0.75f, 0.05f, 1, 1.35f, 0.9f))
            .Add(Part(0.36f, 0, 1.35f, 0.22f, 1.1f, 1, 0.95f)).Add(Part(0.20f, 0, 1.26f, 0.55f, 1.15f, 0.8f, 1))
            .Add(Part(0.16f, 0, 0.65f, -0.78f, 0.8f, 1.9f, 0.8f));
        for (var curl = 0; curl < 9; curl++)                                     // the mane
        {
            // Steps of 40 degrees, beginning at the top: curl 0 lies at y 2.72, above the middle
            // of the head at 2.35.
            var (sin, cos) = MathF.SinCos(curl * MathF.Tau / 9);
            body.Add(MeshSketch.Sphere(0.15f, 4, 3).Move(sin * 0.38f, 2.36f + cos * 0.36f, 0.12f));
        }
        // Only x changes its sign, which keeps both halves alike.
        foreach (var side in new[] { -1, 1 })
            body.Add(MeshSketch.Tube([new(side * 0.22f, 1.8f, 0.2f), new(side * 0.24f, 1.35f, 0.42f), new(side * 0.24f, 1.02f, 0.46f)], _ => new(0.12f), 5))
                .Add(Part(0.16f, side * 0.24f, 0.1f, 0.56f, 1, 0.7f, 1.2f)).Add(Part(0.20f, side * 0.34f, 0.12f, 0.1f, 0.9f, 0.8f, 1.6f))
                .Add(Part(0.05f, side * 0.14f, 1.45f, 0.56f));
        // The stone goes on last, when the mane and the legs are part of the body, so one call
        // covers them all.
        return lion.Add(body.Of(Stuff.Plaster, stone));
    }

    /// <summary>Boxes and jars in front of a shop.</summary>
    public static MeshSketch Goods() => MeshSketch.Box(0.8f, 0.7f, 0.8f).Move(0, 0.3f, 0).Of(Stuff.Wood, new(1.3f, 1.2f, 1.05f))
        .Add(MeshSketch.Box(0.6f, 0.5f, 0.6f).Turn(Vector3.UnitY, 22).Move(0.05f, 0.9f, 0).Of(Stuff.Wood, new(1.15f, 1.05f, 0.95f)))
        .Add(Jar(0.42f).Move(0.95f, 0, 0.15f)).Add(Jar(0.34f).Move(0.75f, 0, 0.9f)).Add(Jar(0.38f).Move(-0.8f, 0, 0.5f));

    /// <summary>
    /// Everything but the foot at -0.05 grows with size: 0.4 gives a belly 0.38 in radius and a rim
    /// 0.86 high. The last point turns inward and down, which gives the mouth an inner edge.
    /// </summary>
    static MeshSketch Jar(float size) => MeshSketch.Lathe([new(size * 0.5f, -0.05f), new(size * 0.95f, size * 0.9f), new(size * 0.85f, size * 1.6f), new(size * 0.45f, size * 2), new(size * 0.55f, size * 2.15f), new(size * 0.4f, size * 2.05f)], 8)
        .Of(Stuff.Plain, new(0.42f, 0.30f, 0.24f));

    /// <summary>A long banner on a pole.</summary>
    public static MeshSketch Banner(Color cloth)
    {
        var flag = new MeshSketch();
        for (var i = 0; i < 4; i++)
        {
            // Four pieces of 0.95 hang from 5.85 down to 2.05; the low edge of each is the high
            // edge of the next.
            var (low, high) = (4.9f - i * 0.95f, 5.85f - i * 0.95f);
            flag.Quad(At(0.05f, low), At(0.95f, low), At(0.95f, high), At(0.05f, high));
        }
        // The pole ends at 6.4, a little above the start of the brass knob at 6.35, so that no gap
        // shows between them.
        return MeshSketch.Box(0.11f, 6.9f, 0.11f).Move(0, 2.95f, 0).Of(Stuff.Wood)
            .Add(MeshSketch.Box(1.15f, 0.07f, 0.07f).Move(0.5f, 5.9f, 0).Of(Stuff.Wood))
            .Add(flag.Smooth(90).Of(Stuff.Cloth, cloth).Line())
            .Add(MeshSketch.Lathe([new(0.09f, 6.35f), new(0.05f, 6.5f), new(0.09f, 6.6f), new(0, 6.95f)], 5).Of(Stuff.Plain, brass));

        // The sway depends on x and y alone, so corners that two pieces share bend alike and the
        // cloth stays whole. It moves at most 0.10 to either side.
        static Vector3 At(float x, float y) => new(x, y, 0.10f * MathF.Sin(y * 1.7f + x));
    }

    /// <summary>A round bed of stone for the tree in the middle of a square.</summary>
    public static MeshSketch TreeBed(float radius) => MeshSketch.Lathe([new(radius, -0.5f), new(radius, 0.55f), new(radius + 0.12f, 0.55f), new(radius + 0.12f, 0.68f), new(radius - 0.4f, 0.68f), new(radius - 0.4f, 0.45f)], 16).Flat().Of(Stuff.Masonry)
        .Add(MeshSketch.Cap(MeshSketch.Ring(new(0, 0.5f, 0), radius - 0.35f, radius - 0.35f, 16)).Of(Stuff.Plain, new(0.42f, 0.44f, 0.32f)));

    /// <summary>A vessel in which incense burns.</summary>
    public static MeshSketch Censer()
    {
        // The profile climbs the outside to 1.85 and then comes down within to 1.55, so the rim
        // has thickness.
        var censer = MeshSketch.Lathe([new(0.5f, 0.75f), new(0.85f, 1), new(0.92f, 1.4f), new(0.78f, 1.65f), new(0.95f, 1.75f), new(0.95f, 1.85f), new(0.7f, 1.8f), new(0.6f, 1.55f)], 12);
        for (var i = 0; i < 3; i++)
        {
            // Legs 120 degrees apart that lean inward; their upper ends at radius 0.5 vanish in
            // the bowl, which is 0.85 wide at that height.
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 3);
            censer.Add(MeshSketch.Tube([new(sin * 0.75f, -0.1f, cos * 0.75f), new(sin * 0.62f, 0.5f, cos * 0.62f), new(sin * 0.5f, 1, cos * 0.5f)], _ => new(0.13f), 5));
        }
        return censer.Of(Stuff.Plain, new(0.46f, 0.40f, 0.28f));
    }

    /// <summary>A small boat with a mat roof.</summary>
    public static MeshSketch Boat()
    {
        // Eight points around the hull: the outside from the left rim under the bottom to the
        // right rim, then the inside back. Each cut must keep this number and order, so that the
        // loft joins matching corners. Lift raises a whole cut, which bends bow and stern upward.
        Vector3[] Cut(float z, float half, float lift) =>
            [new(-half, 0.45f + lift, z), new(-half * 0.7f, -0.1f + lift, z), new(half * 0.7f, -0.1f + lift, z), new(half, 0.45f + lift, z), new(half * 0.85f, 0.42f + lift, z), new(half * 0.6f, 0.08f + lift, z), new(-half * 0.6f, 0.08f + lift, z), new(-half * 0.85f, 0.42f + lift, z)];
        // The roof is a bare sheet, open at both ends and along its lower edge.
        var roof = MeshSketch.Loft([Arch(-0.8f), Arch(0.9f)], startCap: false, endCap: false, isClosed: false).Of(Stuff.Wood, new(1.5f, 1.35f, 1.05f)).Line();
        return MeshSketch.Loft([Cut(-2.7f, 0.25f, 0.45f), Cut(-1.8f, 0.62f, 0.12f), Cut(0, 0.78f, 0), Cut(1.8f, 0.62f, 0.1f), Cut(2.9f, 0.2f, 0.5f)]).Of(Stuff.Wood).Add(roof);

        static Vector3[] Arch(float z) => [.. Enumerable.Range(0, 7).Select(i =>
        {
            // Seven points, 30 degrees apart, from (0.72, 0.4) over the top at 1.35 to (-0.72,
            // 0.4). In the middle of the boat both feet rest on the rim, which reaches from 0.66
            // to 0.78.
            var (sin, cos) = MathF.SinCos(i * MathF.PI / 6);
            return new Vector3(cos * 0.72f, 0.4f + sin * 0.95f, z);
        })];
    }

    /// <summary>Two rails between posts, along x.</summary>
    public static MeshSketch Fence(float length)
    {
        var fence = new MeshSketch();
        // Posts at both ends and in the middle, from -0.6 to 1.1. Fences set one length apart join
        // up, as their end posts coincide.
        for (var i = 0; i <= 2; i++) fence.Add(MeshSketch.Box(0.12f, 1.7f, 0.12f).Move((i / 2f - 0.5f) * length, 0.25f, 0).Of(Stuff.Wood));
        foreach (var y in new[] { 0.45f, 0.85f }) fence.Add(MeshSketch.Box(length, 0.09f, 0.07f).Move(0, y, 0).Of(Stuff.Wood, new(1.2f, 1.15f, 1.05f)));
        return fence;
    }

    /// <summary>A low platform of planks to fight on, half a step high.</summary>
    public static MeshSketch Stage(float size) => MeshSketch.Box(size, 0.85f, size).Move(0, -0.05f, 0).Of(Stuff.Masonry)
        .Add(MeshSketch.Box(size + 0.4f, 0.1f, size + 0.4f).Move(0, 0.40f, 0).Of(Stuff.Wood, new(1.25f, 1.15f, 1.02f)))
        .Add(MeshSketch.Lathe([new(size * 0.36f, 0.452f), new(size * 0.345f, 0.458f)], 28).Of(Stuff.Lacquer));

    /// <summary>A great drum on its stand.</summary>
    public static MeshSketch Drum()
    {
        // The drum is made upright and then turned, so that its skins face front and back. The
        // turn must come before the move; afterwards it would swing the height of 1.45 into z.
        var drum = MeshSketch.Lathe([new(0.72f, -0.55f), new(0.86f, -0.25f), new(0.88f, 0), new(0.86f, 0.25f), new(0.72f, 0.55f)], 14).Of(Stuff.Lacquer)
            .Add(MeshSketch.Lathe([new(0.73f, 0.55f), new(0, 0.58f)], 14).Of(Stuff.Cloth, new(0.93f, 0.86f, 0.72f)))
            .Add(MeshSketch.Lathe([new(0, -0.58f), new(0.73f, -0.55f)], 14).Of(Stuff.Cloth, new(0.93f, 0.86f, 0.72f)))
            .Turn(Vector3.UnitX, 90).Move(0, 1.45f, 0);
        // The posts' inner faces stand at 0.88, just the barrel's largest radius, and their tops
        // reach its axis at 1.45. A wider drum needs them farther apart.
        foreach (var side in new[] { -1, 1 })
            drum.Add(MeshSketch.Box(0.14f, 1.5f, 0.14f).Move(side * 0.95f, 0.7f, 0).Of(Stuff.Wood)).Add(MeshSketch.Box(0.14f, 0.14f, 1.1f).Move(side * 0.95f, 0.07f, 0).Of(Stuff.Wood));
        // The bar's top at 0.56 stays just below the barrel, whose lowest point is 0.57.
        return drum.Add(MeshSketch.Box(2, 0.12f, 0.12f).Move(0, 0.5f, 0).Of(Stuff.Wood));
    }

    /// <summary>Spears and sabres that wait for their fighters.</summary>
    public static MeshSketch WeaponRack()
    {
        var rack = MeshSketch.Box(2, 0.1f, 0.1f).Move(0, 1.1f, 0).Of(Stuff.Lacquer).Add(MeshSketch.Box(2, 0.12f, 0.4f).Move(0, 0.25f, 0).Of(Stuff.Lacquer));
        foreach (var side in new[] { -1, 1 }) rack.Add(MeshSketch.Box(0.12f, 1.3f, 0.5f).Move(side, 0.6f, 0).Of(Stuff.Wood));
        for (var i = 0; i < 6; i++)
        {
            // Long and short weapons take turns from -0.75 to 0.75. The shafts stand on the lower
            // rail at 0.3 and touch the front of the upper one.
            var (x, length) = (-0.75f + i * 0.3f, i % 2 == 0 ? 2.3f : 1.5f);
            rack.Add(MeshSketch.Box(0.045f, length, 0.045f).Move(x, 0.3f + length / 2, 0.07f).Of(Stuff.Wood, new(1.2f, 1.1f, 1)));
            // The blade begins where the shaft ends, so its tip comes to 2.96 for the long ones
            // and 2.16 for the short.
            rack.Add(MeshSketch.Lathe([new(0.02f, 0), new(0.055f, 0.09f), new(0, 0.36f)], 4).Move(x, 0.3f + length, 0.07f).Of(Stuff.Plain, new(0.72f, 0.75f, 0.77f)));
        }
        return rack;
    }

    /// <summary>A man of wood and straw that takes every blow.</summary>
    public static MeshSketch Dummy() => MeshSketch.Cylinder(0.09f, 1.9f, 6).Of(Stuff.Wood)
        .Add(MeshSketch.Lathe([new(0.16f, 0.85f), new(0.27f, 1), new(0.27f, 1.42f), new(0.14f, 1.55f)], 8).Of(Stuff.Cloth, new(0.80f, 0.68f, 0.45f)))
        .Add(MeshSketch.Sphere(0.17f, 7, 5).Move(0, 1.75f, 0).Of(Stuff.Cloth, new(0.80f, 0.68f, 0.45f)))
        .Add(MeshSketch.Box(1.3f, 0.09f, 0.09f).Move(0, 1.33f, 0).Of(Stuff.Wood))
        .Add(MeshSketch.Lathe([new(0.285f, 1.15f), new(0.285f, 1.23f)], 8).Of(Stuff.Lacquer));
}
