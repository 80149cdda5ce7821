using Vantor.ContentArt.Modelling;
using Vantor.ContentArt.People;
using Vantor.Engine;
using static Vantor.ContentArt.People.Dye;

namespace Vantor.ContentArt.Creatures;

/// <summary>
/// A general who refused to die: twice a man's height, in armour, horned, masked, and with the banners
/// of a lost army on his back.
/// </summary>
sealed class Warlord
{
    /// <summary>How much larger than a man he is, and how much those are whom whole parties fight.</summary>
    const float Size = 2, GiantSize = 3;

    const int FirstGiant = 315;

    enum Crown { Buffalo, Antlers, Ram, Rays }

    enum Arms { Glaive, Trident, Scythe, Maul }

    /// <summary>The game's numbers of bosses, with what each is dyed like, what grows on his helmet and what burns in him.</summary>
    static readonly (int Kind, Look Look)[] looks =
    [
        (0, new("8E1F1A", "1E1B1E", "C9BBA0", "2A2320", "FF7A2E", Crown.Buffalo, Arms.Glaive)),
        (315, new("E4DCC4", "6A7C94", "F4F0E4", "E8DCB8", "9CE8FF", Crown.Antlers, Arms.Trident)),
        (601, new("1E7A78", "12303C", "A8D0C4", "7CC4B4", "3CF0D8", Crown.Antlers, Arms.Trident)),
        (602, new("5A2E7E", "1C1626", "B8A8CC", "3A2A4C", "D85CFF", Crown.Ram, Arms.Scythe)),
        (603, new("C8922A", "5E1E18", "F0DCA8", "E8D8B0", "FFD83C", Crown.Rays, Arms.Glaive)),
        (607, new("7A4E2A", "2E241C", "B89C74", "C8B48C", "FFA02C", Crown.Ram, Arms.Maul)),
        (608, new("4E5A48", "161A18", "B8C0A4", "D8D4BC", "7CFF5A", Crown.Antlers, Arms.Scythe)),
        (609, new("5E7890", "2A343E", "DCE6EC", "A8B8C4", "6CC8FF", Crown.Ram, Arms.Maul)),
        (610, new("2E7A4E", "1C2E26", "B8D0B0", "C8A24A", "B8FF6A", Crown.Rays, Arms.Glaive)),
        (611, new("8A5A2A", "33261E", "D8C09C", "A8743A", "FFC85A", Crown.Rays, Arms.Trident)),
    ];

    readonly record struct Look(Dyes Dyes, Color Horn, Color Ember, Crown Crown, Arms Arms)
    {
        public Look(string cloth, string deep, string light, string horn, string ember, Crown crown, Arms arms)
            : this(new(Dyes.Hex(cloth), Dyes.Hex(deep), Dyes.Hex(light), Dyes.Hex("B98A3E")), Dyes.Hex(horn), Dyes.Hex(ember), crown, arms) { }
    }

    readonly Dyes dyes;
    readonly Color horn, ember;
    readonly Crown crown;
    readonly Arms arms;
    static readonly Surface glow = new("Ember") { Shader = "Unlit" };

    /// <summary>
    /// The frames on which the blows of his actions land; the game reckons with them. Actions with the same frames
    /// share a motion.
    /// </summary>
    static readonly (int[] Hits, int[] Actions)[] blows =
    [
        ([7], [304]), ([14], [705]), ([15], [721]), ([16], [401, 714]), ([18], [725, 745]), ([21], [774]),
        ([23], [542, 543, 773]), ([25], [731, 765, 776]),
        ([26], [712]), ([27], [775]), ([28], [711]), ([29], [203]), ([30], [752]), ([31], [301]),
        ([32], [501, 511, 544, 761]), ([34], [741]), ([35], [701]),
        ([36], [531]), ([38], [769]), ([39], [762]), ([41], [722]), ([42], [751, 755]), ([45], [742]), ([46], [702]),
        ([47], [732]), ([108], [562]),
        ([11, 25], [552]), ([31, 73], [521]), ([26, 53, 80], [735]), ([7, 21, 33, 47, 60], [757]),
    ];

    readonly Character character;

    Warlord(Character character, Look look) => (this.character, (dyes, horn, ember, crown, arms)) = (character, look);

