namespace Vantor.Engine;

/// <summary>The components that do something each frame, by what they do.</summary>
sealed class FrameSteps
{
    readonly StepList firstRuns = new(static component => component.RunFirst());
    readonly StepList steps = new(static component => component.RunStep());
    readonly StepList animations = new(static component => component.RunAnimate());
    readonly StepList lateSteps = new(static component => component.RunLateStep());
    readonly StepList overlays = new(static component => component.RunDrawOverlay());
    readonly StepList listeners = new(static _ => { });
    long lastAnimated;

    /// <summary>Whether the running frame has moved all clips already; what begins now, moves from the next one on.</summary>
    public bool HaveClipsMoved => lastAnimated == Clock.Frame;

    /// <summary>Called when a component is enabled. It stays listed until it is destroyed.</summary>
    public void Add(Component component)
    {
        if (component.IsListed) return;
        component.IsListed = true;
        var kind = ComponentKind.Of(component.GetType());
        if (kind.HasFirstRun || kind.HasStep || kind.HasAnimate || kind.HasLateStep) firstRuns.Add(component);
        if (kind.HasStep) steps.Add(component);
        if (kind.HasAnimate) animations.Add(component);
        if (kind.HasLateStep) lateSteps.Add(component);
        if (kind.HasOverlay) overlays.Add(component);
        if (kind.HearsApplication) listeners.Add(component);
    }

    public void FirstRuns()
    {
        firstRuns.Run();
        firstRuns.Forget(static component => component.HasRun);
    }

    public void Steps() => steps.Run();

    public void Animations()
    {
        lastAnimated = Clock.Frame;
        animations.Run();
    }

    public void LateSteps() => lateSteps.Run();

    public void Overlays() => overlays.Run();

    public void TellFocus(bool hasFocus) => listeners.RunEach(component => component.RunFocusChanged(hasFocus));

    public void TellQuitting() => listeners.RunEach(static component => component.RunQuitting());
}
