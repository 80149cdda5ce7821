/*
 * Checks calls that a component asks for after a delay, once or repeatedly, by counting how often
 * they ran after a number of steps. Such calls run inside a step of the host and not where they
 * are asked for.
 */
namespace Vantor.Engine.Tests;

public sealed class TimedCallTests : IDisposable
{
    sealed class Caller : Component
    {
        public int Calls;
        public void Ring() => Calls++;
        public void RingAgainAtOnce()
        {
            Calls++;
            // Asks for itself again while it runs. Were that served in the same pass, the step
            // would never end.
            CallAfter(0, RingAgainAtOnce);
        }
    }

    readonly TestHost host = new();
    readonly Caller caller = new SceneObject("caller").Add<Caller>();

    public void Dispose() => host.Dispose();

    [Fact]
    public void A_call_without_delay_runs_in_the_next_pass()
    {
        caller.CallAfter(0, caller.RingAgainAtOnce);
        Assert.Equal(0, caller.Calls);
        host.Step();
        Assert.Equal(1, caller.Calls);
        host.Step();
        Assert.Equal(2, caller.Calls);
    }

    [Fact]
    public void Calls_go_on_while_the_object_is_hidden_until_they_are_cancelled()
    {
        caller.CallAfter(0.1f, caller.Ring, every: 0.1f);
        // Given by name and without a repeat, this one runs once. With the first run of the
        // repeating call that makes two.
        caller.CallAfter(0.1f, "Ring");
        caller.Object.Hide();
        host.Step(4);
        Assert.Equal(2, caller.Calls);
        Assert.True(caller.HasCall(caller.Ring));

        caller.CancelCalls(caller.Ring);
        Assert.False(caller.HasCall(caller.Ring));
        host.Step(10);
        Assert.Equal(2, caller.Calls);
    }

    [Fact]
    public void After_a_stall_a_repeating_call_runs_once()
    {
        caller.CallAfter(0.05f, caller.Ring, every: 0.05f);
        // The frame time is cut to 0.33 seconds, which would still hold six calls. One runs, and
        // the missed ones are not made up for in the next step.
        host.Step(1, seconds: 60);
        Assert.Equal(1, caller.Calls);
        Assert.Equal(0.33f, Clock.FrameTime, 0.001f);
        host.Step();
        Assert.Equal(1, caller.Calls);
    }
}
