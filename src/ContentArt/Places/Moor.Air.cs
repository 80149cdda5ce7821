/*
 * Fills the air of the moor with particle systems. Each is registered once as a layout and then
 * put by name, in one or several places, at heights counted from Water or Boards. AddAir ends with
 * AddPetals, which does the same for the square and then throws more petals through ThrowPetals.
 */
namespace Vantor.ContentArt.Places;

/// <summary>Mist over the water, fireflies, and lanterns that rise above the town.</summary>
sealed partial class Moor
{
    void AddAir()
    {
        // Turned by -90, a system sends its particles up and the last measure of its box becomes
        // the height, here a flat sheet 0.6 thick.
        place.Layout("Mist", $"""
            <ParticleSystem Turn="-90 0 0" Rate="1" StartsFull="True" Shape="Box" BoxSize="56 44 0.6" Life="9 13"
                Speed="0.03 0.1" Size="8 14" ParticleSystem.Turn="0 360" Spin="-4 4" StartColor="B8A6CCFF">
              {ComesAndGoes(0.4f, "24")}
            </ParticleSystem>
            """);
        // The alpha keys rise, dip to 20 and rise again, so a firefly glows twice in its life.
        place.Layout("Fireflies", """
            <ParticleSystem Material="Firefly.mat" Rate="7" StartsFull="True" Shape="Box" BoxSize="44 44 3" Life="5 9"
                Speed="0.1 0.4" Unrest="1.1" Size="0.10 0.2" StartColor="E6F58CFF">
              <ParticleSystem.ColorOverLife>
                <ColorKey At="0" Color="FFFFFF00"/>
                <ColorKey At="0.3" Color="FFFFFFFF"/>
                <ColorKey At="0.5" Color="FFFFFF20"/>
                <ColorKey At="0.75" Color="FFFFFFFF"/>
                <ColorKey At="1" Color="FFFFFF00"/>
              </ParticleSystem.ColorOverLife>
            </ParticleSystem>
            """);
        // Rate times the longest life, 6 * 70, gives the 420 of MostParticles; raise them
        // together, or the stream is cut short.
        place.Layout("Rising lanterns", """
            <ParticleSystem Material="Lantern.mat" Turn="-90 0 0" Rate="6" MostParticles="420" StartsFull="True" Shape="Box"
                BoxSize="170 110 60" Life="50 70" Speed="0.25 0.6" Unrest="0.25" Size="0.9 1.5"/>
            """);
        foreach (var (x, z) in new[] { (0f, -60f), (-50, -90), (52, -96), (-40, -160), (44, -170), (0, -130), (-100, 20), (100, 16), (0, 40) })
            place.Put("Mist", new(x, Water + 0.5f, z));
        foreach (var (x, z) in new[] { (-26f, -66f), (30, -100), (-50, -140), (50, -160), (0, -190), (-184, 20), (184, 10), (-60, -110) })
            place.Put("Fireflies", new(x, Water + 2.4f, z));
        place.Put("Fireflies", new(0, Boards + 1.8f, 48));
        // The box is 60 high around 42, so lanterns are born between 12 and 72 above the boards.
        place.Put("Rising lanterns", new(0, Boards + 42, 84));
        place.Layout("Lanterns before the moon", """
            <ParticleSystem Material="Lantern.mat" Turn="-90 0 0" Rate="1.5" StartsFull="True" Shape="Box" BoxSize="90 50 16" Life="44 60"
                Speed="0.15 0.35" Unrest="0.2" Size="1.5 2.8"/>
            """);
        place.Put("Lanterns before the moon", new(0, Boards + 17, -36));
        place.Layout("Lanterns over the lake", """
            <ParticleSystem Material="Lantern.mat" Turn="-90 0 0" Rate="1.1" StartsFull="True" Shape="Box" BoxSize="110 44 3" Life="40 60"
                Speed="0.2 0.45" Unrest="0.2" Size="0.8 1.3"/>
            """);
        // Born 1.5 to 4.5 above the water, clear of its surface.
        place.Put("Lanterns over the lake", new(0, Water + 3, 2));
        place.Layout("Lanterns over the bridge", """
            <ParticleSystem Material="Lantern.mat" Turn="-90 0 0" Rate="0.9" StartsFull="True" Shape="Box" BoxSize="44 40 3" Life="26 34"
                Speed="0.25 0.5" Unrest="0.2" Size="0.5 0.8"/>
            """);
        place.Put("Lanterns over the bridge", new(0, Boards + 3.4f, 30));
        AddPetals();
    }

    /// <summary>Adds blossoms that drift over the square, and more beside the way to the bridge.</summary>
    void AddPetals()
    {
        // About 56 * 11 = 616 petals are in the air on average, below the limit of 700.
        place.Layout("Petals", """
            <ParticleSystem Material="Petal.mat" Rate="56" MostParticles="700" StartsFull="True" Shape="Box" BoxSize="26 52 1" Life="9 13"
                Speed="0.4 0.8" Unrest="0.8" Facing="Tumbling" Size="0.09 0.17" Spin="-200 200" StartColor="FFC4E6FF"/>
            """);
        // The opposite turn, 90, makes the petals sink, and lays the 52 of the box along z, from
        // 32 to 84.
        place.Put("Petals", new(0, Boards + 6, 58), new Vector3(90, 0, 0));
        ThrowPetals(Boards, new(-4.9f, 53.4f), new(4.9f, 54.2f), new(-3, 43), new(3, 36));
    }
}
