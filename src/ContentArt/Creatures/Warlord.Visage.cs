using Vantor.ContentArt.Modelling;
using Vantor.ContentArt.People;
using Vantor.Engine;
using static Vantor.ContentArt.People.Dye;

namespace Vantor.ContentArt.Creatures;

/// <summary>A war mask that hates whoever looks at it, under a helmet with a neck guard like a fan.</summary>
sealed partial class Warlord
{
    Vector3 Chin => character.Head.Chin;

    /// <summary>Brows that meet over the nose, cheekbones, a beak of a nose and a jaw that is open to roar.</summary>
    Clay Scowl()
    {
        var clay = new Clay(character.Figure.Rig) { Flow = 0.020f };
        var (bronze, dark) = (look.Mask, look.Mask * new Color(0.42f, 0.38f, 0.36f));
        Add(dark, new(0, 0.150f, -0.012f), 0.098f, new(0, 0.100f, 0.010f), 0.080f);
        Add(bronze, new(0.084f, 0.172f, 0.050f), 0.015f, new(0.012f, 0.124f, 0.112f), 0.022f, 0.010f);
        Add(bronze, new(0.078f, 0.096f, 0.050f), 0.024f, new(0.034f, 0.074f, 0.096f), 0.021f, 0.012f);
        Add(bronze, new(0, 0.124f, 0.106f), 0.013f, new(0, 0.084f, 0.136f), 0.018f, 0.010f);
        Add(bronze, new(0.019f, 0.076f, 0.116f), 0.013f, new(0.017f, 0.078f, 0.112f), 0.012f, 0.008f);
        Add(bronze, new(0.052f, 0.060f, 0.072f), 0.019f, new(0, 0.058f, 0.102f), 0.019f, 0.010f);
        Add(bronze, new(0.078f, 0.050f, 0.010f), 0.028f, new(0.050f, -0.012f, 0.058f), 0.026f, 0.014f);
        Add(bronze, new(0.050f, -0.014f, 0.060f), 0.025f, new(0, -0.030f, 0.096f), 0.024f, 0.010f);
        Add(bronze, new(0, -0.036f, 0.100f), 0.020f, new(0, -0.072f, 0.112f), 0.008f, 0.010f);
        return clay;

        void Add(Color color, Vector3 from, float radius, Vector3 to, float endRadius, float flow = 0.02f) =>
            clay.Add("Head", color, Chin + from, radius, Chin + to, endRadius, flow: flow);
    }

    (MeshSketch Mask, MeshSketch Gaze) Face()
    {
        var clay = Scowl();
        var mask = clay.Skin(3600);
        foreach (ref var corner in mask.Corners) corner.Color = Worn(corner.Color, corner.Position * 3, 0.55f + 0.5f * Math.Max(corner.Normal.Y, 0)).WithAlpha(0.25f);
        foreach (var (x, length, isLower) in new[] { (0.034f, 0.040f, false), (0.020f, 0.022f, false), (0.007f, 0.018f, false), (0.042f, 0.044f, true), (0.024f, 0.018f, true), (0.008f, 0.014f, true) })
            mask.Add(MeshSketch.Cone(0.0075f, length, 5).Turn(Vector3.UnitX, isLower ? 12 : 172).Move(Chin + new Vector3(x, isLower ? -0.010f : 0.050f, 0.112f - x * 0.75f)).Double().Paint(Dyes.Hex("F0E4C4")));
        var gaze = MeshSketch.Sphere(1, 10, 6).Scale(0.0235f, 0.0092f, 0.012f).Turn(Vector3.UnitZ, 24).Turn(Vector3.UnitY, 24).Move(clay.Touch(Chin + new Vector3(0.042f, 0.112f, 0.14f)).At).Double();
        var head = character.Figure.Rig["Head"];
        return (mask.Texture(static _ => plain).Bind(head), gaze.Bind(head).Paint(ember));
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
