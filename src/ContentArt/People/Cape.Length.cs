using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.People;

sealed partial record Cape
{
    /// <summary>
    /// One length of cloth that falls from the shoulders. Places on it are shares: from its left edge to its right one, and from the shoulders down
    /// to the hem.
    /// </summary>
    /// <param name="Left">Metres from the middle to its left edge at the shoulders; <paramref name="Right"/> to its right one.</param>
    /// <param name="LowLeft">The place of its left edge at the hem, as a share of the cape's width.</param>
    /// <param name="Rise">Metres by which it ends above the hem at its left, in the middle and at its right.</param>
    /// <param name="First">The share across the embroidery where this cloth begins; <paramref name="Last"/> where it ends.</param>
    readonly record struct Length(float Left, float Right, float LowLeft, float LowRight, Vector3 Rise, int Folds, float First = 0, float Last = 1)
    {
        const float Border = 0.045f;

        /// <summary>Metres of cloth that show all of the embroidery; shorter cloth shows its lower part.</summary>
        const float LongEnough = 0.85f;

        /// <summary>The man's height in metres at which this cloth ends; null for the cape's own hem.</summary>
        public float? Hem { get; init; }

        /// <summary>Metres by which this cloth falls below the hem.</summary>
        public float Longer { get; init; }

        /// <summary>The number of points across the outer side; beyond them the edges turn over and show the lining.</summary>
        int Points => 12 * Folds + 2;

        public MeshSketch Sew(Figure figure, Cape cape, Dyes dyes)
        {
            var (length, hem) = (this, (Hem ?? cape.Hem) - Longer);
            var high = Top - hem;
            var hasHem = cape.Cloth != Pattern.Mantle;                       // a mantle is embroidered instead
            var low = hasHem ? 1 - Border / high : 1;
            float[] falls = [low, low * 0.91f, low * 0.80f, low * 0.69f, low * 0.58f, low * 0.47f, low * 0.36f, low * 0.26f, 0.17f, 0.10f, Ridge, 0];

            var cloth = Between(falls).Texture(corner => new(length.Across(corner.TexCoord.X), FallOf(falls, corner.TexCoord.Y))).Smooth(80);
            cloth.Paint(corner => length.Shade(corner.TexCoord.X, corner.TexCoord.Y));
            cloth.Texture(corner => length.Embroidered(corner.TexCoord.X, corner.TexCoord.Y / low, high));

            var cut = cape.Cloth switch { Pattern.Weave => Pattern.Skirt, Pattern.Brocade => Pattern.RichSkirt, _ => cape.Cloth };
            var sewn = cloth.Copy().Texture(corner => hasHem ? Folded(corner.TexCoord) : corner.TexCoord)
                .WearFolded(cut, dyes[cape.Main], IsDipped(cape) ? Color.Lerp(dyes.Light, Color.White, 0.35f) : null);
            sewn.Add(cloth.Flip().Smooth(80).Wear(Pattern.Skirt, dyes[cape.Lining]));
            return hasHem ? sewn.Add(Between(1, low).Smooth(80).Line().Wear(Pattern.Hem, dyes[cape.Trim])) : sewn;

            MeshSketch Between(params float[] rows) =>
                MeshSketch.Loft([.. rows.Select(fall => length.Row(figure, hem, cape.Wide, fall))], startCap: false, endCap: false, isClosed: false);
        }

        /// <summary>Whether the cloth runs out into white towards the ground, as silk in the colours of a people does.</summary>
        static bool IsDipped(Cape cape) => cape is { Cloth: Pattern.Mantle, Main: Dye.Tribe or Dye.Deep };

        float Across(float place) => Math.Clamp((place * Points - 1) / (Points - 2), 0, 1);

        static float FallOf(float[] falls, float row)
        {
            var below = Math.Min((int)(row * (falls.Length - 1)), falls.Length - 2);
            return float.Lerp(falls[below], falls[below + 1], row * (falls.Length - 1) - below);
        }

        /// <summary>The place in the picture of the embroidery, which lies level on the back; only its border follows the hem.</summary>
        Vector2 Embroidered(float across, float fall, float high) => new(First + (Last - First) * across,
            (1 - fall * (1 - Raised(across) / high * (1 - fall * fall * fall))) * Math.Min(high / LongEnough, 1));

        /// <summary>
        /// The place in the picture of skirts, whose pleats and flowers a cape shares. It is twice as long, so the picture turns around halfway.
        /// </summary>
        static Vector2 Folded(Vector2 place) => place with { Y = 1 - MathF.Abs(2 * place.Y - 1) };

        /// <summary>Metres by which the hem lies above its lowest point: it is cut in one curve, with round corners.</summary>
        float Raised(float across) => Rise.X * (1 - across) * (1 - 2 * across) + 4 * Rise.Y * across * (1 - across)
            + Rise.Z * across * (2 * across - 1) + 0.050f * MathF.Pow(2 * across - 1, 8);

        /// <summary>
        /// How far a place stands out, from 0 between two folds to 1. The cloth is stiffer under much embroidery, so folds are shallow there.
        /// </summary>
        float Fold(float across, float fall)
        {
            var fold = MathF.Pow(0.5f + 0.5f * MathF.Sin(Place(across, fall) * 2 * MathF.PI), 0.8f);
            var embroidered = float.Lerp(First, Last, across) - 0.5f;
            var lined = 0.30f * MathF.Exp(-MathF.Pow(embroidered / 0.27f, 4) - MathF.Pow((fall - 0.46f) / 0.16f, 4));
            return float.Lerp(fold, 0.75f, lined);
        }

        /// <summary>The number of the fold in which a place lies, and the share of the way across it.</summary>
        float Place(float across, float fall) => across * Folds + 0.22f * MathF.Sin(across * 7) + 0.10f * MathF.Sin(across * 15 + 2) + 0.30f * fall;

        Color Shade(float across, float fall)
        {
            var shade = 1.10f - 0.42f * (1 - Fold(across, fall)) * Math.Min(fall * 1.8f, 1);
            return new(shade, shade, shade);
        }

        Vector3[] Row(Figure figure, float hem, float wide, float fall)
        {
            var row = new Vector3[Points + 1];
            for (var point = 1; point < Points; point++) row[point] = At(figure, hem, wide, (point - 1f) / (Points - 2), fall);
            row[0] = Turned(row[1], -1);
            row[^1] = Turned(row[^2], 1);
            return row;

            // A slit in the middle keeps its edges.
            Vector3 Turned(Vector3 edge, float inwards) =>
                edge + new Vector3(inwards * 0.030f, 0.006f, -0.035f) * (MathF.Abs(edge.X) > 0.3f * wide ? fall * fall * fall : 0);
        }

        /// <summary>
        /// The share of the cloth's length that lies on the shoulders. It begins at the neck, and on the breast where it is pinned.
        /// </summary>
        const float Ridge = 0.045f;

        /// <summary>A place on the neckline, or farther out on the ridge of the shoulders.</summary>
        /// <param name="top">Metres from the middle line of a cape that is spread out flat.</param>
        static Vector3 OnShoulders(Figure figure, float top, bool isRidge)
        {
            Vector3 Over(float x, float height, float ahead) => new(x * (figure.IsWoman ? 0.86f : 1), figure.Height(height), ahead);
            Vector3 Behind(float x, float height, float above) => figure.Front(x, height, above, isBack: true);
            Vector3[] way = isRidge
                ? [Behind(0, 1.456f, 0.050f), Behind(0.070f, 1.458f, 0.050f), Over(0.108f, 1.486f, -0.108f), Over(0.140f, 1.494f, -0.076f),
                    Over(0.158f, 1.496f, -0.030f)]
                : [Behind(0, 1.502f, 0.034f), Behind(0.050f, 1.503f, 0.034f), Over(0.098f, 1.524f, -0.034f), Over(0.114f, 1.500f, 0.026f),
                    figure.Front(Pin, 1.452f, 0.023f)];
            var share = Math.Min(MathF.Abs(top) / 0.135f, 0.999f) * (way.Length - 1);
            var from = (int)share;
            var (before, after) = (way[Math.Max(from - 1, 0)], way[Math.Min(from + 2, way.Length - 1)]);
            var place = SmoothCurve.Through(before, way[from], way[from + 1], after, share - from);
            return top < 0 ? place with { X = -place.X } : place;
        }

        Vector3 At(Figure figure, float hem, float wide, float across, float fall)
        {
            var top = float.Lerp(Left, Right, across);
            if (fall <= Ridge) return OnShoulders(figure, top, isRidge: fall > 0);
            top *= 1.18f;                                                        // over the shoulder blades it is wider than at the neck
            var closed = 0.5f - 3.7f * MathF.Min(MathF.Abs(top), 0.135f);       // in the middle two lengths part halfway down
            var spread = MathF.Pow(Math.Max(fall - closed, 0) / (1 - closed), 1.35f);
            var aside = top + (float.Lerp(LowLeft, LowRight, across) * wide - top) * spread;
            var height = float.Lerp(Top, hem + Raised(across), fall);
            // Edges wave a little, as none falls straight.
            aside += (0.030f * MathF.Sin(6 * fall + 3 * across) + 0.012f * MathF.Sin(2 * MathF.PI * Place(across, fall))) * fall;
            aside *= 1 - 0.30f * MathF.Exp(-MathF.Pow((height - 1.08f) / 0.20f, 2));                 // drawn in at the waist

            var back = figure.Front(Math.Clamp(aside, -0.09f, 0.09f), Math.Clamp(height, 1.24f, Top), 0.052f, isBack: true).Z;
            var skirt = 0.21f * Math.Max(0.98f - height, 0);                    // the robe below it spreads, too
            var around = aside * aside * 1.3f * fall;

            // Each fold begins at a height of its own; the outer edges have none.
            var deep = (0.060f + 0.025f * MathF.Sin(across * 11 + 1)) * MathF.Pow(fall, 0.8f + 0.5f * MathF.Sin(across * 9));
            var fold = across is 0 or 1 ? top == 0 ? 0.6f : 0 : Fold(across, fall);
            height += 0.030f * (1 - fold) * fall * fall * fall;                                      // cloth in a fold is drawn up by it
            var standing = 0.3f + 0.7f * fold;                                  // even the folds' valleys lie over a sash
            return new(aside, figure.Height(height), back - 0.045f * fall - skirt + around - standing * deep);
        }
    }
}
