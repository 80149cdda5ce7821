using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.People;

/// <summary>Broad locks around the face. Each is one soft shape, and only its end is divided.</summary>
partial class Hair
{
    /// <summary>The way of a broad lock on the left side of the head.</summary>
    /// <param name="Wide">Metres from its middle to its edges, where it is broadest.</param>
    /// <param name="Lying">Places over the scalp, as a <see cref="Way"/> has them.</param>
    /// <param name="Hanging">Metres from the chin.</param>
    sealed record Sheaf(float Wide, Vector3[] Lying, params Vector3[] Hanging)
    {
        /// <summary>The number of tips at its end, and the share of its way from which they part; 1 where it is tied.</summary>
        public int Tips { get; init; } = 3;
        public float Parting { get; init; } = 0.62f;

        /// <summary>Whether its roots are seen.</summary>
        public bool IsGrowing { get; init; }

        /// <summary>Whether the lock is a veil of single hairs.</summary>
        public bool IsSheer { get; init; }

        /// <summary>How far the lock bulges, as a share of its breadth.</summary>
        public float Round { get; init; } = 0.55f;
    }

    /// <param name="side">1 on the left side of the head, -1 on the right one.</param>
    /// <param name="length">The lock's length, as a share.</param>
    MeshSketch Lay(Sheaf sheaf, float side, float length = 1)
    {
        const int Steps = 3;
        var path = Tailor.Curve([.. sheaf.Lying.Select(place => Over(place with { Y = side * place.Y })),
            .. sheaf.Hanging.Select(place => head.Chin + place with { X = side * place.X } * head.Scale)], Steps);
        path.RemoveRange((int)(path.Count * length), path.Count - (int)(path.Count * length));
        return sheaf.IsSheer ? Veil(sheaf, path) : Lay(sheaf, path);
    }

    /// <summary>Hairs side by side with air between them.</summary>
    MeshSketch Veil(Sheaf sheaf, List<Vector3> path)
    {
        var (frames, first) = (Frames(path), MathF.Abs(path[^1].X * 37) % 0.7f);
        var veil = MeshSketch.Loft([.. path.Select((point, i) =>
        {
            var share = (float)i / (path.Count - 1);
            var side = frames[i].Aside * (sheaf.Wide * head.Scale * (0.35f + 0.65f * MathF.Sin(MathF.PI * MathF.Pow(share, 0.7f))));
            return new[] { point - side, point + side };
        })], startCap: false, endCap: false, isClosed: false).Smooth(100)
            .Texture(corner => new(HairPicture.Loose + first + 0.28f * corner.TexCoord.X, corner.TexCoord.Y));
        return veil.Add(veil.Copy().Flip()).Fine();
    }

    MeshSketch Lay(Sheaf sheaf, List<Vector3> path)
    {
        var (last, isTied, frames) = (path.Count - 1, sheaf.Parting >= 1, Frames(path));
        var across = new Vector3[path.Count];
        var above = new Vector3[path.Count];
        for (var i = 0; i <= last; i++)
        {
            var share = (float)i / last;
            var size = sheaf.Wide * head.Scale * (share < 0.35f ? 0.20f + 0.80f * MathF.Sin(share / 0.35f * MathF.PI / 2) : isTied ? 1
                : 1 - 0.60f * MathF.Pow((share - 0.35f) / 0.65f, 1.6f));
            (across[i], above[i]) = (frames[i].Aside * size, frames[i].Above * (sheaf.Round * size));
        }
        var comb = new Comb(0.10f * sheaf.Wide, sheaf.Parting, Uneven: 0.22f, Stray: 0.35f, Columns: 3, Deep: 0.30f,
            IsGrowing: sheaf.IsGrowing, IsCrisp: true);
        return Tresses(sheaf.Tips, share => Line(2 * share - 1, 1), comb)
            .Add(Tresses(sheaf.Tips, share => Line(2 * share - 1, -0.1f), comb with { Thick = 0, Columns = 1, IsInside = true })).Fine();

        IReadOnlyList<Vector3> Line(float side, float full) =>
            [.. path.Select((point, i) => point + across[i] * side + above[i] * (full * (1 - side * side) - 0.5f))];
    }

