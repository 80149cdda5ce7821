using Vantor.ContentArt.Modelling;
using static Vantor.ContentArt.People.Dye;

namespace Vantor.ContentArt.People;

sealed partial record Robe
{
    /// <summary>What lies over the skirt, each layer a little farther from the legs than the one below it.</summary>
    MeshSketch Layers(Tailor tailor, Dyes dyes)
    {
        var layers = new MeshSketch();
        if (Over.HasFlag(Over.Apron))
            layers.Add(Hemmed(tailor, dyes, Second, 0.27f, 0.73f, (Hem + 1.03f) / 2 + 0.04f, above: 0.022f, points: 6))
                .Add(Hemmed(tailor, dyes, Second, -0.29f, 0.29f, (Hem + 1.03f) / 2 + 0.02f, above: 0.022f, points: 6));
        if (Over.HasFlag(Over.Coat)) layers.Add(Coat(tailor, dyes));
        if (Over.HasFlag(Over.Bands)) layers.Add(Band(tailor, dyes, 0.5f)).Add(Over.HasFlag(Over.Coat) ? new() : Band(tailor, dyes, 0));
        if (Over.HasFlag(Over.Plates))
            layers.Add(Tassets(tailor, dyes));
        return layers;
    }

    /// <summary>Plates over the hips. They hang from the belt, and go not all of the way with the legs.</summary>
    MeshSketch Tassets(Tailor tailor, Dyes dyes)
    {
        var (figure, plates) = (tailor.Figure, new MeshSketch());
        foreach (var side in new[] { 0.25f, 0.75f })
            plates.Add(Plate(side, 1.035f, 0.80f, 0.050f).Wear(Pattern.Plates, dyes[Shoulder == Shoulder.Horns ? Iron : Chest == Chest.Mirror ? Gold : Steel]))
                .Add(Plate(side, 0.815f, 0.780f, 0.056f).Wear(Pattern.Metal, dyes[Trim]).Fine());
        plates.Bind(point => BoneShares.Of([(figure.Rig["Pelvis"], 0.15f), .. figure.SkirtShares(point).All.Select(static bone => (bone.Bone, bone.Weight * 0.85f))]));
        return Lined(plates);

        // Longest in the middle, as a shield is.
        MeshSketch Plate(float side, float top, float hem, float above) => tailor.Skirt(side - 0.115f, side + 0.115f, top, hem, above, 0.12f, 4, 2, folds: 0, isSlit: false)
            .Bend(point => point with { Y = point.Y + (figure.Height(1.035f) - point.Y) * 6 * point.Z * point.Z }).Smooth(80);
    }

    /// <summary>Adds the inner side, which nobody sees from afar.</summary>
    static MeshSketch Lined(MeshSketch cloth)
    {
        var outside = cloth.Corners.Length;
        foreach (ref var corner in cloth.Line().Corners[outside..]) corner.IsFine = true;
        return cloth;
    }

    /// <summary>The way round that a skirt's picture is wide.</summary>
    const float Field = 0.55f;

    MeshSketch Hemmed(Tailor tailor, Dyes dyes, Dye dye, float from, float to, float hem, float above, int points, float open = 0, float rise = 0, float folds = 0.075f)
    {
        var wide = Math.Min((to - from) / Field, 1);
        return Sew(hem + Border, 1.03f, 4).WearFolded(Cut(Pattern.Skirt), dyes[dye]).Add(Sew(hem, hem + Border, 2).WearFolded(Pattern.Hem, dyes[Trim]));

        MeshSketch Sew(float low, float high, int rings) => tailor.Skirt(from, to, high, low, above, 0.10f, points, rings, rise, folds, open)
            .Texture(corner => corner.TexCoord with { X = from % 0.5f + corner.TexCoord.X * wide });
    }

    /// <summary>The robe's flaps before the legs, which step out between them; a coat hides those behind.</summary>
    MeshSketch Front(Tailor tailor, Dyes dyes)
    {
        const float Open = 0.10f;
        if (IsGown(tailor.Figure)) return Pleats(tailor, dyes);
        var (hem, flaps) = (Hem + 0.04f, new MeshSketch());
        foreach (var (from, to, edge) in new[] { (0.255f, 0.470f, 0.458f), (0.530f, 0.745f, 0.530f) })
            flaps.Add(Hemmed(tailor, dyes, Main, from, to, hem, above: 0.030f, points: 6, Open, folds: 0.045f))
                .Add(tailor.Skirt(edge, edge + 0.012f, 1.03f, hem, 0.033f, 0.10f, 1, 4, folds: 0, open: Open).Wear(Pattern.Metal, dyes[Trim]).Fine());
        return flaps;
    }

    /// <summary>Women who do not go to war wear a pleated skirt to the ankles.</summary>
    bool IsGown(Figure figure) => figure.IsWoman && !HasCuirass && !Over.HasFlag(Over.Plates);

    MeshSketch Pleats(Tailor tailor, Dyes dyes)
    {
        var skirt = new MeshSketch();
        foreach (var (from, to, above) in new[] { (0.235f, 0.515f, 0.013f), (0.485f, 0.765f, 0.016f) })
            skirt.Add(Hemmed(tailor, dyes, Main, from, to, 0.11f, above, points: 8));
        return skirt;
    }

    /// <summary>Its tails are longest behind; between them the legs swing back.</summary>
    MeshSketch Coat(Tailor tailor, Dyes dyes)
    {
        const float Side = 0.30f, Lap = 0.02f;
        var coat = new MeshSketch();
        foreach (var (from, to, above) in new[] { (-Lap, Side, 0.026f), (1 - Side, 1 + Lap, 0.030f) })
        {
            var tail = tailor.Skirt(from, to, 1.03f, IsGown(tailor.Figure) ? 0.10f : Hem - 0.01f, above, 0.12f, 7, 5, rise: 0.05f);
            var first = (from + Side) % 1 / (2 * Side);
            coat.Add(tail.Copy().Texture(corner => new(corner.TexCoord.Y, first + corner.TexCoord.X * (to - from) / (2 * Side))).WearFolded(Pattern.Train, dyes[Second]))
                .Add(tail.Flip().Smooth(80).WearFolded(Pattern.Skirt, dyes[Under]).Fine());
        }
        return coat;
    }

    /// <summary>Hangs between the legs from the belt, and swings as the sash does.</summary>
    MeshSketch Band(Tailor tailor, Dyes dyes, float round)
    {
        var figure = tailor.Figure;
        var band = tailor.Skirt(round - 0.060f, round + 0.060f, 1.03f, Hem + 0.10f, Over.HasFlag(Over.Coat) ? 0.014f : 0.034f, 0.09f, 2, 5, folds: 0)
            .Wear(Pattern.Panel, dyes[Second]);
        return round == 0 ? band
            : Lined(band.Bind(point => BoneShares.Between(figure.Rig["Sash"], figure.Rig["Pelvis"], (point.Y - figure.Height(0.88f)) / 0.12f)));
    }
}
