namespace Vantor.ContentArt.Folk;

/// <summary>Monks and nuns on their way to the great sage. The layout of their land says where they walk.</summary>
public sealed class Pilgrims : Recipe
{
    const string ClayPits = "z010";

    public override IEnumerable<string> Sources =>
        ["src/ContentArt/Folk", "src/ContentArt/Modelling", "src/ContentArt/People", "src/ContentArt/Sprites/Painting"];

    public override void Make(ContentOutput output) => Villager.Settle(output, ClayPits, tribe: 3, Villager.Pilgrims());
}
