/*
 * Paints two scenes in code onto a sketch, in units of which about 100 make the size asked for.
 * Both methods save the canvas, move it to the given point, scale it, draw and restore it, so the
 * caller's coordinates stay as they were. Heights above the point are negative. Later shapes cover
 * earlier ones, which makes the order of the calls part of the picture. Swordsman sends its
 * strokes through Calligraphy, while Ferry builds on filled shapes, lines and glows.
 */
using SkiaSharp;

namespace Vantor.ContentArt;

/// <summary>People whom a painting is about. They stand at a point and are so many pixels tall.</summary>
static class Figures
{
    static readonly SKColor Ink = new(0xFF11171C), Skin = new(0xFFE9BE9C), Gold = new(0xFFD8A94E);

    /// <summary>A swordsman who looks into the distance, in a few strokes of the brush that wrote the game's name. The wind plays with his hair and his scarf.</summary>
    public static void Swordsman(Sketch sketch, float x, float y, float size)
    {
        const float Coarseness = 2.4f;                                   // of the brush: its hairs would else be thinner than a pixel
        // The unit is divided by Coarseness and the canvas multiplies by it again, so the figure
        // keeps its size whatever the coarseness is. For size 240 the unit is 1, and a point at
        // -98 ends 235.2 above y.
        var (scarf, unit, seed) = (Palette.Vermilion, size / 100 / Coarseness, 0);
        sketch.Canvas.Save();
        // Moving comes before scaling, so x and y are not multiplied by Coarseness.
        sketch.Canvas.Translate(x, y);
        sketch.Canvas.Scale(Coarseness);
        // The darker end of the scarf comes first, to lie behind the body; the bright strokes come
        // last and go over the neck.
        Stroke(scarf.Darker(0.3f), 0.8f, [6, 7, 5, 1], new(4, -77), new(20, -73), new(33, -64), new(50, -67));
        Stroke(Ink, 0.5f, [4, 7, 8, 5], new(-7, -14), new(-8, -6), new(-11, 1));
        Stroke(Ink, 0.5f, [4, 7, 8, 5], new(6, -14), new(7, -6), new(10, 1));
        Stroke(Ink, 0.9f, [12, 19, 17, 2], new(5, -54), new(15, -30), new(27, -14), new(44, -11));
        Stroke(Ink, 0.7f, [14, 18, 19, 6], new(4, -54), new(9, -30), new(20, -6));
        Stroke(Ink, 0.5f, [15, 17, 19, 7], new(-4, -54), new(-9, -30), new(-14, -6));
        Stroke(Ink, 0.2f, [16, 18, 20, 12], new(0, -56), new(0, -32), new(2, -9));
        Stroke(Ink, -1, [14, 25, 23, 19], new(0, -79), new(0, -64), new(0, -48));
        Stroke(Ink, 0.5f, [8, 12, 10, 4], new(-7, -75), new(-15, -63), new(-17, -46));
        Stroke(Ink, 0.9f, [8, 12, 15, 2], new(7, -75), new(15, -64), new(22, -50), new(38, -43));
        Stroke(Ink, -1, [2.4f, 3.2f, 3, 1.4f], new(-9, -58), new(-22, -36), new(-40, -6));
        Stroke(Ink, -1, [5, 6, 5], new(-14.5f, -53), new(-18.5f, -50.5f));
        Stroke(Ink, -1, [9, 13.5f, 13, 8], new(0, -98), new(0, -91), new(0.5f, -82));
        Stroke(Ink, -1, [4, 6, 5], new(-0.5f, -104), new(0, -98));
        Stroke(Ink, 0.8f, [4, 7, 5, 0.8f], new(1, -101), new(13, -100), new(26, -91), new(45, -96));
        Stroke(Ink, 0.9f, [3, 5, 3, 0.5f], new(2, -99), new(13, -94), new(22, -84), new(35, -85));
        Stroke(scarf, 0.2f, [5, 8, 8, 5], new(-9, -80), new(0, -77), new(9, -80));
        Stroke(scarf, 0.7f, [6, 8, 6, 1], new(6, -80), new(22, -85), new(38, -76), new(60, -84));
        sketch.Canvas.Restore();

        // Points and widths are both brought to size here. The seed goes up by one with each
        // stroke, so a stroke put in or taken out gives other seeds to those that follow. Widths
        // need not match the points in number: the first leg has four widths for three points.
        void Stroke(SKColor ink, float dryness, float[] widths, params SKPoint[] way) =>
            Calligraphy.Draw(sketch, Array.ConvertAll(way, point => new SKPoint(point.X * unit, point.Y * unit)), Array.ConvertAll(widths, width => width * unit), dryness, ink, seed++);
    }

