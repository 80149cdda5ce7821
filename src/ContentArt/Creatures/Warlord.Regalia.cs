/*
 * Shapes what a warlord wears on his head and back: horns, hair, a pelt, banners, a wheel of fire
 * and a fan of feathers. The mesh methods read the figure, the look and the dyes, place their
 * pieces in the figure's own space, and bind them to bones so that they follow the body. Ruff,
 * Mane and Mantle paint their locks first and then pass them through Comb, which gives them the
 * hair pattern without losing those colours. Wheel, Aureole and Wreath share Hub and Radius, so
 * iron, fire and sparks stay on one circle. Wings and Quills both take their lines from Along,
 * which keeps the glow upon the feathers.
 */
using Vantor.ContentArt.Modelling;
using Vantor.ContentArt.People;
using Vantor.Engine;
using static Vantor.ContentArt.People.Dye;

namespace Vantor.ContentArt.Creatures;

sealed partial class Warlord
{
    /// <summary>Horns out of rings of metal.</summary>
    MeshSketch Horns()
    {
        var head = character.Head;
        var root = head.Skull(0.80f, 250, 0.012f);
        // The root goes ahead of the points from Shape, so way[1] is the first of those. HornSize
        // stretches their offsets but leaves the root on the skull.
        Vector3[] way = [root, .. Shape(crown).Select(point => root + point * look.HornSize)];
        var curve = Tailor.Curve(way, 6);
        // With shares spread evenly over the curve's points, the cosine is 1 at one point and -1
        // at the next, so the horn is by turns 9% thicker and thinner: these are its rings. Taking
        // share from 1.02 leaves a little thickness at the tip.
        var horns = MeshSketch.Tube(curve, share =>
            new(0.046f * look.HornSize * (1.02f - share) * (1 + 0.09f * MathF.Cos(share * (curve.Count - 1) * MathF.PI))), 8)
            .Wear(Pattern.Wood, horn)
            .Paint(corner => Color.Lerp(horn * new Color(0.30f, 0.26f, 0.25f), horn,
                Math.Clamp(Vector3.Distance(corner.Position, root) * 3.2f - 0.1f, 0, 1)).WithAlpha(0.5f))
            .Add(Cuff(way[0], Vector3.Lerp(way[0], way[1], 0.30f), 0.053f * look.HornSize));
        // The prongs leave the beam at way[2] to way[4], which exist because antlers have four
        // points after the root. Their own length is not scaled by HornSize.
        if (crown == Crown.Antlers)
            foreach (var (from, tip) in new[] { (2, new Vector3(0.02f, 0.15f, 0.13f)), (3, new(0.13f, 0.10f, 0.08f)),
                (4, new(0.10f, 0.12f, -0.05f)) })
                horns.Add(MeshSketch.Tube([way[from], way[from] + tip * 0.55f, way[from] + tip], share => new(0.020f * (1.04f - share)), 5)
                    .Wear(Pattern.Wood, horn));
        if (crown == Crown.Rays)
            foreach (var degrees in new[] { 200f, 222, 244, 266, 288 })
            {
                var foot = head.Skull(0.78f, degrees, 0.014f);
                // Leaves the head level, away from the chin's axis, and rises less the further
                // round it stands: 0.30 at 200 degrees, but about 0.19 at 288.
                var up = ((foot - head.Chin) with { Y = 0 }).Normalized() * 0.10f + new Vector3(0, 0.30f - (degrees - 200) * 0.0012f, 0);
                horns.Add(MeshSketch.Tube([foot, foot + up * 0.5f, foot + up], share => new Vector2(0.026f, 0.010f) * (1.04f - share), 4)
                    .Wear(Pattern.Metal, look.Trim));
            }
        // Only one side has been shaped so far; the other comes from here, so whatever is added
        // later would have no counterpart.
        horns.Double();
        return horns.Bind(character.Figure.Rig["Head"]);
    }

