namespace Vantor.Game;

/// <summary>The costumes of guilds that hold a castle, one for each tribe, and the clothes that are sold there.</summary>
public static partial class UtilitySetting
{
    public static bool Is_SiegeCostumeItemIndex(int itemIndex) => itemIndex is 1544 or 1545 or 1546;

    public static bool Is_OldSiegeCostumeItemIndex(int itemIndex) => itemIndex is >= 1538 and <= 1543;

    /// <summary>The costume of the character's tribe, or -1.</summary>
    public static int Get_SiegeCostumeItemIndex() => GetMyTribe() is >= 1 and <= 3 and var tribe ? 1543 + tribe : -1;

    /// <summary>Whether a siege costume lies in the inventory.</summary>
    public static bool IsHaveSiegeCostume() => Check_HaveItemInInventory(Get_SiegeCostumeItemIndex());

    /// <summary>Whether no clothes are sold to the character in a castle: it has the costume, or wears it.</summary>
    public static bool IsBlockClothes(ref G_AVATAR_INFO avatar) => IsHaveSiegeCostume() || avatar.mCastleCostumeState != 0;

    public static int Get_SiegeCostumeState() => CurrentAvatar.mCastleCostumeState;

    public static bool Check_EquipedSiegeCostume() => Get_SiegeCostumeState() == 1;

    public static int Get_CastleCostumeViewState() => CurrentAvatar.mCastleCostumeViewState;

    /// <summary>Whether the costume is to be seen when it is worn.</summary>
    public static bool Check_IsActiveSiegeCostume() => Get_CastleCostumeViewState() == 0;

    /// <summary>Whether the character may put the costume on. The player is told why not, if wanted.</summary>
    public static bool Check_EquipingSiegeCostume(bool showMessage)
    {
        if (CurrentAvatar.mGuildMemberRole == 0) return showMessage && Refuse(100645);     // no guild
        for (var zone = FirstCastleZone; zone <= LastCastleZone; zone++)
            if (Check_SiegeMasterGuild(zone)) return true;
        return showMessage && Refuse(100646);                                              // the guild holds no castle
    }

    /// <summary>The siege costume of the character's tribe. Masters of guilds have one of their own.</summary>
    internal static int SiegeCostumeOf(bool isMaster) => isMaster ? 6 : 7;

    public static int Get_SiegeModelIndex() => SiegeCostumeOf(Check_IsGuildMaster());

    public static bool IsCastleShopClothes(int shopType) => shopType is >= 3 and <= 8;

    public static bool IsCastleShopClothesMaster(int shopType, int tribe) => shopType == tribe * 2 + 1;
}
