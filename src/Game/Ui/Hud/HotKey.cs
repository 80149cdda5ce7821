namespace Vantor.Game;

/// <summary>Lets a key do what a button does, on machines that have keys, and shows which one.</summary>
public sealed class HotKey : Component
{
    public Key Key;
    public CallbackList Pressed = new();

    /// <summary>The text that names the key.</summary>
    public SceneObject? Sign;

    protected override void Enabled() => Sign?.IsActive = !Input.IsPhone;

    protected override void Step()
    {
        if (Input.WasKeyPressed(Key) && UIController.Instance?.IsOpenUI() != true) Pressed.Run(Object);
    }
}
