/*
 * Runs whole frames through a TestScreen to see timers, routines, clicks, destruction and scene
 * changes work together. The popup notes what happens to it in Events, a plain list that can still
 * be read after the popup is destroyed. The other test checks that waiting for background work
 * hardly moves the game's clock.
 */
namespace Vantor.Engine.Tests;

public sealed class WholeFrameTests : IDisposable
{
    /// <summary>A popup that counts down, closes at a click and then goes on to the next scene.</summary>
    sealed class Countdown : Component
    {
        /// <summary>
        /// Nothing clears the field when the popup is destroyed; OrNull makes the getter give null
        /// from then on.
        /// </summary>
        public static Countdown? Instance { get => field.OrNull(); private set; }

        public readonly List<string> Events = [];

        protected override void Created() => Instance = this;

        protected override void FirstRun()
        {
            // The routine waits 0.05 s and the call 0.1 s, which is why "counted" comes before
            // "rang".
            CallAfter(0.1f, Ring);
            StartRoutine(Count());
        }

        IEnumerator<Wait> Count()
        {
            Events.Add("counting");
            yield return Wait.Seconds(0.05f);
            Events.Add("counted");
        }

        void Ring() => Events.Add("rang");

        public void Close()
        {
            // The sender is the clicked object, here the plate named OK, and not the popup whose
            // method runs.
            Events.Add($"closed by {Pointer.Sender?.Name}");
            Object.Destroy();
            Scenes.Load("NEXT");
        }
    }

    readonly TestScreen screen = new();

    public void Dispose() => screen.Dispose();

    [Fact]
    public void A_popup_counts_rings_closes_at_a_click_and_is_gone_in_the_next_scene()
    {
        // The scene has to be defined before the click, because Close loads it by name.
        Scenes.Define(SceneObject.NewTemplate("NEXT"));
        var popup = screen.Panel("Popup").Object.Add<Countdown>();
        var button = TestScreen.Plate(popup.Object, "OK").Object.Add<Button>();
        button.Clicked.Add(popup.Close);

        screen.Step(5);
        Assert.Equal(["counting", "counted", "rang"], popup.Events);

        screen.Click(0, 0);
        Assert.Equal("closed by OK", popup.Events[^1]);
        Assert.Equal("NEXT", Scenes.Current.Name);
        Assert.Null(Countdown.Instance);
        Assert.False(button.Exists() || popup.Exists());

        popup.Object.Show();                     // what still refers to it does no harm
        button.NormalColor = Color.Black;
        screen.Step();
        Assert.Empty(screen.Complaints);
    }

    [Fact]
    public void The_clock_stands_however_long_other_threads_work()
    {
        using var slow = new Pending<object>(async end =>
        {
            await Task.Delay(500, end);
            return new Pending<object>(async end =>              // which has more to do
            {
                await Task.Delay(500, end);
                return this;
            });
        });
        var began = Clock.Time;
        // The result of the first work is itself a Pending, so both delays of half a second must
        // pass before this returns, while the clock may advance by 0.1 s at most.
        screen.StepUntil(() => slow.Result is Pending<object> { IsDone: true });
        Assert.InRange(Clock.Time - began, 0, 0.1f);
    }
}