    /// <summary>The directions to the side of a lock and out of its upper face, at each point of its way.</summary>
    (Vector3 Aside, Vector3 Above)[] Frames(List<Vector3> path)
    {
        var frames = new (Vector3 Aside, Vector3 Above)[path.Count];
        for (var i = 0; i < path.Count; i++)
        {
            var along = (path[Math.Min(i + 1, path.Count - 1)] - path[Math.Max(i - 1, 0)]).Normalized();
            var outwards = path[i] - Middle;
            // Hair beside a face is turned to the front, where it is seen from.
            if (outwards.Y < 0) outwards = new(outwards.X, 0, outwards.Z + 0.5f * MathF.Min(-outwards.Y, 0.1f));
            var edge = Vector3.Cross(along, outwards).Normalized();
            if (i > 0) edge = (edge + frames[i - 1].Aside).Normalized();
            frames[i] = (edge, Vector3.Cross(edge, along));
        }
        return frames;
    }

    /// <summary>Single hairs that slip out at the parting on each side and follow the cheek. Without them hair ends at the face like a cap.</summary>
    /// <param name="parting">Degrees from the middle of the face to the parting, over the left brow.</param>
    MeshSketch Strays(float parting)
    {
        var strays = new MeshSketch();
        foreach (var (side, from, length) in new[] { (1f, parting, 0.94f), (-1f, -parting, 1f) })
        {
            strays.Add(Lay(new(0.0050f, [new(0.728f, from - 3, 0.004f), new(0.742f, from + 8, 0.016f), new(0.705f, 0.5f * from + 30, 0.024f),
                new(0.630f, 0.3f * from + 45, 0.022f), new(0.540f, 56, 0.019f)],
                new(0.0635f, 0.078f, 0.058f), new(0.0600f, 0.052f, 0.063f), new(0.0580f, 0.026f, 0.066f), new(0.0620f, 0.004f, 0.066f))
                { IsSheer = true }, side, length));
        }
        return strays;
    }

    /// <summary>Two broad locks on each side that are swept from the temple over the top of the ear to the back.</summary>
    MeshSketch Temples()
    {
        Sheaf[] sheaves =
        [
            new(0.021f, [new(0.735f, 50, -0.001f), new(0.765f, 66, 0.014f), new(0.72f, 88, 0.016f),
                new(0.61f, 112, 0.015f), new(0.48f, 138, 0.012f), new(0.37f, 160, 0.010f)])
                { Parting = 1, IsGrowing = true },
            new(0.017f, [new(0.600f, 63, -0.001f), new(0.615f, 76, 0.013f), new(0.555f, 93, 0.0175f),
                new(0.46f, 112, 0.015f), new(0.36f, 134, 0.010f), new(0.29f, 156, 0.004f)])
                { Parting = 1, IsGrowing = true },
        ];
        var swept = new MeshSketch();
        foreach (var sheaf in sheaves) swept.Add(Lay(sheaf, 1).Add(Lay(sheaf, -1)));
        return swept.Bind(bones.Head);
    }

    /// <summary>Hair before a man's ears, which is cut short.</summary>
    MeshSketch Sideburns()
    {
        var lock_ = new Sheaf(0.0090f,
            [new(0.600f, 77, 0.003f), new(0.520f, 80, 0.0035f), new(0.430f, 82, 0.0025f), new(0.330f, 83, 0.0005f)])
            { Parting = 0.45f, Round = 0.15f };
        return Lay(lock_, 1).Add(Lay(lock_, -1));
    }

