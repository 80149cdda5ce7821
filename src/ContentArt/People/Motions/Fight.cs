namespace Vantor.ContentArt.People;

/// <summary>When a blow is drawn back, lands and has run out, in frames.</summary>
/// <param name="IsMirrored">The left hand strikes.</param>
/// <param name="Turns">The whole body turns round before it lands.</param>
readonly record struct Cut(Blow Blow, float Draw, float Hit, float End, bool IsMirrored, bool Turns);

/// <summary>Puts blows together so that each lands on its frame.</summary>
static class Fight
{
    /// <summary>
    /// Strikes once for every hit and returns to the guard. A blow is drawn back clearly before it lands, and the last one
    /// is held for a moment.
    /// </summary>
    public static Motion Attack(Style style, ReadOnlySpan<int> hits, int firstBlow)
    {
        var keys = new List<(float Frame, Pose Pose)> { (0, style.Guard) };
        foreach (var cut in Cuts(style, hits, firstBlow))
        {
            keys.Add((cut.Draw, Pose(style, cut.Blow, cut.Blow.Draw, -1, cut.IsMirrored, 0)));
            keys.Add((cut.Hit, Pose(style, cut.Blow, cut.Blow.Land, 0.25f, cut.IsMirrored, cut.Turns ? 1 : 0)));
            keys.Add((cut.End, Pose(style, cut.Blow, cut.Blow.End, cut.Blow.Stops ? 0.3f : 1, cut.IsMirrored, cut.Turns ? 1 : 0)));
            if (cut.Turns) keys = Unwound(keys);
        }
        var (last, end) = keys[^1];
        keys.Add((last + 4, end));
        keys.Add((last + 18, style.Guard));
        return Rounded(Motion.Keys([.. keys]));
    }

    /// <summary>Draws the weapon and tries it with two quick blows into the air.</summary>
    public static Motion Flourish(Style style) => Gestures.Ready(style.Guard).Then(Attack(style, [10, 22], 1));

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
            var follow = i + 1 < hits.Length ? Math.Min(4, (hits[i + 1] - hits[i]) * 0.4f) : 4;
            cuts[i] = new(blow, hits[i] - Math.Clamp(free * 0.45f, 2, turns ? 9 : 5), hits[i], hits[i] + follow, style.IsAlternating && i % 2 == 1, turns);
        }
        return cuts;
    }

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
            Waist = guard.Waist + new Vector3(lands ? 6 + 5 * phase : -8, blow.Twist * phase * 0.8f, lands ? 0 : -0.12f * blow.Twist),
            HipTurn = guard.HipTurn + new Vector3(lands ? 7 : -3, blow.Twist * phase * 0.6f, 0),
            Hips = guard.Hips + new Vector3(0, lands ? -0.045f - blow.Dip : -0.030f, lands ? leading * 0.55f : -0.09f),
            Spin = 0,
        };
        var ahead = guard.RightLeg.Foot.Z > guard.LeftLeg.Foot.Z;
        if (ahead) pose.RightLeg.Foot.Z += leading;
        else pose.LeftLeg.Foot.Z += leading;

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

    /// <summary>Turns back all keys before a spin by a full circle, so that it ends facing ahead.</summary>
    static List<(float, Pose)> Unwound(List<(float Frame, Pose Pose)> keys) =>
        [.. keys.Select(key => (key.Frame, key.Pose with { Spin = key.Pose.Spin - 360 }))];
}
