using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.People;

/// <summary>The hairdos by which one knows the peoples of the marsh and of the forges from afar.</summary>
partial class Hair
{
    /// <summary>The women's hairdo in the marsh: parted over one brow, with sharp locks on both sides.</summary>
    MeshSketch Swept(float length) => Colored(1, Loose(length, parting: 34).Add(Sidelong(34)).Add(Feathers(34, open: 6)));

    /// <summary>The men's hairdo in the marsh: tossed over one brow, with a high tail.</summary>
    MeshSketch Tossed(Dyes dyes)
    {
        const float Tied = 0.93f;
        return Colored(1, Combed(Tied, 0, 0.019f).Add(Sideburns()).Add(Fall(0.43f, from: 0.74f)).Add(Tail(Tied, 0.40f, 0.032f)).Add(Fringe()))
            .Add(Ring(Tied, dyes)).Add(Ribbons(Tied - 0.01f, 0.30f, 0.115f, dyes));
    }

    /// <summary>Slender locks from a parting over the left brow: most fall over the forehead to the right cheek, none as long as the next.</summary>
    /// <param name="length">The length of the locks, as a share.</param>
    MeshSketch Fringe(float length = 1)
    {
        (float Side, Sheaf Sheaf)[] sheaves =
        [
            (-1, new(0.0135f, [new(0.800f, -20, 0.002f), new(0.845f, -6, 0.016f), new(0.805f, 22, 0.024f), new(0.690f, 45, 0.024f),
                new(0.560f, 59, 0.020f), new(0.440f, 65, 0.018f)],
                new(0.0690f, 0.045f, 0.050f), new(0.0640f, 0.010f, 0.058f), new(0.0660f, -0.035f, 0.068f), new(0.0760f, -0.085f, 0.088f))
                    { Parting = 0.50f }),
            (-1, new(0.0095f, [new(0.785f, -22, 0.002f), new(0.812f, -10, 0.013f), new(0.765f, 10, 0.020f), new(0.680f, 30, 0.021f),
                new(0.585f, 43, 0.018f)], new(0.0580f, 0.072f, 0.062f), new(0.0560f, 0.046f, 0.064f)) { Parting = 0.45f }),
            (-1, new(0.0046f, [new(0.780f, -24, 0.002f), new(0.793f, -14, 0.010f), new(0.735f, 0, 0.015f),
                new(0.660f, 14, 0.015f), new(0.600f, 24, 0.013f)])
                { Tips = 2, Parting = 0.40f }),
            (1, new(0.0105f, [new(0.790f, 24, 0.002f), new(0.830f, 34, 0.015f), new(0.775f, 50, 0.021f), new(0.650f, 61, 0.020f),
                new(0.520f, 67, 0.017f)], new(0.0660f, 0.050f, 0.048f), new(0.0620f, 0.015f, 0.056f), new(0.0660f, -0.030f, 0.066f))
                { Parting = 0.48f }),
            (1, new(0.0045f, [new(0.775f, 27, 0.002f), new(0.788f, 36, 0.011f), new(0.715f, 48, 0.016f), new(0.620f, 56, 0.014f)])
                { Tips = 2, Parting = 0.40f }),
        ];
        var locks = new MeshSketch();
        foreach (var (side, sheaf) in sheaves) locks.Add(Lay(sheaf, side, length));
        return Framed(locks);
    }

    /// <summary>The hairdo at the forges: bound high with a band around the brow, and loose like a fire above its tie.</summary>
    MeshSketch Blazing(Dyes dyes)
    {
        const float Tied = 0.91f;
        return Colored(1, Held(Combed(Tied, 0, 0.013f), Forehead, pressed: 0.62f).Add(Blaze(Tied)).Add(Wisps()))
            .Add(Ring(Tied, dyes)).Add(Headband(dyes)).Add(Ribbons(0.90f, 0.26f, 0.120f, dyes));
    }

