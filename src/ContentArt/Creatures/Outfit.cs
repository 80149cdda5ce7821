/*
 * Maps a trade to its clothes, belongings, stance and gesture, and tints a people's colours for
 * that trade. Of names colours only as dyes, such as Tribe or Deep, so one outfit serves people of
 * any home. Belongings are kept as a function, and their mesh is made only when that is called
 * with a character and the dyes. Those functions place parts by the character's figure or tailor.
 */
using Vantor.ContentArt.Modelling;
using Vantor.ContentArt.People;
using Vantor.Engine;
using static Vantor.ContentArt.People.Dye;

namespace Vantor.ContentArt.Creatures;

/// <summary>
/// A new trade needs its own arm in Outfit.Of, which throws without one. Outfit.Dyes does not
/// throw, but wears the new trade's colours by the stronger 0.35.
/// </summary>
enum Trade { Elder, Keeper, Summoner, Innkeeper, Tailor, Pedlar, Merchant, Smith, Armourer, Weaponsmith, Guard, Herald }

/// <summary>What the people of a trade wear and carry, and how they stand.</summary>
/// <param name="Gesture">What they do when they are spoken to.</param>
sealed record Outfit(Robe Robe, Legwear Legwear, Func<Character, Dyes, MeshSketch> Belongings, Bearing Bearing, Motion Gesture)
{
    static readonly Legwear shoes = new(0, White, 1.3f, Footwear.Shoes, Black, White), boots = new(0, Black, 1.25f, Footwear.Boots, Leather, Black);

    /// <summary>
    /// Builds a new record at each call, though shoes and boots are shared between trades. A value
    /// outside the enum throws.
    /// </summary>
    public static Outfit Of(Trade trade) => trade switch
    {
        Trade.Elder => new(new(0, Light, White, Tribe, Deep, Tribe, Sleeve.Wide, 0.20f), shoes, Nothing, Bearing.Elder, Gestures.Greet),
        Trade.Keeper => new(new(0, Light, White, Accent, Tribe, Accent, Sleeve.Wide, 0.22f, Pattern.Brocade, Shoulder.CloudCollar), shoes, Nothing,
            Bearing.Keeper, Gestures.Greet),
        Trade.Summoner => new(new(0, Deep, Light, Gold, Tribe, Gold, Sleeve.Wide, 0.20f, Pattern.Brocade), shoes, Nothing,
            Bearing.Summoner, Gestures.Greet),
        Trade.Innkeeper => new(new(0, Light, White, Tribe, Tribe, Tribe, Sleeve.Straight, 0.24f), shoes, Apron, Bearing.Host, Gestures.Greet),
        Trade.Tailor => new(new(0, Tribe, White, Light, Accent, Light, Sleeve.Straight, 0.24f), shoes, Nothing, Bearing.Tailor, Gestures.Greet),
        Trade.Pedlar => new(new(0, Tribe, White, Deep, Hemp, Deep, Sleeve.Wrapped, 0.70f), new(0, Hemp, 1.3f, Footwear.Wraps, Black, White), Pack,
            Bearing.Carrier, Gestures.Drink),
        Trade.Merchant => new(new(0, Tribe, White, Gold, Deep, Gold, Sleeve.Wide, 0.30f, Pattern.Brocade), shoes, Nothing,
            Bearing.Trader, Gestures.Greet),
        Trade.Smith =>
            new(new(0, Deep, Light, Tribe, Leather, Leather, Sleeve.None, 0.66f, Chest: Chest.Vest), boots, Hammer, Bearing.Smith, Gestures.Succeed),
        Trade.Armourer => new(new(0, Hemp, White, Tribe, Leather, Deep, Sleeve.Wrapped, 0.60f, Shoulder: Shoulder.Caps, Chest: Chest.Vest),
            boots, Nothing,
            Bearing.Maker, Gestures.Succeed),
        Trade.Weaponsmith =>
            new(new(0, Tribe, Light, Deep, Leather, Deep, Sleeve.Wrapped, 0.50f, Chest: Chest.Vest), boots, Hammer, Bearing.Maker, Gestures.Succeed),
        Trade.Guard => new(new(0, Deep, Black, Leather, Leather, Iron, Sleeve.Wrapped, 0.50f, Shoulder: Shoulder.Plates, Chest: Chest.Plates),
            new(0, Black, 1.2f, Footwear.Greaves, Leather, Iron), Nothing, Bearing.Watchman, Gestures.Succeed),
        Trade.Herald => new(new(0, White, Tribe, Gold, Gold, Gold, Sleeve.Straight, 0.30f, Pattern.Brocade, Shoulder.CloudCollar), shoes, Nothing,
            Bearing.Herald, Gestures.Greet),
        _ => throw new ArgumentOutOfRangeException(nameof(trade)),
    };

    /// <summary>The colours of a people, worn out by work.</summary>
    public static Dyes Dyes(int home, Trade trade)
    {
        // The name needs People in front, as Dyes alone would mean this method here.
        var dyes = People.Dyes.Of(home);
        // Merchants, keepers and heralds keep nine tenths of their tribe's colour, the others
        // about two thirds.
        var worn = Color.Lerp(dyes.Tribe, People.Dyes.Hex("8A7A62"), trade is Trade.Merchant or Trade.Keeper or Trade.Herald ? 0.1f : 0.35f);
        // Works on a copy, so the people's own dyes stay as they were. Accent, Deep and the rest
        // pass through unworn.
        return dyes with { Tribe = worn, Light = Color.Lerp(dyes.Light, People.Dyes.Hex("E6DCC6"), 0.5f) };
    }

