namespace Vantor.ContentArt.Effects;

/// <summary>The effects of people's blows, which follow from their motions.</summary>
sealed class Strikes : Recipe
{
    public override IEnumerable<string> Sources => [FighterEffects.Arts, "src/ContentArt/Effects", "src/ContentArt/People", "src/ContentArt/Modelling"];

    public override void Make(ContentOutput output) => Parallel.For(1, 4, tribe =>
    {
        foreach (var (asset, content) in FighterEffects.Of(output.Repository, tribe))
            output.AddDraft($"c_{tribe:D3}_001_effect", asset + ".xml", content.ToString());
    });
}
