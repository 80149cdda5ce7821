using Vantor.ContentArt.People;

namespace Vantor.ContentArt.Folk;

/// <summary>Who is on the roads of the heights of cranes, and the cranes beside them. The land itself says where.</summary>
public sealed class Wayfarers : Recipe
{
    const string CraneHeights = "z020";

    static readonly string[] names = ["Lady", "Gardener", "Porter", "Confectioner"];

    public override IEnumerable<string> Sources =>
        ["src/ContentArt/Folk", "src/ContentArt/Modelling", "src/ContentArt/People", "src/ContentArt/Sprites/Painting"];

    public override void Make(ContentOutput output)
    {
        output.Add(CraneHeights, PeopleModels.Picture, FolkFaces.Paint(tribe: 1));
        output.Add(CraneHeights, "Crane.prefab.glb", Crane.Standing());
        output.Add(CraneHeights, "Crane.anim.xml", Crane.Watch);
        Parallel.ForEach(Villager.All.Where(static who => names.Contains(who.Name)), who =>
        {
            output.Add(CraneHeights, who.Name + ".prefab.glb", who.Model(tribe: 1));
            output.Add(CraneHeights, who.Name + ".anim.glb", new MotionDrawer(who.Build).Draw(who.Name, who.Act));
        });
    }
}
