/*
 * Lists eight pilgrims as ready villagers, put together from the robes, legwear, tools and shared
 * dyes of the other Villager members. Every call builds new objects, and nothing is written to the
 * output here.
 */
using Vantor.ContentArt.People;

namespace Vantor.ContentArt.Folk;

sealed partial record Villager
{
    /// <summary>
    /// The people on the way to a holy place: monks and nuns in the colours of their orders, and others with lights to leave there.
    /// </summary>
    public static Villager[] Pilgrims()
    {
        // None of these three is a key of abroad, so DyesIn gives them back unchanged in each
        // land, and Neighbour is null for their wearers. Leaf, teal and plum below do change at
        // the harbour and the forge.
        Dyes saffron = new(Dyes.Hex("D9862A"), Dyes.Hex("8C3A22"), Dyes.Hex("F0CF94"), Dyes.Hex("A83226")),
            maroon = new(Dyes.Hex("9C3428"), Dyes.Hex("5C2220"), Dyes.Hex("E2A850"), Dyes.Hex("E8B65A")),
            ashen = new(Dyes.Hex("7C8088"), Dyes.Hex("484C56"), Dyes.Hex("C9C6BE"), Dyes.Hex("8E3A2C"));
        // Lady and Scholar also stand in All, with other clothes. Settle names files after the
        // person, so both sets in one bundle would claim the same names.
        return
        [
            new("Monk", Figure.Man, 3, 5, 1, silk, sandals, Lantern, Trades.Light(new Puppet(Figure.Man).Stride)) { Colors = saffron },
            new("Old monk", Figure.Man, 2, 7, 1, wide, sandals, Lantern, Trades.Light(new Puppet(Figure.Man).Stride)) { Colors = maroon,
                Size = 0.96f },
            new("Nun", Figure.Woman, 3, 4, 0, dark, sandals, Lantern, Trades.Light(new Puppet(Figure.Woman).Stride)) { Colors = ashen, Size = 0.95f },
            new("Farmer", Figure.Man, 1, 4, 2, waistcoat, wraps, Pannier, Trades.Haul(new Puppet(Figure.Man).Stride)) { Colors = leaf, Size = 1.05f },
            new("Lady", Figure.Woman, 2, 5, 0, brocade, shoes, Parasol, Trades.Promenade(new Puppet(Figure.Woman).Stride)) { Colors = teal },
            new("Widow", Figure.Woman, 2, 3, 4, festive, shoes, Lantern, Trades.Light(new Puppet(Figure.Woman).Stride))
                { Colors = plum, Size = 0.98f },
            new("Worshipper", Figure.Woman, 1, 3, 0, wide, sandals, null, Trades.Gaze) { Colors = maroon },
            new("Scholar", Figure.Man, 3, 7, 3, brocade, shoes, null, Trades.Gaze) { Colors = ashen, Size = 1.04f },
        ];
    }
}
