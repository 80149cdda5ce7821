using System.Collections.Concurrent;
using System.Linq.Expressions;
using System.Reflection;

namespace Vantor.Engine;

/// <summary>
/// A field or property of a component class that clips can change: a number, a flag, a vector or a colour. It is looked
/// up once; after that, reading and writing cost what they cost in code.
/// </summary>
sealed class ClipMember
{
    static readonly ConcurrentDictionary<(Type, string), ClipMember?> known = new();

    ClipMember(Func<Component, Vector4> get, Action<Component, Vector4> set) => (Get, Set) = (get, set);

    public Func<Component, Vector4> Get { get; }
    public Action<Component, Vector4> Set { get; }

    /// <summary>Finds what "Sprite.Alpha" means on an object. A base class's name will do.</summary>
    public static (Component Owner, ClipMember Member)? Find(SceneObject target, string value)
    {
        if (value.LastIndexOf('.') is not (> 0 and var dot)) return null;
        var (owner, name) = (value[..dot], value[(dot + 1)..]);
        foreach (var component in target.Components)
            for (var type = component.GetType(); type is not null; type = type.BaseType)
                if (type.Name == owner) return Of(component.GetType(), name) is { } member ? (component, member) : null;
        return null;
    }

    static ClipMember? Of(Type type, string name) => known.GetOrAdd((type, name), static key => Make(key.Item1, key.Item2));

    static ClipMember? Make(Type type, string name)
    {
        var found = type.GetField(name) ?? (MemberInfo?)type.GetProperty(name);
        var kind = (found as FieldInfo)?.FieldType ?? (found as PropertyInfo)?.PropertyType;
        if (kind is null || ConversionFor(kind) is not var (read, write)) return null;

        var (component, numbers) = (Expression.Parameter(typeof(Component)), Expression.Parameter(typeof(Vector4)));
        var member = Expression.MakeMemberAccess(Expression.Convert(component, type), found!);
        return new(
            Expression.Lambda<Func<Component, Vector4>>(Expression.Invoke(read, member), component).Compile(),
            Expression.Lambda<Action<Component, Vector4>>(Expression.Assign(member, Expression.Invoke(write, numbers)), component, numbers).Compile());
    }

    static (LambdaExpression Read, LambdaExpression Write)? ConversionFor(Type type) =>
        type == typeof(float) ? Pair(static value => new(value, 0, 0, 0), static numbers => numbers.X)
        : type == typeof(int) ? Pair(static value => new(value, 0, 0, 0), static numbers => (int)MathF.Round(numbers.X))
        : type == typeof(bool) ? Pair(static value => new(value ? 1 : 0, 0, 0, 0), static numbers => numbers.X > 0.5f)
        : type == typeof(Vector2) ? Pair(static value => new(value, 0, 0), static numbers => new Vector2(numbers.X, numbers.Y))
        : type == typeof(Vector3) ? Pair(static value => new(value, 0), static numbers => new Vector3(numbers.X, numbers.Y, numbers.Z))
        : type == typeof(Color) ? Pair(static value => new(value.R, value.G, value.B, value.A), static numbers => new Color(numbers.X, numbers.Y, numbers.Z, numbers.W))
        : null;

    static (LambdaExpression, LambdaExpression) Pair<T>(Expression<Func<T, Vector4>> read, Expression<Func<Vector4, T>> write) => (read, write);
}
