using System.Collections.Concurrent;
using System.Reflection;
using System.Text;
using Vantor.Engine;
using Vantor.Game;

namespace Vantor.ContentBuilder;

/// <summary>
/// The form in which layouts know a class of the game: its public members with their types and marks. What its methods do
/// may change without a layout becoming wrong.
/// </summary>
sealed class ClassForms
{
    static readonly Assembly game = typeof(ITEM_FACTOR).Assembly;

    readonly ConcurrentDictionary<string, string> forms = [];

    /// <summary>Whether a class can change what layouts say. The engine's do so only with the readers themselves.</summary>
    public static bool CanChange(Type type) => type.Assembly == game;

    public string Of(string name) => forms.GetOrAdd(name, static name =>
    {
        var form = new StringBuilder();
        if (game.GetType(name) is { } type) Describe(type, form, []);
        return form.ToString();
    });

    static void Describe(Type type, StringBuilder form, HashSet<Type> described)
    {
        if (!CanChange(type) || !described.Add(type)) return;
        form.Append(type).Append(type.BaseType);
        if (type.IsEnum) form.AppendJoin(',', Enum.GetNames(type));
        else
            foreach (var member in type.GetMembers(BindingFlags.Public | BindingFlags.Instance))
            {
                if (!CanChange(member.DeclaringType!)) continue;
                form.Append(member).AppendJoin(',', member.GetCustomAttributesData());
                if (((member as FieldInfo)?.FieldType ?? (member as PropertyInfo)?.PropertyType) is { } kind)
                    Describe(LayoutMember.ElementOf(kind) ?? kind, form, described);
            }
    }
}
