/*
 * Builds the stone by turning a profile around the y axis, bending it out of round, and then
 * laying texture and colour by the bent positions. Its flat top lies at y = 0, where the
 * characters' feet are.
 */
using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Title;

/// <summary>A flat stone in shallow water for the title's characters.</summary>
static class RiverStone
{
    static readonly Surface surface = new("River stone") { Texture = "z001/Rock.tile.png" };

    /// <summary>
    /// Wet turns to dry between y = -1/7 and 0, so at -0.07 the two are about even. Moss covers at
    /// most 0.7 of either.
    /// </summary>
    static readonly Color wet = new(0.34f, 0.40f, 0.46f), dry = new(0.64f, 0.69f, 0.74f), moss = new(0.36f, 0.50f, 0.34f);

    public static MeshSketch Make()
    {
        var noise = new Noise(31);
        // The last radius is 0.01, as a point on the axis itself would have no direction to
        // normalize below.
        Vector2[] profile = [new(1.30f, -0.45f), new(1.40f, -0.22f), new(1.36f, -0.10f), new(1.22f, -0.03f), new(1, 0), new(0.6f, 0), new(0.01f, 0)];
        return MeshSketch.Lathe(profile, 44)
            .Bend(point =>
            {
                // rim is 0 on the top and reaches 1 from y = -0.05 down, so the fine roughness
                // stays off the flat part.
                var (way, rim) = ((point with { Y = 0 }).Normalized(), Math.Clamp(-point.Y * 20, 0, 1));
                var broad = 1 + 0.22f * noise.Cloud(way.X * 1.1f + 3, way.Z * 1.1f, 3)
                    + 0.05f * rim * noise.Cloud(way.X * 7, way.Z * 7 + point.Y * 9, 2);
                return new(point.X * broad, point.Y, point.Z * broad * 0.86f);
            })
            .Smooth(48)
            .Texture(static corner => new((corner.Position.X + 0.3f * corner.Position.Z) / 1.7f,
                (corner.Position.Z - 1.4f * corner.Position.Y) / 1.7f))
            .Paint(corner => Color.Lerp(Color.Lerp(wet, dry, Math.Clamp(1 + corner.Position.Y * 7, 0, 1)), moss,
                Math.Clamp(3 * noise.Cloud(corner.Position.X * 1.4f, corner.Position.Z * 1.4f + 9, 3) - 0.2f, 0, 0.7f)))
            .Cover(surface);
    }
}
