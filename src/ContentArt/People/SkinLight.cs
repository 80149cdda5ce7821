using Vantor.ContentArt.Modelling;

namespace Vantor.ContentArt.People;

/// <summary>
/// The shade on bodies. Light enters skin, so its hollows are warm and never black; deep folds of cloth still see the sky, and are a little blue.
/// </summary>
static class SkinLight
{
    /// <summary>The opacity of bare skin, by which the shader knows it. It gleams the least of all that gleams.</summary>
    public const float Opacity = 0.96f;

    /// <summary>Metres of the rays that tell how much of the sky a place sees.</summary>
    const float Reach = 0.22f;

    /// <param name="obstacles">The triangles that throw shade, if not those of the body alone.</param>
    /// <param name="whole">The whole body, if this is only its visible part.</param>
    public static MeshSketch Shade(this MeshSketch body, RayTree? obstacles = null, RayTree? whole = null)
    {
        var lit = new Engine.Color[body.Corners.Length];
        for (var i = 0; i < lit.Length; i++) lit[i] = body.Corners[i].Color;
        var own = new Lazy<RayTree>(() => whole ?? new(body));
        body.Occlude(Reach, obstacles: obstacles ?? own.Value);
        ShadeFromAbove(body, lit, own);
        for (var i = 0; i < lit.Length; i++)
        {
            ref var color = ref body.Corners[i].Color;
            var bare = lit[i];
            var shade = 1 - color.G / Math.Max(bare.G, 0.01f);
            var (red, green, blue) = MathF.Abs(bare.A - Opacity) < 0.01f ? (0.40f, 0.50f, 0.53f) : (0.85f, 0.74f, 0.52f);
            color = new(bare.R * (1 - red * shade), bare.G * (1 - green * shade), bare.B * (1 - blue * shade), bare.A);
        }
        return body;
    }

    /// <summary>The light on cloth at a depth in its folds, from 0 to 1.</summary>
    public static Engine.Color InFold(float depth) => new(1.05f - 0.44f * depth, 1.05f - 0.38f * depth, 1.05f - 0.26f * depth);

    /// <summary>
    /// Lets cloth see the sky from some metres over it, so that nothing nearer darkens it. Otherwise a collar's shade would run over half a chest,
    /// and a sleeve's silk be black.
    /// </summary>
    public static MeshSketch LitFrom(this MeshSketch cloth, float metres)
    {
        foreach (ref var corner in cloth.Corners) corner.LightCoord.X = metres;         // bodies have no light map
        return cloth;
    }

    static void ShadeFromAbove(MeshSketch body, Engine.Color[] lit, Lazy<RayTree> sky)
    {
        const float strength = 0.6f;
        const int rays = 48;
        var raised = new HashSet<(Vector3 Start, Vector3 Normal)>();
        foreach (ref var corner in body.Corners)
            if (corner.LightCoord.X > 0) raised.Add((Start(corner), corner.Normal));
        if (raised.Count == 0) return;

        var open = raised.AsParallel().Select(place => (place, Share: sky.Value.OpenShare(place.Start, place.Normal, Reach, rays)))
            .ToDictionary(static seen => seen.place, static seen => seen.Share);
        for (var i = 0; i < lit.Length; i++)
        {
            ref var corner = ref body.Corners[i];
            if (corner.LightCoord.X > 0)
            {
                var (color, light) = (lit[i], 1 - strength * (1 - open[(Start(corner), corner.Normal)]));
                corner.Color = new(color.R * light, color.G * light, color.B * light, color.A);
            }
            corner.LightCoord = default;
        }

        static Vector3 Start(in Corner corner) => corner.Position + corner.Normal * corner.LightCoord.X;
    }
}
