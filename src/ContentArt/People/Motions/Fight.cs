using Vantor.ContentArt.Modelling;

namespace Vantor.ContentArt.People;

/// <summary>When a blow is drawn back, lands and has run out, in frames.</summary>
/// <param name="Side">Degrees by which the fighter has gone round his opponent when it lands, to the right.</param>
/// <param name="IsMirrored">The left hand strikes.</param>
/// <param name="Turns">The whole body turns round before it lands.</param>
/// <param name="Tumbles">He comes down out of a somersault.</param>
readonly record struct Cut(Blow Blow, float Draw, float Hit, float End, float Side, bool IsMirrored, bool Turns, bool Tumbles);

/// <summary>Puts blows together so that each lands on its frame.</summary>
static class Fight
{
    /// <summary>Metres between two who fight; whoever strikes steps in, and round the other one before the next blow.</summary>
    const float Apart = 1.9f;

    /// <summary>
    /// Out of the guard, strikes once for every hit and comes to rest. A blow is drawn back clearly before it lands, and the last one
    /// is held for a moment.
    /// </summary>
    public static Motion Attack(Style style, ReadOnlySpan<int> hits, int firstBlow)
    {
        var keys = new List<(float Frame, Pose Pose)> { (0, style.Guard) };
        foreach (var cut in Cuts(style, hits, firstBlow))
        {
            var (blow, nearer) = (cut.Blow, 1.6f * cut.Blow.Step);
            if (cut.Tumbles) keys.AddRange(Somersault(style, cut, keys[^1].Frame));
            else keys.Add((cut.Draw, Round(Pose(style, blow, blow.Draw, -1, cut.IsMirrored, 0), cut.Side, blow.Leap > 0 ? 0.4f * nearer : -0.12f)));
            keys.Add((cut.Hit, Round(Landed(blow.Land, 0.25f), cut.Side, nearer)));
            keys.Add((cut.End, Round(Landed(blow.End, blow.Stops ? 0.3f : 1), cut.Side, nearer + 0.06f)));

            Pose Landed(Arm arm, float phase) => Pose(style, blow, arm, phase, cut.IsMirrored, cut.Turns ? 1 : 0) with { Tumble = cut.Tumbles ? 360 : 0 };
            if (cut.Turns || cut.Tumbles) keys = Unwound(keys, cut);
        }
        var (last, end) = keys[^1];
        keys.Add((last + 4, Settled(end)));
        keys.Add((last + 18, style.Rest));
        return Rounded(Motion.Keys([.. keys]));
    }

    /// <summary>The weight arrives after the blade.</summary>
    static Pose Settled(Pose pose)
    {
        pose.Hips.Y -= 0.02f;
        pose.Waist.X += 4;
        return pose;
    }

    /// <summary>The same pose, so far round the opponent and so much nearer to him, and still facing him.</summary>
    static Pose Round(in Pose pose, float side, float nearer)
    {
        var (sin, cos) = MathF.SinCos(side * Marionette.Degrees);
        return pose with { Place = new(-sin * (Apart - nearer), 0, Apart - cos * (Apart - nearer)), Spin = pose.Spin + side };
    }

    /// <summary>Crouches, leaps and rolls over in the air; the weapon is drawn back when the feet are below again.</summary>
    static IEnumerable<(float, Pose)> Somersault(Style style, Cut cut, float from)
    {
        const float high = 1.05f;                                                  // metres under the feet
        var free = cut.Draw - from;
        var crouch = style.Guard with { Hips = new(0, -0.34f, -0.05f), HipTurn = new(20, 0, 0), Waist = new(16, 0, 0) };
        yield return (from + free * 0.34f, crouch);

        var tucked = crouch with
        {
            Hips = new(0, high + 0.1f, 0), HipTurn = new(30, 0, 0), Waist = new(30, 0, 0), Tumble = 190, Place = new(0, 0, 0.2f),
            LeftLeg = new() { Foot = new(0.03f, high + 0.42f, 0.20f), Heel = 30 }, RightLeg = new() { Foot = new(0.03f, high + 0.38f, 0.12f), Heel = 30 },
        };
        yield return (from + free * 0.74f, tucked);
        var drawn = Pose(style, cut.Blow with { Leap = high * 0.8f }, cut.Blow.Draw, -1, cut.IsMirrored, 0);
        yield return (cut.Draw, drawn with { Tumble = 360, Place = new(0, 0, 0.35f) });
    }

