namespace Vantor.Game;

/// <summary>What the player taps in the world. The view is a widget behind all others, so a tap on one of those never reaches it.</summary>
public sealed partial class MoveController
{
    /// <summary>Seconds of a finger's longest tap: whoever held the view for longer wanted to look round.</summary>
    const float LongestTap = 0.15f;

    /// <summary>When a finger came down on the view last.</summary>
    double viewPressTime;

    /// <summary>Makes the view as large as the screen, and listens to it.</summary>
    void ListenToView()
    {
        if (UIInGame.Instance?.Object is not { } view) return;
        view.GetOrAdd<BoxCollider>().Center = new(0, 0, 10);
        view.GetOrAdd<ScreenCover>();
        var trigger = view.GetOrAdd<TouchTrigger>();
        trigger.Pressed.Add(OnPressedRotTouch);
        trigger.Released.Add(OnReleasedRotTouch);
        trigger.Clicked.Add(Picking);
    }

    /// <summary>Chooses whoever is under the finger.</summary>
    void Picking()
    {
        var held = Clock.Time - viewPressTime - Clock.FrameTime;             // on a slow machine, a frame alone lasts longer than a tap
        if (IsPhone && held > LongestTap || UIController.Instance?.IsOpenUI() != false) return;
        if (_IngameManager is not { WorldCam: { } eye, Players: [{ IsAlive: true }, ..] } world) return;
        if (world.FindTapped(eye.ScreenRay(Pointer.Position)) is { } tapped) world.SetPickingTarget(tapped.Sort, tapped.Object);
    }
}
