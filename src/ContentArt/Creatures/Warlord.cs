/*
 * Makes the models of the bosses and the motions they share. The static Make prepares textures and
 * one character with a man's measures, then builds the looks in parallel and adds the motions once
 * at the end. For each look a Warlord gathers meshes for cloth and iron, hide, and glowing embers;
 * Model chooses the pieces by the look, fits them to its bulk, and writes them out with one
 * surface for each part. What hangs on bones, such as breath and firelight, is made before Model
 * and handed over with the body. The table of looks decides who wears what, and the table of blows
 * decides when attacks land.
 */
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
    /// <summary>How much larger than a man a warlord is, unless his look says otherwise.</summary>
    const float Size = 2;

    enum Crown { Buffalo, Antlers, Ram, Rays }

    /// <summary>The things that rise behind the shoulders.</summary>
    enum Back { None, Banners, Wings, Pelt, Wheel }

    /// <summary>The pieces of iron that he wears. Nobody's left side is like his right one.</summary>
    [Flags]
    enum Piece
    {
        /// <summary>
        /// Each piece is one bit, so that a look can join or remove them, as in Full &amp; ~Right |
        /// LeftSpikes. Full holds no spikes; they have to be added by name.
        /// </summary>
        None = 0, Cuirass = 1, Left = 2, Right = 4, LeftSpikes = 8, RightSpikes = 16, Gauntlets = 32, Tassets = 64, Greaves = 128,
        Full = Cuirass | Left | Right | Gauntlets | Tassets | Greaves,
    }

    /// <summary>
    /// Its colours are names that are looked up in the wearer's own dyes when the robe is made, so
    /// one gown serves looks of different colours. Static fields are set in the order in which they
    /// are written: gown, charred and the bulks must stay above the table of looks, or it would
    /// take up their empty defaults.
    /// </summary>
    static readonly Robe gown = new(0, Deep, Black, Light, Tribe, Light, Sleeve.Wide, 0.05f, Pattern.Weave);

    /// <summary>The skin of those in whom something burns.</summary>
    static readonly Color charred = Dyes.Hex("5A4640");

    /// <summary>
    /// Builds that differ from a man's. The same bulk shapes both the skeleton in Make and the
    /// meshes in Fit; using it for only one of them would part the skin from the bones.
    /// </summary>
    static readonly Bulk slender = new(1.04f, 1.16f, Stoop: 0.05f), broad = new(1.30f, 1.10f, 1.32f, 0.06f),
        huge = new(1.46f, 1.56f, 1.50f, 0.10f, -0.03f), hunched = new(1.50f, 1.34f, 1.45f, 0.21f, 0.12f), coiled = new(1.46f, 1.24f, 1.15f, 0.10f);

    /// <summary>The game's numbers of bosses, with the look of each. Number 0 is any other one.</summary>
    static readonly (int Kind, Look Look)[] looks =
    [
        (0, new("5A1612", "1E1B1E", "C9BBA0", "E4D4B0", "FF7A2E", Crown.Buffalo, Arms.Glaive)
        {
            Iron = Piece.Full | Piece.LeftSpikes, Metal = Dyes.Hex("54525E"), Trim = Dyes.Hex("D8C08A"), Skin = charred,
            Back = Back.Banners, Bulk = broad, HornSize = 1.25f, Bronze = Dyes.Hex("C8A070")
        }),
        (315, new("E4DCC4", "6A7C94", "F4F0E4", "E8DCB8", "9CE8FF", Crown.Antlers, Arms.Trident)
        {
            Silk = 1, Size = 3, Iron = Piece.Cuirass | Piece.Left | Piece.Right, Metal = Dyes.Hex("C8CED8"), Robe = gown,
            Back = Back.Wings, Mask = new(Dyes.Hex("7E98AC"), 0.040f, 0.95f)
        }),
        (601, new("2E9C94", "17505C", "B8E8DC", "E8F4E8", "3CF0D8", Crown.Antlers, Arms.Trident)
        {
            Silk = 1, Size = 3.9f, Iron = Piece.Left | Piece.Gauntlets, Shoulder = 1.5f, Metal = Dyes.Hex("E0B868"), Bulk = coiled,
            Hide = WildBreeds.Serpent, IsSerpent = true, HornSize = 1.3f, Mask = new(Dyes.Hex("E0ECE0"), 0.150f, 1.05f, 0.060f)
        }),
        (602, new("48286E", "33204C", "C8B4E0", "E4DEF4", "E060FF", Crown.Rays, Arms.Scythe)
        {
            Silk = 2, Size = 4.3f, Iron = Piece.Cuirass | Piece.Left | Piece.LeftSpikes | Piece.Gauntlets, Metal = Dyes.Hex("443A56"),
            Trim = Dyes.Hex("DCD6F0"), Robe = gown, Back = Back.Wings, Bulk = slender, HornSize = 1.5f
        }),
        (603, new("8E1C10", "141216", "F0DCA8", "F0E4C8", "FF6A1E", Crown.Buffalo, Arms.Cleaver)
        {
            Size = 4.4f, Iron = Piece.Full, Shoulder = 1.25f, Metal = Dyes.Hex("6C6A78"), Trim = Dyes.Hex("F6C468"),
            Skin = charred, Back = Back.Wheel, Bulk = huge, HornSize = 1.5f, Bronze = Dyes.Hex("D09040")
        }),
        (607, new("7A1E14", "2E2018", "C8A878", "F0E0BC", "FFA02C", Crown.Ram, Arms.Maul)
        {
            Size = 3.6f, Iron = Piece.Right | Piece.RightSpikes | Piece.Gauntlets | Piece.Tassets | Piece.Greaves,
            Metal = Dyes.Hex("4E443C"), Trim = Dyes.Hex("D8B070"), Bulk = hunched, Hide = WildBreeds.BoarKing, HornSize = 1.3f,
            Mask = new(Dyes.Hex("DCC8A4"), 0.105f, 1.15f, Tusk: 0.16f)
        }),
        (608, new("1E2820", "10140F", "D0D8B8", "E8E4CC", "FF4A30", Crown.Antlers, Arms.Scythe)
        {
            Silk = 2, Size = 4.2f, Iron = Piece.Cuirass | Piece.Right | Piece.LeftSpikes | Piece.Gauntlets, Metal = Dyes.Hex("3C463E"),
            Trim = Dyes.Hex("D4D8BC"), Robe = gown, Back = Back.Pelt, Bulk = slender, Hide = WildBreeds.DeadStag, HornSize = 1.4f,
            Mask = new(Dyes.Hex("E8E2C8"), 0.110f, 0.85f)
        }),
        (609, new("1E3444", "16222C", "E4ECF0", "E4F4FF", "6CC8FF", Crown.Ram, Arms.Maul)
        {
            Size = 3.4f, Iron = Piece.Left | Piece.LeftSpikes | Piece.RightSpikes | Piece.Gauntlets | Piece.Tassets | Piece.Greaves,
            Metal = Dyes.Hex("3A4A58"), Trim = Dyes.Hex("DCE8F4"), Bulk = hunched, Hide = WildBreeds.MountainBear, HornSize = 1.3f,
            Mask = new(Dyes.Hex("DCE8F0"), 0.070f, 1.30f, 0.060f)
        }),
        (610, new("14382A", "10201A", "C8E0C0", "E8CC80", "B8FF6A", Crown.Rays, Arms.Glaive)
        {
            Size = 3.9f, Iron = Piece.Full, Shoulder = 1.4f, Metal = Dyes.Hex("2E5246"), Trim = Dyes.Hex("E8CC80"), Skin = charred,
            Back = Back.Wheel, Bulk = broad, Hide = WildBreeds.GuardianLion, HornSize = 1.3f,
            Mask = new(Dyes.Hex("E8D49C"), 0.045f, 1.3f)
        }),
        (611, new("4A2214", "24140E", "E8CCA4", "F0D098", "FFC85A", Crown.Rays, Arms.Trident)
        {
            Size = 3.9f, Iron = Piece.Full & ~Piece.Right | Piece.LeftSpikes, Shoulder = 1.5f, Metal = Dyes.Hex("523828"),
            Trim = Dyes.Hex("F0CC70"), Skin = charred, Back = Back.Wheel, Bulk = broad, Hide = WildBreeds.GuardianTiger, HornSize = 1.3f,
            Mask = new(Dyes.Hex("F0D8A8"), 0.050f, 1.2f, 0.085f)
        }),
    ];

    /// <summary>
    /// What sets one boss apart from another. A look needs a robe, a skin or a hide, since Model
    /// falls back on the hide for the body when the other two are missing, and a serpent needs a
    /// hide in any case for his coils. The order of the five values matters, because the
    /// constructor of Warlord takes the record apart by position.
    /// </summary>
    sealed record Look(Dyes Dyes, Color Horn, Color Ember, Crown Crown, Arms Arms)
    {
        /// <summary>
        /// The name of the class is needed here: a bare Size would mean this field itself.
        /// </summary>
        public float Size = Warlord.Size;

        /// <summary>The people whose embroidery he wears, from 1 to 3.</summary>
        public int Silk = 3;
        /// <summary>
        /// Spikes do not require the shoulder plate of their side, and the cuirass also switches on
        /// the glow in the breast and its halo.
        /// </summary>
        public Piece Iron;
        public Color Metal;

        /// <summary>The colour of his bright parts: bone, brass or silver.</summary>
        public Color Trim = Dyes.Hex("D0A04A");

        /// <summary>The colour of the lacquered plates that hang in rows: that of his cloth.</summary>
        public Color Lacquer => Dyes.Tribe;

        /// <summary>The clothes below the iron; without them his own skin or hide is seen.</summary>
        public Robe? Robe;
        /// <summary>
        /// Used only without a robe. When a look has both skin and hide, the body is made of
        /// glowing flesh and the hide gives only the hair around the mask.
        /// </summary>
        public Color? Skin;
        /// <summary>
        /// Decides more than the thing on his back: the cape, the mane under the helmet, and the
        /// extra fires of the wheel depend on it too.
        /// </summary>
        public Back Back;
        public float HornSize = 1;
        public Bulk Bulk = Bulk.Man;

        /// <summary>The beast whose hide he has, and whose mane around his mask.</summary>
        public Coat? Hide;

        /// <summary>The head of a beast. Without one he has a devil's face of bronze, or she a lady's of porcelain.</summary>
        public Mask? Mask;
        /// <summary>
        /// Counts only when there is no beast's mask. With neither, the face is the porcelain one.
        /// </summary>
        public Color? Bronze;

        /// <summary>The size of the iron on his left shoulder, against what a man would wear.</summary>
        public float Shoulder = 1.15f;

        /// <summary>Whether coils carry him instead of legs.</summary>
        public bool IsSerpent;

        /// <summary>
        /// Takes the colours as hex text to keep the table short. The fourth dye is the same for
        /// all looks; only Trim can give the bright parts another colour.
        /// </summary>
        public Look(string cloth, string deep, string light, string horn, string ember, Crown crown, Arms arms)
            : this(new(Dyes.Hex(cloth), Dyes.Hex(deep), Dyes.Hex(light), Dyes.Hex("D0A04A")), Dyes.Hex(horn), Dyes.Hex(ember), crown, arms) { }
    }

    readonly Look look;
    readonly Dyes dyes;
    readonly Color horn, ember;
    readonly Crown crown;
    readonly Arms arms;
    /// <summary>
    /// The pool copies the halo, with its texture and its transparency, and changes only name and
    /// shader. It must be written after the halo, whose value it reads.
    /// </summary>
    static readonly Surface glow = new("Ember") { Shader = "Unlit" },
        halo = new("Halo") { Shader = "Halo", Texture = "Glow.png", IsSeeThrough = true, IsTwoSided = true },
        pool = halo with { Name = "Pool", Shader = "Additive" },
        molten = new("Molten") { Shader = "Molten", IsTwoSided = true };

    /// <summary>The surfaces of clothes with each people's embroidery: kings have taken theirs from one of the three.</summary>
    static readonly Surface[] cloths =
        [.. Enumerable.Range(1, 3).Select(static tribe => PeopleModels.surface with { Name = $"People {tribe}", Texture = $"People {tribe}.png" })];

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

    /// <summary>The body and its motions. It is dressed with a man's measures and gets its own at the end.</summary>
    readonly Character character;

    /// <summary>
    /// The second look is taken apart into five fields in the order of the record's parameters.
    /// Horn and ember are both colours, so exchanging them there would still compile and would swap
    /// them here.
    /// </summary>
    Warlord(Character character, Look look) => (this.character, this.look, (dyes, horn, ember, crown, arms)) = (character, look, look);

    /// <summary>
    /// The order counts: surfaces and textures are registered by one thread first, then the models
    /// are built, and the motions follow when the parallel loop has ended.
    /// </summary>
    public static void Make(ContentOutput output, string bundle)
    {
        var character = new Character(output, bundle, Figure.Man, Size) { Skin = Dyes.Hex("8A8480") };
        // Index counts from 0 and the peoples from 1. Model undoes this with Silk - 1 when it
        // picks the cloth.
        foreach (var (tribe, cloth) in cloths.Index()) character.Paint(cloth, tribe + 1);
        output.Add(bundle, "Glow.png", GlowPainter.Paint());
        output.Add(bundle, Chasing.Surface.Texture!, Chasing.Paint());
        // Looks can share a hide, so each different one is painted once.
        foreach (var hide in looks.Where(look => look.Look.Hide is not null).Select(look => look.Look.Hide!.Hide).Distinct())
            HidePainter.Add(output, bundle, hide);
        // The looks are built at the same time with the same character and output. Code below must
        // not lean on the order of the looks or leave anything in the character for another one.
        Parallel.ForEach(looks, look => Make(output, bundle, character, look.Look, look.Kind));
        Move(character);
    }

    static void Make(ContentOutput output, string bundle, Character character, Look look, int kind)
    {
        var lord = new Warlord(character, look);
        // These are nodes on bones rather than meshes, so Fit does not reach them, and a place
        // that depends on the bulk must be reckoned by the node itself, as Breath does.
        List<(string, ModelNode)> hung = [("R Weapon", lord.Wake()), ("Head", lord.Breath()), ("Chest", lord.Fireside())];
        if (look.Back == Back.Wheel) hung.AddRange(lord.Wreath().Select(static fire => ("Chest", fire)));
        // Here the two measures meet: the lord was dressed as a man, while the body that receives
        // his parts has the look's bulk and size.
        lord.Model(new(output, bundle, look.Bulk.Of(Figure.Man), look.Size) { Hung = [.. hung] }, Monsters.ModelFile(bundle, kind));
    }

    /// <summary>
    /// Dresses one lord. What it adds to mesh is later divided by surface, what it adds to embers
    /// is drawn unlit, and hide stays empty unless the body or the coils are a beast's.
    /// </summary>
    void Model(Character body, string file)
    {
        var (tailor, figure) = (character.Tailor, character.Figure);
        var (mesh, hide, embers) = (Harness().Add(InFist(arms.Iron(this))), new MeshSketch(), Heart());
        // The first that is present wins: robe, then skin, then hide. A robe brings boots and leg
        // cloth with it.
        if (look.Robe is { } robe)
            mesh.Add(robe.Make(tailor, dyes, look.Metal))
                .Add(new Legwear(0, Black, 1.25f, Footwear.Boots, Deep, Gold).Make(tailor, dyes, character.Skin));
        else if (look.Skin is { } skin)
        {
            // The cracks are split off because they must glow; among the flesh they would be lit
            // like skin.
            var (flesh, cracks) = Flesh(skin);
            mesh.Add(flesh);
            embers.Add(cracks);
        }
        else hide.Add(Brawn(look.Hide!));
        mesh.Add(look.Back switch
        {
            Back.Banners => Banners(),
            Back.Wings => Wings(),
            Back.Pelt => Mantle(),
            _ => new(),
        });
        // A cape hangs behind banners, pelt and wheel. Winged lords and those with a bare back go
        // without.
        if (look.Back is Back.Banners or Back.Pelt or Back.Wheel)
            mesh.Add(new Cape(0, [CapeCut.Full], Tribe, Black, Deep, 0.30f, 0.32f, Pattern.Weave, CapeCollar.Clasp).Make(tailor, dyes, tribe: 1));
        // A beast's mask goes before bronze, and bronze before porcelain. A look that sets both
        // Mask and Bronze would show only the beast.
        var (mask, gaze) = look.Mask is { } forged ? Forged(forged) : look.Bronze is { } bronze ? Devil(bronze) : Porcelain();
        mesh.Add(mask).Add(Horns())
            .Add(look.Hide is { } coat ? Ruff(coat.Hair) : look.Back is Back.Banners or Back.Wheel ? Helmet() : Mane().Add(Helmet()));
        embers.Add(gaze);
        if (look.Back == Back.Wheel) mesh.Add(Wheel());
        if (look.Back == Back.Wings) embers.Add(Quills());
        if (look.IsSerpent) hide.Add(Coils());
        // Cloth and chased metal were gathered in one mesh and are parted here, so what is added
        // to mesh after this point would not be drawn. The pool alone is not fitted, since it lies
        // on the ground and belongs to no limb.
        List<(string, MeshSketch, Surface)> parts =
        [
            ("Mesh", Fit(mesh.Where(static surface => surface != Chasing.Surface)), cloths[look.Silk - 1].OnMonster(ember)),
            ("Iron", Fit(mesh.Where(static surface => surface == Chasing.Surface)), Chasing.Surface.OnMonster(ember)),
            ("Embers", Fit(embers.Add(InFist(arms.Fire(this)))), glow), ("Halo", Fit(Halos()), halo), ("Pool", Pool(), pool),
        ];
        // Wheel and blade share one part with the molten surface. Many lords may have neither, and
        // then the part is left out instead of being written empty.
        var fire = look.Back == Back.Wheel ? Aureole() : new();
        if (arms.Blade is { } blade) fire.Add(InFist(blade(this)));
        if (fire.TriangleCount > 0) parts.Add(("Fire", Fit(fire), molten));
        if (hide.TriangleCount > 0)
            parts.Add(("Hide", Fit(HidePainter.Gleam(hide, look.Hide!.Hide)), HidePainter.SurfaceOf(look.Hide!.Hide).OnMonster(ember)));
        body.Model(file, Air(), [.. parts]);

        MeshSketch Fit(MeshSketch part) => look.Bulk.Fit(part, figure.Rig);
    }

    /// <summary>
    /// Makes the iron that the look asks for. The entries are functions, so a piece that is not
    /// worn is not built either. Plate and spikes of one shoulder get the same scale, look.Shoulder
    /// on the left and 0.98 on the right; if these differed, the spikes would not sit on the plate.
    /// </summary>
    MeshSketch Harness()
    {
        (Piece Piece, Func<MeshSketch> Make)[] pieces =
        [
            (Piece.Cuirass, Cuirass), (Piece.Left, () => Pauldron(isLeft: true, look.Shoulder)),
                (Piece.Right, () => Pauldron(isLeft: false, 0.98f)),
            (Piece.LeftSpikes, () => Spikes(isLeft: true, look.Shoulder)), (Piece.RightSpikes, () => Spikes(isLeft: false, 0.98f)),
            (Piece.Gauntlets, Gauntlets), (Piece.Tassets, Tassets), (Piece.Greaves, Greaves),
        ];
        return MeshSketch.Of(pieces.Where(piece => look.Iron.HasFlag(piece.Piece)).Select(static piece => piece.Make()));
    }

    /// <summary>Effects around him: embers and smoke, or water around coils.</summary>
    ModelNode[] Air()
    {
        // Only a serpent has spray; sparks and smoke follow for all, in the colour of the lord's
        // ember.
        ModelNode[] spray = look.IsSerpent
            ? [Rising("Spray", ("Rate", "46"), ("Radius", "1.9"), ("Angle", "24"), ("Life", "0.5 0.9"), ("Speed", "2.2 4.8"),
                ("Gravity", "1"), ("Facing", "Flight"), ("Stretch", "0.05"), ("Size", "0.05 0.13"), ("StartColor", "E4FAFFD0"))] : [];
        return
        [
            .. spray, Rising("Sparks", ("Rate", "16"), ("Radius", "1.5"), ("Angle", "10"), ("Life", "1.6 3.4"), ("Speed", "0.8 2.2"),
                ("Size", "0.05 0.13"), ("Unrest", "1"), ("StartColor", Hex(ember, "FF"))),
            Rising("Smoke", ("Rate", "4"), ("Radius", "1.3"), ("Angle", "30"), ("Life", "1.6 2.6"), ("Speed", "0.3 0.8"),
                ("Size", "1.4 2.6"), ("Unrest", "0.3"), ("StartColor", Hex(ember, "1C"))),
        ];

        static ModelNode Rising(string name, params ReadOnlySpan<(string Field, string Value)> fields)
        {
            // Tips the emitter by a quarter turn, so that what would fly forwards rises instead.
            // Breath uses Flying without this turn and leaves the mouth to the front.
            var node = Flying(name, fields);
            node.Rotation = Geometry.Rotation(-90, 0, 0);
            return node;
        }
    }

    static ModelNode Flying(string name, params ReadOnlySpan<(string Field, string Value)> fields)
    {
        // Fields become attributes with the component's name before them. They are written after
        // StartsFull, so a caller can replace that value by naming it.
        var node = new ModelNode(name) { Attributes = { ["With"] = "ParticleSystem", ["ParticleSystem.StartsFull"] = "True" } };
        foreach (var (field, value) in fields) node.Attributes[$"ParticleSystem.{field}"] = value;
        return node;
    }

    /// <summary>The glowing breath from his mouth, which stays in the air when he turns his head.</summary>
    ModelNode Breath()
    {
        var breath = Flying("Breath", ("Rate", "9"), ("StaysBehind", "True"), ("Radius", "0.02"), ("Angle", "14"), ("Life", "0.5 1"),
            ("Speed", "0.25 0.6"), ("Gravity", "-0.05"), ("Size", "0.07 0.20"), ("StartColor", Hex(ember, "48")));
        // The offset is measured from the chin, then made relative to the joint of the head, on
        // which the node hangs, and scaled as the head is. A snout of 0.15 moves the breath from
        // 0.13 to 0.28 before the chin, so it does not start inside the mask.
        breath.Position = (character.Head.Chin + new Vector3(0, -0.01f, 0.13f + (look.Mask?.Snout ?? 0))
            - character.Figure.Rig.Joint("Head")) * look.Bulk.Head;
        return breath;
    }

    /// <summary>The light of his fire on those who stand before him.</summary>
    ModelNode Fireside() => new("Fireside")
    {
        Position = new(0, 0, 0.6f),
        Attributes = { ["With"] = "PassingLight", ["PassingLight.Color"] = Hex(ember, "FF"), ["PassingLight.Reach"] = "16",
            ["PassingLight.Seconds"] = "0" },
    };

    /// <summary>The glow behind the breastplate, seen where its halves part.</summary>
    MeshSketch Heart()
    {
        // Without a cuirass there is no gap to glow through. The mesh is empty but not null,
        // because Model goes on adding cracks, gaze and fire to it.
        if (!look.Iron.HasFlag(Piece.Cuirass)) return new();
        var (figure, cooled) = (character.Figure, ember * new Color(0.35f, 0.14f, 0.14f));
        // The flat plate is laid on the breast: its x stays, its z becomes height around the
        // heart, and Front supplies the depth.
        var heart = MeshSketch.Plate(0.12f, 0.20f, 8, 10).Bend(point => figure.Front(point.X, HeartHeight + 0.03f - point.Z, 0.032f));
        return heart.Paint(corner =>
        {
            // Sideways distance counts 2.2 times, which makes the glow tall and narrow. At 0.05 to
            // the side away is 1.1: the colour has passed from Hot to plain ember and is 0.4 of
            // the way to the cooled one.
            var away = new Vector2(corner.Position.X * 2.2f, corner.Position.Y - HeartHeight).Length() / 0.10f;
            return Color.Lerp(Color.Lerp(Hot, ember, Math.Clamp(away * 1.4f, 0, 1)), cooled, Math.Clamp(away - 0.7f, 0, 1));
        }).Bind(figure.Rig["Chest"]);
    }

    /// <summary>The colour where his fire is hottest.</summary>
    Color Hot => Color.Lerp(ember, new(1, 0.95f, 0.7f), 0.5f);

    /// <summary>
    /// Shared by the glow and its halo, so that both move together. It is a man's measure, taken
    /// before the bulk is applied.
    /// </summary>
    const float HeartHeight = 1.285f;

    /// <summary>The glow in the air around eyes and breast.</summary>
    MeshSketch Halos()
    {
        var rig = character.Figure.Rig;
        var halos = Halo(character.Head.Chin + new Vector3(0, 0.11f, 0.11f), 0.15f, 0.22f).Bind(rig["Head"]);
        // The same condition as in Heart: no halo may hang before a breast that does not glow.
        if (!look.Iron.HasFlag(Piece.Cuirass)) return halos;
        return halos.Add(Halo(character.Figure.Front(0, HeartHeight, 0.05f), 0.24f, 0.20f).Bind(rig["Chest"]));

        MeshSketch Halo(Vector3 at, float reach, float strength)
        {
            // Two upright cards cross at right angles, one across x and one across z, so that the
            // glow has breadth from the front and from the side. The reach is half a card: 0.15
            // gives one 0.30 wide and high.
            var (cards, up) = (new MeshSketch(), new Vector3(0, reach, 0));
            foreach (var side in new[] { new Vector3(reach, 0, 0), new(0, 0, reach) })
                cards.Quad(at - side - up, at + side - up, at + side + up, at - side + up);
            return cards.Paint(ember.WithAlpha(strength));
        }
    }

    /// <summary>The glow of the embers on the ground around him.</summary>
    MeshSketch Pool()
    {
        // A square of 4.8 to a side, raised by 0.022 because two faces in the same plane as the
        // ground would flicker. It is bound to Bip01 rather than to a limb.
        var (x, z, up) = (new Vector3(2.4f, 0, 0), new Vector3(0, 0, 2.4f), new Vector3(0, 0.022f, 0));
        return new MeshSketch().Quad(up - x - z, up - x + z, up + x + z, up + x - z).Paint(ember.WithAlpha(0.42f))
            .Bind(character.Figure.Rig["Bip01"]);
    }

    /// <summary>Dies: sinks on his knee, holds on to his weapon, and bows his head at last.</summary>
    static Motion Kneel
    {
        get
        {
            var stand = Gestures.Stand;
            var struck = stand with { Hips = new(0, -0.08f, -0.10f), HipTurn = new(-8, 8, 0), Waist = new(-16, 10, 0), Look = new(-26, 0, 0),
                Left = new(0.34f, -0.20f, 0.22f, 0.3f, 0.2f, 0.9f), Right = new(0.34f, -0.12f, 0.20f, 0.2f, 0.9f, 0.2f) };
            var leaning = stand with { Hips = new(0, -0.22f, -0.04f), HipTurn = new(16, 0, 0), Waist = new(18, -6, 0), Look = new(20, 0, 0),
                Left = new(-0.06f, -0.24f, 0.26f, -0.3f, 0.3f, 0.9f), Right = new(0.12f, -0.24f, 0.38f, 0, 0.95f, -0.25f),
                LeftLeg = new() { Foot = new(0.05f, 0, 0.18f) }, RightLeg = new() { Foot = new(0.05f, 0, -0.20f), Heel = 16 } };
            // Built on leaning, from which it keeps the left hand. The dead pose in turn keeps
            // these legs, so a change to the feet here also moves the fallen knight's knees.
            var kneeling = leaning with { Hips = new(0, -0.47f, -0.04f), HipTurn = new(10, 0, 0), Waist = new(16, 0, 0), Look = new(8, 0, 0),
                Right = new(0.10f, -0.10f, 0.40f, 0, 0.95f, -0.25f),
                LeftLeg = new() { Foot = new(0.06f, 0, 0.30f), Turn = 6 }, RightLeg = new() { Foot = new(0.04f, 0.01f, -0.40f), Heel = 62 } };
            var dead = kneeling with { Hips = new(0, -0.49f, -0.03f), HipTurn = new(14, 0, 0), Waist = new(26, 0, 3), Look = new(52, 6, 8),
                Left = new(0.04f, -0.46f, 0.18f, -0.2f, 0, 0.95f), Right = new(0.10f, -0.06f, 0.40f, 0, 0.92f, -0.40f) };
            // A pose named twice in a row is held: struck from frame 7 to 15, kneeling from 38 to
            // 43. The last one is held from 60 to 66, so the body has come to rest when the motion
            // ends.
            return Motion.Hold((0, stand), (7, struck), (15, struck), (28, leaning), (38, kneeling), (43, kneeling), (60, dead), (66, dead));
        }
    }

    /// <summary>Appears: kneels, stands up with all that weight, and roars with open arms.</summary>
    static Motion Awake
    {
        get
        {
            // Hips and legs have the same numbers as the kneeling pose in Kneel. He begins in the
            // stance in which he dies, only with his back bent further and his weapon low.
            var kneeling = guard with { Hips = new(0, -0.47f, -0.04f), HipTurn = new(12, 0, 0), Waist = new(30, 0, 0), Look = new(34, 0, 0),
                Right = new(0.10f, -0.30f, 0.34f, 0.30f, 0.55f, 0.30f), Left = new(0.06f, -0.40f, 0.26f, -0.2f, 0, 0.95f),
                LeftLeg = new() { Foot = new(0.06f, 0, 0.30f), Turn = 6 }, RightLeg = new() { Foot = new(0.04f, 0.01f, -0.40f), Heel = 62 } };
            var gathering = guard with
                { Hips = new(0, -0.20f, 0), Waist = new(34, 0, 0), Look = new(20, 0, 0), Left = new(0.02f, -0.24f, 0.30f, -0.4f, 0.3f, 0.8f) };
            var roaring = guard with { Hips = new(0, -0.06f, 0.04f), HipTurn = new(-6, 0, 0), Waist = new(-20, 0, 0), Look = new(-24, 0, 0),
                Right = new(0.46f, -0.02f, 0.04f, 0.75f, 0.62f, 0.10f), Left = Open(0.46f, -0.04f, 0.08f, 0.70f, 0.60f, 0.30f) };
            // Ends in guard, the pose of the shared wait, so that he can pass into it without a
            // jump.
            return Motion.Hold((0, kneeling), (14, kneeling), (30, gathering), (42, roaring), (66, roaring), (84, guard));
        }
    }

    /// <summary>Takes a heavy blow: goes back by a step and has to win the ground again.</summary>
    static Motion Stagger
    {
        get
        {
            const float far = 0.5f;                      // metres of a grown man
            var driven = Gestures.KnockBack;
            // The root makes the way back quick and the return slow. He is furthest away, at 0.5,
            // after a quarter of the time; at half time he is still about 0.4 back, and at the end
            // he stands at 0 again. The clamp keeps the root and the sine within that one swing.
            return driven.With((time, pose) => pose with
                { Place = new(0, 0, -far * MathF.Sin(MathF.PI * MathF.Sqrt(Math.Clamp(time / driven.Length, 0, 1)))) });
        }
    }


    /// <summary>
    /// Gives the shared character its motions: first those of any fighter, then waits for single
    /// kinds, attacks and skills. The action numbers of the skills do not occur in the table of
    /// blows, and a new one should be entered in only one of the two places.
    /// </summary>
    static void Move(Character character)
    {
        // Speeds are divided by Size because the motions are made for a man and the character is
        // twice as large: 1.5 becomes 0.75 and 4.5 becomes 2.25.
        Monsters.MoveFighter(character, style, walk: 1.5f / Size, run: 4.5f / Size, Kneel, Wait(guard), Awake, Stalk, Stagger);
        foreach (var (kind, pose) in stances) character.MoveOwn(Wait(pose), 2, kind);
        // One motion for each row, given to all its actions. The row's index goes into the attack
        // as well, so moving a row changes the number with which its motion is made.
        foreach (var (i, (hits, actions)) in blows.Index()) character.Move(Fight.Attack(style, hits, i), actions);

        // Skills: calling his strength, leaping, vanishing and storming ahead.
        character.Move(Gestures.Bless(style.Guard), 201, 202, 541, 551, 563, 768, 770, 771, 772);
        // The leap is two actions. This one ends in the soaring pose with which the next begins,
        // so a change to that pose must reach both.
        character.Move(Motion.Keys((0, guard), (9, crouching), (16, soaring)), 302);
        character.Move(Motion.Hold((0, soaring), (14, diving)) with { Wind = new(0, 7, -5) }, 303);
        // The factor stretches the gesture and with it the moment at which he disappears; another
        // factor makes the frame named here wrong.
        character.Move(Armed(Gestures.Vanish.Slower(1.6f)), 561, 766, 767);          // he is invisible from the 89th frame on
        character.Move((Gait.FastRun with { Speed = 9 / Size })
            .On(1, (phase, pose) => PeopleMotions.Armed(phase, pose, style.Guard)), 564);

        // Replaces only the weapon's hold in each pose and leaves the rest of the gesture as it
        // is, so that he keeps his weapon as he does on guard.
        Motion Armed(Motion motion) => motion.With((_, pose) => pose with { Weapon = style.Guard.Weapon });
    }
}
