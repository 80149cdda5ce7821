/*
 * Describes one evening landscape as data and leaves the painting to others: places run from the
 * horizon towards the painter, then come the banks. The callback runs with a finished sketch and
 * adds cranes and a pine, measured in shares of its size.
 */
namespace Vantor.ContentArt;

sealed partial record View
{
    /// <summary>A rock high over the mist with room for somebody who shows himself; an upright picture.</summary>
    public static readonly View Summit = new(Hour.Evening, new(0.70f, 0.27f, 0.105f),
    [
        new(0.05f, 0.66f, 0.22f, 0.40f, 0, 1), new(0.55f, 0.66f, 0.14f, 0.42f, 0, 1), new(0.98f, 0.66f, 0.24f, 0.40f, 0, 1),

        new(0.30f, 0.74f, 0.22f, 0.14f, 0.9f, 0.76f), new(0.80f, 0.74f, 0.20f, 0.13f, 0.8f, 0.78f),

        new(0.04f, 0.88f, 0.56f, 0.20f, 1, 0.48f), new(0.20f, 0.88f, 0.34f, 0.15f, 0.9f, 0.5f), new(0.97f, 0.88f, 0.48f, 0.18f, 1, 0.46f),

        new(0.90f, 0.98f, 0.26f, 0.22f, 0.7f, 0.22f, 4, 0.90f),
    ],
    [new(0.10f, 1.42f, 0.530f, 2.2f, 0, 0), new(0.86f, 1.42f, 0.500f, 2.2f, 0, 0), new(0.34f, 1.42f, 0.520f, 2.6f, 0, 0), new(0.62f, 1.42f, 0.515f, 2.6f, 0, 0)],
    static (sketch, air, ground) =>
    {
        var (width, height) = (sketch.Width, sketch.Height);
        Scenery.Cranes(sketch, width * 0.62f, height * 0.16f, height * 0.013f, 7, 5);
        // Y grows downwards, so the added share sets the foot a little below the bank's edge.
        Scenery.Pine(sketch, width * 0.06f, ground(width * 0.07f) + height * 0.03f, height * 0.50f, 3, air);
    });
}
