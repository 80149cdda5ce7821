using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>The end of the marsh before Lanternfall at sunset, with a burnt oak and many crows.</summary>
sealed class CrowHollow() : LanternMarsh(26, seed: 47)
{
    protected override Sight[] Sights => [new("Crows' oak", 84, -15), new("Great willow", 88, 18), new("Crows' oak", 88, -18)];

    protected override Paints Paints => Paints.Dusk.WithPlainHouses(TownColors.Moor);

    protected override Vector3 SunTurn => new(15, 262, 0);

    protected override string SkyMaterial => """<Material Shader="Sky" Color="B47C8468" Tint="E89070"/>""";

    protected override Color WaterTint(Vector2 point) => new(0.56f, 0.38f, 0.38f);

    protected override void AddWeather() => AddLight(sun: "E0A888", sky: "8C84A0", ground: "605462", mist: (44, 710), mistColor: "B88C90");
}
