using SkiaSharp;

namespace Vantor.ContentArt;

/// <summary>Pets, soul animals and what these wear.</summary>
static partial class Drawings
{
    enum Ears { None, Pointed, Round, Long, Sideways, Hanging }

    enum Snout { Short, Long, Beak, Disc }

    enum Growth { None, Mane, Forelock, Antlers, Horns, Unicorn, Tufts, Flame }

    enum Marks { None, Stripes, Patches, Blaze }

    readonly record struct Species(Ears Ears, Snout Snout, Growth Growth, Marks Marks, uint Fur, uint Pale);

    /// <summary>The pets, in the order of their items, which begin with 1002.</summary>
    static readonly Species[] Pets =
    [
        new(Ears.Round, Snout.Short, Growth.None, Marks.None, 0xFF8E7458, 0xFFF1E6D4),           // field mouse
        new(Ears.Round, Snout.Disc, Growth.None, Marks.Stripes, 0xFFA87146, 0xFFE8CFA6),         // piglet
        new(Ears.Round, Snout.Short, Growth.None, Marks.Stripes, 0xFFE09A3C, 0xFFFFF2DC),        // tiger cub
        new(Ears.Long, Snout.Short, Growth.None, Marks.None, 0xFFC7AE8B, 0xFFFBF5EA),            // hare
        new(Ears.Round, Snout.Long, Growth.None, Marks.None, 0xFF54423A, 0xFFA88460),            // bear cub
        new(Ears.Pointed, Snout.Short, Growth.Tufts, Marks.Blaze, 0xFFC45A2A, 0xFFFBEEDC),       // red squirrel
        new(Ears.Round, Snout.Long, Growth.Mane, Marks.None, 0xFF8A715C, 0xFFE9D9C0),            // hedgehog
        new(Ears.Round, Snout.Short, Growth.None, Marks.Blaze, 0xFF7C5234, 0xFFF0C878),          // marten
        new(Ears.Pointed, Snout.Short, Growth.None, Marks.None, 0xFF34333C, 0xFF6C6B78),         // black cat
        new(Ears.Pointed, Snout.Short, Growth.None, Marks.None, 0xFFF0ECE6, 0xFFFFFFFF),         // white cat
        new(Ears.Pointed, Snout.Short, Growth.None, Marks.Blaze, 0xFFD2733A, 0xFFF6E9D6),        // spirit fox
        new(Ears.None, Snout.Short, Growth.None, Marks.Patches, 0xFFD8692A, 0xFFFFD9A0),         // fire salamander
        new(Ears.Round, Snout.Short, Growth.None, Marks.Blaze, 0xFF7B5E48, 0xFFD8C4A8),          // river otter
        new(Ears.Round, Snout.Short, Growth.None, Marks.None, 0xFFF6F4EE, 0xFFFFFFFF),           // snow weasel
        new(Ears.Sideways, Snout.Long, Growth.Unicorn, Marks.Blaze, 0xFFE0703A, 0xFFFFE2A0),     // sunhorn
        new(Ears.Sideways, Snout.Long, Growth.Antlers, Marks.Patches, 0xFF6F93BF, 0xFFE8F6FF),   // moon stag
    ];

