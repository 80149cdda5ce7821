using System.Collections.Concurrent;
using System.Reflection;

namespace Vantor.Engine;

/// <summary>A public field or property that layouts can set by its name.</summary>
sealed class LayoutMember
{
    static readonly ConcurrentDictionary<Type, Dictionary<string, LayoutMember>> known = new();

    readonly FieldInfo? field;
    readonly PropertyInfo? property;

    LayoutMember(MemberInfo member)
    {
        field = member as FieldInfo;
        property = member as PropertyInfo;
        Name = member.Name;
        Type = field?.FieldType ?? property!.PropertyType;
        Element = ElementOf(Type);
        IsReference = IsReferenceType(Type);
        ListsReferences = Element is not null && IsReferenceType(Element);
        IsData = IsDataType(Type) && Type != typeof(CallbackList);
        IsRequired = member.IsDefined(typeof(RequiredAttribute));
        Atlas = member.GetCustomAttribute<SpriteNameAttribute>()?.Atlas;
    }

    public string Name { get; }
    public Type Type { get; }
    public bool IsField => this.field is not null;

    /// <summary>The type of the elements, for an array or a list.</summary>
    public Type? Element { get; }

    /// <summary>Whether the member refers to an object of the scene, a component or something else that lives there.</summary>
    public bool IsReference { get; }

    public bool ListsReferences { get; }

    /// <summary>Whether the member holds a plain object whose values stand in the layout.</summary>
    public bool IsData { get; }

    public bool IsRequired { get; }

    /// <summary>For the name of a sprite, the member that holds its atlas.</summary>
    public string? Atlas { get; }

    public object? Get(object target) => field is not null ? field.GetValue(target) : property!.GetValue(target);

    public void Set(object target, object? value)
    {
        if (field is not null) field.SetValue(target, value);
        else property!.SetValue(target, value);
    }

    public static IReadOnlyDictionary<string, LayoutMember> Of(Type type) => known.GetOrAdd(type, static type =>
    {
        var members = new Dictionary<string, LayoutMember>();
        foreach (var field in type.GetFields())
            if (!field.IsStatic && !field.IsInitOnly) members.TryAdd(field.Name, new(field));
        foreach (var property in type.GetProperties())
            if (property is { GetMethod.IsStatic: false, SetMethod.IsPublic: true })
                members.TryAdd(property.Name, new(property));
        return members;
    });

    public static bool IsReferenceType(Type type) => typeof(IMortal).IsAssignableFrom(type);

    public static bool IsDataType(Type type) => type.IsDefined(typeof(LayoutDataAttribute), inherit: true);

    public static Type? ElementOf(Type type) =>
        type.IsArray ? type.GetElementType()
        : type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>) ? type.GetGenericArguments()[0]
        : null;
}
