/*
 * Puts a throne together from boxes, spheres and discs: Make sets the chair and the folding screen
 * on the dais. Chair already counts its heights from the ground through SeatHeight, while Screen
 * starts at 0 and has to be lifted by Floor. Parts get their strip and tint through Of before they
 * are joined, since Of repaints the whole sketch it is given.
 */
using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>The low seat of a castle's lord, on a dais before a folding screen. Its front is +z.</summary>
static class Throne
{
    /// <summary>
    /// Floor is the dais's top at 0.18 m and SeatHeight the middle of the seat board at 0.40 m,
    /// where the legs end.
    /// </summary>
    const float Step = 0.06f, Floor = 3 * Step, Legs = 0.22f, SeatHeight = Floor + Legs;

    static readonly Color
        stone = new(0.80f, 0.78f, 0.74f), red = new(0.72f, 0.20f, 0.15f), brass = new(0.86f, 0.66f, 0.32f), night = new(0.20f, 0.33f, 0.52f),
        sun = new(0.86f, 0.24f, 0.14f), moon = new(1.15f, 1.12f, 1.0f), peak = new(0.27f, 0.47f, 0.42f), wave = new(0.52f, 0.70f, 0.72f);

    public static MeshSketch Make() => Dais().Add(Screen().Move(0, Floor, -0.95f)).Add(Chair());

    static MeshSketch Dais()
    {
        var dais = new MeshSketch();
        // Boxes lie around their centre, so half a step is added: the tops come to 0.06, 0.12 and
        // 0.18 m.
        for (var step = 0; step < 3; step++)
            dais.Add(MeshSketch.Box(4.8f - 0.6f * step, Step, 3.8f - 0.6f * step).Move(0, (step + 0.5f) * Step, 0).Of(Stuff.Masonry, stone));
        return dais.Add(MeshSketch.Box(1.3f, 0.02f, 2.6f).Move(0, Floor + 0.01f, 0).Of(Stuff.Cloth, red));
    }

    static MeshSketch Chair()
    {
        const float Wide = 1.15f, Deep = 0.8f;
        var chair = MeshSketch.Box(Wide, 0.12f, Deep).Move(0, SeatHeight, 0).Of(Stuff.Lacquer)
            .Add(MeshSketch.Box(Wide - 0.16f, 0.12f, Deep - 0.12f).Move(0, SeatHeight + 0.1f, 0.02f).Of(Stuff.Cloth, red))
            .Add(MeshSketch.Box(Wide - 0.1f, 1.15f, 0.09f).Move(0, SeatHeight + 0.6f, -Deep / 2).Of(Stuff.Lacquer))
            .Add(MeshSketch.Box(Wide - 0.4f, 0.8f, 0.04f).Move(0, SeatHeight + 0.6f, -Deep / 2 + 0.06f).Of(Stuff.Cloth, red))
            .Add(MeshSketch.Box(Wide + 0.25f, 0.13f, 0.14f).Move(0, SeatHeight + 1.24f, -Deep / 2).Of(Stuff.Plain, brass))
            .Add(Disc(0.15f, brass).Move(0, SeatHeight + 0.75f, -Deep / 2 + 0.08f));
        foreach (var side in new[] { -1, 1 })
        {
            var x = side * (Wide / 2 - 0.05f);
            chair.Add(MeshSketch.Box(0.1f, 0.1f, Deep).Move(x, SeatHeight + 0.42f, 0).Of(Stuff.Plain, brass))
                .Add(MeshSketch.Box(0.08f, 0.4f, 0.08f).Move(x, SeatHeight + 0.22f, Deep / 2 - 0.06f).Of(Stuff.Lacquer))
                .Add(MeshSketch.Sphere(0.09f, 8, 6).Move(x, SeatHeight + 0.46f, Deep / 2).Of(Stuff.Plain, brass))
                .Add(MeshSketch.Sphere(0.10f, 8, 6).Move(side * (Wide / 2 + 0.1f), SeatHeight + 1.28f, -Deep / 2).Of(Stuff.Plain, brass));
            foreach (var z in new[] { -Deep / 2 + 0.06f, Deep / 2 - 0.06f })
                chair.Add(MeshSketch.Box(0.11f, Legs, 0.11f).Move(x, Floor + Legs / 2, z).Of(Stuff.Lacquer));
        }
        return chair;
    }

    static MeshSketch Screen()
    {
        const float Wing = 0.76f, High = 2.5f;
        var screen = new MeshSketch();
        for (var i = -2; i <= 2; i++)
        {
            // The mountain is highest in the middle wing: 1.55 m, then 1.375 and 1.2 m outwards.
            var height = High * (0.62f - 0.07f * Math.Abs(i));
            // The layers need their small distances in z, or they would flicker through each
            // other: the night's face is at 0.045, the peak at 0.048 and the wave's face at 0.06,
            // which hides the peak's foot.
            var wing = MeshSketch.Box(Wing, High, 0.06f).Move(0, High / 2, 0).Of(Stuff.Lacquer)
                .Add(MeshSketch.Box(Wing - 0.1f, High - 0.14f, 0.02f).Move(0, High / 2, 0.035f).Of(Stuff.Plain, night))
                .Add(MeshSketch.Box(Wing - 0.1f, 0.42f, 0.02f).Move(0, 0.3f, 0.05f).Of(Stuff.Plain, wave))
                .Add(new MeshSketch().Quad(new(0.33f - Wing, 0.5f, 0.048f), new(Wing - 0.43f, 0.5f, 0.048f),
                    new(0.05f, height, 0.048f), new(-0.05f, height, 0.048f))
                    .Flat().Of(Stuff.Plain, peak).Double());
            // Turned in place before the move; -1 % 2 is -1 in C#, so the test with 0 gives both
            // odd wings the other angle.
            screen.Add(wing.Turn(Vector3.UnitY, i % 2 == 0 ? 7 : -7).Move(i * (Wing - 0.01f), 0, 0));
        }
        return screen.Add(Disc(0.19f, sun).Move(-1.52f, 2.05f, 0.1f)).Add(Disc(0.19f, moon).Move(1.52f, 2.05f, 0.1f));
    }

    static MeshSketch Disc(float radius, Color color) =>
        MeshSketch.Cylinder(radius, 0.03f, 16).Turn(Vector3.UnitX, 90).Of(Stuff.Plain, color);
}
