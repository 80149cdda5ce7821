namespace Vantor.Engine;

/// <summary>
/// A surface that physics queries meet. It counts while it is shown and enabled, and wherever it is moved it is found in
/// the same instant.
/// </summary>
public abstract class Collider : Component
{
    Collider? next;
    bool isOutdated;

    /// <summary>The box around it along the world's axes.</summary>
    public abstract Bounds WorldBounds { get; }

    /// <summary>The collider's place in the index of all colliders; -1 while it has none.</summary>
    internal int Place { get; set; } = -1;

    protected override void Created()
    {
        next = Object.Collider;
        Object.Collider = this;
    }

    protected override void Enabled() => Changed();

    protected override void Disabled() => Changed();

    /// <summary>To be called when the collider has another shape. A template's is none of the scene's business.</summary>
    protected void Changed()
    {
        if (isOutdated || Object.IsTemplate) return;
        isOutdated = true;
        Physics.Await(this);
    }

    /// <summary>Called when its object moved: only then does the index look at it again.</summary>
    internal void Moved()
    {
        if (IsRunning) Changed();
        next?.Moved();
    }

    /// <summary>Makes the collider's triangles anew, where it stands now.</summary>
    internal void Settle()
    {
        isOutdated = false;
        if (IsRunning) Shape();
    }

    /// <summary>Makes the triangles of a collider that belongs to a template and so never runs.</summary>
    internal void SettleTemplate() => Shape();

    private protected abstract void Shape();

    /// <summary>How far along a course its front is met, up to a limit; infinite when it is not.</summary>
    internal abstract float Meet(in Course course, float limit);

    /// <summary>Whether a ball on this course runs into the collider.</summary>
    internal abstract bool Stops(in Course course);

    /// <summary>Metres from a point to the nearest surface, up to a limit.</summary>
    internal abstract float DistanceTo(Vector3 point, float limit);
}
