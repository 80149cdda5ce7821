/*
 * Builds a warlord's weapons out of simple shapes, and the trail that their edges leave in the
 * air. An Arms value holds functions instead of meshes, so that one value serves any warlord and
 * takes on his dyes, trim and ember only when it is called. Weapons are modelled upright with the
 * fist at the origin and height along Y; InFist then lays them into the hand and enlarges them.
 * Heel and Tip are given in the same upright space and are scaled by the same Weight in Wake, so
 * they have to follow when a weapon's form changes.
 */
using Vantor.ContentArt.Modelling;
using Vantor.ContentArt.People;
using Vantor.Engine;
using static Vantor.ContentArt.People.Dye;

namespace Vantor.ContentArt.Creatures;

sealed partial class Warlord
{
    /// <summary>The weapon of a warlord, upright around the fist.</summary>
    /// <param name="Heel">The place where its edge begins.</param>
    /// <param name="Weight">Its size against what a man could lift.</param>
    sealed record Arms(Func<Warlord, MeshSketch> Iron, Vector3 Heel, Vector3 Tip, float Weight = 1.32f)
    {
        /// <summary>The parts of the weapon that glow in its owner's colour.</summary>
        public Func<Warlord, MeshSketch> Fire { get; init; } = static _ => new();

        /// <summary>A blade that glows as a whole.</summary>
        public Func<Warlord, MeshSketch>? Blade { get; init; }

        /// <summary>
        /// Heel and Tip repeat numbers from the shapes below: the trident's tip at 1.50 is the last
        /// section of its middle prong, the scythe's is the last point of Reap. The cleaver's Iron
        /// is only its hilt, as its blade is built apart.
        /// </summary>
        public static readonly Arms
            Glaive = new(static lord => Weapon.ForgeOf(grade: 6, lord.dyes).Glaive(), new(0, 0.64f, -0.05f), new(0, 1.19f, -0.05f)),
            Trident = new(static lord => lord.Shaft().Add(lord.Trident()), new(0, 0.80f, 0), new(0, 1.50f, 0))
                { Fire = static lord => lord.Stone() },
            Scythe = new(static lord => lord.Shaft().Add(lord.Scythe()), new(0, 1.04f, 0.20f), new(0, 0.74f, 0.80f))
                { Fire = static lord => lord.Stone().Add(lord.Harvest()) },
            Maul = new(static lord => lord.Shaft().Add(lord.Maul()), new(0, 0.70f, 0), new(0, 1.30f, 0), Weight: 1.1f)
                { Fire = static lord => lord.Stone().Add(lord.Grooves()) },
            Cleaver = new(static lord => lord.Hilt(), new(0, 0.34f, 0.16f), new(0, 1.20f, 0.18f), Weight: 1.1f)
                { Blade = static lord => lord.Cleaver() };
    }

    /// <summary>Puts a weapon into the right hand, at its size; it grows around the fist, so that the grip stays there.</summary>
    MeshSketch InFist(MeshSketch weapon)
    {
        var (figure, grip) = (character.Figure, character.Figure.Rig.Joint("R Weapon"));
        // Scaling happens about the grip: it is moved to the origin, the weapon grows, and it is
        // moved back. With a Weight of 1.32, a point 0.10 from the grip ends 0.132 away, while the
        // grip itself stays put. Tribe and kind are those that the trail's own Wake uses; were
        // they to differ, the trail would leave the edge.
        return weapon.Transform(new Weapon(figure, tribe: 3, kind: 1).InHand("R")).Bind(figure.Rig["R Weapon"])
            .Move(-grip).Scale(arms.Weight).Move(grip);
    }

