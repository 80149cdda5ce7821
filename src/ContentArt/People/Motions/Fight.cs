using Vantor.ContentArt.Modelling;

namespace Vantor.ContentArt.People;

/// <summary>One blow of an attack, with the frames on which it is drawn back, lands and has run out.</summary>
/// <param name="Side">Degrees to the right by which the fighter has gone round his opponent when the blow lands.</param>
/// <param name="IsMirrored">Whether the left hand strikes.</param>
/// <param name="Turns">Whether the whole body turns round before the blow lands.</param>
/// <param name="Soars">Whether he comes down out of the air, where he has turned round and hung for a moment.</param>
readonly record struct Cut(Blow Blow, float Draw, float Hit, float End, float Side, bool IsMirrored, bool Turns, bool Soars);

/// <summary>Puts blows together so that each lands on its frame.</summary>
static class Fight
{
    /// <summary>Metres between two who fight. Whoever strikes steps in, and round the other one before the next blow.</summary>
    const float Apart = 1.9f;

    /// <summary>Frames after a blow out of the air until which he kneels, and on which he stands again with his blade raised.</summary>
    public const float Kneels = 8, Rises = 14;

    /// <summary>Frames for which he holds his last blow, so that the eye can take it in.</summary>
    const float Holds = 11;

    /// <summary>How far the upper lids are down over eyes that are fixed on an opponent, from 0 to 1.</summary>
    public const float Glare = 0.34f;

    /// <summary>
    /// An attack: out of the guard, a blow for every hit, and back to rest. A blow is drawn back clearly before it lands, and the last one is held
    /// for a moment.
    /// </summary>
    public static Motion Attack(Style style, ReadOnlySpan<int> hits, int firstBlow)
    {
        const float hop = 0.2f;                                                    // metres; one whom his blow takes higher comes down after it
        var keys = new List<(float Frame, Pose Pose)> { (0, style.Ready) };
        var cuts = Cuts(style, hits, firstBlow);
        foreach (var cut in cuts)
        {
            var (blow, nearer) = (cut.Blow, 1.6f * cut.Blow.Step);
            var (last, free) = (keys[^1].Frame, cut.Draw - keys[^1].Frame);
            if (!cut.Soars && blow.Outline != null && style.Guard.Grip == 0 && free > 11)
            {
                var poised = Outline.Poised with { Left = Outline.Poised.Left with { Fist = style.Guard.Left.Fist } };
                keys.AddRange((last + 0.45f * free, poised), (last + 0.7f * free, poised));
            }
            if (cut.Soars) keys.AddRange(Flight(style, cut, keys[^1].Frame));
            else keys.Add((cut.Draw, Round(Pose(style, blow, blow.Draw, -1, cut.IsMirrored, 0), cut.Side, blow.Leap > 0 ? 0.4f * nearer : -0.12f)));
            keys.Add((cut.Hit, Round(Landed(blow.Land, 0.25f), cut.Side, nearer)));
            keys.Add((cut.End, Round(Landed(blow.End, blow.Stops ? 0.3f : 1), cut.Side, nearer + 0.06f)));

            Pose Landed(Arm arm, float phase) => Pose(style, blow, arm, phase, cut.IsMirrored, cut.Turns || cut.Soars ? 1 : 0);
            // Moved by whole turns, so that the attack ends facing ahead.
            if (cut.Turns || cut.Soars) keys = [.. keys.Select(static key => (key.Frame, key.Pose with { Spin = key.Pose.Spin - 360 }))];
        }
        var (ended, end) = keys[^1];
        if (cuts[^1].Soars)
        {
            var knelt = Knelt(style.Guard) with { Place = end.Place };
            keys.AddRange((ended + 4, knelt), (ended + Kneels, knelt), (ended + Rises, Risen(style.Guard) with { Place = 0.5f * end.Place }),
                (ended + 18, People.Pose.Blend(Risen(style.Guard), style.Ready, 0.4f)));
            return Glaring(Rounded(Motion.Keys([.. keys]))) with { Wind = new(0, 12, -5) };
        }
        if (end.Hips.Y > hop) keys.Add((ended + 5, end = Down(end)));
        keys.Add((ended + Holds, Settled(end)));
        keys.Add((ended + 18, style.Ready));
        return Glaring(Rounded(Motion.Keys([.. keys])));
    }

    /// <summary>Keeps a motion on its spot, below the fighter's name, as leaps need it that strike all around.</summary>
    public static Motion OnTheSpot(Motion motion)
    {
        var start = motion.At(0).Hips;
        return motion.With((_, pose) => pose with { Place = (start - pose.Hips) with { Y = 0 } });
    }

    static Motion Glaring(Motion motion) => motion.With(static (_, pose) => pose with { Squint = Glare });

