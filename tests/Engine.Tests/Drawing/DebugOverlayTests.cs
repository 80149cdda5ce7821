/*
 * Checks buttons and a scroll area that a component draws anew in its overlay, and how touches and
 * the mouse reach them. Tools records its pressed buttons and keeps the scroll position between
 * frames. The test taps, drags and moves the mouse in one sequence, so later steps rely on the 80
 * pixels scrolled before.
 */
namespace Vantor.Engine.Tests;

public sealed class DebugOverlayTests : IDisposable
{
    sealed class Tools : Component
    {
        public readonly List<string> Pressed = [];
        public Vector2 Position;

        protected override void DrawOverlay()
        {
            if (Overlay.Button(new(0, 50, 100, 50), "Load")) Pressed.Add("Load");
            // The returned position must be handed in again at the next drawing, or scrolling
            // would be lost.
            Position = Overlay.BeginScroll(new(200, 100, 100, 200), Position, new(100, 400));
            for (var i = 0; i < 10; i++)
                if (Overlay.Button(new(0, i * 40, 80, 40), $"Clip {i}")) Pressed.Add($"Clip {i}");
            Overlay.EndScroll();
        }
    }

    readonly TestHost host = new();

    public void Dispose() => host.Dispose();

    [Fact]
    public void A_button_is_pressed_once_where_it_is_shown_and_a_drag_scrolls_instead()
    {
        var tools = new SceneObject("tools").Add<Tools>();
        host.Step();
        host.Tap(FromTop(50, 75));
        host.Tap(FromTop(50, 125));
        host.Tap(FromTop(250, 130));
        host.Step(3);
        Assert.Equal(["Load", "Clip 0"], tools.Pressed);

        Input.BeginTouch(1, FromTop(250, 280));
        host.Step();
        Input.MoveTouch(1, FromTop(250, 200));
        host.Step();
        Input.EndTouch(1);
        host.Step();
        // The drag ran 80 pixels upwards and pressed no button, although it began on one.
        Assert.Equal(80, tools.Position.Y);

        // This point lies 130 - 100 + 80 = 110 down the content, inside Clip 2 from 80 to 120.
        host.Tap(FromTop(250, 130));
        host.Tap(FromTop(250, 310));                        // scrolled content ends where its area does
        Assert.Equal(["Load", "Clip 0", "Clip 2"], tools.Pressed);

        foreach (var x in new[] { 250, 285 })               // also beside the buttons, where the wheel scrolls, too
        {
            Input.MoveMouse(FromTop(x, 130));
            host.Step();
            Assert.True(Pointer.IsOverInterface);
        }
        Input.MoveMouse(FromTop(250, 310));
        host.Step();
        Assert.False(Pointer.IsOverInterface);
        Assert.Empty(host.Complaints);
    }

    /// <summary>
    /// The overlay measures y from the top, touches and the mouse from the bottom.
    /// </summary>
    static Vector2 FromTop(float x, float y) => new(x, App.ScreenSize.Y - y);
}
