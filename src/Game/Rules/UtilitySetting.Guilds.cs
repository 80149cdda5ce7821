namespace Vantor.Game;

/// <summary>Guilds: their grades, marks and colours.</summary>
public static partial class UtilitySetting
{
    public static int Get_GuildMemberMaxAmount(int grade) => grade switch
    {
        1 => GUILD_DAN_MEMBERAMOUNT,
        2 => GUILD_HOE_MEMBERAMOUNT,
        _ => GUILD_MOON_MEMBERAMOUNT,
    };

    public static string Get_GuildGradeName(int grade) => VynStringTable.Get(grade switch
    {
        1 => 10088,
        2 => 10089,
        _ => 10090,
    });

    public static bool Check_IsGuildMaster() => Check_IsGuildMaster(CurrentAvatar.mAvatarName);

    /// <summary>Whether the player's guild is led by this character.</summary>
    public static bool Check_IsGuildMaster(string avatarName) => avatarName == S01_GLOBAL_OBJECT.Instance.mG_GUILD_INFO.mMaster;

    public static string Get_GuildIconSpriteName(int markSort) => $"SIMBOL_{markSort:D2}_W100X100";

    /// <summary>The colour from one number whose decimal digits are three each for red, green and blue.</summary>
    public static Color Get_GuildColor(int colorData)
    {
        var red = (int)(colorData * 0.000001f);
        var rest = colorData - red * 1_000_000;
        var green = (int)(rest * 0.001f);
        return Color.FromBytes((byte)red, (byte)green, (byte)(rest - green * 1000));
    }
}