    /// <summary>The way of a horn from its root.</summary>
    static Vector3[] Shape(Crown crown) => crown switch
    {
        Crown.Antlers => [new(0.08f, 0.08f, -0.03f), new(0.20f, 0.20f, -0.09f), new(0.29f, 0.38f, -0.08f), new(0.26f, 0.60f, 0.02f)],
        Crown.Ram => [new(0.12f, 0.09f, -0.05f), new(0.24f, 0.04f, -0.13f), new(0.28f, -0.11f, -0.06f),
            new(0.27f, -0.13f, 0.10f), new(0.33f, 0.01f, 0.19f)],
        Crown.Rays => [new(0.03f, 0.05f, 0), new(0.07f, 0.11f, 0), new(0.08f, 0.19f, 0), new(0.07f, 0.27f, 0)],
        _ => [new(0.13f, 0.010f, 0.010f), new(0.27f, 0.085f, 0.030f), new(0.32f, 0.245f, 0.055f), new(0.24f, 0.430f, 0.070f)],
    };

    MeshSketch Ruff(Color hair)
    {
        // Three rows of 17 locks, as i runs from -8 to 8.
        const int Around = 8, Rows = 3;
        var (ruff, middle) = (new MeshSketch(), Chin + new Vector3(0, 0.11f, -0.06f));
        var (dark, tip) = (hair * new Color(0.26f, 0.25f, 0.29f), Color.Lerp(hair, ember, 0.18f));
        for (var row = 0; row < Rows; row++)
            for (var i = -Around; i <= Around; i++)
            {
                // Zero points straight up, and the row sweeps 2.4 radians, about 137 degrees, to
                // either side, which leaves a gap under the chin. The middle row is turned by half
                // a step, 0.15 radians, so that its locks stand between those of its neighbours.
                var (sin, cos) = MathF.SinCos((i + row % 2 * 0.5f) * 2.4f / Around);
                // Sines of the indices stand in for chance: locks differ by up to 16%, yet the
                // same mesh comes out at each build.
                var (outwards, wild) = (new Vector3(sin, 0.75f * cos, -0.30f - 0.34f * row).Normalized(), 0.16f * MathF.Sin(i * 2.3f + row * 1.7f));
                var (length, down) = ((0.27f + 0.07f * row + 0.07f * MathF.Abs(sin)) * (1 + wild), new Vector3(0.5f * wild, -1, -0.15f));
                var root = Chin + new Vector3((0.098f + 0.010f * row) * sin, 0.120f + 0.112f * cos, 0.022f - 0.046f * row);
                // The share of down grows from nothing to 0.80 along the lock, so it first stands
                // off the head and then falls over.
                Vector3[] way = [root, root + outwards * (0.42f * length), root + (outwards * 0.72f + down * 0.20f) * length,
                    root + (outwards * 0.84f + down * 0.55f) * length, root + (outwards * (0.98f + wild) + down * 0.80f) * length];
                // Dark at the root, the plain hair colour at 0.4 of the length, and then towards
                // the ember-tinted tip; at 0.7 it is halfway between hair and tip.
                ruff.Add(Strand.Make(Tailor.Curve(way, 2), middle, 0.040f + 0.006f * row, 0.024f)
                    .Paint(corner => corner.TexCoord.Y < 0.4f ? Color.Lerp(dark, hair, corner.TexCoord.Y / 0.4f)
                        : Color.Lerp(hair, tip, (corner.TexCoord.Y - 0.4f) / 0.6f)));
            }
        return Comb(ruff.Bind(character.Figure.Rig["Head"]));
    }

