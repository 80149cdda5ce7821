using Vantor.ContentArt.Modelling;
using Vantor.ContentArt.People;
using Vantor.Engine;

namespace Vantor.ContentArt.Creatures;

/// <summary>
/// A horse is drawn from the side first: cuts from its back to its belly and from its crest to its throat give the outline. The muscles
/// that lie on it are shaped one by one, and below the knees there are only bone and sinew.
/// </summary>
sealed partial class Beast
{
    /// <summary>A cut through the body: where its upper and its lower edge are, seen from the side, and half its width.</summary>
    readonly record struct Cut(string Bone, Vector3 Upper, Vector3 Lower, float Half, float Foot = 0)
    {
        public Vector3 Middle => (Upper + Lower) / 2;
        public float Radius => Vector3.Distance(Upper, Lower) / 2;
    }

    void Horse(Clay clay)
    {
        HorseTrunk(clay);
        HorseNeck(clay);
        HorseForeLeg(clay);
        HorseHindLeg(clay);
        HorseHead(clay);

        // What carries the tail is short; all else is hair.
        var (root, next) = (Joint("Tail 1"), Joint("Tail 2"));
        if (IsWindswept) Lump(clay, "Pelvis", breed.Coat.Side, root + new Vector3(0, -0.035f, 0.12f), breed.TailRoot * 1.5f, root,
            breed.TailRoot, flow: 0.06f);
        Lump(clay, "Tail 1", breed.Coat.Hair, root, breed.TailRoot, root + (next - root).Normalized() * 0.14f, 0.012f, flow: 0.04f);
    }

    /// <summary>Lays one smooth body through all cuts, so that nobody sees where its parts meet.</summary>
    void Outline(Clay clay, float flow, params ReadOnlySpan<Cut> cuts)
    {
        const int Steps = 4;
        var (places, sizes) = (new Vector3[cuts.Length], new Vector3[cuts.Length]);
        for (var i = 0; i < cuts.Length; i++) (places[i], sizes[i]) = (cuts[i].Middle, new(cuts[i].Radius, cuts[i].Half, 0));
        var (path, thick) = (Tailor.Curve(places, Steps), Tailor.Curve(sizes, Steps));
        for (var i = 0; i + 1 < path.Count; i++)
        {
            var nearest = cuts[(i + Steps / 2) / Steps];
            Lump(clay, nearest.Bone, Stocking(nearest.Foot), path[i], thick[i].X, path[i + 1], thick[i + 1].X,
                new((thick[i].Y + thick[i + 1].Y) / (thick[i].X + thick[i + 1].X), 1, 1), flow);
        }
    }

    void HorseTrunk(Clay clay)
    {
        var heavy = Weight;
        Vector3 At(float x, float y, float z) => new(x * heavy, 1 - (1 - y) * heavy, z * breed.Long / 0.76f);
        Cut Slice(string bone, float z, float top, float bottom, float half) => new(bone, At(0, top, z), At(0, bottom, z), half * heavy);
        void Part(string bone, Vector3 from, float radius, Vector3 to, float end, float flat, float flow) =>
            Muscle(clay, bone, from, radius * heavy, to, end * heavy, flat, flow);

        Outline(clay, 0.025f, Slice("Chest", 0.352f, 0.930f, 0.630f, 0.112f), Slice("Chest", 0.30f, 0.975f, 0.550f, 0.130f),
            Slice("Chest", 0.16f, 0.965f, 0.520f, 0.148f), Slice("Spine", 0.01f, 0.944f, 0.542f, 0.160f),
            Slice("Spine", -0.13f, 0.954f, 0.628f, 0.144f), Slice("Pelvis", -0.26f, 0.974f, 0.712f, 0.138f),
            Slice("Pelvis", -0.38f, 0.945f, 0.660f, 0.128f), Slice("Pelvis", -0.455f, 0.885f, 0.720f, 0.088f));
        Part("Chest", At(0, 0.968f, 0.255f), 0.040f, At(0, 0.912f, 0.020f), 0.046f, 0.60f, 0.09f);                          // withers
        // The two halves of the croup, and the point of the hip before them.
        Part("Pelvis", At(0.066f, 0.862f, -0.235f), 0.112f, At(0.068f, 0.800f, -0.405f), 0.106f, 0.92f, 0.035f);
        Part("Pelvis", At(0.124f, 0.886f, -0.200f), 0.018f, At(0.116f, 0.866f, -0.235f), 0.022f, 1, 0.08f);
        // The breast, parted in the middle, goes on between the forelegs.
        Part("Chest", At(0.070f, 0.765f, 0.372f), 0.084f, At(0.058f, 0.620f, 0.325f), 0.072f, 0.94f, 0.034f);
        Furrow(clay, At(0.180f, 0.88f, 0.070f), At(0.190f, 0.66f, 0.115f), 0.025f * heavy, 0.09f);             // behind the shoulder
        Furrow(clay, At(0.172f, 0.80f, -0.165f), At(0.160f, 0.66f, -0.180f), 0.020f * heavy, 0.09f);                        // the flank
    }

