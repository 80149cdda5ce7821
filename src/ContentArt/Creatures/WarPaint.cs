using Vantor.ContentArt.Modelling;
using Vantor.ContentArt.People;
using Vantor.Engine;

namespace Vantor.ContentArt.Creatures;

/// <summary>Paints an ogre's skin: what its muscles shade, veins and scars, and the colours that fingers have laid over all that.</summary>
sealed class WarPaint
{
    static readonly Noise chance = new(31), veins = new(7);

    static readonly Color scar = Dyes.Hex("D8A090");

    /// <summary>A line over the clay that is thinnest at its end.</summary>
    readonly record struct Stroke(Vector3[] Way, float Width)
    {
        /// <summary>Metres to the stroke's edge, below 0 within it.</summary>
        public float Distance(Vector3 point)
        {
            var nearest = float.PositiveInfinity;
            for (var i = 1; i < Way.Length; i++)
            {
                var (from, way) = (Way[i - 1], Way[i] - Way[i - 1]);
                var share = Math.Clamp(Vector3.Dot(point - from, way) / way.LengthSquared(), 0, 1);
                nearest = Math.Min(nearest, Vector3.Distance(point, from + way * share) - Width * (1 - 0.7f * (i - 1 + share) / (Way.Length - 1)));
            }
            return nearest;
        }
    }

    readonly Clay clay;
    readonly Color paint;
    readonly Stroke[] strokes, scars;

    /// <summary>How much veins show; those of men hardly do.</summary>
    readonly float blue;

    /// <summary>The design of tattoos, for a man.</summary>
    public const int Tattooed = 3;

    /// <param name="design">The number of the design, by which the ogres of a pack differ.</param>
    public WarPaint(Clay clay, int design)
    {
        (this.clay, blue) = (clay, design == Tattooed ? 0.25f : 1);
        paint = Dyes.Hex(design switch { 0 => "F2EADA", 1 => "F0B63C", Tattooed => "16306A", _ => "F4F0E6" });
        strokes = design switch
        {
            // A paw's five claws over breast and shoulder, and a band over the eyes.
            0 =>
            [
                .. Enumerable.Range(0, 4)
                    .Select(claw => Around(-62 + 9 * claw, 1.235f - 0.012f * claw, 24 + 12 * claw, 0.985f + 0.030f * claw, 0.026f)),
                .. Enumerable.Range(0, 4).Select(claw => Around(-120 - 10 * claw, 1.25f, -205 - 8 * claw, 1.00f + 0.035f * claw, 0.026f)),
                Over(-75, 0.070f, 75, 0.070f, 0.026f), Over(-42, 0.030f, -30, -0.075f, 0.014f), Over(42, 0.030f, 30, -0.075f, 0.014f),
            ],
            // Ribs before and behind, and a chin of stripes.
            1 =>
            [
                .. new[] { -1, 1 }.SelectMany(side => Enumerable.Range(0, 4).SelectMany(rib => new[]
                {
                    Around(side * 8, 1.16f - 0.062f * rib, side * 62, 1.20f - 0.062f * rib, 0.019f),
                    Around(side * 172, 1.17f - 0.070f * rib, side * 112, 1.22f - 0.070f * rib, 0.021f),
                })),
                .. new[] { -34, -12, 12, 34 }.Select(turn => Over(turn, -0.030f, turn * 0.8f, -0.110f, 0.012f)), Over(0, 0.20f, 0, 0.085f, 0.022f),
            ],
            // Waves that break over breast and shoulder blades, and bands around the arms.
            Tattooed =>
            [
                Spiral(34, 1.365f, 0.066f), Spiral(-34, 1.365f, -0.066f), Spiral(152, 1.370f, 0.078f), Spiral(208, 1.370f, -0.078f),
                .. new[] { -1, 1 }.SelectMany(side => Enumerable.Range(0, 3)
                    .Select(crest => Around(side * (64 - 7 * crest), 1.30f - 0.050f * crest, side * (20 + 5 * crest),
                        1.235f - 0.055f * crest, 0.010f))),
                .. new[] { -1, 1 }.SelectMany(side => Enumerable.Range(0, 3)
                    .Select(crest => Around(180 + side * (6 + 4 * crest), 1.250f - 0.060f * crest, 180 + side * (44 - 6 * crest),
                        1.300f - 0.055f * crest, 0.011f))),
                Band(0.10f, 0.004f, 0.010f),
                .. new[] { 0.20f, 0.25f, 0.30f }.Select(along => Band(along, 0.020f, 0.0065f)), Band(0.36f, 0.004f, 0.009f),
            ],
            // A moon on the belly, another one on the back, and tears.
            _ =>
            [
                Ring(0, 1.00f, 0.090f), Ring(180, 1.10f, 0.105f), Around(0, 1.03f, 0, 0.97f, 0.030f), Around(180, 1.13f, 180, 1.07f, 0.034f),
                Over(-30, 0.075f, -26, -0.090f, 0.020f), Over(30, 0.075f, 26, -0.090f, 0.020f),
                .. new[] { -52, 52 }.Select(turn => Around(turn, 1.21f, turn * 0.8f, 1.08f, 0.024f)),
            ],
        };
        scars = design switch
        {
            0 => [Around(28, 1.17f, 54, 1.02f, 0.006f), Around(150, 1.20f, 118, 1.02f, 0.007f)],
            1 => [Around(-48, 1.10f, 12, 0.90f, 0.008f), Around(200, 1.02f, 165, 1.12f, 0.006f)],
            _ => [Around(-20, 1.20f, -58, 1.06f, 0.007f), Around(-140, 1.18f, -165, 0.98f, 0.007f), Around(-132, 1.14f, -150, 0.98f, 0.006f)],
        };
    }

