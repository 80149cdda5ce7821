/*
 * Builds the mesh of a market cart laden with melons from simple shapes and fixed numbers, with
 * the ground at y = 0. Make takes the box, legs, handles and cloth from Body, then adds wheels
 * from Spoked, an axle, and fruit from Melon, Cut and Slice. Wheels and fruit are built around
 * their own origin, so Make turns them first and moves them last; a turn after the move would
 * swing them about the cart's middle. Add changes the sketch it is called on, which is why its
 * result is often dropped.
 */
using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>A painted cart with a heap of melons, some of them cut. Its front is +z.</summary>
static class MelonCart
{
    /// <summary>
    /// Half the length along z, half the width along x, the height of the boards, and the radius of
    /// the wheels: the box is 1.70 long and 1.12 wide. Wheel is also the height of the axle, so the
    /// tyres touch the ground whatever its value.
    /// </summary>
    const float Half = 0.85f, Wide = 0.56f, Floor = 0.62f, Wheel = 0.47f;

    static readonly Color
        rind = new(0.11f, 0.30f, 0.12f), stripe = new(0.50f, 0.68f, 0.30f), pith = new(0.88f, 0.92f, 0.72f), flesh = new(0.95f, 0.20f, 0.17f),
        seeds = new(0.14f, 0.08f, 0.07f), brass = new(0.96f, 0.70f, 0.28f), iron = new(0.25f, 0.25f, 0.28f), straw = new(0.90f, 0.74f, 0.42f),
        cloth = new(0.26f, 0.42f, 0.68f), timber = new(1.15f, 0.98f, 0.84f);

    public static MeshSketch Make()
    {
        var cart = Body();
        // The tyres rise to 0.94, above the boards, and so must clear the side rails: 0.17 less
        // half a tyre's width of 0.04 leaves 0.13 beyond Wide.
        foreach (var side in new[] { -1, 1 }) cart.Add(Spoked().Move(side * (Wide + 0.17f), Wheel, 0.1f));
        cart.Add(MeshSketch.Tube([new(-Wide - 0.26f, Wheel, 0.1f), new(Wide + 0.26f, Wheel, 0.1f)], 0.04f, 6).Of(Stuff.Plain, iron));
        for (var i = 0; i < 9; i++)
        {
            var isAbove = i > 5;
            // Melons 0 to 5 form two rows of three, and 6 to 8 lie on top between those rows.
            // Melon 4 gets x = 0, z = -0.22; melon 7 gets x = 0, z = -0.29.
            var (x, z) = isAbove ? ((i - 7) * 0.31f, -0.36f + 0.07f * (i % 2)) : ((i % 3 - 1) * 0.35f, i < 3 ? -0.60f : -0.22f);
            // i * 7 % 3 equals i % 3, so the radii 0.165, 0.187 and 0.209 go by column. The turns
            // differ from melon to melon, so that equal sizes don't look like copies.
            cart.Add(Melon(0.165f + 0.022f * (i * 7 % 3)).Turn(Vector3.UnitX, 50 + 35 * (i % 3)).Turn(Vector3.UnitY, 70 * i)
                .Move(x, Floor + (isAbove ? 0.52f : 0.27f), z));
        }
        foreach (var (i, x) in new[] { -0.36f, 0, 0.36f }.Index())
            cart.Add(Cut().Turn(Vector3.UnitX, 46).Turn(Vector3.UnitY, 13 * (i - 1)).Move(x, Floor + 0.34f, 0.34f));
        // The five slices fan out from -24 to 24 degrees, 0.20 apart, in front of the halves.
        for (var slice = 0; slice < 5; slice++)
            cart.Add(Slice().Turn(Vector3.UnitY, 12 * (slice - 2)).Move((slice - 2) * 0.20f, Floor + 0.26f, 0.69f));
        return cart;
    }

