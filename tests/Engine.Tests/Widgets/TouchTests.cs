/*
 * Plays fingers and a mouse over small screens of panels and plates and checks which object hears
 * of a touch, and in what order. A test builds its plates, puts a TouchLog on those that should
 * listen, sends input and compares the text from TouchLog.Read, which holds just what came since
 * the last reading. Points given to screen.Press and its like count from the middle of the screen,
 * whereas Input takes screen positions and needs screen.Step before anything is heard.
 */
namespace Vantor.Engine.Tests;

public sealed class TouchTests : IDisposable
{
    readonly TestScreen screen = new();

    /// <summary>
    /// xUnit makes a new instance for each test but the log is static, so lines that an earlier
    /// test left unread are thrown away here.
    /// </summary>
    public TouchTests() => TouchLog.Read();

    public void Dispose() => screen.Dispose();

    static TouchLog Log(Component on) => on.Object.Add<TouchLog>();

    [Fact]
    public void What_lies_on_top_takes_the_touch()
    {
        var (lower, upper) = (screen.Panel("lower", depth: 1), screen.Panel("upper", depth: 2));
        // The panel decides before the depth of a plate does: "in list" wins at -5 over "deep" at
        // 9 because its panel is nested in theirs, and "below" loses at 100 because its panel lies
        // lower.
        var list = screen.Panel("list", depth: 0, parent: upper.Object);
        var inList = TestScreen.Plate(list.Object, "in list", depth: -5);
        var deep = TestScreen.Plate(upper.Object, "deep", depth: 9);
        var near = TestScreen.Plate(upper.Object, "near", depth: 3);
        // At equal depth the nearer z wins, which puts this plate over "last" although that one is
        // the later sibling.
        near.Object.LocalPosition = new(0, 0, -1);
        var last = TestScreen.Plate(upper.Object, "last", depth: 3);
        var first = TestScreen.Plate(upper.Object, "first", depth: 3);
        // With depth and z equal the later sibling lies on top, so at index 0 "first" falls behind
        // "last", although it was made after it.
        first.Object.SiblingIndex = 0;
        var below = TestScreen.Plate(lower.Object, "below", depth: 100);

        Sprite[] fromTop = [inList, deep, near, last, first, below];
        foreach (var plate in fromTop) Log(plate);
        foreach (var plate in fromTop)
        {
            screen.Click(0, 0);
            Assert.Equal($"{plate.Object.Name} pressed, {plate.Object.Name} released, {plate.Object.Name} clicked", TouchLog.Read());
            // Without its collider the plate lets the next click through to the one beneath, so
            // the loop walks down the whole pile.
            plate.Object.Get<BoxCollider>()!.IsEnabled = false;
        }
        screen.Click(0, 0);
        Assert.Equal("", TouchLog.Read());
    }

    [Fact]
    public void What_was_answered_while_it_was_held_is_no_click()
    {
        var plate = TestScreen.Plate(screen.Panel("panel").Object, "plate");
        Log(plate);
        screen.Press(0, 0);
        // Answering the hold uses up this press: the release is still told, the click is not. The
        // next press starts afresh and clicks again.
        Pointer.AnswerHolds();
        screen.Release();
        Assert.Equal("plate pressed, plate released", TouchLog.Read());
        screen.Click(0, 0);
        Assert.EndsWith("plate clicked", TouchLog.Read());
    }

    /// <summary>On a slow machine, further taps wait while the question is made.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1.5)]
    public void Quick_taps_do_not_answer_the_question_that_they_bring_up(double seconds)
    {
        var panel = screen.Panel("panel").Object;
        var (button, question) = (TestScreen.Plate(panel, "button"), TestScreen.Plate(panel, "question", depth: 1));
        question.Object.Hide();
        Log(button).WhenClicked = () =>
        {
            // The question has depth 1 and so covers the button, right where the waiting taps will
            // land.
            question.Object.Show();
            screen.Time.Pass(seconds);
        };
        Log(question);
        for (var tap = 0; tap < 3; tap++)
        {
            // Three taps are put in before a single frame runs, so two are still waiting when the
            // first one brings up the question.
            Input.BeginTouch(1, App.ScreenSize / 2);
            Input.EndTouch(1);
        }
        screen.Step(8);
        Assert.DoesNotContain("question clicked", TouchLog.Read(), StringComparison.Ordinal);
        screen.Click(0, 0);                              // by now he has read it
        Assert.EndsWith("question clicked", TouchLog.Read());
    }

