namespace Vantor.Game;

/// <summary>Finds out what the player's fingers do on the view of the world.</summary>
public sealed partial class MoveController : Component
{
    public static MoveController? Instance { get; private set; }

    /// <summary>The view is pressed: a finger may be turning the camera.</summary>
    public bool isRotated;

    /// <summary>The place of that finger among the touches; -1 for none.</summary>
    public int mCurrRotTouchIndex = -1;

    public void Initialize() => Instance = this;

    protected override void Destroyed()
    {
        if (Instance == this) Instance = null;
    }
}
