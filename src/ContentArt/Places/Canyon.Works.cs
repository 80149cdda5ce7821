/*
 * Sets the works along the river and the roads, in two steps of the zone's Build: AddRiver before
 * the town and AddWorks after it. Places come either from fixed tables or from the land itself, by
 * sampling a Way for the point nearest to a coordinate or by walking until the ground is high
 * enough. Models, lights and particle layouts are registered under a name first and placed by that
 * name afterwards, sometimes by another method.
 */
using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>Buildings outside of the town: bridges, sluices, kilns, gates at the ends of roads.</summary>
sealed partial class Canyon
{
    /// <summary>
    /// The main, west and east roads end at 285 from the middle; these stand 23 short of that,
    /// turned back towards the land.
    /// </summary>
    static readonly (float X, float Z, float Yaw)[] farGates = [(0, -262, North), (-262, 92, East), (262, 84, West)];

    static readonly (float X, float Z, float Yaw)[] kilns =
        [(168, 114, 190), (184, 120, 180), (200, 110, 210), (222, 62, 300), (176, 56, 20), (-202, 108, 150), (-46, 20, 330), (54, 12, 30)];

    static readonly Vector2 fireGate = new(-0.4f, 68);

    void AddRiver()
    {
        AddBridge("Bridge", mainRoad, river, 32, 9, 2.6f);
        AddBridge("Footbridge", springWay, river, 32, 6.4f, 2.4f);
        AddBridge("Footbridge", ashWay, river, 32, 6.4f, 2.4f);
        place.Model("Boat", Furniture.Boat().Occlude(1, 0.5f));
        foreach (var (x, z, yaw) in new[] { (-26f, -7f, 74f), (-64, -19, 100), (150, -12, 250) })
            place.Put("Boat", new(x, RiverHeight - 0.05f, z), yaw);
        place.Model("Sluice", Timberwork.Sluice(26).Occlude(2, 0.5f))
            .WithBox(Solid.Building, new(0, 3, 0), new(26, 20, 3));
        foreach (var x in new[] { -264, 264 })
        {
            // Samples the river along its length and takes the point nearest in x. A point's Y is
            // the world's z, so the sluice follows the river if its course changes.
            var z = river.Every(1).MinBy(point => MathF.Abs(point.X - x)).Y;
            place.Put("Sluice", new(x, RiverHeight, z), x < 0 ? East : West);
        }
    }

    /// <summary>Adds a bridge of ropes from ledge to ledge, high above the southern gorge.</summary>
    void AddRopeBridge(float z)
    {
        // The bridge hangs at 20.4, and its length comes from the land: ToLedge goes from the road
        // to either side until the ground is that high. At the given z, rock of this height has to
        // stand on both sides, or the walk finds no end.
        const float Ledge = PlainHeight + 15.4f;
        var road = mainRoad.Every(1).MinBy(point => MathF.Abs(point.Y - z)).X;
        var (west, east) = (ToLedge(-1), ToLedge(1));
        // The length differs from place to place, so z is part of the name and each bridge has its
        // own model.
        place.Model($"Rope bridge {z}", Timberwork.RopeBridge(east - west)).WithoutShadow();
        place.Put($"Rope bridge {z}", new((west + east) / 2, Ledge + 0.4f, z));

        float ToLedge(int side)
        {
            var x = road;
            while (land.At(new(x, z)) < Ledge) x += side * 0.5f;
            // One unit further, so that the end rests on the ledge and not on its rim.
            return x + side;
        }
    }

