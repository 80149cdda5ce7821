using System.Diagnostics;
using System.Text.RegularExpressions;

namespace Vantor.ContentBuilder;

/// <summary>
/// Tells now and then what is being made and how long it all still takes, in lines such as "85 making place models, town life": the seconds
/// come first, for "tools/countdown". Safe to use from several threads.
/// </summary>
sealed partial class Countdown : IDisposable
{
    readonly TimeSpan start = Environment.CpuUsage.TotalTime;
    readonly Stopwatch watch = Stopwatch.StartNew();
    readonly List<Recipe> waiting, working = [];
    readonly int work;
    readonly Timer timer;

    public Countdown(IEnumerable<Recipe> recipes)
    {
        waiting = [.. recipes];
        work = waiting.Sum(RecipeCosts.SecondsOf);
        timer = new(_ => Tell(), null, TimeSpan.FromSeconds(0.5), TimeSpan.FromSeconds(2));
    }

    public void Begin(Recipe recipe)
    {
        lock (waiting)
        {
            waiting.Remove(recipe);
            working.Add(recipe);
        }
    }

    public void End(Recipe recipe)
    {
        lock (waiting) working.Remove(recipe);
    }

    void Tell()
    {
        lock (waiting)
        {
            if (working.Count == 0) return;
            var names = working.Select(static recipe => Capitals().Replace(recipe.Name, " ").ToLowerInvariant());
            Console.WriteLine($"{SecondsLeft():0} making {string.Join(", ", names)}");
        }
    }

    /// <summary>
    /// Seconds that the build still takes, by the work that recipes usually are, and by how much of it this machine has done in a second until now.
    /// </summary>
    double SecondsLeft()
    {
        const int Trust = 5;                                     // seconds in which all cores are believed to be free
        var done = (Environment.CpuUsage.TotalTime - start).TotalSeconds;
        var inSecond = (done + Trust * Environment.ProcessorCount) / (watch.Elapsed.TotalSeconds + Trust);
        var ahead = waiting.Sum(RecipeCosts.SecondsOf) + working.Sum(RecipeCosts.SecondsOf) * 0.1;         // however slow the machine is
        return Math.Max(work - done, ahead) / inSecond + 1;
    }

    public void Dispose() => timer.Dispose();

    [GeneratedRegex("(?<=[a-z])(?=[A-Z])")]
    private static partial Regex Capitals();
}
