/*
 * Declares the forms of reply 123, which go to one handler, R_NEWS_INFO. The first number after
 * the header is the sort, and the declaration whose Sorts contain it says how the rest is read.
 * Sort therefore has to stay the first field of each form, and no value may stand in two lists.
 * None of the forms frees a lock, since news answers no request.
 */
namespace Vantor.Game;

// What everybody hears of. All of it has one number; the sort says what else there is to read.

/// <summary>One of the best fighters of a combat between the tribes.</summary>
[Record]
public partial struct LevelCombatRank
{
    /// <summary>
    /// Packed without gaps, one entry takes 4 + 4 + 21 + 21 + 4 = 54 bytes.
    /// </summary>
    public int Tribe_1, Tribe_2;
    /// <summary>
    /// 21 counts bytes, not letters. The text ends at its first zero, or fills the whole field if
    /// there is none.
    /// </summary>
    [Text(21)] public string GuildName;
    [Text(21)] public string NickName;
    public int Point;
}

[Reply(123, "R_NEWS_INFO", Sorts = [1, 2, 3])]
public partial struct PersonItemNews
{
    public int Sort, Tribe;
    /// <summary>
    /// A whole number and not a bool, which would be read as one byte and shift the fields behind
    /// it.
    /// </summary>
    public int IsVagabond;                       // 1: one
    [Text(21)] public string Guild;
    [Text(21)] public string Name;
    public ITEM_FACTOR Item;
}

[Reply(123, "R_NEWS_INFO", Sorts = [4, 5, 6, 7, 8])]
public partial struct TwoNamesNews
{
    public int Sort;
    /// <summary>
    /// What the two names stand for depends on Sort; the form only fixes that there are two.
    /// </summary>
    [Text(21)] public string First;
    [Text(21)] public string Second;
}

[Reply(123, "R_NEWS_INFO", Sorts = [9])]
public partial struct GuildWarNews
{
    public int Sort;
    [Text(21)] public string KillerGuild;
    [Text(21)] public string Killer;
    [Text(21)] public string VictimGuild;
    [Text(21)] public string Victim;
}

[Reply(123, "R_NEWS_INFO", Sorts = [10, 14, 15, 25, 26, 27, 28])]
public partial struct KillNews
{
    public int Sort, Tribe, IsVagabond;
    [Text(21)] public string Guild;
    [Text(21)] public string Name;
    /// <summary>
    /// Channel 2 and zone 37 give 2037; 2037 / 1000 is the channel again and 2037 % 1000 the zone.
    /// This works only for zones below 1000.
    /// </summary>
    public int Place;                            // channel × 1000 + zone
    public int Monster;
}

[Reply(123, "R_NEWS_INFO", Sorts = [11])] public partial struct PortalGuardNews { public int Sort, Portal, GuardCount; }

[Reply(123, "R_NEWS_INFO", Sorts = [12])]
public partial struct KickNews
{
    public int Sort;
    [Text(21)] public string Name;
}

[Reply(123, "R_NEWS_INFO", Sorts = [13])]
public partial struct LevelCombatNews
{
    public int Sort;
    [Length(3)] public LevelCombatRank[] Best;
    /// <summary>
    /// Lies behind all three ranks, 4 + 3 × 54 = 166 bytes after the header, so a change to
    /// LevelCombatRank moves it.
    /// </summary>
    public int OwnPoints;
}

[Reply(123, "R_NEWS_INFO", Sorts = [16, 18, 43])] public partial struct SignalNews { public int Sort; }

[Reply(123, "R_NEWS_INFO", Sorts = [17, 44])]
public partial struct ItemNews
{
    public int Sort;
    public ITEM_FACTOR Item;
}

[Reply(123, "R_NEWS_INFO", Sorts = [19, 20, 21, 22, 24])]
public partial struct AuctionNews
{
    public int Sort;
    public ITEM_FACTOR Item;
    [Text(21)] public string Name;
    public int First, Second;
}

[Reply(123, "R_NEWS_INFO", Sorts = [23])]
public partial struct AuctionRestartNews
{
    public int Sort;
    public ITEM_FACTOR Item;
    [Text(21)] public string Name;
    /// <summary>
    /// The third number is why sort 23 has a form of its own: read as AuctionNews, it would leave
    /// four bytes over.
    /// </summary>
    public int First, Second, Third;
}

[Reply(123, "R_NEWS_INFO", Sorts = [29, 32, 33, 34])]
public partial struct GuildRaidNews
{
    public int Sort;
    [Text(21)] public string Guild;
    public int Place, Monster;
}

[Reply(123, "R_NEWS_INFO", Sorts = [30])]
public partial struct GuildRaidTimeNews
{
    public int Sort;
    [Text(21)] public string Guild;
    /// <summary>
    /// Sort 30 carries two numbers more than GuildRaidNews, so it cannot join that list.
    /// </summary>
    public int Place, Monster, Time, Value;
}

[Reply(123, "R_NEWS_INFO", Sorts = [35], Unused = 2)] public partial struct AnimalBossNews { public int Sort; }

[Reply(123, "R_NEWS_INFO", Sorts = [36, 37, 39])]
public partial struct CastleCaptureNews
{
    public int Sort, Tribe, IsVagabond;
    [Text(21)] public string Guild;
    [Text(21)] public string Name;
    public int Place, Time;
}

[Reply(123, "R_NEWS_INFO", Sorts = [38])] public partial struct CastleCaptureEndNews { public int Sort, Place; }

[Reply(123, "R_NEWS_INFO", Sorts = [40, 41, 42])]
public partial struct PersonNews
{
    /// <summary>
    /// Begins like CastleCaptureNews but ends after the names, eight bytes sooner.
    /// </summary>
    public int Sort, Tribe, IsVagabond;
    [Text(21)] public string Guild;
    [Text(21)] public string Name;
}

[Reply(123, "R_NEWS_INFO", Sorts = [46])]
public partial struct GimmickNews
{
    public int Sort;
    [Length(8)] public int[] States;
}

[Reply(123, "R_NEWS_INFO", Sorts = [47])]
public partial struct VagabondsNews
{
    public int Sort;
    public int Tribe1;                           // 1: its vagabonds are open
    public int Tribe2, Tribe3;
}

[Reply(123, "R_NEWS_INFO", Sorts = [48])] public partial struct ImproveEventNews { public int Sort, State, Time; }
