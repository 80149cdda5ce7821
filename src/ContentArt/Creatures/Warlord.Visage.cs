using Vantor.ContentArt.Modelling;
using Vantor.ContentArt.People;
using Vantor.Engine;
using static Vantor.ContentArt.People.Dye;

namespace Vantor.ContentArt.Creatures;

/// <summary>The one face that was beautiful, and a helmet with a neck guard like a fan.</summary>
sealed partial class Warlord
{
    Vector3 Chin => character.Head.Chin;

    static readonly Color ink = Dyes.Hex("1C1418"), ivory = Dyes.Hex("FFF6E0");

    /// <summary>A lady's mask, smooth and narrow at the chin, on which somebody has drawn a war.</summary>
    (MeshSketch Mask, MeshSketch Gaze) Porcelain()
    {
        var white = Dyes.Hex("F6EEF4");
        var clay = new Clay(character.Figure.Rig) { Flow = 0.030f }
            .Add("Head", white, Chin + new Vector3(0, 0.128f, 0.008f), 0.088f, Chin + new Vector3(0, 0.080f, 0.026f), 0.074f)
            .Add("Head", white, Chin + new Vector3(0, 0.050f, 0.038f), 0.057f, Chin + new Vector3(0, -0.004f, 0.054f), 0.038f)
            .Add("Head", white, Chin + new Vector3(0, 0.120f, 0.094f), 0.006f, Chin + new Vector3(0, 0.074f, 0.106f), 0.010f, flow: 0.014f);
        var mask = clay.Skin(3000);
        mask.Paint(static corner => corner.Color.WithAlpha(0.45f));
        mask.Add(Paint());
        // The eyes burn in dark hollows.
        mask.Add(Almond(0.040f, 0.0260f, 0.010f).Paint(ink));
        var head = character.Figure.Rig["Head"];
        return (mask.Texture(static _ => plain).Bind(head), Almond(0.033f, 0.0125f, 0.016f).Paint(Hot)
            .Add(Mouth(0.0065f, 0.007f).Paint(ember)).Bind(head));

        MeshSketch Almond(float wide, float high, float deep) =>
            MeshSketch.Sphere(1, 12, 6).Scale(wide, high, deep).Turn(Vector3.UnitZ, 26).Turn(Vector3.UnitY, 24).Move(On(0.042f, 0.104f))
                .Double();

        // Brows like two strokes of a sword, black tears, and a mouth in which something burns.
        MeshSketch Paint() => Stroke(0.0110f, (0.010f, 0.118f), (0.040f, 0.142f), (0.068f, 0.162f))
            .Add(Stroke(0.0090f, (0.040f, 0.092f), (0.044f, 0.058f), (0.036f, 0.012f)))
            .Double().Add(Mouth(0.0105f, 0)).Paint(ink);

        MeshSketch Mouth(float thick, float lift) => Stroke(thick, (0, 0.030f), (0.022f, 0.027f), (0.042f, 0.012f)).Double()
            .Move(0, 0, lift);

        MeshSketch Stroke(float thick, params (float X, float Y)[] way) =>
            MeshSketch.Tube(Tailor.Curve([.. way.Select(point => On(point.X, point.Y))], 2), share => new(thick * (1.02f - 0.85f * share * share)), 6).Smooth(70);

        Vector3 On(float x, float y) => clay.Above(Chin + new Vector3(x, y, 0.020f), Vector3.UnitZ, 0);
    }

    /// <summary>A ribbed bowl, a brim over the brows, and plates that spread behind the neck.</summary>
    MeshSketch Helmet()
    {
        Vector3[] Arc(float height, float wide, float deep, float reach, float ahead = 0) => [.. Enumerable.Range(-8, 17).Select(step =>
        {
            var (sin, cos) = MathF.SinCos(step / 8f * reach * MathF.PI / 180);
            var rib = step % 2 == 0 ? 1 : 0.96f;
            return Chin + new Vector3(sin * wide * rib, height, ahead - cos * deep * rib);
        })];
        var helmet = Plate(look.Metal, 0.007f, Arc(0.165f, 0.116f, 0.124f, 180, -0.008f), Arc(0.215f, 0.112f, 0.120f, 180, -0.010f), Arc(0.265f, 0.084f, 0.090f, 180, -0.014f), Arc(0.295f, 0.040f, 0.042f, 180, -0.018f), Arc(0.305f, 0.004f, 0.004f, 180, -0.018f));
        foreach (var row in new[] { 0, 1, 2 })
            helmet.Add(Plate(look.Metal, 0.006f, Arc(0.108f - 0.042f * row, 0.172f + 0.030f * row, 0.158f + 0.030f * row, 112 - 8 * row), Arc(0.170f - 0.042f * row, 0.118f + 0.030f * row, 0.122f + 0.028f * row, 112 - 8 * row)));
        Vector3[] Brim(float height, float wide, float deep) => [.. Enumerable.Range(-4, 9).Select(step =>
        {
            var (sin, cos) = MathF.SinCos(step * 0.30f);
            return Chin + new Vector3(sin * wide, height + 0.024f * MathF.Abs(sin), cos * deep - 0.008f);
        })];
        return helmet.Add(Plate(look.Metal, 0.006f, Brim(0.160f, 0.128f, 0.146f), Brim(0.192f, 0.112f, 0.118f))).Bind(character.Figure.Rig["Head"]);
    }
}
