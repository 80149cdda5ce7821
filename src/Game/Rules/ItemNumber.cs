namespace Vantor.Game;

/// <summary>Things that are not like others of their kind. Rules know them by their numbers.</summary>
public static class ItemNumber
{
    public const int DemonSeal = 1801, GreatDemonSeal = 1802, Egg = 2501, FirstStandard = 1533, StandardOfVagabonds = 1556, Catapult = 1536,
        Ram = 1537;

    /// <summary>The number of the first banner that leads to a castle; the castles follow each other.</summary>
    public const int CastleBanner = 1528;

    public static bool IsDemonSeal(int item) => item is DemonSeal or GreatDemonSeal;

    /// <summary>Whether a soul animal hatches from an item.</summary>
    public static bool IsEgg(int item) => item is >= Egg and < Egg + 3;

    public static bool IsCastleBanner(int item) => item is >= CastleBanner and < CastleBanner + 3;

    /// <summary>Whether an item is the standard of a people, or an engine that is summoned.</summary>
    public static bool IsForSiege(int item) => item is >= FirstStandard and <= Ram or StandardOfVagabonds;
}
