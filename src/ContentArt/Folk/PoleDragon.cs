using Vantor.ContentArt.Modelling;
using Vantor.ContentArt.People;
using Vantor.Engine;

namespace Vantor.ContentArt.Folk;

/// <summary>
/// The dragon of silk that a town's people carry on poles at a feast. Its parts follow one another on the dancers' way, and each rises and sinks a little
/// later than the one before it: so it winds.
/// </summary>
static partial class PoleDragon
{
    /// <summary>It is seen from afar.</summary>
    const float Size = 1.3f;

    /// <summary>Metres from one part to the next.</summary>
    public const float Spacing = 0.62f * Size;

    /// <summary>Parts from one crest of its wave to the next.</summary>
    const int Wave = 7;

    const float Above = 2.72f, Thick = 0.35f;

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

    /// <summary>Silk with a crest of flames on its back, and a fringe where its scales end.</summary>
    static MeshSketch Body(Dyes dyes)
    {
        var body = Hose(dyes, static _ => 1).Add(Fringe(0.30f, flame).Add(Fringe(0.17f, gold).Move(0.012f, 0.01f, 0)).Double());
        for (var i = 0; i < 4; i++)
        {
            var (z, high) = (0.22f - 0.155f * i, i % 2 == 0 ? 0.25f : 0.18f);
            body.Add(Fin(z, high, flame)).Add(Fin(z + 0.01f, 0.55f * high, gold));
        }
        return body;
    }

    /// <summary>A band along one side that is cut into flames, which blow back.</summary>
    static MeshSketch Fringe(float high, Color color)
    {
        const int Flames = 6;
        const float Wide = Spacing / Size / Flames;
        var (fringe, root) = (new MeshSketch(), new Vector3(0.95f * Thick, -0.33f * Thick, 0));
        for (var i = 0; i < Flames; i++)
        {
            var front = (Flames / 2 - i) * Wide;
            var tip = root + new Vector3(0.30f * high, -high * (i % 2 == 0 ? 1 : 0.8f), front - 1.3f * Wide);
            fringe.Triangle(new(root with { Z = front }), new(root with { Z = front - Wide }), new(tip));
        }
        return fringe.Flat().Line().Wear(Pattern.Weave, color);
    }

    static MeshSketch Fin(float z, float high, Color color) => new MeshSketch()
        .Quad(new Vector3(0, Thick - 0.04f, z - 0.09f), new(0, Thick + high, z - 0.21f),
            new(0, Thick + 0.35f * high, z + 0.03f), new(0, Thick - 0.04f, z + 0.08f))
        .Flat().Line().Wear(Pattern.Weave, color);

    /// <summary>Between two thin hoops the silk sinks in. Rows of scales are sewn onto it, each over the next, and a pale belly closes it below.</summary>
    /// <param name="width">Its width against the usual one, by the metres ahead of its middle.</param>
    static MeshSketch Hose(Dyes dyes, Func<float, float> width)
    {
        const float Half = Spacing / Size / 2, Row = Half / 2;
        const int Around = 18;
        var (hose, silk) = (new MeshSketch(), Scales(dyes));
        Color[] paint = [silk * new Color(0.45f, 0.52f, 0.70f), Color.Lerp(silk, white, 0.10f), Color.Lerp(silk, white, 0.55f), gold];
        for (var row = 0; row < 4; row++)
        {
            var front = Half + 0.05f - Row * row;
            var seam = row % 2 == 0 ? 1 : -1;
            Vector3[][] rings = [Ring(front + 0.4f * Row, -0.004f, 0),                   // hidden below the row before it
                Ring(front - 0.6f * Row, 0.012f, 0), Ring(front - 0.86f * Row, 0.030f, seam), Ring(front - 1.14f * Row, 0.036f, seam)];
            for (var strip = 0; strip + 1 < rings.Length; strip++)
            {
                var (before, after, ring) = (paint[strip], paint[strip + 1], rings[strip]);
                hose.Add(MeshSketch.Loft([ring, rings[strip + 1]], startCap: false, endCap: false).Smooth(50).Wear(Pattern.Weave, silk)
                    .Paint(corner => corner.Position.Y < -0.4f * Thick ? Color.Lerp(gold, white, 0.3f * strip)
                        : ring.Contains(corner.Position) ? before : after));
            }
        }
        foreach (var z in new[] { -Half, 0 })
        {
            hose.Add(MeshSketch.Tube([new(0, 0, z - 0.016f), new(0, 0, z + 0.016f)], _ => new(Thick * width(z) + 0.036f),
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
    static MeshSketch Tongue(Vector3 from, Vector3 to, float wide, Color color) =>
        MeshSketch.Tube([from, (from + to) / 2 + new Vector3(0, 0.05f, 0), to],
            share => new Vector2(1, 0.45f) * (wide * (1.02f - share)), 5).Wear(Pattern.Fur, color);

    /// <summary>A golden ring that looks in a direction.</summary>
    static MeshSketch Rim(Vector3 middle, float radius, float thick, Vector3 way)
    {
        const int Steps = 14;
        var across = Vector3.Normalize(Vector3.Cross(Vector3.UnitY, way));
        var up = Vector3.Normalize(Vector3.Cross(way, across));
        return MeshSketch.Tube([.. Enumerable.Range(0, Steps + 1)
            .Select(step => MathF.SinCos(step * MathF.Tau / Steps) is var (sin, cos) ? middle + (across * sin + up * cos) * radius
                : default)], _ => new(thick), 6, hasEnds: false).Smooth(80).Wear(Pattern.Weave, gold);
    }

    /// <summary>Silk that is dyed for a feast is brighter than what people wear.</summary>
    static Color Scales(Dyes dyes) => Color.Lerp(dyes.Tribe, white, 0.12f) * new Color(1.25f, 1.25f, 1.25f);
}
