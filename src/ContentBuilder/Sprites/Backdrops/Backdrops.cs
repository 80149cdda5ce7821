namespace Vantor.ContentBuilder;

/// <summary>
/// Paints the landscapes behind title, loading and windows, in pictures large enough for a screen of 1440 lines.
/// </summary>
sealed class Backdrops : Recipe
{
    public override IEnumerable<string> Sources =>
        ["src/ContentBuilder/Sprites/Backdrops", "src/ContentBuilder/Sprites/Painting"];

    public override void Make(ContentOutput output)
    {
        Parallel.Invoke(
            () => output.Add(ContentOutput.Resources, "Backdrop.png", Landscape(Hour.Sunrise).Paint()),
            () => output.Add(ContentOutput.Resources, "BackdropCalm.png", Landscape(Hour.Sunrise).PaintCalm()),
            () => output.Add(ContentOutput.Resources, "BackdropNight.png", Landscape(Hour.Night).Paint()));

        static InkLandscape Landscape(Hour hour) => new(2560, 1440, hour);
    }
}
