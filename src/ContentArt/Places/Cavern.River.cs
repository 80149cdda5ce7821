/*
 * Fills the river with water, spans it with three bridges and sets lights and mist along its
 * course. AddRiver ends with AddFall, which hangs a tube of water from above the vault down to the
 * surface. Things on the water take their height from RiverHeight, because the land there is the
 * river's bed.
 */
using Vantor.ContentArt.Modelling;

namespace Vantor.ContentArt.Places;

/// <summary>The river with its bridges, the fall that feeds it, and the lights that float on it.</summary>
sealed partial class Cavern
{
    void AddRiver()
    {
        AddWater();
        AddBridge("Bridge", mainWay, river, 18, 8, 1.6f);
        AddBridge("Footbridge", northWestWay, river, 16, 5, 1.3f);
        AddBridge("Footbridge", northEastWay, river, 16, 5, 1.3f);
        place.Model("River light", Grotto.RiverLight()).WithoutShadow();
        Light("River light", new(flame, 1.1f, 8, 1.1f), new Vector3(0.6f, 0.3f, -0.3f));
        place.Layout("Mist", $"""
            <ParticleSystem Turn="-90 0 0" Rate="2.2" StartsFull="True" Shape="Box" BoxSize="26 8 0.4" Life="7 10"
                Speed="0.05 0.15" Size="5 9" ParticleSystem.Turn="0 360" Spin="-5 5" StartColor="9FB4B4FF">
              {ComesAndGoes(0.4f, "26")}
            </ParticleSystem>
            """);
        foreach (var (i, point) in river.Every(7).Index())
        {
            // The sine spreads the lights up to 2.4 m to either side in z: light 1 shifts by about
            // 1.6 m, light 2 by about -2.4 m.
            Hang("River light", new(point.X, RiverHeight + 0.03f, point.Y + 2.4f * MathF.Sin(i * 2.4f)));
            if (i % 4 == 2) place.Put("Mist", new(point.X, RiverHeight + 0.4f, point.Y));
        }
        AddFall();
    }

    /// <summary>Adds water that falls through a shaft.</summary>
    void AddFall()
    {
        var spot = new Vector2(spring.X, spring.Y);
        // Twelve metres more than the vault hide the tube's open top up in the shaft.
        var height = Vault(spot) + 12 - RiverHeight;
        Vector3[] way = [.. Enumerable.Range(0, 9).Select(i => new Vector3(0, height * (1 - i / 8f), 0))];
        // The tube widens by 1.6 on its way down, from 0.8 by 0.5 to 1.28 by 0.8. Its texture
        // follows the height, one repeat in 9 m, so a higher vault doesn't stretch it.
        var water = MeshSketch
            .Tube(way, static share => new Vector2(0.8f, 0.5f) * (1 + 0.6f * share), 9, hasEnds: false)
            .Texture(corner => new(corner.TexCoord.X * 2, -corner.Position.Y / 9)).Cover(fallSurface);
        place.Model("Fall", water).WithoutShadow();
        place.Put("Fall", new(spot.X, RiverHeight, spot.Y));
        place.Layout("Spray", """
            <ParticleSystem Turn="-90 0 0" Rate="9" StartsFull="True" Shape="Box" BoxSize="3 3 0.3" Life="1.6 3"
                Speed="0.4 1.2" Size="1.6 3.4" ParticleSystem.Turn="0 360" Spin="-20 20" StartColor="D4DEDA30"/>
            """);
        place.Put("Spray", new(spot.X, RiverHeight + 0.2f, spot.Y));
    }
}
