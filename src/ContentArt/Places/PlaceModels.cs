using System.Text;

namespace Vantor.ContentArt.Places;

/// <summary>The zones: their ground, houses, water and plants, their light, sky and maps.</summary>
sealed class PlaceModels : Recipe
{
    /// <summary>The zones between grey rocks, where it is spring. The last four's houses have colours of their own.</summary>
    static readonly string[] grey = ["z001", "z002", "z004", "z005", "z008", "z011", "z012", "z013", "z023", "z024", "z014", "z015", "z016", "z020", "z018", "z021", "z007", "z009"];

    /// <summary>Those between towers of white stone.</summary>
    static readonly string[] karst =
        ["z001", "z002", "z005", "z007", "z008", "z009", "z011", "z012", "z014", "z015", "z018", "z020", "z021", "z025", "z026"];

    public override IEnumerable<string> Sources =>
    [
        "src/ContentArt/Places", "src/ContentArt/Modelling",
        "src/ContentArt/Sprites/Painting", "src/ContentArt/Sprites/Backdrops/InkPainting.cs",
    ];

    public override void Make(ContentOutput output) => Parallel.Invoke(
        () => new Valley().Make(output),
        () => new Court().Make(output),
        () => new Canyon().Make(output),
        () => new Cavern().Make(output),
        () => AddClips(output, "z004", Cavern.DoorClips),
        () => new Moor().Make(output),
        () => new ReedBanks().Make(output),
        () => new LanternMarsh().Make(output),
        () => new ClayPits().Make(output),
        () => new MiddleFord().Make(output),
        () => new Driftmoor().Make(output),
        () => Parallel.ForEach(Arena.Looks, look => new Arena(look).Make(output)),
        () => new SoulValley().Make(output),
        () => new BrokenCoast().Make(output),
        () => new NineArts().Make(output),
        () => new SilverPines().Make(output),
        () => new OwlForest().Make(output),
        () => new AshPlain().Make(output),
        () => new CraneHeights().Make(output),
        () => new VioletMoor().Make(output),
        () => new RedCanyon().Make(output),
        () => new MirrorTerraces().Make(output),
        () => new CrowHollow().Make(output),
        () => new KilnRoad().Make(output),
        () => PaintSecondLands(output),
        () => output.Add("z017", "Plants.png", Frost.Cover(PlantPainter.Paint(), static row => row / LeafFields.Cell == LeafFields.GrassRow ? (0.95f, 0.84f) : (0.9f, 0.45f))),
        () => output.Add("z017", "Town.tile.png", Frost.Cover(new TownPainter(TownColors.Valley).Paint(), static row => row < Stuff.Tiles.Place().Rows ? (0.92f, 0.80f) : (0.06f, 0))),
        () => output.Add("z017", "Rock.tile.png", Frost.Cover(RockPainter.Paint(), static _ => (0.45f, 0))),
        () => output.Add("z017", "Karst.tile.png", Frost.Cover(KarstPainter.Paint(), static _ => (0.45f, 0.1f))),
        () => output.Add("z017", "Snow.mat.xml", """<Material Shader="Alpha" MainTexture="Glow.png"/>"""),
        () => Share(output, "Lava.tile.png", Volcano.PaintLava(), "z006", "z013", "z019"),
        () => output.Add("z024", "Lava.tile.png", Volcano.PaintLava(new(0.16f, 0.62f, 0.42f))),
        () => Share(output, "Door.anim.xml", Encoding.UTF8.GetBytes(Zone.DoorClip), "z002", "z013", "z023", "z024", "z016"),
        () => Share(output, "Town.tile.png", new TownPainter(TownColors.Moor) { Fineness = 2 }.Paint(), "z007", "z009", "z018", "z021"),
        () => output.Add("z007", "Lantern.png", GlowPainter.PaintLantern()),
        () => Share(output, "Paper.png", GlowPainter.PaintPaper(), "z006", "z007", "z009", "z018", "z026"),
        () => output.Add("z007", "Lantern.mat.xml", """<Material Shader="Alpha" MainTexture="Lantern.png"/>"""),
        () => Share(output, "Firefly.mat.xml", """<Material Shader="Additive" MainTexture="Glow.png"/>"""u8.ToArray(), "z007", "z009", "z013", "z023", "z024", "z018"),
        () => Share(output, "Glow.png", GlowPainter.Paint(), "z004", "z006", "z007", "z008", "z009", "z010", "z011", "z012", "z013", "z023", "z024", "z014", "z015", "z016", "z017", "z018", "z019", "z020", "z021", "z022"),
        () => Share(output, "Mist.png", GlowPainter.PaintMist(),
            "z001", "z008", "z009", "z010", "z011", "z012", "z014", "z015", "z017", "z018", "z019", "z020", "z021", "z022"),
        () => output.Add("z004", "Dark.png", GlowPainter.PaintDark()),
        () => Share(output, "Fall.tile.png", RockPainter.PaintFall(), "z001", "z004", "z020"),
        () => Share(output, "Soul.mat.xml", """<Material Shader="Additive" MainTexture="Glow.png"/>"""u8.ToArray(), "z014"),
        () => Share(output, "Petal.png", PlantPainter.PaintPetal(), "z001", "z004", "z006", "z008", "z010", "z011", "z014", "z020", "z021", "z022"),
        () => Share(output, "Petal.mat.xml", """<Material Shader="Alpha" MainTexture="Petal.png"/>"""u8.ToArray(),
            "z001", "z004", "z006", "z008", "z010", "z011", "z014", "z020", "z021", "z022"),
        () => Share(output, "Plants.png", PlantPainter.Paint(), grey),
        () => Share(output, "Plants.png", PlantPainter.Paint(isAutumn: true), "z006", "z010", "z019", "z022"),
        () => Share(output, "Town.tile.png", new TownPainter(TownColors.Valley) { Fineness = 2 }.Paint(), grey[..^4]),
        () => Share(output, "Rock.tile.png", RockPainter.Paint(), grey),
        () => Share(output, "Karst.tile.png", KarstPainter.Paint(), karst),
        () => Share(output, "Grain.tile.png", GrainPainter.Paint(), [.. grey, "z017"]),
        () => Share(output, "Town.tile.png", new TownPainter(TownColors.Canyon) { Fineness = 2 }.Paint(), "z006", "z010", "z019", "z022"),
        () => Share(output, "Rock.tile.png", RockPainter.PaintSandstone(), "z006", "z010", "z019", "z022"),
        () => Share(output, "Grain.tile.png", GrainPainter.Paint(hasBeds: true), "z006", "z010", "z019", "z022"));

