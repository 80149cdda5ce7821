/*
 * Builds what a robe carries over its cloth on shoulders and breast: guards, horns, wings,
 * collars, cuirass and mirror. Shoulders and Breast pick the pieces from the record's Shoulder and
 * Chest values, while Trim and Cloth decide some of their dyes. The helpers shape each piece in
 * metres around the tailor's figure, bind it to bones and give it pattern and dye. Wear dyes a
 * whole sketch, so pieces of different stuff are dyed before they are added together. A robe
 * without such a piece gets an empty sketch.
 */
using Vantor.ContentArt.Modelling;
using static Vantor.ContentArt.People.Dye;

namespace Vantor.ContentArt.People;

sealed partial record Robe
{
    MeshSketch Shoulders(Tailor tailor, Dyes dyes) => Shoulder switch
    {
        Shoulder.Caps => Guards(tailor, dyes, tiers: 2, 0, Pattern.Leather, dyes[Leather]),
        Shoulder.Plates => Guards(tailor, dyes, tiers: 3, 0.006f, Pattern.Lames, Lacquered(dyes)),
        Shoulder.Horns => Guards(tailor, dyes, tiers: 3, 0.016f, Pattern.Lames, dyes[Iron]).Add(Horns(tailor, dyes)),
        Shoulder.Wings => Guards(tailor, dyes, tiers: 3, 0.014f, Pattern.Lames, dyes[Gold]).Add(Wings(tailor, dyes)),
        Shoulder.CloudCollar => CloudCollar(tailor, dyes, isMantle: false),
        Shoulder.Mantle => CloudCollar(tailor, dyes, isMantle: true),
        Shoulder.FurCollar => tailor.FurCollar(above: 0, dyes[Fur]),
        _ => new(),
    };

    /// <summary>
    /// More tiers make a longer guard. The metal edges are golden on robes with golden trim and
    /// steel on others, whatever the plates are made of.
    /// </summary>
    MeshSketch Guards(Tailor tailor, Dyes dyes, int tiers, float sweep, Pattern pattern, Engine.Color dye)
    {
        var (plates, edges) = tailor.ShoulderGuards(tiers, sweep);
        return plates.Wear(pattern, dye).Add(edges.Wear(Pattern.Metal, dyes[Trim == Gold ? Gold : Steel]).Fine());
    }

    /// <summary>The colour of lacquered iron, dark enough that only its edges are golden.</summary>
    static Engine.Color Lacquered(Dyes dyes) => Engine.Color.Lerp(dyes[Iron], dyes.Deep, 0.55f);

    /// <summary>The colour of the plates on breast and hips.</summary>
    Engine.Color Plated(Dyes dyes) => Shoulder == Shoulder.Horns ? dyes[Iron] : Engine.Color.Lerp(dyes[Steel], dyes[Iron], 0.5f);

    static MeshSketch Horns(Tailor tailor, Dyes dyes)
    {
        // The root lies on top of the left shoulder; x grows outwards from here and z forwards.
        var root = tailor.OverShoulder(0.018f, 0, 0.080f, isLeft: true);
        var horns = new MeshSketch();
        // A short horn in front and a longer one behind. The longer rises 15 cm, bends out to 8.1
        // cm and comes back to 7.5 cm at its tip. Its radius shrinks from 17 mm to a third of a
        // millimetre, never to zero, as the share is taken from 1.02.
        foreach (var (ahead, length) in new[] { (0.020f, 0.100f), (-0.022f, 0.150f) })
            horns.Add(MeshSketch.Tube([root + new Vector3(0, 0, ahead), root + new Vector3(length * 0.40f, length * 0.26f, ahead * 1.4f),
                root + new Vector3(length * 0.54f, length * 0.62f, ahead * 1.8f - 0.01f),
                root + new Vector3(length * 0.50f, length, ahead * 2.2f - 0.03f)], share => new(0.0165f * (1.02f - share)), 4));
        // Only the left pair is modelled. Double adds the right one, and must come before Bind so
        // that both sides get their shares of the trunk's bones.
        return horns.Smooth(60).Double().Bind(tailor.Figure.TrunkShares).Wear(Pattern.Metal, dyes[Gold]);
    }

    static MeshSketch Wings(Tailor tailor, Dyes dyes)
    {
        var figure = tailor.Figure;
        var root = figure.Rig.Joint("L UpperArm") + new Vector3(-0.016f, 0.050f, -0.012f);
        var wings = new MeshSketch();
        // Degrees by which a feather leans outwards, and its length in metres.
        foreach (var (lean, length) in new[] { (4f, 0.140f), (32f, 0.215f), (60f, 0.180f) })
        {
            // The feather is one unit high, so scaling y alone sets its length and keeps width and
            // backward bend in metres. It is turned while its root is still at the origin, and
            // only then moved to the shoulder.
            var feather = MeshSketch.Loft([Cut(0, 0.012f, 0), Cut(0.42f, 0.020f, 0.018f), Cut(1, 0.001f, 0.070f)], startCap: false, endCap: false)
                .Scale(1, length, 1).Turn(Vector3.UnitZ, -lean).Move(root);
            wings.Add(length > 0.2f ? feather : feather.Fine());                 // from afar one feather is enough
        }
        return wings.Smooth(30).Double().Bind(figure.TrunkShares).Wear(Pattern.Metal, dyes[Gold]);

        // A flat diamond, 12 mm thick in the middle and thinning to its side corners; back shifts
        // it behind the root, by 7 cm at the tip.
        static Vector3[] Cut(float height, float half, float back) =>
            [new(-half, height, -back), new(0, height, 0.006f - back), new(half, height, -back), new(0, height, -0.006f - back)];
    }

