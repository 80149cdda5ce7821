using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>The great sage's head, bent down, with lids that are almost closed, and a smile.</summary>
static partial class GreatSage
{
    static readonly Color lip = new(0.80f, 0.46f, 0.26f, Gilded), ink = new(0.20f, 0.12f, 0.08f);

    static MeshSketch Head(bool isFine)
    {
        var form = new Clay(new Rig().Add("Stone", null, default)) { Flow = 0.03f };
        void Add(Vector3 from, float radius, Vector3 to, float end, Vector3? squash = null, float? flow = null) =>
            form.Add("Stone", stone, from, radius, to, end, squash, flow);
        Add(new(0, 0.955f, -0.012f), 0.115f, new(0, 0.956f, -0.012f), 0.115f, new(0.91f, 1.06f, 1.05f));
        Add(new(0, 0.874f, 0.030f), 0.083f, new(0, 0.873f, 0.030f), 0.083f, new(0.97f, 1, 0.98f));
        Add(new(0.040f, 0.886f, 0.064f), 0.042f, new(0.044f, 0.880f, 0.058f), 0.042f, flow: 0.04f);
        Add(new(0, 0.814f, 0.086f), 0.020f, new(0, 0.810f, 0.084f), 0.020f, flow: 0.028f);
        Add(new(0, 0.950f, 0.1035f), 0.0090f, new(0, 0.885f, 0.1300f), 0.0125f, flow: 0.008f);                       // nose
        Add(new(0.012f, 0.8845f, 0.1190f), 0.0095f, new(0.015f, 0.8845f, 0.1140f), 0.0085f, flow: 0.005f);
        Add(new(0.112f, 0.955f, 0), 0.021f, new(0.109f, 0.905f, 0.008f), 0.015f, new(0.85f, 1, 1), 0.006f);            // ears that heard everybody
        Add(new(0.108f, 0.900f, 0.008f), 0.0135f, new(0.109f, 0.826f, 0.018f), 0.0165f, new(0.85f, 1, 1), 0.010f);
        form.Press(new(0.114f, 0.956f, 0.021f), 0.0085f, new(0.110f, 0.914f, 0.025f), 0.0060f, 0.004f);
        form.Press(new(0.109f, 0.875f, 0.026f), 0.0040f, new(0.109f, 0.834f, 0.036f), 0.0055f, 0.003f);
        var head = new Carving(at => form.Distance(at) - Features(at) - (isFine || Hair(at) < 0 ? 0 : 0.006f),
            new(new(-0.15f, 0.77f, -0.15f), new(0.15f, 1.10f, 0.16f)), isFine ? 0.0024f : 0.0050f)
            .Skin(isFine ? 130_000 : 6600, edgeAngle: 60).Paint(static corner => Complexion(corner.Position));

        var curl = MeshSketch.Sphere(0.0118f, 12, 8);
        var crown = MeshSketch.Sphere(isFine ? 0.056f : 0.066f, isFine ? 40 : 14, isFine ? 20 : 8).Scale(1, 0.90f, 1).Move(0, 1.088f, -0.024f);
        if (isFine)                                                              // they are in his picture
        {
            AddCurls(new(0, 0.957f, -0.012f), new(0.111f, 0.129f, 0.127f), 300);
            AddCurls(new(0, 1.088f, -0.024f), new(0.058f, 0.053f, 0.058f), 70);
        }
        return head.Add(crown.Smooth(110).Paint(lapis))
            .Add(MeshSketch.Sphere(0.0085f, 9, 6).Move(0, 0.9760f, 0.1080f).Paint(gold))
            .Add(MeshSketch.Sphere(0.0150f, 10, 7).Scale(1, 1.3f, 0.8f).Move(0, 1.052f, 0.074f).Paint(gold));

        void AddCurls(Vector3 middle, Vector3 size, int count)
        {
            for (var i = 0; i < count; i++)
            {
                var up = 1 - 1.5f * (i + 0.5f) / count;
                var ((sin, cos), ring) = (MathF.SinCos(i * MeshSketch.GoldenAngle), MathF.Sqrt(1 - up * up));
                var at = middle + new Vector3(sin * ring, up, cos * ring) * size;
                if (at.Z > -0.07f && Hair(at) > 0.004f) crown.Add(curl.Copy().Move(at));
            }
        }
    }

    /// <summary>The distance of a point above his hairline, which runs down before the ears.</summary>
    static float Hair(Vector3 at) =>
        Math.Min(at.Y - Ease.Mix(0.925f, 1.004f, Ease.Step(0.012f, 0.078f, at.Z)), Math.Max(0.103f - MathF.Abs(at.X), at.Y - 0.980f));

