using Vantor.ContentArt.Modelling;
using Vantor.ContentArt.People;
using Vantor.Engine;

namespace Vantor.ContentArt.Creatures;

/// <summary>Makes what a ridden animal wears. Riders are as large as they are, so this is measured in metres.</summary>
/// <param name="seat">Where the rider's model stands.</param>
sealed class Saddler(Beast beast, Clay clay, Vector3 seat)
{
    static readonly Color leather = Dyes.Hex("5A3A27"), dark = Dyes.Hex("33231B"), hemp = Dyes.Hex("B7A27E"),
        gold = Dyes.Hex("D3A548"), iron = Dyes.Hex("62676C");

    readonly float height = beast.Height;

    /// <summary>A saddle on a plain blanket, with reins.</summary>
    public MeshSketch Plain() => Blanket(0.62f, 62, hemp, leather).Add(Saddle(leather, dark, iron))
        .Add(Bridle(dark, iron));

    /// <summary>
    /// A people's full dress: housings in its colours, a face plate with a plume, and guards on the legs.
    /// </summary>
    public MeshSketch Dress(int tribe)
    {
        var dyes = Dyes.Of(tribe);
        return Blanket(0.86f, 84, dyes.Tribe, gold).Add(Saddle(dyes.Deep, dark, gold))
            .Add(Collar(dyes.Tribe)).Add(Bridle(dyes.Deep, gold)).Add(FacePlate(dyes.Tribe)).Add(Guards(dyes.Deep));
    }

    (Vector3, Vector3) Trunk(float z, float degrees) => beast.FromTrunk(z / height, degrees);

    /// <summary>Cloth over the back, with a border all around.</summary>
    MeshSketch Blanket(float length, float reach, Color cloth, Color border)
    {
        const float Border = 0.035f;
        var edge = 1 - 2 * Border / length;
        float[] degrees = [-reach, -reach + 4, .. Enumerable.Range(1, 11)
            .Select(step => (reach - 4) * (step / 6f - 1)), reach - 4, reach];
        var blanket = clay.Band([.. degrees.Select(at => Trunk(seat.Z - 0.02f, at))], _ => length, 0.022f, -1, -edge,
            -0.7f, -0.35f, 0, 0.35f, 0.7f, edge, 1);
        var all = blanket.Corners;
        for (var i = 0; i < all.Length; i += 3)
        {
            var place = (all[i].TexCoord + all[i + 1].TexCoord + all[i + 2].TexCoord) / 3;
            var isBorder = place.X * 8 is < 1 or > 7 || place.Y * (degrees.Length - 1) < 1
                || place.Y * (degrees.Length - 1) > degrees.Length - 2;
            all[i].Color = all[i + 1].Color = all[i + 2].Color = isBorder ? border : cloth;
        }
        return blanket;
    }

    MeshSketch Saddle(Color seatColor, Color strap, Color metal)
    {
        // The seat rises to a pommel and a cantle.
        var rings = new List<Vector3[]>();
        foreach (var (z, rise, wide) in new[] { (-0.27f, 0.02f, 30f), (-0.24f, 0.125f, 34f), (-0.17f, 0.085f, 40f),
            (-0.02f, 0.050f, 44f), (0.13f, 0.075f, 38f), (0.20f, 0.135f, 30f), (0.23f, 0.02f, 26f) })
            rings.Add([.. Enumerable.Range(0, 7).Select(step =>
            {
                var share = step / 3f - 1;
                var (inside, way) = Trunk(seat.Z + z, wide * -share);
                return clay.Above(inside, way, 0.028f + rise * (1 - share * share));
            })]);
        var saddle = MeshSketch.Loft(rings, startCap: false, endCap: false, isClosed: false).Bind(clay.BonesAt)
            .Paint(seatColor);
        foreach (var side in new[] { -1f, 1f })
            saddle.Add(clay.Band([.. Enumerable.Range(0, 5)
                .Select(step => Trunk(seat.Z + 0.05f, side * (34 + step * 11)))], _ => 0.27f, 0.034f, -1, 0, 1)
                .Paint(seatColor));

        var girth = clay.Band([.. Enumerable.Range(0, 17).Select(step => Trunk(seat.Z + 0.10f, step * 22.5f))],
            _ => 0.075f, 0.024f);
        return saddle.Add(girth.Paint(strap)).Add(Stirrups(strap, metal));
    }

