/*
 * Shapes saddle, blanket, bridle and finery around the body of a beast, either as a plain set or
 * in a people's full dress. Plain and Dress choose the dyes and add up the pieces that the private
 * methods return. Those methods describe places as rays, a point inside the body and a way out of
 * it, and the clay turns a ray into a point at a given distance above the skin. These distances
 * also decide which layer covers which, so they have to be changed together. Many pieces are made
 * for one side and then doubled through the rig; pieces that already reach around both sides are
 * not.
 */
using Vantor.ContentArt.Modelling;
using Vantor.ContentArt.People;
using Vantor.Engine;
using static Vantor.ContentArt.People.Dye;

namespace Vantor.ContentArt.Creatures;

/// <summary>Makes what a ridden animal wears. Riders are as large as they are, so this is measured in metres.</summary>
/// <param name="seat">The place of the rider's model.</param>
sealed class Saddler(Beast beast, Clay clay, Vector3 seat)
{
    /// <summary>The colour of oiled and worn leather, warm beside any people's colours.</summary>
    static readonly Color saddleHide = Dyes.Hex("74432A");

    /// <summary>
    /// FromTrunk takes places along the body as shares of the beast's height, while this class
    /// counts in metres. Trunk divides by this value, and lengths that come from the beast are
    /// multiplied by it.
    /// </summary>
    readonly float height = beast.Height;

    /// <summary>A saddle on a plain blanket, with reins.</summary>
    public MeshSketch Plain()
    {
        // A plain saddle looks the same for everybody, as it takes the dyes of the first tribe
        // whoever rides.
        var dyes = Dyes.Of(1);
        return Blanket(new(0.28f, -0.36f, 60, 62), dyes[Hemp], dyes[Leather], Pattern.Weave).Add(Saddle(dyes, Iron))
            .Add(Bridle(dyes, Leather, Iron));
    }

    /// <summary>A people's full dress: embroidered housings in its colours, gold on brow and breast, and wraps on the legs.</summary>
    public MeshSketch Dress(int tribe)
    {
        var dyes = Dyes.Of(tribe);
        // This cloth is longer than the plain one and falls from 74 degrees in front to 116
        // behind, far enough back to cover the beginning of the crupper.
        var dress = Blanket(new(0.33f, -0.60f, 74, 116), dyes.Tribe, dyes[Gold], Pattern.Mantle).Add(Saddle(dyes, Gold))
            .Add(Collar(dyes))
            .Add(Bridle(dyes, Deep, Gold)).Add(Brow(dyes));
        return dress.Add(beast.IsHorse ? Crupper(dyes) : Wraps(dyes));                        // a horse's fine legs need no finery
    }

    (Vector3 Inside, Vector3 Way) Trunk(float z, float degrees) => beast.FromTrunk(z / height, degrees);

    /// <summary>A cloth over the back, by its ends seen from the seat and how many degrees it hangs down there.</summary>
    readonly record struct Cut(float Front, float Back, float FrontReach, float BackReach)
    {
        public (float Z, float Degrees) At(float along, float down)
        {
            // The power keeps the front short and lets the cloth fall faster towards the back. In
            // full dress the middle reaches 74 + 42 * 0.33, about 88 degrees, and not the 95 of a
            // straight line.
            var reach = FrontReach + (BackReach - FrontReach) * MathF.Pow(along, 1.6f);
            // The hem trails backwards, by nothing at the front edge and by 5 centimetres at the
            // back corner, where full dress ends 0.65 behind the seat instead of 0.60.
            return (Front + (Back - Front) * along - 0.05f * down * along, reach * down);
        }
    }

