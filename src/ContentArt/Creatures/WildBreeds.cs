using Vantor.Engine;
using static Vantor.ContentArt.People.Dyes;

namespace Vantor.ContentArt.Creatures;

/// <summary>
/// What roams the wilds, by the game's numbers of monsters: each kind has a coat of its own, and the stronger ones more of
/// everything. Number 0 is any other kind.
/// </summary>
static class WildBreeds
{
    /// <summary>Lean behind a thick ruff, on long legs, dark as ink but for its eyes.</summary>
    static readonly Breed wolf = Breeds.Wolf with
    {
        Height = 0.98f, Size = 1, Chest = 0.48f, Loin = 0.30f, Girth = 0.86f, NeckRoot = 0.245f, NeckEnd = 0.185f, NeckRise = 26,
        Limb = 1.42f, Foot = 1.28f, Head = 0.57f,
        TailRoot = 0.055f, TailMiddle = 0.115f, Tail = 0.66f, Ear = new(0.29f, 0.20f, 24, 14), Stands = 0.10f, Whiskers = 0.22f,
        Crest = 0.15f, Shag = 0.21f, IsWild = true,
        Face = Breeds.Wolf.Face with { Skull = 0.212f, Reach = 1, Stop = 0.45f, MuzzleRoot = 0.142f, MuzzleEnd = 0.092f,
            MuzzleWide = 0.88f, Droop = 0.085f, Cheeks = 0.165f, Eye = 0.058f, Fangs = 0.105f },
        Coat = Fur("2A2D34", "5E636C", "AAA69C", "4A4F58", "FFB02C"),
    };

    /// <summary>A wedge: all weight in head, neck and shoulders.</summary>
    static readonly Breed boar = Breeds.Boar with
    {
        Height = 0.96f, Size = 1, Long = 0.82f, Chest = 0.66f, Loin = 0.44f, Girth = 0.78f, Rump = 0.82f, Hump = 0.12f, Neck = 0.22f,
        NeckRoot = 0.32f, NeckEnd = 0.265f, Head = 0.74f,
        Limb = 1.62f, Wrist = 0.19f, Hock = 0.23f, Foot = 1.1f, Crest = 0.18f, Stands = 0.22f, Shag = 0.20f, IsWild = true, Tusk = 1.2f,
        Face = Breeds.Boar.Face with
            { Skull = 0.245f, MuzzleRoot = 0.185f, MuzzleEnd = 0.108f, Cheeks = 0.17f, Eye = 0.044f, Nose = 0.098f, Bow = 30 },
        Coat = Hide("4A382E", "8A6A50", "B89C7C", "6E5442", "FFA02C"),
    };

    public static readonly (int Kind, Breed Breed)[] Wolves =
    [
        (0, wolf),
        (1, wolf with { Size = 0.90f, Crest = 0.08f, Shag = 0.12f, Whiskers = 0.14f, Coat = Fur("5E4A38", "957A5E", "D8C6A6", "7A6048", "E0B04A") }),
        (5, wolf with { Size = 0.97f, Shag = 0.16f, Coat = Fur("545C66", "98A0A8", "E6E4DC", "8A929C", "F0B83C") }),
        (15, wolf with { Crest = 0.18f, Shag = 0.22f, Coat = Fur("A4BACC", "DCE8F0", "FFFFFF", "F2FAFF", "2FA8F0") }),
        (20, wolf with { Size = 1.05f, Crest = 0.22f, Coat = Fur("22304E", "4A6288", "A4BADA", "9CD0F8", "E8FAFF") }),
        (25, wolf with { Size = 1.10f, Crest = 0.24f, Shag = 0.24f, Coat = Fur("1C1826", "3C364C", "7C7090", "7A62A0", "E070FF") }),
    ];

    public static readonly (int Kind, Breed Breed)[] Boars =
    [
        (0, boar),
        (6, boar with { Size = 1.07f, Tusk = 1.45f, Coat = Hide("2E2622", "5E4A3C", "8E7660", "1E1A18", "F0742C") }),
        (11, boar with { Size = 1.05f, Tusk = 1.25f, Coat = Hide("414952", "7C868F", "B8BEC2", "23272C", "FF5A34") }),
        (16, boar with { Crest = 0.24f, Coat = Hide("3A3D2C", "6E6E50", "A49C78", "54623A", "E8E04A") }),
        (21, boar with { Size = 1.05f, Tusk = 1.3f, Coat = Hide("77726C", "B4AEA6", "E4DED2", "3E3A38", "FFA83C") }),
        (26, boar with { Size = 1.12f, Tusk = 1.5f, Crest = 0.27f, Coat = Hide("2A1816", "64302A", "D0662E", "FF8A2C", "FFE070") }),
    ];

    /// <summary>A pack has an old one, torn and grey, and a strong one who leads.</summary>
    public static Breed[] Pack(Breed breed)
    {
        var (size, coat) = (breed.Size ?? 1, breed.Coat);
        return
        [
            breed,
            breed with { Size = size * 0.92f, Crest = breed.Crest * 0.6f, Shag = breed.Shag * 0.7f, Tusk = breed.Tusk * 0.75f,
                Coat = coat with { Back = Color.Lerp(coat.Back, coat.Belly, 0.30f), Side = Color.Lerp(coat.Side, coat.Belly, 0.35f),
                    Hair = Color.Lerp(coat.Hair, coat.Belly, 0.4f) } },
            breed with { Size = size * 1.09f, Crest = breed.Crest * 1.35f, Shag = breed.Shag * 1.15f, Tusk = breed.Tusk * 1.25f,
                Coat = coat with { Back = coat.Back * new Color(0.72f, 0.68f, 0.68f), Side = Color.Lerp(coat.Side, coat.Back, 0.45f),
                    Hair = Color.Lerp(coat.Hair, coat.Back, 0.5f) } },
        ];
    }

    /// <summary>What the master of the nine arts turns into: scales like cooled lava, with the fire still in them.</summary>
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

    /// <summary>The hides of the lords of raids.</summary>
    public static readonly Coat
        Serpent = Dragon.Coat with { Back = Hex("1E6A70"), Side = Hex("3CA49C"), Belly = Hex("E4F0C4"), Hair = Hex("5CE0D0") },
        BoarKing = Hide("4A3024", "96603E", "D0A070", "5A3A28", "FFB02C"),
        DeadStag = Fur("B8B49A", "D8D4BC", "F0ECD8", "6E7E60", "8CFF6A"),
        MountainBear = Fur("7A92A8", "C4D4E0", "F4F8FA", "E4F0F8", "6CD0FF"),
        GuardianLion = Fur("C89A3C", "E8BE5C", "FFF0C0", "B8642C", "C8FF7A"),
        GuardianTiger = Fur("B96A2C", "D48E45", "F3E7D2", "EBDCC2", "FFD85A");

    static Coat Fur(string back, string side, string belly, string hair, string eye) => new()
    {
        Back = Hex(back), Side = Hex(side), Belly = Hex(belly), Feet = Color.Lerp(Hex(back), Hex(side), 0.3f), Hair = Hex(hair),
        Tip = Hex(back), Eye = Hex(eye),
    };

    static Coat Hide(string back, string side, string belly, string hair, string eye) => Fur(back, side, belly, hair, eye) with
    {
        Hide = Creatures.Hide.Bristles, Nose = Hex("9A6C5E"), Claw = Hex("1E1917"),
    };
}
