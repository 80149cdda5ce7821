namespace Vantor.Engine;

/// <summary>
/// Calls methods when it is clicked, and shows its state by the sprite and colour of a widget. That widget's look is
/// changed through the button: what is set on the widget itself lasts only until the next state. A disabled button
/// still takes the touch but does nothing.
/// </summary>
public sealed class Button : Component, ITouchable
{
    enum State { Normal, Hovered, Pressed, Disabled }

    public CallbackList Clicked = new();

    /// <summary>Whether a double tap counts once: for what costs something and can be done again at once.</summary>
    public bool TakesDoubleTapAsOne;

    /// <summary>The widget that shows the state; without one in the layout, that of the same object.</summary>
    public Widget? Target;

    [Saved] string normalSprite = "", hoverSprite = "", pressedSprite = "", disabledSprite = "";
    [Saved] Color normalColor = Color.White, hoverColor = Color.White;
    [Saved] Color pressedColor = new(0.8f, 0.8f, 0.8f), disabledColor = new(0.5f, 0.5f, 0.5f);
    State state;
    bool isHovered, isPressed;

    /// <summary>Name of the sprite that the button has at rest; without one in the layout, the one that the target has at first.</summary>
    [SpriteName(nameof(Target))]
    public string NormalSprite { get => normalSprite; set => Set(ref normalSprite, value); }

    /// <summary>Name of the sprite under the mouse. The sprites of all but the normal state may be missing; the normal one then stays.</summary>
    [SpriteName(nameof(Target))]
    public string HoverSprite { get => hoverSprite; set => Set(ref hoverSprite, value); }

    [SpriteName(nameof(Target))]
    public string PressedSprite { get => pressedSprite; set => Set(ref pressedSprite, value); }

    [SpriteName(nameof(Target))]
    public string DisabledSprite { get => disabledSprite; set => Set(ref disabledSprite, value); }

    public Color NormalColor { get => normalColor; set => Set(ref normalColor, value); }

    public Color HoverColor { get => hoverColor; set => Set(ref hoverColor, value); }

    public Color PressedColor { get => pressedColor; set => Set(ref pressedColor, value); }

    public Color DisabledColor { get => disabledColor; set => Set(ref disabledColor, value); }

    void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        Show();
    }

    protected override void Created()
    {
        Target ??= Object.Get<Widget>();
        if (normalSprite == "" && Target is Sprite sprite) normalSprite = sprite.SpriteName;
    }

    protected override void Enabled() => Change();

    protected override void Disabled()
    {
        isHovered = isPressed = false;
        Change();
    }

    void ITouchable.Pressed()
    {
        isPressed = true;
        Change();
    }

    void ITouchable.Released()
    {
        isPressed = false;
        Change();
    }

    void ITouchable.Hovered(bool isOver)
    {
        isHovered = isOver;
        Change();
    }

    void ITouchable.Clicked()
    {
        if (!TakesDoubleTapAsOne || !Pointer.IsDoubleTap) Clicked.Run(Object);
    }

    void Change()
    {
        state = !IsEnabled ? State.Disabled : isPressed ? State.Pressed : isHovered ? State.Hovered : State.Normal;
        Show();
    }

    void Show()
    {
        if (!Target.Exists()) return;
        var (name, color) = state switch
        {
            State.Hovered => (hoverSprite, hoverColor),
            State.Pressed => (pressedSprite, pressedColor),
            State.Disabled => (disabledSprite, disabledColor),
            _ => (normalSprite, normalColor),
        };
        Target.Color = color;
        if (Target is Sprite sprite) sprite.SpriteName = name == "" ? normalSprite : name;
    }
}
