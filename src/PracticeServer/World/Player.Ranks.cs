namespace Vantor.PracticeServer;

/// <summary>The strongest of all whom anybody has heard of, and the most renowned guilds.</summary>
sealed partial class Player
{
    const int MostGuilds = 100, MostPeople = 300;

    public void Handle(in RankRequest _)
    {
        var (guilds, people) = (BestGuilds(), BestPeople());
        Tell(new RankAnswer
        {
            Rank = new()
            {
                mWorldNumber = 1,
                mRANK_TRIBE_0_GUILD_INFO = GuildsOf(0), mRANK_TRIBE_1_GUILD_INFO = GuildsOf(1), mRANK_TRIBE_2_GUILD_INFO = GuildsOf(2),
                mRANK_TRIBE_3_GUILD_INFO = GuildsOf(3), mRANK_TRIBE_4_GUILD_INFO = GuildsOf(4),
                mRANK_TRIBE_0_AVATAR_INFO = PeopleOf(0), mRANK_TRIBE_1_AVATAR_INFO = PeopleOf(1), mRANK_TRIBE_2_AVATAR_INFO = PeopleOf(2),
                mRANK_TRIBE_3_AVATAR_INFO = PeopleOf(3), mRANK_TRIBE_4_AVATAR_INFO = PeopleOf(4),
            },
        });

        // The best guilds of a tribe; 0 stands for all.
        RANK_GUILD_INFO_FACTOR[] GuildsOf(int tribe) => List(MostGuilds, guilds.Where(guild => tribe == 0 || guild.mTribe == tribe));
        RANK_AVATAR_INFO_FACTOR[] PeopleOf(int tribe) => List(MostPeople, people.Where(one => tribe == 0 || TribeOf(one) == tribe));
    }

    static int TribeOf(in RANK_AVATAR_INFO_FACTOR one) => one.mTribe_2 != 0 ? S15_GAME_DEF.Vagabond : one.mTribe_1;

    List<RANK_GUILD_INFO_FACTOR> BestGuilds() =>
        [.. Server.Guilds.All.Values.Select(static guild => guild.Info).OrderByDescending(static guild => guild.mScore[1])
            .Select(static guild => new RANK_GUILD_INFO_FACTOR
            {
                mGuildName = guild.mGuildName, mMarkSort = guild.mMarkSort, mMarkColor = guild.mMarkColor, mTribe = guild.mTribe,
                mMaster = guild.mMaster, mGrade = guild.mGrade, mPerson = guild.mPerson,
            })];

    /// <summary>The strongest people. Of several who bear a name, the one who is here counts.</summary>
    List<RANK_AVATAR_INFO_FACTOR> BestPeople() =>
        [.. Server.People.Select(Renowned.Entry).Concat(Server.Characters.Select(Renowned.Entry))
            .Concat(Server.Guilds.All.Values.SelectMany(Renowned.MembersOf)).Concat(Renowned.Wanderers.Value)
            .DistinctBy(static one => one.mAvatarName)
            .OrderByDescending(static one => one.mFightingPower).ThenByDescending(static one => one.mLevel)];

    /// <summary>
    /// Rewards the place in the ranking. A week ends on Sunday night. Whoever comes after that finds in his mailbox what his place among his people
    /// was worth.
    /// </summary>
    void RewardRank()
    {
        const int thursday = 3;                                          // the weekday, from Monday on, with which the server's time began
        var week = (Server.Now / SecondsOfDay + thursday) / 7;
        if (avatar!.RankedWeek == week) return;
        var isFirst = avatar.RankedWeek == 0;
        if (isFirst || PlaceAmongOwnPeople() is not (>= 1 and <= MostRewarded and var place) || PostGift(place)) avatar.RankedWeek = week;
    }

    const int MostRewarded = 100;

    int PlaceAmongOwnPeople()
    {
        var (name, tribe) = (Self.Name, Info.GetTribe_Look());
        return BestPeople().Where(one => TribeOf(one) == tribe).ToList().FindIndex(one => one.mAvatarName == name) + 1;
    }

    /// <returns>Whether there was room for it. If not, it comes another time.</returns>
    bool PostGift(int place)
    {
        const int dragonChest = 2026;
        var range = place switch { 1 => 1, <= 5 => 2, <= 20 => 3, <= 50 => 4, _ => 5 };                // as the mailbox names it
        return Account!.Post(Self.Name, "[RANKING]", Items.New(dragonChest + 1 - range), Server.Now, $"{range}");
    }

    [Command("ends the week of the ranking: its gift is in your mailbox, if your place is worth one")]
    public static void Week(Player player)
    {
        player.avatar!.RankedWeek = -1;
        player.RewardRank();
    }

    /// <summary>A list with so many places. Those for which there is nobody stay empty.</summary>
    static T[] List<T>(int places, IEnumerable<T> entries)
    {
        var list = new T[places];
        foreach (var (place, entry) in entries.Take(places).Index()) list[place] = entry;
        return list;
    }
}
