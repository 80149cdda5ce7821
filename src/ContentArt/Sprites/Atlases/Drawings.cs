using System.Reflection;

namespace Vantor.ContentArt;

/// <summary>Every drawing that a sprite can name. One file for each family.</summary>
static partial class Drawings
{
    /// <summary>Each public method here is a drawing.</summary>
    static readonly Dictionary<string, Action<Sketch, SpriteRow>> All = typeof(Drawings)
        .GetMethods(BindingFlags.Static | BindingFlags.Public)
        .Where(method => method.ReturnType == typeof(void))
        .ToDictionary(method => method.Name, method => method.CreateDelegate<Action<Sketch, SpriteRow>>());

    internal static Action<Sketch, SpriteRow> Find(SpriteRow row) => All.TryGetValue(row.Drawing, out var drawing)
        ? drawing
        : throw new ContentError($"{row.Source}: there is no drawing {row.Drawing} for the sprite {row.Name}");
}
