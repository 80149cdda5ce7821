using System.Globalization;
using System.Reflection;
using System.Text.RegularExpressions;
using Vantor.Game;

namespace Vantor.ContentBuilder;

/// <summary>
/// Finds the texts that code names by number: in calls of every method that marks a parameter with
/// <see cref="TextIdAttribute"/>, also where a condition chooses between some.
/// </summary>
static partial class TextNumbers
{
    const BindingFlags Any = BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Static | BindingFlags.Instance | BindingFlags.DeclaredOnly;

    public static IEnumerable<(string Place, int Id)> In(string folder)
    {
        var calls = Calls();
        return from path in Directory.EnumerateFiles(folder, "*.cs", SearchOption.AllDirectories).Order(StringComparer.Ordinal)
               let source = Comments().Replace(Strings().Replace(File.ReadAllText(path), "\"\""), "")
               from call in calls
               from Match start in call.Start.Matches(source)
               from number in NumbersIn(Argument(source, start.Index + start.Length, call.Position))
               select ($"{Path.GetFileName(path)}, line {source.AsSpan(0, start.Index).Count('\n') + 1}", number);
    }

    /// <summary>How calls of the marked methods begin, and which argument is the number.</summary>
    static List<(Regex Start, int Position)> Calls() =>
    [
        .. (from type in typeof(VynStringTable).Assembly.GetTypes()
            from method in type.GetMethods(Any)
            from parameter in method.GetParameters()
            where parameter.IsDefined(typeof(TextIdAttribute))
            let before = method.IsStatic ? $@"(?:\b{type.Name}\.|(?<![.\w]))" : @"\b"
            select ($@"{before}{method.Name}\(", parameter.Position)).Distinct()
            .Select(static call => (new Regex(call.Item1), call.Position))
    ];

    /// <summary>The text of one argument of a call.</summary>
    /// <param name="start">Where the first one begins.</param>
    static string Argument(string source, int start, int position)
    {
        var depth = 0;
        for (var i = start; i < source.Length; i++)
        {
            if (source[i] is '(' or '[' or '{') depth++;
            else if (source[i] is ')' or ']' or '}' && --depth < 0) return position == 0 ? source[start..i] : "";
            else if (source[i] == ',' && depth == 0)
            {
                if (position-- == 0) return source[start..i];
                start = i + 1;
            }
        }
        return "";
    }

    static IEnumerable<int> NumbersIn(string argument) =>
        Choices().Matches(argument).Select(static choice => int.Parse(choice.Groups[1].Value, CultureInfo.InvariantCulture));

    /// <summary>A number that can be the argument's value: alone, or behind the signs of a choice.</summary>
    [GeneratedRegex(@"(?:^|\?|:|=>)\s*(\d{1,9})(?=\s*(?:$|:|,|\}|\)))")]
    private static partial Regex Choices();

    [GeneratedRegex("""\$?@?"(?:[^"\\\n]|\\.)*" """, RegexOptions.IgnorePatternWhitespace)]
    private static partial Regex Strings();

    [GeneratedRegex("//.*")]
    private static partial Regex Comments();
}