    /// <summary>The soul animals, in the order of their numbers.</summary>
    static readonly Species[] SoulAnimals =
    [
        new(Ears.Round, Snout.Short, Growth.None, Marks.Stripes, 0xFFD98A30, 0xFFFFF0D8),         // tiger
        new(Ears.Pointed, Snout.Long, Growth.None, Marks.Blaze, 0xFF6A7A8A, 0xFFDCE4EA),          // wolf
        new(Ears.Sideways, Snout.Long, Growth.Antlers, Marks.Blaze, 0xFFA06E42, 0xFFEEDCC0),      // stag
        new(Ears.Pointed, Snout.Long, Growth.Forelock, Marks.Blaze, 0xFF7A4428, 0xFFE8D6C0),      // horse
        new(Ears.Round, Snout.Short, Growth.None, Marks.None, 0xFF4C3A32, 0xFFA88460),            // bear
        new(Ears.Round, Snout.Short, Growth.Mane, Marks.None, 0xFFD8AE62, 0xFFF4E0B4),            // lion
        new(Ears.Pointed, Snout.Short, Growth.Flame, Marks.Blaze, 0xFFEDE6DC, 0xFFE08A6A),        // white fox
        new(Ears.Pointed, Snout.Disc, Growth.Tufts, Marks.None, 0xFF5C4638, 0xFFB08C74),          // boar
        new(Ears.Sideways, Snout.Long, Growth.Unicorn, Marks.Patches, 0xFF3E8E84, 0xFFE4D8A0),      // unicorn
        new(Ears.Sideways, Snout.Long, Growth.Flame, Marks.Stripes, 0xFF3C5CA8, 0xFFD8DCA8),      // dragon
    ];

    /// <summary>Three pets take on a final form, which has their number; a hundred higher, they are still what they were.</summary>
    public static void Pet(Sketch sketch, SpriteRow row)
    {
        var field = Item(sketch);
        var species = Pets[(row.Number - 1002) % 100];
        var isFinal = row.Number is 1006 or 1012 or 1016;
        if (isFinal)
            field.FillAround(
                Shapes.Circle(50, 50, 50), new(50, 50), 50, new SKColor(0xFFFFE9A8), new SKColor(0xFFE0A03C).Faded(0.5f), new SKColor(0xFFE0A03C).Faded(0));
        Head(field, species, isFierce: isFinal, row.Chance());
        if (isFinal) Facets(field, Shapes.Circle(50, 27, 6), Palette.Vermilion);
    }

    /// <summary>Numbers above ten are the grown animals, which carry a rider.</summary>
    public static void SoulAnimal(Sketch sketch, SpriteRow row)
    {
        var field = Item(sketch);
        var number = (row.Number - 1) % 20;
        var species = SoulAnimals[number % SoulAnimals.Length];
        var isGrown = number >= SoulAnimals.Length;
        if (isGrown)
            field.FillAround(
                Shapes.Circle(50, 50, 50), new(50, 50), 50, new SKColor(species.Pale).Lighter(0.3f).Faded(0.95f),
                new SKColor(species.Fur).Lighter(0.2f).Faded(0.4f), new SKColor(species.Fur).Faded(0));
        Head(field, species, isFierce: true, row.Chance());
        if (!isGrown) return;

        field.Body("M38 20Q50 14 62 20L56 34L50 46L44 34Z", Material.Gold, 3);
        Facets(field, Shapes.Circle(50, 27, 4.5f), Palette.Vermilion);
    }