    /// <summary>The pose after a blow out of the air: on one knee, the blade behind him, while the effects still strike.</summary>
    static Pose Knelt(Pose guard)
    {
        var isRightAhead = guard.RightLeg.Foot.Z > guard.LeftLeg.Foot.Z;
        Leg front = new() { Foot = new(0.10f, 0, 0.40f), Turn = 10 }, hind = new() { Foot = new(0.05f, 0, -0.42f), Turn = 16, Heel = 66 };
        var pose = guard with
        {
            Hips = new(0, -0.43f, 0.02f), HipTurn = new(12, isRightAhead ? 16 : -16, 0), Waist = new(10, 0, 0), Look = new(-16, 0, 0),
            RightLeg = isRightAhead ? front : hind, LeftLeg = isRightAhead ? hind : front,
        };
        return guard.Grip > 0 || guard.Weapon.IsAway > 0 ? pose : pose with
        {
            Right = new(0.44f, -0.02f, -0.16f, 0.72f, 0.36f, -0.58f, 1),
            Left = guard.Left.Fist == 1 ? new(0.40f, -0.10f, -0.20f, 0.72f, 0.10f, -0.60f, 1)
                : new(-0.02f, -0.16f, 0.40f, -0.15f, 0.95f, 0.20f, 0.2f),
        };
    }

    /// <summary>The pose in which he stands up from there, with the blade high before him.</summary>
    static Pose Risen(Pose guard)
    {
        var pose = guard with { Hips = new(0, -0.12f, 0.06f), HipTurn = new(-4, 20, 0), Waist = new(-10, 34, 0), Look = new(-6, -30, 0) };
        return guard.Grip > 0 || guard.Weapon.IsAway > 0 ? pose : pose with
        {
            Right = new(0.30f, 0.34f, 0.36f, 0.50f, 0.80f, 0.30f, 1), Left = new(0.44f, -0.14f, -0.20f, 0.60f, -0.20f, -0.70f, guard.Left.Fist),
        };
    }

    /// <summary>A long step out of the air, with arms and blade where the blow has left them.</summary>
    static Pose Down(Pose pose) => Lunging(pose with { Hips = new(0, -0.28f, 0.20f), HipTurn = new(10, 30, 0) });

    /// <summary>The moment after a blow, when the weight arrives.</summary>
    static Pose Settled(Pose pose)
    {
        pose.Hips.Y -= 0.02f;
        pose.Waist.X += 2;
        return pose;
    }

    /// <summary>The pose moved round the opponent by some degrees and nearer to him by some metres, still facing him.</summary>
    static Pose Round(in Pose pose, float side, float nearer)
    {
        var (sin, cos) = MathF.SinCos(side * Marionette.Degrees);
        return pose with { Place = new(-sin * (Apart - nearer), 0, Apart - cos * (Apart - nearer)), Spin = pose.Spin + side };
    }

    /// <summary>The poses of a leap that hangs in the air for a moment before the blow.</summary>
    static IEnumerable<(float, Pose)> Flight(Style style, Cut cut, float from)
    {
        const float high = 1.35f;                                                  // metres under the feet
        var free = cut.Draw - from;
        yield return (from + free * 0.30f,
            style.Guard with { Hips = new(0, -0.36f, -0.10f), HipTurn = new(16, -30, 0), Waist = new(12, -20, 0), Look = new(-8, 40, 0) });

        var opened = style.Guard.Grip > 0 || style.Guard.Weapon.IsAway > 0 ? style.Guard
            : style.Guard with { Right = wide with { Fist = 1 }, Left = wide };
        yield return (from + free * 0.56f, opened with
        {
            Hips = new(0, high * 0.6f, 0), HipTurn = new(4, 0, 0), Waist = new(-6, 0, 0), Look = new(0, 50, 0), Spin = 200, Place = new(0, 0, 0.15f),
            LeftLeg = new() { Foot = new(-0.04f, high * 0.6f + 0.04f, -0.06f), Heel = 62 },
            RightLeg = new() { Foot = new(-0.02f, high * 0.6f + 0.30f, 0.10f), Heel = 50 },
        });
        var hanging = Pose(style, cut.Blow with { Leap = high }, cut.Blow.Draw, -1, cut.IsMirrored, 1) with { Place = new(0, 0, 0.3f) };
        yield return (from + free * 0.84f, hanging);
        yield return (cut.Draw, hanging with { Hips = hanging.Hips + new Vector3(0, -0.06f, 0.04f), Place = new(0, 0, 0.4f) });
    }

    static readonly Arm wide = new(0.46f, 0.06f, 0.06f, 0.30f, 0.60f, 0.70f, 0.2f);

