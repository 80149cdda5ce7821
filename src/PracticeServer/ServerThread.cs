using System.Diagnostics;

namespace Vantor.PracticeServer;

/// <summary>Steps the game server beside the game, thirty times a second.</summary>
sealed class ServerThread : IDisposable
{
    const int MillisecondsOfStep = 33;

    readonly GameServer server;
    readonly Thread thread;
    readonly ManualResetEventSlim end = new();

    public ServerThread(GameServer server)
    {
        this.server = server;
        thread = new(Run) { Name = "Practice server", IsBackground = true };
        thread.Start();
    }

    void Run()
    {
        var clock = Stopwatch.StartNew();
        var before = TimeSpan.Zero;
        while (!end.Wait(MillisecondsOfStep))
        {
            var now = clock.Elapsed;
            try { server.Step((now - before).TotalSeconds); }
            catch (Exception e) { Runtime.Log.Failure(e, "The practice server"); }
            before = now;
        }
    }

    public void Dispose()
    {
        end.Set();
        thread.Join();
        end.Dispose();
    }
}
