namespace Vantor.Game;

/// <summary>Lets a key do what a button does, on machines that have keys, and shows which one.</summary>
public sealed class HotKey : Component
{
    public Key Key;
    public CallbackList Pressed = new();

    /// <summary>The text that names the key.</summary>
    public SceneObject? Sign;

    /// <summary>Whether the key was up since the button appeared: the press that brought it is not meant for it.</summary>
    bool isReady;

    protected override void Enabled()
    {
        isReady = false;
        Sign?.IsActive = !Input.IsPhone;
    }

    protected override void Step()
    {
        var isPressed = Input.WasKeyPressed(Key);
        if (isPressed && isReady && UIController.Instance?.IsOpenUI() != true && Object.GetAbove<GivesWay>() is not { IsGone: true })
            Pressed.Run(Object);
        isReady |= !isPressed && !Input.IsKeyDown(Key);
    }
}
