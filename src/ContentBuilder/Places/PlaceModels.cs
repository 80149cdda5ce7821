namespace Vantor.ContentBuilder.Places;

/// <summary>The zones: their ground, houses, water and plants, their light, sky and maps.</summary>
sealed class PlaceModels : Recipe
{
    public override IEnumerable<string> Sources =>
        ["src/ContentBuilder/Places", "src/ContentBuilder/Modelling", "src/ContentBuilder/Sprites/Painting"];

    public override void Make(ContentOutput output) => Parallel.Invoke(
        () => new Valley().Make(output),
        () => output.Add("z001", "Plants.png", PlantPainter.Paint()),
        () => output.Add("z001", "Town.tile.png", TownPainter.Paint()),
        () => output.Add("z001", "Rock.tile.png", RockPainter.Paint()),
        () => output.Add("z001", "Grain.tile.png", GrainPainter.Paint()));
}
