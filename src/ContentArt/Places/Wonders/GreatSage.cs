using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>
/// A sage whom a whole people carved out of a cliff: he sits in it with closed eyes, as high as a mountain, with some gold leaf left on
/// his skin and fires at his feet. His front is +z.
/// </summary>
static class GreatSage
{
    /// <summary>Metres in a unit of his measures, and how high his seat is.</summary>
    const float Size = 42, Seat = 7.6f;

    static readonly Color
        gold = new(1, 0.76f, 0.40f), bare = new(0.94f, 0.74f, 0.58f), robe = new(0.34f, 0.14f, 0.12f), faded = new(0.97f, 0.60f, 0.44f),
        hair = new(0.36f, 0.32f, 0.36f), chalk = new(0.78f, 0.66f, 0.62f), clay = new(0.52f, 0.40f, 0.40f),
            stone = new(0.94f, 0.84f, 0.74f),
        silk = new(0.56f, 0.09f, 0.09f), hem = new(1, 0.76f, 0.34f), petals = new(1, 0.62f, 0.56f), fire = new(1, 0.62f, 0.22f);

    static readonly Noise noise = new(31);

    /// <summary>Where fires burn on his terrace.</summary>
    public static IEnumerable<Vector3> Fires => new[] { 9f, 17, 25 }.SelectMany(static x =>
        new Vector3[] { new(x, 5.2f, 27), new(-x, 5.2f, 27) });

    public static MeshSketch Make()
    {
        var sage = Body().Add(Head().Move(0, -0.79f, 0).Scale(1.16f).Move(0, 0.79f, 0.01f)).Scale(Size).Move(0, Seat, 0);
        return sage.Add(Lotus()).Add(Cliff()).Add(Terrace());
    }

    /// <summary>Petals on which he sits.</summary>
    static MeshSketch Lotus()
    {
        var petal = MeshSketch.Sphere(1, 7, 5).Bend(static point =>
        {
            var up = (point.Y + 1) / 2;                                          // it narrows towards its tip, which bends outwards
            return new(point.X * (1 - 0.66f * up * up), 1.35f * (point.Y + 1), 0.30f * point.Z + 0.85f * up * up);
        }).Smooth(80).Of(Stuff.Plain)
            .Paint(static corner => Color.Lerp(bare, petals, Ease.Step(0.5f, 2.5f, corner.Position.Y)));
        var lotus = MeshSketch.Lathe([new(23, -3), new(24, 5), new(22, 7.8f), new(0, 8)], 26).Scale(1, 1, 0.82f).Of(Stuff.Plain, bare);
        foreach (var (count, size, away, low, lean) in new[] { (22, 3.5f, 23f, 1.2f, 8f), (22, 3.3f, 24.4f, 0.8f, 30) })
            for (var i = 0; i < count; i++)
            {
                var (sin, cos) = MathF.SinCos((i + 0.5f * (lean > 20 ? 1 : 0)) * MathF.Tau / count);
                lotus.Add(petal.Copy().Scale(size).Turn(Vector3.UnitX, lean).Turn(Vector3.UnitY, MathF.Atan2(sin, cos) * 180 / MathF.PI)
                    .Move(sin * away, low, cos * away * 0.82f));
            }
        return lotus.Move(0, 0, 3);
    }

    static MeshSketch Cliff() => new Outcrop(23, 72, 5.4f)
        .Add(new(0, -26), 68, 18, Outcrop.Table, longer: 1.9f).Add(new(-32, -10), 57, 12, Outcrop.Pillar)
            .Add(new(33, -11), 62, 12, Outcrop.Pillar)
        .Add(new(-49, -7), 36, 9.5f, Outcrop.Table).Add(new(51, -6), 41, 9, Outcrop.Spire).Add(new(-62, 0), 18, 8, Outcrop.Table)
            .Add(new(64, 0), 22, 8, Outcrop.Table)
        .Make(4400, 0.9f, chalk, clay);

    /// <summary>Steps between two walls lead up to him; bowls of fire stand there, halls on both sides, and silk hangs from the
    /// cliff.</summary>
    static MeshSketch Terrace()
    {
        var terrace = new MeshSketch();
        foreach (var (wide, high, ahead) in new[] { (64f, 3.2f, 30f), (52, 4.6f, 25) })
            terrace.Add(MeshSketch.Box(wide, high + 8, 22, 0.3f).Move(0, (high - 8) / 2, ahead - 11).Of(Stuff.Masonry, stone))
                .Add(MeshSketch.Box(wide + 0.8f, 0.5f, 22.8f).Move(0, high, ahead - 11).Of(Stuff.Plaster, stone));
        for (var step = 0; step < 14; step++)
            terrace.Add(MeshSketch.Box(11, 0.36f * step + 7, 0.9f).Move(0, (0.36f * step - 7) / 2, 40 - step).Of(Stuff.Plaster, stone));
        foreach (var at in Fires)
            terrace.Add(MeshSketch.Lathe([new(0.9f, -0.6f), new(0.6f, 0.3f), new(0.5f, 1), new(1.5f, 2), new(1.6f, 2.3f), new(1.2f, 2.2f)],
                10).Of(Stuff.Plain, new(0.42f, 0.30f, 0.24f)).Move(at))
                .Add(MeshSketch.Tube([at + new Vector3(0, 1.9f, 0), at + new Vector3(0.2f, 3.2f, 0), at + new Vector3(-0.1f, 4.6f, 0)],
                    static share => new(1.1f * (1.03f - share)), 7)
                    .Of(Stuff.Plain, fire).Cover(Grotto.Shining));
        foreach (var side in new[] { -1, 1 })
        {
            terrace.Add(Landmark.Pagoda(3, hasLight: true).Scale(1.25f).Move(side * 38, 1, 18));
            terrace.Add(Banner(4.4f, 30).Move(side * 31, 50, 3.5f)).Add(Banner(3, 18).Move(side * 49, 31, 4.5f));
        }
        return terrace;
    }

