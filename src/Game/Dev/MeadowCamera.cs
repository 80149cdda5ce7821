namespace Vantor.Game;

/// <summary>Sways slowly around a place. The right mouse button turns it, the wheel brings it nearer.</summary>
public sealed class MeadowCamera : Component
{
    const float DegreesPerUnit = 6, Softness = 5;

    /// <summary>The object that the camera looks at.</summary>
    public SceneObject? Middle;

    /// <summary>Where the camera begins: degrees around the middle, degrees downwards, metres away.</summary>
    public float Yaw, Pitch = 8, Distance = 25;

    /// <summary>Degrees that the camera swings aside by itself, and the seconds until it is back.</summary>
    public float Sway = 16, SwayTime = 80;

    float yaw, pitch, distance, time;

    protected override void FirstRun() => (yaw, pitch, distance) = (Yaw, Pitch, Distance);

    protected override void LateStep()
    {
        if (Middle is null) return;
        if (Input.IsMouseDown(1))
        {
            Yaw += Input.Axis("Horizontal") * DegreesPerUnit;
            Pitch = Math.Clamp(Pitch - Input.Axis("Vertical") * DegreesPerUnit, -4, 70);
        }
        else time += Clock.FrameTime;
        Distance = Math.Clamp(Distance * MathF.Pow(0.9f, Input.Axis("Mouse ScrollWheel")), 4, 60);

        var share = 1 - MathF.Exp(-Softness * Clock.FrameTime);
        yaw += (Yaw + Sway * (0.5f - 0.5f * MathF.Cos(time * MathF.Tau / SwayTime)) - yaw) * share;
        pitch += (Pitch - pitch) * share;
        distance += (Distance - distance) * share;

        var rotation = Geometry.Rotation(pitch, yaw, 0);
        var place = Middle.Position - rotation.Rotate(Vector3.UnitZ) * distance;
        if (MeadowWalker.FindGround(place, out var ground)) place.Y = Math.Max(place.Y, ground.Y + 0.7f);
        Object.LocalPosition = place;
        Object.LocalRotation = rotation;
    }
}
