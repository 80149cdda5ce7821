namespace Vantor.Game;

/// <summary>The object leans as the ground around it does, so that a broad picture which lies there does not end where a slope cuts it off.</summary>
public sealed class LeansWithGround : Apparition
{
    /// <summary>Metres from the middle at which the ground is felt.</summary>
    public float Reach = 4;

    /// <summary>Of its reach, how much higher or lower the ground may be: beyond that it is a wall or an abyss.</summary>
    const float Steepest = 0.4f;

    Quaternion? slope;

    protected override void Enabled()
    {
        base.Enabled();
        slope = null;                                    // the object may still be on its way to whoever calls
    }

    protected override void Move(float passed)
    {
        if (passed <= 0 || slope is null) slope = SlopeAround(Object.Position);
        Object.Rotation = slope.Value;
    }

    Quaternion SlopeAround(Vector3 middle)
    {
        var up = new Vector3(Rise(-Vector3.UnitX) - Rise(Vector3.UnitX), 2 * Reach, Rise(-Vector3.UnitZ) - Rise(Vector3.UnitZ)).Normalized();
        var axis = Vector3.Cross(Vector3.UnitY, up);
        return axis == Vector3.Zero ? Quaternion.Identity : Quaternion.CreateFromAxisAngle(axis.Normalized(), MathF.Asin(Math.Min(axis.Length(), 1)));

        float Rise(Vector3 way)
        {
            var above = middle + Reach * (way + Vector3.UnitY);
            return Physics.CastRay(new(above, -Vector3.UnitY), out var ground, 2 * Reach, S15_GAME_DEF.LM_CHECK_Y_COORD)
                ? Math.Clamp(ground.Point.Y - middle.Y, -Steepest * Reach, Steepest * Reach) : 0;
        }
    }
}
