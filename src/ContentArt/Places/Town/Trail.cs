/*
 * Builds meshes for paths over open ground and what stands beside them, out of boxes, tubes and
 * lathed solids. Each method returns a new sketch, and the only shared state is three fixed
 * colours. Boards and Cairn take their variety from a Random made from the seed, so adding or
 * reordering draws changes every shape that follows. Pier starts from Boards and adds to it.
 */
using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>Surfaces of roads through open country, and things along them. Roads lead along z; fences and ropes stretch along x.</summary>
static class Trail
{
    static readonly Color weathered = new(0.92f, 0.88f, 0.84f), rope = new(0.74f, 0.62f, 0.42f), fresh = new(0.92f, 0.96f, 1.02f);

    /// <summary>Planks over soft ground, three metres of them; one is always missing.</summary>
    public static MeshSketch Boards(int seed, float pale = 0.52f)
    {
        const int Planks = 8;
        var (boards, chance) = (new MeshSketch(), new Random(seed));
        for (var plank = 0; plank < Planks; plank++)
        {
            // The remainder picks the gap: seed 9 leaves out plank 1. The skip comes before any
            // draw, so the next plank takes the numbers this one would have used.
            if (plank == seed % Planks) continue;
            var shade = pale + 0.28f * chance.NextSingle();
            // Turning before moving twists a plank about its own middle, by at most 1.5 degrees.
            // Steps of 0.378 leave about 0.05 between planks 0.33 deep, and eight of them make
            // 3.02 metres, centred on z 0.
            boards.Add(MeshSketch.Box(5.4f + 0.7f * chance.NextSingle(), 0.12f, 0.33f).Turn(Vector3.UnitY, 3 * chance.NextSingle() - 1.5f)
                .Move(0.4f * chance.NextSingle() - 0.2f, 0.03f * chance.NextSingle(), (plank + 0.5f - Planks / 2f) * 0.378f)
                .Of(Stuff.Wood, new(weathered.R * shade, weathered.G * shade, weathered.B * shade)));
        }
        return boards;
    }

    /// <summary>Three metres of a bridge over still water: planks on piles, with snow along their edges.</summary>
    public static MeshSketch Pier()
    {
        var pier = Boards(9);
        // Piles reach from -3.8 to 0.8, and a flattened ball of snow sits on each top at 0.82.
        foreach (var side in new[] { -1, 1 })
            pier.Add(MeshSketch.Cylinder(0.17f, 4.6f, 7).Move(side * 2.75f, -3.8f, 0).Of(Stuff.Wood, weathered * new Color(0.5f, 0.5f, 0.5f)))
                .Add(MeshSketch.Sphere(0.24f, 7, 4).Scale(1, 0.6f, 1).Move(side * 2.75f, 0.82f, 0).Of(Stuff.Plain, fresh))
                .Add(MeshSketch.Tube([new(side * 2.3f, 0.05f, -1.55f), new(side * 2.36f, 0.07f, 0), new(side * 2.3f, 0.05f, 1.55f)],
                    static share => new(0.30f + 0.08f * MathF.Sin(9 * share), 0.10f), 6).Smooth(80).Of(Stuff.Plain, fresh));
        return pier;
    }

    /// <summary>Two posts and two rails, four metres long.</summary>
    public static MeshSketch Fence(Stuff stuff, Color tint)
    {
        var fence = new MeshSketch();
        // Posts stand 2 apart, so sections laid every 4 metres keep that rhythm. The lean comes
        // from x: -5.7 degrees for the first, 0.3 for the second.
        foreach (var x in new[] { -1.9f, 0.1f }) fence.Add(MeshSketch.Box(0.17f, 1.6f, 0.17f).Turn(Vector3.UnitZ, x * 3).Move(x, 0.35f, 0));
        // Rails are 4.2 long and so overlap the next section by 0.2.
        foreach (var (high, drop) in new[] { (0.95f, -0.12f), (0.5f, 0.14f) })
            fence.Add(MeshSketch.Tube([new(-2.15f, high, 0.1f), new(2.05f, high + drop, 0.1f)], 0.065f, 4));
        return fence.Of(stuff, tint);
    }

    /// <summary>Posts with a sagging rope between them, four metres long.</summary>
    public static MeshSketch RopePosts()
    {
        var posts = new MeshSketch();
        // The posts lean outwards by 5 degrees, and the rope's ends at 0.84 lie within the
        // wrapping from 0.74 to 0.88.
        foreach (var x in new[] { -2, 2 })
            posts.Add(MeshSketch.Lathe([new(0.13f, -0.5f), new(0.105f, 1), new(0, 1.06f)], 5).Smooth(50).Turn(Vector3.UnitZ, 2.5f * x)
                .Move(x, 0, 0).Of(Stuff.Wood, weathered))
                .Add(MeshSketch.Tube([new(x, 0.74f, 0), new(x, 0.88f, 0)], static _ => new(0.145f), 5, hasEnds: false).Of(Stuff.Plain, rope));
        return posts.Add(MeshSketch.Tube([new(-2, 0.84f, 0), new(-1, 0.62f, 0), new(0, 0.55f, 0), new(1, 0.62f, 0), new(2, 0.84f, 0)],
            0.04f, 3).Smooth(80).Of(Stuff.Plain, rope));
    }

    /// <summary>A heap of stones that travellers have piled up.</summary>
    public static MeshSketch Cairn(int seed)
    {
        var (cairn, chance, high) = (new MeshSketch(), new Random(seed), -0.1f);
        foreach (var (i, size) in new[] { 0.80f, 0.58f, 0.62f, 0.40f, 0.30f, 0.18f }.Index())
        {
            var (thick, tone) = (size * (0.46f + 0.26f * chance.NextSingle()), 0.62f + 0.36f * chance.NextSingle());
            cairn.Add(Rock.Block(seed + i, isWhole: true).Move(0, -0.1f, 0)
                .Scale(0.84f * size, 0.62f * thick, (0.70f + 0.2f * chance.NextSingle()) * size)
                .Paint(corner => Color.Lerp(new(0.5f * tone, 0.5f * tone, 0.52f * tone), new(tone, 0.97f * tone, 0.92f * tone),
                    0.5f + 0.5f * corner.Normal.Y))
                .Turn(Vector3.UnitZ, chance.Next(-9, 10)).Turn(Vector3.UnitY, chance.Next(360))
                .Move(0.2f * size * (chance.NextSingle() * 2 - 1), high + 0.5f * thick, 0.2f * size * (chance.NextSingle() * 2 - 1)));
            // The next stone starts 12 percent below this one's nominal top, so that the stones
            // sink into each other.
            high += 0.88f * thick;
        }
        return cairn;
    }
}
