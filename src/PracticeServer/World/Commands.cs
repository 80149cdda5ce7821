/*
 * Runs what a player types into the chat behind the sign. Reflection gathers the public static
 * methods that carry the attribute into one table; Run looks up the first word there, Read turns
 * the rest into arguments by the method's own parameters, and the method is invoked with the
 * player in front. A new command therefore needs only a method that takes the Player first and
 * then int or string parameters, and its help is put together from the same signature.
 */
using System.Globalization;
using System.Reflection;

namespace Vantor.PracticeServer;

/// <summary>
/// What can be typed into the chat behind two slashes, for what only a server can begin. A feature adds its own commands, wherever
/// it is, by <see cref="CommandAttribute"/>.
/// </summary>
static class Commands
{
    public const string Sign = "//";

    /// <summary>
    /// Names are compared without regard to case, so two commands called alike, even in different
    /// types, make ToDictionary throw, and then nothing in this class can be used.
    /// </summary>
    static readonly Dictionary<string, MethodInfo> all = typeof(Commands).Assembly.GetTypes()
        .SelectMany(static type => type.GetMethods(BindingFlags.Static | BindingFlags.Public | BindingFlags.DeclaredOnly))
        .Where(static method => method.IsDefined(typeof(CommandAttribute)))
        .ToDictionary(static method => method.Name, StringComparer.OrdinalIgnoreCase);

    /// <summary>
    /// The line must begin with the sign, as its length is cut off unchecked.
    /// </summary>
    public static void Run(Player player, string line)
    {
        var words = line[Sign.Length..].Split(' ', 2, StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
        if (words.Length == 0 || !all.TryGetValue(words[0], out var command)) player.Hear($"There is no such command; {Sign}help lists them");
        else if (Read(command, words.ElementAtOrDefault(1) ?? "") is not { } values) player.Hear(HelpOf(command));
        else command.Invoke(null, [player, .. values]);
    }

    /// <returns>What the words mean to the command, or null when they do not fit.</returns>
    static object?[]? Read(MethodInfo command, string words)
    {
        // The player comes from Run and not from the chat, so the first parameter is left out.
        var parameters = command.GetParameters()[1..];
        var values = new object?[parameters.Length];
        for (var i = 0; i < values.Length; i++)
        {
            var (isNumber, isLast) = (parameters[i].ParameterType == typeof(int), i == values.Length - 1);
            // The last parameter takes all that is left, so a notice may hold spaces, while
            // "//level 5 6" fails as "5 6" is no number. For "//item 2003 5" the values become
            // 2003, 5 and, by default, 0.
            var end = isLast ? words.Length : words.IndexOf(' ') is >= 0 and var space ? space : words.Length;
            var word = words[..end].Trim();
            words = words[end..].TrimStart();
            if (word == "" && parameters[i].HasDefaultValue) values[i] = parameters[i].DefaultValue;
            else if (!isNumber && word != "") values[i] = word;
            else if (isNumber && int.TryParse(word, CultureInfo.InvariantCulture, out var number)) values[i] = number;
            else return null;
        }
        return values;
    }

    /// <summary>The help: a line about each command.</summary>
    public static IEnumerable<string> Lines => all.Values.OrderBy(static command => command.Name, StringComparer.Ordinal).Select(HelpOf);

    /// <summary>
    /// Gives for example "//item ITEM COUNT IMPROVE: " and then the help of the attribute;
    /// parameters with a default look like the others.
    /// </summary>
    static string HelpOf(MethodInfo command) =>
        $"{Sign}{command.Name.ToLowerInvariant()}{string.Concat(command.GetParameters()[1..].Select(static word => " " + word.Name!.ToUpperInvariant()))}: "
        + command.GetCustomAttribute<CommandAttribute>()!.Help;

    [Command("lists all commands")]
    public static void Help(Player player)
    {
        foreach (var line in Lines) player.Hear(line);
    }

    [Command("tells everybody something")]
    public static void Notice(Player player, string text)
    {
        foreach (var hearer in player.Zone.Players.ToList()) hearer.HearNotice(text);
    }

    [Command("makes your character that strong, with the story of those levels behind him")]
    public static void Level(Player player, int level)
    {
        player.SetLevel(Math.Clamp(level, 1, S15_GAME_DEF.MAX_TAE_KYUNG_LV));
        player.CatchUpWithStory();
    }

    [Command("gives you silver")]
    public static void Silver(Player player, int amount) => player.AddSilver(amount);

    [Command("gives you gold")]
    public static void Gold(Player player, int amount) => player.AddGold(amount);

    [Command("gives you so many of an item, which is named by its number, and improved so many times")]
    public static void Item(Player player, int item, int count = 1, int improve = 0)
    {
        var given = Items.New(item,
            Math.Clamp(count, 1, Items.LargestStack)) with { mImprove = Math.Clamp(improve, 0, UtilitySetting.MAX_LIMIT_IMPROVE) };
        var isGiven = Items.Exists(item);
        // A stack is given once and holds the whole count; anything else is given piece by piece
        // until Give refuses. Pieces given before that stay with the player, though he hears the
        // refusal.
        for (var pieces = Items.IsStacked(item) ? 1 : Math.Max(count, 1); pieces > 0 && isGiven; pieces--) isGiven = player.Give(given);
        if (!isGiven) player.Hear("There is no such item, or no room for it");
    }

    /// <summary>
    /// Sets the size rather than adding to it, so a smaller number closes slots.
    /// </summary>
    [Command("opens so many slots of your bag, 300 at most. You see them in the next zone")]
    public static void Slots(Player player, int count) => player.Info.mInventoryInfoSize = Math.Clamp(count, 1, player.Info.mInventoryInfo.Length);

    /// <summary>
    /// Any word but "good" and "bad", even "Good", leaves it to chance.
    /// </summary>
    [Command("settles what comes of the smith's work for you, and whether there is a great find in your boxes: \"good\", \"bad\" or, by "
        + "\"chance\", either")]
    public static void Luck(Player player, string manner) => player.IsLucky = manner switch { "good" => true, "bad" => false, _ => null };

    [Command("teaches you all skills of your weapon and your tribe, and has automatic combat use the best")]
    public static void Skills(Player player) => player.LearnAll();

    [Command("heals you, and brings you back to life")]
    public static void Heal(Player player)
    {
        if (player.Self.Life > 0) player.Heal();
        else player.Rise(isHere: true);
    }

    /// <summary>
    /// Only x and z are typed; the height handed on is that of where he stands.
    /// </summary>
    [Command("brings you to another place in the zone")]
    public static void Go(Player player, int x, int z) => player.GoTo(new(x, player.Self.Place.Y, z));
}