    /// <summary>The height of a brow at a distance from the middle of his face.</summary>
    static float Brow(float aside) => 0.945f + 0.021f * MathF.Sin(MathF.PI * Math.Clamp((aside - 0.005f) / 0.096f, 0, 1));

    /// <summary>The height of the line on which the lids meet, at a distance from the middle of his face.</summary>
    static float Slit(float aside) => 0.9110f + 0.0035f * Square((aside - 0.047f) / 0.035f) + 0.08f * (aside - 0.047f);

    /// <summary>The height of the line on which the lips meet: its ends are raised.</summary>
    static float Smile(float aside) => 0.8490f + 0.0026f * Square(aside / 0.030f);

    static float Square(float value) => value * value;

    /// <summary>The height of a ridge at a distance from it, in shares of its width.</summary>
    static float Ridge(float away) => MathF.Exp(-away * away);

    /// <summary>How far the features of his face stand out at a point.</summary>
    static float Features(Vector3 at)
    {
        var (aside, y) = (MathF.Abs(at.X), at.Y);
        var hair = 0.006f * Ease.Step(0, 0.003f, Hair(at));
        if (at.Z < 0.02f) return hair;

        var (brow, slit, smile) = (Brow(aside), Slit(aside), Smile(aside));
        var socket = Ease.Step(brow + 0.001f, brow - 0.005f, y) * Ease.Step(0.900f, 0.926f, y) * Ease.Step(0.008f, 0.020f, aside)
            * Ease.Step(0.106f, 0.084f, aside);
        var relief = 0.0010f * Ridge((y - brow - 0.002f) / 0.003f) * Ease.Step(0.104f, 0.094f, aside) - 0.0110f * socket;

        var toLid = Square((aside - 0.047f) / 0.037f);
        var lid = 1 - toLid - Square((y - 0.9235f) / 0.0185f);
        if (lid > 0) relief += 0.0115f * MathF.Sqrt(lid);
        if (toLid < 1.2f) relief -= (0.0085f * Ridge((y - slit) / 0.0026f) - 0.0022f * Ridge((y - slit + 0.005f) / 0.0028f)) * Ease.Step(1.2f, 0.8f,
            toLid);

        if (aside < 0.034f)
        {
            var share = aside / 0.030f;
            var upper = smile + 0.0125f * Math.Max(1 - MathF.Pow(share, 1.6f), 0.01f) - 0.0022f * Ridge(aside / 0.006f);
            var lower = smile - 0.0150f * Math.Max(1 - Square(share * 1.12f), 0.01f);
            var full = y > smile ? (y - smile) / (upper - smile) : (smile - y) / (smile - lower);
            if (full < 1) relief += 0.0085f * MathF.Sqrt(MathF.Sin(MathF.PI * Ease.Mix(0.12f, 1, full))) * Ease.Step(1.05f, 0.8f, share);
            relief -= 0.0050f * Ridge((y - smile) / 0.0012f) * Ease.Step(1.1f, 0.95f, share);
        }
        relief -= 0.0028f * Ridge((aside - 0.035f) / 0.006f) * Ridge((y - 0.8550f) / 0.007f)                           // a smile ends in dimples
            + 0.0040f * Ridge(aside / 0.020f) * Ridge((y - 0.8300f) / 0.004f) + 0.0022f * Ridge(aside / 0.0035f) * Ridge((y - 0.8680f) / 0.006f);
        return hair + relief * Ease.Step(0.02f, 0.05f, at.Z);
    }

    /// <summary>The colour of his face: gold leaf with painted brows and lids.</summary>
    static Color Complexion(Vector3 at)
    {
        if (Hair(at) > 0.001f) return lapis;
        var aside = MathF.Abs(at.X);
        if (at.Z < 0.03f) return leaf;
        var line = Math.Max(0.35f * Ridge((at.Y - Brow(aside) - 0.002f) / 0.0022f) * Ease.Step(0.012f, 0.024f, aside) * Ease.Step(0.100f, 0.088f,
            aside),
            Ridge((at.Y - Slit(aside)) / 0.0026f) * Ease.Step(0.042f, 0.036f, MathF.Abs(aside - 0.047f)));
        var lips = Ease.Step(0.031f, 0.026f, aside) * Ease.Step(0.0140f, 0.0110f, MathF.Abs(at.Y - Smile(aside) + 0.0012f));
        return Color.Lerp(Color.Lerp(leaf, lip, 0.7f * lips), ink, 0.9f * Math.Min(line * 1.3f, 1));
    }
}
