/*
 * Builds the wild animals' looks as data: two base breeds, wolf and boar, a table of variants for
 * each, the dragon's form and the coats of warlords. Fur turns five hex colours into a coat, and
 * Bones and Hide start from its result and change it. Pack takes one breed and derives three
 * animals from it without altering the breed passed in. Static fields are set in the order they
 * are written, so wolf and boar must stay above the tables that copy them, and Dragon above the
 * coats, since Serpent starts from Dragon.Coat.
 */
using Vantor.Engine;
using static Vantor.ContentArt.People.Dyes;

namespace Vantor.ContentArt.Creatures;

/// <summary>
/// What roams the wilds, by the game's numbers of monsters: each kind has a coat of its own, and the stronger ones more of
/// everything. Number 0 is any other kind.
/// </summary>
static class WildBreeds
{
    /// <summary>The build of all wolves in the wilds.</summary>
    static readonly Breed wolf = Breeds.Wolf with
    {
        Height = 0.98f, Size = 1, Long = 0.80f, Chest = 0.42f, Loin = 0.225f, Girth = 0.76f, Neck = 0.34f, NeckRoot = 0.195f, NeckEnd = 0.150f,
        NeckRise = 28, Limb = 1.20f, Foot = 1.22f, Head = 0.56f,
        TailRoot = 0.045f, TailMiddle = 0.090f, Tail = 0.74f, Ear = new(0.29f, 0.20f, 24, 14), Stands = 0.10f, Whiskers = 0.17f,
        Crest = 0.16f, Shag = 0.16f, Sleek = 0.7f, IsWild = true,
        Face = Breeds.Wolf.Face with { Skull = 0.195f, Reach = 1.05f, Stop = 0.43f, MuzzleRoot = 0.140f, MuzzleEnd = 0.088f,
            MuzzleWide = 0.90f, Droop = 0.075f, Cheeks = 0.145f, Eye = 0.056f, Fangs = 0.12f },
        Coat = Fur("1C2030", "3A4256", "B8BCC8", "E8F0FA", "FFB02C") with { Marks = Marks.Skull },
    };

    /// <summary>The build of all boars in the wilds.</summary>
    static readonly Breed boar = Breeds.Boar with
    {
        Height = 0.96f, Size = 1, Long = 0.82f, Chest = 0.66f, Loin = 0.44f, Girth = 0.78f, Rump = 0.82f, Hump = 0.12f, Neck = 0.22f,
        NeckRoot = 0.32f, NeckEnd = 0.265f, Head = 0.80f,
        Limb = 1.62f, Wrist = 0.19f, Hock = 0.23f, Foot = 1.1f, Crest = 0.30f, Stands = 0.55f, Shag = 0.20f, IsWild = true, Tusk = 1.7f,
        Face = Breeds.Boar.Face with
            { Skull = 0.245f, MuzzleRoot = 0.185f, MuzzleEnd = 0.108f, Cheeks = 0.17f, Eye = 0.056f, Nose = 0.098f, Bow = 30 },
        Coat = Hide("2A1E20", "5C3E36", "D8B48C", "F0642A", "FFC83C"),
    };

    /// <summary>
    /// A row names only what differs from wolf, but a new Coat replaces the old one whole, with its
    /// marks. Rows made by Bones therefore bring Marks.Skull back, while kind 15 uses Fur and has
    /// the marks that a new Coat starts with. The Face of wolf is shared by all rows.
    /// </summary>
    public static readonly (int Kind, Breed Breed)[] Wolves =
    [
        (0, wolf),
        (1, wolf with { Size = 0.92f, Crest = 0.16f, Shag = 0.18f, Coat = Bones("32181A", "7E3420", "F0CCA0", "FFA848", "FFF08A") }),
        (5, wolf with { Size = 0.97f, Coat = Bones("2C3E52", "64809A", "E8EEF0", "FFFFFF", "5CDCFF") }),
        (15, wolf with { Growth = Growth.Curved, Coat = Fur("7CA4C8", "D4EAF6", "FFFFFF", "F6FCFF", "2FA8F0") }),
        (20, wolf with { Size = 1.05f, Growth = Growth.Curved, Crest = 0.25f, Coat = Bones("16244A", "34548E", "A4BADA", "7CE4FF", "E8FAFF") }),
        (25, wolf with { Size = 1.10f, Growth = Growth.Curved, Crest = 0.27f, Shag = 0.25f,
            Coat = Bones("1A1228", "3E2C58", "7C7090", "C06CFF", "FF90FF") }),
    ];

    /// <summary>
    /// Rows copy boar in the same way, so a value left out is the base one: kind 16 keeps Size 1
    /// and Tusk 1.7 and changes only Crest and Coat.
    /// </summary>
    public static readonly (int Kind, Breed Breed)[] Boars =
    [
        (0, boar),
        (6, boar with { Size = 1.07f, Tusk = 1.9f, Coat = Hide("1C181E", "443640", "CDB8A4", "FFF0CC", "FF4A2C") }),
        (11, boar with { Size = 1.05f, Coat = Hide("344250", "6E8494", "D4DCE0", "E02C34", "FF5A34") }),
        (16, boar with { Crest = 0.33f, Coat = Hide("26361E", "566E3A", "C8C088", "B4F05A", "F4F04A") }),
        (21, boar with { Size = 1.05f, Tusk = 1.8f, Coat = Hide("8C8070", "D0C4B0", "F6EEDC", "40302C", "FFA83C") }),
        (26, boar with { Size = 1.12f, Tusk = 2, Crest = 0.36f, Coat = Hide("2A1816", "64302A", "D0662E", "FF8A2C", "FFE070") }),
    ];

