namespace Vantor.Game;

/// <summary>
/// The view of a fight with a giant. It takes in both, from their feet to his head: it circles the middle between them, from farther off and from
/// lower down, and looks up. Where a wall behind them leaves no room for that, it looks down from above. What the player has set stays as it is, and is
/// all that counts after the fight.
/// </summary>
public sealed partial class S12_CAMERA_OBJECT
{
    /// <summary>The giant whom the target fights, where he stands, however his blows lead him about, and how tall he is, in metres.</summary>
    public (SceneObject Body, Vector3 Place, float Height)? Giant;

    const float Comes = 1.4f, Goes = 2.4f;                               // seconds
    const float Following = 1.6f;                                        // how much of his way the view makes up for in a second
    const float Aiming = 13;                                             // the same for their way in the picture: who is thrown flies fast
    const float FarthestMiddle = 8, FarthestOff = 13;                    // metres between the two, and from their middle to the eye
    const float Flattened = 0.45f;                                       // share of the degrees beyond Flat by which the view looks down less steeply
    const float Flat = 8, Steep = 70;                                    // degrees below the horizon, the latter with a wall right behind the two
    const float Room = 6;                                                // metres between them and a wall with which the view stays low

    /// <summary>How high and how low in the picture the two may be, as shares of half its height: beyond that are names and buttons.</summary>
    const float Top = 0.7f, Bottom = 0.76f;

    /// <summary>How much the fight counts, from 0 to 1: by time, and as it is seen.</summary>
    float fight, share;

    /// <summary>The way from the target to the giant, and his height. He leaps and turns; these follow calmly.</summary>
    Vector3 wayToGiant;

    float heightOfGiant;

    /// <summary>How near a wall is behind the two, from 0 to 1. This follows calmly, too.</summary>
    float nearnessOfWall;

    /// <summary>Degrees by which the view looks down more steeply than the player has turned it, and metres by which it is farther off.</summary>
    float steeper, farther;

    /// <summary>Degrees by which the view is aimed lower so that both are in the picture.</summary>
    float loweredForGiant;

    /// <summary>Stands as far behind the point at which the view is aimed as the target stands before it.</summary>
    SceneObject? opponent;

    void TakeInGiant()
    {
        if (Giant is null && fight == 0 || !target.Exists()) return;
        if (Giant is { } giant)
        {
            var way = giant.Place - target.Position;
            if (way.Length() > FarthestMiddle) way = way.Normalized() * FarthestMiddle;
            var step = fight == 0 ? 1 : Following * Clock.FrameTime;
            (wayToGiant, heightOfGiant) = (Geometry.Lerp(wayToGiant, way, step), Geometry.Lerp(heightOfGiant, giant.Height, step));
            nearnessOfWall = Geometry.Lerp(nearnessOfWall, FindWall(), step);
        }
        fight = Math.Clamp(fight + (Giant is null ? -Clock.FrameTime / Goes : Clock.FrameTime / Comes), 0, 1);
        share = fight * fight * (3 - 2 * fight);
        focusOnAllTargets = fight > 0;
        if (!opponent.Exists()) AddSecondaryTarget(opponent = new("Opponent"));
        opponent.Position = target.Position + KeepInSight(wayToGiant) * share;
        var low = _angle.Y - Flattened * Math.Max(0, _angle.Y - Flat);
        steeper = share * (Geometry.Lerp(low, Math.Max(low, Steep), nearnessOfWall) - _angle.Y);
        farther = share * (DistanceForGiant(OwnDistance) - OwnDistance);
        if (fight > 0) return;
        RemoveSecondaryTarget(opponent);
        opponent.Destroy();
        opponent = null;
    }

