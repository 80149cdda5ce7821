namespace Vantor.PracticeServer;

/// <summary>Wars and alliances between two guilds. Each has the other one in its own record.</summary>
static class Relations
{
    public static bool AreAtWar(Guild one, Guild other) => one.Info.mWarName.Contains(other.Name);

    public static bool AreAllied(Guild one, Guild other) => one.Info.mAllianceName.Contains(other.Name);

    /// <summary>Whether a guild can have another war. Its own and others' declarations count as well.</summary>
    static bool HasRoomForWar(in G_GUILD_INFO guild) =>
        UtilitySetting.CountNames(guild.mWarName) + UtilitySetting.CountNames(guild.mSendWarName)
            + UtilitySetting.CountNames(guild.mRecvWarName) < guild.mWarName.Length;

    /// <returns>Whether the other guild knows now that it is challenged.</returns>
    public static bool DeclareWar(Guild one, Guild other, int now)
    {
        ref var own = ref one.Info;
        ref var their = ref other.Info;
        if (one == other || AreAtWar(one, other) || AreAllied(one, other) || own.mSendWarName.Contains(other.Name)
            || own.mRecvWarName.Contains(other.Name))
            return false;
        if (!HasRoomForWar(own) || !HasRoomForWar(their)) return false;
        var (sent, received) = (Free(own.mSendWarName), Free(their.mRecvWarName));
        (own.mSendWarName[sent], own.mSendWarTime[sent]) = (other.Name, now);
        (their.mRecvWarName[received], their.mRecvWarTime[received]) = (one.Name, now);
        return true;
    }

    /// <returns>Whether there was a declaration to take back.</returns>
    public static bool WithdrawWar(Guild one, Guild other)
    {
        if (!Strike(one.Info.mSendWarName, one.Info.mSendWarTime, other)) return false;
        Strike(other.Info.mRecvWarName, other.Info.mRecvWarTime, one);
        return true;
    }

    /// <summary>Accepts the war that the other guild has declared.</summary>
    public static bool AcceptWar(Guild one, Guild other, int now)
    {
        var (place, theirs) = (Free(one.Info.mWarName), Free(other.Info.mWarName));
        if (place < 0 || theirs < 0 || !WithdrawWar(other, one)) return false;
        Begin(one, place, other);
        Begin(other, theirs, one);
        EndAlliance(one, other, now: null);                              // enemies do not wait to become allies
        return true;

        void Begin(Guild guild, int war, Guild enemy)
        {
            (guild.Info.mWarName[war], guild.Info.mWarTime[war]) = (enemy.Name, now);
            (guild.Info.mWarPoint[war, 0], guild.Info.mWarPoint[war, 1]) = (0, 0);
        }
    }

    /// <returns>Whether there was a war.</returns>
    public static bool EndWar(Guild one, Guild other)
    {
        WithdrawWar(one, other);
        WithdrawWar(other, one);
        return Strike(one.Info.mWarName, one.Info.mWarTime, other) & Strike(other.Info.mWarName, other.Info.mWarTime, one);
    }

    public static bool AskForAlliance(Guild one, Guild other, int now)
    {
        ref var own = ref one.Info;
        ref var their = ref other.Info;
        if (one == other || AreAtWar(one, other) || own.mAllianceName[0] != "" || their.mAllianceName[0] != "") return false;
        if (own.mSendAllianceName.Contains(other.Name) || own.mRecvAllianceName.Contains(other.Name)) return false;
        var (sent, received) = (Free(own.mSendAllianceName), Free(their.mRecvAllianceName));
        if (sent < 0 || received < 0) return false;
        (own.mSendAllianceName[sent], own.mSendAllianceTime[sent]) = (other.Name, now);
        (their.mRecvAllianceName[received], their.mRecvAllianceTime[received]) = (one.Name, now);
        return true;
    }

    public static bool WithdrawAlliance(Guild one, Guild other)
    {
        if (!Strike(one.Info.mSendAllianceName, one.Info.mSendAllianceTime, other)) return false;
        Strike(other.Info.mRecvAllianceName, other.Info.mRecvAllianceTime, one);
        return true;
    }

    /// <summary>Accepts the alliance that the other guild has asked for. Each has one ally.</summary>
    public static bool AcceptAlliance(Guild one, Guild other)
    {
        if (one.Info.mAllianceName[0] != "" || other.Info.mAllianceName[0] != "" || !WithdrawAlliance(other, one)) return false;
        EndWar(one, other);                                              // nor allies to become enemies
        (one.Info.mAllianceName[0], other.Info.mAllianceName[0]) = (other.Name, one.Name);
        return true;
    }

    /// <param name="now">When it was broken, to be remembered; null when one of them is no more.</param>
    public static bool EndAlliance(Guild one, Guild other, int? now)
    {
        WithdrawAlliance(one, other);
        WithdrawAlliance(other, one);
        if (!AreAllied(one, other)) return false;
        Part(one, other);
        Part(other, one);
        return true;

        void Part(Guild guild, Guild ally)
        {
            ref var info = ref guild.Info;
            info.mAllianceName[0] = "";
            if (now is not { } time) return;
            info.mBrokenAllianceName = [ally.Name, .. info.mBrokenAllianceName[..^1]];
            info.mBrokenAllianceTime = [time, .. info.mBrokenAllianceTime[..^1]];
        }
    }

    static int Free(string[] names) => Array.IndexOf(names, "");

    static bool Strike(string[] names, int[] times, Guild guild)
    {
        if (Array.IndexOf(names, guild.Name) is not (>= 0 and var place)) return false;
        (names[place], times[place]) = ("", 0);
        return true;
    }
}
