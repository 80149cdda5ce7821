using Vantor.ContentArt.Modelling;
using static Vantor.ContentArt.People.Dye;

namespace Vantor.ContentArt.People;

sealed partial record Robe
{
    /// <summary>The pieces over the skirt, each a little farther from the legs than the one below it.</summary>
    MeshSketch Layers(Tailor tailor, Dyes dyes)
    {
        var layers = new MeshSketch();
        if (Over.HasFlag(Over.Apron))
            layers.Add(Lined(Apron(tailor, dyes)));
        if (Over.HasFlag(Over.Coat)) layers.Add(Coat(tailor, dyes));
        if (Over.HasFlag(Over.Bands)) layers.Add(Band(tailor, dyes, 0.5f)).Add(Over.HasFlag(Over.Coat) ? new() : Band(tailor, dyes, 0));
        if (Over.HasFlag(Over.Plates))
            layers.Add(Tassets(tailor, dyes));
        return layers;
    }

    /// <summary>
    /// Plates over the hips. They hang from the belt, and move exactly as the cloth below them, which would come through otherwise.
    /// </summary>
    MeshSketch Tassets(Tailor tailor, Dyes dyes)
    {
        var (figure, plates) = (tailor.Figure, new MeshSketch());
        foreach (var side in new[] { 0.25f, 0.75f })
            plates.Add(Plate(side, Tailor.Waist, 0.865f, 0.052f).Wear(Pattern.Plates, Chest == Chest.Mirror ? dyes[Gold] : Plated(dyes)))
                .Add(Plate(side, 0.878f, 0.848f, 0.056f).Wear(Pattern.Metal, dyes[Trim]).Fine());
        return Lined(plates);

        // A plate is longest in the middle, as a shield is. Its scales are as large as those on the breast.
        MeshSketch Plate(float side, float top, float hem, float above) => tailor.Drape(side - 0.115f, side + 0.115f, top, hem, above, 6, 6, folds: 0)
            .Bend(point => point with { Y = point.Y + (figure.Height(1.065f) - point.Y) * 6 * point.Z * point.Z }).Smooth(80)
            .Texture(static corner => new(0.42f * corner.TexCoord.X, 0.06f + 0.62f * corner.TexCoord.Y));
    }

    /// <summary>Adds the inner side of cloth, which is a detail that nobody sees from afar.</summary>
    static MeshSketch Lined(MeshSketch cloth)
    {
        var outside = cloth.Corners.Length;
        foreach (ref var corner in cloth.Line().Corners[outside..]) corner.IsFine = true;
        return cloth;
    }

    /// <summary>A skirt all the way round, open beside the length that hangs before the legs.</summary>
    MeshSketch Skirt(Tailor tailor, Dyes dyes)
    {
        var (dye, hem) = (dyes[InnerDye], HemBefore);
        var before = Sewn((low, high, rings, seam) =>
            tailor.Drape(Before, 1 - Before, high, low, 0.014f, 32, rings, opening: 0.4f, seam: seam), 1);
        return Over.HasFlag(Over.Coat) ? before
            : before.Add(Sewn((low, high, rings, seam) => Wrap(tailor, low, high, 0.021f, rings, seam), Wrapped * 2));

        MeshSketch Sewn(Func<float, float, int, float, MeshSketch> sew, float share) => Mirrored(sew(hem + Border, Tailor.Waist, 9, 0), share)
            .WearFolded(Cut(Pattern.Skirt), dye, Dipped(dyes, dye))
            .Add(Mirrored(sew(hem, hem + Border, 2, Seam), share).WearFolded(Pattern.Hem, dyes[Trim]));
    }

    /// <summary>
    /// The man's height in metres at which the skirt ends before the legs: a long coat trails behind, but nobody steps on its front.
    /// </summary>
    float HemBefore => !Over.HasFlag(Over.Coat) ? Hem : (Over & (Over.Jerkin | Over.Slit)) != 0 ? Math.Max(Hem, 0.60f) : Hem + 0.20f;

    /// <summary>The share of the way round from the spine at which the length before the legs begins: each knee comes out beside it.</summary>
    const float Before = 0.365f;

    /// <summary>The share of the way round to which cloth reaches that is wrapped around the hips from behind.</summary>
    const float Wrapped = 0.425f;

    static MeshSketch Wrap(Tailor tailor, float low, float high, float above, int rings, float seam) =>
        tailor.Drape(-Wrapped, Wrapped, high, low, above, 80, rings, opening: 0.10f, seam: seam);

