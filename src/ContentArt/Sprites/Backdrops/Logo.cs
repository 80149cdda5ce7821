using SkiaSharp;

namespace Vantor.ContentArt;

/// <summary>The game's name, large enough to open the program with.</summary>
sealed class Logo : Recipe
{
    static readonly SpriteRow Look =
        new("the logo", "Intro_Logo", "Logo", new(900, 300), default, null, "VANTOR 武俠", 0, 0, ButtonState.Normal);

    public override IEnumerable<string> Sources => ["src/ContentArt/Sprites/Backdrops/Logo.cs", .. SpriteSheet.Code];

    public override void Make(ContentOutput output)
    {
        var (_, picture, _) = new SpriteSheet([Look]).Sprites.Single();
        output.Add(ContentOutput.Resources, "Intro_Logo.png", picture.ToPng());
    }
}
