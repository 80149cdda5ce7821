/*
 * Describes four landscapes as data for InkLandscape: an hour, the disc of sun or moon, mountains,
 * banks in front and a callback that draws the details. Mountains are listed in groups from far to
 * near, and this order decides what covers what and where mist is laid. The banks have their feet
 * below the picture, at more than 1, so that their own mist stays out of sight. The callback
 * receives the sketch, the colour of the near air and a function from a column to the y of the
 * highest bank there; it runs after the water and before the banks are painted.
 */
namespace Vantor.ContentArt;

/// <summary>Places on the way into the world. Their lower fifth is calm: a tip stands there.</summary>
sealed partial record View
{
    /// <summary>A wanderer before two waterfalls, early in the morning.</summary>
    public static readonly View Falls = new(Hour.Morning, new(0.44f, 0.20f, 0.05f),
    [
        new(0.30f, 0.58f, 0.20f, 0.18f, 0, 1), new(0.55f, 0.58f, 0.26f, 0.16f, 0.1f, 1), new(0.82f, 0.58f, 0.18f, 0.2f, 0, 1),

        new(0.38f, 0.66f, 0.30f, 0.060f, 0.9f, 0.78f), new(0.47f, 0.66f, 0.22f, 0.055f, 0.7f, 0.8f),
        new(0.25f, 0.68f, 0.42f, 0.070f, 1, 0.74f), new(0.58f, 0.66f, 0.17f, 0.050f, 0.6f, 0.8f),

        new(0.665f, 0.78f, 0.52f, 0.085f, 1, 0.52f, 0, 0, 0.672f), new(0.76f, 0.80f, 0.64f, 0.10f, 1, 0.48f, 0, 0, 0.735f),
        new(0.10f, 0.80f, 0.62f, 0.12f, 1, 0.46f),

        new(0.93f, 0.95f, 0.78f, 0.135f, 1, 0.24f, 8), new(0.02f, 0.95f, 0.62f, 0.11f, 0.9f, 0.2f, 5),
        new(0.80f, 0.96f, 0.25f, 0.10f, 0.6f, 0.2f, 6, 0.80f),
    ],
    [new(0.20f, 1.27f, 0.56f, 0.40f, 0, 0), new(1.00f, 1.30f, 0.40f, 0.20f, 0, 0.04f)],
    static (sketch, air, ground) =>
    {
        // Places across are shares of the width, but sizes are shares of the height, so that
        // figures keep their proportions when the picture gets wider.
        var (width, height) = (sketch.Width, sketch.Height);
        Scenery.Cranes(sketch, width * 0.46f, height * 0.33f, height * 0.015f, 5, 3);
        // The trunk starts 3% of the height below the ground, and the bank painted afterwards
        // hides its end. At 0.05 only the left bank rises; the right one lies at its foot of 1.30
        // and does not count.
        Scenery.Pine(sketch, width * 0.05f, ground(width * 0.05f) + height * 0.03f, height * 0.52f, 4, air);
        // The first bank peaks near 1.27 - 0.56 = 0.71 of the height; here, a little right of its
        // summit, its smooth outline is at about 0.80, before noise roughens it.
        Scenery.Wanderer(sketch, width * 0.285f, ground(width * 0.285f), height * 0.14f);
    });

    /// <summary>Boats come home while the sun sinks behind the lake.</summary>
    public static readonly View Dusk = new(Hour.Evening, new(0.40f, 0.45f, 0.13f),
    [
        new(0.06f, 0.60f, 0.18f, 0.17f, 0, 1), new(0.26f, 0.60f, 0.12f, 0.16f, 0, 1), new(0.47f, 0.60f, 0.07f, 0.15f, 0, 1),
        new(0.66f, 0.60f, 0.14f, 0.15f, 0, 1), new(0.88f, 0.60f, 0.22f, 0.18f, 0, 1),

        new(0.17f, 0.67f, 0.30f, 0.060f, 0.9f, 0.76f), new(0.11f, 0.67f, 0.40f, 0.065f, 1, 0.74f),
        new(0.70f, 0.66f, 0.24f, 0.050f, 0.9f, 0.78f),

        new(0.02f, 0.78f, 0.52f, 0.09f, 1, 0.5f), new(0.95f, 0.78f, 0.62f, 0.10f, 1, 0.46f),

        new(0.80f, 0.92f, 0.42f, 0.13f, 0.5f, 0.22f, 9, 0.79f), new(0.97f, 0.95f, 0.40f, 0.12f, 0.6f, 0.18f, 6),
    ],
    [new(0.04f, 1.36f, 0.46f, 0.26f, 0, 0)],
    static (sketch, air, _) =>
    {
        // The ground is not needed here: the boats lie on the water, whose shore InkLandscape puts
        // at 0.66 of the height, so their y must stay below that.
        var (width, height) = (sketch.Width, sketch.Height);
        Scenery.Cranes(sketch, width * 0.30f, height * 0.40f, height * 0.020f, 9, 11);
        Scenery.Boat(sketch, width * 0.47f, height * 0.715f, height * 0.050f);
        // The nearer boat is lower and larger, and is drawn second so that it covers the farther
        // one where they meet.
        Scenery.Boat(sketch, width * 0.35f, height * 0.775f, height * 0.085f);
        // Rooted below the lower edge of the picture, so the stems' ends are not seen.
        Scenery.Bamboo(sketch, width * 0.05f, height * 1.02f, height * 1.05f, 5, 2, air);
    });