    MeshSketch Mane()
    {
        var (head, rig) = (character.Head, character.Figure.Rig);
        var mane = new MeshSketch();
        for (var i = 0; i < 22; i++)
        {
            // Two locks share a step of 13 degrees, the odd one 6 degrees further on and in the
            // second row. So lock 0 hangs at -65 degrees, lock 10 at 0 and lock 21 at 71.
            var (degrees, row) = ((i / 2 - 5) * 13f + i % 2 * 6, i % 2);
            var root = head.Skull(0.20f + 0.10f * row, degrees, 0.010f);
            var outwards = ((root - head.Chin) with { Y = 0 }).Normalized();
            mane.Add(new Tress(0.66f - 0.0032f * MathF.Abs(degrees) - 0.08f * row, 0.030f, 0.12f, 0.1f,
                dyes[White] * new Color(0.45f, 0.42f, 0.42f), dyes[White] * new Color(0.85f, 0.82f, 0.8f), dyes[White])
                .Grow(root, (outwards * 0.25f - Vector3.UnitY).Normalized(), outwards));
        }
        // The heights of the two joints measure how far a point has passed from the first bone to
        // the second. Taking off 0.4 delays the change: halfway between the joints the value is
        // only 0.1. The joints must differ in height, because their distance is the divisor, and
        // points above or far below them give values outside 0 to 1.
        var (upper, lower) = (rig.Joint("Hair 1").Y, rig.Joint("Hair 2").Y);
        return Comb(mane.Bind(point => BoneShares.Between(rig["Hair 1"], rig["Hair 2"], (upper - point.Y) / (upper - lower) - 0.4f)));
    }

    /// <summary>
    /// Changes the mesh it is given and returns the same one. Locks must be painted before they
    /// come here.
    /// </summary>
    static MeshSketch Comb(MeshSketch hair)
    {
        // Wear sets colours of its own, so the painted ones are copied out first and put back by
        // index afterwards. This holds as long as Wear keeps the number and order of the corners.
        Color[] colors = [.. hair.Corners.ToArray().Select(static corner => corner.Color)];
        hair.Wear(Pattern.Hair, Color.White);
        for (var i = 0; i < colors.Length; i++) hair.Corners[i].Color = colors[i];
        return hair;
    }

    MeshSketch Mantle()
    {
        const int Around = 20;
        var (mantle, figure) = (new MeshSketch(), character.Figure);
        // Higher rows stand further off the trunk and have shorter tufts, 0.17, 0.155 and 0.14, so
        // that they lie over the roots of the row below.
        foreach (var (row, height) in new[] { 1.395f, 1.435f, 1.475f }.Index())
            foreach (var (i, point) in figure.TrunkRing(height, 0.030f + 0.008f * row, Around).Index())
            {
                // The test of Z limits the gap to the front; by X alone the back would be bare
                // too.
                if (point.Z > 0.02f && MathF.Abs(point.X) < 0.09f) continue;                       // the pelt is open over the breast
                var wide = point with { X = point.X * (1.16f - 0.04f * row) };
                var outwards = (wide with { Y = 0 }).Normalized();
                // The remainder of i by 3 pushes neighbouring tufts left, straight and right. A
                // whole tuft takes the bone shares of its root, so it moves stiffly with the trunk
                // and is not stretched between bones.
                mantle.Add(new Tress(0.17f - 0.015f * row, 0.034f, 0.30f, 0.20f, dyes[Light] * new Color(0.30f, 0.27f, 0.26f),
                    dyes[Light] * new Color(0.60f, 0.55f, 0.52f), dyes[Light])
                    .Grow(wide, (outwards * 0.8f - Vector3.UnitY + new Vector3(i % 3 - 1, 0, 0) * 0.15f).Normalized(),
                        (outwards + Vector3.UnitY * 0.5f).Normalized()).Bind(_ => figure.TrunkShares(wide)));
            }
        return Comb(mantle);
    }

