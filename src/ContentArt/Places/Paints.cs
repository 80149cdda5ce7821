using System.Collections.Immutable;

namespace Vantor.ContentArt.Places;

/// <summary>
/// The pictures for the zones of a people, by file name. Each picture is painted once for all zones that share it. A zone gets those that its models
/// and layouts name, as every bundle is complete in itself.
/// </summary>
sealed class Paints
{
    const string
        Plants = "Plants.png", Town = "Town.tile.png", Rock = "Rock.tile.png", Grain = "Grain.tile.png",
        Lava = "Lava.tile.png", Glow = "Glow.png", Petal = "Petal.png", Lantern = "Lantern.png";

    static readonly Paints common = new Paints(ImmutableDictionary<string, Lazy<byte[]>>.Empty).With(
        (Lava, () => Volcano.PaintLava()), (BurningSlopes.Picture, BurningSlopes.Paint), ("Fall.tile.png", RockPainter.PaintFall),
        ("Mist.png", MistPainter.Paint), (DragonBones.Picture, RockPainter.PaintBone),
        (GreatSage.Picture, GreatSage.Paint), (Petal, PlantPainter.PaintPetal), (Glow, GlowPainter.Paint), (Lantern, GlowPainter.PaintLantern),
        ("Paper.png", PaperLanterns.Paint), (Crafts.Picture, Crafts.Paint),
        (Carpet.Picture, Carpet.Paint), (MoonFloor.Picture, MoonFloor.Paint), (FirebirdFloor.Picture, FirebirdFloor.Paint),
        (CraneFloor.Picture, CraneFloor.Paint),
        ("Dark.png", GlowPainter.PaintDark),
        (Spruce.Picture, SprucePainter.Paint), (RangePainter.Picture, () => RangePainter.Paint()));

    /// <summary>The pictures of spring between grey rocks, and of houses with white walls.</summary>
    public static readonly Paints Azure = common.With(
        (Plants, () => PlantPainter.Paint()), Houses(TownColors.Valley), (Rock, RockPainter.Paint), (Grain, () => GrainPainter.Paint()));

    public static readonly Paints Dusk = Azure.With(Houses(TownColors.Moor));

    /// <summary>The pictures of autumn between beds of red sandstone.</summary>
    public static readonly Paints Ember = common.With(
        (Plants, () => PlantPainter.Paint(isAutumn: true)), Houses(TownColors.Canyon),
        (Rock, RockPainter.PaintSandstone), (Grain, () => GrainPainter.Paint(hasBeds: true)));

    /// <summary>The pictures of <see cref="Azure"/> under snow, which lies on leaves and roofs and hardly on walls.</summary>
    public static readonly Paints Snowy = Azure.With(
        Azure.Covered(Plants, static row => (row / LeafFields.Cell) switch
        {
            LeafFields.GrassRow => (0.95f, 0.84f),
            LeafFields.BarkRow => (0.12f, 0),
            _ => (1, 0.10f),
        }),
        Azure.WithPlainHouses(TownColors.Valley)
            .Covered(Town, static row => row < Stuff.Tiles.Place().Rows ? (0.92f, 0.80f) : (0.06f, 0)),
        Azure.Covered(Spruce.Picture, static _ => (1.7f, 0.04f)),
        (RangePainter.Picture, static () => RangePainter.Paint(isSnowy: true)),
        Azure.Covered(Rock, static _ => (0.45f, 0)));

    /// <summary>The materials of things that drift in the air: their shader and picture.</summary>
    static readonly Dictionary<string, (string Shader, string Picture)> drifting = new()
    {
        ["Petal.mat"] = ("Alpha", Petal), ["Snow.mat"] = ("Alpha", Glow), ["Lantern.mat"] = ("Alpha", Lantern),
        ["Firefly.mat"] = ("Additive", Glow), ["Soul.mat"] = ("Additive", Glow),
    };

    readonly ImmutableDictionary<string, Lazy<byte[]>> pictures;

    Paints(ImmutableDictionary<string, Lazy<byte[]>> pictures) => this.pictures = pictures;

    Paints With(params IEnumerable<(string File, Func<byte[]> Paint)> others) =>
        new(pictures.SetItems(others.Select(static other => KeyValuePair.Create(other.File, new Lazy<byte[]>(other.Paint)))));

    /// <summary>The pictures with coarser houses, for lands where nobody looks at walls from near.</summary>
    public Paints WithPlainHouses(TownColors colors) => With(Houses(colors, fineness: 1));

    /// <param name="glow">The colour in the cracks of lava.</param>
    public Paints WithLava(Engine.Color glow) => With((Lava, () => Volcano.PaintLava(glow)));

    static (string, Func<byte[]>) Houses(TownColors colors, int fineness = 2) =>
        (Town, new TownPainter(colors) { Fineness = fineness }.Paint);

    /// <summary>One of the pictures with snow on it.</summary>
    (string, Func<byte[]>) Covered(string file, Func<int, (float Light, float Dark)> cover) =>
        (file, () => Frost.Cover(pictures[file].Value, cover));

    /// <summary>One of the pictures, for models that are drawn elsewhere; null if there is none of that name.</summary>
    public byte[]? Find(string file) => pictures.TryGetValue(file, out var picture) ? picture.Value : null;

    /// <param name="named">The files that the zone's models and layouts name. Rock, plants, houses and the ground's grain come for all.</param>
    public void Add(ContentOutput output, string bundle, IEnumerable<string> named)
    {
        var files = named.Concat([Plants, Town, Rock, Grain]).ToHashSet();
        foreach (var (name, (shader, picture)) in drifting)
            if (files.Contains(name))
            {
                output.Add(bundle, name + ".xml", $"""<Material Shader="{shader}" MainTexture="{picture}"/>""");
                files.Add(picture);
            }
        foreach (var file in files)
            if (pictures.TryGetValue(file, out var picture)) output.Add(bundle, file, picture.Value);
    }
}
