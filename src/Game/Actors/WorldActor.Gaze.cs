namespace Vantor.Game;

/// <summary>Whoever fights looks at whom he fights, and whoever has time at who comes near.</summary>
public abstract partial class WorldActor
{
    /// <summary>Metres from the player beyond which nobody sees where somebody looks.</summary>
    const float SeenLooking = 22;

    Gaze? gaze;

    Gaze? Sight
    {
        get
        {
            if (Body.Motions is not { IsDestroyed: false } motions) return null;
            if (gaze is null)
            {
                Object.GetOrAdd<Recoil>();                               // bends the body before the head turns
                gaze = Object.Add<Gaze>();
            }
            gaze.Take(motions.Object);
            return gaze;
        }
    }

    /// <summary>The place at which others look who look at this actor.</summary>
    public Vector3 Eyes => Sight?.Eyes ?? Breast;

    /// <summary>The place that the actor looks at just now; null when he looks where his motion has him look.</summary>
    protected virtual Vector3? LooksAt => null;

    /// <summary>Turns the head. To be called in each frame, once everybody has his place.</summary>
    public void LookAround()
    {
        if (DistanceToPlayerSquared < SeenLooking * SeenLooking && LooksAt is { } place) Sight?.LookAt(place);
    }
}
