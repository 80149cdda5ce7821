using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.People;

/// <summary>
/// How a woman wears a long cape: close on her back, drawn through her belt, and open below it. So her waist, her belt and her skirt are
/// seen from behind, which is how a player sees her most.
/// </summary>
sealed partial record Cape
{
    /// <summary>One length of it below the belt.</summary>
    /// <param name="From">Where it begins, as a share of the way round from the spine; below 0 lies the left side.</param>
    /// <param name="To">Where it ends.</param>
    /// <param name="Aside">How far it has swung round at the ground.</param>
    /// <param name="Left">How much higher it ends at its left edge than in its middle; <paramref name="Right"/> at its right one.</param>
    readonly record struct Tail(float From, float To, float Aside, float Left, float Right)
    {
        public float Raised(float across) => (across < 0.5f ? Left : Right) * MathF.Pow(MathF.Abs(2 * across - 1), 1.8f);
    }

    static Tail[] TailsOf(CapeCut cut) => cut == CapeCut.Tails
        ? [new(-0.185f, -0.006f, -0.030f, 0.22f, 0.13f), new(0.006f, 0.185f, 0.030f, 0.10f, 0.30f)]
        : [new(-0.098f, 0.098f, 0, 0.30f, 0.20f)];

    MeshSketch Girded(Tailor tailor, Dyes dyes, CapeCut cut)
    {
        var cape = OnBack(tailor.Figure, dyes);
        foreach (var tail in TailsOf(cut)) cape.Add(Below(tailor, dyes, tail));
        return cape;
    }

    /// <summary>From the shoulders down into the belt, which gathers it.</summary>
    MeshSketch OnBack(Figure figure, Dyes dyes)
    {
        const int Points = 18;
        const float Ridge = 0.82f;                                               // the share of its length at which it lies on the shoulders

        // Its heights, half its width there, and how far it lies from the skin: it hangs a little over the belt.
        (float Height, float Half, float Above)[] cuts =
        [
            (1.130f, 0.074f, 0.004f), (1.152f, 0.075f, 0.009f), (1.172f, 0.079f, 0.027f), (1.196f, 0.085f, 0.039f),
            (1.235f, 0.093f, 0.042f), (1.290f, 0.106f, 0.044f), (1.345f, 0.118f, 0.046f), (1.395f, 0.127f, 0.048f),
            (1.435f, 0.133f, 0.050f),
        ];
        var rows = cuts.Select(cut => Row(across =>
        {
            var x = cut.Half * (1 - 2 * across);
            return figure.Front(x, cut.Height, cut.Above + 0.010f * Gathered(across, cut.Height), isBack: true);
        })).Append(Row(across => Length.OnShoulders(figure, 0.135f * (1 - 2 * across), isRidge: true)))
            .Append(Row(across => Length.OnShoulders(figure, 0.135f * (1 - 2 * across), isRidge: false)));
        var cloth = MeshSketch.Loft([.. rows], startCap: false, endCap: false, isClosed: false).Smooth(80);
        var inside = cloth.Copy().Flip().Smooth(80).Wear(Pattern.Skirt, dyes[Lining]);
        cloth.Paint(corner =>
        {
            var (across, up) = (corner.TexCoord.X, corner.TexCoord.Y / Ridge);
            var light = up > 1 ? 1 : 0.74f + 0.34f * Gathered(across, float.Lerp(cuts[0].Height, cuts[^1].Height, up));
            return new(light, light, light);
        });
        return cloth.Texture(static corner => new(corner.TexCoord.X, 0.93f + 0.06f * corner.TexCoord.Y)).WearFolded(Outside, dyes[Main])
            .Add(inside).Bind(figure.TrunkShares);

        static Vector3[] Row(Func<float, Vector3> at) => [.. Enumerable.Range(0, Points + 1).Select(point => at((float)point / Points))];

        // Folds run up from the belt and end below the shoulder blades.
        static float Gathered(float across, float height)
        {
            var fold = 0.5f + 0.5f * MathF.Cos((6 * across + 0.25f * MathF.Sin(9 * across)) * MathF.Tau);
            return float.Lerp(1, fold, Ease.Step(1.40f, 1.20f, height));
        }
    }

    /// <summary>Silk in the colours of a people runs out into white towards the ground.</summary>
    bool IsDipped => Cloth == Pattern.Mantle && Main is (Dye.Tribe or Dye.Deep);

    Pattern Outside => Cloth switch { Pattern.Weave => Pattern.Skirt, Pattern.Brocade => Pattern.RichSkirt, _ => Cloth };

    MeshSketch Below(Tailor tailor, Dyes dyes, Tail tail)
    {
        const float Above = 0.056f, Seam = 0.010f;
        const float PictureWide = 0.56f, PictureHigh = 1.22f;                    // metres of what is embroidered
        var low = Hem - 0.19f;
        var cloth = tailor.Drape(tail.From, tail.To, Tailor.Waist, low, Above, 24, 11, seam: Seam, raised: tail.Raised, aside: tail.Aside);
        var inside = cloth.Copy().Flip().Smooth(80).WearFolded(Pattern.Skirt, dyes[Lining]).Fine();

        var (dye, dipped) = (dyes[Main], Color.Lerp(dyes.Light, Color.White, 0.45f));
        foreach (ref var corner in cloth.Corners)
        {
            var share = IsDipped ? Ease.Step(0.46f, 0.04f, corner.TexCoord.Y) : 0;
            var color = Color.Lerp(dye, dipped, share);
            var fold = corner.Color;
            corner.Color = new(color.R / dye.R * Deepened(fold.R), color.G / dye.G * Deepened(fold.G), color.B / dye.B * Deepened(fold.B));
        }
        cloth.Texture(corner => Cloth == Pattern.Mantle ? Embroidered(corner.TexCoord) : corner.TexCoord);
        return cloth.WearFolded(Outside, dye).Add(inside);

        // Its valleys are deeper in colour than any light would make them: so folds are seen from afar.
        static float Deepened(float light) => MathF.Pow(light, 1.5f);

        // Figures keep their form however broad the cloth is; its border follows the edges.
        Vector2 Embroidered(Vector2 place)
        {
            var high = place.Y * (Tailor.Waist - low - tail.Raised(place.X));
            var level = high + tail.Raised(place.X) * Ease.Step(0.06f, 0.30f, high);
            var wide = (tail.To - tail.From) * MathF.Tau * MathF.Abs(tailor.Behind(low + level, Above));
            var (aside, edge) = (place.X - 0.5f, Ease.Step(0.66f, 0.94f, MathF.Abs(2 * place.X - 1)));
            var across = 0.5f + aside * float.Lerp(Math.Min(wide / PictureWide, 1), 1, edge);
            return new(tail.From < 0 ? across : 1 - across, level / PictureHigh);
        }
    }
}
