using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>Ranges of mountains beyond the land, with mist between them.</summary>
abstract partial class Zone
{
    /// <param name="Beyond">Metres from the land's edge.</param>
    /// <param name="Spacing">Metres from one group of mountains to the next, between which one sees far.</param>
    /// <param name="Mist">Metres of the height of mist around their feet.</param>
    /// <param name="Lesser">The most mountains beside a great one.</param>
    readonly record struct Range(float Beyond, float Spacing, float Size, float Mist, int Lesser);

    /// <summary>The three rows of mountains: few near ones, higher and paler ones behind.</summary>
    static readonly Range[] ranges = [new(36, 205, 0.92f, 34, 2), new(150, 236, 1.30f, 58, 2), new(330, 262, 1.85f, 92, 0)];

    /// <summary>The beginning of the names of simpler models for the rows behind the first one, where a land has them.</summary>
    protected const string Afar = "Far ";

    /// <summary>
    /// Puts mountains around the land in three rows, each in groups of a great one with lesser ones beside it. Their feet lie in mist, and clouds
    /// hang on the highest.
    /// </summary>
    /// <param name="model">The name that all kinds begin with; their number follows.</param>
    /// <param name="scale">The size of a mountain at a place; 0 leaves a gap.</param>
    protected void AddRanges(string model, int kinds, Random chance, Func<Vector2, float> scale)
    {
        AddMistModels();
        foreach (var range in ranges)
        {
            var (around, kind) = (LengthAround(range.Beyond), 0);
            for (var along = range.Spacing * chance.NextSingle(); along < around; along += range.Spacing * Between(0.7f, 1.3f))
            {
                kind = (kind + 1 + chance.Next(kinds - 1)) % kinds;                  // no two neighbours are alike
                var size = Rise(along, 0, range.Size * Between(0.93f, 1.49f), kind);
                if (size > range.Size)
                    LayMist(Beyond(range.Beyond - 30, along / around), size * HeightOf(kind) * Between(0.46f, 0.62f), 26 * size, chance);
                var side = chance.Next(2) * 2 - 1;
                for (var lesser = chance.Next(range.Lesser + 1); lesser > 0; lesser--, side = -side)
                {
                    var aside = side * range.Spacing * Between(0.20f, 0.32f);
                    Rise(along + aside, Between(-10, 24), range.Size * Between(0.36f, 0.62f), chance.Next(kinds));
                }
            }
            for (var along = 0f; along < around; along += 1.5f * range.Mist)
            {
                var (height, size) = (range.Mist * Between(0.30f, 0.42f), range.Mist * Between(0.85f, 1.25f));
                LayMist(Beyond(range.Beyond - 22, along / around), height, size, chance);
            }

            float Rise(float at, float behind, float wanted, int kind)
            {
                var point = Beyond(range.Beyond + behind, at / around);
                var size = wanted * scale(point);
                var name = NameOf(kind);
                if (range.Beyond > ranges[0].Beyond && place.Models.ContainsKey(Afar + name)) name = Afar + name;
                var yaw = Facing(point) + chance.Next(2) * 180 + chance.Next(-28, 28);
                if (size > 0) PutMountain(name, point, yaw, size);
                return size;
            }
        }

        string NameOf(int kind) => $"{model} {kind + 1}";
        float HeightOf(int kind) => place.Models[NameOf(kind)].Mesh!.Bounds.Max.Y;
        float Between(float low, float high) => Ease.Mix(low, high, chance.NextSingle());
    }

    protected const int MistKinds = 3;

    static readonly Surface mistSurface = new("Mist") { Shader = "Mist", Texture = "Mist.png", IsSeeThrough = true, IsTwoSided = true };

    /// <summary>Makes models of mist banks, three times as wide as high, in the brightness of the air around them.</summary>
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
    /// <param name="size">The bank's height in metres.</param>
    protected void LayMist(Vector2 point, float height, float size, Random chance) =>
        place.Put($"Mist {chance.Next(MistKinds) + 1}", new(point.X, height, point.Y), Facing(point), size);

    /// <summary>The direction to the sun, as seen from above.</summary>
    protected Vector2 ToSun =>
        field == default && -Geometry.Rotation(SunTurn).Rotate(Vector3.UnitZ) is var way ? field = Vector2.Normalize(new(way.X, way.Z)) : field;

    /// <summary>
    /// Puts a mountain beyond the land. One that is a picture faces the land instead, front or back, so that its bright side is the sun's.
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