    /// <summary>Lays the pattern from the middle to the edges on both sides.</summary>
    static MeshSketch Mirrored(MeshSketch cloth, float share) =>
        cloth.Texture(corner => corner.TexCoord with { X = MathF.Abs(2 * corner.TexCoord.X - 1) * share });

    /// <summary>Metres of the thickness of cloth that is turned over at its edge.</summary>
    const float Seam = 0.010f;

    /// <summary>The dye of the skirt where a coat opens, which differs from the coat's.</summary>
    Dye InnerDye => Over.HasFlag(Over.Coat) && !Over.HasFlag(Over.Jerkin) && Under != Second ? Under : Main;

    /// <summary>The colour into which silk runs out towards the ground and the wrists; null for other cloth.</summary>
    Engine.Color? Dipped(Dyes dyes, Engine.Color dye) => Cloth == Pattern.Brocade ? Engine.Color.Lerp(dye, dyes.Dip, 0.8f) : null;

    /// <summary>The factor that turns a dye into the colour into which silk runs out, at a share of the way.</summary>
    static Engine.Color Faded(Engine.Color dye, Engine.Color dipped, float share) =>
        new(float.Lerp(1, dipped.R / dye.R, share), float.Lerp(1, dipped.G / dye.G, share), float.Lerp(1, dipped.B / dye.B, share));

    /// <summary>A second, shorter skirt over the first.</summary>
    MeshSketch Apron(Tailor tailor, Dyes dyes)
    {
        var hem = (Hem + 1.03f) / 2;
        var rings = hem < 0.58f ? 10 : 7;                                       // more for a long one, or the skirt would come through it at the hips
        return Sew(hem + Border, Tailor.Waist, rings).WearFolded(Cut(Pattern.Skirt), dyes[Second])
            .Add(Sew(hem, hem + Border, 2, Seam).WearFolded(Pattern.Hem, dyes[Trim]));

        MeshSketch Sew(float low, float high, int rings, float seam = 0) => Mirrored(Wrap(tailor, low, high, 0.030f, rings, seam), Wrapped * 2);
    }

    /// <summary>A coat that is open at the front; behind, it is as long as the skirt.</summary>
    MeshSketch Coat(Tailor tailor, Dyes dyes)
    {
        const float Side = Wrapped, Opening = 0.42f;
        var (coat, dye, hem) = (new MeshSketch(), dyes[Second], Hem + 0.02f);
        var isEmbroidered = Cloth == Pattern.Brocade;
        foreach (var from in new[] { -Side, 0 })
        {
            MeshSketch Sew(float low, float high, int rings, float seam) =>
                tailor.Drape(from, from + Side, high, low, 0.042f, 48, rings, isEmbroidered ? 1 : 0.7f, opening: Opening, seam: seam);
            var tail = Sew(isEmbroidered ? hem : hem + Border, Tailor.Waist, 9, isEmbroidered ? Seam : 0);
            // The coat's inner side, which is hardly seen.
            coat.Add(Sew(hem, Tailor.Waist, 5, Seam).Flip().Smooth(80).WearFolded(Pattern.Skirt, dyes[Under]).Fine());
            if (Dipped(dyes, dye) is { } dipped)                              // before its picture is turned
                foreach (ref var corner in tail.Corners) corner.Color *= Faded(dye, dipped, Ease.Step(0.75f, 0, corner.TexCoord.Y));
            if (isEmbroidered) tail.Texture(corner => new(corner.TexCoord.Y, (from + Side + corner.TexCoord.X * Side) / (2 * Side)));
            coat.Add(tail.WearFolded(isEmbroidered ? Pattern.Train : Pattern.Skirt, dye));
            if (!isEmbroidered) coat.Add(Lined(Sew(hem, hem + Border, 2, Seam).WearFolded(Pattern.Hem, dyes[Trim])));
        }
        return coat;
    }

    /// <summary>A band that hangs between the legs from the belt, and swings as the sash does.</summary>
    MeshSketch Band(Tailor tailor, Dyes dyes, float round)
    {
        var figure = tailor.Figure;
        var band = tailor.Drape(round - 0.050f, round + 0.050f, Tailor.Waist, Math.Min(HemBefore, Hem + 0.20f) + 0.08f, 0.046f, 6, 10, folds: 0.3f)
            .WearFolded(Pattern.Panel, dyes[Second == Tribe ? Deep : Tribe]);
        return round == 0 ? band
            : Lined(band);
    }
}
