using Microsoft.Extensions.Logging;

namespace Vantor.Engine;

/// <summary>
/// The program's own log, for every thread. The same failure at the same place is written once, not thirty times a
/// second. Never hand it a password, a token or a key.
/// </summary>
public sealed class GameLog(ILogger logger)
{
    readonly HashSet<string> known = [];

    /// <summary>Writes a line into the log file alone: what happened before something went wrong, and when.</summary>
    public void Detail(string text) => logger.LogDebug("{Text}", text);

    public void Info(string text) => logger.LogInformation("{Text}", text);

    public void Warning(string text)
    {
        if (IsNew(text)) logger.LogWarning("{Text}", text);
    }

    /// <param name="origin">Where it happened, in words that lead a developer there.</param>
    public void Failure(Exception exception, string origin)
    {
        if (IsNew($"{origin}: {exception.GetType().Name}: {exception.Message}"))
            logger.LogError(exception, "{Origin}", origin);
    }

    bool IsNew(string line)
    {
        lock (known) return known.Add(line);
    }
}
