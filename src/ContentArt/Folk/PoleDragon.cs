using Vantor.ContentArt.Modelling;
using Vantor.ContentArt.People;
using Vantor.Engine;

namespace Vantor.ContentArt.Folk;

/// <summary>
/// The dragon of silk that a town's people carry on poles at a feast. Its parts follow one another on the dancers' way, and each rises and sinks a little
/// later than the one before it: so it winds.
/// </summary>
static class PoleDragon
{
    /// <summary>It is seen from afar.</summary>
    const float Size = 1.3f;

    /// <summary>Metres from one part to the next.</summary>
    public const float Spacing = 0.62f * Size;

    /// <summary>Parts from one crest of its wave to the next.</summary>
    const int Wave = 7;

    const float Above = 2.6f, Thick = 0.235f;

    /// <summary>Metres that each part rises and sinks, and the seconds in which it does.</summary>
    public const float Rises = 0.27f, Seconds = 2.1f;

    /// <summary>From its tail to its head, as they go on their way.</summary>
    public static readonly string[] Parts = ["Dragon tail", .. Enumerable.Range(1, 14).Select(static part => $"Dragon {part % Wave}"), "Dragon head"];

    static readonly Color gold = Dyes.Hex("F2BE4A"), flame = Dyes.Hex("E8582C"), white = Dyes.Hex("FFF6E4"), dark = Dyes.Hex("2A2024"),
        red = Dyes.Hex("D82C2C");

    /// <summary>How far a part is on its way up and down in the beginning, in seconds.</summary>
    public static float Lead(int part) => part % Wave * Seconds / Wave;

    /// <summary>Every part that differs from the others, with the phase of its wave.</summary>
    public static IEnumerable<(string Name, MeshSketch Mesh, float Phase)> Kinds(Dyes dyes)
    {
        for (var part = 0; part < Wave; part++) yield return ($"Dragon {part}", Body(dyes).Scale(Size), part / (float)Wave);
        yield return ("Dragon tail", Tail(dyes).Scale(Size), 0);
        yield return ("Dragon head", Head(dyes).Scale(Size), (Parts.Length - 1) / (float)Wave);
    }

    /// <param name="isLit">From within, by candles.</param>
    public static byte[] Model(string name, MeshSketch mesh, bool isLit)
    {
        var part = new ModelNode(name).Add("Body", mesh.Occlude(0.3f).Cover(isLit ? Villager.Paper : PeopleModels.surface));
        part.Attributes["With"] = "ClipPlayer";
        part.Attributes["ClipPlayer.PlaysWhenShown"] = "True";
        return GltfFile.Write(part);
    }

    /// <summary>Rises and sinks, with the nose up on its way up.</summary>
    public static string Clip(float phase)
    {
        const int steps = 12;
        var (places, turns) = (new List<string>(), new List<string>());
        for (var step = 0; step <= steps; step++)
        {
            var (time, (sin, cos)) = (Seconds * step / steps, MathF.SinCos((phase + step / (float)steps) * MathF.Tau));
            var slope = Rises * cos * MathF.Tau / (Wave * Spacing);
            places.Add(FormattableString.Invariant($"{time:0.###}: 0 {Above + Rises * sin:0.###} 0"));
            turns.Add(FormattableString.Invariant($"{time:0.###}: {-MathF.Atan(slope) * 180 / MathF.PI:0.#} 0 0"));
        }
        return Round.Clip(("Body", "At", string.Join(", ", places)), ("Body", "Turn", string.Join(", ", turns)));
    }

    /// <summary>Silk with a crest of flames on its back, and tassels that swing below it.</summary>
    static MeshSketch Body(Dyes dyes)
    {
        var body = Hose(dyes, static _ => 1);
        for (var i = 0; i < 4; i++)
        {
            var (z, high) = (0.22f - 0.155f * i, i % 2 == 0 ? 0.25f : 0.18f);
            body.Add(Fin(z, high, flame)).Add(Fin(z + 0.01f, 0.55f * high, gold));
        }
        return body;
    }

    static MeshSketch Fin(float z, float high, Color color) => new MeshSketch()
        .Quad(new Vector3(0, Thick - 0.04f, z - 0.09f), new(0, Thick + high, z - 0.21f),
            new(0, Thick + 0.35f * high, z + 0.03f), new(0, Thick - 0.04f, z + 0.08f))
        .Flat().Line().Wear(Pattern.Weave, color);