    static void Head(Sketch field, Species species, bool isFierce, Random chance)
    {
        var (fur, pale) = (new Material(new(species.Fur), 0.1f, 6, 0.05f),
            new Material(new(species.Pale), 0.1f, 6, 0.04f));
        var isLong = species.Snout == Snout.Long;
        var head = Shapes.Path(isLong
            ? "M50 16Q76 16 78 42Q76 62 66 82Q60 95 50 95Q40 95 34 82Q24 62 22 42Q24 16 50 16Z"
            : "M50 18Q82 18 86 52Q86 78 66 88Q50 95 34 88Q14 78 14 52Q18 18 50 18Z");

        Behind(field, species, fur, pale, chance);
        foreach (var side in new[] { -1, 1 })
        {
            field.Canvas.Save();
            field.Canvas.Scale(side, 1, 50, 0);
            (string Outer, string Inner)? ear = species.Ears switch
            {
                Ears.Pointed => ("M56 28L80 3L87 46Z", "M66 28L78 13L81 38Z"),
                Ears.Round =>
                    ("M68 8Q90 6 90 28Q88 40 76 42L60 24Q58 10 68 8Z",
                    "M72 15Q84 14 84 27Q80 34 75 34L66 24Q66 16 72 15Z"),
                Ears.Long => ("M54 30Q56 -6 72 0Q84 10 72 40Z", "M60 28Q62 6 70 7Q76 14 69 34Z"),
                Ears.Sideways => ("M70 32L99 20Q98 42 76 48Z", "M76 34L92 27Q90 38 78 42Z"),
                Ears.Hanging => ("M64 20Q92 16 96 48Q96 66 86 70Q76 58 72 38Z", "M74 28Q88 30 89 54Q82 50 74 28Z"),
                _ => null,
            };
            if (ear is var (outer, inner))
            {
                field.Body(Shapes.Path(outer), fur, 5);
                field.Fill(Shapes.Path(inner), pale.Color.Mixed(new(0xFFD08A7A), 0.4f).Faded(0.85f));
            }
            field.Canvas.Restore();
        }
        field.Body(head, fur, 14, 1, 0.8f);
        field.Inside(head, () => Markings(field, species, isLong));
        Face(field, species, pale, isFierce, isLong);
        if (species.Growth == Growth.Forelock)
            for (var i = -4; i <= 4; i++)
            {
                SKPoint[] way = [new(50 + i * 2, 12), new(50 + i * 3.4f, 24), new(50 + i * 2.6f, 42 - Math.Abs(i) * 3)];
                field.Body(Shapes.Brush(way, 6, 5, 1), fur with { Color = fur.Color.Darker(0.55f) }, 2, 1, 0.3f);
            }
        if (species.Growth == Growth.Unicorn) field.Body("M45 26L50 -2L55 26Q50 30 45 26Z", Material.Gold, 3);
    }

    /// <summary>What stands behind the head.</summary>
    static void Behind(Sketch field, Species species, Material fur, Material pale, Random chance)
    {
        switch (species.Growth)
        {
            case Growth.Mane:
                for (var i = 0; i < 46; i++)
                {
                    var angle = i * MathF.PI * 2 / 23 + 0.2f * chance.NextSingle();
                    var (x, y) = (MathF.Cos(angle), MathF.Sin(angle));
                    SKPoint[] way = [new(x * 26, y * 28), new(x * 40 - y * 4, y * 40 + x * 3), new(x * 48, y * 47)];
                    var shade = fur.Color.Mixed(i % 2 == 0 ? new(0xFF8A4A20) : Palette.Ink, 0.45f);
                    field.Body(Shapes.Brush(way, 12, 9, 1).Moved(50, 50), fur with { Color = shade }, 3, 1, 0.3f);
                }
                break;
            case Growth.Antlers:
                field.Line(Shapes.Pair("M60 26Q66 10 80 4M68 14Q78 16 88 10M64 20Q72 24 80 22"), 4, new(0xFF7A5A38));
                break;
            case Growth.Horns or Growth.Unicorn:
                field.Body(Shapes.Pair("M60 28Q70 8 90 6Q82 16 78 34Z"), new(new(0xFFE0D2AC), 0.4f, 14, 0.06f), 4);
                break;
            case Growth.Tufts:
                field.Body(Shapes.Pair("M54 26L76 2Q82 16 84 38Z"), fur with { Color = fur.Color.Darker(0.25f) }, 4);
                break;
            case Growth.Flame:
                foreach (var turn in new[] { -50, 50, -28, 28, 0 })
                    field.Body(
                        Shapes.Path("M40 40Q34 18 50 3Q66 18 60 40Z").Turned(turn, 50, 62),
                        pale with { Color = pale.Color.Mixed(Palette.LightVermilion, 0.25f + Math.Abs(turn) * 0.006f) },
                        5, 1, 0.5f);
                break;
        }
    }

