/*
 * Reads the sprite tables in parallel and adds a picture and a layout for each, both from one
 * SpriteSheet. The pictures of things come from the output of three other recipes, gathered once
 * and shared by the parallel work.
 */
using Vantor.ContentArt.Creatures;
using Vantor.ContentArt.People;

namespace Vantor.ContentArt;

/// <summary>
/// Makes an atlas of every table "content/sprites/BUNDLE/ATLAS.csv": a picture with all its sprites and the layout
/// that names them.
/// </summary>
sealed class Atlases : Recipe
{
    const string Tables = "content/sprites";

    public override IEnumerable<string> Sources =>
        [Tables, .. SpriteSheet.Code];

    /// <summary>
    /// Make asks MadeBy for the output of these same three, so both lists have to change together.
    /// </summary>
    public override IEnumerable<Type> Needs => [typeof(PeopleModels), typeof(SoulAnimals), typeof(SpiritualBeings)];

    public override void Make(ContentOutput output)
    {
        var things = new ThingPictures(output.MadeBy<PeopleModels>().Concat(output.MadeBy<SoulAnimals>()).Concat(output.MadeBy<SpiritualBeings>()));
        var folder = Path.Combine(output.Repository, Tables);
        Parallel.ForEach(Directory.EnumerateFiles(folder, "*.csv", SearchOption.AllDirectories), file =>
        {
            // The innermost folder names the bundle: content/sprites/a/b.csv gives b.png and
            // b.prefab.xml in bundle a.
            var bundle = Path.GetFileName(Path.GetDirectoryName(file)!);
            var name = Path.GetFileNameWithoutExtension(file);
            var rows = SpriteTable.Read(Path.GetRelativePath(output.Repository, file), File.ReadAllText(file));
            var sheet = new SpriteSheet(rows, things);
            output.Add(bundle, name + ".png", sheet.Png());
            output.Add(bundle, name + ".prefab.xml", sheet.Layout(name));
        });
    }
}
