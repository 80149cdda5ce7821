using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>Ranges of mountains beyond the land, as a painter composes them, and the mist between them.</summary>
abstract partial class Zone
{
    /// <param name="Beyond">Metres from the land's edge.</param>
    /// <param name="Mist">How high it lies around their feet, in metres.</param>
    readonly record struct Range(float Beyond, float Size, float Mist);

    /// <summary>Few stand near, the higher and paler ones behind.</summary>
    static readonly Range[] ranges = [new(36, 0.92f, 34), new(150, 1.30f, 58), new(330, 1.85f, 92)];

    /// <summary>How many groups of mountains stand around a land: one sees about three at once, and one of them rules.</summary>
    const int Groups = 12;

    /// <summary>Begins the name of what stands in the rows behind the first one, where a land has something for them.</summary>
    protected const string Afar = "Far ";

    /// <summary>
    /// Stands mountains around the land in groups, near, farther and far away. In each a great one has lesser ones at its shoulders, and
    /// every third group is much higher than its neighbours; low ones lie in the distance between them. Their feet lie in mist, and clouds
    /// hang on the highest.
    /// </summary>
    /// <param name="model">The name that all kinds begin with; their number follows.</param>
    /// <param name="scale">Their size at a place; 0 leaves a gap.</param>
    protected void AddRanges(string model, int kinds, Random chance, Func<Vector2, float> scale)
    {
        AddMistModels();
        var (begun, kind) = (chance.NextSingle(), 0);
        for (var group = 0; group < Groups; group++)
        {
            var (share, rules) = ((begun + group + Between(-0.16f, 0.16f)) / Groups, group % 3 == 1);
            var range = ranges[rules ? 1 + chance.Next(2) : group % 3];
            kind = (kind + 1 + chance.Next(kinds - 1)) % kinds;                  // no two neighbours are alike
            var size = Rise(range, share, 0, 0, range.Size * (rules ? Between(1.55f, 1.75f) : Between(0.85f, 1.05f)), kind);
            if (rules && size > 0)
                LayMist(Beyond(range.Beyond - 30, share), size * HeightOf(kind) * Between(0.46f, 0.62f), 26 * size, chance);
            foreach (var side in new[] { -1, 1 })
                Rise(range, share, side * Between(40, 62) * range.Size, Between(8, 30), range.Size * Between(0.52f, 0.78f), chance.Next(kinds));
            for (var low = 0; low < 2; low++)
                Rise(ranges[2], share + (0.22f + 0.36f * low + Between(0, 0.2f)) / Groups, 0, 0, ranges[2].Size * Between(0.50f, 0.72f), chance.Next(kinds));
        }
        foreach (var range in ranges)
        {
            var around = LengthAround(range.Beyond);
            for (var along = 0f; along < around; along += 1.5f * range.Mist)
            {
                var (height, size) = (range.Mist * Between(0.30f, 0.42f), range.Mist * Between(0.85f, 1.25f));
                LayMist(Beyond(range.Beyond - 22, along / around), height, size, chance);
            }
        }

        float Rise(Range range, float share, float aside, float behind, float wanted, int kind)
        {
            var point = Beyond(range.Beyond + behind, (share + aside / LengthAround(range.Beyond) + 1) % 1);
            var size = wanted * scale(point);
            var name = NameOf(kind);
            if (range.Beyond > ranges[0].Beyond && place.Models.ContainsKey(Afar + name)) name = Afar + name;
            var yaw = Facing(point) + chance.Next(2) * 180 + chance.Next(-28, 28);
            if (size > 0) PutMountain(name, point, yaw, size);
            return size;
        }

        string NameOf(int kind) => $"{model} {kind + 1}";
        float HeightOf(int kind) => place.Models[NameOf(kind)].Mesh!.Bounds.Max.Y;
        float Between(float low, float high) => Ease.Mix(low, high, chance.NextSingle());
    }

    protected const int MistKinds = 3;

    static readonly Surface mistSurface = new("Mist") { Shader = "Mist", Texture = "Mist.png", IsSeeThrough = true, IsTwoSided = true };

    /// <summary>Banks of mist, three times as wide as high; they are as bright as the air in which they lie.</summary>
    void AddMistModels()
    {
        for (var kind = 0; kind < MistKinds; kind++)
        {
            var (top, bottom) = (kind / (float)MistKinds, (kind + 1f) / MistKinds);
            var bank = new MeshSketch().Quad(new(-1.5f, -0.5f, 0), new(1.5f, -0.5f, 0), new(1.5f, 0.5f, 0), new(-1.5f, 0.5f, 0))
                .Texture(corner => new(corner.Position.X / 3 + 0.5f, Ease.Mix(bottom, top, corner.Position.Y + 0.5f))).Cover(mistSurface);
            place.Model($"Mist {kind + 1}", bank).WithoutShadow();
        }
    }

    /// <summary>Hangs a bank of mist into the air, across the view from the land's middle.</summary>
    /// <param name="size">Its height in metres.</param>
    protected void LayMist(Vector2 point, float height, float size, Random chance) =>
        place.Put($"Mist {chance.Next(MistKinds) + 1}", new(point.X, height, point.Y), Facing(point), size);

    /// <summary>Where the sun stands, as seen from above.</summary>
    protected Vector2 ToSun => -Geometry.Rotation(SunTurn).Rotate(Vector3.UnitZ) is var way ? Vector2.Normalize(new(way.X, way.Z)) : default;

    /// <summary>
    /// Stands a mountain beyond the land. One that is a picture faces the land instead, front or back, so that its bright side is the sun's.
    /// </summary>
    protected void PutMountain(string model, Vector2 point, float yaw, float size)
    {
        if (RangePainter.IsPainted(place.Models[model].Mesh!))
        {
            yaw = Facing(point);
            var (sin, cos) = MathF.SinCos(yaw * MathF.PI / 180);
            if (Vector2.Dot(new(-cos, sin), ToSun) < 0) yaw += 180;
        }
        place.Put(model, new(point.X, -4, point.Y), yaw, size);
    }

    /// <summary>The yaw with which something at a point shows its broad side to the land's middle.</summary>
    float Facing(Vector2 point)
    {
        var way = point - (land.Min + land.Max) / 2;
        return MathF.Atan2(way.X, way.Y) * 180 / MathF.PI;
    }
}
