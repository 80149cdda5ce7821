using Vantor.ContentArt.Modelling;
using Vantor.ContentArt.People;
using Vantor.Engine;

namespace Vantor.ContentArt.Creatures;

/// <summary>The bodies of deer and horses. They have hardly any fur, so every muscle and every bone shows and is shaped one by one.</summary>
sealed partial class Beast
{
    /// <summary>How much a groomed coat shines where it is tight over muscles. Less would be the sheen of single hairs.</summary>
    const float CoatGloss = 0.16f;

    /// <summary>Whether it lives by running: horses, deer and what is like them.</summary>
    public bool IsRunner => breed.Feet != Feet.Paws && !breed.Face.IsDisc;

    public bool IsHorse => breed.IsHorse;

    /// <summary>How heavy its trunk, its neck and its legs are against a horse's.</summary>
    float Weight => breed.Chest / 0.42f;
    float Collar => breed.NeckEnd / 0.105f;
    float Bones => breed.Limb / 0.95f;

    void Runner(Clay clay)
    {
        RunnerTrunk(clay);
        RunnerNeck(clay);
        RunnerForeLeg(clay);
        RunnerHindLeg(clay);
        DeerHead(clay);
    }

    /// <summary>A muscle that lies flat on those below.</summary>
    /// <param name="flat">How thick it is sideways, against its radius.</param>
    void Muscle(Clay clay, string bone, Vector3 from, float radius, Vector3 to, float end, float flat = 1, float flow = 0.05f) =>
        Lump(clay, bone, breed.Coat.Side, from, radius, to, end, new(flat, 1, 1), flow);

    /// <summary>The furrow between two muscles.</summary>
    void Furrow(Clay clay, Vector3 from, Vector3 to, float radius, float flow) =>
        clay.Press(from * H, radius * H, to * H, radius * H, flow * H);

    /// <summary>A body that goes through points in one bow, so that nobody sees where its parts meet.</summary>
    void Bow(Clay clay, Color color, float flat, float flow, params ReadOnlySpan<(string Bone, Vector3 At, float Radius)> points)
    {
        const int Steps = 4;
        var (places, radii) = (new Vector3[points.Length], new Vector3[points.Length]);
        for (var i = 0; i < points.Length; i++) (places[i], radii[i]) = (points[i].At, new(points[i].Radius));
        var (path, thick) = (Tailor.Curve(places, Steps), Tailor.Curve(radii, Steps));
        for (var i = 0; i + 1 < path.Count; i++)
            Lump(clay, points[(i + Steps / 2) / Steps].Bone, color, path[i], thick[i].X, path[i + 1], thick[i + 1].X, new(flat, 1, 1),
                flow);
    }

    void RunnerTrunk(Clay clay)
    {
        const float Belly = 0.88f;
        var heavy = Weight;
        Vector3 At(float x, float y, float z) => new(x * heavy, 1 - (1 - y) * heavy, z * breed.Long / 0.76f);
        void Part(string bone, Vector3 from, float radius, Vector3 to, float end, float flat, float flow) =>
            Muscle(clay, bone, from, radius * heavy, to, end * heavy, flat, flow);

        Bow(clay, breed.Coat.Side, 0.70f, 0.03f, ("Chest", At(0, 0.742f, 0.24f), 0.200f * heavy),
            ("Chest", At(0, 0.733f, 0.10f), 0.208f * heavy),
            ("Spine", At(0, 0.936f - 0.198f * Belly, -0.06f), 0.198f * heavy * Belly),
                ("Spine", At(0, 0.949f - 0.164f * Belly, -0.22f), 0.164f * heavy * Belly),
                ("Pelvis", At(0, 0.795f, -0.36f), 0.150f * heavy));
        Part("Chest", At(0, 0.950f, 0.215f), 0.042f, At(0, 0.905f, -0.02f), 0.046f, 0.62f, 0.10f);                              // withers
        // The two halves of the croup.
        Part("Pelvis", At(0.046f, 0.845f, -0.25f), 0.105f, At(0.050f, 0.795f, -0.42f), 0.100f, 0.95f, 0.045f);
        Part("Pelvis", At(0.118f, 0.905f, -0.215f), 0.020f, At(0.110f, 0.885f, -0.245f), 0.022f, 1, 0.07f);                     // hip
        // Breast, parted in the middle.
        Part("Chest", At(0.062f, 0.735f, 0.350f), 0.070f, At(0.044f, 0.600f, 0.34f), 0.066f, 0.9f, 0.05f);
        Furrow(clay, At(0.150f, 0.78f, -0.185f), At(0.150f, 0.66f, -0.165f), 0.030f * heavy, 0.09f);                            // the flank
    }

