/*
 * Checks when routines go on, how they are stopped and that they are released. Most tests run
 * Talk, which writes to the diary the number of each wait and the frame it was reached in, so one
 * string shows order and timing together. A fresh host starts the clock at frame 0, and each step
 * adds one.
 */
namespace Vantor.Engine.Tests;

public sealed class RoutineTests : IDisposable
{
    sealed class Actor : Component;

    readonly TestHost host = new();
    readonly List<string> diary = [];
    readonly SceneObject thing = new("thing");
    readonly Actor actor;

    public RoutineTests() => actor = thing.Add<Actor>();

    public void Dispose() => host.Dispose();

    IEnumerator<Wait> Talk(params Wait[] waits)
    {
        try
        {
            for (var i = 0; i < waits.Length; i++)
            {
                // Written before the wait is handed over, so an entry shows when the wait began,
                // not when it ended.
                diary.Add($"{i}@{Clock.Frame}");
                yield return waits[i];
            }
            diary.Add($"end@{Clock.Frame}");
        }
        finally { diary.Add("released"); }
    }

    string Read() => string.Join(" ", diary);

    [Fact]
    public void A_routine_runs_at_once_to_its_first_wait_and_then_by_what_it_waits_for()
    {
        host.Step();
        var isOpen = false;
        // A wait of zero seconds still costs a frame, 2 to 3, while a condition that is true
        // already costs none: 3 and 4 both come in frame 6.
        actor.StartRoutine(Talk(Wait.Frame, Wait.Seconds(0), Wait.Seconds(0.1f), Wait.Until(() => true), Wait.Until(() => isOpen)));
        Assert.Equal("0@1", Read());

        host.Step(6);
        Assert.Equal("0@1 1@2 2@3 3@6 4@6", Read());

        isOpen = true;
        host.Step();
        Assert.EndsWith("end@8 released", Read());
    }

    [Fact]
    public void Another_routine_runs_as_a_part_of_the_first()
    {
        // The inner routine starts in the same frame as the outer one. When it ends in frame 1,
        // the outer one goes on in that frame, without losing another.
        actor.StartRoutine(Talk(Wait.For(Talk(Wait.Frame)), Wait.Frame));
        host.Step(2);
        Assert.Equal("0@0 0@0 end@1 released 1@1 end@2 released", Read());
    }

    [Fact]
    public void The_end_of_the_frame_comes_after_all_steps()
    {
        thing.Add<Diary>().Title = "";
        host.Step();
        // Drops what the first step wrote, so that only one whole frame is compared.
        Diary.Lines.Clear();
        actor.StartRoutine(Note());
        host.Step();
        Assert.Equal("thing step, thing late step, end of frame", Diary.Read());

        static IEnumerator<Wait> Note()
        {
            yield return Wait.EndOfFrame;
            Diary.Lines.Add("end of frame");
        }
    }

    [Fact]
    public void One_that_stops_itself_finishes_its_step_and_is_released()
    {
        actor.StartRoutine(StopSelf());
        host.Step(3);
        Assert.Equal("started stopped released", Read());

        IEnumerator<Wait> StopSelf()
        {
            try
            {
                diary.Add("started");
                yield return Wait.Frame;
                // The routine is running while it is stopped, so the rest of its step still
                // happens. It is released at the next wait, and "resumed" is never written.
                actor.StopRoutines();
                diary.Add("stopped");
                yield return Wait.Frame;
                diary.Add("resumed");
            }
            finally { diary.Add("released"); }
        }
    }

    [Fact]
    public void Hiding_the_object_ends_its_routines_and_disabling_the_component_does_not()
    {
        actor.StartRoutine(Talk(Wait.Frame, Wait.Frame));
        actor.IsEnabled = false;
        host.Step();
        Assert.Equal("0@0 1@1", Read());

        // The release happens within Hide, without a step. Showing the object again does not bring
        // the routine back.
        thing.Hide();
        Assert.Equal("0@0 1@1 released", Read());
        thing.Show();
        host.Step(2);
        Assert.Equal("0@0 1@1 released", Read());

        thing.Hide();
        // A hidden object starts nothing: the result is null, one complaint is made, and the diary
        // gets no entry.
        Assert.Null(actor.StartRoutine(Talk(Wait.Frame)));
        Assert.Contains("hidden", Assert.Single(host.Complaints));
    }

    [Fact]
    public void Routines_are_stopped_by_the_name_of_their_method()
    {
        actor.StartRoutine(Talk(Wait.Frame));
        actor.StartRoutine(Talk(Wait.Frame));
        // A name that fits no routine changes nothing, while the next call stops both that run
        // Talk.
        actor.StopRoutine("Nobody");
        actor.StopRoutine(nameof(Talk));
        host.Step();
        Assert.Equal("0@0 0@0 released released", Read());
    }

    [Fact]
    public void A_failure_ends_only_its_own_routine()
    {
        // Started before the other one, which must still get its turn after the exception.
        actor.StartRoutine(Fail());
        actor.StartRoutine(Talk(Wait.Frame));
        host.Step();
        Assert.EndsWith("end@1 released", Read());
        Assert.Contains("broken", Assert.Single(host.Complaints));

        static IEnumerator<Wait> Fail()
        {
            yield return Wait.Frame;
            throw new InvalidOperationException("broken");
        }
    }
}
