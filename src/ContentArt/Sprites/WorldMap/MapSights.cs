/*
 * Keeps a table, keyed by zone number, of the model that stands for each land, and turns those
 * models into pictures on the map. Photograph builds a zone's mesh, adjusts and frames it, and
 * rasterises it triangle by triangle; Draw later lays that image on the page with a shadow, a glow
 * and an outline. The map page calls Photograph from parallel queries, so the static tables are
 * only read there. Both methods rely on the same share of the picture lying below the foot, which
 * is what sets a model on its point.
 */
using SkiaSharp;
using Vantor.ContentArt.Modelling;
using Vantor.ContentArt.Places;
using Vantor.Engine;

namespace Vantor.ContentArt;

/// <summary>The great things by which one knows each land of the map. The pictures are taken of the zones' own models.</summary>
static class MapSights
{
    /// <param name="Wide">Units of its width on the map.</param>
    /// <param name="Aside">Units from the middle of the zone's name.</param>
    readonly record struct Sight(Func<MeshSketch> Make, Paints Paints, float Wide = 62, float Turn = 24, float Aside = 0);

    static readonly Surface fall = new("Fall") { Texture = "Fall.tile.png" };

    /// <summary>
    /// These are read while the table below is being filled, and static fields are initialised in
    /// textual order, so they must stay above it.
    /// </summary>
    static readonly Paints azure = Paints.Azure, snowy = Paints.Snowy, dusk = Paints.Dusk, ember = Paints.Ember;

    /// <summary>
    /// Each entry holds a delegate, so no mesh is built until a zone is photographed. That also
    /// lets the lambdas use the tent colours, which are declared further down.
    /// </summary>
    static readonly Dictionary<int, Sight> sights = new()
    {
        [1] = new(static () => Landmark.Pagoda(5).Add(Cherry(3).Move(-8.4f, 0, 3)).Add(Cherry(5).Move(8.6f, 0, 2)), azure, 88),
        [2] = new(static () => OldWillow.Make(12, 1.6f).Add(Landmark.Pagoda(3).Scale(0.9f).Move(-9, 0, -2)), dusk, 86),
        [3] = new(static () => GreatForge.Make(new(0.70f, 0.16f, 0.08f)), ember, 74),
        [4] = new(Wonder.Perch, azure, 62),
        [5] = new(Wonder.Waterfall, azure, 80, Turn: 0),
        [6] = new(static () => CraneRock.Make(fall, 6000), azure, 104, Turn: 0),
        [7] = new(static () => Stilts.House(8, 6, 4).Add(new Tree(32).Willow(11, 1.2f).Move(8, -2, -3)), dusk, 76),
        [8] = new(Wonder.CrowsOak, dusk, 72),
        [9] = new(Guardian.Make, dusk, 60),
        [10] = new(GreatSage.Make, ember, 112, Turn: 0),
        [11] = new(static () => Furnace.Kiln(), ember, 60),
        [12] = new(Wonder.Span, ember, 90, Turn: 12),
        [22] = new(static () => Landmark.Arch().Scale(1.4f), azure, 74, Turn: 0),
        [23] = new(Firs, snowy, 78),
        [24] = new(Wonder.FrozenFall, snowy, 84, Turn: 0),
        [25] = new(static () => SkyTemple.Make(fall, triangles: 6000), snowy, 116, Turn: 0),
        [29] = new(GreatOwl.Make, dusk, 84, Turn: 10),
        [30] = new(static () => Megalith.Gate(9, 9).Add(Megalith.Stone(4, 8).Move(-9, 0, 2)).Add(Megalith.Stone(7, 6).Move(9, 0, 3)),
            dusk, 74, Turn: 0),
        [31] = new(static () => Grotto.Crystals(5, 11), dusk, 66),
        [35] = new(GreatBlade.Make, ember, 50),
        [36] = new(static () => DragonBones.Make().Move(0, -2.4f, 0), ember, 106, Turn: 0),
        [37] = new(static () => Volcano.Mountain(60, 62), ember, 118, Turn: 0),
        [44] = new(static () => Landmark.Arch().Scale(1.4f), azure, 74, Turn: 0),
        [100] = new(static () => MeshSketch.Of([Tent(0, -1.5f, 3.4f, red), Tent(-5.4f, 1, 2.6f, blue), Tent(5.4f, 1.4f, 2.6f, ochre)]), azure, 86),
        [115] = new(Seashore.Lighthouse, azure, 44),
        [116] = new(static () => PleasureBoat.Make().Mesh, azure, 82),
        [117] = new(static () => DragonBones.Make().Move(0, -2.4f, 0), ember, 106, Turn: 0),
        [118] = new(static () => SkyTemple.Make(fall, triangles: 6000), snowy, 116, Turn: 0),
    };