    /// <summary>Between two thin hoops the silk sinks in. Rows of scales are sewn onto it, each over the next, and a pale belly closes it below.</summary>
    /// <param name="width">Its width against the usual one, by the metres ahead of its middle.</param>
    static MeshSketch Hose(Dyes dyes, Func<float, float> width)
    {
        const float Half = Spacing / Size / 2, Row = Half / 3;
        const int Around = 16;
        var (hose, silk) = (new MeshSketch(), Scales(dyes));
        for (var row = 0; row < 6; row++)
        {
            var front = Half + 0.05f - Row * row;
            var hidden = Ring(front + 0.4f * Row, -0.004f, 0);                   // below the row before it
            var scales = MeshSketch.Loft([hidden, Ring(front - 0.6f * Row, 0.010f, 0),
                Ring(front - 1.1f * Row, 0.026f, row % 2 == 0 ? 1 : -1)], startCap: false, endCap: false).Smooth(50).Wear(Pattern.Weave, silk);
            foreach (ref var corner in scales.Corners)
            {
                var tip = Math.Clamp((front - corner.Position.Z) / (1.5f * Row), 0, 1);
                var isBelly = corner.Position.Y < -0.13f;
                var (shade, shine) = (silk * new Color(0.42f, 0.46f, 0.62f), Color.Lerp(silk, white, 0.30f));
                var color = isBelly ? Color.Lerp(gold, white, tip) : Color.Lerp(shade, shine, tip * tip);
                corner.Color = color.WithAlpha(corner.Color.A);
            }
            hose.Add(scales);
        }
        foreach (var z in new[] { -Half, 0 })
        {
            hose.Add(MeshSketch.Tube([new(0, 0, z - 0.016f), new(0, 0, z + 0.016f)], _ => new(Thick * width(z) + 0.032f),
                Around, hasEnds: false).Line().Wear(Pattern.Brocade, gold));
            foreach (var side in new[] { -1, 1 })
                hose.Add(Tongue(new(side * 0.72f * Thick * width(z), -0.62f * Thick * width(z), z + 0.08f),
                    new(side * 0.80f * Thick * width(z), -0.62f * Thick * width(z) - 0.24f, z), 0.05f, side * z == 0 ? flame : white));
        }
        return hose;

        // Every second point of a seam reaches farther back: so scales are round.
        Vector3[] Ring(float z, float off, int seam) => [.. Enumerable.Range(0, Around).Select(i =>
        {
            var ((sin, cos), sunk) = (MathF.SinCos(i * MathF.Tau / Around), 0.10f * MathF.Abs(MathF.Sin(z / Half * MathF.PI)));
            var away = Thick * width(z) * (1 - sunk) + off;
            return new Vector3(-sin * away, cos * away, z - (seam == 0 ? 0 : (i % 2 == 0) == (seam > 0) ? 0.45f * Row : 0));
        })];
    }

    static MeshSketch Tail(Dyes dyes)
    {
        var tail = Hose(dyes, static ahead => 0.68f + 0.9f * ahead);
        for (var tuft = 0; tuft < 9; tuft++)
        {
            var (sin, cos) = MathF.SinCos(tuft * MathF.Tau / 9);
            var tip = new Vector3(sin * 0.24f, 0.16f + cos * 0.30f, -0.95f - 0.14f * (tuft % 3));
            tail.Add(Tongue(new(sin * 0.05f, cos * 0.05f, -0.24f), tip, 0.10f, tuft % 2 == 0 ? flame : gold));
        }
        return tail;
    }

    /// <summary>A lock of wool or a flame of silk, thick at its root.</summary>
    public static MeshSketch Tongue(Vector3 from, Vector3 to, float wide, Color color) =>
        MeshSketch.Tube([from, (from + to) / 2 + new Vector3(0, 0.05f, 0), to], share => new Vector2(1, 0.45f) * (wide * (1.02f - share)), 5).Wear(Pattern.Fur, color);