    /// <summary>An embroidered collar with four round lobes, closed with a clasp. A mantle falls low over the left arm alone.</summary>
    MeshSketch CloudCollar(Tailor tailor, Dyes dyes, bool isMantle)
    {
        const int Columns = 16;
        var figure = tailor.Figure;

        // The way from the neck to the edge, at the places where the lobes begin, are widest and end.
        Vector3[] Fall(int column)
        {
            // Columns run once around the neck. Column 0 and column 8 lie on the middle line of
            // the body, columns 4 and 12 at the shoulders.
            var round = (float)column / Columns;
            var toSide = Columns / 4 - Math.Abs(column % (Columns / 2) - Columns / 4);          // 0 at breastbone and spine, 4 at the shoulders
            var isLeft = column > Columns / 2;
            // Tells the two slopes of a shoulder lobe apart. The columns next to column 0 get 50
            // on both sides of the body, those next to column 8 get -50: column 3 compares false
            // with false, column 13 true with true, and both give 50.
            var behind = column % (Columns / 2) > Columns / 4 == isLeft ? 50 : -50;
            Vector3 On(float height, float above) => figure.Trunk(round, height, above);
            Vector3 Arm(float along, float degrees, float radius) => tailor.OverShoulder(along, degrees, radius, isLeft);
            Vector3[] slope = toSide switch
            {
                0 => [On(1.470f, 0.030f), On(1.390f, 0.032f), On(1.300f, 0.032f)],
                1 => [On(1.474f, 0.030f), On(1.412f, 0.032f), On(1.352f, 0.032f)],
                2 => [On(1.484f, 0.028f), On(1.456f, 0.028f), On(1.432f, 0.029f)],
                3 => [On(1.488f, 0.026f), Arm(-0.008f, behind * 0.7f, 0.056f), Arm(0.026f, behind * 0.8f, 0.070f)],
                _ => [On(1.490f, 0.026f), Arm(0.015f, 0, 0.054f), Arm(0.076f, 0, 0.067f)],
            };
            // A mantle takes other slopes. On the left it reaches 21.5 cm along the arm instead of
            // 7.6, while on the right the columns from 2 to 4 end just below the neck and leave
            // the shoulder free.
            if (isMantle) slope = (toSide, isLeft) switch
            {
                (0, _) => [On(1.474f, 0.030f), On(1.418f, 0.032f), On(1.360f, 0.033f)],
                (1, true) => [On(1.474f, 0.030f), On(1.390f, 0.033f), On(1.300f, 0.034f)],
                (2, true) => [On(1.484f, 0.028f), On(1.420f, 0.034f), On(1.340f, 0.036f)],
                (3, true) => [On(1.488f, 0.026f), Arm(0.045f, behind * 0.9f, 0.066f), Arm(0.150f, behind * 1.1f, 0.068f)],
                (4, true) => [On(1.490f, 0.026f), Arm(0.060f, 0, 0.062f), Arm(0.215f, 0, 0.066f)],
                (1, false) => [On(1.484f, 0.028f), On(1.462f, 0.030f), On(1.436f, 0.030f)],
                _ => [On(1.500f, 0.026f), On(1.492f, 0.026f), On(1.482f, 0.026f)],
            };
            // The first point is common to all columns, so the neckline is even however the lobes
            // fall.
            return [On(1.514f, 0.024f), .. slope];
        }

        // Four points with two steps between neighbours give seven stations, from 0 at the neck to
        // 6 at the edge. The even ones are the points of Fall themselves.
        var falls = Enumerable.Range(0, Columns).Select(column => Tailor.Curve(Fall(column), 2)).ToArray();
        var inwards = new Vector3(0, figure.Height(1.36f), 0);
        Vector3[] Line(int station) => Around([.. falls.Select(fall => fall[station])]);
        // The edge turned 12 mm inwards, towards a point within the chest, so that the collar
        // seems to have thickness and does not end in a bare line.
        var seam = Line(6).Select(point => point + Vector3.Normalize(inwards - point) * 0.012f).ToArray();
        // The cloth stops at station 5, where the hem takes over. Its picture runs forth and back
        // around the ring: X is 1 at the start, 0 after a quarter and 1 again at a half, so both
        // ends meet without a break.
        var cloth = MeshSketch.Loft([Line(5), Line(4), Line(2), Line(0)], startCap: false, endCap: false)
            .Texture(static corner => corner.TexCoord with { X = MathF.Abs(corner.TexCoord.X * 4 % 2 - 1) })
            .Wear(isMantle ? Pattern.RichSkirt : Pattern.Brocade, dyes[isMantle ? Tribe : Trim]);
        var hem = MeshSketch.Loft([Line(6), Line(5)], startCap: false, endCap: false).Wear(Pattern.Hem, dyes[isMantle ? Trim : Main]);
        var edge = MeshSketch.Loft([seam, Line(6)], startCap: false, endCap: false).Wear(Pattern.Weave, dyes[isMantle ? Trim : Main]);
        // The collar follows the arms, but the clasp keeps its own binding to the trunk and is
        // therefore added after Bind.
        return cloth.Add(hem).Add(edge).Smooth(70).Bind(figure.ArmShares).Add(Clasp(tailor, dyes));

        // Rounds the way from each lobe to the next.
        static Vector3[] Around(Vector3[] ring) => [.. Tailor.Curve([ring[^1], .. ring, ring[0], ring[1]], 2).Skip(2).Take(2 * ring.Length)];
    }

