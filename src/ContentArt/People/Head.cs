using System.Collections.Concurrent;
using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.People;

/// <summary>The head with its neck: a skull with the relief of a face, which is open where the eyes are. Its front is painted.</summary>
sealed partial class Head(Figure figure, int tribe = 1)
{
    /// <summary>One horizontal cut: its height as a share from chin to crown, and metres that the skull reaches aside, ahead and back.</summary>
    readonly record struct Cut(float Height, float HalfWidth, float Front, float Back);

    /// <summary>One line around the head, in millimetres above the chin: it runs lower at the face than at ears and nape, as the jaw does.</summary>
    readonly record struct Line(float Face, float Ear, float Nape, float HalfWidth, float Front, float Back);

    /// <summary>Metres from chin to crown.</summary>
    public const float Length = 0.206f;

    /// <summary>Metres that the painted face covers, from a little under the chin up to the hair.</summary>
    public const float PaintedWidth = 0.146f, PaintedHeight = 0.1785f, PaintedBelowChin = 0.008f;

    /// <summary>Radians by which the bone of the lids turns to close the eyes.</summary>
    public const float Blink = 0.40f;

    /// <summary>The light on the sides of a head, in red, green and blue: they lie in the shade of hair.</summary>
    public static readonly Vector3 Aside = new(0.84f, 0.74f, 0.73f);

    /// <summary>Metres over the joint of the neck below which skin lies still under a collar, however the head turns.</summary>
    const float Collar = 0.020f;

    /// <summary>Millimetres that a man's neck reaches aside and back where the skull begins: it is as broad as his jaw.</summary>
    const float NeckWidth = 43, NeckBack = 51;

    /// <summary>The skull on which hair and hats lie.</summary>
    static readonly Cut[] cuts =
    [
        new(0.00f, 0.0385f, 0.073f, 0.070f), new(0.07f, 0.0446f, 0.081f, 0.073f), new(0.175f, 0.0493f, 0.083f, 0.077f),
        new(0.25f, 0.0531f, 0.0845f, 0.082f), new(0.33f, 0.0564f, 0.0845f, 0.0875f),
        new(0.38f, 0.0587f, 0.0840f, 0.0905f), new(0.47f, 0.0616f, 0.0850f, 0.0950f), new(0.555f, 0.0635f, 0.0870f, 0.0970f),
        new(0.64f, 0.0644f, 0.0880f, 0.0975f),
    ];

    /// <summary>The lines from below the jaw up to the brows; the dome of the skull lies above them.</summary>
    static readonly Line[] lines =
    [
        new(9, 37, 30, 29.0f, 26, 44), new(7, 40, 38, 37.0f, 46, 46), new(3, 43, 47, 45.0f, 66, 53), new(12, 48, 56, 50.5f, 74, 63),
        new(22.5f, 54, 63, 54.2f, 77, 72), new(33.6f, 60, 69, 57.0f, 79, 78), new(44, 66, 75, 58.8f, 80, 83),
        new(56, 74, 81, 60.4f, 81, 88), new(72, 84, 88, 61.2f, 81.5f, 92),
        new(88, 95, 98, 62.0f, 82.5f, 95), new(104, 108, 109, 62.9f, 84.5f, 96.5f), new(119, 120, 121, 63.6f, 86.5f, 97),
        new(131.84f, 131.84f, 131.84f, 64.4f, 87, 97.2f),
        new(145, 145, 145, 63.9f, 86.5f, 96),
    ];

    /// <summary>
    /// The number of cuts between two lines, from the second one on, and through the dome over them. The eyes open along one of these cuts, and the
    /// lips meet on another.
    /// </summary>
    static readonly int[] between = [3, 5, 7, 8, 8, 9, 9, 9, 9, 7, 4];
    const int Slit = 9, Mouth = 5, Above = 10;

    /// <summary>Degrees from the nose to the back of the head for the columns of one half: most of them are on the face.</summary>
    static readonly float[] half =
        [1.6f, 3.2f, 4.8f, 6.4f, 8, 9.6f, .. Enumerable.Range(0, 15).Select(static step => 12 + step * 2.4f), 49, 53, 57, 63,
            72, 84, 100, 118, 138, 160];

