using System.Globalization;

namespace Vantor.PracticeServer;

/// <summary>Who is where, by his name.</summary>
public sealed partial class GameServer
{
    /// <summary>Everybody in the world: players, and those who live by themselves.</summary>
    internal IEnumerable<Person> People => zones.SelectMany(static zone => zone.Objects).OfType<Person>();

    /// <summary>Somebody in the world: a player, or one who lives by himself, best in the same zone.</summary>
    internal Person? FindPerson(string name, ZoneWorld near) =>
        Players.FirstOrDefault(player => player.Self.Name == name)?.Self as Person
        ?? FindBot(name, near) ?? zones.Select(zone => FindBot(name, zone)).FirstOrDefault(static bot => bot is not null);

    static Bot? FindBot(string name, ZoneWorld zone) => zone.Objects.OfType<Bot>().FirstOrDefault(bot => bot.Name == name);

    /// <summary>What those who live by themselves have said, by the numbers of the texts, the last one last.</summary>
    internal List<int> Remarks { get; } = [];

    /// <inheritdoc cref="WorldStore.FindAvatar"/>
    internal Avatar? FindAvatar(string name) => store.FindAvatar(name);

    /// <summary>The account that a character belongs to; null for those who live by themselves.</summary>
    internal Account? FindOwner(string name) => store.FindOwner(name, out _);

    /// <summary>The characters of all players, wherever they are.</summary>
    internal IEnumerable<Avatar> Characters => store.Avatars;

    internal bool IsNameTaken(string name) => FindAvatar(name) is not null;

    /// <summary>
    /// Whether somebody is called so, or could be taken for one who is: players, those who live by themselves, members and applicants of guilds,
    /// the renowned, and the server.
    /// </summary>
    internal bool IsNameOfOthers(string name) => LooksLikeAny(name, Bot.Names.Concat(BotGuilds.Strangers)
        .Concat(Guilds.All.Values.SelectMany(static guild => guild.Members.Concat(guild.Info.mPermitNameInfo)))
        .Concat(Renowned.Wanderers.Value.Select(static one => one.mAvatarName)).Concat(Characters.Select(static one => one.Name))
        .Append(Player.ServerName));

    /// <summary>
    /// Whether a name reads as it is written. In the old code page are letters without a shape, and signs that spell others: Roman numerals, letters in
    /// circles, units.
    /// </summary>
    internal static bool CanBeRead(string name) => !name.Any(static letter => letter == EmptyLetter || char.IsControl(letter)
        || char.IsWhiteSpace(letter) || letter is >= '\u2070' and < '\u2190' or >= '\u2460' and < '\u2500' or >= '\u3200' and < '\u3400'
        || char.GetUnicodeCategory(letter) is UnicodeCategory.Format or UnicodeCategory.OtherNumber);

    const char EmptyLetter = '\u3164';

    /// <summary>Whether a guild is called so, or could be taken for one that is.</summary>
    internal bool IsNameOfGuild(string name) => LooksLikeAny(name, Guilds.All.Keys);

    static bool LooksLikeAny(string name, IEnumerable<string> names) =>
        names.Select(LetterByLetter).Contains(LetterByLetter(name), StringComparer.OrdinalIgnoreCase);

    /// <summary>
    /// Writes a name with the letters for which others can be taken: those of other alphabets, wide ones, and some that only fonts tell apart. Dots,
    /// strokes and what nobody sees make no other name.
    /// </summary>
    static string LetterByLetter(string name)
    {
        const string others = "АВЕКМНОРСТУХавекмнорстухΑΒΕΖΗΙΚΜΝΟΡΤΥΧαικνορτυχØøªºŁłĿŀıÐðđĦħŦŧiI1ㅣ0ㅇßþŋĸγημσω",
            plain = "ABEKMHOPCTYXabekmhopctyxABEZHlKMNOPTYXalkvoptuxOoaolllllDddHhTtllllOOBpnkynuow";
        const char firstWide = '\uff01', lastWide = '\uff5e';
        var letters = name.Where(static letter => char.IsLetterOrDigit(letter) && letter != EmptyLetter).ToList();
        return letters.Count == 0 ? name : string.Concat(letters
            .Select(static letter => letter is >= firstWide and <= lastWide ? (char)(letter - firstWide + '!') : letter)
            .Select(static letter => others.IndexOf(letter) is >= 0 and var place ? plain[place] : letter));
    }

    /// <summary>Forgets a character that is gone for good. Whoever bears its name next inherits neither friends nor goods, nor a guild.</summary>
    internal void Forget(Avatar gone)
    {
        var name = gone.Info.mAvatarName;
        foreach (var friend in gone.Info.mFriendInfo.Where(static friend => friend != "").ToList()) ForgetFriend(friend, name);
        foreach (var offer in Market.Of(name).ToList()) Market.Remove(offer.mMarketInfoIndex);
        Guilds.Find(gone.Info.mGuildNameForPermit)?.ForgetApplicant(name);
        if ((Guilds.Find(gone.Info.mGuildName) ?? Guilds.Find(gone.Info.mGuildNameForPermit)) is { } guild && guild.Has(name)) Bury(guild, name);
    }

    /// <summary>Takes a friend from somebody, wherever he is. Those who live by themselves share their names with others of their kind.</summary>
    internal void ForgetFriend(string name, string friend)
    {
        var isThere = false;
        foreach (var person in People.Where(person => person.Name == name).ToList())
        {
            Friends.RemoveByOther(person, friend);
            isThere |= person is Hero;
        }
        if (!isThere && FindAvatar(name) is { } absent) Friends.Strike(ref absent.Info, friend);
    }
}
