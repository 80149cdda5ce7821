namespace Vantor.Engine;

/// <summary>Shows what hangs on the object by a course of its own, anew each time it is switched on.</summary>
public abstract class Apparition : Component
{
    /// <summary>Seconds after the object is shown until the course begins.</summary>
    public float Delay;

    double begin;

    protected override void Enabled()
    {
        begin = Clock.Time;
        Animate();
    }

    protected override void Animate() => Move((float)(Clock.Time - begin) - Delay);

    /// <param name="passed">Seconds of the course; below 0 it has not begun.</param>
    protected abstract void Move(float passed);
}