    static readonly float[] columns =
        [0, .. half.Reverse().Select(static degrees => 180 - degrees), 180, .. half.Select(static degrees => 180 + degrees)];

    /// <summary>The columns in which an eye's corners lie, in degrees from the nose.</summary>
    const float InnerCorner = 14.4f, OuterCorner = 45.6f;

    /// <summary>The height at which the dome of the skull begins, as a share from chin to crown.</summary>
    public static float Brows => cuts[^1].Height;

    public int Tribe => tribe;

    /// <summary>
    /// Metres by which the surface may stray from the modelled one; 0 keeps the whole grid, which is finer than a crowd can afford.
    /// </summary>
    public float Tolerance { get; init; } = 0.0002f;

    public float Scale { get; } = figure.IsWoman ? 1.16f : 1.18f;

    public Vector3 Chin { get; } = figure.Rig.Joint("Head") + new Vector3(0, figure.IsWoman ? -0.021f : -0.026f, 0.008f);

    /// <summary>A point over the scalp: a share from chin to crown, and degrees from the back of the head over the right side.</summary>
    public Vector3 Skull(float height, float degrees, float above = 0) => Chin + Scalp(height, degrees, above) * Scale;

    /// <summary>A point over the scalp as seen from the chin, for a head of the usual size.</summary>
    public static Vector3 Scalp(float height, float degrees, float above = 0)
    {
        // The skull is a dome from the brows up.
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
            var aside = new Vector2(direction.X, direction.Z).Length();
            var degrees = MathF.Atan2(-direction.X / (brows.HalfWidth + above),
                -direction.Z / ((direction.Z > 0 ? brows.Front : brows.Back) + above)) * 180 / MathF.PI;
            var place = Skull(brows.Height, degrees, above);
            for (var step = 0; step < 6; step++)
            {
                var radius = new Vector2(place.X - Chin.X, place.Z - Chin.Z).Length() / Scale;
                place = Skull(Math.Max(brows.Height + direction.Y / aside * radius / Length, 0), degrees, above);
            }
            return place;
        }
        var (x, z) = (direction.X / (brows.HalfWidth + above), direction.Z / ((direction.Z > 0 ? brows.Front : brows.Back) + above));
        var far = MathF.Pow(MathF.Abs(x), 2.2f) + MathF.Pow(MathF.Abs(z), 2.2f)
            + MathF.Pow(direction.Y / ((1 - brows.Height) * Length + above), 2.2f);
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
    /// <param name="hair">The beard's colour; null for that of the brows.</param>
    public MeshSketch Build(int face, Color skin, Color? hair = null)
    {
        var head = Build(face, skin, [hair], out var beards);
        return head.Add(beards[0]);
    }

    /// <summary>A head without a beard, and its beard in several colours; these are empty where none grows.</summary>
    public MeshSketch Build(int face, Color skin, IEnumerable<Color?> hair, out MeshSketch[] beards)
    {
        var look = FaceLook.Of(tribe, figure.IsWoman, face);
        // The neck has no tan, because any face is worn with any clothes.
        var head = Bare(look, face, look.Tanned(skin))
            .Paint(corner => Color.Lerp(corner.Color, Shaded(corner, skin), Math.Clamp((Chin.Y - 0.045f - corner.Position.Y) / 0.045f, 0, 1)));
        beards = [.. hair.Select(color => Beard(head, look, color))];
        return head;
    }

    /// <summary>A head without hair and beard.</summary>
    /// <param name="face">The field of the picture, from 1, in which its face is painted.</param>
    public MeshSketch Bare(FaceLook look, int face, Color skin) =>
        known.GetOrAdd((figure, tribe, Tolerance, look, face, skin), _ => new(() => Model(look, face, skin))).Value.Copy();

    /// <summary>Heads that were made already: half a town shares some, and each takes a second to make.</summary>
    static readonly ConcurrentDictionary<(Figure, int Tribe, float Tolerance, FaceLook, int Face, Color Skin), Lazy<MeshSketch>> known = [];

