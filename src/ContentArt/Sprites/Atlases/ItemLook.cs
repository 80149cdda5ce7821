using SkiaSharp;

namespace Vantor.ContentArt;

/// <summary>
/// The features by which items of one kind differ, drawn from an item's number: the metal grows nobler every four numbers, shape and colour change
/// with each.
/// </summary>
readonly record struct ItemLook(int Shape, int Rank, SKColor Accent, Material Metal)
{
    static readonly Material[] Metals =
    [
        Material.Iron, Material.Metal(new(0xFF9A7350)), Material.Steel, Material.Metal(new(0xFFB7B9A6)),
        Material.Brass, Material.Metal(new(0xFF7F98AE)), Material.Gold, Material.Metal(new(0xFFC9D3DA)),
    ];

    /// <summary>The dyes of items, in an order in which neighbours never look alike.</summary>
    static readonly SKColor[] Dyes =
    [
        new(0xFFB8432F), new(0xFF2F7C86), new(0xFFC08A3A), new(0xFF3A4F8C), new(0xFFB8607E), new(0xFF5AA552),
        new(0xFFCBB88A), new(0xFF74431F), new(0xFF6AA4CA), new(0xFF7E2438), new(0xFF56646E), new(0xFF8256A8),
    ];

    public static ItemLook Of(SpriteRow row)
    {
        var rank = Math.Clamp((row.Number % 100 - 1) / 4, 0, Metals.Length - 1);
        return new(row.Number % 4, rank, row.Color ?? Dyes[row.Number % Dyes.Length], Metals[rank]);
    }
}