    public static void Make(ContentOutput output, string bundle)
    {
        var character = new Character(output, bundle, Figure.Man, Size) { Skin = Dyes.Hex("5E5A58") };
        character.Paint();
        var giant = new Character(output, bundle, Figure.Man, GiantSize) { Skin = character.Skin };
        Parallel.ForEach(looks, look => new Warlord(look.Kind < FirstGiant ? character : giant, look.Look).Model(Monsters.ModelFile(bundle, look.Kind)));
        Move(character);
    }

    void Model(string file)
    {
        var (tailor, head, figure) = (character.Tailor, character.Head, character.Figure);
        var robe = new Robe(0, Deep, Black, Gold, Tribe, Gold, Sleeve.Wrapped, 0.40f, Pattern.Brocade, Shoulder.Wings);
        var mesh = head.Build(3, character.Skin).Add(robe.Make(tailor, dyes, character.Skin))
            .Add(new Legwear(0, Black, 1.25f, Footwear.Greaves, Deep, Gold).Make(tailor, dyes, character.Skin))
            .Add(new Cape(0, [CapeCut.Full], Tribe, Black, Gold, 0.30f, 0.32f, Pattern.Brocade, CapeCollar.Fur).Make(tailor, dyes, tribe: 1))
            .Add(new Hat(figure, head).Make(7, dyes)).Add(Mask()).Add(Horns()).Add(Mane()).Add(Banners()).Add(Cuirass())
            .Add(Weapon()).Add(Mantle());
        character.Model(file, Air(), ("Mesh", mesh, PeopleModels.surface), ("Embers", Embers(), glow));
    }

    /// <summary>Black plates with golden edges, and a golden ring around what burns within.</summary>
    MeshSketch Cuirass()
    {
        var tailor = character.Tailor;
        MeshSketch Edge(float height) => tailor.Trunk(height - 0.014f, height + 0.014f, _ => 0.034f, 3, 14)
            .Wear(Pattern.Metal, dyes[Gold]);
        var heart = character.Figure.Front(0, 1.235f, 0.030f);
        var ring = MeshSketch.Lathe([new(0.075f, 0), new(0.072f, 0.014f), new(0.050f, 0.016f), new(0.044f, 0)], 12)
            .Turn(Vector3.UnitX, 90).Move(heart)
            .Bind(character.Figure.Rig["Chest"]).Wear(Pattern.Metal, dyes[Gold]);
        return tailor.Trunk(1.08f, 1.40f, _ => 0.027f, 6, 14).Wear(Pattern.Plates, Dyes.Hex("5A5054")).Add(Edge(1.09f))
            .Add(Edge(1.39f)).Add(ring);
    }

    /// <summary>Too heavy for a man.</summary>
    MeshSketch Weapon()
    {
        var (figure, grip) = (character.Figure, character.Figure.Rig.Joint("R Weapon"));
        var glaive = new People.Weapon(figure, tribe: 3, kind: 1);
        var weapon = arms == Arms.Glaive ? glaive.Make(6, dyes) : Shaft().Add(arms switch { Arms.Trident => Trident(), Arms.Scythe => Scythe(), _ => Maul() })
            .Transform(glaive.InHand("R")).Bind(figure.Rig["R Weapon"]);
        return weapon.Move(-grip).Scale(1.32f).Move(grip);
    }

    MeshSketch Shaft()
    {
        var shaft = MeshSketch.Cylinder(0.017f, 1.30f, 8).Move(0, -0.42f, 0).Wear(Pattern.Wood, dyes[Black]);
        foreach (var height in new[] { -0.44f, -0.12f, 0.14f, 0.70f, 0.84f })
            shaft.Add(MeshSketch.Lathe([new(0.018f, 0), new(0.028f, 0.012f), new(0.028f, 0.034f), new(0.018f, 0.046f)], 8).Move(0, height, 0).Wear(Pattern.Metal, dyes[Gold]));
        return shaft;
    }

    MeshSketch Trident()
    {
        var head = MeshSketch.Loft([Edge(0.86f, 0.018f), Edge(0.96f, 0.040f), Edge(1.10f, 0.026f), Edge(1.34f, 0.001f)]).Flat();
        foreach (var side in new[] { -1, 1 })
            head.Add(MeshSketch.Tube([new(0, 0.86f, 0), new(0, 0.88f, side * 0.09f), new(0, 0.97f, side * 0.135f), new(0, 1.09f, side * 0.120f), new(0, 1.20f, side * 0.130f)],
                share => new(0.020f * (1.04f - share * share)), 5));
        return head.Wear(Pattern.Metal, dyes[Steel]);

        static Vector3[] Edge(float y, float wide) => [new(0, y, wide), new(0.012f, y, 0), new(0, y, -wide), new(-0.012f, y, 0)];
    }

