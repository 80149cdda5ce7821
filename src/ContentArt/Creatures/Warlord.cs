using Vantor.ContentArt.Modelling;
using Vantor.ContentArt.People;
using Vantor.Engine;
using static Vantor.ContentArt.People.Dye;

namespace Vantor.ContentArt.Creatures;

/// <summary>
/// A general who refused to die: twice a man's height, in black and gold armour, horned, masked, and with the banners
/// of a lost army on his back.
/// </summary>
sealed class Warlord
{
    const float Size = 2;

    static readonly Dyes dyes = new(Dyes.Hex("8E1F1A"), Dyes.Hex("1E1B1E"), Dyes.Hex("C9BBA0"), Dyes.Hex("B98A3E"));
    static readonly Color horn = Dyes.Hex("2A2320"), ember = Dyes.Hex("FF7A2E");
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
    readonly string bundle;

    public Warlord(ContentOutput output, string bundle) => (this.bundle, character) = (bundle,
        new(output, bundle, Figure.Man, Size) { Skin = Dyes.Hex("5E5A58") });

    public void Make()
    {
        var (tailor, head, figure) = (character.Tailor, character.Head, character.Figure);
        var robe = new Robe(0, Deep, Black, Gold, Tribe, Gold, Sleeve.Wrapped, 0.40f, Pattern.Brocade, Shoulder.Wings);
        var mesh = head.Build(3, character.Skin).Add(robe.Make(tailor, dyes, character.Skin))
            .Add(new Legwear(0, Black, 1.25f, Footwear.Greaves, Deep, Gold).Make(tailor, dyes, character.Skin))
            .Add(new Cape(0, Tribe, Black, Gold, 0.16f, 0.38f, Pattern.Brocade, CapeCollar.Fur).Make(tailor, dyes))
            .Add(new Hat(figure, head).Make(7, dyes)).Add(Mask()).Add(Horns()).Add(Mane()).Add(Banners()).Add(Cuirass())
            .Add(Glaive());
        character.Model(Monsters.ModelFile(bundle), ("Mesh", mesh, PeopleModels.surface), ("Embers", Embers(), glow));
        Move();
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
    MeshSketch Glaive()
    {
        var grip = character.Figure.Rig.Joint("R Weapon");
        return new Weapon(character.Figure, tribe: 3, kind: 1).Make(6, dyes).Move(-grip).Scale(1.32f).Move(grip);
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

    /// <summary>Horns like a buffalo's, ringed with gold, and a crest between them.</summary>
    MeshSketch Horns()
    {
        var head = character.Head;
        var root = head.Skull(0.80f, 250, 0.012f);
        Vector3[] way = [root, root + new Vector3(0.11f, 0.015f, 0.010f), root + new Vector3(0.215f, 0.085f, 0.030f),
            root + new Vector3(0.245f, 0.205f, 0.050f), root + new Vector3(0.195f, 0.325f, 0.060f)];
        var horns = MeshSketch.Tube(Tailor.Curve(way, 2), share => new(0.040f * (1.03f - share)), 7)
            .Wear(Pattern.Wood, horn)
            .Add(MeshSketch.Tube([way[0], Vector3.Lerp(way[0], way[1], 0.45f)], _ => new(0.045f), 7)
                .Wear(Pattern.Metal, dyes[Gold])).Double();
        var brow = head.Skull(0.76f, 180, 0.030f);
        horns.Add(MeshSketch.Slab([new(-0.020f, 0), new(0.020f, 0), new(0.070f, 0.075f), new(0.045f, 0.070f),
            new(0.022f, 0.045f), new(0, 0.16f), new(-0.022f, 0.045f), new(-0.045f, 0.070f), new(-0.070f, 0.075f)],
            0.010f)
            .Turn(Vector3.UnitX, -12).Move(brow).Wear(Pattern.Metal, dyes[Gold]));
        return horns.Bind(character.Figure.Rig["Head"]);
    }

    /// <summary>White hair that falls from under the helmet.</summary>
    MeshSketch Mane()
    {
        var (head, rig) = (character.Head, character.Figure.Rig);
        var mane = new MeshSketch();
        foreach (var (degrees, length) in new[] { (0f, 0.62f), (24f, 0.56f), (336f, 0.54f), (50f, 0.44f),
            (310f, 0.46f) })
        {
            var root = head.Skull(0.25f, degrees, 0.012f);
            var out_ = (root - head.Chin) with { Y = 0 };
            mane.Add(MeshSketch.Tube([root + new Vector3(0, 0.05f, 0), root + out_ * 0.45f - new Vector3(0, 0.10f, 0),
                root + out_ * 0.75f - new Vector3(0, length * 0.6f, 0),
                root + out_ * 0.55f - new Vector3(0, length, 0)],
                share => new Vector2(0.046f, 0.020f) * (share < 0.1f ? 0.7f : share > 0.9f ? 0.05f
                    : 1.1f - share * 0.5f), 5, up: out_));
        }
        var (upper, lower) = (rig.Joint("Hair 1").Y, rig.Joint("Hair 2").Y);
        return mane.Smooth(60)
            .Bind(point => BoneShares.Between(rig["Hair 1"], rig["Hair 2"], (upper - point.Y) / (upper - lower) - 0.4f))
            .Wear(Pattern.Hair, dyes[White]);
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

    void Move()
    {
        var style = Style.Of(WeaponKind.Glaive);
        Monsters.MoveFighter(character, style, walk: 1.5f / Size, run: 4.5f / Size);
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
