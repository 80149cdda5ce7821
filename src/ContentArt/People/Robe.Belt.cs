/*
 * Builds the belt of a robe as one mesh, and the dye of the sash decides which kind. Belt lays
 * wound cloth around the waist, then puts a band over it at a slightly greater distance from the
 * body, then the ornaments. A leather sash ends there with metal fittings and a pendant, while a
 * cloth one gets a bow with two ends in front and ribbons behind. Each part is dyed before it
 * joins parts of another dye. Parts that hug the waist follow the trunk's shares, whereas the bow,
 * pendant and ribbons are bound to the sash's own bones so that they can swing.
 */
using Vantor.ContentArt.Modelling;
using static Vantor.ContentArt.People.Dye;

namespace Vantor.ContentArt.People;

sealed partial record Robe
{
    /// <summary>The man's height in metres at which the belt is closed.</summary>
    const float Knot = 1.100f;

    /// <summary>
    /// A sash with a cord around it, a bow before the left hip and ribbons behind, whose ends swing; or a leather belt with a buckle.
    /// </summary>
    MeshSketch Belt(Tailor tailor, Dyes dyes)
    {
        var (figure, isLeather) = (tailor.Figure, Sash is Leather or Black);
        var thick = figure.IsWoman ? 0.021f : 0.023f;
        // The band dips by edge at its two rims only, so that they sink towards the cloth beneath.
        // The comparison is exact, so it works only while Trunk hands over from and to unchanged.
        MeshSketch Layer(float from, float to, float above, float edge) =>
            tailor.Trunk(from, to, height => height == to || height == from ? above - edge : above, 4, 20);
        if (isLeather)
            return Wound(figure, 1.036f, 1.162f, thick + 0.004f).Wear(Pattern.Sash, dyes[Main == Tribe ? Deep : Tribe])
                .Add(Layer(1.066f, 1.134f, thick + 0.009f, 0.006f).Wear(Pattern.Leather, dyes[Sash]))
                .Add(Fittings(tailor, dyes, thick + 0.009f)).Add(Pendant(tailor, dyes));

        var belt = Wound(figure, 1.040f, figure.IsWoman ? 1.170f : 1.150f, thick).Wear(Pattern.Sash, dyes[Sash]);
        belt.Add(Ribbons(tailor, dyes));
        // At the quarters 0, 0.25, 0.5, 0.75 and 1 of the way round, X becomes 1, 0, 1, 0 and 1,
        // so neighbouring pictures meet at equal values, also where the circle closes.
        if (Cloth == Pattern.Brocade)                                        // an embroidered girdle, its picture mirrored four times around
            belt.Add(Layer(Knot - 0.036f, Knot + 0.036f, thick + 0.006f, 0.005f)
                .Texture(static corner => corner.TexCoord with { X = MathF.Abs(corner.TexCoord.X * 4 % 2 - 1) })
                .Wear(Pattern.Girdle, dyes[White])).Add(Pendant(tailor, dyes));
        else belt.Add(Layer(Knot - 0.012f, Knot + 0.012f, thick + 0.006f, 0.005f).Wear(Pattern.Weave, dyes[Cord]).Fine());

        // Before embroidered cloth the bow sits at the hip.
        var knot = figure.Front(Over.HasFlag(Over.Bands) ? 0.080f : 0.052f, Knot, thick + 0.008f);
        var bow = Bow(Vector3.UnitZ).Move(knot);
        foreach (var (x, longest) in new[] { (-0.014f, 0.62f), (0.016f, 0.50f) })
        {
            // The tip lies at Knot - length. With a hem at 0.60 the left end is cut to 1.05 - 0.60
            // + 0.014 = 0.464 and stops at 0.636; the other stops at 0.666, so the two stay
            // uneven.
            var length = Math.Min(longest, 1.05f - Hem - x);                         // an end never reaches below the hem
            var end = tailor.Strip([new(knot.X + x * 0.4f, Knot - 0.01f, knot.Z), new(knot.X + x * 1.3f, Knot - length * 0.45f, knot.Z + 0.024f),
                new(knot.X + x * 2.2f, Knot - length, knot.Z + 0.046f)], 0.040f, 0.005f);
            bow.Add(x < 0 ? end : end.Fine());                                       // from afar one end is enough
        }
        // The brooch joins only after this, or it would be dyed as the sash; the binding comes
        // last so that bow, ends and brooch swing together.
        bow.Smooth(60).Wear(Pattern.Weave, dyes[Sash]);
        if (Cloth == Pattern.Brocade) bow.Add(Brooch(dyes).Move(knot + new Vector3(0, 0, 0.012f)));
        return belt.Add(bow.Bind(figure.Rig["Sash"]));
    }