    /// <summary>
    /// Locks that slip out of combed hair at the temples: a slender one on each side that follows the cheek, a shorter one before it, and single
    /// hairs.
    /// </summary>
    /// <param name="length">Metres that the longest lock hangs below the chin.</param>
    /// <param name="full">The locks' breadth, as a share.</param>
    MeshSketch Forelocks(float length, float full = 1)
    {
        Vector3[] temple = [new(0.765f, 48, 0.005f), new(0.715f, 54, 0.009f), new(0.655f, 60, 0.010f),
            new(0.58f, 65, 0.010f), new(0.49f, 68, 0.010f)];
        Sheaf[] sheaves =
        [
            new(0.0090f * full, temple, new(0.0645f, 0.062f, 0.040f), new(0.0600f, 0.034f, 0.047f), new(0.0570f, 0.004f, 0.055f),
                new(0.0600f, -0.45f * length, 0.062f + 0.10f * length), new(0.0670f, -length, 0.062f + 0.34f * length))
                { Tips = 2, Parting = 0.55f },
            new(0.0052f * full, [.. temple.Select(static place => place - new Vector3(0.006f, 6, 0.001f))],
                new(0.0610f, 0.066f, 0.050f), new(0.0550f, 0.042f, 0.058f),
                new(0.0510f, 0.020f, 0.063f), new(0.0540f, -0.25f * length, 0.068f)) { Tips = 2, Parting = 0.5f },
            new(0.0018f, [.. temple.Select(static place => place + new Vector3(0.010f, -11, 0.002f))],
                new(0.0600f, 0.080f, 0.056f), new(0.0590f, 0.058f, 0.064f),
                new(0.0530f, 0.042f, 0.068f)) { Tips = 1, Parting = 0.4f },
        ];
        var locks = new MeshSketch();
        foreach (var side in new[] { 1f, -1f })
            foreach (var sheaf in sheaves) locks.Add(Lay(sheaf, side, side > 0 ? 1 : 0.90f));
        return Framed(locks);
    }

    /// <summary>Locks that fall from the middle of the hairline into the face. They hide where hair begins, and make a face slender.</summary>
    /// <param name="rise">Metres by which the locks spring up before they fall; 0 where a diadem holds them.</param>
    /// <param name="length">Metres that the longest lock hangs below the chin.</param>
    MeshSketch Bangs(float rise, float length)
    {
        var top = 0.748f + 2.2f * rise;
        Sheaf[] sheaves =
        [
            new(0.0118f, [new(0.742f, 4, 0.002f), new(top, 13, 0.006f + 0.5f * rise), new(0.750f, 27, 0.014f + 0.4f * rise),
                new(0.670f, 38, 0.015f + 0.3f * rise),
                new(0.580f, 47, 0.014f), new(0.490f, 53, 0.012f)],
                new(0.0590f, 0.066f, 0.058f), new(0.0570f, 0.034f, 0.063f), new(0.0570f, 0.002f, 0.067f),
                new(0.0610f, -0.4f * length, 0.082f + 0.20f * length),
                new(0.0700f, -length, 0.092f + 0.40f * length)) { Tips = 2, Parting = 0.60f },
            new(0.0064f, [new(0.740f, 7, 0.002f), new(top - 0.015f, 15, 0.006f + 0.5f * rise),
                new(0.735f, 27, 0.013f + 0.3f * rise), new(0.655f, 36, 0.013f),
                new(0.570f, 43, 0.012f)],
                new(0.0540f, 0.082f, 0.066f), new(0.0535f, 0.054f, 0.068f), new(0.0570f, 0.026f, 0.069f)) { Tips = 2, Parting = 0.45f },
        ];
        var locks = new MeshSketch();
        foreach (var side in new[] { 1f, -1f })
            foreach (var sheaf in figure.IsWoman ? [.. sheaves, OverEar] : sheaves) locks.Add(Lay(sheaf, side, side > 0 ? 1 : 0.88f));
        if (figure.IsWoman) locks.Add(Strays(4));
        else locks.Add(Escaped(top, rise));
        return Framed(locks.Add(Lay(new(0.0044f,
            [new(0.742f, 0, 0.002f), new(top - 0.010f, 8, 0.006f + 0.4f * rise), new(0.725f, 19, 0.012f + 0.3f * rise), new(0.645f, 28, 0.012f),
            // before dark hair it would not be seen
            new(0.560f, 34, 0.012f), new(0.480f, 38, 0.012f)]) { Tips = 2, Parting = 0.40f },
                -1)).Paint(static corner => corner.Color * new Color(1.35f, 1.35f, 1.35f)));
    }

    /// <summary>Slender tips that fall from a man's hairline over the forehead to the brows, with skin between them.</summary>
    /// <param name="top">The share from chin to crown to which the tips spring up first.</param>
    MeshSketch Escaped(float top, float rise)
    {
        var wisps = new MeshSketch();
        foreach (var (side, from, wide, low, end) in new[]
            { (1f, 3f, 0.0038f, 0.490f, 31f), (1f, 13f, 0.0026f, 0.570f, 38f), (-1f, 10f, 0.0030f, 0.530f, 40f) })
            wisps.Add(Lay(new(wide, [new(0.742f, from, 0.002f), new(top - 0.012f, from + 4, 0.006f + 0.4f * rise),
                new(0.5f * (top + low) + 0.010f, (from + end) / 2, 0.012f + 0.3f * rise),
                new(low + 0.030f, end - 2, 0.012f), new(low, end, 0.010f)])
                { Tips = 1, Parting = 0.30f }, side));
        return wisps;
    }