    MeshSketch Scythe() => MeshSketch.Tube(Tailor.Curve([new(0, 0.84f, -0.06f), new(0, 0.98f, 0.10f), new(0, 1.02f, 0.32f), new(0, 0.93f, 0.55f), new(0, 0.74f, 0.72f)], 3),
        share => new Vector2(0.008f, 0.062f * (1.02f - share * share)), 4, up: Vector3.UnitY).Wear(Pattern.Metal, dyes[Steel]);

    MeshSketch Maul()
    {
        var head = MeshSketch.Lathe([new(0.05f, -0.17f), new(0.105f, -0.15f), new(0.115f, -0.09f), new(0.085f, -0.05f), new(0.085f, 0.05f), new(0.115f, 0.09f), new(0.105f, 0.15f), new(0.05f, 0.17f)], 8).Flat()
            .Turn(Vector3.UnitX, 90).Move(0, 0.95f, 0).Wear(Pattern.Metal, dyes[Iron]);
        foreach (var side in new[] { -1, 1 })
            head.Add(MeshSketch.Cone(0.035f, 0.12f, 5).Turn(Vector3.UnitX, side * 90).Move(0, 0.95f, side * 0.16f).Wear(Pattern.Metal, dyes[Gold]));
        return head.Add(MeshSketch.Cone(0.03f, 0.16f, 5).Move(0, 1.03f, 0).Wear(Pattern.Metal, dyes[Gold]));
    }

    /// <summary>A grinning face of red lacquer with a white moustache.</summary>
    MeshSketch Mask()
    {
        var head = character.Head;
        float[] columns = [112, 132, 150, 166, 180, 194, 210, 228, 248];
        var rings = new[] { (0.00f, 0.014f, 0.02f), (0.10f, 0.024f, 0.014f), (0.20f, 0.014f, 0.004f),
            (0.30f, 0.020f, 0.016f), (0.40f, 0.014f, 0.030f), (0.47f, 0.008f, 0.012f) }
            .Select(cut =>
                columns.Select(degrees => head.Skull(cut.Item1, degrees, cut.Item2 + (degrees == 180 ? cut.Item3 : 0)))
                .ToArray()).ToArray();
        var mask = MeshSketch.Loft(rings, startCap: false, endCap: false, isClosed: false).Line().Smooth(40)
            .Wear(Pattern.Metal, dyes.Tribe);
        foreach (var (degrees, length) in new[] { (166f, 0.030f), (196f, 0.030f), (154f, 0.022f), (206f, 0.022f) })
            mask.Add(MeshSketch.Cone(0.007f, length, 4).Turn(Vector3.UnitX, 180)
                .Move(head.Skull(0.235f, degrees, 0.020f)).Wear(Pattern.Plain, dyes[White]));
        mask.Add(MeshSketch.Tube([head.Skull(0.29f, 170, 0.024f), head.Skull(0.24f, 146, 0.030f),
            head.Skull(0.02f, 132, 0.034f), head.Skull(0, 128, 0.040f) - new Vector3(0, 0.06f, 0)],
            share => new(0.012f * (1.1f - share)), 5).Double().Wear(Pattern.Hair, dyes[White]));
        return mask.Bind(character.Figure.Rig["Head"]);
    }

