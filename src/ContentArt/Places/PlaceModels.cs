/*
 * Builds the zones side by side and writes them to one shared output. Make hands each zone to
 * Parallel.Invoke as a separate action with no promised order, so no zone may count on what
 * another has already written, and the output has to take additions from several threads at once.
 */
namespace Vantor.ContentArt.Places;

/// <summary>The zones: their ground, houses, water and plants, their light, sky and maps.</summary>
sealed class PlaceModels : Recipe
{
    /// <summary>The number of zones that are made at once: each keeps several cores busy, and takes some hundred megabytes.</summary>
    public static readonly ParallelOptions FewAtOnce = new() { MaxDegreeOfParallelism = 3 };

    public override IEnumerable<string> Sources =>
    [
        "src/ContentArt/Places", "src/ContentArt/Modelling", "src/ContentArt/Folk/Round.cs",
        "src/ContentArt/Sprites/Painting", "src/ContentArt/Sprites/Backdrops/InkPainting.cs",
    ];

    /// <summary>
    /// FewAtOnce limits only these outer actions. The arenas share one of its three places, but
    /// their inner loop has no limit of its own, so several looks may be built beside two other
    /// zones.
    /// </summary>
    public override void Make(ContentOutput output) => Parallel.Invoke(FewAtOnce,
        () => new Valley().Make(output),
        () => new Court().Make(output),
        () => new Canyon().Make(output),
        () => new Cavern().Make(output),
        () => new Moor().Make(output),
        () => new ReedBanks().Make(output),
        () => new LanternMarsh().Make(output),
        () => new ClayPits().Make(output),
        () => new MiddleFord().Make(output),
        () => new Driftmoor().Make(output),
        () => Parallel.ForEach(Arena.Looks, look => new Arena(look).Make(output)),
        () => new SoulValley().Make(output),
        () => new DragonSpine().Make(output),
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
        () => new KilnRoad().Make(output));
}