    static void Markings(Sketch field, Species species, bool isLong)
    {
        var dark = new SKColor(species.Fur).Darker(0.78f).Faded(0.85f);
        var pale = new SKColor(species.Pale).Faded(0.95f);
        switch (species.Marks)
        {
            case Marks.Stripes:
                field.Fill(Shapes.Pair(
                    "M52 16L56 16Q58 28 52 36ZM62 16L70 20Q68 30 60 34ZM90 44L72 52L90 54ZM90 62L74 64L88 72Z"), dark);
                break;
            case Marks.Patches:
                foreach (var side in new[] { -1, 1 })
                {
                    var patch = Shapes.Oval(new(-11, -12, 11, 12)).Turned(side * 20, 0, 0);
                    field.Fill(patch.Moved(50 + side * 17, isLong ? 45 : 51), dark);
                }
                break;
            case Marks.Blaze:
                var blaze = isLong ? "M49 16L56 30Q60 60 62 80L49 96Z" : "M49 60Q66 50 90 60Q84 92 49 96Z";
                field.Fill(Shapes.Pair(blaze), pale);
                break;
        }
    }

    static void Face(Sketch field, Species species, Material pale, bool isFierce, bool isLong)
    {
        var eyeY = isLong ? 46f : 51;
        var eyeX = isLong ? 15f : 18;
        foreach (var side in new[] { -1, 1 })
        {
            var x = 50 + side * eyeX;
            if (isFierce)
            {
                var eye = Shapes.Path("M-8 -4Q0 -6 8 3Q0 7 -8 -4Z").Scaled(-side, 1).Moved(x, eyeY);
                field.Line(eye, 2.4f, Palette.Ink);
                field.Fill(eye, new(0xFFFFD04A));
                field.Fill(Shapes.Oval(SKRect.Create(x - 1.4f, eyeY - 4, 2.8f, 8)), Palette.Ink);
                field.Line(
                    Shapes.Path("M-10 -8Q0 -9 10 0").Scaled(-side, 1).Moved(x, eyeY), 2.6f, Palette.Ink.Faded(0.85f));
                continue;
            }
            var isMasked = species.Marks == Marks.Patches || species.Snout == Snout.Beak;
            if (isMasked) field.Fill(Shapes.Circle(x, eyeY, 9.5f), pale.Color);
            field.Fill(Shapes.Oval(SKRect.Create(x - 6, eyeY - 7.5f, 12, 15)), new(0xFF1C1412));
            field.Fill(Shapes.Circle(x - 2, eyeY - 3, 2.6f), SKColors.White);
            field.Fill(Shapes.Circle(x + 2, eyeY + 3.5f, 1.4f), SKColors.White.Faded(0.7f));
        }

        var y = isLong ? 78f : 70;
        switch (species.Snout)
        {
            case Snout.Beak:
                field.Body("M38 58Q50 50 62 58Q58 74 50 82Q42 74 38 58Z", new(new(0xFFE8A030), 0.5f, 14), 6);
                field.Line("M40 63Q50 68 60 63", 1, Palette.Ink.Faded(0.7f));
                return;
            case Snout.Disc:
                field.Body(Shapes.Oval(new(34, 58, 66, 82)), pale, 6);
                field.Fill(
                    Shapes.Oval(new(41, 65, 47, 75)).And(Shapes.Oval(new(53, 65, 59, 75))), new SKColor(0xFF6A3A34));
                if (isFierce) field.Body(Shapes.Pair("M66 82Q80 78 78 60Q70 66 64 74Z"), new(new(0xFFF4ECD8), 0.5f), 3);
                return;
        }
        if (!isLong) field.Body("M50 62Q68 60 70 74Q68 86 50 86Q32 86 30 74Q32 60 50 62Z", pale, 7, 0.8f, 0.2f);
        field.Body(
            Shapes.Path("M-8 -6Q0 -9 8 -6Q7 2 0 5Q-7 2 -8 -6Z").Moved(50, y - 2), new(new(0xFF2A1C1A), 0.7f, 14), 3);
        field.Line(
            Shapes.Path("M0 3V8M0 8Q-7 13 -13 8M0 8Q7 13 13 8").Scaled(isLong ? 0.75f : 1, 1).Moved(50, y), 1.5f,
            Palette.Ink.Faded(0.85f));
        if (isFierce && !isLong) field.Fill("M41 80L43 88L46 81ZM59 80L57 88L54 81Z", SKColors.White);
    }

