using Vantor.ContentArt.Modelling;

namespace Vantor.ContentArt.People;

/// <summary>How bodies are shaded: light enters skin, so that its hollows are warm and never black.</summary>
static class SkinLight
{
    /// <summary>The opacity of bare skin. It gleams the least of all that gleams, and is known by that, also to the window.</summary>
    public const float Opacity = 0.96f;

    /// <summary>Metres that the rays reach which tell how much of the sky a place sees.</summary>
    const float Reach = 0.22f;

    /// <param name="others">What throws shade without getting any.</param>
    public static MeshSketch Shade(this MeshSketch body, MeshSketch? others = null)
    {
        var lit = body.Corners.ToArray();
        body.Occlude(Reach, others: others);
        for (var i = 0; i < lit.Length; i++)
        {
            ref var color = ref body.Corners[i].Color;
            var bare = lit[i].Color;
            if (MathF.Abs(bare.A - Opacity) > 0.01f) continue;
            var shade = 1 - color.G / Math.Max(bare.G, 0.01f);
            color = new(bare.R * (1 - 0.38f * shade), bare.G * (1 - 0.60f * shade), bare.B * (1 - 0.66f * shade), bare.A);
        }
        return body;
    }
}
