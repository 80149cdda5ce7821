using System.Reflection;
using Microsoft.Extensions.Logging;
using Microsoft.Extensions.Logging.Abstractions;

namespace Vantor.Engine;

/// <summary>What a host decides: the window's for a player, a test's for a test.</summary>
public sealed record RuntimeOptions
{
    /// <summary>Where options, preferences, caches and logs live.</summary>
    public required string DataFolder { get; init; }

    /// <summary>The resource bundle: what the program can load before anything was downloaded.</summary>
    public string? ResourceFile { get; init; }

    /// <summary>The resource bundle, open already, with all that was ever read from it. Whoever opened it closes it.</summary>
    public ResourceFolder? Resources { get; init; }

    public TimeProvider Time { get; init; } = TimeProvider.System;

    public int? RandomSeed { get; init; }

    public ILoggerFactory Logging { get; init; } = NullLoggerFactory.Instance;

    /// <summary>Where layouts find their classes, besides the engine.</summary>
    public IReadOnlyList<Assembly> LayoutAssemblies { get; init; } = [];

    /// <summary>The player's words for the numbers of texts that layouts name; null for one that does not exist.</summary>
    public Func<int, string?> TextOf { get; init; } = static _ => null;

    /// <summary>Makes sounds audible; without it everything goes on in silence.</summary>
    public ISoundOutput? Sound { get; init; }

    public PlatformServices Platform { get; init; } = new();
}

/// <summary>
/// The running engine: its services, and the frame that drives everything. There is one at a time. Code reaches the
/// services by their short names, such as <c>Clock</c> or <c>Scenes</c>, through a static using of this class.
/// </summary>
public sealed class Runtime : IDisposable
{
    static Runtime? current;

    readonly FrameClock clock;
    readonly GameLog log;
    readonly RandomSource random;
    readonly SceneLoader scenes = new();
    readonly InputState input = new();
    readonly PanelTree panels = new();
    readonly PointerState pointer = new();
    readonly Application application = new();
    readonly CollisionSpace physics = new();
    readonly Scenery stage = new();
    readonly DebugOverlay overlay = new();
    readonly GlyphAtlas glyphs = new();
    readonly ResourceFolder resources;
    readonly bool ownsResources;
    readonly DataFolder files;
    readonly PreferenceStore preferences;
    readonly ProtectedStore secrets;
    readonly BundleCache bundles;
    readonly MessageQueue inbox = new();
    readonly EventBus events = new();
    readonly PlatformServices platform;
    readonly Stack<List<Component>> spareLists = new();

    public Runtime(RuntimeOptions options)
    {
        current = this;
        clock = new(options.Time);
        log = new(options.Logging.CreateLogger("Vantor"));
        random = new(options.RandomSeed);
        Sound = options.Sound;
        LayoutClasses = new(options.LayoutAssemblies);
        TextOf = options.TextOf;
        platform = options.Platform;
        ownsResources = options.Resources is null;
        resources = options.Resources ?? new(options.ResourceFile);
        files = new(options.DataFolder);
        preferences = new(files);
        secrets = new(files);
        bundles = new(files);
    }

    public static Runtime Current => current ?? throw new InvalidOperationException("No runtime was started");

    public static FrameClock Clock => Current.clock;
    public static GameLog Log => Current.log;
    public static RandomSource Chance => Current.random;
    public static SceneLoader Scenes => Current.scenes;
    public static InputState Input => Current.input;
    public static PanelTree Panels => Current.panels;
    public static PointerState Pointer => Current.pointer;
    public static Application App => Current.application;
    public static CollisionSpace Physics => Current.physics;
    public static Scenery Stage => Current.stage;
    public static DebugOverlay Overlay => Current.overlay;
    public static GlyphAtlas Glyphs => Current.glyphs;
    public static ResourceFolder Resources => Current.resources;
    public static DataFolder Files => Current.files;
    public static PreferenceStore Preferences => Current.preferences;
    public static ProtectedStore Secrets => Current.secrets;
    public static BundleCache Bundles => Current.bundles;
    public static MessageQueue Inbox => Current.inbox;
    public static EventBus Events => Current.events;
    public static PlatformServices Platform => Current.platform;

    internal ISoundOutput? Sound { get; }
    internal LayoutClasses LayoutClasses { get; }
    internal Func<int, string?> TextOf { get; }
    internal FrameSteps Steps { get; } = new();
    internal TimedCalls TimedCalls { get; } = new();
    internal RoutineRunner Routines { get; } = new();
    internal Graveyard Graveyard { get; } = new();

    /// <summary>One frame, from top to bottom. This is the only place that says what runs when.</summary>
    /// <param name="seconds">Time that passed since the last frame.</param>
    /// <param name="draw">Shows the scene; nothing in a test.</param>
    public void Frame(double seconds = 1.0 / FrameClock.FramesPerSecond, Action? draw = null)
    {
        clock.Advance(seconds);

        inbox.Deliver();
        input.Sample();
        pointer.Route();

        Steps.FirstRuns();
        Steps.Steps();

        TimedCalls.RunDue();
        Routines.Resume(endOfFrame: false);

        Steps.Animations();
        Steps.LateSteps();

        overlay.Begin();
        Steps.Overlays();
        stage.Look();
        glyphs.MoveLabels();
        panels.Prepare();
        clock.MarkReady();
        draw?.Invoke();

        Routines.Resume(endOfFrame: true);
        Graveyard.Bury();
        scenes.ChangeIfAsked();
        physics.Tidy();

        preferences.SaveInIntervals();
    }

    /// <summary>Tells everyone that the program ends, and ends all scenes.</summary>
    public void Dispose()
    {
        if (current != this) return;
        Steps.TellQuitting();
        scenes.CloseAll();
        preferences.Save();
        if (ownsResources) resources.Dispose();
        current = null;
    }

    /// <summary>Runs a callback of a component. What it throws is logged and stops nothing else.</summary>
    internal void Guard(Component component, Action<Component> callback)
    {
        try { callback(component); }
        catch (Exception e) { log.Failure(e, component.ToString()); }
    }

    // Showing and hiding happens within one another, so each needs a list of its own; they are used again.
    internal List<Component> RentList() => spareLists.TryPop(out var list) ? list : [];

    internal void ReturnList(List<Component> list)
    {
        list.Clear();
        spareLists.Push(list);
    }
}