    /// <summary>A soul animal's armour for the head.</summary>
    public static void AnimalHelmet(Sketch sketch, SpriteRow row)
    {
        var look = ItemLook.Of(row);
        var field = Item(sketch);
        var metal = look.Metal with { Color = look.Metal.Color.Mixed(look.Accent, 0.3f) };
        field.Body(Shapes.Pair(look.Shape switch
        {
            0 => "M62 24L88 6L82 46Z",
            1 => "M58 18L72 -2L84 40Z",
            2 => "M66 26Q92 16 96 2Q98 34 80 46Z",
            _ => "M62 20L98 18L80 46Z",
        }), metal, 4);
        field.Body("M50 10Q78 12 80 40L70 58L64 88Q50 98 36 88L30 58L20 40Q22 12 50 10Z", metal, 8);
        field.Fill(Shapes.Pair("M58 46Q68 38 76 44Q70 54 60 54Z"), Palette.Ink);
        field.Body("M41 12H59L56 60L50 92L44 60Z", new(look.Accent, 0.4f), 4);
        Facets(field, GemShape(look.Shape, 50, 28, 8), look.Accent.Tuned(170, 1.2f, 1.3f));
    }

    public static void Saddle(Sketch sketch, SpriteRow row)
    {
        var look = ItemLook.Of(row);
        var field = Item(sketch);
        field.Body("M10 48H90L84 84Q50 94 16 84Z", Material.Cloth(look.Accent), 5);
        field.Body("M12.5 76Q50 86 87.5 76L86 84Q50 94 14 84Z", Material.Cloth(Palette.LightBrass), 2);
        field.Body(
            "M8 30Q10 18 22 20Q28 42 50 42Q70 42 76 16Q90 10 92 24Q90 58 66 62H34Q10 58 8 30Z",
            Material.Leather(look.Accent.Mixed(new(0xFF5A3018), 0.75f)), 8);
        field.Body("M8 30Q10 18 22 20L24 27Q14 27 13 36ZM76 16Q90 10 92 24L88 30Q84 20 74 24Z", look.Metal, 3);
        field.BrassLine(Shapes.Path("M44 62V78M38 78H50V90H38Z"), 2.2f);
        Facets(field, GemShape(look.Shape, 66, 72, 6), look.Accent.Tuned(170, 1.2f, 1.3f));
    }

    public static void Claws(Sketch sketch, SpriteRow row)
    {
        var look = ItemLook.Of(row);
        var field = Item(sketch);
        for (var i = 0; i < 4; i++)
            field.Body(
                Shapes.Path("M0 0Q-2 -22 12 -36Q12 -16 11 0Z").Moved(20 + i * 16, 42 - (i is 1 or 2 ? 5 : 0)),
                look.Metal with { Color = look.Metal.Color.Lighter(0.25f) }, 4);
        field.Body(
            "M14 42Q20 28 50 28Q80 28 86 42Q90 62 74 70H26Q10 62 14 42Z", Material.Leather(look.Accent.Darker(0.15f)),
            8);
        field.Body("M28 66H72L76 94Q50 100 24 94Z", Material.Leather(look.Accent.Darker(0.4f)), 5);
        field.Body("M24 42Q50 34 76 42L70 58Q50 52 30 58ZM26 76Q50 82 74 76L75 84Q50 90 25 84Z", look.Metal, 3);
        Facets(field, GemShape(look.Shape, 50, 46, 7), look.Accent.Tuned(170, 1.2f, 1.3f));
    }
}
