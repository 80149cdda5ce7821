using SkiaSharp;

namespace Vantor.ContentArt.People;

/// <summary>
/// The light that is painted on a face for all directions: it falls from above, raised places get more of it, and deep ones are red from the blood
/// below. It is reckoned from the face's own relief, so that each has planes of its own.
/// </summary>
sealed class FaceForm(FaceLook look)
{
    /// <summary>Points of the relief in a millimetre.</summary>
    const int Fine = 2;

    const float Left = -Head.PaintedWidth * 500, Low = -Head.PaintedBelowChin * 1000;
    const int Wide = (int)(Head.PaintedWidth * 1000 * Fine), High = (int)(Head.PaintedHeight * 1000 * Fine);

    /// <summary>Paints the light over skin, in millimetres from nose and chin.</summary>
    public void Paint(SKCanvas canvas)
    {
        var form = Relief();
        var (near, far) = (Blurred(form, 2 * Fine), Blurred(form, 6 * Fine));
        var pixels = new SKColor[Wide * High];
        Parallel.For(0, High, row =>
        {
            for (var column = 0; column < Wide; column++)
            {
                var i = row * Wide + column;
                var (above, below) = (Math.Min(row + 1, High - 1), Math.Max(row - 1, 0));
                var slope = (near[above * Wide + column] - near[below * Wide + column]) * Fine / 2;
                pixels[i] = Shade(Left + (float)column / Fine, Low + (float)row / Fine, form[i] - near[i], near[i] - far[i], slope);
            }
        });
        using var bitmap = new SKBitmap(Wide, High) { Pixels = pixels };
        canvas.DrawBitmap(bitmap, SKRect.Create(Left, Low, (float)Wide / Fine, (float)High / Fine), new SKSamplingOptions(SKFilterMode.Linear));
    }

    /// <param name="crisp">Millimetres by which the place stands out of what is right beside it.</param>
    /// <param name="soft">Millimetres by which it stands out of what lies a finger around it.</param>
    /// <param name="slope">How steeply the face comes forward from there upwards.</param>
    SKColor Shade(float x, float y, float crisp, float soft, float slope)
    {
        var overhang = slope / MathF.Sqrt(1 + slope * slope);
        var light = 0.60f * MathF.Tanh(crisp / 0.45f) + 0.75f * MathF.Tanh(soft / (look.IsWoman ? 3.0f : 2.4f)) - 0.55f * overhang;
        // None beyond these edges, where hair and jaw shade the face.
        light *= Ease.Step(60, 44, MathF.Abs(x)) * Ease.Step(5, 18, y) * Ease.Step(136, 118, y);
        if (look.IsWoman) light *= 1 - 0.80f * MathF.Exp(-x * x / 450 - (y - 76) * (y - 76) / 900);               // her nose is only hinted at
        // hair hides the skin that would shine
        if (light > 0 && look.Beard is Beard.Full or Beard.Long) light *= Ease.Step(38, 56, y);
        var bright = IsLip(x, y) ? look.Lips.Lighter(0.45f) : new SKColor(0xFFFFF2E4);
        return light > 0 ? bright.WithAlpha((byte)(Math.Min(light, 1) * (look.IsWoman ? 0x50 : 0x60)))
            : new SKColor(look.IsWoman ? 0xFFB4604Eu : 0xFF8A4838u).WithAlpha((byte)(Math.Min(-light, 1) * (look.IsWoman ? 0x56 : 0x8C)));
    }

    bool IsLip(float x, float y)
    {
        var ((upper, lower), above) = (look.LipHeights(x), y - look.MouthLine(x));
        return MathF.Abs(x) < look.MouthHalf && above < upper && above > -lower;
    }

    float[] Relief()
    {
        var (relief, form) = (new FaceRelief(look), new float[Wide * High]);
        Parallel.For(0, High, row =>
        {
            for (var column = 0; column < Wide; column++)
            {
                var (x, y) = (Left + (float)column / Fine, Low + (float)row / Fine);
                form[row * Wide + column] = relief.Skin(x, y, Head.Front(x, y));
            }
        });
        return form;
    }

    /// <summary>The mean of the points around each point, taken three times to be soft.</summary>
    static float[] Blurred(float[] form, int reach)
    {
        for (var pass = 0; pass < 3; pass++) form = Means(Means(form, Wide, High, 1, Wide, reach), High, Wide, Wide, 1, reach);
        return form;
    }

    static float[] Means(float[] form, int length, int lines, int step, int next, int reach)
    {
        var means = new float[form.Length];
        Parallel.For(0, lines, line =>
        {
            var sum = 0f;
            float At(int place) => form[line * next + Math.Clamp(place, 0, length - 1) * step];
            for (var place = -reach; place <= reach; place++) sum += At(place);
            for (var place = 0; place < length; place++)
            {
                means[line * next + place * step] = sum / (2 * reach + 1);
                sum += At(place + reach + 1) - At(place - reach);
            }
        });
        return means;
    }
}
