namespace Vantor.ContentBuilder;

/// <summary>Everything that content is made by.</summary>
public static class Recipes
{
    public static IReadOnlyList<Recipe> All =>
    [
        .. new[] { typeof(Recipe).Assembly, typeof(Recipes).Assembly }.SelectMany(static assembly => assembly.GetTypes())
            .Where(static type => type.IsSubclassOf(typeof(Recipe)) && !type.IsAbstract)
            .OrderBy(static type => type.Name, StringComparer.Ordinal)
            .Select(static type => (Recipe)Activator.CreateInstance(type)!),
    ];

    /// <summary>
    /// The recipes in their order. Each comes after those that it needs; first of all come those with the longest work behind them, their own and
    /// their followers'.
    /// </summary>
    public static IReadOnlyList<Recipe> InOrder(IReadOnlyList<Recipe> recipes)
    {
        return [.. recipes.OrderBy(static recipe => recipe.IsLast).ThenByDescending(recipe => LengthFrom(recipe, []))];

        int LengthFrom(Recipe recipe, List<Recipe> before)
        {
            if (before.Contains(recipe))
                throw new ContentError($"Recipes wait for each other: {string.Join(", ", before.Select(static recipe => recipe.Name))}");
            return RecipeCosts.LengthOf(recipe) + recipes.Where(other => other.Needs.Contains(recipe.GetType()))
                .Select(other => LengthFrom(other, [.. before, recipe])).DefaultIfEmpty().Max();
        }
    }
}
