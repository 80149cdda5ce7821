namespace Vantor.ContentArt.Effects;

/// <param name="Paint">The dab at a place of a field from -1 to 1, y upwards, of one of the variants.</param>
/// <param name="Size">Pixels of its height.</param>
sealed record Picture(string Name, Func<float, float, int, Dab> Paint, int Size)
{
    /// <summary>How many stand side by side on the texture.</summary>
    public int Variants { get; init; } = 1;

    /// <summary>How many times as long as high it is.</summary>
    public int Length { get; init; } = 1;

    /// <summary>From 0 for what pales as a whole to 1 for what vanishes from its thinnest places.</summary>
    public float Dissolves { get; init; }

    /// <summary>The share of what is hot that covers nothing, but shines through whatever lies before it.</summary>
    public float Shines { get; init; } = 1;

    /// <summary>The look in which it covers what lies behind it.</summary>
    public string Shader { get; init; } = "Ink";
}
