using System.Reflection;

namespace Vantor.Engine;

/// <summary>The classes that layouts can name: those of the engine and of the game.</summary>
sealed class LayoutClasses(IEnumerable<Assembly> assemblies)
{
    readonly Lazy<ILookup<string, Type>> types = new(() => assemblies.Prepend(typeof(LayoutClasses).Assembly).Distinct()
        .SelectMany(static assembly => assembly.GetTypes())
        .Where(static type => !type.IsAbstract && (type.IsSubclassOf(typeof(Component)) || LayoutMember.IsDataType(type)))
        .ToLookup(static type => type.Name));

    public IEnumerable<string> Names => types.Value.Select(static type => type.Key);

    /// <param name="kind">What the class must be or derive from.</param>
    public Type? Find(string name, Type kind) => types.Value[name].FirstOrDefault(kind.IsAssignableFrom);
}
