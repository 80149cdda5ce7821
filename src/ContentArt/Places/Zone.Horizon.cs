using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>The horizon: rows of wooded hills beyond the land, and mountains between and behind them.</summary>
abstract partial class Zone
{
    /// <summary>A point of the square with round corners that runs around the land.</summary>
    /// <param name="beyond">Metres from the land's edge.</param>
    /// <param name="share">The share of the way around that lies behind the point.</param>
    Vector2 Beyond(float beyond, float share)
    {
        var half = (land.Max - land.Min) / 2 + new Vector2(beyond);
        var (sin, cos) = MathF.SinCos(share * MathF.Tau);
        var corners = MathF.Pow(MathF.Abs(sin) / half.X, 5) + MathF.Pow(MathF.Abs(cos) / half.Y, 5);
        return (land.Min + land.Max) / 2 + new Vector2(sin, cos) * MathF.Pow(corners, -0.2f);
    }

    float LengthAround(float beyond) => 2 * (land.Max.X - land.Min.X + land.Max.Y - land.Min.Y) + 8 * beyond;

    /// <summary>Puts a row of mountains around the land.</summary>
    /// <param name="model">The name that all kinds begin with; their number follows.</param>
    /// <param name="spacing">Metres between two of them.</param>
    /// <param name="scale">The size of a mountain at a place; 0 leaves a gap through which one sees the land behind.</param>
    protected void Surround(
        string model, int kinds, float beyond, float spacing, Random chance, Func<Vector2, float> scale)
    {
        var around = LengthAround(beyond);
        for (var along = 0f; along < around - spacing / 2; along += spacing * (0.8f + 0.4f * chance.NextSingle()))
        {
            var point = Beyond(beyond, along / around);
            var size = scale(point) * (0.6f + 0.75f * chance.NextSingle());
            var (kind, yaw) = (chance.Next(kinds) + 1, chance.Next(360));
            if (size > 0) PutMountain($"{model} {kind}", point, yaw, size);
        }
    }

    /// <summary>Finishes a model that stands away from all lamps.</summary>
    protected virtual MeshSketch FarFromLamps(string model, MeshSketch mesh) => mesh;

    /// <summary>Runs a row of wooded hills around the land. Nearer ones are darker than those behind.</summary>
    /// <param name="height">The mean height of their crest in metres.</param>
    /// <param name="paint">The colour of the rock at a share of the height.</param>
    /// <param name="rise">The share of that height at a point; null for all of it everywhere.</param>
    protected void AddHills(string name, float beyond, float height, int seed, Func<float, Color> paint, Func<Vector2, float>? rise = null)
    {
        const int Pieces = 16;
        const float Step = 11, Deep = 24;
        var noise = new Noise(seed);
        var steps = (int)(LengthAround(beyond) / Step / Pieces);
        for (var piece = 0; piece < Pieces; piece++)
        {
            var (hills, woods) = (new MeshSketch(), new MeshSketch());
            for (var i = piece * steps; i < (piece + 1) * steps; i++)
            {
                for (var row = 0; row < 3; row++) hills.Quad(Spot(i + 1, row), Spot(i, row), Spot(i, row + 1), Spot(i + 1, row + 1));
                for (var row = 1; row < 4; row++) AddGrove(woods, Spot(i, row).Position, Spot(i + 1, row).Position, i * 7 + row);
            }
            hills.Smooth(50).Cover(Rock.Surface);
            var model = $"{name} {piece + 1}";
            place.Model(model, FarFromLamps(model, hills.Add(woods.Wear(Leaf.Grove)).Mirror())).WithoutShadow();
            place.Put(model);
        }

        Corner Spot(int step, int row)
        {
            var share = step % (steps * Pieces) / (float)(steps * Pieces);
            var (at, up) = (Beyond(beyond, share), row / 3f);
            var crest = height * (rise?.Invoke(at) ?? 1) * (1 + 0.9f * noise.Cloud(at.X / 90, at.Y / 90, 3));
            var bulge = 1 + 0.5f * noise.At(at.X / 25 + row * 3, at.Y / 25);
            var outer = Beyond(beyond + Deep * up * bulge, share);
            return new(new(outer.X, crest * MathF.Pow(up, 0.8f) * (row == 3 ? 1 : bulge) - 4, outer.Y))
            {
                TexCoord = new(step * Step / 40, -up * crest / 50), Color = paint(up),
            };
        }

        void AddGrove(MeshSketch woods, Vector3 from, Vector3 to, int number)
        {
            var dense = noise.At(from.X / 40 + 9, from.Z / 40) + 0.9f * noise.At(number * 1.7f, 3);
            if (dense < -0.2f) return;
            var (wide, high) = ((to - from) * (0.7f + 0.25f * dense), new Vector3(0, 9 + 5 * dense, 0));
            var middle = (from + to) / 2 - new Vector3(0, 2.5f, 0);
            var inwards = Vector3.Normalize(new Vector3(-middle.X, 0, -middle.Z));
            var first = woods.Corners.Length;
            woods.Quad(middle - wide + inwards, middle + wide + inwards, middle + wide + high + inwards, middle - wide + high + inwards);
            foreach (ref var corner in woods.Corners[first..]) corner.Normal = Vector3.Normalize(inwards + Vector3.UnitY);
        }
    }
}
