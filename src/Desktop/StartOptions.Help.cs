using System.ComponentModel;
using System.Reflection;

namespace Vantor.Desktop;

/// <summary>The list of all options, made from their declarations.</summary>
public sealed partial record StartOptions
{
    public static string Help => string.Join('\n', All(typeof(StartOptions)).Select(static option => $"--{option.Name,-18} {option.Text}"));

    /// <summary>The options of a record and, behind its name and a colon, those of the records in it.</summary>
    static IEnumerable<(string Name, string Text)> All(Type record, string prefix = "") =>
        from property in record.GetProperties()
        let name = prefix + property.Name.ToLowerInvariant()
        from option in property.GetCustomAttribute<DescriptionAttribute>() is { Description: var text }
            ? [(name, text + Choices(property.PropertyType))]
            : All(property.PropertyType, name + ":")
        select option;

    static string Choices(Type type) => type.IsEnum ? ": " + string.Join(", ", Enum.GetNames(type)).ToLowerInvariant() : "";
}
