using Vantor.ContentArt.Modelling;
using Vantor.ContentArt.People;
using Vantor.Engine;

namespace Vantor.ContentArt.Creatures;

/// <summary>Giants of the mountains: all shoulders and jaw, in pelts, iron and war paint. They come in packs, in which no two are alike.</summary>
sealed partial class Ogre
{
    const float HandScale = 1.95f;

    static readonly Color horn = Dyes.Hex("D8C8A0"), wood = Dyes.Hex("5E4330"), iron = Dyes.Hex("5A5A60"), rope = Dyes.Hex("A8905F"),
        bone = Dyes.Hex("E4DAC0"), gore = Dyes.Hex("2A1614"), leather = Dyes.Hex("5A3826");

    /// <summary>The game's numbers of ogres, with what each kind is coloured like. Number 0 is any other kind.</summary>
    static readonly (int Kind, Look Look)[] kinds =
    [
        (0, new("5F7A66", "9AA684", "34463E", "26211F", "8A5C38", "2A211C", "FFB833")),
        (14, new("8E7044", "BCA478", "523C26", "3A2C1E", "8C8274", "3A3230", "F0E04A")),
        (19, new("74767A", "A4A298", "42484E", "5E6A44", "7C8A5A", "3E4A2C", "6FE0F0")),
        (24, new("545A80", "8A88A4", "2E3048", "1A1616", "5A4C48", "18161A", "FFE24A")),
        (29, new("74463C", "B08A70", "3E2428", "DCD6C8", "7A5E44", "2A201C", "FFC23A")),
    ];

    readonly record struct Look(Color Skin, Color Pale, Color Dark, Color Hair, Color Pelt, Color Stripe, Color Eye)
    {
        public Look(string skin, string pale, string dark, string hair, string pelt, string stripe, string eye)
            : this(Dyes.Hex(skin), Dyes.Hex(pale), Dyes.Hex(dark), Dyes.Hex(hair), Dyes.Hex(pelt), Dyes.Hex(stripe), Dyes.Hex(eye)) { }
    }

    enum Horns { Bull, Blade, Crest }

    enum Arms { Club, Cleaver, Maul }

    /// <summary>One of a pack, in which no two are alike.</summary>
    /// <param name="Size">How much larger than a man he is.</param>
    /// <param name="Tan">What his hide has of the dark one of his kind; below 0, of the pale one.</param>
    readonly record struct Fellow(Bulk Bulk, float Size, Horns Horns, Arms Arms, float Tan);

    static readonly Fellow[] fellows =
    [
        new(new(1, 1), 1.50f, Horns.Bull, Arms.Club, 0),
        new(new(1.10f, 0.98f, 1.12f), 1.52f, Horns.Blade, Arms.Cleaver, 0.42f),
        new(new(0.94f, 1.08f, 0.94f), 1.46f, Horns.Crest, Arms.Maul, -0.30f),
    ];

    static readonly string[] arms = ["UpperArm", "Forearm", "Hand", "Sleeve", "Thumb", "Index", "Fingers", "Weapon"];

    /// <summary>A man's rig with an ogre's joints: long arms, broad shoulders, short legs, the head thrust ahead.</summary>
    static readonly Figure figure = new(Figure.Man, HandScale, Place);

    static Vector3 Place(string bone, Vector3 joint)
    {
        const float Legs = 0.80f, Arms = 1.28f, Hip = 0.925f;
        var side = MathF.Sign(joint.X);
        if (bone.Contains("Thigh") || bone.Contains("Calf") || bone.Contains("Foot") || bone.Contains("Toe"))
            return new(joint.X * 1.65f, joint.Y * Legs, joint.Z * 1.15f);
        joint.Y -= Hip * (1 - Legs);
        if (bone.Contains("Clavicle")) return new(joint.X * 2.4f, joint.Y - 0.02f, joint.Z);
        if (arms.Any(bone.Contains))
        {
            var mirror = new Vector3(side, 1, 1);
            var shoulder = Figure.Man.Rig.Joint("L UpperArm") * mirror;
            var wrist = Figure.Man.Rig.Joint("L Hand") * mirror;
            joint.Y += Hip * (1 - Legs);
            var way = bone.Contains("arm") || bone.Contains("Arm") || bone.Contains("Sleeve")
                ? (joint - shoulder) * Arms : (wrist - shoulder) * Arms + (joint - wrist) * HandScale;
            return new Vector3(0.300f * side, 1.225f, 0.005f) + way;
        }
        if (bone is "Neck" or "Head") return joint + new Vector3(0, bone == "Head" ? -0.080f : -0.070f, bone == "Head" ? 0.155f : 0.075f);
        return joint with { X = joint.X * 1.3f };
    }

    static readonly Color fury = new(0.42f, 0.24f, 0.12f);

    readonly Clay clay;
    readonly Look look;
    readonly Fellow fellow;

    Ogre(Clay clay, Look look, Fellow fellow) => (this.clay, this.look, this.fellow) = (clay, look, fellow);

    public static void Make(ContentOutput output, string bundle)
    {
        var (clay, skin) = (Sculpt(), Unroll());
        var body = skin.Lay(clay.Skin(5600, static point => point.Y > 1.24f ? 2 : 1));
        var characters = fellows.Select(fellow => new Character(output, bundle, fellow.Bulk.Of(figure), fellow.Size)).ToArray();
        Parallel.For(0, fellows.Length, one => output.Add(bundle, Picture(one), skin.Paint(clay, new WarPaint(clay, one).At)));
        Parallel.ForEach(kinds.SelectMany(static _ => Enumerable.Range(0, fellows.Length), static (kind, one) => (kind, one)), model =>
        {
            var ((kind, look), one) = model;
            var mesh = fellows[one].Bulk.Fit(new Ogre(clay, look, fellows[one]).Model(body.Copy()), figure.Rig);
            characters[one].Model(Monsters.ModelFile(bundle, kind, one),
                ("Mesh", mesh, new Surface(Picture(one)) { Texture = Picture(one) }.OnMonster(fury)));
        });
        Move(new(output, bundle, figure, fellows[0].Size), fellows[0].Size);

        static string Picture(int one) => $"Ogre {one}.tile.png";
    }

    /// <param name="body">The skin. Its red, green and blue tell how much of a place is skin, pale skin and dark skin.</param>
    MeshSketch Model(MeshSketch body)
    {
        var (skin, pale, dark) =
            (fellow.Tan > 0 ? Color.Lerp(look.Skin, look.Dark, fellow.Tan) : Color.Lerp(look.Skin, look.Pale, -fellow.Tan), look.Pale, look.Dark);
        pale = Color.Lerp(pale, skin, 0.4f);
        body.Paint(corner => new(
            skin.R * corner.Color.R + pale.R * corner.Color.G + dark.R * corner.Color.B,
            skin.G * corner.Color.R + pale.G * corner.Color.G + dark.G * corner.Color.B,
            skin.B * corner.Color.R + pale.B * corner.Color.G + dark.B * corner.Color.B, Gloss));
        var hands = Hand.Both(figure, Pattern.Plain, Color.Lerp(skin, dark, 0.55f)).Paint(corner => corner.Color.WithAlpha(Gloss));
        return body.Add(hands.Add(Face()).Add(Mane()).Add(Fur()).Add(Kilt()).Add(Iron()).Add(Weapon()).Texture(static _ => SkinRoll.Bare));
    }

    /// <summary>How dull the hide shines, as the colours' opacity tells the shader.</summary>
    const float Gloss = 0.86f;

    static Vector3 Joint(string bone) => figure.Rig.Joint(bone);
}
