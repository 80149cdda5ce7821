using Vantor.ContentArt.Modelling;

namespace Vantor.ContentArt.Effects;

/// <summary>What effects show that has a body. It lies beside their pictures.</summary>
public sealed class EffectModels : Recipe
{
    public override IEnumerable<string> Sources => ["src/ContentArt/Effects", "src/ContentArt/Modelling", "src/ContentArt/People", "src/ContentArt/Places/Ease.cs"];

    public override void Make(ContentOutput output)
    {
        foreach (var (name, body) in new[]
            { ("WaterDragon", GreatDragon.Water.Make()), ("FireDragon", GreatDragon.Fire.Make()), ("WaterSword", GreatSword.Water.Make()), ("NightSword", GreatSword.Night.Make()) })
            output.Add(ContentOutput.Resources, $"Effects/{name}.prefab.glb",
                GltfFile.Write(new ModelNode(name) { Mesh = body.Cover(new Surface("Dragon") { Shader = "Elemental", IsTwoSided = true }) }));
    }
}
