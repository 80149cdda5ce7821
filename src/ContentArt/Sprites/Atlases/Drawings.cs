using System.Reflection;
using SkiaSharp;

namespace Vantor.ContentArt;

/// <summary>Every drawing that a sprite can name. One file for each family.</summary>
static partial class Drawings
{
    /// <summary>All drawings by name: each public method here is one.</summary>
    static readonly Dictionary<string, Action<Sketch, SpriteRow>> All = typeof(Drawings)
        .GetMethods(BindingFlags.Static | BindingFlags.Public)
        .Where(method => method.ReturnType == typeof(void))
        .ToDictionary(method => method.Name, method => method.CreateDelegate<Action<Sketch, SpriteRow>>());

    internal static Action<Sketch, SpriteRow> Find(SpriteRow row) => All.TryGetValue(row.Drawing, out var drawing)
        ? drawing
        : throw new ContentError($"{row.Source}: there is no drawing {row.Drawing} for the sprite {row.Name}");

    /// <summary>The field of an item: 100 by 100, whatever its size, with one soft shadow for all that is drawn on it.</summary>
    static Sketch Item(Sketch sketch)
    {
        sketch.Canvas.Scale(sketch.Width / 100, sketch.Height / 100);
        sketch.Canvas.Scale(0.93f, 0.93f, 50, 49);
        sketch.Canvas.SaveLayer(
            new SKPaint { ImageFilter = SKImageFilter.CreateDropShadow(
            0.8f, 1.8f, 1.6f, 1.6f, Palette.Ink.Faded(0.75f)) });
        return new(sketch.Canvas, 100, 100);
    }
}