    static MeshSketch Clasp(Tailor tailor, Dyes dyes)
    {
        // Lifted 38 mm from the body, so that it lies above the collar, which is at 24 to 30 mm
        // there.
        var place = tailor.Figure.Front(0, 1.482f, 0.038f);
        // One leaf beside the disc, reaching under its rim; Double below adds the opposite one.
        var leaf = MeshSketch.Sphere(1, 7, 3).Scale(0.013f, 0.003f, 0.005f).Turn(Vector3.UnitY, 14).Move(0.021f, 0.001f, -0.002f);
        var clasp = MeshSketch.Lathe([new(0.013f, 0), new(0.012f, 0.005f), new(0.008f, 0.006f)], 8).Add(leaf.Double())
            .Wear(Pattern.Metal, dyes[Gold]).Add(MeshSketch.Sphere(0.008f, 6, 3).Scale(1, 0.6f, 1).Move(0, 0.005f, 0).Wear(Pattern.Jade, dyes[Jade]));
        // Modelled lying flat, then tipped up by 62 degrees: it faces forwards and still a little
        // upwards, as the slope below the neck does.
        return clasp.Turn(Vector3.UnitX, 62).Move(place).Bind(tailor.Figure.TrunkShares).Fine();
    }

    /// <summary>
    /// Breast builds a cuirass by this, and Mirror lifts its disc by 3 mm more to clear it.
    /// </summary>
    bool HasCuirass => Chest is Chest.Vest or Chest.Plates;

    MeshSketch Breast(Tailor tailor, Dyes dyes)
    {
        if (HasCuirass)
        {
            var (pattern, dye) = Chest == Chest.Plates ? (Pattern.Plates, Plated(dyes))
                : (Pattern.Vest, dyes[Cloth == Pattern.Brocade ? Black : Leather]);
            var cuirass = tailor.Cuirass().Wear(pattern, dye).Add(tailor.CuirassEdges().Wear(Pattern.Metal, dyes[Trim == Gold ? Gold : Leather]));
            // With golden trim a cuirass carries the mirror as well; without a cuirass the mirror
            // is worn on any chest that is not plain, whatever the trim.
            return Trim == Gold ? cuirass.Add(Mirror(tailor, dyes)) : cuirass;
        }
        if (Chest == Chest.Plain) return new();
        return Mirror(tailor, dyes);
    }

    MeshSketch Mirror(Tailor tailor, Dyes dyes)
    {
        const float Leaning = 12;                                            // degrees, as the breast does over a slim waist
        var above = HasCuirass ? 0.029f : 0.026f;
        // The outline runs from the rim to the middle. With 48 sides each of the eight petals gets
        // six, enough to show its rise and fall.
        var disc = MeshSketch.Lathe([new(0.058f, 0), new(0.058f, 0.006f), new(0.053f, 0.009f), new(0.048f, 0.005f), new(0.043f, 0.006f),
            new(0.036f, 0.008f), new(0.029f, 0.009f), new(0.022f, 0.008f), new(0.017f, 0.007f), new(0.015f, 0.011f), new(0.010f, 0.014f),
            new(0, 0.016f)], 48).Bend(static point =>
        {
            // The mirror has eight petals around its middle.
            var (radius, round) = (new Vector2(point.X, point.Z).Length(), MathF.Atan2(point.Z, point.X));
            // The petals have their full height of 4 mm between radius 24 and 40 mm and fade out
            // towards 16 and 48 mm; the second step has its limits reversed and so falls. Middle
            // and rim stay even.
            var high = 0.004f * Ease.Step(0.016f, 0.024f, radius) * Ease.Step(0.048f, 0.040f, radius);
            return point with { Y = point.Y + high * MathF.Cos(8 * round) };
        }).Smooth(50).Texture(static corner => new(0.1f * corner.TexCoord.X, corner.TexCoord.Y));
        // Turned past upright to 102 degrees, so it looks slightly downwards. Binding to the chest
        // alone keeps the metal from bending.
        return disc.Turn(Vector3.UnitX, 90 + Leaning).Move(tailor.Figure.Front(0, 1.262f, above))
            .Bind(tailor.Figure.Rig["Chest"]).Wear(Pattern.Metal, dyes[Gold]).Fine();
    }
}