    void HorseNeck(Clay clay)
    {
        Cut Slice(string bone, float share, float crest, float throat, float half) =>
            new(bone, OnNeck(share, crest), OnNeck(share, throat), half * Collar);
        void Part(string bone, Vector3 from, float radius, Vector3 to, float end, float flat, float flow) =>
            Muscle(clay, bone, from, radius * Collar, to, end * Collar, flat, flow);

        Outline(clay, 0.025f, Slice("Chest", -0.14f, 0.150f, -0.190f, 0.128f), Slice("Neck 1", 0.06f, 0.146f, -0.136f, 0.100f),
            Slice("Neck 1", 0.30f, 0.152f, -0.066f, 0.069f), Slice("Neck 2", 0.56f, 0.166f, -0.012f, 0.051f),
            Slice("Neck 2", 0.80f, 0.160f, 0.016f, 0.043f), Slice("Neck 2", 0.98f, 0.108f, 0.004f, 0.040f));
        // The crest, the muscle below it that carries the head, and the one that draws the leg ahead.
        Part("Neck 2", OnNeck(0.80f, 0.124f, 0.008f), 0.028f, OnNeck(0.20f, 0.108f, 0.012f), 0.038f, 0.8f, 0.05f);
        Part("Neck 2", OnNeck(0.86f, 0.084f, 0.024f), 0.028f, OnNeck(0.22f, 0.070f, 0.050f), 0.050f, 0.62f, 0.030f);
        Part("Neck 1", OnNeck(0.80f, 0.034f, 0.024f), 0.020f, OnNeck(0.06f, -0.070f, 0.072f), 0.046f, 0.72f, 0.026f);
        Furrow(clay, OnNeck(0.84f, 0.006f, 0.036f), OnNeck(0.24f, -0.080f, 0.056f), 0.006f, 0.036f);            // beside the windpipe
    }

    void HorseForeLeg(Clay clay)
    {
        var (arm, elbow, knee, fetlock, heavy, limb) = (Joint("L Arm"), Joint("L Forearm"), Joint("L Fore Foot"), Joint("L Fore Toes"),
            Weight, Bones);
        // The blade slopes down to the point of the shoulder, a muscle on each side of its ridge.
        Muscle(clay, "L Shoulder", arm + new Vector3(-0.030f, 0.175f, -0.195f) * heavy, 0.050f * heavy,
            arm + new Vector3(0.006f, 0.010f, -0.018f), 0.064f * heavy, 0.62f, 0.034f);
        Muscle(clay, "L Shoulder", arm + new Vector3(-0.020f, 0.150f, -0.265f) * heavy, 0.056f * heavy,
            arm + new Vector3(0.008f, 0.000f, -0.090f), 0.060f * heavy, 0.64f, 0.016f);
        Furrow(clay, arm + new Vector3(0.046f, 0.060f, 0.060f) * heavy, arm + new Vector3(0.020f, 0.215f, -0.090f) * heavy, 0.015f, 0.040f);
        Furrow(clay, arm + new Vector3(0.064f, -0.012f, -0.080f) * heavy, arm + new Vector3(0.056f, 0.125f, -0.185f) * heavy, 0.015f, 0.040f);
        // What stretches the elbow fills the corner behind it.
        Muscle(clay, "L Arm", elbow + new Vector3(0.006f, 0.170f, -0.105f) * heavy, 0.078f * heavy,
            elbow + new Vector3(0.010f, 0.030f, -0.030f), 0.064f * heavy, 0.68f, 0.016f);
        Muscle(clay, "L Arm", arm + new Vector3(-0.004f, -0.010f, -0.034f), 0.060f * heavy, elbow + new Vector3(0.002f, 0.020f, 0.030f),
            0.068f * heavy, 0.80f, 0.036f);

        Outline(clay, 0.008f,
            Across("L Forearm", elbow, knee, 0.02f, 0.068f, 0.062f, 0.052f), Across("L Forearm", elbow, knee, 0.26f, 0.061f, 0.055f, 0.047f),
            Across("L Forearm", elbow, knee, 0.52f, 0.045f, 0.042f, 0.036f), Across("L Forearm", elbow, knee, 0.76f, 0.033f, 0.031f, 0.028f, 0.2f),
            Across("L Forearm", elbow, knee, 0.90f, 0.032f, 0.028f, 0.028f, 0.4f),
            Across("L Fore Foot", elbow, knee, 1, 0.036f, 0.029f, 0.032f, 0.6f),
            Across("L Fore Foot", knee, fetlock, 0.14f, 0.029f, 0.030f, 0.026f, 0.7f));
        // What lifts the foot swells before the bone, what draws it back behind.
        Muscle(clay, "L Forearm", Vector3.Lerp(elbow, knee, 0.06f) + new Vector3(0.016f, 0, 0.036f) * limb, 0.040f * limb,
            Vector3.Lerp(elbow, knee, 0.66f) + new Vector3(0.006f, 0, 0.012f) * limb, 0.022f * limb, 0.9f, 0.012f);
        HorseFoot(clay, "L Fore Foot", "L Fore Toes", knee, fetlock, limb);
    }

