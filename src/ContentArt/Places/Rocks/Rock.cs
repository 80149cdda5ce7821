/*
 * Builds loose stones and standing rock by lofting rings from the ground up, then texturing them
 * and covering them with Surface. The lowest ring gets no cap, so these meshes are open below and
 * need ground under them. Random and Noise start from the caller's seed, and one more draw changes
 * what is drawn after it. Crag and Mesa scale an outline of heights and reaches by height and
 * radius; Mesa also has AddGrove fill a separate mesh of trees, which joins the rock last.
 */
using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>Boulders, and the steep mountains that stand around a valley.</summary>
static partial class Rock
{
    public static readonly Surface Surface = new("Rock") { Texture = "Rock.tile.png" };

    /// <summary>The surface of white stone that rain has worn round.</summary>
    public static readonly Surface Limestone = Surface with { Name = "Limestone" };

    /// <summary>The surface of sandstone, in fine lines.</summary>
    public static readonly Surface Sandstone = Surface with { Name = "Sandstone" };

    /// <summary>Metres that the picture of rock shows from side to side and from top to bottom.</summary>
    const float PictureWidth = 9, PictureHeight = 14;

    /// <summary>Blocks below a wall of rock, in a patch of four metres: the largest in its middle.</summary>
    public static MeshSketch Rubble(int seed, Color color)
    {
        var (chance, blocks) = (new Random(seed), new MeshSketch());
        for (var i = 0; i < 7; i++)
        {
            // Steps of 2.4 radians, about 137.5 degrees, keep the blocks from lining up as they go
            // outwards. Before the random factor, sizes fall from 0.95 to 0.95 / 3.7 = 0.26.
            var ((sin, cos), size) = (MathF.SinCos(i * 2.4f + seed), 0.95f / (1 + 0.45f * i) * (0.7f + 0.6f * chance.NextSingle()));
            var tone = 0.82f + 0.3f * chance.NextSingle();
            // The order matters: scaling follows the block's own axes, then it tilts and turns,
            // and moving comes last, or the turns would swing it around the patch's middle.
            blocks.Add(MeshSketch.Loft([MeshSketch.Ring(default, 1, 0.9f, 5), MeshSketch.Ring(new(0.14f, 1, 0.1f), 0.72f, 0.8f, 5)],
                startCap: false)
                .Scale(size, size * (0.6f + 0.7f * chance.NextSingle()), size * (0.6f + 0.4f * chance.NextSingle()))
                .Turn(new(cos, 0.2f, sin), 8 + 26 * chance.NextSingle()).Turn(Vector3.UnitY, chance.Next(360))
                    .Move(sin * 0.62f * i * 0.34f, -0.12f * size, cos * 0.62f * i * 0.34f)
                .Paint(new Color(color.R * tone, color.G * tone, color.B * tone)));
        }
        return blocks.Flat().Texture(static corner => new((corner.Position.X + corner.Position.Z) / 6, -corner.Position.Y / 6))
            .Cover(Surface).Occlude(1, 0.5f);
    }

    static readonly Color damp = new(0.52f, 0.58f, 0.44f), dry = new(0.84f, 0.85f, 0.82f);

