using System.Diagnostics.CodeAnalysis;

namespace Vantor.Engine;

/// <summary>Something that can be destroyed while others still refer to it.</summary>
public interface IMortal
{
    bool IsDestroyed { get; }
}

/// <summary>
/// The two questions to ask of a stored reference. Operations on a destroyed object or component are harmless, so
/// most callers need neither.
/// </summary>
public static class Existence
{
    /// <summary>
    /// Whether a reference leads to something that still lives: false for a missing one and for one whose object or component was destroyed.
    /// </summary>
    public static bool Exists([NotNullWhen(true)] this IMortal? reference) => reference is { IsDestroyed: false };

    /// <summary>The reference itself while it exists, else null: what static accessors answer with.</summary>
    public static T? OrNull<T>(this T? reference) where T : class, IMortal => reference.Exists() ? reference : null;
}
