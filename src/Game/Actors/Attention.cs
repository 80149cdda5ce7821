namespace Vantor.Game;

/// <summary>
/// Whoever lives in a town looks at the player who comes by, greets him with a nod, then looks again at what he does. The turn of his head
/// goes on top of his motion. The player's own character turns to the picture when one is taken from near, and looks past the camera.
/// </summary>
public sealed class Attention : Component
{
    const float Farthest = 9, Widest = 100;                              // metres; degrees aside at which he gives up
    const float FarthestTurn = 72;                                       // of the head against the body, in degrees
    const float Quickness = 5;                                           // how soon the head arrives: a third of the way is left after so many parts of a second
    const float Looks = 6.5f, Turns = 9;                                 // seconds of each turn in which he looks, and of the whole turn
    const float Greets = 0.6f, Nods = 1.1f;                              // seconds until he nods, once he has begun to look, and that it takes
    const float Bow = 34;                                                // degrees of a nod, which neck and chest share
    const float EyeLevel = 1.5f;
    const float Portrait = 4;                                            // metres from which a camera takes one
    const float PastCamera = 24;                                         // degrees by which he looks past it: a face has its form from half aside

    /// <summary>Which part of the way each bone turns, on top of those below it.</summary>
    static readonly (string Bone, float Share)[] neck = [("Chest", 0.18f), ("Neck", 0.32f), ("Head", 0.50f)];

    /// <summary>The player whose own body this is.</summary>
    public PlayerActor? Sitter;

    readonly Bend[] bends = new Bend[neck.Length];
    SceneObject? head;
    float yaw, pitch, time;                                              // degrees that the head is turned at present, and seconds
    float looked;                                                        // seconds of this meeting: one nods once

    protected override void Enabled()
    {
        for (var i = 0; i < neck.Length; i++) bends[i].Bone = Object.Find(neck[i].Bone);
        head = bends[^1].Bone;
        time = MathF.Abs(Object.Position.X * 7 + Object.Position.Z * 3) % Turns;                       // not all at once
    }

    /// <summary>After the clips have posed the body, before it is drawn.</summary>
    protected override void LateStep()
    {
        foreach (ref var bend in bends.AsSpan()) bend.Straighten();
        if (!head.Exists()) return;
        var (wantedYaw, wantedPitch) = Wanted();
        var share = 1 - MathF.Exp(-Quickness * Clock.FrameTime);
        yaw += (wantedYaw - yaw) * share;
        pitch += (wantedPitch - pitch) * share;
        if (MathF.Abs(yaw) + MathF.Abs(pitch) < 0.5f) return;

        var right = Object.Rotation.Rotate(Vector3.UnitX);
        for (var i = 0; i < neck.Length; i++)
            bends[i].Apply(Vector3.Zero, Quaternion.CreateFromAxisAngle(Vector3.UnitY, yaw * neck[i].Share * MathF.PI / 180)
                * Quaternion.CreateFromAxisAngle(right, pitch * neck[i].Share * MathF.PI / 180));
    }

    /// <summary>Degrees from where the motion has him look to whom he looks at.</summary>
    (float Yaw, float Pitch) Wanted()
    {
        if (Sitter is not null)
            return Sitter.IsAtEase && Camera.Main is { } camera && Vector3.Distance(camera.Object.Position, head!.Position) < Portrait
                ? Towards(camera.Object.Position - head.Position, PastCamera) : default;
        if (InGameManager.Instance?.Players[0] is not { mValidState: true } player) return default;
        var way = player.Object.Position + Vector3.UnitY * EyeLevel - head!.Position;
        if (way.LengthSquared() > Farthest * Farthest)
        {
            time = MathF.Min(time, Turns - 0.3f * Looks);                // whoever comes anew is looked at soon
            looked = 0;
            return default;
        }
        time = (time + Clock.FrameTime) % Turns;
        if (time > Looks || MathF.Abs(Aside(Object.Forward, way)) > Widest) return default;
        looked += Clock.FrameTime;
        var nod = Bow * MathF.Sin(Math.Clamp((looked - Greets) / Nods, 0, 1) * MathF.PI);
        var (aside, down) = Towards(way);
        return (aside, down + nod);
    }

    /// <param name="past">Degrees that he spares himself of the turn.</param>
    (float Yaw, float Pitch) Towards(Vector3 way, float past = 0)
    {
        var (looks, body) = (head!.Forward, Object.Forward);
        var aside = Aside(body, way);
        aside -= Math.Clamp(aside, -past, past);
        return MathF.Abs(aside) > Widest ? default : (Math.Clamp(aside, -FarthestTurn, FarthestTurn) - Aside(body, looks), Down(way) - Down(looks));
    }

    /// <summary>Degrees from one way to another, over the ground.</summary>
    static float Aside(Vector3 from, Vector3 to) =>
        MathF.IEEERemainder((MathF.Atan2(to.X, to.Z) - MathF.Atan2(from.X, from.Z)) * 180 / MathF.PI, 360);

    static float Down(Vector3 way) => -MathF.Atan2(way.Y, new Vector2(way.X, way.Z).Length()) * 180 / MathF.PI;

    protected override void Disabled()
    {
        foreach (ref var bend in bends.AsSpan()) bend.Straighten();
        (yaw, pitch) = (0, 0);
    }
}