    /// <summary>Some flat stones in the ground, in a patch of two metres.</summary>
    public static MeshSketch Stones(int seed)
    {
        var (chance, stones) = (new Random(seed), new MeshSketch());
        for (var i = 0; i < 3; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 2.4f + seed);
            var (away, size) = (0.2f + 0.3f * i, 0.36f - 0.07f * i);
            stones.Add(MeshSketch.Loft([MeshSketch.Ring(default, 1, 1, 5), MeshSketch.Ring(new(0.1f, 1, 0), 0.7f, 0.66f, 5)], startCap: false)
                .Scale(size, 0.05f + 0.14f * size, size * (0.6f + 0.3f * chance.NextSingle()))
                .Turn(Vector3.UnitY, chance.Next(360)).Move(sin * away, 0, cos * away));
        }
        // Height alone sets the colour, fully dry from 1/14 m, about 7 cm. Even the smallest
        // stone, of size 0.22, rises 0.05 + 0.14 * 0.22 = 0.08 m and so has a dry top.
        return stones.Smooth(60).Texture(static corner => new(corner.Position.X / 3, corner.Position.Z / 3))
            .Paint(static corner => Color.Lerp(damp, dry, Math.Clamp(corner.Position.Y * 14, 0, 1))).Cover(Surface);
    }

    /// <summary>Adds some trees to a mountain, for those who look up to it.</summary>
    public static void AddGrove(MeshSketch woods, Vector3 at, float size, Random chance)
    {
        // The mountain's axis has to be at x = z = 0, and the place off it, since a zero vector
        // has no direction.
        var outwards = Vector3.Normalize(at with { Y = 0 });
        var side = Vector3.Normalize(Vector3.Cross(Vector3.UnitY, outwards)) * (5 + 3 * chance.NextSingle()) * size;
        var high = new Vector3(0, 8 + 4 * chance.NextSingle(), 0) * size;
        // Sinks the lower edge into the rock, so that the trees do not seem to float on a slope.
        at -= (new Vector3(0, 2, 0) + outwards) * size;
        woods.Quad(at - side, at + side, at + side + high, at - side + high);
        // The quad has just appended six corners, two triangles that share none; their normals now
        // point halfway between outwards and up.
        foreach (ref var corner in woods.Corners[^6..]) corner.Normal = Vector3.Normalize(outwards + Vector3.UnitY);
    }

    public static MeshSketch Crag(int seed, float height, float radius)
    {
        // This is odd, so the alternation by i % 2 does not close: points 8 and 0 are neighbours,
        // and both stand out.
        const int Around = 9;
        var noise = new Noise(seed);
        var pictures = MathF.Ceiling(radius * 5 / PictureWidth);             // a whole number of pictures, or a seam would show
        var crest = 0.10f + 0.30f * MathF.Abs(noise.At(5.3f, 8.1f));
        (float Up, float Away)[] outline =
            [(0, 1.12f), (0.45f, 0.90f), (0.8f, 0.62f), (0.94f, 0.36f + crest * 0.5f), (1.02f, crest * 0.45f)];
        var rings = new Vector3[outline.Length][];
        for (var ring = 0; ring < rings.Length; ring++)
        {
            var (up, reach) = outline[ring];
            rings[ring] = new Vector3[Around];
            for (var i = 0; i < Around; i++)
            {
                var (sin, cos) = MathF.SinCos(i * MathF.Tau / Around);
                // Noise is read along a circle, so that it meets itself after a full turn. Only
                // its last term changes with height, so ribs run on from ring to ring.
                var rib = (i % 2 == 0 ? 0.09f : -0.09f)
                    + 0.40f * noise.At(cos * 1.7f + 9, sin * 1.7f) + 0.16f * noise.At(cos * 3, sin * 3 + up * 2);
                var away = radius * reach * (1 + rib);
                var jag = 0.16f * up * up * noise.At(cos * 2.6f + 4, sin * 2.6f + up * 3);
                // The shift along x is equal for a whole ring and 0 at the foot, so the crag bends
                // but stays in place.
                rings[ring][i] = new(-sin * away + radius * 0.25f * up * noise.At(up * 1.5f, 3),
                    height * (up + jag), -cos * away);
            }
        }
        return MeshSketch.Loft(rings, startCap: false).Smooth(28)
            .Texture(corner => new(corner.TexCoord.X * pictures, -corner.Position.Y / (PictureHeight * 2.5f)))
            .Cover(Surface);
    }

    /// <summary>A table of rock in beds, with woods on its flat top.</summary>
    public static MeshSketch Mesa(int seed, float height, float radius)
    {
        const int Around = 18;
        var (noise, chance) = (new Noise(seed), new Random(seed));
        var pictures = MathF.Ceiling(radius * 5 / PictureWidth / 2);
        var ledge = 0.42f + 0.2f * chance.NextSingle();
        (float Up, float Away)[] outline =
        [
            (0, 1.5f), (0.16f, 1.13f), (0.2f, 1.06f), (ledge, 1), (ledge + 0.03f, 0.84f), (0.94f, 0.77f), (1, 0.72f),
            (1.02f, 0.4f),
        ];
        // The rib ignores the step's height, so bulges and notches stand above one another in all
        // beds.
        var rings = outline.Select(step => Enumerable.Range(0, Around).Select(i =>
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / Around);
            var rib = 0.34f * noise.At(cos * 1.3f + 9, sin * 1.3f) + 0.2f * noise.At(cos * 3.1f, sin * 3.1f)
                + (i % 2 == 0 ? 0.045f : -0.045f);
            var away = radius * step.Away * (1 + rib);
            return new Vector3(-sin * away, height * step.Up, -cos * away * 0.8f);
        }).ToArray()).ToList();
        var woods = new MeshSketch();
        // These are indices into the outline: the rims of the ledge and of the top. A step added
        // before them shifts both. About 16 of the 36 points get trees.
        foreach (var ring in new[] { 3, 6 })
            for (var i = 0; i < Around; i++)
                if (chance.NextSingle() < 0.45f) AddGrove(woods, rings[ring][i], Math.Clamp(radius / 18, 0.35f, 1), chance);
        // The trees join last, so that the rock's texture, paint and surface do not replace their
        // own.
        return MeshSketch.Loft(rings, startCap: false).Smooth(24)
            .Texture(corner => new(corner.TexCoord.X * pictures, -corner.Position.Y / (PictureHeight * 2.5f)))
            .Paint(static corner => corner.Normal.Y > 0.8f ? new(0.86f, 0.86f, 0.78f) : Color.White).Cover(Surface).Add(woods.Wear(Leaf.Grove));
    }
}
