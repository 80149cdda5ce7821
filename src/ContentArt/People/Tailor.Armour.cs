using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.People;

sealed partial class Tailor
{
    /// <summary>A point over the resting shoulder: metres along the arm, degrees behind its top, metres from its axis.</summary>
    public Vector3 OverShoulder(float along, float degrees, float radius, bool isLeft)
    {
        var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
        var point = figure.Rig.Joint("L UpperArm") + Figure.ArmDirection * along
            - Figure.PalmDirection * (cos * radius) - Vector3.UnitZ * (sin * radius);
        return isLeft ? point : point with { X = -point.X };
    }

    /// <summary>A cap over each shoulder and plates below it that slide over each other when the arm rises.</summary>
    /// <param name="sweep">How far their edges sweep outwards, in metres.</param>
    public MeshSketch ShoulderGuards(int tiers, float sweep = 0)
    {
        var slim = figure.IsWoman ? 0.9f : 1;
        (float Along, float Radius)[][] cuts =
        [
            [(-0.050f, 0.030f), (-0.018f, 0.053f + sweep * 0.1f), (0.026f, 0.070f + sweep * 0.4f), (0.058f + sweep * 0.3f, 0.078f + sweep)],
            [(0.026f, 0.064f), (0.098f + sweep * 0.3f, 0.081f + sweep * 0.8f)],
            [(0.066f, 0.066f), (0.138f + sweep * 0.3f, 0.080f + sweep * 0.6f)],
        ];
        var (collar, arm) = (figure.Rig["L Clavicle"], figure.Rig["L UpperArm"]);
        var guards = new MeshSketch();
        for (var tier = 0; tier < tiers; tier++)
        {
            var share = 0.4f + tier * 0.25f;
            guards.Add(MeshSketch.Loft([.. cuts[tier].Select(cut => Enumerable.Range(-3, 7)
                .Select(step => OverShoulder(cut.Along, -step * 36, cut.Radius * slim, isLeft: true)).ToArray())],
                startCap: false, endCap: false, isClosed: false).Smooth(50).Bind(_ => BoneShares.Between(collar, arm, share)));
        }
        return guards.Double(figure.Rig);
    }

    /// <summary>Armour around the chest: cut out below the arms and at the throat.</summary>
    public MeshSketch Cuirass()
    {
        const int Columns = 16;
        const float Low = 1.118f;                                             // below the belt's upper edge
        Vector3[] Line(float share, float above) => [.. Enumerable.Range(0, Columns).Select(column =>
        {
            var toSide = Columns / 4 - Math.Abs(column % (Columns / 2) - Columns / 4);
            var top = toSide switch { 0 => 1.388f, 1 => 1.405f, 2 => 1.398f, 3 => 1.335f, _ => 1.305f };
            return figure.Trunk((float)column / Columns, Low + (top - Low) * share, above);
        })];
        return MeshSketch.Loft([Line(0, 0.013f), Line(0.33f, 0.027f), Line(0.70f, 0.033f), Line(1, 0.036f), Line(1, 0.012f)],
            startCap: false, endCap: false).Texture(corner => corner.TexCoord with { X = MathF.Abs(2 * corner.TexCoord.X - 1) })
            .Smooth(60).Bind(figure.TrunkShares);
    }

    /// <summary>What a cuirass hangs on: a strap over each shoulder.</summary>
    public MeshSketch Straps()
    {
        const float X = 0.088f;
        var half = 0.019f * Vector3.UnitX;
        Vector3[] way = [figure.Front(X, 1.372f, 0.041f), figure.Front(X, 1.415f, 0.037f), figure.Front(X, 1.480f, 0.018f),
            figure.Front(X, 1.480f, 0.018f, isBack: true), figure.Front(X, 1.415f, 0.037f, isBack: true),
            figure.Front(X, 1.372f, 0.041f, isBack: true)];
        return MeshSketch.Loft([.. way.Select(point => new[] { point - half, point + half })], startCap: false, endCap: false, isClosed: false)
            .Smooth(80).Double().Bind(figure.TrunkShares);
    }

    /// <summary>A soft pelt that lies around the neck and over the shoulders, and meets low on the breast.</summary>
    public MeshSketch FurCollar(float above)
    {
        Vector3 On(float round, float height) => figure.Trunk(round, height, 0.030f + above);
        Vector3[] side = [figure.Front(0.030f, 1.300f, 0.038f + above), figure.Front(0.058f, 1.355f, 0.042f + above), figure.Front(0.094f, 1.420f, 0.036f + above), On(0.665f, 1.474f), On(0.780f, 1.482f), On(0.890f, 1.478f)];
        Vector3[] way = [.. side, On(0, 1.470f), .. side.Reverse().Select(static point => point with { X = -point.X })];
        MeshSketch Hide(int steps, int segments) => MeshSketch.Tube(Curve(way, steps), share =>
            new Vector2(0.021f, 0.052f) * MathF.Pow(MathF.Sin(Math.Clamp(share, 0.015f, 0.985f) * MathF.PI), 0.55f), segments, up: Vector3.UnitX).Smooth(80);
        return Hide(3, 9).Texture(static corner => corner.TexCoord with { Y = 0.1f }).Paint(SkinLight.InFold(0.6f)).Add(Tufts(Hide(8, 13)).Fine()).Bind(figure.TrunkShares);
    }

    /// <summary>Fur that falls from the neck outwards, dark where it grows and light at its tips. It takes the light as the hide does, for no hair has sides.</summary>
    static MeshSketch Tufts(MeshSketch hide)
    {
        var (fur, chance) = (new MeshSketch(), new Random(4));
        foreach (var (place, normal) in hide.Corners.ToArray().Select(static corner => (corner.Position, corner.Normal)).DistinctBy(static corner => corner.Position))
        {
            var outwards = new Vector3(place.X, 0, place.Z + 0.02f).Normalized();
            if (Vector3.Dot(normal, 0.4f * outwards + Vector3.UnitY) < -0.25f) continue;             // nobody sees what lies on the cloth
            var fall = outwards - 0.9f * Vector3.UnitY + 0.9f * new Vector3(chance.NextSingle() - 0.5f, 0, chance.NextSingle() - 0.5f);
            fall = (fall - normal * Vector3.Dot(fall, normal)).Normalized() * (0.030f + 0.020f * chance.NextSingle());
            var (side, root) = (Vector3.Cross(fall, normal).Normalized() * 0.0075f, place + (chance.NextSingle() - 0.5f) * 0.6f * fall);
            Vector3[] Cut(float down, float off, float wide) => [root + down * fall + off * normal - wide * side, root + down * fall + off * normal + wide * side];
            var tuft = MeshSketch.Loft([Cut(0, -0.002f, 0.9f), Cut(0.45f, 0.007f, 1), Cut(1, 0.007f + 0.006f * chance.NextSingle(), 0.08f)], startCap: false, endCap: false, isClosed: false);
            foreach (ref var corner in tuft.Corners) corner.Normal = (normal + 12 * corner.TexCoord.Y * fall).Normalized();
            fur.Add(tuft);
        }
        return fur.Paint(static corner => SkinLight.InFold(0.7f - 0.95f * corner.TexCoord.Y)).Texture(static corner => new(corner.TexCoord.X, 0.14f * corner.TexCoord.Y));
    }
}
