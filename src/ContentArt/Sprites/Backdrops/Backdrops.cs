using Vantor.ContentArt.Creatures;
using Vantor.ContentArt.Effects;
using Vantor.ContentArt.People;
using Vantor.ContentArt.Places;

namespace Vantor.ContentArt;

/// <summary>
/// Paints the pictures behind title, loading and windows. Their strokes are broad enough for larger screens.
/// </summary>
sealed class Backdrops : Recipe
{
    public override IEnumerable<string> Sources =>
    [
        "src/ContentArt/Sprites/Backdrops", "src/ContentArt/Sprites/Ink", "src/ContentArt/Sprites/Painting",
        "src/ContentArt/Sprites/Photos", "src/ContentArt/Sprites/Atlases/Calligraphy.cs",
    ];

    public override IEnumerable<Type> Needs =>
        [typeof(PeopleModels), typeof(PeopleMotions), typeof(Monsters), typeof(EffectModels), typeof(PlaceModels)];

    public override void Make(ContentOutput output)
    {
        var store = new ModelStore(
        [
            .. output.MadeBy<PeopleModels>(), .. output.MadeBy<PeopleMotions>(), .. output.MadeBy<Monsters>(), .. output.MadeBy<EffectModels>(),
            .. output.MadeBy<PlaceModels>(),
        ]);
        (InkScene Scene, int Width, int Height, string[] Files)[] all =
        [
            Wide(InkScenes.Title, Title(1), Title(3)), Wide(InkScenes.Evening, Title(4), Title(5)),
            Wide(InkScenes.Title with { People = [] }, "Backdrop.png"), Wide(InkScenes.Lanterns with { People = [] }, "BackdropNight.png"),
            Wide(InkScenes.Calm, "BackdropCalm.png"), (InkScenes.Summit, 1304, 1124, ["Summit.png"]),
            Wide(InkScenes.Lake, "LoadingLake.png"), Wide(InkScenes.Clouds, "LoadingClouds.png"), Wide(InkScenes.Lanterns, "LoadingLanterns.png"),
            Wide(InkScenes.Maples, "LoadingMaples.png"), Wide(InkScenes.Canyon, "LoadingCanyon.png"),
            Wide(InkScenes.Furnace, "LoadingFurnace.png"), Wide(InkScenes.Snow, "LoadingSnow.png"),
        ];
        Parallel.ForEach(all, new() { MaxDegreeOfParallelism = 4 }, picture =>
        {
            var painting = new InkPainter(picture.Width, picture.Height, picture.Scene, store).Paint();
            foreach (var file in picture.Files) output.Add(ContentOutput.Resources, file, painting);
        });
        output.Add(ContentOutput.Resources, "Mist.png", DriftingMist.Paint(1200, 150));

        static (InkScene, int, int, string[]) Wide(InkScene scene, params string[] files) => (scene, 1920, 1080, files);

        static string Title(int number) => $"03_2DUI_IMAGE/M00_COMMON/BACKGROUND_{number:000}.png";
    }
}
