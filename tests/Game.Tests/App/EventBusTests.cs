/*
 * Checks whom a broadcast reaches when listeners share one event number: by the form of their
 * arguments, when the set of listeners changes in mid-broadcast, and when windows listen only
 * while shown. Listeners write what they hear to one list, whose order is then compared. The
 * registrations are static and outlast a test, so a test must leave the number free, by removing
 * its listeners or by hiding its windows. Dispose checks this before it ends the host.
 */
namespace Vantor.Game.Tests;

public sealed class EventBusTests : IDisposable
{
    const int Event = -1;

    readonly TestHost host = new();
    readonly List<string> heard = [];

    public void Dispose()
    {
        Assert.False(BroadCastMessenger<int>.HaveKey(Event));        // each test removes what it registered
        host.Dispose();
    }

    [Fact]
    public void A_broadcast_reaches_only_listeners_of_exactly_its_form()
    {
        BroadCastMessenger.AddListener(Event, Plain);
        // A second registration of the same method has no effect: "plain" is heard once, and one
        // removal is enough later.
        BroadCastMessenger.AddListener(Event, Plain);
        BroadCastMessenger<int>.AddListener(Event, Number);
        BroadCastMessenger<int, int>.AddListener(Event, Numbers);

        BroadCastMessenger.Broadcast(Event);
        BroadCastMessenger<int>.Broadcast(Event, 3);
        // There is no listener with a float, so the 4 is dropped without an error and is not
        // converted for the int listener.
        BroadCastMessenger<float>.Broadcast(Event, 4);
        BroadCastMessenger<int, int>.Broadcast(Event, 5, 6);
        Assert.Equal(["plain", "3", "5 6"], heard);

        BroadCastMessenger.RemoveListener(Event, Plain);
        BroadCastMessenger<int>.RemoveListener(Event, Number);
        // Only the listener with two ints is left, yet the string form answers yes. Keys are
        // shared across the forms, so Dispose can ask through a single one.
        Assert.True(BroadCastMessenger<string>.HaveKey(Event));
        BroadCastMessenger<int, int>.RemoveListener(Event, Numbers);
    }

    [Fact]
    public void The_listener_after_one_that_removes_itself_misses_the_event()
    {
        BroadCastMessenger.AddListener(Event, Once);
        BroadCastMessenger.AddListener(Event, Plain);
        // Once leaves during this broadcast and Plain, next in line, is passed over. Only the
        // second broadcast reaches it, otherwise "plain" would stand there twice.
        BroadCastMessenger.Broadcast(Event);
        BroadCastMessenger.Broadcast(Event);
        Assert.Equal(["once", "plain"], heard);
        BroadCastMessenger.RemoveListener(Event, Plain);

        void Once()
        {
            heard.Add("once");
            BroadCastMessenger.RemoveListener(Event, Once);
        }
    }

    sealed class Window : Component
    {
        /// <summary>
        /// Static because Add makes the window itself and leaves no way to hand it the list of the
        /// running test.
        /// </summary>
        public static List<string> Heard { get; set; } = [];

        protected override void Enabled() => Listen(Event, Close);

        void Close()
        {
            Heard.Add(Object.Name);
            Object.Hide();
        }
    }

    [Fact]
    public void An_event_that_closes_windows_reaches_them_all_and_only_open_ones()
    {
        Window.Heard = heard;
        var windows = new[] { "a", "b", "c" }.Select(static name => new SceneObject(name)).ToList();
        foreach (var window in windows) window.Add<Window>();
        // Hiding in mid-broadcast skips nobody, unlike a direct removal: a, b and c are heard. The
        // second broadcast finds them closed, and the third finds only b, shown again.
        BroadCastMessenger.Broadcast(Event);
        BroadCastMessenger.Broadcast(Event);
        windows[1].Show();
        BroadCastMessenger.Broadcast(Event);
        Assert.Equal(["a", "b", "c", "b"], heard);
    }

    [Fact]
    public void A_listener_that_joins_during_an_event_hears_it()
    {
        BroadCastMessenger.AddListener(Event, Inviting);
        BroadCastMessenger.Broadcast(Event);
        Assert.Equal(["plain"], heard);
        BroadCastMessenger.RemoveListener(Event, Inviting);
        BroadCastMessenger.RemoveListener(Event, Plain);

        void Inviting() => BroadCastMessenger.AddListener(Event, Plain);
    }

    [Fact]
    public void Listeners_share_the_arrays_of_a_record_but_not_its_numbers()
    {
        BroadCastMessenger<ITEM_FACTOR>.AddListener(Event, Changing);
        BroadCastMessenger<ITEM_FACTOR>.AddListener(Event, Reading);
        // The record is passed by value, so the 9 in mIndex stays in Changing's copy, while the
        // array element is shared: hence "1 9".
        BroadCastMessenger<ITEM_FACTOR>.Broadcast(Event, new() { mIndex = 1, mSocketInfo = [1] });
        Assert.Equal(["1 9"], heard);
        BroadCastMessenger<ITEM_FACTOR>.RemoveListener(Event, Changing);
        BroadCastMessenger<ITEM_FACTOR>.RemoveListener(Event, Reading);

        static void Changing(ITEM_FACTOR item) => item.mIndex = item.mSocketInfo[0] = 9;
        void Reading(ITEM_FACTOR item) => heard.Add($"{item.mIndex} {item.mSocketInfo[0]}");
    }

    [Fact]
    public void Broadcasts_and_texts_cost_no_memory()
    {
        BroadCastMessenger.AddListener(Event, Nothing);
        VynStringTable.Set(7, "seven");
        for (var i = 0; i < 2; i++)                                  // the first round prepares the methods
        {
            // Counted per thread, so other threads cannot disturb the result.
            var before = GC.GetAllocatedBytesForCurrentThread();
            BroadCastMessenger.Broadcast(Event);
            _ = VynStringTable.Get(7);
            if (i == 1) Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
        }
        BroadCastMessenger.RemoveListener(Event, Nothing);

        static void Nothing() { }
    }

    void Plain() => heard.Add("plain");
    void Number(int a) => heard.Add($"{a}");
    void Numbers(int a, int b) => heard.Add($"{a} {b}");
}
