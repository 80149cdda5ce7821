/*
 * Holds the measures from which Beast builds bones, hair and body, as shared Breed records that
 * are filled in once. Some start from the defaults of Breed; the others copy a base and change
 * what differs: cat serves Tiger, Lion and Dragon, Stag serves Camel, and Horse serves Steed,
 * Charger and Unicorn. Static fields are filled in the order of the text, so a base must stand
 * above its copies and Souls below all that it lists; copying a base that is still null would make
 * the class fail to load. Souls refers to the same objects, type n at index n - 1: Steed, type 4,
 * is Souls[3].
 */
using static Vantor.ContentArt.People.Dyes;

namespace Vantor.ContentArt.Creatures;

/// <summary>The soul animals in the order of their numbers, and what roams the wilds.</summary>
static class Breeds
{
    /// <summary>
    /// Serves only to be copied: it sets no coat and is missing from Souls. Tiger and Lion keep its
    /// Face and Ear, and since a copy takes over the references, all three share the same objects:
    /// writing to a field of one's Face would change the others too. Dragon brings a whole new
    /// Face, so what it leaves out there comes from the defaults of Face and not from here: its
    /// Reach is 1, not 0.80. Rump 0.95 and Hock 0.25 it does take from here, so changing them moves
    /// the dragon's joints as well.
    /// </summary>
    static readonly Breed cat = new("Cat")
    {
        Long = 0.94f, Chest = 0.49f, Loin = 0.38f, Girth = 0.78f, Rump = 0.95f, Neck = 0.27f, NeckRise = 30,
            NeckRoot = 0.210f, NeckEnd = 0.165f,
        Limb = 1.28f, Foot = 1.2f, Hock = 0.25f, Tail = 0.95f, TailRise = -38, TailRoot = 0.046f, TailMiddle = 0.036f,
        TailTip = 0.030f, Head = 0.47f,
        Face = new()
        {
            Skull = 0.275f, Reach = 0.80f, MuzzleRoot = 0.150f, MuzzleEnd = 0.128f, Stop = 0.54f, Droop = 0.090f,
                Cheeks = 0.190f, Bow = 8, Eye = 0.058f, Nose = 0.052f, Fangs = 0.10f,
        },
        Ear = new(0.19f, 0.22f, 24, 0, IsRound: true),
    };

