using Vantor.ContentArt.Modelling;
using Vantor.ContentArt.People;
using Vantor.Engine;

namespace Vantor.ContentArt.Folk;

/// <summary>
/// The dragon of silk that a town's people carry on poles at a feast. Its parts follow one another, and each rises and sinks a little later than the
/// one before it: so it winds.
/// </summary>
static partial class PoleDragon
{
    /// <summary>How much larger than life the dragon is, since it is seen from afar.</summary>
    const float Size = 1.3f;

    /// <summary>Metres from one part to the next.</summary>
    public const float Spacing = 0.62f * Size;

    /// <summary>Parts from one crest of its wave to the next.</summary>
    const int Wave = 7;

    const float Above = 2.72f, Thick = 0.35f;

    /// <summary>Metres that each part rises and sinks, and the seconds of one rise and fall.</summary>
    public const float Rises = 0.27f, Seconds = 2.1f;

    /// <summary>The parts from its tail to its head, as they go on their way.</summary>
    public static readonly string[] Parts = ["Dragon tail", .. Enumerable.Range(1, 14).Select(static part => $"Dragon {part % Wave}"), "Dragon head"];

    static readonly Color gold = Dyes.Hex("F2BE4A"), flame = Dyes.Hex("E8582C"), white = Dyes.Hex("FFF6E4"), dark = Dyes.Hex("2A2024"),
        red = Dyes.Hex("D82C2C");

    /// <summary>Seconds by which a part is ahead on its way up and down in the beginning.</summary>
    public static float Lead(int part) => part % Wave * Seconds / Wave;

    /// <summary>Every part that differs from the others, with the phase of its wave.</summary>
    public static IEnumerable<(string Name, MeshSketch Mesh, float Phase)> Kinds(Dyes dyes)
    {
        for (var part = 0; part < Wave; part++) yield return ($"Dragon {part}", Body(dyes).Scale(Size), part / (float)Wave);
        yield return ("Dragon tail", Tail(dyes).Scale(Size), 0);
        yield return ("Dragon head", Head(dyes).Scale(Size), (Parts.Length - 1) / (float)Wave);
    }

    /// <param name="isLit">Whether candles burn within.</param>
    public static byte[] Model(string name, MeshSketch mesh, bool isLit)
    {
        var part = new ModelNode(name).Add("Body", mesh.Occlude(0.3f).Cover(isLit ? Villager.Paper : PeopleModels.surface).Simplify());
        part.Attributes["With"] = "ClipPlayer";
        part.Attributes["ClipPlayer.PlaysWhenShown"] = "True";
        return GltfFile.Write(part);
    }

    /// <summary>The keys of a part's way: it rises and sinks, with the nose up on its way up.</summary>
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

    /// <summary>Metres from a part's middle to its ends, and from one row of scales to the next, before <see cref="Size"/> is applied.</summary>
    const float Half = Spacing / Size / 2, Row = Half / 2;

    /// <summary>Degrees from the back down to the seam where scales end and the belly begins.</summary>
    const float Seam = 118;

    static MeshSketch Body(Dyes dyes)
    {
        const int Fins = 4, Flames = 5;
        var body = Hose(dyes, static _ => 1).Add(Socket());
        for (var i = 0; i < Fins; i++)
        {
            var (root, high) = (new Vector3(0, Thick - 0.02f, Half - 2 * Half * (i + 0.4f) / Fins), i % 2 == 0 ? 0.34f : 0.25f);
            body.Add(Flame(root, new(0, 0, 0.115f), new(0, high, -0.05f), new(0, 0, -0.17f), ember, flame))
                .Add(Flame(root + new Vector3(0.012f, 0, 0), new(0, 0, 0.070f), new(0, 0.60f * high, -0.03f), new(0, 0, -0.09f), flame, gold))
                .Add(Flame(root - new Vector3(0.012f, 0, 0), new(0, 0, 0.070f), new(0, 0.60f * high, -0.03f), new(0, 0, -0.09f), flame, gold));
        }
        var fringe = new MeshSketch();
        for (var i = 0; i < Flames; i++)
        {
            var root = Around(Seam, Thick + 0.02f, Half - 2 * Half * (i + 0.3f) / Flames);
            fringe.Add(Flame(root, new(0, 0, 0.085f), new(0.10f, -0.17f - 0.05f * (i % 2), -0.04f), new(-0.05f, 0.02f, -0.13f), ember, flame))
                .Add(Flame(root + new Vector3(0.012f, 0, 0), new(0, 0, 0.055f), new(0.07f, -0.10f, -0.02f), new(-0.03f, 0, -0.07f), flame, gold));
        }
        return body.Add(fringe.Double());
    }

