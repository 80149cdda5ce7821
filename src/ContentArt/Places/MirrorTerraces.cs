/*
 * Turns the reed banks into another place by overriding sights, paints, sun, sky and weather,
 * while the rest comes from ReedBanks. AddWeather needs land and SightSpots to be ready.
 */
namespace Vantor.ContentArt.Places;

/// <summary>The upper river of the reed banks, on a misty morning after rain. The road leads towards a rock with a waterfall.</summary>
sealed class MirrorTerraces() : ReedBanks(25, seed: 37)
{
    protected override Sight[] Sights => [new("Waterfall", 120, -27, Turn: 12), new("Green elder", 90, 17), new("Waterfall", 120, -27, Turn: 12)];

    protected override Paints Paints => Paints.Azure.WithPlainHouses(TownColors.Valley);

    protected override Vector3 SunTurn => new(30, 62, 0);

    protected override string SkyMaterial => """<Material Shader="Sky" Color="D4E8F468" Tint="A8C8DC"/>""";

    protected override void AddWeather()
    {
        // The turn sends the spray upwards. At 5 a second and 4 to 7 seconds of life, about 27
        // puffs hang at once, and StartsFull has them there from the start.
        place.Layout("Spray", $"""
            <ParticleSystem Turn="-90 0 0" Rate="5" StartsFull="True" Radius="5" Angle="24" Life="4 7" Speed="0.8 1.8" Size="7 12" Unrest="0.3" ParticleSystem.Turn="0 360" StartColor="F4FAFFFF">
              {ComesAndGoes(0.3f, "50")}
            </ParticleSystem>
            """);
        foreach (var spot in SightSpots) place.Put("Spray", land.On(spot));
        AddDrift("DCE8F0", size: "0.02 0.05", rate: 30);
        AddLight(sun: "E4DCCC", sky: "94ACC0", ground: "66746C", mist: (33, 730), mistColor: "D4E4EC");
    }
}