    /// <summary>No hand turns a corner with a weapon's weight in it: every pose takes something of those around it.</summary>
    static Motion Rounded(Motion motion)
    {
        const float Reach = 2f / Motion.FramesPerSecond;
        return motion with
        {
            At = time =>
            {
                var reach = Math.Clamp(Math.Min(time, motion.Length - time), 0, Reach);
                var far = People.Pose.Blend(motion.At(time - reach), motion.At(time + reach), 0.5f);
                var near = People.Pose.Blend(motion.At(time - reach / 2), motion.At(time + reach / 2), 0.5f);
                return People.Pose.Blend(People.Pose.Blend(far, near, 0.8f), motion.At(time), 0.375f);
            },
        };
    }

    /// <summary>The blows of an attack, one for each hit.</summary>
    public static Cut[] Cuts(Style style, ReadOnlySpan<int> hits, int firstBlow)
    {
        var cuts = new Cut[hits.Length];
        for (var i = 0; i < hits.Length; i++)
        {
            var blow = style.Blows[(firstBlow + i) % style.Blows.Length];
            var free = hits[i] - (i > 0 ? cuts[i - 1].End : 0);
            var turns = blow.Spins && free > 8;
            var tumbles = blow.Leap > 0.5f && free > 22;
            var follow = i + 1 < hits.Length ? Math.Min(4, (hits[i + 1] - hits[i]) * 0.4f) : 4;
            var draw = hits[i] - Math.Clamp(free * 0.45f, 2, turns ? 9 : 5);
            cuts[i] = new(blow, draw, hits[i], hits[i] + follow, Side(i, hits.Length, free), style.IsAlternating && i % 2 == 1, turns, tumbles);
        }
        return cuts;
    }

    /// <summary>To one side, to the other, and straight on at the end; as far as feet get in the frames before the blow.</summary>
    static float Side(int blow, int blows, float free) => blows == 1 || blow == 2 ? 0 : (blow == 0 ? 1 : -1) * Math.Min(2.4f * free, 30);

    static Pose Pose(Style style, Blow blow, Arm arm, float phase, bool isMirrored, float spins)
    {
        var guard = isMirrored ? style.Guard.Mirrored : style.Guard;
        var lands = phase > -1;
        var leading = lands ? 1.5f * blow.Step : -0.10f;
        var pose = guard with
        {
            Right = arm,
            Left = guard.Grip > 0 || guard.Weapon.IsAway > 0 || !lands && !style.IsAlternating ? guard.Left : style.Balance,
            // The hips lead and the chest follows them, from coiled over the hind leg to thrown ahead.
            Waist = guard.Waist + new Vector3(lands ? 8 + 8 * phase : -12, blow.Twist * phase * 0.9f, lands ? 0 : -0.12f * blow.Twist),
            HipTurn = guard.HipTurn + new Vector3(lands ? 9 : -5, blow.Twist * phase * 0.7f, 0),
            // Over the knee in front, so that the leg behind is stretched: between both feet he would seem to sit.
            Hips = guard.Hips + new Vector3(0, lands ? -0.010f - 0.55f * blow.Dip : -0.08f, lands ? leading * 0.80f : -0.13f),
            Spin = 0,
        };
        var ahead = guard.RightLeg.Foot.Z > guard.LeftLeg.Foot.Z;
        if (ahead) pose.RightLeg.Foot.Z += leading;
        else pose.LeftLeg.Foot.Z += leading;

        if (lands) (pose.LeftLeg.Foot.X, pose.RightLeg.Foot.X) = (pose.LeftLeg.Foot.X + 0.07f, pose.RightLeg.Foot.X + 0.07f);

        // The deeper the lunge, the higher the heel that stays behind.
        var lunge = lands ? 45 * blow.Step + 100 * Math.Max(blow.Dip, 0) : 0;
        if (ahead) pose.LeftLeg.Heel = lunge;
        else pose.RightLeg.Heel = lunge;
        if (!lands && blow.Leap > 0)
        {
            pose.Hips.Y += blow.Leap;
            pose.RightLeg = new() { Foot = new(0, blow.Leap + 0.16f, 0.12f), Heel = 30 };
            pose.LeftLeg = new() { Foot = new(0, blow.Leap + 0.04f, -0.26f), Heel = 55 };
        }
        if (isMirrored) pose = pose.Mirrored;
        return pose with { Spin = spins * 360 };
    }

    /// <summary>Turns back all keys until a blow by the full circle that it took, so that it ends upright and facing ahead.</summary>
    static List<(float, Pose)> Unwound(List<(float Frame, Pose Pose)> keys, Cut cut) => [.. keys.Select(key => (key.Frame, key.Pose with
    {
        Spin = key.Pose.Spin - (cut.Turns ? 360 : 0), Tumble = key.Pose.Tumble - (cut.Tumbles ? 360 : 0),
    }))];
}
