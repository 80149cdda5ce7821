namespace Vantor.ContentArt.Effects;

/// <param name="Paint">The dab at a place of a field from -1 to 1, y upwards, of one of the variants.</param>
/// <param name="Size">Pixels of its height.</param>
sealed record Picture(string Name, Func<float, float, int, Dab> Paint, int Size)
{
    /// <summary>How many variants stand side by side on the texture.</summary>
    public int Variants { get; init; } = 1;

    /// <summary>The picture's width, in heights.</summary>
    public int Length { get; init; } = 1;

    /// <summary>How it vanishes: 0 pales as a whole, 1 begins at its thinnest places.</summary>
    public float Dissolves { get; init; }

    /// <summary>The share of hot colour that covers nothing but shines through whatever lies before it.</summary>
    public float Shines { get; init; } = 1;

    /// <summary>The shader of the material that covers what lies behind it.</summary>
    public string Shader { get; init; } = "Ink";
}