    /// <summary>The glowing trail that the edge leaves in the air.</summary>
    ModelNode Wake()
    {
        var size = arms.Weight * look.Bulk.Trunk;
        // Both colours are the ember's; only the opacity falls, from 60 to 00, so the trail fades
        // without changing its hue.
        var wake = character.Figure.Wake(arms.Heel, arms.Tip, size, "BlazeGlow", (Hex(ember, "60"), Hex(ember, "00")), slowest: 9, seconds: 0.14f);
        if (arms.Blade is not null)
        {
            var burning = Flying("Burning", ("Material", "Effects/SparkGlow.mat"), ("Rate", "60"),
                ("Shape", "Box"), ("BoxSize", "0.04 1.05 0.05"), ("StaysBehind", "True"), ("Life", "0.3 0.9"),
                ("Speed", "0 0.6"), ("Gravity", "-0.1"), ("Unrest", "0.8"), ("Size", "0.04 0.12"), ("StartColor", Hex(ember, "FF")));
            // The wake's node starts at the heel and its Y runs along the edge, so half the length
            // is the middle of the blade. The cleaver's edge is 0.86 long; at a Weight of 1.1 and
            // a Trunk of 1 the sparks sit 0.47 up.
            burning.Position = new(0, Vector3.Distance(arms.Heel, arms.Tip) * size / 2, 0);
            wake.Add(burning);
        }
        return wake;
    }

    /// <summary>
    /// Fractions are cut off, so 0.5 gives 127 and "7F". Each part of the colour must lie from 0 to
    /// 1: 1.2 would give 306, whose three digits shift all that follow.
    /// </summary>
    static string Hex(Color color, string opacity) => $"{(int)(color.R * 255):X2}{(int)(color.G * 255):X2}{(int)(color.B * 255):X2}{opacity}";

    /// <summary>
    /// The pole that trident, scythe and maul share. It reaches from -0.42 to 0.88, with a spike
    /// below.
    /// </summary>
    MeshSketch Shaft()
    {
        var shaft = MeshSketch.Cylinder(0.023f, 1.30f, 9).Move(0, -0.42f, 0).Wear(Pattern.Wood, dyes.Tribe * new Color(0.55f, 0.5f, 0.5f))
            .Add(MeshSketch.Cone(0.030f, 0.17f, 5).Turn(Vector3.UnitX, 180).Move(0, -0.42f, 0).Wear(Pattern.Metal, dyes[Steel]));
        foreach (var (from, length) in new[] { (-0.13f, 0.28f), (0.32f, 0.16f) })
            shaft.Add(MeshSketch.Cylinder(0.027f, length, 9).Move(0, from, 0).Wear(Pattern.Grip, dyes[Leather]));
        // The rings hide seams: the lowest covers the joint with the spike, the next four the ends
        // of both leather grips, the last the foot of the socket. Whoever moves a grip must move
        // its rings, too.
        foreach (var height in new[] { -0.45f, -0.16f, 0.14f, 0.29f, 0.47f, 0.70f })
            shaft.Add(MeshSketch.Lathe([new(0.024f, 0), new(0.038f, 0.010f), new(0.030f, 0.020f), new(0.038f, 0.032f),
                new(0.024f, 0.044f)], 9).Move(0, height, 0).Wear(Pattern.Metal, look.Trim));
        // The socket from 0.72 to 0.94 swallows the pole's end at 0.88 and the roots of the
        // trident's and the scythe's heads.
        return shaft.Add(MeshSketch.Lathe([new(0.026f, 0.72f), new(0.060f, 0.76f), new(0.044f, 0.82f), new(0.064f, 0.90f),
            new(0.030f, 0.94f)], 10).Wear(Pattern.Metal, look.Trim));
    }

    MeshSketch Trident()
    {
        // Each section is a diamond whose breadth changes while its thickness stays, so the prong
        // ends in a short ridge across X, not in a point.
        var head = MeshSketch.Loft([Edge(0.88f, 0.030f), Edge(0.98f, 0.060f), Edge(1.06f, 0.036f), Edge(1.12f, 0.070f),
            Edge(1.28f, 0.042f), Edge(1.50f, 0.001f)]).Flat();
        foreach (var side in new[] { -1, 1 })
            head.Add(MeshSketch.Tube(Tailor.Curve([new(0, 0.86f, 0), new(0, 0.85f, side * 0.12f), new(0, 0.95f, side * 0.21f),
                new(0, 1.10f, side * 0.20f), new(0, 1.30f, side * 0.155f)], 2),
                static share => new Vector2(0.014f, 0.040f) * (1.04f - share * share), 4))
                .Add(MeshSketch.Tube([new(0, 0.90f, side * 0.16f), new(0, 0.84f, side * 0.24f), new(0, 0.74f, side * 0.25f)],
                    static share => new Vector2(0.012f, 0.026f) * (1.04f - share), 4));
        return head.Flat().Wear(Pattern.Metal, dyes[Steel]);

        static Vector3[] Edge(float y, float wide) => [new(0, y, wide), new(0.018f, y, 0), new(0, y, -wide), new(-0.018f, y, 0)];
    }

