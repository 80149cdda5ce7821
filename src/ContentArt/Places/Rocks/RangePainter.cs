using System.Runtime.InteropServices;
using SkiaSharp;
using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>
/// Paints mountains as they are seen across a land. Nobody walks around them, so the picture of a finely carved one stands there instead of a model.
/// </summary>
static class RangePainter
{
    public const string Picture = "Range.png";

    public const int Kinds = 4;

    /// <summary>Metres that one picture shows from side to side and from top to bottom.</summary>
    const float Width = 144, Height = 108;

    const int Columns = 2, Wide = 1024, High = 768;

    static readonly Surface surface = new("Range") { Shader = "Unlit", Texture = Picture, HasHoles = true, IsTwoSided = true };

    static readonly Vector3 sun = Vector3.Normalize(new(-0.72f, 0.58f, 0.46f));

    /// <summary>The pillars of each mountain: a high one between lower ones, two that lean apart, a wall, and a lone one over round hills.</summary>
    static readonly (float X, float Z, float High, float Radius, float Crown, float Lean)[][] forms =
    [
        [
            (-4, 0, 98, 13, 1.4f, -4), (13, -6, 80, 11, 1.2f, 4), (-20, 2, 70, 9.5f, 1.5f, -3), (-33, 0, 50, 8.5f, 1.1f, -2), (28, 2, 58, 9, 1.3f, 3),
            (2, 13, 44, 8, 0.9f, 0), (40, -2, 38, 8, 1, 2), (-46, 3, 30, 8, 0.8f, 0), (52, 3, 20, 8, 0.7f, 0),
            (-12, 15, 28, 8, 0.8f, 0), (18, 16, 24, 9, 0.7f, 0),
        ],
        [
            (-17, 0, 92, 9.5f, 1.7f, -7), (-7, 5, 62, 8, 1.3f, -2), (16, 0, 76, 9, 1.6f, 7), (6, -4, 42, 9, 0.9f, 0), (-31, 3, 44, 8, 1.2f, -3),
            (30, 4, 36, 9, 1, 3), (-44, 0, 22, 9, 0.7f, 0), (45, 0, 19, 9, 0.6f, 0), (0, 14, 22, 9, 0.7f, 0),
        ],
        [
            (-38, 0, 62, 9, 1.3f, -3), (-25, -3, 78, 9.5f, 1.4f, -2), (-11, 2, 66, 8.5f, 1.2f, 0), (2, -2, 84, 9, 1.5f, 2), (15, 3, 60, 9, 1.2f, 1),
            (28, 0, 68, 8.5f, 1.5f, 3), (41, 2, 42, 8.5f, 1.1f, 2), (-50, 2, 32, 8, 0.9f, 0), (53, 0, 22, 8, 0.8f, 0),
            (-18, 14, 32, 8, 0.8f, 0), (9, 15, 36, 7, 1, 0), (31, 13, 22, 8, 0.7f, 0),
        ],
        [
            (6, 0, 90, 10.5f, 1.6f, 5), (-6, 4, 54, 9, 1.1f, -2), (19, 5, 40, 9, 1, 2), (-22, 0, 34, 12, 0.7f, 0), (-40, 2, 24, 13, 0.5f, 0),
            (36, 0, 27, 13, 0.6f, 0), (50, 3, 17, 10, 0.5f, 0),
        ],
    ];

    /// <summary>One of the mountains, seen from the front; its light comes from where x is below 0.</summary>
    /// <param name="kind">The number of the mountain; after the last one the first follows again.</param>
    /// <param name="light">The colour that the land's air gives it.</param>
    public static MeshSketch Stand(int kind, Color light)
    {
        var (left, top) = (kind % Columns / (float)Columns, kind % Kinds / Columns / (float)(Kinds / Columns));
        return new MeshSketch().Quad(At(-1, 0), At(1, 0), At(1, 1), At(-1, 1)).Cover(surface).Paint(light);

        Corner At(int side, int up) => new(new(side * Width / 2, up * Height, 0))
        {
            Normal = Vector3.UnitY, TexCoord = new(left + (0.5f + 0.499f * side) / Columns, top + (0.999f - 0.998f * up) * Columns / Kinds),
        };
    }

    public static bool IsPainted(MeshSketch mountain) => mountain.Surfaces[0] == surface;

    static readonly Lazy<(byte[] Green, byte[] Snowy)> pictures = new(PaintBoth);

    /// <param name="isSnowy">Whether snow lies on the woods, and wherever else moss would.</param>
    public static byte[] Paint(bool isSnowy = false) => isSnowy ? pictures.Value.Snowy : pictures.Value.Green;

