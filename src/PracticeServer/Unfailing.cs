using System.Runtime.CompilerServices;

namespace Vantor.PracticeServer;

/// <summary>Lets the world go on when a part of it fails. The log says why.</summary>
static class Unfailing
{
    /// <summary>The beginning of what the log says.</summary>
    public const string Sign = "The world goes on without ";

    /// <summary>Lets each of them take a step, the newest first. Some leave meanwhile.</summary>
    public static void ForEach<T>(List<T> all, float seconds, Action<T, float> step) where T : notnull
    {
        for (var i = all.Count - 1; i >= 0; i--)
        {
            if (i >= all.Count) continue;
            var one = all[i];
            try { step(one, seconds); }
            catch (Exception e) { Runtime.Log.Failure(e, Sign + one); }
        }
    }

    /// <returns>Whether it went well.</returns>
    public static bool Do(Action step, [CallerArgumentExpression(nameof(step))] string name = "")
    {
        try
        {
            step();
            return true;
        }
        catch (Exception e)
        {
            Runtime.Log.Failure(e, Sign + name);
            return false;
        }
    }
}
