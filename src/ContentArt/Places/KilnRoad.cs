namespace Vantor.ContentArt.Places;

/// <summary>The clay pits in the evening, when the kilns are lit. The oldest of them is as high as a castle's keep.</summary>
sealed class KilnRoad() : ClayPits(27, seed: 61)
{
    protected override Sight[] Sights => [new("Great kiln", 88, -19), new("Great kiln", 92, 21), new("Great kiln", 92, -21)];

    protected override Paints Paints => Paints.Ember.WithPlainHouses(TownColors.Canyon);

    protected override Vector3 SunTurn => new(18, 285, 0);

    protected override string SkyMaterial => """<Material Shader="Sky" Color="B8808C" Tint="E87850"/>""";

    protected override void AddWeather()
    {
        foreach (var spot in SightSpots) AddSmoke(spot, 19);
        AddLight(sun: "F0A070", sky: "84789C", ground: "70505A", mist: (44, 480), mistColor: "B08088");
    }
}
