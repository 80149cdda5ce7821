using System.Text.Json.Serialization;

namespace Vantor.PracticeServer;

/// <summary>All guilds.</summary>
sealed class GuildList : Kept
{
    const int PageSize = UtilitySetting.GUILD_SEARCH_COUNT;

    /// <summary>The guilds by their names.</summary>
    [JsonObjectCreationHandling(JsonObjectCreationHandling.Populate)]        // another one would not know how names are compared
    public readonly Dictionary<string, Guild> All = new(StringComparer.OrdinalIgnoreCase);

    public void Add(Guild guild) => All[guild.Name] = guild;

    public Guild? Find(string name) => All.GetValueOrDefault(name);

    /// <summary>The guild that somebody belongs to.</summary>
    public Guild? Of(string member) => All.Values.FirstOrDefault(guild => guild.Has(member));

    public Guild Found(string name, int tribe, int mark, int color, string master, int level, int now)
    {
        var guild = new Guild();
        (guild.Info.mGuildName, guild.Info.mMarkSort, guild.Info.mMarkColor, guild.Info.mTribe) = (name, mark, color, tribe);
        (guild.Info.mFoundation, guild.Info.mMaster, guild.Info.mGrade) = (now, master, 1);
        guild.Add(master, level, GuildRole.Master, now);
        Add(guild);
        return guild;
    }

    /// <summary>Ends a guild. Others forget that they had to do with it.</summary>
    public void Dissolve(Guild guild)
    {
        All.Remove(guild.Name);
        foreach (var other in All.Values)
        {
            Relations.EndWar(guild, other);
            Relations.EndAlliance(guild, other, now: null);
        }
    }

    public static bool CanBeNamed(string name)
    {
        const int mostBytes = 12;
        return name != "" && Encodings.Korean.GetByteCount(name) <= mostBytes && Encodings.Korean.Keeps(name) && GameServer.CanBeRead(name)
            && name.AsSpan().IndexOfAny("[]~!\\#$%^&*()=+|/:;?\"<>',@ ") < 0 && !S03_DATA_OBJECT.Instance.CheckBadLANGUAGE(name);
    }

    /// <summary>A page of the guilds whose name has these letters, the most renowned first.</summary>
    /// <param name="tribe">Of the guilds; 0 for any.</param>
    /// <param name="first">Place of the first one wanted, from 1.</param>
    public (int Count, IReadOnlyList<Guild> Page) Search(string name, int tribe, int first)
    {
        Guild[] found = Find(name) is { } exact ? [exact]
            : [.. All.Values.Where(guild => guild.Name.Contains(name, StringComparison.OrdinalIgnoreCase)
                && (tribe == 0 || guild.Info.mTribe == tribe))
                .OrderByDescending(static guild => guild.Info.mScore[1]).ThenBy(static guild => guild.Name, StringComparer.Ordinal)];
        return (found.Length, [.. found.Skip(Math.Max(0, first - 1)).Take(PageSize)]);
    }
}
