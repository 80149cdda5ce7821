using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Creatures;

/// <summary>
/// Manes and tails of long hair: ribbons that lie over each other, with a picture that lets their ends part into strands.
/// </summary>
sealed partial class Beast
{
    bool IsWindswept => breed.Manes == Manes.Streaming;

    bool HasFlyingMane => breed.Manes >= Manes.Flying;

    /// <summary>How many rows of triangles a lock has along: more for the horse of an army's leader, at whom everybody looks.</summary>
    int Combing => IsWindswept ? 9 : 6;

    /// <summary>
    /// A mane that grows from the crest and falls over the neck, or flies in the wind. Upper layers fly farthest and cover the roots of those below.
    /// </summary>
    MeshSketch LongMane(Clay clay)
    {
        var (mane, length, isBlown) = (new MeshSketch(), breed.Crest, HasFlyingMane);
        var above = Crestwards;
        var (layers, locks) = isBlown ? (4, 17) : breed.IsGroomed ? (3, 20) : (2, 16);
        foreach (var side in new[] { 1f, -1f })
            for (var layer = 0; layer < layers; layer++)
                for (var i = 0; i < locks; i++)
                {
                    var number = (layer * locks + i) * 2 + (side > 0 ? 0 : 1);
                    var (share, own, free) = ((i + 0.5f + 0.45f * MeshSketch.Stray(number)) / locks, MeshSketch.Stray(number + 300), layer / 3f);
                    var within = OnNeck(-0.02f + (breed.IsGroomed ? 1.13f : 1.02f) * share, 0.08f) * H;
                    // Right behind the ears the line of the neck has left the skin already.
                    var crest = (clay.Distance(within) < 0 ? clay.Above(within, above, -0.012f * H) : clay.Touch(within).At) / H
                        + new Vector3(side * (isBlown ? 0.010f : -0.006f), 0, 0);           // the locks of both sides hide the parting
                    var reach = length * (0.62f + 0.50f * MathF.Sin(MathF.PI * (0.15f + 0.7f * share)) + (isBlown ? 0.30f : 0.14f) * own);
                    if (isBlown) reach *= 0.50f + 0.40f * share;                   // shorter low on the neck, where it would hide the rider
                    var start = (above * (0.40f + 0.6f * free) + new Vector3(side * (1 - 0.6f * free), 0, 0)).Normalized();
                    var wind = isBlown ? new Vector3(side * (0.16f + 0.10f * own), -1.10f + 0.85f * free + 0.12f * MeshSketch.Stray(number + 500), -1)
                        : new Vector3(side * (0.16f + 0.10f * own), -1, -0.50f - 1.3f * free + 0.30f * MeshSketch.Stray(number + 500));
                    var bones = BoneShares.Between(Rig["Neck 1"], Rig["Neck 2"], Math.Clamp(share * 1.2f, 0, 1));
                    mane.Add(Lock(Stream(clay, crest, start, wind, reach, 0.006f + 0.008f * layer, number, isBlown), new(side, 0.25f, 0.1f),
                        (0.052f - 0.007f * layer) * (1 + 0.25f * own), number, layer).Bind(_ => bones));
                }
        return mane.Add(Forelock(clay));
    }

    MeshSketch Forelock(Clay clay)
    {
        var (locks, ahead) = (new MeshSketch(), Vector3.TransformNormal(Vector3.UnitZ, HeadFrame).Normalized());
        var out_ = Vector3.TransformNormal(Vector3.UnitY, HeadFrame).Normalized();
        foreach (var (i, side) in new[] { -0.7f, 0.7f, 0f }.Index())
            locks.Add(Lock(Stream(clay, clay.Touch(Vector3.Transform(new(side * 0.03f, 0.16f, 0.06f), HeadFrame)).At / H,
                ahead + out_ * 0.3f, ahead + new Vector3(side * 0.35f, 0, 0),
                0.17f, 0.004f + 0.003f * i, 200 + i, HasFlyingMane), out_, 0.026f, 200 + i, 1 + i % 2));
        return locks.Bind(Rig["Head"]);
    }

