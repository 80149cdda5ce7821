using Vantor.ContentArt.Places;

namespace Vantor.ContentArt.Effects;

/// <summary>Strokes, from where the brush is set down on the left to the right. Each people has its own hand.</summary>
static partial class Brushwork
{
    /// <summary>A full brush of water: a bright vein, hairs that part more and more, and edges that are only light.</summary>
    static Dab Stroke(float x, float y, int variant)
    {
        var along = (x + 1) / 2;
        var across = y + 0.07f * noise.At(along * 3, 40);
        var hairs = 0.5f + 0.5f * noise.At(along * 1.6f, y * 8) + 0.2f * noise.At(along * 4, y * 21);
        var body = MathF.Exp(-MathF.Pow(across / 0.52f, 2) * 1.5f) * Ease.Step(1, 0.8f, MathF.Abs(y));
        var dry = Ease.Step(0.05f + 0.7f * along, 0.45f + 0.8f * along, hairs + 0.3f);
        var vein = MathF.Exp(-MathF.Pow((across - 0.16f) / 0.15f, 2));
        return new(body * (0.5f + 0.5f * dry) * Ease.Step(-0.12f, 0.1f, along), 0.62f + 0.38f * hairs, Math.Max(vein * (0.5f + 0.5f * dry), 0.25f * body));
    }

    /// <summary>A blade so quick that only its edge is seen: a white line above, below it splinters that darken.</summary>
    static Dab Razor(float x, float y, int variant)
    {
        var (along, down) = ((x + 1) / 2, (0.80f - y) / 1.7f);
        var line = MathF.Exp(-MathF.Pow((y - 0.62f) / 0.11f, 2));
        var splinters = Ease.Step(0.15f + 0.9f * down, 0.45f + 0.9f * down, 0.55f + 0.6f * noise.At(along * 1.6f + down, down * 16));
        var body = down > 0 ? Ease.Step(0, 0.06f, down) * MathF.Pow(Math.Clamp(1 - down, 0, 1), 0.9f) * (0.45f + 0.55f * splinters) : 0;
        return new(Math.Max(line, body), Ease.Mix(1, 0.45f, Ease.Step(0.25f, 0.9f, down)), line);
    }

    /// <summary>Fire that runs along a path: it glows up softly from below, and its tongues lean back to where it came from.</summary>
    static Dab Blaze(float x, float y, int variant)
    {
        var (along, up) = ((x + 1) / 2, (y + 0.92f) / 1.84f);
        var (cover, light, heat) = Burning(along * 1.4f, up);
        var foot = Ease.Step(-0.04f, 0.34f, up);
        return new(0.86f * cover * foot, light, heat * foot);
    }

    /// <summary>A lance of fire: white along its middle, with tongues on both sides that stay behind its point on the right.</summary>
    static Dab Lance(float x, float y, int variant)
    {
        var along = (x + 1) / 2;
        var point = Ease.Step(1, 0.7f, along);
        var (cover, light, heat) = Burning(-along * 1.2f + (y > 0 ? 7 : 3), MathF.Abs(y) / Math.Max(0.15f + 0.8f * point, 0.01f));
        return new(cover, light, Math.Max(heat, Ease.Step(0.22f, 0.08f, MathF.Abs(y))));
    }

    /// <param name="up">From the place that burns, at 0, to where the highest tongues end.</param>
    static (float Cover, float Light, float Heat) Burning(float along, float up)
    {
        var leaning = along + 0.09f * up * up;
        var tongue = 0.42f + 0.7f * noise.At(leaning * 17, up * 0.9f) + 0.45f * noise.At(leaning * 41, up * 1.6f + 4);
        var top = 0.22f + 0.74f * Math.Clamp(tongue, 0, 1);
        var inside = Math.Clamp((top - up) / top, 0, 1);
        return (Ease.Step(0, 0.6f, inside), 0.6f + 0.4f * Ease.Step(0, 0.4f, inside), 0.62f * Ease.Step(0.38f, 1, inside));
    }

