/*
 * Finds the way points of each place from its finished models and keeps them as text drafts. Make
 * gathers what the recipes in Needs have made, zips it in memory bundle by bundle, loads the place
 * from that and lets WayExplorer walk it. In reads the drafts back as WayNets, so it has something
 * to give only after Make has run.
 */
using System.IO.Compression;
using Vantor.ContentArt.Places;
using Vantor.Engine;
using Vantor.Game;

namespace Vantor.ContentBuilder.Places;

/// <summary>The points by which characters find their way through each place. The tables' recipe gives them to the zones set there.</summary>
sealed class WayPoints : Recipe
{
    /// <summary>
    /// Hides System.IO.File within this class, which is why In spells out the full name.
    /// </summary>
    const string File = "Ways.txt";

    public override IEnumerable<string> Sources =>
        ["src/ContentBuilder/Places", "src/Engine/Physics", "src/Game/World/S04_UTILITY_OBJECT.Movement.cs"];

    public override IEnumerable<Type> Needs => [typeof(PlaceModels), typeof(FarLands), typeof(CastleModels)];

    /// <summary>The way points of every place, by the place's bundle.</summary>
    public static Dictionary<string, WayNet> In(ContentOutput output) =>
        output.MadeDrafts(File).ToDictionary(static draft => draft.Bundle, static draft => WayNet.Parse(System.IO.File.ReadAllText(draft.Path)));

    public override void Make(ContentOutput output)
    {
        var data = Directory.CreateTempSubdirectory("vantor-ways-").FullName;
        // The runtime has to live while bundles are loaded, and is disposed before its data folder
        // is deleted below.
        using (new Runtime(new() { DataFolder = data, LayoutAssemblies = [typeof(S04_UTILITY_OBJECT).Assembly] }))
            Parallel.ForEach(output.MadeBy<PlaceModels>().Concat(output.MadeBy<FarLands>()).Concat(output.MadeBy<CastleModels>())
                .ToLookup(static file => file.Bundle), files =>
            {
                using var bundle = Bundle.Open(files.Key, Zip(files));
                // A bundle without a scene object of its own name gets no draft, and so no entry
                // in what In returns.
                if (bundle.Load<SceneObject>(files.Key) is { } place) output.AddDraft(files.Key, File, new WayExplorer(place).Explore().ToString());
            });
        Directory.Delete(data, recursive: true);
    }

    static byte[] Zip(IEnumerable<(string Bundle, string File, string Path)> files)
    {
        var content = new MemoryStream((int)files.Sum(static file => new FileInfo(file.Path).Length + 1024));
        // The archive writes its directory only when disposed, so this block must end before the
        // bytes are taken.
        using (var zip = new ZipArchive(content, ZipArchiveMode.Create, leaveOpen: true))
            foreach (var (_, file, path) in files) zip.CreateEntryFromFile(path, file + PackedFile.EndingOf(path), CompressionLevel.NoCompression);
        return content.ToArray();
    }
}
