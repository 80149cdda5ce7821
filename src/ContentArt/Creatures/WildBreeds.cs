using Vantor.Engine;
using static Vantor.ContentArt.People.Dyes;

namespace Vantor.ContentArt.Creatures;

/// <summary>
/// What roams the wilds, by the game's numbers of monsters: each kind has a coat of its own, and the stronger ones more of
/// everything. Number 0 is any other kind.
/// </summary>
static class WildBreeds
{
    /// <summary>Starved, dark as ink but for its eyes.</summary>
    static readonly Breed wolf = Breeds.Wolf with
    {
        Height = 0.95f, Size = 1, Loin = 0.29f, Whiskers = 0.20f, Crest = 0.15f, Shag = 0.19f, IsWild = true, Coat = Fur("2A2D34", "5E636C", "AAA69C", "4A4F58", "FFB02C"),
    };

    static readonly Breed boar = Breeds.Boar with { Height = 0.92f, Size = 1, Crest = 0.19f, Stands = 0.7f, IsWild = true };

    public static readonly (int Kind, Breed Breed)[] Wolves =
    [
        (0, wolf),
        (1, wolf with { Size = 0.90f, Crest = 0.08f, Shag = 0.12f, Whiskers = 0.14f, Coat = Fur("5E4A38", "957A5E", "D8C6A6", "7A6048", "E0B04A") }),
        (5, wolf with { Size = 0.97f, Shag = 0.16f, Coat = Fur("545C66", "98A0A8", "E6E4DC", "8A929C", "F0B83C") }),
        (15, wolf with { Crest = 0.18f, Shag = 0.22f, Coat = Fur("A4BACC", "DCE8F0", "FFFFFF", "F2FAFF", "2FA8F0") }),
        (20, wolf with { Size = 1.05f, Crest = 0.22f, Coat = Fur("22304E", "4A6288", "A4BADA", "9CD0F8", "E8FAFF") }),
        (25, wolf with { Size = 1.10f, Crest = 0.24f, Shag = 0.24f, Coat = Fur("15131C", "332E40", "6A6078", "40354F", "E070FF") }),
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

    /// <summary>What the master of the nine arts turns into: scales like cooled lava, with the fire still in them.</summary>
    public static readonly Breed Dragon = Breeds.Dragon with
    {
        Height = 2.6f, IsWild = true, Stands = 0.85f, Crest = 0.26f, Mane = 0.27f, Whiskers = 0.26f, Tassel = 0.34f,
        Chest = 0.60f, Loin = 0.46f, Girth = 0.86f, Limb = 1.75f, Foot = 1.45f, Head = 0.66f, Neck = 0.46f, NeckRoot = 0.27f, NeckEnd = 0.19f, TailRoot = 0.10f, TailMiddle = 0.07f, Tail = 0.95f,
        Coat = Breeds.Dragon.Coat with { Back = Hex("3A2428"), Side = Hex("7A3A30"), Belly = Hex("F09A48"), Feet = Hex("4A2A28"),
            Hair = Hex("E8642C"), Tip = Hex("8E1F1A"), Eye = Hex("FFD26A"), Nose = Hex("1E181C"), Claw = Hex("D8B070") },
    };

    static Coat Fur(string back, string side, string belly, string hair, string eye) => new()
    {
        Back = Hex(back), Side = Hex(side), Belly = Hex(belly), Feet = Color.Lerp(Hex(back), Hex(side), 0.3f), Hair = Hex(hair), Tip = Hex(back), Eye = Hex(eye),
    };

    static Coat Hide(string back, string side, string belly, string hair, string eye) => Fur(back, side, belly, hair, eye) with
    {
        Hide = Creatures.Hide.Bristles, Nose = Hex("9A6C5E"), Claw = Hex("1E1917"),
    };
}