    MeshSketch Model(FaceLook look, int face, Color skin)
    {
        var (relief, muscles) = (new FaceRelief(look), new Muscles(figure.Rig, look));
        var (jaw, middle, skull) = Lines();
        var neck = figure.Rig.Joint("Neck");
        Vector3[][] throat = [Throat(0.152f, 0.0110f, figure.IsWoman ? 4 : 9), Throat(0.090f, 0.0114f, figure.IsWoman ? 4 : 6),
            Throat(0.046f, 0.0085f, 6), Throat(0.028f, 0.0050f, 1.2f),
            NeckRing(neck + new Vector3(0, 0.030f, 0.004f), figure.IsWoman ? 0.0425f : 0.0555f),
            NeckRing(neck + new Vector3(0, 0.042f, 0.010f), figure.IsWoman ? 0.0385f : 0.0525f)];

        // The head's parts meet on lines that leave the mouth and the eyes open.
        var (neckBone, headBone) = (figure.Rig["Neck"], figure.Rig["Head"]);
        Vector3[][] jawRings = [.. jaw.Select(line => Ring(line, -1))], faceRings = [.. middle.Select(line => Ring(line, -1))];
        Part(jawRings[^1], faceRings[0], look);
        var sketch = MeshSketch.Loft([.. throat, .. jawRings], startCap: false, endCap: false)
            .Add(MeshSketch.Loft(faceRings, startCap: false, endCap: false))
            .Add(MeshSketch.Loft([.. skull.Select(line => Ring(line, 1))], startCap: false))
            .Wear(Pattern.Plain, skin).Paint(corner => Shaded(corner, skin)).Add(Ear(skin)).Smooth(85)
            .Bind(point => point.Y < neck.Y + Collar ? BoneShares.Of([(figure.Rig["Chest"], 1)])
                : point.Y < Chin.Y ? BoneShares.Between(neckBone, headBone, (point.Y - neck.Y - Collar) / (Chin.Y - neck.Y - Collar))
                : muscles.At((point - Chin) * (1000 / Scale)));
        Soften(sketch);
        var eyes = Eye(look, skin).Double().Bind(headBone).LitFrom(0.015f);                    // their shade is painted
        Paint(sketch, face);
        Paint(eyes, face);
        var mouth = InsideMouth(jawRings[^1], faceRings[0], look, muscles);
        if (look.IsWoman) Shorten(sketch);
        return (Tolerance > 0 ? sketch.Coarse(Tolerance, Coarsening.Face) : sketch).Add(eyes).Add(mouth);      // cheeks need no fine grid

        Vector3[] Ring(Line line, int side) => [.. columns.Select(degrees => Place(line, degrees, look, relief, side))];
    }

    /// <summary>A beard, which goes with the jaw and the lips that it grows on.</summary>
    public MeshSketch Beard(MeshSketch head, FaceLook look, Color? hair = null)
    {
        var beard = new BeardMaker(figure, spot => OnFace(head, spot))
            .Make(look, hair ?? new(look.Hair.Red / 255f, look.Hair.Green / 255f, look.Hair.Blue / 255f));
        var (muscles, headBone) = (new Muscles(figure.Rig, look), figure.Rig["Head"]);
        foreach (ref var corner in beard.Corners)
        {
            var place = (corner.Position - Chin) * (1000 / Scale);
            var face = muscles.At(place with { Y = Math.Max(place.Y, 0), Z = Math.Max(place.Z, 60) });      // parts below the chin follow the chin
            corner.Bones = BoneShares.Of(corner.Bones.All.SelectMany(hung => hung.Bone != headBone ? [hung]
                : face.All.Select(entry => (entry.Bone, entry.Weight * hung.Weight))));
        }
        return beard;
    }

    /// <summary>The left eyeball between the lids, and a piece that stands in for the upper lid where simpler looks lose it.</summary>
    MeshSketch Eye(FaceLook look, Color skin)
    {
        const int Steps = 10, Rows = 6;
        const float Above = 10, Below = 2.4f, Beside = 6;
        var sketch = new MeshSketch();
        for (var row = 0; row < Rows; row++)
            for (var step = 0; step < Steps; step++)
                sketch.Quad(At(row, step), At(row, step + 1), At(row + 1, step + 1), At(row + 1, step));
        return sketch;

        Corner At(int row, int step)
        {
            var (upper, lower) = look.Eye((float)step / Steps);
            var spot = Vector2.Lerp(lower - new Vector2(0, Below), upper + new Vector2(0, Above), (float)row / Rows);
            var depth = FaceRelief.Ball(spot.X, spot.Y);
            if (step == 0) spot.X -= Beside;                                       // hides the gap beside the eye from whoever looks from the side
            return new(Chin + new Vector3(spot, depth) * (0.001f * Scale))
            {
                Normal = Vector3.Normalize(new(spot - FaceRelief.EyeMiddle, FaceRelief.EyeRadius)),
                Color = skin,
            };
        }
    }

