/*
 * Makes a floor strip of dark slabs, brass lines and moons as thin flat pieces stacked by height.
 * Phases lays them through Laid and Disc, whose layer number sets the height, so that a higher
 * layer hides what it covers. Both end in Flat, which makes all pieces take light as one level
 * floor.
 */
using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>
/// Figures let into floors: cut pieces within lines of brass, on dark stones.
/// </summary>
static class Inlay
{
    /// <summary>Metres from the ground to the lowest figures, and from there to each that covers others.</summary>
    const float Floor = 0.026f, Layer = 0.005f;

    /// <summary>
    /// Half the breadth of a brass line, which is thus 44 mm wide.
    /// </summary>
    const float Line = 0.022f;

    static readonly Color brass = new(0.80f, 0.62f, 0.34f);

    /// <summary>A row of moons along z, from the new to the full one.</summary>
    public static MeshSketch Phases(float length, float width)
    {
        const int Moons = 6;
        Color pearl = new(0.62f, 0.58f, 0.70f), night = new(0.15f, 0.13f, 0.20f);
        var (way, half) = (new MeshSketch(), width / 2);
        var slabs = (int)(length / 1.1f);
        for (var slab = 0; slab < slabs; slab++)
        {
            // slab * 7 % 5 runs 0, 2, 4, 1, 3, so neighbours differ in shade and the pattern
            // repeats after five slabs. The 0.03 leaves a joint before each.
            var (near, far, shade) = (length * slab / slabs + 0.03f, length * (slab + 1) / slabs, 0.72f + 0.07f * (slab * 7 % 5));
            way.Add(Laid([new(-half, far), new(half, far), new(half, near), new(-half, near)], -2, night * new Color(shade, shade, shade)));
        }
        foreach (var x in new[] { -half, -half + 0.34f, half - 0.34f, half })
            way.Add(Laid([new(x - Line, length), new(x + Line, length), new(x + Line, 0), new(x - Line, 0)], 1, brass));
        for (var moon = 0; moon < Moons; moon++)
        {
            // A dark disc one layer higher slides along x and uncovers the pale one: by 0.3 of its
            // radius at the first moon, by 1.74 at the fifth. The sixth has none and is full.
            var (size, z) = (0.27f * width, length * (moon + 0.5f) / Moons);
            way.Add(Disc(size, Color.Lerp(pearl, brass, 0.2f), sides: 20, layer: 2).Move(0, 0, z));
            if (moon < Moons - 1) way.Add(Disc(size * 1.04f, night * new Color(0.9f, 0.9f, 0.9f), sides: 20, layer: 3)
                .Move(size * (0.3f + 0.36f * moon), 0, z));
        }
        return way;
    }

    static MeshSketch Disc(float radius, Color color, int sides, int layer) =>
        Flat(MeshSketch.Cap(MeshSketch.Ring(new(0, Floor + layer * Layer, 0), radius, radius, sides)).Of(Stuff.Plain, color));

    /// <summary>
    /// Takes four corners as x and z, counter-clockwise seen from above.
    /// </summary>
    static MeshSketch Laid(Vector2[] corners, int layer, Color color)
    {
        var height = Floor + layer * Layer;
        Vector3 At(int corner) => new(corners[corner].X, height, corners[corner].Y);
        return Flat(new MeshSketch().Quad(At(0), At(1), At(2), At(3)).Of(Stuff.Plain, color));
    }

    /// <summary>
    /// Changes the normals in place and returns the same sketch.
    /// </summary>
    static MeshSketch Flat(MeshSketch sketch)
    {
        foreach (ref var corner in sketch.Corners) corner.Normal = Vector3.UnitY;
        return sketch;
    }
}
