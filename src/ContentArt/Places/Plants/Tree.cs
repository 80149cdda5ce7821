using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>
/// Models of trees, with a metre of root below their foot. Crowns are painted clumps that turn to the viewer; their normals point away from the
/// crown's middle, so that many flat things look like one round one.
/// </summary>
sealed partial class Tree(int seed)
{
    readonly Random chance = new(seed);

    float Between(float low, float high) => low + (high - low) * chance.NextSingle();

    /// <summary>An old pine: a bent trunk, and clouds of needles on branches to both sides.</summary>
    /// <param name="isFar">Whether nobody comes near it, so that a third of the triangles is enough.</param>
    public MeshSketch Pine(float height, bool isFar = false)
    {
        var lean = Between(0.10f, 0.24f) * height;
        Vector3[] trunk =
        [
            new(0, -1, 0), new(0, 0, 0), new(-lean * 0.35f, height * 0.28f, lean * 0.1f),
            new(lean * 0.2f, height * 0.55f, -lean * 0.15f), new(lean * 0.9f, height * 0.80f, 0),
            new(lean * 1.3f, height * 0.95f, 0),
        ];
        var tree = Trunk(trunk, height * 0.045f, isFar ? 3 : 4);
        tree.Add(Needles(trunk[^1] + new Vector3(0, 0.1f, 0), height * 0.20f, isFar));

        const int Branches = 6;
        for (var i = 0; i < Branches; i++)
        {
            var share = 0.42f + 0.5f * i / Branches;
            var from = Along(trunk, share);
            var turn = i * 2.4f + Between(-0.4f, 0.4f);
            var reach = height * (0.40f - 0.24f * (share - 0.42f) / 0.5f) * Between(0.85f, 1.1f);
            var to = from + new Vector3(MathF.Cos(turn) * reach, reach * 0.22f, MathF.Sin(turn) * reach);
            if (!isFar) tree.Add(Trunk([from, to], height * 0.016f, 3));
            tree.Add(Needles(to, height * Between(0.14f, 0.20f), isFar));
        }
        return tree;
    }

    /// <summary>A fir, whose boughs hang in uneven tiers.</summary>
    public MeshSketch Fir(float height)
    {
        const int Tiers = 9;
        var tree = Trunk([new(0, -1, 0), new(0, height * 0.93f, 0)], height * 0.018f, 3);
        for (var tier = 0; tier < Tiers; tier++)
        {
            var up = tier / (Tiers - 1f);
            var (at, light) = (height * (0.17f + 0.79f * MathF.Pow(up, 0.92f)), 0.70f + 0.30f * up);
            var reach = height * (0.020f + 0.165f * MathF.Pow(1 - up, 0.85f)) * Between(0.72f, 1.16f);
            tree.Add(Clump(new(Between(-0.16f, 0.16f) * reach, at, 0), Vector3.UnitY, new(reach, 0.72f * reach + 0.030f * height),
                Leaf.Fir, Color.White, light));
        }
        return tree;
    }

    /// <summary>A flat cloud of needles around the end of a branch.</summary>
    MeshSketch Needles(Vector3 middle, float radius, bool isFar)
    {
        if (isFar) return Clump(middle, Vector3.Normalize(new(0, 1, 1)), new(radius * 1.15f, radius * 0.6f), Leaf.Pine, Color.White, 0.85f);
        var cloud = new MeshSketch();
        for (var i = 0; i < 3; i++)                                              // one lies in the light, on two in its shade
        {
            var (sin, cos) = MathF.SinCos(i * MathF.PI + Between(-0.6f, 0.6f));
            var outwards = i == 0 ? Vector3.Zero : new Vector3(cos, -0.28f, sin);
            cloud.Add(Clump(middle + outwards * radius * 0.48f + new Vector3(0, i == 0 ? 0.16f * radius : 0, 0),
                Vector3.Normalize(outwards + (i == 0 ? 1 : 0.5f) * Vector3.UnitY),
                new Vector2(i == 0 ? 1.04f : 0.86f, i == 0 ? 0.78f : 0.64f) * (radius * Between(0.84f, 1.12f)), Leaf.Pine, Color.White,
                    i == 0 ? 0.86f : 0.56f));
        }
        return cloud;
    }

