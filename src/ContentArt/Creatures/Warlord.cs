using Vantor.ContentArt.Modelling;
using Vantor.ContentArt.People;
using Vantor.Engine;
using static Vantor.ContentArt.People.Dye;

namespace Vantor.ContentArt.Creatures;

/// <summary>
/// A general who refused to die: twice a man's height, in armour, horned, masked, and with the banners
/// of a lost army on his back. The lords of raids share his motions, but neither his outline nor his head.
/// </summary>
sealed partial class Warlord
{
    /// <summary>How much larger than a man he is.</summary>
    const float Size = 2;

    enum Crown { Buffalo, Antlers, Ram, Rays }

    enum Arms { Glaive, Trident, Scythe, Maul }

    /// <summary>What rises behind the shoulders.</summary>
    enum Back { Banners, Wings, Fins, Pelt }

    static readonly Robe armour = new(0, Deep, Black, Gold, Tribe, Gold, Sleeve.Wrapped, 0.40f, Pattern.Brocade, Shoulder.Wings),
        gown = new(0, Deep, Black, Gold, Tribe, Gold, Sleeve.Wide, 0.05f, Pattern.Brocade, Shoulder.CloudCollar, Over: Over.Bands),
        kilt = new(0, Leather, Black, Leather, Tribe, Leather, Sleeve.Wrapped, 0.56f, Pattern.Weave, Shoulder.FurCollar, Chest.Vest, Over.Plates),
        plates = new(0, Deep, Black, Gold, Tribe, Gold, Sleeve.Wrapped, 0.50f, Pattern.Brocade, Shoulder.Plates, Chest.Plates, Over.Plates | Over.Bands),
        jacket = new(0, Deep, Black, Gold, Gold, Gold, Sleeve.Wrapped, 0.90f, Pattern.Brocade, Shoulder.Plates);

    static readonly Bulk slender = new(0.92f, 0.92f), broad = new(1.18f, 1.05f), huge = new(1.36f, 1.12f);

    /// <summary>The game's numbers of bosses, with what each is dyed like, what grows on his helmet and what burns in him.</summary>
    static readonly (int Kind, Look Look)[] looks =
    [
        (0, new("8E1F1A", "1E1B1E", "C9BBA0", "2A2320", "FF7A2E", Crown.Buffalo, Arms.Glaive)),
        (315, new("E4DCC4", "6A7C94", "F4F0E4", "E8DCB8", "9CE8FF", Crown.Antlers, Arms.Trident) { Size = 3, Robe = gown, Back = Back.Wings }),
        (601, new("2E9C94", "17505C", "B8E8DC", "7CC4B4", "3CF0D8", Crown.Antlers, Arms.Trident) { Size = 3.1f, Robe = jacket, Back = Back.Fins, Bulk = huge, Head = WildBreeds.Serpent, IsSerpent = true }),
        (602, new("6E3A9A", "2C2040", "C8B4E0", "3A2A4C", "D85CFF", Crown.Rays, Arms.Scythe) { Size = 3.6f, Robe = gown, Back = Back.Wings, Bulk = slender }),
        (603, new("C8922A", "7A2018", "F0DCA8", "E8D8B0", "FFD83C", Crown.Rays, Arms.Glaive) { Size = 3 }),
        (607, new("9A5A2A", "4A3626", "C8A878", "C8B48C", "FFA02C", Crown.Ram, Arms.Maul) { Size = 2.6f, Robe = kilt, Back = Back.Pelt, Bulk = huge, Head = WildBreeds.BoarKing }),
        (608, new("5E6E58", "262E2A", "D0D8B8", "D8D4BC", "7CFF5A", Crown.Antlers, Arms.Scythe) { Size = 3.4f, Robe = gown, Back = Back.Pelt, Bulk = slender, Head = WildBreeds.DeadStag }),
        (609, new("6E8CA8", "3C4C5C", "E4ECF0", "A8B8C4", "6CC8FF", Crown.Ram, Arms.Maul) { Size = 3, Robe = kilt, Back = Back.Pelt, Bulk = huge, Head = WildBreeds.MountainBear }),
        (610, new("2E8A5A", "1E4432", "C8E0C0", "C8A24A", "B8FF6A", Crown.Rays, Arms.Glaive) { Size = 3, Robe = plates, Bulk = broad, Head = WildBreeds.GuardianLion }),
        (611, new("B4642A", "4E3222", "E8CCA4", "A8743A", "FFC85A", Crown.Rays, Arms.Trident) { Size = 3, Robe = plates, Bulk = broad, Head = WildBreeds.GuardianTiger }),
    ];

    sealed record Look(Dyes Dyes, Color Horn, Color Ember, Crown Crown, Arms Arms)
    {
        public float Size = Warlord.Size;
        public Robe Robe = armour;
        public Back Back;
        public Bulk Bulk = Bulk.Man;

