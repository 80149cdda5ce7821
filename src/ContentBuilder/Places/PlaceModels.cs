namespace Vantor.ContentBuilder.Places;

/// <summary>The zones: their ground, houses, water and plants, their light, sky and maps.</summary>
sealed class PlaceModels : Recipe
{
    public override IEnumerable<string> Sources =>
    [
        "src/ContentBuilder/Places", "src/ContentBuilder/Modelling",
        "src/ContentBuilder/Sprites/Painting", "src/ContentBuilder/Sprites/Backdrops",
    ];

    public override void Make(ContentOutput output) => Parallel.Invoke(
        () => new Valley().Make(output),
        () => new Court().Make(output),
        () => new Castle().Make(output),
        () => output.Add("z001", "Fall.tile.png", RockPainter.PaintFall()),
        () => output.Add("z001", "Petal.png", PlantPainter.PaintPetal()),
        () => output.Add("z001", "Petal.mat.xml", """<Material Shader="Alpha" MainTexture="Petal.png"/>"""),
        () => AddPicture(output, "Plants.png", PlantPainter.Paint()),
        () => AddPicture(output, "Town.tile.png", TownPainter.Paint()),
        () => AddPicture(output, "Rock.tile.png", RockPainter.Paint()),
        () => AddPicture(output, "Grain.tile.png", GrainPainter.Paint()));

    /// <summary>Every zone's bundle is complete in itself.</summary>
    static void AddPicture(ContentOutput output, string name, byte[] picture)
    {
        foreach (var bundle in new[] { "z001", "z002", "z005" }) output.Add(bundle, name, picture);
    }
}
