namespace Vantor.Engine;

/// <summary>
/// A property of a component that clips can change: a number, a flag, a vector or a colour. It is looked up once; after that,
/// reading and writing cost little more than in code.
/// </summary>
sealed record ClipMember(Func<Vector4> Get, Action<Vector4> Set)
{
    /// <summary>Finds what "Sprite.Alpha" means on an object. A base class's name will do.</summary>
    public static ClipMember? Find(SceneObject target, string value)
    {
        if (value.LastIndexOf('.') is not (> 0 and var dot)) return null;
        var (owner, name) = (value[..dot], value[(dot + 1)..]);
        foreach (var component in target.Components)
            for (var type = component.GetType(); type is not null; type = type.BaseType)
                if (type.Name == owner) return Of(component, name);
        return null;
    }

    static ClipMember? Of(Component owner, string name)
    {
        if (owner.GetType().GetProperty(name) is not { GetMethod: { } getter, SetMethod: { } setter, PropertyType: var type }) return null;
        return type == typeof(float) ? Convert<float>(static value => new(value, 0, 0, 0), static numbers => numbers.X)
            : type == typeof(int) ? Convert<int>(static value => new(value, 0, 0, 0), static numbers => (int)MathF.Round(numbers.X))
            : type == typeof(bool) ? Convert<bool>(static value => new(value ? 1 : 0, 0, 0, 0), static numbers => numbers.X > 0.5f)
            : type == typeof(Vector2) ? Convert<Vector2>(static value => new(value, 0, 0), static numbers => new(numbers.X, numbers.Y))
            : type == typeof(Vector3) ? Convert<Vector3>(static value => new(value, 0), static numbers => new(numbers.X, numbers.Y, numbers.Z))
            : type == typeof(Color) ? Convert<Color>(static value => new(value.R, value.G, value.B, value.A),
                static numbers => new(numbers.X, numbers.Y, numbers.Z, numbers.W))
            : null;

        ClipMember Convert<T>(Func<T, Vector4> read, Func<Vector4, T> write)
        {
            var (get, set) = (getter.CreateDelegate<Func<T>>(owner), setter.CreateDelegate<Action<T>>(owner));
            return new(() => read(get()), numbers => set(write(numbers)));
        }
    }
}