    /// <summary>A point of the skin.</summary>
    /// <param name="degrees">Degrees from the middle of the back to the right side, and on to the belly.</param>
    static Vector3 Around(float degrees, float away, float z) =>
        MathF.SinCos(degrees * MathF.PI / 180) is var (sin, cos) ? new(sin * away, cos * away, z) : default;

    /// <summary>A piece of silk that is cut like a flame and folded along its middle. Wind bends it over.</summary>
    /// <param name="wide">The way from its middle to an edge, where it is sewn on.</param>
    static MeshSketch Flame(Vector3 root, Vector3 wide, Vector3 way, Vector3 bend, Color deep, Color bright)
    {
        const int Rows = 4;
        var fold = Vector3.Normalize(Vector3.Cross(wide, way)) * 0.22f * wide.Length();
        var rings = Enumerable.Range(0, Rows + 1).Select(row =>
        {
            var share = row / (float)Rows;
            var (middle, half) = (root + way * share + bend * share * share, wide * (1 - share) * (1 + 1.1f * share));
            return new[] { middle - half, middle + fold * (1 - share), middle + half };
        }).ToList();
        return MeshSketch.Loft(rings, startCap: false, endCap: false, isClosed: false).Smooth(40).Line().Wear(Pattern.Weave, white)
            .Paint(corner => Color.Lerp(deep, bright, Math.Clamp(Vector3.Dot(corner.Position - root, way) / way.LengthSquared(), 0, 1))
                .WithAlpha(corner.Color.A));
    }

    /// <summary>
    /// The skin of one part: rows of scales above, broad plates below. Its front is narrower, and so long that it stays within the part before it
    /// wherever the dragon winds.
    /// </summary>
    /// <param name="width">Its width against the usual one, by the metres ahead of its middle.</param>
    static MeshSketch Hose(Dyes dyes, Func<float, float> width)
    {
        const int Rows = 4, Across = 40, BellyAcross = 10;
        var (hose, silk) = (new MeshSketch(), Scales(dyes));
        Color night = silk * new Color(0.26f, 0.32f, 0.48f), dusk = silk * new Color(0.60f, 0.66f, 0.80f), bright = Color.Lerp(silk, white, 0.18f),
            shine = Color.Lerp(gold, white, 0.25f), bronze = gold * new Color(0.62f, 0.52f, 0.44f);
        for (var row = 0; row < Rows; row++)
        {
            var front = Half - Row * row;
            // Cuts of a row: metres behind its front, metres off the silk, and whether it is cut into scales there.
            (float Behind, float Off, bool IsCut)[] cuts = [(row == 0 ? -0.20f : -0.10f, row == 0 ? -0.045f : -0.016f, false),
                (0.3f * Row, 0.010f, false), (0.74f * Row, 0.034f, true), (1.00f * Row, 0.044f, true)];
            hose.Add(Skin(cuts, -Seam, Seam, Across, (cut, point) => cut switch
            {
                0 => night,
                1 => Color.Lerp(night, silk, 0.8f * Tip(point)),
                2 => Color.Lerp(dusk, bright, Tip(point)),
                _ => Color.Lerp(bronze, shine, Tip(point)),
            }));

            // Candles shine through the middle of the belly.
            (float, float, bool)[] plate = [(row == 0 ? -0.20f : -0.05f, row == 0 ? -0.060f : -0.030f, false), (0.35f * Row, 0.006f, false),
                (0.90f * Row, 0.026f, false), (1.06f * Row, 0.044f, false), (1.16f * Row, 0.026f, false)];
            hose.Add(Skin(plate, Seam - 3, 363 - Seam, BellyAcross, (cut, point) =>
            {
                var aside = MathF.Abs(2f * point / BellyAcross - 1);
                return cut >= 3 ? gold * new Color(1.1f, 1.05f, 0.9f)
                    : Color.Lerp(new(1.55f, 1.12f, 0.58f), ember, Ease.Step(0.1f, 1, aside))
                        * (cut == 0 ? new Color(0.45f, 0.32f, 0.30f) : Color.White);
            }));

            // How near a point is to the tip of its scale. The scales of the next row lie between these.
            float Tip(int point) => ((point + 2 * row) % 4) switch { 0 => 0, 2 => 1, _ => 0.74f };

            MeshSketch Skin((float Behind, float Off, bool IsCut)[] cuts, float from, float to, int steps, Func<int, int, Color> paint)
            {
                var rings = cuts.Select(cut => Enumerable.Range(0, steps + 1).Select(point =>
                {
                    var z = front - cut.Behind - (cut.IsCut ? 0.50f * Row * Tip(point) : 0);
                    return Around(Ease.Mix(from, to, (float)point / steps), Thick * width(z) + cut.Off, z);
                }).ToArray()).ToList();
                return MeshSketch.Loft(rings, startCap: false, endCap: false, isClosed: false).Paint(corner =>
                    paint((int)MathF.Round(corner.TexCoord.Y * (cuts.Length - 1)), (int)MathF.Round(corner.TexCoord.X * steps)))
                    .Smooth(60).Texture(static corner => Pattern.Weave.Place(corner.TexCoord.X, corner.TexCoord.Y));
            }
        }
        foreach (var side in new[] { -Seam, Seam })                                // a cord hides each seam
            hose.Add(MeshSketch.Tube([.. new[] { Half + 0.10f, 0, -Half - 0.06f }.Select(z => Around(side, Thick * width(z) + 0.026f, z))],
                static _ => new(0.030f), 6, hasEnds: false).Smooth(90).Wear(Pattern.Brocade, gold));
        return hose;
    }

