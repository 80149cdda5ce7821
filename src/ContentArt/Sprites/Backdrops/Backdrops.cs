namespace Vantor.ContentArt;

/// <summary>
/// Paints the landscapes behind title, loading and windows, in pictures large enough for a screen of 1440 lines.
/// </summary>
sealed class Backdrops : Recipe
{
    public override IEnumerable<string> Sources =>
        ["src/ContentArt/Sprites/Backdrops", "src/ContentArt/Sprites/Painting", "src/ContentArt/Sprites/Atlases/Calligraphy.cs"];

    public override void Make(ContentOutput output)
    {
        Parallel.Invoke(
            () =>
            {
                var sunrise = Landscape(View.Lake(Hour.Sunrise)).Paint();
                output.Add(ContentOutput.Resources, "Backdrop.png", sunrise);
                output.Add(ContentOutput.Resources, Title(1), sunrise);
            },
            () => output.Add(ContentOutput.Resources, Title(3), Landscape(View.Lake(Hour.Morning)).Paint()),
            () => output.Add(ContentOutput.Resources, Title(4), Landscape(View.Lake(Hour.Evening)).Paint()),
            () => output.Add(ContentOutput.Resources, Title(5), Landscape(View.Lake(Hour.Winter)).Paint()),
            () => output.Add(ContentOutput.Resources, "Mist.png", DriftingMist.Paint(1200, 150)),
            () => output.Add(ContentOutput.Resources, "BackdropCalm.png", Landscape(View.Lake(Hour.Sunrise)).PaintCalm()),
            () => output.Add(ContentOutput.Resources, "BackdropNight.png", Landscape(View.Lake(Hour.Night)).Paint()),
            () => output.Add(ContentOutput.Resources, "Summit.png", new InkLandscape(808, 968, View.Summit).Paint()),
            () => output.Add(ContentOutput.Resources, "LoadingFalls.png", Landscape(View.Falls).Paint()),
            () => output.Add(ContentOutput.Resources, "LoadingDusk.png", Landscape(View.Dusk).Paint()),
            () => output.Add(ContentOutput.Resources, "LoadingSnow.png", Landscape(View.Snow).Paint()),
            () => output.Add(ContentOutput.Resources, "LoadingLanterns.png", Landscape(View.Lanterns).Paint()));

        static InkLandscape Landscape(View view) => new(2560, 1440, view);

        static string Title(int number) => $"03_2DUI_IMAGE/M00_COMMON/BACKGROUND_{number:000}.png";
    }
}
