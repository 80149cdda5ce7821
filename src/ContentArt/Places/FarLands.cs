namespace Vantor.ContentArt.Places;

/// <summary>The lands farthest from the towns, for masters: each of them twice more, at an hour of its own.</summary>
sealed class FarLands : Recipe
{
    public override IEnumerable<string> Sources => new PlaceModels().Sources;

    public override void Make(ContentOutput output) => Parallel.Invoke(PlaceModels.FewAtOnce,
        () => new SilverPines(28, 217, Weather.FrostyDawn).Make(output),
        () => new SilverPines(29, 229, Weather.FrostyNight).Make(output),
        () => new OwlForest(30, 233, Weather.GreyMorning).Make(output),
        () => new OwlForest(31, 239, Weather.VioletDusk).Make(output),
        () => new AshPlain(32, 241, Weather.EmberNight).Make(output),
        () => new AshPlain(33, 251, Weather.RedEvening).Make(output));
}