    void RunnerNeck(Clay clay)
    {
        Bow(clay, breed.Coat.Side, 0.56f, 0.03f, ("Neck 1", OnNeck(-0.05f, 0.015f), 0.180f * Weight),
            ("Neck 1", OnNeck(0.256f, 0.043f), 0.150f * Collar),
            ("Neck 2", OnNeck(0.516f, 0.073f), 0.126f * Collar), ("Neck 2", OnNeck(0.738f, 0.083f), 0.100f * Collar),
                ("Neck 2", OnNeck(0.903f, 0.070f), 0.074f * Collar));
        // The crest runs out into the withers.
        Muscle(clay, "Neck 1", OnNeck(0.215f, 0.166f), 0.046f * Collar, OnNeck(-0.046f, 0.215f / Collar), 0.040f, 0.6f, 0.08f);
        Muscle(clay, "Neck 1", OnNeck(0.303f, -0.048f, 0.060f), 0.044f * Collar, OnNeck(-0.015f, -0.094f, 0.088f), 0.056f * Collar, 0.8f);
    }

    /// <summary>The way from the middle of the neck to its crest.</summary>
    Vector3 Crestwards => Vector3.Cross((Joint("Head") - Joint("Neck 1")).Normalized(), Vector3.UnitX);

    /// <summary>A place in the neck, so far on the way to the head, and from there towards the crest and to the left.</summary>
    Vector3 OnNeck(float share, float up, float aside = 0) =>
        Vector3.Lerp(Joint("Neck 1"), Joint("Head"), share) + (Crestwards * up + new Vector3(aside, 0, 0)) * Collar;

    void RunnerForeLeg(Clay clay)
    {
        var (arm, elbow, knee, fetlock, heavy, limb) = (Joint("L Arm"), Joint("L Forearm"), Joint("L Fore Foot"), Joint("L Fore Toes"),
            Weight, Bones);
        Muscle(clay, "L Shoulder", arm + new Vector3(-0.042f, 0.165f, -0.245f) * heavy, 0.062f * heavy,
            arm + new Vector3(-0.006f, 0.020f, -0.055f), 0.078f * heavy, 0.5f);
        Muscle(clay, "L Arm", arm + new Vector3(-0.004f, 0, -0.020f), 0.058f * heavy, elbow + new Vector3(0, 0.030f, 0.030f),
            0.062f * heavy, 0.7f);
        Muscle(clay, "L Arm", elbow + new Vector3(-0.010f, 0.180f, -0.115f) * heavy, 0.075f * heavy,
            elbow + new Vector3(0.004f, 0.020f, -0.020f), 0.058f * heavy, 0.55f, 0.035f);
        // The furrow before the muscle that stretches the elbow.
        Furrow(clay, arm + new Vector3(0.043f, 0.120f, -0.140f) * heavy, arm + new Vector3(0.053f, -0.030f, -0.150f) * heavy, 0.013f,
            0.05f);
        Muscle(clay, "L Forearm", elbow + new Vector3(0, -0.010f, 0.010f), 0.064f * limb, Vector3.Lerp(elbow, knee, 0.85f), 0.033f * limb,
            0.80f, 0.035f);
        Muscle(clay, "L Forearm", Vector3.Lerp(elbow, knee, 0.10f) + new Vector3(0.006f, 0, 0.035f) * limb, 0.036f * limb,
            Vector3.Lerp(elbow, knee, 0.82f) + new Vector3(0.002f, 0, 0.014f) * limb, 0.020f * limb, flow: 0.018f);
        Lump(clay, "L Fore Foot", Stocking(0.5f), knee + new Vector3(0, 0.026f, 0.004f), 0.030f * limb,
            knee + new Vector3(0, -0.020f, 0.004f), 0.029f * limb, new(0.92f, 1, 1.08f), 0.02f);
        RunnerFoot(clay, "L Fore Foot", "L Fore Toes", knee, fetlock, limb);
    }

