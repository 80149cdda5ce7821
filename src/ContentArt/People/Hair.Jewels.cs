using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.People;

/// <summary>Knots and loops of hair, with their ties and jewels.</summary>
partial class Hair
{
    /// <summary>Metres from the scalp to a diadem, which lies on the hair that it holds.</summary>
    public const float UnderBand = 0.0165f;

    /// <summary>The height of a diadem at degrees from the face, as a share from chin to crown.</summary>
    public static float Band(float degrees) => 0.66f + 0.125f * MathF.Cos(degrees * MathF.PI / 180);

    /// <summary>Presses hair flat where something is bound around it.</summary>
    /// <param name="band">The height of the band, in the measures of <see cref="Band"/>.</param>
    MeshSketch Held(MeshSketch hair, Func<float, float> band, float pressed) => hair.Bend(point =>
    {
        const float Reach = 0.075f;
        var direction = Direction(point);
        var scalp = head.Dome(direction, 0);
        var above = (scalp.Y - head.Chin.Y) / (Head.Length * head.Scale) - band(MathF.Atan2(direction.X, direction.Z) * 180 / MathF.PI);
        return Vector3.Lerp(point, scalp, pressed * MathF.Exp(-MathF.Pow(above / Reach, 2)));
    });

    /// <summary>Hair that is wound into a ball.</summary>
    MeshSketch Knot(float height, float degrees, float radius) => Locks(11, around => [.. Enumerable.Range(0, 9).Select(step => {
        var fall = (2.5f - 2.3f * step / 8) + 0.05f;                         // from below to the top
        var (sin, cos) = MathF.SinCos(2 * MathF.PI * around + 1.6f * fall);
        return new Vector3(cos * MathF.Sin(fall), 0.86f * MathF.Cos(fall), -sin * MathF.Sin(fall)) * radius;
    })], new(0.0040f, Tip: 0.4f)).Fine().Add(MeshSketch.Sphere(0.96f * radius, 5, 3).Scale(1, 0.86f, 1))
        .Move(0, radius * 0.62f, 0).Transform(Upright(height, degrees, 0.010f)).Bind(bones.Head);

    /// <summary>A loop of twisted hair that stands on the head and leans aside.</summary>
    /// <param name="facing">Degrees by which it is turned, so that one sees through it from the front.</param>
    MeshSketch Loop(float height, float degrees, float high, float lean, float facing = 0)
    {
        var (sin, cos) = MathF.SinCos(lean * MathF.PI / 180);
        const int Steps = 26;
        var line = Enumerable.Range(0, Steps + 1).Select(step =>
        {
            var turn = ((float)step / Steps * 1.7f + 0.15f) * MathF.PI - 0.5f * MathF.PI;
            var (across, up) = (high * 0.42f * MathF.Cos(turn), high * (0.52f + 0.62f * MathF.Sin(turn)));
            return Vector3.Transform(new(0, up, across), Quaternion.CreateFromAxisAngle(Vector3.UnitY, facing * MathF.PI / 180))
                + new Vector3(up * sin, up * (cos - 1), 0);
        }).ToArray();
        // The loop is one smooth strand, as of oiled hair, with hairs that wind around it.
        return MeshSketch.Tube(line, share => new(0.0120f * (0.62f + 0.42f * MathF.Sin(share * MathF.PI))), 10).Smooth(90)
            .Texture(corner => HairPicture.Place(2 * corner.TexCoord.X + 1.6f * corner.TexCoord.Y, corner.TexCoord.Y, isGrowing: false,
                isOpen: false))
            .Transform(Upright(height, 360 - degrees, 0.010f)).Bind(bones.Head);
    }

    MeshSketch Tie(float height, float degrees, float radius, Dyes dyes) =>
        MeshSketch.Cylinder(radius, 0.012f, 9).Move(0, -0.004f, 0).Transform(Upright(height, degrees, 0.014f))
            .Bind(bones.Head).Wear(Pattern.Weave, dyes.Tribe);

    /// <summary>The golden ring that a tail comes out of.</summary>
    MeshSketch Ring(float height, Dyes dyes) =>
        MeshSketch.Lathe([new(0.019f, -0.004f), new(0.024f, 0), new(0.021f, 0.008f), new(0.022f, 0.016f),
            new(0.025f, 0.022f), new(0.017f, 0.024f)], 12)
        .Smooth(60).Turn(Vector3.UnitX, -62).Move(head.Skull(height, 0, 0.017f)).Bind(bones.Head).Wear(Pattern.Metal, dyes[Dye.Gold]);

    /// <summary>Two bands that hang from a tie and sway with the hair.</summary>
    /// <param name="behind">Metres by which the bands hang behind the tie: farther where a tail is in their way.</param>
    public MeshSketch Ribbons(float height, float length, float behind, Dyes dyes)
    {
        var root = head.Skull(height, 0, 0.020f);
        Vector3 At(float x, float down, float back) => root + new Vector3(x, -down, -back * behind - 0.28f * Math.Max(down - 0.10f, 0));
        var ribbon = MeshSketch.Tube(Tailor.Curve([root, At(0.026f, -0.012f, 0.3f), At(0.040f, 0.030f, 0.75f),
            At(0.046f, 0.35f * length, 1), At(0.066f, 0.62f * length, 0.9f), At(0.070f, 0.84f * length, 1), At(0.092f, length, 0.9f)], steps: 3),
            share => new(0.008f + 0.011f * share, 0.0009f), 4, up: Vector3.UnitY);
        return Swinging(ribbon.Double().Wear(Pattern.Weave, dyes.Tribe));
    }

