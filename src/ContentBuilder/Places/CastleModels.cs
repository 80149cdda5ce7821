using Vantor.ContentArt.Creatures;
using Vantor.ContentArt.Places;
using Vantor.Game;

namespace Vantor.ContentBuilder.Places;

/// <summary>The castle that all tribes fight for, on the ground that the game's rules know.</summary>
sealed class CastleModels : Recipe
{
    public override IEnumerable<string> Sources =>
    [
        "src/ContentArt/Places", "src/ContentArt/Modelling", "src/ContentArt/Sprites/Painting", "src/ContentArt/Sprites/Backdrops",
        "src/ContentArt/Folk/Round.cs", "src/Game/World/CastlePlan.cs", "src/Game/Rules/UtilitySetting.SiegeAreas.cs",
    ];

    public override IEnumerable<Type> Needs => [typeof(SiegeEngines)];

    public override void Make(ContentOutput output)
    {
        new Castle(new(CastlePlan.Gates[..4], CastlePlan.Keeps, UtilitySetting.siegeCatapultPos,
            [UtilitySetting.siegeRamPos0, UtilitySetting.siegeRamPos1, UtilitySetting.siegeRamPos2])).Make(output);
        output.Add("z005", "Fence.anim.xml", Castle.FenceClip);
        for (var climber = 0; climber < 3; climber++) output.Add("z005", $"Ascent {climber + 1}.anim.xml", Siegecraft.Ascent(climber / 3f));
        output.Add("z005", "Trebuchet.anim.xml", Siegecraft.Throw);
        output.Add("z005", "Pot.anim.xml", Siegecraft.Flight);
        output.Add("z005", "Ram.anim.xml", Siegecraft.Batter);
        var ram = output.MadeBy<SiegeEngines>().Single(static file => file is { Bundle: "m012", File: "M_012_000_OBJECT.prefab.glb" });
        output.Add("z005", "Ram.prefab.glb", File.ReadAllBytes(ram.Path));
    }
}
