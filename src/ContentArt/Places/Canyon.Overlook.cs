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
        foreach (var side in new[] { -1, 1 })
        {
            var channel = new Vector2(side * 3.6f, 110);
            Stand("Ember channel", channel);
            for (var along = -4.5f; along <= 4.5f; along += 1.5f)
                AddPool(land.On(channel + new Vector2(0, along)), 1.5f, fire.WithAlpha(0.32f));
            AddPool(land.On(new(side * 5.6f, WallLine + 1.6f)), 5, fire.WithAlpha(0.4f));
            Shine("Beacon", new(side * 5.6f, WallLine + 1.6f));
            place.Put("Flames", land.On(new(side * 5.6f, WallLine + 1.6f)) + new Vector3(0, 3.1f, 0));
        }

        var basin = new Vector2(4.4f, 9);
        place.Model("Quenching basin", Furnace.Basin(basin).Occlude(1, 0.7f).Add(Water(basin)))
            .WithBox(Solid.Obstacle, new(0, 0.3f, 0), new(basin.X + 0.8f, 1.2f, basin.Y + 0.8f));
        place.Layout("Vapour", """
            <ParticleSystem Turn="-90 0 0" Rate="2.4" StartsFull="True" Shape="Box" BoxSize="3.4 8 0.1" Life="3 5"
                Speed="0.3 0.7" Size="1.2 2.6" ParticleSystem.Turn="0 360" Spin="-9 9" StartColor="FFE6C8FF">
              <ParticleSystem.ColorOverLife>
                <ColorKey At="0" Color="FFFFFF00"/>
                <ColorKey At="0.35" Color="FFFFFF50"/>
                <ColorKey At="1" Color="FFFFFF00"/>
              </ParticleSystem.ColorOverLife>
            </ParticleSystem>
            """);
        AddOpenSmithy(new(-7.6f, 111.5f), 345);
        Stand("Quenching basin", new(7, 110));
        place.Put("Vapour", land.On(new(7, 110)) + new Vector3(0, 0.5f, 0));
    }

    void AddOpenSmithy(Vector2 point, float yaw)
    {
        Furnish(("Smithy", point.X, point.Y, yaw));
        var hearth = Vector3.Transform(new(-1.9f, 0.95f, -0.3f), Place.PlaceOf(new("Smithy", "", land.On(point), new(0, yaw, 0), 1)));
        place.Put("Flames", hearth, scale: 0.7f);
        AddPool(land.On(new(hearth.X, hearth.Z)), 3.6f, fire.WithAlpha(0.5f));
    }

    /// <summary>Still water from edge to edge of a basin.</summary>
    static MeshSketch Water(Vector2 size)
    {
        var water = MeshSketch.Plate(size.X, size.Y).Move(0, 0.3f, 0).Cover(waterSurface).Paint(new Color(0.42f, 1, 0.98f, 0.62f));
        foreach (ref var corner in water.Corners) corner.Normal = Vector3.UnitY;
        return water;
    }
}
