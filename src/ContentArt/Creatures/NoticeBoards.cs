using SkiaSharp;
using Vantor.ContentArt.Modelling;
using Vantor.ContentArt.Places;
using Vantor.Engine;

namespace Vantor.ContentArt.Creatures;

/// <summary>
/// The boards on which those sign who leave their people, under the model numbers 6 to 8 of townspeople. They have no name over them, so all that
/// one must know stands on them.
/// </summary>
public sealed class NoticeBoards : Recipe
{
    const float Wide = 2.6f, High = 1.8f, Foot = 0.85f, Thick = 0.12f;         // the board itself, in metres
    const int PixelsPerMetre = 260;

    readonly record struct Board(string Bundle, string Title, TownColors Town, SKColor Cloth);

    static readonly Board[] boards =
    [
        new("n006", "Azure Notice Board", TownColors.Valley, 0xFF2F5FA8),
        new("n007", "Dusk Notice Board", TownColors.Moor, 0xFF5B3A96),
        new("n008", "Ember Notice Board", TownColors.Canyon, 0xFF9A2A22),
    ];

    public override IEnumerable<string> Sources =>
    [
        "src/ContentArt/Modelling", "src/ContentArt/Creatures/NoticeBoards.cs", "src/ContentArt/Places/Town", "src/ContentArt/Places/Nearest.cs",
        "src/ContentArt/Sprites/Painting",
    ];

    public override void Make(ContentOutput output) => Parallel.ForEach(boards, board => Make(output, board));

