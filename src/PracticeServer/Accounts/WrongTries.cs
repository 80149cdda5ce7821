namespace Vantor.PracticeServer;

/// <summary>Counts wrong passwords, so that nobody can try them all.</summary>
sealed class WrongTries
{
    const int Most = 5, SecondsToWait = 30;

    readonly Dictionary<string, (int Count, double Last)> tries = new(StringComparer.OrdinalIgnoreCase);
    double tidied;

    /// <summary>Begins a try, which counts as wrong until it proves right. Else many could be made while the first one is looked at.</summary>
    /// <param name="now">Seconds of a clock that nobody sets back.</param>
    /// <returns>Whether it may be made.</returns>
    public bool Begin(string account, double now)
    {
        Tidy(now);
        var (count, last) = tries.GetValueOrDefault(account);
        if (now - last >= SecondsToWait) count = 0;
        if (count >= Most) return false;
        tries[account] = (count + 1, now);
        return true;
    }

    /// <summary>Forgets what no longer counts: whoever tries out names must not fill the memory.</summary>
    void Tidy(double now)
    {
        if (now - tidied < SecondsToWait) return;
        tidied = now;
        foreach (var (account, (_, last)) in tries)
            if (now - last >= SecondsToWait) tries.Remove(account);
    }

    public void TakeBack(string account)
    {
        if (tries.TryGetValue(account, out var known) && known.Count > 0) tries[account] = known with { Count = known.Count - 1 };
    }
}