    MeshSketch Blanket(Cut cut, Color cloth, Color border, Pattern pattern)
    {
        const float Thick = 0.020f, Border = 0.045f;
        const int Along = 14, Down = 11;
        // Both shares run from 0 to 1, along from the front edge to the back and down from the
        // spine to the hem. Sheets and rim all go through here, so they follow the same cut.
        Vector3 On(float along, float down, float above)
        {
            var (z, degrees) = cut.At(along, down);
            var (inside, way) = Trunk(seat.Z + z, degrees);
            return clay.Above(inside, way, above);
        }

        MeshSketch Sheet(float fromAlong, float toAlong, float fromDown, float toDown, int along, int down, float above) => MeshSketch.Loft(
            [.. Enumerable.Range(0, along + 1).Select(column => Enumerable.Range(0, down + 1).Select(row => On(
                fromAlong + (toAlong - fromAlong) * column / along, fromDown + (toDown - fromDown) * row / down, above)).ToArray())],
            startCap: false, endCap: false, isClosed: false).Smooth(80);

        var long_ = cut.Front - cut.Back;
        // Turns the border's 4.5 centimetres into shares of the cloth. Along, it is divided by the
        // true length, which gives 0.07 for the plain cloth and 0.048 for full dress; downwards a
        // depth of 0.75 metres is assumed, which gives 0.06.
        var (wide, low) = (Border / long_, Border / 0.75f);
        // The picture of the cloth has its hem above, and the hem's own pattern runs along it.
        var side = Sheet(0, 1, 0, 1, Along, Down, Thick).Texture(static corner => new(corner.TexCoord.Y, 1 - corner.TexCoord.X))
            .Wear(pattern, cloth)
            .Add(Trim(Sheet(0, 1, 1 - low, 1, Along, 1, Thick + 0.004f), isLevel: true))
                .Add(Trim(Sheet(0, wide, 0, 1, 1, Down, Thick + 0.004f), isLevel: false))
            .Add(Trim(Sheet(1 - wide, 1, 0, 1, 1, Down, Thick + 0.004f), isLevel: false));
        // Goes down the front edge, along the hem and up the back edge. The later ranges begin at
        // 1, so that no corner point comes twice. The spine gets no rim, because the other half
        // joins there.
        side.Add(Rim([.. Enumerable.Range(0, Down + 1).Select(row => On(0, (float)row / Down, Thick * 0.5f)),
            .. Enumerable.Range(1, Along).Select(column => On((float)column / Along, 1, Thick * 0.5f)),
            .. Enumerable.Range(1, Down).Select(row => On(1, 1 - (float)row / Down, Thick * 0.5f))]));
        // Only one half has been built so far. Its bones are chosen before it is doubled, so that
        // the rig can give the other half its counterparts.
        return side.Bind(clay.BonesAt).Double(beast.Rig);

        // Swaps the texture's axes on the level strip, so that the pattern follows the length of
        // the hem there as it does on the upright strips.
        MeshSketch Trim(MeshSketch strip, bool isLevel) =>
            strip.Texture(corner => isLevel ? new(corner.TexCoord.Y, corner.TexCoord.X) : new(corner.TexCoord.X * 0.8f, corner.TexCoord.Y))
                .Wear(Pattern.Hem, border);

        // A thick rim shows that the cloth is thick.
        MeshSketch Rim(Vector3[] way) => MeshSketch.Tube(way, _ => new(Thick * 0.6f), 5).Smooth(90).Wear(Pattern.Plain, border);
    }

