using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;

namespace Vantor.Engine;

/// <summary>
/// Copies what a layout can set: public fields and those marked <see cref="SavedAttribute"/>. Everything else keeps
/// the value that the field initialisers gave it, so that a copy never shares another one's working state.
/// </summary>
static class ComponentFields
{
    static readonly ConcurrentDictionary<Type, FieldInfo[]> fields = new();

    /// <param name="map">Objects and components of the copied tree with their twins in the copy.</param>
    public static void Copy(object from, object to, Dictionary<object, object> map)
    {
        foreach (var field in Of(from.GetType())) field.SetValue(to, Twin(field.GetValue(from), map));
    }

    /// <summary>The fields of a class that count, its base classes' included.</summary>
    public static FieldInfo[] Of(Type type) => fields.GetOrAdd(type, static type =>
    {
        const BindingFlags own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        var found = new List<FieldInfo>();
        for (var level = type; level is not null && level != typeof(Component) && level != typeof(object); level = level.BaseType)
            found.AddRange(level.GetFields(own).Where(field => IsSaved(field) && IsCopied(field.FieldType)));
        return [.. found];
    });

    static bool IsSaved(FieldInfo field) =>
        !field.IsInitOnly && (field.IsPublic || field.IsDefined(typeof(SavedAttribute)));

    static bool IsCopied(Type type) =>
        type.IsValueType || IsShared(type) || IsReference(type) || IsData(type) || ElementOf(type) is not null;

    /// <summary>Whether nothing can change such a value, so that all copies have the same one.</summary>
    static bool IsShared(Type type) => type == typeof(string) || type == typeof(ClipKeys);

    /// <summary>Whether a field of this type refers to something that lives on its own.</summary>
    static bool IsReference(Type type) =>
        typeof(IMortal).IsAssignableFrom(type) || typeof(Asset).IsAssignableFrom(type);

    static bool IsData(Type type) => type.IsDefined(typeof(LayoutDataAttribute), inherit: true);

    /// <summary>The type of an array's or list's elements, when those are copied.</summary>
    static Type? ElementOf(Type type)
    {
        var element = type.IsArray ? type.GetElementType()
            : type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>) ? type.GetGenericArguments()[0]
            : null;
        return element is not null && IsCopied(element) ? element : null;
    }

    static object? Twin(object? value, Dictionary<object, object> map) => value switch
    {
        null or string or ClipKeys or Asset or ValueType => value,
        IMortal => map.GetValueOrDefault(value, value),
        Array { Rank: 1 } array => TwinOf(array, map),
        IList list => TwinOf(list, map),
        _ => TwinOfData(value, map),
    };

    static Array TwinOf(Array array, Dictionary<object, object> map)
    {
        var twin = (Array)array.Clone();
        if (!twin.GetType().GetElementType()!.IsValueType)
            for (var i = 0; i < twin.Length; i++) twin.SetValue(Twin(twin.GetValue(i), map), i);
        return twin;
    }

    static object TwinOf(IList list, Dictionary<object, object> map)
    {
        var twin = (IList)Activator.CreateInstance(list.GetType())!;
        foreach (var element in list) twin.Add(Twin(element, map));
        return twin;
    }

    static object TwinOfData(object data, Dictionary<object, object> map)
    {
        var twin = Activator.CreateInstance(data.GetType())!;
        Copy(data, twin, map);
        return twin;
    }
}
