using Vantor.ContentArt.Modelling;
using Vantor.ContentArt.People;
using Vantor.Engine;
using static Vantor.ContentArt.People.Dye;

namespace Vantor.ContentArt.Creatures;

/// <summary>Armour of thick plates that slide over each other and never bend, each with a rolled edge. It is beaten for a giant, so it stands far off a man's body.</summary>
sealed partial class Warlord
{
    static readonly Noise wear = new(57);

    /// <summary>Iron is bright where it is touched and struck, and dark where nobody polishes.</summary>
    static Color Worn(Color iron, Vector3 at, float edge)
    {
        var light = 0.62f + 0.46f * edge + 0.55f * wear.Cloud(at.X * 11 + at.Z * 7, at.Y * 13 + at.Z * 5, 2);
        return iron * new Color(light, light * 0.99f, light * 0.97f);
    }

    /// <summary>A plate from its lower edge up, given by rows of points. It gleams, but nobody polishes it.</summary>
    /// <param name="thick">The radius of its rolled edge, in metres; 0 leaves it sharp.</param>
    MeshSketch Plate(Color iron, float thick, params ReadOnlySpan<Vector3[]> rows)
    {
        var (count, edge) = (rows.Length, rows[0]);
        var plate = MeshSketch.Loft([.. rows], startCap: false, endCap: false, isClosed: false).Smooth(38).Line().Wear(Pattern.Metal, iron);
        foreach (ref var corner in plate.Corners)
        {
            var near = float.PositiveInfinity;
            foreach (var point in edge) near = Math.Min(near, Vector3.DistanceSquared(point, corner.Position));
            corner.Color = Worn(iron, corner.Position, count > 1 && near < 1e-5f ? 1 : 0.3f).WithAlpha(0.22f);
        }
        return thick == 0 ? plate
            : plate.Add(MeshSketch.Tube(edge, _ => new(thick), 5).Wear(Pattern.Metal, iron * new Color(1.5f, 1.5f, 1.5f)));
    }

    /// <summary>
    /// A breast like a ship's bow that never bends, hoops that slide over the belly, and a collar behind which the neck is
    /// safe.
    /// </summary>
    MeshSketch Cuirass()
    {
        const int Columns = 28;
        var figure = character.Figure;
        Vector3[] Ring(float height, float above, float bow = 0) => [.. Enumerable.Range(0, Columns + 1).Select(column => Bowed((float)column / Columns, height, above, bow))];
        var (cuirass, hoops) = (new MeshSketch(), new MeshSketch());
        foreach (var (i, low) in new[] { 0.985f, 1.045f, 1.105f }.Index())
            hoops.Add(Plate(look.Metal * new Color(0.8f, 0.8f, 0.8f), 0.006f, Ring(low, 0.066f - 0.003f * i), Ring(low + 0.045f, 0.056f),
                Ring(low + 0.090f, 0.034f)).Bind(_ => figure.TrunkShares(new(0, low + 0.05f, 0))));
        cuirass.Add(Plate(look.Metal, 0.010f, [.. breast.Select(row => Ring(row.Height, row.Above, row.Bow))]));
        cuirass.Add(MeshSketch.Lathe([new(0.064f, 0), new(0.062f, 0.016f), new(0.048f, 0.022f), new(0.042f, 0.004f)], 14)
            .Turn(Vector3.UnitX, 90).Move(OnBreast(0, HeartHeight) - new Vector3(0, 0, 0.006f)).Wear(Pattern.Metal, look.Trim));

        if (HasRibs)
            for (var rib = 0; rib < Ribs; rib++)
                cuirass.Add(MeshSketch.Tube(Rib(rib, 0.010f), static share => new Vector2(0.0115f, 0.0150f) * (1.08f - 0.75f * share * share), 6)
                    .Double()
                    .Wear(Pattern.Metal, look.Trim).Paint(static corner => corner.Color.WithAlpha(0.5f)));

        // It is open before the chin and highest behind the head.
        Vector3[] Collar(float rise, float wide) => [.. Enumerable.Range(-6, 13).Select(step =>
        {
            var (sin, cos) = MathF.SinCos(step * 0.40f);
            var back = 0.5f + 0.5f * cos;
            return new Vector3(sin * wide, 1.452f + rise * (0.35f + 0.65f * back), -0.02f - cos * wide * 0.82f);
        })];
        return cuirass.Add(Plate(look.Metal, 0.008f, Collar(0.155f, 0.150f), Collar(0.08f, 0.124f), Collar(0, 0.118f)))
            .Bind(figure.Rig["Chest"]).Add(hoops);
    }

