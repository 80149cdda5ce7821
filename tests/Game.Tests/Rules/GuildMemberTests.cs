/*
 * Checks what the game derives from guild data: a member's rights, the time since he was seen, the
 * handover to a successor, name plates, and access to guild shops. The tests write into the global
 * guild structure, the current avatar or the tables, and then ask UtilitySetting. Times are whole
 * Unix seconds made by SecondsAgo from the same Clock, so each limit can be hit to the second.
 */
namespace Vantor.Game.Tests;

public sealed class GuildMemberTests : IDisposable
{
    readonly TestHost host = new();

    public void Dispose() => host.Dispose();

    /// <summary>
    /// A ref return, so that tests assign to the shared structure itself; a returned copy would
    /// swallow the changes.
    /// </summary>
    static ref G_GUILD_INFO Guild => ref S01_GLOBAL_OBJECT.Instance.mG_GUILD_INFO;

    /// <summary>
    /// A negative argument gives a moment in the future: -1 is one second from now.
    /// </summary>
    static int SecondsAgo(int seconds) => (int)(Clock.Utc - DateTime.UnixEpoch).TotalSeconds - seconds;

    [Fact]
    public void Members_may_do_what_the_guild_allows_them()
    {
        (Guild.mMemberName[0], Guild.mMemberName[49], Guild.mMemberPower[49, 7]) = ("Haru", "Baram", 1);
        UtilitySetting.CurrentAvatar.mAvatarName = "Baram";
        // Asks for -1 to 10, so that only the granted right 7 may answer true and an index below
        // zero must answer false instead of throwing.
        Assert.Equal([7], Enumerable.Range(-1, 12).Where(UtilitySetting.HasGuildMemberPower));
        UtilitySetting.CurrentAvatar.mAvatarName = "Dal";
        Assert.False(UtilitySetting.HasGuildMemberPower(7));
    }

    /// <summary>
    /// The largest full unit is shown and the rest is cut off: 200,000 seconds are 2.3 days and
    /// read "2 d". Below a minute, or in the future, the number is 0.
    /// </summary>
    [Theory]
    [InlineData(-600, "0 now")]                                       // the server's clock is ahead
    [InlineData(59, "0 now")]
    [InlineData(61, "1 min")]
    [InlineData(3600, "1 h")]
    [InlineData(200_000, "2 d")]
    public void Members_were_seen_some_time_ago(int seconds, string text)
    {
        foreach (var (id, pattern) in new[] { (10161, "{0} d"), (10162, "{0} h"), (10163, "{0} min"), (10164, "{0} now") })
            VynStringTable.Set(id, pattern);
        Assert.Equal(text, UtilitySetting.GetLogoutTimeStr(false, SecondsAgo(seconds)));
        // For a member who is online the time plays no part.
        Assert.Equal("[9FFF42]ONLINE[-]", UtilitySetting.GetLogoutTimeStr(true, SecondsAgo(seconds)));
    }

    /// <summary>
    /// Due only with a guild, a successor who is named and is not the present master, and a time
    /// that has passed.
    /// </summary>
    [Theory]
    [InlineData("Crane", "Haru", 1, true)]
    [InlineData("Crane", "Haru", -1, false)]
    [InlineData("Crane", "Baram", 1, false)]                          // who leads it already
    [InlineData("Crane", "", 1, false)]
    [InlineData("", "Haru", 1, false)]
    public void A_guild_is_handed_over_when_its_time_has_come(string guild, string successor, int secondsAgo, bool isDue)
    {
        (Guild.mGuildName, Guild.mMaster, Guild.mDelegationName, Guild.mDelegationTime) = (guild, "Baram", successor, SecondsAgo(secondsAgo));
        Assert.Equal(isDue, UtilitySetting.GuildDeclereAvailable());
    }

    /// <summary>
    /// The title line needs both a guild and a title; otherwise the name stands alone, without an
    /// empty line above it.
    /// </summary>
    [Theory]
    [InlineData("Crane", "Elder", "[FFDBCA]Elder[-]\n[ffffff]Baram[-]")]
    [InlineData("Crane", "", "[ffffff]Baram[-]")]
    [InlineData("", "Elder", "[ffffff]Baram[-]")]
    public void Titles_stand_over_names(string guild, string title, string plate) =>
        Assert.Equal(plate, UtilitySetting.GetNameAndTitle("[ffffff]", guild, title, "Baram"));

    [Fact]
    public void Names_and_titles_never_act_as_mark_up()
    {
        // Both texts carry a colour code and a format placeholder. Only the plate's own four codes
        // may remain, and "{0}" must come out literally, which fails if inserted text is formatted
        // a second time.
        var plate = UtilitySetting.GetNameAndTitle("[ffffff]", "Crane", "[000000]{1}", "[b]{0}");
        Assert.Equal(["[FFDBCA]", "[-]", "[ffffff]", "[-]"], System.Text.RegularExpressions.Regex.Matches(plate, @"\[[\w-]+\]")
            .Select(static code => code.Value));
        Assert.EndsWith("{0}[-]", plate);
    }

    /// <summary>
    /// The limit is 7 * 3600 = 25,200 seconds and is itself included. With role 0 no length of time
    /// opens the shop.
    /// </summary>
    [Theory]
    [InlineData(1, 25_200, true)]
    [InlineData(1, 25_199, false)]
    [InlineData(0, 99_999, false)]
    public void New_members_wait_seven_hours_for_the_shop_of_a_castle(int role, int secondsAgo, bool isOpen)
    {
        ref var avatar = ref UtilitySetting.CurrentAvatar;
        (avatar.mGuildMemberRole, avatar.mGuildEnterTime) = (role, SecondsAgo(secondsAgo));
        Assert.Equal(isOpen, UtilitySetting.Check_EnterGuildOver7Day());
    }

    [Fact]
    public void Shops_of_guilds_have_seven_steps_unless_the_tables_say_otherwise()
    {
        Assert.Equal(7, UtilitySetting.GetMaxGuildStep());
        // A row whose scale is 0 counts like a missing row; only a real value such as 5 replaces
        // the seven.
        TestTables.Data.mCONTENTS_ACTIVE_INFO.Add(S14_CONTENTS_KEY.CONTENTS_KEY_11, (ref row) => row.mScales = [0]);
        Assert.Equal(7, UtilitySetting.GetMaxGuildStep());
        TestTables.Data.mCONTENTS_ACTIVE_INFO[S14_CONTENTS_KEY.CONTENTS_KEY_11].mScales[0] = 5;
        Assert.Equal(5, UtilitySetting.GetMaxGuildStep());
    }
}
