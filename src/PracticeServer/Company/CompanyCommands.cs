/*
 * Turns typed commands into calls on the player's zone, guild and party. Those that need company
 * pick bots from the zone's objects, by distance where the nearest matters, and leave the lasting
 * changes to Friends, Wish and Party. Refusals are mostly told to the player as a line of text.
 * Nothing is kept here but two tables of words, read without regard to case.
 */
namespace Vantor.PracticeServer;

/// <summary>Commands that make those who live by themselves deal with the player.</summary>
static class CompanyCommands
{
    static readonly Dictionary<string, Wish> wishes = new(StringComparer.OrdinalIgnoreCase)
    {
        ["duel"] = Wish.Duel, ["trade"] = Wish.Trade, ["friend"] = Wish.Friendship, ["party"] = Wish.Party,
    };

    static readonly Dictionary<string, Manner> manners = new(StringComparer.OrdinalIgnoreCase)
    {
        ["chance"] = Manner.Mixed, ["yes"] = Manner.Friendly, ["no"] = Manner.Declining, ["nothing"] = Manner.Silent,
    };

    [Command("makes so many people who are near your friends")]
    public static void Befriend(Player player, int count = 3)
    {
        var near = player.Zone.Objects.OfType<Bot>().ToList();
        // The filter runs lazily, between one Join and the next, so each check sees the friends
        // just added. Once the player's list is full nobody else passes, even if the count is not
        // reached.
        foreach (var other in near.Where(other => Friends.ObstacleBetween(player.Self, other) == Wish.Possible).Take(count))
            Friends.Join(player.Self, other);
    }

    [Command("makes somebody ask you: for a \"duel\", a \"trade\", to be your \"friend\" or into his \"party\". Without a name it is the "
        + "next one, who comes near. Guilds ask yours for \"war\" and \"alliance\"")]
    public static void Ask(Player player, string wish, string name = "")
    {
        const float distance = 3;
        // Guild wishes go first; when they are dealt with there, no bot is looked for.
        if (GuildCommands.Ask(player, wish, name)) return;
        var other = player.Zone.Objects.OfType<Bot>()
            .Where(bot => bot is { IsPresent: true, Life: > 0, Meeting: null } && (name == "" || bot.Name == name))
            .MinBy(bot => Vector3.DistanceSquared(bot.Place, player.Self.Place));
        // MinBy gives null when no bot is present, alive, free and of that name. An unknown wish
        // ends in the same reply.
        if (other is null || !wishes.TryGetValue(wish, out var asked))
        {
            player.Hear("There is nobody who could ask that");
            return;
        }
        if (Vector3.Distance(other.Place, player.Self.Place) > distance)
        {
            other.Come(player.Self, distance);
            player.Zone.LookAround(player);                      // who asks is known by his looks
        }
        // Being near is not enough: the wish can still meet an obstacle, such as a full friend
        // list.
        if (asked.Ask(other, player.Self) != Wish.Possible) player.Hear($"{other.Name} cannot ask you that now");
    }

    [Command("settles what everybody here answers you: \"yes\", \"no\", \"nothing\" or, by \"chance\", any of them")]
    public static void Answers(Player player, string manner)
    {
        // The manner belongs to the zone, so it holds for all its bots. An unknown word leaves it
        // unchanged.
        if (manners.TryGetValue(manner, out var chosen)) player.Zone.Manner = chosen;
        else player.Hear("That is no answer");
    }

    [Command("founds a party, into which you can invite people, or leaves the one that you are in. With a number, so many come along at once")]
    public static void Party(Player player, int people = 0)
    {
        if (player.Party is { } former)
        {
            // A number is ignored here. Leaving also disbands the party when no Hero remains in
            // it.
            former.Leave(player.Self);
            return;
        }
        var party = PracticeServer.Party.Create(player.Self);
        // The leader takes one of the five places, so asking for 10 brings at most 4; zero brings
        // nobody.
        var friends = player.Zone.Objects.OfType<Bot>().Where(static bot => bot is { IsPresent: true, Life: > 0, Party: null })
            .OrderBy(bot => Vector3.DistanceSquared(bot.Place, player.Self.Place)).Take(Math.Min(people, PracticeServer.Party.MostMembers - 1));
        foreach (var friend in friends.ToList()) party.Join(friend);
    }

    [Command("gives you merits, which you can hand to your guild")]
    public static void Merits(Player player, int points) => player.AddContribution(points);

    [Command("the master of your guild calls you to a zone, which is named by its number")]
    public static void Summon(Player player, int zone)
    {
        if (!S03_DATA_OBJECT.Instance.mZONE_INFO.Has(zone)) player.Hear("There is no such zone");
        else if (!player.Summon(zone)) player.Hear($"{player.Self.Name} does not want to be called");
    }
}
