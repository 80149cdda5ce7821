using Vantor.ContentArt.Modelling;
using Vantor.ContentArt.People;
using Vantor.Engine;
using static Vantor.ContentArt.People.Dye;

namespace Vantor.ContentArt.Creatures;

/// <summary>Masks like the heads of beasts. They are hollow, so that the glow behind eyes and teeth is seen.</summary>
sealed partial class Warlord
{
    /// <summary>The measures of a mask.</summary>
    /// <param name="Snout">Metres by which it reaches ahead of a man's face, and how wide it is against his.</param>
    /// <param name="Fang">How long the teeth at the corners of the mouth are.</param>
    /// <param name="Tusk">How far tusks grow out of the lower jaw.</param>
    sealed record Mask(Color Iron, float Snout, float Wide = 1, float Fang = 0.045f, float Tusk = 0);

    Clay Forge(Mask mask)
    {
        var clay = new Clay(character.Figure.Rig) { Flow = 0.014f };
        var (iron, snout, wide) = (mask.Iron, mask.Snout, mask.Wide);
        var dark = iron * new Color(0.10f, 0.09f, 0.10f);
        Add(dark, new(0, 0.165f, -0.012f), 0.110f, new(0, 0.130f, 0.014f), 0.096f, 0.03f);

        // Two deep hollows under one heavy brow, which is angry from afar.
        Add(dark, new(0.046f, 0.114f, 0.080f), 0.032f, new(0.074f, 0.124f, 0.056f), 0.030f, 0.004f);
        Add(iron, new(0.004f, 0.122f, 0.124f), 0.019f, new(0.098f, 0.192f, 0.066f), 0.025f, 0.008f);
        Add(iron, new(0, 0.190f, 0.078f), 0.034f, new(0, 0.120f, 0.110f), 0.020f);
        Add(iron, new(0, 0.118f, 0.104f), 0.024f * wide, new(0, 0.072f, 0.104f + snout), 0.027f * wide);

        // Broad cheekbones, and lips that a snarl has drawn up.
        Add(iron, new(0.050f, 0.076f, 0.100f), 0.020f, new(0.112f, 0.112f, 0.030f), 0.023f, 0.008f);
        Add(iron, new(0.046f * wide, 0.052f, 0.074f), 0.028f, new(0.028f * wide, 0.052f, 0.096f + snout), 0.022f);
        Add(dark, new(0.014f * wide, 0.080f, 0.128f + snout), 0.012f, new(0.026f * wide, 0.076f, 0.112f + snout), 0.010f, 0.004f);

        // The jaw hangs open.
        Add(dark, new(0.076f, 0.046f, 0.020f), 0.026f, new(0.054f * wide, -0.006f, 0.044f), 0.024f, 0.006f);
        Add(iron, new(0.092f, 0.060f, 0.014f), 0.019f, new(0.056f * wide, -0.038f, 0.050f), 0.018f);
        Add(iron, new(0.056f * wide, -0.038f, 0.050f), 0.018f, new(0.014f * wide, -0.074f, 0.088f + snout * 0.8f), 0.018f);
        Add(iron, new(0, -0.078f, 0.098f + snout * 0.8f), 0.017f, new(0, -0.150f, 0.104f + snout * 0.8f), 0.003f, 0.008f);
        return clay;

        void Add(Color color, Vector3 from, float radius, Vector3 to, float endRadius, float flow = 0.014f) =>
            clay.Add("Head", color, Chin + from, radius, Chin + to, endRadius, flow: flow);
    }

