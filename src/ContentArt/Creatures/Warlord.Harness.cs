/*
 * Forges the armour from functions that turn two shares, u and v, into points around the body.
 * Armourer makes the metal plates and Lacquerer the lacquered ones; Profile and Near shape their
 * cuts and bulges. Most plates get one set of bone shares for all their corners, which keeps them
 * stiff, so each part is bound before it joins parts that follow other bones. Gauntlets, Tassets
 * and Greaves shape one side and double it at the end, the breastplate is mirrored, and Pauldron
 * and Spikes are made for a given side.
 */
using Vantor.ContentArt.Modelling;
using Vantor.ContentArt.People;
using Vantor.ContentArt.Places;
using Vantor.Engine;
using static Vantor.ContentArt.People.Dye;

namespace Vantor.ContentArt.Creatures;

/// <summary>
/// The armour: few large plates that slide over each other and never bend. It stands far off a man's body, as it is made for a giant.
/// </summary>
sealed partial class Warlord
{
    /// <summary>
    /// A new one is made at each use, so plates share no state through it.
    /// </summary>
    Armourer Armourer => new(look.Trim, Ornament.Clouds, 0.019f);

    Armourer Lacquerer => new(look.Trim, Ornament.Scales, 0.016f);

    /// <summary>The breastplate in two halves, between which the fire is seen, with a yoke, hoops over the belly and a collar.</summary>
    MeshSketch Cuirass()
    {
        var (figure, chest) = (character.Figure, character.Figure.Rig["Chest"]);
        var cuirass = new MeshSketch();
        // Hoops are 0.105 high but only 0.070 apart, and lean in towards the top. The first ends
        // at 1.09, 0.028 off the body, beneath the second, whose lower edge at 1.055 stands 0.060
        // off. Each takes its shares from a single point, so it turns as a whole.
        foreach (var (i, low) in new[] { 0.985f, 1.055f, 1.125f }.Index())
            cuirass.Add(Lacquerer.Forge(look.Lacquer, Middle(low), 24, 1, (u, v) =>
                figure.Trunk(u, low + 0.105f * v - 0.030f * Near(u, 0.5f, 0.07f) * (1 - v), 0.064f - 0.004f * i - 0.036f * v), isRing: true)
                .Bind(_ => figure.TrunkShares(new(0, low + 0.06f, 0))));

        var breast = Armourer.Forge(look.Metal, Middle(1.3f), 9, 7, Breast).Add(Lacquerer.Forge(look.Lacquer, Middle(1.3f), 8, 3, (u, v) =>
        {
            // The yoke lies on the same surface as the breastplate, so a change to Breast moves
            // both. Its upper edge goes slightly past a share of 1, up to 1.04, and so over the
            // metal's edge.
            var at = Breast(0.04f + 0.80f * u, 0.62f + 0.16f * u * u + (0.40f - 0.14f * u * u) * v);
            // Lifted straight away from the body's upright axis, 0.016 at the lower edge and 0.008
            // at the top, to stay clear of the metal.
            return at + (at with { Y = 0 }).Normalized() * (0.016f - 0.008f * v);
        }));
        cuirass.Add(breast.Add(breast.Copy().Mirror()).Bind(chest));
        cuirass.Add(Armourer.Forge(look.Metal, Middle(1.3f), 14, 4, (u, v) =>
        {
            // Runs from 0.30 to -0.30 through 0, the middle of the back; 0.5 would be the middle
            // of the front.
            var round = 0.30f * (1 - 2 * u);
            // The upper edge drops from 1.475 at the spine to 1.355 at the sides, and two bulges
            // stand 0.12 to either side of the spine.
            var (side, blade) = (Ease.Step(0.14f, 0.30f, MathF.Abs(round)), Near(MathF.Abs(round), 0.12f, 0.06f));
            return figure.Trunk(round, 1.19f + (0.285f - 0.12f * side) * v, 0.050f + 0.020f * blade - 0.02f * v);
        }).Bind(chest));

        // The collar is open before the chin and highest behind the head.
        cuirass.Add(Armourer.Forge(look.Metal, new(0, 1.49f, -0.02f), 14, 2, (u, v) =>
        {
            // An angle of 0 is behind the head. The ends lie about 135 degrees to each side, which
            // leaves a quarter of the circle open. The upper edge falls from 1.615 behind to about
            // 1.51 at the ends.
            var (sin, cos) = MathF.SinCos((2 * u - 1) * 2.35f);
            var (back, wide) = (0.5f + 0.5f * cos, 0.112f + 0.060f * v * v);
            return new(sin * wide * 1.10f, 1.445f + 0.150f * v * (0.30f + 0.70f * back) + 0.02f * back, -0.02f - cos * wide * 0.90f);
        }).Bind(chest));
        return cuirass;

        static Vector3 Middle(float height) => new(0, height, 0);
    }

