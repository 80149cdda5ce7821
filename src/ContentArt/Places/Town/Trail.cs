using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>What roads through open country are made of, and what lines them. They lead along z; what lines them stretches along x.</summary>
static class Trail
{
    static readonly Color weathered = new(0.92f, 0.88f, 0.84f), rope = new(0.74f, 0.62f, 0.42f), trodden = new(0.66f, 0.75f, 0.90f),
        deep = new(0.44f, 0.55f, 0.74f), pressed = new(0.80f, 0.84f, 0.91f);

    /// <summary>Planks over soft ground, three metres of them; no two are as long, and one is always missing.</summary>
    public static MeshSketch Boards(int seed)
    {
        const int Planks = 8;
        var (boards, chance) = (new MeshSketch(), new Random(seed));
        for (var plank = 0; plank < Planks; plank++)
        {
            if (plank == seed % Planks) continue;
            var shade = 0.52f + 0.28f * chance.NextSingle();
            boards.Add(MeshSketch.Box(5.4f + 0.7f * chance.NextSingle(), 0.12f, 0.33f).Turn(Vector3.UnitY, 3 * chance.NextSingle() - 1.5f)
                .Move(0.4f * chance.NextSingle() - 0.2f, 0.03f * chance.NextSingle(), (plank + 0.5f - Planks / 2f) * 0.378f)
                .Of(Stuff.Wood, new(weathered.R * shade, weathered.G * shade, weathered.B * shade)));
        }
        return boards;
    }

    /// <summary>Two posts and two rails, four metres long, mended often.</summary>
    public static MeshSketch Fence(Stuff stuff, Color tint)
    {
        var fence = new MeshSketch();
        foreach (var x in new[] { -1.9f, 0.1f }) fence.Add(MeshSketch.Box(0.17f, 1.6f, 0.17f).Turn(Vector3.UnitZ, x * 3).Move(x, 0.35f, 0));
        foreach (var (high, drop) in new[] { (0.95f, -0.12f), (0.5f, 0.14f) })
            fence.Add(MeshSketch.Tube([new(-2.15f, high, 0.1f), new(2.05f, high + drop, 0.1f)], 0.065f, 4));
        return fence.Of(stuff, tint);
    }

    /// <summary>Posts with a sagging rope between them, four metres long.</summary>
    public static MeshSketch RopePosts()
    {
        var posts = new MeshSketch();
        foreach (var x in new[] { -2, 2 })
            posts.Add(MeshSketch.Lathe([new(0.13f, -0.5f), new(0.105f, 1), new(0, 1.06f)], 5).Smooth(50).Turn(Vector3.UnitZ, 2.5f * x).Move(x, 0, 0).Of(Stuff.Wood, weathered))
                .Add(MeshSketch.Tube([new(x, 0.74f, 0), new(x, 0.88f, 0)], static _ => new(0.145f), 5, hasEnds: false).Of(Stuff.Plain, rope));
        return posts.Add(MeshSketch.Tube([new(-2, 0.84f, 0), new(-1, 0.62f, 0), new(0, 0.55f, 0), new(1, 0.62f, 0), new(2, 0.84f, 0)], 0.04f, 3).Smooth(80).Of(Stuff.Plain, rope));
    }

    /// <summary>Stones that travellers pile up, each adding one.</summary>
    public static MeshSketch Cairn(int seed)
    {
        var (cairn, chance, high) = (new MeshSketch(), new Random(seed), -0.1f);
        foreach (var (i, size) in new[] { 0.80f, 0.58f, 0.62f, 0.40f, 0.30f, 0.18f }.Index())
        {
            var (thick, tone) = (size * (0.46f + 0.26f * chance.NextSingle()), 0.62f + 0.36f * chance.NextSingle());
            cairn.Add(Rock.Boulder(seed + i).Move(0, -0.35f, 0).Scale(0.84f * size, 0.62f * thick, (0.70f + 0.2f * chance.NextSingle()) * size)
                .Paint(corner => Color.Lerp(new(0.5f * tone, 0.5f * tone, 0.52f * tone), new(tone, 0.97f * tone, 0.92f * tone), 0.5f + 0.5f * corner.Normal.Y))
                .Turn(Vector3.UnitZ, chance.Next(-9, 10)).Turn(Vector3.UnitY, chance.Next(360))
                .Move(0.2f * size * (chance.NextSingle() * 2 - 1), high + 0.5f * thick, 0.2f * size * (chance.NextSingle() * 2 - 1)));
            high += 0.88f * thick;
        }
        return cairn;
    }

    /// <summary>Where people went before: their steps in the snow, blue in their depth and white where it was pressed aside. Three metres.</summary>
    public static MeshSketch Tracks(int seed)
    {
        const float Above = 0.07f;                                               // the ground's triangles are a little off
        var (tracks, chance) = (new MeshSketch(), new Random(seed));
        foreach (var (walker, back) in new[] { (-1.35f, 1), (-0.62f, -1), (0.15f, 1), (0.85f, -1), (1.5f, 1) })
            for (var step = 0; step < 4; step++)
            {
                if (chance.NextSingle() < 0.3f) continue;                        // the wind has filled it
                var print = new MeshSketch();
                for (var i = 0; i < Sole.Length; i++)
                {
                    var (from, to) = (Sole[i], Sole[(i + 1) % Sole.Length]);
                    print.Quad(Spot(from, 1.22f, 0, pressed), Spot(from, 1, 0.015f, pressed), Spot(to, 1, 0.015f, pressed), Spot(to, 1.22f, 0,
                        pressed))
                        .Triangle(Spot(from, 1, 0.015f, deep), Spot(default, 1, 0, trodden), Spot(to, 1, 0.015f, deep));
                }
                tracks.Add(print.Scale(0.8f + 0.2f * chance.NextSingle()).Turn(Vector3.UnitY, (back < 0 ? 180 : 0) + chance.Next(-24, 24))
                    .Move(walker + (step % 2 == 0 ? -0.11f : 0.11f) + 0.5f * chance.NextSingle() - 0.25f, Above,
                        (step - 1.5f) * 0.74f + 0.5f * chance.NextSingle() - 0.25f));
            }
        return Tinted(tracks);

        static Corner Spot(Vector2 at, float wide, float high, Color color) => new(new(at.X * wide, high,
            at.Y * (wide + 1) / 2)) { Normal = Vector3.UnitY, Color = color };
    }

    /// <summary>The outline of a boot in metres, from its heel on.</summary>
    static readonly Vector2[] Sole = [new(-0.045f, -0.17f), new(0.045f, -0.17f), new(0.055f, -0.05f), new(0.075f, 0.09f), new(0.03f, 0.19f),
        new(-0.04f, 0.18f), new(-0.07f, 0.07f), new(-0.05f, -0.05f)];

    /// <summary>Lays the plain strip over what is painted already.</summary>
    static MeshSketch Tinted(MeshSketch painted)
    {
        return painted.Texture(static _ => StuffStrips.Plain).Cover(StuffStrips.Surface);
    }
}
