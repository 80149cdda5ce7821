/*
 * Builds headwear by number as a MeshSketch fitted to one figure's head. Make chooses a method,
 * which places its parts by head.Skull, Crest, Around or Brow, and then binds the whole to the
 * head bone so that it moves as one stiff piece. Hair gives the hair that goes with the same
 * number, so the two switches have to be kept in step. Diadem, Leaf, Gem, Helmet, Plume, Strap and
 * Face are shared between several hats. The lantern's light is not part of what Make returns:
 * LanternLight makes it around the origin, and LanternPlace tells where it hangs.
 */
using Vantor.ContentArt.Modelling;
using static Vantor.ContentArt.People.Dye;

namespace Vantor.ContentArt.People;

/// <summary>
/// What is worn on the head or before the face. A hat takes the place of the hair, so it brings its own: the part of it
/// that a second piece of headwear hides.
/// </summary>
sealed partial class Hat(Figure figure, Head head)
{
    /// <summary>The number of the hat with a lantern.</summary>
    public const int Lantern = 14;

    /// <summary>
    /// Every number here but Lantern has its own case in Make; Lantern falls to the last one, as
    /// would any number that is not listed. A new hat needs an entry here and a case in Make, and
    /// one in Hair unless covered long hair suits it.
    /// </summary>
    public static readonly int[] Numbers = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13, Lantern];

    readonly int bone = figure.Rig["Head"];

    /// <param name="color">The hair's colour, if not the usual one.</param>
    public MeshSketch Hair(int number, Dyes dyes, Engine.Color? color = null)
    {
        // The colour is handed only to this hair. Make creates further Hair objects for crowns and
        // bows, and those do not get it.
        var hair = new Hair(figure, head) { Color = color };
        return number switch
        {
            2 => hair.Make(3, dyes),
            6 or 9 or 10 => hair.Crowned(),
            5 or 13 => hair.Make(2, dyes),
            _ => hair.Covered(isLong: number != 3),
        };
    }

    /// <summary>
    /// The bow of the diadem hats is added after Bind, so it is not tied to the head bone here as
    /// the rest is. The other hats add an empty sketch instead.
    /// </summary>
    public MeshSketch Make(int number, Dyes dyes) => (number switch
    {
        1 => Straw(0.29f, 0.135f, dyes),
        2 => Headband(dyes),
        3 => Scholar(dyes),
        4 => Straw(0.24f, 0.10f, dyes).Add(Veil(dyes)),
        5 => Mask(dyes),
        6 => Crown(dyes),
        7 => Helmet(dyes, Steel),
        8 => General(dyes),
        9 => Phoenix(dyes),
        10 => Dragon(dyes),
        11 => Wolf(dyes),
        12 => Festival(dyes),
        13 => Tiger(dyes),
        _ => Straw(0.27f, 0.16f, dyes),
    }).Bind(bone).Add(number is 6 or 9 or 10 ? new Hair(figure, head).Bow(dyes) : new());

    /// <summary>
    /// The top of the skull, from which brims, upper rings and plumes are measured, so they follow
    /// the size of the head.
    /// </summary>
    Vector3 Crest => head.Skull(1, 0);

    MeshSketch Straw(float radius, float high, Dyes dyes)
    {
        var rim = Crest + new Vector3(0, -0.075f, 0.005f);
        // The outline bulges a little: a straight cone would be at 0.38 of its height where the
        // radius is 0.62, but this one is at 0.42. Its tip keeps a radius of 0.002.
        var cone = new Vector2[] { new(radius, 0), new(radius * 0.62f, high * 0.42f),
            new(radius * 0.30f, high * 0.80f), new(0.002f, high) };
        // The underside is the same outline 0.012 lower, flipped so that its faces look downwards
        // and the hat can be seen from beneath.
        return MeshSketch.Lathe(cone, 14).Smooth(60)
            .Add(MeshSketch.Lathe([.. cone.Select(point => point - new Vector2(0, 0.012f))], 14).Flip().Smooth(60))
            .Move(rim).Wear(Pattern.Straw, dyes[Dye.Straw])
            .Add(MeshSketch.Sphere(0.016f, 6, 4).Move(rim + new Vector3(0, high, 0)).Wear(Pattern.Wood, dyes[Wood]))
            .Add(Strap(0.98f).Wear(Pattern.Weave, dyes.Deep));
    }

    /// <summary>The band that runs from the temples under the chin.</summary>
    MeshSketch Strap(float width)
    {
        // The path goes down one side only and ends under the middle of the chin, where Double
        // joins the other half to it. The width scales just the offset of the third point.
        Vector3[] path = [head.Skull(0.72f, 100, 0.016f), head.Skull(0.35f, 112, 0.012f),
            head.Chin + new Vector3(-0.030f, -0.012f, 0.040f) * width, head.Chin + new Vector3(0, -0.020f, 0.048f)];
        return MeshSketch.Tube(Tailor.Curve(path, 2), _ => new(0.004f, 0.004f), 4).Double();
    }

    MeshSketch Veil(Dyes dyes)
    {
        var rim = Crest + new Vector3(0, -0.075f, 0.005f);
        var rings = new[] { -0.30f, -0.14f, 0 }.Select(height => Enumerable.Range(0, 13).Select(point =>
        {
            // The points go from 0.11 to 0.89 of a turn, counted from the front, which leaves
            // about 79 degrees open before the face.
            var (sin, cos) = MathF.SinCos((0.11f + point * 0.78f / 12) * 2 * MathF.PI);
            // Every second point stands 5 percent further out, which makes folds. The top ring has
            // none, so it stays an even curve at 0.215, inside the brim's 0.24.
            var fold = 1 + 0.05f * (point % 2) * (height < 0 ? 1 : 0);
            return rim + new Vector3(sin * 0.215f * fold, height, cos * 0.215f * fold);
        }).ToArray()).ToArray();
        return MeshSketch.Loft(rings, startCap: false, endCap: false, isClosed: false).Line().Wear(Pattern.Weave, dyes.Light);
    }

    /// <summary>A ring around the skull, its front as high as given.</summary>
    Vector3[] Around(float front, float back, float above, int points = 14) => [.. Enumerable.Range(0, points).Select(point => {
        // Point 0 is at the back and the height swings smoothly to the front: with 0.71 and 0.59
        // it is 0.59 at 0 degrees, 0.65 at 90 and 0.71 at 180. The last point stops one step short
        // of 360, so none is doubled.
        var degrees = point * 360f / points;
        return head.Skull(back + (front - back) * (0.5f - 0.5f * MathF.Cos(degrees * MathF.PI / 180)), degrees, above);
    })];

    MeshSketch Headband(Dyes dyes)
    {
        // The outer rings lie at about 0.025 and the first and last at 0.012, which turns both
        // edges in towards the head and gives the band thickness without caps.
        var band = MeshSketch.Loft([Around(0.71f, 0.59f, 0.012f), Around(0.73f, 0.61f, 0.024f),
            Around(0.85f, 0.73f, 0.025f), Around(0.86f, 0.75f, 0.012f)], false, false).Smooth(60);
        var knot = head.Skull(0.66f, 0, 0.024f);
        foreach (var side in new[] { -1f, 1f })
            band.Add(MeshSketch.Tube([knot, knot + new Vector3(side * 0.030f, -0.10f, -0.035f),
                knot + new Vector3(side * 0.045f, -0.26f, -0.040f)], _ => new(0.017f, 0.003f), 4, up: Vector3.UnitZ));
        return band.Wear(Pattern.Weave, dyes.Tribe)
            .Add(MeshSketch.Sphere(0.016f, 7, 4).Scale(1, 1, 0.5f).Move(head.Skull(0.79f, 180, 0.027f))
            .Wear(Pattern.Jade, dyes[Jade]));
    }

    MeshSketch Scholar(Dyes dyes)
    {
        // All four rings have 12 points, because the loft joins them point by point; Around would
        // give 14 if not told otherwise.
        var box = MeshSketch.Loft([Around(0.80f, 0.56f, 0.014f, 12), Around(0.99f, 0.86f, 0.034f, 12),
            Lifted(0.060f, 0.050f), Lifted(0.105f, 0.046f)], startCap: false).Smooth(40);
        // The wing is drawn pointing along X. 195 is 180 + 15, so the second one points to the
        // opposite side with the same slant in Z as the first has at -15.
        foreach (var side in new[] { -1f, 1f })
            box.Add(MeshSketch.Slab([new(0, -0.012f), new(0.15f, -0.022f), new(0.17f, 0.002f), new(0.15f, 0.024f),
                new(0, 0.012f)], 0.005f).Turn(Vector3.UnitY, side > 0 ? -15 : 195)
                .Move(Crest + new Vector3(side * 0.040f, 0.020f, -0.055f)));
        return box.Wear(Pattern.Weave, dyes[Black])
            .Add(MeshSketch.Box(0.030f, 0.036f, 0.008f, 0.003f).Move(Crest + new Vector3(0, 0.012f, 0.062f))
            .Wear(Pattern.Jade, dyes[Jade]));

        Vector3[] Lifted(float high, float radius) =>
            MeshSketch.Ring(Crest + new Vector3(0, high, -0.010f), radius * 1.25f, radius * 1.25f, 12);
    }

    /// <summary>
    /// The ear is made once, 36 degrees from the middle of the face, and doubled for the other side
    /// before it is dressed.
    /// </summary>
    MeshSketch Mask(Dyes dyes) => Face(dyes[White]).Add(MeshSketch.Cone(0.024f, 0.070f, 4).Scale(1, 1, 0.45f).Turn(Vector3.UnitZ, -14)
        .Move(head.Skull(0.74f, 216, 0.012f)).Double().Wear(Pattern.Plain, dyes[Red]));

    /// <summary>An animal's face without ears.</summary>
    MeshSketch Face(Engine.Color color)
    {
        var dark = Dyes.Hex("393532");
        // The mask is cut out over the cheeks, and ends in a short muzzle.
        var rings = Enumerable.Range(0, 9).Select(row => Enumerable.Range(-8, 17).Select(column =>
        {
            var aside = column / 8f;
            // The lower edge rises from 0.33 in the middle to 0.50 at the sides, while the upper
            // one falls from 0.74 to 0.69. The absolute value is needed because a negative number
            // to the power 1.5 is not a number.
            var (low, high) = (0.33f + 0.17f * MathF.Pow(MathF.Abs(aside), 1.5f), 0.74f - 0.05f * aside * aside);
            var height = low + (high - low) * row / 8;
            // This is 1 in the middle at height 0.38 and fades quickly around it, so the mask
            // stands 0.045 off the skull there and close to 0.015 elsewhere. The nose, at 0.052
            // and the same height, has to follow if the muzzle changes.
            var muzzle = MathF.Exp(-MathF.Pow(aside / 0.24f, 2) - MathF.Pow((height - 0.38f) / 0.10f, 2));
            return head.Skull(height, 180 + 58 * aside, 0.015f + 0.030f * muzzle);
        }).ToArray()).ToArray();
        var mask = MeshSketch.Loft(rings, startCap: false, endCap: false, isClosed: false).Line().Smooth(80).Wear(Pattern.Plain, color);
        // The eyes lie at 0.0175, just outside the mask, which is at about 0.015 there, and slant
        // in opposite directions.
        foreach (var (height, degrees) in new[] { (0.55f, 202f), (0.55f, 158f) })
            mask.Add(MeshSketch.Sphere(1, 6, 4).Scale(0.016f, 0.0055f, 0.004f)
                .Turn(Vector3.UnitZ, degrees > 180 ? 16 : -16).Move(head.Skull(height, degrees, 0.0175f)).Wear(Pattern.Plain, dark));
        return mask.Add(MeshSketch.Sphere(0.008f, 5, 3).Move(head.Skull(0.38f, 180, 0.052f)).Wear(Pattern.Plain, dark));
    }

    MeshSketch Crown(Dyes dyes)
    {
        var gold = Diadem();
        // The leaves get lower and lean further outwards away from the middle, which fans them out
        // from 0.052 high to 0.022.
        foreach (var (degrees, high, lean) in new[] { (0f, 0.052f, 0f), (11f, 0.040f, 22f), (-11f, 0.040f, -22f), (24f, 0.030f, 46f),
            (-24f, 0.030f, -46f), (38f, 0.022f, 62f), (-38f, 0.022f, -62f) })
            gold.Add(Leaf(degrees, high, lean, 0.0095f));
        return gold.Wear(Pattern.Metal, dyes[Gold]).Add(Gem(0.0080f).Wear(Pattern.Jade, dyes[Red]))
            .Add(new Hair(figure, head).Crown(0.93f, dyes, size: 1.35f));
    }

    /// <summary>
    /// Returned without a pattern, so that callers can add leaves or feathers and dress all the
    /// gold at once.
    /// </summary>
    MeshSketch Diadem()
    {
        var wires = new MeshSketch();
        // The lower wire goes all the way round, its first and last points meeting at the back;
        // the upper one ends 84 degrees to either side.
        foreach (var (above, thick, reach) in new[] { (0f, 0.0022f, 180f), (0.030f, 0.0017f, 84f) })
            wires.Add(MeshSketch.Tube([.. Enumerable.Range(-12, 25).Select(step => Brow(step * reach / 12, above))], thick, 5));
        // The beads run halfway between the two wires and end at 76.5 degrees, before the upper
        // wire does.
        foreach (var step in Enumerable.Range(-9, 19)) wires.Add(MeshSketch.Sphere(0.0024f, 5, 3).Move(Brow(step * 8.5f, 0.015f)));
        return wires.Smooth(70);
    }

    /// <summary>A place on the line of a diadem, so many degrees to the left of its middle.</summary>
    Vector3 Brow(float degrees, float above) => head.Skull(People.Hair.Band(degrees) + above, 180 + degrees,
        // hair is thinner behind, and a man's beside
        People.Hair.UnderBand - (figure.IsWoman
            ? 0.003f * Math.Clamp((MathF.Abs(degrees) - 90) / 60, 0, 1) : 0.006f * Math.Clamp((MathF.Abs(degrees) - 20) / 50, 0, 1)));

    MeshSketch Leaf(float degrees, float high, float lean, float wide)
    {
        var (root, (sin, cos)) = (Brow(degrees, 0.030f), MathF.SinCos(lean * MathF.PI / 180));
        // The third part of the upward direction tips the leaf back. The outward one is level and
        // needs a root that is not straight below the crest, since a vector of length 0 cannot be
        // normalized.
        var (up, outwards) = (new Vector3(sin, cos, -0.30f), Vector3.Normalize((root - Crest) with { Y = 0 }));
        // The small steps outwards make the leaf swell, draw in and curl out at its tip. It is
        // widest at a quarter of its length and tapers to nearly nothing.
        return MeshSketch.Tube(Tailor.Curve([root, root + up * (0.45f * high) + outwards * 0.006f,
            root + up * (0.85f * high) + outwards * 0.002f, root + up * high + outwards * 0.008f], 3),
            // a flame with a ridge
            share => new(wide * MathF.Min(0.45f + 2.2f * share, 1) * MathF.Pow(1.02f - share, 0.8f), 0.0018f), 4, up: outwards).Smooth(40);
    }

    /// <summary>
    /// Left without a pattern, as its stone differs: red for Crown and Phoenix, jade for Dragon.
    /// </summary>
    MeshSketch Gem(float size) => MeshSketch.Sphere(1, 9, 6).Scale(size, 1.25f * size, 0.6f * size).Move(Brow(0, 0.022f) + new Vector3(0, 0, 0.004f));

    MeshSketch Helmet(Dyes dyes, Dye metal)
    {
        var bowl = MeshSketch.Loft([Around(0.74f, 0.40f, 0.022f), Around(0.88f, 0.70f, 0.028f),
            Around(0.97f, 0.90f, 0.030f), MeshSketch.Ring(Crest + new Vector3(0, 0.050f, 0), 0.012f, 0.012f, 14)])
            .Smooth(60).Wear(Pattern.Metal, dyes[metal]);
        // Nine shares from 1 to -1 become angles from 92 degrees through 0 at the back to 268, as
        // -92 + 360 is 268. The guard thus covers the back half and leaves the face open.
        var guard = Enumerable.Range(0, 9).Select(point => 1 - point / 4f).ToArray();
        // From bottom to top the rings close in from 0.090 to 0.024, so the plates hang away from
        // the neck.
        var rings = new[] { (0.02f, 0.090f), (0.12f, 0.072f), (0.36f, 0.042f), (0.62f, 0.024f) }.Select(cut =>
            guard.Select(side => head.Skull(cut.Item1, (side * 92 + 360) % 360, cut.Item2)).ToArray()).ToArray();
        // Steel gets iron plates and a plume in the tribe's colour. Any other metal gets plates in
        // the deep dye and no plume, which leaves that to the caller.
        return bowl.Add(MeshSketch.Loft(rings, startCap: false, endCap: false, isClosed: false).Line()
            .Wear(Pattern.Plates, dyes[metal == Steel ? Iron : Deep]))
            .Add(metal != Steel ? new() : Plume(dyes, dyes.Tribe, 1));
    }

    MeshSketch Plume(Dyes dyes, Engine.Color dye, float size)
    {
        const int Locks = 15;
        var root = Crest + new Vector3(0, 0.072f, 0);
        var middle = root - new Vector3(0, 0.05f, 0);
        var hair = new MeshSketch();
        for (var i = 0; i < Locks; i++)
        {
            var (aside, ahead) = MathF.SinCos(i * 2 * MathF.PI / Locks);
            // The share behind is 0 for a lock at the front and 1 at the back. The unevenness goes
            // through 0.85, 1, 1.15 and 1.30 in turn, so that the tips do not end in one line.
            var (behind, uneven) = (0.5f - 0.5f * ahead, 0.85f + 0.15f * (i * 5 % 4));
            var way = new Vector3(0.052f * aside, 0, 0.034f * ahead - 0.060f * behind - 0.010f) * size;
            // Locks fall 0.060 at the front and up to 0.230 at the back before size and
            // unevenness, and their way is drawn backwards too, so the plume trails behind.
            var falls = (0.060f + 0.170f * behind) * size * uneven;
            hair.Add(Strand.Make(Tailor.Curve([root, At(0.25f, 0.050f * size), At(0.70f, 0.062f * size), At(1.10f, 0.020f * size),
                At(1.30f, -0.55f * falls), At(1.35f + 0.2f * behind, -falls)], 2), middle, 0.0200f * size, 0.0085f * size));

            Vector3 At(float along, float up) => root + way * along + new Vector3(0, up, 0);
        }
        var socket = MeshSketch.Lathe([new(0.018f, -0.034f), new(0.010f, -0.018f), new(0.014f, 0.002f), new(0.011f, 0.008f)], 9).Smooth(50)
            .Move(root).Wear(Pattern.Metal, dyes[Gold]);
        // The part that is also seen from afar.
        var core = MeshSketch.Lathe([new(0.028f, -0.010f), new(0.026f, 0.044f), new(0.002f, 0.052f)], 6).Scale(size).Move(root);
        // Socket and locks are fine parts, left out from afar; the core is not, so it alone then
        // stands for the plume.
        return socket.Fine().Add(core.Smooth(60).Wear(Pattern.Fur, dye)).Add(Strand.Dye(hair, dye, middle).Fine());
    }

    /// <summary>The place of the hat's lantern: at the left of the brim, a little ahead.</summary>
    public Vector3 LanternPlace => Crest + new Vector3(-0.235f, -0.08f, 0.12f);

    /// <summary>The little lantern, hanging from the origin.</summary>
    public static MeshSketch LanternLight(Dyes dyes) =>
        MeshSketch.Lathe([new(0.014f, -0.075f), new(0.034f, -0.055f), new(0.038f, -0.035f), new(0.030f, -0.012f),
            new(0.012f, 0)], 8).Wear(Pattern.Weave, dyes[Red])
        .Add(MeshSketch.Cylinder(0.015f, 0.010f, 6).Wear(Pattern.Metal, dyes[Gold]));
}
