using Vantor.ContentArt.People;

namespace Vantor.ContentArt.Folk;

/// <summary>Monks and nuns on their way to the great sage. The land itself says where they walk.</summary>
public sealed class Pilgrims : Recipe
{
    const string ClayPits = "z010";

    public override IEnumerable<string> Sources =>
        ["src/ContentArt/Folk", "src/ContentArt/Modelling", "src/ContentArt/People", "src/ContentArt/Sprites/Painting"];

    public override void Make(ContentOutput output)
    {
        output.Add(ClayPits, PeopleModels.Picture, FolkFaces.Paint(tribe: 3));
        Parallel.ForEach(Villager.Pilgrims(), who =>
        {
            output.Add(ClayPits, who.Name + ".prefab.glb", who.Model(tribe: 3));
            output.Add(ClayPits, who.Name + ".anim.glb", new MotionDrawer(who.Build).Draw(who.Name, who.Act));
        });
    }
}
