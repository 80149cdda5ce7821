using Vantor.ContentArt.Places;

namespace Vantor.ContentArt.Effects;

/// <summary>Strokes of a brush that is set down on the left and drawn to the right. Each people has its own hand.</summary>
static partial class Brushwork
{
    /// <summary>A stroke of water: a sharp bright rim, and behind it single hairs that run dry one after the other.</summary>
    static Dab Stroke(float x, float y, int variant)
    {
        var along = (x + 1) / 2;
        var across = (0.80f - y + 0.05f * noise.At(along * 3, 40)) / 1.7f;
        if (across < 0) return new(0.8f * Spray(along, -across / 0.12f) * Ease.Step(-0.12f, 0, across), 1, 0.4f);
        var rim = MathF.Exp(-MathF.Pow((across - 0.05f) / 0.045f, 2));
        var hairs = Hairs(along, across, 0.30f + 0.75f * across + 0.55f * along * along);
        var second = MathF.Exp(-MathF.Pow((across - 0.42f - 0.05f * noise.At(along * 2, 9)) / 0.05f, 2)) * Ease.Step(1, 0.5f, along);
        var cover = Math.Max(Math.Max(rim, 0.8f * second * hairs), hairs * Ease.Step(1, 0.6f, across));
        return new(cover * Ease.Step(0, 0.06f, along), Ease.Mix(0.50f + 0.4f * hairs, 1, Math.Max(rim, second)),
            Math.Max(rim, 0.45f * second * hairs));
    }

    /// <summary>The hairs of a brush, each a streak along the way.</summary>
    /// <param name="dryness">How dry the brush is: at 0 all of its hairs leave colour, above 1 none does.</param>
    static float Hairs(float along, float across, float dryness)
    {
        var hair = 0.5f + 0.45f * noise.At(along * 1.5f + 3, across * 21) + 0.28f * noise.At(along * 3.5f, across * 47 + 9);
        return Ease.Step(dryness - 0.12f, dryness + 0.14f, hair);
    }

    /// <summary>The share of drops that left the brush sideways, from 0 to 1; fewer lie farther off.</summary>
    static float Spray(float along, float off) =>
        Ease.Step(0.52f + 0.4f * off, 0.66f + 0.4f * off, 0.5f + noise.Cloud(along * 34, off * 3 + 20, 2)) * Ease.Step(1, 0.6f, off);

    /// <summary>A stroke of steel: only the blade's edge is seen, as a white line.</summary>
    static Dab Razor(float x, float y, int variant)
    {
        var (along, down) = ((x + 1) / 2, (0.80f - y) / 1.7f);
        var line = MathF.Exp(-MathF.Pow((y - 0.62f) / 0.11f, 2));
        var splinters = Ease.Step(0.15f + 0.9f * down, 0.45f + 0.9f * down, 0.55f + 0.6f * noise.At(along * 1.6f + down, down * 16));
        var body = down > 0 ? Ease.Step(0, 0.06f, down) * MathF.Pow(Math.Clamp(1 - down, 0, 1), 0.9f) * (0.45f + 0.55f * splinters) : 0;
        return new(Math.Max(line, body), Ease.Mix(1, 0.45f, Ease.Step(0.25f, 0.9f, down)), line);
    }

    /// <summary>A stroke of fire, whose tongues lean back to where it came from.</summary>
    static Dab Blaze(float x, float y, int variant)
    {
        var (along, up) = ((x + 1) / 2, (y + 0.92f) / 1.84f);
        var (cover, light, heat) = Burning(along * 1.4f, up);
        var foot = Ease.Step(-0.04f, 0.34f, up);
        return new(0.86f * cover * foot, light, heat * foot);
    }

    static Dab Lance(float x, float y, int variant)
    {
        var along = (x + 1) / 2;
        var point = Ease.Step(1, 0.7f, along);
        var (cover, light, heat) = Burning(-along * 1.2f + (y > 0 ? 7 : 3), MathF.Abs(y) / Math.Max(0.15f + 0.8f * point, 0.01f));
        var core = Ease.Step(0.12f, 0.02f, MathF.Abs(y + 0.08f * noise.At(along * 5, 3))) * Ease.Step(0, 0.6f, along);
        return new(cover, light, Math.Max(0.6f * heat, core));
    }

    /// <summary>A place in burning fire: tongues with a white root, a clear body and a dark torn rim.</summary>
    /// <param name="up">The height, from 0 at the burning place to the ends of the highest tongues.</param>
    static (float Cover, float Light, float Heat) Burning(float along, float up)
    {
        var leaning = along + 0.10f * up * up + 0.012f * noise.At(along * 30, up * 5);
        var tongue = 0.40f + 0.72f * noise.At(leaning * 15, up * 0.8f) + 0.50f * noise.At(leaning * 37, up * 1.7f + 4);
        var top = 0.20f + 0.76f * Math.Clamp(tongue, 0, 1);
        var inside = Math.Clamp((top - up) / top, 0, 1);
        var torn = Ease.Step(0.10f, 0.30f, inside + 0.30f * noise.Cloud(leaning * 26, up * 6 + 11, 2));
        return (Ease.Step(0, 0.10f, inside) * torn, 0.30f + 0.70f * Ease.Step(0.05f, 0.34f, inside),
            0.85f * Ease.Step(0.40f, 0.92f, inside));
    }

