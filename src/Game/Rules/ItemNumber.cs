namespace Vantor.Game;

/// <summary>Things that are not like others of their kind. Rules know them by their numbers.</summary>
public static class ItemNumber
{
    public const int DemonSeal = 1801, GreatDemonSeal = 1802, Catapult = 1536, Ram = 1537;

    /// <summary>Elixirs come in rows of four: life, mana, wisdom, strength.</summary>
    public const int FirstElixir = 506, FirstGreatElixir = 514, LastElixir = 521;

    /// <summary>What lets a vagabond return to his people, and what calls a guild to its master.</summary>
    public const int VagabondsWrit = 1054, GuildCall = 1524;

    /// <summary>The eggs of soul animals, the plainest first.</summary>
    public const int BrownEgg = 2501, GoldenEgg = 2502, WhiteEgg = 2503;

    /// <summary>The awls that make gear of soul animals better. A guarding one keeps the piece whole.</summary>
    public const int ITEM_ID_ANIMAL_EQUIP_ENHANCE = 2060, ITEM_ID_ANIMAL_EQUIP_ENHANCE_BELONG = 2061,
        ITEM_ID_ANIMAL_EQUIP_ENHANCE_GOD = 2066, ITEM_ID_ANIMAL_EQUIP_ENHANCE_GOD_BELONG = 2067;

    public const int FirstStandard = 1533, StandardOfVagabonds = 1556;

    /// <summary>The number of the first banner that leads to a castle; the castles follow each other.</summary>
    public const int CastleBanner = 1528;

    public static bool IsDemonSeal(int item) => item is DemonSeal or GreatDemonSeal;

    /// <summary>Whether a soul animal hatches from an item.</summary>
    public static bool IsEgg(int item) => item is >= BrownEgg and <= WhiteEgg;

    public static bool IsAwl(int item) =>
        item is ITEM_ID_ANIMAL_EQUIP_ENHANCE or ITEM_ID_ANIMAL_EQUIP_ENHANCE_BELONG || IsGuardingAwl(item);

    public static bool IsGuardingAwl(int item) =>
        item is ITEM_ID_ANIMAL_EQUIP_ENHANCE_GOD or ITEM_ID_ANIMAL_EQUIP_ENHANCE_GOD_BELONG;

    public static bool IsCastleBanner(int item) => item is >= CastleBanner and < CastleBanner + 3;

    /// <summary>The people whose war standard an item is; 0 for any other thing. Each people has its own.</summary>
    public static int PeopleOfStandard(int item) => item switch
    {
        >= FirstStandard and < Catapult => item - FirstStandard + 1,
        StandardOfVagabonds => S15_GAME_DEF.Vagabond,
        _ => 0,
    };

    /// <summary>Whether an item is the standard of a people, or an engine that is summoned.</summary>
    public static bool IsForSiege(int item) => item is Catapult or Ram || PeopleOfStandard(item) != 0;
}
