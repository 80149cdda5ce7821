namespace Vantor.Game;

/// <summary>Who stands on which side of a siege, where in the castle the player is, and what is left of it.</summary>
public static partial class UtilitySetting
{
    static readonly float[] siegePrisonPos = [17, 129, 43, 156];     // x from, z from, x to, z to

    /// <summary>The monsters of which each castle is made: its keeps, four doors and its walls.</summary>
    static readonly int[][] structuresOfCastles = [[373, 382, 383, 384, 385, 397], [374, 387, 388, 389, 390, 398], [375, 392, 393, 394, 395, 399]];

    public static int Get_OtherAvatarSiegeRelated(ref G_OBJECT_FOR_AVATAR other) => Get_OtherAvatarSiegeRelated(ref other, CurrentZone);

    /// <summary>
    /// What another player is in the siege. 1 to 3 defend: the master of a guild, a member of the guild that holds the castle,
    /// anyone else; 4 to 6 attack likewise. Each tribe stands on one side.
    /// </summary>
    public static int Get_OtherAvatarSiegeRelated(ref G_OBJECT_FOR_AVATAR other, int zoneNumber)
    {
        var isOfMyTribe = other.GetTribe_Look() == CurrentAvatar.GetTribe_Look();
        var defends = Check_SiegeDefenseRelatedGuild(zoneNumber) == isOfMyTribe;
        var first = defends ? 1 : 4;
        if (other.mGuildMemberRole == GuildRole.Master) return first;
        var leads = defends ? Check_SiegeMasterGuild(zoneNumber, other.mGuildName) : Check_SiegeAttackGuild(zoneNumber, other.mGuildName);
        return leads ? first + 1 : first + 2;
    }

    public static string Get_SiegeHUD_BG(int role) => role is >= 1 and <= 3 ? "UI_ICON_SIEGE_AMBLEM_BLUE" : "UI_ICON_SIEGE_AMBLEM_RED";

    public static string Get_SiegeHUD_Icon(int role) => role switch
    {
        1 or 4 => "UI_ICON_G_CROWN",
        2 or 3 => "UI_ICON_SIEGE_ALLIANCE_02",
        _ => "UI_ICON_SIEGE_ALLIANCE_01",
    };

    /// <summary>The peoples that defend a castle and attack it. Each lies in the land of one people; on the player's side stand his own.</summary>
    public static (int Defenders, int Attackers) Get_SiegeTribes(int zoneNumber)
    {
        var (own, home) = (CurrentAvatar.mTribe[0], zoneNumber - FirstCastleZone + 1);
        if (Check_SiegeDefenseRelatedGuild(zoneNumber)) return (own, Next(own));
        if (Check_SiegeAttackRelatedGuild(zoneNumber)) return (home == own ? Next(own) : home, own);
        return (home, Next(home));

        static int Next(int tribe) => tribe % 3 + 1;
    }

    public static bool Check_InSiegeCastle(Vector3 position) => Check_SiegeZone() && position is { Z: > 126, X: > -50 and < 50 };

    public static bool Check_InPrison() => Check_SiegeZone() && Check_SiegeInRange(siegePrisonPos);

    /// <summary>Whether the player stands in a rectangle: x from, z from, x to, z to. Its edges belong to it.</summary>
    public static bool Check_SiegeInRange(float[] points)
    {
        if (points is not [var fromX, var fromZ, var toX, var toZ, ..] || InGameManager.Instance?.Players[0] is not { } player) return false;
        var place = player.GetCoord1();
        return place.X >= fromX && place.X <= toX && place.Z >= fromZ && place.Z <= toZ;
    }

    /// <summary>Whether anything of the current castle is damaged or missing.</summary>
    public static bool Check_SiegeCanFix()
    {
        if (!Check_SiegeZone() || InGameManager.Instance is not { } world) return false;
        var structures = structuresOfCastles[CurrentZone - FirstCastleZone];
        var (keeps, doors, walls) = (0, 0, 0);
        foreach (var monster in world.Enemys)
        {
            if (monster is not { mValidState: true } || !structures.Contains(monster.MonsterInfo.mIndex)) continue;
            if (monster.MonsterInfo.mLifeInfo[1] != monster.MonsterInfo.mLifeInfo[0]) return true;
            if (monster.Check_Wall()) walls++;
            else if (monster.Check_Door()) doors++;
            else keeps++;
        }
        return walls < 2 || keeps < 3 || doors < 4;
    }
}
