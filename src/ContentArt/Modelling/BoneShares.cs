namespace Vantor.ContentArt.Modelling;

/// <summary>Up to four bones, as places in a rig, and how much each counts. The shares add up to 1.</summary>
public readonly record struct BoneShares(int A, int B, int C, int D, Vector4 Shares)
{
    /// <summary>The shares of a corner that moves with one bone alone.</summary>
    public static BoneShares Of(int bone) => new(bone, 0, 0, 0, new(1, 0, 0, 0));

    /// <summary>The shares of a corner between two bones: with the first at share 0, with the second at share 1.</summary>
    public static BoneShares Between(int first, int second, float share) =>
        Of([(first, 1 - Math.Clamp(share, 0, 1)), (second, Math.Clamp(share, 0, 1))]);

    public static BoneShares Of(IEnumerable<(int Bone, float Weight)> bones) => Of(bones.ToArray());

    /// <summary>The shares of the four heaviest of any number of bones, made to add up to 1. A bone may stand in it twice.</summary>
    public static BoneShares Of(params ReadOnlySpan<(int Bone, float Weight)> bones)
    {
        // This runs for every corner that is made, some thousand times a second: it sorts four places instead of lists.
        Span<(int Bone, float Weight)> heaviest = stackalloc (int, float)[5];
        var count = 0;
        for (var i = 0; i < bones.Length; i++)
        {
            var bone = bones[i].Bone;
            if (Stands(bone, bones[..i])) continue;
            double weight = 0;
            foreach (var entry in bones[i..])
                if (entry.Bone == bone) weight += entry.Weight;
            if ((float)weight <= 0.01f) continue;

            var place = count;
            for (; place > 0 && IsHeavier((bone, (float)weight), heaviest[place - 1]); place--) heaviest[place] = heaviest[place - 1];
            heaviest[place] = (bone, (float)weight);
            count = Math.Min(count + 1, 4);
        }
        if (count == 0) throw new ArgumentException("A corner needs a bone that moves it");
        heaviest[count..].Clear();
        var shares = new Vector4(heaviest[0].Weight, heaviest[1].Weight, heaviest[2].Weight, heaviest[3].Weight);
        return new(heaviest[0].Bone, heaviest[1].Bone, heaviest[2].Bone, heaviest[3].Bone,
            shares / (float)((double)shares.X + shares.Y + shares.Z + shares.W));

        static bool Stands(int bone, ReadOnlySpan<(int Bone, float Weight)> before)
        {
            foreach (var entry in before)
                if (entry.Bone == bone) return true;
            return false;
        }

        static bool IsHeavier((int Bone, float Weight) one, (int Bone, float Weight) other) =>
            one.Weight > other.Weight || one.Weight == other.Weight && one.Bone < other.Bone;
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
