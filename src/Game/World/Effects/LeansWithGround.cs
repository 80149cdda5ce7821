namespace Vantor.Game;

/// <summary>Leans the object as the ground around it does, so that a broad picture which lies there does not end where a slope cuts it off.</summary>
public sealed class LeansWithGround : Apparition
{
    /// <summary>Metres from the middle at which the ground is felt.</summary>
    public float Reach = 4;

    /// <summary>How much higher or lower the ground may be, as a share of the reach.</summary>
    const float Steepest = 0.4f;

    Quaternion? slope;

    protected override void Enabled()
    {
        base.Enabled();
        slope = null;                                    // the object may still be on its way to whoever calls
    }

    protected override void Move(float passed)
    {
        if (passed <= 0 || slope is null) slope = Lean.Turn(Lean.OnGround(Object.Position, Reach, Steepest * Reach));
        Object.Rotation = slope.Value;
    }
}
