using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Effects;

/// <summary>
/// Water thrown up around a body one metre thick that breaks out of it. A corner's height is in its red, from the ground to the torn edge.
/// </summary>
static class GreatSpout
{
    const int Around = 72, Steps = 10;

    static readonly Surface spray = new("Spray") { Shader = "Spray", IsTwoSided = true, IsSeeThrough = true };

    /// <summary>The sheets of water, each lower than the one inside it and leaning farther out.</summary>
    public static MeshSketch Make() => MeshSketch.Of([Sheet(0.50f, 1.9f, 0.45f, 0), Sheet(0.62f, 1.45f, 0.8f, 2), Sheet(0.74f, 1.1f, 0.95f, 4)])
        .Smooth(100).Cover(spray);

    /// <param name="from">Metres from the middle to the sheet's root.</param>
    /// <param name="high">Metres of height; some lobes are half as high again.</param>
    /// <param name="out">Metres by which the upper edge leans out.</param>
    /// <param name="turn">A number that makes the lobes of each sheet differ.</param>
    static MeshSketch Sheet(float from, float high, float @out, float turn)
    {
        var sheet = new MeshSketch();
        for (var i = 0; i < Around; i++)
            for (var step = 0; step < Steps; step++) sheet.Quad(At(i, step), At(i + 1, step), At(i + 1, step + 1), At(i, step + 1));
        return sheet;

        Corner At(int i, int step)
        {
            var (along, angle) = ((float)step / Steps, i * MathF.Tau / Around);
            var lobe = 1 + 0.20f * MathF.Sin(3 * angle + turn) + 0.16f * MathF.Sin(7 * angle + 2.3f * turn) + 0.06f * MathF.Sin(13 * angle + turn);
            var up = high * lobe * MathF.Sin(along * 1.7f);                                        // the upper edge begins to fall
            var away = from + @out * (0.2f * along + 0.8f * along * along * along) * (1.5f - 0.5f * lobe)
                + 0.05f * MathF.Sin(11 * angle + turn) * along;
            var (sin, cos) = MathF.SinCos(angle);
            return new(new(sin * away, up - 0.05f, cos * away))
            {
                TexCoord = new((float)i / Around, turn + along * (high + @out)),
                Color = new(along, 0, 0),
            };
        }
    }
}
