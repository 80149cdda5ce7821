/*
 * Fills the bundles of four zones with models, pictures and materials, all handed to one
 * ContentOutput. Make starts a job for each place and each picture and returns when the last has
 * ended. What several zones need is made once and goes through Share, which adds it under the same
 * name to each bundle listed.
 */
namespace Vantor.ContentBuilder.Places;

/// <summary>The zones: their ground, houses, water and plants, their light, sky and maps.</summary>
sealed class PlaceModels : Recipe
{
    static readonly string[] all = ["z001", "z002", "z004", "z005"];

    public override IEnumerable<string> Sources =>
    [
        "src/ContentBuilder/Places", "src/ContentBuilder/Modelling",
        "src/ContentBuilder/Sprites/Painting", "src/ContentBuilder/Sprites/Backdrops",
    ];

    /// <summary>
    /// The jobs overlap in no fixed order: none may count on a file from another, and
    /// ContentOutput.Add must bear calls from several threads.
    /// </summary>
    public override void Make(ContentOutput output) => Parallel.Invoke(
        () => new Valley().Make(output),
        () => new Court().Make(output),
        () => new Castle().Make(output),
        () => output.Add("z005", "Fence.anim.xml", Castle.FenceClip),
        () => new Cavern().Make(output),
        () => output.Add("z004", "Glow.png", GlowPainter.Paint()),
        () => output.Add("z004", "Dark.png", GlowPainter.PaintDark()),
        () => Share(output, "Fall.tile.png", RockPainter.PaintFall(), "z001", "z004"),
        () => Share(output, "Petal.png", PlantPainter.PaintPetal(), "z001", "z004"),
        () => Share(output, "Petal.mat.xml", """<Material Shader="Alpha" MainTexture="Petal.png"/>"""u8.ToArray(),
            "z001", "z004"),
        () => Share(output, "Plants.png", PlantPainter.Paint(), all),
        () => Share(output, "Town.tile.png", new TownPainter(TownColors.Valley).Paint(), all),
        () => Share(output, "Rock.tile.png", RockPainter.Paint(), all),
        () => Share(output, "Grain.tile.png", GrainPainter.Paint(), all));

    /// <summary>Every zone's bundle is complete in itself.</summary>
    static void Share(ContentOutput output, string name, byte[] file, params ReadOnlySpan<string> bundles)
    {
        // The one array goes to each bundle without being painted again.
        foreach (var bundle in bundles) output.Add(bundle, name, file);
    }
}
