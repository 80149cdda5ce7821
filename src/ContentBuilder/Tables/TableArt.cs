using Vantor.Game;

namespace Vantor.ContentBuilder;

/// <summary>Knows which sprites and models exist, and which ones an item needs.</summary>
/// <param name="sprites">The sprites of each atlas.</param>
/// <param name="assets">Everything else, by the name that the game asks for.</param>
sealed class TableArt(IReadOnlyDictionary<string, HashSet<string>> sprites, HashSet<string> assets)
{
    /// <summary>The parts of people's models that equipment is seen on, by where it is worn.</summary>
    static readonly Dictionary<int, int[]> bodyParts = new() { [3] = [10], [4] = [3, 4], [11] = [15], [15] = [16] };

    public static TableArt In(ContentOutput output)
    {
        var folder = Path.Combine(output.Repository, "content/sprites/uiprefab");
        return new(
            Directory.EnumerateFiles(folder, "*.csv").ToDictionary(
                static file => Path.GetFileNameWithoutExtension(file),
                static file => SpriteTable.Read(file, File.ReadAllText(file)).Select(static row => row.Name).ToHashSet()),
            [.. output.MadeByOthers().Select(static made => Path.GetFileNameWithoutExtension(made.File))]);
    }

    public bool Has(string name) =>
        name.EndsWith(".IMG", StringComparison.Ordinal) ? sprites.Values.Any(atlas => atlas.Contains(name)) : assets.Contains(name);

    /// <summary>What an item shows that does not exist: its icon where the game looks for it, or a model of what is worn.</summary>
    public IEnumerable<string> Missing(ITEM_DATA item, bool isRecipe)
    {
        var atlas = S03_DATA_OBJECT.ItemAtlasPlace(item, isRecipe) is { } place ? S03_DATA_OBJECT.ItemAtlasNames[place] : "no atlas";
        var icon = $"002_{item.m2DDataNumber:D5}.IMG";
        if (sprites.GetValueOrDefault(atlas)?.Contains(icon) != true) yield return $"{icon} in {atlas}";
        if (item.m3DDataNumber == 0) yield break;

        var (part, tribe) = (item.mEquipInfo[1], item.mEquipInfo[0] - 1);
        foreach (var wearer in tribe is >= 1 and <= 3 ? [tribe] : new[] { 1, 2, 3 })
            foreach (var gender in new[] { 1, 2 })
                foreach (var seen in part == 9 ? [5 + (item.mTypeInfo[1] - 13) % 3] : bodyParts.GetValueOrDefault(part, []))
                    if ($"C_{wearer:D3}_{gender:D3}_{seen:D3}_{item.m3DDataNumber:D3}.prefab" is var model && !assets.Contains(model))
                        yield return model;
    }
}