    const int Ribs = 5;

    /// <summary>Who wears the face of a beast wears its ribs as well.</summary>
    bool HasRibs => look.Mask is not null;

    /// <summary>The way of a rib over the left half of the breastplate, counted from the lowest one.</summary>
    Vector3[] Rib(float number, float above) => [.. Enumerable.Range(0, 8).Select(step =>
    {
        var share = step / 7f;
        var height = 1.180f + 0.040f * number + 0.034f * MathF.Sin(share * 2.4f) - 0.012f * share;
        return OnBreast(0.014f + (0.118f + 0.006f * number) * share, Math.Min(height, 1.378f)) + new Vector3(0, 0, above);
    })];

    /// <summary>How far the breastplate stands off, and how much farther at its middle.</summary>
    static readonly (float Height, float Above, float Bow)[] breast =
        [(1.165f, 0.044f, 0.3f), (1.215f, 0.048f, 0.6f), (1.275f, 0.054f, 0.9f), (1.320f, 0.052f, 1), (1.355f, 0.036f, 0.6f), (1.385f, 0.010f, 0)];

    Vector3 Bowed(float round, float height, float above, float bow)
    {
        var ahead = Math.Max(-MathF.Cos(round * MathF.Tau), 0);
        return character.Figure.Trunk(round, height, above + bow * (0.014f * ahead + 0.030f * MathF.Pow(ahead, 24)));
    }

    /// <summary>A point on the breastplate.</summary>
    Vector3 OnBreast(float x, float height)
    {
        var row = Math.Clamp(Array.FindIndex(breast, cut => cut.Height > height), 1, breast.Length - 1);
        var (low, high) = (breast[row - 1], breast[row]);
        var share = (height - low.Height) / (high.Height - low.Height);
        return Bowed(0.5f + x * 1.35f, height, float.Lerp(low.Above, high.Above, share) + 0.004f, float.Lerp(low.Bow, high.Bow, share));
    }

    /// <summary>Four plates over a shoulder that slide over each other, each as wide as a shield.</summary>
    MeshSketch Pauldron(bool isLeft, float size)
    {
        var (tailor, side) = (character.Tailor, isLeft ? "L" : "R");
        var rig = character.Figure.Rig;
        Vector3[] Arc(float along, float radius, float reach = 124) => [.. Enumerable.Range(-6, 13).Select(step =>
            tailor.OverShoulder(along + 0.016f * MathF.Abs(step % 3) * (radius > 0.1f ? 1 : 0), -step * reach / 6, radius * size * (1 - 0.012f * step * step * (radius > 0.1f ? 0.4f : 0)), isLeft))];
        var pauldron = new MeshSketch();
        foreach (var (tier, from) in new[] { 0.055f, 0.115f, 0.170f, 0.220f }.Index())
        {
            var (wide, share) = (0.142f - 0.011f * tier, 0.30f + 0.2f * tier);
            Vector3[][] rows = tier == 0
                ? [Arc(from + 0.03f, wide), Arc(from, wide * 0.92f), Arc(from - 0.05f, wide * 0.74f), Arc(from - 0.10f, wide * 0.36f)]
                : [Arc(from + 0.03f, wide), Arc(from, wide * 0.90f), Arc(from - 0.035f, wide * 0.72f)];
            pauldron.Add(Plate(look.Metal, 0.008f, rows).Bind(_ => BoneShares.Between(rig[$"{side} Clavicle"], rig[$"{side} UpperArm"], share)));
        }
        return pauldron;
    }

