namespace Vantor.ContentBuilder.People;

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
        for (var i = 0; i < hits.Length; i++)
        {
            var blow = style.Blows[(firstBlow + i) % style.Blows.Length];
            var isMirrored = style.IsAlternating && i % 2 == 1;
            var free = hits[i] - keys[^1].Frame;
            var turns = blow.Spins && free > 8;
            keys.Add((hits[i] - Math.Clamp(free * 0.45f, 2, turns ? 9 : 5), Pose(style, blow, blow.Draw, -1, isMirrored, 0)));
            keys.Add((hits[i], Pose(style, blow, blow.Land, 0.25f, isMirrored, turns ? 1 : 0)));
            var follow = i + 1 < hits.Length ? Math.Min(4, (hits[i + 1] - hits[i]) * 0.4f) : 4;
            keys.Add((hits[i] + follow, Pose(style, blow, blow.End, 1, isMirrored, turns ? 1 : 0)));
            if (turns) keys = Unwound(keys);
        }
        var (last, end) = keys[^1];
        keys.Add((last + 4, end));
        keys.Add((last + 18, style.Guard));
        return Motion.Keys([.. keys]);
    }

    static Pose Pose(Style style, Blow blow, Arm arm, float phase, bool isMirrored, float spins)
    {
        var guard = isMirrored ? style.Guard.Mirrored : style.Guard;
        var lands = phase > -1;
        var leading = lands ? blow.Step : -0.10f;
        var pose = guard with
        {
            Right = arm,
            Left = guard.Grip > 0 || guard.Weapon.IsAway > 0 ? guard.Left : style.Balance,
            Waist = guard.Waist + new Vector3(lands ? 9 : -5, blow.Twist * phase * 0.7f, 0),
            HipTurn = guard.HipTurn + new Vector3(0, blow.Twist * phase * 0.4f, 0),
            Hips = guard.Hips + new Vector3(0, lands ? -blow.Dip : 0.01f, leading * 0.5f),
            Spin = 0,
        };
        var ahead = guard.RightLeg.Foot.Z > guard.LeftLeg.Foot.Z;
        if (ahead) pose.RightLeg.Foot.Z += leading;
        else pose.LeftLeg.Foot.Z += leading;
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
