namespace Vantor.Game;

/// <summary>With a keyboard, W, A, S and D push the stick, the right mouse button looks round, and the left one taps.</summary>
public sealed partial class MoveController
{
    const float KeyPush = 100;                                           // farther than the knob can go

    void FollowKeys()
    {
        LetGo();
        var way = PushOfKeys();
        if (way == Vector2.Zero) PlaceKnob(Vector2.Zero);
        else
        {
            Push(way, finger: 0);
            mMOVE_TOUCH_COORD = way;
        }
        mMOVE_TOUCH_UP = Input.IsKeyDown(Key.E) ? 1 : Input.IsKeyDown(Key.Q) ? -1 : 0;
        mMOVE_TOUCH_STATE |= mMOVE_TOUCH_UP != 0;
        mMoveDirty = mMOVE_TOUCH_STATE;
        if (mYJ_MOVE_SPEED_TYPE == 0) mYJ_MOVE_SPEED = mMOVE_TOUCH_STATE ? Math.Min(mYJ_MOVE_SPEED + 10 * Clock.FrameTime, 100) : 10;
        KeepCountdown(isSteering: mMOVE_TOUCH_STATE);
    }

    /// <summary>The push of the keys. Two against each other lead nowhere, whatever else is held.</summary>
    static Vector2 PushOfKeys()
    {
        var (up, left, down, right) = (Input.IsKeyDown(Key.W), Input.IsKeyDown(Key.A), Input.IsKeyDown(Key.S), Input.IsKeyDown(Key.D));
        if (up && down || left && right) return Vector2.Zero;
        return new Vector2(right ? 1 : left ? -1 : 0, up ? 1 : down ? -1 : 0) * KeyPush;
    }
}
