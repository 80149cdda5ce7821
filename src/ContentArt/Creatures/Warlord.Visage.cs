using Vantor.ContentArt.Modelling;
using Vantor.ContentArt.People;
using Vantor.Engine;
using static Vantor.ContentArt.People.Dye;

namespace Vantor.ContentArt.Creatures;

/// <summary>The one face that is beautiful, and a helmet with a neck guard like a fan.</summary>
sealed partial class Warlord
{
    Vector3 Chin => character.Head.Chin;

    static readonly Color ink = Dyes.Hex("1C1418"), ivory = Dyes.Hex("FFF6E0");

    /// <summary>A lady's mask, smooth and narrow at the chin.</summary>
    (MeshSketch Mask, MeshSketch Gaze) Porcelain()
    {
        var white = Dyes.Hex("F6EEF4");
        var clay = new Clay(character.Figure.Rig) { Flow = 0.030f }
            .Add("Head", white, Chin + new Vector3(0, 0.128f, 0.008f), 0.088f, Chin + new Vector3(0, 0.080f, 0.026f), 0.074f)
            .Add("Head", white, Chin + new Vector3(0, 0.050f, 0.038f), 0.057f, Chin + new Vector3(0, -0.004f, 0.054f), 0.038f)
            .Add("Head", white, Chin + new Vector3(0, 0.120f, 0.094f), 0.006f, Chin + new Vector3(0, 0.074f, 0.106f), 0.010f, flow: 0.014f);
        var mask = clay.Skin(3000);
        mask.Paint(static corner => corner.Color.WithAlpha(0.45f));
        mask.Add(Rouge());
        // The eyes burn in dark hollows.
        mask.Add(Almond(0.035f, 0.0190f, 0.010f).Paint(ink));
        var head = character.Figure.Rig["Head"];
        return (mask.Texture(static _ => plain).Bind(head), Almond(0.027f, 0.0110f, 0.015f).Bind(head).Paint(ember));

        MeshSketch Almond(float wide, float high, float deep) =>
            MeshSketch.Sphere(1, 12, 6).Scale(wide, high, deep).Turn(Vector3.UnitZ, 14).Turn(Vector3.UnitY, 24).Move(On(0.042f, 0.104f)).Double();

        // Two brows like strokes of a brush, and lips.
        MeshSketch Rouge() => Stroke(0.0075f, (0.018f, 0.130f), (0.046f, 0.145f), (0.078f, 0.140f)).Double().Paint(ink)
            .Add(Stroke(0.0095f, (0, 0.036f), (0.012f, 0.040f), (0.030f, 0.031f)).Add(Stroke(0.0110f, (0, 0.0245f), (0.012f, 0.024f), (0.027f, 0.030f))).Double().Paint(dyes.Tribe * new Color(1, 0.35f, 0.6f)));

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
