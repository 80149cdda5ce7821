using System.Reflection;

[assembly: Xunit.v3.Parallelization(Mode = Xunit.Sdk.ParallelMode.None)]      // the engine runs once in a process

namespace Vantor.Engine.Tests;

/// <summary>Drives the real engine by hand, without a window: every test begins with a fresh one.</summary>
public partial class TestHost : IDisposable
{
    /// <summary>How long work on other threads may stand still. Only a failing test ever waits that long.</summary>
    static readonly TimeSpan patience = TimeSpan.FromMinutes(5);

    static TestHost? latest;

    readonly TestLog log = new();

    /// <summary>Players speak English in tests, whatever the machine does.</summary>
    static TestHost() => Environment.SetEnvironmentVariable("LC_ALL", "en_US.UTF-8");

    /// <param name="game">Where layouts find classes besides those of the tests.</param>
    /// <param name="resources">Stays open for the next test.</param>
    /// <param name="texts">Where they find texts by number; without it, in <see cref="Texts"/>.</param>
    public TestHost(string? resourceFile = null, string? dataFolder = null, ISoundOutput? sound = null, Assembly? game = null,
        Func<int, string?>? texts = null, PlatformServices? platform = null, ResourceFolder? resources = null)
    {
        if (dataFolder is null) EndLatest();
        DataFolder = dataFolder ?? Directory.CreateTempSubdirectory("vantor-test-").FullName;
        Runtime = new(new RuntimeOptions
        {
            DataFolder = DataFolder,
            ResourceFile = resourceFile,
            Resources = resources,
            LayoutAssemblies = [typeof(TestHost).Assembly, game ?? typeof(TestHost).Assembly],
            TextOf = texts ?? (number => Texts.GetValueOrDefault(number)),
            RandomSeed = 1,
            Time = Time,
            Logging = log,
            Sound = sound,
            Platform = platform ?? new(),
        });
        latest = this;
    }

    /// <summary>A test that failed before it had its host could not dispose of it. What still lived there would lead all others astray.</summary>
    static void EndLatest()
    {
        (var left, latest) = (latest, null);
        left?.End();
    }

    public Runtime Runtime { get; }

    public string DataFolder { get; }

    public TestTime Time { get; } = new();

    public Dictionary<int, string> Texts { get; } = [];

    /// <summary>What the program logged as warning or error.</summary>
    public IReadOnlyList<string> Complaints => log.Lines;

    /// <summary>What goes on beside the program, under the same clock.</summary>
    protected Action<double>? Stepped { get; set; }

    /// <summary>Lets frames pass. What they began on other threads is done before the next one, so a slow machine changes nothing.</summary>
    public void Step(int frames = 1, double seconds = 1.0 / FrameClock.FramesPerSecond)
    {
        for (var i = 0; i < frames; i++)
        {
            Time.Pass(seconds);
            Assert.True(PendingWork.Finish(patience), "Something goes on without end on another thread");
            Runtime.Frame(seconds);
            Stepped?.Invoke(seconds);
        }
    }

    /// <summary>Puts a finger down and lifts it, a frame each. The point counts from the lower left corner.</summary>
    public void Tap(Vector2 point)
    {
        Input.BeginTouch(7, point);
        Step();
        Input.EndTouch(7);
        Step();
    }

    /// <summary>Ends the program and what runs beside it.</summary>
    protected virtual void End() => Runtime.Dispose();

    public void Dispose()
    {
        End();
        if (Directory.Exists(DataFolder)) Directory.Delete(DataFolder, recursive: true);
        GC.SuppressFinalize(this);
    }
}
