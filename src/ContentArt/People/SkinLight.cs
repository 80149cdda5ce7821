using Vantor.ContentArt.Modelling;

namespace Vantor.ContentArt.People;

/// <summary>How bodies are shaded: light enters skin, so that its hollows are warm and never black. What is deep in cloth still sees the sky, and is a little blue.</summary>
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
        ShadeFromAbove(body, lit);
        for (var i = 0; i < lit.Length; i++)
        {
            ref var color = ref body.Corners[i].Color;
            var bare = lit[i].Color;
            var shade = 1 - color.G / Math.Max(bare.G, 0.01f);
            var (red, green, blue) = MathF.Abs(bare.A - Opacity) < 0.01f ? (0.40f, 0.50f, 0.53f) : (0.85f, 0.74f, 0.52f);
            color = new(bare.R * (1 - red * shade), bare.G * (1 - green * shade), bare.B * (1 - blue * shade), bare.A);
        }
        return body;
    }

    /// <summary>The light on cloth that lies so deep in a fold, up to 1.</summary>
    public static Engine.Color InFold(float depth) => new(1.05f - 0.44f * depth, 1.05f - 0.38f * depth, 1.05f - 0.26f * depth);

    /// <summary>
    /// Lets cloth see the sky from some metres over it: what lies nearer darkens nothing. A collar's shade would else run over half a chest,
    /// and a sleeve's silk be black.
    /// </summary>
    public static MeshSketch LitFrom(this MeshSketch cloth, float metres)
    {
        foreach (ref var corner in cloth.Corners) corner.LightCoord.X = metres;         // bodies have no light map
        return cloth;
    }

    static void ShadeFromAbove(MeshSketch body, Corner[] bare)
    {
        const float strength = 0.6f;
        const int rays = 48;
        var raised = bare.Where(static corner => corner.LightCoord.X > 0).Select(static corner => (Start(corner), corner.Normal))
            .Distinct().ToArray();
        if (raised.Length == 0) return;

        var sky = new RayTree(body);
        var open = raised.AsParallel().Select(place => (place, Share: sky.OpenShare(place.Item1, place.Normal, Reach, rays)))
            .ToDictionary(static seen => seen.place, static seen => seen.Share);
        for (var i = 0; i < bare.Length; i++)
        {
            ref var corner = ref body.Corners[i];
            if (corner.LightCoord.X > 0)
            {
                var (color, light) = (bare[i].Color, 1 - strength * (1 - open[(Start(corner), corner.Normal)]));
                corner.Color = new(color.R * light, color.G * light, color.B * light, color.A);
            }
            corner.LightCoord = default;
        }

        static Vector3 Start(Corner corner) => corner.Position + corner.Normal * corner.LightCoord.X;
    }
}
