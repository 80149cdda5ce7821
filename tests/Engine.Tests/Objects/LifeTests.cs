/*
 * Pins down when components get their callbacks, from creation through the frames to destruction
 * and a change of scene. Tests put Diary components on objects, run frames with host.Step and
 * compare the text of Diary.Read. As Read empties the shared list, a comparison covers only what
 * happened since the last one, and some calls to Read serve only to drop earlier lines.
 */
namespace Vantor.Engine.Tests;

public sealed class LifeTests : IDisposable
{
    readonly TestHost host = new();

    /// <summary>
    /// The test class is built anew for each test but the list is static, so lines of an earlier
    /// test would otherwise remain.
    /// </summary>
    public LifeTests() => Diary.Lines.Clear();

    public void Dispose() => host.Dispose();

    [Fact]
    public void A_component_is_finished_when_the_add_call_returns_and_steps_from_the_next_frame_on()
    {
        var thing = new SceneObject("a");
        // The step of "a" makes "b" in the middle of a frame. It is created and enabled at once,
        // which puts its lines before a's late step, but its first run waits for the next frame.
        thing.Add<Diary>().WhenStepped = () => new SceneObject("b").Add<Diary>();
        Assert.Equal("a created, a enabled", Diary.Read());

        host.Step();
        Assert.Equal("a first run, a step, b created, b enabled, a late step", Diary.Read());

        thing.Get<Diary>()!.WhenStepped = null;
        host.Step();
        // First runs come before the steps, and late steps begin only when all steps are over.
        Assert.Equal("b first run, a step, b step, a late step, b late step", Diary.Read());
    }

    [Fact]
    public void Showing_a_branch_for_the_first_time_creates_all_of_it_before_it_enables_any()
    {
        var root = new SceneObject("root");
        // Hidden before anything is added, so the components get no callback until the branch is
        // shown.
        root.Hide();
        root.Add<Diary>();
        var child = new SceneObject("child");
        child.SetParent(root);
        child.Add<Diary>();
        Assert.Equal("", Diary.Read());

        root.Show();
        Assert.Equal("root created, child created, root enabled, child enabled", Diary.Read());

        // Showing what is already shown does nothing, so only the child's line appears.
        root.Show();
        child.Hide();
        Assert.Equal("child disabled", Diary.Read());

        root.Hide();
        // The child was hidden by its own call, so showing the root does not enable it again.
        // Nothing is created a second time either.
        root.Show();
        Assert.Equal("root disabled, root enabled", Diary.Read());
        Assert.False(child.IsActive);
    }

    [Fact]
    public void Steps_run_oldest_first_whatever_was_shown_last()
    {
        foreach (var name in new[] { "a", "b", "c" }) new SceneObject(name).Add<Diary>();
        host.Step();
        var a = Scenes.Find("a")!;
        // Hiding and showing makes "a" the last one enabled, but the order of steps goes by age
        // and it must still come first.
        a.Hide();
        host.Step();
        a.Show();
        Diary.Read();

        host.Step();
        Assert.StartsWith("a step, b step, c step", Diary.Read());
    }

    [Fact]
    public void A_destroyed_branch_works_until_the_frame_ends_and_is_missing_afterwards()
    {
        var parent = new SceneObject("parent");
        var child = new SceneObject("child");
        child.SetParent(parent);
        var diary = child.Add<Diary>();
        host.Step();
        Diary.Read();

        // Destroy only marks the branch; it is taken down at the end of the next step.
        parent.Destroy();
        Assert.True(child.Exists() && child.IsActiveInTree);
        host.Step();

        Assert.EndsWith("child disabled, child destroyed", Diary.Read());
        Assert.False(parent.Exists() || child.Exists() || diary.Exists());
        // The variable still holds the instance. OrNull turns a destroyed one into a real null.
        Assert.Null(diary.OrNull());

        // Calls on destroyed objects must neither throw nor cause a callback, and a routine is
        // refused with null.
        child.Show();
        child.LocalPosition = Vector3.One;
        child.SetParent(null);
        diary.IsEnabled = true;
        diary.CallAfter(0, () => Diary.Lines.Add("called"));
        Assert.Null(diary.StartRoutine(Never()));
        host.Step();
        Assert.Equal("", Diary.Read());

        // The body of an iterator runs only once it is advanced, so a missing "ran" shows that the
        // routine was never begun.
        static IEnumerator<Wait> Never() { Diary.Lines.Add("ran"); yield break; }
    }

