/*
 * Lists the pets as variations of the larger beasts in Breeds. Each entry copies a breed and
 * changes only what it names, so whatever it leaves out follows the breed it came from. Three
 * private breeds, cat, weasel and mouse, carry the shapes that several pets share, and Fur fills
 * in a coat from three colours. The place in All is what ties a breed to its item.
 */
using static Vantor.ContentArt.People.Dyes;

namespace Vantor.ContentArt.Creatures;

/// <summary>The little beings that people keep beside them, in the order of their items.</summary>
static class PetBreeds
{
    /// <summary>
    /// These must stay above All, and weasel above mouse, because static fields are set in the
    /// order of the text and a later one would still be null. Mouse takes what it does not name
    /// from weasel, such as NeckEnd 0.150 and no whiskers. Its face, however, starts again from the
    /// fox, so weasel's shorter Reach and narrower muzzle do not reach it. Their coats are still
    /// those of tiger and fox; the entries in All replace them.
    /// </summary>
    static readonly Breed
        cat = Breeds.Tiger with { Name = "Cat", Tail = 0.95f, Limb = 1.05f, Whiskers = 0.08f, Ear = new(0.34f, 0.28f, 20, 0) },
        weasel = Breeds.Fox with
        {
            Name = "Weasel", Long = 1.20f, Chest = 0.40f, Loin = 0.34f, Limb = 0.90f, Neck = 0.36f, NeckEnd = 0.150f, Tail = 0.80f,
            TailMiddle = 0.075f, Whiskers = 0, Ear = new(0.17f, 0.20f, 34, 0, IsRound: true),
            Face = Breeds.Fox.Face with { Reach = 0.84f, MuzzleRoot = 0.130f, MuzzleEnd = 0.080f, IsFierce = false },
        },
        mouse = weasel with
        {
            Name = "Mouse", Long = 0.86f, Chest = 0.52f, Loin = 0.50f, Neck = 0.24f, Limb = 0.75f, Tail = 1.25f,
            TailRoot = 0.046f, TailMiddle = 0.040f,
            TailTip = 0.030f, Ear = new(0.40f, 0.40f, 38, 0, IsRound: true),
            Face = Breeds.Fox.Face with { IsFierce = false, Eye = 0.064f, Fangs = 0 },
        };