    /// <summary>Spikes grow from a shoulder, the longest in the middle, as from a broken wing.</summary>
    MeshSketch Spikes(bool isLeft, float size)
    {
        var spikes = new MeshSketch();
        foreach (var (along, degrees, part) in new[] { (0.00f, 0f, 0.20f), (0.07f, -34f, 0.15f), (0.07f, 34f, 0.15f), (0.14f, 0f, 0.15f) })
        {
            var length = part * size;
            var (root, over) = (character.Tailor.OverShoulder(along, degrees, 0.075f * size, isLeft), character.Tailor.OverShoulder(along, degrees, 0.20f * size, isLeft));
            var outwards = (over - root).Normalized();
            spikes.Add(MeshSketch.Tube([root, root + outwards * length * 0.5f, root + outwards * length * 0.8f + new Vector3(0, length * 0.22f, 0), root + outwards * length * 0.9f + new Vector3(0, length * 0.5f, 0)],
                share => new(0.032f * size * (1.03f - share)), 6)
                    .Paint(corner => Color.Lerp(horn * new Color(0.5f, 0.45f, 0.4f), horn,
                    Vector3.Distance(corner.Position, root) / length)));
        }
        var rig = character.Figure.Rig;
        return spikes.Bind(_ => BoneShares.Between(rig[isLeft ? "L Clavicle" : "R Clavicle"], rig[isLeft ? "L UpperArm" : "R UpperArm"], 0.3f)).Texture(static _ => plain);
    }

    /// <summary>A place of the picture that is white.</summary>
    static readonly Vector2 plain = MeshSketch.Box(1, 1, 1).Texture(static _ => new(0.5f, 0.5f)).Wear(Pattern.Plain, Color.White).Corners[0].TexCoord;

    /// <summary>Sleeves of iron that flare at the elbow, with fins, and plates over the backs of the hands.</summary>
    MeshSketch Gauntlets()
    {
        var figure = character.Figure;
        var (elbow, wrist) = (figure.UpperArm, figure.UpperArm + figure.Forearm);
        Vector3[] Ring(float along, float radius, float flare = 0) => [.. Enumerable.Range(0, 13).Select(step =>
            character.Tailor.OverShoulder(along - flare * MathF.Cos(step * MathF.Tau / 12), step * 30, radius, isLeft: true))];
        var arm = Plate(look.Metal, 0.007f, Ring(elbow + 0.02f, 0.080f, 0.018f), Ring(elbow + 0.07f, 0.074f, 0.01f), Ring(wrist - 0.05f, 0.050f), Ring(wrist - 0.015f, 0.048f))
            .Add(Plate(look.Metal, 0.006f, Ring(wrist - 0.005f, 0.056f), Ring(wrist - 0.040f, 0.050f)));
        foreach (var (along, length) in new[] { (0.08f, 0.12f), (0.125f, 0.10f), (0.165f, 0.07f) })
        {
            var root = character.Tailor.OverShoulder(elbow + along, 0, 0.045f, isLeft: true);
            arm.Add(MeshSketch.Tube([root, root - Figure.PalmDirection * length * 0.6f - Figure.ArmDirection * length * 0.3f, root - Figure.PalmDirection * length * 0.8f - Figure.ArmDirection * length],
                share => new(0.017f * (1.03f - share)), 5).Wear(Pattern.Metal, look.Trim));
        }
        arm.Add(MeshSketch.Sphere(0.078f, 12, 7).Move(figure.Rig.Joint("L Forearm") + Figure.ArmDirection * 0.008f).Wear(Pattern.Metal, look.Metal));          // nobody looks into the sleeve
        arm.Bind(figure.Rig["L Forearm"]);
        var hand = figure.Rig.Joint("L Hand") - Figure.PalmDirection * 0.016f;
        for (var row = 0; row < 3; row++)
            arm.Add(MeshSketch.Sphere(1, 8, 4).Scale(0.052f - 0.004f * row, 0.024f, 0.030f).Turn(Vector3.UnitY, 90).Turn(Vector3.UnitZ, -44)
                .Move(hand + Figure.ArmDirection * (0.02f + 0.034f * row)).Wear(Pattern.Metal, look.Metal).Bind(figure.Rig["L Hand"]));
        return arm.Double(figure.Rig);
    }