    /// <summary>
    /// Paints the green and the snowy picture. Carving the mountains takes longest, so each is used for both, and only two are made at once: they are
    /// large.
    /// </summary>
    static (byte[] Green, byte[] Snowy) PaintBoth()
    {
        using var green = new SKBitmap(new SKImageInfo(Columns * Wide, Kinds / Columns * High, SKColorType.Bgra8888, SKAlphaType.Unpremul));
        using var snowy = new SKBitmap(green.Info);
        Parallel.For(0, Kinds, new() { MaxDegreeOfParallelism = 2 }, kind =>
        {
            var mountain = Carve(kind);
            Parallel.Invoke(() => Develop(new(mountain, isSnowy: false), green), () => Develop(new(mountain, isSnowy: true), snowy));

            void Develop(View view, SKBitmap picture)
            {
                var pixels = MemoryMarshal.Cast<byte, SKColor>(picture.GetPixelSpan());
                for (var y = 0; y < High; y++)
                    for (var x = 0; x < Wide; x++)
                        pixels[(kind / Columns * High + y) * picture.Width + kind % Columns * Wide + x] = view.ColorAt(x, y);
            }
        });
        return (green.ToPng(), snowy.ToPng());
    }

    /// <summary>A mountain whose colours say how much a place sees of the sky and of the sun; leaves are not opaque.</summary>
    static MeshSketch Carve(int kind)
    {
        var massif = new Massif(kind * 7 + 5);
        foreach (var (x, z, high, radius, crown, lean) in forms[kind]) massif.Add(x, z, high, radius, crown, lean);
        var rock = massif.Make(int.MaxValue, cell: 0.9f).Paint(Color.White).Occlude(11, 0.85f, 20);
        var woods = Wood(rock, new(kind));
        var shade = new RayTree(rock.Copy().Add(woods));
        return rock.Add(woods).Paint(corner =>
        {
            var isHidden = shade.IsBlocked(corner.Position + 0.6f * corner.Normal, sun, 90);
            return new(corner.Color.R, isHidden ? 0 : 1, corner.Color.B, corner.Color.A);
        });
    }

    /// <summary>Crowns of pines wherever rock is level enough for earth.</summary>
    static MeshSketch Wood(MeshSketch rock, Random chance)
    {
        var woods = new MeshSketch();
        for (var i = 0; i < rock.Corners.Length; i += 3)
        {
            var (a, b, c) = (rock.Corners[i].Position, rock.Corners[i + 1].Position, rock.Corners[i + 2].Position);
            var cross = Vector3.Cross(b - a, c - a);
            var up = Vector3.Normalize(cross).Y;
            var dense = 0.19f * Ease.Step(0.36f, 0.80f, up) + 0.07f * Ease.Step(26, 5, a.Y);
            if (!(chance.NextSingle() < dense * cross.Length() / 2)) continue;
            var size = 0.55f + 0.75f * chance.NextSingle() * chance.NextSingle() + 0.25f * Ease.Step(30, 5, a.Y);
            for (var tuft = 0; tuft < 5; tuft++)
            {
                var (sin, cos) = MathF.SinCos(tuft * MeshSketch.GoldenAngle + i);
                var (aside, wide) = (size * (0.3f + 0.8f * chance.NextSingle()), size * (0.62f + 0.5f * chance.NextSingle()) * (1.1f - 0.12f * tuft));
                woods.Add(MeshSketch.Sphere(wide, 6, 4).Scale(1, 0.68f, 1)
                    .Move(a + new Vector3(sin * aside, size * (0.5f + 0.62f * tuft), cos * aside)));
            }
        }
        return woods.Smooth(80).Paint(static corner => new(0.62f + 0.38f * corner.Normal.Y, 1, 1, 0));
    }

    /// <summary>The view of a mountain from the front, with four samples to a pixel.</summary>
    sealed class View
    {
        const int Fine = 2;

        static readonly Vector3
            pale = new(0.98f, 0.94f, 0.86f), grey = new(0.66f, 0.68f, 0.70f), wet = new(0.42f, 0.45f, 0.48f),
            moss = new(0.40f, 0.50f, 0.24f), needles = new(0.25f, 0.39f, 0.20f),
            sunlight = new(1.02f, 0.94f, 0.80f), skylight = new(0.50f, 0.58f, 0.72f),
            snow = new(1.05f, 1.05f, 1.06f), frozen = new(0.84f, 0.92f, 1.06f);

        readonly Noise noise = new(3);
        readonly bool isSnowy;
        readonly float[] depths = new float[Wide * High * Fine * Fine];
        readonly Vector3[] colors = new Vector3[Wide * High * Fine * Fine];

        public View(MeshSketch mountain, bool isSnowy)
        {
            this.isSnowy = isSnowy;
            Array.Fill(depths, float.NegativeInfinity);
            foreach (var isPainting in new[] { false, true })                    // finds first which points are seen, since colours take long
                for (var i = 0; i < mountain.Corners.Length; i += 3)
                    Draw(mountain.Corners[i], mountain.Corners[i + 1], mountain.Corners[i + 2], isPainting);
        }

        static Vector2 Spot(in Corner corner) =>
            new Vector2(corner.Position.X / Width + 0.5f, 1 - corner.Position.Y / Height) * new Vector2(Wide * Fine, High * Fine);

