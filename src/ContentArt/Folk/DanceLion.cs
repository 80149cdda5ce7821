/*
 * Dresses two dancers as one lion, with wool in the colour of their tribe. Front builds the head
 * around the origin, moves it to the first dancer's head joint and binds it there; Back covers the
 * second dancer with rows of locks over a dark hide and binds them to his chest. Both then add
 * Legs, which brings its own binding to the leg bones. Nearly all the wool is made by Lock, which
 * shapes and shades a single strand.
 */
using Vantor.ContentArt.Modelling;
using Vantor.ContentArt.People;
using Vantor.Engine;

namespace Vantor.ContentArt.Folk;

/// <summary>
/// The lion of a feast, whom two dancers share: the first has the head on his shoulders, the second bends down behind him and has the back
/// on his own.
/// </summary>
static class DanceLion
{
    /// <summary>How much larger than life the lion is, since it is seen from afar.</summary>
    public const float Size = 1.2f;

    /// <summary>Metres from the second dancer to the first one.</summary>
    public const float Length = 0.95f * Size;

    static readonly Color white = Dyes.Hex("FFF1DA"), gold = Dyes.Hex("E8B04A"), dark = Dyes.Hex("241A1C"), mouth = Dyes.Hex("7E1A22");

    /// <summary>The lion's head and breast, which the first dancer wears.</summary>
    public static MeshSketch Front(Villager who, Dyes dyes)
    {
        // Scales the head alone, and has nothing to do with the public Size.
        const float size = 0.86f;
        var wool = Dyed(dyes.Tribe);
        // The lion's head is made in its own coordinates, with the face towards positive Z. The
        // mouth-coloured muzzle lies at -0.13, between the white upper one at 0.01 and the woollen
        // jaw at -0.22, and is narrower than both, so it shows as the inside of the mouth.
        var head = MeshSketch.Sphere(0.34f, 14, 9).Scale(1.08f, 0.92f, 1).Move(0, 0.06f, 0).Wear(Pattern.Brocade, wool)
            .Add(Muzzle(0.01f, 0.25f, 0.10f, white)).Add(Muzzle(-0.22f, 0.22f, 0.05f, wool)).Add(Muzzle(-0.13f, 0.20f, 0.05f, mouth))
            .Add(MeshSketch.Sphere(0.07f, 10, 6).Scale(1.5f, 0.85f, 0.9f).Move(0, 0.11f, 0.50f).Wear(Pattern.Jade, gold))
            .Add(MeshSketch.Sphere(0.06f, 10, 4).Scale(1, 1, 0.4f).Move(0, 0.34f, 0.28f).Wear(Pattern.Metal, gold))
            .Add(MeshSketch.Tube([new(0, 0.36f, 0.14f), new(0, 0.50f, 0.10f), new(0, 0.58f, 0)], static share => new(0.05f * (1.1f - share)), 7)
                .Smooth(80).Wear(Pattern.Brocade, gold));
        foreach (var side in new[] { -1, 1 })
        {
            // Three spheres make an eye. Their fronts lie at about 0.405, 0.425 and 0.434, so each
            // smaller one peeps out of the larger one; moving one of them can hide the iris or the
            // pupil.
            head.Add(MeshSketch.Sphere(0.105f, 12, 8).Move(side * 0.165f, 0.175f, 0.30f).Wear(Pattern.Jade, white))
                .Add(MeshSketch.Sphere(0.060f, 10, 6).Move(side * 0.175f, 0.165f, 0.365f).Wear(Pattern.Jade, gold))
                .Add(MeshSketch.Sphere(0.040f, 8, 5).Move(side * 0.178f, 0.160f, 0.394f).Wear(Pattern.Jade, dark))
                .Add(MeshSketch.Sphere(0.120f, 12, 8).Scale(1.05f, 0.8f, 1).Turn(Vector3.UnitZ, side * -10)
                    .Move(side * 0.165f, 0.246f, 0.270f).Wear(Pattern.Brocade, wool));
            // The lashes run outwards in a falling arch: the first starts at 0.05 to the side and
            // 0.285 high, the sixth at 0.30 to the side and 0.185 high.
            for (var lash = 0; lash < 6; lash++)
                head.Add(Lock(new(side * (0.05f + 0.05f * lash), 0.285f - 0.004f * lash * lash, 0.36f - 0.012f * lash),
                    new(side * (0.03f + 0.022f * lash), 0.09f, 0.05f), default, 0.030f, white));
            head.Add(Lock(new(side * 0.27f, 0.30f, 0.02f), new(side * 0.20f, 0.14f, 0.02f), Vector3.UnitY * -0.03f, 0.085f, wool));      // its ears
        }
        // The beard. Its middle strand starts furthest ahead and sinks by 0.10, the outermost ones
        // start 0.128 further back and sink by 0.052, which rounds the beard off.
        for (var strand = -4; strand <= 4; strand++)
            head.Add(Lock(new(0.045f * strand, -0.24f, 0.42f - 0.008f * strand * strand), new(0.012f * strand, -0.30f, 0.03f),
                Vector3.UnitY * (0.012f * Math.Abs(strand) - 0.10f), 0.045f, white));
        // The order matters: scaling comes before the move, or the place of the joint would be
        // scaled as well, and the legs are added after the head is bound, so that they keep their
        // shares of the leg bones.
        return head.Add(Mane(wool)).Scale(size).Move(who.Figure.Rig.Joint("Head") + new Vector3(0, 0.10f, 0.08f))
            .Bind(who.Figure.Rig["Head"]).Add(Legs(who, wool));

        // A muzzle narrows to 0.7 of its width and height at the front; the white one goes from
        // 0.25 to 0.175.
        static MeshSketch Muzzle(float y, float wide, float high, Color color) => MeshSketch.Tube(
            [new(0, y, 0.18f), new(0, y - 0.01f, 0.40f), new(0, y - 0.02f, 0.50f)],
                share => new Vector2(wide, high) * (1 - 0.3f * share * share), 14).Smooth(80).Wear(Pattern.Plain, color);
    }