    MeshSketch Banners()
    {
        var (banners, rig) = (new MeshSketch(), character.Figure.Rig);
        var back = character.Figure.Front(0, 1.32f, 0.075f, isBack: true);
        foreach (var (x, lean, high) in new[] { (0.05f, 9f, 0.98f), (0.11f, 25f, 0.86f) })
        {
            // The pole begins 0.12 below the origin, about which it is turned later, so its foot
            // stays behind the back when it leans.
            var pole = MeshSketch.Cylinder(0.010f, high + 0.12f, 5).Move(0, -0.12f, 0).Wear(Pattern.Wood, dyes[Black])
                .Add(MeshSketch.Lathe([new(0.006f, 0), new(0.020f, 0.025f), new(0, 0.085f)], 5).Move(0, high, 0)
                    .Wear(Pattern.Metal, look.Trim)).Bind(rig["Chest"]);
            // Rows go from the lower hem to the top, 0.125 apart. The middle of the lowest is
            // lifted by 0.06, which cuts a notch into the hem, and the sine lays the cloth in
            // waves.
            var rows = new List<Vector3[]>();
            for (var row = 0; row <= 4; row++)
                rows.Add([.. new[] { 0f, 0.5f, 1 }.Select(share =>
                    new Vector3(0.012f + share * (0.17f + 0.02f * row % 2), high - 0.03f - (4 - row) * 0.125f
                    - (row == 0 && share == 0.5f ? -0.06f : 0), -0.025f * MathF.Sin(share * 3 + row)))]);
            var flag = MeshSketch.Loft(rows, startCap: false, endCap: false, isClosed: false).Line().Smooth(50)
                .Wear(Pattern.Brocade, x < 0.1f ? dyes.Tribe : dyes.Deep).Bind(rig["Chest"]);
            // Pole and flag are turned together about the origin and only then moved to the back;
            // moved first, they would swing away from it.
            banners.Add(pole.Add(flag).Turn(Vector3.UnitX, -10).Turn(Vector3.UnitZ, -lean)
                .Move(back + new Vector3(x, 0, 0)));
        }
        return banners.Double();
    }

    /// <summary>The iron wheel behind the head, with thorns like flames. What burns on it is the <see cref="Wreath"/>.</summary>
    MeshSketch Wheel()
    {
        const int Thorns = 12, Steps = 48;
        var middle = Hub;
        var wheel = Hoop(Radius, new(0.030f, 0.016f), look.Metal).Add(Hoop(Radius - 0.034f, new(0.010f, 0.022f), look.Trim));
        for (var thorn = 0; thorn < Thorns; thorn++)
        {
            var (turn, length) = (thorn * MathF.Tau / Thorns, thorn % 2 == 0 ? 0.17f : 0.10f);
            // The turn grows from -0.05 to 0.14 radians on the way out, so the thorns all curl in
            // one direction round the wheel.
            Vector3[] way = [On(turn - 0.05f, Radius), On(turn + 0.02f, Radius + length * 0.4f),
                On(turn + 0.13f, Radius + length * 0.7f), On(turn + 0.14f, Radius + length)];
            wheel.Add(MeshSketch.Tube(Tailor.Curve(way, 2), static share => new Vector2(0.034f, 0.014f) * (1.03f - share), 5, up: Vector3.UnitZ)
                .Wear(Pattern.Metal, look.Metal))
                .Add(MeshSketch.Sphere(0.020f, 8, 6).Move(On(turn, Radius) + new Vector3(0, 0, 0.016f)).Wear(Pattern.Metal, look.Trim));
        }
        return wheel.Bind(character.Figure.Rig["Chest"]);

        // The last of the 49 points falls on the first and closes the hoop, which therefore needs
        // no ends.
        MeshSketch Hoop(float away, Vector2 thick, Color color) => MeshSketch.Tube(
            [.. Enumerable.Range(0, Steps + 1).Select(step => On(step * MathF.Tau / Steps, away))], _ => thick, 6, up: Vector3.UnitZ, hasEnds: false)
            .Wear(Pattern.Metal, color);

        // Zero is at the top and the turn grows towards positive X; Aureole counts its tongues in
        // the same way.
        Vector3 On(float turn, float away) => middle + new Vector3(MathF.Sin(turn), MathF.Cos(turn), 0) * away;
    }

    /// <summary>The wheel's radius, and its middle.</summary>
    const float Radius = 0.50f;