    /// <summary>About how far a skull without nose and lips stands out at a place that is seen from the front, in millimetres.</summary>
    public static float Front(float x, float y)
    {
        const int Chin = 2;
        var next = Math.Clamp(Array.FindIndex(lines, line => line.Face > y), Chin + 1, lines.Length - 1);
        var line = Blend(lines[Math.Max(next - 2, Chin)], lines[next - 1], lines[next], lines[Math.Min(next + 1, lines.Length - 1)],
            Math.Clamp((y - lines[next - 1].Face) / (lines[next].Face - lines[next - 1].Face), 0, 1));
        return line.Front * MathF.Pow(1 - MathF.Pow(Math.Min(MathF.Abs(x) / line.HalfWidth, 0.97f), 2.9f), 1 / 2.9f);
    }

    /// <summary>The place on the skin at a point of the painted face. Points beside a narrow face lie on its edge.</summary>
    (Vector3 Point, Vector3 Normal) OnFace(MeshSketch head, Vector2 spot)
    {
        var place = new Vector2(Chin.X, Chin.Y) + spot * (0.001f * Scale);
        var corners = head.Corners;
        var found = (Point: new Vector3(float.NegativeInfinity), Normal: Vector3.Zero);
        for (var i = 0; i < corners.Length; i += 3)
        {
            var (a, b, c) = (corners[i], corners[i + 1], corners[i + 2]);
            if (a.Position.Z < Chin.Z || a.Normal.Z < 0) continue;
            var (u, v, w) = (Area(b.Position, c.Position), Area(c.Position, a.Position), Area(a.Position, b.Position));
            var area = u + v + w;
            if (u < 0 || v < 0 || w < 0 || area <= 0) continue;
            var point = (a.Position * u + b.Position * v + c.Position * w) / area;
            // behind the chin is the neck
            if (point.Z > found.Point.Z) found = (point, Vector3.Normalize((a.Normal * u + b.Normal * v + c.Normal * w) / area));
        }
        if (found.Normal != Vector3.Zero) return found;
        return MathF.Abs(spot.X) > 1 ? OnFace(head, spot with { X = spot.X * 0.96f }) : throw new ArgumentException("The face does not reach so far");

        float Area(Vector3 from, Vector3 to) => (from.X - place.X) * (to.Y - place.Y) - (from.Y - place.Y) * (to.X - place.X);
    }

    /// <summary>
    /// The lines of the table and those between them, in three parts: up to where the lips meet, up to the slit of the eyes, and the rest.
    /// </summary>
    static (List<Line> Jaw, List<Line> Face, List<Line> Skull) Lines()
    {
        var all = new List<Line>();
        for (var i = 1; i + 2 < lines.Length; i++)
            for (var step = 0; step < between[i - 1]; step++)
                all.Add(Blend(lines[i - 1], lines[i], lines[i + 1], lines[i + 2], (float)step / between[i - 1]));
        var brows = lines[^2];
        for (var step = 0; step <= Above; step++)
        {
            var rise = MathF.Sin(MathF.PI / 2 * step / Above);
            var (height, wide) = (brows.Face + (Length * 1000 - brows.Face) * rise, Math.Max(MathF.Pow(1 - MathF.Pow(rise, 2.2f), 1 / 2.2f), 0.02f));
            all.Add(new(height, height, height, brows.HalfWidth * wide, brows.Front * wide, brows.Back * wide));
        }
        var (lips, slit) = (between[..(Mouth - 1)].Sum(), between[..(Slit - 1)].Sum());
        return (all[..(lips + 1)], all[lips..(slit + 1)], all[slit..]);
    }

