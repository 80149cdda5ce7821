namespace Vantor.ContentBuilder;

/// <summary>
/// How much work recipes are, as the benchmark "recipes" measures it: by that the build begins with the right ones, and knows how long it
/// takes.
/// </summary>
public static class RecipeCosts
{
    /// <summary>Seconds that one core would take, for all that take longer than most.</summary>
    static readonly Dictionary<string, int> seconds = new()
    {
        ["TownLife"] = 240, ["PlaceModels"] = 230, ["PeopleModels"] = 200, ["Pieces"] = 110, ["Monsters"] = 60, ["Atlases"] = 55, ["FarLands"] = 50,
        ["Townspeople"] = 50, ["WayPoints"] = 50, ["Garrison"] = 50, ["Robbers"] = 35, ["WorldMaps"] = 35, ["FighterSounds"] = 30, ["Layouts"] = 25,
        ["SoulAnimals"] = 20, ["SpiritualBeings"] = 20, ["Caravaners"] = 20, ["Vagabonds"] = 20, ["CastleModels"] = 17, ["Backdrops"] = 15,
            ["PlaceSounds"] = 10,
        ["EffectPictures"] = 10, ["PeopleMotions"] = 10,
    };

    /// <summary>
    /// Recipes that use only half of the cores, since an orchestra takes much memory: begun late, they would leave the others idle.
    /// </summary>
    static readonly string[] slow = ["Pieces"];

    public static int SecondsOf(Recipe recipe) => seconds.GetValueOrDefault(recipe.Name, 4);

    /// <summary>Seconds of a recipe that count when the order is found.</summary>
    public static int LengthOf(Recipe recipe) => SecondsOf(recipe) * (slow.Contains(recipe.Name) ? 2 : 1);
}
