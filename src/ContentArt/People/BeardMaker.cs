using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.People;

/// <summary>Grows a beard on a face, lock by lock.</summary>
/// <param name="skin">The place on the skin, and where it looks, at millimetres from nose and chin.</param>
sealed class BeardMaker(Figure figure, Func<Vector2, (Vector3 Point, Vector3 Normal)> skin)
{
    readonly (int Head, int Chest) bones = (figure.Rig["Head"], figure.Rig["Chest"]);

    public MeshSketch Make(FaceLook look, Color color)
    {
        var beard = look.Beard switch
        {
            Beard.Moustache => Moustache(4, 0.0031f),
            Beard.Goatee => Moustache(9, 0.0036f).Add(Lock(0, 24, 30, 0, 7)).Add(Lock(5, 20, 20, -3, 5).Double()),
            Beard.Full => Short(7),
            Beard.Long => Moustache(50).Add(Short(26)).Add(Lock(0, 16, 215, 0, 15)).Add(Lock(9, 17, 180, -2, 13).Double()).Add(Lock(18, 18, 130, -6, 12).Double())
                .Add(Lock(28, 20, 80, -11, 11).Double()),
            _ => new MeshSketch(),
        };
        var (upper, lower) = (figure.Rig.Joint("Head").Y - 0.05f, 0.25f);
        beard.Bind(point => BoneShares.Between(bones.Head, bones.Chest, (upper - point.Y) / lower));
        return Strand.Dye(beard, color);
    }

    MeshSketch Moustache(float hanging, float wide = 0.0052f)
    {
        var (root, top, corner) = (skin(new(1.5f, 47)), skin(new(11.5f, 45)), skin(new(21.5f, 36.5f)));
        Vector3[] path = [root.Point, top.Point + top.Normal * 0.002f, corner.Point + corner.Normal * 0.003f,
            corner.Point + new Vector3(0.005f, -0.5f * hanging * 0.001f - 0.004f, 0.001f), corner.Point + new Vector3(0.006f, -hanging * 0.001f - 0.008f, 0.001f)];
        return Along([.. Tailor.Curve(path, 2)], wide, 0.0024f).Double().Fine();
    }

    /// <summary>A short beard, hair by hair: dense on chin and jaw, and ever thinner towards the cheeks, where only its painted shade is left.</summary>
    /// <param name="longer">Millimetres by which it is longer at the chin than on the cheeks.</param>
    MeshSketch Short(float longer)
    {
        const float Widest = 44;
        var (beard, chance) = (new MeshSketch(), new Random(3));
        for (var hair = 0; hair < 320; hair++)
        {
            var aside = 2 * chance.NextSingle() - 1;
            var far = MathF.Abs(aside);
            var (low, high) = (4 + 34 * far * far * far, 23 + 25 * Math.Clamp((far - 0.42f) / 0.58f, 0, 1));
            var down = MathF.Sqrt(chance.NextSingle());
            var full = Math.Clamp(4 * down, 0.3f, 1) * Math.Clamp(3.2f * (1 - far), 0.15f, 1);
            var spot = new Vector2(aside * Widest, high + (low - high) * down);
            if (skin(spot + new Vector2(0, 4)).Point.Z - skin(spot).Point.Z > 0.008f) continue;                // that is the neck already
            beard.Add(Hair(spot, new(-0.25f * aside, -1), 5 + 3 * full + longer * down * down * (1 - far), full));
        }
        for (var hair = 0; hair < 130; hair++)
        {
            var (along, side) = (MathF.Pow(chance.NextSingle(), 0.8f), hair % 2 * 2 - 1);
            var spot = new Vector2(side * (1.5f + 23 * along), 46 - 15 * along * along + (6 - 2 * along) * (chance.NextSingle() - 0.5f));
            beard.Add(Hair(spot, new(side * (0.8f - 0.6f * along), -0.6f - 0.5f * along), 5 + 2 * along, 0.45f));
        }
        return beard.Fine();

        MeshSketch Hair(Vector2 spot, Vector2 way, float length, float full)
        {
            var (root, normal) = skin(spot);
            var fall = new Vector3(way + new Vector2(0.5f * (chance.NextSingle() - 0.5f), 0), 0);
            fall = (fall - normal * (0.9f * Vector3.Dot(fall, normal))).Normalized() * (0.001f * length * (0.8f + 0.4f * chance.NextSingle()));
            var side = Vector3.Cross(fall, normal).Normalized() * (0.0007f + 0.0006f * full);
            Vector3[] Cut(float share, float off, float wide)
            {
                var middle = root + share * fall + 0.001f * off * normal;
                return [middle - wide * side, middle + wide * side];
            }
            var hair = MeshSketch.Loft([Cut(0, 0.1f, 0.5f), Cut(0.5f, 0.5f + 0.7f * full, 1), Cut(1, 0.3f + 0.9f * full, 0.1f)], startCap: false, endCap: false, isClosed: false);
            var light = 0.75f + 0.5f * chance.NextSingle() + 0.9f * (1 - full);               // thin hair lets the skin shine through
            foreach (ref var corner in hair.Corners)
                (corner.Normal, corner.Color, corner.TexCoord) = ((normal + 40 * (corner.TexCoord.X - 0.5f) * side).Normalized(), new(light, light, light), new(chance.NextSingle(), 0.2f));
            return hair;
        }
    }

    /// <summary>A lock that hangs from a place on the skin, so many millimetres down and aside.</summary>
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