    /// <summary>Horns ringed with gold, and a crest between them.</summary>
    MeshSketch Horns()
    {
        var head = character.Head;
        var root = head.Skull(0.80f, 250, 0.012f);
        Vector3[] way = [root, .. Shape(crown).Select(point => root + point)];
        var horns = MeshSketch.Tube(Tailor.Curve(way, 2), share => new(0.040f * (1.03f - share)), 7)
            .Wear(Pattern.Wood, horn)
            .Add(MeshSketch.Tube([way[0], Vector3.Lerp(way[0], way[1], 0.45f)], _ => new(0.045f), 7)
                .Wear(Pattern.Metal, dyes[Gold]));
        if (crown == Crown.Antlers)
            foreach (var (from, tip) in new[] { (2, new Vector3(0.02f, 0.15f, 0.13f)), (3, new(0.13f, 0.10f, 0.08f)), (4, new(0.10f, 0.12f, -0.05f)) })
                horns.Add(MeshSketch.Tube([way[from], way[from] + tip * 0.55f, way[from] + tip], share => new(0.020f * (1.04f - share)), 5).Wear(Pattern.Wood, horn));
        if (crown == Crown.Rays)
            foreach (var degrees in new[] { 200f, 222, 244, 266, 288 })
            {
                var foot = head.Skull(0.78f, degrees, 0.014f);
                var up = ((foot - head.Chin) with { Y = 0 }).Normalized() * 0.10f + new Vector3(0, 0.30f - (degrees - 200) * 0.0012f, 0);
                horns.Add(MeshSketch.Tube([foot, foot + up * 0.5f, foot + up], share => new Vector2(0.026f, 0.010f) * (1.04f - share), 4).Wear(Pattern.Metal, dyes[Gold]));
            }
        horns.Double();
        var brow = head.Skull(0.76f, 180, 0.030f);
        horns.Add(MeshSketch.Slab([new(-0.020f, 0), new(0.020f, 0), new(0.070f, 0.075f), new(0.045f, 0.070f),
            new(0.022f, 0.045f), new(0, 0.16f), new(-0.022f, 0.045f), new(-0.045f, 0.070f), new(-0.070f, 0.075f)],
            0.010f)
            .Turn(Vector3.UnitX, -12).Move(brow).Wear(Pattern.Metal, dyes[Gold]));
        return horns.Bind(character.Figure.Rig["Head"]);
    }

    /// <summary>The way of a horn from its root.</summary>
    static Vector3[] Shape(Crown crown) => crown switch
    {
        Crown.Antlers => [new(0.07f, 0.07f, -0.02f), new(0.16f, 0.17f, -0.07f), new(0.22f, 0.31f, -0.07f), new(0.20f, 0.47f, 0)],
        Crown.Ram => [new(0.09f, 0.07f, -0.05f), new(0.17f, 0.03f, -0.13f), new(0.20f, -0.09f, -0.06f), new(0.21f, -0.09f, 0.08f), new(0.25f, 0.01f, 0.13f)],
        Crown.Rays => [new(0.03f, 0.05f, 0), new(0.07f, 0.11f, 0), new(0.08f, 0.19f, 0), new(0.07f, 0.27f, 0)],
        _ => [new(0.11f, 0.015f, 0.010f), new(0.215f, 0.085f, 0.030f), new(0.245f, 0.205f, 0.050f), new(0.195f, 0.325f, 0.060f)],
    };

    /// <summary>White hair that falls from under the helmet.</summary>
    MeshSketch Mane()
    {
        var (head, rig) = (character.Head, character.Figure.Rig);
        var mane = new MeshSketch();
        for (var i = 0; i < 22; i++)
        {
            var (degrees, row) = ((i / 2 - 5) * 13f + i % 2 * 6, i % 2);
            var root = head.Skull(0.20f + 0.10f * row, degrees, 0.010f);
            var outwards = ((root - head.Chin) with { Y = 0 }).Normalized();
            mane.Add(new Tress(0.66f - 0.0032f * MathF.Abs(degrees) - 0.08f * row, 0.030f, 0.12f, 0.1f, dyes[White] * new Color(0.45f, 0.42f, 0.42f), dyes[White] * new Color(0.85f, 0.82f, 0.8f), dyes[White])
                .Grow(root, (outwards * 0.25f - Vector3.UnitY).Normalized(), outwards));
        }
        var (upper, lower) = (rig.Joint("Hair 1").Y, rig.Joint("Hair 2").Y);
        return Comb(mane.Bind(point => BoneShares.Between(rig["Hair 1"], rig["Hair 2"], (upper - point.Y) / (upper - lower) - 0.4f)));
    }

    /// <summary>Covers painted hair with strands.</summary>
    static MeshSketch Comb(MeshSketch hair)
    {
        Color[] colors = [.. hair.Corners.ToArray().Select(static corner => corner.Color)];
        hair.Wear(Pattern.Hair, Color.White);
        for (var i = 0; i < colors.Length; i++) hair.Corners[i].Color = colors[i];
        return hair;
    }

