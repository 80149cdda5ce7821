namespace Vantor.Engine;

/// <summary>
/// Plays clips by their names on the object and everything below it: a skeleton, an effect or a screen. A name without a
/// clip does nothing and has no length, so whoever waits for its end goes on at once.
/// </summary>
public sealed partial class ClipPlayer : Component
{
    /// <summary>The clips, in the order in which code may ask for them by number. Entries may be missing.</summary>
    public List<MotionClip?> Clips = [];

    /// <summary>Plays the default clip anew each time the object is shown.</summary>
    public bool PlaysWhenShown;

    /// <summary>
    /// Seconds that the default clip is ahead when it begins by being shown: of many who do the same, each does it at another time.
    /// </summary>
    public float Lead;

    /// <summary>Leaves the pose alone while no camera sees what it moves. Time and events go on.</summary>
    public bool PosesOnlyWhenSeen;

    /// <summary>Takes a new pose in every second frame only: for the many who are always far away.</summary>
    public bool IsFar;

    /// <summary>How fast time passes here: 1 as everywhere, 0 not at all.</summary>
    public float Pace = 1;

    readonly List<ClipState> states = [];            // of the clips that were used so far
    readonly List<ClipState> shown = [];             // those that change something now

    /// <summary>The clip that plays when no other is named; the first one unless another was chosen.</summary>
    [field: Saved]
    public MotionClip? DefaultClip { get => field ?? (Clips.Count > 0 ? Clips[0] : null); set; }

    /// <summary>Adds a clip, in the place of one that has the name already.</summary>
    /// <param name="name">What it is called here; its own name if none is given.</param>
    public void Add(MotionClip clip, string? name = null)
    {
        clip = clip.Named(name ?? clip.Name);
        var place = Clips.FindIndex(other => other?.Name == clip.Name);
        if (place < 0) Clips.Add(clip);
        else Clips[place] = clip;
    }

    public bool Has(string name) => ClipOf(name) is not null;

    /// <summary>Length of a clip in seconds; 0 when there is none.</summary>
    public float LengthOf(string name) => ClipOf(name)?.Length ?? 0;

    MotionClip? ClipOf(string? name)
    {
        foreach (var clip in Clips)
            if (clip is not null && clip.Name == name) return clip;
        return DefaultClip is { } chosen && chosen.Name == name ? chosen : null;
    }

    /// <summary>How far a clip is; none when there is no such clip.</summary>
    public ClipState? this[string? name] => ClipOf(name) is { } clip ? StateOf(clip) : null;

    ClipState StateOf(MotionClip clip)
    {
        foreach (var state in states)
            if (state.Clip == clip) return state;
        var added = new ClipState(this, clip);
        states.Add(added);
        return added;
    }

    public bool IsPlaying() => shown.Exists(static state => state.IsPlaying);

    public bool IsPlaying(string name) => this[name] is { IsPlaying: true };

    /// <summary>Plays the default clip.</summary>
    public void Play() => Play(DefaultClip?.Name);

    /// <summary>Plays a clip from its beginning, or from its end when its speed is negative, and stops all others.</summary>
    public void Play(string? name)
    {
        if (this[name] is not { } chosen || !Object.IsActiveInTree) return;
        Stop();
        chosen.Start(weight: 1);
    }

    /// <summary>
    /// Plays the default clip, unless it is a loop that plays already: that one goes on. Whoever begins again and again what he
    /// does would never get beyond the first step of it.
    /// </summary>
    /// <param name="easing">Seconds in which the pose that is there gives way. The clips themselves change at once.</param>
    public void Continue(float easing = 0) => Continue(DefaultClip?.Name, easing);

    public void Continue(string? name, float easing = 0)
    {
        if (this[name] is not { } chosen || !Object.IsActiveInTree) return;
        if (chosen is { IsPlaying: true, WantedWeight: 1, Wrap: ClipWrap.Loop or ClipWrap.PingPong }) return;
        Stop();
        var eases = easing > 0 && hasPosed;
        chosen.Start(weight: eases ? 0 : 1);
        if (eases) chosen.Fade(1, easing);
    }

    /// <summary>Lets a clip take over from those that play. If it plays already, it goes on.</summary>
    public void CrossFade(string name, float seconds = 0.3f)
    {
        if (this[name] is not { } chosen || !Object.IsActiveInTree) return;
        if (!(seconds > 0) || !hasPosed && !IsPlaying())             // there is nothing to fade from
        {
            if (!chosen.IsPlaying) Play(name);
            return;
        }
        if (!chosen.IsPlaying) chosen.Start(weight: 0);
        foreach (var state in shown) state.Fade(state == chosen ? 1 : 0, seconds);
    }

    /// <summary>Stops all clips. The pose stays as it is.</summary>
    public void Stop()
    {
        foreach (var state in shown) state.Stop();
    }

    public void Stop(string name) => this[name]?.Stop();

    protected override void Enabled()
    {
        lastSeen = Clock.Frame;
        if (!PlaysWhenShown || IsPlaying()) return;
        Play();
        if (Lead > 0 && this[DefaultClip?.Name] is { } clip) clip.Time = Lead;
    }

    protected override void Disabled()
    {
        if (Object.IsActiveInTree) return;                           // only the component was switched off: it freezes
        Stop();
        shown.Clear();
        hasPosed = false;
    }
}