    /// <summary>A tree of gardens and woods, seen from some way off.</summary>
    public MeshSketch Round(Leaf leaf, float height, float width, Color tint) =>
        Crowned(leaf, height, width, tint, fork: Between(0.27f, 0.35f), clouds: 9, clumps: 6, parts: 2);

    /// <summary>A tree in blossom, whose boughs part low and reach far out, for places where people walk.</summary>
    public MeshSketch Cherry(float height, float width) =>
        Crowned(Leaf.Blossom, height, width, Color.White, fork: 0.25f, clouds: 12, clumps: 7, parts: 3);

    /// <summary>A tree with a round crown of many clouds, each on the end of a bough.</summary>
    /// <param name="fork">The share of its height at which the trunk parts.</param>
    /// <param name="clumps">The number of pictures of leaves in each cloud.</param>
    /// <param name="parts">The number of parts of a bough: the fewer, the coarser is all wood.</param>
    MeshSketch Crowned(Leaf leaf, float height, float width, Color tint, float fork, int clouds, int clumps, int parts)
    {
        const float Below = 1.36f;                                               // 1 would be half a ball, 2 a whole one
        var (limbs, thick) = (parts + 2, height * 0.036f);
        var (lean, aside) = (Between(-0.07f, 0.07f) * height, Between(-0.05f, 0.05f) * height);
        var (top, heart) = (new Vector3(lean, fork * height, aside), new Vector3(0.6f * lean, 0.60f * height, 0.6f * aside));
        Vector3[] trunk = [new(0, -1, 0), .. Bend(new(0, -0.05f, 0), new(-0.9f * lean, 0.55f * top.Y, 0.9f * aside), top, parts)];
        var tree = MeshSketch.Tube(trunk, share => new(thick * (1 + 1.1f * MathF.Exp(-6 * share) - 0.15f * share)), parts + 2, hasEnds: false)
            .Smooth(90).Wear(Leaf.Bark);

        var size = 0.60f * width / MathF.Sqrt(clouds);
        var half = new Vector3(0.5f * width - 0.8f * size, 0.40f * height - 0.5f * size, 0.5f * width - 0.8f * size);
        var middles = new Vector3[clouds];
        for (var i = 0; i < clouds; i++)
        {
            var up = 1 - Below * (i + 0.5f) / clouds;
            var (sin, cos) = MathF.SinCos(i * MeshSketch.GoldenAngle + seed);
            var ring = MathF.Sqrt(1 - up * up);
            middles[i] = heart + new Vector3(cos * ring, up, sin * ring) * half * Between(0.84f, 1.10f);
        }
        var ways = Enumerable.Range(0, limbs).Select(limb => (limb * 2 + 1) * clouds / (2 * limbs)).ToDictionary(static end => end, end =>
            Bend(top - new Vector3(0, Between(0, 0.05f) * height, 0), Elbow(top, middles[end]), middles[end], parts));
        foreach (var way in ways.Values) tree.Add(Bough(way, 0.62f * thick));
        for (var i = 0; i < clouds; i++)
        {
            if (!ways.ContainsKey(i) && parts == 3 && i % 2 == 0)
            {
                var from = ways.Values.Select(static way => way[way.Length / 2]).MinBy(joint => Vector3.Distance(joint, middles[i]));
                tree.Add(Bough(Bend(from, Elbow(from, middles[i]), Vector3.Lerp(from, middles[i], 0.85f), 2), 0.26f * thick));
            }
            AddCloud(tree, middles[i], heart, size * Between(0.66f, 1.38f), clumps, leaf,
                tint * Color.Lerp(new(0.95f, 0.95f, 0.95f), Color.White, Between(0, 1)));
        }
        return tree;

        // Boughs reach out first, and then up to the light.
        Vector3 Elbow(Vector3 from, Vector3 to) => from + (to - from) * new Vector3(0.62f, 0.30f, 0.62f)
            + new Vector3(Between(-0.04f, 0.04f), 0, Between(-0.04f, 0.04f)) * width;

        static MeshSketch Bough(Vector3[] way, float size) =>
            MeshSketch.Tube(way, share => new(size * (1 - 0.72f * share)), 3, hasEnds: false).Smooth(90).Wear(Leaf.Bark);
    }