    /// <summary>The animals of a pack: an old grey one and a strong one besides the breed itself; the strong wolf has horns.</summary>
    public static Breed[] Pack(Breed breed)
    {
        // A breed without a Size counts as 1, so that the other two animals still get sizes of
        // their own, 0.92 and 1.09.
        var (size, coat) = (breed.Size ?? 1, breed.Coat);
        // The order is the breed itself, the old one, the strong one. From Size 1.10 and Tusk 2
        // come an old animal of 1.012 and 1.5 and a strong one of 1.199 and 2.4. Blends start from
        // the unchanged coat, so the strong one's Side and Hair move towards the breed's own Back,
        // not the darkened one. Horns depend on Growth alone, not on the kind of animal: None
        // becomes Curved, and a growth already there is kept.
        return
        [
            breed,
            breed with { Size = size * 0.92f, Crest = breed.Crest * 0.6f, Shag = breed.Shag * 0.7f, Tusk = breed.Tusk * 0.75f,
                Coat = coat with { Back = Color.Lerp(coat.Back, coat.Belly, 0.30f), Side = Color.Lerp(coat.Side, coat.Belly, 0.35f),
                    Hair = Color.Lerp(coat.Hair, coat.Belly, 0.4f) } },
            breed with { Size = size * 1.09f, Crest = breed.Crest * 1.35f, Shag = breed.Shag * 1.15f, Tusk = breed.Tusk * 1.2f,
                Growth = breed.Growth == Growth.None ? Growth.Curved : breed.Growth,
                Coat = coat with { Back = coat.Back * new Color(0.72f, 0.68f, 0.68f), Side = Color.Lerp(coat.Side, coat.Back, 0.45f),
                    Hair = Color.Lerp(coat.Hair, coat.Back, 0.5f) } },
        ];
    }

    /// <summary>The form that the master of the nine arts takes.</summary>
    public static readonly Breed Dragon = Breeds.Dragon with
    {
        Height = 2.6f, IsWild = true, Stands = 0.35f, Crest = 0.30f, Mane = 0.31f, Whiskers = 0.30f, Tassel = 0.50f,
        Chest = 0.62f, Loin = 0.44f, Girth = 0.90f, Limb = 1.85f, Foot = 1.5f, Head = 0.78f, Neck = 0.40f, NeckRise = 46, NeckRoot = 0.31f,
        NeckEnd = 0.235f, TailRoot = 0.11f, TailMiddle = 0.075f, Tail = 0.95f,
        Face = new() { Skull = 0.245f, Reach = 0.92f, MuzzleRoot = 0.135f, MuzzleEnd = 0.120f, MuzzleWide = 1.35f, Stop = 0.50f,
            Droop = 0.085f, Cheeks = 0.18f, Bow = 16, Eye = 0.070f, Nose = 0.080f, Fangs = 0.15f },
        Coat = Breeds.Dragon.Coat with
            { Back = Hex("6A2A26"), Side = Hex("B4492E"), Belly = Hex("FFC070"), Feet = Hex("8A3A28"), Mask = Hex("D8783A"),
            Hair = Hex("F07A2E"), Tip = Hex("A82A1C"), Eye = Hex("FFE07A"), Nose = Hex("3A1E1C"), Claw = Hex("F0D090") },
    };

    /// <summary>The hides of warlords who have a beast's.</summary>
    public static readonly Coat
        Serpent = Dragon.Coat with { Back = Hex("1E6A70"), Side = Hex("3CA49C"), Belly = Hex("E4F0C4"), Hair = Hex("5CE0D0") },
        BoarKing = Hide("4A3024", "96603E", "D0A070", "5A3A28", "FFB02C"),
        DeadStag = Fur("B8B49A", "D8D4BC", "F0ECD8", "6E7E60", "8CFF6A"),
        MountainBear = Fur("7A92A8", "C4D4E0", "F4F8FA", "E4F0F8", "6CD0FF"),
        GuardianLion = Fur("C89A3C", "E8BE5C", "FFF0C0", "B8642C", "C8FF7A"),
        GuardianTiger = Fur("B96A2C", "D48E45", "F3E7D2", "EBDCC2", "FFD85A");

    /// <summary>
    /// Two colours are derived: Feet lie three tenths of the way from back to side, and Tip is the
    /// back colour again. Nose, Claw and Mask are not set here and keep what a new Coat has, unless
    /// the caller adds them.
    /// </summary>
    static Coat Fur(string back, string side, string belly, string hair, string eye) => new()
    {
        Back = Hex(back), Side = Hex(side), Belly = Hex(belly), Feet = Color.Lerp(Hex(back), Hex(side), 0.3f), Hair = Hex(hair),
        Tip = Hex(back), Eye = Hex(eye),
    };

    /// <summary>
    /// The same coat as Fur with the skull marks added, so a change to Fur reaches these coats too.
    /// </summary>
    static Coat Bones(string back, string side, string belly, string hair, string eye) =>
        Fur(back, side, belly, hair, eye) with { Marks = Marks.Skull };

    /// <summary>
    /// Bristles, Nose and Claw are the same for all coats made here. The enum is written as
    /// Creatures.Hide because plain Hide means this method inside the class.
    /// </summary>
    static Coat Hide(string back, string side, string belly, string hair, string eye) => Fur(back, side, belly, hair, eye) with
    {
        Hide = Creatures.Hide.Bristles, Nose = Hex("9A6C5E"), Claw = Hex("1E1917"),
    };
}
