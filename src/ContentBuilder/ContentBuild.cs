namespace Vantor.ContentBuilder;

/// <summary>
/// Makes every recipe whose sources changed and packs the results into bundles. What did not change is left alone,
/// so a build without changes only compares fingerprints.
/// </summary>
/// <param name="only">Names of the recipes that may run, for a quick look at one's work; the others keep what they made. None: all.</param>
public sealed partial class ContentBuild(
    string repository, string output, IReadOnlyList<Recipe> recipes, ContentCache? cache = null, IReadOnlyList<string>? only = null)
{
    /// <summary>
    /// How many recipes are made at once, as none keeps all cores busy from its beginning to its end. More would take too much memory.
    /// </summary>
    const int AtOnce = 3;

    readonly string madeFolder = Path.Combine(output, "made");
    readonly string handMade = Path.Combine(repository, ContentOutput.HandMade);
    readonly string bundleFolder = Path.Combine(output, "bundles");
    readonly Dictionary<Type, string> fingerprints = [];

    public void Run()
    {
        using var turn = new Turn(output);
        Directory.CreateDirectory(madeFolder);
        Directory.CreateDirectory(bundleFolder);

        foreach (var folder in Directory.EnumerateDirectories(madeFolder))
            if (!recipes.Any(recipe => recipe.Name == Path.GetFileName(folder))) Directory.Delete(folder, recursive: true);

        var (order, sources) = (Recipes.InOrder(recipes), new Fingerprints(repository));
        foreach (var recipe in order)
            fingerprints[recipe.GetType()] = sources.Of(recipe, NeedsOf(recipe).Select(needed => fingerprints[needed]));
        Make(order.Where(HasChanged).ToList());
        Pack();
        cache?.Tidy();
    }

    IEnumerable<Type> NeedsOf(Recipe recipe) => recipe.IsLast
        ? recipes.Where(static other => !other.IsLast).Select(static other => other.GetType())
        : recipe.Needs;

    bool HasChanged(Recipe recipe) => StampOf(recipe) is var stamp && !File.Exists(stamp)
        || only?.Contains(recipe.Name) != false && File.ReadAllText(stamp) != fingerprints[recipe.GetType()];

    string KeyOf(Recipe recipe) => $"{recipe.Name}-{fingerprints[recipe.GetType()]}";

    string StampOf(Recipe recipe) => Path.Combine(madeFolder, recipe.Name + ".stamp");

    void Make(List<Recipe> waiting)
    {
        var (working, failures) = (new Dictionary<Task, Recipe>(), new List<Exception>());
        using var countdown = new Countdown(waiting.Where(recipe => recipe.IsLast || cache?.Has(KeyOf(recipe)) != true));
        while (true)
        {
            while (failures.Count == 0 && working.Count < AtOnce && waiting.Find(IsReady) is { } next)
            {
                waiting.Remove(next);
                countdown.Begin(next);
                working.Add(Task.Factory.StartNew(() => Make(next), TaskCreationOptions.LongRunning), next);
            }
            if (working.Count == 0) break;
            var done = working.Keys.ElementAt(Task.WaitAny([.. working.Keys]));
            working.Remove(done, out var recipe);
            countdown.End(recipe!);
            if (done.Exception is { } failure) failures.Add(failure);
        }
        if (failures.Count > 0) throw new AggregateException(failures).Flatten();

        bool IsReady(Recipe recipe) => recipe.IsLast ? working.Count == 0
            : !waiting.Concat(working.Values).Any(other => recipe.Needs.Contains(other.GetType()));
    }

    void Make(Recipe recipe)
    {
        var folder = Path.Combine(madeFolder, recipe.Name);
        File.Delete(StampOf(recipe));
        if (Directory.Exists(folder)) Directory.Delete(folder, recursive: true);
        Directory.CreateDirectory(folder);

        if (cache is null || recipe.IsLast) MakeAnew();
        else cache.Fill(folder, KeyOf(recipe), MakeAnew);
        File.WriteAllText(StampOf(recipe), fingerprints[recipe.GetType()]);

        void MakeAnew() => recipe.Make(new ContentOutput(repository, madeFolder, folder));
    }
}