    /// <summary>
    /// Five firs, 5.4 apart and centred on the origin: sizes run 13, 11, 9, 13, 11, and every
    /// second one stands 3 off the line in z.
    /// </summary>
    static MeshSketch Firs() =>
        MeshSketch.Of(Enumerable.Range(0, 5).Select(static i => new Tree(i + 1).Fir(13 - 2 * (i % 3)).Move(5.4f * (i - 2), 0, 3 * (i % 2))));

    static readonly Color red = new(0.66f, 0.24f, 0.18f), blue = new(0.24f, 0.36f, 0.56f), ochre = new(0.76f, 0.56f, 0.26f);

    static MeshSketch Tent(float x, float z, float radius, Color cloth) => Camp.Tent(radius, cloth).Move(x, 0, z);

    static MeshSketch Cherry(int seed) => new Tree(seed).Cherry(7, 7);

    /// <summary>
    /// Ask this first: the other public methods index the table directly and throw for a zone
    /// without a sight.
    /// </summary>
    public static bool Has(int zone) => sights.ContainsKey(zone);

    /// <summary>Units from the middle of a sight to its sides.</summary>
    public static float Half(int zone) => sights[zone].Wide / 2;

    /// <summary>Draws a sight with its foot at a point.</summary>
    public static void Draw(Sketch sketch, int zone, SKPoint foot, SKImage image)
    {
        var sight = sights[zone];
        var soft = new SKSamplingOptions(SKCubicResampler.Mitchell);
        // A square whose foot line is 4% above its lower edge. With a width of 62 it reaches 59.52
        // units above the foot and 2.48 below.
        var area = SKRect.Create(foot.X - sight.Wide / 2, foot.Y - sight.Wide * (1 - Below), sight.Wide, sight.Wide);
        // Painted in this order beneath the picture: a dark shadow cast aside and down, a wide
        // pale glow, then a thin dark outline. Each pass draws only the blurred silhouette, not
        // the image itself.
        var edges = new[] { (4, 1.5f, 2.4f, SKColors.Black.Faded(0.55f)), (0, 0, 1.6f, light), (0, 0, 0.5f, Palette.PaperInk) };
        foreach (var (x, y, softness, color) in edges)
            sketch.Canvas.DrawImage(image, area, soft,
                new SKPaint { ImageFilter = SKImageFilter.CreateDropShadowOnly(x, y, softness, softness, color) });
        sketch.Canvas.DrawImage(image, area, soft, new SKPaint { IsAntialias = true, ColorFilter = vivid });
    }

    /// <summary>The light around a sight, which parts it from the land.</summary>
    static readonly SKColor light = new SKColor(0xFFFFF2CC).Faded(0.8f);

    /// <summary>The filter for a painter's colours, without the mist of the game.</summary>
    static readonly SKColorFilter vivid = Vivid(colorfulness: 1.3f, brightness: 1.16f);

