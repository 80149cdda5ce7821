using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Creatures;

/// <summary>Hair that the wind has taken: broad locks, each in one long wave, that part towards their tips.</summary>
sealed partial class Beast
{
    /// <summary>It rises from the crest like a row of flames and streams backwards; some of it lies over the neck.</summary>
    MeshSketch StreamingMane()
    {
        const int Locks = 15;
        var (mane, length, full) = (new MeshSketch(), breed.Crest, breed.NeckEnd / 0.105f);
        var (root, head) = (Joint("Neck 1"), Joint("Head"));
        var along = (head - root).Normalized();
        var above = Vector3.Cross(along, Vector3.UnitX);
        for (var i = 0; i < Locks; i++)
        {
            var (share, own) = ((float)i / (Locks - 1), Stray(i));
            var bones = BoneShares.Between(Rig["Neck 1"], Rig["Neck 2"], share);
            var crest = Vector3.Lerp(root, head, share * 1.10f - 0.04f) + above * Geometry.Lerp(0.150f, 0.086f * full, share);
            var reach = length * (1.05f + 0.45f * MathF.Sin(share * MathF.PI) + 0.15f * own);
            // Above the withers it is short: there sits somebody.
            var free = reach * (0.55f + 0.50f * share);
            mane.Add(Wave(at => crest + above * (free * (0.62f * at + 0.16f * MathF.Sin(at * 5.6f + 2 * share + 0.3f * own)))
                - along * (free * (0.80f * at * at + 0.10f * at)) + new Vector3(0.08f * own * at, 0, 0), 0.052f + 0.010f * own, i).Bind(_ => bones));
            foreach (var side in new[] { -1f, 1f })
            {
                var hangs = reach * (0.62f + 0.30f * Stray(i + 7));
                mane.Add(Wave(at =>
                {
                    var aside = 0.012f + 0.090f * full * MathF.Sin(MathF.Min(1, at * 2.2f) * MathF.PI / 2) + 0.04f * at * at;
                    var rises = 0.10f * at + 0.10f * MathF.Sin(at * 5 + 2 * share + 0.8f * own) - 0.16f * MathF.Sin(at * MathF.PI);
                    return crest + new Vector3(side * aside, 0, 0) + (above * rises - along * (0.90f * at)) * hangs;
                }, 0.050f + 0.014f * own, i + 40).Bind(_ => bones));
            }
        }
        foreach (var side in new[] { -0.05f, 0, 0.05f })
            mane.Add(Wave(at => InHead(side * (0.4f + 2 * at), 0.17f + 0.10f * MathF.Sin(at * 3), 0.12f + 0.34f * at), 0.020f, 90)
                .Bind(Rig["Head"]));
        return mane;
    }

    /// <summary>Carried high: it leaves the croup in a bow, and falls behind the horse in one wave.</summary>
    MeshSketch StreamingTail()
    {
        const int Locks = 15;
        var (tail, length, root) = (new MeshSketch(), breed.Tassel, Joint("Tail 1") + new Vector3(0, 0.010f, 0.055f));
        for (var i = 0; i < Locks; i++)
        {
            var (own, (side, high)) = (Stray(i + 20), MathF.SinCos(i * 2.3999632f));
            var (spread, reach) = (0.16f * MathF.Sqrt((i + 0.5f) / Locks), length * (1 + 0.14f * own));
            tail.Add(Wave(at =>
            {
                var open = spread * MathF.Sin(MathF.Min(1, 0.06f + at * 1.1f) * 2.2f);
                return root + new Vector3(side * open + 0.05f * at * MathF.Sin(at * 6 + own),
                    0.34f * MathF.Sin(MathF.Min(at * 1.9f, 1.57f)) * (1 - at) - 0.86f * at * at + high * open * 0.6f,
                    -0.62f * MathF.Sin(at * 1.9f) - 0.10f * MathF.Sin(at * 6.6f + 0.5f * own) * at) * reach;
            }, 0.050f + 0.010f * own, i + 60));
        }
        return tail.Bind(point =>
        {
            var share = Math.Clamp(Vector3.Distance(point, root * H) / (0.8f * length * H), 0, 0.999f) * 3;
            return BoneShares.Between(Rig[$"Tail {(int)share + 1}"], Rig[$"Tail {(int)share + 2}"], share % 1);
        });
    }

    /// <summary>Fine strands that are one as far as the middle, no two in the same tone.</summary>
    /// <param name="way">From its root to its tip.</param>
    MeshSketch Wave(Func<float, Vector3> way, float wide, int number)
    {
        const int Steps = 8, Strands = 5;
        var (hair, coat) = (new MeshSketch(), breed.Coat);
        for (var strand = 0; strand < Strands; strand++)
        {
            var (side, own) = (2f * strand / (Strands - 1) - 1, Stray(number * Strands + strand));
            var ends = 1 - 0.14f * MathF.Abs(side) + 0.10f * own;
            var path = Enumerable.Range(0, Steps + 1).Select(step =>
            {
                var at = ends * step / Steps;
                var ahead = (way(at + 0.02f) - way(at)).Normalized();
                return (way(at) + Vector3.Cross(ahead, Vector3.UnitX) * (side * wide * (0.62f + 0.45f * at * at + 0.16f * own * at))) * H;
            }).ToArray();
            var tress = MeshSketch.Tube(path, Thickness, 4, up: Vector3.UnitX, hasEnds: false).Smooth(100);
            foreach (ref var corner in tress.Corners)
            {
                var at = corner.TexCoord.Y;
                var shade = 0.82f + 0.20f * MathF.Min(1, at * 3) + 0.07f * own;
                corner.Color = Color.Lerp(coat.Hair, coat.Tip, 0.5f * at) * new Color(shade, shade, shade);
                // All of them together are lit as one soft sheet.
                corner.Normal = (0.45f * corner.Normal + new Vector3(Math.Clamp(corner.Position.X / (0.06f * H), -1, 1), 0.30f, 0.35f)).Normalized();
            }
            hair.Add(tress.Texture(Combed));
        }
        return hair;

        Vector2 Thickness(float at) =>
            new Vector2(0.42f, 0.22f) * (wide * H * MathF.Max(0.02f, MathF.Sin(MathF.Pow(0.16f + 0.84f * at, 0.8f) * MathF.PI)));
    }
}