    /// <summary>
    /// Add new pets at the end: one put in between would shift all later ones to other items. Names
    /// cannot serve as keys, since two entries are called Cat. Coats that begin with Fur drop all
    /// of the parent's coat, which is why the piglet states its stripes itself. Unicorn and stag
    /// begin with their parent's coat instead and keep, for example, its Feet.
    /// </summary>
    public static readonly Breed[] All =
    [
        mouse with { Coat = Fur("8A6B4C", "A98661", "F1E6D4") with
            { Feet = Hex("D9A590"), Tip = Hex("D9A590"), Nose = Hex("C97F78"), Eye = Hex("1E1714") } },
        Breeds.Boar with { Name = "Piglet", Crest = 0.08f, Manes = Manes.Locks, Growth = Growth.None,
            Coat = Fur("7A4A2C", "A87146", "E8CFA6") with
            { Marks = Marks.Stripes, Mark = Hex("E2BE8A"), Eye = Hex("20140F"), Nose = Hex("C98A78") } },
        Breeds.Tiger with { Name = "Tiger" },
        Breeds.Fox with
        {
            Name = "Hare", Chest = 0.44f, Loin = 0.44f, Neck = 0.22f, Tail = 0.20f, TailRise = 30, TailMiddle = 0.080f, Whiskers = 0.06f,
            Ear = new(0.86f, 0.22f, 14, 20),
            Face = Breeds.Fox.Face with
                { Reach = 0.80f, MuzzleRoot = 0.150f, MuzzleEnd = 0.110f, Cheeks = 0.16f, IsFierce = false, Eye = 0.060f, Fangs = 0 },
            Coat = Fur("A58A68", "C7AE8B", "FBF5EA") with { Tip = Hex("FFFFFF"), Eye = Hex("3A2418"), Nose = Hex("C98A80") },
        },
        Breeds.Bear with { Name = "Bear", Chest = 0.54f, Loin = 0.44f },
        weasel with
        {
            Name = "Squirrel", Long = 0.80f, Tail = 1.10f, TailRise = 62, TailMiddle = 0.190f, Ear = new(0.34f, 0.16f, 14, 0),
            Coat = Fur("9C3F1C", "C45A2A", "FBEEDC") with { Tip = Hex("E08A4A"), Eye = Hex("1E1714") },
        },
        mouse with
        {
            Name = "Hedgehog", Chest = 0.55f, Loin = 0.52f, Crest = 0.20f, Mane = 0.20f, Tail = 0.12f, TailRoot = 0.07f,
            TailMiddle = 0.06f, Ear = new(0.18f, 0.20f, 40, 0, IsRound: true),
            Coat = Fur("4A3A30", "6E5848", "E9D9C0") with { Hair = Hex("C9B08E"), Tip = Hex("4A3A30"), Eye = Hex("17110F") },
        },
        weasel with { Name = "Marten",
            Coat = Fur("5A3822", "7C5234", "F0C878") with { Feet = Hex("3A2418"), Tip = Hex("3A2418"), Eye = Hex("1E1714") } },
        cat with { Coat = Fur("1D1C22", "2C2B33", "3C3B45") with { Eye = Hex("E8C12E"), Tip = Hex("1D1C22"), Nose = Hex("17151A") } },
        cat with { Coat = Fur("EDEBE8", "FAF8F4", "FFFFFF") with { Eye = Hex("4FA3D8"), Tip = Hex("E9DDD2"), Nose = Hex("E0A09A") } },
        Breeds.Fox,
        Breeds.Dragon with { Name = "Salamander", Growth = Growth.None, Crest = 0, Tassel = 0, Whiskers = 0,
            Ear = new(0.06f, 0.06f, 40, 0, IsRound: true),
            Coat = Fur("1F1A1A", "2B2423", "E0762A") with
            { Hide = Hide.Scales, Marks = Marks.Dapples, Mark = Hex("F0842A"), Tip = Hex("F0842A"), Eye = Hex("F5B92E") } },
        weasel with { Name = "Otter", Tail = 0.90f, TailRoot = 0.085f, TailMiddle = 0.070f, Foot = 1.5f,
            Coat = Fur("5E4634", "7B5E48", "D8C4A8") with { Tip = Hex("4A382A"), Eye = Hex("17110F") } },
        weasel with { Name = "Weasel", Coat = Fur("F0EEEA", "FBFAF6", "FFFFFF") with { Tip = Hex("1E1B1B"), Eye = Hex("1B1616") } },
        Breeds.Unicorn with { Name = "Unicorn",
            Coat = Breeds.Unicorn.Coat with
            { Back = Hex("C2452C"), Side = Hex("E0703A"), Belly = Hex("FFE2A0"), Hair = Hex("FFD25E"), Tip = Hex("FFD25E") } },
        Breeds.Stag with { Name = "Stag",
            Coat = Breeds.Stag.Coat with
            { Back = Hex("3E5C8C"), Side = Hex("6F93BF"), Belly = Hex("E8F6FF"), Hair = Hex("D6ECFF"), Tip = Hex("FFFFFF"),
                Mark = Hex("FFF3B0"), Eye = Hex("FFE27A") } },
    ];

    /// <summary>
    /// Spreads three colours over six places: feet take the side's, hair the belly's and the tip
    /// the back's. The white weasel thus first gets the tip F0EEEA, and its entry then sets 1E1B1B
    /// over it. The colours are copied here, so changing Side afterwards leaves Feet as they were.
    /// Eye, Nose and the marks are not set and keep the defaults of Coat unless the entry names
    /// them.
    /// </summary>
    static Coat Fur(string back, string side, string belly) =>
        new() { Back = Hex(back), Side = Hex(side), Belly = Hex(belly), Feet = Hex(side), Hair = Hex(belly), Tip = Hex(back) };
}