    /// <summary>Wide open jaws under a golden nose, round eyes that are rimmed with gold, antlers, whiskers, and a mane that flies.</summary>
    static MeshSketch Head(Dyes dyes)
    {
        var head = Painted(MeshSketch.Sphere(0.40f, 16, 10).Scale(0.98f, 0.84f, 1.05f).Move(0, 0.06f, 0.06f), dyes)
            .Add(Painted(MeshSketch.Tube(Tailor.Curve([new(0, 0.10f, 0.26f), new(0, 0.05f, 0.56f), new(0, 0.12f, 0.84f), new(0, 0.15f, 0.98f)], 3),
                static share => share < 0.92f ? new(0.33f - 0.08f * share, 0.17f - 0.06f * share) : new(0.17f, 0.07f), 12).Smooth(70), dyes))
            .Add(MeshSketch.Tube([new(0, -0.16f, 0.16f), new(0, -0.34f, 0.48f), new(0, -0.40f, 0.74f), new(0, -0.36f, 0.86f)],
                static share => new(0.28f - 0.09f * share, 0.07f), 10).Smooth(70).Wear(Pattern.Weave, gold))
            .Add(MeshSketch.Tube([new(0, -0.10f, 0.20f), new(0, -0.25f, 0.54f), new(0, -0.27f, 0.78f), new(0, -0.18f, 0.98f)],
                static share => new(0.16f - 0.05f * share, 0.030f), 7).Smooth(70).Wear(Pattern.Weave, red))
            .Add(MeshSketch.Sphere(0.12f, 12, 8).Scale(1.15f, 0.70f, 1).Move(0, 0.25f, 0.91f).Wear(Pattern.Weave, gold))
            .Add(MeshSketch.Sphere(0.10f, 12, 8).Scale(1, 1, 0.5f).Move(0, 0.42f, 0.36f).Wear(Pattern.Jade, red))
            .Add(Rim(new(0, 0.42f, 0.37f), 0.105f, 0.028f, new(0, 0.45f, 1)));
        foreach (var side in new[] { -1, 1 })
        {
            var (eye, looks) = (new Vector3(side * 0.235f, 0.29f, 0.36f), Vector3.Normalize(new(side * 0.42f, 0.10f, 1)));
            head.Add(MeshSketch.Sphere(0.150f, 14, 9).Move(eye).Wear(Pattern.Plain, white))
                .Add(MeshSketch.Sphere(0.082f, 10, 7).Move(eye + looks * 0.092f).Wear(Pattern.Plain, dark))
                .Add(MeshSketch.Sphere(0.024f, 6, 4).Move(eye + looks * 0.165f + new Vector3(-0.02f, 0.035f, 0)).Wear(Pattern.Jade, white))
                .Add(MeshSketch.Sphere(0.160f, 12, 8).Scale(1, 0.5f, 1).Turn(Vector3.UnitZ, side * 14).Move(eye + new Vector3(0, 0.112f, -0.010f))
                    .Wear(Pattern.Weave, dyes.Deep))
                .Add(Rim(eye + looks * 0.035f, 0.152f, 0.034f, looks))
                .Add(MeshSketch.Sphere(0.095f, 9, 6).Scale(1, 0.85f, 1).Move(side * 0.16f, 0.20f, 0.90f).Wear(Pattern.Weave, gold))
                .Add(MeshSketch.Tube(Tailor.Curve([new(side * 0.15f, 0.36f, 0.02f), new(side * 0.27f, 0.68f, -0.12f),
                    new(side * 0.30f, 0.98f, -0.42f)], 3),
                    static share => new(0.060f * (1.1f - share)), 7).Smooth(70).Wear(Pattern.Weave, gold))
                .Add(MeshSketch.Tube([new(side * 0.26f, 0.66f, -0.11f), new(side * 0.45f, 0.86f, -0.04f)],
                    static share => new(0.044f * (1.1f - share)), 6).Wear(Pattern.Weave, gold))
                .Add(MeshSketch.Tube(Tailor.Curve([new(side * 0.18f, 0.12f, 0.92f), new(side * 0.50f, 0.22f, 1.08f), new(side * 0.74f, 0.04f, 0.80f),
                    new(side * 0.98f, 0.24f, 0.46f)], 3),
                    static share => new(0.028f * (1.1f - share)), 5).Smooth(70).Wear(Pattern.Weave, gold))
                .Add(MeshSketch.Tube(Tailor.Curve([new(side * 0.05f, -0.01f, 0.99f), new(side * 0.23f, -0.01f, 0.86f),
                    new(side * 0.29f, -0.07f, 0.54f), new(side * 0.34f, -0.12f, 0.20f)], 3),
                    static _ => new(0.036f), 6).Smooth(70).Wear(Pattern.Weave, gold));
            for (var hair = 0; hair < 5; hair++)                               // brows that burn
            {
                var from = eye + new Vector3(side * (0.05f * hair - 0.12f), 0.13f - 0.012f * hair * hair, 0.03f - 0.03f * hair);
                head.Add(Tongue(from, from + new Vector3(side * (0.08f + 0.07f * hair), 0.20f - 0.015f * hair, -0.10f - 0.03f * hair), 0.062f,
                    hair % 2 == 0 ? flame : gold));
            }
            for (var hair = 0; hair < 7; hair++)                               // down along the cheeks
            {
                var from = new Vector3(side * (0.30f + 0.008f * hair), -0.08f - 0.014f * hair, 0.50f - 0.09f * hair);
                head.Add(Tongue(from, from + new Vector3(side * 0.20f, -0.13f - 0.02f * (hair % 2), -0.20f), 0.080f,
                    hair % 3 == 2 ? dyes.Light : white));
            }
            foreach (var (x, z, high) in new[] { (0.06f, 0.94f, 0.09f), (0.155f, 0.87f, 0.20f), (0.20f, 0.72f, 0.10f), (0.225f, 0.58f, 0.12f),
                (0.245f, 0.44f, 0.09f) })
                head.Add(MeshSketch.Cone(0.036f, high, 5).Turn(Vector3.UnitX, 180).Move(side * x, -0.02f, z).Wear(Pattern.Jade, white))
                    .Add(MeshSketch.Cone(0.030f, 0.7f * high, 5).Move(side * x * 0.85f, -0.33f + 0.10f * (0.9f - z), z - 0.12f)
                        .Wear(Pattern.Jade, white));
        }
        foreach (var (row, tufts) in new[] { 15, 13 }.Index())                 // the mane, and the beard below it
            for (var tuft = 0; tuft < tufts; tuft++)
            {
                var ((sin, cos), away) = (MathF.SinCos((tuft - tufts / 2) * 6.1f / tufts), row == 0 ? 1 : 0.78f);
                head.Add(Tongue(new(sin * 0.35f, 0.06f + cos * 0.29f, 0.02f - 0.12f * row),
                    new(sin * 0.74f * away, 0.10f + cos * 0.68f * away, -0.50f - 0.22f * row - 0.10f * (tuft % 2)),
                    0.125f, row == 1 ? white : tuft % 2 == 0 ? flame : gold));
            }
        foreach (var x in new[] { -0.16f, -0.08f, 0, 0.08f, 0.16f })
            head.Add(Tongue(new(x, -0.40f, 0.70f), new(x * 1.9f, -0.66f - 0.5f * (0.16f - MathF.Abs(x)), 0.62f), 0.070f, white));
        return head.Scale(1.5f).Move(0, 0.16f, 0.10f);
    }