    /// <summary>A stroke around the trunk, by degrees from the front and metres of height.</summary>
    Stroke Around(float fromTurn, float fromHeight, float toTurn, float toHeight, float width) =>
        Line(Vector3.Zero, fromTurn, fromHeight, toTurn, toHeight, width);

    /// <summary>A stroke over the face, by degrees from the nose and metres above the neck's end.</summary>
    Stroke Over(float fromTurn, float fromHeight, float toTurn, float toHeight, float width) =>
        Line(Ogre.HeadAt + new Vector3(0, 0, 0.03f), fromTurn, fromHeight, toTurn, toHeight, width);

    Stroke Line(Vector3 axis, float fromTurn, float fromHeight, float toTurn, float toHeight, float width) =>
        new([.. Enumerable.Range(0, 9)
            .Select(step => On(axis, Geometry.Lerp(fromTurn, toTurn, step / 8f), Geometry.Lerp(fromHeight, toHeight, step / 8f)))], width);

    Stroke Ring(float turn, float height, float radius) => new([.. Enumerable.Range(0, 15).Select(step =>
    {
        var (sin, cos) = MathF.SinCos(step * MathF.Tau / 15);
        return On(default, turn + sin * radius * 260, height + cos * radius);
    })], 0.024f);

    Stroke Spiral(float turn, float height, float radius) => new([.. Enumerable.Range(0, 26).Select(step =>
    {
        var (sin, cos) = MathF.SinCos(step * 0.42f);
        var wide = (1 - step / 27f) * radius;
        return On(default, turn + sin * wide * 320, height + cos * MathF.Abs(wide));
    })], 0.010f);

    /// <summary>A band around the arm in waves, so many metres from the shoulder.</summary>
    Stroke Band(float along, float wave, float width) => new([.. Enumerable.Range(0, 33).Select(step =>
    {
        var (sin, cos) = MathF.SinCos(step * MathF.Tau / 32);
        var inside = Figure.Man.Rig.Joint("L UpperArm") + Figure.ArmDirection * (along + wave * MathF.Sin(step * MathF.Tau / 4));
        return clay.Above(inside, Figure.PalmDirection * cos + Vector3.UnitZ * sin, 0);
    })], width);

    Vector3 On(Vector3 axis, float turn, float height)
    {
        var (sin, cos) = MathF.SinCos(turn * MathF.PI / 180);
        return clay.Above(axis + new Vector3(0, height, 0), new(sin, 0, cos), 0);
    }

    public Color At(Vector3 at, Vector3 outwards)
    {
        var (mottled, rough) = (Cloud(at, 6), Cloud(at, 60));
        var open = Math.Clamp(clay.Distance(at + outwards * 0.06f) / 0.06f, 0, 1);
        var form = Math.Clamp(2.2f * Bend(at, 0.009f), -0.48f, 0.16f) + Math.Clamp(1.2f * Bend(at, 0.035f), -0.22f, 0.14f);
        var fibres = veins.At(at.X * 55 + at.Y * 9, at.Z * 55 + at.Y * 5);
        var light = (0.76f + form + 0.05f * fibres + 0.07f * rough + 0.10f * mottled) * (0.62f + 0.38f * open);

        // Blood shows where the skin is thin and in its folds.
        var blood = Math.Clamp(-1.6f * form + 0.5f * mottled, 0, 0.6f);
        var color = new Color(light * (1 + 0.10f * blood), light * (1 - 0.34f * blood), light * (1 - 0.26f * blood));
        var vein = Vein(at);
        color = Color.Lerp(color, color * new Color(0.70f, 0.62f, 0.86f), vein * blue);

        foreach (var cut in scars)
        {
            var edge = cut.Distance(at) + 0.0015f * rough;
            color = Color.Lerp(color, edge < 0 ? scar * new Color(light, light, light, 0.45f) : color * new Color(0.62f, 0.50f, 0.50f),
                edge < 0 ? 0.85f : Math.Clamp(1 - edge / 0.006f, 0, 1));
        }

        var far = float.PositiveInfinity;
        foreach (var stroke in strokes) far = Math.Min(far, stroke.Distance(at));
        var cover = Math.Clamp(0.5f - (far + 0.005f * rough) / 0.004f, 0, 1) * Math.Clamp(1.3f + 1.3f * Cloud(at, 22) + 0.6f * form, 0.15f, 0.98f);
        return Color.Lerp(color, (paint * new Color(light, light, light)).WithAlpha(0), cover);
    }

    /// <summary>How much the clay bends outwards over a distance; below 0 it is a fold.</summary>
    float Bend(Vector3 at, float reach)
    {
        var sum = 0f;
        foreach (var way in (ReadOnlySpan<Vector3>)[Vector3.UnitX, Vector3.UnitY, Vector3.UnitZ])
            sum += clay.Distance(at + way * reach) + clay.Distance(at - way * reach);
        return sum / 6 / reach;
    }

    /// <summary>How much of a vein lies at a place: they branch over arms, neck and brow.</summary>
    static float Vein(Vector3 at)
    {
        var where = Math.Clamp((MathF.Abs(at.X) - 0.24f) * 9, 0, 1) + Math.Clamp((at.Y - 1.24f) * 9, 0, 1);
        var line = veins.Cloud(at.X * 9 + at.Z * 13, at.Y * 7 - at.Z * 10, 2);
        return Math.Min(where, 1) * Math.Clamp(1 - MathF.Abs(line) / 0.035f, 0, 1) * 0.8f;
    }

    static float Cloud(Vector3 at, float waves) => chance.Cloud((at.X + 0.6f * at.Z) * waves, (at.Y - 0.7f * at.Z) * waves, 3);
}
