/*
 * Builds the small props of streets and yards out of primitive solids, as sketches for the caller
 * to move into place. Standing props have the ground at y = 0 and often reach a little below it;
 * lanterns and drying crops hang down from 0. Bucket, Wheel, Sack and Fruit are parts for the
 * other methods. Bunting, through InWind, and Blown store their cloth upside down and stretched,
 * and the node undoes that, because the shader's wind takes high parts. Seeds for chance are fixed
 * or taken from a count, so equal arguments give equal props.
 */
using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>Things of daily life: wells, benches, carts, tea tables, goods on mats. Their front is +z.</summary>
static class Household
{
    /// <summary>
    /// Tints shared by the props. In Tub a parameter named glaze hides the one here, so a change of
    /// this colour does not reach its pot.
    /// </summary>
    static readonly Color
        plank = new(0.66f, 0.50f, 0.36f), wicker = new(0.80f, 0.66f, 0.45f), straw = new(0.74f, 0.62f, 0.40f),
            hemp = new(0.80f, 0.70f, 0.54f),
        iron = new(0.27f, 0.26f, 0.28f), water = new(0.30f, 0.38f, 0.40f), clay = new(0.62f, 0.36f, 0.25f),
        glaze = new(0.36f, 0.50f, 0.46f), white = new(0.94f, 0.92f, 0.86f);

    /// <summary>
    /// A round well under a small roof on two posts, with a rope wound around the beam between
    /// them.
    /// </summary>
    public static MeshSketch Well()
    {
        // Points are radius and height, from the outside up over the rim and down the inner wall.
        // The wall starts at -0.5, below the ground, and ends at 0.4, just under the water.
        Vector2[] rim = [new(1.05f, -0.5f), new(1, 0.72f), new(1.1f, 0.74f), new(1.1f, 0.9f), new(0.78f, 0.9f), new(0.76f, 0.4f)];
        // The water has a radius of 0.8, wider than the inner wall of about 0.77, so no gap shows
        // around it. The bucket stands 0.88 from the middle, which puts it on the rim between 0.78
        // and 1.1.
        var well = MeshSketch.Lathe(rim, 10).Flat().Of(Stuff.Masonry)
            .Add(MeshSketch.Cap(MeshSketch.Ring(new(0, 0.45f, 0), 0.8f, 0.8f, 10)).Of(Stuff.Plain, water))
            .Add(MeshSketch.Tube([new(-1.1f, 2, 0), new(1.1f, 2, 0)], 0.07f, 6).Of(Stuff.Cloth, plank))
            .Add(MeshSketch.Tube([new(-0.3f, 2, 0), new(0.3f, 2, 0)], 0.12f, 7).Of(Stuff.Cloth, hemp))
            .Add(MeshSketch.Box(0.025f, 0.85f, 0.025f).Move(0.1f, 1.6f, 0.1f).Of(Stuff.Cloth, hemp))
            .Add(new Roof(3, 2.3f, 0.75f, 2.2f, 0.25f).Make().Move(0, 2.55f, 0))
            .Add(Bucket().Move(0.62f, 0.9f, 0.62f));
        foreach (var x in new[] { -1.12f, 1.12f })
            well.Add(MeshSketch.Box(0.15f, 3, 0.15f).Move(x, 1.1f, 0).Of(Stuff.Lacquer));
        return well;
    }

    /// <summary>
    /// The last point turns inwards and down, from radius 0.19 to 0.15, and so gives the thin wall
    /// a lip.
    /// </summary>
    static MeshSketch Bucket() => MeshSketch.Lathe([new(0.15f, 0), new(0.19f, 0.3f), new(0.15f, 0.28f)], 8).Of(Craft.Staves);

    /// <summary>A bench for two, half a metre high.</summary>
    public static MeshSketch Bench()
    {
        // The seat fills 0.40 to 0.48 and the legs -0.08 to 0.42. They overlap by 2 centimetres,
        // so the joint shows no gap.
        var bench = MeshSketch.Box(1.9f, 0.08f, 0.46f, 0.02f).Move(0, 0.44f, 0).Of(Stuff.Cloth, plank);
        foreach (var x in new[] { -0.72f, 0.72f })
            bench.Add(MeshSketch.Box(0.1f, 0.5f, 0.38f).Move(x, 0.17f, 0).Of(Stuff.Wood));
        return bench.Add(MeshSketch.Box(1.4f, 0.07f, 0.06f).Move(0, 0.2f, 0).Of(Stuff.Wood));
    }