    /// <summary>
    /// Full waves that part over the left brow and open over the forehead like a crescent, cut in steps from the cheek to the shoulder.
    /// </summary>
    /// <param name="parting">Degrees from the middle of the face to the parting.</param>
    MeshSketch Crescent(float parting)
    {
        Way[] falling =
        [
            new([new(0.955f, parting - 5, 0.012f), new(0.945f, 55, 0.027f), new(0.830f, 82, 0.029f), new(0.650f, 92, 0.025f),
                new(0.480f, 95, 0.023f)],
                [new(0.0850f, 0.030f, 0.006f), new(0.0750f, -0.035f, 0.046f), new(0.0860f, -0.095f, 0.092f), new(0.0700f, -0.150f, 0.108f),
                    new(0.0900f, -0.210f, 0.110f)]),
            new([new(0.850f, parting - 5, 0.008f), new(0.880f, parting + 14, 0.024f), new(0.800f, 45, 0.029f), new(0.670f, 59, 0.026f),
                new(0.550f, 68, 0.021f)],
                [new(0.0670f, 0.070f, 0.042f), new(0.0620f, 0.036f, 0.054f), new(0.0640f, 0.008f, 0.060f), new(0.0760f, -0.016f, 0.060f),
                    new(0.0880f, -0.030f, 0.050f)]),
            new([new(0.718f, parting - 8, 0.002f), new(0.742f, parting + 2, 0.009f), new(0.705f, parting + 13, 0.014f), new(0.610f, 40, 0.016f),
                new(0.530f, 51, 0.016f)],
                [new(0.0605f, 0.090f, 0.056f), new(0.0585f, 0.072f, 0.060f), new(0.0590f, 0.054f, 0.062f), new(0.0620f, 0.038f, 0.063f),
                    new(0.0670f, 0.026f, 0.060f)]),
        ];
        Way[] sweeping =
        [
            new([new(0.965f, -parting - 5, 0.012f), new(0.960f, 36, 0.030f), new(0.850f, 74, 0.032f), new(0.660f, 90, 0.026f),
                new(0.480f, 94, 0.024f)],
                [new(0.0860f, 0.028f, 0.008f), new(0.0750f, -0.040f, 0.050f), new(0.0860f, -0.105f, 0.094f), new(0.0700f, -0.165f, 0.108f),
                    new(0.0920f, -0.225f, 0.110f)]),
            new([new(0.860f, -parting - 5, 0.008f), new(0.900f, 4, 0.030f), new(0.800f, 30, 0.037f), new(0.660f, 50, 0.032f),
                new(0.540f, 62, 0.025f)],
                [new(0.0660f, 0.068f, 0.050f), new(0.0610f, 0.034f, 0.058f), new(0.0640f, 0.004f, 0.063f), new(0.0770f, -0.022f, 0.062f),
                    new(0.0900f, -0.036f, 0.052f)]),
            new([new(0.718f, -parting - 7, 0.002f), new(0.752f, -6, 0.012f), new(0.725f, 13, 0.023f), new(0.620f, 31, 0.025f),
                new(0.530f, 46, 0.020f)],
                [new(0.0590f, 0.086f, 0.062f), new(0.0565f, 0.066f, 0.065f), new(0.0570f, 0.048f, 0.066f), new(0.0610f, 0.032f, 0.065f),
                    new(0.0680f, 0.020f, 0.061f)]),
        ];
        return Framed(Sheet(falling).Add(Sheet(sweeping).Mirror()));
    }

    /// <summary>One soft sheet of hair on the left side of the head, which parts into locks towards its ends.</summary>
    /// <param name="ways">The ways from the back to the hairline.</param>
    MeshSketch Sheet(Way[] ways)
    {
        var comb = new Comb(0.0075f, Parting: 0.60f, Uneven: 0.16f, Stray: 0.5f, Deep: 0.9f, Columns: 3, IsGrowing: true, IsCrisp: true, Strands: 10);
        return Tresses(6, Between(ways), comb)
            .Add(Tresses(4, Between(ways),
                comb with { Thick = 0, Columns = 1, Lift = -0.003f, IsInside = true, IsGrowing = false, Strands = 0 })).Fine();
    }