    /// <param name="metal">The dye of the mounts along pommel and cantle.</param>
    MeshSketch Saddle(Dyes dyes, Dye metal)
    {
        // The seat rises to a pommel and a cantle.
        var rings = new List<Vector3[]>();
        // Each row holds the place along the back, the rise at the spine and the half width in
        // degrees. At both ends the rise of -0.02 leaves the middle 0.008 above the skin, below
        // the blanket's 0.020, so the ends of the saddle sink into the cloth.
        foreach (var (z, rise, wide) in new[] { (-0.28f, -0.02f, 30f), (-0.265f, 0.100f, 33f), (-0.24f, 0.130f, 35f), (-0.17f, 0.085f, 40f),
            (-0.02f, 0.050f, 44f), (0.13f, 0.075f, 38f), (0.185f, 0.130f, 31f), (0.21f, 0.120f, 28f), (0.23f, -0.02f, 26f) })
            rings.Add([.. Enumerable.Range(0, 11).Select(step =>
            {
                // Runs from -1 over 0 at the spine to 1. The rise fades with its square, so each
                // ring ends 0.028 above the skin at its sides, whatever its rise.
                var share = step / 5f - 1;
                var (inside, way) = Trunk(seat.Z + z, wide * -share);
                return clay.Above(inside, way, 0.028f + rise * (1 - share * share));
            })]);
        var saddle = MeshSketch.Loft(rings, startCap: false, endCap: false, isClosed: false).Smooth(70).Wear(Pattern.Leather, saddleHide);
        // These are the crests of cantle and pommel, the two rings that rise by 0.130. The indices
        // follow the order of the table above and must change with it.
        foreach (var edge in new[] { rings[2], rings[6] })
            saddle.Add(MeshSketch.Tube(edge, _ => new(0.010f), 5).Smooth(90).Wear(Pattern.Metal, dyes[metal]));
        // The flaps hang from 32 to 80 degrees and are broadest half way. They begin underneath
        // the seat, which is about 41 degrees wide there, so that no gap shows.
        foreach (var side in new[] { -1f, 1f })
            saddle.Add(clay.Band([.. Enumerable.Range(0, 7).Select(step => Trunk(seat.Z + 0.05f - 0.01f * step, side * (32 + step * 8)))],
                share => 0.20f + 0.12f * MathF.Sin(share * MathF.PI), 0.036f, -1, -0.5f, 0, 0.5f, 1).Wear(Pattern.Leather, saddleHide));
        // Passes under the belly from 76 to about 285 degrees, nearly the same on both sides. At
        // 0.007 above the skin it stays below the flaps, which hide its ends.
        var girth = clay.Band([.. Enumerable.Range(0, 25).Select(step => Trunk(seat.Z + 0.10f, 76 + step * 8.7f))], _ => 0.060f, 0.007f);
        return saddle.Bind(clay.BonesAt).Add(girth.Wear(Pattern.Leather, saddleHide)).Add(Stirrups(dyes));
    }