    [Fact]
    public void A_cover_without_handlers_swallows_touches_and_a_faded_button_still_answers()
    {
        var panel = screen.Panel("panel");
        var button = TestScreen.Plate(panel.Object, "button");
        Log(button);
        button.Alpha = 0;
        panel.Alpha = 0;
        // Alpha 0 on both the plate and its panel takes away the picture but not the touch.
        screen.Click(0, 0);
        Assert.EndsWith("button clicked", TouchLog.Read());

        var cover = TestScreen.Plate(panel.Object, "cover", depth: 1, width: 2000, height: 2000);
        // The cover has no TouchLog, yet nothing is noted: the touch stops at it instead of
        // falling through to the button.
        screen.Click(0, 0);
        Assert.Equal("", TouchLog.Read());

        cover.Object.Hide();
        screen.Click(0, 0);
        Assert.EndsWith("button clicked", TouchLog.Read());
    }

    [Fact]
    public void Touches_outside_the_clip_region_reach_what_is_behind_it()
    {
        var page = TestScreen.Plate(screen.Panel("page").Object, "page", width: 800, height: 600);
        var list = screen.Panel("list", depth: 1);
        (list.IsClipping, list.ClipRegion) = (true, new(0, 0, 200, 100));
        // The row is 300 high and its own panel does not clip, so it is the region of the outer
        // list that has to cut it off.
        var row = TestScreen.Plate(screen.Panel("nested", parent: list.Object).Object, "row", width: 200, height: 300);
        Log(page);
        Log(row);

        // The region is 100 high around 0 and so ends at 50: a touch at 49 meets the row, one at
        // 51 the page behind.
        screen.Press(0, 49);
        screen.Release();
        screen.Press(0, 51);
        screen.Release();
        Assert.Equal("row pressed, row released, row clicked, page pressed, page released, page clicked", TouchLog.Read());

        // The offset moves the region to -40 up to 60, so 59 now lies inside.
        list.ClipOffset = new(0, 10);
        screen.Press(0, 59);
        Assert.Equal("row pressed", TouchLog.Read());
    }

    [Fact]
    public void A_finger_that_leaves_releases_what_it_pressed_and_clicks_nothing()
    {
        var panel = screen.Panel("panel");
        Log(TestScreen.Plate(panel.Object, "left", x: -100));
        Log(TestScreen.Plate(panel.Object, "right", x: 100));

        screen.Press(-100, 0, finger: 1);
        screen.Press(100, 0, finger: 2);
        // Finger 1 ends over "right", but its release goes to "left", which it had pressed. Finger
        // 2 keeps its own press and still clicks.
        screen.Move(100, 10, finger: 1);
        screen.Release(finger: 1);
        screen.Release(finger: 2);
        Assert.Equal("left pressed, right pressed, left released, right released, right clicked", TouchLog.Read());
    }

    /// <summary>Systems forget to report the end of a touch that they take for themselves.</summary>
    [Fact]
    public void A_finger_whose_end_was_lost_begins_anew_and_holds_nothing_up()
    {
        Log(TestScreen.Plate(screen.Panel("panel").Object, "plate"));
        screen.Press(0, 0);
        // The same finger presses again without a release. The first press is closed with a
        // release and no click, and then the new one runs its full course.
        screen.Press(10, 0);
        screen.Release();
        screen.Step(2);
        Assert.Equal("plate pressed, plate released, plate pressed, plate released, plate clicked", TouchLog.Read());
        Assert.Empty(Input.Touches);
    }