    /// <summary>
    /// Shortens a way sideways, so that the target stays near the middle of the picture, which lies half-way: farther to the right, buttons would hide
    /// it.
    /// </summary>
    Vector3 KeepInSight(Vector3 way)
    {
        const float farthest = 0.18f;                                    // from the middle, as a share of half the picture's width
        if (!_camera.Exists()) return way;
        var (right, width) = (_oldRotation.Rotate(Vector3.UnitX), _camera.HeightAt(_oldDistance) * App.ScreenSize.X / App.ScreenSize.Y);
        var (aside, most) = (Vector3.Dot(way, right), farthest * width);
        return way + right * (Math.Clamp(aside, -most, most) - aside);
    }

    /// <summary>How near a wall is behind the two, from 0 to 1, as seen from the eye.</summary>
    float FindWall()
    {
        if (!FocalPoint.Exists()) return 0;
        var ahead = (_oldRotation.Rotate(Vector3.UnitZ) with { Y = 0 }).Normalized();
        var halfWay = MathF.Abs(Vector3.Dot(wayToGiant, ahead)) * share / 2;               // from their middle to the one who is nearer to the eye
        return Physics.CastRay(new(FocalPoint.Position, -ahead), out var wall, halfWay + Room, collisionLayers)
            ? Math.Clamp(1 - (wall.Distance - halfWay) / Room, 0, 1) : 0;
    }

    /// <summary>Metres from which both are seen whole, if the player does not look from farther off anyway.</summary>
    float DistanceForGiant(float own)
    {
        if (!_camera.Exists()) return own;
        var (near, far) = (own, Math.Max(own, FarthestOff));
        for (var i = 0; i < 8; i++)
        {
            var middle = (near + far) / 2;
            var (_, lowest, highest) = SpreadFrom(middle);
            if (highest - lowest > DegreesOf(Top) + DegreesOf(Bottom)) near = middle;
            else far = middle;
        }
        return far;
    }

    void AimAtBoth() => loweredForGiant = Geometry.Lerp(loweredForGiant, LoweringForGiant(), Aiming * Clock.FrameTime);

    /// <summary>
    /// Degrees by which the view must be aimed lower, or higher when they are below 0, so that both are within the picture. Where that has no room for
    /// them, the target's feet come first, then the giant's head.
    /// </summary>
    float LoweringForGiant()
    {
        var (own, lowest, highest) = SpreadFrom(_oldDistance);
        var aim = _camera!.Rise + lowered - Geometry.Pitch(_oldRotation.Rotate(Vector3.UnitZ));
        var (below, above) = (DegreesOf(Bottom), DegreesOf(Top));
        return aim - Math.Min(Math.Max(Math.Min(aim, lowest + below), highest - above), own + below);
    }

    float DegreesOf(float part) => MathF.Atan(part * MathF.Tan(_camera!.FieldOfView * MathF.PI / 360)) * 180 / MathF.PI;

    /// <summary>How many degrees above the horizon the target's feet are, and the lower and the upper end of both, as seen from so far away.</summary>
    (float Own, float Lowest, float Highest) SpreadFrom(float distance)
    {
        const float man = 2;                                             // metres, with some air above him
        var ahead = _oldRotation.Rotate(Vector3.UnitZ);
        var level = (ahead with { Y = 0 }).Normalized();
        var eye = wayToGiant * (share / 2) + _currentOffset - ahead * distance;         // from the target's feet
        var (own, his) = (Degrees(default, man), Degrees(wayToGiant, heightOfGiant));
        return (own.Feet, Math.Min(own.Feet, his.Feet), Math.Max(own.Head, his.Head));

        (float Feet, float Head) Degrees(Vector3 feet, float height)
        {
            const float nearest = 0.2f;                                  // metres ahead of the eye: what is beside it cannot be taken in
            var (away, up) = (Math.Max(Vector3.Dot(feet - eye, level), nearest), feet.Y - eye.Y);
            return (MathF.Atan2(up, away) * 180 / MathF.PI, MathF.Atan2(up + height, away) * 180 / MathF.PI);
        }
    }
}
