/*
 * Paints seven pictures side by side and adds them to the resources as PNG files. Each task makes
 * an InkLandscape of its own, because a landscape holds the painting that it draws on and cannot
 * be shared between threads.
 */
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
        // Returns only when all pictures are added. Failures arrive together in an
        // AggregateException, which the program's entry takes apart into single mistakes.
        Parallel.Invoke(
            () => output.Add(ContentOutput.Resources, "Backdrop.png", Landscape(View.Lake(Hour.Sunrise)).Paint()),
            () => output.Add(ContentOutput.Resources, "BackdropCalm.png", Landscape(View.Lake(Hour.Sunrise)).PaintCalm()),
            () => output.Add(ContentOutput.Resources, "BackdropNight.png", Landscape(View.Lake(Hour.Night)).Paint()),
            () => output.Add(ContentOutput.Resources, "LoadingFalls.png", Landscape(View.Falls).Paint()),
            () => output.Add(ContentOutput.Resources, "LoadingDusk.png", Landscape(View.Dusk).Paint()),
            () => output.Add(ContentOutput.Resources, "LoadingSnow.png", Landscape(View.Snow).Paint()),
            () => output.Add(ContentOutput.Resources, "LoadingLanterns.png", Landscape(View.Lanterns).Paint()));

        static InkLandscape Landscape(View view) => new(2560, 1440, view);
    }
}
