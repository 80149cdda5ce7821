namespace Vantor.Engine;

/// <summary>
/// Glides an object to a place in its parent and ends exactly there. The window of a panel on the object stands still
/// meanwhile: its content scrolls.
/// </summary>
public sealed class SpringMover : Component
{
    const float Near = 0.5f;              // units; the rest is no movement that anyone sees

    public Vector3 Target;

    /// <summary>How fast the object goes: the greater, the faster.</summary>
    public float Strength = 10;

    /// <summary>Called when the object arrives.</summary>
    public Action? Finished;

    /// <summary>Sends an object on its way. What moved it before is replaced.</summary>
    public static SpringMover Begin(SceneObject moved, Vector3 target, float strength, Action? finished = null)
    {
        moved.Get<ScrollView>()?.Stop();
        var mover = moved.GetOrAdd<SpringMover>();
        (mover.Target, mover.Strength, mover.Finished) = (target, strength, finished);
        mover.IsEnabled = true;
        return mover;
    }

    /// <summary>Puts an object at its goal at once, and stops whatever moved it.</summary>
    public static SpringMover ForceSet(SceneObject moved, Vector3 target)
    {
        moved.Get<ScrollView>()?.Stop();
        var mover = moved.GetOrAdd<SpringMover>();
        (mover.Target, mover.Finished, mover.IsEnabled) = (target, null, false);
        mover.MoveTo(target);
        return mover;
    }

    protected override void Animate()
    {
        var position = Geometry.Lerp(Object.LocalPosition, Target, 1 - MathF.Exp(-Strength * Clock.FrameTime));
        var hasArrived = Vector3.Distance(position, Target) < Near;
        MoveTo(hasArrived ? Target : position);
        if (!hasArrived) return;
        IsEnabled = false;
        Finished?.Invoke();
    }

    void MoveTo(Vector3 position)
    {
        if (Object.Get<Panel>() is { } panel) panel.MoveContentTo(position);
        else Object.LocalPosition = position;
        Object.Get<ScrollView>()?.UpdateScrollBars(false);
    }
}