    (MeshSketch Mask, MeshSketch Gaze) Forged(Mask mask)
    {
        var (clay, rig, snout, wide) = (Forge(mask), character.Figure.Rig, mask.Snout, mask.Wide);
        var face = Chase(clay, clay.Skin(5200)).Add(Teeth().Double().Paint(ivory).Texture(static _ => plain));
        var eye = clay.Above(Chin + new Vector3(0.050f, 0.113f, 0.020f), Vector3.UnitZ, -0.004f);
        var gaze = MeshSketch.Sphere(1, 14, 8).Scale(0.036f, 0.0125f, 0.016f).Turn(Vector3.UnitZ, 32).Turn(Vector3.UnitY, 26).Move(eye)
            .Paint(corner => Color.Lerp(Hot, ember * new Color(1, 0.6f, 0.5f), Math.Clamp(Vector3.Distance(corner.Position, eye) * 33 - 0.3f, 0, 1)))
            .Double();

        // A furnace between the teeth, brightest in the throat.
        var throat = Chin + new Vector3(0, -0.004f, 0.050f + snout * 0.35f);
        gaze.Add(MeshSketch.Sphere(1, 14, 8).Scale(0.046f * wide, 0.032f, 0.036f + snout * 0.42f).Move(throat)
            .Paint(corner => ember * Color.Lerp(new(1.2f, 1.2f, 1.2f), new(0.40f, 0.24f, 0.26f),
                Math.Clamp(0.1f + (corner.Position.Z - throat.Z) / (0.05f + snout * 0.5f) + MathF.Abs(corner.Position.X) * 6, 0, 1))));
        return (face.Bind(rig["Head"]), gaze.Bind(rig["Head"]));

        MeshSketch Teeth()
        {
            var teeth = new MeshSketch();
            for (var tooth = 0; tooth < 7; tooth++)
            {
                var back = tooth / 6f;
                var (x, z) = ((0.007f + 0.034f * MathF.Sqrt(back)) * wide, 0.112f + snout - (0.020f + snout * 0.7f) * back * back);
                var isFang = tooth == 2;
                teeth.Add(Tooth(new(x, 0.036f, z), new(0.002f, isFang ? -mask.Fang : -0.022f, 0.004f), isFang ? 0.0095f : 0.0065f))
                    .Add(Tooth(new(x * 0.92f, -0.046f, z - 0.012f - snout * 0.18f),
                        new(0.002f, tooth == 3 ? mask.Fang * 0.9f : 0.020f, 0.004f), tooth == 3 ? 0.0090f : 0.0062f));
            }
            if (mask.Tusk > 0)
                teeth.Add(MeshSketch.Tube(Tailor.Curve([Chin + new Vector3(0.050f * wide, -0.040f, 0.070f + snout * 0.5f),
                    Chin + new Vector3(0.092f * wide, -0.030f, 0.100f + snout * 0.7f),
                    Chin + new Vector3(0.118f * wide, 0.030f, 0.120f + snout * 0.8f),
                    Chin + new Vector3(0.110f * wide, 0.030f + mask.Tusk, 0.100f + snout * 0.7f)], 3),
                    static share => new(0.017f * (1.03f - share)), 7));
            return teeth;
        }
    }

    MeshSketch Tooth(Vector3 root, Vector3 way, float thick) =>
        MeshSketch.Tube([Chin + root, Chin + root + way * 0.6f, Chin + root + way + new Vector3(0, 0, -0.004f)],
            share => new(thick * (1.03f - share * share)), 5);

    /// <summary>Colours metal as a smith has chased it: black in every fold, bright on every edge.</summary>
    MeshSketch Chase(Clay clay, MeshSketch skin)
    {
        const float Depth = 0.012f;
        foreach (ref var corner in skin.Corners)
        {
            var fold = Math.Clamp(1 - clay.Distance(corner.Position + corner.Normal * Depth) / Depth, 0, 1);
            var edge = Math.Clamp(1 + clay.Distance(corner.Position - corner.Normal * Depth) / Depth, 0, 1);
            corner.Color = Color.Lerp(Armourer.Worn(corner.Color, corner.Position, 0.25f + 2.4f * edge), ink, Math.Min(2.2f * fold, 0.85f))
                .WithAlpha(0.20f);
        }
        return skin.Texture(static _ => plain);
    }
}
