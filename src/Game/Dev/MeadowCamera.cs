namespace Vantor.Game;

/// <summary>Circles slowly around a place. The right mouse button turns it, the wheel brings it nearer.</summary>
public sealed class MeadowCamera : Component
{
    const float DegreesPerUnit = 6, Softness = 5;

    /// <summary>What it looks at.</summary>
    public SceneObject? Middle;

    /// <summary>Where it begins: degrees around the middle, degrees downwards, metres away.</summary>
    public float Yaw, Pitch = 8, Distance = 25;

    /// <summary>Degrees per second that it goes on by itself.</summary>
    public float Drift = 0.8f;

    float yaw, pitch, distance;

    protected override void FirstRun() => (yaw, pitch, distance) = (Yaw, Pitch, Distance);

    protected override void LateStep()
    {
        if (Middle is null) return;
        if (Input.IsMouseDown(1))
        {
            Yaw += Input.Axis("Horizontal") * DegreesPerUnit;
            Pitch = Math.Clamp(Pitch - Input.Axis("Vertical") * DegreesPerUnit, -4, 70);
        }
        else Yaw += Drift * Clock.FrameTime;
        Distance = Math.Clamp(Distance * MathF.Pow(0.9f, Input.Axis("Mouse ScrollWheel")), 4, 60);

        var share = 1 - MathF.Exp(-Softness * Clock.FrameTime);
        yaw += (Yaw - yaw) * share;
        pitch += (Pitch - pitch) * share;
        distance += (Distance - distance) * share;

        var rotation = Geometry.Rotation(pitch, yaw, 0);
        var place = Middle.Position - rotation.Rotate(Vector3.UnitZ) * distance;
        if (MeadowWalker.FindGround(place, out var ground)) place.Y = Math.Max(place.Y, ground.Y + 0.7f);
        Object.LocalPosition = place;
        Object.LocalRotation = rotation;
    }
}
