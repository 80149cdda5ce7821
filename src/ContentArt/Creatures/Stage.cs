using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Creatures;

/// <summary>Whom people fight stands in a light of his own.</summary>
static class Stage
{
    const string Shader = "Monster";

    /// <summary>Whether it takes the light of the world; what shines by itself does not.</summary>
    public static bool IsLit(this Surface surface) => surface is { IsSeeThrough: false, Shader: "Lit" or Shader };

    /// <param name="fire">What shines along his outline.</param>
    public static Surface OnMonster(this Surface surface, Color fire) => surface with { Shader = Shader, Color = fire.WithAlpha(1) };
}
