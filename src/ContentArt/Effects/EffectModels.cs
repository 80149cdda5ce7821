using Vantor.ContentArt.Modelling;
using Vantor.ContentArt.People;
using Vantor.Engine;

namespace Vantor.ContentArt.Effects;

/// <summary>What effects show that has a body. It lies beside their pictures, once for each people's colour.</summary>
public sealed class EffectModels : Recipe
{
    public override IEnumerable<string> Sources => ["src/ContentArt/Effects", "src/ContentArt/Modelling", "src/ContentArt/People", "src/ContentArt/Places/Ease.cs"];

    public override void Make(ContentOutput output)
    {
        var dragon = GreatDragon.Make();
        foreach (var (name, color) in new[] { ("WaterDragon", "3C9CFF"), ("FireDragon", "FF7A20") })
            output.Add(ContentOutput.Resources, $"Effects/{name}.prefab.glb",
                GltfFile.Write(new ModelNode(name) { Mesh = dragon.Copy().Cover(new Surface(name) { Shader = "Elemental", Color = Dyes.Hex(color), IsTwoSided = true }) }));
    }
}