    void HorseHindLeg(Clay clay)
    {
        var (thigh, stifle, hock, fetlock, heavy, limb) = (Joint("L Thigh"), Joint("L Shank"), Joint("L Hind Foot"), Joint("L Hind Toes"),
            Weight, Bones);
        var ham = stifle + new Vector3(-0.004f, 0.010f, -0.122f) * heavy;
        Muscle(clay, "L Thigh", thigh + new Vector3(0.006f, 0.020f, 0.062f), 0.138f * heavy, stifle + new Vector3(0.010f, 0.036f, 0.008f),
            0.084f * heavy, 0.62f, 0.030f);
        // The long muscles behind the thigh reach far down, so that the croup runs into the leg in one bow.
        Muscle(clay, "L Thigh", thigh + new Vector3(-0.004f, 0.006f, -0.056f), 0.116f * heavy, ham, 0.082f * heavy, 0.68f, 0.018f);
        Muscle(clay, "L Shank", ham, 0.066f * heavy, Vector3.Lerp(stifle, hock, 0.58f) + new Vector3(-0.002f, 0.024f, -0.030f),
            0.030f * limb, 0.62f, 0.03f);
        Furrow(clay, thigh + new Vector3(0.086f, 0.030f, -0.040f) * heavy, ham + new Vector3(0.074f, 0.030f, 0.048f) * heavy,
            0.010f, 0.050f);
        Outline(clay, 0.008f,
            Across("L Shank", stifle, hock, 0.02f, 0.072f, 0.100f, 0.066f), Across("L Shank", stifle, hock, 0.28f, 0.062f, 0.080f, 0.058f),
            Across("L Shank", stifle, hock, 0.54f, 0.043f, 0.046f, 0.040f), Across("L Shank", stifle, hock, 0.78f, 0.029f, 0.027f, 0.025f, 0.1f),
            Across("L Shank", stifle, hock, 0.92f, 0.033f, 0.032f, 0.027f, 0.3f),
            Across("L Hind Foot", hock, fetlock, 0.04f, 0.038f, 0.034f, 0.031f, 0.6f),
            Across("L Hind Foot", hock, fetlock, 0.20f, 0.029f, 0.031f, 0.024f, 0.7f));
        // The sinew above the heel, with a hollow before it, and the heel's point.
        var heel = hock + new Vector3(0, 0.044f, -0.052f) * limb;
        Muscle(clay, "L Shank", Vector3.Lerp(stifle, hock, 0.46f) + new Vector3(0, 0.010f, -0.052f) * limb, 0.026f * limb, heel,
            0.015f * limb, 0.8f, 0.014f);
        Muscle(clay, "L Shank", Vector3.Lerp(stifle, hock, 0.54f) + new Vector3(0, 0.006f, -0.030f) * limb, 0.040f * limb,
            hock + new Vector3(0, 0.030f, -0.028f) * limb, 0.022f * limb, 0.46f, 0.012f);
        Lump(clay, "L Hind Foot", Stocking(0.5f), heel, 0.019f * limb, hock + new Vector3(0, -0.044f, -0.026f) * limb, 0.018f * limb,
            new(0.9f, 1, 1), 0.016f);
        HorseFoot(clay, "L Hind Foot", "L Hind Toes", hock, fetlock, 1.06f * limb);
    }

