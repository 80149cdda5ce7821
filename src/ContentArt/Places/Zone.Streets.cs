using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>The parts of a busy street: houses with shops, and stalls before them.</summary>
abstract partial class Zone
{
    /// <param name="glow">The light of each of its lanterns.</param>
    protected void AddTownhouse(string name, Townhouse house, Glow glow)
    {
        var (mesh, lanterns) = house.Make();
        AddHouse(name, mesh, new(house.Width, house.Height + 1, house.Depth), Townhouse.CounterReach);
        if (lanterns.Length > 0) Light(name, glow, lanterns);
    }

    /// <summary>Makes a stall for each ware, named "Fish stall" and so on, under awnings of these colours in turn.</summary>
    protected void AddStalls(params ReadOnlySpan<Color> cloths)
    {
        foreach (var ware in Enum.GetValues<Ware>()) AddPost($"{ware} stall", ware.Stall(cloths[(int)ware % cloths.Length]), 2.6f, 2.5f);
    }

    /// <summary>Puts up houses and stalls, each by its middle and the direction of its front.</summary>
    protected void Settle(params ReadOnlySpan<(string Model, float X, float Z, float Yaw)> buildings)
    {
        foreach (var (model, x, z, yaw) in buildings)
            if (Shines(model)) Shine(model, new(x, z), yaw);
            else Stand(model, new(x, z), yaw);
    }
}
