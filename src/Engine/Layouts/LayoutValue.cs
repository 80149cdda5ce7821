using System.Globalization;

namespace Vantor.Engine;

/// <summary>Reads the values that stand in a layout's attributes.</summary>
static class LayoutValue
{
    /// <param name="expected">What would have been right, in words for the author.</param>
    public static bool TryRead(Type type, string text, out object? value, out string expected)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        (value, expected) = type switch
        {
            _ when type == typeof(string) => (text, ""),
            { IsEnum: true } => (Name(type, text), $"one of {string.Join(", ", Enum.GetNames(type))}"),
            _ when type == typeof(Color) => (Color.TryParse(text, out var color) ? color : null, "a colour such as C8502A or C8502A80"),
            _ when type == typeof(Vector2) => (Numbers(text, 2) is { } n ? new Vector2(n[0], n[1]) : null, "two numbers"),
            _ when type == typeof(Vector3) => (Numbers(text, 3) is { } n ? new Vector3(n[0], n[1], n[2]) : null, "two or three numbers"),
            _ when type == typeof(Vector4) => (Numbers(text, 4) is { } n ? new Vector4(n[0], n[1], n[2], n[3]) : null, "four numbers"),
            _ when type == typeof(ClipKeys) => (ClipKeys.Parse(text), "keys such as 0: 1, 0.5: 0"),
            _ when type == typeof(Quaternion) => (Numbers(text, 3) is { } n ? Geometry.Rotation(n[0], n[1], n[2]) : null, "three angles"),
            _ when type == typeof(ClipKeys) => (ClipKeys.Parse(text), "keys such as 0: 1, 0.5: 0"),
            _ when type == typeof(bool) => (bool.TryParse(text, out var answer) ? answer : null, "True or False"),
            { IsPrimitive: true } => (Number(type, text), type == typeof(float) || type == typeof(double) ? "a number" : "a whole number"),
            _ => (null, $"written in an attribute: a {type.Name}"),
        };
        return value is not null;
    }

    /// <summary>Numbers with spaces between them; a vector may leave out its last one.</summary>
    static float[]? Numbers(string text, int count)
    {
        var parts = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        if (parts.Length > count || parts.Length < Math.Min(count, count == 3 ? 2 : count)) return null;
        var numbers = new float[count];
        for (var i = 0; i < parts.Length; i++)
            if (!float.TryParse(parts[i], NumberStyles.Float, CultureInfo.InvariantCulture, out numbers[i])) return null;
        return numbers;
    }

    static object? Name(Type type, string text) => Enum.GetNames(type).Contains(text) ? Enum.Parse(type, text) : null;

    static object? Number(Type type, string text)
    {
        if (text.Contains(',')) return null;                       // would be read as a separator of thousands
        try { return Convert.ChangeType(text, type, CultureInfo.InvariantCulture); }
        catch (Exception e) when (e is FormatException or OverflowException) { return null; }
    }
}
