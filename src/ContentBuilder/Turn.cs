using System.Security.Cryptography;
using System.Text;

namespace Vantor.ContentBuilder;

/// <summary>Lets one process of this user at a time work on something; the others wait until it is done or gone.</summary>
sealed class Turn : IDisposable
{
    readonly Mutex mutex;

    public Turn(string subject)
    {
        var name = Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(subject)).AsSpan(0, 16));
        mutex = new(false, "vantor-" + name, new NamedWaitHandleOptions { CurrentUserOnly = true, CurrentSessionOnly = false });
        try { mutex.WaitOne(); }
        catch (AbandonedMutexException) { }                    // who had it ended without a word: now it is ours
    }

    public void Dispose()
    {
        mutex.ReleaseMutex();
        mutex.Dispose();
    }
}