    /// <summary>They wear what the first lands of their tribes do.</summary>
    static void PaintSecondLands(ContentOutput output)
    {
        string[] all = ["z025", "z026", "z027"];
        Share(output, "Glow.png", GlowPainter.Paint(), all);
        Share(output, "Mist.png", GlowPainter.PaintMist(), all);
        Share(output, "Plants.png", PlantPainter.Paint(), all[..2]);
        Share(output, "Rock.tile.png", RockPainter.Paint(), all[..2]);
        Share(output, "Grain.tile.png", GrainPainter.Paint(), all[..2]);
        foreach (var (bundle, colors) in all.Zip([TownColors.Valley, TownColors.Moor, TownColors.Canyon])) output.Add(bundle, "Town.tile.png", new TownPainter(colors).Paint());
        output.Add("z026", "Firefly.mat.xml", """<Material Shader="Additive" MainTexture="Glow.png"/>""");
        output.Add("z027", "Plants.png", PlantPainter.Paint(isAutumn: true));
        output.Add("z027", "Rock.tile.png", RockPainter.PaintSandstone());
        output.Add("z027", "Grain.tile.png", GrainPainter.Paint(hasBeds: true));
        Share(output, "Petal.png", PlantPainter.PaintPetal(), "z025", "z027");
        Share(output, "Petal.mat.xml", """<Material Shader="Alpha" MainTexture="Petal.png"/>"""u8.ToArray(), "z025", "z027");
    }

    static void AddClips(ContentOutput output, string bundle, params ReadOnlySpan<(string Name, string Clip)> clips)
    {
        foreach (var (name, clip) in clips) output.Add(bundle, name + ".anim.xml", clip);
    }

    /// <summary>Every zone's bundle is complete in itself.</summary>
    static void Share(ContentOutput output, string name, byte[] file, params ReadOnlySpan<string> bundles)
    {
        foreach (var bundle in bundles) output.Add(bundle, name, file);
    }
}
