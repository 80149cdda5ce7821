using Vantor.ContentArt.Modelling;
using static Vantor.ContentArt.People.CapeCut;

namespace Vantor.ContentArt.People;

sealed partial record Cape
{
    /// <summary>What a cut is made of, from the wearer's left to his right.</summary>
    static Length[] Lengths(CapeCut cut) => cut switch
    {
        Full => [new(0.135f, -0.135f, 1.05f, -1.2f, new(0.16f, 0.03f, 0), Folds: 4)],
        Tails => [new(0.135f, 0, 1.15f, 0.20f, new(0.18f, -0.06f, 0.22f), Folds: 2, Last: 0.5f), new(0, -0.135f, -0.16f, -1.05f, new(0.26f, 0.04f, 0.24f), Folds: 2, First: 0.5f)],
        Slung => [new(0.165f, -0.045f, 1.22f, -0.45f, new(0.04f, 0, 0.34f), Folds: 3)],
        Short => [new(0.150f, -0.150f, 1.05f, -1.05f, new(0.08f, 0, 0.08f), Folds: 4) { Hem = 0.98f }],
        _ => [new(0.075f, 0.005f, 0.50f, 0.10f, new(0.03f, 0, 0.06f), Folds: 1), new(-0.010f, -0.075f, -0.18f, -0.55f, new(0.20f, 0.16f, 0.13f), Folds: 1)],
    };

