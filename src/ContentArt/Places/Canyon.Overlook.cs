using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>
/// The edge of the town, where people arrive: fires on both sides of the way down, water in which blades are hardened, and
/// beyond a low parapet the whole land.
/// </summary>
sealed partial class Canyon
{
    /// <summary>Metres to both sides of the way down that no wall hides.</summary>
    const float OpenEdge = 34;

    static readonly Color teal = new(0.16f, 0.46f, 0.46f), fire = new(1, 0.55f, 0.24f);

    void AddOverlook()
    {
        const float Piece = 7;
        place.Model("Parapet", Landmark.Parapet(Piece).Occlude(1, 0.6f))
            .WithBox(Solid.Obstacle, new(0, 0.2f, 0), new(Piece, 1.8f, 0.7f));
        foreach (var side in new[] { -1, 1 })
            for (var from = 5.2f; from < OpenEdge - 1; from += Piece)
                Stand("Parapet", new(side * (from + Piece / 2), WallLine));

        AddPost("Beacon", Furnace.Beacon(), 1.5f, 4);
        Light("Beacon", new(fire, 1.4f, 13, 2.4f), new Vector3(0, 3.4f, 0));
        AddFlames(radius: 0.5f);
        place.Model("Ember channel", Furnace.Channel(10.5f)).WithoutShadow();
        Light("Ember channel", new(fire, 1.7f, 7, 0), [.. Enumerable.Range(-2, 5).Select(static i => new Vector3(0, 0.7f, 2 * i))]);
        place.Layout("Sparks", """
            <ParticleSystem Turn="-90 0 0" Rate="9" StartsFull="True" Shape="Box" BoxSize="0.3 10 0.1" Life="1 2.4"
                Speed="0.4 1.1" Unrest="0.7" Size="0.03 0.07" StartColor="FFA050FF"/>
            """);
        foreach (var side in new[] { -1, 1 })
        {
            AddEmbers(new(side * 3.6f, 110));
            AddEmbers(new(side * 4.4f, 162.6f));                                    // the way up to the hall
            AddPool(land.On(new(side * 5.6f, WallLine + 1.6f)), 5, fire.WithAlpha(0.4f));
            Shine("Beacon", new(side * 5.6f, WallLine + 1.6f));
            place.Put("Flames", land.On(new(side * 5.6f, WallLine + 1.6f)) + new Vector3(0, 3.1f, 0));
        }

        foreach (var (x, z) in new[] { (-8.2f, 119.6f), (9.4f, 119.4f), (-10.5f, 126), (10.5f, 126), (-4.4f, 167.6f), (4.4f, 167.6f),
            (-7.4f, 162), (7.4f, 162) }) Burn(new(x, z));

        var basin = new Vector2(4.4f, 9);
        place.Model("Quenching basin", Furnace.Basin(basin).Occlude(1, 0.7f).Add(Water(basin)))
            .WithBox(Solid.Obstacle, new(0, 0.3f, 0), new(basin.X + 0.8f, 1.2f, basin.Y + 0.8f));
        place.Layout("Vapour", $"""
            <ParticleSystem Turn="-90 0 0" Rate="2.4" StartsFull="True" Shape="Box" BoxSize="3.4 8 0.1" Life="3 5"
                Speed="0.3 0.7" Size="1.2 2.6" ParticleSystem.Turn="0 360" Spin="-9 9" StartColor="FFE6C8FF">
              {ComesAndGoes(0.35f, "50")}
            </ParticleSystem>
            """);
        AddOpenSmithy(new(6.2f, 109.4f), 120);
        place.Layout("Drops", """
            <ParticleSystem Rate="2.4" StartsFull="True" Shape="Box" BoxSize="3.4 0.02 8" Life="1.6 2.4" Speed="0 0" Size="0.7 1.5" Facing="Ground" StartColor="FFE2B8FF">
              <ParticleSystem.ColorOverLife>
                <ColorKey At="0" Color="FFFFFF48"/>
                <ColorKey At="1" Color="FFFFFF00"/>
              </ParticleSystem.ColorOverLife>
            </ParticleSystem>
            """);
        var pool = new Vector2(-7, 110);                                         // the sun is mirrored there for those who arrive
        Stand("Quenching basin", pool);
        place.Put("Vapour", land.On(pool) + new Vector3(0, 0.5f, 0));
        place.Put("Drops", land.On(pool) + new Vector3(0, 0.34f, 0));
        place.Model("Fallen leaves", Household.Fallen(2.6f, 46, crimson, new(0.86f, 0.46f, 0.16f), new(0.72f, 0.30f, 0.14f), ochre).Paint(static corner => corner.Color * new Color(0.6f, 0.56f, 0.6f))).WithoutShadow();
        foreach (var (x, z, yaw) in new[] { (-4.2f, 117.5f, 0f), (3.9f, 124.4f, 80), (-3.4f, 121.6f, 140), (-9.8f, 115.6f, 200), (2.2f, 118.6f, 290), (7.4f, 114.5f, 30), (-1, 112, 110), (-2.2f, 156.4f, 20), (2.6f, 163.2f, 130), (-1.6f, 166.4f, 250), (1.2f, 158.8f, 70), (-5.2f, 147.6f, 180), (5.6f, 141.4f, 40), (-6.4f, 133.4f, 300) })
            Stand("Fallen leaves", new(x, z), yaw);
    }

    /// <summary>Where the mountain stands from which the people have their fire: beyond the land, beside the gate for whoever looks out of the town.</summary>
    static readonly Vector3 volcano = new(205, -4, -470);

    void AddVolcano() => AddBurningMountain(volcano, 190, 235, yaw: 160);

    /// <summary>Embers in a channel beside a way, and their light on the stones.</summary>
    void AddEmbers(Vector2 channel)
    {
        Shine("Ember channel", channel);
        for (var along = -4.5f; along <= 4.5f; along += 1.5f)
            AddPool(land.On(channel + new Vector2(0, along)), 2.4f, fire.WithAlpha(0.34f));
        place.Put("Sparks", land.On(channel) + new Vector3(0, 0.1f, 0));
    }

    /// <summary>A basin of coals that burns, and its light on the ground.</summary>
    void Burn(Vector2 point)
    {
        Shine("Brazier", point);
        place.Put("Flames", land.On(point) + new Vector3(0, 1.5f, 0), scale: 0.8f);
        AddPool(land.On(point), 4.6f, fire.WithAlpha(0.46f));
    }

    void AddOpenSmithy(Vector2 point, float yaw)
    {
        Furnish(("Smithy", point.X, point.Y, yaw));
        var hearth = Vector3.Transform(new(-1.9f, 0.95f, -0.3f), Place.PlaceOf(new("Smithy", "", land.On(point), new(0, yaw, 0), 1)));
        place.Put("Flames", hearth, scale: 0.7f);
        AddPool(land.On(new(hearth.X, hearth.Z)), 3.6f, fire.WithAlpha(0.5f));
    }

    /// <summary>Still water from edge to edge of a basin, black with soot below: only what glows is mirrored in it.</summary>
    static MeshSketch Water(Vector2 size)
    {
        var surface = MeshSketch.Plate(size.X, size.Y).Move(0, 0.3f, 0).Cover(puddleSurface);
        foreach (ref var corner in surface.Corners) corner.Normal = Vector3.UnitY;
        return MeshSketch.Plate(size.X, size.Y).Move(0, 0.24f, 0).Of(Stuff.Plain, new(0.10f, 0.07f, 0.08f)).Add(surface);
    }
}
