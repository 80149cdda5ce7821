using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Creatures;

/// <summary>Manes and tails of long hair: broad locks that lie over each other and part towards their tips.</summary>
sealed partial class Beast
{
    /// <summary>Hair on which light lies as a band, as people's does.</summary>
    const float HairGloss = 0.47f;

    bool IsWindswept => breed.Manes == Manes.Streaming;

    /// <summary>How many rows of triangles a lock has along and across. Everybody looks at who leads an army.</summary>
    (int Along, int Across) Combing => IsWindswept ? (8, 4) : (6, 3);

    static float Stray(int hair) => 2 * (MathF.Abs(MathF.Sin(hair * 12.9898f) * 43758.547f) % 1) - 1;

    /// <summary>It grows from the crest and falls over the neck, or streams away from it in the wind; those above cover the roots of those below.</summary>
    MeshSketch LongMane(Clay clay)
    {
        var (mane, length, isBlown) = (new MeshSketch(), breed.Crest, IsWindswept);
        var (root, head) = (Joint("Neck 1"), Joint("Head"));
        var along = (head - root).Normalized();
        var above = Vector3.Cross(along, Vector3.UnitX);
        var (layers, locks) = isBlown ? (3, 17) : (1, 13);
        foreach (var side in new[] { 1f, -1f })
            for (var layer = 0; layer < layers; layer++)
                for (var i = 0; i < locks; i++)
                {
                    var number = (layer * locks + i) * 2 + (side > 0 ? 0 : 1);
                    var (share, own) = ((i + 0.5f + 0.35f * Stray(number)) / locks, Stray(number + 300));
                    var crest = clay.Above(Vector3.Lerp(root, head, -0.02f + 1.02f * share) * H, above, -0.012f * H) / H
                        + new Vector3(side * 0.010f, 0, 0);
                    var reach = length * (0.62f + 0.55f * MathF.Sin(MathF.PI * (0.15f + 0.7f * share)) + 0.14f * own);
                    var lift = isBlown ? 0.30f + 0.32f * layer : 0.05f;
                    var start = (above * (0.35f + lift) + new Vector3(side * (1 - 0.3f * layer), 0, 0)).Normalized();
                    var wind = isBlown ? above * (0.20f * layer - 0.10f) - along * 0.9f + new Vector3(side * 0.14f, 0, 0)
                        : new Vector3(side * 0.10f, -1, -0.18f);
                    var bones = BoneShares.Between(Rig["Neck 1"], Rig["Neck 2"], Math.Clamp(share * 1.2f, 0, 1));
                    mane.Add(Lock(Stream(clay, crest, start, wind, reach, 0.006f + 0.010f * layer, number), new(side, 0.25f, 0.1f),
                        (isBlown ? 0.033f : 0.044f) * (1 + 0.25f * own), number, isOpen: layer == 2).Bind(_ => bones));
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
                0.17f, 0.004f + 0.003f * i, 200 + i), out_, 0.020f, 200 + i, isOpen: false));
        return locks.Bind(Rig["Head"]);
    }

    /// <summary>It leaves the croup in a bow and falls, or flies behind the horse.</summary>
    MeshSketch LongTail(Clay clay)
    {
        var (tail, length, isBlown) = (new MeshSketch(), breed.Tassel, IsWindswept);
        var (root, next) = (Joint("Tail 1"), Joint("Tail 3"));
        var start = (next - root).Normalized();
        var locks = isBlown ? 30 : 12;
        for (var i = 0; i < locks; i++)
        {
            var ((side, high), own) = (MathF.SinCos(i * MeshSketch.GoldenAngle), Stray(i + 600));
            var spread = MathF.Sqrt((i + 0.5f) / locks);
            var from = Vector3.Lerp(root, next, 0.5f + 0.5f * Stray(i + 640)) + new Vector3(side, high * 0.5f, 0) * (0.022f * spread);
            var way = start + new Vector3(side * 0.24f, high * 0.16f, 0) * spread;
            var fall = isBlown ? new Vector3(side * 0.16f * spread, -0.95f + 0.16f * high * spread, -0.62f)
                : new Vector3(side * 0.07f * spread, -1, -0.10f + 0.08f * high * spread);
            tail.Add(Lock(Stream(clay, from, way, fall, length * (1 - 0.22f * spread * (1 + own) / 2 + 0.06f * own), 0.01f, i + 600),
                new Vector3(side, 0.4f + high, -0.2f), (isBlown ? 0.047f : 0.060f) * (1 + 0.25f * own), i + 600, isOpen: true));
        }
        return tail.Bind(point =>
        {
            var share = Math.Clamp(Vector3.Distance(point, root * H) / (0.8f * length * H), 0, 0.999f) * 3;
            return BoneShares.Between(Rig[$"Tail {(int)share + 1}"], Rig[$"Tail {(int)share + 2}"], share % 1);
        });
    }

    /// <summary>The way of a lock: it starts as it grows, turns into the wind in waves of its own, and never runs through the body.</summary>
    Vector3[] Stream(Clay clay, Vector3 from, Vector3 start, Vector3 wind, float length, float lift, int number)
    {
        const int Fineness = 3;
        var steps = Combing.Along * Fineness;
        var (path, at, way) = (new List<Vector3> { from * H }, from, start.Normalized());
        wind = wind.Normalized();
        var (phase, waves) = (2.2f * Stray(number + 70),
            Vector3.Cross(wind, Vector3.UnitX).Normalized() + new Vector3(0.3f * Stray(number + 90), 0, 0));
        for (var step = 1; step <= steps; step++)
        {
            var share = (float)step / steps;
            var wave = IsWindswept ? 0.62f * share * MathF.Cos(7.5f * share + phase) : 0.20f * MathF.Cos(6 * share + phase);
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

    /// <summary>A sheet of strands, each with a tone of its own. It is widest before its middle and runs out in fine points, as every second strand ends earlier.</summary>
    /// <param name="outwards">Where one sees it from.</param>
    /// <param name="isOpen">Whether it is also seen from below.</param>
    MeshSketch Lock(Vector3[] path, Vector3 outwards, float wide, int number, bool isOpen)
    {
        var (coat, across, last) = (breed.Coat, Combing.Across, path.Length - 1);
        var rings = new Vector3[path.Length][];
        for (var i = 0; i <= last; i++)
        {
            var ahead = (path[Math.Min(i + 1, last)] - path[Math.Max(i - 1, 0)]).Normalized();
            var side = Vector3.Cross(ahead, outwards).Normalized();
            var up = Vector3.Cross(side, ahead);
            var share = (float)i / last;
            var half = wide * H * (0.12f + 1.05f * MathF.Sin(MathF.PI * MathF.Pow(0.10f + 0.90f * share, 0.72f)) * (1.1f - 0.35f * share));
            rings[i] = [.. Enumerable.Range(0, across + 1).Select(strand =>
            {
                var place = 2f * strand / across - 1;
                var isShort = i == last && strand % 2 == 1;
                var point = path[i] + side * (place * half) + up
                    * (half * (0.26f * (1 - place * place) + (strand % 2 == 1 ? 0.07f : -0.07f)));
                return isShort ? Vector3.Lerp(point, path[i - 1] + (point - path[i]), 0.6f) : point;
            })];
        }
        var sheet = MeshSketch.Loft(rings, startCap: false, endCap: false, isClosed: false).Smooth(100);
        foreach (ref var corner in sheet.Corners)
        {
            var (strand, down) = ((int)MathF.Round(corner.TexCoord.X * across), corner.TexCoord.Y);
            var shade = (0.62f + 0.40f * MathF.Min(1, down * 2.2f)) * (1 + 0.10f * Stray(number) + 0.13f * Stray(number * 7 + strand));
            corner.Color = (Color.Lerp(coat.Hair, coat.Tip, 0.7f * down) * new Color(shade, shade, shade)).WithAlpha(1 - HairGloss);
        }
        if (Vector3.Dot(sheet.Corners[0].Normal, outwards) < 0)
        {
            sheet.Flip();
            foreach (ref var corner in sheet.Corners) corner.Normal = -corner.Normal;
        }
        if (isOpen)
        {
            var below = sheet.Copy().Flip();
            // Light comes through it from above.
            foreach (ref var corner in below.Corners) corner.Normal = (1.4f * Vector3.UnitY - corner.Normal).Normalized();
            sheet.Add(below);
        }
        return sheet.Texture(static _ => HidePainter.Bare);
    }
}
