namespace Vantor.ContentArt.Folk;

/// <summary>The people on the roads of the heights of cranes, and the cranes beside them. The layout of that land says where.</summary>
public sealed class Wayfarers : Recipe
{
    const string CraneHeights = "z020";

    static readonly string[] names = ["Lady", "Gardener", "Porter", "Confectioner"];

    public override IEnumerable<string> Sources =>
        ["src/ContentArt/Folk", "src/ContentArt/Modelling", "src/ContentArt/People", "src/ContentArt/Sprites/Painting"];

    public override void Make(ContentOutput output)
    {
        output.Add(CraneHeights, "Crane.prefab.glb", Crane.Standing());
        output.Add(CraneHeights, "Crane.anim.xml", Crane.Watch);
        Villager.Settle(output, CraneHeights, tribe: 1, Villager.All.Where(static who => names.Contains(who.Name)));
    }
}