    /// <summary>Locks that slip out of the headband: a thin one before each ear of a man, several beside a woman's cheeks.</summary>
    MeshSketch Wisps()
    {
        var wisp = new Sheaf(0.0065f, [new(0.68f, 58, 0.003f), new(0.60f, 63, 0.010f), new(0.50f, 68, 0.013f), new(0.40f, 70, 0.014f)],
            new(0.069f, 0.058f, 0.040f), new(0.065f, 0.034f, 0.047f), new(0.064f, 0.010f, 0.051f), new(0.068f, -0.012f, 0.053f))
            { Tips = 2, Parting = 0.6f };
        if (!figure.IsWoman) return Framed(Lay(wisp, 1).Add(Lay(wisp, -1, 0.9f)));

        (float Side, Sheaf Sheaf)[] flames =
        [
            (-1, new(0.0170f, [new(0.840f, -8, 0.006f), new(0.850f, 6, 0.024f), new(0.775f, 24, 0.031f),
                new(0.670f, 41, 0.029f), new(0.560f, 54, 0.023f)],
                new(0.0620f, 0.080f, 0.054f), new(0.0590f, 0.052f, 0.061f), new(0.0630f, 0.024f, 0.064f),
                    new(0.0760f, 0.000f, 0.060f)) { Parting = 0.50f }),
            (-1, new(0.0085f, [new(0.820f, -10, 0.006f), new(0.822f, -2, 0.020f), new(0.735f, 10, 0.026f), new(0.640f, 24, 0.024f),
                new(0.570f, 38, 0.018f)]) { Tips = 2, Parting = 0.45f }),
            (1, new(0.0130f, [new(0.835f, 12, 0.006f), new(0.835f, 25, 0.022f), new(0.755f, 40, 0.028f),
                new(0.645f, 53, 0.025f), new(0.540f, 61, 0.020f)],
                new(0.0640f, 0.072f, 0.048f), new(0.0620f, 0.044f, 0.056f), new(0.0700f, 0.020f, 0.056f)) { Parting = 0.48f }),
        ];
        var wave = new Sheaf(0.0135f, [new(0.70f, 62, 0.008f), new(0.61f, 70, 0.016f), new(0.50f, 76, 0.018f), new(0.40f, 78, 0.019f)],
            new(0.0760f, 0.050f, 0.024f), new(0.0690f, 0.010f, 0.034f), new(0.0780f, -0.030f, 0.050f), new(0.0680f, -0.070f, 0.078f),
                new(0.0800f, -0.110f, 0.094f)) { Parting = 0.55f };
        var locks = Lay(wave, 1, 0.70f).Add(Lay(wave, -1, 0.62f));
        foreach (var (side, sheaf) in flames) locks.Add(Lay(sheaf, side));
        return Framed(locks);
    }

    /// <summary>The height of a headband, in the measures of <see cref="Band"/>.</summary>
    static float Forehead(float degrees) => 0.706f + 0.025f * MathF.Cos(degrees * MathF.PI / 180);

    /// <summary>Rough tongues of hair that rise out of the tie and fall over one shoulder.</summary>
    MeshSketch Blaze(float height)
    {
        var (blaze, chance, root) = (new MeshSketch(), new Random(5), head.Skull(height, 0, 0.012f));
        foreach (var (count, length, spread, rise, wide) in new[] { (3, 0.42f, 0.022f, 0.050f, 0.024f),
            (4, 0.34f, 0.036f, 0.068f, 0.022f), (4, 0.22f, 0.046f, 0.086f, 0.019f) })
            for (var i = 0; i < count; i++)
            {
                var side = (i + 0.5f) / count * 2 - 1 + 0.2f * (chance.NextSingle() - 0.5f);
                var (long_, up) = (length * (0.85f + 0.3f * chance.NextSingle()), rise * (1 - 0.5f * side * side));
                Vector3 At(float x, float y, float z) => root + new Vector3(side * x + 0.45f * Math.Max(-y, 0), y, -z);
                var way = Tailor.Curve([At(0.010f, 0, 0), At(0.5f * spread, 0.8f * up, 0.028f),
                    At(0.85f * spread, up - 0.08f * long_, 0.072f), At(1.05f * spread, 0.5f * up - 0.36f * long_, 0.112f + 0.1f * rise),
                    At(0.95f * spread, -0.74f * long_, 0.126f), At(1.30f * spread, -long_, 0.168f + 0.3f * rise)], steps: 3);
                blaze.Add(Lay(new(wide, []) { Parting = 0.60f, Round = 0.7f }, way));
            }
        return Swinging(blaze.Paint(static corner => corner.Color * new Color(1.6f, 1.6f, 1.6f)));          // hair hangs in its own shade
    }

    MeshSketch Headband(Dyes dyes)
    {
        const int Steps = 40;
        var rows = new[] { (-0.031f, -0.0014f), (-0.029f, 0.0014f), (0.029f, 0.0020f), (0.031f, -0.0012f) };
        // Before the hairline the band lies on the skin.
        Vector3 At(float degrees, float up, float above) =>
            head.Skull(Forehead(degrees) + up, 180 + degrees, above + 0.0030f + 0.0058f * Math.Clamp((MathF.Abs(degrees) - 20) / 35, 0, 1));
        var band = MeshSketch.Loft([.. rows.Select(row =>
            Enumerable.Range(0, Steps + 1).Select(step => At(180 - 360f * step / Steps, row.Item1, row.Item2)).ToArray())],
            startCap: false, endCap: false, isClosed: false).Flip().Smooth(60).Bind(bones.Head).Wear(Pattern.Weave, dyes.Tribe);
        var place = At(0, 0, 0.0060f);
        return band.Add(MeshSketch.Sphere(1, 10, 4).Scale(0.017f, 0.0105f, 0.0035f).Move(place).Bind(bones.Head).Wear(Pattern.Metal, dyes[Dye.Gold]))
            .Add(MeshSketch.Sphere(1, 8, 4).Scale(0.0065f, 0.0065f, 0.0045f).Move(place + new Vector3(0, 0, 0.002f)).Bind(bones.Head)
                .Wear(Pattern.Jade, Dyes.Hex("D83A20")));
    }
}
