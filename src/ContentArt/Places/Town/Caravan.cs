/*
 * Builds the meshes of a traders' halt: a striped roof with goods, and a banner that also hangs on
 * a standard. Awning and Banner each lay their cloth as a grid of quads through a local function
 * At, which alone decides the shape. Fringes and points take their corners from the same function,
 * so they stay joined to the cloth. Standard only puts a pole and a tip to a Banner of fixed size.
 */
using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>Things that traders put up where they stop for some days, to be seen from afar.</summary>
static class Caravan
{
    static readonly Color canvas = new(0.95f, 0.88f, 0.74f), gold = new(1, 0.78f, 0.36f), pale = new(1.05f, 0.95f, 0.84f);

    /// <summary>A roof of striped cloth on poles, eight metres wide, with goods below it. It opens towards +z.</summary>
    public static MeshSketch Awning(Color cloth)
    {
        const int Strips = 8, Rows = 4;
        const float Wide = 8, Deep = 5;
        var awning = new MeshSketch();
        for (var strip = 0; strip < Strips; strip++)
        {
            var color = strip % 2 == 0 ? cloth : canvas;
            for (var row = 0; row < Rows; row++)
                awning.Add(new MeshSketch().Quad(At(strip, row + 1), At(strip + 1, row + 1), At(strip + 1, row), At(strip, row))
                    .Of(Stuff.Cloth, color).Line());
            // Row Rows is the front edge at +z, from which each strip hangs a tooth of 0.75 m in
            // its own colour.
            var (a, b) = (At(strip, Rows), At(strip + 1, Rows));
            awning.Add(new MeshSketch().Triangle(new(a), new((a + b) / 2 - new Vector3(0, 0.75f, 0)), new(b)).Flat()
                .Of(Stuff.Cloth, color).Line());
        }
        // Places in halves of the roof, and a height close to what At gives there, where the cloth
        // doesn't sag: 2.75 at the front corners, 4.25 at the middle of the back. The poles stand
        // out about half a metre above it, so these heights must follow any change in At.
        foreach (var (x, z, high) in new[] { (-1f, 1f, 2.7f), (0, 1, 3.1f), (1, 1, 2.7f), (-1, -1, 3.5f), (0, -1, 4.3f), (1, -1, 3.5f) })
            awning.Add(MeshSketch.Tube([new(x * Wide / 2, -0.5f, z * Deep / 2), new(x * Wide / 2, high + 0.5f, z * Deep / 2)], 0.07f, 4)
                .Of(Stuff.Wood));
        for (var bale = 0; bale < 7; bale++)
        {
            // Multiples of 0.618 without their whole part scatter the sizes between 0.55 and 0.95;
            // bale 2 gets 0.64.
            var size = 0.55f + 0.4f * (bale * 0.618f % 1);
            awning.Add(MeshSketch.Box(1.5f * size, size, size, 0.12f).Turn(Vector3.UnitY, bale * 47)
                .Move(bale * 1.05f - 3.2f, 0.45f * size, -1.2f + 0.8f * (bale % 2))
                .Of(Stuff.Cloth, bale % 3 == 0 ? cloth : bale % 3 == 1 ? gold : canvas));
        }
        return awning;

        Vector3 At(int strip, int row)
        {
            var (x, z) = (strip / (float)Strips * 2 - 1, row / (float)Rows * 2 - 1);
            // The cloth is held at x = -1, 0 and 1, and hangs lowest halfway between. The even
            // number of strips puts a seam on the middle poles.
            var sag = 0.5f * MathF.Abs(MathF.Sin(x * MathF.PI)) + 0.25f * (1 - z * z);
            return new(x * Wide / 2, 3.5f - 0.55f * z - (0.6f - 0.2f * z) * MathF.Abs(x) + 0.2f - sag, z * Deep / 2);
        }
    }

    /// <summary>A long cloth with a sun on it, and the beam from which it hangs at 0. Its front is +z.</summary>
    public static MeshSketch Banner(float wide, float long_, Color cloth)
    {
        // Sizes are shares of the width, and the point adds half a width to the length: the
        // standard's banner of 1.3 by 4.2, hung at 6.9, ends 2.05 above the ground.
        const int Rows = 7;
        var banner = new MeshSketch();
        for (var row = 0; row < Rows; row++)
        {
            var isHem = row is 0 or Rows - 1;
            banner.Add(new MeshSketch().Quad(At(-1, row + 1), At(1, row + 1), At(1, row), At(-1, row)).Smooth(90)
                .Of(Stuff.Cloth, isHem ? gold : cloth).Line());
        }
        var (left, right) = (At(-1, Rows), At(1, Rows));
        // The sun is turned to face +z and lies 0.16 widths in front, more than the 0.12 that the
        // cloth can swing, so no wave cuts through it.
        return banner.Add(new MeshSketch().Triangle(new(left), new((left + right) / 2 - new Vector3(0, 0.5f * wide, 0)), new(right)).Flat()
                .Of(Stuff.Cloth, cloth).Line())
            .Add(MeshSketch.Lathe([new(0.32f * wide, 0), new(0, 0.02f)], 12).Turn(Vector3.UnitX, 90)
                .Move(0, -0.36f * long_, 0.16f * wide).Of(Stuff.Plain, gold))
            .Add(MeshSketch.Tube([new(-0.62f * wide, 0.06f, 0), new(0.62f * wide, 0.06f, 0)], 0.05f * wide, 5).Of(Stuff.Wood));

        Vector3 At(int edge, int row)
        {
            var down = row / (float)Rows;
            // The swing grows with the way down, so the top stays straight at the beam. The edges
            // are out of step, which twists the cloth.
            return new(edge * 0.5f * wide, -down * long_, 0.12f * wide * MathF.Sin(down * 6 + 0.5f * edge) * down);
        }
    }

    /// <summary>A <see cref="Banner"/> on a pole as high as three men.</summary>
    public static MeshSketch Standard(Color cloth) => MeshSketch.Tube([new(0, -0.6f, 0), new(0, 7.4f, 0)], 0.08f, 5).Of(Stuff.Wood, pale)
        .Add(Banner(1.3f, 4.2f, cloth).Move(0, 6.9f, 0.26f))
        .Add(MeshSketch.Lathe([new(0.10f, 7.3f), new(0.17f, 7.5f), new(0, 7.95f)], 6).Of(Stuff.Plain, gold));
}
