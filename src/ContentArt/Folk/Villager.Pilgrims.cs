using Vantor.ContentArt.People;

namespace Vantor.ContentArt.Folk;

sealed partial record Villager
{
    /// <summary>Those who walk to a holy place: in the colours of their order, below straw hats, each with a light to leave there.</summary>
    public static Villager[] Pilgrims()
    {
        Dyes saffron = new(Dyes.Hex("D9862A"), Dyes.Hex("8C3A22"), Dyes.Hex("F0CF94"), Dyes.Hex("A83226")),
            maroon = new(Dyes.Hex("9C3428"), Dyes.Hex("5C2220"), Dyes.Hex("E2A850"), Dyes.Hex("E8B65A"));
        return
        [
            new("Monk", Figure.Man, 3, 5, 1, silk, sandals, Lantern, Trades.Light(new Puppet(Figure.Man).Stride)) { Colors = saffron },
            new("Old monk", Figure.Man, 2, 7, 1, wide, sandals, Lantern, Trades.Light(new Puppet(Figure.Man).Stride)) { Colors = maroon,
                Size = 0.96f },
            new("Nun", Figure.Woman, 3, 4, 1, silk, sandals, Lantern, Trades.Light(new Puppet(Figure.Woman).Stride)) { Colors = saffron },
            new("Worshipper", Figure.Woman, 1, 3, 1, wide, sandals, null, Trades.Gaze) { Colors = maroon },
        ];
    }
}