    /// <summary>Points along a curve that leaves for a point and arrives from there.</summary>
    static Vector3[] Bend(Vector3 from, Vector3 over, Vector3 to, int parts) =>
        [.. Enumerable.Range(0, parts + 1).Select(part => part / (float)parts)
            .Select(share => Vector3.Lerp(Vector3.Lerp(from, over, share), Vector3.Lerp(over, to, share), share))];

    /// <summary>Adds a round cloud of leaves or blossoms: light above, deep in colour below and within the crown.</summary>
    void AddCloud(MeshSketch tree, Vector3 middle, Vector3 heart, float size, int clumps, Leaf leaf, Color tint)
    {
        var (deep, turn) = (DeepOf(leaf), Between(0, 6));
        for (var i = 0; i < clumps; i++)
        {
            var (rise, isSpray) = (1 - 1.6f * (i + 0.5f) / clumps, i % 5 == 3);
            var ((sin, cos), ring) = (MathF.SinCos(i * MeshSketch.GoldenAngle + turn), MathF.Sqrt(1 - rise * rise));
            var off = new Vector3(cos * ring, 0.70f * rise, sin * ring) * (isSpray ? Between(1.05f, 1.30f) : Between(0.60f, 0.85f));
            var outwards = Vector3.Normalize(off + 0.8f * Vector3.Normalize(middle - heart));
            var light = Math.Clamp(0.42f + 0.62f * outwards.Y + 0.22f * rise, 0, 1);
            var half = size * (isSpray ? Between(0.62f, 0.90f) : Between(1.15f, 1.50f)) / MathF.Sqrt(clumps);
            outwards.Y = Math.Max(outwards.Y, -0.2f);                            // leaves that face straight down would be black
            tree.Add(Clump(middle + off * size, outwards, new Vector2(1, 0.86f) * half, leaf,
                tint * Color.Lerp(deep, Color.White, light), 0.70f + 0.30f * light));
        }
    }

    /// <summary>The colour of leaves in their crown's own shade.</summary>
    static Color DeepOf(Leaf leaf) => leaf == Leaf.Blossom ? new(0.92f, 0.67f, 0.79f) : new(0.70f, 0.78f, 0.70f);

    /// <summary>A little tree as gardeners bend it, with a flat cloud on each bough.</summary>
    public MeshSketch Dwarf(Leaf leaf, float height)
    {
        Vector3[] stem = [new(0, -0.05f, 0), new(0.15f, 0.20f, 0.02f), new(-0.10f, 0.46f, 0.05f), new(0.10f, 0.72f, 0), new(0.02f, 0.92f, 0)];
        var tree = Trunk([.. stem.Select(point => point * height)], height * 0.062f, 6);
        (int From, Vector3 Middle, float Size)[] pads =
            [(2, new(-0.46f, 0.50f, 0.10f), 0.23f), (1, new(0.46f, 0.42f, -0.06f), 0.21f), (3, new(0.40f, 0.76f, 0.12f), 0.20f),
                (3, new(-0.28f, 0.84f, -0.16f), 0.18f), (4, new(0.02f, 1.02f, 0), 0.24f)];
        foreach (var (from, middle, size) in pads)
        {
            tree.Add(Trunk([stem[from] * height, (middle - new Vector3(0, 0.04f, 0)) * height], height * 0.020f, 4));
            for (var i = 0; i < 6; i++)
            {
                var (side, front) = MathF.SinCos(i * MathF.Tau / 5);
                var away = i == 5 ? Vector3.Zero : new Vector3(front, 0, side) * size * 0.62f;
                tree.Add(Clump((middle + away + new Vector3(0, i == 5 ? 0.05f : 0, 0)) * height, Vector3.Normalize(away + new Vector3(0, 0.2f, 0)),
                    new Vector2(0.62f, 0.46f) * (size * height * Between(0.9f, 1.1f)), leaf, Color.White, i == 5 ? 1 : 0.80f + 0.05f * i));
            }
        }
        return tree;
    }

