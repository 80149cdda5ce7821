/*
 * Paints a set of white pictures by formula and writes them as PNG files, with an "Additive" and
 * an "Alpha" material for each, then adds materials without a picture for weapon glows. Make goes
 * through the pictures in parallel, and Paint asks a picture's Cover for the alpha at the centre
 * of each pixel. The covers keep no state of their own and share only the noise in brush. A new
 * picture needs just an entry in pictures, whose key becomes its name in all three paths.
 */
using System.Runtime.InteropServices;
using SkiaSharp;
using Vantor.ContentBuilder.Places;

namespace Vantor.ContentBuilder.Effects;

/// <summary>
/// The pictures that effects are made of, as brush strokes: white, more or less covering. Effects of every bundle use
/// them, so they come with the program. "Glow/Flame" shines, "Ink/Flame" covers what is behind it.
/// </summary>
public sealed class EffectPictures : Recipe
{
    /// <summary>How much a picture covers at a point between -1 and 1 to each side, its foot at -1.</summary>
    delegate float Cover(float x, float y);

    static readonly RepeatingNoise brush = new(7);

    /// <summary>
    /// Size is the side in pixels. A cover may return more than 1 or less than 0, since Paint
    /// clamps it.
    /// </summary>
    static readonly Dictionary<string, (int Size, Cover Cover)> pictures = new()
    {
        ["Spot"] = (64, (x, y) => MathF.Pow(Inside(x, y), 2.2f)),
        ["Spark"] = (64, (x, y) => MathF.Pow(Math.Max(1 - MathF.Abs(x) / (0.30f * (1.02f - y * y)), 0), 1.6f)),
        ["Star"] = (128, Star),
        ["Smoke"] = (128, Smoke),
        ["Flame"] = (128, Flame),
        ["Splash"] = (128, Splash),
        ["Petal"] = (64, Petal),
        ["Ring"] = (256, (x, y) => Stroke(Length(x, y) - 0.80f, 0.15f) * Bristles(MathF.Atan2(y, x), Length(x, y))),
        ["Swirl"] = (256, Swirl),
        ["Crescent"] = (256, Crescent),
        ["Crack"] = (256, Crack),
        ["Seal"] = (512, Seal),
    };

    /// <summary>The glow of improved weapons, by the numbers that the game counts their strength in.</summary>
    static readonly (string Color, string Tint, int[] Strengths)[] weaponGlows =
    [
        ("Blue", "5FA8E8", [30, 36, 42, 48, 54, 61, 67, 73, 78, 84]),
        ("Purple", "A878E0", [78, 84, 90, 97, 102, 108, 114]),
        ("Red", "F0603C", [114, 120]),
    ];

    /// <summary>
    /// Fingerprints hashes these, so code that shapes the pictures must be found here or in its
    /// CommonSources, or a change to it goes unnoticed. Ease.cs stands there already.
    /// </summary>
    public override IEnumerable<string> Sources => ["src/ContentBuilder/Effects",
        "src/ContentBuilder/Places/RepeatingNoise.cs"];

    public override void Make(ContentOutput output)
    {
        Parallel.ForEach(pictures, picture =>
        {
            var (name, (size, cover)) = picture;
            output.Add(ContentOutput.Resources, $"Effects/{name}.png", Paint(size, cover));
            output.Add(ContentOutput.Resources, $"Glow/{name}.mat.xml", Material("Additive", name));
            output.Add(ContentOutput.Resources, $"Ink/{name}.mat.xml", Material("Alpha", name));
        });
        // Strengths 78, 84 and 114 occur in two colours, so the colour must stay in the name. Blue
        // 30 gives "Mat_weapon_Blue_1_030.xml" with alpha 110 + 30 = 140, thus the tint
        // "5FA8E88C"; the cap at 255 keeps alpha to two digits.
        foreach (var (color, tint, strengths) in weaponGlows)
            foreach (var strength in strengths)
                output.Add("common_effect", $"Mat_weapon_{color}_1_{strength:D3}.xml",
                    $"""<Material Shader="Additive" Color="{tint}" Tint="{tint}{Math.Min(110 + strength,
                        255):X2}"/>""");

        static string Material(string shader, string picture) =>
            $"""<Material Shader="{shader}" MainTexture="Effects/{picture}.png" IsTwoSided="True"/>""";
    }