    [Fact]
    public void A_tap_counts_where_it_was_made_however_fast_the_mouse_goes_on()
    {
        Log(TestScreen.Plate(screen.Panel("panel").Object, "plate"));
        Input.MoveMouse(App.ScreenSize / 2);
        Input.SetMouseButton(0, true);
        Input.SetMouseButton(0, false);
        // The move comes after the button was let go, so it must not spoil the click. Two frames
        // later the mouse is still reported where the tap was made.
        Input.MoveMouse(App.ScreenSize / 2 + new Vector2(300, 0));
        screen.Step(2);
        Assert.Equal("plate pressed, plate released, plate clicked", TouchLog.Read());
        Assert.Equal(App.ScreenSize / 2, Input.MousePosition);
    }

    [Fact]
    public void A_finger_that_leaves_within_a_frame_clicks_nothing_either()
    {
        Log(TestScreen.Plate(screen.Panel("panel").Object, "plate"));
        Log(TestScreen.Plate(screen.Panel("panel").Object, "other", x: 300));
        Input.BeginTouch(1, App.ScreenSize / 2);
        // Here the move comes before the end, all within one frame. It must not be skipped, or the
        // touch would count as a click on "plate".
        Input.MoveTouch(1, App.ScreenSize / 2 + new Vector2(300, 0));
        Input.EndTouch(1);
        screen.Step(3);
        Assert.Equal("plate pressed, plate released", TouchLog.Read());
    }

    [Fact]
    public void A_drag_begins_after_some_way_and_takes_the_place_of_the_click()
    {
        var row = TestScreen.Plate(screen.Panel("panel").Object, "row", width: 500);
        Log(row).TakesDrags = true;

        screen.Press(0, 0);
        screen.Move(6, 0);
        // The drag starts here and reports 14 - 6 = 8, the way since the last move and not since
        // the press. The first 6 units are not made up for.
        screen.Move(14, 0);
        screen.Move(14, 5);
        screen.Release();
        Assert.Equal("row pressed, row dragged 8 0, row dragged 0 5, row released", TouchLog.Read());

        screen.Press(0, 0);
        // Six units stay within the tolerance, so this is still a click.
        screen.Move(6, 0);
        screen.Release();
        Assert.Equal("row pressed, row released, row clicked", TouchLog.Read());
    }

    [Fact]
    public void A_handler_may_destroy_its_widget()
    {
        var plate = TestScreen.Plate(screen.Panel("panel").Object, "plate");
        var twin = Log(plate);
        twin.WhenClicked = () => plate.Object.Destroy();
        // Two logs sit on one object. The second must still hear of the click whose handler
        // destroys the plate, which is why "plate clicked" is expected twice.
        Log(plate);
        Log(TestScreen.Plate(screen.Panel("behind", depth: -1).Object, "behind"));

        screen.Click(0, 0);
        screen.Click(0, 0);
        Assert.Equal("plate pressed, plate pressed, plate released, plate released, plate clicked, plate clicked, " +
            "behind pressed, behind released, behind clicked", TouchLog.Read());
        Assert.Empty(screen.Complaints);
    }

    [Fact]
    public void The_collider_behind_the_panel_belongs_to_the_view()
    {
        var hud = screen.Panel("hud");
        var view = hud.Object.Add<BoxCollider>();
        (view.Center, view.Size) = (new(0, 0, 10), new(App.ScreenSize, 0));
        hud.Object.Add<TouchLog>();
        Log(TestScreen.Plate(hud.Object, "button"));

        screen.Click(0, 0);
        screen.Click(300, 0);
        Assert.Equal("button pressed, button released, button clicked, hud pressed, hud released, hud clicked", TouchLog.Read());

        Input.MoveMouse(App.ScreenSize / 2);
        screen.Step();
        // Over the button the pointer counts as over the interface; over the panel's own collider
        // it does not, although that one gets touches too.
        Assert.True(Pointer.IsOverInterface);
        Input.MoveMouse(App.ScreenSize / 2 + new Vector2(300, 0));
        screen.Step();
        Assert.False(Pointer.IsOverInterface);
    }
}
