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
            Beard.Moustache => Moustache(1, 0.0038f),
            Beard.Goatee => Moustache(20).Add(Lock(0, 25, 44, 0, 8)).Add(Lock(6, 21, 30, -3, 6).Double()),
            Beard.Full => Moustache(12).Add(Jaw(26)),
            Beard.Long => Moustache(60).Add(Jaw(34)).Add(Lock(0, 26, 230, 0, 24)).Add(Lock(13, 20, 170, -4, 20).Double()).Add(Lock(26, 22, 90, -9, 17).Double()),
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

    MeshSketch Jaw(float length)
    {
        var jaw = Lock(0, 24, length * 1.2f, 0, 12);
        foreach (var (x, y, share) in new[] { (11f, 20f, 1.15f), (22f, 22f, 1.1f), (32f, 28f, 1.05f), (41f, 37f, 1.1f), (48f, 50f, 1.2f), (54f, 65f, 1.2f) })
            jaw.Add(Lock(x, y, length * share, -x * 0.2f, 12).Double());
        return jaw;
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