    /// <summary>A trunk as thick as a tower, with roots like walls.</summary>
    /// <param name="tip">How much thinner the trunk ends, as a share.</param>
    MeshSketch OldTrunk(float height, Vector3[] trunk, float tip = 0)
    {
        const int Roots = 7;
        var thick = height * 0.085f;
        var tree = MeshSketch.Tube(trunk, share => new(thick * (1.32f - 0.62f * share - tip * Ease.Step(0.5f, 1, share))), 11,
            hasEnds: false).Smooth(90).Wear(Leaf.Bark);
        for (var root = 0; root < Roots; root++)
        {
            var (sin, cos) = MathF.SinCos(root * MathF.Tau / Roots + Between(-0.25f, 0.25f));
            var (out_, reach) = (new Vector3(cos, 0, sin), thick * Between(2.3f, 3.3f));
            tree.Add(MeshSketch.Tube([out_ * thick * 0.5f + new Vector3(0, thick * 1.9f, 0),
                out_ * thick * 1.25f + new Vector3(0, thick * 0.55f, 0), out_ * reach * 0.75f + new Vector3(0, 0.25f, 0),
                out_ * reach - new Vector3(0, 0.8f, 0)], share => new(thick * (0.52f - 0.36f * share)), 6, hasEnds: false)
                    .Smooth(90).Wear(Leaf.Bark));
        }
        return tree;
    }

    /// <summary>A dead tree of a thousand years, with boughs as large as trees.</summary>
    public MeshSketch Dead(float height, float width)
    {
        const int Limbs = 7;
        var thick = height * 0.085f;
        Vector3[] trunk = [new(0, -2, 0), new(0, 0, 0), new(-0.5f, height * 0.16f, 0.2f), new(0.3f, height * 0.32f, -0.2f),
            new(0.9f, height * 0.46f, 0)];
        var tree = OldTrunk(height, trunk);
        for (var limb = 0; limb < Limbs; limb++)
        {
            var (sin, cos) = MathF.SinCos(limb * MathF.Tau / Limbs + Between(-0.3f, 0.3f));
            Fork(trunk[4] - new Vector3(0, Between(0.4f, 3), 0), Vector3.Normalize(new(cos, Between(0.35f, 1.2f), sin)),
                width * Between(0.17f, 0.24f), thick * 0.42f, 4);
        }
        return tree;

        // A part of a bare bough bends, and ends in two thinner ones.
        void Fork(Vector3 from, Vector3 way, float length, float size, int parts)
        {
            var bent = Vector3.Normalize(way + new Vector3(Between(-0.5f, 0.5f), Between(-0.15f, 0.4f), Between(-0.5f, 0.5f)));
            var (middle, to) = (from + way * length * 0.5f, from + way * length * 0.5f + bent * length * 0.5f);
            tree.Add(MeshSketch.Tube([from, middle, to], share => new(size * (1 - 0.36f * share)), parts > 2 ? 5 : 3, hasEnds: false)
                .Smooth(90).Wear(Leaf.Bark));
            if (parts == 0) return;
            var aside = Vector3.Normalize(Vector3.Cross(bent, new(Between(-1, 1), Between(-1, 1), Between(-1, 1)))) * Between(0.45f, 0.8f);
            Fork(to, Vector3.Normalize(bent + aside), length * Between(0.62f, 0.86f), size * 0.62f, parts - 1);
            Fork(Vector3.Lerp(middle, to, Between(0.5f, 1)), Vector3.Normalize(bent - aside), length * Between(0.62f, 0.86f),
                size * 0.58f, parts - 1);
        }
    }