    /// <summary>How near a value lies to a middle, from 1 there to 0 far beyond a width.</summary>
    static float Near(float value, float middle, float wide) => MathF.Exp(-(value - middle) * (value - middle) / (wide * wide));

    /// <summary>
    /// A point on the left half of the breastplate, by shares of its width and height; it is cut out around the fire in the middle.
    /// </summary>
    Vector3 Breast(float across, float up)
    {
        // The plate is tallest at the middle and narrows to the side: from 1.165 to 1.440 at a
        // share of 0, but only from 1.205 to 1.350 at 1.
        var low = 1.165f + 0.040f * across * across;
        var high = float.Lerp(1.440f, 1.455f, Ease.Step(0, 0.5f, across)) - 0.105f * Ease.Step(0.45f, 1, across);
        var height = float.Lerp(low, high, up);
        // The inner edge draws back furthest at HeartHeight, to 0.542, and at 0.048 above or below
        // it only to about 0.52. It never reaches 0.5, where the mirrored half begins, so a narrow
        // slit stays open all the way.
        var inner = 0.508f + 0.034f * Near(height, HeartHeight, 0.048f);
        var round = float.Lerp(inner, 0.735f, across);
        // The breast swells by up to 0.030. The last step has its limits in falling order, so it
        // fades out from 1.36 up to 1.47.
        var arch = 0.030f * Near(round, 0.60f, 0.12f) * Ease.Step(1.255f, 1.315f, height) * Ease.Step(1.47f, 1.36f, height);
        return character.Figure.Trunk(round, height, 0.042f + arch - 0.022f * Ease.Step(0.75f, 1, up));
    }

    /// <summary>The plates of a shoulder: a cap whose inner edge stands up beside the neck, and two plates below it.</summary>
    MeshSketch Pauldron(bool isLeft, float size)
    {
        var (tailor, rig, side) = (character.Tailor, character.Figure.Rig, isLeft ? "L" : "R");
        var shoulder = rig.Joint($"{side} UpperArm");
        (float Along, float Radius)[] cap =
            [(0.060f, 0.172f), (0.020f, 0.176f), (-0.030f, 0.164f), (-0.075f, 0.130f), (-0.102f, 0.134f), (-0.120f, 0.172f)];
        // The cap runs from its lower edge at v = 0 to the raised inner edge at 1. Only the lower
        // edge has a point, as that fades with v.
        var pauldron = Armourer.Forge(look.Metal, shoulder, 10, 8, (u, v) => Over(u, Profile(cap, v), 112 - 26 * v, 0.036f * (1 - v)))
            .Bind(_ => Share(0.25f));
        // The lower plates follow the arm more, 0.5 and then 0.75 against the cap's 0.25, so they
        // slide over each other when it is raised. They overlap by 0.038 along the arm, the second
        // on a smaller radius so that it goes beneath the first.
        foreach (var (tier, from) in new[] { 0.112f, 0.164f }.Index())
        {
            var wide = 0.158f - 0.015f * tier;
            pauldron.Add(Lacquerer.Forge(look.Lacquer, shoulder, 10, 1, (u, v) => Over(u, (from - 0.090f * v, wide - 0.026f * v), 108, 0.030f))
                .Bind(_ => Share(0.5f + 0.25f * tier)));
        }
        return pauldron;

        // Its lower edge has a point in the middle and is drawn in at both ends.
        Vector3 Over(float u, (float Along, float Radius) cut, float reach, float point)
        {
            var turn = 2 * u - 1;
            // The fourth power keeps the plate round almost to its ends: half way out it loses 1
            // percent, at the end 16. Size widens the radius but does not stretch the plate along
            // the arm.
            var radius = cut.Radius * size * (1 - 0.16f * turn * turn * turn * turn);
            return tailor.OverShoulder(cut.Along + point * (1 - turn * turn), -turn * reach, radius, isLeft);
        }

        BoneShares Share(float ofArm) => BoneShares.Between(rig[$"{side} Clavicle"], rig[$"{side} UpperArm"], ofArm);
    }

