namespace Vantor.ContentArt.Folk;

/// <summary>The vagabonds around the fire in the land of those who belong to no people. The layout of that land says where they sit.</summary>
public sealed class Vagabonds : Recipe
{
    const string Driftmoor = "z012";

    static readonly string[] names =
        ["Musician", "Listener", "Small listener", "Tea drinker", "Teller", "Pupil", "Elder pupil", "Onlooker", "Talker", "Toper", "Reveller",
            "Companion", "Hawker", "Haggler", "Giggler", "Wayfarer", "Day labourer", "Housewife"];

    public override IEnumerable<string> Sources =>
        ["src/ContentArt/Folk", "src/ContentArt/Modelling", "src/ContentArt/People", "src/ContentArt/Sprites/Painting"];

    public override void Make(ContentOutput output) =>
        Villager.Settle(output, Driftmoor, tribe: 1, Villager.All.Where(static who => names.Contains(who.Name)));
}
