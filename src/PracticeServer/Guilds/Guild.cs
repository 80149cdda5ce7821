namespace Vantor.PracticeServer;

/// <summary>
/// A guild as its record tells it. Members are rows of it, by their names; so somebody can be taken in or expelled while he is
/// away, and finds out when he comes back.
/// </summary>
sealed class Guild : Kept
{
    const int MostDeputies = 2;

    public G_GUILD_INFO Info;

    /// <summary>Raid points that a hunt took. They come back when the server ends before it does.</summary>
    public int HuntPrice;

    /// <summary>Members who still get a box for a hunt, as their mailbox was full.</summary>
    public List<string> Hunters = [];

    public Guild() => Info.Initialize();

    public string Name => Info.mGuildName;

    /// <summary>The guild as everybody may see it. What it owns, what it is told and who wants to join it is for its members.</summary>
    public G_GUILD_INFO Face => new()
    {
        mGuildName = Info.mGuildName, mMarkSort = Info.mMarkSort, mMarkColor = Info.mMarkColor, mTribe = Info.mTribe, mMaster = Info.mMaster,
        mGrade = Info.mGrade, mPerson = Info.mPerson, mScore = Info.mScore,
        mMemberName = Info.mMemberName, mMemberLevel = Info.mMemberLevel, mMemberRole = Info.mMemberRole,
        mMemberCallName = Info.mMemberCallName, mMemberLoginTime = Info.mMemberLoginTime,
        mSendWarName = Info.mSendWarName, mRecvWarName = Info.mRecvWarName, mWarName = Info.mWarName, mWarPoint = Info.mWarPoint,
    };

    public IEnumerable<string> Members => Info.mMemberName.Where(static name => name != "");

    public int SlotOf(string member) => member == "" ? -1 : Array.IndexOf(Info.mMemberName, member);

    public bool Has(string member) => SlotOf(member) >= 0;

    public bool HasRoom => Info.mPerson < UtilitySetting.Get_GuildMemberMaxAmount(Info.mGrade);

    public bool MayDo(string member, int deed) =>
        member == Info.mMaster || SlotOf(member) is >= 0 and var slot && Info.mMemberPower[slot, deed] == 1;

    public int RoleOf(string member) => SlotOf(member) is >= 0 and var slot ? Info.mMemberRole[slot] : 0;

    public void Add(string name, int level, int role, int now)
    {
        var slot = Array.IndexOf(Info.mMemberName, "");
        (Info.mMemberName[slot], Info.mMemberLevel[slot], Info.mMemberRole[slot], Info.mMemberLoginTime[slot]) = (name, level, role, now);
        Info.mPerson++;
        if (role == GuildRole.Master) SetPowers(name, 1);
    }

    public void Remove(string name)
    {
        if (SlotOf(name) is not (>= 0 and var slot)) return;
        SetPowers(name, 0);
        (Info.mMemberName[slot], Info.mMemberLevel[slot], Info.mMemberRole[slot], Info.mMemberLoginTime[slot]) = ("", 0, 0, 0);
        (Info.mMemberCallName[slot], Info.mMemberBidMoney[slot]) = ("", 0);
        if (Info.mDelegationName == name) (Info.mDelegationName, Info.mDelegationTime) = ("", 0);
        Info.mPerson--;
    }

    public bool HasApplicant(string name) => name != "" && Info.mPermitNameInfo.Contains(name);

    /// <returns>Whether there was a place on the list.</returns>
    public bool Apply(string name, int level, int now)
    {
        if (Array.IndexOf(Info.mPermitNameInfo, "") is not (>= 0 and var slot)) return false;
        (Info.mPermitNameInfo[slot], Info.mPermitLevelInfo[slot], Info.mPermitTimeInfo[slot]) = (name, level, now);
        return true;
    }

    public void ForgetApplicant(string name)
    {
        if (Array.IndexOf(Info.mPermitNameInfo, name) is >= 0 and var slot)
            (Info.mPermitNameInfo[slot], Info.mPermitLevelInfo[slot], Info.mPermitTimeInfo[slot]) = ("", 0, 0);
    }