    /// <summary>A ribbon that gathers the hair at the neck.</summary>
    public MeshSketch Bow(Dyes dyes)
    {
        var knot = head.Chin + new Vector3(0, -0.092f, -0.190f);
        var bow = MeshSketch.Sphere(1, 6, 4).Scale(0.012f, 0.014f, 0.010f);
        foreach (var (side, end) in new[] { (-1f, 0.17f), (1f, 0.23f) })
        {
            MeshSketch Band(float wide, params ReadOnlySpan<Vector3> way) =>
                MeshSketch.Tube(Tailor.Curve(way, steps: 3), share => new(wide * (0.6f + 0.4f * share), 0.0009f), 4, up: Vector3.UnitY)
                    .Scale(side, 1, 1);
            bow.Add(Band(0.013f, new(0, 0, 0), new(0.030f, 0.020f, -0.012f), new(0.066f, 0.018f, -0.010f), new(0.070f, -0.010f, 0),
                new(0.034f, -0.012f, 0.002f), new(0, 0, 0.002f)).Fine())
                .Add(Band(0.012f, new(0, 0, 0), new(0.016f, -0.20f * end, -0.030f), new(0.030f, -0.60f * end, -0.060f), new(0.062f, -end, -0.088f)));
        }
        return Swinging(bow.Move(knot).Double().Wear(Pattern.Weave, dyes.Light));
    }

    /// <summary>A small golden crown around a knot, with a pin through it.</summary>
    public MeshSketch Crown(float height, Dyes dyes, float size = 1)
    {
        var gold = MeshSketch.Lathe([new(0.030f, -0.004f), new(0.027f, 0.010f), new(0.030f, 0.026f), new(0.028f, 0.027f)], 14);
        foreach (var (aside, high) in new[] { (180f, 0.038f), (130f, 0.026f), (230f, 0.026f), (0f, 0.032f), (50f, 0.022f), (310f, 0.022f) })
            gold.Add(MeshSketch.Slab([new(-0.010f, 0), new(0.010f, 0), new(0.008f, high * 0.5f), new(0, high), new(-0.008f, high * 0.5f)], 0.003f)
                .Move(0, 0.018f, 0.029f).Turn(Vector3.UnitY, aside));
        gold.Add(MeshSketch.Tube([new(-0.070f, 0.014f, 0), new(0.070f, 0.014f, 0)], 0.0028f, 5));
        return gold.Smooth(50).Fine().Add(MeshSketch.Cylinder(0.0265f, 0.024f, 5)).Wear(Pattern.Metal, dyes[Dye.Gold])
            .Add(MeshSketch.Sphere(0.0065f, 7, 5).Move(0, 0.014f, 0.031f).Add(MeshSketch.Sphere(0.0065f, 7, 5).Move(0, 0.014f, -0.031f))
                .Add(MeshSketch.Sphere(0.0060f, 6, 4).Move(0.072f, 0.014f, 0).Double()).Fine().Wear(Pattern.Jade, dyes[Dye.Jade]))
            .Scale(size).Transform(Upright(height, 0, 0.012f)).Bind(bones.Head);
    }

    MeshSketch Blossom(float height, float degrees, Dyes dyes, float size = 1)
    {
        var petals = new MeshSketch();
        for (var petal = 0; petal < 5; petal++)
            petals.Add(MeshSketch.Sphere(1, 6, 4).Scale(0.0085f, 0.0100f, 0.0030f).Turn(Vector3.UnitX, -22).Move(0, 0.0105f, 0.002f)
                .Turn(Vector3.UnitZ, petal * 72));
        var pearls = new MeshSketch();
        foreach (var (x, count) in new[] { (-0.006f, 3), (0.006f, 5) })
            for (var pearl = 0; pearl < count; pearl++) pearls.Add(MeshSketch.Sphere(0.0026f, 5, 3).Move(x, -0.016f - pearl * 0.0095f, 0.003f));
        var place = head.Skull(height, degrees, size > 1 ? 0.035f : 0.026f);
        var outwards = Direction(place) with { Y = 0.15f };
        return petals.Wear(Pattern.Plain, dyes.Light)
            .Add(MeshSketch.Sphere(0.0042f, 6, 4).Move(0, 0, 0.004f).Wear(Pattern.Metal, dyes[Dye.Gold]))
            .Add(pearls.Wear(Pattern.Jade, dyes[Dye.White]))
            .Scale(size).Transform(Matrix4x4.CreateFromQuaternion(Geometry.Look(outwards, Vector3.UnitY))
                * Matrix4x4.CreateTranslation(place)).Bind(bones.Head).Fine();
    }

    /// <summary>A frame for things that stand upright on a place of the skull.</summary>
    Matrix4x4 Upright(float height, float degrees, float above)
    {
        var place = head.Skull(height, degrees, above);
        var up = Vector3.Normalize(place - head.Chin - new Vector3(0, 0.12f, 0));
        var turn = Geometry.Look(Vector3.Cross(up, Vector3.UnitX), up);
        return Matrix4x4.CreateFromQuaternion(turn) * Matrix4x4.CreateTranslation(place);
    }
}
