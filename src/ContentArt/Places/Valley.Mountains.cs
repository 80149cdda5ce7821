using Vantor.ContentArt.Modelling;

namespace Vantor.ContentArt.Places;

/// <summary>The towers of rock behind the valley's walls.</summary>
sealed partial class Valley
{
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
                place.Put($"Mountain {2 + aside / 14}",
                    new(x - sin * 48 + cos * aside, -4, z - cos * 48 - sin * aside), aside * 9, 0.9f + aside * 0.006f);
        }

        // Two rows, the farther one higher, as far apart as mountains are wide.
        var chance = new Random(4);
        Surround("Mountain", Kinds, beyond: 24, spacing: 46, chance, static _ => 0.75f);
        Surround("Mountain", Kinds, beyond: 85, spacing: 74, chance, static _ => 1.35f);
    }
}