    [Fact]
    public void An_object_that_is_detached_to_be_destroyed_does_not_wake_up()
    {
        var popup = new SceneObject("popup");
        popup.Hide();
        var row = new SceneObject("row");
        row.SetParent(popup);
        row.Add<Diary>();

        row.Destroy();
        // Leaving the hidden popup would make the row active and create its Diary. The Destroy
        // before it must prevent that.
        row.SetParent(null);
        host.Step();

        Assert.Equal("", Diary.Read());
        Assert.False(row.Exists());
    }

    [Fact]
    public void Callbacks_may_hide_and_destroy_what_is_being_shown()
    {
        var root = new SceneObject("root");
        root.Hide();
        // Hides the root while Show is still at work on the branch. The child is already created,
        // as creation comes first for all, but must not be enabled any more.
        root.Add<Diary>().WhenEnabled = () => root.Hide();
        var child = new SceneObject("child");
        child.SetParent(root);
        child.Add<Diary>();

        root.Show();
        Assert.Equal("root created, child created, root enabled, root disabled", Diary.Read());
        Assert.False(root.IsActive);
    }

    [Fact]
    public void A_failing_callback_is_logged_once_and_stops_nothing_else()
    {
        new SceneObject("bad").Add<Diary>().WhenStepped = () => throw new InvalidOperationException("broken");
        new SceneObject("good").Add<Diary>();

        // The callback throws in all five frames but is logged once, and the younger "good" still
        // gets its five steps.
        host.Step(5);

        Assert.Equal(5, Diary.Lines.Count(line => line == "good step"));
        Assert.Contains("broken", Assert.Single(host.Complaints));
    }

    [Fact]
    public void A_scene_change_waits_for_the_frame_and_runs_the_new_scene_first()
    {
        var next = SceneObject.NewTemplate("NEXT");
        next.Add<Diary>();
        Scenes.Define(next);
        var kept = new SceneObject("kept");
        kept.KeepAcrossScenes();
        // The load is asked for during a step, yet the old scene finishes its late steps first.
        // "kept" is neither disabled nor destroyed by the change.
        kept.Add<Diary>().WhenStepped = () => Scenes.Load("NEXT");
        new SceneObject("old").Add<Diary>();

        host.Step();
        Assert.Equal("kept created, kept enabled, old created, old enabled, kept first run, old first run, " +
            "kept step, old step, kept late step, old late step, old disabled, old destroyed, NEXT created, NEXT enabled", Diary.Read());
        Assert.Equal("NEXT", Scenes.Current.Name);

        // Otherwise the scene would be loaded again in the next frame.
        kept.Get<Diary>()!.WhenStepped = null;
        host.Step();
        Assert.StartsWith("NEXT first run, kept step, NEXT step", Diary.Read());
    }

    [Fact]
    public void A_background_load_waits_until_it_may_open()
    {
        Scenes.Define(SceneObject.NewTemplate("NEXT"));
        var load = Scenes.LoadInBackground("NEXT");
        // However many frames pass, the load stops at Ready until IsActivationAllowed is set; the
        // step after that opens the scene.
        host.Step(3);
        Assert.Equal(SceneLoad.Ready, load.Progress);
        Assert.False(load.IsDone);

        load.IsActivationAllowed = true;
        host.Step();
        Assert.True(load.IsDone);
        Assert.Equal("NEXT", Scenes.Current.Name);
    }
}