    /// <summary>A tree as it is seen from afar: its trunk, and some of its clumps, each wider.</summary>
    /// <param name="one">The number of clumps of which one is left.</param>
    /// <param name="wood">The share of its height up to which boughs are seen below the crown.</param>
    public static MeshSketch Afar(MeshSketch tree, int one = 3, float wood = 0.42f)
    {
        var corners = tree.Corners;
        var (far, clumps, boughs) = (new MeshSketch(), 0, wood * tree.Bounds.Max.Y);
        for (var i = 0; i < corners.Length; i += 3)
        {
            var (a, b, c) = (corners[i], corners[i + 1], corners[i + 2]);
            if (a.LightCoord == default)
            {
                if (Math.Min(a.Position.Y, Math.Min(b.Position.Y, c.Position.Y)) < boughs) far.Triangle(a, b, c, tree.Surfaces[i / 3]);
            }
            else if (clumps++ / 2 % one == 0) far.Triangle(Wider(a), Wider(b), Wider(c), tree.Surfaces[i / 3]);
        }
        return far;

        Corner Wider(Corner corner)
        {
            var spread = (corner.LightCoord - new Vector2(0.5f)) * (0.94f * MathF.Sqrt(one));
            return corner with { LightCoord = Vector2.Clamp(new Vector2(0.5f) + spread, new(0.01f), new(0.99f)) };
        }
    }