    /// <summary>A point on a smooth way through cuts, at a share of it.</summary>
    static (float, float) Profile(ReadOnlySpan<(float X, float Y)> cuts, float share)
    {
        // Cuts count as evenly spaced, whatever their distance. With six cuts a share of 0.5 gives
        // 2.5, half way between the third and the fourth. A share of 1 would start at the last
        // cut, so i is held one before it and the rest becomes 1. Needs at least two cuts and no
        // negative share.
        var (at, last) = (share * (cuts.Length - 1), cuts.Length - 1);
        var i = Math.Min((int)at, last - 1);
        // At both ends the missing neighbour is replaced by the end cut itself.
        var point = SmoothCurve.Through(Cut(cuts[Math.Max(i - 1, 0)]), Cut(cuts[i]), Cut(cuts[i + 1]), Cut(cuts[Math.Min(i + 2, last)]), at - i);
        return (point.X, point.Y);

        static Vector3 Cut((float X, float Y) cut) => new(cut.X, cut.Y, 0);
    }

    /// <summary>Horns on a shoulder, the longest in the middle.</summary>
    MeshSketch Spikes(bool isLeft, float size)
    {
        var (spikes, tailor, rig) = (new MeshSketch(), character.Tailor, character.Figure.Rig);
        foreach (var (along, degrees, part) in new[] { (-0.01f, 4f, 0.30f), (0.01f, -42f, 0.20f), (0.01f, 50f, 0.22f) })
        {
            var length = part * size;
            var root = tailor.OverShoulder(along, degrees, 0.145f * size, isLeft);
            // Two points at the same angle but different radii give the direction in which the
            // horn leaves the shoulder.
            var outwards = (tailor.OverShoulder(along, degrees, 0.25f * size, isLeft) - root).Normalized();
            // Shares of the length, outwards and upwards: straight for the first 0.45, then bent
            // up to a tip 0.85 out and 0.55 high.
            var way = new[] { (0, 0), (0.45f, 0), (0.75f, 0.20f), (0.85f, 0.55f) }
                .Select(point => root + (outwards * point.Item1 + Vector3.UnitY * point.Item2) * length).ToArray();
            var dark = horn * new Color(0.22f, 0.19f, 0.19f);
            // Pointing at the white place lets the painted colour show unchanged, dark at the root
            // and lighter towards the tip.
            spikes.Add(MeshSketch.Tube(Tailor.Curve(way, 3), share => new(0.036f * size * (1.02f - share)), 9).Texture(static _ => plain)
                    .Paint(corner => Color.Lerp(dark, horn, Vector3.Distance(corner.Position, root) / length).WithAlpha(0.5f)))
                .Add(Cuff(root - outwards * 0.02f, root + outwards * 0.026f, 0.043f * size));
        }
        var side = isLeft ? "L" : "R";
        // The same share as the pauldron's cap, so that the horns stay fixed on it when the arm
        // moves.
        return spikes.Bind(_ => BoneShares.Between(rig[$"{side} Clavicle"], rig[$"{side} UpperArm"], 0.25f));
    }

    /// <summary>A place of the clothes' picture that is white.</summary>
    static readonly Vector2 plain =
        MeshSketch.Box(1, 1, 1).Texture(static _ => new(0.5f, 0.5f)).Wear(Pattern.Plain, Color.White).Corners[0].TexCoord;

