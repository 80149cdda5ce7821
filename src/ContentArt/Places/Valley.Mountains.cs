using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>Hills and towers of rock around the valley.</summary>
sealed partial class Valley
{
    static readonly Vector2 craneRock = new(-59, 200);

    void AddMountains()
    {
        const int Kinds = 5;
        for (var kind = 0; kind < Kinds; kind++)
            place.Model($"Mountain {kind + 1}", Rock.Mountain(kind * 3 + 1, 100, 30).Occlude(12, 0.4f, 24))
                .WithoutShadow();

        // Whoever looks through a pass sees rock, not the end of the world.
        foreach (var (x, z, yaw) in farGates)
        {
            var (sin, cos) = MathF.SinCos(yaw * MathF.PI / 180);
            foreach (var aside in new[] { -21, 14 })
            {
                var foot = new Vector2(x - sin * 48 + cos * aside, z - cos * 48 - sin * aside);
                place.Put($"Mountain {2 + aside / 14}", new(foot.X, -4, foot.Y), aside * 9, (0.9f + aside * 0.006f) * Skyline(foot));
            }
        }

        // The rock of cranes, from which the town has its name, stands over the roofs beside the arch.
        place.Model("Crane rock", Wonder.CraneRock(fallSurface)).WithBox(Solid.Building, new(0, 10, -3), new(48, 30, 44));
        Stand("Crane rock", craneRock, 162, 0.84f, sunk: 2, name: "Mountain of cranes");

        AddHills("Near hills", beyond: 6, height: 22, seed: 3, static up => Color.Lerp(new(0.42f, 0.50f, 0.38f), new(0.66f, 0.70f, 0.62f), up), Skyline);
        AddHills("Far hills", beyond: 75, height: 44, seed: 5, static up => Color.Lerp(new(0.46f, 0.52f, 0.44f), new(0.62f, 0.66f, 0.62f), up), Skyline);

        // Towers stand together in groups. Between them the sky comes down to the hills.
        var chance = new Random(4);
        Surround("Mountain", Kinds, beyond: 44, spacing: 45, chance, point => 0.85f * Group(point, 0.05f) * Skyline(point));
        Surround("Mountain", Kinds, beyond: 125, spacing: 70, chance, point => 1.5f * Group(point, -0.25f) * Skyline(point));
    }

    /// <summary>Above the northern gate, where newcomers look, the mountains are lower and leave room for the sky.</summary>
    static float Skyline(Vector2 point) =>
        Ease.Mix(0.36f, 1, Ease.Step(6, 30, MathF.Abs(MathF.Atan2(point.X, point.Y - 20) * 180 / MathF.PI)));

    /// <summary>The size of the mountains at a place: 0 between two groups.</summary>
    float Group(Vector2 point, float gap)
    {
        var size = noise.Cloud(point.X / 120 + 4, point.Y / 120, 2);
        return size < gap ? 0 : 0.75f + 0.6f * (size - gap);
    }
}
