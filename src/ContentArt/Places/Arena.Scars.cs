/*
 * Strews a hall with relics at fixed places and, where its channel is not water, with glowing
 * craters. AddScars first registers models under names and then stands them by those names, so a
 * new name in the table needs a model here too. Build calls it after the land is shaped.
 */
using Vantor.ContentArt.Modelling;

namespace Vantor.ContentArt.Places;

/// <summary>The remains of earlier fights in a hall.</summary>
sealed partial class Arena
{
    /// <summary>
    /// The relics' places in degrees and metres from the middle, how far each is turned, and its size. The ways from door to door stay free.
    /// </summary>
    static readonly (string Relic, float Angle, float Away, float Yaw, float Size)[] relics =
    [
        ("Sword", 52, 24, 20, 1.25f), ("Halberd", 64, 27, 130, 1.1f), ("Shield", 46, 27.5f, 200, 1), ("Sword", 112, 26, 250, 1),
            ("Halberd", 128, 23.5f, 60, 0.9f),
        ("Sword", 232, 25, 160, 1.4f), ("Shield", 240, 28, 10, 1.1f), ("Halberd", 249, 24, 300, 1.2f), ("Sword", 302, 24, 80, 1.1f),
        ("Halberd", 316, 27, 220, 1), ("Sword", 322, 23, 330, 0.85f),
    ];

    void AddScars()
    {
        // A crystal hall registers only this one model, so the loop below must choose its names by
        // the same flag.
        if (look.HasCrystals) place.Model("Crystals", Grotto.Crystals(5, 11).Scale(3.2f))
            .WithBox(Solid.Obstacle, new(0, 1.5f, 0), new(1.6f, 4, 1.6f));
        else
        {
            place.Model("Sword", Relic.Sword().Turn(Vector3.UnitX, 14).Occlude(1, 0.5f))
                .WithBox(Solid.Obstacle, new(0, 1.5f, 0.3f), new(0.9f, 4, 0.9f));
            place.Model("Halberd", Relic.Halberd(look.Banner).Turn(Vector3.UnitZ, -11).Occlude(1, 0.5f))
                .WithBox(Solid.Obstacle, new(0.2f, 1.5f, 0), new(0.6f, 4, 0.6f));
            place.Model("Shield", Relic.Shield(look.Banner).Turn(Vector3.UnitX, 16).Move(0, 0.35f, 0).Occlude(1, 0.5f))
                .WithBox(Solid.Obstacle, new(0, 0.4f, 0), new(2.4f, 1, 2.4f));
        }
        // The table's angles are in degrees, and dividing by Degrees gives radians: 52 becomes
        // about 0.91.
        foreach (var (relic, angle, away, yaw, size) in relics) Stand(look.HasCrystals ? "Crystals" : relic,
            Outwards(angle / Degrees) * away, yaw, size);

        if (look.Channel != waterSurface)
        {
            // By their radius the craters stay between the sign and the relics: the nearest edge
            // is at 13.5 - 3.6 = 9.9, past Sign at 9, and the farthest at 19 + 3.4 = 22.4, where
            // the relics begin at 23.
            foreach (var (i, (angle, away, radius)) in new[] { (74f, 15f, 4.6f), (205f, 13.5f, 3.6f), (286f, 17f, 5f),
                (150f, 19f, 3.4f), (24f, 18f, 3.2f) }.Index())
            {
                // Radius and seed differ from crater to crater, so each needs a model name of its
                // own.
                place.Model($"Crater {i}", Relic.Crater(radius, look.Channel, seed: i + 3)).WithoutShadow();
                var spot = Outwards(angle / Degrees) * away;
                Stand($"Crater {i}", spot);
                lamps.Add(new(spot.X, Floor + 0.7f, spot.Y), look.Flame, radius * 2);
            }
        }
    }
}