    static byte[] Paint(int size, Cover cover)
    {
        var pixels = new byte[size * size * 4];
        for (var row = 0; row < size; row++)
            for (var column = 0; column < size; column++)
            {
                // Rows run downwards but y upwards. At size 64 the first pixel lies at x = -0.984,
                // y = 0.984.
                var (x, y) = ((column + 0.5f) / size * 2 - 1, 1 - (row + 0.5f) / size * 2);
                var i = (row * size + column) * 4;
                pixels[i] = pixels[i + 1] = pixels[i + 2] = 255;
                pixels[i + 3] = (byte)(Math.Clamp(cover(x, y), 0, 1) * 255);
            }
        // Unpremul, because the colour stays 255 however low alpha is. The copy below relies on
        // rows of exactly size * 4 bytes.
        using var picture = new SKBitmap(new SKImageInfo(size, size, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        Marshal.Copy(pixels, 0, picture.GetPixels(), pixels.Length);
        using var data = picture.Encode(SKEncodedImageFormat.Png, 100);
        return data.ToArray();
    }

    static float Length(float x, float y) => MathF.Sqrt(x * x + y * y);

    /// <summary>1 in the middle, 0 from the edge on.</summary>
    static float Inside(float x, float y) => Math.Max(1 - Length(x, y), 0);

    /// <summary>A line with soft sides, at a distance from its middle.</summary>
    static float Stroke(float distance, float width) => Ease.Step(1, 0.25f, MathF.Abs(distance) / width);

    /// <summary>Where a dry brush leaves gaps, along an angle.</summary>
    static float Bristles(float angle, float radius) =>
        0.72f + 0.45f * brush.Stretched(angle / MathF.Tau + 0.5f, radius * 0.5f + 0.5f, 5, 40);

    static float Cloud(float x, float y, int waves) => brush.Cloud(x * 0.5f + 0.5f, y * 0.5f + 0.5f, waves);

    static float Star(float x, float y)
    {
        // Two crossed beams, each 1/14 wide to either side and fading towards its tips. In the
        // middle they add up to 2, which Paint clamps.
        var ray = Math.Max(1 - MathF.Abs(x), 0) * Math.Max(1 - MathF.Abs(y) * 14, 0) + Math.Max(1 - MathF.Abs(y), 0)
            * Math.Max(1 - MathF.Abs(x) * 14, 0);
        return MathF.Pow(ray, 1.5f) + MathF.Pow(Inside(x * 1.6f, y * 1.6f), 3);
    }

    /// <summary>
    /// The last factor brings the rim to 0, where the noise alone could still leave some cover.
    /// Swapping x and y takes the second cloud from another place of the noise.
    /// </summary>
    static float Smoke(float x, float y) =>
        Ease.Step(0, 0.75f, Inside(x, y) + 0.32f * Cloud(x, y, 3) - 0.04f) * (0.72f + 0.5f * Cloud(y, x, 6))
            * Ease.Step(0, 0.12f, Inside(x, y));

    /// <summary>Licks upwards and ends in points.</summary>
    static float Flame(float x, float y)
    {
        // The sway is 0 at the foot and grows upwards, so the flame stands still where it burns.
        var sway = 0.16f * MathF.Sin(y * 4 + 1) * (y + 1) * 0.5f;
        // Opens quickly above the foot and narrows to 0 at the top; at y = 0 it is about 0.31.
        var wide = 0.52f * MathF.Sqrt(Math.Clamp((y + 1) * 1.6f, 0, 1))
            * MathF.Pow(Math.Clamp((1 - y) * 0.55f, 0, 1), 0.85f);
        var inside = 1 - MathF.Abs(x - sway) / Math.Max(wide, 0.001f);
        // The noise also grows with height, which frays the tip and leaves the foot smooth. Where
        // wide is almost 0 the axis would still count as inside, hence the cut.
        return Ease.Step(-0.05f, 0.7f, inside + 0.5f * brush.Stretched(x * 0.5f + 0.5f, y * 0.25f + 0.5f, 7, 3)
            * (y + 1) * 0.6f) * (wide > 0.01f ? 1 : 0);
    }

    /// <summary>A blot with drops around it, as ink and blood fall.</summary>
    static float Splash(float x, float y)
    {
        var (angle, radius) = (MathF.Atan2(y, x) / MathF.Tau + 0.5f, Length(x, y));
        var edge = 0.34f + 0.20f * brush.Stretched(angle, 0.3f, 9, 1) + 0.16f
            * Math.Max(brush.Stretched(angle, 0.7f, 23, 1), 0);
        var blot = Ease.Step(0.05f, -0.03f, radius - edge);
        for (var i = 0; i < 11; i++)
        {
            // Steps of 2.4 radians, near the golden angle, keep successive drops apart; the noise
            // only shifts them.
            var (sin, cos) = MathF.SinCos(i * 2.4f + brush.Chance(i, 1));
            var away = 0.58f + 0.24f * brush.Chance(i, 2);
            var size = 0.055f + 0.035f * brush.Chance(i, 3);
            blot = Math.Max(blot, Ease.Step(0.03f, -0.02f, Length(x - cos * away, y - sin * away) - size));
        }
        return blot;
    }

    static float Petal(float x, float y)
    {
        // Broader above than below: about 0.41 at y = 0.5, but 0.28 at y = -0.5.
        var wide = 0.55f * MathF.Sqrt(Math.Max(1 - y * y, 0)) * (0.72f + 0.28f * y);
        // Cuts a small nick into the upper end; on the axis it begins near y = 0.72 and is empty
        // from about 0.90.
        var notch = Ease.Step(0.02f, 0.12f, MathF.Abs(x) + (0.94f - y) * 0.55f);
        return Ease.Step(0.04f, -0.04f, MathF.Abs(x) - wide) * notch * (0.82f + 0.18f * y);
    }

    static float Swirl(float x, float y)
    {
        var (angle, radius) = (MathF.Atan2(y, x), Length(x, y));
        // Three arms, bent by the radius. The factor of angle must be whole, or a seam shows where
        // Atan2 jumps from pi to -pi.
        var arms = MathF.Sin(angle * 3 + radius * 7.5f);
        return Ease.Step(0.15f, 0.95f, arms + 0.35f * Cloud(x, y, 5)) * Ease.Step(1, 0.72f, radius) * Ease.Step(0.05f,
            0.45f, radius);
    }

    /// <summary>The sweep of a blade, thin at both ends.</summary>
    static float Crescent(float x, float y)
    {
        var (angle, radius) = (MathF.Atan2(y, x), Length(x, y));
        // Runs from 0 at -0.35 radians to 1 at 2.55, so the sine below is thickest halfway.
        var share = Math.Clamp((angle + 0.35f) / 2.9f, 0, 1);
        var wide = 0.20f * MathF.Sin(share * MathF.PI);
        // Moving the middle inwards with the width holds the outer edge near 0.92 to 0.94, while
        // the inner one reaches 0.54. The early 0 also avoids dividing by no width.
        return wide < 0.005f ? 0 : Stroke(radius - 0.92f + wide * 0.9f, wide) * Bristles(angle, radius * 1.5f);
    }

    static float Crack(float x, float y)
    {
        var (angle, radius) = (MathF.Atan2(y, x) + 0.35f * Cloud(x, y, 5), Length(x, y));
        var turn = angle / MathF.Tau * 9;
        // Distance to the nearest of nine rays; 0.7 is about a ninth of a full turn in radians,
        // which makes it a length along the arc.
        var line = MathF.Abs(turn - MathF.Round(turn)) * radius * 0.7f;
        // Adding 9 keeps the index positive, and the remainder gives one ray the same reach on
        // both sides of the Atan2 seam: -4 and 5 both become 5.
        var reach = 0.70f + 0.28f * brush.Chance((int)MathF.Round(turn + 9) % 9, 4);
        var cracks = Ease.Step(1, 0.4f, line / Math.Max(0.035f * (1 - radius / reach), 0.001f))
            * (radius < reach ? 1 : 0);
        return Math.Max(cracks, Ease.Step(0.22f, 0.05f, radius + 0.1f * Cloud(y, x, 6)));
    }

    /// <summary>The eight trigrams between two rings.</summary>
    static float Seal(float x, float y)
    {
        var (angle, radius) = (MathF.Atan2(y, x), Length(x, y));
        var rings = Math.Max(Stroke(radius - 0.95f, 0.030f), Math.Max(Stroke(radius - 0.86f, 0.012f),
            Stroke(radius - 0.46f, 0.018f)));
        // The nearest of eight directions; -pi and pi both give 4.
        var place = (int)MathF.Round(angle / MathF.Tau * 8 + 8) % 8;
        var (sin, cos) = MathF.SinCos(place * MathF.Tau / 8);
        // Turns the point into the frame of its trigram: along points outwards, across runs along
        // the bars.
        var (along, across) = (x * cos + y * sin, y * cos - x * sin);
        for (var line = 0; line < 3; line++)
        {
            // The bits of place choose the lines, the lowest innermost: 5 is 101, so only the
            // middle bar is broken.
            var isBroken = (place >> line & 1) == 0;
            var bar = Ease.Step(0.018f, 0.006f, MathF.Abs(along - 0.57f - line * 0.085f) - 0.016f) * Ease.Step(0.015f,
                0, MathF.Abs(across) - 0.16f);
            if (isBroken) bar *= Ease.Step(0.020f, 0.034f, MathF.Abs(across));
            rings = Math.Max(rings, bar);
        }

        // Two halves that turn into each other.
        var half = Length(x, y - 0.19f) < 0.19f || Length(x, y + 0.19f) >= 0.19f && x > 0;
        var eye = Length(x, y - 0.19f) < 0.055f || Length(x, y + 0.19f) < 0.055f;
        // The inequality inverts the eyes: the upper one is a hole in the painted half, the lower
        // one a painted dot in the empty half.
        var heart = radius < 0.38f && half != eye ? 0.75f : 0;
        return Math.Max(rings, heart) * (0.85f + 0.3f * Cloud(x, y, 9)) + 0.10f * Ease.Step(1, 0.7f, radius);
    }
}
