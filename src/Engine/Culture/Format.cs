namespace Vantor.Engine;

/// <summary>
/// Fills values into texts that come from outside, such as "{0:n0} gold". It never fails: a broken pattern, or one that
/// wants more values than there are, is shown as it stands.
/// </summary>
/// <remarks>
/// Halves are rounded away from zero (.NET rounds those of float and double to even digits), and a float without a
/// format shows at most 7 digits, since the others are noise.
/// </remarks>
public static class Format
{
    static readonly PlayerNumbers numbers = new();

    public static string Text(string pattern, params ReadOnlySpan<object?> values)
    {
        try { return string.Format(numbers, pattern, values); }
        catch (FormatException) { return pattern; }
    }

    sealed class PlayerNumbers : IFormatProvider, ICustomFormatter
    {
        public object? GetFormat(Type? type) => type == typeof(ICustomFormatter) ? this : null;

        public string Format(string? format, object? value, IFormatProvider? provider) => value switch
        {
            float number when string.IsNullOrEmpty(format) => number.ToString("G7"),
            float number when Rounds(format) && FitsDecimal(number) => ((decimal)number).ToString(format),
            double number when Rounds(format) && FitsDecimal(number) => ((decimal)number).ToString(format),
            IFormattable other => other.ToString(format, null),
            _ => value?.ToString() ?? "",
        };

        static bool Rounds(string? format) => format is ['n' or 'N' or 'f' or 'F' or 'p' or 'P', ..];

        static bool FitsDecimal(double number) => Math.Abs(number) < 1e28;
    }
}
