namespace Vantor.Engine;

/// <summary>
/// Brings the player's fingers to the widgets under them. Handlers read here which object called them and where it was
/// touched.
/// </summary>
public sealed partial class PointerState
{
    /// <summary>Logical pixels by which a finger may move and still click, as none ever holds quite still.</summary>
    public const float ClickTolerance = 10;

    /// <summary>What a finger holds since it came down.</summary>
    sealed class Hold
    {
        public int Finger;
        public required BoxCollider Collider;
        public Vector2 Start;
        public bool IsDragging, IsAnswered;
    }

    readonly List<Hold> holds = [];
    (BoxCollider? Collider, Vector2 Point, double Time, long Frame) clicked;           // last; no collider once something else is meant there
    SceneObject? hovered;
    long searched = -1;                  // the state of the interface in which the mouse was last looked under

    /// <summary>
    /// The object whose event is being handled. Its name, parent and place among its siblings say what was touched.
    /// </summary>
    public SceneObject? Sender { get; internal set; }

    /// <summary>Where the last event was, in logical pixels from the lower left corner.</summary>
    public Vector2 Position { get; private set; }

    /// <summary>What was pressed last; none when the finger met no widget.</summary>
    public SceneObject? Pressed { get; private set; }

    /// <summary>Whether that press was a slip: it met something else than the player meant.</summary>
    public bool WasSlip { get; private set; }

    /// <summary>Marks the fingers that are down as answered: what they held has done something by now, and letting go is no click any more.</summary>
    public void AnswerHolds()
    {
        foreach (var hold in holds) hold.IsAnswered = true;
    }

    /// <summary>
    /// Whether the click that is being handled is the second one of a double tap on the same thing. What costs something and can be done again at
    /// once passes over it.
    /// </summary>
    public bool IsDoubleTap { get; private set; }

    /// <summary>
    /// To be called when a question comes up, or a button means something else from now on. A finger that is down, or on its way to where the player
    /// clicked last, is not for that.
    /// </summary>
    public void ChangeMeaning()
    {
        foreach (var hold in holds) hold.IsAnswered |= IsWhereClicked(hold.Start);
        clicked = (null, clicked.Point, Clock.RealTime, Clock.Frame);
    }

    /// <summary>
    /// To be called when what comes up under the finger goes on with what was clicked, as the next page of a talk does: quick taps are meant for it.
    /// </summary>
    public void GoOn() => clicked = default;

    /// <summary>
    /// Whether a touch would be the second one of a double tap, and meet what has only come up under the finger since the first: nobody has read
    /// that yet.
    /// </summary>
    public bool IsSlip(Vector2 point) => IsDoubleTapDue && IsWhereClicked(point) && ColliderAt(clicked.Point) != clicked.Collider;

    /// <summary>Whether a touch is meant for the place of the last click. Fingers do not meet the same pixel twice.</summary>
    bool IsWhereClicked(Vector2 point) => Vector2.Distance(point, clicked.Point) <= 4 * ClickTolerance;

    /// <summary>Whether a second tap would still belong to the last click. While a slow frame lasts, taps wait: they come in the next ones.</summary>
    bool IsDoubleTapDue => Clock.RealTime < clicked.Time + 0.3 || Clock.Frame <= clicked.Frame + 2;

    /// <summary>Hands this frame's touches to the widgets.</summary>
    internal void Route()
    {
        Panels.Update();
        for (var i = 0; i < Input.Touches.Count; i++)
        {
            var touch = Input.Touches[i];
            var hold = holds.Find(hold => hold.Finger == touch.Finger);
            Position = touch.Position;
            if (touch.Phase == TouchPhase.Began) Press(touch);
            else if (hold is not null) Follow(hold, touch);
        }
        if (Input.IsPhone) return;
        Hover();
        if (Input.Axis("Mouse ScrollWheel") is var steps && steps != 0) hovered?.GetAbove<ScrollView>()?.Roll(steps);
    }

    void Press(in Touch touch)
    {
        var collider = ColliderAt(touch.Position);
        (Pressed, WasSlip) = (collider?.Object, IsSlip(touch.Position));
        if (WasSlip) clicked.Frame = Clock.Frame;              // a third tap may be waiting as well
        if (collider is null) return;
        holds.Add(new() { Finger = touch.Finger, Collider = collider, Start = touch.Position, IsAnswered = WasSlip });
        Send(collider.Object, static (target, _) => target.Pressed());
    }

    void Follow(Hold hold, in Touch touch)
    {
        var held = hold.Collider.Object;
        if (touch.Movement != Vector2.Zero)
        {
            hold.IsDragging |= Vector2.Distance(touch.Position, hold.Start) > DragThreshold(held);
            if (hold.IsDragging) Send(held, static (target, movement) => target.Dragged(movement), touch.Movement);
        }
        if (touch.IsDown) return;

        holds.Remove(hold);
        var isClick = touch.Phase == TouchPhase.Ended && !hold.IsDragging && !hold.IsAnswered && ColliderAt(touch.Position) == hold.Collider;
        Send(held, static (target, _) => target.Released(), evenHidden: true);
        if (!isClick || held.Get<ITouchable>() is null) return;                      // a bare cover only keeps touches off
        IsDoubleTap = !IsDoubleTap && IsDoubleTapDue && clicked.Collider == hold.Collider;
        clicked = (hold.Collider, touch.Position, Clock.RealTime, Clock.Frame);
        Send(held, static (target, _) => target.Clicked());
    }

    static float DragThreshold(SceneObject held)
    {
        var threshold = float.PositiveInfinity;
        for (var i = 0; i < held.Components.Count; i++)
            if (held.Components[i] is ITouchable target && held.Components[i].IsRunning)
                threshold = Math.Min(threshold, target.DragThreshold);
        return threshold;
    }

    void Hover()
    {
        if (Input.MouseMovement == Vector2.Zero && searched == Panels.ChangeCount) return;
        searched = Panels.ChangeCount;
        var found = ColliderAt(Input.MousePosition)?.Object;
        if (found == hovered) return;
        var left = hovered;
        hovered = found;
        if (left.Exists()) Send(left, static (target, _) => target.Hovered(false), evenHidden: true);
        if (found is not null) Send(found, static (target, _) => target.Hovered(true));
    }

    /// <summary>Tells all components of an object that answer touches. One that throws stops no other.</summary>
    void Send(SceneObject receiver, Action<ITouchable, Vector2> tell, Vector2 movement = default, bool evenHidden = false)
    {
        Sender = receiver;
        var count = receiver.Components.Count;                 // what a handler adds was not there when it was touched
        for (var i = 0; i < count && i < receiver.Components.Count; i++)
        {
            var component = receiver.Components[i];
            if (component is not ITouchable target || !component.IsRunning && !evenHidden) continue;
            try { tell(target, movement); }
            catch (Exception e) { Log.Failure(e, component.ToString()); }
        }
        Sender = null;
    }
}