    /// <summary>A woman in a boat who lets a lantern rise. It lights her face, and the ferryman waits behind her.</summary>
    public static void Ferry(Sketch sketch, float x, float y, float size)
    {
        var (robe, warm, sash) = (new SKColor(0xFF6E8CA8), new SKColor(0xFFFFC684), Palette.Vermilion);
        sketch.Canvas.Save();
        sketch.Canvas.Translate(x, y);
        sketch.Canvas.Scale(size / 100);
        // Used at once for the reflection but filled only after the people, so that it covers the
        // hem of the robe.
        var hull = Shapes.Path("M-78 -16Q-46 1 -4 2Q50 2 92 -22Q80 6 50 12H-44Q-68 6 -78 -16Z");
        // The factor -0.5 turns the hull upside down at half its height, and 18 brings the two
        // together: the bottom at 12 goes to -6 and back to 12, while the tip at -22 lands at 29.
        sketch.Glow(hull.Scaled(0.96f, -0.5f).Moved(0, 18), 2, Ink.Faded(0.4f));
        sketch.Glow(Shapes.Oval(new(-24, 16, 6, 58)), 3, robe.Faded(0.35f));
        // Each ripple is 5 lower, 3 narrower and fainter than the one before, from 40 wide at half
        // strength to 16 wide at a tenth.
        for (var ripple = 0; ripple < 9; ripple++)
            sketch.Glow(Shapes.Oval(new(-52 + ripple * 1.5f, 15 + ripple * 5, -12 - ripple * 1.5f, 17 + ripple * 5)), 1.2f, warm.Faded(0.5f - 0.05f * ripple));

        // The ferryman, far from the light.
        var coat = new SKColor(0xFF2C3A48);
        sketch.FillDown(Shapes.Path("M53 -3Q52 -24 57 -36Q64 -40 70 -35Q75 -18 73 -5Z"), coat, coat.Darker(0.5f));
        sketch.Line("M58 -34Q55 -18 57 -4M64 -36Q62 -18 64 -4M69 -33Q70 -18 69 -5", 0.6f, Ink.Faded(0.7f));
        sketch.Fill("M54.6 -20Q64 -17 73.6 -20L73.8 -17Q64 -14 54.6 -17Z", new(0xFF5A3A2C));
        sketch.Fill("M59 -43H67.4Q68 -37 63 -35.4Q58.6 -37 59 -43Z", Skin.Darker(0.3f));
        sketch.Fill("M58.6 -40Q61 -35 62.4 -31.6Q64.6 -35 66.4 -39Q62 -37 58.6 -40Z", new(0xFFB8BCC0));
        sketch.FillDown(Shapes.Path("M45 -42Q56 -47 63 -56Q71 -48 82 -43Q64 -37 45 -42Z"), new(0xFF8C7C54), new(0xFF4A4230));
        sketch.Line("M63 -55.6L52 -42.4M63 -55.6L59 -40.8M63 -55.6L67 -40.8M63 -55.6L75 -42.2", 0.45f, Ink.Faded(0.6f));
        sketch.Line("M71 -58L95 22", 1.5f, new(0xFF3A2A1E));
        sketch.Fill("M58 -35Q68 -36 76 -35L77 -29.6Q66 -27 59 -28ZM66 -28Q76 -22 81 -21.6L81.6 -16Q72 -15 66 -20Z", coat.Lighter(0.08f));
        // The hands lie on the pole drawn before: at y -33 it passes x 78.5 and at -19 about 82.7.
        // Moving the pole means moving both circles and the sleeves.
        sketch.Fill(Shapes.Circle(78.2f, -33, 2).And(Shapes.Circle(82.4f, -19, 2)), Skin.Darker(0.2f));
        sketch.Fill("M20 0Q22 -20 36 -21Q49 -20 50 -1Z", new(0xFF3A382E));
        sketch.Line("M27 -1Q28 -15 33 -20M36 0V-21M44 -1Q43 -15 39 -20", 0.8f, Ink.Faded(0.7f));

        // Her robe is cool behind and warm before, where the lantern is.
        sketch.Stroke(sash.Darker(0.2f), 1.5f, 4, 0.3f, new(-8, -46), new(4, -40), new(13, -46), new(26, -38));
        sketch.FillAlong(Shapes.Path("M-22 2Q-25 -22 -19 -46L-6 -47Q1 -24 10 1Q-6 6 -22 2Z"), new(1, 0), warm.Mixed(robe, 0.35f), robe, robe.Darker(0.5f));
        sketch.Line("M-16 -44Q-19 -20 -17 2M-11 -44Q-9 -20 -6 3M-7 -44Q-1 -22 4 1", 0.6f, new SKColor(0xFF24384C).Faded(0.55f));
        sketch.FillAlong(Shapes.Path("M-20 -46Q-22 -60 -18 -69Q-12 -74 -6 -69Q-2 -58 -5 -46Z"), new(1, 0), warm.Mixed(robe, 0.2f), robe.Lighter(0.1f), robe.Darker(0.4f));
        sketch.Fill("M-20.4 -50Q-12 -47 -4.6 -50L-4.8 -44.5Q-12 -42 -20 -44.5Z", sash);
        sketch.Line("M-16 -70L-11 -60L-7 -70", 1.2f, SKColors.White.Faded(0.85f));

        sketch.Fill("M-14.5 -76H-9.5V-69L-12 -66L-14.5 -69Z", Skin.Darker(0.12f));
        sketch.Fill("M-8 -90Q-14 -94 -18.6 -90Q-20 -87 -19.8 -84.6L-21.4 -81.6L-19.8 -80.8L-19.8 -78.4Q-19.4 -75.4 -16 -75.2Q-11 -75 -8 -80Z", Skin.Mixed(warm, 0.45f));
        sketch.Line("M-19 -86.4Q-17.6 -87.6 -16 -87M-18.6 -84.4L-16.4 -84", 0.6f, Ink);
        sketch.Line("M-19.8 -78.6L-18 -78.5", 0.7f, new(0xFFB03A34));
        sketch.Glow(Shapes.Circle(-16, -81, 1.8f), 1, new SKColor(0xFFF0705C).Faded(0.5f));
        sketch.Fill("M-19 -90Q-17 -98 -9 -97Q-1 -95 -2 -85Q-1 -70 4 -56Q5 -46 1 -40Q-3 -54 -7 -62Q-10 -72 -10 -80Q-13 -84 -14 -88Q-16 -89 -19 -90Z", Ink);
        sketch.Fill(Shapes.Circle(-5, -99, 4.4f), Ink);
        sketch.Line("M-12 -101L3 -97", 1, Gold);
        sketch.Fill(Shapes.Circle(-12.5f, -101.2f, 1.5f), sash);

        sketch.FillAlong(Shapes.Path("M-14 -68Q-24 -72 -36 -78L-38 -73Q-36 -60 -30 -47Q-22 -52 -14 -56Z"), new(1, 0), warm, warm.Mixed(robe, 0.5f), robe);
        sketch.Line("M-35 -74Q-31 -60 -29 -49M-28 -72Q-24 -62 -23 -52", 0.6f, new SKColor(0xFF8A5A3C).Faded(0.6f));
        var hand = Skin.Mixed(warm, 0.5f);
        sketch.Fill("M-34.6 -77.8Q-37 -80 -39.4 -79.6L-40.4 -76.8Q-39 -74.4 -36.6 -74Z", hand);
        // The fingers start from one point in the hand. Each bends halfway between its tip and
        // -40, -79.4, so the first, with its tip at -44.6, -80.6, bends at -42.3, -80.
        foreach (var (toX, toY) in new[] { (-44.6f, -80.6f), (-44.2f, -82), (-43, -83), (-41.2f, -83.4f), (-39, -82.6f) }) sketch.Stroke(hand, 1.5f, 1.3f, 0.7f, new(-38.6f, -77.6f), new((toX - 40) / 2, (toY - 79.4f) / 2), new(toX, toY));
        sketch.Line("M-40 -79L-43.4 -80.6M-39.6 -79.6L-42.6 -82", 0.3f, new SKColor(0xFF9A5A3C).Faded(0.7f));
        // The light goes over face, sleeve and hand but under the lantern, which is filled next
        // and keeps its own colours. The lower edge of the lantern also hides the highest
        // fingertips, so the hand seems to hold it from behind.
        sketch.Glow(Shapes.Circle(-46, -92, 34), 18, new SKColor(0xFFFFA850).Faded(0.5f));
        sketch.FillDown(Shapes.Path("M-60 -104Q-58 -118 -46 -119Q-34 -118 -32 -104L-37 -82H-55Z"), new(0xFFD8602C), new(0xFFF49448), new(0xFFFFD890), new(0xFFFFF6D4));
        sketch.Line("M-50 -118.6L-49 -82M-42 -118.6L-43 -82", 0.6f, new SKColor(0xFFB04A24).Faded(0.5f));

        sketch.FillAlong(hull, new(1, 0), new(0xFF8A5A38), new(0xFF3A2C26), Ink);
        sketch.Line("M-76 -14Q-46 3 -4 4Q50 4 90 -20", 1.2f, new SKColor(0xFFE0A868).Faded(0.7f));
        sketch.Line("M-70 -6Q-44 7 -4 8H48Q68 4 84 -8", 0.7f, Ink.Faded(0.7f));
        sketch.Canvas.Restore();
    }
}
