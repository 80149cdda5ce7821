namespace Vantor.Engine;

/// <summary>
/// A part of a scene object's behaviour. The engine calls the virtual methods below in the order in which they stand;
/// a step that a class does not override costs nothing.
/// </summary>
public abstract partial class Component : IMortal
{
    [ThreadStatic] static long nextAge;

    bool isEnabled = true;

    /// <summary>The object that carries the component.</summary>
    public SceneObject Object { get; internal set; } = null!;

    /// <summary>Whether the component takes part while its object is shown.</summary>
    public bool IsEnabled
    {
        get => isEnabled;
        set
        {
            if (isEnabled == value || IsDestroyed) return;
            isEnabled = value;
            if (value) EnableIfDue();
            else DisableIfRunning();
        }
    }

    public bool IsDestroyed { get; private set; }

    /// <summary>Whether the component is shown and enabled: the enabled callback ran and the disabled one did not yet.</summary>
    public bool IsRunning { get; private set; }

    /// <summary>Runs once, when the object is first active in the scene.</summary>
    protected virtual void Created() { }

    protected virtual void Enabled() { }

    /// <summary>Runs once, before the component's first frame step.</summary>
    protected virtual void FirstRun() { }

    /// <summary>Runs each frame, the oldest component first.</summary>
    protected virtual void Step() { }

    /// <summary>Runs each frame after all steps, timed calls and routines: clips, tweens and particles move here.</summary>
    protected virtual void Animate() { }

    /// <summary>Runs each frame when everything has moved, just before drawing.</summary>
    protected virtual void LateStep() { }

    /// <summary>Runs when the frame is drawn: developer scenes put up boxes and buttons here, through <c>Overlay</c>.</summary>
    protected virtual void DrawOverlay() { }

    /// <summary>Runs when the program lost (false) or got back (true) the player's attention.</summary>
    protected virtual void FocusChanged(bool hasFocus) { }

    protected virtual void Quitting() { }

    protected virtual void Disabled() { }

    protected virtual void Destroyed() { }

    /// <summary>Destroys this component alone, at the end of the frame or after some seconds.</summary>
    public void Destroy(float after = 0) => Runtime.Current.Graveyard.Add(this, after);

    public override string ToString() => $"{GetType().Name} of \"{Object?.Name}\"";

    // ---- what the engine does with it ----

    /// <summary>Orders the components in a frame; later ones are greater.</summary>
    internal long Age { get; } = ++nextAge;

    /// <summary>The frame in which it was created; its steps begin in the next one.</summary>
    internal long BirthFrame { get; private set; } = -1;

    internal bool HasRun { get; private set; }

    internal bool IsListed { get; set; }

    bool IsCreated => BirthFrame >= 0;

    internal void CreateIfDue()
    {
        if (IsCreated || IsDestroyed || !Object.IsActiveInTree) return;
        BirthFrame = Clock.Frame;
        Runtime.Current.Guard(this, static component => component.Created());
    }

    internal void EnableIfDue()
    {
        if (IsRunning || !isEnabled || !IsCreated || IsDestroyed || !Object.IsActiveInTree) return;
        IsRunning = true;
        Runtime.Current.Steps.Add(this);
        Runtime.Current.Guard(this, static component => component.Enabled());
    }

    internal void DisableIfRunning()
    {
        if (!IsRunning) return;
        IsRunning = false;
        EndListening();
        Runtime.Current.Guard(this, static component => component.Disabled());
    }

    internal void RunFirst()
    {
        if (HasRun) return;
        HasRun = true;
        Runtime.Current.Guard(this, static component => component.FirstRun());
    }

    internal void RunStep() => Step();
    internal void RunAnimate() => Animate();
    internal void RunLateStep() => LateStep();
    internal void RunDrawOverlay() => DrawOverlay();
    internal void RunFocusChanged(bool hasFocus) => FocusChanged(hasFocus);
    internal void RunQuitting() => Quitting();

    /// <summary>Ends the component for good. Whoever still refers to it sees it as missing.</summary>
    internal void End()
    {
        if (IsDestroyed) return;
        DisableIfRunning();
        if (IsCreated) Runtime.Current.Guard(this, static component => component.Destroyed());
        IsDestroyed = true;
        StopRoutines();
        CancelCalls();
        Object.Forget(this);
    }
}