    /// <summary>The way of the scythe's blade from its heel to its tip.</summary>
    static List<Vector3> Reap() =>
        Tailor.Curve([new(0, 0.84f, -0.10f), new(0, 1.00f, 0.10f), new(0, 1.06f, 0.34f), new(0, 0.97f, 0.60f), new(0, 0.74f, 0.80f)], 3);

    /// <summary>
    /// The section of the scythe's blade at a share of its way: the thickness stays, the breadth
    /// shrinks from 0.112 at the heel over 0.085 halfway to 0.002 at the tip. Harvest measures with
    /// it as well, which keeps the glow on the blade.
    /// </summary>
    static Vector2 Wing(float share) => new(0.016f, 0.110f * (1.02f - share * share));

    MeshSketch Scythe()
    {
        var way = Reap();
        var scythe = MeshSketch.Tube(way, Wing, 4, up: Vector3.UnitY);
        // Seven thorns stand on points 1 to 7 of the way, so Reap must give at least eight. They
        // shrink from 0.121 to 0.067 and lean from -16 to 68 degrees, following the bend.
        for (var thorn = 1; thorn < 8; thorn++)
            scythe.Add(MeshSketch.Cone(0.016f, 0.13f - 0.009f * thorn, 4).Turn(Vector3.UnitX, -30 + 14 * thorn)
                .Move(way[thorn] + new Vector3(0, 0.06f * (1 - thorn / 11f), 0)));
        return scythe.Flat().Wear(Pattern.Metal, dyes[Steel]);
    }

    MeshSketch Maul()
    {
        // The head is built around Y with its middle at 0 and is laid across the shaft only at the
        // end. Grooves builds in the same way, so its eight sides, its turn and its height of 1.02
        // must match these.
        var head = MeshSketch.Lathe([new(0.09f, -0.27f), new(0.165f, -0.24f), new(0.175f, -0.14f), new(0.135f, -0.09f), new(0.135f, 0.09f),
            new(0.175f, 0.14f), new(0.165f, 0.24f), new(0.09f, 0.27f)], 8).Flat().Wear(Pattern.Metal, dyes[Dye.Iron]);
        foreach (var ring in new[] { -0.115f, 0.115f })
            head.Add(MeshSketch.Lathe([new(0.150f, ring - 0.018f), new(0.172f, ring - 0.010f), new(0.172f, ring + 0.010f),
                new(0.150f, ring + 0.018f)], 8).Wear(Pattern.Metal, look.Trim));
        // Each cone is laid flat and moved out before it is turned around the head, which spreads
        // eight of them 45 degrees apart at either end. Their roots at 0.15 lie inside the metal,
        // so no gap shows.
        foreach (var end in new[] { -1, 1 })
            for (var thorn = 0; thorn < 8; thorn++)
                head.Add(MeshSketch.Cone(0.026f, 0.10f, 5).Turn(Vector3.UnitX, 90).Move(0, end * 0.19f, 0.15f)
                    .Turn(Vector3.UnitY, thorn * 45 + 22).Wear(Pattern.Metal, dyes[Steel]));
        return head.Turn(Vector3.UnitX, 90).Move(0, 1.02f, 0)
            .Add(MeshSketch.Cone(0.045f, 0.22f, 5).Move(0, 1.15f, 0).Wear(Pattern.Metal, look.Trim));
    }

    /// <summary>
    /// The stone lies in the socket's side. There the metal is about 0.050 wide, and the stone
    /// reaches 0.034 + 0.028 = 0.062, so that 0.012 of it stands out.
    /// </summary>
    MeshSketch Stone() => MeshSketch.Sphere(0.040f, 8, 6).Scale(0.7f, 1, 1).Move(0.034f, 0.845f, 0).Double().Paint(ember);

