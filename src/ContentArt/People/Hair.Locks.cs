using Vantor.ContentArt.Modelling;

namespace Vantor.ContentArt.People;

/// <summary>What hairdos are made of: locks that lie on the head, and hair that hangs from it.</summary>
partial class Hair
{
    /// <summary>How far down the hair grows, as a share of the head, at degrees from the back of the head.</summary>
    public static float Hairline(float degrees)
    {
        var side = 180 - MathF.Abs(degrees - 180);
        ReadOnlySpan<(float Degrees, float Height)> line = [(0, 0.225f), (40, 0.245f), (66, 0.38f), (80, 0.56f), (92, 0.53f), (102, 0.43f),
            (108, 0.50f), (118, 0.645f), (132, 0.735f), (150, 0.777f), (168, 0.785f), (180, 0.772f)];
        for (var i = 1; i < line.Length; i++)
            if (side <= line[i].Degrees)
                return line[i - 1].Height
                    + (side - line[i - 1].Degrees) / (line[i].Degrees - line[i - 1].Degrees) * (line[i].Height - line[i - 1].Height);
        return line[^1].Height;
    }

    /// <summary>The hair on the skull, from a hairline that it leaves without an edge.</summary>
    /// <param name="full">How much thicker it is at the sides, as a share.</param>
    MeshSketch Scalp(float thick, float full = 0)
    {
        float[] half = [24, 48, 70, 86, 98, 105, 114, 126, 140, 154, 168];
        float[] columns = [0, .. half, 180, .. half.Reverse().Select(degrees => 360 - degrees)];
        var rings = new List<Vector3[]>();
        foreach (var (share, above) in new[] { (0f, -0.05f), (0.07f, 0.32f), (0.18f, 0.68f), (0.34f, 1), (0.50f, 1.1f), (0.66f, 1.2f), (0.81f, 1.2f), (0.93f, 1.2f), (1f, 1.2f) })
            rings.Add([.. columns.Select(degrees =>
            {
                var from = Hairline(degrees);
                var front = Math.Clamp(-MathF.Cos(degrees * MathF.PI / 180), 0, 1) * (1 - share);
                var side = MathF.Pow(MathF.Sin(degrees * MathF.PI / 180), 2) * MathF.Min(share * 4, 1) * (1 - share);
                return head.Skull(from + (1 - from) * share, degrees, thick * above * (1 - 0.5f * front) * (1 + full * side));
            })]);
        // Strands are as fine here as in a lock: the picture runs around the head several times, back and forth.
        return MeshSketch.Loft(rings, startCap: false).Smooth(85).Bind(bones.Head)
            .Texture(corner => new(MathF.Abs(corner.TexCoord.X * columns.Length / 4 % 2 - 1), 0.3f + 0.7f * corner.TexCoord.Y));
    }

    /// <summary>Hair that is combed back from the face to where it is tied.</summary>
    MeshSketch Combed(float height, float degrees)
    {
        var hair = Scalp(0.0112f, full: 0.5f);
        var goal = Direction(head.Skull(height, degrees));
        foreach (var from in new[] { 180f, 166, 151, 136, 121, 105, 84, 60, 32 })
        {
            var lock_ = Swept(from, goal, 0.0135f + 0.006f * MathF.Sin(from * MathF.PI / 180));
            hair.Add(from == 180 ? lock_ : lock_.Double());
        }
        return hair;
    }

    /// <summary>Hair that falls to both sides from a parting over the middle of the head.</summary>
    MeshSketch Parted()
    {
        var hair = Scalp(0.0112f, full: 0.5f);
        foreach (var (from, to, height) in new[] { (176f, 124f, 0.66f), (168f, 108f, 0.52f), (150f, 92f, 0.46f), (100f, 74f, 0.36f), (40f, 48f, 0.22f) })
        {
            var root = from > 160 ? head.Skull(0.84f + (180 - from) * 0.006f, from) : head.Skull(0.985f, from);
            hair.Add(Lock(Over(Direction(root), Direction(head.Skull(height, to)), 0.011f, 0.018f, 0.007f), 0.025f, 0.007f).Double().Fine());
        }
        return hair;
    }

    /// <summary>Wisps too short to be tied, which curl out of the hairline at the temples.</summary>
    MeshSketch Wisps()
    {
        var wisps = new MeshSketch();
        foreach (var (from, length) in new[] { (128f, 0.15f), (118f, 0.17f) })
        {
            var line = Hairline(from);
            Vector3 At(float down, float aside, float above) => head.Skull(line - down * length, from - aside, above);
            wisps.Add(Lock([At(-0.5f, 0, 0.003f), At(0, -2, 0.0055f), At(0.4f, -1, 0.006f), At(0.75f, 1, 0.0055f), At(1, 5, 0.004f)], 0.0021f, 0.0014f));
        }
        return wisps.Double().Fine();
    }

    MeshSketch Swept(float degrees, Vector3 goal, float high) =>
        Lock(Over(Direction(head.Skull(Hairline(degrees) + 0.004f, degrees)), goal, 0, high, high), degrees < 90 ? 0.022f : 0.0155f, 0.0065f, tip: 0.5f).Fine();

