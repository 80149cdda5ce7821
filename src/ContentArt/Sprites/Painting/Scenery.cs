/*
 * Paints each thing in its own coordinates, where 100 units make up the given size and the origin
 * lies at the given point. Both methods save the canvas, move and scale it, and restore it at the
 * end, so the caller's matrix survives. Parts are laid over each other from back to front; their
 * order decides what is hidden.
 */
using SkiaSharp;

namespace Vantor.ContentArt;

/// <summary>Small things that are painted with a fine brush: a pavilion, a boat. Sizes are pixels.</summary>
static class Scenery
{
    /// <summary>
    /// Darker mixes towards the palette's ink, not towards this one.
    /// </summary>
    static readonly SKColor Ink = new(0xFF141B1F);

    /// <summary>A pavilion with two roofs, standing on its ground at a point.</summary>
    public static void Pavilion(Sketch sketch, float x, float y, float size)
    {
        // The eaves lie near y = 0 and the ridge at -18, so that one outline serves for both
        // roofs.
        const string Roof = "M-50 0Q-36 -3 -24 -13L-20 -18H20L24 -13Q36 -3 50 0Q53 -2 54 -5Q53 3 46 5Q0 1 -46 5" +
            "Q-53 3 -54 -5Q-53 -2 -50 0Z";
        sketch.Canvas.Save();
        // Moving comes before scaling, so x and y stay in the caller's units.
        sketch.Canvas.Translate(x, y);
        sketch.Canvas.Scale(size / 100);

        sketch.Fill("M-44 0L-48 12Q0 20 48 12L44 0Z", Ink.Mixed(new(0xFF59666A), 0.5f));
        sketch.Fill("M-40 -2H40V1H-40Z", Ink);
        sketch.Fill("M-34 -38H34V-2H-34Z", new SKColor(0xFFDCC79A));
        foreach (var post in new[] { -34f, -17, 0, 17, 34 })
            sketch.Fill(Shapes.Box(new(post - 1.6f, -40, post + 1.6f, 0)), new(0xFF7E3526));
        sketch.Line("M-34 -10H34M-34 -6H34M-26 -10V-2M-9 -10V-2M9 -10V-2M26 -10V-2", 0.9f, new(0xFF5B2A20));
        // Painted after the posts to cover their tops; its ridge comes to -58.
        sketch.Fill(Shapes.Path(Roof).Moved(0, -40), Ink.Mixed(new(0xFF2E4048), 0.6f));
        sketch.Line(
            "M-30 -45Q-18 -50 -14 -57M-15 -44L-7 -57M0 -43.6V-57M15 -44L7 -57M30 -45Q18 -50 14 -57", 0.6f,
            new SKColor(0xFF8FA0A2).Faded(0.6f));
        // Reaches down to -57, just below the ridge, which leaves no gap.
        sketch.Fill("M-18 -68H18V-57H-18Z", new SKColor(0xFFDCC79A));
        foreach (var post in new[] { -17f, 0, 17 })
            sketch.Fill(Shapes.Box(new(post - 1.2f, -70, post + 1.2f, -56)), new(0xFF7E3526));
        // Scaled before it is moved, or the -70 would shrink as well. The ridge ends at -18 * 0.9
        // - 70 = -86.2, where the ornament on top begins.
        sketch.Fill(Shapes.Path(Roof).Scaled(0.68f, 0.9f).Moved(0, -70), Ink.Mixed(new(0xFF2E4048), 0.45f));
        sketch.Fill("M-13 -86H13L10 -89Q5 -90 3 -94L0 -101L-3 -94Q-5 -90 -10 -89Z", Ink);
        sketch.Canvas.Restore();
    }

    /// <summary>A ferryman, somebody under a red umbrella in his boat, and their reflection.</summary>
    public static void Boat(Sketch sketch, float x, float y, float size)
    {
        sketch.Canvas.Save();
        sketch.Canvas.Translate(x, y);
        sketch.Canvas.Scale(size / 100);
        var boat = Shapes.Path("M-56 -15Q-34 1 0 2Q36 2 58 -17Q50 5 30 9H-30Q-46 5 -56 -15Z");
        var roof = Shapes.Path("M-14 1Q-13 -17 4 -17Q21 -17 22 1Z");
        var man = Shapes.Path("M35 0Q32 -17 37 -23Q44 -19 44 -1ZM28 -25Q38 -34 49 -25Z");
        var guest = Shapes.Path("M-37 -2Q-38 -15 -33 -24Q-30 -28 -27 -24Q-21 -14 -20 0ZM-33 -28A3.2 3.2 0 1 1 -26.6 -28A3.2 3.2 0 1 1 -33 -28Z");
        var umbrella = Shapes.Path("M-48 -29Q-42 -42 -28 -45Q-13 -42 -8 -29Q-12 -32 -16 -30Q-22 -33 -28 -30Q-34 -33 -40 -30Q-44 -32 -48 -29Z");
        // The reflection comes first, so that the boat covers it. Each y becomes 14 - 0.7y: the
        // umbrella's top at -45 lands at 45.5, and the mirror line lies near 8, close to the
        // hull's bottom.
        foreach (var part in new[] { boat, roof, man, guest, umbrella })
            sketch.Fill(part.Scaled(1, -0.7f).Moved(0, 14), Ink.Faded(0.16f));
        // The pole reaches below the hull into the water; its upper end disappears behind the man,
        // who is painted later.
        sketch.Line("M43 -16L66 16", 0.9f, Ink.Faded(0.8f));
        sketch.FillDown(roof, new(0xFF8A7C58), new(0xFF3E3828));
        sketch.Line("M-7 1Q-6 -13 0 -16.6M4 1V-17M15 1Q14 -13 8 -16.6", 0.7f, Ink.Faded(0.6f));
        sketch.Fill(man, Ink);
        // Three colours from the top down: the ink darkens the head, the others the robe.
        sketch.FillDown(guest, Ink, new(0xFF7C8A94), new(0xFF48545E));
        // The stick lies over the guest but under the umbrella, which hides all but its tip.
        sketch.Line("M-27 -10L-28 -46", 0.9f, Ink);
        sketch.FillDown(umbrella, Palette.LightVermilion, Palette.Vermilion.Darker(0.15f));
        sketch.Line("M-28 -45Q-37 -40 -40 -30M-28 -45V-30M-28 -45Q-19 -40 -16 -30", 0.5f, Ink.Faded(0.5f));
        // The hull follows the people and the roof because it has to hide their lower edges; they
        // then seem to be inside.
        sketch.FillDown(boat, new(0xFF4A3830), Ink, Ink);
        sketch.Line("M-54 -13Q-34 2 0 3Q36 3 56 -15", 0.9f, new SKColor(0xFFB08A64).Faded(0.7f));
        sketch.Canvas.Restore();
    }
}
