/*
 * Finds finished files by bundle and name, and paints the shared textures of houses and plants the
 * first time a vista asks for them. Picture keeps the results under the values that shape them, so
 * vistas that agree in these share one texture.
 */
using System.Collections.Concurrent;
using Vantor.ContentArt.Places;

namespace Vantor.ContentArt;

/// <summary>Has the models of people and the pictures that everything is painted with.</summary>
/// <param name="made">Finished files, by bundle and name.</param>
sealed class PropStore(IEnumerable<(string Bundle, string File, string Path)> made)
{
    readonly Dictionary<string, string> files = made.ToDictionary(static file => $"{file.Bundle}/{file.File}", static file => file.Path);
    /// <summary>
    /// GetOrAdd may run its factory twice when threads race; the Lazy around the painting lets it
    /// happen once. The null for an unknown name is kept as well.
    /// </summary>
    readonly ConcurrentDictionary<(string, TownColors, bool IsAutumn, bool IsWinter), Lazy<ModelTexture?>> pictures = new();

    public ModelTextures Textures { get; } = new();

    public string File(string name) => files.GetValueOrDefault(name) ?? throw new ContentError($"There is no {name} for a painting");

    /// <summary>What houses and plants look like in a landscape.</summary>
    public ModelTexture? Picture(string name, Vista vista)
    {
        // Part of the key as yes or no: Snow at 0.2 and at 1 give the same picture.
        var isWinter = vista.Hour.Snow > 0;
        return pictures.GetOrAdd((name, vista.Houses, vista.IsAutumn, isWinter), _ => new(() => name switch
        {
            "Town.tile.png" => Snowy(new TownPainter(vista.Houses).Paint(),
                static row => row < Stuff.Tiles.Place().Rows ? (0.92f, 0.80f) : (0.06f, 0)),
            "Plants.png" => Snowy(PlantPainter.Paint(vista.IsAutumn), static _ => (0.62f, 0.08f)),
            "Paper.png" => ModelTexture.Of(GlowPainter.PaintPaper()),
            _ => null,
        })).Value;

        ModelTexture Snowy(byte[] picture, Func<int, (float, float)> cover) =>
            ModelTexture.Of(isWinter ? Frost.Cover(picture, cover) : picture);
    }
}