    /// <summary>A cut through a leg, across the bone between two joints: how far it reaches before that bone and behind it.</summary>
    /// <param name="foot">How far the coat has turned there to the colour of the feet.</param>
    Cut Across(string bone, Vector3 from, Vector3 to, float share, float before, float behind, float half, float foot = 0)
    {
        var (at, ahead) = (Vector3.Lerp(from, to, share), Vector3.Cross(to - from, -Vector3.UnitX).Normalized() * Bones);
        return new(bone, at + ahead * before, at - ahead * behind, half * Bones, foot);
    }

    /// <summary>
    /// Gives the skin the colour of hair along the crest of the neck and at the tail's root, so that none is seen between the locks.
    /// </summary>
    Color Parting(Color color, Vector3 point)
    {
        var (from, to) = (Joint("Neck 1"), Joint("Head"));
        var (at, way) = (point / H - from, to - from);
        var share = Vector3.Dot(at, way) / way.LengthSquared();
        var isCrest = share is > -0.12f and < 1 && MathF.Abs(at.X) < 0.034f && Vector3.Dot(at, Crestwards) > 0.09f * Collar;
        var (root, dock) = (Joint("Tail 1"), (Joint("Tail 2") - Joint("Tail 1")).Normalized());
        var onDock = root + dock * Math.Clamp(Vector3.Dot(point / H - root, dock), 0.010f, 0.16f);
        return isCrest || Vector3.Distance(point / H, onDock) < 0.050f ? breed.Coat.Hair : color;
    }

    /// <summary>The colour of a corner by the muscles below: pale where they swell and stretch the short hair, deep between two of them.</summary>
    Color Relief(Clay clay, in Corner corner)
    {
        const int Around = 6;
        var side = Vector3.Cross(corner.Normal, MathF.Abs(corner.Normal.Y) < 0.8f ? Vector3.UnitY : Vector3.UnitZ).Normalized();
        var up = Vector3.Cross(side, corner.Normal);
        var swelling = 0f;
        foreach (var (reach, share) in new[] { (0.022f, 1.5f), (0.050f, 1.2f) })
        {
            var fall = 0f;
            for (var i = 0; i < Around; i++)
            {
                var (sin, cos) = MathF.SinCos(i * MathF.Tau / Around);
                fall += clay.Distance(corner.Position + (side * cos + up * sin) * (reach * H)) / (reach * H * Around);
            }
            swelling += share * Math.Clamp(fall - reach * 2.6f, -0.11f, 0.12f);
        }
        swelling *= 1.15f - 0.20f * breed.Coat.Side.G * breed.Coat.Side.G;                  // less on white, where a little shade is seen already
        return new(1 + swelling * 1.25f, 1 + swelling * 1.2f, 1 + swelling);
    }

    void HorseFoot(Clay clay, string bone, string toes, Vector3 from, Vector3 fetlock, float thick)
    {
        var (feet, slope) = (breed.Coat.Feet, new Vector3(0, -0.060f, 0.036f));
        Outline(clay, 0.008f,
            Across(bone, from, fetlock, 0.20f, 0.024f, 0.022f, 0.0190f, 0.8f), Across(bone, from, fetlock, 0.50f, 0.0215f, 0.019f, 0.0165f, 0.8f),
            Across(bone, from, fetlock, 0.84f, 0.022f, 0.021f, 0.0180f, 0.9f), Across(toes, from, fetlock, 1, 0.027f, 0.029f, 0.0255f, 1),
            Across(toes, fetlock, fetlock + slope, 0.50f, 0.022f, 0.024f, 0.0220f, 1),
            Across(toes, fetlock, fetlock + slope, 1, 0.031f, 0.032f, 0.0310f, 1));
        Lump(clay, bone, Stocking(0.85f), from + new Vector3(0, -0.030f, -0.027f) * thick, 0.0115f * thick,
            fetlock + new Vector3(0, 0.020f, -0.026f) * thick, 0.0130f * thick, flow: 0.005f);
        Lump(clay, toes, feet, fetlock + new Vector3(0, -0.004f, -0.018f) * thick, 0.020f * thick, fetlock + new Vector3(0, -0.014f, -0.014f) * thick,
            0.016f * thick, flow: 0.010f);
    }
}