    MeshSketch Gauntlets()
    {
        var (figure, tailor) = (character.Figure, character.Tailor);
        // Places along the arm are measured from the shoulder, so the elbow lies at the upper
        // arm's length. The sleeve starts at the wrist, which makes v = 0 its hand end.
        var (elbow, wrist, forearm) = (figure.UpperArm, figure.UpperArm + figure.Forearm, figure.Rig["L Forearm"]);
        (float Along, float Radius)[] sleeve =
        [
            (wrist + 0.005f, 0.062f), (wrist - 0.05f, 0.056f), (wrist - 0.13f, 0.082f), (elbow + 0.045f, 0.092f), (elbow + 0.005f, 0.108f),
        ];
        var (inside, dark) = (Arm(elbow + 0.1f, 0, 0), look.Metal * new Color(0.4f, 0.4f, 0.4f));
        var arm = Armourer.Forge(look.Metal, inside, 16, 6, (u, v) =>
            {
                var (along, radius) = Profile(sleeve, v);
                // At the elbow's end the edge reaches up to 0.045 further around 0 degrees, and
                // not at all on the opposite half.
                return Arm(along - 0.045f * v * v * MathF.Max(MathF.Cos(u * MathF.Tau - MathF.PI), 0), u * 360 - 180, radius);
            }, isRing: true)
            .Add(Lacquerer.Forge(look.Lacquer, inside, 6, 5, (u, v) =>
            {
                var (along, radius) = Profile(sleeve, 0.10f + 0.86f * v);
                var turn = 2 * u - 1;
                var ridge = 1 - turn * turn;
                // Follows the sleeve at 0.010 above it and widens from 34 to 60 degrees on each
                // side. Its middle is drawn out at both ends, 0.03 towards the hand and 0.06 past
                // the elbow's end.
                return Arm(along - (0.09f * v - 0.03f) * ridge, turn * (34 + 26 * v), radius + 0.010f + 0.006f * ridge);
            }))
            .Add(MeshSketch.Sphere(0.080f, 12, 7).Move(Arm(elbow + 0.008f, 0, 0)).Wear(Pattern.Metal, dark))     // coarse, since nobody looks into it
            .Bind(forearm);
        // The plate over the hand follows the hand's bone, so the wrist can bend while the sleeve
        // stays with the forearm.
        arm.Add(Armourer.Forge(look.Metal, Arm(wrist + 0.04f, 0, -0.02f), 6, 3, (u, v) =>
            Arm(wrist + 0.105f - 0.095f * v, (2 * u - 1) * 78, 0.044f + 0.010f * v)).Bind(figure.Rig["L Hand"]));
        return arm.Double(figure.Rig);

        Vector3 Arm(float along, float degrees, float radius) => tailor.OverShoulder(along, degrees, radius, isLeft: true);
    }

    /// <summary>Plates around the hips in rows of three, with cloth between them.</summary>
    MeshSketch Tassets()
    {
        const float High = 0.150f;
        var figure = character.Figure;
        var tassets = new MeshSketch();
        foreach (var (round, half, rows) in new[] { (0.362f, 0.058f, 3), (0.232f, 0.060f, 3), (0.100f, 0.060f, 2) })
            for (var row = rows - 1; row >= 0; row--)
            {
                // Rows are 0.118 apart and 0.150 high, so they overlap by 0.032. At the plates'
                // sides the upper row's lower edge stands 0.122 off the body and the next row's
                // top 0.096, which puts the upper one outside.
                var low = 0.900f - row * 0.118f;
                // Taken once at the plate's middle and used for all its corners, so the plate
                // swings without bending.
                var hangs = figure.SkirtShares(figure.Trunk(round, 0.97f, 0.05f) with { Y = low + High / 2 });
                tassets.Add(Armourer.Forge(row % 2 == 0 ? look.Metal : look.Lacquer, new(0, low, 0), 5, 2, (u, v) =>
                {
                    var aside = 2 * u - 1;
                    var away = 0.066f + 0.030f * row + 0.056f * (1 - v) + 0.012f * (1 - aside * aside);
                    var height = low + High * v - 0.034f * (1 - MathF.Abs(aside)) * (1 - v);
                    // The trunk is asked at hip height and only the height replaced, so plates
                    // hang from the hips instead of following the body below.
                    return figure.Trunk(round + aside * half, 0.97f, away) with { Y = height };
                }).Bind(_ => hangs));
            }
        // The girdle already goes all the way round, so it is added after the doubling.
        return tassets.Double(figure.Rig).Add(Girdle());
    }

    /// <summary>The belt, and torn cloth before and behind.</summary>
    MeshSketch Girdle()
    {
        var (tailor, figure) = (character.Tailor, character.Figure);
        var girdle = Armourer.Forge(dyes.Deep, new(0, 1, 0), 24, 2, (u, v) =>
                figure.Trunk(u, 0.965f + 0.085f * v - 0.012f * Near(u, 0.5f, 0.1f), 0.078f + 0.010f * MathF.Sin(v * MathF.PI)), isRing: true)
            .Add(Buckle().Move(figure.Front(0, 1.000f, 0.082f))).Bind(figure.TrunkShares);
        // The cloths join after the belt is bound, so its trunk shares are not laid on them. Of
        // the two in front, the narrower one hangs 0.006 further out and lets the edges of the
        // other show.
        foreach (var (from, to, hem, above, color) in new[]
            {
                (-0.20f, 0.20f, 0.22f, 0.070f, dyes.Tribe), (0.435f, 0.565f, 0.34f, 0.068f, look.Trim * new Color(0.8f, 0.75f, 0.7f)),
                (0.445f, 0.555f, 0.36f, 0.074f, dyes.Tribe),
            })
            girdle.Add(Torn(tailor.Drape(from, to, 1.00f, hem, above, 14, 9, folds: 0.7f).Line()).WearFolded(Pattern.Weave, color));
        return girdle;
    }

