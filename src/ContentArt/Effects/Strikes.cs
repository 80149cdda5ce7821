/*
 * Writes blow effects as XML drafts, one bundle for each tribe and one for the robbers;
 * FighterEffects computes the content.
 */
using System.Xml.Linq;

namespace Vantor.ContentArt.Effects;

/// <summary>The effects of people's and robbers' blows, which follow from their motions.</summary>
sealed class Strikes : Recipe
{
    public override IEnumerable<string> Sources =>
        [FighterEffects.Arts, "src/ContentArt/Effects", "src/ContentArt/People", "src/ContentArt/Modelling"];

    public override void Make(ContentOutput output)
    {
        // The end of Parallel.For is exclusive, so tribes 1 to 3 run, possibly calling AddDraft at
        // once; the robbers follow.
        Parallel.For(1, 4, tribe => Add($"c_{tribe:D3}_001_effect", FighterEffects.Of(output.Repository, tribe)));
        Add("m003", FighterEffects.OfRobbers);

        void Add(string bundle, IEnumerable<(string Asset, XElement Content)> effects)
        {
            foreach (var (asset, content) in effects) output.AddDraft(bundle, asset + ".xml", content.ToString());
        }
    }
}
