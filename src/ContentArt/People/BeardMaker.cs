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
            Beard.Full => Moustache(7, 0.0044f).Add(Jaw(15)),
            Beard.Long => Moustache(50).Add(Jaw(40)).Add(Lock(0, 16, 215, 0, 15)).Add(Lock(9, 17, 180, -2, 13).Double()).Add(Lock(18, 18, 130, -6, 12).Double())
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

    /// <summary>Short locks that lie over one another like thatch, on the chin and around the mouth. Towards the ears they are too short to be modelled.</summary>
    MeshSketch Jaw(float length)
    {
        const int Rows = 6, Half = 10;
        const float Widest = 35;
        var (beard, chance) = (new MeshSketch(), new Random(3));
        for (var row = 0; row < Rows; row++)
            for (var column = -Half; column <= Half; column++)
            {
                var aside = (column + 0.5f * (row % 2) + 0.6f * (chance.NextSingle() - 0.5f)) / Half;
                var far = MathF.Abs(aside);
                var (low, high) = (6 + 27 * far * far, 25 + 21 * Math.Clamp((far - 0.45f) / 0.55f, 0, 1));
                var down = (row + 0.5f * chance.NextSingle()) / (Rows - 0.5f);
                var (root, normal) = skin(new(aside * Widest, high + (low - high) * down));
                var (long_, off) = ((8 + length * down * down * (1 - 0.8f * far)) * (0.75f + 0.5f * chance.NextSingle()), (0.9f + 2.6f * down) * (1 - 0.7f * far));
                var way = new Vector3(-0.5f * aside, -1, 0);
                way = (way - normal * Vector3.Dot(way, normal) * 0.8f).Normalized() * (0.001f * long_);
                Vector3 At(float share, float above) => root + way * share + normal * (0.001f * above);
                beard.Add(Strand.Make([At(-0.2f, 0), At(0.3f, off), At(0.7f, off), At(1.1f, 0.4f * off)], figure.Rig.Joint("Head") with { Y = root.Y }, 0.0022f, 0.0010f, isLoose: false));
            }
        return beard.Fine();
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