    /// <summary>A wave from the temple over the ear, and before the shoulder down to the breast.</summary>
    static Sheaf OverEar => new(0.0165f,
        [new(0.750f, 38, 0.003f), new(0.700f, 52, 0.009f), new(0.610f, 64, 0.011f), new(0.515f, 72, 0.013f), new(0.420f, 77, 0.013f)],
        new(0.0690f, 0.052f, 0.026f), new(0.0630f, 0.014f, 0.046f), new(0.0600f, -0.026f, 0.080f), new(0.0670f, -0.068f, 0.118f),
            new(0.0760f, -0.110f, 0.140f),
        new(0.0690f, -0.155f, 0.144f)) { Parting = 0.55f };

    /// <summary>Hair that opens over the brow to both sides, and falls in a soft bow past the eyes to the cheekbones and the jaw.</summary>
    /// <param name="parting">Degrees from the middle of the face to the parting, over the left brow.</param>
    MeshSketch Curtain(float parting)
    {
        return Framed(Half(parting).Add(Half(-parting).Mirror()));

        MeshSketch Half(float parting) => Sheet(
        [
            new([new(0.900f, parting - 5, 0.010f), new(0.890f, 37, 0.022f), new(0.780f, 61, 0.023f), new(0.640f, 75, 0.019f),
                new(0.500f, 79, 0.018f)],
                [new(0.0720f, 0.064f, 0.026f), new(0.0680f, 0.034f, 0.038f), new(0.0660f, 0.004f, 0.048f), new(0.0740f, -0.026f, 0.054f)]),
            new([new(0.820f, parting - 5, 0.007f), new(0.835f, 0.5f * parting + 21, 0.021f), new(0.755f, 46, 0.024f), new(0.640f, 59, 0.021f),
                new(0.530f, 66, 0.018f)],
                [new(0.0650f, 0.078f, 0.042f), new(0.0620f, 0.054f, 0.051f), new(0.0610f, 0.030f, 0.056f), new(0.0670f, 0.008f, 0.057f)]),
            new([new(0.718f, parting - 7, 0.002f), new(0.746f, parting + 3, 0.010f), new(0.705f, 0.5f * parting + 24, 0.017f),
                new(0.610f, 45, 0.018f), new(0.530f, 55, 0.0165f)],
                [new(0.0605f, 0.092f, 0.055f), new(0.0585f, 0.076f, 0.059f), new(0.0590f, 0.060f, 0.061f), new(0.0620f, 0.046f, 0.061f)]),
        ]);
    }

