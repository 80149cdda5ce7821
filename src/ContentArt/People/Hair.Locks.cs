using Vantor.ContentArt.Modelling;

namespace Vantor.ContentArt.People;

/// <summary>The parts of hairdos: locks that lie on the head, and hair that hangs from it.</summary>
partial class Hair
{
    /// <summary>The lower end of the hair at degrees from the back of the head, as a share of the head.</summary>
    public static float Hairline(float degrees)
    {
        var side = MathF.Abs(180 - MathF.Abs(degrees - 180));
        ReadOnlySpan<(float Degrees, float Height)> line =
            [(0, 0.190f), (36, 0.200f), (62, 0.235f), (72, 0.31f), (79, 0.45f), (86, 0.50f), (93, 0.49f),
            (101, 0.39f), (107, 0.46f), (118, 0.602f), (131, 0.680f), (145, 0.724f), (158, 0.741f), (171, 0.742f), (180, 0.736f)];
        for (var i = 1; i < line.Length; i++)
            if (side <= line[i].Degrees)
                return line[i - 1].Height
                    + (side - line[i - 1].Degrees) / (line[i].Degrees - line[i - 1].Degrees) * (line[i].Height - line[i - 1].Height);
        return line[^1].Height;
    }

    /// <summary>The lower end of combed hair, which does not follow every bend of the <see cref="Hairline"/> around the ears.</summary>
    static float Combing(float degrees)
    {
        var smooth = Enumerable.Range(-3, 7).Average(step => Hairline(degrees + step * 6));
        return Hairline(degrees) + (smooth - Hairline(degrees)) * Math.Clamp((112 - 180 + MathF.Abs(degrees - 180)) / 15, 0, 1);
    }

    /// <summary>The hair on the skull, without an edge at the hairline.</summary>
    MeshSketch Scalp(float thick)
    {
        float[] half = [24, 48, 70, 86, 98, 105, 114, 126, 140, 154, 168];
        float[] columns = [0, .. half, 180, .. half.Reverse().Select(degrees => 360 - degrees)];
        var rings = new List<Vector3[]>();
        foreach (var (share, above) in new[] { (0f, -0.05f), (0.07f, 0.32f), (0.18f, 0.68f), (0.34f, 1), (0.50f, 1.1f), (0.66f, 1.2f),
            (0.81f, 1.2f), (0.93f, 1.2f), (1f, 1.2f) })
            rings.Add([.. columns.Select(degrees =>
            {
                var from = Hairline(degrees) + 0.010f;
                var front = Math.Clamp(-MathF.Cos(degrees * MathF.PI / 180), 0, 1) * (1 - share);
                var height = from + (1 - from) * share;
                return head.Skull(height, degrees, thick * above * (1 - 0.5f * front) - Nape(height, degrees));
            })]);
        // Strands are as fine here as in a lock, so the picture runs around the head several times, back and forth.
        return MeshSketch.Loft(rings, startCap: false).Smooth(85).Bind(bones.Head)
            .Texture(corner => HairPicture.Place(corner.TexCoord.X * columns.Length / 4, corner.TexCoord.Y, isGrowing: true, isOpen: false));
    }

    /// <summary>Metres by which the neck lies deeper than the skull above it.</summary>
    static float Nape(float height, float degrees) =>
        0.024f * Math.Clamp(MathF.Cos(degrees * MathF.PI / 180), 0, 1) * Math.Clamp((0.36f - height) / 0.15f, 0, 1);

    /// <summary>Hair that is combed from its line all around to where it is tied.</summary>
    /// <param name="volume">Metres that the hair rises over the forehead on its way.</param>
    MeshSketch Combed(float height, float degrees, float volume)
    {
        var goal = Direction(head.Skull(height, degrees));
        var comb = new Comb(0.0026f, Columns: 3, Deep: 0.5f, IsGrowing: true, Strands: 120);
        return Scalp(0.0030f).Add(Tresses(30, share => Way(360 * share), comb).Fine());

        IReadOnlyList<Vector3> Way(float from)                               // from the nape over the right ear and the forehead
        {
            var front = 0.5f - 0.5f * MathF.Cos(from * MathF.PI / 180);
            var high = 0.010f + (volume - 0.010f) * front * front;
            return Over(Direction(head.Skull(Combing(from) + 0.012f, from)), goal, 0.001f, high, 0.012f);
        }
    }