    /// <summary>A part of what a throat throws out, upwards. Only the middle of its root is hot, where all strands begin.</summary>
    static Dab Torrent(float x, float y, int variant)
    {
        var up = (y + 0.96f) / 1.92f;
        var across = (x + 0.16f * noise.At(up * 2.2f + variant * 7, 3)) / (0.50f + 0.32f * up);
        var strand = MathF.Pow(Math.Clamp(1 - 1.9f * MathF.Abs(noise.At(across * 3.4f + variant * 9, up * 1.1f + variant)), 0, 1), 2);
        var hair = 0.5f + 0.5f * noise.At(across * 13 + variant * 5, up * 2.1f);
        var end = 0.62f + 0.50f * noise.At(across * 5 + variant * 3, 21);
        var cover = Ease.Step(1, 0.55f, MathF.Abs(across)) * Ease.Step(0, 0.22f, up) * Ease.Step(end + 0.16f, end - 0.22f, up);
        var core = MathF.Exp(-7 * across * across) * Ease.Step(0.75f, 0.1f, up);
        return new(cover * (0.14f + 0.86f * Math.Max(strand, 0.55f * hair)),
            0.28f + 0.72f * Math.Max(strand, 0.5f * hair * hair), 0.85f * strand * core);
    }

    static Dab Surf(float x, float y, int variant)
    {
        var (along, up) = ((x + 1) / 2, (y + 0.95f) / 1.9f);
        var leaning = along + 0.12f * up * up;
        var tongue = 0.42f + 0.60f * noise.At(leaning * 9, up * 0.7f) + 0.40f * noise.At(leaning * 25, up * 1.4f + 6);
        var top = 0.30f + 0.50f * Math.Clamp(tongue, 0, 1);
        var inside = (top - up) / top;
        if (inside < 0) return new(0.9f * Spray(along, Math.Min(-inside * 1.3f, 1)) * Ease.Step(1, 0.8f, up), 1, 0.4f);
        var hairs = 0.5f + 0.5f * noise.At(leaning * 44, up * 1.6f) + 0.25f * noise.At(leaning * 90, up * 3);
        var foam = Ease.Step(0.26f, 0.06f, inside + 0.16f * noise.Cloud(along * 30, up * 12, 2));
        return new(Ease.Step(0, 0.05f, inside) * Ease.Step(0, 0.4f, up) * (0.35f + 0.65f * Math.Max(foam, hairs)),
            Ease.Mix(0.45f + 0.35f * hairs, 1, foam), 0.75f * foam);
    }

    // Pictures of cuts have two halves. Above is the way of the tip: a sheet whose edge runs ahead on the outside, as sharp as the blade, and which
    // frays inwards. Below is what the blade swept over, from its tip inwards.

    const float LineEnd = 0.5f, SweepStart = 0.54f;

    /// <summary>The place of the edge across a stroke, from 0 on its outer side to 1.</summary>
    const float Edge = 0.14f;

    /// <summary>The faint cut of robbers' blades: many of them cross before the player, and none may look like his own.</summary>
    static Dab SteelCut(float x, float y, int variant) => Cut(x, y, static (along, across) =>
    {
        var (behind, edge) = Behind(along, across);
        return new(behind < 0 ? 0.5f * edge : Math.Max(0.5f * edge, 0.3f * Sheet(along, behind, 1.5f) * (1 - behind)), 0.8f, 0);
    }, static (along, inwards) => Shine(along, inwards, 0.10f));

    /// <summary>A cut that flings clear water off its edge.</summary>
    static Dab WaterCut(float x, float y, int variant) => Cut(x, y, Water, static (along, inwards) => Shine(along, inwards, 0.11f));

    static Dab Water(float along, float across)
    {
        var (behind, edge) = Behind(along, across);
        if (behind < 0) return new(Math.Max(edge, 0.8f * Spray(along, -behind * 5)), 1, Math.Max(edge, 0.5f));
        var sheet = Sheet(along, behind, 0.62f) * (0.72f + 0.28f * Math.Clamp(0.5f + 1.4f * noise.At(along * 1.1f + 2, behind * 34), 0, 1));
        var fold = MathF.Pow(0.5f + 0.5f * noise.At(along * 0.9f + 7, behind * 9 + 1.5f * along), 3);
        return new(Math.Max(edge, Thin(behind) * sheet), 0.78f + 0.22f * fold, Math.Max(edge, sheet * (0.28f * fold + Core(behind))));
    }

    /// <summary>A cut of night: a white edge and its thinner twin.</summary>
    static Dab DuskCut(float x, float y, int variant) => Cut(x, y, Dusk, static (along, inwards) => Shine(along, inwards, 0.15f));

