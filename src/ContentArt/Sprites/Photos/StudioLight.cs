using Vantor.ContentArt.People;

namespace Vantor.ContentArt;

/// <summary>The light for pictures of people's heads: a large warm lamp on one side, and a cool one behind them.</summary>
static class StudioLight
{
    static readonly Vector3 lamp = Vector3.Normalize(new(-0.62f, 0.55f, 0.70f)), behind = Vector3.Normalize(new(0.80f, 0.35f, -0.45f));

    /// <summary>The direction between the lamp and the viewer: surfaces that face it mirror the lamp.</summary>
    static readonly Vector3 between = Vector3.Normalize(lamp + Vector3.UnitZ);

    /// <param name="dye">The dye, whose last number tells how the surface gleams.</param>
    /// <returns>The colour; null where a lock of hair has ended.</returns>
    public static Vector3? On(Vector4 dye, Vector4 painted, Vector3 normal)
    {
        var polish = 1 - dye.W;
        if (polish is > 0.28f and < 0.45f) return HairPicture.IsThere(painted.W) ? Hair(Rgb(painted) * Rgb(dye), Rgb(painted).Y, normal) : null;
        var color = Rgb(painted) * Vector3.Lerp(Vector3.One, Rgb(dye), painted.W);               // embroidery takes no dye
        return MathF.Abs(dye.W - SkinLight.Opacity) < 0.01f ? Skin(color, normal) : Cloth(color, polish, normal);
    }

    static Vector3 Rgb(Vector4 color) => new(color.X, color.Y, color.Z);

    /// <summary>The colour of lit skin: red light comes the farthest through it, so it is warm where it turns away from the lamp.</summary>
    static Vector3 Skin(Vector3 color, Vector3 normal)
    {
        var turned = Vector3.Dot(normal, lamp);
        var lit = new Vector3(Ease.Step(-0.42f, 0.80f, turned), Ease.Step(-0.30f, 0.86f, turned), Ease.Step(-0.26f, 0.90f, turned));
        var below = 1 - 0.22f * Ease.Step(0.1f, -0.7f, normal.Y);
        var gleam = MathF.Pow(Math.Max(Vector3.Dot(normal, between), 0), 22);
        var wet = 1 + 2 * Ease.Step(0.24f, 0.42f, color.X - color.Y);                              // lips
        return color * (new Vector3(0.50f, 0.40f, 0.40f) + new Vector3(0.62f, 0.70f, 0.70f) * lit) * below
            + new Vector3(0.10f * gleam * wet * Ease.Step(0.1f, 0.5f, color.X)) + 0.6f * color * Outline(normal);
    }

    /// <summary>The colour of lit hair, on which light lies as a band across the strands.</summary>
    static Vector3 Hair(Vector3 color, float strand, Vector3 normal)
    {
        var thread = Vector3.Normalize(Vector3.UnitY * 1.0001f - normal * normal.Y) + normal * (0.9f * (strand - 0.72f));
        var across = Vector3.Dot(Vector3.Normalize(thread), between);
        var band = MathF.Pow(Math.Max(1 - across * across, 0), 16) * Ease.Step(0, 0.7f, Vector3.Dot(normal, between));
        var lit = 0.45f + 0.75f * Ease.Step(-0.3f, 0.9f, Vector3.Dot(normal, lamp));
        return color * lit * (0.4f + 0.9f * strand)
            + (new Vector3(0.10f, 0.105f, 0.12f) + 0.9f * color) * (band * Ease.Step(0.55f, 0.95f, strand))
            + (0.10f * Vector3.One + 1.5f * color) * Outline(normal);
    }

    static Vector3 Cloth(Vector3 color, float polish, Vector3 normal) =>
        color * (0.42f + 0.66f * Ease.Step(-0.5f, 0.95f, Vector3.Dot(normal, lamp))) + 0.25f * Outline(normal)
            + color * (polish * MathF.Pow(Math.Max(Vector3.Dot(normal, between), 0), 12));

    static Vector3 Outline(Vector3 normal) => new Vector3(0.55f, 0.70f, 0.95f)
        * (Ease.Step(0.45f, 0.95f, 1 - Math.Max(normal.Z, 0)) * Ease.Step(0, 0.7f, Vector3.Dot(normal, behind)));
}
