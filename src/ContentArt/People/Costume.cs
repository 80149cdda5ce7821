using Vantor.ContentArt.Modelling;
using static Vantor.ContentArt.People.Dye;

namespace Vantor.ContentArt.People;

/// <summary>
/// A whole dress that replaces all single pieces. Each people has the eight that are sold, told apart from afar by their outline and by colours that
/// are the same everywhere.
/// </summary>
/// <param name="Hat">Headwear that comes with it, for one people or, where none is named, for all.</param>
sealed record Costume(int Number, Robe Robe, Legwear Legwear, int Hat = 0, int HatOf = 0)
{
    public static readonly Costume[] All =
    [
        // Dresses of festivals, the court, hunters, weddings, winter and dancers.
        new(1, new(0, Red, White, Gold, Gold, Gold, Sleeve.Wide, 0.22f, Pattern.Brocade, Shoulder.CloudCollar),
            new(0, Red, 1.2f, Footwear.Shoes, Red, Gold)),
        new(2, new(0, Jade, White, White, Black, Gold, Sleeve.Wide, 0.10f, Pattern.Brocade, Chest: Chest.Mirror),
            new(0, White, 1.2f, Footwear.Boots, Black, Gold)),
        new(3, new(0, Leather, Fur, Hemp, Leather, Wood, Sleeve.Wrapped, 0.50f, Shoulder: Shoulder.FurCollar, Chest: Chest.Vest),
            new(0, Hemp, 1.2f, Footwear.Wraps, Leather, Fur), Hat: 1, HatOf: 2),
        new(4, new(0, White, Red, Red, Red, Gold, Sleeve.Wide, 0.12f, Pattern.Brocade, Over: Over.Apron, Second: Red),
            new(0, Red, 1.2f, Footwear.Shoes, Red, Gold)),
        new(5, new(0, White, Light, Fur, Leather, Light, Sleeve.Straight, 0.42f, Shoulder: Shoulder.FurCollar),
            new(0, Fur, 1.2f, Footwear.Boots, Leather, White)),
        new(8, new(0, Light, White, Tribe, Tribe, Tribe, Sleeve.Wrapped, 0.36f, Pattern.Brocade, Over: Over.Apron, Second: Tribe),
            new(0, White, 1.2f, Footwear.Shoes, Tribe, Gold), Hat: 2, HatOf: 3),

        // Dresses of commanders and of the moon.
        new(9, new(0, Red, Black, Gold, Black, Gold, Sleeve.Wrapped, 0.50f, Shoulder: Shoulder.Plates, Chest: Chest.Plates),
            new(0, Black, 1.2f, Footwear.Greaves, Black, Gold), Hat: 7, HatOf: 3),
        new(10, new(0, Indigo, Steel, Steel, Steel, Steel, Sleeve.Wide, 0.16f, Pattern.Brocade, Shoulder.Wings),
            new(0, Indigo, 1.2f, Footwear.Shoes, Indigo, Steel), Hat: 6, HatOf: 3),

        // Dresses of a castle's master and of its guards.
        new(6, new(0, Gold, White, Tribe, Tribe, Tribe, Sleeve.Wide, 0.22f, Pattern.Brocade, Shoulder.Wings, Chest.Mirror),
            new(0, Deep, 1.2f, Footwear.Boots, Deep, Gold), Hat: 6),
        new(7, new(0, Tribe, Deep, Gold, Leather, Gold, Sleeve.Wrapped, 0.48f, Pattern.Brocade, Shoulder.Plates, Chest.Plates),
            new(0, Deep, 1.2f, Footwear.Greaves, Black, Gold), Hat: 7),
    ];

    public MeshSketch Make(Tailor tailor, Dyes dyes, Engine.Color skin, Hat hat, int tribe)
    {
        var dress = Robe.Make(tailor, dyes, skin).Add(Legwear.Make(tailor, dyes, skin));
        return Hat == 0 || HatOf != 0 && HatOf != tribe ? dress : dress.Add(hat.Hair(Hat, dyes)).Add(hat.Make(Hat, dyes));
    }
}
