using System.Diagnostics;
using System.Runtime.InteropServices;
using Microsoft.Extensions.Logging;
using Raylib_cs;
using Vantor.Game;
using Vantor.PracticeServer;

namespace Vantor.Desktop;

/// <summary>The native window: it hands the player's input to the engine, drives its frames and shows what they draw.</summary>
public sealed class GameWindow : IDisposable
{
    /// <summary>Logical pixels of the narrowest window in which texts can be read.</summary>
    const int SmallestWidth = 800;

    readonly StartOptions options;
    readonly ILoggerFactory log;
    readonly SoundPlayer sound;
    readonly Runtime runtime;
    readonly WindowInput input = new();
    readonly TextureStore textures = new();
    readonly WorldPainter? worldPainter;
    readonly InterfacePainter? interfacePainter;
    readonly OverlayPainter overlayPainter;
    readonly PosixSignalRegistration[] endings;
    volatile bool mustEnd;
    readonly FilmTime? film;
    readonly Action draw;                         // made once: a frame in which nothing new comes allocates nothing
    int pictures;
    double? begin;
    double prepared;

    public GameWindow(StartOptions options)
    {
        (this.options, draw) = (options, Draw);
        endings = [EndOn(PosixSignal.SIGINT), EndOn(PosixSignal.SIGTERM), EndOn(PosixSignal.SIGHUP)];
        overlayPainter = new(textures);
        Raylib.SetTraceLogLevel(TraceLogLevel.None);
        Raylib.SetConfigFlags(ConfigFlags.ResizableWindow | ConfigFlags.AlwaysRunWindow);
        log = ProgramLog.Open(options.Data);
        sound = new();
        if (options is { Every: { } every, Picture: not null }) film = new(every);
        runtime = new(new RuntimeOptions
        {
            Time = film ?? TimeProvider.System,
            Logging = log,
            Sound = sound,
            DataFolder = options.Data,
            LayoutAssemblies = [typeof(ITEM_FACTOR).Assembly],
            TextOf = VynStringTable.Get,
            ResourceFile = Path.Combine(options.Content, "resources"),
            Platform = options.Locate == "" ? new() { Store = new PracticeStore(options.Practice.Store) } : new(),
        });
        if (options.IsWholeStart) Scenes.LoadInBackground(options.Scene);             // beside the window, which takes a while to open
        Raylib.InitWindow(options.Width ?? Application.LogicalWidth, options.Height ?? Application.LogicalHeight, "Vantor");
        IsOpen = Raylib.IsWindowReady();
        if (!IsOpen) return;

        Canvas.IsLarge = Display.HasGraphicsCard || options.Picture is not null;
        worldPainter = new(textures, isUnhurried: options.Picture is not null);
        interfacePainter = new(textures, worldPainter, isUnhurried: options.Picture is not null);
        Raylib.SetWindowMinSize(SmallestWidth, SmallestWidth * Application.LogicalHeight / Application.LogicalWidth);
        if (options is { Width: null, Height: null, Picture: null }) WindowSize.Suit();
        if (Resources.Load<Texture>("Seal.png") is { } seal)
            using (var sizes = new PictureSizes(seal)) sizes.ShowInTaskBar();
        Raylib.SetExitKey(KeyboardKey.Null);          // the game decides what Escape does
        Platform.DisplaySize = new(Raylib.GetMonitorWidth(0), Raylib.GetMonitorHeight(0));
        App.OpenAddress = Browser.Open;
        App.KeepScreenLit = ScreenLight.Keep;
        Input.IsPhone = options.Phone;
        Log.Detail("The window is open");
    }

    public bool IsOpen { get; }

    /// <summary>Ends the program when the system asks for it. A frame that draws is finished first.</summary>
    PosixSignalRegistration EndOn(PosixSignal signal) => PosixSignalRegistration.Create(signal, context => context.Cancel = mustEnd = true);

    /// <summary>Opens what the options ask for and shows frames until the program ends.</summary>
    /// <returns>Whether there was what it should show.</returns>
    public bool Run()
    {
        if (!Begin()) return false;
        var seconds = options.Seconds ?? (options.Picture is null ? float.PositiveInfinity : 1);      // a picture alone is taken soon
        var watch = Stopwatch.StartNew();
        while (!App.IsQuitting)
        {
            if (mustEnd || input.IsClosed || Shown >= seconds) App.Quit();
            var passed = watch.Elapsed.TotalSeconds;
            watch.Restart();
            Frame(passed);
            AwaitNextFrame(watch);
        }
        return true;
    }

