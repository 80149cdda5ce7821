using Vantor.ContentArt.Places;

namespace Vantor.ContentArt.Effects;

/// <summary>Strokes, from where the brush is set down on the left to the right. Each people has its own hand.</summary>
static partial class Brushwork
{
    /// <summary>
    /// A full brush of water: a bright vein, deep colour with light in its hairs, and sides that tear more and more into foam and drops.
    /// </summary>
    static Dab Stroke(float x, float y, int variant)
    {
        var along = (x + 1) / 2;
        var across = y + 0.07f * noise.At(along * 3, 40);
        var side = across > 0 ? 11 : 31;
        var hairs = 0.5f + 0.5f * noise.At(along * 1.8f, y * 8) + 0.22f * noise.At(along * 5, y * 21);
        var rim = 0.66f + 0.16f * noise.At(along * 5, side) + 0.12f * noise.At(along * 14 + 1.5f * y, side + 5);
        var body = Ease.Step(rim, rim - 0.12f, MathF.Abs(across));
        var foam = body * Ease.Step(rim - 0.22f, rim - 0.08f, MathF.Abs(across));
        var dry = Ease.Step(0.7f * along - 0.10f, 0.8f * along + 0.25f, hairs + 0.25f);
        var drops = Ease.Step(0.45f, 0.62f, noise.Cloud(along * 30, y * 9 + 20, 2) + 0.28f) * Ease.Step(1, 0.75f, MathF.Abs(y));
        var vein = MathF.Exp(-MathF.Pow((across - 0.16f) / 0.12f, 2)) * (0.5f + 0.5f * dry);
        return new(Math.Max(body * (0.25f + 0.75f * dry), 0.7f * drops * (1 - body)) * Ease.Step(-0.12f, 0.1f, along),
            Ease.Mix(0.50f + 0.34f * hairs, 1, Math.Max(foam, vein)), Math.Max(Math.Max(vein, 0.4f * foam), 0.2f * body));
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

    // The traces of blows have the way of the tip above, a full stroke that whoever looks sees from its broad side: its hot edge runs
    // ahead on the outside, and inwards it tears. Below it lies what the blade swept over, from its tip inwards.

    const float LineEnd = 0.5f, SweepStart = 0.54f;

    /// <summary>Where across a stroke, from 0 on its outer side to 1, its edge runs.</summary>
    const float Edge = 0.24f;

    /// <summary>A wave that the blade throws up: white along its crest, deep blue behind it, and torn into drops where it falls.</summary>
    static Dab WaterCut(float x, float y, int variant) => Cut(x, y, static (along, across) =>
    {
        var behind = (across - Edge) / (1 - Edge);
        var crest = MathF.Exp(-MathF.Pow((across - Edge) / (0.050f + 0.022f * noise.At(along * 7, 3)), 2));
        if (behind < 0)
        {
            var spray = Ease.Step(0.30f, 0.55f, noise.Cloud(along * 30, across * 7, 2) + 0.55f + 2.6f * behind);
            return new(Math.Max(crest, 0.85f * spray * Ease.Step(0, 0.06f, across)), 1, Math.Max(crest, 0.5f * spray));
        }
        var hairs = 0.5f + 0.5f * noise.At(along * 2.2f, behind * 11) + 0.25f * noise.At(along * 6, behind * 27 + 9);
        var end = 0.52f + 0.34f * noise.At(along * 4.5f + behind, 7) + 0.20f * noise.At(along * 13 + 2 * behind, 2) + 0.12f * hairs;
        var body = Ease.Step(end, end - 0.10f, behind) * Ease.Step(1, 0.88f, behind);
        var foam = body * Ease.Step(end - 0.20f, end - 0.06f, behind);
        var vein = MathF.Exp(-MathF.Pow((behind - 0.26f - 0.07f * noise.At(along * 3, 5)) / 0.035f, 2)) * Ease.Step(0.2f, 0.6f, hairs);
        var drops = Ease.Step(0.42f, 0.60f, noise.Cloud(along * 34, behind * 13 + 20, 2) + 0.25f) * Ease.Step(1, 0.7f, behind);
        return new(Math.Max(Math.Max(body * (0.70f + 0.30f * hairs), crest), 0.8f * drops * (1 - body)),
            Ease.Mix(0.42f + 0.30f * hairs, 1, Math.Max(Math.Max(foam, vein), 1 - Ease.Step(0, 0.16f, behind))),
            Math.Max(Math.Max(crest, 0.55f * vein), Math.Max(0.35f * foam, MathF.Exp(-behind * 9))));
    }, static (along, inwards) => Shine(along, inwards, 0.30f));

    /// <summary>Two cuts at once: a white edge and its twin, with night between them that splinters.</summary>
    static Dab DuskCut(float x, float y, int variant) => Cut(x, y, static (along, across) =>
    {
        var behind = (across - Edge) / (1 - Edge);
        var edge = Math.Max(Ease.Step(0.055f, 0.012f, MathF.Abs(across - Edge)),
            Ease.Step(0.030f, 0.006f, MathF.Abs(behind - 0.36f - 0.03f * along)) * Ease.Step(0.05f, 0.3f, along));
        var halo = Ease.Step(0, Edge, across);
        if (behind < 0) return new(Math.Max(edge, 0.55f * halo * halo), 0.9f, Math.Max(edge, 0.3f * halo));
        var splinter = 0.5f + 0.6f * noise.At(along * 3 + behind * 1.6f, behind * 13) + 0.3f
            * noise.At(along * 8 + behind * 4, behind * 31);
        var night = Ease.Step(0.30f + 0.6f * splinter, 0.16f + 0.6f * splinter, behind) * Ease.Step(1, 0.9f, behind);
        var rim = night * Ease.Step(0.12f + 0.6f * splinter, 0.24f + 0.6f * splinter, behind);
        return new(Math.Max(night * 0.96f, edge), Ease.Mix(Ease.Mix(0.85f, 0.20f, Ease.Step(0, 0.34f, behind)), 0.9f, rim),
            Math.Max(edge, 0.25f * rim));
    }, static (along, inwards) => Shine(along, inwards, 0.55f));

    /// <summary>A white edge, and fire that is blown off it in long tongues.</summary>
    static Dab FireCut(float x, float y, int variant) => Cut(x, y, static (along, across) =>
    {
        var behind = (across - Edge) / (1 - Edge);
        var core = MathF.Exp(-MathF.Pow((across - Edge) / 0.060f, 2));
        var (cover, light, heat) = behind < 0 ? Burning(along * 1.1f + 5, -behind / 0.30f) : Burning(along * 0.75f, 0.92f * behind);
        return new(Math.Max(cover, core), Math.Max(light - 0.35f * Math.Max(behind, 0), core), Math.Max(heat, core));
    }, static (along, inwards) => Shine(along, inwards, 0.35f));

    /// <summary>What is left of the air behind a blade: thin streaks that fade inwards.</summary>
    static Dab Shine(float along, float inwards, float strength)
    {
        var hairs = 0.5f + 0.5f * noise.At(along * 1.4f, inwards * 12) + 0.2f * noise.At(along * 4, inwards * 31 + 9);
        return new(strength * Ease.Step(0, 0.12f, inwards) * MathF.Pow(Math.Clamp(1 - inwards, 0, 1), 1.4f)
            * Ease.Step(0.15f, 0.8f, hairs), 0.8f + 0.2f * hairs, 0.12f);
    }

    /// <param name="line">From 0 on its outer side to 1.</param>
    /// <param name="sweep">From 0 at the tip to 1.</param>
    static Dab Cut(float x, float y, Func<float, float, Dab> line, Func<float, float, Dab> sweep)
    {
        var (along, down) = ((x + 1) / 2, (1 - y) / 2);
        return down < LineEnd ? line(along, down / LineEnd)
            : down < (LineEnd + SweepStart) / 2 ? new(0) : sweep(along, Math.Max(down - SweepStart, 0) / (1 - SweepStart));
    }
}
