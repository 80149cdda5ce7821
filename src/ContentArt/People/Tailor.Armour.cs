using Vantor.ContentArt.Modelling;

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
        const int Tufts = 3;
        Vector3 On(float round, float height) => figure.Trunk(round, height, 0.030f + above);
        Vector3[] side = [figure.Front(0.030f, 1.300f, 0.038f + above), figure.Front(0.058f, 1.355f, 0.042f + above), figure.Front(0.094f, 1.420f, 0.036f + above), On(0.665f, 1.474f), On(0.780f, 1.482f), On(0.890f, 1.478f)];
        Vector3[] way = [.. side, On(0, 1.470f), .. side.Reverse().Select(static point => point with { X = -point.X })];
        var path = Curve(way, Tufts);
        return MeshSketch.Tube(path, share =>
            {
                var full = MathF.Pow(MathF.Sin(Math.Clamp(share, 0.015f, 0.985f) * MathF.PI), 0.55f);
                var tuft = 1 + 0.17f * MathF.Cos((int)MathF.Round(share * (path.Count - 1)) * 2.6f);
                return new Vector2(0.025f, 0.060f) * (full * tuft);
            }, 10, up: Vector3.UnitX)
            .Texture(static corner => new(MathF.Abs(corner.TexCoord.Y * 10 % 2 - 1), corner.TexCoord.X)).Smooth(80).Bind(figure.TrunkShares);
    }
}