    /// <summary>The glowing grooves around the maul's head, between its bands and along its rims.</summary>
    MeshSketch Grooves()
    {
        // Each groove is a ridge whose feet lie Half deeper than its crest. Around the neck the
        // crest at 0.140 rises 0.005 above metal of 0.135, while the feet at 0.129 are hidden; a
        // slimmer ring would vanish in the head.
        const float Half = 0.011f;
        (float At, float Radius)[] grooves = [(-0.262f, 0.118f), (-0.062f, 0.140f), (0, 0.140f), (0.062f, 0.140f), (0.262f, 0.118f)];
        return MeshSketch.Of(grooves.Select(static groove =>
            MeshSketch.Lathe([new(groove.Radius - Half, groove.At - Half), new(groove.Radius, groove.At),
                new(groove.Radius - Half, groove.At + Half)], 8)))
            .Turn(Vector3.UnitX, 90).Move(0, 1.02f, 0).Paint(ember);
    }

    /// <summary>The glow along the scythe's inner edge.</summary>
    MeshSketch Harvest()
    {
        var way = Reap();
        return MeshSketch.Tube([.. way.Select((point, i) =>
        {
            // The direction comes from the neighbours on both sides; at either end the point
            // itself stands in for the missing one.
            var along = (way[Math.Min(i + 1, way.Count - 1)] - way[Math.Max(i - 1, 0)]).Normalized();
            // Moves the point at right angles to the way, within the blade's plane. Where the
            // blade runs straight forward this is downwards, to the hollow side.
            return point - new Vector3(0, along.Z, -along.Y) * (0.72f * Wing(i / (way.Count - 1f)).Y);
        })], static share => new(0.011f * (1.1f - share)), 5).Paint(Hot);
    }

    /// <summary>The outline of the cleaver from its heel to its tip: how high, and how far its back and its edge lie from the middle.</summary>
    static readonly (float Y, float Back, float Edge)[] cuts =
    [
        (0.22f, -0.030f, 0.035f), (0.27f, -0.050f, 0.080f), (0.30f, -0.052f, 0.190f), (0.35f, -0.055f, 0.165f), (0.48f, -0.066f, 0.178f),
        (0.62f, -0.080f, 0.208f), (0.76f, -0.092f, 0.246f), (0.88f, -0.098f, 0.272f), (0.95f, -0.175f, 0.276f), (1.00f, -0.086f, 0.270f),
        (1.09f, -0.050f, 0.240f), (1.18f, 0.004f, 0.190f), (1.26f, 0.070f, 0.135f), (1.31f, 0.112f, 0.118f),
    ];

    /// <summary>
    /// Width comes first here, as Profile is to give widths. The three tables must keep their
    /// order, since static fields are filled from top to bottom and each of the later ones reads
    /// those above.
    /// </summary>
    static readonly (float, float)[] edge = [.. cuts.Select(static cut => (cut.Edge, cut.Y))];

    /// <summary>The blade's outline in finer steps than its cuts: the edge is one sweep, the back has corners.</summary>
    static readonly (float Y, float Back, float Edge)[] outline = [.. Enumerable.Range(0, 4 * (cuts.Length - 1) + 1).Select(static step => {
        // Four steps lead from one cut to the next, which makes 53 rows of 14 cuts. Step 6 lies
        // halfway between cuts 1 and 2, at a height of 0.285; the last step has a share of 0 and
        // is the last cut itself.
        var (from, to, share) = (cuts[step / 4], cuts[Math.Min(step / 4 + 1, cuts.Length - 1)], step % 4 / 4f);
        var (width, _) = Profile(edge, step / (4f * (cuts.Length - 1)));
        return (float.Lerp(from.Y, to.Y, share), float.Lerp(from.Back, to.Back, share), width);
    })];