    /// <summary>Plates in three rows hang around the hips and strike together at every step; the legs are seen between them.</summary>
    MeshSketch Tassets()
    {
        var figure = character.Figure;
        var tassets = new MeshSketch();
        foreach (var (i, round) in new[] { 0.10f, 0.215f, 0.33f, 0.425f, 0.575f, 0.67f, 0.785f, 0.90f }.Index())
        {
            var (half, length) = (0.052f, i is 1 or 2 or 5 or 6 ? 0.130f : 0.095f);
            for (var row = 2; row >= 0; row--)
            {
                var top = 1.035f - row * length * 0.82f;
                Vector3[] Edge(float down, float above, float point = 0) => [.. new[] { -1f, -0.5f, 0, 0.5f, 1 }.Select(side =>
                    figure.Trunk(round + side * half * (1 + 0.10f * row), 0.97f, above + 0.05f + 0.034f * row) with { Y = top - down - point * (1 - MathF.Abs(side)) })];
                var hangs = figure.SkirtShares(Edge(length * 0.5f, 0)[2]);
                tassets.Add(Plate(look.Metal, 0.006f, Edge(length, 0.022f, 0.028f), Edge(length * 0.5f, 0.016f), Edge(0, 0)).Bind(_ => hangs));
            }
        }
        return tassets.Add(Girdle().Bind(figure.SkirtShares));
    }

    /// <summary>A belt as wide as a hand with a boss of gold; who wears no coat has a cloth before and behind him.</summary>
    MeshSketch Girdle()
    {
        var (tailor, figure) = (character.Tailor, character.Figure);
        var girdle = tailor.Trunk(0.985f, 1.065f, static _ => 0.072f, 4, 20).Wear(Pattern.Leather, dyes.Deep)
            .Add(MeshSketch.Lathe([new(0.066f, 0), new(0.062f, 0.016f), new(0.040f, 0.020f), new(0.030f, 0.036f), new(0, 0.042f)], 12)
                .Turn(Vector3.UnitX, 90).Move(figure.Front(0, 1.025f, 0.070f)).Wear(Pattern.Metal, look.Trim));
        if (look.Robe is not null) return girdle;
        foreach (var (from, to) in new[] { (0.42f, 0.58f), (-0.10f, 0.10f) })
            girdle.Add(tailor.Drape(from, to, 1.00f, 0.40f, 0.085f, 9, 7, folds: 0.6f).Line().Wear(Pattern.Panel, dyes.Tribe));
        return girdle;
    }

