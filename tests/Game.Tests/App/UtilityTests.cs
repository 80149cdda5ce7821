/*
 * Checks scene helpers and small value types: coroutines that report their end, attaching and
 * destroying, delayed showing, static batching, a curve and bit flags. Time passes only when a
 * test calls host.Step, so what must happen at once is asserted before a step and what may wait is
 * asserted after it.
 */
namespace Vantor.Game.Tests;

public sealed class UtilityTests : IDisposable
{
    /// <summary>
    /// Carries the coroutine, which is started on a component; it needs no behaviour of its own.
    /// </summary>
    sealed class Host : Component;

    readonly TestHost host = new();

    public void Dispose() => host.Dispose();

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_end_of_a_routine_is_told_once(bool fails)
    {
        var steps = 0;
        var ends = new List<Exception?>();
        new SceneObject("host").Add<Host>().StartThrowingCoroutine(Work(), ends.Add);
        // The routine needs three resumptions at most. The steps beyond them would reveal a second
        // call of ends.
        host.Step(5);

        Assert.Equal(2, steps);
        Assert.Equal(fails ? "third" : null, Assert.Single(ends)?.Message);

        IEnumerator<Wait> Work()
        {
            steps++;
            yield return Wait.Frame;
            steps++;
            yield return Wait.Frame;
            if (fails) throw new InvalidOperationException("third");
        }
    }

    [Fact]
    public void A_branch_leaves_its_parent_before_it_ends()
    {
        var parent = new SceneObject("parent");
        var child = new SceneObject("child");
        var below = new SceneObject("below");
        VynGlue.AttachChild(below, child);
        VynGlue.AttachChild(child, parent, new(1, 2, 3), Quaternion.Identity, new(2));
        // The child was moved after below had been attached to it, so the position has to come
        // down through two levels.
        Assert.Equal(new Vector3(1, 2, 3), below.Position);

        // Detaching takes effect at once, destruction of the branch with the next step. The call
        // on null must simply do nothing.
        child.SafeDestroy();
        ((SceneObject?)null).SafeDestroy();
        Assert.Empty(parent.Children);
        Assert.False(below.IsDestroyed);
        host.Step();
        Assert.True(below.IsDestroyed);
    }

    [Fact]
    public void A_delayed_object_appears_after_its_time_with_everything_below_it()
    {
        var subject = new SceneObject("subject");
        var below = new SceneObject("below");
        below.SetParent(subject);
        // Hidden by itself, not just through its parent, so showing the subject alone would leave
        // it inactive.
        below.Hide();
        subject.Add<Delay>().delayTime = 0.5f;
        host.Step(3);
        Assert.False(subject.IsActive);
        host.Step(15);
        Assert.True(subject.IsActive && below.IsActive);
    }

    [Fact]
    public void Things_that_never_move_are_drawn_as_one_after_the_first_frame()
    {
        var root = new SceneObject("root") { Position = new(5, 0, 0) };
        var combiner = root.Add<VynSBCombiner>();
        var cubes = new[] { Cube.New(), Cube.New(), Cube.New() };
        for (var i = 0; i < cubes.Length; i++)
        {
            cubes[i].Position = new(4 * i, 0, 0);
            cubes[i].IsStatic = i < 2;
            combiner.AddStaticObj(cubes[i]);
        }
        host.Step(2);

        Assert.Equal([false, false, true], cubes.Select(static cube => cube.Get<MeshRenderer>()!.IsEnabled));
        var batch = Assert.Single(root.Children).Get<MeshRenderer>()!;
        // The static cubes stand at x = 0 and 4 with half a unit to each side, which gives -0.5 to
        // 4.5. The root's own offset of 5 must not shift the batch.
        Assert.Equal(new(new(-0.5f), new(4.5f, 0.5f, 0.5f)), batch.WorldBounds);
        // A cube has 12 triangles of three indices, hence 36 for each of the two merged ones.
        Assert.Equal(2 * 36, batch.Mesh!.Shape.Triangles.Length);
    }

    [Fact]
    public void Curves_and_flags()
    {
        // Fits a * x * (x - beta): -0.1 * 5 * (5 - 10) = 2.5.
        Assert.Equal(2.5f, new VynQuadEqa { a = -0.1f, beta = 10 }.GetY(5));

        var flags = new VynBitFlags();
        flags.Set(5);
        flags.Unset(4);
        // Arguments are masks: 5 is binary 101, and taking away 100 leaves 001. IsSet wants every
        // bit of its mask, so 5 fails, 1 passes, and 0 passes because it asks for nothing.
        Assert.Equal((1, false, true, true), (flags.Val, flags.IsSet(5), flags.IsSet(1), flags.IsSet(0)));
    }
}
