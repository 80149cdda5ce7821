using System.Globalization;

namespace Vantor.Engine;

/// <summary>Reads the values that stand in a layout's attributes.</summary>
static class LayoutValue
{
    /// <summary>Types with a form of their own: what the author should write, and how it is read.</summary>
    static readonly Dictionary<Type, (string Form, Func<string, object?> Read)> forms = new()
    {
        [typeof(string)] = ("a text", static text => text),
        [typeof(bool)] = ("True or False", static text => bool.TryParse(text, out var answer) ? answer : null),
        [typeof(Color)] = ("a colour such as C8502A", static text => Color.TryParse(text, out var color) ? color : null),
        [typeof(Vector2)] = ("two numbers", static text => Numbers(text, 2, 2) is { } n ? new Vector2(n) : null),
        [typeof(Vector3)] = ("two or three numbers", static text => Numbers(text, 2, 3) is { } n ? new Vector3(n) : null),
        [typeof(Vector4)] = ("four numbers", static text => Numbers(text, 4, 4) is { } n ? new Vector4(n) : null),
        [typeof(Quaternion)] = ("three angles",
            static text => Numbers(text, 3, 3) is { } n ? Geometry.Rotation(n[0], n[1], n[2]) : null),
        [typeof(ClipKeys)] = ("keys such as 0: 1, 0.5: 0", ClipKeys.Parse),
    };

    /// <returns>Null when the text is no such value.</returns>
    public static object? Read(Type type, string text)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        if (forms.TryGetValue(type, out var form)) return form.Read(text);
        if (type.IsEnum) return Enum.GetNames(type).Contains(text) ? Enum.Parse(type, text) : null;
        return type.IsPrimitive ? Number(type, text) : null;
    }

    /// <summary>The form that a value of a type has, in words for the author who missed it.</summary>
    public static string FormOf(Type type)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        return forms.TryGetValue(type, out var form) ? form.Form
            : type.IsEnum ? $"one of {string.Join(", ", Enum.GetNames(type))}"
            : type == typeof(float) || type == typeof(double) ? "a number"
            : type.IsPrimitive ? "a whole number"
            : $"a {type.Name}";
    }

    /// <summary>Numbers with spaces between them; the last ones may be missing and are then 0.</summary>
    static float[]? Numbers(string text, int fewest, int most)
    {
        var parts = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        if (parts.Length < fewest || parts.Length > most) return null;
        var numbers = new float[most];
        for (var i = 0; i < parts.Length; i++)
            if (!float.TryParse(parts[i], NumberStyles.Float, CultureInfo.InvariantCulture, out numbers[i])) return null;
        return numbers;
    }

    static object? Number(Type type, string text)
    {
        if (text.Contains(',')) return null;                       // would be read as a separator of thousands
        try { return Convert.ChangeType(text, type, CultureInfo.InvariantCulture); }
        catch (Exception e) when (e is FormatException or OverflowException) { return null; }
    }
}