    /// <summary>The white frame around the face, and rows of locks behind it that grow longer.</summary>
    static MeshSketch Mane(Color wool)
    {
        var mane = new MeshSketch();
        foreach (var (row, (away, z, length, locks)) in new[] { (0.32f, 0.13f, 0.15f, 24), (0.335f, 0.05f, 0.24f, 24),
            (0.34f, -0.05f, 0.32f, 24), (0.30f, -0.17f, 0.38f, 20), (0.19f, -0.27f, 0.40f, 14) }.Index())
            for (var i = 0; i < locks; i++)
            {
                // Odd rows are turned by half a lock, so that their locks cover the gaps of the
                // row before.
                var (sin, cos) = MathF.SinCos((i + 0.5f * (row % 2)) * MathF.Tau / locks);
                // Rows have at most 24 locks, so steps of 40 give every lock a number of its own
                // to stray by.
                var far = length * (1 + 0.12f * MeshSketch.Stray(i + 40 * row));
                mane.Add(Lock(new(sin * away * 1.06f, 0.05f + cos * away * 0.92f, z), new Vector3(sin, cos, -0.55f - 0.15f * row) * far,
                    Vector3.UnitY * -0.75f * far, 0.070f + 0.008f * row, row is 0 or 3 ? white : wool));
            }
        return mane;
    }

    /// <summary>A lock of wool that sinks towards its tip, where the light catches it.</summary>
    public static MeshSketch Lock(Vector3 root, Vector3 way, Vector3 sinks, float wide, Color color)
    {
        // The third point has taken up 0.35 of the sinking and the tip all of it, which bends the
        // lock downwards near its end. The width falls to 0.02 of its value at the tip, so the
        // tube nearly closes without an end cap.
        var wool = MeshSketch.Tube([root, root + way * 0.4f, root + way * 0.8f + sinks * 0.35f, root + way + sinks],
            share => new Vector2(1, 0.6f) * (wide * (1.02f - share * share)), 5, hasEnds: false).Smooth(180).Wear(Pattern.Weave, color);
        // The two lengths added are at least the distance from root to tip. Light thus runs from
        // about 0.62 at the root towards 1.17, and Min holds corners that lie further off. One of
        // the two vectors must not be zero, since this is a divisor.
        var length = way.Length() + sinks.Length();
        return wool.Paint(corner =>
        {
            var light = 0.62f + 0.55f * Math.Min(1, Vector3.Distance(corner.Position, root) / length);
            return corner.Color * new Color(light, light, light);
        });
    }