    MeshSketch Stirrups(Dyes dyes)
    {
        var (inside, way) = Trunk(seat.Z + 0.06f, 62);
        // Lies 4 millimetres above the flap, over which the strap hangs.
        var top = clay.Above(inside, way, 0.04f);
        // Depends on the seat alone and not on the shape of the body, so it moves along with the
        // rider.
        var foot = new Vector3(0.325f, seat.Y - 0.705f, seat.Z + 0.14f);
        var loop = new List<Vector3>();
        for (var i = 0; i <= 8; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.PI / 4);
            // The limit of -0.75 flattens the bottom into a tread: without it the lowest point
            // would lie 0.010 below the foot, and now it lies 0.011 above. The top is at 0.16,
            // exactly where the strap ends.
            loop.Add(foot + new Vector3(sin * 0.062f, 0.075f + Math.Max(cos, -0.75f) * 0.085f, 0));
        }
        return MeshSketch.Tube([top, foot + new Vector3(0, 0.16f, 0)], _ => new(0.016f, 0.004f), 4, up: Vector3.UnitX)
            .Wear(Pattern.Leather, dyes[Black])
            .Add(MeshSketch.Tube(loop, _ => new(0.007f, 0.022f), 4, up: Vector3.UnitZ).Wear(Pattern.Metal, dyes[Gold]))
                .Bind(beast.Rig["Spine"])
            .Double(beast.Rig);
    }

    /// <summary>Straps around the muzzle, over the brow and behind the ears, and the reins to the rider's hands.</summary>
    MeshSketch Bridle(Dyes dyes, Dye strap, Dye metal)
    {
        MeshSketch Strap(float wide, params ReadOnlySpan<(Vector3 Inside, Vector3 Way)> rays) => clay.Band([.. rays], _ => wide, 0.008f)
            .Wear(Pattern.Leather, dyes[strap]);

        var (muzzle, poll) = (beast.MuzzleMiddle, 0.16f);
        // Sixteen steps of 22.5 degrees make the full circle, and the seventeenth point closes it.
        var noseband = clay.Band([.. Enumerable.Range(0, 17).Select(step =>
        {
            var (sin, cos) = MathF.SinCos(step * MathF.PI / 8);
            return beast.FromHead(sin, cos, 0, muzzle);
        })], _ => 0.030f, 0.008f).Wear(Pattern.Leather, dyes[strap]);
        var joint = beast.FromHead(1, 0.55f, 0, 0.27f);
        // The cheek strap climbs from the muzzle over the joint to behind the ears. The brow strap
        // leaves it at the joint and ends in the middle of the forehead, where the doubled half
        // meets it.
        var bridle = Strap(0.024f, beast.FromHead(1, 0.02f, 0, muzzle), beast.FromHead(1, 0.10f, 0, muzzle * 0.75f + 0.05f),
            beast.FromHead(1, 0.25f, 0, 0.36f), joint, beast.FromHead(0.55f, 1, 0, poll))
            .Add(Strap(0.022f, joint, beast.FromHead(0.6f, 1, 0, 0.30f), beast.FromHead(0, 1, 0, 0.31f)))
            .Add(Boss(joint, 0.024f)).Add(Boss(beast.FromHead(1, 0.02f, 0, muzzle), 0.028f));

        var (inside, way) = beast.FromHead(1, -0.1f, 0, muzzle);
        var bit = clay.Above(inside, way.Normalized(), 0.012f);
        var hand = seat + new Vector3(0.125f, 0.20f, 0.34f);
        var (head, chest) = (beast.Rig["Head"], beast.Rig["Chest"]);
        // The two middle points are pushed outwards and down, so that the reins sag and pass clear
        // of the neck.
        var reins = MeshSketch.Tube([.. Tailor.Curve([bit, Vector3.Lerp(bit, hand, 0.4f) + new Vector3(0.09f, -0.09f, 0),
            Vector3.Lerp(bit, hand, 0.75f) + new Vector3(0.06f, -0.07f, 0), hand], 3)],
            _ => new(0.010f, 0.005f), 4).Wear(Pattern.Leather, dyes[strap])
            .Bind(point => BoneShares.Between(head, chest, Vector3.Distance(point, bit) / Vector3.Distance(hand, bit)));
        // The noseband is added after doubling because it already goes around the whole muzzle;
        // before it, there would be two in the same place.
        return bridle.Add(reins).Double(beast.Rig).Add(noseband);

        MeshSketch Boss((Vector3 Inside, Vector3 Way) ray, float size) =>
            On(ray, 0.010f, MeshSketch.Lathe([new(size, 0), new(size * 0.9f, size * 0.3f), new(size * 0.4f, size * 0.5f),
            new(0, size * 0.5f)], 10)
            .Smooth(50).Wear(Pattern.Metal, dyes[metal]));
    }

    /// <summary>Puts something on the skin at the end of a ray; its y points outwards.</summary>
    MeshSketch On((Vector3 Inside, Vector3 Way) ray, float above, MeshSketch thing)
    {
        var at = clay.Above(ray.Inside, ray.Way.Normalized(), above);
        // The bones are looked up once for the whole thing, so that it stays stiff when the skin
        // under it bends.
        var bones = clay.BonesAt(at);
        return thing.Transform(Beast.Upright(at, clay.Touch(at).Outwards, Vector3.UnitY)).Bind(_ => bones);
    }

    MeshSketch Medal((Vector3 Inside, Vector3 Way) ray, float above, float size, Dyes dyes)
    {
        var medal = On(ray, above, MeshSketch.Lathe([new(size, 0), new(size, size * 0.16f), new(size * 0.82f, size * 0.28f),
            new(size * 0.70f, size * 0.16f)], 14).Smooth(40).Wear(Pattern.Metal, dyes[Gold])
            .Add(MeshSketch.Lathe([new(size * 0.70f, size * 0.14f), new(size * 0.50f, size * 0.34f), new(0, size * 0.42f)], 10).Smooth(70)
                .Wear(Pattern.Jade, dyes.Light)));
        // The tassel hangs straight down from the lower part of the medal, whatever way the skin
        // faces, and 0.012 further out so that it falls in front. It takes the bones of its own
        // place.
        var at = clay.Above(ray.Inside, ray.Way.Normalized(), above + 0.012f) - new Vector3(0, size * 0.9f, 0);
        var bones = clay.BonesAt(at);
        var tassel = MeshSketch.Lathe([new(size * 0.62f, -size * 3.6f), new(size * 0.50f, -size * 2), new(size * 0.30f, -size * 0.9f)], 9)
            .Smooth(70).Wear(Pattern.Hair, dyes.Tribe)
            .Add(MeshSketch.Lathe([new(size * 0.34f, -size * 0.95f), new(size * 0.42f, -size * 0.6f), new(size * 0.20f, -size * 0.2f),
                new(0, 0)], 9).Smooth(60).Wear(Pattern.Metal, dyes[Gold]));
        return medal.Add(tassel.Move(at).Bind(_ => bones));
    }

    /// <summary>A broad band before the breast with medals and tassels.</summary>
    MeshSketch Collar(Dyes dyes)
    {
        var (middle, _) = beast.FromTrunk(beast.Length * 0.36f, 0);
        middle.Y -= 0.01f * height;
        (Vector3, Vector3) At(float degrees)
        {
            // At 0 degrees the way points to the front and slightly down, by 0.06; at the ends,
            // near 130 degrees, it rises by 0.30. So the band hangs low on the breast and climbs
            // towards the back.
            var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
            return (middle, new Vector3(sin, 0.16f - 0.22f * cos, cos));
        }
        (Vector3, Vector3)[] way = [.. Enumerable.Range(0, 25).Select(step => At(step * 10.8f - 130))];              // the strap ends under the cloth
        // The dyed band is half as broad and lies 5 millimetres higher, which leaves a gold border
        // on both of its sides.
        var collar = clay.Band(way, _ => 0.100f, 0.013f, -1, -0.4f, 0.4f, 1)
            .Texture(static corner => new(corner.TexCoord.Y * 0.9f, corner.TexCoord.X)).Wear(Pattern.Hem, dyes[Gold])
            .Add(clay.Band(way, _ => 0.050f, 0.018f).Wear(Pattern.Weave, dyes.Tribe));
        foreach (var degrees in new[] { -84f, -56, -28, 0, 28, 56, 84 }) collar.Add(Medal(At(degrees), 0.022f,
            degrees == 0 ? 0.046f : 0.034f, dyes));
        return collar;
    }

    /// <summary>A strap around the haunches that keeps the cloth in its place.</summary>
    MeshSketch Crupper(Dyes dyes)
    {
        // The length is a share of the height, so it is multiplied to give metres. The strap
        // starts 0.55 behind the seat, hidden under the cloth, and ends exactly here.
        var back = -beast.Length * height * 0.68f;
        (Vector3, Vector3)[] way = [.. Enumerable.Range(0, 8)
            .Select(step => Trunk(seat.Z - 0.55f + (back - seat.Z + 0.55f) * step / 7f, 74 - 4 * step))];
        var strap = clay.Band(way, _ => 0.036f, 0.010f).Wear(Pattern.Leather, dyes.Deep);
        foreach (var step in new[] { 2, 5 }) strap.Add(Medal(way[step], 0.012f, 0.024f, dyes));
        return strap.Double(beast.Rig);
    }

    MeshSketch Brow(Dyes dyes)
    {
        // The leaf begins at about 0.13 of the head's length, is broadest with 0.19 after little
        // more than a quarter of its way, and narrows to 0.02 towards the muzzle.
        var leaf = clay.Band([.. Enumerable.Range(0, 9).Select(step => beast.FromHead(0, 1, 0, 0.27f + 0.26f * step / 8f))],
            share => beast.HeadLength * (0.02f + 0.17f * MathF.Sin(MathF.PI * MathF.Pow(0.12f + 0.88f * share, 0.7f))), 0.012f, -1, -0.4f,
                0, 0.4f, 1).Wear(Pattern.Metal, dyes[Gold])
            .Add(On(beast.FromHead(0, 1, 0, 0.37f), 0.013f,
                MeshSketch.Sphere(0.020f, 9, 5).Scale(1, 0.6f, 1.3f).Wear(Pattern.Jade, dyes.Tribe)));
        var (inside, way) = beast.FromHead(0, 1, -0.2f, 0.22f);
        var at = clay.Above(inside, way.Normalized(), 0);
        var plume = new MeshSketch();
        for (var feather = 0; feather < 7; feather++)
        {
            // Spreads the feathers from -1 to 1 and shortens them in turn to 1, 0.94 and 0.88, so
            // that their tips do not form one line.
            var (aside, long_) = ((feather - 3) / 3f, 1 - 0.06f * (feather % 3));
            plume.Add(MeshSketch.Tube([.. Enumerable.Range(0, 9).Select(step =>
            {
                var (sin, cos) = MathF.SinCos(step * 0.28f);
                // The angle goes up to 2.24, past a quarter turn, so a feather rises by 0.25,
                // curls back by 0.27 and droops a little at its tip.
                return at + new Vector3(0.05f * aside * sin, 0.25f * sin, -0.17f * (1 - cos)) * long_;
            })], share => new Vector2(0.010f, 0.030f) * (0.25f + MathF.Sin(MathF.Pow(share, 0.8f) * MathF.PI)), 5).Smooth(90));
        }
        return leaf.Add(plume.Wear(Pattern.Hair, dyes.Tribe)
            .Add(MeshSketch.Lathe([new(0.026f, -0.02f), new(0.020f, 0.03f), new(0.028f, 0.05f)], 9).Smooth(60)
            .Wear(Pattern.Metal, dyes[Gold]).Move(at)).Bind(beast.Rig["Head"]));
    }

    MeshSketch Wraps(Dyes dyes)
    {
        var wraps = new MeshSketch();
        // Names the left legs only, as doubling through the rig adds the right ones.
        foreach (var (from, to) in new[] { ("L Fore Foot", "L Fore Toes"), ("L Hind Foot", "L Hind Toes") })
        {
            var (upper, lower) = (beast.Rig.Joint(from), beast.Rig.Joint(to));
            // The cloth covers the shares from 0.24 to 0.76 of the way between the joints. The
            // gold rings centre on 0.26 and 0.74 and lie 4 millimetres higher, so they cover both
            // of its edges.
            Ring(0.50f, 0.52f, Pattern.Weave, dyes.Tribe, 0.007f);
            Ring(0.26f, 0.09f, Pattern.Metal, dyes[Gold], 0.011f);
            Ring(0.74f, 0.09f, Pattern.Metal, dyes[Gold], 0.011f);

            void Ring(float at, float wide, Pattern pattern, Color dye, float above) =>
                wraps.Add(clay.Band([.. Enumerable.Range(0, 13).Select(step =>
            {
                var (sin, cos) = MathF.SinCos(step * MathF.PI / 6);
                return (Vector3.Lerp(upper, lower, at), new Vector3(sin, 0, cos));
            })], _ => Vector3.Distance(upper, lower) * wide, above, -1, 0, 1).Wear(pattern, dye));
        }
        return wraps.Double(beast.Rig);
    }
}