    /// <summary>
    /// Worked out from the chin, although the wheel is bound to the chest.
    /// </summary>
    Vector3 Hub => Chin + new Vector3(0, 0.10f, -0.28f);

    /// <summary>The glowing tongues of fire around the wheel: long above, short below, white at their roots and red at their ends.</summary>
    MeshSketch Aureole()
    {
        const int Tongues = 34, Steps = 9;
        // Across a tongue: the share of its half width, and how much cooler it is there.
        (float Aside, float Cool)[] columns = [(-1, 0.42f), (-0.66f, 0.14f), (0, 0), (0.66f, 0.14f), (1, 0.42f)];
        // From hottest to coolest. Spot blends two neighbours, so the order matters, while the
        // number of colours may change.
        Color[] heats =
            [Color.Lerp(Hot, Color.White, 0.35f), Hot, ember, ember * new Color(0.85f, 0.38f, 0.25f), ember * new Color(0.45f, 0.10f, 0.10f)];
        var fire = new MeshSketch();
        // The second layer fills the gaps of the first: half a step further round, 0.02 further
        // ahead, and 0.62 as long.
        for (var layer = 0; layer < 2; layer++)
            for (var i = 0; i < Tongues; i++)
            {
                var turn = (i + 0.5f * layer) * MathF.Tau / Tongues;
                var outwards = new Vector3(MathF.Sin(turn), MathF.Cos(turn), 0);
                var side = turn < MathF.PI ? 1 : -1;
                var length = (0.265f + 0.095f * outwards.Y) * (1 + 0.30f * MathF.Sin(i * 2.4f + layer)) * (layer == 0 ? 1 : 0.62f);
                // Bends the tongues upwards on both sides, for which side changes the sign. At a
                // quarter turn, outwards is (1, 0) and bend is (0, 0.336); at the very top only
                // 0.056 is left.
                var bend = new Vector3(outwards.Y, -outwards.X, 0) * (side * -0.28f * (1.2f - MathF.Abs(outwards.Y)));
                var root = Hub + outwards * (Radius - 0.03f) + new Vector3(0, 0, layer == 0 ? -0.035f : -0.015f);
                Vector3[] way = [root, root + (outwards + bend * 0.2f) * (length * 0.35f), root + (outwards * 0.72f + bend * 1.3f) * length,
                    root + (outwards * 1.05f + bend * 1.2f) * length, root + (outwards * 1.30f + bend * 2.1f) * length];
                var curve = Tailor.Curve(way, Steps / 3);
                for (var step = 0; step + 1 < curve.Count; step++)
                    for (var column = 0; column + 1 < columns.Length; column++)
                        fire.Quad(Spot(step, column), Spot(step, column + 1), Spot(step + 1, column + 1), Spot(step + 1, column));

                Corner Spot(int step, int column)
                {
                    var share = step / (curve.Count - 1f);
                    // The direction comes from the points before and after; at either end the
                    // point itself takes the place of the missing one.
                    var along = (curve[Math.Min(step + 1, curve.Count - 1)] - curve[Math.Max(step - 1, 0)]).Normalized();
                    // Half the width: 0.0465 at the root of the back layer, about 0.066 halfway,
                    // and nothing at the tip.
                    var wide = (layer == 0 ? 0.062f : 0.046f) * MathF.Pow(1 - share, 0.8f) * (0.75f + 1.1f * MathF.Sin(share * MathF.PI));
                    var cool = (0.62f * share + columns[column].Cool) * (layer == 0 ? 1.15f : 0.8f);
                    // Stopping at 0.999 keeps the index at 3 or less, so that the next colour
                    // exists. Halfway up the middle of a back tongue, cool is 0.3565 and heat
                    // 1.426: 43% of the way from the second colour to the third.
                    var heat = Math.Clamp(cool, 0, 0.999f) * (heats.Length - 1);
                    return new(curve[step] + new Vector3(-along.Y, along.X, 0) * (wide * columns[column].Aside))
                    {
                        // Before -1.9 the shader would take it for a lock of a mane, and cut it away.
                        Normal = Vector3.UnitZ, TexCoord = new(-0.1f - share * 1.6f, 0.37f * i),
                        Color = Color.Lerp(heats[(int)heat], heats[(int)heat + 1], heat % 1).WithAlpha(0),
                    };
                }
            }
        return fire.Bind(character.Figure.Rig["Chest"]);
    }