    static MeshSketch Brooch(Dyes dyes)
    {
        var ring = MeshSketch.Lathe([new(0.0215f, 0), new(0.0225f, 0.004f), new(0.0185f, 0.007f), new(0.0150f, 0.004f)], 14);
        for (var bead = 0; bead < 8; bead++)
            ring.Add(MeshSketch.Sphere(0.0036f, 5, 3).Move(0.0235f, 0.002f, 0).Turn(Vector3.UnitY, bead * 45));
        var jade = MeshSketch.Sphere(0.0160f, 10, 5).Scale(1, 0.5f, 1).Move(0, 0.003f, 0).Wear(Pattern.Jade, dyes[Jade]);
        // The turn makes the ring face forwards, and only then does the scale squash its height;
        // before the turn it would flatten its depth.
        return ring.Smooth(60).Wear(Pattern.Metal, dyes[Gold]).Add(jade)
            .Turn(Vector3.UnitX, 90).Scale(1, 0.86f, 1).Fine();
    }

    /// <summary>Cloth that is wound around the waist three times.</summary>
    static MeshSketch Wound(Figure figure, float from, float to, float thick)
    {
        const int Rings = 10, Points = 24;
        return MeshSketch.Loft([.. Enumerable.Range(0, Rings + 1).Select(ring => Enumerable.Range(0, Points).Select(point => {
            // The cosine crowds the rings at both edges: the first step covers 0.024 of the
            // height, a middle one 0.155.
            var (up, round) = (0.5f - 0.5f * MathF.Cos(MathF.PI * ring / Rings), (float)point / Points);          // the cloth's edges are round
            // This is 0 in the grooves, where the bracket is a whole number, and three turns fit
            // because up counts three times. The slant repeats after a full round, so the cloth
            // closes without a step.
            var wound = MathF.Abs(MathF.Sin((3 * up + 0.22f * MathF.Sin(round * 2 * MathF.PI + 0.7f)) * MathF.PI));
            // The root keeps ridges broad and grooves narrow. At a thick of 0.021 the cloth lies
            // between 0.014 and 0.022 from the body, and its outermost rings 0.006 nearer.
            return figure.Trunk(round, from + (to - from) * up, thick - 0.007f + 0.008f * MathF.Sqrt(wound) - (ring is 0 or Rings ? 0.006f : 0));
        }).ToArray())], startCap: false, endCap: false).Smooth(80).Bind(figure.TrunkShares);
    }

    /// <summary>
    /// A cord dyed as the sash would not stand out from it, hence the accent.
    /// </summary>
    Dye Cord => Trim == Sash ? Accent : Trim;

    static MeshSketch Bow(Vector3 outwards)
    {
        var bow = MeshSketch.Sphere(1, 7, 4).Scale(0.015f, 0.019f, 0.013f).Move(outwards * 0.004f);
        foreach (var side in new[] { -1f, 1f })
        {
            Vector3 At(float aside, float high, float out_) => new Vector3(side * aside, high, 0) + outwards * out_;
            bow.Add(MeshSketch.Tube(Tailor.Curve([At(0, 0.002f, 0), At(0.030f, 0.010f, 0.016f), At(0.062f, 0.002f, 0.018f),
                At(0.072f, -0.008f, 0.006f), At(0.038f, -0.004f, -0.003f), At(0, 0, 0)], steps: 2),
                share => new(0.0018f, 0.007f + 0.013f * MathF.Sin(share * MathF.PI)), 4, up: Vector3.UnitY));
        }
        // Only what exists by now is marked as fine, so an end that a caller adds later can still
        // be seen from afar.
        return bow.Fine();
    }

    /// <summary>The sash's long ends, knotted at the back, which fly behind a runner.</summary>
    MeshSketch Ribbons(Tailor tailor, Dyes dyes)
    {
        var figure = tailor.Figure;
        var (upper, lower) = (figure.Rig["Sash Back 1"], figure.Rig["Sash Back 2"]);
        var knot = figure.Front(0, Knot, 0.034f, isBack: true);
        var ribbons = Bow(-Vector3.UnitZ).Scale(1.15f).Move(knot);
        foreach (var (x, longest) in new[] { (-0.030f, 0.74f), (0.026f, 0.62f) })
        {
            var length = Math.Min(longest, Knot - Hem - 0.03f);
            var ribbon = tailor.Strip([.. Enumerable.Range(0, 8).Select(step =>
            {
                var down = length * step / 7;
                // The phase x * 60 differs for the two ribbons, so they do not wave in step.
                return new Vector3(x * (0.3f + 2.4f * down) + 0.012f * MathF.Sin(down * 11 + x * 60), Knot - 0.01f - down,
                    Math.Min(knot.Z - 0.010f, tailor.Behind(Knot - down, 0.060f)));
            })], 0.052f, 0.005f);
            ribbons.Add(x < 0 ? ribbon : ribbon.Fine());
        }
        // The share is 0 at 0.70 and 1 at 0.82 of the figure's scaled height, and lies outside
        // that range along the rest of the ribbon.
        return ribbons.Smooth(60).Bind(point => BoneShares.Between(lower, upper, (point.Y - figure.Height(0.70f)) / 0.12f))
            .Wear(Pattern.Weave, dyes[Sash]);
    }