        void Draw(in Corner a, in Corner b, in Corner c, bool isPainting)
        {
            var (p, q, r) = (Spot(a), Spot(b), Spot(c));
            var (toQ, toR) = (q - p, r - p);
            var area = toQ.X * toR.Y - toQ.Y * toR.X;
            if (MathF.Abs(area) < 1e-6f) return;
            var (least, most) = (Vector2.Min(p, Vector2.Min(q, r)), Vector2.Max(p, Vector2.Max(q, r)));
            for (var y = Math.Max((int)least.Y, 0); y <= Math.Min((int)most.Y, High * Fine - 1); y++)
                for (var x = Math.Max((int)least.X, 0); x <= Math.Min((int)most.X, Wide * Fine - 1); x++)
                {
                    var way = new Vector2(x + 0.5f, y + 0.5f) - p;
                    var (second, third) = ((way.X * toR.Y - way.Y * toR.X) / area, (toQ.X * way.Y - toQ.Y * way.X) / area);
                    if (second < 0 || third < 0 || second + third > 1) continue;
                    var at = a.Position + second * (b.Position - a.Position) + third * (c.Position - a.Position);
                    ref var depth = ref depths[y * Wide * Fine + x];
                    if (!isPainting) depth = Math.Max(depth, at.Z);
                    if (!isPainting || at.Z != depth) continue;
                    var normal = Vector3.Normalize(a.Normal + second * (b.Normal - a.Normal) + third * (c.Normal - a.Normal));
                    depth = float.PositiveInfinity;                              // done
                    var light = Color.Lerp(Color.Lerp(a.Color, b.Color, second / Math.Max(1 - third, 0.001f)), c.Color, third);
                    colors[y * Wide * Fine + x] = Seen(at, normal, light);
                }
        }

        /// <summary>The colour of a place on the mountain: grooves of rain from top to bottom, and moss where it is not too steep.</summary>
        Vector3 Seen(Vector3 at, Vector3 normal, Color light)
        {
            var along = at.X + 0.8f * at.Z + 1.2f * noise.At(at.X / 9, at.Y / 9);
            var (grooves, fine) = (noise.At(along / 2.6f, at.Y / 26), noise.At(along / 0.9f + 9, at.Y / 9));
            var rough = noise.Cloud((at.X - at.Z) / 2.4f, at.Y / 1.9f, 3);
            Vector3 surface;
            if (light.A < 0.5f)
            {
                var leaves = noise.Cloud(at.X / 0.6f, at.Y / 0.5f + at.Z, 2);
                surface = Vector3.Lerp(needles, moss, Math.Clamp(0.4f + 0.9f * noise.At(at.X / 8, at.Y / 8), 0, 1)) * (1 + 0.6f * leaves);
                if (isSnowy) surface = Vector3.Lerp(1.2f * surface * frozen, snow, Ease.Step(-0.30f, 0.25f, leaves + 0.5f * normal.Y - 0.2f));
                normal = Vector3.Normalize(normal + new Vector3(0.9f * leaves, 0.5f * leaves + 0.25f, 0));
            }
            else
            {
                var stone = Vector3.Lerp(grey, pale, Math.Clamp(0.5f + 0.8f * noise.Cloud(along / 17, at.Y / 30, 2) + 0.5f * grooves, 0, 1));
                stone = Vector3.Lerp(stone, wet, 0.75f * Ease.Step(0.20f, 0.75f, noise.At(along / 3.4f + 40, at.Y / 60) + 0.35f * fine));
                stone *= 1 + 0.22f * rough + 0.12f * fine;
                surface = isSnowy ? Vector3.Lerp(stone * frozen, snow, Ease.Step(0.10f, 0.30f, normal.Y + 0.30f * rough + 0.16f * grooves))
                    : Vector3.Lerp(stone, moss, Ease.Step(0.22f, 0.60f, normal.Y + 0.34f * rough));
                normal = Vector3.Normalize(normal + new Vector3(0.55f * grooves + 0.25f * fine, 0.35f * rough, 0));
            }
            var direct = 0.95f * light.G * Math.Max(Vector3.Dot(normal, sun), 0);
            return surface * (sunlight * direct + skylight * ((isSnowy ? 1.3f : 1) * light.R * (0.62f + 0.38f * normal.Y)));
        }

        public SKColor ColorAt(int x, int y)
        {
            var (sum, count) = (Vector3.Zero, 0);
            for (var i = 0; i < Fine * Fine; i++)
                if ((y * Fine + i / Fine) * Wide * Fine + x * Fine + i % Fine is var place && depths[place] > float.NegativeInfinity)
                {
                    sum += colors[place];
                    count++;
                }
            if (count == 0) return new(0x80, 0x88, 0x84, 0);                  // clear pixels have the mountain's colour, or it would have pale edges
            return new(Share(sum.X), Share(sum.Y), Share(sum.Z), (byte)(255 * count / (Fine * Fine)));

            byte Share(float part) => (byte)(255 * Math.Clamp(part / count, 0, 1));
        }
    }
}