    /// <summary>Somebody with a red umbrella walks through falling snow.</summary>
    public static readonly View Snow = new(Hour.Winter, new(0.30f, 0.20f, 0.05f),
    [
        new(0.14f, 0.60f, 0.26f, 0.18f, 0.1f, 1), new(0.40f, 0.60f, 0.20f, 0.17f, 0, 1), new(0.64f, 0.60f, 0.28f, 0.17f, 0.1f, 1),
        new(0.90f, 0.60f, 0.22f, 0.18f, 0, 1),

        new(0.28f, 0.68f, 0.34f, 0.075f, 0.8f, 0.76f), new(0.20f, 0.68f, 0.44f, 0.080f, 0.9f, 0.74f), new(0.52f, 0.66f, 0.16f, 0.07f, 0.4f, 0.8f),

        new(0.78f, 0.80f, 0.50f, 0.12f, 0.8f, 0.5f), new(0.90f, 0.80f, 0.66f, 0.12f, 0.9f, 0.46f),

        new(0.09f, 0.94f, 0.50f, 0.16f, 0.5f, 0.22f, 9, 0.10f), new(0.93f, 0.96f, 0.36f, 0.16f, 0.3f, 0.18f, 9),
    ],
    [new(0.68f, 1.40f, 0.62f, 0.62f, 0, 0.1f), new(0.95f, 1.36f, 0.50f, 0.30f, 0, 0.05f)],
    static (sketch, air, ground) =>
    {
        var (width, height) = (sketch.Width, sketch.Height);
        // Two banks overlap in this column, both with a smooth outline near 0.94 of the height;
        // the ground follows whichever the noise makes higher. The size is negative, as it is for
        // half of the pines that InkLandscape scatters.
        Scenery.Pine(sketch, width * 0.885f, ground(width * 0.885f) + height * 0.03f, -height * 0.44f, 6, air);
        Scenery.Wanderer(sketch, width * 0.645f, ground(width * 0.645f), -height * 0.15f, hasUmbrella: true);
    });

    /// <summary>Lanterns drift over the lake and rise into the night.</summary>
    public static readonly View Lanterns = new(Hour.Night, new(0.70f, 0.22f, 0.075f),
    [
        new(0.12f, 0.60f, 0.20f, 0.17f, 0, 1), new(0.38f, 0.60f, 0.12f, 0.16f, 0, 1), new(0.60f, 0.60f, 0.16f, 0.15f, 0, 1),
        new(0.86f, 0.60f, 0.22f, 0.18f, 0, 1),

        new(0.50f, 0.66f, 0.26f, 0.055f, 0.9f, 0.78f), new(0.84f, 0.67f, 0.34f, 0.065f, 0.9f, 0.76f), new(0.91f, 0.67f, 0.42f, 0.070f, 1, 0.74f),

        new(0.22f, 0.78f, 0.46f, 0.10f, 0.8f, 0.5f), new(0.98f, 0.78f, 0.50f, 0.09f, 1, 0.46f),

        new(0.235f, 0.90f, 0.25f, 0.12f, 0.5f, 0.22f, 6, 0.24f), new(-0.01f, 0.95f, 0.52f, 0.10f, 0.8f, 0.2f, 4),
    ],
    [new(1.00f, 1.36f, 0.46f, 0.26f, 0, 0)],
    static (sketch, air, _) =>
    {
        var (width, height) = (sketch.Width, sketch.Height);
        // The same centre and radius as the disc given to this View above. Sky has already painted
        // that disc, and this moon goes over it, so both sets of numbers must change together.
        LanternFeast.Moon(sketch, width * 0.70f, height * 0.22f, height * 0.075f);
        // Keeps to the moon's column and starts at 0.665, just below the shore at 0.66.
        LanternFeast.Moonlight(sketch, width * 0.70f, height * 0.665f, height * 0.93f, new(0xFFF3ECD6));
        // The rectangle passed as free surrounds the point at which the ferry is drawn next, 0.69
        // across and 0.785 down. Move both together.
        LanternFeast.Drift(sketch, new(width * 0.385f, height * 0.66f, width * 0.90f, height * 0.80f), height * 0.09f, 130, free: new(width * 0.57f, height * 0.64f, width * 0.83f, height * 0.88f));
        Figures.Ferry(sketch, width * 0.69f, height * 0.785f, height * 0.23f);
        // The points climb from 0.56 to 0.08 of the height while they drift to the right, from
        // above the water to near the upper edge.
        LanternFeast.Rise(sketch, height * 0.125f, 44, new(width * 0.33f, height * 0.56f), new(width * 0.35f, height * 0.34f), new(width * 0.50f, height * 0.22f), new(width * 0.60f, height * 0.08f));
        // Drawn last, so it stands before the lanterns; the bank on the right then covers its
        // foot.
        Scenery.Bamboo(sketch, width * 0.95f, height * 1.02f, height * 1.05f, 5, 7, air);
    });
}
