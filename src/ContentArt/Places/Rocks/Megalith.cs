/*
 * Builds standing stones: Stone stacks seven-pointed rings from foot to top, lofts them into a
 * skin and colours it by height, and Gate joins three of them, each with its own seed, as two
 * posts and a lintel.
 */
using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>Stones that somebody set upright long ago.</summary>
static class Megalith
{
    static readonly Color dark = new(0.44f, 0.45f, 0.50f), light = new(0.86f, 0.85f, 0.88f), moss = new(0.50f, 0.56f, 0.44f);

    /// <summary>A tall slab, worn by the wind and mossy at its foot, sunk into the ground.</summary>
    public static MeshSketch Stone(int seed, float height)
    {
        const int Around = 7, Steps = 5;
        var noise = new Noise(seed);
        var rings = Enumerable.Range(0, Steps + 1).Select(step =>
        {
            var up = (float)step / Steps;
            // The cube keeps the taper to the upper part: halfway up about 7% of the reach is
            // gone, at the top 55%.
            var reach = height * (0.19f + 0.05f * MathF.Sin(up * 3 + seed)) * (1 - 0.55f * up * up * up);
            return Enumerable.Range(0, Around).Select(i =>
            {
                var (sin, cos) = MathF.SinCos(i * MathF.Tau / Around);
                // Noise is read along a circle, so the wear closes around the ring without a seam.
                var worn = 1 + 0.28f * noise.At(cos * 1.6f + up, sin * 1.6f + up * 2.4f);
                // Tilts the top ring alone, higher towards negative z.
                var slant = step == Steps ? 0.09f * cos * height : 0;
                // At a height of 5, y runs from -0.8 to 4.6 before the slant, so the uncapped
                // lower end stays below y = 0.
                return new Vector3(-sin * reach * worn, height * up * 1.08f - 0.8f + slant, -cos * reach * worn * 0.55f)
                    + new Vector3(0.05f * height * up * noise.At(seed, 3), 0, 0);
            }).ToArray();
        }).ToList();
        return MeshSketch.Loft(rings, startCap: false).Smooth(32)
            .Texture(static corner => new(corner.Position.X / 5 + corner.Position.Z * 0.1f, -corner.Position.Y / 9))
            .Paint(corner => Color.Lerp(Color.Lerp(moss, dark, Ease.Step(0, 1.2f, corner.Position.Y)), light,
                Ease.Step(0.2f, 1, corner.Position.Y / height) * 0.8f)).Cover(Rock.Surface);
    }

    /// <summary>Two stones that carry a third one.</summary>
    public static MeshSketch Gate(int seed, float height) =>
        Stone(seed, height).Move(-height * 0.36f, 0, 0).Add(Stone(seed + 3, height).Move(height * 0.36f, 0, 0))
            .Add(Stone(seed + 5, height * 1.15f).Turn(Vector3.UnitZ, 90).Move(height * 0.5f, height * 1.08f, 0));
}