    static void Make(ContentOutput output, Board board)
    {
        const string notices = "Notices.png";
        output.Add(board.Bundle, "Town.tile.png", new TownPainter(board.Town).Paint());
        output.Add(board.Bundle, notices, Paint(board));
        var (root, body) = Build();
        root.Attributes["With"] = "ClipPlayer";
        body.Mesh = Frame().Occlude(0.5f, 0.4f).Add(Sheet().Cover(new Surface("Notices") { Texture = notices }));
        output.Add(board.Bundle, $"N_{board.Bundle[1..]}_000_OBJECT.prefab.glb", GltfFile.Write(root));
        for (var motion = 1; motion <= 2; motion++)                            // boards do not move, but the game asks for their motions
        {
            var (bare, still) = Build();
            var clip = new Clip($"A_{motion:D3}") { Wrap = "hold" };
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
        var frame = MeshSketch.Box(Wide, High, Thick).Move(0, Foot + High / 2, 0).Of(Stuff.Wood)
            .Add(new Roof(Wide + 1.1f, 1.2f, 0.5f, Wide + 0.3f, Lift: 0.16f).Make().Move(0, Foot + High + 0.22f, 0));
        foreach (var side in new[] { -1, 1 })
            frame.Add(MeshSketch.Box(0.2f, Foot + High + 0.5f, 0.2f).Move(side * (Wide / 2 + 0.1f), (Foot + High + 0.5f) / 2 - 0.1f,
                0).Of(Stuff.Lacquer))
                .Add(MeshSketch.Box(0.44f, 0.26f, 0.5f).Move(side * (Wide / 2 + 0.1f), 0.1f, 0).Of(Stuff.Masonry));
        foreach (var height in new[] { Foot - 0.05f, Foot + High + 0.05f })
            frame.Add(MeshSketch.Box(Wide + 0.1f, 0.12f, 0.18f).Move(0, height, 0).Of(Stuff.Lacquer));
        return frame;
    }

    /// <summary>The sheet with the writing, a finger's breadth before the planks.</summary>
    static MeshSketch Sheet()
    {
        var (x, z) = (Wide / 2, Thick / 2 + 0.012f);
        return new MeshSketch().Quad(
            new Corner(new(-x, Foot, z)) { TexCoord = new(0, 1) }, new Corner(new(x, Foot, z)) { TexCoord = new(1, 1) },
            new Corner(new(x, Foot + High, z)) { TexCoord = new(1, 0) }, new Corner(new(-x, Foot + High, z)) { TexCoord = new(0, 0) }).Flat();
    }

    static byte[] Paint(Board board)
    {
        const int wide = (int)(Wide * PixelsPerMetre), high = (int)(High * PixelsPerMetre), title = 84;
        const uint paper = 0xFFEFE3C8, ink = 0xFF2A211C, seal = 0xFFB23A2A, gold = 0xFFF0C860;
        using var picture = new SKBitmap(new SKImageInfo(wide, high, SKColorType.Rgba8888, SKAlphaType.Premul));
        using (var canvas = new SKCanvas(picture))
        {
            canvas.Clear(board.Town.Timber);
            Fill(new(0, 0, wide, title), board.Cloth);
            Fill(new(0, title, wide, title + 5), gold);
            Write(board.Title, new(40, 14, wide - 40, title - 16), gold);

            // The great sheet says what the board is for; whoever signed it before stands below.
            var sheet = new SKRect(180, title + 26, wide - 180, high - 20);
            Paper(sheet, lean: -0.6f);
            Write("Who leaves his people", new(sheet.Left + 24, sheet.Top + 22, sheet.Right - 24, sheet.Top + 62), ink);
            Write("signs here", new(sheet.Left + 70, sheet.Top + 76, sheet.Right - 70, sheet.Top + 122), ink);
            for (var line = 0; line < 5; line++) Scrawl(new(sheet.Left + 34, sheet.Top + 156 + 32 * line), 92 + 26 * (line * 5 % 3), line);
            Fill(new(sheet.Right - 78, sheet.Bottom - 78, sheet.Right - 30, sheet.Bottom - 30), seal);

            (float Left, float Top, float Width, float Height, float Lean)[] others =
            [
                (18, title + 30, 140, 168, 1.6f), (26, title + 216, 126, 138, -2),
                (wide - 158, title + 24, 138, 140, -1.4f), (wide - 150, title + 186, 124, 172, 2.2f),
            ];
            foreach (var (number, note) in others.Index())
            {
                Paper(new(note.Left, note.Top, note.Left + note.Width, note.Top + note.Height), note.Lean);
                for (var line = 0; line < (int)(note.Height - 36) / 22; line++)
                    Scrawl(new(note.Left + 16, note.Top + 28 + 22 * line), note.Width - 34 - 13 * (line * 3 % 4), number * 7 + line);
            }

            void Fill(SKRect area, SKColor color)
            {
                using var paint = new SKPaint { Color = color, IsAntialias = true };
                canvas.DrawRect(area, paint);
            }

            void Write(string text, SKRect area, SKColor color)
            {
                using var paint = new SKPaint { Color = color, IsAntialias = true };
                using var letters = Lettering.Fit(text, area);
                canvas.DrawPath(letters, paint);
            }

            void Paper(SKRect area, float lean)
            {
                canvas.Save();
                canvas.RotateDegrees(lean, area.MidX, area.MidY);
                Fill(new(area.Left + 5, area.Top + 6, area.Right + 5, area.Bottom + 6), new(0, 0, 0, 90));
                Fill(area, paper);
                canvas.Restore();
            }

            // A line that a brush wrote in haste: nobody reads it from where one stands.
            void Scrawl(SKPoint from, float length, int seed)
            {
                using var brush = new SKPaint { Color = ink, IsAntialias = true, IsStroke = true, StrokeWidth = 3.4f, StrokeCap = SKStrokeCap.Round };
                using var line = Shapes.Build(path =>
                {
                    path.MoveTo(from);
                    for (var x = 0f; x < length; x += 9) path.LineTo(from.X + x, from.Y + 6 * MeshSketch.Stray(seed * 31 + (int)x));
                });
                canvas.DrawPath(line, brush);
            }
        }
        return picture.ToPng();
    }
}