    /// <summary>
    /// Sleek hair that parts over the left brow: on the right it hangs over the forehead down to the breast, on the left it is combed behind the ear.
    /// </summary>
    /// <param name="parting">Degrees from the middle of the face to the parting.</param>
    MeshSketch Sidelong(float parting)
    {
        Way[] combed =
        [
            new([new(0.955f, parting - 5, 0.011f), new(0.930f, 64, 0.024f), new(0.800f, 94, 0.022f), new(0.620f, 106, 0.018f),
                new(0.460f, 112, 0.017f)],
                [new(0.0740f, 0.020f, -0.040f), new(0.0740f, -0.050f, -0.075f), new(0.0680f, -0.120f, -0.120f), new(0.0640f, -0.170f, -0.155f),
                    new(0.0600f, -0.220f, -0.185f)]),
            new([new(0.850f, parting - 5, 0.009f), new(0.865f, 58, 0.022f), new(0.760f, 78, 0.022f), new(0.600f, 90, 0.019f),
                new(0.460f, 98, 0.018f)],
                [new(0.0770f, 0.030f, -0.014f), new(0.0750f, -0.030f, -0.030f), new(0.0700f, -0.090f, -0.065f), new(0.0680f, -0.140f, -0.105f),
                    new(0.0660f, -0.190f, -0.145f)]),
            new([new(0.700f, parting - 5, 0.001f), new(0.740f, 46, 0.011f), new(0.690f, 58, 0.016f), new(0.580f, 70, 0.017f),
                new(0.470f, 84, 0.018f)],
                [new(0.0740f, 0.050f, 0.010f), new(0.0740f, 0.000f, 0.000f), new(0.0710f, -0.050f, -0.030f), new(0.0680f, -0.100f, -0.070f),
                    new(0.0660f, -0.150f, -0.110f)]),
        ];
        Way[] sweeping =
        [
            new([new(0.965f, -parting - 5, 0.012f), new(0.960f, 34, 0.030f), new(0.850f, 74, 0.031f), new(0.660f, 90, 0.025f),
                new(0.480f, 94, 0.023f)],
                [new(0.0840f, 0.028f, 0.008f), new(0.0770f, -0.045f, 0.050f), new(0.0720f, -0.110f, 0.092f), new(0.0700f, -0.170f, 0.106f),
                    new(0.0660f, -0.235f, 0.108f)]),
            new([new(0.850f, -parting - 5, 0.009f), new(0.915f, -4, 0.032f), new(0.815f, 28, 0.038f), new(0.660f, 50, 0.033f),
                new(0.530f, 62, 0.026f)],
                [new(0.0670f, 0.064f, 0.050f), new(0.0620f, 0.026f, 0.058f), new(0.0600f, -0.014f, 0.066f), new(0.0620f, -0.054f, 0.078f),
                    new(0.0660f, -0.094f, 0.092f)]),
            new([new(0.700f, -parting - 5, 0.001f), new(0.770f, -18, 0.014f), new(0.725f, 3, 0.025f), new(0.610f, 25, 0.027f),
                new(0.510f, 42, 0.022f)],
                [new(0.0555f, 0.078f, 0.066f), new(0.0545f, 0.054f, 0.068f), new(0.0545f, 0.030f, 0.069f), new(0.0560f, 0.006f, 0.070f),
                    new(0.0590f, -0.018f, 0.070f)]),
        ];
        var stray = new Sheaf(0.0050f, [new(0.720f, parting + 6, 0.006f), new(0.700f, 48, 0.014f), new(0.600f, 59, 0.016f), new(0.500f, 66, 0.016f)],
            new(0.0650f, 0.060f, 0.048f), new(0.0600f, 0.020f, 0.056f), new(0.0620f, -0.030f, 0.062f)) { Tips = 2, Parting = 0.5f };
        return Framed(Sheet(combed).Add(Sheet(sweeping).Mirror()).Add(Lay(stray, 1)));
    }

    /// <summary>A soft fringe that falls apart over the forehead, with skin between its locks.</summary>
    /// <param name="parting">Degrees from the middle of the face to the parting, over the left brow.</param>
    /// <param name="open">Degrees on both sides of the parting in which the forehead stays free.</param>
    /// <param name="top">The share from chin to crown where the fringe comes out.</param>
    MeshSketch Feathers(float parting, float open = 4, float top = 0.845f)
    {
        const float Last = 46, Apart = 11.5f;
        var (feathers, chance) = (new MeshSketch(), new Random(7));
        for (var end = -Last; end <= Last; end += Apart)
        {
            var (aside, uneven, wide) = (MathF.Abs(end) / Last, 0.050f * (chance.NextSingle() - 0.5f), 0.65f + 0.7f * chance.NextSingle());
            if (MathF.Abs(end - parting) < open) continue;
            var (from, low) = (parting + (end < parting ? -2 : 2), 0.600f - 0.150f * MathF.Pow(aside, 1.3f) + uneven);
            // Before the temples the fringe lies over other hair, in the middle on the forehead.
            Vector3 At(float share, float high, float above) => new(high, from + (end - from) * share, above * (0.62f + 0.42f * aside));
            feathers.Add(Lay(new((0.0075f + 0.0060f * aside) * wide, [At(0, top, 0.008f), At(0.12f, top + 0.005f, 0.019f),
                At(0.50f, top - 0.065f, 0.024f), At(0.86f, 0.5f * (top - 0.110f + low), 0.018f), At(1.04f, low + 0.040f, 0.0125f),
                At(0.98f, low, 0.009f)])
                { Tips = 2, Parting = 0.45f, Round = 0.35f }, 1));
        }
        return Framed(feathers);
    }

    /// <summary>Binds locks beside the face to the bones that let them sway.</summary>
    MeshSketch Framed(MeshSketch locks)
    {
        var top = head.Chin.Y + 0.44f * Head.Length;
        return locks.Bind(point => BoneShares.Between(bones.Head, bones.Front, Math.Clamp((top - point.Y) / 0.15f, 0, 0.6f)));
    }
}
