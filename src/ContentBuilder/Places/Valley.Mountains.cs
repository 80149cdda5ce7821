using Vantor.ContentBuilder.Modelling;

namespace Vantor.ContentBuilder.Places;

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
        foreach (var (beyond, spacing, height) in new[] { (24f, 46f, 0.75f), (85, 74, 1.35f) })
        {
            var half = (max - min) / 2 + new Vector2(beyond);
            var around = 4 * (half.X + half.Y);
            for (var along = 0f; along < around - spacing / 2; along += spacing * (0.8f + 0.4f * chance.NextSingle()))
            {
                var turn = along / around * MathF.Tau;
                var (sin, cos) = MathF.SinCos(turn);
                var corners = MathF.Pow(MathF.Abs(sin) / half.X, 5) + MathF.Pow(MathF.Abs(cos) / half.Y, 5);
                var edge = MathF.Pow(corners, -0.2f);                        // a square with round corners
                var point = (min + max) / 2 + new Vector2(sin, cos) * edge;
                var scale = height * (0.6f + 0.75f * chance.NextSingle());
                place.Put($"Mountain {chance.Next(Kinds) + 1}", new(point.X, -4, point.Y), chance.Next(360), scale);
            }
        }
    }
}
