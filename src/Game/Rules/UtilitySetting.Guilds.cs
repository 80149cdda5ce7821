namespace Vantor.Game;

/// <summary>Guilds: their grades, marks and colours.</summary>
public static partial class UtilitySetting
{
    /// <summary>Whether a guild's members can be called to a zone: not into wars, castles and other people's dungeons.</summary>
    public static bool CanGuildBeCalledTo(int zone, in G_WORLD_INFO world) =>
        world is { mTribeOccupationBattleState: 0, mMonsterStoneWarState: 0, mTribeStoneWarState: 0 }
        && zone is not (42 or 43 or >= 45 and <= 85 or >= 123 and <= 154 or 198 or 199);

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

    /// <summary>How many names a list of a record holds; its free places have none.</summary>
    public static int CountNames(string[] names)
    {
        var count = 0;
        foreach (var name in names)
            if (name != "") count++;
        return count;
    }

    /// <summary>Whether nobody else can join.</summary>
    public static bool IsGuildFull(in G_GUILD_INFO guild) => CountNames(guild.mMemberName) >= Get_GuildMemberMaxAmount(guild.mGrade);

    /// <summary>The text that says how many members a guild has, and can have.</summary>
    public static string GetGuildMemberAmount(in G_GUILD_INFO guild) => $"{CountNames(guild.mMemberName)}/{Get_GuildMemberMaxAmount(guild.mGrade)}";

    /// <summary>Shows a guild's mark in its own colour, on the emblem of its people.</summary>
    public static void ShowGuildMark(Sprite? emblem, Sprite? mark, in G_GUILD_INFO guild) =>
        ShowGuildMark(emblem, mark, guild.mTribe, guild.mMarkSort, guild.mMarkColor);

    public static void ShowGuildMark(Sprite? emblem, Sprite? mark, int tribe, int markSort, int markColor)
    {
        emblem?.SpriteName = Get_TribeAmblemSpriteName(tribe);
        mark?.SpriteName = Get_GuildIconSpriteName(markSort);
        mark?.Color = Get_GuildColor(markColor);
    }

    /// <summary>Shows a place in a ranking: the first three have medals, the others their number. Whoever is not in it has neither.</summary>
    /// <param name="text">The number as it is written here.</param>
    public static void ShowRank(Sprite? medal, Label? number, int rank, string text)
    {
        medal?.SpriteName = rank switch { 1 => "UI_ICON_1ST", 2 => "UI_ICON_2ND", _ => "UI_ICON_3RD" };
        medal.SetActive(rank is >= 1 and <= 3);
        number?.Text = text;
        number.SetActive(rank > 3);
    }

    /// <summary>Shows the arrows beside pages; one behind which there is no page is pale.</summary>
    public static void ShowPageArrows(Sprite? previous, Sprite? next, bool hasPrevious, bool hasNext)
    {
        var pale = Color.FromBytes(158, 158, 158);
        previous?.Color = hasPrevious ? Color.White : pale;
        next?.Color = hasNext ? Color.White : pale;
    }

    /// <summary>The master's name. Vagabonds tell theirs only to each other.</summary>
    public static string GetGuildMasterName(in G_GUILD_INFO guild) =>
        CanViewVegabond(guild.mTribe) ? VynStringTable.Get(12192) : Label.Escape(guild.mMaster);

    public static string Get_GuildIconSpriteName(int markSort) => $"SIMBOL_{markSort:D2}_W100X100";

    /// <summary>The colour from one number whose decimal digits are three each for red, green and blue.</summary>
    public static Color Get_GuildColor(int colorData)
    {
        var red = (int)(colorData * 0.000001f);
        var rest = colorData - red * 1_000_000;
        var green = (int)(rest * 0.001f);
        return Color.FromBytes((byte)red, (byte)green, (byte)(rest - green * 1000));
    }

    /// <summary>The number by which records know a colour.</summary>
    public static int Get_GuildColorData(Color color)
    {
        var bytes = color.Packed;
        return (int)(bytes & 0xFF) * 1_000_000 + (int)(bytes >> 8 & 0xFF) * 1000 + (int)(bytes >> 16 & 0xFF);
    }
}