    static Line Blend(in Line before, in Line from, in Line to, in Line after, float share)
    {
        return new(Mix(before.Face, from.Face, to.Face, after.Face), Mix(before.Ear, from.Ear, to.Ear, after.Ear),
            Mix(before.Nape, from.Nape, to.Nape, after.Nape), Mix(before.HalfWidth, from.HalfWidth, to.HalfWidth, after.HalfWidth),
            Mix(before.Front, from.Front, to.Front, after.Front), Mix(before.Back, from.Back, to.Back, after.Back));

        float Mix(float a, float b, float c, float d) => SmoothCurve.Through(a, b, c, d, share);
    }

    /// <param name="side">1 above the slit of the eyes, -1 below it.</param>
    Vector3 Place(in Line line, float degrees, FaceLook look, FaceRelief relief, int side)
    {
        var place = Bone(line, degrees, look);
        if (degrees is > 90 and < 270)
        {
            var front = Math.Clamp(-3 * MathF.Cos(degrees * MathF.PI / 180), 0, 1);
            var lies = place.Z;
            var moved = Opened(place, degrees - 180, look, side);
            var wide = line.HalfWidth * Slim(place.Y, look);
            lies *= Bulge(moved.X / wide) / Bulge(place.X / wide);
            place = new(moved, lies);
            place.Z += (relief.Skin(place.X, place.Y, lies) - lies) * front * Math.Clamp((lies - 40) / 30, 0, 1);
        }
        return Chin + place * (0.001f * Scale);

        static float Bulge(float aside) => MathF.Pow(1 - MathF.Pow(Math.Min(MathF.Abs(aside), 0.97f), 2.9f), 1 / 2.9f);
    }

    /// <summary>A point of the bare skull, in millimetres from the chin.</summary>
    Vector3 Bone(in Line line, float degrees, FaceLook look)
    {
        var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
        var aside = sin * sin;
        var height = line.Ear + ((cos > 0 ? line.Nape : line.Face) - line.Ear) * (1 - MathF.Pow(aside, look.Roundness + (figure.IsWoman ? 0 : 0.1f)));
        // The neck begins behind the jaw's corners.
        var neck = 1 - 0.30f * Math.Clamp(cos * 2.2f, 0, 1) * Math.Clamp((88 - height) / 40, 0, 1);
        // a face has a front and sides, a skull is round
        var planes = cos < 0 ? 0.7f * Math.Clamp((124 - height) / 24, 0, 1) * Math.Clamp((height - 20) / 50, 0, 1) : 0;
        var (wide, back) = (line.HalfWidth * Slim(height, look) * neck, line.Back);
        // The neck is only broad from the jaw's corners backwards: a chin is as slender as its face.
        var besideChin = cos > 0 ? 1 : Ease.Step(0.15f, 0.90f, aside);
        if (!figure.IsWoman && line.Face < lines[4].Face) (wide, back) = (Math.Max(wide, NeckWidth * besideChin), Math.Max(back, NeckBack));
        return Round(degrees, wide, line.Front, back, 2.2f + planes) with { Y = height };
    }

    /// <summary>How much narrower a face is at a height than the table says.</summary>
    float Slim(float height, FaceLook look)
    {
        var below = Math.Clamp(1 - height / 90, 0, 1);
        return (figure.IsWoman ? 0.95f : 1) + (0.7f * look.Jaw + (figure.IsWoman ? -0.21f : -0.11f)) * below
            + (0.8f * look.ChinWidth - (figure.IsWoman ? 0.17f : 0.24f)) * below * below * below;
    }

