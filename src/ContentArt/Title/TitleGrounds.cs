using Vantor.ContentArt.Modelling;
using Vantor.ContentArt.Places;
using Vantor.Engine;

namespace Vantor.ContentArt.Title;

/// <summary>What characters stand on before the painted land of their people: a terrace, a jetty, a rock. The origin is at their feet.</summary>
sealed class TitleGrounds : Recipe
{
    public override IEnumerable<string> Sources =>
    [
        "src/ContentArt/Title", "src/ContentArt/Modelling", "src/ContentArt/Places/Town/Stuff.cs", "src/ContentArt/Places/Rocks",
        "src/ContentArt/Places/Ease.cs", "src/ContentArt/Sprites/Painting/Noise.cs",
    ];

    public override void Make(ContentOutput output)
    {
        Add("TitleTerrace", Terrace(), StuffStrips.Surface with { Name = "Terrace", Texture = "z001/Town.tile.png" });
        Add("TitleJetty", Jetty(), StuffStrips.Surface with { Name = "Jetty", Texture = "z007/Town.tile.png" });
        Add("TitleRock", Plateau(), Rock.Surface with { Name = "Plateau", Texture = "z006/Rock.tile.png" });

        void Add(string name, MeshSketch ground, Surface surface) => output.Add("uiprefab", name + ".prefab.glb",
            GltfFile.Write(new ModelNode(name) { Mesh = ground.Occlude(0.5f, 0.7f).Cover(surface) }));
    }

    /// <summary>Worn slabs within a round rim.</summary>
    static MeshSketch Terrace()
    {
        const float Slab = 0.74f, Radius = 2.5f;
        var chance = new Random(5);
        var terrace = MeshSketch.Lathe([new(Radius + 0.5f, -1.6f), new(Radius + 0.42f, -0.30f), new(Radius + 0.42f, -0.10f)], 28)
            .Of(Stuff.Masonry, new(0.80f, 0.84f, 0.88f))
            .Add(MeshSketch.Lathe([new(Radius + 0.46f, -0.14f), new(Radius + 0.50f, -0.10f), new(Radius + 0.50f, 0.03f), new(Radius + 0.44f, 0.07f),
                new(Radius + 0.16f, 0.07f), new(Radius + 0.12f, 0.03f), new(Radius + 0.12f, -0.10f)], 28).Smooth(35).Of(Stuff.Plaster, new(0.56f, 0.61f, 0.67f)));
        for (var row = -4; row <= 4; row++)
            for (var column = -4; column <= 4; column++)
            {
                var spot = new Vector2((column + (row & 1) * 0.5f) * Slab, row * Slab);
                if (spot.Length() > Radius + 0.35f) continue;
                var tone = 0.52f + 0.10f * chance.NextSingle();
                terrace.Add(MeshSketch.Box(Slab - 0.012f, 0.12f, Slab - 0.012f, 0.012f).Of(Stuff.Plaster, new(tone * 0.90f, tone * 0.97f, tone * 1.06f))
                    .Move(spot.X, -0.06f - 0.008f * chance.NextSingle(), spot.Y));
            }
        return terrace;
    }

    /// <summary>Boards on posts, out over the water.</summary>
    static MeshSketch Jetty()
    {
        const float Wide = 3.0f, Board = 0.26f;
        var chance = new Random(8);
        var jetty = new MeshSketch();
        for (var board = -9; board <= 12; board++)
        {
            var tone = 0.72f + 0.22f * chance.NextSingle();
            jetty.Add(MeshSketch.Box(Wide + 0.16f * chance.NextSingle(), 0.07f, Board - 0.014f, 0.008f).Of(Stuff.Wood, new(tone, tone * 0.97f, tone * 0.96f))
                .Move(0.10f * (chance.NextSingle() - 0.5f), -0.035f - 0.006f * chance.NextSingle(), -board * Board));
        }
        foreach (var x in new[] { -Wide / 2 + 0.12f, Wide / 2 - 0.12f })
        {
            jetty.Add(MeshSketch.Box(0.14f, 0.18f, Board * 22).Of(Stuff.Wood, new(0.55f, 0.52f, 0.52f)).Move(x, -0.17f, -1.5f * Board));
            foreach (var z in new[] { 2.1f, 0.3f, -1.5f, -3.1f })
                jetty.Add(MeshSketch.Cylinder(0.085f, 2, 8).Of(Stuff.Wood, new(0.60f, 0.57f, 0.57f)).Move(x + MathF.Sign(x) * 0.17f, -1.78f, z));
        }
        return jetty;
    }

    /// <summary>The flat top of a cliff, broken at its edge.</summary>
    static MeshSketch Plateau()
    {
        const int Around = 26;
        var noise = new Noise(17);
        (float Away, float Up)[] outline = [(2.5f, -2.6f), (2.95f, -1.5f), (2.75f, -0.7f), (2.9f, -0.28f), (2.6f, -0.05f), (2.0f, 0.0f), (1.2f, 0), (0.5f, 0), (0.01f, 0)];
        var rings = outline.Select(cut => Enumerable.Range(0, Around).Select(point =>
        {
            var (sin, cos) = MathF.SinCos(point * MathF.Tau / Around);
            var rough = Math.Clamp((cut.Away - 0.8f) / 1.8f, 0, 1);
            var away = cut.Away * (1 + 0.24f * rough * noise.At(cos * 2.4f + 3, sin * 2.4f + cut.Up));
            return new Vector3(-sin * away, cut.Up + 0.10f * rough * (noise.At(sin * 4, cos * 4 + cut.Away) - 0.3f), -cos * away);
        }).ToArray()).ToList();
        return MeshSketch.Loft(rings, startCap: false, endCap: false).Smooth(32)
            .Texture(corner => corner.Normal.Y > 0.8f ? new(corner.Position.X / 5, corner.Position.Z / 7)
                : new(MathF.Atan2(corner.Position.X, corner.Position.Z) * 0.48f, -corner.Position.Y / 7))
            .Paint(corner => Color.Lerp(new(0.56f, 0.50f, 0.48f), new(0.92f, 0.86f, 0.82f), Math.Clamp(corner.Normal.Y * 0.6f + 0.4f, 0, 1)));
    }
}