    /// <summary>
    /// Here side means left and right for the side boards, handles and legs, but back and front for
    /// the boards and rails across. Rail adds to the captured body, so body has to be set before
    /// the first call.
    /// </summary>
    static MeshSketch Body()
    {
        var body = MeshSketch.Box(2 * Wide, 0.06f, 2 * Half).Move(0, Floor, 0).Of(Stuff.Wood, timber)
            .Add(MeshSketch.Sphere(0.6f, 10, 4).Scale(0.88f, 0.24f, 1.2f).Move(0, Floor + 0.10f, -0.08f).Of(Stuff.Cloth, straw));
        foreach (var side in new[] { -1, 1 })
        {
            body.Add(MeshSketch.Box(0.035f, 0.22f, 2 * Half).Move(side * Wide, Floor + 0.13f, 0).Of(Stuff.Frieze));
            Rail(new(side * Wide, 0, -Half), new(side * Wide, 0, Half));
            Rail(new(-Wide, 0, side * Half), new(Wide, 0, side * Half));
            // After the board across come a handle and a leg. The handle starts just below the
            // floor and rises towards the back, to Floor + 0.25 at z = -1.65. The leg's outline
            // ends at Floor, so it follows when that height changes.
            body.Add(MeshSketch.Box(2 * Wide, 0.22f, 0.035f).Move(0, Floor + 0.13f, side * Half).Of(Stuff.Frieze))
                .Add(MeshSketch.Tube([new(side * 0.47f, Floor - 0.02f, -0.7f), new(side * 0.46f, Floor + 0.08f, -1.2f),
                    new(side * 0.42f, Floor + 0.25f, -1.65f)],
                    static share => new(0.042f - 0.012f * share), 7).Of(Stuff.Lacquer))
                .Add(MeshSketch.Lathe([new(0.05f, 0), new(0.03f, 0.2f), new(0.045f, 0.32f), new(0.035f, Floor)], 7).Move(side * 0.45f, 0, -0.74f)
                    .Of(Stuff.Lacquer));
            // With the outer loop this reaches the four corners. A post ends at Floor + 0.31 and
            // its knob begins at Floor + 0.30, so no gap shows between them.
            foreach (var end in new[] { -Half, Half })
                body.Add(MeshSketch.Box(0.075f, 0.36f, 0.075f).Move(side * Wide, Floor + 0.13f, end).Of(Stuff.Lacquer))
                    .Add(MeshSketch.Sphere(0.05f, 7, 4).Move(side * Wide, Floor + 0.35f, end).Of(Stuff.Plain, brass));
        }
        var flap = new MeshSketch();
        const int Folds = 9;
        for (var fold = 0; fold < Folds; fold++)
        {
            var (from, to) = (At(fold), At(fold + 1));
            // The hem hangs 0.20 deep at even folds and 0.25 at odd ones. next uses the depth of
            // fold + 1, so neighbouring quads meet in the same point.
            Vector3 hem = new(0, -0.20f - 0.05f * (fold % 2), 0.03f), next = new(0, -0.20f - 0.05f * ((fold + 1) % 2), 0.03f);
            // Anticlockwise as seen from +z, which turns the cloth's face to the front.
            flap.Quad(from + hem, to + next, to, from);
            body.Add(MeshSketch.Sphere(0.018f, 4, 3).Scale(1, 2.4f, 1).Move(from + hem - new Vector3(0, 0.03f, 0)).Of(Stuff.Plain, brass));
        }
        return body.Add(flap.Smooth(40).Of(Stuff.Cloth, cloth).Line());

        void Rail(Vector3 from, Vector3 to)
        {
            // The boards span Floor + 0.02 to Floor + 0.24, so these two rails run along their
            // lower and upper edges.
            foreach (var above in new[] { 0.02f, 0.25f })
                body.Add(MeshSketch.Tube([from + new Vector3(0, Floor + above, 0), to + new Vector3(0, Floor + above, 0)], 0.032f, 6)
                    .Of(Stuff.Lacquer));
        }

        // Fold 0 lies at x = -Wide and fold 9 at x = Wide. Odd folds stand 0.02 further out, which
        // makes the zigzag, and 0.035 keeps the cloth in front of the board.
        static Vector3 At(int fold) => new((fold / (float)Folds - 0.5f) * 2 * Wide, Floor + 0.02f, Half + 0.035f + 0.02f * (fold % 2));
    }

    /// <summary>
    /// The wheel is built lying flat, with y as its axis, and turned upright at the end so that the
    /// axis runs along x.
    /// </summary>
    static MeshSketch Spoked()
    {
        const int Spokes = 8;
        // The felly's outline returns to its first point and closes the ring. The tyre's stays
        // open on the inside, where its edge at Wheel - 0.02 sinks 0.002 into the felly.
        Vector2[] felly = [new(Wheel - 0.075f, -0.03f), new(Wheel - 0.018f, -0.035f), new(Wheel - 0.018f, 0.035f),
            new(Wheel - 0.075f, 0.03f), new(Wheel - 0.075f, -0.03f)],
            tyre = [new(Wheel - 0.02f, -0.04f), new(Wheel, -0.04f), new(Wheel, 0.04f), new(Wheel - 0.02f, 0.04f)];
        var wheel = MeshSketch.Lathe(felly, 20).Smooth(40).Of(Stuff.Lacquer).Add(MeshSketch.Lathe(tyre, 20).Smooth(40).Of(Stuff.Plain, iron))
            .Add(MeshSketch.Lathe([new(0.05f, -0.10f), new(0.085f, -0.06f), new(0.085f, 0.06f), new(0.05f, 0.10f)], 10)
                .Smooth(40).Of(Stuff.Wood, timber));
        foreach (var side in new[] { -1, 1 }) wheel.Add(MeshSketch.Sphere(0.048f, 7, 3).Move(0, side * 0.10f, 0).Of(Stuff.Plain, brass));
        for (var spoke = 0; spoke < Spokes; spoke++)
        {
            var (sin, cos) = MathF.SinCos(spoke * MathF.Tau / Spokes);
            // Both ends are buried: 0.07 lies within the hub's 0.085, and Wheel - 0.06 lies beyond
            // the felly's inner edge at Wheel - 0.075.
            wheel.Add(MeshSketch.Tube([new(sin * 0.07f, 0, cos * 0.07f), new(sin * 0.2f, 0, cos * 0.2f),
                new(sin * (Wheel - 0.06f), 0, cos * (Wheel - 0.06f))],
                static share => new(0.016f + 0.014f * MathF.Sin(share * MathF.PI)), 4).Of(Stuff.Lacquer));
        }
        return wheel.Turn(Vector3.UnitZ, 90);
    }

