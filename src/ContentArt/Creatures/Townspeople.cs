/*
 * Builds one model with two motions for each row of a table of townspeople. Pictures are painted
 * first; then the people are made in parallel, so the output they share must take calls from
 * several threads at once. The trade chooses clothes, belongings and gestures, home and trade
 * together the dyes, and the face the sex, the skin and the painted features. Head and body stay
 * separate meshes to the end, because the face has a painted surface of its own and all else wears
 * that of cloth.
 */
using Vantor.ContentArt.Modelling;
using Vantor.ContentArt.People;
using Vantor.Engine;

namespace Vantor.ContentArt.Creatures;

/// <summary>The people who live in the towns. Everybody with a name has his own face, hair and colours; the clothes tell the trade.</summary>
public sealed class Townspeople : Recipe
{
    /// <param name="Number">The model's, as the table of townspeople names it.</param>
    /// <param name="Home">The people whose colours are worn; 4 are the vagabonds.</param>
    /// <param name="Hair">The style, if no hat covers it.</param>
    /// <param name="Build">How much wider jaw and cheeks are than the painted face's own; sets people with the same one apart.</param>
    sealed record Person(int Number, int Home, Trade Trade, TownFace Face, int Hair, string HairColor, float Build = 0, int Hat = 0);

    /// <summary>
    /// Hair colours as red, green and blue in hexadecimal, which Dyes.Hex turns into a colour for
    /// each person.
    /// </summary>
    const string Black = "2E2A2E", Brown = "5A3C2A", Auburn = "7A4630", Grey = "8E8880", White = "DEDAD2";

    /// <summary>
    /// A number must stay unique, since the character and its model file are named by it. A face
    /// may serve several people: Smith is worn by 16, 23 and 34, with a Build of 0, 0.05 and 0.02.
    /// </summary>
    static readonly Person[] all =
    [
        // Those who guard or serve in castles.
        new(1, 4, Trade.Keeper, TownFace.Sage, 7, Grey), new(2, 4, Trade.Guard, TownFace.Soldier, 1, Black, Hat: 7),
        new(3, 4, Trade.Herald, TownFace.Herald, 4, Black), new(4, 4, Trade.Merchant, TownFace.Trader, 1, Black, Hat: 3),

        // Cranewater
        new(11, 1, Trade.Elder, TownFace.Elder, 7, White), new(12, 1, Trade.Innkeeper, TownFace.Hostess, 4, Brown),
        new(13, 1, Trade.Pedlar, TownFace.Joker, 3, Brown, Hat: 1), new(14, 1, Trade.Armourer, TownFace.Armourer, 6, Black),
        new(15, 1, Trade.Weaponsmith, TownFace.Fencer, 3, Grey), new(16, 1, Trade.Smith, TownFace.Smith, 1, Black, Hat: 2),
        new(17, 1, Trade.Tailor, TownFace.Seamstress, 1, Black), new(18, 1, Trade.Merchant, TownFace.Trader, 1, Black, Hat: 3),
        new(19, 1, Trade.Keeper, TownFace.Seer, 5, White), new(20, 1, Trade.Summoner, TownFace.Summoner, 5, Black),

        // Lanternfall
        new(21, 2, Trade.Elder, TownFace.Sage, 5, White, -0.03f), new(22, 2, Trade.Innkeeper, TownFace.Maid, 6, Auburn),
        new(23, 2, Trade.Pedlar, TownFace.Smith, 3, Brown, 0.05f, Hat: 1), new(24, 2, Trade.Armourer, TownFace.Soldier, 3, Brown),
        new(25, 2, Trade.Weaponsmith, TownFace.Fencer, 2, Black, 0.04f), new(26, 2, Trade.Smith, TownFace.Armourer, 4, Brown, 0.05f),
        new(27, 2, Trade.Tailor, TownFace.Herald, 2, Black), new(28, 2, Trade.Merchant, TownFace.Joker, 4, Black, 0.08f),
        new(29, 2, Trade.Keeper, TownFace.Grandmother, 4, White), new(30, 2, Trade.Summoner, TownFace.Summoner, 7, White, 0.03f),

        // Cinderhold
        new(31, 3, Trade.Elder, TownFace.Grandmother, 7, White, -0.04f), new(32, 3, Trade.Innkeeper, TownFace.Hostess, 6, Auburn, 0.04f),
        new(33, 3, Trade.Pedlar, TownFace.Maid, 3, Brown, Hat: 2), new(34, 3, Trade.Armourer, TownFace.Smith, 6, Auburn, 0.02f),
        new(35, 3, Trade.Weaponsmith, TownFace.Soldier, 1, Black, 0.03f), new(36, 3, Trade.Smith, TownFace.Armourer, 1, Grey, Hat: 2),
        new(37, 3, Trade.Tailor, TownFace.Seamstress, 4, Auburn, 0.04f), new(38, 3, Trade.Merchant, TownFace.Herald, 1, Black, 0.03f),
        new(39, 3, Trade.Keeper, TownFace.Seer, 7, Black, 0.03f), new(40, 3, Trade.Summoner, TownFace.Sage, 2, Grey, 0.04f),

        // Driftmoor
        new(41, 4, Trade.Smith, TownFace.Fencer, 6, Grey, -0.02f), new(42, 4, Trade.Tailor, TownFace.Maid, 6, Brown, -0.03f),
        new(43, 4, Trade.Pedlar, TownFace.Trader, 6, Brown, -0.06f), new(44, 4, Trade.Keeper, TownFace.Joker, 7, Grey, -0.04f),
        new(45, 4, Trade.Elder, TownFace.Elder, 6, Grey, 0.05f),

        // Those whom one meets in every town.
        new(46, 4, Trade.Merchant, TownFace.Joker, 1, Auburn, -0.03f), new(47, 4, Trade.Merchant, TownFace.Sage, 4, Grey, 0.03f),
        new(48, 4, Trade.Keeper, TownFace.Elder, 5, White, -0.04f), new(49, 4, Trade.Herald, TownFace.Herald, 3, Auburn, -0.02f),
        new(50, 4, Trade.Guard, TownFace.Soldier, 2, Brown, 0.02f),
    ];