    /// <summary>The pelt of something large, in shaggy rows over his shoulders.</summary>
    MeshSketch Mantle()
    {
        const int Around = 20;
        var (mantle, figure) = (new MeshSketch(), character.Figure);
        foreach (var (row, height) in new[] { 1.395f, 1.435f, 1.475f }.Index())
            foreach (var (i, point) in figure.TrunkRing(height, 0.030f + 0.008f * row, Around).Index())
            {
                if (point.Z > 0.02f && MathF.Abs(point.X) < 0.09f) continue;                       // it is open over the breast
                var wide = point with { X = point.X * (1.16f - 0.04f * row) };
                var outwards = (wide with { Y = 0 }).Normalized();
                mantle.Add(new Tress(0.17f - 0.015f * row, 0.034f, 0.30f, 0.20f, dyes[Light] * new Color(0.30f, 0.27f, 0.26f), dyes[Light] * new Color(0.60f, 0.55f, 0.52f), dyes[Light])
                    .Grow(wide, (outwards * 0.8f - Vector3.UnitY + new Vector3(i % 3 - 1, 0, 0) * 0.15f).Normalized(), (outwards + Vector3.UnitY * 0.5f).Normalized()));
            }
        return Comb(mantle.Bind(figure.TrunkShares));
    }

    /// <summary>Embers rise around him, and the ground smokes where he stands.</summary>
    ModelNode[] Air()
    {
        var color = $"{(int)(ember.R * 255):X2}{(int)(ember.G * 255):X2}{(int)(ember.B * 255):X2}";
        return
        [
            Rising("Sparks", ("Rate", "16"), ("Radius", "1.5"), ("Angle", "10"), ("Life", "1.6 3.4"), ("Speed", "0.8 2.2"), ("Size", "0.05 0.13"), ("Unrest", "1"), ("StartColor", $"{color}FF")),
            Rising("Smoke", ("Rate", "4"), ("Radius", "1.3"), ("Angle", "30"), ("Life", "1.6 2.6"), ("Speed", "0.3 0.8"), ("Size", "1.4 2.6"), ("Unrest", "0.3"), ("StartColor", $"{color}1C")),
        ];

        static ModelNode Rising(string name, params ReadOnlySpan<(string Field, string Value)> fields)
        {
            var node = new ModelNode(name) { Rotation = Geometry.Rotation(-90, 0, 0), Attributes = { ["With"] = "ParticleSystem", ["ParticleSystem.StartsFull"] = "True" } };
            foreach (var (field, value) in fields) node.Attributes[$"ParticleSystem.{field}"] = value;
            return node;
        }
    }

    /// <summary>Four torn flags on poles behind the shoulders.</summary>
    MeshSketch Banners()
    {
        var (banners, rig) = (new MeshSketch(), character.Figure.Rig);
        var back = character.Figure.Front(0, 1.32f, 0.075f, isBack: true);
        foreach (var (x, lean, high) in new[] { (0.05f, 9f, 0.98f), (0.11f, 25f, 0.86f) })
        {
            var pole = MeshSketch.Cylinder(0.010f, high + 0.12f, 5).Move(0, -0.12f, 0).Wear(Pattern.Wood, dyes[Black])
                .Add(MeshSketch.Lathe([new(0.006f, 0), new(0.020f, 0.025f), new(0, 0.085f)], 5).Move(0, high, 0)
                    .Wear(Pattern.Metal, dyes[Gold])).Bind(rig["Chest"]);
            var rows = new List<Vector3[]>();
            for (var row = 0; row <= 4; row++)
                rows.Add([.. new[] { 0f, 0.5f, 1 }.Select(share =>
                    new Vector3(0.012f + share * (0.17f + 0.02f * row % 2), high - 0.03f - (4 - row) * 0.125f
                    - (row == 0 && share == 0.5f ? -0.06f : 0), -0.025f * MathF.Sin(share * 3 + row)))]);
            var flag = MeshSketch.Loft(rows, startCap: false, endCap: false, isClosed: false).Line().Smooth(50)
                .Wear(Pattern.Brocade, x < 0.1f ? dyes.Tribe : dyes.Deep).Bind(rig["Chest"]);
            banners.Add(pole.Add(flag).Turn(Vector3.UnitX, -10).Turn(Vector3.UnitZ, -lean)
                .Move(back + new Vector3(x, 0, 0)));
        }
        return banners.Double();
    }