    /// <summary>
    /// What a copy leaves out, even the name, stays as in its base, so Camel must set Growth.None
    /// to lose Stag's antlers. A new Coat starts from that type's defaults, whereas Steed copies
    /// Horse's and so keeps satin and blaze. Lengths scale with Height: Camel's Long of 0.74 at
    /// 1.84 m makes 1.36 m. Manes from Long upwards make IsHorse true, also for Unicorn, which
    /// inherits it. In LongTail, Steed's Flying gives 60 hanging locks because it is groomed,
    /// Charger's Streaming 52 blown ones; their length comes from Tassel, while Tail only spaces
    /// the bones, 0.17 / 4 apart for Charger before its rise is applied.
    /// </summary>
    public static readonly Breed
        Tiger = cat with
        {
            Name = "Tiger", Whiskers = 0.13f,
            Coat = new() { Back = Hex("B96A2C"), Side = Hex("D48E45"), Belly = Hex("F3E7D2"), Feet = Hex("E5B070"),
                Hair = Hex("EBDCC2"), Tip = Hex("26201E"), Eye = Hex("C6D25A"), Nose = Hex("3A2420"),
                Marks = Marks.Stripes, Mark = Hex("26201E") },
        },
        Wolf = new("Wolf")
        {
            Whiskers = 0.17f, Shag = 0.15f, Chest = 0.48f, NeckRoot = 0.205f, NeckEnd = 0.155f, Foot = 1.3f, Limb = 1.05f,
            Face = new() { Skull = 0.235f, Reach = 0.94f, MuzzleRoot = 0.165f, MuzzleEnd = 0.108f, Cheeks = 0.180f, Eye = 0.060f, Fangs = 0.11f },
            Coat = new() { Back = Hex("4A5663"), Side = Hex("8694A1"), Belly = Hex("E3E6E4"), Feet = Hex("C3CBD0"),
                Hair = Hex("A9B4BD"), Tip = Hex("343D48"), Eye = Hex("7FC4E8") },
        },
        Stag = new("Stag")
        {
            Long = 0.74f, Chest = 0.40f, Loin = 0.31f, Girth = 0.72f, Rump = 0.97f, Neck = 0.52f, NeckRise = 56,
            NeckRoot = 0.165f, NeckEnd = 0.095f, Limb = 0.86f, Wrist = 0.33f, Hock = 0.38f,
            Feet = Feet.Cloven, Tail = 0.13f, TailRise = -64, TailRoot = 0.030f, TailMiddle = 0.032f, Head = 0.40f,
            Growth = Growth.Antlers,
            Face = new() { Skull = 0.185f, MuzzleRoot = 0.155f, MuzzleEnd = 0.082f, Stop = 0.42f, Droop = 0.10f,
                Cheeks = 0.12f, Bow = 32, Eye = 0.045f, IsFierce = false, Fangs = 0 }, Ear = new(0.36f, 0.18f, 66, 18),
            Coat = new() { Hide = Hide.Sleek, Back = Hex("7B4B2C"), Side = Hex("A26F45"), Belly = Hex("EEDCC0"), Feet = Hex("5E4230"),
                Hair = Hex("C9A77C"), Tip = Hex("EEDCC0"), Eye = Hex("2A1C14"), Marks = Marks.Dapples,
                Mark = Hex("E8D3B0"), Claw = Hex("26201C") },
        },
        Camel = Stag with
        {
            Name = "Camel", Height = 1.84f, Long = 0.74f, Chest = 0.42f, Loin = 0.30f, Hump = 0.27f, Neck = 0.66f, NeckRise = 44,
            Feet = Feet.Pads, Wrist = 0.325f, Tail = 0.34f, TailRise = -76, TailRoot = 0.026f, TailMiddle = 0.018f, Head = 0.35f,
            Growth = Growth.None, Mane = 0, Tassel = 0.11f, Shag = 0.115f,
            Face = Stag.Face with { Bow = 12 }, Ear = new(0.17f, 0.14f, 48, 40),
            Coat = new() { Hide = Hide.Fur, Back = Hex("A86A38"), Side = Hex("CE9356"), Belly = Hex("E8C48C"), Feet = Hex("A0744C"),
                Hair = Hex("6E3E20"), Tip = Hex("5C3419"), Nose = Hex("4A3024"), Eye = Hex("1C120C"), Claw = Hex("3A2A20") },
        },
        Horse = new("Horse")
        {
            Long = 0.76f, Chest = 0.42f, Loin = 0.37f, Girth = 0.74f, Rump = 0.99f, Neck = 0.51f, NeckRise = 54,
            NeckRoot = 0.190f, NeckEnd = 0.105f, Limb = 0.95f, Wrist = 0.305f, Hock = 0.365f,
            Feet = Feet.Hooves, Tail = 0.86f, TailRise = -58, TailRoot = 0.034f,
            Head = 0.45f, Crest = 0.29f, Tassel = 0.88f, Manes = Manes.Long,
            Face = new() { Skull = 0.175f, MuzzleRoot = 0.165f, MuzzleEnd = 0.100f, MuzzleWide = 0.80f, Stop = 0.38f,
                Droop = 0.07f, Cheeks = 0.15f, Bow = 54, Eye = 0.042f, IsFierce = false, Nose = 0.02f, Fangs = 0 },
                Ear = new(0.24f, 0.12f, 8, 0),
            Coat = new() { Hide = Hide.Satin, Back = Hex("8C6448"), Side = Hex("784A30"), Belly = Hex("4C2E22"), Feet = Hex("1A1414"),
                Hair = Hex("1A1414"), Tip = Hex("30241F"), Eye = Hex("20140F"), Mouth = Hex("5A3E38"), Marks = Marks.Blaze,
                Mark = Hex("E9E0D2"), Claw = Hex("3A332E") },
        },
        Steed = Horse with
        {
            IsGroomed = true, Chest = 0.435f, Limb = 1.12f, NeckEnd = 0.097f, Head = 0.490f, Crest = 0.40f, Manes = Manes.Flying, Tassel = 0.92f,
            Coat = Horse.Coat with { Back = Hex("D2934A"), Side = Hex("BE7A34"), Belly = Hex("9A5A28"), Feet = Hex("F0E6DA"),
                Hair = Hex("EBD9B4"), Tip = Hex("FFF4DC"), Mark = Hex("FFF8EE") },
        },
        Charger = Horse with
        {
            Name = "Charger", Limb = 1.08f, Neck = 0.50f, NeckRise = 50, Head = 0.460f, Crest = 0.38f, Tassel = 0.98f,
                Manes = Manes.Streaming,
                Tail = 0.17f, TailRise = 24, TailRoot = 0.038f,
            Coat = new() { Hide = Hide.Satin, Back = Hex("FFFFFF"), Side = Hex("F0EDEB"), Belly = Hex("C8C2C4"), Feet = Hex("A8A0A2"),
                Hair = Hex("C8C0BC"), Tip = Hex("FFFAF0"), Eye = Hex("20140F"), Nose = Hex("2E282B"), Mouth = Hex("8A6A66"),
                    Claw = Hex("2A2624") },
        },
        Bear = new("Bear")
        {
            Long = 0.86f, Chest = 0.62f, Loin = 0.56f, Girth = 0.84f, Rump = 0.90f, Neck = 0.28f, NeckRise = 14,
            NeckRoot = 0.27f, NeckEnd = 0.20f, Limb = 1.75f, Foot = 1.2f, Wrist = 0.16f, Hock = 0.17f,
            Tail = 0.10f, TailRise = -60, TailRoot = 0.05f, TailMiddle = 0.05f, Head = 0.54f, Whiskers = 0.12f,
            Face = new() { Skull = 0.275f, Reach = 0.89f, MuzzleRoot = 0.145f, MuzzleEnd = 0.108f, Stop = 0.55f,
                Droop = 0.10f, Cheeks = 0.19f, Bow = 8, Eye = 0.034f, Nose = 0.050f, Fangs = 0.08f },
                Ear = new(0.17f, 0.20f, 34, 0, IsRound: true),
            Coat = new() { Back = Hex("443429"), Side = Hex("6C5441"), Belly = Hex("8E735B"), Feet = Hex("3A2E28"),
                Hair = Hex("55443A"), Tip = Hex("2E2420"), Eye = Hex("D9902E"), Claw = Hex("CFC4AE") },
        },
        Lion = cat with
        {
            Name = "Lion", Mane = 0.36f, Tassel = 0.16f, TailMiddle = 0.026f, TailTip = 0.022f,
            Coat = new() { Back = Hex("C2924C"), Side = Hex("D8AE6A"), Belly = Hex("F0DFBC"), Feet = Hex("D2A765"),
                Hair = Hex("9A5526"), Tip = Hex("9A5526"), Eye = Hex("E0A62E"), Nose = Hex("3A2620") },
        },
        Fox = new("Fox")
        {
            Long = 0.76f, Chest = 0.39f, Loin = 0.28f, Girth = 0.74f, Neck = 0.30f, NeckRise = 40, NeckRoot = 0.155f,
            NeckEnd = 0.125f, Limb = 0.84f, Tail = 0.98f, TailRise = 12, TailRoot = 0.045f, TailMiddle = 0.155f,
            Head = 0.48f, Whiskers = 0.15f, Face = new() { Skull = 0.225f, MuzzleRoot = 0.120f, MuzzleEnd = 0.054f,
                Stop = 0.50f, Droop = 0.08f, Cheeks = 0.17f, Fangs = 0.03f }, Ear = new(0.44f, 0.27f, 16, 0),
            Coat = new() { Back = Hex("E9DFD2"), Side = Hex("F4EEE4"), Belly = Hex("FFFFFA"), Feet = Hex("B9502F"),
                Hair = Hex("F2E3D6"), Tip = Hex("C4562F"), Eye = Hex("D8622E"), Marks = Marks.Blaze,
                Mark = Hex("C4562F") },
        },
        Boar = new("Boar")
        {
            Long = 0.80f, Chest = 0.60f, Loin = 0.46f, Girth = 0.72f, Rump = 0.87f, Neck = 0.24f, NeckRise = -4,
            NeckRoot = 0.28f, NeckEnd = 0.225f, Limb = 1.12f, Wrist = 0.22f, Hock = 0.26f, Feet = Feet.Cloven, Foot = 1.0f,
            Tail = 0.26f, TailRise = -60, TailRoot = 0.036f, TailMiddle = 0.030f, TailTip = 0.024f, Tassel = 0.10f, Head = 0.62f,
            Growth = Growth.Tusks, Crest = 0.15f, Stands = 0.65f,
            Face = new() { Skull = 0.235f, MuzzleRoot = 0.175f, MuzzleEnd = 0.100f, MuzzleWide = 0.88f, Stop = 0.44f,
                Droop = 0.11f, Cheeks = 0.15f, Bow = 24, Eye = 0.034f, Nose = 0.090f, IsDisc = true, Fangs = 0 },
                Ear = new(0.24f, 0.18f, 26, 10),
            Coat = new() { Hide = Hide.Bristles, Back = Hex("3A2C25"), Side = Hex("7A5B45"), Belly = Hex("A88C70"), Feet = Hex("3A2E28"),
                Hair = Hex("2E2420"), Tip = Hex("2E2420"), Eye = Hex("E8842C"), Nose = Hex("9A6C5E"),
                Claw = Hex("1E1917") },
        },
        Unicorn = Horse with
        {
            Name = "Unicorn", Growth = Growth.Horn, Crest = 0.30f, Feet = Feet.Cloven,
            Coat = new() { Hide = Hide.Sleek, Back = Hex("2F716C"), Side = Hex("5A9C92"), Belly = Hex("E4D8A0"), Feet = Hex("D8C27A"),
                Hair = Hex("F0E2B4"), Tip = Hex("EAD9A2"), Eye = Hex("2A1C14"), Marks = Marks.Plates,
                Claw = Hex("B99344") },
        },
        Dragon = cat with
        {
            Name = "Dragon", Long = 1.05f, Chest = 0.50f, Loin = 0.38f, Girth = 0.80f, Neck = 0.62f, NeckRise = 56,
            Limb = 1.35f, Foot = 1.3f, Stands = 0.7f,
            NeckRoot = 0.215f, NeckEnd = 0.150f, Tail = 1.45f, TailRise = -12, TailRoot = 0.140f,
            TailMiddle = 0.070f, TailTip = 0.012f,
            Head = 0.62f, Crest = 0.22f, Tassel = 0.26f, Whiskers = 0.24f, Growth = Growth.DragonHorns,
            Face = new() { Skull = 0.205f, MuzzleRoot = 0.155f, MuzzleEnd = 0.115f, MuzzleWide = 1.1f, Stop = 0.44f,
                Droop = 0.05f, Cheeks = 0.15f, Bow = 26, Eye = 0.056f, Nose = 0.070f, Fangs = 0.12f },
                Ear = new(0.24f, 0.12f, 56, 24),
            Coat = new() { Hide = Hide.Scales, Back = Hex("26375A"), Side = Hex("4E6A92"), Belly = Hex("DCD9AE"), Feet = Hex("2C426F"),
                Hair = Hex("D9653A"), Tip = Hex("24365E"), Eye = Hex("F0C24A"), Nose = Hex("24365E"),
                Marks = Marks.Plates, Claw = Hex("D9C06A") },
        };

    /// <summary>The soul animals in the order of their types in the game, 1 to 10.</summary>
    public static readonly Breed[] Souls = [Tiger, Wolf, Stag, Steed, Bear, Lion, Fox, Boar, Unicorn, Dragon];
}
