/*
 * Builds the meshes that effects show and writes them as prefabs into the Effects folder of the
 * resources. Models pass through the local Add, which serialises them; the fox skips it, since it
 * comes as a finished file with its fur picture beside it.
 */
using Vantor.ContentArt.Modelling;

namespace Vantor.ContentArt.Effects;

/// <summary>The models that effects show. They lie beside the effects' pictures.</summary>
public sealed class EffectModels : Recipe
{
    public override IEnumerable<string> Sources =>
        ["src/ContentArt/Effects", "src/ContentArt/Modelling", "src/ContentArt/Creatures", "src/ContentArt/People",
        "src/ContentArt/Sprites/Painting"];

    public override void Make(ContentOutput output)
    {
        var glows = new Surface("Light") { Shader = "Elemental", IsTwoSided = true };
        Add(GreatDragon.Water.Make("WaterDragon"));
        Add(GreatDragon.Fire.Make("FireDragon"));
        Add(new("WaterSpout") { Mesh = GreatSpout.Make() });
        Add(new("WaterLotus") { Mesh = GreatLotus.Make() });
        output.Add(ContentOutput.Resources, "Effects/DuskFox.prefab.glb", GreatFox.File());
        output.Add(ContentOutput.Resources, $"Effects/{GreatFox.FurFile}", GreatFox.FurPicture());
        // The index into Cuts ends up in the asset names, from WaterSword0 and NightSword0 on, so
        // reordering Cuts changes which shape a name stands for.
        for (var cut = 0; cut < GreatSword.Cuts.Length; cut++)
        {
            Add(new($"WaterSword{cut}") { Mesh = GreatSword.Water.Make(cut).Cover(glows) });
            Add(new($"NightSword{cut}") { Mesh = GreatSword.Night.Make(cut).Cover(glows) });
        }
        Add(new("BrokenEarth") { Mesh = BrokenGround.Earth() });
        Add(new("BrokenEmbers") { Mesh = BrokenGround.Embers() });

        // The node's name decides the path, so names must differ.
        void Add(ModelNode model) => output.Add(ContentOutput.Resources, $"Effects/{model.Name}.prefab.glb", GltfFile.Write(model));
    }
}
