using Vantor.ContentArt.Modelling;
using static Vantor.ContentArt.People.Dye;

namespace Vantor.ContentArt.People;

sealed partial record Robe
{
    bool IsRich => Cloth == Pattern.Brocade;

    /// <summary>What lies over the skirt, each layer a little farther from the legs than the one below it.</summary>
    MeshSketch Layers(Tailor tailor, Dyes dyes)
    {
        var layers = new MeshSketch();
        if (Over.HasFlag(Over.Apron))
            layers.Add(Hemmed(tailor, dyes, Second, 0.02f, 0.98f, (Hem + 1.03f) / 2 + 0.04f, above: 0.022f, points: 12));
        if (Over.HasFlag(Over.Coat)) layers.Add(Coat(tailor, dyes));
        if (Over.HasFlag(Over.Bands)) layers.Add(Band(tailor, dyes, 0.5f)).Add(Over.HasFlag(Over.Coat) ? new() : Band(tailor, dyes, 0));
        if (Over.HasFlag(Over.Plates))
            foreach (var side in new[] { 0.25f, 0.75f })
                layers.Add(tailor.Skirt(side - 0.115f, side + 0.115f, 1.035f, 0.80f, 0.042f, 0.16f, 4, 2, folds: 0)
                    .Wear(Pattern.Plates, dyes[Shoulder == Shoulder.Horns ? Iron : Chest == Chest.Mirror ? Gold : Steel]))
                    .Add(tailor.Skirt(side - 0.115f, side + 0.115f, 0.815f, 0.785f, 0.048f, 0.16f, 4, 2, folds: 0).Wear(Pattern.Metal, dyes[Trim]).Fine());
        return layers;
    }

    MeshSketch Hemmed(Tailor tailor, Dyes dyes, Dye dye, float from, float to, float hem, float above, int points) =>
        tailor.Skirt(from, to, 1.03f, hem + 0.035f, above, 0.15f, points, 3).Wear(Cut(Pattern.Skirt), dyes[dye])
            .Add(tailor.Skirt(from, to, hem + 0.035f, hem, above, 0.15f, points, 2).Wear(Pattern.Hem, dyes[Trim]));

    /// <summary>The robe's flap before the legs; a coat hides the one behind.</summary>
    MeshSketch Front(Tailor tailor, Dyes dyes) => Hemmed(tailor, dyes, Main, 0.21f, 0.79f, Hem, above: 0.020f, points: 8).Line();

    /// <summary>Its tails are longest behind, and open towards their hem.</summary>
    MeshSketch Coat(Tailor tailor, Dyes dyes)
    {
        var hem = Hem - 0.01f;
        var tails = tailor.Skirt(-0.37f, 0.37f, 1.03f, hem, 0.026f, 0.13f, 10, 3, rise: 0.10f);
        return tails.Copy().Texture(static corner => new(corner.TexCoord.Y, corner.TexCoord.X)).Wear(Pattern.Train, dyes[Second])
            .Add(tails.Flip().Smooth(80).Wear(Pattern.Skirt, dyes[Under]));
    }

    MeshSketch Band(Tailor tailor, Dyes dyes, float round) =>
        tailor.Skirt(round - 0.052f, round + 0.052f, 1.03f, Hem + 0.05f, 0.034f, 0.15f, 2, 3, folds: 0)
            .Wear(Pattern.Panel, dyes[Second]);
}