    /// <summary>One length of cloth that falls from the shoulders.</summary>
    /// <param name="Left">Where it begins across the shoulders, in metres; it ends there at <paramref name="Right"/>.</param>
    /// <param name="LowLeft">The same at its hem, as a share of the cape's width.</param>
    /// <param name="Rise">How much higher than the hem it ends at its left, in the middle and at its right.</param>
    /// <param name="First">The part of the embroidery that it bears, up to <paramref name="Last"/>.</param>
    readonly record struct Length(float Left, float Right, float LowLeft, float LowRight, Vector3 Rise, int Folds, float First = 0, float Last = 1)
    {
        const float Border = 0.045f;

        /// <summary>Metres from which on one bears all that is embroidered; shorter ones bear the lower part.</summary>
        const float LongEnough = 0.85f;

        /// <summary>What it has instead of the cape's own.</summary>
        public float? Hem { get; init; }

        public MeshSketch Sew(Figure figure, Cape cape, Dyes dyes)
        {
            var (length, hem) = (this, Hem ?? cape.Hem);
            var hasHem = cape.Cloth != Pattern.Mantle;                       // else it is embroidered
            var low = hasHem ? 1 - Border / (Top - hem) : 1;
            float[] falls = [low, low * 0.78f, low * 0.55f, low * 0.32f, low * 0.13f, 0];
            var cloth = MeshSketch.Loft([.. falls.Select(fall => length.Row(figure, hem, cape.Wide, fall))], startCap: false, endCap: false, isClosed: false);
            var shades = cloth.Corners.ToArray().Select(corner => length.Shade(corner.TexCoord.X, Fall(falls, corner.TexCoord.Y))).ToArray();
            cloth.Texture(corner => new(length.Across(corner.TexCoord.X), length.Up(corner.TexCoord.X, Fall(falls, corner.TexCoord.Y) / low, Top - hem))).Smooth(80);
            var cut = cape.Cloth switch { Pattern.Weave => Pattern.Skirt, Pattern.Brocade => Pattern.RichSkirt, _ => cape.Cloth };
            var sewn = cloth.Copy().Texture(corner => hasHem ? Folded(corner.TexCoord) : corner.TexCoord).Wear(cut, dyes[cape.Main]);
            foreach (var (i, shade) in shades.Index())
            {
                ref var corner = ref sewn.Corners[i];
                corner.Color = new(corner.Color.R * shade, corner.Color.G * shade, corner.Color.B * shade);
            }
            sewn.Add(cloth.Flip().Smooth(80).Wear(Pattern.Skirt, dyes[cape.Lining]));
            if (hasHem)
                sewn.Add(MeshSketch.Loft([length.Row(figure, hem, cape.Wide, 1), length.Row(figure, hem, cape.Wide, low)], startCap: false, endCap: false, isClosed: false)
                    .Smooth(80).Line().Wear(Pattern.Hem, dyes[cape.Trim]));
            return sewn;
        }

        int Points => 4 * Folds + 2;

        /// <summary>Its edges turn over, so that the embroidery ends one point before them.</summary>
        float Across(float share) => First + (Last - First) * Math.Clamp((share * Points - 1) / (Points - 2), 0, 1);

        /// <summary>What is embroidered lies level on the back; only the border follows the hem.</summary>
        float Up(float place, float fall, float high) =>
            (1 - fall * (1 - Raised((place * Points - 1) / (Points - 2)) / high * (1 - fall * fall * fall))) * Math.Min(high / LongEnough, 1);

        /// <summary>How much higher than the lowest point of the hem a place of it is.</summary>
        float Raised(float share) => share < 0.5f ? float.Lerp(Rise.X, Rise.Y, share * 2) : float.Lerp(Rise.Y, Rise.Z, share * 2 - 1);

        /// <summary>How far down a row of the loft lies that may be between two.</summary>
        static float Fall(float[] falls, float row)
        {
            var below = Math.Min((int)(row * (falls.Length - 1)), falls.Length - 2);
            return float.Lerp(falls[below], falls[below + 1], row * (falls.Length - 1) - below);
        }

        /// <summary>How far a place stands out, from 0 between two folds to 1. They run down aslant, some broad, some narrow.</summary>
        float Fold(float share, float fall) => 0.5f + 0.5f * MathF.Sin((share * Folds + 0.16f * MathF.Sin(share * 7) + 0.30f * fall) * 2 * MathF.PI);

        float Shade(float place, float fall) => 1.06f - 0.50f * (1 - Fold((place * Points - 1) / (Points - 2), fall)) * Math.Min(fall * 1.8f, 1);

        /// <summary>One line across the back, so far down: folds that no two are alike, and deeper the lower they are.</summary>
        Vector3[] Row(Figure figure, float hem, float wide, float fall)
        {
            var row = new Vector3[Points + 1];
            for (var point = 1; point < Points; point++)
            {
                var share = (point - 1f) / (Points - 2);
                var top = float.Lerp(Left, Right, share);
                var closed = 0.5f - 3.7f * MathF.Min(MathF.Abs(top), 0.135f);   // in the middle two lengths part halfway down
                var spread = MathF.Pow(Math.Max(fall - closed, 0) / (1 - closed), 1.35f);
                var aside = top + (float.Lerp(LowLeft, LowRight, share) * wide - top) * spread;
                var end = hem + Raised(share);
                var height = float.Lerp(Top, end, fall);

                var back = figure.Front(Math.Clamp(aside, -0.13f, 0.13f), Math.Clamp(height, 1.24f, Top), fall == 0 ? 0.026f : 0.052f, isBack: true).Z;
                var skirt = 0.23f * Math.Max(0.98f - height, 0);                // the robe below it spreads, too
                var around = aside * aside * 1.3f * fall;

                // Each begins at a height of its own.
                var deep = (0.070f + 0.025f * MathF.Sin(share * 11 + 1)) * MathF.Pow(fall, 0.8f + 0.5f * MathF.Sin(share * 9));
                var fold = share is 0 or 1 ? top == 0 ? -0.6f * deep : 0 : -Fold(share, fall) * deep;
                row[point] = new(aside, figure.Height(height), back - 0.045f * fall - skirt + around + fold);
            }
            row[0] = Turned(row[1], -MathF.Sign(LowLeft - LowRight));
            row[^1] = Turned(row[^2], MathF.Sign(LowLeft - LowRight));
            return row;

            // A slit in the middle keeps its edges.
            Vector3 Turned(Vector3 edge, float inwards) =>
                edge + new Vector3(inwards * 0.065f, 0.010f, -0.080f) * (MathF.Abs(edge.X) > 0.3f * wide ? fall * fall * fall : 0);
        }
    }

    /// <summary>A cape is twice as long as the skirts whose pleats and flowers it shares: these turn around halfway.</summary>
    static Vector2 Folded(Vector2 place) => place with { Y = 1 - MathF.Abs(2 * place.Y - 1) };
}