    Vector3 Middle => head.Chin + new Vector3(0, 0.62f * Head.Length * head.Scale, 0);

    Vector3 Direction(Vector3 point) => Vector3.Normalize(point - Middle);

    /// <summary>The shortest way over the skull, so many metres above it.</summary>
    Vector3[] Over(Vector3 from, Vector3 to, float start, float high, float end)
    {
        const int Steps = 5;
        var angle = MathF.Acos(Math.Clamp(Vector3.Dot(from, to), -1, 1));
        return [.. Enumerable.Range(0, Steps + 1).Select(step =>
        {
            var share = (float)step / Steps;
            var direction = (from * MathF.Sin((1 - share) * angle) + to * MathF.Sin(share * angle)) / MathF.Sin(angle);
            var above = share < 0.5f ? start + (high - start) * MathF.Pow(MathF.Sin(MathF.PI * share), 0.8f) : high + (end - high) * (2 * share - 1) * (2 * share - 1);
            return head.Dome(direction, above);
        })];
    }

    MeshSketch Lock(IReadOnlyList<Vector3> path, float wide, float thick, float tip = 0.04f, bool isLoose = false) =>
        Strand.Make(path, Middle, wide, thick, tip, isLoose).Bind(bones.Head);

    /// <summary>A long lock that bends without a corner.</summary>
    MeshSketch Flowing(Vector3[] path, float wide, float thick) => Lock(Tailor.Curve(path, steps: 2), wide, thick, isLoose: true);

    /// <summary>Two strands that part over the forehead, so many degrees aside, and fall before the ears, along the cheek and out again.</summary>
    MeshSketch Strands(float degrees, float length, float wide)
    {
        var temple = head.Skull(0.52f, 214 + degrees, 0.008f);
        return Before([head.Skull(0.95f, 190 + degrees * 0.5f, 0.012f), head.Skull(0.86f, 194 + degrees * 0.8f, 0.014f), head.Skull(0.70f, 205 + degrees, 0.013f)], temple, length, wide);
    }

    /// <summary>A lock before each ear.</summary>
    MeshSketch Temple(float length, float wide) =>
        Before([head.Skull(0.76f, 236, 0.004f), head.Skull(0.66f, 238, 0.007f)], head.Skull(0.56f, 240, 0.008f), length, wide);

    /// <summary>A strand that hangs free from the temple on, with a finer one beside it.</summary>
    MeshSketch Before(Vector3[] root, Vector3 temple, float length, float wide)
    {
        var strand = Flowing(Path(length, 0), wide, 0.0065f).Add(Lock(Path(length * 0.72f, 0.006f), wide * 0.5f, 0.005f));
        var top = temple.Y;
        return strand.Bind(point => BoneShares.Between(bones.Head, bones.Front, (top - point.Y) / 0.10f)).Double().Fine();

        // It bows out over the cheek, lies in below the jaw, and its tip curls out again.
        Vector3[] Path(float length, float aside)
        {
            Vector3 At(float out_, float down, float ahead) => temple + new Vector3(aside + out_ * length, -down * length, ahead * length);
            return [.. root, At(0, 0, 0), At(0.045f, 0.30f, 0.03f), At(-0.030f, 0.64f, 0.06f), At(-0.075f, 0.88f, 0.08f), At(-0.040f, 1, 0.11f)];
        }
    }

    /// <summary>
    /// Short locks over the forehead, down to a share of the head. They part a little aside of the middle, sweep outwards, and lie
    /// over one another, so that no row of teeth ends them.
    /// </summary>
    MeshSketch Fringe(float low)
    {
        const int Locks = 13;
        const float Parting = 186;
        var fringe = new MeshSketch();
        for (var i = 0; i < Locks; i++)
        {
            var share = 2f * i / (Locks - 1) - 1;                // from the right temple to the left one
            var (isUpper, aside) = (i % 2 == 1, MathF.Abs(share));
            var root = Parting + share * 24;
            var tip = Parting + share * (38 + 22 * aside) + (share < 0 ? -5 : 5);
            var end = low + 0.035f - 0.17f * aside * aside + i * 7 % 5 * 0.007f;
            var above = isUpper ? 0.003f : 0;
            float Round(float way) => root + (tip - root) * way * way;
            Vector3[] path = [head.Skull(0.96f, root, 0.012f + above), head.Skull(0.89f, Round(0.3f), 0.016f + above), head.Skull(0.79f, Round(0.6f), 0.013f + above),
                head.Skull(end + 0.05f, Round(0.88f), 0.010f + above), head.Skull(end, Round(1.04f), 0.007f)];
            var lock_ = Lock(path, isUpper ? 0.0085f : 0.0125f, 0.0042f, isLoose: !isUpper);
            fringe.Add(isUpper ? lock_.Fine() : lock_);
        }
        return fringe;
    }

