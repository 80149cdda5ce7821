/*
 * Makes three wooden notice boards, one bundle for each row of the table, and needs no drawn art:
 * the picture is painted and the mesh built here. Make runs the boards side by side. For each it
 * stores the town's tile picture, a painted notice sheet, the model, and two clips in which
 * nothing moves. The model is Frame, which is timber and roof, with Sheet in front of it to carry
 * the painted picture. Paint works in pixels and in layers from back to front, so the order of its
 * calls decides what covers what.
 */
using SkiaSharp;
using Vantor.ContentArt.Modelling;
using Vantor.ContentArt.Places;
using Vantor.Engine;

namespace Vantor.ContentArt.Creatures;

/// <summary>
/// The boards on which those sign who leave their people, under the model numbers 6 to 8 of townspeople. They have no name over them, and players
/// read many languages: so they show whose boards they are, and that people write on them.
/// </summary>
public sealed class NoticeBoards : Recipe
{
    /// <summary>
    /// Foot is the height at which the board begins, so the planks reach from 0.85 to 2.65 metres
    /// above the ground. Frame and Sheet both build on these numbers and stay together when they
    /// change.
    /// </summary>
    const float Wide = 2.6f, High = 1.8f, Foot = 0.85f, Thick = 0.12f;         // the board itself, in metres
    /// <summary>
    /// With the size of the board this gives a picture of 676 by 468 pixels. Most places in Paint
    /// are plain pixels, so another scale would move the edges of the picture but leave cloth,
    /// columns and notes as large as they are.
    /// </summary>
    const int PixelsPerMetre = 260;

    /// <summary>
    /// Bundle is a letter and three digits: Make cuts off the letter, so "n006" yields the model
    /// N_006_000_OBJECT. Sign has to be a name that Symbols.Find knows.
    /// </summary>
    readonly record struct Board(string Bundle, string Sign, TownColors Town, SKColor Cloth);

    static readonly Board[] boards =
    [
        new("n006", "Lotus", TownColors.Valley, 0xFF2F5FA8),
        new("n007", "Moon", TownColors.Moor, 0xFF5B3A96),
        new("n008", "Flame", TownColors.Canyon, 0xFF9A2A22),
    ];

    public override IEnumerable<string> Sources =>
    [
        "src/ContentArt/Modelling", "src/ContentArt/Creatures/NoticeBoards.cs", "src/ContentArt/Places/Town", "src/ContentArt/Places/Nearest.cs",
        "src/ContentArt/Sprites/Painting", "src/ContentArt/Sprites/Atlases/Symbols.cs",
    ];

    /// <summary>
    /// The boards are made at the same time and share the output, so whatever else Make uses must
    /// only be read, as the table and the strokes are.
    /// </summary>
    public override void Make(ContentOutput output) => Parallel.ForEach(boards, board => Make(output, board));

    static void Make(ContentOutput output, Board board)
    {
        // The texture's name is used twice, for the stored picture and for the sheet's surface,
        // and the two must agree.
        const string notices = "Notices.png";
        output.Add(board.Bundle, "Town.tile.png", new TownPainter(board.Town).Paint());
        output.Add(board.Bundle, notices, Paint(board));
        var (root, body) = Build();
        root.Attributes["With"] = "ClipPlayer";
        // Occlude works on the frame alone because the sheet is added after it. Put the other way
        // round, the writing would go through that step too.
        body.Mesh = Frame().Occlude(0.5f, 0.4f).Add(Sheet().Cover(new Surface("Notices") { Texture = notices }));
        output.Add(board.Bundle, $"N_{board.Bundle[1..]}_000_OBJECT.prefab.glb", GltfFile.Write(root));
        for (var motion = 1; motion <= 2; motion++)                            // boards do not move, but the game asks for their motions
        {
            // Each clip gets nodes of its own, without a mesh. The track is keyed by the node
            // itself, so it must be the one in the tree that is written with the clip.
            var (bare, still) = Build();
            var clip = new Clip($"A_{motion:D3}") { Wrap = "hold" };
            // Two equal keys, at 0 and at 1, give the clip a length while the body stays where it
            // is.
            clip.Tracks[still] = new() { Positions = { [0] = Vector3.Zero, [1] = Vector3.Zero } };
            output.Add(board.Bundle, $"A_{motion:D3}.anim.glb", GltfFile.Write(bare, clip));
        }

        (ModelNode, ModelNode) Build()
        {
            var node = new ModelNode("Body");
            return (new ModelNode(board.Bundle).Add(node), node);
        }
    }

