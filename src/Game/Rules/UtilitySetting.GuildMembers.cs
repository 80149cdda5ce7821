namespace Vantor.Game;

/// <summary>What the character may do in its guild, and how members are shown.</summary>
public static partial class UtilitySetting
{
    /// <summary>Whether the character's own row has a <see cref="GuildPower"/>.</summary>
    public static bool HasGuildMemberPower(int power)
    {
        var row = Array.IndexOf(OwnGuild.mMemberName, CurrentAvatar.mAvatarName);
        return row >= 0 && power >= 0 && power < OwnGuild.mMemberPower.GetLength(1) && OwnGuild.mMemberPower[row, power] == 1;
    }

    /// <summary>Whether the character may do something for its guild: the master may do everything.</summary>
    public static bool MayForGuild(int power) => Check_IsGuildMaster() || HasGuildMemberPower(power);

    /// <summary>What a <see cref="GuildRole"/> is called.</summary>
    public static string GetGuildRoleName(int role) => VynStringTable.Get(role switch
    {
        GuildRole.Master => 10567,
        GuildRole.Deputy => 10568,
        _ => 10569,
    });

    /// <summary>Shows a member's name, level and rank, with a crown for who leads.</summary>
    public static void ShowGuildMember(GuildMemberData member, Label? name, Label? level, Label? rank, Sprite? crown)
    {
        name?.Text = Label.Escape(member.Nickname);
        level?.Text = LevelAndRank(member.Level);
        rank?.Text = GetGuildRoleName(member.MemeberGrade);
        crown.SetActive(member.MemeberGrade is GuildRole.Master or GuildRole.Deputy);
        crown?.Color = member.MemeberGrade == GuildRole.Master ? Color.Yellow : Color.White;
    }

    /// <summary>The text that says when a member was last seen.</summary>
    public static string GetLogoutTimeStr(bool connected, int logoutTime)
    {
        if (connected) return "[9FFF42]ONLINE[-]";
        var past = Get_PastTime(logoutTime);
        if (past.Days >= 1) return VynStringTable.Get(10161, past.Days);
        if (past.Hours >= 1) return VynStringTable.Get(10162, past.Hours);
        return past.Minutes >= 1 ? VynStringTable.Get(10163, past.Minutes) : VynStringTable.Get(10164, 0);
    }

    /// <summary>Whether somebody else was to lead the guild from a moment on that has passed.</summary>
    public static bool GuildDeclereAvailable() => OwnGuild is { mGuildName: not "", mDelegationName: not "" }
        && OwnGuild.mDelegationName != OwnGuild.mMaster && SetRemainTime(OwnGuild.mDelegationTime) < TimeSpan.Zero;

    /// <summary>The plate over a character: its name below the title that its guild gave it.</summary>
    /// <param name="nameHexColor">As mark-up, with its brackets.</param>
    public static string GetNameAndTitle(string nameHexColor, string guildName, string callName, string avatarName)
    {
        var name = $"{nameHexColor}{Label.Escape(avatarName)}[-]";
        return guildName != "" && callName != "" ? $"[FFDBCA]{Label.Escape(callName)}[-]\n{name}" : name;
    }

    /// <summary>Despite its name: whether the character joined its guild at least seven hours ago, and may use a castle's shop.</summary>
    public static bool Check_EnterGuildOver7Day() =>
        CurrentAvatar.mGuildMemberRole != 0 && Get_PastTime(CurrentAvatar.mGuildEnterTime) >= TimeSpan.FromHours(7);

    /// <summary>Points of the guild that the next step of its shop takes, by the one that it has.</summary>
    public static readonly int[] GuildShopStepPoints = [500, 1000, 1500, 2000, 2500, 3000, 3500];

    /// <summary>The highest step of a guild's shop.</summary>
    public static int GetMaxGuildStep() =>
        Tables.GET_CONTENTS_DATA(S14_CONTENTS_KEY.CONTENTS_KEY_11).mScales is [not 0 and var step, ..] ? step : 7;
}