    static MeshSketch Melon(float radius)
    {
        const int Stripes = 8, Steps = 3;
        return MeshSketch.Sphere(radius, Stripes * Steps, 6).Of(Stuff.Plain).Paint(static corner =>
        {
            // Numbers the 24 meridians and makes each third one a stripe. The added 24 keeps the
            // remainder from going negative: 45 degrees gives 3 + 24 = 27, a stripe, and 60
            // degrees gives 28, rind. Rounding absorbs small errors in the angle. Both ends of the
            // angle's range, 12 and 36, give a stripe, so no seam shows.
            var step = (int)MathF.Round(MathF.Atan2(corner.Position.X, corner.Position.Z) / MathF.Tau * Stripes * Steps + Stripes * Steps) % Steps;
            return step == 0 ? stripe : rind;
        }).Scale(1, 1.12f, 1);
    }

    /// <summary>
    /// Half a melon with its cut face up at y = 0. The face rises slightly to 0.006 in the middle,
    /// and the flesh overlaps the pith by 0.001 to leave no crack.
    /// </summary>
    static MeshSketch Cut()
    {
        var half = MeshSketch.Lathe([new(0, -0.175f), new(0.09f, -0.15f), new(0.15f, -0.09f), new(0.175f, 0)], 18).Smooth(60).Of(Stuff.Plain, rind)
            .Add(MeshSketch.Lathe([new(0.175f, 0), new(0.152f, 0.002f)], 18).Of(Stuff.Plain, pith))
            .Add(MeshSketch.Lathe([new(0.153f, 0.002f), new(0.12f, 0.004f), new(0, 0.006f)], 18).Of(Stuff.Plain)
                .Paint(static corner => Color.Lerp(flesh, pith,
                    Ease.Step(0.13f, 0.175f, new Vector2(corner.Position.X, corner.Position.Z).Length()))));
        for (var seed = 0; seed < 14; seed++)
        {
            var (sin, cos) = MathF.SinCos(seed * MathF.Tau / 14);
            // Odd seeds lie further out, which gives two rings of seven.
            var away = 0.075f + 0.03f * (seed % 2);
            // A small diamond, set at 0.009 because the flesh reaches up to 0.006 and would hide
            // it.
            half.Add(new MeshSketch().Quad(new Vector3(-0.005f, 0, 0), new(0, 0, 0.012f), new(0.005f, 0, 0), new(0, 0, -0.012f)).Flat()
                .Turn(Vector3.UnitY, seed * 360f / 14).Move(sin * away, 0.009f, cos * away).Of(Stuff.Plain, seeds));
        }
        return half;
    }

    /// <summary>A slice that stands on its rind.</summary>
    static MeshSketch Slice()
    {
        const int Steps = 6;
        // Thick is half the thickness, since the sides lie at plus and minus Thick.
        const float Radius = 0.13f, Thick = 0.028f;
        var slice = new MeshSketch();
        for (var step = 0; step < Steps; step++)
        {
            var (a, b) = (At(step, 1), At(step + 1, 1));
            foreach (var side in new[] { -1, 1 })
            {
                var outwards = new Vector3(0, 0, side * Thick);
                var (inner, next) = (At(step, 0.84f) + outwards, At(step + 1, 0.84f) + outwards);
                var (red, pale) = (new MeshSketch(), new MeshSketch());
                // The far side lists its corners in reverse, so that both sides face outwards.
                // Flesh fills the inner 0.84 of the radius and pith the rest.
                if (side > 0) (red, pale) = (red.Triangle(new(outwards), new(inner), new(next)), pale.Quad(inner, a + outwards, b + outwards, next));
                else (red, pale) = (red.Triangle(new(outwards), new(next), new(inner)), pale.Quad(next, b + outwards, a + outwards, inner));
                slice.Add(red.Flat().Of(Stuff.Plain, flesh)).Add(pale.Flat().Of(Stuff.Plain, pith));
            }
            Vector3 thick = new(0, 0, Thick);
            slice.Add(new MeshSketch().Quad(a + thick, a - thick, b - thick, b + thick).Flat().Of(Stuff.Plain, rind));
        }
        return slice;

        static Vector3 At(int step, float share)
        {
            // The angle runs from half a turn to a full one, where the sine is never above 0 but
            // for rounding. The arc thus hangs below the origin, down to -Radius at step 3, and
            // the straight edge is on top.
            var (sin, cos) = MathF.SinCos(MathF.PI * (1 + step / (float)Steps));
            return new(cos * Radius * share, sin * Radius * share, 0);
        }
    }
}
