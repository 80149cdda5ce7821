namespace Vantor.ContentArt;

/// <summary>
/// Makes an atlas of every table "content/sprites/BUNDLE/ATLAS.csv": a picture with all its sprites and the layout
/// that names them.
/// </summary>
sealed class Atlases : Recipe
{
    const string Tables = "content/sprites";

    /// <summary>The drawings, the people whose heads they show, and how letters become shapes.</summary>
    internal static readonly string[] Code =
    [
        "src/ContentArt/Sprites/Atlases", "src/ContentArt/Sprites/Painting", "src/ContentArt/People", "src/ContentArt/Modelling",
        "src/Engine/Text/FontFace.cs", "src/Engine/Text/FontFamily.cs",
        "src/Engine/Text/FontFiles.cs", "src/Engine/Text/Glyph.cs",
    ];

    public override IEnumerable<string> Sources =>
        [Tables, .. Code];

    public override void Make(ContentOutput output)
    {
        var folder = Path.Combine(output.Repository, Tables);
        Parallel.ForEach(Directory.EnumerateFiles(folder, "*.csv", SearchOption.AllDirectories), file =>
        {
            var bundle = Path.GetFileName(Path.GetDirectoryName(file)!);
            var name = Path.GetFileNameWithoutExtension(file);
            var rows = SpriteTable.Read(Path.GetRelativePath(output.Repository, file), File.ReadAllText(file));
            var sheet = new SpriteSheet(rows);
            output.Add(bundle, name + ".png", sheet.Png());
            output.Add(bundle, name + ".prefab.xml", sheet.Layout(name));
        });
    }
}
