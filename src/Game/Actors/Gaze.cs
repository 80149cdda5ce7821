namespace Vantor.Game;

/// <summary>
/// Turns a head after what somebody looks at, with some of the neck and the chest, over whatever motion the body plays: first with a quick
/// glance, then it follows. Whoever has it says in each frame where to; else the head goes back to what the motion does.
/// </summary>
public sealed class Gaze : Component
{
    const float FarthestTurn = 72, FarthestUp = 28;                      // of the head against the chest and the ground, in degrees
    const float GivesUp = 125;                                           // degrees aside: nobody looks behind himself
    const float Follows = 4.5f, Glances = 0.16f;                         // shares of the way in a second, and more for each degree of it
    const float Fastest = 330;                                           // degrees in a second
    const float Unseen = 0.5f;                                           // degrees
    const float EyeLevel = 0.09f;                                        // metres over the joint of the head

    /// <summary>Which part of the way each bone turns, on top of those below it, and which one while the chest keeps still.</summary>
    static readonly (string Bone, float Share, float ShareAlone)[] neck = [("Chest", 0.22f, 0), ("Neck", 0.32f, 0.42f), ("Head", 0.46f, 0.58f)];

    readonly Bend[] bends = new Bend[neck.Length];
    SceneObject? body, chest, head;
    Vector3 place;
    bool isWithChest;
    long saidIn = -9;                                                    // frame
    float yaw, pitch;                                                    // degrees by which the head is turned from where the motion has it

    /// <summary>The place between the eyes; null for what has no head.</summary>
    public Vector3? Eyes => head.Exists() ? head.Position + head.Up * EyeLevel : null;

    /// <summary>To be called in each frame as long as it holds.</summary>
    /// <param name="place">What is looked at.</param>
    /// <param name="withChest">False for whose hands must stay where they are.</param>
    public void LookAt(Vector3 place, bool withChest = true) => (this.place, isWithChest, saidIn) = (place, withChest, Clock.Frame);

    /// <summary>To be called before anything else, and when he gets another body.</summary>
    public void Take(SceneObject body)
    {
        if (this.body == body) return;
        Release();
        this.body = body;
        for (var i = 0; i < neck.Length; i++) bends[i].Bone = body.Find(neck[i].Bone);
        (chest, head) = (bends[0].Bone, bends[^1].Bone);
    }

    /// <summary>Straightens the neck before clips move it: they find the body as they left it, and so does whatever else bends it.</summary>
    protected override void Step() => Straighten();

    void Straighten()
    {
        if (yaw == 0 && pitch == 0) return;
        foreach (ref var bend in bends.AsSpan()) bend.Straighten();
    }

    /// <summary>Turns the head after the clips have posed the body, before it is drawn.</summary>
    protected override void LateStep()
    {
        var isLooking = Clock.Frame - saidIn <= 1;
        if (!isLooking && yaw == 0 && pitch == 0 || !head.Exists() || !chest.Exists()) return;
        var (wantedYaw, wantedPitch) = isLooking ? Wanted() : default;
        yaw = Within(FarthestTurn, Geometry.Aside(chest.Forward, head.Forward), Follow(yaw, wantedYaw));
        pitch = Within(FarthestUp, Geometry.Pitch(head.Forward), Follow(pitch, wantedPitch));
        if (!isLooking && MathF.Abs(yaw) + MathF.Abs(pitch) < Unseen) (yaw, pitch) = (0, 0);
        else Turn();
    }

    /// <summary>Degrees from where the motion has the head look to whom he looks at, as far as a neck lets it.</summary>
    (float Yaw, float Pitch) Wanted()
    {
        var (looks, way) = (head!.Forward, place - Eyes!.Value);
        var aside = Geometry.Aside(chest!.Forward, way);
        if (MathF.Abs(aside) > GivesUp || way == default) return default;
        return (Math.Clamp(aside, -FarthestTurn, FarthestTurn) - Geometry.Aside(chest.Forward, looks),
            Math.Clamp(Geometry.Pitch(way), -FarthestUp, FarthestUp) - Geometry.Pitch(looks));
    }

    static float Follow(float angle, float wanted)
    {
        var (rest, seconds) = (wanted - angle, Clock.FrameTime);
        var step = rest * (1 - MathF.Exp(-(Follows + Glances * MathF.Abs(rest)) * seconds));
        return angle + Math.Clamp(step, -Fastest * seconds, Fastest * seconds);
    }

    /// <summary>Limits a turn of the head: a blow, or a motion, may have turned it already, and then it goes no farther.</summary>
    static float Within(float farthest, float posed, float turn) =>
        Math.Clamp(turn, Math.Min(0, -farthest - posed), Math.Max(0, farthest - posed));

    void Turn()
    {
        var looks = Geometry.Yaw(head!.Forward) + yaw;
        var right = Geometry.Way(looks + 90);
        for (var i = 0; i < neck.Length; i++)
        {
            var share = isWithChest ? neck[i].Share : neck[i].ShareAlone;
            var turn = Geometry.About(right, pitch * share) * Geometry.About(Vector3.UnitY, yaw * share);
            if (share > 0) bends[i].Apply(Vector3.Zero, turn);
        }
    }

    protected override void Disabled() => Release();

    void Release()
    {
        Straighten();
        (yaw, pitch, saidIn) = (0, 0, -9);
    }
}
