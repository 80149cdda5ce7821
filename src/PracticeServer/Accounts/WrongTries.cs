namespace Vantor.PracticeServer;

/// <summary>Counts wrong passwords, so that nobody can try them all.</summary>
sealed class WrongTries
{
    const int Most = 5, SecondsToWait = 30;

    readonly Dictionary<string, (int Count, int Last)> tries = new(StringComparer.OrdinalIgnoreCase);

    public bool MustWait(string account, int now) =>
        tries.TryGetValue(account, out var wrong) && wrong.Count >= Most && now - wrong.Last < SecondsToWait;

    public void Add(string account, int now)
    {
        var (count, last) = tries.GetValueOrDefault(account);
        tries[account] = (now - last < SecondsToWait ? count + 1 : 1, now);
    }
}