    /// <summary>
    /// Gives an empty sketch, not null, so belongings can be handled alike for all trades. It must
    /// be a new one each time, because Add changes the sketch it is called on.
    /// </summary>
    static MeshSketch Nothing(Character character, Dyes dyes) => new();

    static MeshSketch Hammer(Character character, Dyes dyes)
    {
        // The tool hangs in the belt, upside down.
        var place = character.Figure.Front(-0.10f, 1.02f, 0.050f);
        // The tool is built around the origin, then turned, and only then moved: turned after the
        // move, it would swing away from the belt. The handle reaches from -0.30 to 0.04 and the
        // head begins near 0.02, so the two overlap. Bind comes last to take in both.
        return MeshSketch.Cylinder(0.013f, 0.34f, 6).Move(0, -0.30f, 0).Wear(Pattern.Wood, dyes[Wood])
            .Add(MeshSketch.Box(0.13f, 0.065f, 0.065f, 0.010f).Move(0, 0.055f, 0).Wear(Pattern.Metal, dyes[Iron]))
            .Turn(Vector3.UnitY, 70).Turn(Vector3.UnitZ, 6).Move(place).Bind(character.Figure.Rig["Pelvis"]);
    }

    /// <summary>
    /// Cloth from 1.02 down to 0.46, and a coloured hem on to 0.42. The edges meet only while both
    /// pieces share the height 0.46, the same width, distance, columns and folds.
    /// </summary>
    static MeshSketch Apron(Character character, Dyes dyes) => character.Tailor
        .Drape(0.34f, 0.66f, 1.02f, 0.46f, 0.028f, 12, 5, folds: 0.6f).Line().Wear(Pattern.Weave, dyes[White])
        .Add(character.Tailor.Drape(0.34f, 0.66f, 0.46f, 0.42f, 0.028f, 12, 2, folds: 0.6f).Line()
            .Wear(Pattern.Hem, dyes[Tribe]));

    static MeshSketch Pack(Character character, Dyes dyes)
    {
        var back = character.Figure.Front(0, 1.25f, 0.03f, isBack: true);
        // Turns z round, so that a larger z lies farther behind the back. It moves the part last,
        // so shape, scale and turn have to be done before.
        MeshSketch At(MeshSketch part, float x, float y, float z) => part.Move(back + new Vector3(x, y, -z));
        // The heights stack up: the lower box ends at 0, the upper one fills 0.01 to 0.21, and the
        // roll of radius 0.065 rests on it at 0.275. Change one, and those above must follow.
        var pack = At(MeshSketch.Box(0.40f, 0.24f, 0.20f, 0.012f), 0, -0.12f, 0.13f).Wear(Pattern.Wood, dyes[Wood])
            .Add(At(MeshSketch.Box(0.34f, 0.20f, 0.18f, 0.012f), 0.01f, 0.11f, 0.12f).Wear(Pattern.Wood, dyes[Hemp]))
            .Add(At(MeshSketch.Box(0.42f, 0.025f, 0.21f), 0, 0.005f, 0.13f).Wear(Pattern.Leather, dyes[Leather]))
            .Add(At(MeshSketch.Cylinder(0.065f, 0.54f, 9).Move(0, -0.27f, 0).Turn(Vector3.UnitZ, 90), 0, 0.275f, 0.11f)
                .Wear(Pattern.Straw, dyes[Straw]));
        // The result of Add can be dropped here, since it adds to pack itself.
        foreach (var x in new[] { -0.19f, 0.19f })
            pack.Add(At(MeshSketch.Cylinder(0.013f, 0.74f, 6), x, -0.30f, 0.025f).Wear(Pattern.Wood, dyes[Wood]));
        // Both hang on one side, just past the lower box's half width of 0.20. Scaling comes
        // before At, so the smaller one keeps its place.
        foreach (var (x, y, size) in new[] { (0.235f, -0.13f, 1f), (0.24f, -0.03f, 0.8f) })
            pack.Add(At(MeshSketch.Lathe([new(0, -0.075f), new(0.045f, -0.05f), new(0.048f, -0.015f),
                new(0.018f, 0.015f), new(0.028f, 0.045f), new(0.008f, 0.075f)], 8).Scale(size), x, y, 0.12f)
                .Wear(Pattern.Wood, dyes.Accent));
        // Two straps, each with a front and a back half. Their points go to the tailor, not
        // through At, so the heights are the figure's own and not counted from back.
        foreach (var side in new[] { -1f, 1f })
            foreach (var isBack in new[] { false, true })
                pack.Add(character.Tailor.Band(0.035f, 0.008f, isBack, new(side * 0.13f, 1.10f, 0.030f),
                    new(side * 0.115f, 1.30f, 0.032f), new(side * 0.095f, 1.485f, 0.030f))
                    .Wear(Pattern.Leather, dyes[Leather]));
        var chest = character.Figure.Rig["Chest"];
        // Binds everything at once, so boxes and straps move as one with the chest. Parts added
        // after this would be left out.
        return pack.Bind(chest);
    }
}
