namespace Vantor.PracticeServer;

/// <summary>The best of all who are in the world, and the most renowned guilds.</summary>
sealed partial class Player
{
    const int MostGuilds = 100, MostPeople = 300;

    public void Handle(in RankRequest _) => Tell(new RankAnswer
    {
        Rank = new()
        {
            mWorldNumber = 1,
            mRANK_TRIBE_0_GUILD_INFO = BestGuilds(0), mRANK_TRIBE_1_GUILD_INFO = BestGuilds(1), mRANK_TRIBE_2_GUILD_INFO = BestGuilds(2),
            mRANK_TRIBE_3_GUILD_INFO = BestGuilds(3), mRANK_TRIBE_4_GUILD_INFO = BestGuilds(4),
            mRANK_TRIBE_0_AVATAR_INFO = BestPeople(0), mRANK_TRIBE_1_AVATAR_INFO = BestPeople(1), mRANK_TRIBE_2_AVATAR_INFO = BestPeople(2),
            mRANK_TRIBE_3_AVATAR_INFO = BestPeople(3), mRANK_TRIBE_4_AVATAR_INFO = BestPeople(4),
        },
    });

    /// <param name="tribe">0 for all.</param>
    RANK_GUILD_INFO_FACTOR[] BestGuilds(int tribe) => List(MostGuilds,
        Server.Guilds.All.Values.Select(static guild => guild.Info).Where(guild => tribe == 0 || guild.mTribe == tribe)
            .OrderByDescending(static guild => guild.mScore[1]).Select(static guild => new RANK_GUILD_INFO_FACTOR
            {
                mGuildName = guild.mGuildName, mMarkSort = guild.mMarkSort, mMarkColor = guild.mMarkColor, mTribe = guild.mTribe,
                mMaster = guild.mMaster, mGrade = guild.mGrade, mPerson = guild.mPerson,
            }));

    RANK_AVATAR_INFO_FACTOR[] BestPeople(int tribe) => List(MostPeople,
        Server.People.Where(person => tribe == 0 || person.Look.GetTribe_Look() == tribe).DistinctBy(static person => person.Name)
            .Select(static person => new RANK_AVATAR_INFO_FACTOR
            {
                mTribe_1 = person.Look.mTribe[0], mTribe_2 = person.Look.mTribe[1], mGuildName = person.Look.mGuildName,
                mMarkSort = person.Look.mGuildMarkSort, mMarkColor = person.Look.mGuildMarkColor, mAvatarName = person.Name,
                mLevel = person.Look.mLevel, mFightingPower = Tables.GET_CHARACTER_FIGHTING_POWER(ref person.Info, ref person.Look),
            })
            .OrderByDescending(static entry => entry.mLevel).ThenByDescending(static entry => entry.mFightingPower));

    /// <summary>Places for which there is nobody stay empty.</summary>
    static T[] List<T>(int places, IEnumerable<T> entries)
    {
        var list = new T[places];
        foreach (var (place, entry) in entries.Take(places).Index()) list[place] = entry;
        return list;
    }
}