    /// <summary>Hair that falls down the back in broad locks, the longest in the middle.</summary>
    MeshSketch Fall(float wide, float length)
    {
        var fall = new MeshSketch();
        foreach (var (aside, shorter, ahead) in new[] { (0f, 0f, 0.004f), (0.42f, 0.03f, 0.002f), (0.80f, 0.08f, -0.004f) })
        {
            var root = head.Skull(0.62f, aside * -64, -0.006f);
            var x = wide * aside;
            var back = head.Skull(0.45f, 0);
            Vector3[] path = [root, back with { X = x * 1.05f } + new Vector3(0, -0.05f, 0.024f * aside + ahead),
                back + new Vector3(x * 1.06f, -0.19f, -0.030f + 0.020f * aside), back + new Vector3(x, -0.62f * length, -0.050f + 0.012f * aside),
                back + new Vector3(x * 0.72f, shorter - length, -0.046f)];
            var lock_ = Flowing(path, wide * 0.46f, 0.018f);
            fall.Add(aside == 0 ? lock_ : lock_.Double());
        }
        return Swinging(fall);
    }

    /// <summary>A tail that springs from its tie, or lies on the nape if it is tied low. Its strands end one after the other.</summary>
    MeshSketch Tail(float height, float length, float thick)
    {
        var root = head.Skull(height, 0, -0.004f);
        var spring = Math.Clamp((height - 0.4f) * 2, 0.1f, 1);
        var tail = new MeshSketch();
        foreach (var (aside, shorter, behind) in new[] { (0f, 0f, 0f), (0.72f, 0.06f, 0.004f), (-0.72f, 0.10f, 0.006f), (0.30f, 0.14f, -0.012f), (-0.40f, 0.03f, -0.010f) })
        {
            var x = aside * thick;
            Vector3 At(float spread, float y, float z) => root + new Vector3(x * spread, y, z * spring - 0.020f + behind);
            Vector3[] path = [root, At(0.3f, 0.024f * spring, -0.012f), At(0.55f, 0.016f * spring, -0.046f), At(0.8f, -0.040f, -0.078f),
                At(1, -0.15f, -0.092f), At(1.15f, -0.60f * length, -0.078f), At(1.0f, shorter - length, -0.050f)];
            tail.Add(behind < 0 ? Lock(path, thick * 0.72f, thick * 0.62f, isLoose: true).Fine() : Flowing(path, thick * 0.72f, thick * 0.62f));
        }
        return Swinging(tail);
    }

    MeshSketch Braid()
    {
        var root = head.Skull(0.25f, 320, -0.004f);
        Vector3[] path = [root, root + new Vector3(0.030f, -0.09f, 0.030f), root + new Vector3(0.022f, -0.17f, 0.135f),
            root + new Vector3(0.014f, -0.28f, 0.185f), root + new Vector3(0.012f, -0.40f, 0.185f)];
        return MeshSketch.Tube(Tailor.Curve(path, 3),
            share => new(0.021f * (1 - 0.55f * share) * (1 + 0.22f * MathF.Sin(share * 44))), 5)
            .Bind(point => BoneShares.Between(bones.Head, figure.Rig["Chest"], (root.Y - point.Y) / 0.14f));
    }

    /// <summary>Tufts that stand off wherever they like.</summary>
    MeshSketch Tufts()
    {
        var tufts = new MeshSketch();
        foreach (var (height, degrees, length) in new[] { (0.95f, 140f, 0.030f), (0.94f, 225f, 0.034f), (0.97f, 30f, 0.045f), (0.90f, 330f, 0.060f), (0.86f, 84f, 0.040f),
            (0.84f, 272f, 0.042f), (0.78f, 5f, 0.060f), (0.72f, 50f, 0.050f), (0.70f, 312f, 0.050f), (0.52f, 20f, 0.050f), (0.50f, 338f, 0.045f), (0.36f, 0f, 0.045f) })
        {
            var root = head.Skull(height, degrees, 0.008f);
            var outwards = Direction(root);
            var down = new Vector3(outwards.X * 0.5f, -0.7f, -0.6f);
            down = Vector3.Normalize(down - outwards * Vector3.Dot(down, outwards));
            tufts.Add(Lock([root - down * 0.4f * length, root + outwards * 0.22f * length, root + (outwards * 0.30f + down * 0.6f) * length,
                root + (outwards * 0.34f + down * 1.1f) * length], 0.012f + 0.2f * length, 0.010f, isLoose: true));
        }
        return tufts;
    }

    MeshSketch Swinging(MeshSketch hair)
    {
        var (upper, lower) = (figure.Rig.Joint("Hair 1").Y, figure.Rig.Joint("Hair 2").Y);
        return hair.Bind(point => point.Y > upper ? BoneShares.Of(bones.Head)
            : point.Y > lower ? BoneShares.Between(bones.Upper, bones.Lower,
                0.5f * (upper - point.Y) / (upper - lower)) : BoneShares.Between(bones.Upper, bones.Lower,
                0.5f + (lower - point.Y) * 4));
    }
}
