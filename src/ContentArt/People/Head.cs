using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.People;

/// <summary>The head with its neck: a skull on which features are modelled as bumps and hollows. Its front carries a painted face.</summary>
sealed class Head(Figure figure, int tribe = 1)
{
    /// <summary>One horizontal cut: height as a share from chin to crown, and how far the skull reaches, in metres.</summary>
    readonly record struct Cut(float Height, float HalfWidth, float Front, float Back);

    /// <summary>
    /// One line around the head, in millimetres above the chin: it runs lower at the face than at the ears and the nape, as the
    /// jaw does.
    /// </summary>
    readonly record struct Line(float Face, float Ear, float Nape, float HalfWidth, float Front, float Back);

    /// <summary>A bump, or a hollow if it is below 0, on both halves of the face; all in millimetres, seen from the front.</summary>
    readonly record struct Feature(float X, float Y, float Wide, float High, float Out);

    /// <summary>From chin to crown, in metres.</summary>
    public const float Length = 0.232f;

    /// <summary>What the painted face covers, in metres: from 2 cm under the chin up.</summary>
    public const float PaintedWidth = 0.19f, PaintedHeight = 0.25f, PaintedBelowChin = 0.02f;

    /// <summary>How far the bone of the lids turns to close the eyes, in radians.</summary>
    public const float Blink = 0.47f;

    /// <summary>The opening of an eye that this turn closes, in millimetres; smaller ones follow it less.</summary>
    const float WidestEye = 14.4f;

    /// <summary>What hair and hats lie on.</summary>
    static readonly Cut[] cuts =
    [
        new(0.00f, 0.046f, 0.074f, 0.076f), new(0.07f, 0.054f, 0.088f, 0.079f), new(0.17f, 0.0605f, 0.090f, 0.083f),
        new(0.24f, 0.0645f, 0.0925f, 0.087f), new(0.32f, 0.068f, 0.0905f, 0.092f),
        new(0.37f, 0.070f, 0.090f, 0.095f), new(0.46f, 0.0725f, 0.089f, 0.099f), new(0.54f, 0.074f, 0.088f, 0.101f),
        new(0.62f, 0.0745f, 0.0925f, 0.102f),
    ];

    static readonly Line[] lines =
    [
        new(-3, 58, 58, 38, 52, 70), new(0, 59, 60, 48.5f, 70, 75), new(6, 61, 63, 57.5f, 79, 79), new(14, 64, 66, 63, 83, 83),
        new(21, 67, 70, 66.5f, 84, 86), new(28, 70, 73, 68.8f, 84.5f, 89), new(35, 75, 78, 70, 85, 92), new(41, 78, 82, 70.8f, 85.5f, 94),
        new(45.5f, 81, 85, 71.2f, 86, 95.5f), new(49.5f, 83.5f, 88, 71.5f, 86, 97), new(54, 86.5f, 91, 71.7f, 86, 98),
        new(59, 89.5f, 94, 71.9f, 86, 99), new(66, 93, 97, 72, 86, 100), new(72, 96, 100, 72.1f, 86, 100.5f), new(80, 99, 103, 72.2f, 86, 101),
        new(88, 103, 107, 72.3f, 86.5f, 101.5f), new(97, 108, 111, 72.4f, 87, 102), new(106, 113, 116, 72.6f, 87.5f, 102),
        new(113, 118, 121, 73, 88, 102), new(120, 123, 126, 73.4f, 89, 102), new(128, 130, 132, 73.8f, 90, 102), new(138, 139, 140, 74, 90.5f, 101.5f),
        new(154, 154, 154, 73.6f, 91.5f, 101), new(176, 176, 176, 70, 87, 96), new(200, 200, 200, 60, 74, 82),
        new(218, 218, 218, 44, 54, 60), new(228, 228, 228, 26, 33, 37), new(232, 232, 232, 2, 2, 2),
    ];

    /// <summary>Degrees from the back of the head to the nose, on its right half: most of them on the face.</summary>
    static readonly float[] half = [32, 64, 90, 108, 122, 134, 143.5f, 151, 157.5f, 163, 168, 172.5f, 176.5f];

    static readonly float[] columns = [0, .. half, 180, .. half.Reverse().Select(degrees => 360 - degrees)];

    public float Scale { get; } = figure.IsWoman ? 0.95f : 1;

