/*
 * Turns input into the wished yaw and pitch in _angle; the view itself moves later in the step,
 * when Follow eases _oldRotation towards them. Turn picks one source per step: pointer and
 * joystick, else the keys, else the automatic return. Its verdict in _userInControl also steers
 * Follow, which chooses the smoothing by it, and Avoid, which turns the camera aside only while it
 * is false, so Turn has to run before Follow.
 */
namespace Vantor.Game;

/// <summary>How the player turns the camera, and where it turns by itself.</summary>
public sealed partial class S12_CAMERA_OBJECT
{
    const float FastestFinger = 3;

    bool _userInControl;
    float _returnTimer;

    /// <summary>The angles before the last turn.</summary>
    public Vector2 IntervalAngle { get; private set; }

    static bool IsPhone => S01_GLOBAL_OBJECT.Instance.mPRESENT_DEVICE_STATE == 1;

    void Turn()
    {
        // Permission counts here, not movement: with allowRotation and allowTouch on, the player
        // is in control even while nothing moves, and the timer stays at 0.
        _userInControl = Controllable && (allowRotation && allowTouch || allowRotationKeys && IsTurningKeyDown);
        if (!_userInControl)
        {
            TurnByItself();
            return;
        }
        _returnTimer = 0;
        if (allowRotation && allowTouch) TurnByPointer();
        else TurnByKeys();
    }

    void TurnByPointer()
    {
        var turn = Vector2.Zero;
        if (rotationTouch)
        {
            turn = IsPhone ? FingerTurn() : MouseTurn;
            if (IsFixedRotateY) turn.Y = 0;
            IntervalAngle = _angle;
        }
        if (useJoystick)
            turn += new Vector2(Input.Axis(joystickHorizontalAxis), Input.Axis(joystickVerticalAxis)) * joystickSensitivity;

        TurnBy(turn, limitAngleY);
        // Comes after the turn, so that the origin includes it.
        if (IsSettingOrigin) originRotation = _angle;
        if (rotateObjects && IsRotatingObjects)
            foreach (var turned in objectsToRotate) turned.Angles = new(0, _angle.X, 0);
    }

    Vector2 MouseTurn =>
        new Vector2(Input.Axis(mouseHorizontalAxis), Input.Axis(mouseVerticalAxis)) * rotationSensitivity;

    /// <summary>The turn by a finger. Only the one counts that the touch control found on the view: another one may be steering.</summary>
    Vector2 FingerTurn()
    {
        if (MoveController.Instance is not { isRotated: true, mCurrRotTouchIndex: >= 0 and var finger }) return Vector2.Zero;
        if (finger >= Input.Touches.Count) return Vector2.Zero;
        var fastest = new Vector2(FastestFinger);
        // Only the size of the movement is used; the sign comes from the axes. Both are capped at
        // 3, so an axis of 2 with a movement of 5 gives 2 * 3 = 6, and no turn exceeds 9.
        var movement = Vector2.Min(Vector2.Abs(Input.Touches[finger].Movement), fastest);
        var axes = new Vector2(Input.Axis(mouseHorizontalAxis, finger), Input.Axis(mouseVerticalAxis, finger));
        return Vector2.Clamp(axes, -fastest, fastest) * movement;
    }

    void TurnBy(Vector2 turn, bool limitsPitch)
    {
        _angle.X += invertRotationX ? -turn.X : turn.X;
        // Pitch runs against the input: a positive turn.Y lowers _angle.Y unless inverted.
        _angle.Y -= invertRotationY ? -turn.Y : turn.Y;
        if (limitAngleX) _angle.X = Math.Clamp(_angle.X, minAngleX, maxAngleX);
        if (limitsPitch) _angle.Y = Math.Clamp(_angle.Y, minAngleY, maxAngleY);
        _angle = ClampAngle(_angle);
    }

    bool IsSettingOrigin => Input.IsKeyDown(setOriginKey) || IsHeld(setOriginLeft, setOriginMiddle, setOriginRight);

    bool IsRotatingObjects => mouseLook || IsHeld(rotateObjectsLeft, rotateObjectsMiddle, rotateObjectsRight);

    static bool IsHeld(bool left, bool middle, bool right) =>
        left && Input.IsMouseDown(0) || middle && Input.IsMouseDown(2) || right && Input.IsMouseDown(1);

    bool IsTurningKeyDown => Input.IsKeyDown(keyRotateUp) || Input.IsKeyDown(keyRotateDown)
        || Input.IsKeyDown(keyRotateLeft) || Input.IsKeyDown(keyRotateRight);

    void TurnByKeys()
    {
        // Opposite keys cancel out. Up gives -1, which TurnBy subtracts: with a sensitivity of 1.5
        // and no inversion the pitch grows by 1.5 in each step, whatever the frame time.
        var turn = new Vector2(Difference(keyRotateLeft, keyRotateRight), Difference(keyRotateDown, keyRotateUp));
        TurnBy(turn * rotationKeySensitivity, limitsPitch: true);

        static float Difference(Key more, Key less) => (Input.IsKeyDown(more) ? 1 : 0) - (Input.IsKeyDown(less) ? 1 : 0);
    }

    void TurnByItself()
    {
        if (Input.IsKeyDown(setOriginKey)) originRotation = _angle;
        // IsReturnDue stands before the key test because it also counts: the delay runs on without
        // the key, which then only releases the return.
        if (returnToOrigin && IsReturnDue() && (!returnToOriginOnKey || IsAnyDown(returnToOriginKeys)))
            _angle = originRotation;
        if (stayBehindTarget && target.Exists() && IsReturnDue() && (!stayBehindTargetOnKey || IsAnyDown(stayBehindTargetKeys)))
            _angle.X = target.Angles.Y;
    }

    /// <summary>
    /// Whether the camera shall return by itself. Counts the time until then; both reasons to return count, so that together they come sooner.
    /// </summary>
    bool IsReturnDue()
    {
        // Stays due until the player takes control, which resets the timer.
        if (_returnTimer >= returnDelay) return true;
        _returnTimer += Clock.FrameTime;
        return false;
    }

    static bool IsAnyDown(List<Key> keys)
    {
        foreach (var key in keys)
            if (Input.IsKeyDown(key)) return true;
        return false;
    }
}
