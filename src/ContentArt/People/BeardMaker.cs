using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.People;

/// <summary>Grows a beard on a face.</summary>
/// <param name="skin">The place on the skin, and where it looks, at millimetres from nose and chin.</param>
sealed class BeardMaker(Figure figure, Func<Vector2, (Vector3 Point, Vector3 Normal)> skin)
{
    readonly (int Head, int Chest) bones = (figure.Rig["Head"], figure.Rig["Chest"]);

    public MeshSketch Make(FaceLook look, Color color)
    {
        var beard = look.Beard switch
        {
            Beard.Moustache => Moustache(4, 0.0031f),
            Beard.Goatee => Moustache(7, 0.0028f).Add(Lock(0, 22, 25, 0, 5)).Add(Lock(4, 19, 17, -2, 4).Double()),
            Beard.Full => Short(7),
            Beard.Long => Moustache(50).Add(Short(26)).Add(Lock(0, 16, 215, 0, 15)).Add(Lock(9, 17, 180, -2, 13).Double())
                .Add(Lock(18, 18, 130, -6, 12).Double())
                .Add(Lock(28, 20, 80, -11, 11).Double()),
            _ => new MeshSketch(),
        };
        var (upper, lower) = (figure.Rig.Joint("Head").Y - 0.05f, 0.25f);
        beard.Bind(point => BoneShares.Between(bones.Head, bones.Chest, (upper - point.Y) / lower));
        const float Shade = 0.85f;                               // share of the hair's colour in the painted skin below it
        return Strand.Dye(beard, color, face: Color.Lerp(look.Tanned(PeopleModels.Skin(figure)), color, Shade));
    }

    MeshSketch Moustache(float hanging, float wide = 0.0052f)
    {
        var (root, top, corner) = (skin(new(1.5f, 47)), skin(new(11.5f, 45)), skin(new(21.5f, 36.5f)));
        Vector3[] path = [root.Point, top.Point + top.Normal * 0.002f, corner.Point + corner.Normal * 0.003f,
            corner.Point + new Vector3(0.005f, -0.5f * hanging * 0.001f - 0.004f, 0.001f),
            corner.Point + new Vector3(0.006f, -hanging * 0.001f - 0.008f, 0.001f)];
        return Along([.. Tailor.Curve(path, 2)], wide, 0.0024f).Double().Fine();
    }

    /// <summary>A short beard: one soft mass that rises out of its painted shade on the jaw, with single hairs only at its ends.</summary>
    /// <param name="longer">Millimetres by which it is longer at the chin than on the cheeks.</param>
    MeshSketch Short(float longer)
    {
        const float Widest = 40, Hanging = 0.60f;
        var chance = new Random(3);
        // Cuts from the edge on the cheek down to the chin and back under it: the share of the way down the skin, then millimetres out of it, farther
        // down, and back.

        (float Down, float Out, float Below, float Back)[] cut =
            [(0, -0.6f, 0, 0), (0.12f, 0.5f, 0, 0), (0.30f, 1.7f, 0, 0), (0.55f, 2.9f, 0, 0), (0.80f, 3.6f, 0.5f, 0),
                (1, 3.6f, 0.35f * longer, 0), (1, 2.4f, 0.75f * longer, 1.5f), (1, 0, longer, 5), (1, -4, 0.7f * longer, 14)];
        var jaw = MeshSketch.Loft([.. cut.Select(ring => Enumerable.Range(0, 33).Select(column =>
        {
            var aside = 1 - column / 16f;
            var (low, high) = Grown(aside);
            var full = MathF.Pow(1 - MathF.Pow(MathF.Abs(aside), 3), 0.7f);
            var (root, normal) = skin(new(aside * Widest, high + (low - high) * ring.Down));
            return root + 0.001f * (normal * (ring.Out > 0 ? ring.Out * full : ring.Out) + full * new Vector3(0, -ring.Below, -ring.Back));
        }).ToArray())], startCap: false, endCap: false, isClosed: false);
        // Roots on the cheeks and ends below the chin show single hairs.
        jaw.Smooth(100).Texture(static corner =>
            new(MathF.Abs(corner.TexCoord.X * 3 % 2 - 1),
                corner.TexCoord.Y > Hanging ? 0.12f + (1 - 0.12f) * MathF.Min((corner.TexCoord.Y - Hanging) / (0.88f - Hanging), 1)
            : 0.12f * MathF.Min(MathF.Min(corner.TexCoord.Y * 2, 1.5f * MathF.Min(corner.TexCoord.X, 1 - corner.TexCoord.X)), 1)));

        for (var hair = 0; hair < 130; hair++)
        {
            var aside = 1.5f * chance.NextSingle() - 0.75f;
            var length = 5 + (longer + 5 * chance.NextSingle()) * (1 - aside * aside);
            jaw.Add(Hair(new(aside * Widest, Grown(aside).Low + 2), new(-0.3f * aside, -1), length));
        }
        return jaw.Fine();

        static (float Low, float High) Grown(float aside)
        {
            var far = MathF.Abs(aside);
            return (4 + 42 * MathF.Pow(far, 3.2f), 22 + 25 * Math.Clamp((far - 0.40f) / 0.60f, 0, 1) - 14 * MathF.Pow(far, 6));
        }

        MeshSketch Hair(Vector2 spot, Vector2 way, float length)
        {
            var (root, normal) = skin(spot);
            var fall = new Vector3(way + new Vector2(0.5f * (chance.NextSingle() - 0.5f), 0), 0);
            fall = (fall - normal * (0.9f * Vector3.Dot(fall, normal))).Normalized()
                * (0.001f * length * (0.8f + 0.4f * chance.NextSingle()));
            var side = Vector3.Cross(fall, normal).Normalized() * 0.0012f;
            Vector3[] Cut(float share, float off, float wide)
            {
                var middle = root + share * fall + 0.001f * off * normal;
                return [middle - wide * side, middle + wide * side];
            }
            var hair = MeshSketch.Loft([Cut(0, 0.1f, 0.5f), Cut(0.5f, 1.1f, 1), Cut(1, 1, 0.1f)],
                startCap: false, endCap: false, isClosed: false);
            var light = 0.9f + 0.5f * chance.NextSingle();
            foreach (ref var corner in hair.Corners)
                (corner.Normal, corner.Color, corner.TexCoord) = ((normal + 40 * (corner.TexCoord.X - 0.5f) * side).Normalized(),
                    new(light, light, light), new(chance.NextSingle(), 0.2f));
            return hair;
        }
    }

    /// <summary>A lock that hangs from a place on the skin; its length and sway are in millimetres.</summary>
    MeshSketch Lock(float x, float y, float length, float aside, float wide)
    {
        var (point, normal) = skin(new(x, y));
        normal = Vector3.Normalize(normal with { Y = 0 });
        var flat = 1 - 0.012f * x;                               // it stands off at the chin and lies close before the ears
        Vector3 At(float share, float out_) => point + normal * (0.001f * out_ * flat) + new Vector3(aside, -length, 0) * (0.001f * share);
        return Along([At(-0.3f, 0), At(0.1f, 3), At(0.4f, 5), At(0.7f, 5), At(1, 2)], wide * 0.001f, wide * 0.0003f);
    }

    MeshSketch Along(Vector3[] path, float wide, float thick) =>
        Strand.Make(path, figure.Rig.Joint("Head") with { Y = path[0].Y }, wide, thick);
}
