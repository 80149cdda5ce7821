namespace Vantor.PracticeServer;

/// <summary>Counts wrong passwords, so that nobody can try them all.</summary>
sealed class WrongTries
{
    const int Most = 5, SecondsToWait = 30;

    readonly Dictionary<string, (int Count, double Last)> tries = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>Begins a try, which counts as wrong until it proves right. Else many could be made while the first one is looked at.</summary>
    /// <param name="now">Seconds of a clock that nobody sets back.</param>
    /// <returns>Whether it may be made.</returns>
    public bool Begin(string account, double now)
    {
        var (count, last) = tries.GetValueOrDefault(account);
        if (now - last >= SecondsToWait) count = 0;
        if (count >= Most) return false;
        tries[account] = (count + 1, now);
        return true;
    }

    public void TakeBack(string account) => tries[account] = tries[account] with { Count = tries[account].Count - 1 };
}