    /// <summary>Bushes for a tree's shade, around its foot.</summary>
    public MeshSketch Bushes()
    {
        var bushes = new MeshSketch();
        for (var i = 0; i < 3; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MeshSketch.GoldenAngle + seed);
            var size = Between(0.5f, 0.95f);
            bushes.Add(Clump(new Vector3(cos, 0, sin) * Between(0.7f, 1.5f) + new Vector3(0, size * 0.35f, 0),
                Vector3.Normalize(new Vector3(cos, 1, sin)), new(size, size * 0.72f), Leaf.Foliage, Color.White, Between(0.6f, 0.8f)));
        }
        return bushes;
    }

    /// <summary>Bushes that hang on a wall of rock.</summary>
    public MeshSketch Thicket(Vector3 at, Vector3 outwards, float size)
    {
        var thicket = new MeshSketch();
        for (var i = 0; i < 2; i++)
            thicket.Add(Clump(at + new Vector3(Between(-0.8f, 0.8f), 0.3f - 0.6f * i, Between(-0.8f, 0.8f)) * size,
                Vector3.Normalize(outwards + (1.2f - i) * Vector3.UnitY),
                new Vector2(1, 0.66f) * (size * Between(0.8f, 1.1f)), i == 0 ? Leaf.Foliage : Leaf.Pine, Color.White, 0.9f - 0.25f * i));
        return thicket;
    }

    /// <summary>A painted card that the game turns to the viewer. In other programs it is a small one that faces outwards.</summary>
    /// <param name="half">Metres from the card's middle to its edges.</param>
    MeshSketch Clump(Vector3 middle, Vector3 outwards, Vector2 half, Leaf leaf, Color tint, float light)
    {
        const float Fixed = 0.35f, Spread = 0.78f, Farthest = 4;             // metres, as in the shader
        var facing = Vector3.Normalize(outwards * new Vector3(1, 0.45f, 1) + new Vector3(Between(-0.4f, 0.4f), 0.15f, Between(-0.4f, 0.4f)));
        var side = Vector3.Normalize(Vector3.Cross(Vector3.UnitY, facing));
        var up = Vector3.Cross(facing, side) * half.Y * Fixed;
        side *= half.X * Fixed;
        var card = new MeshSketch().Quad(middle - side - up, middle + side - up, middle + side + up, middle - side + up);
        foreach (ref var corner in card.Corners)
        {
            var edge = new Vector2(corner.TexCoord.X * 2 - 1, 1 - corner.TexCoord.Y * 2);
            corner.LightCoord = new Vector2(0.5f) + edge * half * (Spread / Farthest / 2);
            corner.Normal = Vector3.Normalize(outwards + new Vector3(0, 0.12f * edge.Y, 0));
            corner.Color = tint * Shade(light + 0.03f * edge.Y);
        }
        return card.Wear(leaf);
    }

    /// <summary>A willow: curtains of twigs that fall from a high crown.</summary>
    /// <param name="bend">Metres by which the trunk strays aside.</param>
    public MeshSketch Willow(float height, float bend = 0.3f)
    {
        var tree = Trunk([new(0, -1, 0), new(0, 0, 0), new(bend, height * 0.3f, 0), new(0, height * 0.62f, 0.2f)], height * 0.045f, 6);
        for (var i = 0; i < 15; i++)
        {
            var turn = i * 2.4f;
            var inner = i >= 9;
            var (sin, cos) = MathF.SinCos(turn);
            var outwards = new Vector3(cos, 0, sin);
            var side = new Vector3(-sin, 0, cos) * height * (inner ? 0.17f : 0.20f);
            var away = height * (inner ? 0.16f : Between(0.28f, 0.36f));
            var drop = height * (inner ? 0.45f : Between(0.55f, 0.72f));
            var crown = new Vector3(0, height * (inner ? 0.98f : 0.92f), 0) + outwards * away * 0.25f;
            var shoulder = new Vector3(0, height * (inner ? 0.90f : 0.80f), 0) + outwards * away;
            var hem = shoulder + outwards * height * 0.03f - new Vector3(0, drop, 0);
            tree.Add(Curtain(crown, shoulder, hem, side, outwards));
            if (inner) continue;
            var dome = new Vector3(0, height * (i % 3 == 0 ? 0.95f : 0.84f), 0) + outwards * height * (i % 3 == 0 ? 0.08f : 0.27f);
            tree.Add(Clump(dome, Vector3.Normalize(outwards + 1.4f * Vector3.UnitY), new(height * 0.16f, height * 0.13f), Leaf.Foliage,
                new(0.86f, 0.93f, 0.80f), 0.96f));
        }
        return tree;
    }

    static MeshSketch Curtain(Vector3 crown, Vector3 shoulder, Vector3 hem, Vector3 side, Vector3 outwards)
    {
        var curtain = new MeshSketch();
        (Vector3 Middle, float Wide, float Down)[] rows =
            [(crown, 0.5f, 0), (shoulder, 1, 0.2f), (Vector3.Lerp(shoulder, hem, 0.5f), 1.05f, 0.6f), (hem, 0.95f, 1)];
        for (var row = 0; row + 1 < rows.Length; row++)
            curtain.Quad(Spot(rows[row + 1], -1), Spot(rows[row + 1], 1), Spot(rows[row], 1), Spot(rows[row], -1));
        return curtain.Wear(Leaf.Willow);

        Corner Spot((Vector3 Middle, float Wide, float Down) row, int edge) =>
            new(row.Middle + side * (edge * row.Wide) - outwards * 0.06f)
        {
            Normal = Vector3.Normalize(
                outwards + Vector3.UnitY * (0.9f - row.Down) + Vector3.Normalize(side) * edge * 0.4f),
            TexCoord = new((edge + 1) / 2f, row.Down),
            Color = Shade(1.02f - 0.3f * row.Down),
        };
    }

    /// <summary>A group of bamboo stalks that lean apart.</summary>
    public MeshSketch Bamboo(float height)
    {
        var group = new MeshSketch();
        for (var i = 0; i < 5; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 2.4f + seed);
            var away = 0.35f + 0.22f * i;
            var foot = new Vector3(cos * away, -0.4f, sin * away);
            var tall = height * Between(0.72f, 1.05f);
            var bend = new Vector3(cos, 0, sin) * tall * Between(0.05f, 0.13f);
            var tip = foot + bend + new Vector3(0, tall, 0);
            Vector3[] stalk = [foot, foot + bend * 0.25f + new Vector3(0, tall * 0.55f, 0), tip];
            group.Add(MeshSketch.Tube(stalk, share => new(0.055f - 0.04f * share), 3, hasEnds: false).Wear(Leaf.Stalk));
            for (var spray = 0; spray < 5; spray++)
            {
                var share = 0.46f + 0.14f * spray;
                var turn = i + spray * 2.1f;
                var outwards = new Vector3(MathF.Cos(turn), 0.2f, MathF.Sin(turn));
                var at = Vector3.Lerp(foot, tip, share) + bend * (share * share - share) + outwards * 0.45f;
                group.Add(Clump(at, Vector3.Normalize(outwards), new(height * Between(0.10f, 0.135f)), Leaf.Bamboo,
                    Color.White, 0.7f + 0.3f * share));
            }
        }
        return group;
    }

    /// <summary>A burnt tree.</summary>
    public MeshSketch Charred(float height)
    {
        Vector3[] trunk =
        [
            new(0, -1, 0), new(0, 0, 0), new(Between(-0.3f, 0.3f), height * 0.4f, Between(-0.3f, 0.3f)),
            new(Between(-0.9f, 0.9f), height, Between(-0.9f, 0.9f)),
        ];
        var tree = Trunk(trunk, height * 0.045f, 5);
        for (var branch = 0; branch < 5; branch++)
        {
            var share = 0.36f + 0.12f * branch;
            var (sin, cos) = MathF.SinCos(branch * 2.4f + Between(-0.4f, 0.4f));
            var (from, reach) = (Along(trunk, share), height * (0.5f - 0.45f * share));
            var tip = from + new Vector3(cos, 0.8f, sin) * reach;
            tree.Add(Trunk([from, tip], height * 0.018f, 3));
            foreach (var aside in new[] { -0.5f, 0.4f })
            {
                var fork = Vector3.Lerp(from, tip, 0.65f + 0.2f * aside);
                var twig = new Vector3(cos - sin * aside * 2, 1.3f, sin + cos * aside * 2) * reach * 0.34f;
                tree.Add(Trunk([fork, fork + twig], height * 0.009f, 3));
            }
        }
        return tree.Paint(static corner => corner.Color * new Color(0.62f, 0.56f, 0.55f));
    }

    static MeshSketch Trunk(Vector3[] path, float radius, int around) =>
        MeshSketch.Tube(path, share => new(radius * (1.25f - 0.95f * share)), around, hasEnds: false)
            .Smooth(90).Wear(Leaf.Bark);

    /// <summary>The point at a share of a path's height.</summary>
    static Vector3 Along(Vector3[] path, float share)
    {
        var height = path[^1].Y * share;
        for (var i = 1; i < path.Length; i++)
            if (path[i].Y >= height)
                return Vector3.Lerp(path[i - 1], path[i], (height - path[i - 1].Y) / (path[i].Y - path[i - 1].Y));
        return path[^1];
    }

    /// <summary>The colour of shade for an amount of light: the less there is, the bluer it is.</summary>
    static Color Shade(float light)
    {
        light = Math.Min(light, 1);
        return new(light, MathF.Pow(light, 0.94f), MathF.Pow(light, 0.74f));
    }
}
