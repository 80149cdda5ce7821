namespace Vantor.Game;

/// <summary>With fingers, one steers, another looks round, two zoom, and any other taps.</summary>
public sealed partial class MoveController
{
    /// <summary>Pixels by which a pinch must differ from the last one to count.</summary>
    const float PinchStep = 10;

    /// <summary>Whether the stick is pressed, and whether the view is.</summary>
    public bool isPressed, isRotated;

    /// <summary>The places of the steering and of the turning finger among the touches; -1 for none.</summary>
    public int mCurrMoveTouchIndex = -1, mCurrRotTouchIndex = -1;

    // Whether something is to be reset when a screen opens.
    bool mMoveDirty, mRotDirty, mZoomDirty;

    float zoomCollection;

    static S12_CAMERA_OBJECT? Eye => InGameManager.Instance?.MainCamObj.OrNull();

    void ListenToStick()
    {
        Eye?.allowRotationRight = false;
        if (mUI_CONTROL_S_001?.Object.GetOrAdd<TouchTrigger>() is not { } stick) return;
        stick.Pressed.Add(OnPressedMoveTouch);
        stick.Released.Add(OnReleasedMoveTouch);
    }

    public void OnPressedMoveTouch() => isPressed = true;

    public void OnReleasedMoveTouch() => resetMoveControll();

    public void OnPressedRotTouch() => (isRotated, viewPressTime) = (true, Clock.Time);

    public void OnReleasedRotTouch()
    {
        resetRotControll();
        resetZoomControll();
    }

    void FollowFingers()
    {
        moveControll();
        rotContoll();
        zoomControll();
    }

    void moveControll()
    {
        if (!isPressed) return;
        mCurrMoveTouchIndex = FindSteeringFinger();
        if (mCurrMoveTouchIndex == -1) return;
        var touch = Input.Touches[mCurrMoveTouchIndex];
        mMOVE_TOUCH_COORD = touch.Position;
        Push(FromStick(touch), touch.Finger);
        mMoveDirty = true;
        KeepCountdown(isSteering: true);
    }

    /// <summary>The finger on the stick; without one, the finger that came from there and is still down.</summary>
    int FindSteeringFinger()
    {
        var former = -1;
        for (var i = 0; i < Input.Touches.Count; i++)
        {
            var touch = Input.Touches[i];
            if (!touch.IsDown || isRotated && i == mCurrRotTouchIndex) continue;
            if (IsOnStick(touch)) return i;
            if (mMOVE_TOUCH_STATE && touch.Finger == mMOVE_TOUCH_INDEX) former = i;
        }
        return former;
    }

    Vector2 FromStick(in Touch touch) => mUI_CONTROL_S_001 is { } stick ? PointerState.PointIn(stick.Object, touch.Position) : Vector2.Zero;

    bool IsOnStick(in Touch touch) => FromStick(touch) is var point
        && point.X >= tBoxBounds.Min.X && point.X <= tBoxBounds.Max.X && point.Y >= tBoxBounds.Min.Y && point.Y <= tBoxBounds.Max.Y;

    void rotContoll()
    {
        if (!isRotated) return;
        for (var i = 0; i < Input.Touches.Count; i++)
        {
            var touch = Input.Touches[i];
            if (touch.Phase is TouchPhase.Began or TouchPhase.Moved && i != mCurrMoveTouchIndex && !IsOnStick(touch)) mCurrRotTouchIndex = i;
        }
        mRotDirty = true;
    }

    /// <summary>Zooms by the last two fingers, which pinch. Small changes come from trembling and zoom nothing.</summary>
    void zoomControll()
    {
        if (mMOVE_TOUCH_STATE || Input.Touches.Count < 2 || Eye is not { } eye) return;
        var (one, other) = (Input.Touches[^2], Input.Touches[^1]);
        mZoomDirty = true;
        eye.mobilescrollDirection = 0;
        if (one.Phase == TouchPhase.Began || other.Phase == TouchPhase.Began)
        {
            eye.allowZoomTouch = true;
            return;
        }
        if (one.Phase != TouchPhase.Moved && other.Phase != TouchPhase.Moved) return;

        var spread = Vector2.Distance(one.Position, other.Position)
            - Vector2.Distance(one.Position - one.Movement, other.Position - other.Movement);
        if (MathF.Abs(MathF.Abs(spread) - MathF.Abs(zoomCollection)) <= PinchStep) return;
        zoomCollection = spread;
        eye.mobilescrollDirection = spread > 0 ? 0.1f : -0.1f;
    }

    /// <summary>Forgets all fingers: they must come down anew.</summary>
    public void Reset()
    {
        resetMoveControll();
        resetRotControll();
        resetZoomControll();
    }

    void ConditionalReset()
    {
        if (mMoveDirty) resetMoveControll();
        if (mRotDirty) resetRotControll();
        if (mZoomDirty) resetZoomControll();
    }

    void resetMoveControll()
    {
        isPressed = mMoveDirty = false;
        mCurrMoveTouchIndex = -1;
        LetGo();
        PlaceKnob(Vector2.Zero);
        KeepCountdown(isSteering: false);
    }

    void resetRotControll()
    {
        isRotated = mRotDirty = false;
        mCurrRotTouchIndex = -1;
        if (IsPhone) Eye?.FixedCamera(false, false);
    }

    void resetZoomControll()
    {
        mZoomDirty = false;
        zoomCollection = 0;
        if (Eye is { } eye) (eye.mobilescrollDirection, eye.allowZoomTouch) = (0, false);
    }
}