    /// <summary>Tears the lower edge of cloth.</summary>
    static MeshSketch Torn(MeshSketch cloth)
    {
        foreach (ref var corner in cloth.Corners)
        {
            // Only the lowest fifth is torn: the edge rises by 0 to 0.14, and from a TexCoord.Y of
            // 0.2 nothing moves. This reads TexCoord as shares of the cloth, so it has to run
            // before the pattern is put on.
            var (across, up) = (corner.TexCoord.X, Math.Min(5 * corner.TexCoord.Y, 1));
            corner.Position += new Vector3(0, (1 - up) * (0.07f + 0.07f * MathF.Sin(across * 47) * MathF.Sin(across * 19 + 1)), 0);
        }
        return cloth;
    }

    MeshSketch Buckle()
    {
        (float Radius, float Ahead)[] shield = [(0.082f, 0), (0.082f, 0.012f), (0.066f, 0.024f), (0.052f, 0.018f), (0.040f, 0.020f)];
        var horns = MeshSketch.Tube(Tailor.Curve([new(0.060f, 0.02f, 0.01f), new(0.125f, 0.035f, 0.016f), new(0.165f, 0.105f, 0.024f)], 4),
            static share => new(0.024f * (1.03f - share)), 8).Double();
        // The lathe turns its cuts around the upright axis, so the shield is tipped by 90 degrees
        // to face ahead before the horns are added.
        return MeshSketch.Lathe([.. shield.Select(static cut => new Vector2(cut.Radius, cut.Ahead))], 16).Turn(Vector3.UnitX, 90).Add(horns)
            .Wear(Pattern.Metal, look.Trim)
            .Add(MeshSketch.Sphere(0.042f, 12, 6).Scale(1, 1, 0.55f).Move(0, 0, 0.020f).Wear(Pattern.Jade, ember));
    }

    /// <summary>Armour from the thigh to the toes.</summary>
    MeshSketch Greaves()
    {
        var (figure, tailor) = (character.Figure, character.Tailor);
        var (thigh, calf, foot) = (figure.Rig["L Thigh"], figure.Rig["L Calf"], figure.Rig["L Foot"]);
        // Kneecap and thorn go half with the calf and half with the thigh, so they stay before the
        // joint as it bends.
        var knee = BoneShares.Between(calf, thigh, 0.5f);
        (float Height, float Radius)[] shin = [(0.105f, 0.098f), (0.18f, 0.078f), (0.30f, 0.090f), (0.40f, 0.092f), (0.455f, 0.084f)],
            upper = [(0.535f, 0.100f), (0.66f, 0.104f), (0.80f, 0.112f)];
        // The first Bind covers both shin plates; what follows is bound before it is added and
        // keeps its own bones. The shin ends at 0.455 and the thigh starts at 0.535, a gap the
        // kneecap covers in front.
        var leg = Armourer.Forge(look.Metal, tailor.LegAt(0.3f), 16, 6, (u, v) =>
            {
                var (height, radius) = Profile(shin, v);
                return Around(u, height, radius, radius * 1.08f);
            }, isRing: true)
            .Add(Lacquerer.Forge(look.Lacquer, tailor.LegAt(0.3f), 6, 6, (u, v) =>
            {
                var ((height, radius), turn) = (Profile(shin, 0.10f + 0.90f * v), 2 * u - 1);
                var ridge = 1 - MathF.Abs(turn);
                return Around(0.5f + turn * (0.11f + 0.06f * v), height + (0.07f * v - 0.02f) * ridge, radius + 0.016f,
                    radius * 1.08f + 0.018f + 0.016f * ridge);
            })).Bind(calf)
            .Add(Lacquerer.Forge(look.Lacquer, tailor.LegAt(0.7f), 16, 3, (u, v) =>
            {
                var (height, radius) = Profile(upper, v);
                return Around(u, height, radius, radius * 1.06f);
            }, isRing: true).Bind(thigh))
            .Add(Armourer.Forge(look.Metal, tailor.LegAt(0.5f), 6, 4, (u, v) =>
            {
                var turn = 2 * u - 1;
                var ((sin, cos), bulge) = (MathF.SinCos(turn * 1.25f), MathF.Sin(MathF.PI * v));
                // The upper edge is drawn up by 0.05 and the lower one down by 0.02, most in the
                // middle and nothing half way up.
                var point = (v > 0.5f ? 0.05f : -0.02f) * (1 - turn * turn) * MathF.Abs(2 * v - 1);
                return tailor.LegAt(0.5f)
                    + new Vector3(sin * (0.092f + 0.016f * bulge), -0.050f + 0.150f * v + point, cos * (0.118f + 0.046f * bulge));
            }).Bind(_ => knee))
            .Add(Thorn(tailor.LegAt(0.53f) + new Vector3(0, 0, 0.15f), new(0, 0.3f, 1), 0.09f, 0.022f).Bind(_ => knee))
            .Add(Boot().Bind(figure.LegShares));

        // Three plates lie over the instep.
        var ankle = figure.Rig.Joint("L Foot");
        // From the toes back to the ankle each plate is higher than the one before and reaches
        // over its rear edge: the first rises to 0.126 there, the second begins at 0.134.
        foreach (var (ahead, wide, high) in new[] { (0.092f, 0.086f, 0.100f), (0.045f, 0.088f, 0.124f), (0.000f, 0.090f, 0.146f) })
            leg.Add(Armourer.Forge(look.Metal, ankle with { Y = 0 }, 8, 1, (u, v) =>
            {
                var (sin, cos) = MathF.SinCos(u * MathF.PI);
                return new(ankle.X - cos * wide * (1 - 0.05f * v), 0.010f + sin * (high + 0.016f * v),
                    ankle.Z + ahead + (0.070f + 0.018f * sin) * (1 - v));
            }).Bind(foot));
        return leg.Double(figure.Rig);

        Vector3 Around(float u, float height, float wide, float deep)
        {
            // Shares of 0 and 1 meet behind the leg, and 0.5 is the front.
            var (sin, cos) = MathF.SinCos(u * MathF.Tau);
            return tailor.LegAt(height) + new Vector3(-sin * wide, 0, -cos * deep);
        }
    }