    /// <summary>
    /// The place of a point of the skull once eyes and mouth are there: skin around the eyes gives way to them, and follows the lips.
    /// </summary>
    /// <param name="degrees">Degrees from the nose.</param>
    Vector2 Opened(Vector3 place, float degrees, FaceLook look, int side)
    {
        const float Up = 26, Down = 24, Aside = 13;
        var far = MathF.Abs(degrees);
        var corner = Math.Clamp(far, InnerCorner, OuterCorner);
        var slit = Bone(lines[Slit], 180 + far, look);
        var beyond = slit.X - Bone(lines[Slit], 180 + corner, look).X;
        var (upper, lower) = look.Eye((corner - InnerCorner) / (OuterCorner - InnerCorner));
        var lid = (side > 0 || far != corner ? upper : lower) + new Vector2(beyond, 0);
        var (away, apart) = ((place.Y - slit.Y) / (side > 0 ? Up : -Down), MathF.Abs(beyond) / Aside);
        var share = Ease.Step(1, 0, away) * Ease.Step(1, 0, apart);
        var moved = new Vector2(MathF.Abs(place.X), place.Y) + (lid - new Vector2(slit.X, slit.Y)) * share;
        var lips = Bone(lines[Mouth], 180 + far, look);
        var near = Ease.Step(17, 0, MathF.Abs(place.Y - lips.Y)) * Ease.Step(14, 0, lips.X - look.MouthHalf);
        moved.Y += (look.MouthLine(MathF.Sign(place.X) * Math.Min(lips.X, look.MouthHalf)) - lips.Y) * near;
        return moved with { X = moved.X * MathF.Sign(place.X) };
    }

    /// <summary>Rounds the shading of cheeks, neck and breast, which shows no edge then; the nose keeps its own.</summary>
    void Soften(MeshSketch sketch)
    {
        var (middle, size) = (new Vector3(0, 0.096f, 0), new Vector3(0.072f, 0.112f, 0.088f));
        foreach (ref var corner in sketch.Corners)
        {
            var place = (corner.Position - Chin) / Scale;
            var aside = MathF.Abs(place.X);
            var nose = Near(aside / 0.020f, (place.Y - 0.072f) / 0.030f);
            var share = (figure.IsWoman ? 0.38f : 0.26f) * Math.Clamp(place.Z / 0.035f, 0, 1)
                * Math.Clamp(place.Y / 0.020f, 0, 1) * (1 - (figure.IsWoman ? 0.25f : 0.60f) * nose);
            var underEye = Near((aside - 0.027f) / 0.016f, (place.Y - 0.075f) / 0.007f);       // where the lid runs out, a crease would gleam
            share = Math.Max(share, 0.75f * underEye * (1 - nose));
            if (figure.IsWoman)                                    // no wedge of shade lies beside a slender nose, at its bridge or its wings
                share = Math.Max(share, Math.Max(0.76f * Near(aside / 0.024f, (place.Y - 0.088f) / 0.023f),
                    0.70f * Near((aside - 0.016f) / 0.010f, (place.Y - 0.064f) / 0.016f)));
            corner.Normal = Vector3.Normalize(Vector3.Lerp(corner.Normal, Vector3.Normalize((place - middle) / (size * size)), share));
            // Light from the skin below keeps the underside of the nose from being black.
            if (corner.Normal.Y < 0) corner.Normal = (corner.Normal * new Vector3(1, 1 - 0.45f * nose, 1)).Normalized();
            var slope = new Vector3(place.X, 0, Math.Max(place.Z + 0.020f, 0.010f)).Normalized() + 0.35f * Vector3.UnitY;
            corner.Normal = Vector3.Normalize(Vector3.Lerp(corner.Normal, slope.Normalized(),
                0.8f * Math.Clamp(-place.Y / 0.012f, 0, 1) * Math.Clamp((place.Z + 0.030f) / 0.020f, 0, 1)));
        }

        static float Near(float across, float up) => MathF.Exp(-across * across - up * up);
    }

    /// <summary>Makes a woman's chin short, along with the paint on it.</summary>
    void Shorten(MeshSketch sketch)
    {
        const float Lift = 2.5f;
        foreach (ref var corner in sketch.Corners)
        {
            var place = (corner.Position - Chin) * (1000 / Scale);
            var front = Ease.Step(0, 45, place.Z);
            corner.Position += new Vector3(0, 0.001f * Scale * Lift * front * Ease.Step(34, 6, place.Y) * Ease.Step(-34, -4, place.Y), 0);
        }
    }

    /// <summary>A cut through the neck, which begins lower below the chin than at the nape.</summary>
    static Vector3[] NeckRing(Vector3 center, float radius) => [.. columns.Select(degrees =>
    {
        var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
        return center + new Vector3(-sin, 0.16f * cos, -cos) * radius;
    })];

