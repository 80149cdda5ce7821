using System.Runtime.InteropServices;
using Raylib_cs;

namespace Vantor.Desktop;

/// <summary>
/// The system's sound device. When its sound server ends or a headset is unplugged it takes no more samples, without a word. Then it is opened anew
/// as soon as there is one again.
/// </summary>
sealed partial class SoundDevice : IDisposable
{
    /// <summary>Looks in a row, a hundred each second, that may find no samples taken until the device counts as gone.</summary>
    const int LongestSilence = 200;

    static readonly TimeSpan shortestPause = TimeSpan.FromSeconds(1), longestPause = TimeSpan.FromMinutes(1), usualClosing = TimeSpan.FromSeconds(0.1);

    /// <summary>A signal that means nothing here, but ends the sleep of a thread that gets it.</summary>
    const int WakingSignal = 23;

    readonly AudioCallback<float> process;
    readonly CancellationTokenSource ending = new();
    readonly PosixSignalRegistration? waking;
    Task opening;
    volatile int silence;
    bool hadServer;

    /// <param name="process">Gets the samples before they are heard, on the device's own thread.</param>
    public SoundDevice(AudioCallback<float> process)
    {
        this.process = samples =>
        {
            silence = 0;
            process(samples);
        };
        if (OperatingSystem.IsLinux()) waking = PosixSignalRegistration.Create((PosixSignal)WakingSignal, static _ => { });
        opening = Task.Run(Open);
    }

    public bool IsOpen => opening.IsCompletedSuccessfully;

    /// <summary>Looks after the open device, a hundred times a second. False when it has gone.</summary>
    public bool GoesOn() => silence++ < LongestSilence;

    /// <summary>Replaces a device that has gone. Nothing may play on it any more.</summary>
    public void OpenAnew() => opening = Task.Run(() =>
    {
        Close();
        return Open();
    });

    /// <summary>Tries until there is a device. Without a sound server it plays on the card only at first: one that comes back would not get that.</summary>
    async Task Open()
    {
        var pause = shortestPause;
        for (var mayTakeCard = !hadServer; ; mayTakeCard = false)
        {
            var hasServer = HasServer();
            hadServer |= hasServer;
            if (hasServer || mayTakeCard) Raylib.InitAudioDevice();
            if (Raylib.IsAudioDeviceReady()) break;
            await Task.Delay(pause, ending.Token);
            pause = !hasServer ? shortestPause : 2 * pause < longestPause ? 2 * pause : longestPause;      // each refusal costs a file handle
        }
        silence = 0;
        Raylib.AttachAudioMixedProcessor(process);
    }

    /// <summary>
    /// Whether a sound server of this player listens; he cannot look into the folders of others. To ask the sound library instead costs a file handle
    /// for each time that there is none.
    /// </summary>
    static bool HasServer()
    {
        if (!OperatingSystem.IsLinux()) return false;
        try { return File.ReadLines("/proc/net/unix").Any(static socket => socket.Contains("/pulse") && File.Exists(socket[socket.IndexOf('/')..])); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { return false; }       // sandboxes hide that list
    }

    /// <summary>Ends the device's thread, which may be waiting for a server that has gone.</summary>
    void Close()
    {
        Raylib.DetachAudioMixedProcessor(process);
        using var alarm = new Timer(static _ => WakeAll(), null, usualClosing, usualClosing);
        Raylib.CloseAudioDevice();
    }

    /// <summary>Nobody knows which thread is the device's: a server may go before it has taken a sample.</summary>
    static void WakeAll()
    {
        if (!OperatingSystem.IsLinux()) return;
        foreach (var thread in Directory.EnumerateDirectories("/proc/self/task"))
            _ = Signal(Environment.ProcessId, int.Parse(Path.GetFileName(thread)), WakingSignal);
    }

    public void Dispose()
    {
        ending.Cancel();
        try { opening.Wait(); }
        catch (AggregateException) { return; }                  // there is none
        Close();
        waking?.Dispose();
    }

    [LibraryImport("libc", EntryPoint = "tgkill")]
    private static partial int Signal(int process, int thread, int signal);
}