    MeshSketch Thorn(Vector3 root, Vector3 way, float length, float thick)
    {
        // Made one unit long, so that length and thickness hold whatever way is given.
        way = way.Normalized();
        var curve = Tailor.Curve([root, root + way * length * 0.6f, root + (way + Vector3.UnitY * 0.25f) * length], 3);
        return MeshSketch.Tube(curve, share => new(thick * (1.02f - share)), 8).Wear(Pattern.Metal, horn)
            .Add(Cuff(root - way * thick * 0.4f, root + way * thick * 0.5f, thick * 1.25f));
    }

    /// <summary>A ring of gold with bevelled edges, from which something grows.</summary>
    MeshSketch Cuff(Vector3 from, Vector3 to, float radius) =>
        MeshSketch.Tube([from, Vector3.Lerp(from, to, 0.2f), Vector3.Lerp(from, to, 0.8f), to],
            share => new(radius * (share is > 0.1f and < 0.9f ? 1 : 0.84f)), 12).Wear(Pattern.Metal, look.Trim);

    MeshSketch Boot()
    {
        var (rig, black) = (character.Figure.Rig, look.Metal * new Color(0.7f, 0.7f, 0.7f));
        // Here toe is no point but the distance from the ankle ahead to the toe joint, so the
        // boot's front follows the foot's length.
        var (ankle, toe) = (rig.Joint("L Foot"), rig.Joint("L Toe").Z - rig.Joint("L Foot").Z);
        return MeshSketch.Loft(
        [
            Cut(-0.095f, 0.034f, 0.070f), Cut(-0.078f, 0.066f, 0.110f), Cut(-0.020f, 0.080f, 0.130f), Cut(0.060f, 0.082f, 0.115f),
            Cut(toe, 0.090f, 0.090f), Cut(toe + 0.060f, 0.080f, 0.076f), Cut(toe + 0.095f, 0.040f, 0.040f),
        ]).Smooth(50).Wear(Pattern.Metal, black);

        Vector3[] Cut(float ahead, float wide, float high) => [.. Enumerable.Range(0, 12).Select(step =>
        {
            // The upper half of a cut is an arch, the lower one is pressed to 0.010, so the sole
            // lies at 0.002, just above the ground. The twelve steps stop before a full turn, so
            // the first point is not repeated.
            var (sin, cos) = MathF.SinCos(step * MathF.Tau / 12);
            return new Vector3(ankle.X + 0.004f + cos * wide, sin > 0 ? 0.012f + sin * high : 0.012f + sin * 0.010f, ankle.Z + ahead);
        })];
    }
}
