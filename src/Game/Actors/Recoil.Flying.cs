namespace Vantor.Game;

/// <summary>
/// A motion throws a body some metres over level ground. Here it comes down upon the ground that is there and lies along its slope.
/// On the way its limbs are loose: they stay behind when it is torn away, and strike on when it stops.
/// </summary>
public sealed partial class Recoil
{
    /// <summary>Metres per second at which a body drops where the ground ends below it.</summary>
    const float Dropping = 9;

    /// <summary>Metres of the hips above the ground: below the first a body leans with the slope, below the second it lies along it.</summary>
    const float Upright = 0.8f, Flat = 0.4f;

    /// <summary>
    /// The spring that draws the limbs after the hips: how strongly, how soon it calms, and the degrees a second by which it is torn for each metre a
    /// second.
    /// </summary>
    const float Tautness = 80, Calming = 7, Tearing = 110;

    const float MostTorn = 75, Fastest = 12, Torn = 1;                   // degrees; metres per second; degrees

    /// <summary>Bones from hip or shoulder to foot or hand, and how far each limb gives way: no two swing alike.</summary>
    static readonly (string Upper, string Lower, string End, float Share)[] limbs =
    [
        ("L UpperArm", "L Forearm", "L Hand", 1), ("R UpperArm", "R Forearm", "R Hand", 0.7f),
        ("L Thigh", "L Calf", "L Foot", 0.5f), ("R Thigh", "R Calf", "R Foot", 0.85f),
    ];

    readonly Bend[] upper = new Bend[limbs.Length], lower = new Bend[limbs.Length];
    readonly SceneObject?[] ends = new SceneObject?[limbs.Length];

    /// <summary>Seconds for which the body still counts as thrown.</summary>
    float thrown;

    float drop;                                                          // metres above the place where he stands by the rules

    /// <summary>The ground below the hips, or where a wall or an edge has stopped them on their way to where a motion has them.</summary>
    Vector3 ground;

    bool isStopped;
    Vector3 hipsFelt, slope;
    Vector3 hipsBefore, pace, trail, tearing;

    /// <summary>Metres below the place where he stands to which he can fall: from deeper down nobody would be back at once.</summary>
    float deepest;

    /// <summary>Flies or lies on from frame to frame; to be called in each.</summary>
    /// <param name="isDead">He falls from any height. Others come to lie before a deep edge.</param>
    public void Throw(ClipPlayer body, bool isDead = false)
    {
        const float leap = 3;                                            // metres up which he gets on his feet again
        Find(body);
        deepest = isDead ? float.PositiveInfinity : leap;
        if (thrown <= 0)
        {
            (drop, ground, hipsFelt) = (0, Object.Position, default);
            (hipsBefore, pace, trail, tearing) = (default, default, default, default);
        }
        thrown = SecondsWithoutWord;
    }

    void FindLimbs(SceneObject body)
    {
        for (var i = 0; i < limbs.Length; i++)
            (upper[i].Bone, lower[i].Bone, ends[i]) = (body.Find(limbs[i].Upper), body.Find(limbs[i].Lower), body.Find(limbs[i].End));
    }

    /// <summary>The way from where a motion has the hips down to the ground, and the turn that lays the body along it.</summary>
    (Vector3 Push, Quaternion Turn) LayDown(Vector3 hips, float seconds)
    {
        if (thrown <= 0) return (default, Quaternion.Identity);
        thrown -= seconds;
        FindGround(hips);
        drop += Math.Clamp(ground.Y - Object.Position.Y - drop, -Dropping * seconds, Dropping * seconds);
        var lying = Math.Clamp((Upright - (hips.Y - Object.Position.Y)) / (Upright - Flat), 0, 1);
        var back = isStopped ? ground - hips : default;
        return (back with { Y = drop }, Lean.Turn(slope * lying));
    }

    void FindGround(Vector3 hips)
    {
        const float near = 0.05f, home = 0.5f, farthest = 8, around = 0.5f, steepest = 0.42f;     // metres
        if (Vector3.DistanceSquared(hips, hipsFelt) < near * near) return;
        hipsFelt = hips;
        if (AwayFromPlace(hips) < home || AwayFromPlace(ground) > farthest) ground = Object.Position;
        isStopped = !S04_UTILITY_OBJECT.Instance.FindFall(ground, hips, out var place) || Object.Position.Y - place.Y > deepest;
        if (isStopped) return;
        ground = place;
        slope = Lean.OnGround(place, around, steepest);

        float AwayFromPlace(Vector3 point) => ((point - Object.Position) with { Y = 0 }).Length();
    }

    void SwingLimbs(float seconds)
    {
        if (thrown <= 0 || seconds <= 0 || !root.Bone.Exists()) return;
        var hips = root.Bone.Position;
        var now = hipsBefore == default ? default : AtMost(Fastest, (hips - hipsBefore) / seconds);
        tearing -= (now - pace) * Tearing;
        (hipsBefore, pace) = (hips, now);
        for (var left = seconds; left > 0; left -= LongestStep)
        {
            var step = Math.Min(left, LongestStep);
            tearing -= (trail * Tautness + tearing * Calming) * step;
            trail = AtMost(MostTorn, trail + tearing * step);
        }
        if (trail.Length() < Torn) return;
        for (var i = 0; i < limbs.Length; i++)
            if (upper[i].Bone is { IsDestroyed: false } joint && lower[i].Bone is { IsDestroyed: false } knee && ends[i].Exists())
                Swing(ref upper[i], ref lower[i], joint.Position, knee, ends[i]!, trail * limbs[i].Share);
    }

    /// <summary>Swings a limb to where it is torn; its knee or elbow folds further the way it is bent.</summary>
    static void Swing(ref Bend upper, ref Bend lower, Vector3 joint, SceneObject knee, SceneObject end, Vector3 torn)
    {
        const float straight = 0.05f;
        var pull = Vector3.Cross((knee.Position - joint).Normalized(), torn);
        upper.Apply(Vector3.Zero, Geometry.About(pull, pull.Length()));
        var fold = Vector3.Cross((knee.Position - upper.Bone!.Position).Normalized(), (end.Position - knee.Position).Normalized());
        if (fold.Length() > straight) lower.Apply(Vector3.Zero, Geometry.About(fold, torn.Length()));
    }
}
