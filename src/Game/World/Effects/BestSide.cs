namespace Vantor.Game;

/// <summary>
/// Shows the dragon of a great art from its best side. The object comes to lie where the foe of whoever calls stands; in the template, the
/// dragon strikes there from the left. When its course begins, the object tries how it could be turned around the foe, mirrored and sized,
/// and takes what makes the best picture: a head that is whole and great, in profile, beside the caller. Each player sees his own.
/// </summary>
public sealed class BestSide : Apparition
{
    /// <summary>Seconds of the course at which the head is looked at.</summary>
    static readonly float[] moments = [0.4f, 0.8f, 1.2f];

    /// <summary>Its nose, chin and horns, and the tips of its mane, in metres from the joint that bears it.</summary>
    static readonly Vector3[] outline = [new(0, 0.1f, 2), new(0, -1, 1.4f), new(0, 1.3f, -0.6f), new(0, 0.5f, -1.4f)];

    /// <summary>Where its eyes and its jaws are.</summary>
    static readonly Vector3 face = new(0, 0, 1);

    /// <summary>How many degrees out of the depth of the picture it may come, and how great it may be.</summary>
    static readonly float[] turns = [-40, -30, -20, -10, 0, 10, 20, 30, 40], sizes = [1.3f, 1.15f, 1, 0.9f, 0.8f, 0.7f, 0.6f];

    /// <summary>
    /// What a picture loses by a head that is cut off, hidden by the caller who leaps, or not seen from its side; and what
    /// greatness gives.
    /// </summary>
    const float CutOff = 6, Hidden = 2, Turned = 4, Greatness = 1.2f;

    /// <summary>Metres to a foe who is not known, to the farthest one that it comes to, and by which a blow drives him back.</summary>
    const float ArmsLength = 2.2f, Farthest = 9, Reeling = 0.7f;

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
        if (Camera.Main is not { } camera || Object.GetBelow<SwimAlong>() is not { } dragon) return (foe, Object.Rotation, 1);
        var away = Geometry.Yaw(foe - camera.Object.Position);
        var best = (Worth: float.MinValue, IsMirrored: false, Turn: Quaternion.Identity, Size: 1f);
        Object.Position = foe;
        foreach (var mirrored in new[] { false, true })
        {
            Mirror(mirrored);
            foreach (var turn in turns)
                foreach (var size in sizes)
                {
                    Object.Rotation = Geometry.Rotation(0, away + (mirrored ? -turn : turn), 0);
                    Object.LocalScale = new(size);
                    var worth = Greatness * size + WorthOf(dragon, camera, caller.Position);
                    if (worth > best.Worth) best = (worth, mirrored, Object.Rotation, size);
                }
        }
        Mirror(best.IsMirrored);
        return (foe, best.Turn, best.Size);
    }

    static Vector3 FoeOf(SceneObject caller)
    {
        if (caller.GetAbove<WorldActor>()?.ActionInfo is { } action && InGameManager.Instance?.Find(action.mTargetObjectSort,
            action.mTargetObjectServerIndex, action.mTargetObjectUniqueNumber) is { } foe)
        {
            var way = (foe.Object.Position - caller.Position) with { Y = 0 };
            if (way.Length() < Farthest) return foe.Object.Position + way.Normalized() * Reeling;
        }
        return caller.Position + caller.Forward * ArmsLength;
    }

    /// <summary>How good a picture the head makes while it looms; 0 is without a fault.</summary>
    static float WorthOf(SwimAlong dragon, Camera camera, Vector3 caller)
    {
        const float margin = 0.09f, room = 1.2f, aboveHim = 3.2f, nearer = 0.5f;       // a share of the picture, as a caller who lunges takes the view along; metres
        const float profile = 0.85f;                                                   // how much its cheek is turned to the eye
        var (worth, chest) = (0f, camera.ToViewport(caller + Vector3.UnitY));
        var outOfGround = (dragon.Object.ToWorld(dragon.HeadAfter(0).At) - caller) with { Y = 0 };
        worth -= 2 * MathF.Max(0, room - outOfGround.Length());
        foreach (var moment in moments)
        {
            var (joint, turn) = dragon.HeadAfter(moment);
            foreach (var point in outline)
            {
                var seen = camera.ToViewport(Place(point));
                worth -= CutOff * (seen.Z <= camera.Near ? 1 : Outside(seen.X) + Outside(seen.Y));
            }
            var (eyes, seenEyes) = (Place(face), camera.ToViewport(Place(face)));
            var beside = MathF.Abs(seenEyes.X - chest.X) * camera.HeightAt(chest.Z) * App.ScreenSize.X / App.ScreenSize.Y;
            if (eyes.Y < caller.Y + aboveHim) worth -= Hidden * MathF.Max(0, 1 - beside);
            worth -= MathF.Max(0, chest.Z - nearer - seenEyes.Z);
            var toEye = (camera.Object.Position - eyes).Normalized();
            var (side, front) = (MathF.Abs(Vector3.Dot(Way(Vector3.UnitX), toEye)), Vector3.Dot(Way(Vector3.UnitZ), toEye));
            worth -= Turned * (MathF.Max(0, profile - side) + MathF.Max(0, -front));

            Vector3 Way(Vector3 direction) => (Place(direction) - Place(default)).Normalized();

            Vector3 Place(Vector3 point) => dragon.Object.ToWorld(joint + turn.Rotate(point));
        }
        return worth / moments.Length;

        static float Outside(float seen) => MathF.Max(0, MathF.Abs(seen - 0.5f) - 0.5f + margin);
    }

    void Mirror(bool isLeft)
    {
        if (isMirrored == isLeft) return;
        isMirrored = isLeft;
        foreach (var child in Object.Children) child.LocalPosition = child.LocalPosition with { X = -child.LocalPosition.X };
        foreach (var swimmer in Object.GetAllBelow<SwimAlong>()) swimmer.IsMirrored = isLeft;
    }
}
