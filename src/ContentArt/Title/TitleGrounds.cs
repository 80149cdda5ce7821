/*
 * Builds three models for the title, each from simple shapes joined into one mesh. Make puts
 * lanterns or braziers on each ground and hands it to the local Add, which shades it, sets its
 * surfaces to a zone's textures and writes it as a prefab. The shape methods keep the standing
 * height near y = 0. Where they vary by chance or noise they use fixed seeds, so a new build gives
 * the same shapes.
 */
using Vantor.ContentArt.Modelling;
using Vantor.ContentArt.Places;
using Vantor.Engine;

namespace Vantor.ContentArt.Title;

/// <summary>What characters stand on before the painted land of their people: a terrace, a jetty, a rock. The origin is at their feet.</summary>
sealed class TitleGrounds : Recipe
{
    public override IEnumerable<string> Sources =>
    [
        "src/ContentArt/Title", "src/ContentArt/Modelling", "src/ContentArt/Places/Town", "src/ContentArt/Places/Rocks",
        "src/ContentArt/Places/Plants", "src/ContentArt/Sprites/Painting/Noise.cs",
    ];

    public override void Make(ContentOutput output)
    {
        Add("TitleTerrace", "z001", Terrace().Add(StoneLantern().Move(-1.45f, 0, -1.30f)).Add(StoneLantern().Move(1.62f, 0, -1.55f)));
        Add("TitleJetty", "z007", Jetty(), LanternPost(2).Move(-1.67f, 0, -1.5f), LanternPost(1).Mirror().Move(1.67f, 0, -2.6f));
        // Plateau brings no surface of its own. Cover must come before the braziers are added, or
        // it would reach their iron and coals too.
        Add("TitleRock", "z006", Plateau().Cover(Rock.Surface).Add(Brazier().Move(-1.40f, 0, -1.05f)).Add(Brazier().Move(1.52f, 0, -1.40f)));

        // Things passed here join after Occlude, so the jetty's lantern posts take no part in it,
        // while the lanterns and braziers of the other two grounds are already in the mesh.
        void Add(string name, string zone, MeshSketch ground, params ReadOnlySpan<MeshSketch> things)
        {
            ground.Occlude(0.5f, 0.7f);
            foreach (var thing in things) ground.Add(thing);
            // The model's name goes before each surface's name, because the same surface gets
            // another texture in another zone: Rock.Surface is taken from z006 here.
            output.Add("uiprefab", name + ".prefab.glb",
                GltfFile.Write(new ModelNode(name) { Mesh = ground.Cover(surface => surface with { Name = name + surface.Name, Texture = $"{zone}/{surface.Texture}" }) }));
        }
    }

    /// <summary>A post at the jetty's edge whose arm, along x, carries paper lanterns.</summary>
    static MeshSketch LanternPost(int lanterns)
    {
        const float High = 2.15f;
        // The post reaches from 1.5 below the boards up to High. The arm points to positive x, so
        // the right-hand post is mirrored before it is moved, to hang over the jetty as well.
        var post = MeshSketch.Cylinder(0.06f, High + 1.5f, 8).Move(0, -1.5f, 0)
            .Add(MeshSketch.Tube([new(-0.16f, High - 0.22f, 0), new(0, High - 0.10f, 0), new(0.40f, High, 0), new(0.82f, High + 0.06f, 0)], 0.032f, 6))
            .Of(Stuff.Wood, new(0.55f, 0.48f, 0.50f));
        // The first lantern hangs at x = 0.70 in full size, the second at 0.28 with 0.78 of it. A
        // third would come to x = -0.14, on the other side of the post.
        for (var i = 0; i < lanterns; i++) post.Add(PaperLantern().Scale(1 - 0.22f * i).Move(0.70f - 0.42f * i, High - 0.02f - 0.05f * i, 0));
        return post;
    }

