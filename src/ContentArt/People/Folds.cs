namespace Vantor.ContentArt.People;

/// <summary>
/// The folds that cloth lies in where a body bends or a belt gathers it. Places run from 0 to 1 across a pattern's field
/// and down it, as the pieces of clothes lay them.
/// </summary>
static class Folds
{
    /// <summary>A valley between two places with a bright ridge along one side.</summary>
    readonly record struct Fold(Vector2 From, Vector2 To, float Width, float Depth)
    {
        /// <summary>The change of light at a place by this fold, below 0 where it is darker.</summary>
        public float At(Vector2 place)
        {
            var way = To - From;
            var share = Vector2.Dot(place - From, way) / way.LengthSquared();
            if (share is <= 0 or >= 1) return 0;
            var off = place - From - way * share;
            if (MathF.Abs(off.X) + MathF.Abs(off.Y) > Width * 6) return 0;
            var aside = MathF.CopySign(off.Length(), way.X * off.Y - way.Y * off.X) / (Width * (0.7f + 0.6f * share));
            var valley = MathF.Exp(-aside * aside);
            var ridge = MathF.Exp(-(aside - 1.8f) * (aside - 1.8f) * 0.7f);
            return Depth * MathF.Sqrt(MathF.Sin(share * MathF.PI)) * (0.6f * ridge - valley);
        }
    }

    /// <summary>The folds of trousers, from behind the leg over its inner side, and a metre high from the ground; the knee lies at 0.5.</summary>
    static readonly Fold[] trousers =
    [
        new(new(0.84f, 0.52f), new(1.12f, 0.50f), 0.012f, 0.26f), new(new(1.14f, 0.555f), new(0.86f, 0.55f), 0.012f, 0.20f),
        new(new(0.86f, 0.46f), new(1.10f, 0.455f), 0.012f, 0.20f),
        new(new(0.42f, 0.56f), new(0.30f, 0.80f), 0.018f, 0.20f), new(new(0.60f, 0.57f), new(0.68f, 0.84f), 0.020f, 0.18f),
        new(new(0.20f, 0.85f), new(0.48f, 0.74f), 0.018f, 0.22f), new(new(0.18f, 0.78f), new(0.40f, 0.66f), 0.016f, 0.18f),
        new(new(0.72f, 0.46f), new(0.58f, 0.52f), 0.014f, 0.18f), new(new(0.28f, 0.46f), new(0.42f, 0.52f), 0.014f, 0.18f),
        .. Fan(9, i => new(new(0.06f + i * 0.111f, 0.35f), new(0.09f + i * 0.111f, 0.43f + i % 3 * 0.02f), 0.012f, 0.22f)),
        .. Fan(5, i => new(new(0.10f + i * 0.2f, 0.06f), new(0.16f + i * 0.2f, 0.30f + i % 2 * 0.05f), 0.016f, 0.16f)),
    ];

    /// <summary>The folds of a mantle, which open from the shoulders down to the hem at 0.</summary>
    static readonly Fold[] mantle =
    [
.. Fan(4, i => new(new(0.10f + i * 0.24f, -0.15f), new(0.24f + i * 0.16f, 0.70f + i * 5 % 3 * 0.14f),
    0.030f + i * 3 % 4 * 0.005f, 0.10f + i * 13 % 5 * 0.02f)),
    ];

    /// <summary>The folds of a sash that is wound around the waist several times.</summary>
    static readonly Fold[] sash =
    [
        .. Fan(5, i => new(new(-0.05f + i % 2 * 0.1f, 0.12f + i * 0.19f), new(0.62f - i % 3 * 0.1f, 0.16f + i * 0.17f), 0.022f, 0.28f)),
        .. Fan(5, i => new(new(1.05f, 0.10f + i * 0.20f), new(0.42f + i % 3 * 0.1f, 0.14f + i * 0.18f), 0.022f, 0.26f)),
    ];

    static IEnumerable<Fold> Fan(int count, Func<int, Fold> fold) => Enumerable.Range(0, count).Select(fold);

    /// <summary>The change of light at a place by all folds of a piece, below 0 where it is darker.</summary>
    public static float At(Pattern piece, float x, float y)
    {
        var (folds, isRound) = piece switch
        {
            Pattern.Trousers => (trousers, true),
            Pattern.Mantle or Pattern.Train => (mantle, false),
            Pattern.Panel => ([], false),
            Pattern.Bodice or Pattern.RichBodice or Pattern.Sleeve or Pattern.RichSleeve or Pattern.Skirt or Pattern.RichSkirt
                => ([], false),                                              // the folds of other pieces are modelled
            _ => (sash, true),
        };
        if (piece == Pattern.Train) (x, y) = (y, x);                         // its picture lies on its side
        var shade = 0f;
        foreach (var fold in folds)
        {
            shade += fold.At(new(x, y));
            if (isRound) shade += fold.At(new(x + 1, y)) + fold.At(new(x - 1, y));
        }
        return shade;
    }
}
