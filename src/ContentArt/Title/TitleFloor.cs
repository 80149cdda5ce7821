using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Title;

/// <summary>
/// The ground under characters who stand in the photograph of a land: it is seen only where their shadow falls. On water they have a stone.
/// </summary>
sealed class TitleFloor : Recipe
{
    const float Radius = 3;

    public override IEnumerable<string> Sources => ["src/ContentArt/Title", "src/ContentArt/Modelling", "src/ContentArt/Sprites/Painting"];

    public override void Make(ContentOutput output)
    {
        var floor = MeshSketch.Lathe([new(Radius, 0), new(0.01f, 0)], 24)
            .Texture(static corner => new(corner.Position.X / Radius, corner.Position.Z / Radius))
            .Cover(new Surface("Shade") { Shader = "Shade", IsSeeThrough = true, Color = new(0.07f, 0.05f, 0.10f) });
        output.Add("uiprefab", "TitleFloor.prefab.glb", GltfFile.Write(new ModelNode("TitleFloor") { Mesh = floor }));
        output.Add("uiprefab", "RiverStone.prefab.glb", GltfFile.Write(new ModelNode("RiverStone") { Mesh = RiverStone.Make() }));
    }
}