    /// <summary>The left half of hair that falls from a parting over the middle of the head, from the nape to the temple.</summary>
    static readonly Vector3[][] parted =
    [
        [new(0.960f, 180, 0.014f), new(0.91f, 178, 0.017f), new(0.76f, 178, 0.017f), new(0.56f, 178, 0.014f), new(0.34f, 178, 0.012f)],
        [new(1, 179, 0.015f), new(0.96f, 142, 0.018f), new(0.78f, 142, 0.017f), new(0.56f, 150, 0.013f), new(0.34f, 160, 0.012f)],
        [new(1, 1, 0.015f), new(0.98f, 86, 0.018f), new(0.80f, 108, 0.015f), new(0.58f, 122, 0.012f), new(0.34f, 142, 0.011f)],
        [new(0.900f, 1, 0.010f), new(0.90f, 30, 0.015f), new(0.78f, 70, 0.014f), new(0.59f, 94, 0.012f), new(0.36f, 124, 0.010f)],
        [new(0.722f, 0, 0.000f), new(0.746f, 17, 0.007f), new(0.712f, 44, 0.010f), new(0.595f, 70, 0.010f), new(0.43f, 100, 0.009f)],
    ];

    /// <summary>Hair that falls to both sides from a parting, and is tied in the nape.</summary>
    MeshSketch Parted()
    {
        var ways = parted.Select(static way => new Way([.. way, new(0.21f, 0.5f * (way[^1].Y + 180), -0.014f)], []));
        return Scalp(0.0030f).Add(Tresses(30, Across(ways), new(0.0020f, Columns: 3, Deep: 0.5f, Strands: 140)).Fine());
    }

    /// <summary>Hair that falls from a parting down the back in one sweep.</summary>
    /// <param name="parting">Degrees from the middle of the head to the parting, over its left side.</param>
    /// <param name="tied">The breadth at the neck, as a share of that on the back.</param>
    MeshSketch Loose(float length, float parting = 0, float tied = 0.85f)
    {
        var ways = Across(parted.Select((way, i) => new Way(way, Down(i * 0.025f, length, tied), parting)));
        return Swinging(Scalp(0.0030f).Add(Mane(14, Blown(ways), parting: 0.60f)));
    }

    /// <summary>Hair that comes out below tied hair, is gathered at the neck, and falls down the back.</summary>
    /// <param name="from">The share of the head's height at which it comes out.</param>
    MeshSketch Fall(float length, float from = 0.86f)
    {
        var ways = Across(Enumerable.Range(0, 4).Select(i =>
        {
            var aside = 180 - i * 25f;
            var top = from - 0.035f * i * i;                                   // the hair comes out in an arch
            return new Way([new(top, aside, 0.008f), new(0.45f * top + 0.29f, aside, 0.017f * from / 0.86f),
                new(0.36f, aside + i * 4, 0.015f)], Down(i * 0.029f, length, Gathered));
        }));
        return Swinging(Mane(10, Blown(ways), parting: 0.58f, isGrowing: true));
    }

    /// <summary>Lets hanging hair drift aside in a light wind, and fall in soft waves.</summary>
    Func<float, IReadOnlyList<Vector3>> Blown(Func<float, IReadOnlyList<Vector3>> way) => share => [.. way(share).Select(point => {
        var free = Math.Clamp((head.Chin.Y - 0.10f - point.Y) / 0.35f, 0, 1.3f);
        var wave = 0.009f * Math.Min(2 * free, 1) * MathF.Sin(24 * point.Y + 9 * point.X);
        return point + new Vector3(0.055f * free * MathF.Sin(0.6f + 2.6f * free) - 0.030f * free + wave, 0, 0.8f * wave);
    })];

    /// <summary>The breadth of hair where a ribbon holds it, as a share of that on the back.</summary>
    const float Gathered = 0.45f;