    /// <summary>A ring where the neck runs out over the breast, with metres down at the front and above the skin. Collars hide its sides.</summary>
    /// <param name="narrow">How soon the ring slips under the cloth on its way to the sides.</param>
    Vector3[] Throat(float down, float above, float narrow) => [.. columns.Select(degrees =>
    {
        var front = MathF.Pow(Math.Max(-MathF.Cos(degrees * MathF.PI / 180), 0), narrow);
        return figure.Trunk(degrees / 360, 1.524f - down * front, (above + 0.004f) * front * front - 0.004f);
    })];

    /// <summary>The colour of skin under the chin, which throws a warm shadow down to the collar bones.</summary>
    Color Shaded(in Corner corner, Color skin)
    {
        var below = (Chin.Y - corner.Position.Y) / Scale;
        var shade = 0.52f * Math.Clamp((below + 0.007f) / 0.018f, 0, 1) * Math.Clamp((0.115f - below) / 0.085f, 0, 1);
        var aside = Vector3.Lerp(Vector3.One, Aside,
            Math.Clamp((MathF.Abs(corner.Position.X) / Scale - 0.043f) / 0.011f, 0, 1) * Math.Clamp(1.2f - below / 0.020f, 0, 1));
        return new(skin.R * aside.X * (1 - 0.80f * shade), skin.G * aside.Y * (1 - shade), skin.B * aside.Z * (1 - 1.05f * shade), skin.A);
    }

    /// <summary>The outline of an ear from the temple down to the lobe and up behind, in millimetres backwards and up.</summary>
    static readonly Vector2[] earOutline =
    [
        new(0, 6), new(-1, -5), new(-1, -17), new(1, -25.5f), new(7, -28), new(13.5f, -24), new(19, -15),
        new(24.5f, -6), new(28.5f, 5), new(28.5f, 16), new(23, 25), new(14, 28), new(6, 25), new(1, 17),
    ];

    /// <summary>The cuts of the left ear from its rim inwards: their size, and how far they stand out.</summary>
    static readonly (float Size, float Out)[] earCuts =
        [(0.72f, -8), (1, 2), (1.03f, 6), (0.95f, 8.2f), (0.84f, 6.8f), (0.72f, 4.6f), (0.56f, 5.4f), (0.34f, 1.6f)];

    MeshSketch Ear(Color skin)
    {
        const int Rim = 5;
        var hollow = new Vector2(10.5f, 0);
        var outline = Tailor.Curve([.. earOutline.Append(earOutline[0]).Select(static point => new Vector3(point, 0))], steps: 2)
            .SkipLast(1).Select(static point => new Vector2(point.X, point.Y)).ToList();
        Vector3[][] rings = [.. earCuts.Select(cut => outline.Select(point =>
        {
            var place = hollow + (point - hollow) * cut.Size;
            var rolled = 0.15f + 0.85f * Ease.Step(-1, 12, point.X);                      // its front runs out into the cheek
            return new Vector3(cut.Out > 0 ? cut.Out * rolled : cut.Out, place.Y, hollow.X - place.X) * 0.001f;
        }).ToArray())];
        var (rim, inside) = (Color.Lerp(skin, Dyes.Hex("B4644E"), 0.42f), Color.Lerp(skin, Dyes.Hex("7A4030"), 0.46f));
        return MeshSketch.Loft(rings[..Rim], startCap: false, endCap: false).Wear(Pattern.Plain, rim)
            .Add(MeshSketch.Loft(rings[(Rim - 1)..], startCap: false).Wear(Pattern.Plain, inside))
            .Smooth(75).Turn(Vector3.UnitY, 2).Turn(Vector3.UnitX, -8)
            .Scale(figure.IsWoman ? 0.60f : 0.76f).Move(figure.IsWoman ? 0.0530f : 0.0565f, 0.38f * Length, -0.006f).Scale(Scale).Move(Chin).Double();
    }

    /// <summary>Gives the head its places in the picture: the painted face at the front, plain skin behind the ears and under the chin.</summary>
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
                corner.Color = Color.White.WithAlpha(corner.Color.A);
                corner.TexCoord = new Vector2((face - 1 + across) * PatternExtensions.FaceWidth,
                    down * PatternExtensions.FaceHeight) / PatternExtensions.PictureSize;
            }
        }
    }
}