    /// <summary>Eyes, and cracks in the armour through which old fire shows.</summary>
    MeshSketch Embers()
    {
        var (head, rig) = (character.Head, character.Figure.Rig);
        var embers = MeshSketch.Sphere(1, 6, 4).Scale(0.017f, 0.0065f, 0.006f).Turn(Vector3.UnitZ, 14)
            .Move(head.Skull(0.48f, 203, 0.001f)).Double().Bind(rig["Head"]);
        var heart = character.Figure.Front(0, 1.235f, 0.030f);
        embers.Add(MeshSketch.Lathe([new(0.040f, 0), new(0.030f, 0.010f), new(0, 0.018f)], 8).Turn(Vector3.UnitX, 90)
            .Move(heart).Bind(rig["Chest"]));
        return embers.Paint(ember);
    }

    /// <summary>He does not fall: he sinks on his knee, holds on to his glaive, and his head bows at last.</summary>
    static Motion Kneel
    {
        get
        {
            var stand = Gestures.Stand;
            var struck = stand with { Hips = new(0, -0.08f, -0.10f), HipTurn = new(-8, 8, 0), Waist = new(-16, 10, 0), Look = new(-26, 0, 0),
                Left = Arm(0.34f, -0.20f, 0.22f, 0.3f, 0.2f, 0.9f), Right = Arm(0.34f, -0.12f, 0.20f, 0.2f, 0.9f, 0.2f) };
            var leaning = stand with { Hips = new(0, -0.22f, -0.04f), HipTurn = new(16, 0, 0), Waist = new(18, -6, 0), Look = new(20, 0, 0),
                Left = Arm(-0.06f, -0.24f, 0.26f, -0.3f, 0.3f, 0.9f), Right = Arm(0.12f, -0.24f, 0.38f, 0, 0.95f, -0.25f),
                LeftLeg = new() { Foot = new(0.05f, 0, 0.18f) }, RightLeg = new() { Foot = new(0.05f, 0, -0.20f), Heel = 16 } };
            var kneeling = leaning with { Hips = new(0, -0.47f, -0.04f), HipTurn = new(10, 0, 0), Waist = new(16, 0, 0), Look = new(8, 0, 0),
                Right = Arm(0.10f, -0.10f, 0.40f, 0, 0.95f, -0.25f),
                LeftLeg = new() { Foot = new(0.06f, 0, 0.30f), Turn = 6 }, RightLeg = new() { Foot = new(0.04f, 0.01f, -0.40f), Heel = 62 } };
            var dead = kneeling with { Hips = new(0, -0.49f, -0.03f), HipTurn = new(14, 0, 0), Waist = new(26, 0, 3), Look = new(52, 6, 8),
                Left = Arm(0.04f, -0.46f, 0.18f, -0.2f, 0, 0.95f), Right = Arm(0.10f, -0.06f, 0.40f, 0, 0.92f, -0.40f) };
            return Motion.Hold((0, stand), (7, struck), (15, struck), (28, leaning), (38, kneeling), (43, kneeling), (60, dead), (66, dead));
        }
    }

    static Arm Arm(float aside, float up, float ahead, float pointOut, float pointUp, float pointAhead) =>
        new() { Hand = new(aside, up, ahead), Point = new(pointOut, pointUp, pointAhead), Fist = 0.9f };

    static void Move(Character character)
    {
        var style = Style.Of(WeaponKind.Glaive);
        Monsters.MoveFighter(character, style, walk: 1.5f / Size, run: 4.5f / Size, Kneel);
        foreach (var (i, (hits, actions)) in blows.Index()) character.Move(Fight.Attack(style, hits, i), actions);

        // Calling his strength, leaping, vanishing and storming ahead.
        character.Move(Gestures.Bless(style.Guard), 201, 202, 541, 551, 563, 768, 770, 771, 772);
        character.Move(Armed(Gestures.TakeOff(16)), 302);
        character.Move(Armed(Gestures.Rise), 303);
        character.Move(Armed(Gestures.Vanish.Slower(1.6f)), 561, 766, 767);          // he is gone from the 89th frame on
        character.Move((Gait.FastRun with { Speed = 9 / Size })
            .On(1, (phase, pose) => PeopleMotions.Armed(phase, pose, style.Guard)), 564);

        Motion Armed(Motion motion) => motion.With((_, pose) => pose with { Weapon = style.Guard.Weapon });
    }
}
