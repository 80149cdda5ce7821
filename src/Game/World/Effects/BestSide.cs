namespace Vantor.Game;

/// <summary>
/// Shows the dragon of a great art from its best side. The object comes to lie where the foe of whoever calls stands; in the template, the
/// dragon strikes there from the left. When its course begins, the object tries how it could be turned around the foe, mirrored, sized and
/// moved away from the eye, and takes what makes the best picture: a head that is whole and great, in profile, beside the caller. Each
/// player sees his own.
/// </summary>
public sealed class BestSide : Apparition
{
    /// <summary>Seconds of the course at which the head is looked at.</summary>
    static readonly float[] moments = [0.4f, 0.8f, 1.2f];

    /// <summary>Outline of the dragon's head: its nose, chin and horns, and the tips of its mane, in metres from the joint that bears it.</summary>
    static readonly Vector3[] outline = [new(0, 0.1f, 2), new(0, -1, 1.4f), new(0, 1.3f, -0.6f), new(0, 0.5f, -1.4f)];

    /// <summary>The place of the dragon's eyes and jaws, in metres from the same joint.</summary>
    static readonly Vector3 face = new(0, 0, 1);

    /// <summary>Degrees by which the dragon may come out of the depth of the picture, and how great it may be.</summary>
    static readonly float[] turns = [-40, -25, -10, 0, 10, 25, 40], sizes = [1.3f, 1.15f, 1, 0.9f, 0.8f, 0.7f, 0.6f];

    /// <summary>
    /// Places where the dragon may strike, in metres beside and behind the foe as the player sees him: where he stands near to the eye, it has no
    /// room.
    /// </summary>
    static readonly Vector3[] ways =
        [default, new(0, 0, 1.5f), new(0, 0, 3), new(0, 0, 4.5f), new(-2, 0, 3), new(2, 0, 3), new(-2, 0, 4.5f), new(2, 0, 4.5f)];

    /// <summary>
    /// What a picture loses by a head that is cut off, hidden by the caller who leaps, or not seen from its side, and by each metre
    /// from the foe; and what greatness gives.
    /// </summary>
    const float CutOff = 6, Hidden = 2, Turned = 4, Missed = 0.15f, Greatness = 1.2f;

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
        var view = Geometry.Rotation(0, Geometry.Yaw(camera.Object.Forward), 0);
        var (best, bestWorth, isBestMirrored, hole) = ((At: foe, Turn: Quaternion.Identity, Size: 1f), float.MinValue, false, Vector3.Zero);
        foreach (var mirrored in new[] { false, true })
        {
            Mirror(mirrored);
            var heads = HeadsOf(dragon);
            foreach (var way in ways)
            {
                var at = foe + view.Rotate(way);
                var away = Geometry.Yaw(at - camera.Object.Position);
                foreach (var turn in turns)
                    foreach (var size in sizes)
                    {
                        var place = (at, Geometry.Rotation(0, away + turn, 0), size);
                        var gain = Greatness * size - Missed * way.Length();
                        var worth = gain + WorthOf(heads, place, camera, caller.Position, bestWorth - gain);
                        if (worth > bestWorth) (best, bestWorth, isBestMirrored, hole) = (place, worth, mirrored, heads.Hole);
                    }
            }
        }
        Mirror(isBestMirrored);
        hole = best.At + best.Turn.Rotate(hole * best.Size);
        best.At.Y = MathF.Max(foe.Y, S04_UTILITY_OBJECT.Instance.GET_Y_COORD(hole.X, foe.Y, hole.Z));        // or a slope would swallow it
        return best;
    }

    /// <summary>The head at one of the moments, seen from the object while that has its own size.</summary>
    readonly record struct Head(Vector3[] Outline, Vector3 Face, Vector3 Side, Vector3 Front);

    /// <summary>Where the head comes out of the ground, and how it is at each of the moments.</summary>
    (Vector3 Hole, Head[] Heads) HeadsOf(SwimAlong dragon)
    {
        (Object.Position, Object.Rotation, Object.LocalScale) = (default, Quaternion.Identity, Vector3.One);
        return (dragon.Object.ToWorld(dragon.HeadAfter(0).At), Array.ConvertAll(moments, HeadAt));

        Head HeadAt(float moment)
        {
            var (joint, turn) = dragon.HeadAfter(moment);
            return new(Array.ConvertAll(outline, Place), Place(face), turn.Rotate(Vector3.UnitX), turn.Rotate(Vector3.UnitZ));

            Vector3 Place(Vector3 point) => dragon.Object.ToWorld(joint + turn.Rotate(point));
        }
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
    /// <param name="least">What is worth less need not be known exactly.</param>
    static float WorthOf((Vector3 Hole, Head[] Heads) dragon, (Vector3 At, Quaternion Turn, float Size) place, Camera camera, Vector3 caller,
        float least)
    {
        const float margin = 0.09f, heading = 0.05f;                                   // shares of the picture: who lunges takes the view along
        const float room = 1.2f, aboveHim = 3.2f, reach = 1.3f, nearer = 0.5f;         // metres
        const float profile = 0.85f;                                                   // how much its cheek is turned to the eye
        var (worth, chest) = (0f, camera.ToViewport(caller + Vector3.UnitY));
        worth -= 2 * MathF.Max(0, room - ((Place(dragon.Hole) - caller) with { Y = 0 }).Length());
        foreach (var head in dragon.Heads)
        {
            if (worth / moments.Length < least) break;
            foreach (var point in head.Outline)
            {
                var seen = camera.ToViewport(Place(point));
                worth -= CutOff * (seen.Z <= camera.Near ? 1
                    : Outside(seen.X) + Outside(seen.Y) + MathF.Max(0, seen.Y - 1 + margin + heading));
            }
            var eyes = Place(head.Face);
            var seenEyes = camera.ToViewport(eyes);
            var beside = MathF.Abs(seenEyes.X - chest.X) * camera.HeightAt(chest.Z) * App.ScreenSize.X / App.ScreenSize.Y;
            if (eyes.Y < caller.Y + aboveHim) worth -= Hidden * MathF.Max(0, reach - beside);
            worth -= MathF.Max(0, chest.Z - nearer - seenEyes.Z);
            var toEye = (camera.Object.Position - eyes).Normalized();
            var (side, front) = (MathF.Abs(Vector3.Dot(place.Turn.Rotate(head.Side), toEye)), Vector3.Dot(place.Turn.Rotate(head.Front), toEye));
            worth -= Turned * (MathF.Max(0, profile - side) + MathF.Max(0, -front));
        }
        return worth / moments.Length;

        Vector3 Place(Vector3 point) => place.At + place.Turn.Rotate(point * place.Size);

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
