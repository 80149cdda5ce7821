using Vantor.ContentArt.People;

namespace Vantor.ContentArt;

/// <summary>
/// Paints the landscapes behind title, loading and windows. Their strokes are broad enough for larger screens.
/// </summary>
sealed class Backdrops : Recipe
{
    public override IEnumerable<string> Sources =>
    [
        "src/ContentArt/Sprites/Backdrops", "src/ContentArt/Sprites/Vistas", "src/ContentArt/Sprites/Painting", "src/ContentArt/Sprites/Photos",
        "src/ContentArt/Modelling", "src/ContentArt/Places/Town", "src/ContentArt/Places/Plants", "src/ContentArt/Places/Rocks/Grotto.cs",
        "src/ContentArt/Places/Ease.cs", "src/ContentArt/Places/Frost.cs", "src/ContentArt/Places/GlowPainter.cs",
    ];

    public override IEnumerable<Type> Needs => [typeof(PeopleModels), typeof(PeopleMotions)];

    public override void Make(ContentOutput output)
    {
        var store = new PropStore(output.MadeBy<PeopleModels>().Concat(output.MadeBy<PeopleMotions>()));
        Add(Vistas.Title(Hours.Dawn), "Backdrop.png", Title(1), Title(3));
        Add(Vistas.Title(Hours.Dusk), Title(4), Title(5));
        Add(Vistas.Lake, "LoadingLake.png");
        Add(Vistas.Clouds, "LoadingClouds.png");
        Add(Vistas.Lanterns, "LoadingLanterns.png", "BackdropNight.png");
        Add(Vistas.Maples, "LoadingMaples.png");
        Add(Vistas.Canyon, "LoadingCanyon.png");
        Add(Vistas.Furnace, "LoadingFurnace.png");
        Add(Vistas.Snow, "LoadingSnow.png");
        Add(Vistas.Calm, "BackdropCalm.png");
        output.Add(ContentOutput.Resources, "Summit.png", new VistaPainter(808, 968, Vistas.Summit, store).Paint());
        output.Add(ContentOutput.Resources, "Mist.png", DriftingMist.Paint(1200, 150));

        void Add(Vista vista, params ReadOnlySpan<string> files)
        {
            var painting = new VistaPainter(1920, 1080, vista, store).Paint();
            foreach (var file in files) output.Add(ContentOutput.Resources, file, painting);
        }

        static string Title(int number) => $"03_2DUI_IMAGE/M00_COMMON/BACKGROUND_{number:000}.png";
    }
}
