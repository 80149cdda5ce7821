namespace Vantor.Engine.Tests;

/// <summary>
/// The player's hands and eyes. They find what they touch by what stands on it, at the place where it is drawn, and wait
/// for what is still to come.
/// </summary>
public partial class TestHost
{
    /// <summary>How many frames pass until something is so: ten minutes of playing. Only a failing test ever waits that long.</summary>
    const int MostFrames = 10 * 60 * FrameClock.FramesPerSecond;

    /// <summary>How long a frame waits for what comes over the network.</summary>
    static readonly TimeSpan moment = TimeSpan.FromMilliseconds(5);

    /// <summary>Lets frames pass until something is so.</summary>
    public void StepUntil(Func<bool> condition) =>
        Assert.True(Await(condition), $"It never came. The player reads: {Readable()}\n{string.Join('\n', Complaints)}");

    bool Await(Func<bool> condition)
    {
        TcpConnection.Patience = moment;
        try
        {
            for (var left = MostFrames; !condition(); left--)
            {
                if (left == 0) return false;
                Step();
            }
            return true;
        }
        finally { TcpConnection.Patience = default; }
    }

    /// <summary>Taps on what the player reads.</summary>
    public void Press(string text)
    {
        Step();                                          // what just appeared finds its place
        Label? label = null;
        Assert.True(Await(() => (label = Sight.Find(text)) is not null), $"Nobody can press \"{text}\". The player reads: {Readable()}");
        TapOnSeen(Sight.PointOf(label!.Object));
    }

    /// <summary>Taps as whoever has seen what is there: later than the second touch of a double tap.</summary>
    void TapOnSeen(Vector2 point)
    {
        while (Pointer.IsSlip(point)) Step();
        Tap(point);
    }

    /// <summary>Taps on the middle of a widget, wherever it stands on the screen.</summary>
    public void Press(SceneObject? widget)
    {
        Assert.True(widget is { IsActiveInTree: true }, $"{widget} is not shown");
        Panels.Update();
        Assert.True(Sight.IsSeen(widget), $"{widget} is not on the screen");
        TapOnSeen(Sight.PointOf(widget));
    }

    /// <summary>Keeps a finger on a widget for so many seconds.</summary>
    public void Hold(SceneObject? widget, double seconds)
    {
        const int finger = 9;
        Step();
        Input.BeginTouch(finger, Sight.PointOf(widget!));
        Step((int)(seconds * FrameClock.FramesPerSecond));
        Input.EndTouch(finger);
        Step();
    }

    /// <summary>Types into the field that was touched last.</summary>
    public void Type(string text)
    {
        Assert.True(TextInput.Selected is not null, "No field was touched");
        Input.Type(text);
        Step();
    }

    /// <summary>Presses a key and lets it go, a frame each.</summary>
    public void Press(Key key)
    {
        Input.SetKey(key, true);
        Step();
        Input.SetKey(key, false);
        Step();
    }

    /// <summary>Drags a list upwards, or down by less than nothing, and holds still before the finger goes.</summary>
    public void Drag(SceneObject list, float up)
    {
        const int finger = 8, frames = 10;
        Step();
        var window = list.GetAbove<Panel>()!.ViewFrom(Camera.Of(SceneLayer.Interface)!).Window;
        var reach = Math.Min(MathF.Abs(up) / 2, (window.W - window.Y) / 2 - 5);            // the finger comes down on the list
        var start = Sight.PointOf(list) - new Vector2(0, MathF.CopySign(reach, up));
        Input.BeginTouch(finger, start);
        Step();
        for (var i = 1; i <= frames; i++)
        {
            Input.MoveTouch(finger, start + new Vector2(0, up * i / frames));
            Step();
        }
        Step(frames);
        Input.EndTouch(finger);
        Step();
    }

    /// <summary>The screen of a class, as soon as it is open.</summary>
    public T Screen<T>() where T : class
    {
        T? screen = null;
        Assert.True(Await(() => (screen = Scenes.Find<T>()) is not null), $"{typeof(T).Name} is not open. The player reads: {Readable()}");
        return screen!;
    }

    /// <summary>Proves that the player reads something, alone or within a line.</summary>
    public void Reads(string text)
    {
        Step();
        Assert.True(Await(() => Sight.Labels().Any(label => Sight.PlainOf(label).Contains(Sight.Plain(text)))),
            $"\"{text}\" is nowhere. The player reads: {Readable()}");
    }

    /// <summary>Proves that the player does not read it now.</summary>
    public void ReadsNot(string text)
    {
        Step();
        Assert.DoesNotContain(Sight.Plain(text), Readable());
    }

    static string Readable() => string.Join(" | ", Sight.Labels().Select(Sight.PlainOf).Where(static text => text != ""));
}