    MeshSketch Stirrups(Color strap, Color metal)
    {
        var (inside, way) = Trunk(seat.Z + 0.06f, 62);
        var top = clay.Above(inside, way, 0.04f);
        var foot = new Vector3(0.335f, seat.Y - 0.655f, seat.Z + 0.20f);
        var loop = new List<Vector3>();
        for (var i = 0; i <= 8; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.PI / 4);
            loop.Add(foot + new Vector3(sin * 0.062f, 0.075f + Math.Max(cos, -0.75f) * 0.085f, 0));
        }
        var bone = beast.Rig["Spine"];
        return MeshSketch.Tube([top, foot + new Vector3(0, 0.16f, 0)], _ => new(0.016f, 0.004f), 4, up: Vector3.UnitX)
            .Paint(strap)
            .Add(MeshSketch.Tube(loop, _ => new(0.007f, 0.022f), 4, up: Vector3.UnitZ).Paint(metal)).Bind(bone)
            .Double(beast.Rig);
    }

    /// <summary>Straps around the muzzle and behind the ears, and the reins to the pommel.</summary>
    MeshSketch Bridle(Color strap, Color metal)
    {
        MeshSketch Round(float ahead, float lean) => clay.Band([.. Enumerable.Range(0, 13).Select(step =>
        {
            var (sin, cos) = MathF.SinCos(step * MathF.PI / 6);
            return beast.FromHead(sin, cos, lean * cos, ahead);
        })], _ => 0.030f, 0.008f).Paint(strap);

        var muzzle = beast.MuzzleMiddle;
        var cheek = clay.Band([beast.FromHead(1, 0.05f, 0, muzzle),
            beast.FromHead(1, 0.10f, 0, muzzle * 0.75f + 0.05f), beast.FromHead(1, 0.25f, 0, 0.24f),
            beast.FromHead(0.75f, 1, 0, 0.13f)], _ => 0.028f, 0.007f)
            .Paint(strap);
        var (inside, way) = beast.FromHead(1, -0.1f, 0, muzzle);
        var bit = clay.Above(inside, way.Normalized(), 0.012f);
        var (front, over) = Trunk(seat.Z + 0.21f, 14);
        var pommel = clay.Above(front, over, 0.13f);
        var (head, chest) = (beast.Rig["Head"], beast.Rig["Chest"]);
        var reins = MeshSketch.Tube([bit, Vector3.Lerp(bit, pommel, 0.4f) + new Vector3(0.12f, -0.07f, 0),
            Vector3.Lerp(bit, pommel, 0.75f) + new Vector3(0.14f, -0.06f, 0), pommel], _ => new(0.010f, 0.005f), 4)
            .Paint(strap)
            .Bind(point => BoneShares.Between(head, chest,
            Vector3.Distance(point, bit) / Vector3.Distance(pommel, bit)));
        var ring = MeshSketch.Lathe([new(0.028f, 0), new(0.024f, 0.010f), new(0, 0.006f)], 7)
            .Transform(Beast.Upright(bit, way.Normalized(), Vector3.UnitY)).Paint(metal).Bind(head);
        return cheek.Add(reins).Add(ring).Double(beast.Rig).Add(Round(muzzle, 0));
    }

    /// <summary>A band before the breast with tassels.</summary>
    MeshSketch Collar(Color cloth)
    {
        var (middle, _) = beast.FromTrunk(beast.Length * 0.36f, 0);
        middle.Y -= 0.02f * height;
        (Vector3, Vector3) At(float degrees)
        {
            var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
            return (middle, new Vector3(sin, 0.12f - 0.12f * cos, cos));
        }
        var collar = clay.Band([.. Enumerable.Range(0, 13).Select(step => At(step * 19f - 114))], _ => 0.085f, 0.022f)
            .Paint(gold)
            .Add(clay.Band([.. Enumerable.Range(0, 13).Select(step => At(step * 19f - 114))], _ => 0.055f, 0.028f)
                .Paint(cloth));
        foreach (var degrees in new[] { -56f, -28, 0, 28, 56 })
        {
            var (inside, way) = At(degrees);
            var at = clay.Above(inside, way.Normalized(), 0.03f);
            var bones = clay.BonesAt(at);
            collar.Add(MeshSketch.Sphere(0.026f, 6, 4).Paint(gold)
                .Add(MeshSketch.Lathe([new(0.030f, -0.15f), new(0.022f, -0.06f), new(0.008f, -0.02f)], 6).Paint(cloth))
                .Move(at).Bind(_ => bones));
        }
        return collar;
    }

    /// <summary>A plate from the brow to the nose, and a plume between the ears.</summary>
    MeshSketch FacePlate(Color plume)
    {
        var long_ = beast.MuzzleMiddle;
        var plate = clay.Band([.. Enumerable.Range(0, 6)
            .Select(step => beast.FromHead(0, 1, 0, 0.20f + (long_ - 0.16f) * step / 5f))],
            share => beast.HeadLength * (0.26f - 0.12f * share), 0.014f, -1, -0.5f, 0, 0.5f, 1).Paint(gold);
        var (inside, way) = beast.FromHead(0, 1, -0.2f, 0.20f);
        var at = clay.Above(inside, way.Normalized(), 0);
        var hair = MeshSketch.Tube([.. Enumerable.Range(0, 8).Select(step =>
        {
            var (sin, cos) = MathF.SinCos(step * 0.36f);
            return at + new Vector3(0, 0.26f * sin, -0.17f * (1 - cos));
        })], share => new Vector2(0.026f, 0.052f) * (0.25f + MathF.Sin(MathF.Pow(share, 0.8f) * MathF.PI)), 6).Smooth(80);
        return plate.Add(hair.Paint(plume).Bind(beast.Rig["Head"]));
    }

    /// <summary>Guards around the forelegs and the hocks.</summary>
    MeshSketch Guards(Color cloth)
    {
        var guards = new MeshSketch();
        foreach (var (from, to, low, high) in new[] { ("L Forearm", "L Fore Foot", 0.45f, 0.92f),
            ("L Hind Foot", "L Hind Toes", 0.08f, 0.75f) })
        {
            var (upper, lower) = (beast.Rig.Joint(from), beast.Rig.Joint(to));
            foreach (var (at, wide, color, above) in new[] { ((low + high) / 2, high - low, cloth, 0.014f),
                (low, 0.10f, gold, 0.018f), (high, 0.10f, gold, 0.018f) })
            {
                var middle = Vector3.Lerp(upper, lower, at);
                guards.Add(clay.Band([.. Enumerable.Range(0, 9).Select(step =>
                {
                    var (sin, cos) = MathF.SinCos(step * MathF.PI / 4);
                    return (middle, new Vector3(sin, 0, cos));
                })], _ => Vector3.Distance(upper, lower) * wide, above, -1, 0, 1).Paint(color));
            }
        }
        return guards.Double(beast.Rig);
    }
}
