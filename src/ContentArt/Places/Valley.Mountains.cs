using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>Hills and towers of rock around the valley.</summary>
sealed partial class Valley
{
    static readonly Vector2 craneRock = new(-59, 200);

    /// <summary>
    /// The mountains that players see over the roofs of the square when they arrive: great ones on both sides, needles between them in the distance,
    /// and two more over the gate at the street's end.
    /// </summary>
    static readonly (int Kind, float X, float Z, float Size)[] overRoofs =
    [
        (1, -205, 372, 1.55f), (4, -92, 455, 1.35f), (3, -300, 560, 2.1f), (2, 248, 376, 1.62f),
        (4, 148, 520, 1.6f), (1, 330, 330, 1.5f), (3, 250, 640, 2.3f), (1, 26, 560, 2.2f), (2, -34, 640, 1.7f),
    ];

    /// <summary>Clouds on those mountains.</summary>
    static readonly (float X, float Z, float Height, float Size)[] clouds =
    [
        (-180, 322, 92, 42), (-262, 330, 112, 52), (-112, 408, 104, 40), (-40, 500, 92, 56),
        (216, 318, 118, 44), (286, 312, 106, 54), (128, 462, 112, 46), (44, 560, 96, 60),
    ];

    void AddMountains()
    {
        const int Kinds = RangePainter.Kinds;
        for (var kind = 0; kind < Kinds; kind++) place.Model($"Mountain {kind + 1}", RangePainter.Stand(kind, Color.White)).WithoutShadow();

        // Rock behind the passes hides the end of the world.
        foreach (var (x, z, yaw) in farGates)
        {
            var (sin, cos) = MathF.SinCos(yaw * MathF.PI / 180);
            foreach (var aside in new[] { -21, 14 })
            {
                var foot = new Vector2(x - sin * 48 + cos * aside, z - cos * 48 - sin * aside);
                PutMountain($"Mountain {2 + aside / 14}", foot, 0, (0.9f + aside * 0.006f) * Skyline(foot));
            }
        }

        // The rock of cranes is seen over the roofs beside the arch.
        AddCraneRock("Crane rock", triangles: 2000);
        Stand("Crane rock", craneRock, 162, 0.5f, sunk: 2, name: "Mountain of cranes");

        AddHills("Near hills", beyond: 6, height: 22, seed: 3,
            static up => Color.Lerp(new(0.42f, 0.50f, 0.38f), new(0.66f, 0.70f, 0.62f), up), Skyline);
        AddHills("Far hills", beyond: 75, height: 44, seed: 5,
            static up => Color.Lerp(new(0.46f, 0.52f, 0.44f), new(0.62f, 0.66f, 0.62f), up), Skyline);

        var chance = new Random(4);
        AddRanges("Mountain", Kinds, chance, point => 0.95f * Skyline(point));
        foreach (var (kind, x, z, size) in overRoofs) PutMountain($"Mountain {kind}", new(x, z), 0, size);
        foreach (var (x, z, height, size) in clouds) LayMist(new(x, z), height, size, chance);
    }

    /// <summary>The scale of mountains at a point: lower above the northern gate, where players look when they arrive.</summary>
    static float Skyline(Vector2 point) =>
        Ease.Mix(0.36f, 1, Ease.Step(6, 30, MathF.Abs(MathF.Atan2(point.X, point.Y - 20) * 180 / MathF.PI)));
}