        /// <summary>The animal whose head he has instead of a mask under a helmet.</summary>
        public Breed? Head;

        /// <summary>Whether coils carry him instead of legs.</summary>
        public bool IsSerpent;

        public Look(string cloth, string deep, string light, string horn, string ember, Crown crown, Arms arms)
            : this(new(Dyes.Hex(cloth), Dyes.Hex(deep), Dyes.Hex(light), Dyes.Hex("D0A04A")), Dyes.Hex(horn), Dyes.Hex(ember), crown, arms) { }
    }

    readonly Look look;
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

    /// <summary>He is dressed as a man, and then gets his own measures.</summary>
    readonly Character character;

    Warlord(Character character, Look look) => (this.character, this.look, (dyes, horn, ember, crown, arms)) = (character, look, look);

    public static void Make(ContentOutput output, string bundle)
    {
        var character = new Character(output, bundle, Figure.Man, Size) { Skin = Dyes.Hex("8A8480") };
        character.Paint();
        foreach (var hide in looks.Where(look => look.Look.Head is not null).Select(look => look.Look.Head!.Coat.Hide).Distinct()) HidePainter.Add(output, bundle, hide);
        Parallel.ForEach(looks, look => new Warlord(character, look.Look).Model(new(output, bundle, look.Look.Bulk.Of(Figure.Man), look.Look.Size), Monsters.ModelFile(bundle, look.Kind)));
        Move(character);
    }

    void Model(Character body, string file)
    {
        var (tailor, figure) = (character.Tailor, character.Figure);
        var mesh = look.Robe.Make(tailor, dyes, character.Skin).Add(Cuirass()).Add(Weapon()).Add(look.Back switch
        {
            Back.Banners => Banners().Add(Mantle()),
            Back.Wings => Wings(),
            Back.Pelt => Mantle(),
            _ => new(),
        });
        if (!look.IsSerpent) mesh.Add(new Legwear(0, Black, 1.25f, Footwear.Greaves, Deep, Gold).Make(tailor, dyes, character.Skin));
        if (look.Back is Back.Banners or Back.Pelt) mesh.Add(new Cape(0, [CapeCut.Full], Tribe, Black, Gold, 0.30f, 0.32f, Pattern.Brocade, CapeCollar.Fur).Make(tailor, dyes, tribe: 1));
        var (embers, hide) = (Heart(), new MeshSketch());
        if (look.Head is { } breed)
        {
            var (animal, gaze) = HeadOf(breed);
            hide.Add(animal);
            embers.Add(gaze);
        }
        else
        {
            mesh.Add(character.Head.Build(3, character.Skin)).Add(new Hat(figure, character.Head).Make(7, dyes)).Add(Mask()).Add(Horns()).Add(Mane());
            embers.Add(Eyes());
        }
        if (look.IsSerpent) hide.Add(Coils());
        List<(string, MeshSketch, Surface)> parts = [("Mesh", Fit(mesh), PeopleModels.surface), ("Embers", Fit(embers), glow)];
        if (hide.TriangleCount > 0) parts.Add(("Hide", Fit(hide), HidePainter.SurfaceOf(look.Head!.Coat.Hide)));
        body.Model(file, Air(), [.. parts]);

        MeshSketch Fit(MeshSketch part) => look.Bulk.Fit(part, figure.Rig);
    }

    /// <summary>An animal's head on a man's neck, and its eyes.</summary>
    (MeshSketch Head, MeshSketch Gaze) HeadOf(Breed breed)
    {
        var length = look.IsSerpent ? 0.74f : 0.60f;
        var beast = new Beast(breed with { Height = 1, NeckRise = 74, IsWild = true });
        return (Put(beast.Model(6500)), Put(beast.Gaze()));

        MeshSketch Put(MeshSketch whole) => beast.Bust(whole).Move(0, 0, -0.18f).Scale(length).Turn(Vector3.UnitX, -8).Move(character.Figure.Rig.Joint("Head") + new Vector3(0, 0.09f, 0.01f))
            .Bind(character.Figure.Rig["Head"]);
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

    /// <summary>Old fire shows through the armour.</summary>
    MeshSketch Heart() => MeshSketch.Lathe([new(0.040f, 0), new(0.030f, 0.010f), new(0, 0.018f)], 8).Turn(Vector3.UnitX, 90)
        .Move(character.Figure.Front(0, 1.235f, 0.030f)).Bind(character.Figure.Rig["Chest"]).Paint(ember);

    MeshSketch Eyes() => MeshSketch.Sphere(1, 6, 4).Scale(0.019f, 0.0075f, 0.006f).Turn(Vector3.UnitZ, 14)
        .Move(character.Head.Skull(0.48f, 203, 0.001f)).Double().Bind(character.Figure.Rig["Head"]).Paint(ember);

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