    /// <summary>Paper over ribs, brightest where the flame is. It hangs from 0.</summary>
    static MeshSketch PaperLantern()
    {
        const int Ribs = 9;
        const float Drop = 0.16f, High = 0.40f;
        Color dark = new(0.22f, 0.13f, 0.12f);
        // Nineteen rings run from the bottom at y = -0.56 to the top at -0.16. Odd rings are drawn
        // in by 0.004, which makes the folds between the ribs.
        var lantern = MeshSketch.Lathe([.. Enumerable.Range(0, 2 * Ribs + 1).Select(static i =>
            {
                var share = i / (2f * Ribs);
                // In floats the sine of pi comes out slightly below 0, and without Max the top
                // ring's root would be NaN.
                return new Vector2(0.07f + 0.115f * MathF.Sqrt(Math.Max(MathF.Sin(share * MathF.PI), 0)) - (i & 1) * 0.004f, (share - 1) * High - Drop);
            })], 18).Smooth(60).Of(Stuff.Plain).Cover(Grotto.Shining)
            .Paint(static corner =>
            {
                // This is 1 at y = -0.408 and falls to 0 at a distance of 0.30. Paper that faces
                // along z gets the full light, paper that faces along x 0.35 of it.
                var flame = 1 - MathF.Abs(corner.Position.Y + Drop + High * 0.62f) / (High * 0.75f);
                return Color.Lerp(new(0.80f, 0.26f, 0.14f), new(1, 0.86f, 0.56f), Math.Clamp(0.1f + flame * (0.35f + 0.65f * MathF.Abs(corner.Normal.Z)), 0, 1));
            });
        // The caps, the cord and the tassel join after Paint, so they keep their own colours.
        return lantern.Add(MeshSketch.Cylinder(0.085f, 0.035f, 10).Move(0, -Drop - 0.01f, 0)
            .Add(MeshSketch.Cylinder(0.085f, 0.035f, 10).Move(0, -Drop - High - 0.02f, 0))
            .Add(MeshSketch.Cylinder(0.006f, Drop, 4).Move(0, -Drop, 0)).Of(Stuff.Plain, dark))
            .Add(MeshSketch.Cone(0.025f, 0.20f, 6).Move(0, -Drop - High - 0.22f, 0).Of(Stuff.Plain, new(0.62f, 0.12f, 0.14f)));
    }

    /// <summary>A garden's lantern with a flame in it.</summary>
    static MeshSketch StoneLantern() => Furniture.StoneLantern()
        .Add(MeshSketch.Box(0.36f, 0.32f, 0.36f).Move(0, 1.32f, 0).Of(Stuff.Cloth, new(1, 0.80f, 0.48f)).Cover(Grotto.Shining)).Scale(0.72f);

    /// <summary>An iron bowl of coals on three legs.</summary>
    static MeshSketch Brazier()
    {
        Color iron = new(0.30f, 0.26f, 0.25f);
        // The profile climbs the outside to the lip at 0.94 and turns back inside to 0.86, where
        // the coals hide the open middle.
        var brazier = MeshSketch.Lathe([new(0.05f, 0.62f), new(0.20f, 0.68f), new(0.29f, 0.82f), new(0.31f, 0.94f), new(0.27f, 0.94f), new(0.22f, 0.86f)], 12)
            .Smooth(40).Of(Stuff.Plain, iron);
        for (var leg = 0; leg < 3; leg++)
            brazier.Add(MeshSketch.Tube([new(0.25f, 0.86f, 0), new(0.20f, 0.45f, 0), new(0.30f, -0.02f, 0)], 0.018f, 5)
                .Turn(Vector3.UnitY, leg * 120).Of(Stuff.Plain, iron));
        // Scale comes before Move, or the flattening would also lower the coals from 0.88 to 0.28.
        // Their colour runs from red at y = 0.86 to yellow at about 0.97.
        return brazier.Add(MeshSketch.Sphere(0.24f, 10, 5).Scale(1, 0.32f, 1).Move(0, 0.88f, 0).Of(Stuff.Plain).Cover(Grotto.Shining)
            .Paint(static corner => Color.Lerp(new(0.85f, 0.22f, 0.08f), new(1, 0.80f, 0.36f), (corner.Position.Y - 0.86f) * 9)));
    }