    /// <summary>A strip of silk that hangs from its upper edge and swells in the wind.</summary>
    static MeshSketch Banner(float wide, float high)
    {
        const int Rows = 10;
        var banner = new MeshSketch();
        foreach (var (from, to, color) in new[] { (-0.5f, -0.40f, hem), (-0.40f, 0.40f, silk), (0.40f, 0.5f, hem) })
        {
            var strip = new MeshSketch();
            for (var row = 0; row < Rows; row++) strip.Quad(Spot(from, row + 1), Spot(to, row + 1), Spot(to, row), Spot(from, row));
            banner.Add(strip.Smooth(80).Of(Stuff.Cloth, color));
        }
        for (var i = 0; i < 3; i++)
        {
            var (middle, half) = (new Vector3(0, -high * (0.22f + 0.26f * i), 2.7f), 0.26f * wide);
            banner.Add(new MeshSketch().Quad(middle - new Vector3(0, 1.5f * half, 0), middle + new Vector3(half, 0, 0),
                middle + new Vector3(0, 1.5f * half, 0), middle - new Vector3(half, 0, 0))
                .Flat().Of(Stuff.Plain, hem));
        }
        return banner.Line();

        Vector3 Spot(float aside, int row) => new(aside * wide, -high * row / Rows,
            0.8f * MathF.Sin(row * 1.1f + aside) * row / Rows + 1.5f);
    }

    static MeshSketch Body()
    {
        var body = Ruin.Carve(5600, static add =>
        {
            add(new(0, 0.15f, -0.02f), 0.20f, new(0, 0.20f, -0.02f), 0.19f, new(1.3f, 0.8f, 1));
            add(new(0, 0.32f, -0.03f), 0.175f, new(0, 0.60f, -0.04f), 0.165f, new(1.18f, 1, 0.78f));
            add(new(0.07f, 0.565f, 0.045f), 0.080f, new(0.07f, 0.53f, 0.05f), 0.080f);
            add(new(0.13f, 0.14f, 0.02f), 0.125f, new(0.43f, 0.105f, 0.18f), 0.095f);                 // he sits with crossed legs
            add(new(0.42f, 0.09f, 0.22f), 0.085f, new(0.04f, 0.08f, 0.37f), 0.070f);
            add(new(0.08f, 0.655f, -0.03f), 0.090f, new(0.245f, 0.625f, -0.03f), 0.082f);
            add(new(0.265f, 0.60f, -0.02f), 0.080f, new(0.315f, 0.38f, 0.04f), 0.076f);
            add(new(0.31f, 0.36f, 0.06f), 0.076f, new(0.11f, 0.255f, 0.29f), 0.052f);
            add(new(0.30f, 0.32f, 0.06f), 0.060f, new(0.33f, 0.15f, 0.14f), 0.085f);                  // his sleeves reach down to his knees
            add(new(0.015f, 0.235f, 0.325f), 0.046f, new(0.085f, 0.245f, 0.315f), 0.044f, new(1.2f, 0.6f, 1.1f), 0.02f);
            add(new(0.012f, 0.272f, 0.33f), 0.018f, new(0.045f, 0.262f, 0.335f), 0.017f, flow: 0.01f);
            add(new(0, 0.69f, 0), 0.068f, new(0, 0.79f, 0.005f), 0.060f);
        });
        foreach (ref var corner in body.Corners)                                 // the robe falls in folds from his left shoulder
        {
            var at = corner.Position;
            corner.Position += corner.Normal * (0.010f * Fold(at) * (1 - Bare(at)));
        }
        return body.Smooth(70).Of(Stuff.Plain).Paint(static corner =>
        {
            var at = corner.Position;
            var worn = 0.62f + 0.42f * Fold(at) + 0.4f * noise.Cloud(at.X * 4 + 4, (at.Y + at.Z) * 4, 2);
            return Color.Lerp(Color.Lerp(robe, faded, Math.Clamp(worn, 0, 1)), Gilded(corner), Bare(at));
        });
    }

    /// <summary>From -1 in a fold to 1 on its ridge: they run around his left shoulder.</summary>
    static float Fold(Vector3 at) => MathF.Sin(76 * Vector3.Distance(at, new(0.22f, 0.74f, 0.02f)) + 3 * noise.At(at.X * 5, at.Y * 5));