    /// <summary>
    /// A cart on two wheels with straw and two sacks. Its bed has boards at the sides and the back
    /// and is open towards +z, where the shafts slope down.
    /// </summary>
    public static MeshSketch Cart()
    {
        var cart = MeshSketch.Box(1.5f, 0.1f, 2.3f).Move(0, 0.78f, 0).Of(Stuff.Cloth, plank);
        foreach (var side in new[] { -1, 1 })
        {
            // A wheel of radius 0.66 with its middle at 0.62 sinks 4 centimetres into the ground;
            // a change of one number needs a change of the other.
            cart.Add(MeshSketch.Box(0.07f, 0.36f, 2.3f).Move(side * 0.74f, 0.98f, 0).Of(Stuff.Wood))
                .Add(MeshSketch.Tube([new(side * 0.6f, 0.76f, 0.9f), new(side * 0.5f, 0.3f, 2.9f)], 0.05f, 5).Of(Stuff.Wood))
                .Add(Wheel(0.66f).Move(side * 0.92f, 0.62f, -0.15f));
        }
        cart.Add(MeshSketch.Box(1.5f, 0.36f, 0.07f).Move(0, 0.98f, -1.12f).Of(Stuff.Wood))
            .Add(MeshSketch.Sphere(0.8f, 8, 5).Scale(0.8f, 0.62f, 0.95f).Move(0, 1.12f, -0.35f).Of(Stuff.Cloth, straw));
        // Turn works around the origin, so a sack is turned before it is moved. The other way
        // round it would swing around the middle of the cart.
        foreach (var (x, z, turn) in new[] { (-0.34f, 0.62f, 10), (0.32f, 0.7f, -24) })
            cart.Add(Sack().Turn(Vector3.UnitY, turn).Move(x, 0.83f, z));
        return cart;
    }

    /// <summary>
    /// A wheel on an axle along x. It is built lying flat around y, and the last Turn sets it
    /// upright, so further parts have to be added before that.
    /// </summary>
    static MeshSketch Wheel(float radius)
    {
        // The last point repeats the first, which closes the section and makes the rim a solid
        // ring around an open middle.
        Vector2[] rim = [new(radius - 0.1f, -0.05f), new(radius, -0.05f), new(radius, 0.05f), new(radius - 0.1f, 0.05f),
            new(radius - 0.1f, -0.05f)];
        var wheel = MeshSketch.Lathe(rim, 14).Flat().Of(Stuff.Wood)
            .Add(MeshSketch.Cylinder(0.12f, 0.24f, 7).Move(0, -0.12f, 0).Of(Stuff.Cloth, plank));
        // Each box runs through the hub to both sides, so five of them at 36 degrees look like ten
        // spokes. With a radius of 0.66 they reach 0.61 from the middle and end inside the rim,
        // which begins at 0.56.
        for (var spoke = 0; spoke < 5; spoke++)
            wheel.Add(MeshSketch.Box(radius * 1.85f, 0.05f, 0.07f).Turn(Vector3.UnitY, spoke * 36).Of(Stuff.Wood));
        return wheel.Turn(Vector3.UnitZ, 90);
    }

    /// <summary>A full sack that is tied with a rope.</summary>
    static MeshSketch Sack() => MeshSketch.Lathe([new(0.25f, 0), new(0.32f, 0.10f), new(0.29f, 0.32f), new(0.20f, 0.46f), new(0.075f, 0.55f),
        new(0.14f, 0.66f)], 8).Smooth(70).Scale(1.08f, 1, 0.92f).Of(Craft.Sack);

    /// <summary>A low table with tea and stools, under a parasol that is so high that one sees who sits there.</summary>
    public static MeshSketch TeaTable(Color paper)
    {
        const int Ribs = 12;
        const float Reach = 1.35f, Rim = 2.35f, Tip = 2.9f;
        // The pole starts at 0.62, inside the table top, and is 2.3 long. It ends at 2.92 and
        // sticks out 2 centimetres above the parasol.
        var table = MeshSketch.Lathe([new(0.60f, 0.56f), new(0.64f, 0.58f), new(0.64f, 0.63f), new(0.62f, 0.64f)], 12).Of(Craft.Lacquerware)
            .Add(MeshSketch.Cylinder(0.13f, 0.6f, 6).Of(Stuff.Wood)).Add(MeshSketch.Cylinder(0.3f, 0.07f, 8).Of(Stuff.Wood))
            .Add(MeshSketch.Cylinder(0.035f, Tip - 0.6f, 5).Move(0, 0.62f, 0).Of(Stuff.Cloth, plank))
            .Add(MeshSketch.Lathe([new(0.07f, 0), new(0.11f, 0.06f), new(0.08f, 0.13f), new(0.02f, 0.17f)], 7)
                .Move(0.2f, 0.64f, 0.16f).Of(Stuff.Plain, glaze));
        var parasol = new MeshSketch();
        for (var ripple = 0; ripple < Ribs; ripple++)
        {
            // A slice has a steep outer part, from 2.35 at the rim to 2.80 at half the reach, and
            // a flat inner one up to the tip at 2.90. Rib 12, the far edge of the last slice, has
            // the angle of rib 0 and closes the circle.
            var (a, b) = (At(ripple, Reach, Rim), At(ripple + 1, Reach, Rim));
            var (c, d) = (At(ripple, Reach * 0.5f, Rim + 0.45f), At(ripple + 1, Reach * 0.5f, Rim + 0.45f));
            // The corners go around the quad, hence d before c; as a, b, c, d it would cross
            // itself.
            parasol.Quad(a, b, d, c).Triangle(new(c), new(d), new(new(0, Tip, 0)));
        }
        table.Add(parasol.Flat().Of(Craft.Parasol, Color.Lerp(paper, white, 0.15f) * new Color(1.15f, 1.15f, 1.15f)).Line());
        // Three seats, 120 degrees apart. The stool at 1.12 and the cup at 0.42 share an angle, so
        // each cup stands on the table before its stool.
        for (var seat = 0; seat < 3; seat++)
        {
            var (sin, cos) = MathF.SinCos(seat * MathF.Tau / 3 + 0.5f);
            table.Add(MeshSketch.Lathe([new(0.17f, 0), new(0.215f, 0.2f), new(0.19f, 0.42f)], 9).Smooth(60).Of(Craft.Staves).Move(sin * 1.12f, 0,
                cos * 1.12f))
                .Add(MeshSketch.Lathe([new(0.03f, 0), new(0.05f, 0.06f)], 6).Move(sin * 0.42f, 0.64f, cos * 0.42f)
                    .Of(Stuff.Plain, white));
        }
        return table;

        static Vector3 At(int rib, float radius, float height)
        {
            var (sin, cos) = MathF.SinCos(rib * MathF.Tau / Ribs);
            return new(sin * radius, height, cos * radius);
        }
    }