    static Dab Dusk(float along, float across)
    {
        var (behind, edge) = Behind(along, across);
        var twin = Ease.Step(0.020f, 0.004f, MathF.Abs(behind - 0.36f - 0.06f * along)) * Ease.Step(0.1f, 0.4f, along);
        var night = Sheet(along, behind, 0.72f) * Ease.Step(0, 0.02f, behind);
        return new(Math.Max(Math.Max(edge, twin), Thin(behind) * night),
            Ease.Mix(0.30f + 0.7f * Ease.Step(0.42f, 0, behind), 1, Math.Max(edge, twin)),
            Math.Max(Math.Max(edge, 0.9f * twin), night * Core(behind)));
    }

    /// <summary>A cut of fire, hot beside its edge only, so that the rest keeps its colour.</summary>
    static Dab FireCut(float x, float y, int variant) => Cut(x, y, Fire, static (along, inwards) => Shine(along, inwards, 0.14f));

    static Dab Fire(float along, float across)
    {
        var (behind, edge) = Behind(along, across);
        if (behind < 0) return new(edge, 1, edge);
        var (cover, light, heat) = Burning(along * 0.8f, behind * (1.5f - 0.5f * along));
        return new(Math.Max(Thin(behind) * cover, edge), Math.Max(light, edge), Math.Max(0.35f * heat * Ease.Step(0.3f, 0, behind), edge));
    }

    // Gashes are the marks of these cuts on a body: the same stroke as one broad sickle, drawn upwards, that bulges to the right.

    static Dab WaterGash(float x, float y, int variant) => Sickled(x, y, Water);

    static Dab DuskGash(float x, float y, int variant) => Sickled(x, y, Dusk);

    static Dab FireGash(float x, float y, int variant) => Sickled(x, y, Fire);

    static Dab Sickled(float x, float y, Func<float, float, Dab> line)
    {
        const float end = 0.96f, broad = 0.86f;
        if (MathF.Abs(y) >= end) return new(0);
        var thick = broad * MathF.Pow(1 - MathF.Pow(MathF.Abs(y) / end, 1.9f), 1.1f) + 0.01f;
        var behind = (0.78f - 1.15f * y * y - x) / thick;
        return behind is < -0.16f or > 1 ? new(0) : line(0.25f + 0.75f * (y + 1) / 2, Edge + (1 - Edge) * behind);
    }

    /// <summary>How much a cut covers behind its edge: its colour holds against the brightest sky, and bodies show through towards its end.</summary>
    static float Thin(float behind) => 0.97f * MathF.Pow(Math.Clamp(1 - behind, 0, 1), 0.6f);

    /// <summary>The share of the edge's light that spills over into the colour behind it.</summary>
    static float Core(float behind) => 0.6f * MathF.Exp(-MathF.Pow(behind / 0.12f, 2));

    /// <summary>The distance of a place inwards of the edge, from 0 to 1 and below 0 outside of it, and how much of the edge shines there.</summary>
    static (float Behind, float Edge) Behind(float along, float across)
    {
        var behind = (across - Edge) / (1 - Edge);
        return (behind, Ease.Step(0, 0.5f, along) * MathF.Exp(-MathF.Pow(behind / (behind < 0 ? 0.030f : 0.030f + 0.075f * along), 2)));
    }

    /// <summary>
    /// The colour that an edge draws behind it, from 0 to 1: whole beside the edge, single strands farther inwards, torn where the blow began.
    /// </summary>
    /// <param name="dryness">How soon it frays: at 1 about its middle.</param>
    static float Sheet(float along, float behind, float dryness)
    {
        var strand = 0.5f + 0.62f * noise.At(along * 1.3f + 3, behind * 11) + 0.26f * noise.At(along * 3.5f, behind * 31 + 9);
        var dry = dryness * behind - 0.10f + 0.85f * MathF.Pow(1 - along, 1.7f);
        return Ease.Step(dry - 0.08f, dry + 0.12f, strand) * Ease.Step(1, 0.8f, behind);
    }

    /// <summary>The part that the blade swept over: streaks of light that fade inwards, and towards where the blow began.</summary>
    static Dab Shine(float along, float inwards, float strength) =>
        new(strength * Ease.Step(0, 0.02f, inwards) * MathF.Pow(Math.Clamp(1 - inwards, 0, 1), 1.7f) * Ease.Step(0.1f, 0.7f, along)
            * Streaks(along, inwards), 0.85f, 0.3f * (1 - inwards));

    /// <summary>The brightness of streaks in air that a blade has parted, from 0 to 1.</summary>
    static float Streaks(float along, float across) =>
        Ease.Step(0.35f, 0.95f, 0.5f + 0.7f * noise.At(along * 0.9f + 5, across * 9) + 0.25f * noise.At(along * 2, across * 26));

    /// <param name="line">The upper half, by the shares along and across the stroke, from 0 on its outer side.</param>
    /// <param name="sweep">The lower half, by the shares along the stroke and inwards from the tip.</param>
    static Dab Cut(float x, float y, Func<float, float, Dab> line, Func<float, float, Dab> sweep)
    {
        var (along, down) = ((x + 1) / 2, (1 - y) / 2);
        return down < LineEnd ? line(along, down / LineEnd)
            : down < (LineEnd + SweepStart) / 2 ? new(0) : sweep(along, Math.Max(down - SweepStart, 0) / (1 - SweepStart));
    }
}
