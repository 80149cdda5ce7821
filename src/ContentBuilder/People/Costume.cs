/*
 * Lists the dresses that are worn as a whole, each a robe and legwear with fixed dyes and cuts.
 */
using Vantor.ContentBuilder.Modelling;

namespace Vantor.ContentBuilder.People;

/// <summary>A whole dress that replaces all single pieces. Those of castle lords and their guards come with headwear.</summary>
sealed record Costume(int Number, Robe Robe, Legwear Legwear, int Hat = 0)
{
    /// <summary>
    /// Number is an identity and not a place in the list: 4 and 5 are left out, so All[3] is the
    /// costume with Number 6. Hat stays 0 where none is given, as in the first three, while the
    /// last two carry a Hat equal to their own Number.
    /// </summary>
    public static readonly Costume[] All =
    [
        new(1, new(0, Dye.Red, Dye.White, Dye.Gold, Dye.Gold, Dye.Gold, Sleeve.Wide, 0.22f, Pattern.Brocade, Shoulder.CloudCollar),
            new(0, Dye.Red, 1.2f, Footwear.Shoes, Dye.Red, Dye.Gold)),
        new(2, new(0, Dye.White, Dye.Light, Dye.Fur, Dye.Leather, Dye.Light, Sleeve.Straight, 0.52f, Shoulder: Shoulder.FurCollar),
            new(0, Dye.Fur, 1.2f, Footwear.Boots, Dye.Leather, Dye.White)),
        new(3, new(0, Dye.Black, Dye.Black, Dye.Iron, Dye.Red, Dye.Black, Sleeve.Wrapped, 0.74f, Shoulder: Shoulder.Caps, Chest: Chest.Vest),
            new(0, Dye.Black, 1.2f, Footwear.Wraps, Dye.Black, Dye.Black)),
        new(6, new(0, Dye.Gold, Dye.White, Dye.Tribe, Dye.Tribe, Dye.Tribe, Sleeve.Wide, 0.22f, Pattern.Brocade, Shoulder.Wings, Chest.Mirror),
            new(0, Dye.Deep, 1.2f, Footwear.Boots, Dye.Deep, Dye.Gold), Hat: 6),
        new(7, new(0, Dye.Tribe, Dye.Deep, Dye.Gold, Dye.Leather, Dye.Gold, Sleeve.Wrapped, 0.48f, Pattern.Brocade, Shoulder.Plates, Chest.Plates),
            new(0, Dye.Deep, 1.2f, Footwear.Greaves, Dye.Black, Dye.Gold), Hat: 7),
    ];
}