    static SKColorFilter Vivid(float colorfulness, float brightness)
    {
        // What each channel takes from the grey value. The weights sum to 1, so each row does too:
        // at 1.3 the red row is 1.21, -0.177, -0.033. Greys therefore keep their hue and only
        // brightness changes them.
        var (red, green, blue) = (0.30f * (1 - colorfulness), 0.59f * (1 - colorfulness), 0.11f * (1 - colorfulness));
        var all = new[]
        {
            red + colorfulness, green, blue, 0, 0,
            red, green + colorfulness, blue, 0, 0,
            red, green, blue + colorfulness, 0, 0,
        };
        // The alpha row is appended after the scaling, so brightness leaves opacity as it was.
        return SKColorFilter.CreateColorMatrix([.. all.Select(share => share * brightness), 0, 0, 0, 1, 0]);
    }

    /// <summary>The share of the picture below the sight's foot.</summary>
    const float Below = 0.04f;

    /// <param name="scale">Pixels of a unit of the map.</param>
    public static SKImage Photograph(int zone, float scale)
    {
        var sight = sights[zone];
        var mesh = Casts.Of(sight.Make);
        // Row vectors apply the left matrix first: the model turns about its upright axis, then
        // tips by 0.34 radians, about 19 degrees.
        var view = Matrix4x4.CreateRotationY(sight.Turn * MathF.PI / 180) * Matrix4x4.CreateRotationX(0.34f);
        Matrix4x4.Invert(view, out var back);
        foreach (ref var corner in mesh.Corners)
        {
            corner.Position = corner.Position with { Y = Math.Max(corner.Position.Y, 0) };                 // feet reach into the ground
            if (corner.LightCoord == default) continue;
            // Maps 0 to 1 onto -4 to 4 in the plane of the picture; (1, 0.5) moves a corner 4 to
            // the side. The inverse view turns that shift back into model space.
            var spread = (corner.LightCoord * 2 - Vector2.One) * 4;           // clumps of leaves face whoever looks, as in the game
            corner.Position += Vector3.TransformNormal(new(spread, 0), back);
        }
        // Measured after the corners have moved, and in view space, so that spread leaves fit in
        // the frame.
        var bounds = Bounds.Empty;
        foreach (ref var corner in mesh.Corners) bounds = bounds.With(Vector3.Transform(corner.Position, view));
        var high = Math.Max(bounds.Size.X, bounds.Size.Y) * 1.04f;
        // Centres the frame sideways and puts its lower edge 4% of its side under the lowest
        // point. For a side of 10, the middle is 4.6 above that point.
        var middle = new Vector3(bounds.Center.X, bounds.Min.Y + high * (0.5f - Below), 0);
        var canvas = new ModelCanvas((int)(sight.Wide * scale), view * Matrix4x4.CreateTranslation(-middle), high);
        // Keeps null for a file without a painting too, so each name is looked up once per
        // picture.
        var textures = new Dictionary<string, ModelTexture?>();
        for (var i = 0; i < mesh.TriangleCount; i++)
        {
            var surface = mesh.Surfaces[i];
            if (surface.Shader is "Additive" or "Halo") continue;
            if (surface.Texture is { } file && !textures.ContainsKey(file))
                textures[file] = sight.Paints.Find(file) is { } painted ? ModelTexture.Of(painted) : null;
            var corners = mesh.Corners.Slice(i * 3, 3);
            // Corners below ground were raised to 0 above, so a buried triangle has collapsed flat
            // and would show as a patch around the foot.
            if (corners[0].Position.Y + corners[1].Position.Y + corners[2].Position.Y == 0) continue;             // lies in the ground
            canvas.Fill(new ModelFace(Of(corners[0], surface), Of(corners[1], surface), Of(corners[2], surface),
                surface.Texture is { } name ? textures[name] : null,
                new(surface.Color.R, surface.Color.G, surface.Color.B, 1), surface.IsTwoSided, surface.HasHoles));
        }
        using var picture = canvas.ToBitmap();
        return SKImage.FromBitmap(picture);

        // The opacity of leaves tells how they sway, so it is left out here.
        static ModelVertex Of(in Corner corner, Surface surface) =>
            new(corner.Position, corner.Normal, corner.TexCoord,
                new(corner.Color.R, corner.Color.G, corner.Color.B, surface.HasHoles ? 1 : corner.Color.A));
    }
}