    /// <summary>Jade on a cord with a long tassel, over the left hip.</summary>
    static MeshSketch Pendant(Tailor tailor, Dyes dyes)
    {
        var figure = tailor.Figure;
        var place = figure.Front(0.100f, Knot - 0.025f, 0.030f);
        // The string leans forwards by a tenth of its drop. The jade, 0.024 in radius around
        // 0.120, spans 0.096 to 0.144, and so meets the cord's end at 0.10 and the tassel's start
        // at 0.145.
        Vector3 Below(float metres) => place + new Vector3(0.004f, -metres, metres * 0.10f);
        var cord = MeshSketch.Tube([Below(0), Below(0.10f)], _ => new(0.0035f), 3).Wear(Pattern.Weave, dyes[Dye.Red]);
        var jade = MeshSketch.Lathe([new(0.024f, -0.004f), new(0.024f, 0.004f), new(0.009f, 0.004f), new(0.009f, -0.004f)], 7)
            .Turn(Vector3.UnitX, 90).Move(Below(0.120f)).Wear(Pattern.Jade, dyes[Jade]);
        var tassel = MeshSketch.Tube([Below(0.145f), Below(0.165f), Below(0.30f)], share => new(share == 0 ? 0.004f : 0.009f + 0.006f * share), 5)
            .Wear(Pattern.Hair, dyes[Dye.Red]);
        return cord.Add(jade).Add(tassel).Bind(figure.Rig["Sash"]).Fine();
    }

    /// <summary>The metal parts of a leather belt.</summary>
    MeshSketch Fittings(Tailor tailor, Dyes dyes, float above)
    {
        var figure = tailor.Figure;
        var fittings = MeshSketch.Lathe([new(0.043f, 0), new(0.043f, 0.007f), new(0.036f, 0.010f), new(0.031f, 0.006f), new(0.025f, 0.007f),
                new(0.017f, 0.014f), new(0, 0.017f)], 20).Smooth(40)
            .Texture(static corner => new(0.1f * corner.TexCoord.X, corner.TexCoord.Y))
            .Turn(Vector3.UnitX, 90).Scale(1, 0.92f, 1).Move(figure.Front(0, Knot, above));
        foreach (var plate in new[] { 0.11f, 0.20f, 0.29f, 0.38f })
        {
            // The front's middle is at 0.5; a second point 0.01 farther round gives the direction
            // of the waist there.
            var (place, next) = (figure.Trunk(0.5f + plate, Knot, above), figure.Trunk(0.51f + plate, Knot, above));
            var turned = MathF.Atan2(place.Z - next.Z, next.X - place.X) * 180 / MathF.PI;
            // The first turn sets the four-sided plate square, the second makes it face forwards,
            // and the third lays it along the waist. Another order would tilt it.
            fittings.Add(MeshSketch.Lathe([new(0.027f, 0), new(0.026f, 0.004f), new(0.017f, 0.007f), new(0, 0.007f)], 4)
                .Turn(Vector3.UnitY, 45).Turn(Vector3.UnitX, 90).Turn(Vector3.UnitY, turned).Move(place).Double());
        }
        var edges = new MeshSketch();
        // These rims cover the edges of the leather band, which runs from 1.066 to 1.134, and
        // their feet reach down by the same 0.006 as its edges. Change both together.
        foreach (var height in new[] { Knot - 0.034f, Knot + 0.034f })
            edges.Add(MeshSketch.Loft([.. new[] { (-0.0050f, -0.006f), (-0.0045f, 0.0015f), (0.0045f, 0.0015f), (0.0050f, -0.006f) }
                .Select(line => figure.TrunkRing(height + line.Item1, above + line.Item2, 24))], startCap: false, endCap: false).Smooth(60));
        return fittings.Add(edges).Bind(figure.TrunkShares).Wear(Pattern.Metal, dyes[Trim is Gold or Iron ? Trim : Steel]).Fine();
    }
}