    /// <summary>The lion's back and tail, which the second dancer wears.</summary>
    public static MeshSketch Back(Villager who, Dyes dyes)
    {
        // The loop over rows includes the last number, so there are ten rows of hide, from the
        // tail up to the neck.
        const int rows = 9, around = 15;
        const float tail = 0.80f, neck = 2.12f;
        Vector3 backwards = new(0, -0.17f, 0), sinks = new(0, 0, 0.10f);          // directions for a bent back, on which ahead has become down
        var (wool, hides) = (Dyed(dyes.Tribe), new List<Vector3[]>());
        var back = new MeshSketch();
        for (var row = 0; row <= rows; row++)
        {
            var share = row / (float)rows;
            var height = Ease.Mix(tail, neck, share);
            // The back is 0.264 wide at the tail, swells to 0.34 near the middle and ends at 0.25
            // at the neck.
            var wide = 0.22f + 0.12f * MathF.Sin(MathF.PI * Math.Min(1, 0.12f + 0.80f * share));
            hides.Add([.. Enumerable.Range(0, around).Select(i => At(i, 0))]);
            // Even rows have 15 locks. Odd rows are shifted by half a place and have 14, because a
            // fifteenth would hang past the edge of the hide.
            for (var i = 0; i + row % 2 < around; i++)
            {
                var root = At(i + 0.5f * (row % 2), 0.01f);
                var away = new Vector3(root.X, 0, root.Z) * 0.22f;
                var stray = 1 + 0.15f * MeshSketch.Stray(i + 31 * row);
                // Positive Z points to the ground once the dancer bends, so locks at the edges
                // sink more: where the back is widest, a root there has a Z of about 0.12 and its
                // lock sinks about 1.75 times as far.
                back.Add(Lock(root, (backwards + away) * stray, sinks * (1 + Math.Max(0, 6 * root.Z)), 0.062f, row % 3 == 1 ? white : wool));
            }

            Vector3 At(float i, float off)
            {
                // The hide spans 3.9 radians, about 223 degrees, around the back. The middle
                // place, 7 of 0 to 14, lies straight behind, and both edges reach round to the
                // front.
                var (sin, cos) = MathF.SinCos((i / (around - 1) - 0.5f) * 3.9f);
                return new(-sin * (wide + off), height, 0.02f - cos * (0.8f * wide + off));
            }
        }
        // The hide has 0.6 of the wool's brightness, so that gaps between the locks look like
        // shade.
        back.Add(MeshSketch.Loft(hides, startCap: false, endCap: false, isClosed: false).Smooth(80).Line()
            .Wear(Pattern.Hair, wool * new Color(0.6f, 0.6f, 0.6f)));
        // The tail is a bunch of tufts from one root. Steps of 2.4 radians, about 137 degrees,
        // keep successive tufts well apart.
        for (var tuft = 0; tuft < 11; tuft++)
        {
            var (sin, cos) = MathF.SinCos(tuft * 2.4f);
            back.Add(Lock(new(0, tail + 0.06f, -0.18f), new(0.13f * sin, -0.14f + 0.12f * cos, -0.40f - 0.05f * (tuft % 3)),
                new(0.06f * sin, -0.12f, 0), 0.080f, tuft % 3 == 0 ? white : wool));
        }
        return back.Bind(who.Figure.Rig["Chest"]).Add(Legs(who, wool));
    }

    /// <summary>The trousers of both dancers, with tufts over the paws.</summary>
    static MeshSketch Legs(Villager who, Color wool)
    {
        var (tailor, figure) = (new Tailor(who.Figure), who.Figure);
        var legs = tailor.Legs(14, (0.97f, 0.090f, 0.118f, 0), (0.84f, 0.118f, 0.128f, -0.002f), (0.70f, 0.122f, 0.132f, 0.004f),
            (0.56f, 0.116f, 0.128f, 0.006f), (0.46f, 0.118f, 0.130f, 0), (0.37f, 0.122f, 0.130f, -0.006f), (0.30f, 0.104f, 0.112f, -0.008f),
            (0.265f, 0.066f, 0.072f, -0.008f)).Wear(Pattern.Hair, wool).Paint(corner =>
            {
                // The wool brightens downwards, from 0.80 at a height of 0.95 m to 1.06 at 0.35 m
                // and below.
                var light = 0.80f + 0.26f * Ease.Step(0.95f, 0.35f, corner.Position.Y);
                return corner.Color * new Color(light, light, light);
            });
        var (shin, tufts) = (tailor.LegAt(figure.Height(0.285f)), new MeshSketch());
        for (var i = 0; i < 13; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 13);
            tufts.Add(Lock(shin + new Vector3(0.060f * sin, 0.02f, 0.066f * cos), new(0.055f * sin, -0.10f, 0.055f * cos),
                Vector3.UnitY * -0.045f, 0.032f, white));
        }
        var paw = MeshSketch.Sphere(1, 12, 7).Scale(0.078f, 0.062f, 0.140f).Move(tailor.LegAt(0) with { Y = 0.045f } + new Vector3(0, 0, 0.06f))
            .Wear(Pattern.Hair, wool);
        // Tufts and paw are made around the one place that LegAt gives, so they are doubled before
        // they are bound; the trousers need neither step here.
        return legs.Add(tufts.Add(paw).Double().Bind(figure.LegShares));
    }

    /// <summary>The colour of dyed cloth for a feast, so warm that gold stays gold in the shade.</summary>
    static Color Dyed(Color dye) => Color.Lerp(dye, white, 0.05f) * new Color(1.35f, 1.12f, 0.95f);
}