    void RunnerHindLeg(Clay clay)
    {
        var (thigh, stifle, hock, fetlock, heavy, limb) = (Joint("L Thigh"), Joint("L Shank"), Joint("L Hind Foot"), Joint("L Hind Toes"),
            Weight, Bones);
        var ham = stifle + new Vector3(-0.006f, 0.016f, -0.120f) * heavy;
        Muscle(clay, "L Thigh", thigh + new Vector3(-0.007f, 0, 0.050f), 0.140f * heavy, stifle + new Vector3(-0.006f, 0.036f, -0.010f),
            0.080f * heavy, 0.56f, 0.07f);
        Muscle(clay, "L Thigh", thigh + new Vector3(-0.015f, 0.008f, -0.060f), 0.098f * heavy, ham, 0.066f * heavy, 0.62f, 0.03f);
        Muscle(clay, "L Shank", ham, 0.066f * heavy, Vector3.Lerp(stifle, hock, 0.60f) + new Vector3(0, 0.036f, -0.027f), 0.038f * limb,
            0.66f, 0.04f);
        Furrow(clay, thigh + new Vector3(0.075f, 0.008f, -0.065f) * heavy, ham + new Vector3(0.072f, -0.020f, 0.035f) * heavy, 0.016f,
            0.06f);
        Muscle(clay, "L Shank", stifle + new Vector3(0.002f, -0.004f, -0.030f), 0.070f * limb,
            Vector3.Lerp(stifle, hock, 0.80f) + new Vector3(0, 0.023f, -0.011f), 0.032f * limb, 0.70f, 0.045f);
        // The sinew above the heel.
        Muscle(clay, "L Shank", hock + new Vector3(0, 0.160f, 0.045f), 0.020f * limb, hock + new Vector3(0, 0.050f, -0.028f), 0.013f * limb,
            flow: 0.03f);
        Lump(clay, "L Hind Foot", Stocking(0.5f), hock + new Vector3(0, 0.044f, -0.024f), 0.022f * limb,
            hock + new Vector3(0, -0.020f, 0.002f), 0.031f * limb, new(0.82f, 1, 1.1f), 0.02f);
        RunnerFoot(clay, "L Hind Foot", "L Hind Toes", hock, fetlock, 1.08f * limb);
    }

    /// <summary>The colour of a leg, at a share of the way down to the foot, where it is darkest or white.</summary>
    Color Stocking(float share) => Color.Lerp(breed.Coat.Side, breed.Coat.Feet, share);

    void RunnerFoot(Clay clay, string bone, string toes, Vector3 from, Vector3 fetlock, float thick)
    {
        var feet = breed.Coat.Feet;
        Lump(clay, bone, Stocking(0.8f), from, 0.021f * thick, fetlock, 0.019f * thick, flow: 0.02f);
        Lump(clay, bone, Stocking(0.8f), from + new Vector3(0, -0.030f, -0.024f), 0.011f * thick, fetlock + new Vector3(0, 0.020f, -0.022f),
            0.012f * thick, flow: 0.008f);
        Lump(clay, toes, feet, fetlock + new Vector3(0, 0.004f, -0.006f), 0.027f * thick, fetlock + new Vector3(0, -0.004f, -0.006f),
            0.026f * thick, new(0.9f, 1, 1), 0.012f);
        Lump(clay, toes, feet, fetlock, 0.021f * thick, fetlock with { Y = 0.050f, Z = fetlock.Z + 0.030f }, 0.029f * thick, flow: 0.02f);
    }

    /// <summary>A hoof, wider at the ground than at its rim, and longer before than behind.</summary>
    static MeshSketch Hoof() => MeshSketch.Loft([
        MeshSketch.Ring(new(0, 0, 0.050f), 0.045f, 0.054f, 12), MeshSketch.Ring(new(0, 0.008f, 0.049f), 0.045f, 0.053f, 12),
        MeshSketch.Ring(new(0, 0.050f, 0.034f), 0.035f, 0.038f, 12), MeshSketch.Ring(new(0, 0.058f, 0.032f), 0.030f, 0.033f, 12)]);

    /// <summary>The colour of the hollows between muscles: white hair throws light back and forth in them.</summary>
    Color Hollows => Color.Lerp(new(0.40f, 0.36f, 0.38f), new(0.74f, 0.68f, 0.68f), breed.Coat.Side.G * breed.Coat.Side.G);

    /// <summary>The shade of a place between muscles, which stands for the many small forms that are not modelled.</summary>
    Color Sinewy(Clay clay, in Corner corner)
    {
        var open = 1f;
        foreach (var reach in new[] { 0.012f, 0.030f, 0.060f })
            open -= 0.38f * (1 - Math.Clamp(clay.Distance(corner.Position + corner.Normal * (reach * H)) / (reach * H), 0, 1));
        return (IsHorse ? HorseFace(Parting(corner.Color, corner.Position), corner.Position) * Relief(clay, corner)
            : DeerFace(corner.Color, corner.Position))
            * Color.Lerp(Hollows, Color.White, MathF.Pow(Math.Clamp(open + 0.12f, 0, 1), 1.2f));
    }
}