    static MeshSketch Frame()
    {
        // A box lies around its own middle, hence the lift by Foot and half of High.
        var frame = MeshSketch.Box(Wide, High, Thick).Move(0, Foot + High / 2, 0).Of(Stuff.Wood)
            .Add(new Roof(Wide + 1.1f, 1.2f, 0.5f, Wide + 0.3f, Lift: 0.16f).Make().Move(0, Foot + High + 0.22f, 0));
        // The posts are 3.15 metres long and set 0.1 deeper than half their length, so they run
        // from 0.1 below the ground to 3.05. Their inner sides meet the ends of the board at 1.3
        // from the middle.
        foreach (var side in new[] { -1, 1 })
            frame.Add(MeshSketch.Box(0.2f, Foot + High + 0.5f, 0.2f).Move(side * (Wide / 2 + 0.1f), (Foot + High + 0.5f) / 2 - 0.1f,
                0).Of(Stuff.Lacquer))
                .Add(MeshSketch.Box(0.44f, 0.26f, 0.5f).Move(side * (Wide / 2 + 0.1f), 0.1f, 0).Of(Stuff.Masonry));
        // The rails overlap the upper and lower edge of the planks by a centimetre. They are 0.18
        // deep against the board's 0.12, so they also stand out before the sheet and frame it.
        foreach (var height in new[] { Foot - 0.05f, Foot + High + 0.05f })
            frame.Add(MeshSketch.Box(Wide + 0.1f, 0.12f, 0.18f).Move(0, height, 0).Of(Stuff.Lacquer));
        return frame;
    }

    /// <summary>The sheet with the writing, a finger's breadth before the planks.</summary>
    static MeshSketch Sheet()
    {
        // The sheet lies 12 millimetres before the planks, since two faces in one plane would
        // flicker.
        var (x, z) = (Wide / 2, Thick / 2 + 0.012f);
        // The picture's first row is its top, so the lower corners take 1 as their second
        // coordinate and the upper ones 0.
        return new MeshSketch().Quad(
            new Corner(new(-x, Foot, z)) { TexCoord = new(0, 1) }, new Corner(new(x, Foot, z)) { TexCoord = new(1, 1) },
            new Corner(new(x, Foot + High, z)) { TexCoord = new(1, 0) }, new Corner(new(-x, Foot + High, z)) { TexCoord = new(0, 0) }).Flat();
    }

    /// <summary>The strokes of a written sign, in a field from -1 to 1.</summary>
    static readonly SKPoint[][] strokes =
    [
        [new(-0.9f, -0.5f), new(0, -0.6f), new(0.9f, -0.7f)], [new(0.1f, -1), new(0, 0), new(-0.8f, 0.9f)],
        [new(0, -0.1f), new(0.4f, 0.5f), new(0.9f, 0.8f)], [new(-0.6f, 0.2f), new(0, 0.1f), new(0.6f, 0.1f)],
    ];