    /// <summary>The long hair of the tail: it leaves the croup in a bow and falls, or flies behind the horse.</summary>
    MeshSketch LongTail(Clay clay)
    {
        var (tail, length, isBlown) = (new MeshSketch(), breed.Tassel, IsWindswept);
        var (root, next) = (Joint("Tail 1"), Joint("Tail 3"));
        var start = (next - root).Normalized();
        var locks = isBlown ? 52 : breed.IsGroomed ? 60 : 34;
        for (var i = 0; i < locks; i++)
        {
            var ((side, high), own) = (MathF.SinCos(i * MeshSketch.GoldenAngle), MeshSketch.Stray(i + 600));
            var spread = MathF.Sqrt((i + 0.5f) / locks);
            // What grows on top of the dock begins at the croup and covers the roots of all below.
            var along = isBlown ? 0.20f + 0.40f * MeshSketch.Stray(i + 640) : 0.26f - 0.24f * high * spread + 0.04f * own;
            var from = Vector3.Lerp(root, next, along) + new Vector3(side, high * 0.5f, 0) * (0.022f * spread);
            if (!isBlown)
            {
                var (skin, outwards) = clay.Touch((from + new Vector3(0.02f * side, 0.02f * high, 0)) * H);
                from = skin / H - outwards * 0.008f;
            }
            var way = start + new Vector3(side * 0.24f, high * 0.16f, 0) * spread;
            var fall = isBlown ? new Vector3(side * 0.26f * spread, -0.80f + 0.34f * high * spread, -0.80f)
                : new Vector3(side * 0.20f * spread, -1, -0.42f + 0.30f * high * spread);
            tail.Add(Lock(Stream(clay, from, way, fall, length * (1 - 0.22f * spread * (1 + own) / 2 + 0.06f * own), 0.01f, i + 600, isBlown),
                isBlown ? new Vector3(side, 0.4f + high, -0.2f) : new(0.7f * side, 0.4f + 0.5f * high, -0.8f),
                (isBlown ? 0.044f : breed.IsGroomed ? 0.050f : 0.062f) * (1 + 0.25f * own), i + 600, i * 4 / locks));
        }
        return tail.Bind(point =>
        {
            var share = Math.Clamp(Vector3.Distance(point, root * H) / (0.8f * length * H), 0, 0.999f) * 3;
            return BoneShares.Between(Rig[$"Tail {(int)share + 1}"], Rig[$"Tail {(int)share + 2}"], share % 1);
        });
    }

    /// <summary>The way of a lock: it starts as it grows, turns into the wind in waves of its own, and never runs through the body.</summary>
    Vector3[] Stream(Clay clay, Vector3 from, Vector3 start, Vector3 wind, float length, float lift, int number, bool isBlown)
    {
        const int Fineness = 3;
        var steps = Combing * Fineness;
        var (path, at, way) = (new List<Vector3> { from * H }, from, start.Normalized());
        wind = wind.Normalized();
        // One gust runs through neighbours a little later: they fly together, not each on its own.
        var (phase, waves) = (7 * from.Z + (isBlown ? 1.1f : 0.5f) * MeshSketch.Stray(number + 70),
            Vector3.Cross(wind, Vector3.UnitX).Normalized() + new Vector3(0.15f * MeshSketch.Stray(number + 90), 0, 0));
        for (var step = 1; step <= steps; step++)
        {
            var share = (float)step / steps;
            var wave = isBlown ? (0.30f + 0.75f * share) * MathF.Cos(8.5f * share + phase) : 0.20f * MathF.Cos(6 * share + phase);
            way = (way + (wind + waves * wave) * (4.6f / steps)).Normalized();
            at += way * (length / steps);
            var (needed, there) = (lift * H * MathF.Min(1, share * 4), clay.Distance(at * H));
            if (there < needed)
            {
                var (skin, outwards) = clay.Touch(at * H);
                at = (skin + outwards * needed) / H;
            }
            if (step % Fineness == 0) path.Add(at * H);
        }
        return [.. path];
    }

    /// <summary>A ribbon of hair, narrow where it grows and bowed across.</summary>
    /// <param name="outwards">The direction from which one sees it.</param>
    /// <param name="kind">The number of the picture's lock that it shows.</param>
    MeshSketch Lock(Vector3[] path, Vector3 outwards, float wide, int number, int kind)
    {
        var last = path.Length - 1;
        var rings = new Vector3[path.Length][];
        for (var i = 0; i <= last; i++)
        {
            var ahead = (path[Math.Min(i + 1, last)] - path[Math.Max(i - 1, 0)]).Normalized();
            var side = Vector3.Cross(ahead, outwards).Normalized();
            var half = wide * H * (0.40f + 0.60f * MathF.Sin(MathF.PI * Math.Min(1.6f * i / last, 0.5f))) * (1 - 0.45f * i * i / (last * last));
            rings[i] = [path[i] - side * half, path[i] + Vector3.Cross(side, ahead) * (half * 0.35f), path[i] + side * half];
        }
        var lock_ = MeshSketch.Loft(rings, startCap: false, endCap: false, isClosed: false).Smooth(100);
        if (Vector3.Dot(lock_.Corners[0].Normal, outwards) < 0) lock_.Flip();
        var light = 1 + 0.20f * MeshSketch.Stray(number);
        foreach (ref var corner in lock_.Corners)
        {
            if (Vector3.Dot(corner.Normal, outwards) < 0) corner.Normal = -corner.Normal;
            var (across, down) = (corner.TexCoord.X, corner.TexCoord.Y);
            corner.Color = Color.Lerp(breed.Coat.Hair, breed.Coat.Tip, 0.7f * down) * new Color(light, light, light);
            corner.TexCoord = new((kind + 0.02f + 0.96f * across) / TressPainter.Kinds, 0.005f + 0.99f * down);
        }
        return lock_.Cover(TressPainter.Surface);
    }
}
