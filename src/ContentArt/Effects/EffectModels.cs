using Vantor.ContentArt.Modelling;

namespace Vantor.ContentArt.Effects;

/// <summary>What effects show that has a body. It lies beside their pictures.</summary>
public sealed class EffectModels : Recipe
{
    public override IEnumerable<string> Sources => ["src/ContentArt/Effects", "src/ContentArt/Modelling", "src/ContentArt/People"];

    public override void Make(ContentOutput output)
    {
        var glows = new Surface("Light") { Shader = "Elemental", IsTwoSided = true };
        Add("WaterDragon", GreatDragon.Water.Make(), GreatDragon.Water.Surface);
        Add("FireDragon", GreatDragon.Fire.Make(), GreatDragon.Fire.Surface);
        Add("WaterSword", GreatSword.Water.Make(), glows);
        Add("NightSword", GreatSword.Night.Make(), glows);

        void Add(string name, MeshSketch body, Surface surface) =>
            output.Add(ContentOutput.Resources, $"Effects/{name}.prefab.glb",
                GltfFile.Write(new ModelNode(name) { Mesh = body.Cover(surface) }));
    }
}