    /// <summary>Opens what the options ask for.</summary>
    internal bool Begin()
    {
        if (!options.IsWholeStart) S05_PATCH_LOGIC.LoadData();
        if (options.As is { } name) QuickStart.Begin(name, options.Say, tribe: options.Tribe, weapon: options.Weapon, isWoman: options.Woman);
        else if (options.Layout is null) Scenes.Load(options.Scene);
        else if (!LayoutPreview.Open(options.Layout, options.Sources)) return false;

        if (options.Press != "") Presses.Begin(options.Press);
        return true;
    }

    /// <summary>Lets the game go on and shows it.</summary>
    /// <param name="passed">Seconds since the last frame.</param>
    internal void Frame(double passed)
    {
        if (HasSize) App.Resize(Raylib.GetScreenWidth(), Raylib.GetScreenHeight());
        App.SetFocus(Raylib.IsWindowFocused());
        if (options.Picture is null && Raylib.IsWindowFocused()) Canvas.Notice(passed);          // systems slow down what nobody sees
        ProgramMemory.Tidy(worldPainter);
        runtime.Frame(film?.Pass(passed) ?? passed, draw);
    }

    /// <summary>
    /// Spends the rest of the frame asking for input: the window only knows which buttons are down when it is asked, and a tap can be shorter than a
    /// frame.
    /// </summary>
    /// <param name="frame">Runs since the frame began.</param>
    void AwaitNextFrame(Stopwatch frame)
    {
        const double glance = 0.004;                  // seconds
        input.Report();
        while (1.0 / FrameClock.FramesPerSecond - frame.Elapsed.TotalSeconds is > 0 and var rest)
        {
            Raylib.WaitTime(Math.Min(rest, glance));
            input.Report();
        }
    }

    /// <summary>Whether the window has a size. Some systems leave a minimised one none; the game goes on unseen then.</summary>
    static bool HasSize => Raylib.GetRenderWidth() > 0 && Raylib.GetRenderHeight() > 0;

    void Draw()
    {
        if (!HasSize)
        {
            worldPainter?.Fetch();                    // whoever enters a land meanwhile waits for its pictures
            textures.Tidy();
            return;
        }
        var picture = DuePicture();
        if (film is not null && picture is null && !MustPrepare()) return;     // nobody sees what lies between two pictures of a film
        Raylib.BeginDrawing();
        Canvas.Begin(canBeSmall: InGameManager.Instance.Exists());
        Raylib.ClearBackground(new(30, 21, 17, 255));
        worldPainter?.Draw();
        Canvas.Show();
        if (!options.Bare) interfacePainter?.Draw();
        overlayPainter.Draw();
        textures.Tidy();
        if (picture is not null) WindowPicture.Write(picture);
        Clock.MarkReady();
        Rlgl.DrawRenderBatchActive();
        Raylib.SwapScreenBuffer();                    // EndDrawing would also take the player's input, before anybody looked at it
    }

    /// <summary>The seconds that have passed of what is to be shown.</summary>
    double Shown
    {
        get
        {
            if (options.Since is not { } since) return Clock.Time;
            if (begin is null && Clock.Time > 1 && Scenes.Find<QuickStart>() is null) begin = Clock.Time + since;
            return begin is { } moment ? Clock.Time - moment : 0;
        }
    }

    /// <summary>
    /// Whether a film draws now although no picture is due: whoever enters the world waits until its pictures have been drawn, at the beginning and
    /// from zone to zone.
    /// </summary>
    bool MustPrepare()
    {
        const float pause = 0.5f;                     // seconds
        var isAwaited = options.Since is not null && begin is null || Stage.Expected.Count > 0;
        if (!isAwaited || Clock.Time < prepared + pause) return false;
        prepared = Clock.Time;
        return true;
    }

    string? DuePicture()
    {
        if (App.IsQuitting || options.Picture is null) return options.Picture;
        if (Presses.Picture is { } name)
        {
            Presses.Picture = null;
            return Path.Combine(Path.GetDirectoryName(options.Picture) ?? "", name + ".png");
        }
        if (!(Shown >= options.Every * (pictures + 1))) return null;
        return Path.ChangeExtension(options.Picture, $"{++pictures:D3}.png");
    }

    public void Dispose()
    {
        sound.Dispose();
        runtime.Dispose();
        try { log.Dispose(); }
        catch (IOException) { }                                  // the disk is full, and nobody is left to hear of it
        worldPainter?.Dispose();
        interfacePainter?.Dispose();
        textures.Dispose();
        Canvas.Dispose();
        if (IsOpen) Raylib.CloseWindow();
        foreach (var ending in endings) ending.Dispose();
    }
}
