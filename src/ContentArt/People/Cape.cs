using Vantor.ContentArt.Modelling;
using static Vantor.ContentArt.People.Dye;

namespace Vantor.ContentArt.People;

enum CapeCollar { Clasp, Scarf, Fur, Feathers }

/// <summary>What hangs from the shoulders. The table is the whole wardrobe.</summary>
/// <param name="Hem">The man's height at which it ends.</param>
/// <param name="Wide">Half the width at the hem, in metres.</param>
sealed record Cape(int Number, Dye Main, Dye Lining, Dye Trim, float Hem, float Wide, Pattern Cloth = Pattern.Weave,
    CapeCollar Collar = CapeCollar.Clasp)
{
    public static readonly Cape[] All =
    [
        new(1, Hemp, Hemp, Leather, 0.78f, 0.25f),
        new(2, Tribe, Deep, Deep, 0.62f, 0.27f),
        new(3, Deep, Black, Accent, 0.48f, 0.29f, Collar: CapeCollar.Scarf),
        new(4, Tribe, White, Accent, 0.42f, 0.30f, Pattern.Brocade),
        new(5, Black, Red, Accent, 0.38f, 0.31f, Pattern.Brocade, CapeCollar.Scarf),
        new(6, Tribe, Light, Gold, 0.34f, 0.33f, Pattern.Mantle),
        new(7, White, Tribe, Gold, 0.32f, 0.34f, Pattern.Mantle, CapeCollar.Scarf),
        new(8, Deep, Light, Gold, 0.28f, 0.35f, Pattern.Mantle, CapeCollar.Fur),
        new(9, Black, Tribe, Gold, 0.26f, 0.36f, Pattern.Mantle, CapeCollar.Fur),
        new(10, Tribe, Black, Gold, 0.24f, 0.37f, Pattern.Mantle, CapeCollar.Feathers),
        new(11, White, Deep, Gold, 0.22f, 0.38f, Pattern.Mantle, CapeCollar.Fur),
        new(12, Deep, Red, Gold, 0.20f, 0.39f, Pattern.Mantle),
        new(13, White, Red, Gold, 0.18f, 0.40f, Pattern.Mantle),
        new(14, Gold, Deep, Deep, 0.20f, 0.38f, Pattern.Mantle, CapeCollar.Fur),
    ];

    /// <summary>The man's height at which it begins.</summary>
    const float Top = 1.486f;

    public MeshSketch Make(Tailor tailor, Dyes dyes)
    {
        const float Border = 0.05f;
        var hasHem = Cloth != Pattern.Mantle;                                // else it is embroidered
        var low = hasHem ? Hem + Border : Hem;
        float[] heights = [low, low + (1.02f - low) * 0.5f, 1.02f, 1.24f, 1.39f, Top];
        var cloth = MeshSketch.Loft([.. heights.Select(height => Row(tailor, height))], startCap: false, endCap: false, isClosed: false)
            .Texture(corner => corner.TexCoord with { Y = HeightShare(corner.TexCoord.Y * (heights.Length - 1)) }).Smooth(80);
        var cut = Cloth switch { Pattern.Weave => Pattern.Skirt, Pattern.Brocade => Pattern.RichSkirt, _ => Cloth };
        var cape = cloth.Copy().Texture(corner => hasHem ? Folded(corner.TexCoord) : corner.TexCoord).Wear(cut, dyes[Main])
            .Add(cloth.Flip().Smooth(80).Wear(Pattern.Skirt, dyes[Lining]));
        if (hasHem)
            cape.Add(MeshSketch.Loft([Row(tailor, Hem), Row(tailor, low)], startCap: false, endCap: false, isClosed: false).Smooth(80).Line()
                .Wear(Pattern.Hem, dyes[Trim]));
        return cape.Bind(tailor.Figure.CapeShares).Add(Neck(tailor, dyes));

        float HeightShare(float row)
        {
            var below = Math.Min((int)row, heights.Length - 2);
            return (float.Lerp(heights[below], heights[below + 1], row - below) - low) / (Top - low);
        }
    }

    /// <summary>A cape is twice as long as the skirts whose pleats and flowers it shares: these turn around halfway.</summary>
    static Vector2 Folded(Vector2 place) => place with { Y = 1 - MathF.Abs(2 * place.Y - 1) };

    /// <summary>One line across the back, in folds that deepen towards the hem, which is longest in the middle.</summary>
    Vector3[] Row(Tailor tailor, float height)
    {
        const int Points = 10;
        var fall = Math.Clamp((Top - height) / (Top - Hem), 0, 1);
        var half = 0.165f + (Wide - 0.165f) * MathF.Pow(fall, 0.7f);
        return [.. Enumerable.Range(0, Points + 1).Select(point =>
        {
            var across = 1 - 2f * point / Points;
            var back = tailor.Figure.Front(0, Math.Clamp(height, 1.24f, Top), height == Top ? 0.030f : 0.054f, isBack: true).Z;
            var skirt = 0.25f * Math.Max(0.98f - height, 0);                    // the robe below it spreads, too
            var wrap = across * across * (0.09f - 0.03f * fall);               // its edges lie on the shoulders
            var slope = across * across * (0.030f * (1 - fall) - 0.14f * fall * fall);
            var fold = MathF.Cos(point * MathF.PI) * 0.020f * fall;
            return new Vector3(across * half, tailor.Figure.Height(height) - slope, back - 0.10f * fall - skirt + wrap + fold);
        })];
    }

    MeshSketch Neck(Tailor tailor, Dyes dyes)
    {
        var figure = tailor.Figure;
        Vector3[] Ring(float height, float above) => figure.TrunkRing(height, above, 12);
        var (collar, pattern, dye) = Collar switch
        {
            CapeCollar.Scarf => (MeshSketch.Loft([Ring(1.482f, 0.020f), Ring(1.497f, 0.044f), Ring(1.525f, 0.050f),
                Ring(1.548f, 0.040f), Ring(1.552f, 0.016f)], false, false), Pattern.Sash, Main),
            CapeCollar.Fur => (tailor.FurCollar(above: 0.012f), Pattern.Fur, Fur),
            CapeCollar.Feathers => (Feathers(figure), Pattern.Hair, Trim),
            _ => (tailor.Band(0.020f, 0.010f, isBack: false, new(-0.158f, 1.472f, 0.020f), new(-0.100f, 1.432f, 0.032f),
                new(0, 1.396f, 0.036f), new(0.100f, 1.432f, 0.032f), new(0.158f, 1.472f, 0.020f)), Pattern.Leather, Trim),
        };
        collar.Smooth(70).Bind(figure.TrunkShares).Wear(pattern, dyes[dye]);
        return Collar == CapeCollar.Clasp ? collar.Add(Brooch(figure, dyes)) : collar;
    }

    static MeshSketch Brooch(Figure figure, Dyes dyes) =>
        MeshSketch.Lathe([new(0.021f, 0), new(0.021f, 0.005f), new(0.014f, 0.008f), new(0, 0.006f)], 8).Turn(Vector3.UnitX, 90)
            .Move(figure.Front(0, 1.396f, 0.034f)).Bind(figure.TrunkShares).Wear(Pattern.Metal, dyes[Gold]);

    /// <summary>A fan of feathers that stands up behind the shoulders.</summary>
    static MeshSketch Feathers(Figure figure)
    {
        var fan = new MeshSketch();
        for (var i = -3; i <= 3; i++)
        {
            var root = figure.Front(i * 0.045f, 1.43f, 0.045f, isBack: true);
            fan.Add(MeshSketch.Slab([new(-0.014f, 0), new(0.014f, 0), new(0.026f, 0.11f),
                new(0, 0.20f - MathF.Abs(i) * 0.012f), new(-0.026f, 0.11f)], 0.006f)
                .Turn(Vector3.UnitX, -24).Turn(Vector3.UnitZ, -i * 15).Move(root));
        }
        return fan;
    }
}
