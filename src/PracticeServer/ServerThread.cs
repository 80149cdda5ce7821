namespace Vantor.PracticeServer;

/// <summary>
/// Steps the game server beside the game, thirty times a second. It answers at once, though: each degree by which somebody turns
/// waits for the answer to the one before. Its time is the game's, also in a film.
/// </summary>
sealed class ServerThread : IDisposable
{
    const int MillisecondsToAnswer = 2, MillisecondsToWait = 100;

    /// <summary>Seconds of a step, a little less than a frame of the game.</summary>
    const float Step = 0.03f;

    readonly Func<GameServer?> open;
    readonly Thread thread;
    readonly ManualResetEventSlim end = new();

    /// <param name="open">Gives the server, or null as long as another program has it.</param>
    public ServerThread(Func<GameServer?> open)
    {
        this.open = open;
        thread = new(Run) { Name = "Practice server", IsBackground = true };
        thread.Start();
    }

    void Run()
    {
        GameServer? server;
        while ((server = open()) is null)
            if (end.Wait(MillisecondsToWait)) return;
        var before = Runtime.Clock.RealTime;
        while (!end.Wait(MillisecondsToAnswer))
        {
            var passed = Runtime.Clock.RealTime - before;
            try
            {
                lock (S03_DATA_OBJECT.Door)                      // the player may be choosing another language
                    if (passed < Step) server.Answer();
                    else
                    {
                        before += passed;
                        server.Step(passed);
                    }
            }
            catch (Exception e) { Runtime.Log.Failure(e, "The practice server"); }
        }
    }

    public void Dispose()
    {
        end.Set();
        thread.Join();
        end.Dispose();
    }
}
