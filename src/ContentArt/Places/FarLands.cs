namespace Vantor.ContentArt.Places;

/// <summary>Where only masters go: the lands farthest from the towns twice more, each at an hour of its own.</summary>
sealed class FarLands : Recipe
{
    static readonly (string Bundle, string Like, Func<Zone> Build)[] lands =
    [
        ("z028", "z017", static () => new SilverPines(28, 217, Weather.FrostyDawn)), ("z029", "z017", static () => new SilverPines(29, 229, Weather.FrostyNight)),
        ("z030", "z018", static () => new OwlForest(30, 233, Weather.GreyMorning)), ("z031", "z018", static () => new OwlForest(31, 239, Weather.VioletDusk)),
        ("z032", "z019", static () => new AshPlain(32, 241, Weather.EmberNight)), ("z033", "z019", static () => new AshPlain(33, 251, Weather.RedEvening)),
    ];

    /// <summary>What things and plants are painted with, and what is in the air.</summary>
    static readonly string[] shared =
    [
        "Plants.png", "Town.tile.png", "Rock.tile.png", "Karst.tile.png", "Grain.tile.png", "Lava.tile.png", "Glow.png", "Mist.png", "Paper.png",
        "Snow.mat.xml", "Firefly.mat.xml",
    ];

    public override IEnumerable<string> Sources => new PlaceModels().Sources;

    public override IEnumerable<Type> Needs => [typeof(PlaceModels)];

    public override void Make(ContentOutput output)
    {
        var pictures = output.MadeBy<PlaceModels>().Where(static file => shared.Contains(file.File)).ToLookup(static file => file.Bundle);
        Parallel.ForEach(lands, land =>
        {
            land.Build().Make(output);
            foreach (var (_, file, path) in pictures[land.Like]) output.Add(land.Bundle, file, File.ReadAllBytes(path));
        });
    }
}
