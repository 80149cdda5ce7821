using SkiaSharp;

namespace Vantor.ContentArt;

/// <summary>Heads to choose from: hair styles and faces of men and women of each tribe.</summary>
static partial class Drawings
{
    /// <param name="Back">Falls behind the head.</param>
    /// <param name="Front">Frames the forehead.</param>
    /// <param name="Gold">Bands and pins that hold it.</param>
    readonly record struct HairStyle(string Back, string Front, string Gold);

    const string Parted = "M26 50Q23 15 50 14Q77 15 74 50Q71 34 50 23Q29 34 26 50Z";
    const string Combed = "M26 46Q23 15 50 13Q77 15 74 46Q71 33 62 29Q50 25 38 29Q29 33 26 46Z";
    const string Fringe = "M26 52Q22 14 50 13Q78 14 74 52L71 37Q62 41 55 36Q50 41 44 36Q37 41 29 37Z";
    const string Swept = "M26 52Q20 12 54 12Q82 16 74 52Q73 32 60 23Q46 40 26 52Z";

    static readonly HairStyle[] MensHair =
    [
        new("M40 14Q38 0 50 0Q62 0 60 14Z", Combed, "M39 11H61V15H39Z"),
        new("M23 42Q21 9 50 9Q79 9 77 42L84 92H66L68 56H32L34 92H16Z", Combed, "M26 33Q50 27 74 33L74 38Q50 32 26 38Z"),
        new("", "M26 48L20 36L27 35L22 22L33 24L35 11L46 17L55 6L60 16L71 10L71 23L80 22L74 34L80 37L74 48" +
            "Q70 35 60 35L54 26L48 35L42 28L36 37Q28 39 26 48Z", ""),
        new("M23 42Q21 9 52 9Q79 9 77 42L80 76Q72 82 68 74V50H32V74Q28 82 20 76Z", Swept, ""),
        new("M58 8Q96 2 92 46Q92 74 80 92Q84 48 62 22Z", Combed, "M60 6L70 4L72 18L62 20Z"),
        new("M22 42Q20 9 50 9Q80 9 78 42L86 96H64L66 60H34L36 96H14Z", Parted, "M46 18L50 12L54 18L50 26Z"),
        new("M50 -2L60 8L74 2L76 16L92 16L86 30L98 40L86 50L94 66L80 66L76 82H24L20 66L6 66L14 50L2 40L14 30L8 16" +
            "L24 16L26 2L40 8Z", Swept, ""),
    ];

    static readonly HairStyle[] WomensHair =
    [
        new("M14 14A11 11 0 1 1 36 14A11 11 0 1 1 14 14ZM64 14A11 11 0 1 1 86 14A11 11 0 1 1 64 14Z", Parted,
            "M18 22L34 20L34 24L19 26ZM82 22L66 20L66 24L81 26Z"),
        new("M46 6Q90 -8 94 40Q96 74 82 94Q82 50 56 20Z", Fringe, "M52 2L62 -1L66 12L56 15Z"),
        new("M21 42Q19 7 50 7Q81 7 79 42L88 99H62L66 56H34L38 99H12Z", Fringe, ""),
        new("M66 22A14 14 0 1 1 94 22A14 14 0 1 1 66 22ZM24 40L20 70L32 66Z", Swept,
            "M72 12L78 18L86 14L82 22L88 28L80 28L78 36L74 29L66 30L71 23Z"),
        new("M20 50Q30 54 26 62Q32 68 26 76Q30 84 22 96Q12 84 16 76Q10 68 16 62Q12 54 20 50Z" +
            "M80 50Q70 54 74 62Q68 68 74 76Q70 84 78 96Q88 84 84 76Q90 68 84 62Q88 54 80 50Z", Parted,
            "M15 88H29V91H15ZM71 88H85V91H71Z"),
        new("M19 44Q17 7 50 7Q83 7 81 44L82 68Q72 76 66 70V42H34V70Q28 76 18 68Z", Fringe, ""),
        new("M30 18Q14 -10 44 0L46 16ZM70 18Q86 -10 56 0L54 16ZM22 42Q20 9 50 9Q80 9 78 42L84 92H66L68 56H32L34 92H16Z",
            Parted, "M36 12L64 12L60 18H40ZM48 4H52V14H48Z"),
    ];

    static readonly uint[] HairColors = [0xFF231C1C, 0xFF3A2A22, 0xFF54301E, 0xFF2A2E3C, 0xFF6E3A2A, 0xFFB9B3AC,
        0xFF402030];

    /// <summary>The detail names tribe and gender, such as "2 woman"; the number is the hair style.</summary>
    public static void Hair(Sketch sketch, SpriteRow row) => Portrait(sketch, row, row.Number, face: 1);

    public static void Face(Sketch sketch, SpriteRow row) => Portrait(sketch, row, hair: 0, row.Number);