    /// <summary>Effects of the burning wheel: smoke behind it, tongues that come loose, and embers.</summary>
    IEnumerable<ModelNode> Wreath()
    {
        (string, string)[] flight = [("Facing", "Flight"), ("Stretch", "0.3")];
        // Effects take their measures as text, so the invariant culture keeps the decimal point.
        // They are scaled by the trunk's bulk here: a bulk of 1.25 gives "0.70".
        var radius = FormattableString.Invariant($"{(Radius + 0.06f) * look.Bulk.Trunk:0.00}");
        return
        [
            Ring("Smoulder", "Puff", "1E1412B8", rate: 22, life: "1.2 2.2", speed: "0.3 0.8", size: "1 1.9",
                ("StaysBehind", "True"), ("Turn", "0 360")),
            Ring("Glow", "SparkGlow", Hex(ember, "30"), rate: 24, life: "0.4 0.8", speed: "0 0.1", size: "1.2 2.0"),
            Ring("Flames", "FlameGlow", Hex(ember, "A0"), rate: 130, life: "0.25 0.55", speed: "0.1 0.5", size: "0.16 0.36", flight),
            Ring("Embers", "SparkGlow", Hex(Hot, "FF"), rate: 46, life: "0.8 1.8", speed: "0.6 1.8", size: "0.04 0.10",
                ("StaysBehind", "True"), ("Unrest", "1.4")),
        ];

        // Places the ring relative to the chest joint, scaled by the same bulk as its radius; both
        // must change together, or the fire leaves the wheel.
        ModelNode Ring(string name, string picture, string color, int rate, string life, string speed, string size,
            params ReadOnlySpan<(string, string)> more)
        {
            var pictures = picture == "SparkGlow" ? "1" : "4";
            var ring = Flying(name, [("Material", $"Effects/{picture}.mat"), ("Pictures", pictures), ("Shape", "Ring"), ("Radius", radius),
                ("Rate", $"{rate}"), ("Life", life), ("Speed", speed), ("Size", size), ("Gravity", "-0.12"), ("StartColor", color), .. more]);
            (ring.Position, ring.Rotation) = ((Hub - character.Figure.Rig.Joint("Chest")) * look.Bulk.Trunk, Geometry.Rotation(90, 0, 0));
            return ring;
        }
    }

    /// <summary>Feathers on each side; behind every two stands a shorter one.</summary>
    const int Feathers = 19;

    /// <summary>Which way a feather of the left side stands, which way lies across it, and how far it reaches.</summary>
    static (Vector3 Way, Vector3 Aside, float Reach) Feather(int number)
    {
        // The feathers fan from 3 degrees off upright to 125, which is below the level. Number 9
        // stands at 64 degrees and, being odd, reaches (1.52 - 0.33) * 0.74, about 0.88.
        var share = number / (Feathers - 1f);
        var (sin, cos) = MathF.SinCos((3 + 122 * share) * MathF.PI / 180);
        return (new(sin, cos, -0.22f - 0.10f * share), new(cos, -sin, 0), (1.52f - 0.66f * share) * (number % 2 == 0 ? 1 : 0.74f));
    }

    Vector3 Along(int feather, float share)
    {
        var (way, _, reach) = Feather(feather);
        // The droop grows with the square of the share and with the feather's number, so the
        // upright first one has none. Odd feathers lie 0.03 further back, behind their longer
        // neighbours.
        var sag = new Vector3(0, -0.16f * share * share * feather / (Feathers - 1), feather % 2 == 0 ? 0 : -0.03f);
        return character.Figure.Front(0.06f, 1.36f, 0.07f, isBack: true) + way * (reach * share) + sag;
    }