    /// <summary>The crest of a wave whose foam curls over in claws, one beside the other.</summary>
    static Dab Surf(float x, float y, int variant)
    {
        var (along, up) = ((x + 1) / 2, (y + 0.95f) / 1.9f);
        var claw = (along * 7 + 0.35f * up + 0.25f * noise.At(along * 4, 2)) % 1;
        var top = 0.55f + 0.33f * MathF.Pow(claw, 1.6f) + 0.06f * noise.At(along * 18, 5);
        var body = Ease.Step(top, top - 0.06f, up) * Ease.Step(0, 0.35f, up);
        var foam = Ease.Step(top - 0.22f, top - 0.08f, up + 0.05f * noise.At(along * 30, up * 14));
        var lines = 0.5f + 0.5f * MathF.Sin((up * 7 - claw * 1.5f) * MathF.Tau / 2);
        return new(body * (0.45f + 0.55f * Math.Max(foam, lines * 0.6f)), 0.5f + 0.4f * lines, foam);
    }

    // The traces of blows have the way of the tip above, as a stroke of its own, and below it what the edge swept over, from its
    // tip inwards.

    const float LineEnd = 0.25f, SweepStart = 0.3f;

    /// <summary>Light on water that the blade throws up: white along its edge, deep blue behind it, and gone without a border.</summary>
    static Dab WaterCut(float x, float y, int variant) => Cut(x, y, static (along, off) =>
    {
        var core = MathF.Exp(-MathF.Pow(off / 0.17f, 2));
        return new(Math.Max(core, 0.75f * MathF.Exp(-MathF.Pow(off / 0.55f, 2)) * Ease.Step(1, 0.7f, MathF.Abs(off))), 1, core);
    }, static (along, inwards) =>
    {
        var hair = 0.5f + 0.5f * noise.At(along * 1.1f, inwards * 9) + 0.2f * noise.At(along * 3, inwards * 23 + 9);
        var fade = MathF.Pow(Math.Clamp(1 - inwards, 0, 1), 1.25f);
        var vein = 0.55f * MathF.Exp(-MathF.Pow((inwards - 0.30f - 0.08f * noise.At(along * 2, 5)) / 0.05f, 2));
        return new(fade * (0.62f + 0.38f * hair), 0.55f + 0.45f * hair, Math.Max(MathF.Exp(-MathF.Pow(inwards / 0.12f, 2)), vein));
    });

    /// <summary>Two cuts at once: a white edge and its twin, with night between them that splinters.</summary>
    static Dab DuskCut(float x, float y, int variant) => Cut(x, y, static (along, off) =>
    {
        var edges = Math.Max(Ease.Step(0.20f, 0.03f, MathF.Abs(off - 0.30f)), 0.8f * Ease.Step(0.12f, 0.02f, MathF.Abs(off + 0.42f)));
        return new(Math.Max(edges, 0.85f * Ease.Step(0.85f, 0.6f, MathF.Abs(off))), Ease.Mix(0.45f, 1, edges), edges);
    }, static (along, inwards) =>
    {
        var splinter = 0.5f + 0.6f * noise.At(along * 2.2f + inwards * 1.4f, inwards * 15) + 0.25f * noise.At(along * 6 + inwards * 3, inwards * 37);
        var twin = Ease.Step(0.045f, 0.008f, MathF.Abs(inwards - 0.42f)) * Ease.Step(0.1f, 0.4f, along);
        var edge = Ease.Step(0.08f, 0, inwards);
        var night = Ease.Step(0.35f + 0.7f * splinter, 0.1f + 0.7f * splinter, inwards);
        return new(Math.Max(night * 0.95f, twin), Ease.Mix(0.75f, 0.22f, Ease.Step(0, 0.5f, inwards)), Math.Max(edge, twin));
    });

    static Dab FireCut(float x, float y, int variant) => Cut(x, y, static (along, off) =>
    {
        var (cover, light, heat) = Burning(along * 0.8f + (off > 0 ? 5 : 0), 0.8f * MathF.Abs(off));
        return new(cover, light, Math.Max(heat, Ease.Step(0.4f, 0.1f, MathF.Abs(off))));
    }, static (along, inwards) =>
    {
        var (cover, light, heat) = Burning(along * 0.7f, 0.92f * inwards);
        return new(cover, light, heat);
    });

    /// <param name="line">From -1 to 1 across it.</param>
    /// <param name="sweep">From 0 at the tip to 1.</param>
    static Dab Cut(float x, float y, Func<float, float, Dab> line, Func<float, float, Dab> sweep)
    {
        var (along, down) = ((x + 1) / 2, (1 - y) / 2);
        return down < LineEnd ? line(along, down / LineEnd * 2 - 1)
            : down < (LineEnd + SweepStart) / 2 ? new(0) : sweep(along, Math.Max(down - SweepStart, 0) / (1 - SweepStart));
    }
}