    static void Portrait(Sketch sketch, SpriteRow row, int hair, int face)
    {
        var tribe = Math.Clamp(row.Detail[0] - '1', 0, 3);
        var isWoman = row.Detail.EndsWith("woman");
        var color = TribeColors[tribe].Tuned(0, 0.75f, 0.8f);
        sketch.Canvas.Scale(sketch.Width / 100, sketch.Height / 100);
        var field = new Sketch(sketch.Canvas, 100, 100);

        var frame = Shapes.Box(field.Area.Inset(3), 9);
        field.Body(frame, Material.Brass, 2.5f, 1, 0.8f);
        var ground = Shapes.Box(field.Area.Inset(6.5f), 6);
        field.FillAround(ground, new(50, 40), 66, color.Lighter(0.22f), color.Darker(0.35f), color.Darker(0.75f));
        field.Inside(ground, () =>
        {
            var size = hair > 0 ? 0.8f : 1.08f;
            field.Canvas.Translate(50, hair > 0 ? 56 : 50);
            field.Canvas.Scale(size, size);
            field.Canvas.Translate(-50, -48);
            var style = (isWoman ? WomensHair : MensHair)[Math.Clamp(hair - 1, 0, 6)];
            var locks = new Material(new(HairColors[(hair + tribe * 2) % HairColors.Length]), 0.4f, 10, 0.08f);

            if (style.Back != "")
                field.Body(Shapes.Path(style.Back), locks with { Color = locks.Color.Darker(0.25f) }, 5);
            Bust(field, color, isWoman);
            Features(field, face, isWoman);
            field.Body(Shapes.Path(style.Front), locks, 6);
            if (style.Gold != "") field.Body(Shapes.Path(style.Gold), Material.Gold, 2);
        });
        field.Hollow(ground, 2, 0.5f, 1, Palette.Ink.Faded(0.8f));
    }

    static void Bust(Sketch field, SKColor color, bool isWoman)
    {
        var skin = new Material(new(isWoman ? 0xFFF2D3B8 : 0xFFE0B48E), 0.08f, 6, 0);
        field.Body("M40 62H60V88H40Z", skin with { Color = skin.Color.Darker(0.2f) }, 4);
        field.Body("M4 112Q8 86 38 80L50 96L62 80Q92 86 96 112Z", Material.Cloth(color.Tuned(0, 0.9f, 1.1f)), 6);
        field.Body("M37 78L50 98L63 78L67 81L52 108H48L33 81Z", Material.Cloth(Palette.Paper), 2);
        foreach (var x in new[] { 25.5f, 74.5f }) field.Body(Shapes.Oval(new(x - 4, 42, x + 4, 56)), skin, 3);
        field.Body(Shapes.Path(isWoman
            ? "M50 17Q74 17 73 46Q72 64 50 78Q28 64 27 46Q26 17 50 17Z"
            : "M50 17Q74 17 74 46Q74 60 66 68Q58 77 50 78Q42 77 34 68Q26 60 26 46Q26 17 50 17Z"), skin, 9);
    }

    /// <summary>A calm, a stern and a merry face.</summary>
    static void Features(Sketch field, int face, bool isWoman)
    {
        var ink = new SKColor(0xFF2A1A16);
        foreach (var side in new[] { -1, 1 })
        {
            var (brow, lid) = face switch
            {
                2 => ("M5 37Q12 31 20 33L20 35.5Q12 35 6 40Z", "M6 47Q12 43 20 44Q15 50 7 49Z"),
                3 => ("M5 36Q12 30 20 37L19 39Q12 34 6 38.5Z", "M6 48Q12 41 19 46Q13 51 6 48Z"),
                _ => ("M5 36.5Q13 32 20 36L20 38Q13 35.5 5.5 39Z", "M6 48Q12 42 19.5 46Q14 51 6 48Z"),
            };
            field.Fill(
                Shapes.Path(brow).Scaled(side, isWoman ? 0.96f : 1, 0, 38).Moved(50, 0),
                ink.Faded(isWoman ? 0.75f : 0.95f));

            var eye = Shapes.Path(lid);
            if (isWoman) eye = eye.Scaled(1.04f, 1.3f, 12, 47);
            eye = eye.Scaled(side, 1).Moved(50, 0);
            field.Fill(eye, new(0xFFFBF6EE));
            field.Inside(eye, () =>
            {
                field.Fill(Shapes.Circle(50 + side * 12.6f, 46.8f, isWoman ? 4.2f : 3.3f), new SKColor(0xFF4A2C1C));
                field.Fill(Shapes.Circle(50 + side * 12.6f, 46.8f, 1.7f), ink);
                field.Fill(Shapes.Circle(50 + side * 12.6f - 1.3f, 45.4f, 1.1f), SKColors.White);
            });
            field.Line(
                Shapes.Path(isWoman ? "M5 47.5Q12 38.5 21 44.5" : "M6 47.5Q12 41.5 20 45").Scaled(side, 1).Moved(50, 0),
                isWoman ? 1.7f : 1.4f, ink);
            if (isWoman)
                field.FillAround(
                    Shapes.Circle(50 + side * 16, 57, 6), new(50 + side * 16, 57), 6,
                    new SKColor(0xFFE88A78).Faded(0.45f), new SKColor(0xFFE88A78).Faded(0));
        }
        field.Line("M51 50Q53 56 51.5 58.5Q50 59.5 48.5 58.5", 1.2f, new SKColor(0xFF9A6248).Faded(0.9f));
        var lips = Shapes.Path(face switch
        {
            2 => "M42 67Q50 64.5 58 67Q50 69.5 42 67Z",
            3 => "M41 65Q50 67 59 65Q50 73.5 41 65Z",
            _ => "M43 66Q50 64.5 57 66Q50 70.5 43 66Z",
        });
        field.Fill(lips, isWoman ? new(0xFFC8484A) : new(0xFFA8604A));
        field.Line("M43 66.4Q50 67.6 57 66.4", 0.8f, ink.Faded(0.5f));
        if (!isWoman && face == 2) field.Line("M66 50L70 62", 1.2f, new SKColor(0xFF9A4A3A).Faded(0.8f));
    }
}
