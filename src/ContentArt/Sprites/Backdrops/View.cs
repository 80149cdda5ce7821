using SkiaSharp;

namespace Vantor.ContentArt;

/// <summary>One mountain as shares of the painting's width and height; distance 1 is the horizon.</summary>
/// <param name="Trees">How many pines grow on it.</param>
/// <param name="Pavilion">Where a pavilion stands on it; 0 is for none, as with the waterfall.</param>
readonly record struct Place(
    float X, float Foot, float Height, float Reach, float Steepness, float Distance, int Trees = 0, float Pavilion = 0, float Waterfall = 0);

/// <param name="air">The colour of the near air.</param>
/// <param name="ground">How high the banks are in a column of the painting.</param>
delegate void Details(Sketch sketch, SKColor air, Func<float, float> ground);

/// <summary>What a landscape shows, from far to near.</summary>
/// <param name="Disc">Where sun or moon stand and how large they are, as shares of width, height and height.</param>
/// <param name="Banks">What the painter stands on: their feet lie below the picture.</param>
/// <param name="Details">Draws with the fine brush what is before the mountains.</param>
sealed partial record View(Hour Hour, Vector3 Disc, Place[] Places, Place[] Banks, Details Details)
{
    /// <summary>A quiet lake between pillars of rock: the game's own picture. Its name stands in the clear sky, with the sun behind a letter.</summary>
    public static View Lake(Hour hour) => new(hour, new(0.555f, 0.238f, 0.098f),
    [
        new(0.10f, 0.60f, 0.22f, 0.16f, 0, 1), new(0.33f, 0.60f, 0.16f, 0.15f, 0, 1),
        new(0.52f, 0.60f, 0.09f, 0.13f, 0, 1), new(0.70f, 0.60f, 0.13f, 0.14f, 0, 1),
        new(0.93f, 0.60f, 0.24f, 0.17f, 0, 1),

        new(0.385f, 0.66f, 0.20f, 0.050f, 0.7f, 0.78f), new(0.30f, 0.66f, 0.36f, 0.062f, 0.9f, 0.78f),
        new(0.245f, 0.66f, 0.28f, 0.058f, 0.8f, 0.74f), new(0.755f, 0.66f, 0.24f, 0.050f, 0.9f, 0.78f),
        new(0.815f, 0.66f, 0.38f, 0.060f, 1, 0.76f), new(0.665f, 0.66f, 0.13f, 0.052f, 0.5f, 0.8f),

        new(0.165f, 0.76f, 0.50f, 0.085f, 0.9f, 0.5f), new(0.07f, 0.78f, 0.66f, 0.105f, 1, 0.46f),
        new(0.885f, 0.76f, 0.46f, 0.070f, 0.9f, 0.52f), new(0.965f, 0.78f, 0.68f, 0.095f, 1, 0.46f),
        new(0.265f, 0.76f, 0.20f, 0.080f, 0.3f, 0.5f),

        new(0.175f, 0.90f, 0.30f, 0.130f, 0.2f, 0.22f, 5), new(0.02f, 0.94f, 0.46f, 0.130f, 0.5f, 0.2f),
        new(0.80f, 0.90f, 0.27f, 0.110f, 0.9f, 0.24f, 6, 0.80f), new(0.95f, 0.95f, 0.44f, 0.120f, 0.7f, 0.18f, 7),
    ],
    [new(0.925f, 1.32f, 0.50f, 0.30f, 0, 0.03f), new(0.05f, 1.40f, 0.50f, 0.30f, 0, 0)],
    static (sketch, air, ground) =>
    {
        var (width, height) = (sketch.Width, sketch.Height);
        Scenery.Boat(sketch, width * 0.53f, height * 0.79f, height * 0.055f);
        Scenery.Cranes(sketch, width * 0.76f, height * 0.19f, height * 0.018f, 7, 5);
        Figures.Swordsman(sketch, width * 0.915f, ground(width * 0.915f) + height * 0.012f, height * 0.29f);
        Scenery.Pine(sketch, width * 0.075f, height * 0.93f, height * 0.46f, 3, air);
    });
}