    /// <summary>
    /// The way down the back: together at the neck, over the shoulders in a slow wave, and to an end that is longest in the middle.
    /// </summary>
    static Vector3[] Down(float x, float length, float tied)
    {
        var low = Math.Max(length - 0.43f, 0);                              // farther out from the waist down, where a cape stands out

        // The way lies over any cape, and hides the sides of the neck.
        Vector3 At(float wide, float y, float z) => new(x * wide, y, z + (1.5f + 5.5f * Math.Max(1 + y / 0.12f, 0)) * x * x);
        return [At(0.86f, 0.010f, -0.124f), At(tied, -0.09f, -0.166f), At(0.5f + 0.5f * tied, -0.17f, -0.212f),
            At(1.30f, -0.50f * length, -0.244f - 0.06f * low), At(1.12f, -0.72f * length + 0.3f * x, -0.252f - 0.16f * low),
            At(0.86f, -0.88f * length + 0.8f * x, -0.258f - 0.24f * low), At(0.50f, 1.4f * x - length, -0.254f - 0.30f * low)];
    }

    /// <summary>Short hair that grows out of a whorl, with tips that stand off; at its front it is tossed over the brow.</summary>
    MeshSketch Cropped()
    {
        var cropped = Scalp(0.0030f);
        foreach (var (count, shorter, above) in new[] { (30, 0f, 0f), (26, 0.10f, 0.004f), (20, 0.24f, 0.007f) })
            cropped.Add(Tresses(count, share =>
            {
                var from = 180 - 360 * share;
                var front = 0.5f + 0.5f * MathF.Cos(from * MathF.PI / 180);
                var end = 0.17f + 0.58f * MathF.Pow(front, 0.85f) + 0.6f * shorter;
                var turn = 14 + 26 * front;
                end -= 0.13f * MathF.Exp(-MathF.Pow((MathF.Abs(from + turn) - 82) / 13, 2));              // hair is longer before the ears
                Vector3 At(float down, float off) =>
                    Over(new(0.999f + (end - 0.999f) * MathF.Pow(down, 1.3f), from + turn * down, off - Nape(end, from + 180) * down * down));
                return Tailor.Curve([At(0, 0.046f), At(0.2f, 0.036f + above), At(0.5f, 0.022f + above), At(0.8f, 0.011f + above),
                    At(1, 0.009f + 1.8f * above)], steps: 3);
            }, new(0.0040f, 0.45f, Uneven: 0.30f, Stray: 0.8f, Columns: 3)).Fine());
        return cropped.Add(Fringe(0.66f));
    }

    /// <summary>A rope of locks around a line, with a radius at each share of it.</summary>
    MeshSketch Rope(IReadOnlyList<Vector3> line, Func<float, float> radius, int count, Cut cut, float turns = 0)
    {
        var frames = new (Vector3 A, Vector3 B)[line.Count];
        var up = Vector3.UnitX;
        for (var i = 0; i < line.Count; i++)
        {
            var along = Vector3.Normalize(line[Math.Min(i + 1, line.Count - 1)] - line[Math.Max(i - 1, 0)]);
            up = Vector3.Normalize(up - along * Vector3.Dot(up, along));
            frames[i] = (up, Vector3.Cross(along, up));
        }
        var core = MeshSketch.Tube([.. line.Where((_, i) => i % 3 == 0 || i == line.Count - 1)], share => new(0.85f * radius(share)), 4)
            .Bind(bones.Head);
        return Locks(count, around => [.. line.Select((point, i) =>
        {
            var share = (float)i / (line.Count - 1);
            var (sin, cos) = MathF.SinCos((around + turns * share) * 2 * MathF.PI);
            return point + (frames[i].A * cos + frames[i].B * sin) * radius(share);
        })], cut).Fine().Add(core);
    }

