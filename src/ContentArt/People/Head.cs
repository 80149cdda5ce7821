using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.People;

/// <summary>The head with its neck. Its front carries one of the three painted faces.</summary>
sealed class Head(Figure figure)
{
    /// <summary>One horizontal cut: height as a share from chin to crown, and how far the skull reaches, in metres.</summary>
    readonly record struct Cut(float Height, float HalfWidth, float Front, float Back, float Nose = 0, float Sockets = 0);

    /// <summary>From chin to crown, in metres.</summary>
    public const float Length = 0.232f;

    /// <summary>What the painted face covers, in metres: from 2 cm under the chin up.</summary>
    public const float PaintedWidth = 0.19f, PaintedHeight = 0.25f, PaintedBelowChin = 0.02f;

    static readonly Cut[] cuts =
    [
        new(0.00f, 0.046f, 0.074f, 0.076f), new(0.07f, 0.054f, 0.088f, 0.079f), new(0.17f, 0.0605f, 0.090f, 0.083f),
        new(0.24f, 0.0645f, 0.0925f, 0.087f), new(0.32f, 0.068f, 0.0905f, 0.092f, 0.010f),
        new(0.37f, 0.070f, 0.090f, 0.095f, 0.021f),
        new(0.46f, 0.0725f, 0.089f, 0.099f, 0.012f, 0.002f), new(0.54f, 0.074f, 0.088f, 0.101f, 0.005f, 0.0065f),
        new(0.62f, 0.0745f, 0.0925f, 0.102f, 0.001f), new(0.76f, 0.0725f, 0.086f, 0.098f), new(0.89f, 0.058f, 0.064f, 0.078f),
        new(0.97f, 0.032f, 0.034f, 0.044f), new(1.00f, 0.004f, 0.004f, 0.006f),
    ];

    /// <summary>Degrees from the back of the head to the nose: most of them around the eyes.</summary>
    static readonly float[] columns = [0, 42, 80, 108, 130, 147, 164, 180, 196, 213, 230, 252, 280, 318];

    public float Scale { get; } = figure.IsWoman ? 0.95f : 1;

    public Vector3 Chin { get; } = figure.Rig.Joint("Head") + new Vector3(0, -0.022f, 0.008f);

    /// <summary>A point over the scalp: a share from chin to crown, and degrees from the back of the head over the right side.</summary>
    public Vector3 Skull(float height, float degrees, float above = 0)
    {
        var next = height >= 1 ? cuts.Length - 1 : Math.Max(Array.FindIndex(cuts, cut => cut.Height > height), 1);
        var (a, b) = (cuts[next - 1], cuts[next]);
        var share = Math.Clamp((height - a.Height) / (b.Height - a.Height), 0, 1);
        if (height > 0.76f) share = MathF.Sqrt(1 - (1 - share) * (1 - share)) * 0.5f + share * 0.5f;
        return Place(new(height, Mix(a.HalfWidth, b.HalfWidth), Mix(a.Front, b.Front), Mix(a.Back, b.Back)), degrees, above);

        float Mix(float from, float to) => from + (to - from) * share;
    }

    Vector3 Place(in Cut cut, float degrees, float above = 0)
    {
        var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
        var depth = cos > 0 ? cut.Back : cut.Front;
        var fullness = MathF.Pow(MathF.Pow(MathF.Abs(sin), 2.3f) + MathF.Pow(MathF.Abs(cos), 2.3f), -1 / 2.3f);
        var fromNose = MathF.Abs(degrees - 180);
        var relief = cut.Nose * (fromNose < 1 ? 1 : fromNose < 20 ? 0.22f
            : 0) - cut.Sockets * (fromNose is > 20 and < 40 ? 1 : fromNose is > 10 and < 20 ? 0.4f : 0);
        var outwards = new Vector3(-sin * (cut.HalfWidth + above), 0, -cos * (depth + above)) * fullness;
        return Chin + (outwards + new Vector3(0, cut.Height * Length + (cut.Height > 0.85f ? above : 0), relief)) * Scale;
    }

    public MeshSketch Build(int face, Color skin)
    {
        var rings = cuts.Select(cut => columns.Select(degrees => Place(cut, degrees)).ToArray()).ToList();
        var neck = figure.Rig.Joint("Neck");
        var width = figure.IsWoman ? 0.043f : 0.055f;
        rings.Insert(0, NeckRing(neck + new Vector3(0, 0.045f, 0.004f), width));
        rings.Insert(0, NeckRing(neck + new Vector3(0, -0.030f, 0.002f), width * 1.42f));

        var sketch = MeshSketch.Loft(rings, startCap: false).Add(Ear().Double()).Smooth(75).Wear(Pattern.Plain, skin);
        Paint(sketch, face);
        var (neckBone, headBone) = (figure.Rig["Neck"], figure.Rig["Head"]);
        return sketch.Bind(point => BoneShares.Between(neckBone, headBone, (point.Y - neck.Y) / (Chin.Y - neck.Y)));
    }

    static Vector3[] NeckRing(Vector3 center, float radius) => [.. columns.Select(degrees =>
    {
        var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
        return center + new Vector3(-sin, 0, -cos) * radius;
    })];

    MeshSketch Ear()
    {
        var middle = Chin + new Vector3(0.0735f, 0.47f * Length, -0.010f) * Scale;
        return MeshSketch.Sphere(1, 5, 3).Scale(0.007f, 0.029f, 0.017f).Turn(Vector3.UnitY, -14).Turn(Vector3.UnitX, -8)
            .Scale(Scale).Move(middle);
    }

    /// <summary>The face is painted as seen from the front; behind the ears and under the chin there is only skin.</summary>
    void Paint(MeshSketch sketch, int face)
    {
        var corners = sketch.Corners;
        for (var i = 0; i < corners.Length; i += 3)
        {
            var triangle = corners.Slice(i, 3);
            var isFace = true;
            foreach (var corner in triangle) isFace &= corner.Position.Z > Chin.Z && corner.Position.Y > Chin.Y - 0.001f;
            if (!isFace) continue;
            foreach (ref var corner in triangle)
            {
                var place = (corner.Position - Chin) / Scale;
                var across = 0.5f + place.X / PaintedWidth;
                var down = 1 - (place.Y + PaintedBelowChin) / PaintedHeight;
                corner.Color = Color.White;
                corner.TexCoord = new Vector2((face - 1 + across) * PatternExtensions.FaceWidth,
                    down * PatternExtensions.FaceHeight) / PatternExtensions.PictureSize;
            }
        }
    }
}