    /// <summary>The hoop below the belly, with a cup for the pole.</summary>
    static MeshSketch Socket()
    {
        const int Petals = 8;
        var socket = MeshSketch.Tube([.. Enumerable.Range(0, 9).Select(static i => Around(Ease.Mix(Seam, 360 - Seam, i / 8f), Thick + 0.052f, 0))],
            static _ => new(0.020f, 0.030f), 6, up: Vector3.UnitZ, hasEnds: false).Smooth(90)
            .Add(MeshSketch.Lathe([new(0.030f, -Thick - 0.24f), new(0.046f, -Thick - 0.22f), new(0.034f, -Thick - 0.15f), new(0.060f, -Thick - 0.08f),
                new(0.075f, -Thick - 0.04f)], 10).Smooth(50)).Wear(Pattern.Brocade, gold);
        for (var petal = 0; petal < Petals; petal++)
        {
            var (sin, cos) = MathF.SinCos(petal * MathF.Tau / Petals);
            Vector3 out_ = new(sin, 0, cos), along = new(cos, 0, -sin);
            socket.Add(Flame(new Vector3(0, -Thick - 0.11f, 0) + 0.045f * out_, 0.045f * along, 0.12f * out_, new(0, 0.05f, 0), ember, flame));
        }
        return socket;
    }

    static MeshSketch Tail(Dyes dyes)
    {
        const int Plumes = 11;
        var tail = Hose(dyes, static ahead => 0.66f + 0.9f * ahead);
        for (var plume = 0; plume < Plumes; plume++)
        {
            var (sin, cos) = MathF.SinCos(plume * MathF.Tau / Plumes);
            Vector3 out_ = new(sin, cos, 0), along = new(cos, -sin, 0);
            var long_ = 0.72f + 0.16f * (plume % 3);
            tail.Add(Flame(0.07f * out_ - new Vector3(0, 0, 0.20f), 0.085f * along, 0.20f * out_ - new Vector3(0, 0, long_),
                    new Vector3(0, 0.10f, -0.12f) - 0.10f * out_, ember, plume % 2 == 0 ? flame : gold));
        }
        return tail;
    }

    /// <summary>A golden ring that faces a direction.</summary>
    static MeshSketch Rim(Vector3 middle, float radius, float thick, Vector3 way)
    {
        const int Steps = 14;
        var across = Vector3.Normalize(Vector3.Cross(Vector3.UnitY, way));
        var up = Vector3.Normalize(Vector3.Cross(way, across));
        return MeshSketch.Tube([.. Enumerable.Range(0, Steps + 1)
            .Select(step => MathF.SinCos(step * MathF.Tau / Steps) is var (sin, cos) ? middle + (across * sin + up * cos) * radius
                : default)], _ => new(thick), 6, hasEnds: false).Smooth(80).Wear(Pattern.Weave, gold);
    }

    /// <summary>The colour of the dragon's silk, brighter than people's clothes.</summary>
    static Color Scales(Dyes dyes) => Color.Lerp(dyes.Tribe, white, 0.12f) * new Color(1.25f, 1.25f, 1.25f);
}
