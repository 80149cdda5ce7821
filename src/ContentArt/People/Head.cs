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

    /// <summary>What the painted face covers, in metres: from a little under the chin up to the hair.</summary>
    public const float PaintedWidth = 0.146f, PaintedHeight = 0.19f, PaintedBelowChin = 0.008f;

    /// <summary>How far the bone of the lids turns to close the eyes, in radians.</summary>
    public const float Blink = 0.32f;

    /// <summary>The opening of an eye that this turn closes, in millimetres; smaller ones follow it less.</summary>
    const float WidestEye = 17.6f;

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
        new(-6, 56, 50, 42, 54, 62), new(-1, 58, 56, 51.5f, 71, 67), new(6, 61, 62, 59, 79.5f, 71.5f), new(14, 64, 68, 64, 83, 76),
        new(21, 67, 73, 66.5f, 84, 80), new(28, 70, 77, 68.8f, 84.5f, 83.5f), new(35, 75, 81, 70, 85, 87), new(41, 78, 85, 70.8f, 85.5f, 90),
        new(45.5f, 81, 88, 71.2f, 86, 92), new(49.5f, 83.5f, 90.5f, 71.5f, 86, 94), new(54, 86.5f, 93, 71.7f, 86, 95.5f),
        new(59, 89.5f, 95.5f, 71.9f, 86, 97), new(66, 93, 98, 72, 86, 98.5f), new(72, 96, 100.5f, 72.1f, 86, 99.5f), new(80, 99, 103, 72.2f, 86, 101),
        new(88, 103, 107, 72.3f, 86.5f, 101.5f), new(97, 108, 111, 72.4f, 87, 102), new(106, 113, 116, 72.6f, 87.5f, 102),
        new(113, 118, 121, 73, 88, 102), new(120, 123, 126, 73.4f, 89, 102), new(128, 130, 132, 73.8f, 90, 102), new(138, 139, 140, 74, 90.5f, 101.5f),
        new(154, 154, 154, 73.6f, 91.5f, 101), new(176, 176, 176, 70, 87, 96), new(200, 200, 200, 60, 74, 82),
        new(218, 218, 218, 44, 54, 60), new(228, 228, 228, 26, 33, 37), new(232, 232, 232, 2, 2, 2),
    ];

    /// <summary>Degrees from the back of the head to the nose, on its right half: most of them on the face.</summary>
    static readonly float[] half = [32, 64, 90, 108, 122, 134, 143.5f, 151, 157.5f, 163, 168, 172.5f, 176.5f];

    static readonly float[] columns = [0, .. half, 180, .. half.Reverse().Select(degrees => 360 - degrees)];

    public float Scale { get; } = figure.IsWoman ? 1.01f : 1.07f;

    public Vector3 Chin { get; } = figure.Rig.Joint("Head") + new Vector3(0, -0.028f, 0.008f);

    /// <summary>A point over the scalp: a share from chin to crown, and degrees from the back of the head over the right side.</summary>
    public Vector3 Skull(float height, float degrees, float above = 0) => Chin + Scalp(height, degrees, above) * Scale;

    /// <summary>The same from the chin on, for a head of the usual size.</summary>
    public static Vector3 Scalp(float height, float degrees, float above = 0)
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
        return outwards + new Vector3(0, height * Length + (height > 0.85f ? above : 0), 0);
    }

    /// <summary>The point over the scalp that is seen in a direction from the middle of the head, at the height of the brows.</summary>
    public Vector3 Dome(Vector3 direction, float above)
    {
        var brows = cuts[^1];
        if (direction.Y < 0)
        {
            // The skull grows narrower towards the nape, so the place is found step by step.
            var (aside, degrees) = (new Vector2(direction.X, direction.Z).Length(), MathF.Atan2(-direction.X, -direction.Z) * 180 / MathF.PI);
            var place = Skull(brows.Height, degrees, above);
            for (var step = 0; step < 6; step++)
            {
                var radius = new Vector2(place.X - Chin.X, place.Z - Chin.Z).Length() / Scale;
                place = Skull(Math.Max(brows.Height + direction.Y / aside * radius / Length, 0), degrees, above);
            }
            return place;
        }
        var (x, z) = (direction.X / (brows.HalfWidth + above), direction.Z / ((direction.Z > 0 ? brows.Front : brows.Back) + above));
        var far = MathF.Pow(MathF.Abs(x), 2.2f) + MathF.Pow(MathF.Abs(z), 2.2f) + MathF.Pow(direction.Y / ((1 - brows.Height) * Length + above), 2.2f);
        return Chin + (direction * MathF.Pow(far, -1 / 2.2f) + new Vector3(0, brows.Height * Length, 0)) * Scale;
    }

    /// <summary>A point on a rounded outline, which is a little fuller than an ellipse.</summary>
    static Vector3 Round(float degrees, float halfWidth, float front, float back, float squareness = 2.2f)
    {
        var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
        var fullness = MathF.Pow(MathF.Pow(MathF.Abs(sin), squareness) + MathF.Pow(MathF.Abs(cos), squareness), -1 / squareness);
        return new Vector3(-sin * halfWidth, 0, -cos * (cos > 0 ? back : front)) * fullness;
    }

    /// <summary>One of the heads that players choose from.</summary>
    /// <param name="hair">The colour of its beard; without one, that of its brows.</param>
    public MeshSketch Build(int face, Color skin, Color? hair = null)
    {
        var head = Build(face, skin, [hair], out var beards);
        return head.Add(beards[0]);
    }

    /// <summary>The same without a beard, and its beard in several colours; these are empty where none grows.</summary>
    public MeshSketch Build(int face, Color skin, IEnumerable<Color?> hair, out MeshSketch[] beards)
    {
        var look = FaceLook.Of(tribe, figure.IsWoman, face);
        var head = Bare(look, face, look.Tanned(skin));
        beards = [.. hair.Select(color => Beard(head, look, color))];
        return head;
    }

    /// <summary>A head without hair and beard.</summary>
    /// <param name="face">The field of the picture, from 1, in which its face is painted.</param>
    public MeshSketch Bare(FaceLook look, int face, Color skin)
    {
        var features = Features(look);
        var rings = lines.Select(line => columns.Select(degrees => Place(line, degrees, look, features)).ToArray()).ToList();
        var neck = figure.Rig.Joint("Neck");
        var width = figure.IsWoman ? 0.047f : 0.061f;
        rings.Insert(0, NeckRing(neck + new Vector3(0, 0.044f, 0.009f), width));
        rings.Insert(0, NeckRing(neck + new Vector3(0, 0.012f, 0.004f), width * 1.01f));
        rings.Insert(0, NeckRing(neck + new Vector3(0, -0.030f, 0.009f), width * 1.14f));

        var (neckBone, headBone) = (figure.Rig["Neck"], figure.Rig["Head"]);
        var sketch = MeshSketch.Loft(rings, startCap: false).Wear(Pattern.Plain, skin).Paint(corner => Shaded(corner, skin))
            .Add(Ear().Double().Wear(Pattern.Plain, Color.Lerp(skin, Dyes.Hex("D06A50"), 0.22f))).Smooth(85)
            .Bind(point => BoneShares.Between(neckBone, headBone, (point.Y - neck.Y) / (Chin.Y - neck.Y)));
        Soften(sketch);
        var lids = Lid(sketch, look).Double();
        Paint(sketch, face);
        Paint(lids, face);
        return sketch.Coarse(0.00036f).Add(lids);                     // the grid is finer than cheeks and scalp need
    }

    public MeshSketch Beard(MeshSketch head, FaceLook look, Color? hair = null) =>
        new BeardMaker(figure, spot => OnFace(head, spot)).Make(look, hair ?? new(look.Hair.Red / 255f, look.Hair.Green / 255f, look.Hair.Blue / 255f));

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
        var (soft, nose) = (figure.IsWoman ? 0.5f : 1, (figure.IsWoman ? 0.88f : 1.05f) + look.NoseWidth);
        return
        [
            new(0, 11, 13, 11, 5 + look.Chin), new(0, 29, 18, 6, -2.4f),
            new(0, 46, 23, 16, 4.5f), new(0, 50.5f, 10, 3.2f, 2f), new(0, 42, 11, 3.8f, 2.8f), new(0, 46.6f, 20, 1.7f, -1.8f),
            new(0, 59, 3.5f, 4, -1.2f),
            new(0, 73, 7.4f * nose, 6.8f, 12 + look.Nose), new(10 * nose, 70, 4.8f, 5.4f, 6.6f),
            new(0, 84, 6.4f * nose, 11, 7.4f + look.Hook + look.Nose * 0.6f), new(0, 101, 5.6f, 13, 6 + look.Hook * 0.6f + look.Nose * 0.4f),
            new(43, 86, 16, 13, 3.5f + look.Cheeks), new(38, 54, 13, 17, -1 - look.Cheeks * 0.7f - look.Age * 2.5f),
            new(31, 113, 17, 11, -5), new(32, 111, 13, 8, 3.6f),
            new(26, 127, 18, 6, 3.4f * soft), new(0, 121, 8, 8, 1.6f * soft),
        ];
    }

    Vector3 Place(in Line line, float degrees, FaceLook look, Feature[] features)
    {
        var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
        var aside = sin * sin;
        var height = line.Ear + ((cos > 0 ? line.Nape : line.Face) - line.Ear) * (1 - MathF.Pow(aside, figure.IsWoman ? 1.9f : 2.1f));
        var below = Math.Clamp(1 - height / 100, 0, 1);
        var slim = 1 + (look.Jaw - 0.03f) * below
            + (look.ChinWidth - (figure.IsWoman ? 0.16f : 0.08f)) * below * below;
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

    /// <summary>Cheeks take the light like the egg that a face nearly is, without an edge; the nose keeps its own.</summary>
    void Soften(MeshSketch sketch)
    {
        var (middle, size) = (new Vector3(0, 0.105f, 0), new Vector3(0.072f, 0.122f, 0.090f));
        foreach (ref var corner in sketch.Corners)
        {
            var place = (corner.Position - Chin) / Scale;
            var nose = MathF.Exp(-MathF.Pow(place.X / 0.016f, 2) - MathF.Pow((place.Y - 0.082f) / 0.030f, 2));
            var share = 0.55f * Math.Clamp(place.Z / 0.035f, 0, 1) * Math.Clamp(place.Y / 0.020f, 0, 1) * (1 - 0.7f * nose);
            corner.Normal = Vector3.Normalize(Vector3.Lerp(corner.Normal, Vector3.Normalize((place - middle) / (size * size)), share));
        }
    }

    /// <summary>A cut through the neck, which begins lower below the chin than at the nape.</summary>
    static Vector3[] NeckRing(Vector3 center, float radius) => [.. columns.Select(degrees =>
    {
        var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
        return center + new Vector3(-sin, 0.16f * cos, -cos) * radius;
    })];

    /// <summary>The colour of skin on which the chin throws a warm shadow; it ends between the collar bones.</summary>
    public Color Shaded(in Corner corner, Color skin)
    {
        var below = (Chin.Y - corner.Position.Y) / Scale;
        var shade = 0.17f * Math.Clamp(below / 0.012f, 0, 1) * Math.Clamp((0.062f - below) / 0.045f, 0, 1);
        return new(skin.R * (1 - 0.75f * shade), skin.G * (1 - shade), skin.B * (1 - shade));
    }

    /// <summary>The left ear: a rim around a hollow, narrower at the lobe.</summary>
    MeshSketch Ear()
    {
        ReadOnlySpan<(float Size, float Out)> cuts = [(0.80f, -0.006f), (1.08f, 0.004f), (1, 0.0085f), (0.74f, 0.0075f), (0.52f, 0.002f)];
        var rings = new List<Vector3[]>();
        foreach (var (size, out_) in cuts)
            rings.Add([.. Enumerable.Range(0, 9).Select(point =>
            {
                var (sin, cos) = MathF.SinCos(point * 2 * MathF.PI / 9);
                return new Vector3(out_, 0.029f * cos, sin * (cos < 0 ? 0.012f : 0.017f)) * new Vector3(1, size, size);
            })]);
        return MeshSketch.Loft(rings, startCap: false).Smooth(75).Turn(Vector3.UnitY, 24).Turn(Vector3.UnitX, -10)
            .Move(0.0715f, 0.44f * Length, -0.010f).Scale(Scale).Move(Chin);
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
                var across = Math.Clamp(0.5f + place.X / PaintedWidth, 0.01f, 0.99f);
                var down = Math.Clamp(1 - (place.Y + PaintedBelowChin) / PaintedHeight, 0.01f, 0.99f);
                corner.Color = Color.White;
                corner.TexCoord = new Vector2((face - 1 + across) * PatternExtensions.FaceWidth,
                    down * PatternExtensions.FaceHeight) / PatternExtensions.PictureSize;
            }
        }
    }
}
