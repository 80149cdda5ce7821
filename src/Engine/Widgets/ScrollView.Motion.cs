namespace Vantor.Engine;

/// <summary>What the finger and the wheel do with the content, and how it goes on afterwards.</summary>
public sealed partial class ScrollView
{
    /// <summary>The share of a finger's way that content goes along which is pulled beyond its end.</summary>
    const float Resistance = 0.4f;

    const float Friction = 4, SpringStrength = 12, SlowestSpeed = 8;
    const float WheelStep = 90;           // units that a step of the wheel scrolls

    Vector2 speed, dragged;               // of the window over the content, in units a second and in this frame
    bool isSettling;

    /// <summary>Whether a finger holds the content.</summary>
    public bool IsHeld { get; private set; }

    /// <summary>Called when a finger takes hold of the content.</summary>
    internal void Hold()
    {
        InvalidateBounds();
        Stop();
        IsHeld = true;
    }

    /// <param name="movement">Of the finger, in logical pixels.</param>
    internal void Drag(Vector2 movement)
    {
        if (!IsRunning || !IsHeld) return;
        movement = -movement / PanelTree.PixelsOf(Object);
        var beyond = Overshoot;
        if (movement.X * beyond.X > 0) movement.X *= Resistance;
        if (movement.Y * beyond.Y > 0) movement.Y *= Resistance;
        dragged += movement;
        MoveWindow(movement);
        UpdateScrollBars(false);
    }

    internal void LetGo()
    {
        if (!IsHeld) return;
        (IsHeld, isSettling) = (false, true);
        if (Object.GetBelow<ChildCentering>(includeHidden: false) is { } centering) centering.Recenter();
    }

    /// <summary>Scrolls by the mouse's wheel, which was turned over the content.</summary>
    internal void Roll(float steps)
    {
        if (!IsRunning || IsHeld) return;
        InvalidateBounds();
        var push = -steps * WheelStep * Friction;
        speed += Movement == ScrollMovement.Horizontal ? new(-push, 0) : new(0, -push);
        isSettling = true;
    }

    /// <summary>Ends every movement, that of a spring too.</summary>
    internal void Stop()
    {
        (IsHeld, isSettling) = (false, false);
        speed = dragged = Vector2.Zero;
        if (Object.Get<SpringMover>() is { } spring) spring.IsEnabled = false;
    }

    protected override void Disabled() => IsHeld = false;

    protected override void Animate()
    {
        if (IsHeld) KeepSpeed();
        else if (isSettling) Settle();
    }

    /// <summary>Notes the speed at the end of a drag: that of its last frames, not of the very last one alone.</summary>
    void KeepSpeed()
    {
        speed = Vector2.Lerp(speed, dragged / Math.Max(Clock.FrameTime, 0.001f), 0.5f);
        dragged = Vector2.Zero;
    }

    void Settle()
    {
        var (time, beyond) = (Clock.FrameTime, Overshoot);
        speed *= MathF.Exp(-(beyond == Vector2.Zero ? Friction : 2 * SpringStrength) * time);
        var isSlow = speed.Length() < SlowestSpeed;
        if (isSlow) speed = Vector2.Zero;
        isSettling = !isSlow || beyond.Length() > 0.5f;
        MoveWindow(isSettling ? speed * time - beyond * (1 - MathF.Exp(-SpringStrength * time)) : -beyond);
        UpdateScrollBars(false);
    }
}
