using Vantor.ContentArt.Modelling;

namespace Vantor.ContentArt.Places;

/// <summary>The fields of the one picture that all plants are painted with.</summary>
enum Leaf
{
    Pine, Fir, Grove, Blossom, Foliage, Willow, Bamboo, Grass, Reed, Lotus, Bark, Flowers, Clover, Stalk,
}

/// <summary>The places of the fields in the picture.</summary>
static class LeafFields
{
    public const int PictureSize = 2048, Cell = 512;

    /// <summary>The rows of cells in which grass and reeds lie, and in which bark does.</summary>
    public const int GrassRow = 2, BarkRow = 3;

    public static readonly Surface Surface =
        new("Plants") { Shader = "Foliage", Texture = "Plants.png", HasHoles = true, IsTwoSided = true };

    /// <summary>The column, row, width and height of a field, in cells.</summary>
    public static (int Column, int Row, int Wide, int High) Place(this Leaf leaf) => leaf switch
    {
        Leaf.Pine => (0, 0, 2, 1),
        Leaf.Fir => (0, 1, 1, 1),
        Leaf.Grove => (1, 1, 1, 1),
        Leaf.Blossom => (2, 0, 1, 1),
        Leaf.Foliage => (3, 0, 1, 1),
        Leaf.Willow => (2, 1, 1, 2),
        Leaf.Bamboo => (3, 1, 1, 1),
        Leaf.Grass => (3, 2, 1, 1),
        Leaf.Reed => (0, 2, 1, 1),
        Leaf.Lotus => (1, 2, 1, 1),
        Leaf.Bark => (0, 3, 1, 1),
        Leaf.Flowers => (1, 3, 1, 1),
        Leaf.Clover => (2, 3, 1, 1),
        Leaf.Stalk => (3, 3, 1, 1),
        _ => throw new ArgumentOutOfRangeException(nameof(leaf)),
    };

    /// <summary>Lays a sketch's texture places, 0 to 1, into a field.</summary>
    public static MeshSketch Wear(this MeshSketch sketch, Leaf leaf)
    {
        const float Margin = 8;
        var (column, row, wide, high) = leaf.Place();
        return sketch.Cover(Surface).Texture(corner => new Vector2(
            column * Cell + Margin + Math.Clamp(corner.TexCoord.X, 0, 1) * (wide * Cell - 2 * Margin),
            row * Cell + Margin + Math.Clamp(corner.TexCoord.Y, 0, 1) * (high * Cell - 2 * Margin)) / PictureSize);
    }
}
