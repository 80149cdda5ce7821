using Vantor.ContentArt.Modelling;
using static Vantor.ContentArt.People.Dye;

namespace Vantor.ContentArt.People;

/// <summary>A whole dress that replaces all single pieces. Some come with headwear.</summary>
sealed record Costume(int Number, Robe Robe, Legwear Legwear, int Hat = 0)
{
    public static readonly Costume[] All =
    [
        new(1, new(0, Red, White, Gold, Gold, Gold, Sleeve.Wide, 0.22f, Pattern.Brocade, Shoulder.CloudCollar),
            new(0, Red, 1.2f, Footwear.Shoes, Red, Gold)),
        new(2, new(0, White, Light, Fur, Leather, Light, Sleeve.Straight, 0.52f, Shoulder: Shoulder.FurCollar),
            new(0, Fur, 1.2f, Footwear.Boots, Leather, White)),
        new(3, new(0, Black, Black, Iron, Red, Black, Sleeve.Wrapped, 0.74f, Shoulder: Shoulder.Caps, Chest: Chest.Vest),
            new(0, Black, 1.2f, Footwear.Wraps, Black, Black)),
        new(4, new(0, Leather, Fur, Hemp, Leather, Wood, Sleeve.Wrapped, 0.50f, Shoulder: Shoulder.FurCollar, Chest: Chest.Vest),
            new(0, Hemp, 1.2f, Footwear.Wraps, Leather, Fur), Hat: 1),
        new(5, new(0, Light, Red, Gold, Gold, White, Sleeve.Wide, 0.30f, Pattern.Brocade, Shoulder.CloudCollar),
            new(0, Red, 1.2f, Footwear.Shoes, Light, Gold), Hat: 2),
        new(8, new(0, Red, Black, Gold, Leather, Iron, Sleeve.Wrapped, 0.50f, Shoulder: Shoulder.Plates, Chest: Chest.Plates),
            new(0, Black, 1.2f, Footwear.Greaves, Black, Gold), Hat: 7),
        new(9, new(0, White, Light, Gold, White, Jade, Sleeve.Wide, 0.22f, Pattern.Brocade, Shoulder.Wings),
            new(0, White, 1.2f, Footwear.Shoes, White, Gold), Hat: 6),
        new(6, new(0, Gold, White, Tribe, Tribe, Tribe, Sleeve.Wide, 0.22f, Pattern.Brocade, Shoulder.Wings, Chest.Mirror),
            new(0, Deep, 1.2f, Footwear.Boots, Deep, Gold), Hat: 6),
        new(7, new(0, Tribe, Deep, Gold, Leather, Gold, Sleeve.Wrapped, 0.48f, Pattern.Brocade, Shoulder.Plates, Chest.Plates),
            new(0, Deep, 1.2f, Footwear.Greaves, Black, Gold), Hat: 7),
    ];
}