    /// <summary>A tail that springs from its tie and falls in an arc, or lies on the nape if it is tied low.</summary>
    MeshSketch Tail(float height, float length, float thick)
    {
        var root = head.Skull(height, 0, 0.006f);
        var spring = Math.Clamp((height - 0.4f) * 2, 0.05f, 1);
        // On its way down it sways from side to side.
        Vector3 At(float y, float z, float x = 0) => root + new Vector3(x, y, z * spring - 0.018f * (1 - spring));
        var line = Tailor.Curve([root, At(0.034f * spring, -0.030f), At(0.034f * spring - 0.01f, -0.072f), At(-0.050f, -0.108f, 0.010f),
            At(-0.16f, -0.126f, 0.022f), At(-0.40f * length, -0.140f), At(-0.62f * length, -0.146f, -0.024f),
            At(-0.86f * length, -0.152f, -0.004f), At(-length, -0.172f, 0.036f)], steps: 3);
        return Swinging(Rope(line,
            // The tail is tied tightly, swells below its tie, and tapers to a tip.
            share => thick * (0.38f + 0.95f * MathF.Sin(MathF.PI * MathF.Pow(share, 0.95f))) * (1 - 0.4f * share), 15,
            new(0.0046f, Uneven: 0.24f, Root: 0.7f), turns: 0.45f));
    }

    MeshSketch Braid()
    {
        const float Turns = 5.5f;
        var root = head.Skull(0.27f, 318, 0.004f);
        var line = Tailor.Curve([root, root + new Vector3(0.022f, -0.06f, 0.006f), figure.Front(0.100f, 1.46f, 0.036f),
            figure.Front(0.090f, 1.40f, 0.044f),
            figure.Front(0.082f, 1.32f, 0.044f), figure.Front(0.080f, 1.22f, 0.040f), figure.Front(0.084f, 1.13f, 0.044f)], steps: 6);
        var braid = new MeshSketch();
        for (var strand = 0; strand < 3; strand++)
            braid.Add(MeshSketch.Tube([.. line.Select((point, i) =>
            {
                var share = (float)i / (line.Count - 1);
                var turn = (Turns * share + strand / 3f) * 2 * MathF.PI;
                return point + new Vector3(MathF.Sin(turn), 0, 0.55f * MathF.Sin(2 * turn)) * (0.0125f * (1 - 0.45f * share));
            })], share => new(0.0125f * (1 - 0.5f * share)), 5).Texture(corner => new(corner.TexCoord.X * 0.3f + strand * 0.3f, corner.TexCoord.Y)));
        var core = MeshSketch.Tube([.. line.Where(static (_, i) => i % 6 == 0)], share => new(0.016f * (1 - 0.4f * share)), 4);
        return braid.Fine().Add(core).Bind(point => BoneShares.Between(bones.Head, figure.Rig["Chest"], (root.Y - point.Y) / 0.14f));
    }

    Vector3 Middle => head.Chin + new Vector3(0, Head.Brows * Head.Length * head.Scale, 0);

    Vector3 Direction(Vector3 point) => Vector3.Normalize(point - Middle);

    /// <summary>The shortest way over the skull, so many metres above it.</summary>
    Vector3[] Over(Vector3 from, Vector3 to, float start, float high, float end)
    {
        const int Steps = 14;
        var angle = MathF.Acos(Math.Clamp(Vector3.Dot(from, to), -1, 1));
        return [.. Enumerable.Range(0, Steps + 1).Select(step =>
        {
            var share = (float)step / Steps;
            var direction = (from * MathF.Sin((1 - share) * angle) + to * MathF.Sin(share * angle)) / MathF.Sin(angle);
            var above = share < 0.5f ? start + (high - start) * MathF.Pow(MathF.Sin(MathF.PI * share), 2)
                : high + (end - high) * (2 * share - 1) * (2 * share - 1);
            var height = (head.Dome(direction, above).Y - head.Chin.Y) / (Head.Length * head.Scale);
            return head.Dome(direction, above - Nape(height, MathF.Atan2(-direction.X, -direction.Z) * 180 / MathF.PI));
        })];
    }

    /// <summary>Binds hair to the bones: what lies on the head moves with it, and hanging hair sways the more the lower it is.</summary>
    MeshSketch Swinging(MeshSketch hair)
    {
        var (upper, lower) = (figure.Rig.Joint("Hair 1").Y, figure.Rig.Joint("Hair 2").Y);
        return hair.Bind(point =>
        {
            // Each bone takes over slowly, so that hair in the wind is one curve.
            var (free, low) = (Ease.Step(-0.02f, 0.20f, upper - point.Y), 0.7f * Ease.Step(-0.12f, 0.22f, lower - point.Y));
            return BoneShares.Of([(bones.Head, 1 - free), (bones.Upper, free * (1 - low)), (bones.Lower, free * low)]);
        });
    }
}
