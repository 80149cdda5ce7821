/*
 * Builds the castle from positions that the game's rules hold, so that models and rules agree on
 * where things stand. The castle writes itself first; then its clips and sky join bundle z005.
 * Last, files made by the recipes in Needs are copied into that bundle under new names.
 */
using Vantor.ContentArt.Creatures;
using Vantor.ContentArt.Places;
using Vantor.Engine;
using Vantor.Game;

namespace Vantor.ContentBuilder.Places;

/// <summary>The castle that all tribes fight for, on the ground that the game's rules know.</summary>
sealed class CastleModels : Recipe
{
    const string Horse = "b14";

    public override IEnumerable<string> Sources =>
    [
        .. new PlaceModels().Sources, "src/ContentArt/Folk/Round.cs", "src/Game/World/CastlePlan.cs", "src/Game/Rules/UtilitySetting.SiegeAreas.cs",
    ];

    public override IEnumerable<Type> Needs => [typeof(SiegeEngines), typeof(SoulAnimals)];

    public override void Make(ContentOutput output)
    {
        var castle = new Castle(new(CastlePlan.Gates[..4], CastlePlan.Keeps, CastlePlan.Seat, UtilitySetting.siegeCatapultPos,
            [UtilitySetting.siegeRamPos0, UtilitySetting.siegeRamPos1, UtilitySetting.siegeRamPos2]));
        castle.Make(output);
        const int Riders = 5;
        for (var rider = 0; rider < Riders; rider++) output.Add("z005", $"Charge {rider + 1}.anim.xml", castle.Charge(rider));
        output.Add("z005", "Fence.anim.xml", Castle.FenceClip);
        // The climbers are a third apart: 0, 0.33 and 0.67.
        for (var climber = 0; climber < 3; climber++) output.Add("z005", $"Ascent {climber + 1}.anim.xml", Siegecraft.Ascent(climber / 3f));
        // The four falls get 0.1, 1.45, 2.8 and 4.15.
        for (var fall = 0; fall < 4; fall++) output.Add("z005", $"Fall {fall + 1}.anim.xml", Siegecraft.Plunge(0.1f + 1.35f * fall));
        output.Add("z005", "Trebuchet.anim.xml", Siegecraft.Throw);
        output.Add("z005", "Pot.anim.xml", Siegecraft.Flight);
        output.Add("z005", "Storm-Sky.mat.xml", Castle.StormSky);
        output.Add("z005", "Ram.anim.xml", Siegecraft.Batter);
        Take<SiegeEngines>("m012", "M_012_000_OBJECT.prefab.glb", "Ram.prefab.glb");
        Take<SoulAnimals>(Horse, "Animal.prefab.glb", "Warhorse.prefab.glb");
        Take<SoulAnimals>(Horse, "A_002.anim.glb", "Warhorse.anim.glb");
        // Tribe 1 reads 02_04_01.glb, which becomes Housings 1.prefab.glb.
        for (var tribe = 1; tribe <= 3; tribe++) Take<SoulAnimals>(Horse, $"02_04_{tribe:D2}.glb", $"Housings {tribe}.prefab.glb");

        // Single throws when the recipe made no such file or more than one, so a renamed source
        // stops the build instead of leaving a gap.
        void Take<T>(string bundle, string file, string name) where T : Recipe =>
            output.Add("z005", name, PackedFile.Read(output.MadeBy<T>().Single(made => made.Bundle == bundle && made.File == file).Path));
    }
}
