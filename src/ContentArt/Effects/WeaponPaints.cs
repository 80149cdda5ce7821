namespace Vantor.ContentArt.Effects;

/// <summary>
/// The materials by which a weapon's glow tells its improvement: three paints that grow stronger with the number in the
/// name, and one for the spirit in each.
/// </summary>
public sealed class WeaponPaints : Recipe
{
    static readonly (string Name, string Color, int[] Levels)[] paints =
    [
        ("Blue", "3F8FF8", [30, 36, 42, 48, 54, 61, 67, 73, 78]),
        ("Purple", "9A55FF", [84, 90, 97, 102, 108, 114]),
        ("Red", "F8481C", [120]),
    ];

    const int Highest = 120;

    public override IEnumerable<string> Sources => ["src/ContentArt/Effects"];

    public override void Make(ContentOutput output)
    {
        foreach (var (name, color, levels) in paints)
        {
            foreach (var level in levels) Add($"Mat_weapon_{name}_1_{level:D3}", color, 0.5f + 0.5f * level / Highest);
            Add($"Mat_weapon_{name}_2_000", color, 1);
        }
        Add("_000", "FFAA3C", 1);                            // for numbers above the highest improvement

        void Add(string material, string color, float strength) => output.Add("common_effect", material + ".xml",
            $"""<Material Shader="Glow" MainTexture="Effects/Sheen.png" IsTwoSided="True" Tint="{color}{(int)(strength * 255):X2}"/>""");
    }
}
