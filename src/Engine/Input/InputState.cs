namespace Vantor.Engine;

/// <summary>
/// What the player does with fingers, mouse and keys. The window, or a test, reports events as they come; the program
/// reads a picture of them that holds still for a whole frame. Positions are logical pixels from the lower left corner.
/// </summary>
public sealed partial class InputState
{
    /// <summary>The finger that the left mouse button stands for.</summary>
    public const int MouseFinger = 0;

    const int MouseButtons = 3;
    static readonly int keyCount = Enum.GetValues<Key>().Length;

    readonly List<Touch> touches = [];
    readonly bool[] mouseDown = new bool[MouseButtons], mousePressed = new bool[MouseButtons], mouseReleased = new bool[MouseButtons];
    readonly bool[] keyDown = new bool[keyCount], keyPressed = new bool[keyCount], keyRepeated = new bool[keyCount];
    float wheel;
    Vector2 turn;                                              // way of the mouse in this frame while it turned the view

    /// <summary>
    /// The fingers on the screen. A lifted one is still listed in its last frame; then the later ones move up.
    /// </summary>
    public IReadOnlyList<Touch> Touches => touches;

    public Vector2 MousePosition { get; private set; }

    public Vector2 MouseMovement { get; private set; }

    /// <summary>What was typed into a text in this frame; composed letters arrive when they are complete.</summary>
    public string TypedText { get; private set; } = "";

    /// <summary>The letters that the player's input program still gathers, or nothing.</summary>
    public string Composition { get; private set; } = "";

    internal string TakeComposition()
    {
        var taken = Composition;
        Composition = "";
        return taken;
    }

    /// <param name="button">0 left, 1 right, 2 middle.</param>
    public bool IsMouseDown(int button) => mouseDown[button];

    public bool WasMousePressed(int button) => mousePressed[button];

    public bool WasMouseReleased(int button) => mouseReleased[button];

    /// <summary>Whether the player types a text: the keys belong to it and are up for everyone else.</summary>
    public bool IsTyping { get; private set; }

    public bool IsKeyDown(Key key) => keyDown[(int)key] && !IsTyping;

    /// <summary>Whether the key went down in this frame.</summary>
    public bool WasKeyPressed(Key key) => keyPressed[(int)key] && !IsTyping;

    /// <summary>Whether the key is held, and counts once more in this frame.</summary>
    public bool WasKeyRepeated(Key key) => keyRepeated[(int)key] && !IsTyping;

    internal bool IsTypingKeyDown(Key key) => keyDown[(int)key];

    /// <summary>Whether the key writes in this frame: it went down, or is held and counts once more.</summary>
    internal bool WasTypingKeyPressed(Key key) => keyPressed[(int)key] || keyRepeated[(int)key];

    /// <summary>
    /// A named axis; unknown ones read 0. The pointer axes follow a finger, and the mouse only while its right button
    /// is down, so that the camera does not turn with every movement, or while its pointer is locked and can do nothing else.
    /// </summary>
    public float Axis(string name) => name switch
    {
        "Horizontal" => Pointer(turn.X, touch => touch.Movement.X),
        "Vertical" => Pointer(turn.Y, touch => touch.Movement.Y),
        "Mouse ScrollWheel" => wheel,
        _ => 0,
    };

    /// <summary>The axis as one finger alone moves it.</summary>
    /// <param name="touch">The finger's place among the touches.</param>
    public float Axis(string name, int touch) => name switch
    {
        "Horizontal" => touches[touch].Movement.X * TouchAxisScale,
        "Vertical" => touches[touch].Movement.Y * TouchAxisScale,
        _ => Axis(name),
    };

    bool IsMouseTurning => mouseDown[1] || App.Cursor == CursorMode.Locked;

    float Pointer(float mouseTurn, Func<Touch, float> movement)
    {
        if (IsMouseTurning || turn != Vector2.Zero) return mouseTurn * MouseAxisScale;
        foreach (var touch in touches)
            if (touch.Phase == TouchPhase.Moved && (IsPhone || touch.Finger != MouseFinger)) return movement(touch) * TouchAxisScale;
        return 0;
    }

    // Factors that turn logical pixels of movement into the axis' unit.
    const float MouseAxisScale = 0.05f, TouchAxisScale = 0.1f;

    /// <summary>Whether the device is held in the hand: the mouse stands for a finger.</summary>
    public bool IsPhone { get; set; }

    /// <summary>Begins the frame's picture and takes in what was reported since the last one.</summary>
    internal void Sample()
    {
        Array.Clear(mousePressed);
        Array.Clear(mouseReleased);
        Array.Clear(keyPressed);
        Array.Clear(keyRepeated);
        MouseMovement = turn = Vector2.Zero;
        TypedText = "";
        IsTyping = TextInput.Selected is not null;
        wheel = 0;
        touches.RemoveAll(static touch => !touch.IsDown);
        for (var i = 0; i < touches.Count; i++)
            touches[i] = touches[i] with { Movement = Vector2.Zero, Phase = TouchPhase.Stationary };
        TakeReports();
    }
}
