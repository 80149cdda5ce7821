using Vantor.PracticeServer;

namespace Vantor.Game.Tests;

/// <summary>A server for the game, when a test asks for one.</summary>
public sealed partial class TestGame
{
    TestServer? server;

    /// <summary>Steps together with the game. It keeps its accounts in the game's data folder.</summary>
    public TestServer Server => server ?? Serve(new());

    /// <summary>Starts a server with other settings, also after another one.</summary>
    /// <param name="isOnNetwork">The game comes over the network instead of through memory.</param>
    public TestServer Serve(PracticeSettings settings, bool isOnNetwork = false)
    {
        server?.Dispose();
        server = new(DataFolder, Time, settings, isOnNetwork);
        Stepped = StepServer;
        S00_APP_DEF.Settings = S00_APP_DEF.Settings with { TakesCommands = true };
        return server;
    }

    void StepServer(double seconds)
    {
        server!.Step(seconds);
        Assert.DoesNotContain(Complaints, static line => line.StartsWith(Unfailing.Sign, StringComparison.Ordinal));
    }

    protected override void End()
    {
        try
        {
            server?.Dispose();
            locate?.Dispose();
        }
        finally
        {
            (server, locate) = (null, null);
            base.End();
        }
    }
}
