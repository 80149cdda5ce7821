/*
 * Feeds the one Arena class with the values that make three different halls of it. A Look goes to
 * the constructor, its Number on to Zone, and the building and colouring methods read the rest
 * from it. The constructor arguments are needed for each hall; guard, crest, crystals and paints
 * have defaults, which an initialiser may replace.
 */
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>The halls: one on fire, one in the water, one full of whispers.</summary>
sealed partial class Arena
{
    /// <summary>
    /// Channel also steers code: the hall with waterSurface gets wet, greenish stones in Ground and
    /// no craters in AddScars, while the two with Volcano.Lava get craters of that surface.
    /// </summary>
    public static readonly Look[] Looks =
    [
        new(13, static radius => Mosaic.Fire(radius, new(0.34f, 0.40f, 0.56f), new(0.12f, 0.12f, 0.18f)), Flame: new(1, 0.50f, 0.16f),
            Day: new(0.62f, 0.80f, 1),
            Slabs: new(0.40f, 0.37f, 0.42f), Worn: new(0.25f, 0.23f, 0.29f), Inlay: new(0.86f, 0.56f, 0.26f), Banner: new(0.46f, 0.05f, 0.05f),
            Volcano.Lava, Air: ("FFA050", "4A2A28"), Light: ("E4E8FF", "5468A8", "8A5038", "4A3450"), Heaven: ("2C4478", "A8C8FF")),
        new(23, static radius => Mosaic.Lotus(radius, new(0.66f, 0.58f, 0.34f), new(0.14f, 0.34f, 0.44f)), Flame: new(0.40f, 0.85f, 1),
            Day: new(1, 0.88f, 0.64f),
            Slabs: new(0.31f, 0.38f, 0.43f), Worn: new(0.20f, 0.27f, 0.33f), Inlay: new(0.56f, 0.50f, 0.30f), Banner: new(0.10f, 0.30f, 0.48f),
            waterSurface, Air: ("A8F0FF", "8CB4BC"), Light: ("FFE4B8", "56748C", "2E626C", "2A4450"), Heaven: ("4A6070", "FFE0B0"))
        {
            Crest = Heraldry.Lotus,
        },
        new(24, static radius => Mosaic.Moon(radius, new(0.74f, 0.62f, 0.40f), new(0.24f, 0.18f, 0.36f)), Flame: new(0.42f, 1, 0.68f),
            Day: new(0.62f, 1, 0.86f),
            Slabs: new(0.34f, 0.31f, 0.42f), Worn: new(0.22f, 0.20f, 0.31f), Inlay: new(0.66f, 0.52f, 0.40f), Banner: new(0.32f, 0.16f, 0.46f),
            Volcano.Lava, Air: ("B8FFD8", "9A88B4"), Light: ("DCFFF0", "46748A", "3A4460", "1A4248"), Heaven: ("245450", "B8FFE0"))
        {
            // Mesh and eyes are replaced together, because the eyes' places belong to one carving.
            Guard = (static () => Idol.Owl(2600).Paint(static corner => corner.Color * new Color(1.7f, 1.7f, 1.7f)), Idol.OwlEyes),
            Crest = Heraldry.Star,
            HasCrystals = true,
            Paints = Paints.Azure.WithLava(new(0.16f, 0.62f, 0.42f)),
        },
    ];
}
