/*
 * Registers the particle layouts for smoke, steam, leaves and embers and then puts them about the
 * canyon, reading ground heights from land and water heights from pools, so the land must have its
 * shape before this runs.
 */
namespace Vantor.ContentArt.Places;

/// <summary>Smoke, steam over hot water, and leaves in the wind.</summary>
sealed partial class Canyon
{
    void AddAir()
    {
        AddSmokeModel("FFDDB4");
        place.Layout("Steam", $"""
            <ParticleSystem Turn="-90 0 0" Rate="3" StartsFull="True" Shape="Box" BoxSize="15 15 0.3" Life="4 7"
                Speed="0.3 0.8" Size="3 6" ParticleSystem.Turn="0 360" Spin="-9 9" StartColor="F6ECE0FF">
              {ComesAndGoes(0.35f, "3C")}
            </ParticleSystem>
            """);
        // Unlike Steam and Embers, this layout has no turn of its own, so its direction is given
        // where it is put.
        place.Layout("Leaves", """
            <ParticleSystem Material="Petal.mat" Rate="5" StartsFull="True" Shape="Box" BoxSize="34 30 1" Life="9 13"
                Speed="0.3 0.6" Unrest="0.8" Facing="Tumbling" Size="0.1 0.17" Spin="-160 160" StartColor="E2853CFF"/>
            """);
        place.Layout("Embers", """
            <ParticleSystem Turn="-90 0 0" Rate="22" StartsFull="True" Shape="Box" BoxSize="34 34 0.3" Life="4 8"
                Speed="0.6 1.6" Unrest="1" Size="0.05 0.12" StartColor="FFA04CFF"/>
            """);
        foreach (var (x, z) in new[] { (150f, -122f), (196, -124), (132, -152), (176, -96) })
        {
            place.Put("Embers", land.On(new(x, z)));
            AddSmoke(new(x, z), 0.1f);
        }
        foreach (var z in new[] { 92, 114 }) place.Put("Embers", land.On(new(0, z)));
        // Steam starts 0.3 m above the pool's water level, since land.On would give the ground
        // under the water instead.
        foreach (var (middle, _, height) in pools) place.Put("Steam", new(middle.X, height + 0.3f, middle.Y));
        foreach (var (x, z) in new[] { (0f, 146f), (-20, 40), (40, 60) })
            place.Put("Leaves", land.On(new(x, z)) + new Vector3(0, 7, 0), new Vector3(90, 0, 0));
    }
}
