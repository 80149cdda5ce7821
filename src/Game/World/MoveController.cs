namespace Vantor.Game;

/// <summary>
/// Finds out what the player wants from his fingers on the screen, or from keys and mouse: where to run, how to look round,
/// and what he taps. It moves nothing itself; the character and the camera read it.
/// </summary>
public sealed partial class MoveController : Component
{
    public static MoveController? Instance { get; private set; }

    // The stick: its base, which takes the touches, and its knob.
    public Widget? mUI_CONTROL_S_001, mUI_CONTROL_S_002;

    /// <summary>Whether the player steers.</summary>
    public bool mMOVE_TOUCH_STATE;

    /// <summary>The steering finger, and where it is on the screen.</summary>
    public int mMOVE_TOUCH_INDEX;

    public Vector2 mMOVE_TOUCH_COORD;

    /// <summary>Where the stick points: 0 right, 90 up, counter-clockwise to 360; -1 when it rests.</summary>
    public float mMOVE_TOUCH_ANGLE = -1;

    /// <summary>How an invisible game master flies: 1 up, -1 down.</summary>
    public int mMOVE_TOUCH_UP;

    public float mYJ_MOVE_SPEED = 5;

    /// <summary>How fast invisible game masters fly: at 0, the longer the faster.</summary>
    public int mYJ_MOVE_SPEED_TYPE = 1;

    /// <summary>The area of the stick that can be touched, around its middle.</summary>
    Bounds tBoxBounds;

    /// <summary>The share of the base's half width that the knob can travel.</summary>
    float JOYPAD_LIMIT_RADIUS_RATIO;

    /// <summary>Whether the countdown runs that sends idlers away.</summary>
    bool mMOVE_TIMER;

    /// <summary>Whether a window lay over the world in the last frame.</summary>
    bool isCovered;

    InGameManager? _IngameManager;

    static bool IsPhone => S01_GLOBAL_OBJECT.Instance.mPRESENT_DEVICE_STATE == 1;

    public void Initialize()
    {
        Instance = this;
        _IngameManager = InGameManager.Instance;
        initialize();
    }

    void initialize()
    {
        JOYPAD_LIMIT_RADIUS_RATIO = 0.6f;
        if (mUI_CONTROL_S_001?.Object.Get<BoxCollider>() is { } box) tBoxBounds = new(box.Center - box.Size / 2, box.Center + box.Size / 2);
        ListenToView();
        if (IsPhone) ListenToStick();
        Reset();
    }

    /// <summary>Reads fingers and keys. The world calls it before it moves anybody, so that a push takes effect in the same frame.</summary>
    public void ReadInput()
    {
        if (UIController.Instance is not { } screens || !_IngameManager.Exists()) return;
        _IngameManager.FollowGameMaster();
        var wasCovered = isCovered;
        isCovered = screens.IsOpenUI();
        if (isCovered)
        {
            ConditionalReset();                                              // nobody runs on behind a question
            if (!wasCovered) _IngameManager.ForgetPostponed();               // but the buttons beside the chat count
        }
        else if (IsPhone) FollowFingers();
        else FollowKeys();
    }

    /// <summary>Turns the stick towards a point, given from its middle, and says so to everybody.</summary>
    void Push(Vector2 tVector, int finger)
    {
        var tAngle = MathF.Atan2(tVector.Y, tVector.X);
        var reach = tBoxBounds.Size.X / 2 * JOYPAD_LIMIT_RADIUS_RATIO;
        var (sin, cos) = MathF.SinCos(tAngle);
        PlaceKnob(tVector.LengthSquared() > reach * reach ? new Vector2(cos, sin) * reach : tVector);
        var degrees = float.RadiansToDegrees(tAngle);
        (mMOVE_TOUCH_STATE, mMOVE_TOUCH_INDEX) = (true, finger);
        mMOVE_TOUCH_ANGLE = degrees < 0 ? degrees + 360 : degrees;
    }

    void PlaceKnob(Vector2 fromMiddle)
    {
        if (mUI_CONTROL_S_001 is not null && mUI_CONTROL_S_002 is not null)
            mUI_CONTROL_S_002.Object.LocalPosition = mUI_CONTROL_S_001.Object.LocalPosition + new Vector3(fromMiddle, 0);
    }

    /// <summary>Keeps the countdown that sends idlers away, which begins anew for whoever steers.</summary>
    void KeepCountdown(bool isSteering)
    {
        if (isSteering) UIController.Instance?.InputTimer.PauseInputTimer();
        else if (!mMOVE_TIMER) UIController.Instance?.InputTimer.ResumeInputTimer();
        mMOVE_TIMER = !isSteering;
    }

    void LetGo()
    {
        (mMOVE_TOUCH_STATE, mMOVE_TOUCH_INDEX, mMOVE_TOUCH_COORD) = (false, 0, default);
        (mMOVE_TOUCH_ANGLE, mMOVE_TOUCH_UP) = (-1, 0);
    }

    protected override void Destroyed()
    {
        if (Instance == this) Instance = null;
    }
}
