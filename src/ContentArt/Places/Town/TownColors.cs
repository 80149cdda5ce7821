using SkiaSharp;

namespace Vantor.ContentArt.Places;

/// <summary>The colours of a people's houses.</summary>
/// <param name="Tile">The colour of the roofs.</param>
/// <param name="Paper">The colour behind the lattice of windows, where lamps may burn.</param>
sealed record TownColors(
    SKColor Tile, SKColor LightTile, SKColor Plaster, SKColor Stone, SKColor Timber, SKColor Lacquer, SKColor Paper)
{
    public static readonly TownColors Valley = new(
        0xFF4C5A60, 0xFF7F8E90, 0xFFF6EFE2, 0xFF9A968A, 0xFF5B4030, 0xFF8E3A28, 0xFFF4EAD2);

    /// <summary>The colours of Cinderhold: green tiles, red stone and dark wood.</summary>
    public static readonly TownColors Canyon = new(
        0xFF2A5456, 0xFF6A9A90, 0xFFC6A283, 0xFF8E7063, 0xFF35241D, 0xFF7E2419, 0xFFF6CF86);

    /// <summary>The colours of Lanternfall: silvery wood, violet lacquer, and a lamp behind every window.</summary>
    public static readonly TownColors Moor = new(
        0xFF433F57, 0xFF7D7894, 0xFFB9AFB4, 0xFF7F7B88, 0xFF82736C, 0xFF5E3F78, 0xFFFFC873);
}
