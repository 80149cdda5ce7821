/*
 * Builds the place of arrival at the edge of the town, with its parapets, fires, molten iron and
 * fallen leaves, and the volcano far beyond. AddOverlook registers models, lights and particle
 * layouts by name and then places them by those names, so a name has to be registered before a
 * helper uses it. A fire consists of separate parts: Shine for the model's name and lights,
 * place.Put for flames or sparks, and AddPool for the glow on the ground. Whoever moves a fire
 * must move these parts together.
 */
using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>The edge of the town where players arrive, with a view over the whole land.</summary>
sealed partial class Canyon
{
    /// <summary>Metres to both sides of the way down that no wall may hide.</summary>
    const float OpenEdge = 34;

    static readonly Color teal = new(0.16f, 0.46f, 0.46f), fire = new(1, 0.55f, 0.24f), embers = new(1, 0.38f, 0.12f);

    void AddOverlook()
    {
        const float Piece = 7;
        place.Model("Parapet", Landmark.Parapet(Piece).Occlude(1, 0.6f))
            .WithBox(Solid.Obstacle, new(0, 0.2f, 0), new(Piece, 1.8f, 0.7f));
        // Pieces start 5.2 m from the middle, so their centres stand at 8.7, 15.7, 22.7 and 29.7 m
        // on both sides. This leaves 10.4 m open for the way down and ends at 33.2 m, just within
        // OpenEdge.
        foreach (var side in new[] { -1, 1 })
            for (var from = 5.2f; from < OpenEdge - 1; from += Piece)
                Stand("Parapet", new(side * (from + Piece / 2), WallLine));

        AddPost("Beacon", Furnace.Beacon(), 1.5f, 4);
        Light("Beacon", new(fire, 1.4f, 13, 2.4f), new Vector3(0, 3.4f, 0));
        AddFlames(radius: 0.5f);
        AddSmallFlames();
        // The turn lays the 10 m side of the box along the z axis, the way the streams and the
        // casting bed run.
        place.Layout("Sparks", """
            <ParticleSystem Turn="-90 0 0" Rate="9" StartsFull="True" Shape="Box" BoxSize="0.3 10 0.1" Life="1 2.4"
                Speed="0.4 1.1" Unrest="0.7" Size="0.03 0.07" StartColor="FFA050FF"/>
            """);
        foreach (var side in new[] { -1, 1 })
        {
            AddStream(new(side * 3.6f, 110.4f), 13.4f);
            AddStream(new(side * 4.4f, 162.6f), 10.5f);                             // the way up to the hall
            AddPool(land.On(new(side * 5.6f, WallLine + 1.6f)), 5, fire.WithAlpha(0.3f));
            Shine("Beacon", new(side * 5.6f, WallLine + 1.6f));
            place.Put("Flames", land.On(new(side * 5.6f, WallLine + 1.6f)) + new Vector3(0, 3.1f, 0));
        }

        foreach (var (x, z) in new[] { (-5.5f, 117), (5.5f, 117), (-10.5f, 126), (10.5f, 126), (-4.4f, 167.6f), (4.4f, 167.6f),
            (-7.4f, 162), (7.4f, 162) }) Burn(new(x, z));

        AddFirebird();
        AddCastingBed(new(-7.4f, 109.8f));
        AddOpenSmithy(new(6.2f, 109.4f), 120);
        place.Model("Fallen leaves", Household.Fallen(2.6f, 46, crimson, new(0.86f, 0.46f, 0.16f), new(0.72f, 0.30f, 0.14f),
            ochre).Paint(static corner => corner.Color * new Color(0.6f, 0.56f, 0.6f))).WithoutShadow();
        foreach (var (x, z, yaw) in new[] { (-12.2f, 116.6f, 200f), (7.4f, 114.5f, 30), (-1, 112, 110), (-2.2f, 156.4f, 20), (2.6f, 163.2f, 130),
            (-1.6f, 166.4f, 250), (1.2f, 158.8f, 70), (-5.2f, 147.6f, 180), (5.6f, 141.4f, 40), (-6.4f, 133.4f, 300) })
            Stand("Fallen leaves", new(x, z), yaw);
    }

    /// <summary>The place of the volcano, beyond the land. From the town it is seen beside the gate.</summary>
    static readonly Vector3 volcano = new(205, -4, -470);

    /// <summary>
    /// AddRocks keeps its mountains 170 m away from the same point, so moving volcano moves that
    /// gap too.
    /// </summary>
    void AddVolcano() => AddBurningMountain(volcano, 172, 235, yaw: 60);