    public override IEnumerable<string> Sources =>
        ["src/ContentArt/Modelling", "src/ContentArt/Creatures", "src/ContentArt/People", "src/ContentArt/Sprites/Painting"];

    public override void Make(ContentOutput output)
    {
        TownPictures.Paint(output);
        // Returns only when everybody is made. The order is left open, so nobody's model may
        // depend on another's.
        Parallel.ForEach(all, new() { MaxDegreeOfParallelism = Environment.ProcessorCount }, person => Make(output, person));
    }

    /// <summary>
    /// Makes one person from skin to motions. The number is padded to three digits, so that 1 gives
    /// "n001" and "N_001_000_OBJECT.prefab.glb".
    /// </summary>
    static void Make(ContentOutput output, Person person)
    {
        var look = FaceLook.Of(person.Face);
        // A changed copy: a Build of 0.05 adds 0.05 to jaw and chin but 1 to the cheeks, which are
        // moved twenty times as far. The look itself stays as it was for sex and skin.
        var shape = look with { Jaw = look.Jaw + person.Build, Cheeks = look.Cheeks + person.Build * 20, ChinWidth = look.ChinWidth + person.Build };
        var (figure, outfit, dyes) = (look.IsWoman ? Figure.Woman : Figure.Man, Outfit.Of(person.Trade), Outfit.Dyes(person.Home, person.Trade));
        var character = new Character(output, $"n{person.Number:D3}", figure) { Skin = TownPictures.SkinOf(look), Mood = Moods.OfKeeper };

        var head = character.Head.Bare(shape, 1, character.Skin);
        // The beard needs the finished head and the widened shape to fit the jaw, yet it joins the
        // body, because the head's mesh wears the painted face.
        var body = outfit.Robe.Make(character.Tailor, dyes, character.Skin).Add(outfit.Legwear.Make(character.Tailor, dyes, character.Skin))
            .Add(outfit.Belongings(character, dyes)).Add(character.Head.Beard(head, shape));
        var color = Dyes.Hex(person.HairColor);
        var hat = new Hat(figure, character.Head);
        // Under a hat the hair comes from the hat's number, and the person's own Hair is ignored:
        // the guard with Hat 7 never shows his style 1.
        body.Add(person.Hat == 0 ? new Hair(figure, character.Head) { Color = color, IsHumble = true }.Make(person.Hair, dyes)
            : hat.Hair(person.Hat, dyes, color).Add(hat.Make(person.Hat, dyes)));

        // The picture is chosen by the face alone; Build changes only the form beneath it.
        character.Model($"N_{person.Number:D3}_000_OBJECT.prefab.glb", ("Mesh", body, TownPictures.ClothSurface),
            ("Face", TownPictures.Painted(head, person.Face), TownPictures.FaceSurface));
        character.Move(Gestures.AtEase(outfit.Bearing), 1);
        character.Move(outfit.Gesture, 2);
    }
}
