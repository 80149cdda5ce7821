namespace Vantor.ContentBuilder;

/// <summary>How much work recipes are, so that the build begins with the right ones.</summary>
public static class RecipeCosts
{
    static readonly Dictionary<string, int> seconds = new()
    {
        ["PlaceModels"] = 457, ["TownLife"] = 310, ["WayPoints"] = 111, ["PeopleModels"] = 107, ["FarLands"] = 87, ["Robbers"] = 78,
        ["Townspeople"] = 62, ["Monsters"] = 55, ["SoulAnimals"] = 49, ["SpiritualBeings"] = 48, ["Atlases"] = 47, ["Garrison"] = 41,
        ["Pieces"] = 36, ["WorldMaps"] = 28, ["PlaceSounds"] = 18,
    };

    public static int SecondsOf(Recipe recipe) => seconds.GetValueOrDefault(recipe.Name, 10);
}