    /// <summary>Adds the people's sign where players arrive, and the molten iron around it.</summary>
    void AddFirebird()
    {
        const float Away = FirebirdFloor.Radius + 0.82f;
        place.Model("Firebird", FirebirdFloor.Lay()).WithoutShadow();
        Stand("Firebird", Square);
        place.Model("Ring of iron", MoltenStream.Ring(Away)).WithoutShadow();
        // Offsets from the middle, 15 degrees apart: 0 gives (0, 0, Away) and 6 gives (Away, 0,
        // 0). The pattern only names the sine and cosine and matches any pair, so default is not
        // reached.
        Vector3[] around = [.. Enumerable.Range(0, 24).Select(static i => MathF.SinCos(i * MathF.Tau / 24) is var (sin,
            cos) ? new Vector3(sin * Away, 0, cos * Away) : default)];
        // Every third point carries a light, which makes 8 lights 45 degrees apart; the patches
        // below use all 24 points.
        Light("Ring of iron", new(embers, 0.7f, 4, 0), [.. around.Where(static (_, i) => i % 3 == 0).Select(static spot => spot with { Y = 0.7f })]);
        Shine("Ring of iron", Square);
        foreach (var spot in around) AddPool(land.On(Square) + spot * 1.06f, 1.6f, embers.WithAlpha(0.18f));
        AddStream(new(0, 135), 12.4f);

        place.Model("Fire bowl", Furnace.FireBowl());
        Light("Fire bowl", new(fire, 0.4f, 3.6f, 0.6f), new Vector3(0, 0.8f, 0));
        // The angles mirror each other across the z axis, as 18 does 342, and leave 36 degrees
        // free of bowls at both of its ends.
        foreach (var degrees in new[] { 18, 54, 72, 90, 108, 126, 162, 198, 234, 252, 270, 288, 306, 342 })
        {
            var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
            AddBowl(Square + new Vector2(sin, cos) * (Away + 1.3f));
        }
        foreach (var side in new[] { -1, 1 })
            foreach (var z in new[] { 104.6f, 107.6f, 110.6f, 113.6f }) AddBowl(new(side * 2.5f, z));

        void AddBowl(Vector2 point)
        {
            Shine("Fire bowl", point);
            place.Put("Small flames", land.On(point) + new Vector3(0, Furnace.BowlHearth, 0));
            AddPool(land.On(point), 1.3f, fire.WithAlpha(0.22f));
        }
    }

    /// <summary>Adds molten iron beside a way, and its light on the stones.</summary>
    void AddStream(Vector2 middle, float length)
    {
        // The mesh and its lights depend on the length, so the name carries it, and streams of
        // equal length share one name. The invariant format keeps "13.4" from becoming "13,4"
        // under another culture.
        var stream = FormattableString.Invariant($"Stream of {length} m");
        place.Model(stream, MoltenStream.Run(length)).WithoutShadow();
        // Five lights a fifth of the length apart: for 13.4 m they stand at -5.36, -2.68, 0, 2.68
        // and 5.36 m from the middle.
        Light(stream, new(embers, 0.8f, 4, 0), [.. Enumerable.Range(-2, 5).Select(i => new Vector3(0, 0.7f, length / 5 * i))]);
        Shine(stream, middle);
        // Each patch takes its own ground height, so the glow follows a slope. A stream of 13.4 m
        // gets 9 patches, from 0.75 to 12.75 m along it.
        for (var along = 0.75f; along < length; along += 1.5f) AddPool(land.On(middle + new Vector2(0, along - length / 2)), 1.7f,
            embers.WithAlpha(0.2f));
        place.Put("Sparks", land.On(middle) + new Vector3(0, 0.1f, 0));
    }

    void AddCastingBed(Vector2 middle)
    {
        var size = new Vector2(4.4f, 9);
        place.Model("Casting bed", Furnace.CastingBed(size)).WithBox(Solid.Obstacle, new(0, 0.3f, 0), new(size.X + 0.8f, 1.2f, size.Y + 0.8f));
        place.Layout("Vapour", $"""
            <ParticleSystem Turn="-90 0 0" Rate="2.4" StartsFull="True" Shape="Box" BoxSize="3.4 8 0.1" Life="3 5"
                Speed="0.3 0.7" Size="1.2 2.6" ParticleSystem.Turn="0 360" Spin="-9 9" StartColor="FFC890FF">
              {ComesAndGoes(0.35f, "38")}
            </ParticleSystem>
            """);
        Light("Casting bed", new(embers, 0.7f, 5, 0), new Vector3(0, 0.9f, -3), new(0, 0.9f, 0), new(0, 0.9f, 3));
        Shine("Casting bed", middle);
        place.Put("Vapour", land.On(middle) + new Vector3(0, 0.5f, 0));
        place.Put("Sparks", land.On(middle) + new Vector3(0, 0.3f, 0));
        foreach (var along in new[] { -3, 0, 3 }) AddPool(land.On(middle + new Vector2(0, along)) + new Vector3(0, 0.24f, 0), 3.2f,
            embers.WithAlpha(0.16f));
    }

    /// <summary>Adds a basin of burning coals, and its light on the ground.</summary>
    void Burn(Vector2 point)
    {
        Shine("Brazier", point);
        place.Put("Flames", land.On(point) + new Vector3(0, 1.5f, 0), scale: 0.8f);
        AddPool(land.On(point), 3.8f, fire.WithAlpha(0.3f));
    }

    void AddOpenSmithy(Vector2 point, float yaw)
    {
        Furnish(("Smithy", point.X, point.Y, yaw));
        // The offset is in the smithy's own coordinates. The matrix is built from the same point
        // and yaw as the furnishing above, so that the flames stay in the hearth when the smithy
        // is turned or moved.
        var hearth = Vector3.Transform(new(-1.9f, 0.95f, -0.3f), Place.PlaceOf(new("Smithy", "", land.On(point), new(0, yaw, 0), 1)));
        place.Put("Flames", hearth, scale: 0.7f);
        // Only x and z of the hearth are kept, because the glow belongs on the ground and not 0.95
        // m above it.
        AddPool(land.On(new(hearth.X, hearth.Z)), 3.6f, fire.WithAlpha(0.5f));
    }
}