    /// <summary>A fan of feathers like blades, black at their roots.</summary>
    MeshSketch Wings()
    {
        const int Barbs = 9;
        var wings = new MeshSketch();
        for (var i = 0; i < Feathers; i++)
        {
            var (_, aside, reach) = Feather(i);
            var rows = new List<Vector3[]>();
            for (var barb = 0; barb <= 2 * Barbs; barb++)
            {
                // Runs from 0.08 to 1.04, so the last row alone lies beyond 1; there the blade
                // shrinks to 0.05 and ends in a point.
                var along = 0.08f + 0.96f * barb / (2 * Barbs);
                var blade = along > 1 ? 0.05f : MathF.Pow(MathF.Sin(along * MathF.PI * 0.81f + 0.25f), 0.8f);
                // Wide and narrow rows by turns give the blade a jagged edge.
                var wide = 0.088f * blade * (barb % 2 == 0 ? 1.12f : 0.80f);
                var middle = Along(i, along);
                // The middle is raised by 0.022 as a ridge; Quills lays its glow 0.004 ahead of
                // that.
                rows.Add([middle - aside * wide, middle + new Vector3(0, 0, 0.022f), middle + aside * wide]);
            }
            var (root, tip) = (Along(i, 0), i % 2 == 0 ? dyes.Tribe : Color.Lerp(dyes.Tribe, ember, 0.25f));
            // Paints after Wear, which would otherwise replace the colours, and keeps only the
            // alpha that Wear has set.
            wings.Add(MeshSketch.Loft(rows, startCap: false, endCap: false, isClosed: false).Line().Smooth(30).Wear(Pattern.Hair, tip)
                .Paint(corner => Gleam(Math.Clamp(Vector3.Distance(corner.Position, root) / reach, 0, 1), tip).WithAlpha(corner.Color.A)));
        }
        return wings.Bind(character.Figure.Rig["Chest"]).Double();

        // The power keeps the dark root long: at half the reach only a third of the tip's colour
        // has come in.
        Color Gleam(float share, Color tip) =>
            Color.Lerp(dyes.Deep * new Color(0.35f, 0.35f, 0.35f), tip * new Color(1.3f, 1.3f, 1.3f), MathF.Pow(share, 1.6f));
    }

    /// <summary>The glow along the longer feathers' quills and at their ends.</summary>
    MeshSketch Quills()
    {
        var quills = new MeshSketch();
        for (var i = 0; i < Feathers; i += 2)
        {
            var (way, aside, _) = Feather(i);
            Vector3[] quill = [.. new[] { 0.10f, 0.40f, 0.74f }.Select(share => Along(i, share) + new Vector3(0, 0, 0.026f))];
            quills.Add(MeshSketch.Tube(quill, static share => new(0.010f - 0.004f * share), 4).Paint(ember));
            // The smaller and brighter a disc, the further ahead it lies, in steps of 0.004, so
            // that the larger ones do not cover it.
            quills.Add(Disc(0.064f, 0.026f, ember * new Color(0.55f, 0.4f, 0.6f)))
                .Add(Disc(0.044f, 0.030f, ember)).Add(Disc(0.022f, 0.034f, Hot));

            MeshSketch Disc(float size, float ahead, Color color)
            {
                var middle = Along(i, 0.84f) + new Vector3(0, 0, ahead);
                // Ten points on an ellipse, longer along the feather (1.25) than across it (0.75).
                var disc = MeshSketch.Cap([.. Enumerable.Range(0, 10).Select(step => MathF.SinCos(step * MathF.Tau / 10))
                    .Select(turn => middle + size * (aside * (0.75f * turn.Sin) + way * (1.25f * turn.Cos)))]);
                // The flipped copy makes the disc visible from behind as well; it is taken before
                // Add changes the disc.
                return disc.Add(disc.Copy().Flip()).Paint(color);
            }
        }
        return quills.Bind(character.Figure.Rig["Chest"]).Double();
    }
}
