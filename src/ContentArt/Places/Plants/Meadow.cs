using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>Low plants, several to a model, so that a meadow needs few of them.</summary>
static class Meadow
{
    /// <summary>Upright cards in a patch that is wider the more there are: nine fill three metres. Two that cross make a tuft.</summary>
    public static MeshSketch Tufts(int seed, Leaf leaf, int count, float height)
    {
        var chance = new Random(seed);
        var (patch, wide) = (new MeshSketch(), leaf is Leaf.Grass or Leaf.Clover ? 0.86f : 0.62f);
        var (middle, turn) = (Vector3.Zero, 0f);
        for (var i = 0; i < count; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 2.4f);
            turn = i % 2 == 0 ? chance.NextSingle() * MathF.PI : turn + 0.85f;
            if (i % 2 == 0) middle = new Vector3(cos, 0, sin) * MathF.Sqrt((i + 0.4f) / 4);
            var (across, along) = MathF.SinCos(turn);
            var at = middle + new Vector3(chance.NextSingle() - 0.5f, 0, chance.NextSingle() - 0.5f) * 0.45f * height;
            var high = height * (0.7f + 0.6f * chance.NextSingle());
            var side = new Vector3(along, 0, across) * high * wide;
            var up = new Vector3(0, 0.96f, 0) * high + new Vector3(across, 0, -along) * (0.16f * high * (i % 4 < 2 ? 1 : -1));
            patch.Quad(at - side, at + side, at + side + up, at - side + up);
        }
        patch.Wear(leaf);
        foreach (ref var corner in patch.Corners)
        {
            corner.Normal = Vector3.UnitY;                     // lit like the ground that it stands on
            corner.Color = Color.Lerp(new(0.56f, 0.66f, 0.60f), new(1, 1, 0.96f), corner.Position.Y / height);
        }
        return patch;
    }

    /// <summary>A tussock of last summer's grass in the snow.</summary>
    public static MeshSketch Tussock(int seed, int blades, float height)
    {
        Color straw = new(0.58f, 0.48f, 0.36f), rime = new(1.02f, 1.04f, 1.08f);
        var (chance, tussock) = (new Random(seed), new MeshSketch());
        for (var i = 0; i < blades; i++)
        {
            var (isStalk, (sin, cos)) = (i % 9 == 4, MathF.SinCos(i * MeshSketch.GoldenAngle + 0.5f * chance.NextSingle()));
            var (out_, across) = (new Vector3(cos, 0, sin), new Vector3(-sin, 0, cos) * (isStalk ? 0.006f : 0.014f));
            var high = height * (isStalk ? 1.25f : 0.55f + 0.40f * chance.NextSingle());
            var bend = isStalk ? 0.25f : 0.35f + 0.75f * chance.NextSingle();
            var foot = out_ * (0.05f * MathF.Sqrt(i));
            var knee = foot + high * (0.30f * bend * out_ + new Vector3(0, 0.62f, 0));
            var tip = foot + high * (bend * out_ + new Vector3(0, 1 - 0.35f * bend, 0));
            var tone = 0.75f + 0.45f * chance.NextSingle();
            tussock.Add(new MeshSketch().Quad(foot - across, foot + across, knee + across, knee - across)
                .Triangle(new(knee - across), new(knee + across), new(tip)).Of(Stuff.Plain)
                .Paint(corner => Color.Lerp(straw * new Color(tone, tone, tone), rime, Ease.Step(0.30f, 1.05f, corner.Position.Y / high))));
        }
        foreach (ref var corner in tussock.Corners) corner.Normal = Vector3.UnitY;                 // lit like the snow that it stands in
        return tussock.Cover(StuffStrips.Surface with { Name = "Dry grass", Shader = "Foliage", IsTwoSided = true });
    }

    /// <summary>Flowers of one kind between high grass, in a patch as wide as one of tufts.</summary>
    public static MeshSketch Drift(int seed, int heads, float height, Color grass, Color bloom) =>
        Tufts(seed, Leaf.Grass, 4, height * 0.9f).Paint(corner => corner.Color * grass).Add(Blossoms(seed, heads, height, smallest: 0.042f, bloom));

    /// <param name="smallest">Metres of half the width of the smallest blossom; others are up to twice as large.</param>
    public static MeshSketch Blossoms(int seed, int heads, float height, float smallest, Color bloom)
    {
        var (chance, flowers, stems) = (new Random(seed), new MeshSketch(), new MeshSketch());
        for (var i = 0; i < heads; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 2.4f + seed);
            var at = new Vector3(cos, 0, sin) * MathF.Sqrt((i + 0.4f) / heads * 1.7f)
                + new Vector3(0, height * (0.55f + 0.45f * chance.NextSingle()), 0);
            var (across, along) = MathF.SinCos(chance.NextSingle() * MathF.PI);
            var size = smallest * (1 + 1.1f * chance.NextSingle());
            var (side, up) = (new Vector3(along, 0, across) * size, new Vector3(0.3f * across, 0.9f, 0.3f * along) * size);
            flowers.Quad(at - side - up, at + side - up, at + side + up, at - side + up);
            var (foot, thin) = (at with { Y = 0 }, new Vector3(along, 0, across) * 0.016f);
            if (height > 0.4f) stems.Triangle(new(foot - thin), new(foot + thin), new(at));
        }
        flowers.Wear(Leaf.Blossom).Paint(corner => bloom).Add(stems.Wear(Leaf.Bark).Paint(new Color(0.46f, 0.74f, 0.36f)));
        foreach (ref var corner in flowers.Corners) corner.Normal = Vector3.UnitY;
        return flowers;
    }

    /// <summary>
    /// The share of the painted blades' height that is bright. Their dark roots would draw lines over a far meadow, so far grass leaves them out.
    /// </summary>
    const float Bright = 0.72f;

    /// <summary>High grass from afar: two broad cards.</summary>
    public static MeshSketch Afar(float half, float height, Color tint)
    {
        var (top, patch) = (new Vector3(0, height, 0), new MeshSketch());
        foreach (var side in new[] { new Vector3(half, 0, 0), new(0.3f * half, 0, 0.9f * half) })
        {
            var other = side * new Vector3(-1, 1, -1);
            patch.Quad(other, side, side + top, other + top);
        }
        patch.Texture(static corner => corner.TexCoord * new Vector2(1, Bright)).Wear(Leaf.Grass)
            .Paint(corner => tint * (corner.Position.Y < height / 2 ? new Color(0.80f, 0.84f, 0.80f) : Color.White));
        foreach (ref var corner in patch.Corners) corner.Normal = Vector3.UnitY;
        return patch;
    }

    /// <summary>Fallen petals flat on the ground, most of them in the middle.</summary>
    /// <param name="isNear">Whether people come so near that the petals must be round.</param>
    public static MeshSketch Petals(int seed, int count, float radius, bool isNear = false)
    {
        var (petals, chance) = (new MeshSketch(), new Random(seed));
        for (var i = 0; i < count; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 2.4f + chance.NextSingle());
            var at = new Vector3(cos, 0, sin) * (radius * MathF.Pow((i + 0.5f) / count, 0.75f)) + new Vector3(0, 0.026f + 0.004f * (i % 3), 0);
            var (across, along) = MathF.SinCos(chance.NextSingle() * MathF.Tau);
            var (tip, side) = (new Vector3(along, 0, across) * (0.03f + 0.02f * chance.NextSingle()), new Vector3(-across, 0, along) * 0.032f);
            var petal = isNear
                ? new MeshSketch().Quad(at - tip, at + 0.6f * side - 0.2f * tip, at + 0.5f * side + 0.8f * tip, at - 0.5f * side + 0.6f * tip)
                : new MeshSketch().Triangle(new(at - tip), new(at + side), new(at + tip - side));
            petals.Add(petal.Of(Stuff.Plain, Color.Lerp(new(0.98f, 0.84f, 0.84f), new(0.92f, 0.58f, 0.64f), chance.NextSingle())));
        }
        foreach (ref var corner in petals.Corners) corner.Normal = Vector3.UnitY;
        return petals;
    }

    /// <summary>Leaves that float on a pond, with one flower.</summary>
    public static MeshSketch Lotus()
    {
        var pads = new MeshSketch();
        (float X, float Z, float Size, float Turn)[] leaves =
            [(0, 0, 0.62f, 0), (1.1f, 0.35f, 0.5f, 140), (-0.75f, 0.95f, 0.55f, 250), (0.25f, -1.15f, 0.45f, 60)];
        foreach (var (x, z, size, turn) in leaves)
            pads.Add(new MeshSketch()
                .Quad(new Vector3(-size, 0, size), new(size, 0, size), new(size, 0, -size), new(-size, 0, -size)).Flat()
                .Turn(Vector3.UnitY, turn).Move(x, 0, z));
        var flower = new MeshSketch();
        for (var petal = 0; petal < 6; petal++)
        {
            var lean = petal % 2 == 0 ? 32 : 58;
            flower.Add(new MeshSketch()
                .Quad(new Vector3(-0.13f, 0, 0), new(0.13f, 0, 0), new(0.13f, 0.36f, 0), new(-0.13f, 0.36f, 0)).Flat()
                .Turn(Vector3.UnitX, lean).Turn(Vector3.UnitY, petal * 60));
        }
        foreach (ref var corner in flower.Corners) corner.Normal = Vector3.UnitY;              // light shines through petals
        return pads.Wear(Leaf.Lotus).Add(flower.Wear(Leaf.Blossom).Move(0.6f, 0.05f, -0.3f));
    }
}
