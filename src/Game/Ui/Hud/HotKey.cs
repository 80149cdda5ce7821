namespace Vantor.Game;

/// <summary>Lets a key do what a button does, on machines that have keys, and shows which one.</summary>
public sealed class HotKey : Component
{
    public Key Key;
    public CallbackList Pressed = new();

    /// <summary>Whether the key presses the button again and again while it is held.</summary>
    public bool Repeats;

    /// <summary>The text that names the key.</summary>
    public SceneObject? Sign;

    /// <summary>Hides the button at times, together with those around it.</summary>
    GivesWay? group;

    /// <summary>Whether the last picture showed the button. A key is meant for what the player saw, not for what the press brings up.</summary>
    bool isSeen;

    /// <summary>Whether the key went down for this button, and so is held for it as well.</summary>
    bool isMeant;

    protected override void Enabled()
    {
        (isSeen, group) = (false, Object.GetAbove<GivesWay>());
        Sign?.IsActive = !Input.IsPhone;
    }

    protected override void Step()
    {
        if (Input.WasKeyPressed(Key)) isMeant = isSeen;
        else if (!Repeats || !Input.WasKeyRepeated(Key)) return;
        if (isSeen && isMeant) Pressed.Run(Object);
    }

    protected override void LateStep() => isSeen = UIController.Instance?.IsOpenUI() != true && group is not { IsGone: true };
}