    static byte[] Paint(Board board)
    {
        const int wide = (int)(Wide * PixelsPerMetre), high = (int)(High * PixelsPerMetre), band = 44;
        const uint paper = 0xFFEFE3C8, ink = 0xFF2A211C, seal = 0xFFB23A2A, gold = 0xFFF0C860;
        using var picture = new SKBitmap(new SKImageInfo(wide, high, SKColorType.Rgba8888, SKAlphaType.Premul));
        // The canvas is closed at the end of this block, before the picture is turned into a PNG
        // below.
        using (var canvas = new SKCanvas(picture))
        {
            canvas.Clear(board.Town.Timber);
            Fill(Shapes.Box(new(0, 0, wide, band)), board.Cloth);
            Fill(Shapes.Box(new(0, band, wide, band + 5)), gold);

            // The great sheet is written from top to bottom, beside and below the cloth with the people's sign. Whoever signed it left his seal.
            var sheet = new SKRect(166, band + 22, wide - 166, high - 16);
            Paper(sheet, lean: -0.6f);
            // The inner six columns begin at 256, below the cloth, whose gold tip ends at 237; the
            // outer two pass beside it and begin near the top. Columns 1, 4 and 7 stop 62 pixels
            // above the lower edge instead of 30 to leave room for a seal. So column 0 holds nine
            // signs, column 2 four and column 1 three.
            for (var column = 0; column < 8; column++)
            {
                var x = sheet.Left + 32 + 40 * column;
                var (from, to) = (column is 0 or 7 ? sheet.Top + 20 : 256, sheet.Bottom - (column % 3 == 1 ? 62 : 30));
                for (var y = from; y + 26 < to; y += 36) Write(x, y, size: 13, seed: (int)(x * 7 + y));
                if (column % 3 == 1) Fill(Shapes.Box(new(x - 14, sheet.Bottom - 50, x + 14, sheet.Bottom - 22), 3), seal);
            }
            var (middle, hem) = (wide / 2, 196);
            // The gold shape goes first and the cloth over it, six pixels narrower on each side,
            // so that only a hem of gold shows.
            Fill(Shapes.Path($"M{middle - 93} 0H{middle + 93}V{hem + 5}L{middle} {hem + 41}L{middle - 93} {hem + 5}Z"), gold);
            Fill(Shapes.Path($"M{middle - 87} 0H{middle + 87}V{hem}L{middle} {hem + 34}L{middle - 87} {hem}Z"), board.Cloth);
            Fill(Symbols.Find(board.Sign, SKRect.Create(middle - 72, 36, 144, 144)), gold);

            (float Left, float Top, float Width, float Height, float Lean)[] others =
            [
                (14, band + 26, 134, 182, 1.6f), (20, band + 232, 122, 146, -2),
                (wide - 150, band + 22, 132, 148, -1.4f), (wide - 144, band + 194, 120, 186, 2.2f),
            ];
            foreach (var (number, note) in others.Index())
            {
                Paper(new(note.Left, note.Top, note.Left + note.Width, note.Top + note.Height), note.Lean);
                // The cast comes before the division, so whole rows are counted: a note 182 high
                // has 148 / 24 = 6, less 0 to 2 by column, which leaves the lines uneven at the
                // bottom.
                for (var column = 0; column < 4; column++)
                    for (var row = 0; row < (int)(note.Height - 34) / 24 - (number + column) % 3; row++)
                        Write(note.Left + note.Width / 2 - 39 + 26 * column, note.Top + 20 + 24 * row, size: 8, number * 97 + column * 11 + row);
            }

            void Fill(SKPath shape, SKColor color)
            {
                using var paint = new SKPaint { Color = color, IsAntialias = true };
                canvas.DrawPath(shape, paint);
            }

            void Paper(SKRect area, float lean)
            {
                // Save and Restore keep the lean to this one paper; what Write draws later stands
                // upright on it. The area is a copy, moved for the shadow and moved back for the
                // paper itself.
                canvas.Save();
                canvas.RotateDegrees(lean, area.MidX, area.MidY);
                area.Offset(5, 6);
                Fill(Shapes.Box(area), new(0, 0, 0, 90));
                area.Offset(-5, -6);
                Fill(Shapes.Box(area), paper);
                canvas.Restore();
            }

            // What a brush wrote in haste: it looks like a word in every language, and is none.
            void Write(float x, float y, float size, int seed)
            {
                // There are four strokes, numbered 0 to 3, so a result of 4 leaves none out.
                var leftOut = (int)(5 * MathF.Abs(MeshSketch.Stray(seed)));                   // mostly one of the strokes
                foreach (var (number, stroke) in strokes.Index())
                {
                    if (number == leftOut) continue;
                    // Each point strays by its own seed, and seeds come from the place of the sign
                    // or its number. Nothing of the board goes into them, so the three boards bear
                    // the same writing.
                    SKPoint[] way = [.. stroke.Select((point, i) => new SKPoint(
                        x + size * (point.X + 0.45f * MeshSketch.Stray(seed + number * 7 + i)),
                        y + size * (point.Y + 0.45f * MeshSketch.Stray(seed * 3 + number * 5 + i))))];
                    Fill(Shapes.Brush(way, size * 0.3f, size * 0.24f, size * 0.06f), ink);
                }
            }
        }
        return picture.ToPng();
    }
}