    /// <summary>Smooths a motion: a hand turns no corner with a weapon's weight in it, so every pose takes something of those around it.</summary>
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
            var soars = blow.Leap > 0.5f && free > 22;
            var follow = i + 1 < hits.Length ? Math.Min(4, (hits[i + 1] - hits[i]) * 0.4f) : 4;
            var draw = hits[i] - Math.Clamp(free * 0.45f, 2, turns ? 9 : 5);
            cuts[i] = new(blow, draw, hits[i], hits[i] + follow, Side(i, hits.Length, free), style.IsAlternating && i % 2 == 1, turns, soars);
        }
        return cuts;
    }

    /// <summary>
    /// Degrees by which each blow goes round the opponent: to one side, to the other, and straight on at the end; no farther than feet get in the
    /// free frames before it.
    /// </summary>
    static float Side(int blow, int blows, float free) => blows == 1 || blow == 2 ? 0 : (blow == 0 ? 1 : -1) * Math.Min(2.4f * free, 30);

    static Pose Pose(Style style, Blow blow, Arm arm, float phase, bool isMirrored, float spins)
    {
        var guard = isMirrored ? style.Guard.Mirrored : style.Guard;
        var lands = phase > -1;
        if (blow.Outline is { } outline)
        {
            var body = !lands ? outline.Draw : phase < 1 ? outline.Land : outline.End;
            body = body with
            {
                Right = arm, Left = guard.Grip > 0 ? guard.Left : body.Left with { Fist = guard.Left.Fist },
                Weapon = guard.Weapon, Grip = guard.Grip, GripAt = guard.GripAt,
            };
            return (isMirrored ? body.Mirrored : body) with { Spin = spins * 360 };
        }
        var leading = lands ? 1.5f * blow.Step : -0.10f;
        var pose = guard with
        {
            Right = arm,
            Left = guard.Grip > 0 || guard.Weapon.IsAway > 0 || !lands && !style.IsAlternating ? guard.Left : style.Balance,
            // The hips lead and the chest follows them, from coiled over the hind leg to thrown ahead.
            Waist = guard.Waist + new Vector3(lands ? 6 * phase - 2 : -12, blow.Twist * (lands ? 1.6f * phase - 0.55f : -1.25f),
                lands ? 0 : -0.12f * blow.Twist),
            HipTurn = guard.HipTurn + new Vector3(lands ? 11 : -5, blow.Twist * (lands ? 0.55f : -0.35f), 0),
            Hips = guard.Hips + new Vector3(0, lands ? -0.030f - 0.52f * blow.Dip : -0.10f, lands ? leading * 0.80f : -0.13f),
            Spin = 0,
        };
        var isRightAhead = guard.RightLeg.Foot.Z > guard.LeftLeg.Foot.Z;
        if (lands) (pose.LeftLeg, pose.RightLeg) = isRightAhead ? Lunge(pose, pose.LeftLeg, pose.RightLeg, 1)
            : Swapped(Lunge(pose, pose.RightLeg, pose.LeftLeg, -1));
        else if (blow.Leap > 0)
        {
            // In the air the body is stretched from the trailing toes to the raised weapon.
            pose.Hips.Y = blow.Leap + 0.02f;
            pose.HipTurn.X += 8 * blow.Leap;
            pose.Waist.X -= 22 * blow.Leap;
            pose.RightLeg = new() { Foot = new(0, blow.Leap + 0.06f, -0.12f), Heel = 62 };
            pose.LeftLeg = new() { Foot = new(0, blow.Leap + 0.08f, -0.72f), Heel = 88 };
        }
        else if (isRightAhead) pose.RightLeg.Foot.Z += leading;
        else pose.LeftLeg.Foot.Z += leading;
        if (isMirrored) pose = pose.Mirrored;
        return pose with { Spin = spins * 360 };
    }

    /// <summary>The pose in a long step, the right foot ahead.</summary>
    public static Pose Lunging(Pose pose)
    {
        (pose.LeftLeg, pose.RightLeg) = Lunge(pose, new() { Foot = new(0.08f, 0, 0), Turn = 42 }, new() { Foot = new(0.05f, 0, 0), Turn = 4 }, 1);
        return pose;
    }

    static (Leg, Leg) Swapped((Leg Hind, Leg Front) legs) => (legs.Front, legs.Hind);

    /// <summary>
    /// The legs of a long step: the front shin upright, the hind leg in line with the back. Between bent legs he would seem to sit.
    /// </summary>
    /// <param name="side">1 if the left leg stays behind.</param>
    static (Leg Hind, Leg Front) Lunge(in Pose pose, Leg hind, Leg front, float side)
    {
        const float thigh = 0.430f, calf = 0.415f, sole = 0.13f, heel = 16;               // metres of a grown man, degrees
        var high = thigh + calf + pose.Hips.Y;
        var turned = 0.09f * MathF.Sin(pose.HipTurn.Y * Marionette.Degrees) * side;       // how much farther ahead the hip in front is
        var over = Math.Min(high - calf, thigh);
        var overHind = high - sole * MathF.Sin(heel * Marionette.Degrees);
        front.Foot.Z = pose.Hips.Z + turned + MathF.Sqrt(thigh * thigh - over * over);
        hind.Foot.Z = pose.Hips.Z - turned - MathF.Sqrt((thigh + calf) * (thigh + calf) * 0.985f - overHind * overHind);
        hind.Foot.X += 0.05f;
        hind.Heel = heel;
        return (hind, front);
    }
}