    /// <returns>Whether the member can have the role.</returns>
    public bool SetRole(string name, int role)
    {
        if (role is not (GuildRole.Deputy or GuildRole.Member) || SlotOf(name) is not (>= 0 and var slot) || name == Info.mMaster) return false;
        if (role == GuildRole.Deputy && Info.mMemberRole.Count(static one => one == GuildRole.Deputy) >= MostDeputies) return false;
        Info.mMemberRole[slot] = role;
        return true;
    }

    /// <summary>Makes the member who was named the master.</summary>
    /// <returns>Who led it before; null when the time has not come.</returns>
    public string? ChangeMaster(int now)
    {
        if (!Has(Info.mDelegationName) || Info.mDelegationTime > now) return null;
        var before = Info.mMaster;
        Info.mMemberRole[SlotOf(before)] = GuildRole.Member;
        SetPowers(before, 0);
        Crown(Info.mDelegationName);
        return before;
    }

    /// <summary>Makes a member the master.</summary>
    public void Crown(string name)
    {
        Info.mMemberRole[SlotOf(name)] = GuildRole.Master;
        SetPowers(name, 1);
        (Info.mMaster, Info.mDelegationName, Info.mDelegationTime) = (name, "", 0);
    }

    /// <summary>Sets what a member may do. The master's own row allows him everything: windows look there.</summary>
    public void SetPowers(string name, int may)
    {
        for (var power = 0; power < Info.mMemberPower.GetLength(1); power++) Info.mMemberPower[SlotOf(name), power] = may;
    }

    /// <summary>Lets time pass for everything that the guild, its members and its neighbours wait for.</summary>
    public void Age(int seconds)
    {
        foreach (var times in (int[][])[Info.mPermitTimeInfo, Info.mMemberLoginTime, Info.mDonationTimeInfo, Info.mBrokenAllianceTime,
            Info.mSendAllianceTime, Info.mRecvAllianceTime, Info.mSendWarTime, Info.mRecvWarTime, Info.mWarTime])
            foreach (ref var time in times.AsSpan()) time = Earlier(time, seconds);
        (Info.mFoundation, Info.mDelegationTime, Info.mShopTime) =
            (Earlier(Info.mFoundation, seconds), Earlier(Info.mDelegationTime, seconds), Earlier(Info.mShopTime, seconds));
    }

    /// <param name="time">0 for never.</param>
    public static int Earlier(int time, int seconds) => time == 0 ? 0 : Math.Max(1, time - seconds);

    /// <summary>Brings the shop to another step, which lasts a month.</summary>
    public void TurnShop(int step, int now)
    {
        const int month = 30 * 24 * 60 * 60;
        (Info.mShopStep, Info.mShopTime) = (step, step > 0 ? now + month : 0);
    }

    /// <summary>Notes a gift. The last ones stand first.</summary>
    public void Thank(string giver, int amount, int now)
    {
        Info.mDonationNameInfo = [giver, .. Info.mDonationNameInfo[..^1]];
        Info.mDonationSizeInfo = [amount, .. Info.mDonationSizeInfo[..^1]];
        Info.mDonationTimeInfo = [now, .. Info.mDonationTimeInfo[..^1]];
    }

    /// <summary>Shows a character as one of its members, or as nobody's.</summary>
    public static void Mark(Person person, Guild? guild)
    {
        ref var info = ref person.Info;
        ref var look = ref person.Look;
        var slot = guild?.SlotOf(person.Name) ?? -1;
        (info.mGuildName, info.mGuildMarkSort, info.mGuildMarkColor, info.mGuildMemberRole, info.mGuildMemberCallName) = slot < 0 ? ("", 0, 0, 0, "")
            : (guild!.Name, guild.Info.mMarkSort, guild.Info.mMarkColor, guild.Info.mMemberRole[slot], guild.Info.mMemberCallName[slot]);
        (look.mGuildName, look.mGuildMarkSort, look.mGuildMarkColor, look.mGuildMemberRole, look.mGuildMemberCallName) =
            (info.mGuildName, info.mGuildMarkSort, info.mGuildMarkColor, info.mGuildMemberRole, info.mGuildMemberCallName);
    }
}
