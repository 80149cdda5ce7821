using SkiaSharp;

namespace Vantor.ContentArt;

/// <summary>The game's name, large enough to open the program with, and its seal, by which task bars show the window.</summary>
sealed class Logo : Recipe
{
    static readonly SpriteRow[] looks =
    [
        new("the logo", "Intro_Logo", "Logo", new(900, 300), default, null, "VANTOR 武俠", 0, 0, ButtonState.Normal),
        new("the window's seal", "Seal", "Stamp", new(64, 64), default, null, "武", 0, 0, ButtonState.Normal),
    ];

    public override IEnumerable<string> Sources => ["src/ContentArt/Sprites/Backdrops/Logo.cs", .. SpriteSheet.Code];

    public override void Make(ContentOutput output)
    {
        foreach (var (look, picture, _) in new SpriteSheet(looks).Sprites)
            output.Add(ContentOutput.Resources, look.Name + ".png", picture.ToPng());
    }
}