    /// <summary>Iron from the thigh to the toes: a knee like a beak, a shin like a keel, and feet that leave prints in stone.</summary>
    MeshSketch Greaves()
    {
        var (figure, tailor) = (character.Figure, character.Tailor);
        Vector3[] Ring(float height, float wide, float deep, float ahead, float keel = 0) => [.. Enumerable.Range(0, 13).Select(step =>
        {
            var (sin, cos) = MathF.SinCos(step * MathF.Tau / 12);
            return tailor.LegAt(height) + new Vector3(-sin * wide, keel * Math.Max(-cos, 0), -cos * deep + ahead + MathF.Abs(keel) * 0.4f * Math.Max(-cos, 0));
        })];
        var (thigh, calf, foot) = (figure.Rig["L Thigh"], figure.Rig["L Calf"], figure.Rig["L Foot"]);
        var leg = Plate(look.Metal, 0.007f, Ring(0.54f, 0.098f, 0.104f, 0.004f), Ring(0.64f, 0.096f, 0.102f, 0.004f), Ring(0.86f, 0.105f, 0.112f, 0)).Bind(thigh)
            .Add(Plate(look.Metal, 0.007f, Ring(0.13f, 0.084f, 0.098f, -0.002f), Ring(0.24f, 0.074f, 0.088f, -0.004f), Ring(0.36f, 0.086f, 0.100f, -0.012f), Ring(0.47f, 0.074f, 0.084f, -0.002f, 0.05f)).Bind(calf))
            .Add(Plate(look.Metal, 0.006f, Ring(0.085f, 0.094f, 0.108f, 0), Ring(0.15f, 0.076f, 0.088f, -0.002f)).Bind(_ => BoneShares.Between(calf, foot, 0.5f)));
        Vector3[] Knee(float height, float reach, float ahead) => [.. Enumerable.Range(-3, 7).Select(step =>
        {
            var (sin, cos) = MathF.SinCos(step * 0.48f);
            return tailor.LegAt(height) + new Vector3(sin * 0.090f, 0, 0.045f + cos * ahead - 0.02f) + new Vector3(0, reach * cos, 0);
        })];
        leg.Add(Plate(look.Metal, 0.007f, Knee(0.43f, 0, 0.070f), Knee(0.495f, 0, 0.110f), Knee(0.56f, 0.02f, 0.085f), Knee(0.60f, 0.055f, 0.060f)).Bind(_ => BoneShares.Between(calf, thigh, 0.5f)));

        // A thorn on each knee, and a spine of gold down the shin.
        leg.Add(MeshSketch.Lathe([new(0.050f, 0), new(0.047f, 0.014f), new(0.026f, 0.020f), new(0.019f, 0.034f), new(0, 0.095f)], 10)
            .Turn(Vector3.UnitX, 78).Move(tailor.LegAt(0.50f) + new Vector3(0, 0, 0.128f)).Wear(Pattern.Metal, look.Trim)
            .Bind(_ => BoneShares.Between(calf, thigh, 0.5f)))
            .Add(MeshSketch.Tube([.. new[] { (0.14f, 0.098f), (0.24f, 0.088f), (0.34f, 0.094f), (0.43f, 0.100f) }
                .Select(point => tailor.LegAt(point.Item1) + new Vector3(0, 0, point.Item2))], share => new(0.006f + 0.010f * share), 5)
                .Wear(Pattern.Metal, look.Trim).Bind(calf));

        var (ankle, toe) = (figure.Rig.Joint("L Foot"), figure.Rig.Joint("L Toe"));
        var sole = ankle with { Y = 0 };
        Vector3[] Foot(float z, float wide, float high, float low = 0.004f) => [.. Enumerable.Range(0, 9).Select(step =>
        {
            var turn = MathF.SinCos(step * MathF.PI / 8);
            return new Vector3(sole.X - turn.Cos * wide, low + turn.Sin * high, z);
        })];
        foreach (var (from, wide, high) in new[] { (ankle.Z + 0.02f, 0.074f, 0.118f), (ankle.Z + 0.075f, 0.078f, 0.092f), (ankle.Z + 0.125f, 0.076f, 0.070f) })
            leg.Add(Plate(look.Metal, 0.005f, Foot(from + 0.065f, wide * 1.05f, high * 0.92f), Foot(from, wide * 0.98f, high)).Bind(foot));
        leg.Add(Plate(look.Metal, 0, Foot(toe.Z + 0.085f, 0.030f, 0.030f), Foot(toe.Z + 0.060f, 0.066f, 0.050f), Foot(toe.Z + 0.02f, 0.074f, 0.062f)).Bind(figure.Rig["L Toe"]))
            .Add(Plate(look.Metal, 0, Foot(ankle.Z - 0.085f, 0.04f, 0.06f), Foot(ankle.Z - 0.05f, 0.066f, 0.10f), Foot(ankle.Z + 0.04f, 0.070f, 0.12f)).Bind(foot));
        return leg.Double(figure.Rig);
    }
}