    /// <summary>
    /// A low board with stones on a grid of 9 by 9 points, and a bowl at each of two opposite
    /// corners.
    /// </summary>
    public static MeshSketch GameBoard()
    {
        const float Field = 0.07f, Top = 0.29f;
        // Top is the upper face, so the board is moved to half its thickness below it and stones
        // can be set at Top itself.
        var board = MeshSketch.Box(0.78f, 0.07f, 0.70f, 0.012f).Move(0, Top - 0.035f, 0).Of(Stuff.Cloth, new(0.86f, 0.68f, 0.42f));
        foreach (var (x, z) in new[] { (-0.3f, -0.26f), (0.3f, -0.26f), (-0.3f, 0.26f), (0.3f, 0.26f) })
            board.Add(MeshSketch.Box(0.08f, Top, 0.08f).Move(x, Top / 2 - 0.04f, z).Of(Stuff.Lacquer));
        // The fixed seed gives the same position at each call. Both coordinates are drawn from -4
        // to 4 fields, at most 0.28 from the middle, and two stones may fall on one point. A
        // further draw in the loop would rearrange the stones after it.
        var chance = new Random(8);
        for (var stone = 0; stone < 34; stone++)
            board.Add(MeshSketch.Cone(0.032f, 0.022f, 5).Move((chance.Next(9) - 4) * Field, Top, (chance.Next(9) - 4) * Field)
                .Of(Stuff.Plain, stone % 2 == 0 ? white : new(0.16f, 0.15f, 0.16f)));
        foreach (var side in new[] { -1, 1 })
            board.Add(MeshSketch.Lathe([new(0.05f, 0), new(0.085f, 0.06f), new(0.06f, 0.07f)], 7)
                .Move(side * 0.5f, 0, -side * 0.34f).Of(Stuff.Plain, clay));
        return board;
    }

    /// <summary>Goods on a mat: baskets of fruit and roots, bowls and a scale.</summary>
    public static MeshSketch Spread(int goods)
    {
        var spread = MeshSketch.Box(2.7f, 0.05f, 1.7f).Move(0, 0.015f, 0).Of(Stuff.Cloth, straw);
        Color[] fruits = [new(0.84f, 0.42f, 0.16f), new(0.70f, 0.20f, 0.14f), new(0.48f, 0.60f, 0.24f), new(0.86f, 0.70f, 0.30f),
            new(0.50f, 0.30f, 0.44f)];
        // The parameter shifts the choice of fruit: 0 shows colours 0 to 3, and 3 shows 3, 4, 0
        // and 1. It must not be negative, since the remainder used as index would become negative
        // too.
        for (var i = 0; i < 4; i++)
            spread.Add(Basket(fruits[(i + goods) % fruits.Length]).Move(-0.95f + i * 0.62f, 0.04f, -0.38f + 0.1f * (i % 2)));
        for (var i = 0; i < 5; i++)
            spread.Add(MeshSketch.Lathe([new(0.07f, 0), new(0.14f, 0.09f), new(0.11f, 0.08f)], 7)
                .Move(-0.96f + i * 0.38f, 0.04f, 0.36f + 0.1f * (i % 2)).Of(Stuff.Plain, i % 2 == 0 ? glaze : white));
        return spread.Add(Sack().Scale(0.85f).Move(1.02f, 0.03f, 0.3f));
    }

