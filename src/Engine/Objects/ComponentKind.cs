/*
 * Looks up by reflection how to construct a component class and which callbacks it overrides, and
 * caches that per type, so that adding or copying components repeats only the constructor call.
 */
using System.Collections.Concurrent;
using System.Reflection;

namespace Vantor.Engine;

/// <summary>What the engine must know of a component class, found out once: how to make one and which steps it has.</summary>
sealed class ComponentKind
{
    static readonly ConcurrentDictionary<Type, ComponentKind> kinds = new();

    readonly ConstructorInvoker constructor;

    ComponentKind(Type type)
    {
        // Only a public constructor is found. A throw caches nothing, so the next request for the
        // type fails again.
        if (type.IsAbstract || type.GetConstructor(Type.EmptyTypes) is not { } found)
            throw new ArgumentException($"{type.Name} cannot be added to an object: it needs a constructor without arguments");
        constructor = ConstructorInvoker.Create(found);
        HasFirstRun = Overrides("FirstRun");
        HasStep = Overrides("Step");
        HasAnimate = Overrides("Animate");
        HasLateStep = Overrides("LateStep");
        HasOverlay = Overrides("DrawOverlay");
        HearsApplication = Overrides("FocusChanged") || Overrides("Quitting");

        // The lookup yields the most derived version, so an override inherited from a class in
        // between counts too. Renaming a callback in Component without its string here makes the
        // lookup null and throws.
        bool Overrides(string name) =>
            type.GetMethod(name, BindingFlags.Instance | BindingFlags.NonPublic)!.DeclaringType != typeof(Component);
    }

    public bool HasFirstRun { get; }
    public bool HasStep { get; }
    public bool HasAnimate { get; }
    public bool HasLateStep { get; }
    public bool HasOverlay { get; }
    public bool HearsApplication { get; }

    public static ComponentKind Of(Type type) => kinds.GetOrAdd(type, static type => new(type));

    public Component Make() => (Component)constructor.Invoke()!;
}