    /// <summary>Lacquered in the people's colour, bright above and deep below.</summary>
    static MeshSketch Painted(MeshSketch part, Dyes dyes)
    {
        var silk = Scales(dyes);
        part.Wear(Pattern.Weave, silk);
        foreach (ref var corner in part.Corners)
            corner.Color = Color.Lerp(silk * new Color(0.62f, 0.66f, 0.80f), Color.Lerp(silk, dyes.Light, 0.5f),
                Ease.Step(-0.16f, 0.40f, corner.Position.Y)).WithAlpha(corner.Color.A);
        return part;
    }

    /// <summary>A golden ring that looks in a direction.</summary>
    static MeshSketch Rim(Vector3 middle, float radius, float thick, Vector3 way)
    {
        const int Steps = 14;
        var across = Vector3.Normalize(Vector3.Cross(Vector3.UnitY, way));
        var up = Vector3.Normalize(Vector3.Cross(way, across));
        return MeshSketch.Tube([.. Enumerable.Range(0, Steps + 1).Select(step => MathF.SinCos(step * MathF.Tau / Steps) is var (sin, cos)
            ? middle + (across * sin + up * cos) * radius : default)], _ => new(thick), 6, hasEnds: false).Smooth(80).Wear(Pattern.Weave, gold);
    }

    /// <summary>Silk that is dyed for a feast is brighter than what people wear.</summary>
    static Color Scales(Dyes dyes) => Color.Lerp(dyes.Tribe, white, 0.12f) * new Color(1.25f, 1.25f, 1.25f);
}