    public Vector3 Chin { get; } = figure.Rig.Joint("Head") + new Vector3(0, -0.022f, 0.008f);

    /// <summary>A point over the scalp: a share from chin to crown, and degrees from the back of the head over the right side.</summary>
    public Vector3 Skull(float height, float degrees, float above = 0)
    {
        // From the brows up it is a dome.
        var top = cuts[^1];
        var cut = top;
        if (height < top.Height)
        {
            var next = Math.Max(Array.FindIndex(cuts, cut => cut.Height > height), 1);
            var (a, b) = (cuts[next - 1], cuts[next]);
            var share = Math.Max((height - a.Height) / (b.Height - a.Height), 0);
            cut = new(height, Mix(a.HalfWidth, b.HalfWidth), Mix(a.Front, b.Front), Mix(a.Back, b.Back));
            float Mix(float from, float to) => from + (to - from) * share;
        }
        var rise = Math.Clamp((height - top.Height) / (1 - top.Height), 0, 1);
        var wide = MathF.Pow(1 - MathF.Pow(rise, 2.2f), 1 / 2.2f);
        var outwards = Round(degrees, cut.HalfWidth * wide + above, cut.Front * wide + above, cut.Back * wide + above);
        return Chin + (outwards + new Vector3(0, height * Length + (height > 0.85f ? above : 0), 0)) * Scale;
    }

    /// <summary>A point on a rounded outline, which is a little fuller than an ellipse.</summary>
    static Vector3 Round(float degrees, float halfWidth, float front, float back, float squareness = 2.2f)
    {
        var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
        var fullness = MathF.Pow(MathF.Pow(MathF.Abs(sin), squareness) + MathF.Pow(MathF.Abs(cos), squareness), -1 / squareness);
        return new Vector3(-sin * halfWidth, 0, -cos * (cos > 0 ? back : front)) * fullness;
    }

    public MeshSketch Build(int face, Color skin)
    {
        var look = FaceLook.Of(tribe, figure.IsWoman, face);
        var features = Features(look);
        var rings = lines.Select(line => columns.Select(degrees => Place(line, degrees, look, features)).ToArray()).ToList();
        var neck = figure.Rig.Joint("Neck");
        var width = figure.IsWoman ? 0.041f : 0.054f;
        rings.Insert(0, NeckRing(neck + new Vector3(0, 0.050f, 0.006f), width));
        rings.Insert(0, NeckRing(neck + new Vector3(0, 0.010f, 0.002f), width * 1.06f));
        rings.Insert(0, NeckRing(neck + new Vector3(0, -0.030f, -0.002f), width * 1.42f));

        var (neckBone, headBone) = (figure.Rig["Neck"], figure.Rig["Head"]);
        var sketch = MeshSketch.Loft(rings, startCap: false).Add(Ear().Double()).Smooth(85).Wear(Pattern.Plain, skin)
            .Bind(point => BoneShares.Between(neckBone, headBone, (point.Y - neck.Y) / (Chin.Y - neck.Y)));
        sketch.Add(Lid(sketch, look).Double());
        Paint(sketch, face);
        return sketch.Coarse(0.00022f);                              // the grid is finer than cheeks and scalp need
    }

    /// <summary>
    /// The left upper lid lies on the painted one, as thin as a hair. The bone of the lids draws its lashes down over the eye.
    /// </summary>
    MeshSketch Lid(MeshSketch head, FaceLook look)
    {
        const int Steps = 8;
        var (headBone, lids) = (figure.Rig["Head"], figure.Rig["Lids"]);
        (float Above, float Share)[] rows = [(4.3f, 0), (3.7f, 0.5f), (3.1f, 0.94f), (0, 1)];
        var sketch = new MeshSketch();
        for (var row = 0; row + 1 < rows.Length; row++)
            for (var step = 0; step < Steps; step++)
                sketch.Quad(At(row + 1, step), At(row + 1, step + 1), At(row, step + 1), At(row, step));
        return sketch;

        Corner At(int row, int step)
        {
            var (upper, lower) = look.Eye((float)step / Steps);
            var spot = upper + new Vector2(0, rows[row].Above * (step is 0 or Steps ? 0.6f : 1));
            var (point, normal) = OnFace(head, spot);
            var drop = (upper.Y - lower.Y) / WidestEye * rows[row].Share;
            return new(point + normal * 0.0005f) { Normal = normal, Bones = BoneShares.Between(headBone, lids, drop) };
        }
    }

