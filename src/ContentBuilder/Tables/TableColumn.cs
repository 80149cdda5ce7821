using System.Globalization;
using System.Reflection;
using Vantor.Game;

namespace Vantor.ContentBuilder;

/// <summary>A column as the sources name it, and the places of its values in the table that the game reads.</summary>
/// <param name="Places">Cell and part of the cell for each value.</param>
/// <param name="IsOpen">Any number of values may stand in one place.</param>
sealed record TableColumn(string Name, FieldInfo Field, Type Kind, IReadOnlyList<(int Cell, int Part)> Places, bool IsOpen)
{
    public bool IsText { get; } = Field.IsDefined(typeof(TextIdAttribute));
    public RefersAttribute? Refers { get; } = Field.GetCustomAttribute<RefersAttribute>();
    public string? Asset { get; } = Field.GetCustomAttribute<AssetAttribute>()?.Pattern;

    public bool HasLines { get; } = Field.IsDefined(typeof(LinesAttribute));

    /// <summary>Whether a value must be there. A text of several lines may be missing, a name may not.</summary>
    public bool IsNeeded => IsText && Kind == typeof(string) && !HasLines;

    /// <summary>The number of a word such as "Field" where the column has its own; null for any other.</summary>
    public int? NumberOf(string word) =>
        Kind.IsEnum && Enum.TryParse(Kind, word, ignoreCase: true, out var member) ? Convert.ToInt32(member, CultureInfo.InvariantCulture) : null;

    /// <summary>The value where the sources say nothing.</summary>
    public string Default => Field.GetCustomAttribute<DefaultAttribute>()?.Value switch
    {
        Enum value => Convert.ToInt32(value, CultureInfo.InvariantCulture).ToString(CultureInfo.InvariantCulture),
        { } value => Convert.ToString(value, CultureInfo.InvariantCulture)!,
        null => Kind == typeof(string) ? "" : Kind == typeof(bool) ? "False" : "0",
    };
}