    /// <summary>Worn slabs within a round rim.</summary>
    static MeshSketch Terrace()
    {
        const float Slab = 0.74f, Radius = 3.3f;
        var chance = new Random(5);
        var terrace = MeshSketch.Lathe([new(Radius + 0.5f, -1.6f), new(Radius + 0.42f, -0.30f), new(Radius + 0.42f, -0.10f)], 36)
            .Of(Stuff.Masonry, new(0.88f, 0.86f, 0.82f))
            .Add(MeshSketch.Lathe([new(Radius + 0.46f, -0.14f), new(Radius + 0.50f, -0.10f), new(Radius + 0.50f, 0.03f), new(Radius + 0.44f, 0.07f),
                new(Radius + 0.16f, 0.07f), new(Radius + 0.12f, 0.03f), new(Radius + 0.12f, -0.10f)], 36).Smooth(35).Of(Stuff.Plaster, new(0.66f, 0.64f, 0.60f)));
        for (var row = -5; row <= 5; row++)
            for (var column = -5; column <= 5; column++)
            {
                // Odd rows are shifted by half a slab. row & 1 is 1 for -5 as well, where row % 2
                // would give -1 and shift the other way.
                var spot = new Vector2((column + (row & 1) * 0.5f) * Slab, row * Slab);
                // Slabs may reach under the rim, whose inner edge is at Radius + 0.12, so no gap
                // shows there. Five rows each way are enough, as 5 * 0.74 = 3.70 is already past
                // the limit of 3.65.
                if (spot.Length() > Radius + 0.35f) continue;
                var tone = 0.52f + 0.10f * chance.NextSingle();
                // A slab's top lies at 0 or up to 0.008 below, never above the feet. Another call
                // to chance in this loop would change the look of the slabs after it.
                terrace.Add(MeshSketch.Box(Slab - 0.012f, 0.12f, Slab - 0.012f, 0.012f).Of(Stuff.Plaster, new(tone * 1.04f, tone, tone * 0.93f))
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
        // The 22 boards have their middles from z = 2.34 to -3.12. The beams below repeat this as
        // a length of Board * 22 around -1.5 * Board, so a change of the range must be made there
        // too.
        for (var board = -9; board <= 12; board++)
        {
            var tone = 0.72f + 0.22f * chance.NextSingle();
            jetty.Add(MeshSketch.Box(Wide + 0.16f * chance.NextSingle(), 0.07f, Board - 0.014f, 0.008f).Of(Stuff.Wood, new(tone, tone * 0.97f, tone * 0.96f))
                .Move(0.10f * (chance.NextSingle() - 0.5f), -0.035f - 0.006f * chance.NextSingle(), -board * Board));
        }
        foreach (var x in new[] { -Wide / 2 + 0.12f, Wide / 2 - 0.12f })
        {
            jetty.Add(MeshSketch.Box(0.14f, 0.18f, Board * 22).Of(Stuff.Wood, new(0.55f, 0.52f, 0.52f)).Move(x, -0.17f, -1.5f * Board));
            // Sign moves the posts outwards on both sides, to x = -1.55 and 1.55. Their tops stand
            // 0.22 above the boards.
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
        // Rings go from the foot up and in to the middle. The last, of radius 0.01, all but closes
        // the top, so Loft needs no caps.
        var rings = outline.Select(cut => Enumerable.Range(0, Around).Select(point =>
        {
            var (sin, cos) = MathF.SinCos(point * MathF.Tau / Around);
            // Roughness is 0 up to a radius of 0.8 and full from 2.6, so the ground stays level
            // where the characters stand.
            var rough = Math.Clamp((cut.Away - 0.8f) / 1.8f, 0, 1);
            // The noise is read along a circle, so the last point of a ring meets the first
            // without a step.
            var away = cut.Away * (1 + 0.24f * rough * noise.At(cos * 2.4f + 3, sin * 2.4f + cut.Up));
            return new Vector3(-sin * away, cut.Up + 0.10f * rough * (noise.At(sin * 4, cos * 4 + cut.Away) - 0.3f), -cos * away);
        }).ToArray()).ToList();
        // Smooth comes first because Texture and Paint go by the normals. Ground that faces up is
        // textured from above, the sides by their angle, about three times around.
        return MeshSketch.Loft(rings, startCap: false, endCap: false).Smooth(32)
            .Texture(corner => corner.Normal.Y > 0.8f ? new(corner.Position.X / 5, corner.Position.Z / 7)
                : new(MathF.Atan2(corner.Position.X, corner.Position.Z) * 0.48f, -corner.Position.Y / 7))
            .Paint(corner => Color.Lerp(new(0.56f, 0.50f, 0.48f), new(0.92f, 0.86f, 0.82f), Math.Clamp(corner.Normal.Y * 0.6f + 0.4f, 0, 1)));
    }
}