    /// <summary>The blade of the cleaver, which glows: white-hot along its edge, dark towards its thick back.</summary>
    MeshSketch Cleaver()
    {
        const float Scales = 4;                                                   // along the blade
        var (black, worn) = (look.Metal * new Color(0.42f, 0.40f, 0.44f), look.Metal * new Color(1.25f, 1.10f, 1.15f));
        // From the edge to the back: the share of the way, half the thickness, the colour and how cool it is.
        (float Share, float Thick, Color Color, float Cool)[] columns =
        [
            (0, 0, Hot, 0), (0.035f, 0.003f, Hot, 0.05f), (0.11f, 0.008f, ember, 0.45f), (0.25f, 0.014f, worn, 1), (0.27f, 0.021f, worn, 1),
            (0.30f, 0.021f, black, 1), (0.74f, 0.022f, black, 1), (0.76f, 0.014f, ember, 0.2f),
            (0.79f, 0.014f, ember, 0.2f), (0.81f, 0.029f, worn, 1),
            (1, 0.026f, Color.Lerp(black, worn, 0.4f), 1), (1, 0, black, 1),
        ];
        // Only one half is built. Its first and last columns have no thickness and so lie on the
        // middle plane, where the mirrored half closes the blade.
        var side = new MeshSketch();
        for (var cut = 0; cut + 1 < outline.Length; cut++)
            for (var column = 0; column + 1 < columns.Length; column++)
            {
                // Strip 5 is the black field from 0.30 to 0.74 of the way. A column put in before
                // it would shift this number. Every other strip gets a negative texture coordinate
                // instead of a place among the scales.
                var hasScales = column == 5;
                side.Quad(Spot(cut, column), Spot(cut, column + 1), Spot(cut + 1, column + 1), Spot(cut + 1, column));

                Corner Spot(int cut, int column)
                {
                    var ((y, back, edge), (share, thick, color, cool)) = (outline[cut], columns[column]);
                    // Where back and edge are closer than 0.12 the blade thins in proportion. By
                    // the last cut's numbers they are 0.006 apart, which leaves a twentieth of the
                    // thickness.
                    var slim = MathF.Min(1, (edge - back) / 0.12f);                    // towards the tip
                    var z = float.Lerp(edge, back, share);
                    return new(new(thick * slim, y, z))
                    {
                        Color = color.WithAlpha(cool), TexCoord = hasScales ? new(0.05f + y * Scales, 0.4f + z * 1.1f) : new(-1, 0),
                    };
                }
            }
        // Smoothing comes before the mirrored half is added, so it works on one side alone and the
        // edge between the two stays sharp.
        return side.Smooth(24).Add(side.Copy().Mirror());
    }

    /// <summary>The cleaver's hilt.</summary>
    MeshSketch Hilt()
    {
        // The grip ends at 0.16 inside the guard, and the guard reaches to 0.30, beyond the
        // blade's foot at 0.22, so both joints are covered.
        var hilt = MeshSketch.Cylinder(0.019f, 0.42f, 8).Move(0, -0.26f, 0).Wear(Pattern.Grip, dyes[Black])
            .Add(MeshSketch.Lathe([new(0.012f, -0.36f), new(0.040f, -0.34f), new(0.046f, -0.29f), new(0.022f, -0.25f)], 8)
                .Wear(Pattern.Metal, look.Trim))
            .Add(MeshSketch.Lathe([new(0.020f, 0.12f), new(0.050f, 0.16f), new(0.042f, 0.21f), new(0.058f, 0.27f), new(0.034f, 0.30f)], 10)
                .Scale(0.8f, 1, 1.3f).Wear(Pattern.Metal, look.Trim));
        foreach (var jaw in new[] { -1, 1 })
            hilt.Add(MeshSketch.Tube([new(0, 0.24f, jaw * 0.05f), new(0, 0.29f, jaw * 0.10f), new(0, 0.38f, jaw * 0.085f + 0.02f)],
                static share => new Vector2(0.032f, 0.026f) * (1.05f - share), 6).Wear(Pattern.Metal, look.Trim));
        // Three rings hang on the blade's back, each in the blade's own plane. The appended point
        // closes the circle. Their z follows the back's slant, so that they just touch it; a
        // change to the cuts there must be repeated here.
        foreach (var (y, z) in new[] { (0.44f, -0.075f), (0.58f, -0.090f), (0.72f, -0.102f) })
            hilt.Add(MeshSketch.Tube(
                [.. MeshSketch.Ring(default, 0.028f, 0.028f, 10).Append(new(0, 0, -0.028f))
                    .Select(point => new Vector3(0, y + point.X, z - 0.014f + point.Z))],
                static _ => new(0.007f), 5).Wear(Pattern.Metal, look.Trim));
        return hilt;
    }
}
