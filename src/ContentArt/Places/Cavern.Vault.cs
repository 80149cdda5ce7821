using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>The vault over the halls, and the shafts in it.</summary>
sealed partial class Cavern
{
    /// <summary>The surface of the vault. People see it from below, and the sun's rays meet it from above.</summary>
    static readonly Surface vaultSurface = Rock.Surface with { Name = "Vault", IsTwoSided = true };

    static readonly Color vaultColor = new(0.30f, 0.34f, 0.36f);

    /// <summary>Metres of the vault's height: enough for the view over a fighter's shoulder, and more over the middle of a hall.</summary>
    float Vault(Vector2 point)
    {
        var spikes = Math.Max(0, noise.At(point.X / 5, point.Y / 5 + 40));
        return 22 + 9 * Ease.Step(2, -20, toRock.At(point)) + 3 * noise.Cloud(point.X / 20, point.Y / 20 + 60, 2)
            - 9 * spikes * spikes + Floor(point);
    }

    void AddVault()
    {
        const float Spacing = 3;
        const int Count = 88;
        var knots = new Vector3?[Count + 1, Count + 1];
        for (var row = 0; row <= Count; row++)
            for (var column = 0; column <= Count; column++)
                knots[column, row] = Knot(min + new Vector2(column, row) * Spacing);

        var vault = new MeshSketch();
        for (var row = 0; row < Count; row++)
            for (var column = 0; column < Count; column++)
                if (toRock.At(min + new Vector2(column + 0.5f, row + 0.5f) * Spacing) < 9
                    && knots[column, row] is { } a && knots[column + 1, row] is { } b
                    && knots[column + 1, row + 1] is { } c && knots[column, row + 1] is { } d)
                    vault.Quad(new Corner(a), new(b), new(c), new(d));
        vault.Smooth(60).Texture(corner => new(corner.Position.X / 14, corner.Position.Z / 14)).Paint(vaultColor);
        place.Model("Vault", vault.Cover(vaultSurface).Mirror());
        place.Put("Vault");

        place.Layout("Dust", """
            <ParticleSystem Rate="7" StartsFull="True" Shape="Box" BoxSize="13 7 13" Life="7 11" Speed="0.02 0.1"
                Unrest="0.12" Size="0.03 0.06" StartColor="FFF2D0B0"/>
            """);
        for (var shaft = 0; shaft < shafts.Length; shaft++)
            AddShaft($"Shaft {shaft + 1}", shafts[shaft].Middle, shafts[shaft].Radius);

        // Knots near a hole move onto its rim, and those in it are left out.
        Vector3? Knot(Vector2 point)
        {
            foreach (var (middle, radius) in shafts)
            {
                var away = Vector2.Distance(point, middle);
                if (away < radius - Spacing * 0.55f) return null;
                if (away < radius + Spacing * 0.55f) point = middle + (point - middle) / away * radius;
            }
            return new(point.X, Vault(point), point.Y);
        }
    }

    /// <summary>Adds a chimney in the rock with the day at its end, and the light that falls out of it.</summary>
    void AddShaft(string name, Vector2 middle, float radius)
    {
        const int Around = 44;
        var floor = land.At(middle);
        Vector3[][] rings = [.. Enumerable.Range(0, 4).Select(Ring)];
        var top = rings[^1].Average(static point => point.Y);
        var chimney = MeshSketch.Loft(rings, startCap: false, endCap: false).Flip().Smooth(50)
            .Texture(corner => new(corner.TexCoord.X * 3, corner.Position.Y / 14))
            .Paint(corner => Color.Lerp(new(0.42f, 0.46f, 0.46f), Color.White, (corner.Position.Y - top + 15) / 13));

        // A brim closes the gap that the vault's coarse triangles leave around the hole.
        Vector3[] brim = [.. rings[0].Select(static point =>
            point + Vector3.Normalize(point with { Y = 0 }) * 4 + new Vector3(0, 2.5f, 0))];
        chimney.Add(MeshSketch.Loft([brim, rings[0]], startCap: false, endCap: false).Paint(vaultColor));

        var end = MeshSketch.Cap([.. rings[^1].Select(point => point with { Y = top - 0.5f })]).Flip()
            .Of(Stuff.Plain, new(0.92f, 0.93f, 0.85f)).Cover(Grotto.Shining);
        place.Model(name).Add(
        [
            new ModelNode("Chimney") { Mesh = chimney.Cover(vaultSurface).Mirror() },
            new ModelNode("Day") { Mesh = end.Mirror() }.WithoutShadow(),
            new ModelNode("Light") { Mesh = Beam(radius, top - 1) }.WithoutShadow(),
        ]);
        place.Put(name, new(middle.X, floor, middle.Y));
        place.Put("Dust", new(middle.X, floor + 4, middle.Y), scale: radius / 8);

        Vector3[] Ring(int ring) => [.. MeshSketch.Ring(default, radius, radius, Around).Select(point =>
        {
            var rough = ring == 0 ? 0 : 0.3f * noise.Cloud(point.X / 7 + ring * 0.3f, point.Z / 7, 2);
            var wide = 1.04f - 0.06f * ring + rough;
            var spot = middle + new Vector2(point.X, point.Z) * wide;
            return new Vector3(point.X * wide, Vault(spot) - 0.8f + ring * 5 - floor, point.Z * wide);
        })];
    }

    /// <summary>Upright cards through one axis, which together look like lit air.</summary>
    static MeshSketch Beam(float radius, float height)
    {
        const int Cards = 4;
        var light = new MeshSketch();
        for (var card = 0; card < Cards; card++)
        {
            var (sin, cos) = MathF.SinCos(card * MathF.PI / Cards);
            light.Quad(Spot(-1, 0), Spot(1, 0), Spot(1, 1), Spot(-1, 1));

            Corner Spot(float side, float up)
            {
                var away = side * radius * 1.15f;
                return new(new(cos * away, up * height + 0.1f, sin * away))
                {
                    TexCoord = new(0.5f + side * 0.5f, 0.5f),
                    Color = new(0.95f, 0.93f, 0.78f, Ease.Mix(0.04f, 0.17f, up) * Math.Min(1, 7 / radius)),
                };
            }
        }
        return light.Cover(beam);
    }
}
