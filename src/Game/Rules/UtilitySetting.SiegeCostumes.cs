namespace Vantor.Game;

/// <summary>The costumes of guilds that hold a castle.</summary>
public static partial class UtilitySetting
{
    public static bool Is_SiegeCostumeItemIndex(int itemIndex) => itemIndex is 1544 or 1545 or 1546;

    public static int Get_SiegeCostumeState() => CurrentAvatar.mCastleCostumeState;

    public static bool Check_EquipedSiegeCostume() => Get_SiegeCostumeState() == 1;
}