    /// <summary>Adds the people's fires above the road, in the middle of the view out of the town.</summary>
    void AddFireGate()
    {
        var gate = place.Model("Fire gate", FireGate.Make(crimson).Occlude(1.5f, 0.55f));
        foreach (var side in new[] { -1, 1 })
            gate.WithBox(Solid.Building, new(side * FireGate.Aside, 6, 0), new(FireGate.TowerSize + 1.6f, 20, FireGate.TowerSize + 1.6f));
        place.Model("Iron falls", FireGate.Falls()).WithoutShadow();
        AddFlames(radius: 1.25f, "Great fire");
        // AddGreatForge places this layout too, so a change here also shows above the square.
        place.Layout("Great smoke", $"""
            <ParticleSystem Material="Effects/Pall.mat" Pictures="4" Turn="-64 70 0" Rate="3" StartsFull="True" Radius="0.8" Angle="7" Life="5 7" Speed="2.4 3.6" Unrest="0.5"
                Size="3 4.6" ParticleSystem.Turn="-60 -10" Spin="-5 5" StartColor="8A6258FF">
              {ComesAndGoes(0.2f, "90")}
              {Grows(0.4f, 2)}
            </ParticleSystem>
            """);
        // Invariant keeps the point in the computed decimals on a system that writes a comma. The
        // object is placed FallTop above the foot, so taking FallTop off again puts the splashes
        // 0.2 above it.
        place.Layout("Falling iron", FormattableString.Invariant($"""
            <Object>
              <ParticleSystem Name="Drops" Rate="22" StartsFull="True" Shape="Box" BoxSize="0.6 0.2 0.4" Life="1.15 1.3" Speed="0 0.4" Gravity="1"
                  Size="0.07 0.16" Facing="Flight" Stretch="0.12" StartColor="FFB050FF"/>
              <ParticleSystem Name="Splashes" At="0 {0.2f - FireGate.FallTop} 0" Turn="-90 0 0" Rate="20" StartsFull="True" Radius="0.4" Angle="42" Life="0.4 0.8" Speed="2 4" Gravity="1"
                  Size="0.05 0.11" StartColor="FF9A40FF"/>
              <ParticleSystem Name="Fumes" At="0 {0.3f - FireGate.FallTop} 0" Turn="-90 0 0" Rate="1.6" StartsFull="True" Radius="0.6" Angle="14" Life="3 5" Speed="0.6 1.2" Unrest="0.3"
                  Size="1.2 2.4" ParticleSystem.Turn="0 360" Spin="-9 9" StartColor="FFD2A4FF">
                {ComesAndGoes(0.25f, "48")}
              </ParticleSystem>
            </Object>
            """));
        Light("Fire gate", new(fire, 1.4f, 24, 5), FireGate.Hearths);
        Shine("Fire gate", fireGate);
        var foot = land.On(fireGate);
        place.Put("Iron falls", foot);
        foreach (var hearth in FireGate.Hearths)
        {
            place.Put("Great fire", foot + hearth);
            place.Put("Great smoke", foot + hearth + new Vector3(0, 3, 0));
        }
        place.Put("Embers", foot);
        foreach (var x in new[] { -1, 1 })
            foreach (var z in new[] { -1, 1 })
            {
                var fall = land.On(fireGate + new Vector2(x * FireGate.FallAside, z * (FireGate.FallAhead + 0.5f)));
                SpillLight(new(fall.X, fall.Z), 6, fire.WithAlpha(0.6f));
                // The light lies on the ground under each fall, but the iron starts from the
                // gate's own foot, so the four falls begin level on uneven ground.
                place.Put("Falling iron", fall with { Y = foot.Y + FireGate.FallTop });
            }
    }

    void AddWorks()
    {
        AddFireGate();
        AddGreatForge();
        AddFarGates(farGates);
        AddRopeBridge(-74);
        AddRopeBridge(-196);
        place.Model("Kiln", Furnace.Kiln().Occlude(2, 0.5f)).WithBox(Solid.Building, new(0, 2, 0), new(5.6f, 6, 6.4f));
        Light("Kiln", new(new(1, 0.5f, 0.2f), 1.2f, 10, 1.3f), new Vector3(0, 0.9f, 3.1f));
        foreach (var (i, (x, z, yaw)) in kilns.Index())
        {
            Shine("Kiln", new(x, z), yaw);
            AddSmoke(new(x, z), 5.4f);
            // Kilns at even places in the table get pots, so inserting one changes which of those
            // after it have them.
            if (i % 2 == 0) Stand("Pots", Before(new(x, z), yaw + 55, 6.5f), yaw);
        }
        (float X, float Z, float Yaw)[] pots =
            [(-168, 84, 30), (206, 92, 10)];
        foreach (var (x, z, yaw) in pots)
            Stand("Pots", new(x, z), yaw);
    }
}
