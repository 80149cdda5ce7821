using System.Globalization;
using System.Text;

namespace Vantor.ContentBuilder.Places;

/// <summary>Points that one can go between on straight legs.</summary>
/// <param name="Legs">Each leads both ways. Its length is in whole metres.</param>
sealed record WayNet(IReadOnlyList<Vector3> Points, IReadOnlyList<(int From, int To, int Length)> Legs)
{
    /// <summary>The cost that the game is told for two points without a leg between them.</summary>
    const string NoWay = "1000000";

    /// <summary>The line between the points and the legs.</summary>
    const string Break = "-";

    public static WayNet Parse(string text)
    {
        var rows = text.Split('\n', StringSplitOptions.RemoveEmptyEntries).Select(static row => row.Split(',')).ToList();
        var end = rows.FindIndex(static row => row is [Break]);
        return new(
            [.. rows[..end].Select(static row => new Vector3(Number(row[0]), Number(row[1]), Number(row[2])))],
            [.. rows[(end + 1)..].Select(static row => ((int)Number(row[0]), (int)Number(row[1]), (int)Number(row[2])))]);

        static float Number(string text) => float.Parse(text, CultureInfo.InvariantCulture);
    }

    public override string ToString() => string.Concat(
        [.. Points.Select(static point => Text(point) + "\n"), Break + "\n", .. Legs.Select(static leg => $"{leg.From},{leg.To},{leg.Length}\n")]);

    static string Text(Vector3 point) => string.Create(CultureInfo.InvariantCulture, $"{point.X:0.##},{point.Y:0.##},{point.Z:0.##}");

    /// <summary>The list of points as the game reads it.</summary>
    public string Guide() => "X,Y,Z,Number\r\n" + string.Concat(Points.Select(static (point, i) => $"{Text(point)},{i + 1}\r\n"));

    /// <summary>What it costs to go from each point to each other one, as the game reads it.</summary>
    public string Matrix()
    {
        var text = new StringBuilder();
        var row = new string[Points.Count];
        var legs = Legs.Concat(Legs.Select(static leg => (From: leg.To, To: leg.From, leg.Length))).ToLookup(static leg => leg.From);
        for (var from = 0; from < row.Length; from++)
        {
            Array.Fill(row, NoWay);
            row[from] = "0";
            foreach (var (_, to, length) in legs[from]) row[to] = length.ToString(CultureInfo.InvariantCulture);
            text.AppendJoin(',', row).Append("\r\n");
        }
        return text.ToString();
    }
}
