namespace Vantor.Game;

/// <summary>A member in a list of a guild. Other lists add what they need.</summary>
public class GuildMemberData
{
    public string Nickname { get; private set; } = "";
    public int MemeberGrade { get; private set; }            // as GuildRole numbers it
    public int Level { get; private set; }
    public int Tribe { get; private set; }                   // the guild's
    public int LogoutTime { get; private set; }              // when he came or went last
    public int BiddingContribution { get; private set; }

    /// <summary>Whether the member is here: known only when the server has told it.</summary>
    public bool IsConnect { get; set; }

    /// <summary>Whether the one who looks at the list leads the guild.</summary>
    public bool IsBoss { get; private set; }

    /// <summary>All members: the highest ranks first, within a rank the strongest. Equal ones stay in the guild's own order.</summary>
    public static List<T> Of<T>(in G_GUILD_INFO guild) where T : GuildMemberData, new()
    {
        List<T> members = [];
        for (var slot = 0; slot < guild.mMemberName.Length; slot++)
        {
            if (guild.mMemberName[slot] == "") continue;
            members.Add(new());
            members[^1].Read(guild, slot);
        }
        return [.. members.OrderBy(static member => member.MemeberGrade).ThenByDescending(static member => member.Level)];
    }

    /// <summary>Asks who of the guild is here; the answer tells of each. Whatever else the server is asked comes first.</summary>
    public static IEnumerator<Wait> AskWhoIsHere()
    {
        yield return Wait.Until(static () => !S02_NETWORK_OBJECT.Instance.mWaitForPacketResult);
        if (!S02_NETWORK_OBJECT.Instance.T_GUILD_MEMBER()) Log.Detail("Nobody can say which members of the guild are here");
    }

    /// <param name="slot">The member's place in the record.</param>
    protected virtual void Read(in G_GUILD_INFO guild, int slot)
    {
        (Nickname, MemeberGrade, Level, Tribe) = (guild.mMemberName[slot], guild.mMemberRole[slot], guild.mMemberLevel[slot], guild.mTribe);
        (LogoutTime, BiddingContribution) = (guild.mMemberLoginTime[slot], guild.mMemberBidMoney[slot]);
        IsBoss = guild.mMaster == UtilitySetting.CurrentAvatar.mAvatarName;
    }
}
