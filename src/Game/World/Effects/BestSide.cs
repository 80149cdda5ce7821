namespace Vantor.Game;

/// <summary>
/// Shows what looms over a fight from its best side. The object comes to lie where the foe of whoever calls stands; what hangs on it strikes there from the
/// left, and moves across the picture when the object looks ahead. When its course begins, it is turned around him, mirrored and sized so that the head
/// of what swims along stands whole in the picture, in profile, beside the caller. Each player sees his own best side.
/// </summary>
public sealed class BestSide : Apparition
{
    /// <summary>Seconds of its course at which the head is looked at.</summary>
    static readonly float[] moments = [0.4f, 0.8f, 1.2f];

    /// <summary>Its outline, in metres before the joint that bears it: nose, chin, horns, and the tips of its mane.</summary>
    static readonly Vector3[] outline = [new(0, 0.1f, 2), new(0, -1, 1.4f), new(0, 1.3f, -0.6f), new(0, 0.5f, -1.4f)];

    /// <summary>Before the joint, where eye and jaws are.</summary>
    static readonly Vector3 face = new(0, 0, 1);

    /// <summary>Degrees by which it may come out of the depth of the picture, and its sizes.</summary>
    static readonly float[] turns = [-20, -10, 0, 10, 20, 30, 40], sizes = [1.3f, 1.15f, 1, 0.9f, 0.8f, 0.7f, 0.6f];

    const float ArmsLength = 2.2f, FarthestFoe = 9, Reeling = 0.7f, Room = 1.2f, Nearer = 0.5f;     // metres; the last between the caller and where it leaves the ground

    /// <summary>Share of the picture that stays free around it.</summary>
    const float Margin = 0.04f;

    (Vector3 Position, Quaternion Rotation, float Size)? place;
    bool isMirrored;

    protected override void Enabled()
    {
        base.Enabled();
        place = null;                                    // the object may still be on its way to whoever calls
    }

    protected override void Move(float passed)
    {
        if (passed <= 0) return;
        place ??= Choose();
        (Object.Position, Object.Rotation, Object.LocalScale) = (place.Value.Position, place.Value.Rotation, new(place.Value.Size));
    }

    (Vector3 Position, Quaternion Rotation, float Size) Choose()
    {
        var caller = Object.Parent ?? Object;
        var foe = FoeOf(caller);
        if (Camera.Main is not { } camera || Object.GetBelow<SwimAlong>() is not { } body) return (foe, Object.Rotation, 1);
        var away = Geometry.Yaw(foe - camera.Object.Position);
        var best = (Worth: float.MinValue, IsMirrored: false, Turn: 0f, Size: 1f);
        Object.Position = foe;
        foreach (var mirrored in new[] { false, true })
        {
            Mirror(mirrored);
            foreach (var turn in turns)
                foreach (var size in sizes)
                {
                    (Object.Rotation, Object.LocalScale) = (Turned(mirrored, turn), new(size));
                    if (Worth(camera, caller.Position, body) + 1.2f * size is var worth && worth > best.Worth) best = (worth, mirrored, turn, size);
                }
        }
        Mirror(best.IsMirrored);
        return (foe, Turned(best.IsMirrored, best.Turn), best.Size);

        Quaternion Turned(bool mirrored, float turn) => Geometry.Rotation(0, away + (mirrored ? -turn : turn), 0);
    }

    static Vector3 FoeOf(SceneObject caller)
    {
        if (caller.GetAbove<WorldActor>() is { ActionInfo: var action } && InGameManager.Instance?.Find(action.mTargetObjectSort,
            action.mTargetObjectServerIndex, action.mTargetObjectUniqueNumber) is { } foe
            && Vector3.Distance(foe.Object.Position, caller.Position) < FarthestFoe)
            return foe.Object.Position + ((foe.Object.Position - caller.Position) with { Y = 0 }).Normalized() * Reeling;
        return caller.Position + caller.Forward * ArmsLength;
    }

    /// <summary>How good a picture of the head is. What is cut off costs most, then a face behind the caller, then a view of its back or its throat.</summary>
    static float Worth(Camera camera, Vector3 caller, SwimAlong body)
    {
        var (worth, chest) = (0f, camera.ToViewport(caller + Vector3.UnitY));
        var rises = (body.Object.ToWorld(body.HeadAfter(0).At) - caller) with { Y = 0 };
        worth -= 2 * MathF.Max(0, Room - rises.Length());
        foreach (var moment in moments)
        {
            var (at, turn) = body.HeadAfter(moment);
            foreach (var point in outline)
            {
                var seen = camera.ToViewport(Seen(point));
                var (x, y) = (MathF.Abs(seen.X - 0.5f) - 0.5f + Margin, MathF.Abs(seen.Y - 0.5f) - 0.5f + Margin);
                worth -= seen.Z <= camera.Near ? 5 : 6 * (MathF.Max(x, 0) + MathF.Max(y, 0));
            }
            var eyes = camera.ToViewport(Seen(face));
            var beside = MathF.Abs(eyes.X - chest.X) * camera.HeightAt(chest.Z) * 1.7f;                     // metres beside the caller
            if (Seen(face).Y < caller.Y + 2.4f) worth -= MathF.Max(0, 1 - beside);
            worth -= MathF.Max(0, chest.Z - Nearer - eyes.Z);
            var ahead = (Seen(face) - Seen(default)).Normalized();
            var toEye = (camera.Object.Position - Seen(face)).Normalized();
            worth -= 4 * MathF.Max(0, MathF.Abs(Vector3.Dot(ahead, toEye) - 0.25f) - 0.25f);

            Vector3 Seen(Vector3 point) => body.Object.ToWorld(at + turn.Rotate(point));
        }
        return worth / moments.Length;
    }

    void Mirror(bool isLeft)
    {
        if (isMirrored == isLeft) return;
        isMirrored = isLeft;
        foreach (var child in Object.Children) child.LocalPosition = child.LocalPosition with { X = -child.LocalPosition.X };
        foreach (var swimmer in Object.GetAllBelow<SwimAlong>()) swimmer.IsMirrored = isLeft;
    }
}