    /// <summary>The place on the skin that lies at a point of the painted face.</summary>
    (Vector3 Point, Vector3 Normal) OnFace(MeshSketch head, Vector2 spot)
    {
        var place = new Vector2(Chin.X, Chin.Y) + spot * (0.001f * Scale);
        var corners = head.Corners;
        for (var i = 0; i < corners.Length; i += 3)
        {
            var (a, b, c) = (corners[i], corners[i + 1], corners[i + 2]);
            if (a.Position.Z < Chin.Z || a.Normal.Z < 0) continue;
            var (u, v, w) = (Area(b.Position, c.Position), Area(c.Position, a.Position), Area(a.Position, b.Position));
            if (u < 0 || v < 0 || w < 0 || u + v + w <= 0) continue;
            return ((a.Position * u + b.Position * v + c.Position * w) / (u + v + w), (a.Normal * u + b.Normal * v + c.Normal * w).Normalized());
        }
        throw new ArgumentException("The face does not reach so far");

        float Area(Vector3 from, Vector3 to) => (from.X - place.X) * (to.Y - place.Y) - (from.Y - place.Y) * (to.X - place.X);
    }

    /// <summary>What stands out of the skull and what lies deeper, from the chin up.</summary>
    Feature[] Features(FaceLook look)
    {
        var soft = figure.IsWoman ? 0.75f : 1;
        return
        [
            new(0, 13, 14, 12, 4.5f + look.Chin), new(0, 33, 20, 6, -2.2f),
            new(0, 50, 24, 17, 4), new(0, 42.5f, 13, 4.2f, 2.6f), new(5, 55, 7, 3.6f, 1.8f), new(0, 49, 22, 1.8f, -1.8f),
            new(0, 63, 3.5f, 4, -1.2f),
            new(0, 79, 7, 6.5f, 13 + look.Nose), new(10, 76, 4.5f, 4.8f, 5), new(0, 90, 5.5f, 9, 7), new(0, 105, 5.5f, 11, 5 + look.Nose / 2),
            new(43, 90, 16, 13, 3.5f + look.Cheeks), new(36, 60, 12, 16, look.Cheeks * 0.6f - 1),
            new(30, 119, 16, 10, -4.5f), new(31, 118, 11, 7.5f, 2.8f),
            new(26, 135, 18, 6, 2.6f * soft), new(0, 128, 8, 8, 1.5f),
        ];
    }

    Vector3 Place(in Line line, float degrees, FaceLook look, Feature[] features)
    {
        var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
        var aside = sin * sin;
        var height = line.Ear + ((cos > 0 ? line.Nape : line.Face) - line.Ear) * (1 - MathF.Pow(aside, figure.IsWoman ? 1.4f : 1.8f));
        var slim = 1 + (look.Jaw - (figure.IsWoman ? 0.14f : 0)) * Math.Clamp(1 - height / 100, 0, 1);
        // Behind the jaw's corners the neck begins.
        var neck = 1 - 0.30f * Math.Clamp(cos * 2.2f, 0, 1) * Math.Clamp((100 - height) / 45, 0, 1);
        var place = Round(degrees, line.HalfWidth * slim * neck, line.Front, line.Back) with { Y = height };
        if (cos < 0)
            foreach (var (x, y, wide, high, rise) in features)
            {
                var (across, up) = ((MathF.Abs(place.X) - x) / wide, (height - y) / high);
                place.Z += rise * MathF.Exp(-(across * across + up * up) / 1.4f) * Math.Clamp(-cos * 3, 0, 1);
            }
        return Chin + place * (0.001f * Scale);
    }

    static Vector3[] NeckRing(Vector3 center, float radius) => [.. columns.Select(degrees =>
    {
        var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
        return center + new Vector3(-sin, 0, -cos) * radius;
    })];

    MeshSketch Ear()
    {
        var middle = Chin + new Vector3(0.0725f, 0.44f * Length, -0.013f) * Scale;
        return MeshSketch.Sphere(1, 7, 5).Scale(0.007f, 0.027f, 0.015f).Turn(Vector3.UnitY, -18).Turn(Vector3.UnitX, -8)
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
