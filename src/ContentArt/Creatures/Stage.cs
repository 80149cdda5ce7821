using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Creatures;

/// <summary>Surfaces of monsters: lit by a shader of their own, with a shine along the outline.</summary>
static class Stage
{
    const string Shader = "Monster";

    /// <summary>Whether a surface takes the light of the world; what shines by itself does not.</summary>
    public static bool IsLit(this Surface surface) => surface is { IsSeeThrough: false, Shader: "Lit" or Shader };

    /// <param name="fire">The colour that shines along the outline.</param>
    public static Surface OnMonster(this Surface surface, Color fire) => surface with { Shader = Shader, Color = fire.WithAlpha(1) };
}
