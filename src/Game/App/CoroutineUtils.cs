namespace Vantor.Game;

/// <summary>Routines whose end or failure is told to whoever started them.</summary>
public static class CoroutineUtils
{
    /// <param name="done">Called once: with null at the end, with the failure when a step throws.</param>
    public static Routine? StartThrowingCoroutine(this Component host, IEnumerator<Wait> enumerator, Action<Exception?> done) =>
        host.StartRoutine(RunThrowingIterator(enumerator, done));

    public static IEnumerator<Wait> RunThrowingIterator(IEnumerator<Wait> enumerator, Action<Exception?> done)
    {
        using (enumerator)
        {
            while (true)
            {
                Exception? failure = null;
                var goesOn = false;
                try { goesOn = enumerator.MoveNext(); }
                catch (Exception e) { failure = e; }
                if (!goesOn)
                {
                    done(failure);
                    yield break;
                }
                yield return enumerator.Current;
            }
        }
    }
}
