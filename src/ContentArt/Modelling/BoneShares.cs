namespace Vantor.ContentArt.Modelling;

/// <summary>Up to four bones, as places in a rig, and how much each counts. The shares add up to 1.</summary>
public readonly record struct BoneShares(int A, int B, int C, int D, Vector4 Shares)
{
    /// <summary>Moves with one bone alone.</summary>
    public static BoneShares Of(int bone) => new(bone, 0, 0, 0, new(1, 0, 0, 0));

    /// <summary>Moves between two bones: with the first at share 0, with the second at share 1.</summary>
    public static BoneShares Between(int first, int second, float share) =>
        Of([(first, 1 - Math.Clamp(share, 0, 1)), (second, Math.Clamp(share, 0, 1))]);

    /// <summary>The four heaviest of any number of bones, made to add up to 1. A bone may stand in it twice.</summary>
    public static BoneShares Of(IEnumerable<(int Bone, float Weight)> bones)
    {
        var heaviest = bones.GroupBy(entry => entry.Bone, (bone, entries) => (Bone: bone, Weight: entries.Sum(e => e.Weight)))
            .Where(entry => entry.Weight > 0.01f)
            .OrderByDescending(entry => entry.Weight).ThenBy(entry => entry.Bone)
            .Take(4).ToArray();
        var sum = heaviest.Sum(entry => entry.Weight);
        if (sum <= 0) throw new ArgumentException("A corner needs a bone that moves it");

        (int Bone, float Weight) At(int place) => place < heaviest.Length ? heaviest[place] : default;
        return new(At(0).Bone, At(1).Bone, At(2).Bone, At(3).Bone,
            new Vector4(At(0).Weight, At(1).Weight, At(2).Weight, At(3).Weight) / sum);
    }

    /// <summary>How much of two corners' movement is the same, from 0 to 1.</summary>
    public float InCommon(in BoneShares other)
    {
        ReadOnlySpan<int> mine = [A, B, C, D], its = [other.A, other.B, other.C, other.D];
        var common = 0f;
        for (var i = 0; i < mine.Length; i++)
            for (var j = 0; j < its.Length; j++)
                if (mine[i] == its[j]) common += Math.Min(Shares[i], other.Shares[j]);
        return common;
    }

    public IEnumerable<(int Bone, float Weight)> All
    {
        get
        {
            if (Shares.X > 0) yield return (A, Shares.X);
            if (Shares.Y > 0) yield return (B, Shares.Y);
            if (Shares.Z > 0) yield return (C, Shares.Z);
            if (Shares.W > 0) yield return (D, Shares.W);
        }
    }
}
