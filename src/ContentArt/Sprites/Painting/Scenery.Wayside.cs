/*
 * Paints a clump of bamboo from the back to the front, each stalk as a chain of brush strokes with
 * twigs and leaves at its upper joints. Measures are shares of the size, which is also the height,
 * and the point given is the middle of the clump's foot. One random generator serves all stalks,
 * so an added or moved draw from it changes everything painted afterwards.
 */
using SkiaSharp;

namespace Vantor.ContentArt;

/// <summary>What stands close to the painter.</summary>
static partial class Scenery
{
    /// <summary>Stalks of bamboo that lean apart, with leaves like strokes of a small brush.</summary>
    public static void Bamboo(Sketch sketch, float x, float y, float size, int stalks, int seed)
    {
        var chance = new Random(seed);
        for (var stalk = 0; stalk < stalks; stalk++)
        {
            // Of four stalks the depths are 1, 0.75, 0.5 and 0.25: opacity rises from 0.5 to 0.875
            // and thickness from 0.010 to 0.016 of the size.
            var depth = 1 - stalk / (float)stalks;                       // the nearest comes last
            var color = Ink.Mixed(new(0xFF34504A), 0.45f).Faded(1 - 0.5f * depth);
            var lit = new SKColor(0xFF9DB5A6);
            var thick = size * (0.010f + 0.008f * (1 - depth));
            var foot = x + (chance.NextSingle() - 0.5f) * size * 0.16f;
            var lean = (chance.NextSingle() - 0.5f) * size * 0.16f;
            // The squared share keeps the foot upright and bends the top: halfway up, only a
            // quarter of the lean is reached.
            SKPoint At(float share) => new(foot + lean * share * share, y - size * share);

            const int joints = 11;
            for (var joint = 0; joint < joints; joint++)
            {
                var (from, to) = (At(joint / (float)joints), At((joint + 1f) / joints));
                var middle = new SKPoint((from.X + to.X) / 2, (from.Y + to.Y) / 2);
                // Thicker ends than middle make the joints bulge.
                sketch.Stroke(color, thick * 1.2f, thick * 0.84f, thick * 1.2f, from, middle, to);
                // The pale streak lies left of the middle, on the lit side.
                var aside = new SKPoint(-thick * 0.27f, 0);
                sketch.Stroke(color.Mixed(lit, 0.5f), thick * 0.05f, thick * 0.24f, thick * 0.05f, from + aside, middle + aside, to + aside);
                sketch.Stroke(Ink.Mixed(color, 0.3f), thick * 0.05f, thick * 0.13f, thick * 0.05f, new(to.X - thick * 0.62f, to.Y), new(to.X, to.Y + thick * 0.1f), new(to.X + thick * 0.62f, to.Y));
                // The lowest three joints stay bare.
                if (joint < 3) continue;
                // Odd joints put their twig to the right (1), even ones to the left (-1).
                var side = joint % 2 * 2 - 1;
                var twig = new SKPoint(to.X + side * size * (0.05f + 0.05f * chance.NextSingle()), to.Y - size * 0.035f);
                sketch.Stroke(color, thick * 0.3f, thick * 0.22f, thick * 0.1f, to, new((to.X + twig.X) / 2, to.Y - size * 0.026f), twig);
                for (var leaf = 0; leaf < 7; leaf++)
                {
                    var along = 0.35f + 0.65f * leaf / 6;
                    var root = new SKPoint(to.X + (twig.X - to.X) * along, to.Y + (twig.Y - to.Y) * along);
                    // With y downwards, 90 degrees hangs straight down; leaves on the right get 75
                    // to 15 degrees, on the left 105 to 165, so all droop outwards.
                    var angle = (90 - side * (15 + 60 * chance.NextSingle())) * MathF.PI / 180;
                    var length = size * (0.045f + 0.035f * chance.NextSingle());
                    var tip = new SKPoint(root.X + MathF.Cos(angle) * length, root.Y + MathF.Sin(angle) * length);
                    var belly = new SKPoint((root.X + tip.X) / 2 + side * length * 0.06f, (root.Y + tip.Y) / 2 - length * 0.06f);
                    sketch.Stroke(color.Mixed(new(0xFF5D7468), 0.3f * chance.NextSingle()), 0.5f, size * 0.0085f, 0.3f, root, belly, tip);
                }
            }
        }
    }
}