    /// <summary>A red paper lantern that hangs from 0.</summary>
    public static MeshSketch HangingLantern() => MeshSketch.Lathe([new(0.08f, -0.51f), new(0.195f, -0.39f), new(0.195f, -0.21f),
        new(0.08f, -0.09f)], 8).Smooth(90).Of(Craft.Silk, lit)
            .Add(MeshSketch.Box(0.02f, 0.12f, 0.02f).Move(0, -0.05f, 0).Of(Stuff.Cloth, hemp))
        .Add(MeshSketch.Cone(0.04f, 0.2f, 4).Turn(Vector3.UnitX, 180).Move(0, -0.5f, 0)
            .Of(Stuff.Cloth, new(0.90f, 0.70f, 0.34f)));

    /// <summary>A large lantern for gates, of pleated silk. Its upper half is brighter, as by day.</summary>
    public static MeshSketch GateLantern()
    {
        const int Pleats = 14, Threads = 4;
        Color gold = new(0.88f, 0.66f, 0.30f), red = new(0.78f, 0.14f, 0.10f);
        var lantern = MeshSketch.Lathe([new(0.08f, -0.50f), new(0.17f, -0.44f), new(0.215f, -0.34f), new(0.215f, -0.25f),
            new(0.17f, -0.15f), new(0.08f, -0.09f)], Pleats).Smooth(90).Of(Craft.Silk, lit);
        // One collar for each open end of the silk. They reach from -0.54 to -0.46 and from -0.10
        // to -0.02, and so cover its ends at -0.50 and -0.09.
        foreach (var y in new[] { -0.54f, -0.10f })
            lantern.Add(MeshSketch.Lathe([new(0.09f, y), new(0.10f, y + 0.03f), new(0.055f, y + 0.08f)], 8).Of(Stuff.Plain, gold));
        // The var pattern matches for every thread and only gives names to sine and cosine within
        // an expression; the empty sketch merely completes the conditional. The threads begin at
        // -0.63, inside the golden knob, and end at -0.90 or, for odd ones, at -0.93.
        return lantern.Add(MeshSketch.Box(0.02f, 0.12f, 0.02f).Move(0, -0.03f, 0).Of(Stuff.Cloth, hemp))
            .Add(MeshSketch.Lathe([new(0.004f, -0.66f), new(0.034f, -0.62f), new(0.012f, -0.54f)], 6).Smooth(80).Of(Stuff.Plain, gold))
            .Add(MeshSketch.Of(Enumerable.Range(0, Threads).Select(thread => MathF.SinCos(thread * MathF.Tau / Threads) is var (sin, cos)
                ? MeshSketch.Tube([new(sin * 0.010f, -0.63f, cos * 0.010f), new(sin * 0.030f, -0.90f - 0.03f * (thread % 2), cos * 0.030f)],
                    static _ => new(0.012f), 3, hasEnds: false)
                : new())).Of(Stuff.Cloth, red));
    }

    /// <summary>The colour of silk through which the sun shines.</summary>
    static readonly Color lit = new(1.35f, 1.30f, 1.22f);

    /// <summary>Maize and peppers on strings, below the eaves.</summary>
    public static MeshSketch DryingHarvest()
    {
        var harvest = new MeshSketch();
        // Remainders by 3 and 2 set length and colour: the pieces are 0.62, 0.70 and 0.78 long in
        // turn, while yellow alternates with red.
        for (var i = 0; i < 6; i++)
            harvest.Add(MeshSketch.Lathe([new(0.001f, -0.62f - 0.08f * (i % 3)), new(0.085f, -0.42f), new(0.001f, 0)], 4)
                .Move(i * 0.24f - 0.6f, 0, 0).Of(Stuff.Cloth, i % 2 == 0 ? new(0.90f, 0.68f, 0.26f) : new(0.74f, 0.20f, 0.13f)));
        return harvest;
    }

