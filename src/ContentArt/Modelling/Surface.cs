using Vantor.Engine;

namespace Vantor.ContentArt.Modelling;

/// <summary>The material of triangles. Equal surfaces of different models become one material in the game.</summary>
public sealed record Surface(string Name)
{
    /// <summary>The name of one of the game's shaders.</summary>
    public string Shader { get; init; } = "Lit";

    public Color Color { get; init; } = Color.White;

    /// <summary>The file name of a picture that lies beside the model in its bundle, or in the bundle given before a slash.</summary>
    public string? Texture { get; init; }

    public bool IsTwoSided { get; init; }

    /// <summary>Whether places that the texture leaves clear are left out: leaves, feathers, fringes.</summary>
    public bool HasHoles { get; init; }

    public bool IsSeeThrough { get; init; }

    public static readonly Surface Plain = new("Plain");
}