    /// <summary>How little of the robe covers a point: throat, chest and hands are 1.</summary>
    static float Bare(Vector3 at)
    {
        var chest = at.Z > 0 ? at.Y - 0.50f - 1.15f * MathF.Abs(at.X) : at.Y - 0.715f;
        var hands = Math.Min(Math.Min(0.115f - MathF.Abs(at.X), at.Z - 0.265f), Math.Min(at.Y - 0.20f, 0.31f - at.Y));
        return Ease.Step(-0.008f, 0.012f, Math.Max(chest, hands));
    }

    /// <summary>The leaf came off where rain runs.</summary>
    static Color Gilded(Corner corner) =>
        Color.Lerp(gold, bare, Ease.Step(0.1f, 0.5f, noise.Cloud(corner.Position.X * 9, corner.Position.Y * 4, 3) + 0.12f - 0.3f
            * corner.Normal.Z));

    static MeshSketch Head()
    {
        var head = Ruin.Carve(4600, static add =>
        {
            add(new(0, 0.925f, -0.005f), 0.122f, new(0, 0.945f, -0.01f), 0.122f, new(0.90f, 1.12f, 1), 0.03f);
            add(new(0, 0.858f, 0.040f), 0.080f, new(0, 0.850f, 0.040f), 0.074f, new(1.05f, 0.9f, 0.9f), 0.03f);
            add(new(0.046f, 0.886f, 0.068f), 0.044f, new(0.050f, 0.880f, 0.062f), 0.044f, flow: 0.03f);
            add(new(0, 0.958f, 0.112f), 0.011f, new(0, 0.900f, 0.138f), 0.016f, flow: 0.010f);                    // nose
            add(new(0.011f, 0.893f, 0.128f), 0.011f, new(0.014f, 0.893f, 0.126f), 0.010f, flow: 0.005f);
            add(new(0.014f, 0.966f, 0.112f), 0.008f, new(0.052f, 0.981f, 0.104f), 0.009f, flow: 0.008f);            // brows like bows
            add(new(0.052f, 0.981f, 0.104f), 0.009f, new(0.090f, 0.962f, 0.074f), 0.007f, flow: 0.008f);
            add(new(0.034f, 0.937f, 0.107f), 0.017f, new(0.060f, 0.937f, 0.096f), 0.017f, new(1, 0.85f, 0.9f), 0.004f);    // lids
            add(new(0.020f, 0.927f, 0.118f), 0.0045f, new(0.048f, 0.921f, 0.116f), 0.0055f, flow: 0.002f);
            add(new(0.048f, 0.921f, 0.116f), 0.0055f, new(0.078f, 0.930f, 0.096f), 0.0045f, flow: 0.002f);
            add(new(0, 0.862f, 0.122f), 0.0105f, new(0.042f, 0.872f, 0.1125f), 0.0065f, flow: 0.003f);               // he smiles
            add(new(0, 0.846f, 0.119f), 0.0110f, new(0.029f, 0.854f, 0.1135f), 0.0080f, flow: 0.003f);
            add(new(0, 0.818f, 0.098f), 0.024f, new(0, 0.814f, 0.092f), 0.024f, flow: 0.02f);
            add(new(0.113f, 0.968f, -0.005f), 0.024f, new(0.113f, 0.925f, -0.002f), 0.020f, new(0.55f, 1, 1), 0.006f);
            add(new(0.114f, 0.915f, 0), 0.017f, new(0.117f, 0.825f, 0.006f), 0.015f, new(0.55f, 1, 1), 0.008f);
        }).Of(Stuff.Plain).Paint(Gilded);
        var curls = MeshSketch.Sphere(0.127f, 16, 10).Scale(0.92f, 0.93f, 1.02f).Turn(Vector3.UnitX, -16).Move(0, 0.985f, -0.014f)
            .Add(MeshSketch.Sphere(0.060f, 12, 7).Scale(1, 0.95f, 1).Move(0, 1.105f, -0.02f));
        for (var i = 0; i < 120; i++)                                            // curls like snails, all over his head
        {
            var up = 1 - (i + 0.5f) / 120;
            var ((sin, cos), ring) = (MathF.SinCos(i * MeshSketch.GoldenAngle), MathF.Sqrt(1 - up * up));
            var at = new Vector3(sin * ring * 0.118f, 0.985f + up * 0.118f, cos * ring * 0.130f - 0.014f);
            if (at.Z < 0.06f || at.Y > 1.012f) curls.Add(MeshSketch.Sphere(0.0165f, 5, 3).Move(at));
        }
        return head.Add(curls.Smooth(70).Of(Stuff.Plain).Paint(static corner =>
            Color.Lerp(hair, stone, 0.3f * Math.Max(0, corner.Normal.Y))))
            .Add(MeshSketch.Sphere(0.013f, 9, 5).Move(0, 0.985f, 0.118f).Of(Stuff.Plain).Paint(new Color(1.3f, 1.1f, 0.8f)));
    }
}