    /// <summary>A round basket that is heaped with something round.</summary>
    public static MeshSketch Basket(Color fruit)
    {
        var basket = MeshSketch.Lathe([new(0.19f, 0), new(0.28f, 0.2f), new(0.24f, 0.18f)], 8).Smooth(60).Of(Craft.Wicker);
        // Six fruits form a ring, 60 degrees apart, and the seventh lies on top in the middle,
        // where its angle is not used. Red and green vary from 0.90 to 1.02 times the given
        // colour, so neighbours stand out from each other.
        for (var i = 0; i < 7; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 6);
            var at = i == 6 ? new Vector3(0, 0.28f, 0) : new(sin * 0.15f, 0.2f, cos * 0.15f);
            basket.Add(Fruit().Move(at).Of(Stuff.Plain, fruit * new Color(0.9f + 0.06f * (i % 3), 0.9f + 0.06f * (i % 3), 1)));
        }
        return basket;
    }

    /// <summary>A fruit without its hidden half: there are hundreds.</summary>
    static MeshSketch Fruit() => MeshSketch.Loft([MeshSketch.Ring(new(0, -0.02f, 0), 0.105f, 0.105f, 5),
        MeshSketch.Ring(new(0, 0.07f, 0), 0.075f, 0.075f, 5)], startCap: false).Smooth(90);

    /// <summary>Split logs under a little roof of straw.</summary>
    public static MeshSketch Firewood()
    {
        var wood = new MeshSketch();
        // Rows hold 8, 7, 8 and 7 logs. Odd rows are shifted by half the distance between two logs
        // and lie in the hollows below, which is why rows are only 0.22 apart though a log is 0.25
        // thick.
        for (var row = 0; row < 4; row++)
            for (var log = 0; log < 8 - row % 2; log++)
                wood.Add(MeshSketch.Cylinder(0.125f, 0.8f + 0.06f * ((row + log) % 3), 5).Turn(Vector3.UnitX, 90)
                    .Move(-0.9f + log * 0.255f + row % 2 * 0.128f, 0.12f + row * 0.22f, -0.42f)
                    .Of(Stuff.Cloth, (row * 3 + log) % 4 == 0 ? plank : wicker));
        // The tilt brings the lower edge of the roof down to about 0.93. The top logs reach 0.905,
        // so one more row or a steeper roof needs a greater height here.
        return wood.Add(MeshSketch.Box(2.3f, 0.08f, 1.15f).Turn(Vector3.UnitX, 9).Move(0, 1.06f, 0).Of(Stuff.Cloth, straw));
    }

    /// <summary>Straw that is stacked around a pole, as high as two people.</summary>
    public static MeshSketch Haystack() =>
        MeshSketch.Lathe([new(1.3f, -0.1f), new(1.45f, 0.8f), new(1.62f, 0.95f), new(1.15f, 1.7f), new(1.24f, 1.82f),
            new(0.5f, 2.7f), new(0.08f, 3)], 9)
            .Of(Stuff.Cloth).Paint(static corner => straw * Color.Lerp(new(0.62f, 0.58f, 0.52f), Color.White, corner.Position.Y / 2.4f))
            .Add(MeshSketch.Box(0.08f, 0.9f, 0.08f).Move(0, 3.2f, 0).Of(Stuff.Wood));

    /// <summary>The places of steam over a <see cref="Cookshop"/>.</summary>
    public static readonly Vector3[] Steamers = [new(-0.72f, 1.5f, 0.05f), new(-0.05f, 1.34f, 0.08f)];

    /// <summary>A stove with towers of bamboo steamers and bowls.</summary>
    public static MeshSketch Cookshop()
    {
        var shop = MeshSketch.Box(2.5f, 0.9f, 0.8f).Move(0, 0.4f, 0.05f).Of(Stuff.Masonry)
            .Add(MeshSketch.Box(2.62f, 0.07f, 0.92f).Move(0, 0.88f, 0.05f).Of(Stuff.Cloth, plank))
            .Add(MeshSketch.Box(0.4f, 0.3f, 0.03f).Move(-0.72f, 0.3f, 0.46f).Of(Stuff.Plain, new(0.14f, 0.11f, 0.10f)));
        // Four floors at the first place and three at the second. They end at 0.92 + 4 * 0.13 =
        // 1.44 and at 1.31, just below the heights 1.5 and 1.34 in Steamers, so a change in floors
        // has to be made there too.
        foreach (var (steamer, floors) in new[] { (0, 4), (1, 3) })
        {
            // Only x and z come from Steamers. Its y belongs to the steam and is replaced by the
            // height of the stove's plate.
            var at = Steamers[steamer] with { Y = 0.92f };
            for (var floor = 0; floor < floors; floor++)
                shop.Add(MeshSketch.Lathe([new(0.27f, 0), new(0.29f, 0.02f), new(0.29f, 0.11f), new(0.26f, 0.12f)], 12)
                    .Of(Craft.Wicker, floor % 2 == 0 ? Color.White : new(0.86f, 0.84f, 0.80f))
                    .Move(at + new Vector3(0.012f * (floor % 2), 0.13f * floor, 0)));
            shop.Add(MeshSketch.Lathe([new(0.28f, 0), new(0.24f, 0.06f), new(0.05f, 0.11f), new(0.05f, 0.15f), new(0, 0.16f)], 12)
                .Move(at + new Vector3(0, 0.13f * floors, 0)).Of(Stuff.Cloth, wicker));
        }
        // Remainder and whole division set the bowls in rows of three: bowl 4 is in column 1 and
        // row 1, at x = 0.75 and z = 0.06.
        for (var bowl = 0; bowl < 7; bowl++)
            shop.Add(MeshSketch.Lathe([new(0.05f, 0), new(0.105f, 0.07f), new(0.09f, 0.065f)], 8)
                .Move(0.5f + bowl % 3 * 0.25f, 0.92f + (bowl > 5 ? 0.05f : 0), -0.18f + bowl / 3 * 0.24f)
                .Of(Stuff.Plain, bowl % 2 == 0 ? glaze : white));
        foreach (var x in new[] { -1.35f, 1.35f })
            shop.Add(MeshSketch.Box(0.1f, 2.8f, 0.1f).Move(x, 1.35f, -1.15f).Of(Stuff.Lacquer));
        return shop.Add(MeshSketch.Box(3.1f, 0.1f, 0.1f).Move(0, 2.62f, -1.15f).Of(Stuff.Lacquer));
    }

    /// <summary>
    /// A sack, a jar and two lidded barrels that stand close together.
    /// </summary>
    public static MeshSketch Stores()
    {
        var stores = Sack().Move(0.1f, 0, 0.52f).Add(Furniture.Jar(0.3f).Move(0.72f, 0, 0.42f));
        foreach (var (x, z, size) in new[] { (-0.42f, 0f, 1f), (0.4f, -0.16f, 0.88f) })
        {
            // The barrel and its lid are joined at full size, then scaled, then moved. Scaling
            // works from the origin, so after the move it would shift the barrel's place as well.
            stores.Add(MeshSketch.Lathe([new(0.30f, 0), new(0.37f, 0.28f), new(0.37f, 0.62f), new(0.30f, 0.9f),
                new(0.265f, 0.9f)], 12)
                .Smooth(50).Of(Craft.Staves).Add(MeshSketch.Lathe([new(0.28f, 0.84f), new(0, 0.842f)], 9).Of(Craft.Lid)).Scale(size).Move(x, 0, z));
        }
        return stores;
    }

    /// <summary>A glazed pot on its feet with a little tree in it, which is given, because it depends on the season.</summary>
    public static MeshSketch Tub(MeshSketch plant, Color glaze)
    {
        // The soil is a disc at 0.49 that meets the inner side of the rim, and the plant is lifted
        // onto it, so the given plant needs its foot at its own y = 0.
        var tub = MeshSketch.Lathe([new(0.26f, 0.03f), new(0.40f, 0.16f), new(0.47f, 0.34f), new(0.43f, 0.47f)], 9).Smooth(60).Of(Stuff.Plain, glaze)
            .Add(MeshSketch.Lathe([new(0.43f, 0.45f), new(0.51f, 0.47f), new(0.51f, 0.53f), new(0.42f, 0.54f), new(0.40f, 0.47f)], 9)
                .Of(Stuff.Plain, white))
            .Add(MeshSketch.Lathe([new(0.462f, 0.26f), new(0.482f, 0.32f), new(0.472f, 0.38f)], 9).Of(Stuff.Plain, white))
            .Add(MeshSketch.Cap(MeshSketch.Ring(new(0, 0.49f, 0), 0.41f, 0.41f, 10)).Of(Stuff.Plain, new(0.30f, 0.34f, 0.20f)));
        // 0.78 is close to an eighth of a turn, so the feet stand on the diagonals, about 0.18
        // from the middle in both x and z.
        for (var foot = 0; foot < 4; foot++)
        {
            var (sin, cos) = MathF.SinCos(foot * MathF.PI / 2 + 0.78f);
            tub.Add(MeshSketch.Box(0.11f, 0.12f, 0.11f).Move(sin * 0.25f, 0.02f, cos * 0.25f).Of(Stuff.Wood));
        }
        return tub.Add(plant.Move(0, 0.49f, 0));
    }

    /// <summary>
    /// A smith's place along x: the anvil on its stump at the origin, the hearth at -1.9 and the
    /// water trough at 1.5.
    /// </summary>
    public static MeshSketch Smithy()
    {
        // The anvil's upper face is at 0.805 and carries the glowing bar. The cone is turned to
        // point along +x as its horn.
        var smithy = MeshSketch.Lathe([new(0.36f, -0.05f), new(0.34f, 0.55f)], 9).Of(Stuff.Wood)
            .Add(MeshSketch.Box(0.34f, 0.12f, 0.24f).Move(0, 0.6f, 0).Of(Stuff.Plain, iron))
            .Add(MeshSketch.Box(0.62f, 0.13f, 0.22f).Move(0, 0.74f, 0).Of(Stuff.Plain, iron))
            .Add(MeshSketch.Cone(0.09f, 0.32f, 6).Turn(Vector3.UnitZ, -90).Move(0.3f, 0.75f, 0).Of(Stuff.Plain, iron))
            .Add(MeshSketch.Box(0.5f, 0.035f, 0.05f).Turn(Vector3.UnitY, 20).Move(-0.05f, 0.825f, 0.02f)
                .Of(Stuff.Plain).Cover(Grotto.Shining).Paint(new Color(1, 0.66f, 0.3f)));
        smithy.Add(MeshSketch.Box(1.7f, 1, 1.2f).Move(-1.9f, 0.42f, -0.3f).Of(Stuff.Masonry))
            .Add(MeshSketch.Box(1.24f, 0.06f, 0.78f).Move(-1.9f, 0.93f, -0.3f).Of(Stuff.Plain, new(0.14f, 0.11f, 0.10f)));
        // Nine coals in three rows of three, with two colours that alternate like a chequerboard.
        // Their middles lie at 0.96, the top of the dark plate, so only the upper halves show.
        for (var coal = 0; coal < 9; coal++)
            smithy.Add(MeshSketch.Sphere(0.13f, 4, 3).Move(-2.3f + coal % 3 * 0.38f, 0.96f, -0.52f + coal / 3 * 0.22f)
                .Of(Stuff.Plain).Cover(Grotto.Shining)
                    .Paint(coal % 2 == 0 ? new Color(1, 0.55f, 0.2f) : new(0.85f, 0.24f, 0.1f)));
        // The box is solid, so the water has to top it to be seen: it ends at 0.505 and the box at
        // 0.49.
        smithy.Add(MeshSketch.Box(1.2f, 0.5f, 0.55f).Move(1.5f, 0.24f, -0.3f).Of(Stuff.Wood))
            .Add(MeshSketch.Box(1.04f, 0.05f, 0.4f).Move(1.5f, 0.48f, -0.3f).Of(Stuff.Plain, water));
        return smithy;
    }

    /// <summary>Fallen leaves that the wind has swept together, fewer away from the middle.</summary>
    public static MeshSketch Fallen(float radius, int count, params Color[] colors)
    {
        // The seed is the count, so heaps of equal count share one pattern, spread to their
        // radius. Unless count is 0, colors needs at least one entry, since its length is a
        // divisor below.
        var (leaves, chance) = (new MeshSketch(), new Random(count));
        for (var i = 0; i < count; i++)
        {
            var (sin, cos) = MathF.SinCos(chance.NextSingle() * MathF.Tau);
            // The distance is drawn evenly, without the square root that an even spread over a
            // disc needs. About half of the leaves fall within half the radius, a quarter of the
            // area, and so the heap thins outwards.
            var (away, size) = (radius * chance.NextSingle(), 0.045f + 0.05f * chance.NextSingle());
            leaves.Add(new MeshSketch().Quad(new Vector3(-size, 0, 0), new(0, 0.02f, size * 0.55f), new(size, 0.01f, 0), new(0, 0, -size * 0.55f))
                .Turn(Vector3.UnitY, chance.Next(360)).Move(sin * away, 0.03f, cos * away).Of(Stuff.Plain, colors[i % colors.Length]));
        }
        // With normals that point straight up, the tilted leaves take the light like flat ground.
        // The ref makes this write into the corners of the mesh itself.
        foreach (ref var corner in leaves.Corners) corner.Normal = Vector3.UnitY;
        return leaves;
    }

    /// <summary>A woven rug with a border and a field in its middle, to sit on.</summary>
    public static MeshSketch Rug(Color cloth, Color border)
    {
        var rug = new MeshSketch();
        // Five boxes share a middle at 0.01, and each is 0.006 thicker than the one before, so its
        // top stands 0.003 higher and shows. The widths are 3.6, 2.94, 2.2, 1.62 and 0.8: the
        // smaller factor for odd i widens the cloth and leaves the border's strips narrower.
        foreach (var (i, color) in new[] { border, cloth, border, Color.Lerp(cloth, white, 0.25f), border }.Index())
            rug.Add(MeshSketch.Box(3.6f - i * (i % 2 == 0 ? 0.7f : 0.66f), 0.02f + 0.006f * i,
                2.6f - i * (i % 2 == 0 ? 0.56f : 0.52f)).Move(0, 0.01f, 0).Of(Stuff.Cloth, color));
        return rug;
    }

    /// <summary>Fish that dry in the wind, on a frame along x.</summary>
    public static MeshSketch DryingFish()
    {
        var frame = new MeshSketch();
        // The legs lean across the middle: one that starts at z = 0.5 ends at -0.075. A pair
        // crosses at a height of about 1.81, and the upper bar at 1.95 lies in the fork above.
        foreach (var x in new[] { -1.5f, 1.5f })
            foreach (var z in new[] { -0.5f, 0.5f })
                frame.Add(MeshSketch.Tube([new(x, -0.1f, z), new(x, 2.1f, -z * 0.15f)], 0.05f, 5).Of(Stuff.Wood));
        // The lower bar runs along the outer side of the front legs, which have come in to about z
        // = 0.16 at that height.
        foreach (var (y, z) in new[] { (1.95f, 0f), (1.2f, 0.2f) })
        {
            frame.Add(MeshSketch.Tube([new(-1.75f, y, z), new(1.75f, y, z)], 0.035f, 4).Of(Stuff.Wood));
            for (var fish = 0; fish < 11; fish++)
                frame.Add(MeshSketch.Lathe([new(0.005f, -0.5f), new(0.075f, -0.36f), new(0.06f, -0.16f), new(0.012f, -0.04f),
                    new(0.05f, 0.02f)], 5)
                    .Scale(0.5f, 1, 1).Move(-1.4f + fish * 0.28f, y - 0.03f, z)
                        .Of(Stuff.Plain, fish % 3 == 0 ? new(0.72f, 0.56f, 0.42f) : new(0.60f, 0.62f, 0.66f)));
        }
        return frame;
    }

    /// <summary>A rope along x from which little flags hang in the wind.</summary>
    public static ModelNode Bunting(float length, float sag, params ReadOnlySpan<Color> colors)
    {
        const float Light = 3;                                                    // the wind takes them like leaves that are so much higher
        var bunting = MeshSketch.Tube([.. Enumerable.Range(0, 9).Select(i => At(i / 8f))], static _ => new(0.02f), 3,
            hasEnds: false).Of(Stuff.Wood);
        // One flag for each full 0.8 metres: a rope of 5 metres gets six. A shorter rope than 0.8
        // stays bare; for a longer one colors must not be empty, since its length is a divisor.
        var count = (int)(length / 0.8f);
        for (var i = 0; i < count; i++)
        {
            // A flag takes the middle 76 percent of its share of the rope, so gaps remain between
            // neighbours.
            var (a, b) = (At((i + 0.12f) / count), At((i + 0.88f) / count));
            var tip = (a + b) / 2 + new Vector3(0, -0.62f, 0.12f * MathF.Sin(i * 2.1f));
            bunting.Add(new MeshSketch().Triangle(new(a), new(tip), new(b)).Flat()
                .Of(Stuff.Cloth, colors[i % colors.Length]));
        }
        // InWind turns the mesh half around z and stretches it by 3, so that a point at -0.62 is
        // stored at 1.86 for the shader. The node's scale of 1/3 and its own half turn bring it
        // back.
        return InWind("Flags", bunting, Light);

        // A parabola that is 0 at both ends and, with a share of 0.5, exactly -sag in the middle.
        Vector3 At(float share) => new((share - 0.5f) * length, -4 * sag * share * (1 - share), 0);
    }

    /// <summary>Something that hangs from 0 and sways in the wind, upside down as <see cref="Blown"/>.</summary>
    /// <param name="light">How light it is: the wind takes it like leaves that are so many times higher.</param>
    public static ModelNode InWind(string name, MeshSketch hanging, float light) => new(name)
    {
        Mesh = hanging.Turn(Vector3.UnitZ, 180).Scale(1, light, 1).Cover(blown),
        Scale = new(1, 1 / light, 1), Rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, MathF.PI),
    };

    /// <summary>
    /// The common surface with another shader, whose wind depends on height in the model. It is
    /// two-sided because flags and cloths are single layers of faces.
    /// </summary>
    static readonly Surface blown = StuffStrips.Surface with { Name = "Blown", Shader = "Foliage", IsTwoSided = true };

    /// <summary>
    /// A cloth in the wind, between two corners above. It hangs upside down in its model, since the shader's wind takes high parts: so its upper edge
    /// stays where it is.
    /// </summary>
    public static ModelNode Blown(string name, float wide, float high, Vector3 at, Color cloth, float turn = 0)
    {
        const int Rows = 5;
        const float Long = 6;                                                     // wind grows up to this height
        // The sheet is stored from y = 0, its upper edge, to 6, whatever its real height. The
        // node's scale does the rest: 0.25 for a cloth of 1.5 metres.
        var sheet = new MeshSketch();
        for (var row = 0; row < Rows; row++)
            sheet.Quad(Corner(0, row), Corner(1, row), Corner(1, row + 1), Corner(0, row + 1));
        sheet.Smooth(90).Of(Stuff.Cloth, cloth).Cover(blown);
        // One normal for the whole cloth replaces those it had and evens out its light. It is
        // meant for the stored, upside-down sheet: after the half turn its y of -0.35 points up.
        foreach (ref var corner in sheet.Corners) corner.Normal = Vector3.Normalize(new(0, -0.35f, 1));
        // The right factor acts first: the half turn around z sets the cloth upright, then turn,
        // in degrees, goes around y. Swapped, the cloth would turn the other way.
        return new(name)
        {
            Mesh = sheet, Position = at, Scale = new(1, high / Long, 1),
            Rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY,
                turn * MathF.PI / 180) * Quaternion.CreateFromAxisAngle(Vector3.UnitZ, MathF.PI),
        };

        // The half turn mirrors x, so side 0, stored at -wide / 2, ends up at +wide / 2. Adding
        // side to the phase lets the two edges ripple differently.
        Vector3 Corner(int side, int row) => new((side - 0.5f) * wide, row * Long / Rows, 0.09f * MathF.Sin(row * 1.6f + side));
    }
}
