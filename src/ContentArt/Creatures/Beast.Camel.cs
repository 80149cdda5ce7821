/*
 * Shapes the two-humped camel for Shape, which hands over a clay that already holds the tail.
 * Camel adds trunk, neck, legs and head to that clay, with body measures in shares of the height.
 * Wool works on a finished clay and lays locks over it. Neck and wool both follow the curve of
 * OnCamelNeck, and trunk and wool both read the places of the humps, so a change to either moves
 * flesh and hair together.
 */
using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Creatures;

/// <summary>
/// A camel of the cold deserts: two humps, a deep chest on long legs with thick knees, a neck that leaves the breast low and rises in a
/// bow, and dark wool on its humps, its throat and its arms.
/// </summary>
sealed partial class Beast
{
    /// <summary>
    /// The kind of foot alone selects this whole build, so a breed given pads becomes a camel in
    /// every part.
    /// </summary>
    bool IsCamel => breed.Feet == Feet.Pads;

    /// <summary>Where the two humps stand, before and behind the rider, as shares of the height along the body.</summary>
    static readonly float[] humps = [0.185f, -0.215f];

    void Camel(Clay clay)
    {
        CamelTrunk(clay);
        CamelNeck(clay);
        CamelForeLeg(clay);
        CamelHindLeg(clay);
        CamelHead(clay);
    }

    /// <summary>The camel's trunk: high at the withers, drawn up before the hind legs, and falling steeply to the tail.</summary>
    void CamelTrunk(Clay clay)
    {
        // A cross-section on the middle plane, given by its top, its bottom and half its width.
        // The one at 0.14 is 0.50 high and 0.324 wide.
        static Cut Slice(string bone, float z, float top, float bottom, float half) => new(bone, new(0, top, z), new(0, bottom, z), half);

        // The slices go from breast to tail, and the bones change along with them. The lower edge
        // rises from 0.480 under the chest to 0.670 at the pelvis, which draws up the belly.
        Outline(clay, 0.025f, Slice("Chest", 0.375f, 0.880f, 0.620f, 0.095f), Slice("Chest", 0.29f, 0.955f, 0.525f, 0.132f),
            Slice("Chest", 0.14f, 0.980f, 0.480f, 0.162f), Slice("Spine", -0.02f, 0.960f, 0.505f, 0.172f),
            Slice("Spine", -0.16f, 0.965f, 0.585f, 0.150f), Slice("Pelvis", -0.27f, 0.935f, 0.670f, 0.118f),
            Slice("Pelvis", -0.38f, 0.870f, 0.670f, 0.100f), Slice("Pelvis", -0.435f, 0.800f, 0.700f, 0.070f));
        foreach (var hump in humps)
        {
            // Each hump is a broad base in the colour of the back with a narrower cap in the
            // colour of the hair. With a hump of 0.2 the base ends at 1.08, while the cap starts
            // at 1.07 inside it and climbs to 1.16, leaning back and slightly aside.
            Lump(clay, "Spine", breed.Coat.Back, new(0, 0.90f, hump), 0.125f, new(0, 0.99f + breed.Hump * 0.45f, hump - 0.005f), 0.088f,
                new(0.80f, 1, 1), 0.07f);
            Lump(clay, "Spine", breed.Coat.Hair, new(0, 0.99f + breed.Hump * 0.4f, hump - 0.005f), 0.086f,
                new(0.012f, 0.96f + breed.Hump, hump - 0.035f), 0.044f, new(0.82f, 1, 1), 0.04f);
        }
        // The points of the hips, and the horny pad on which it lies down.
        Muscle(clay, "Pelvis", new(0.092f, 0.900f, -0.255f), 0.030f, new(0.082f, 0.800f, -0.400f), 0.050f, 1, 0.05f);
        // Reaches down to about 0.43, some 0.07 below the underside of the chest there, so that
        // the pad stands out.
        Lump(clay, "Chest", breed.Coat.Feet, new(0, 0.490f, 0.225f), 0.058f, new(0, 0.480f, 0.185f), 0.052f, flow: 0.03f);
        Furrow(clay, new(0.185f, 0.84f, 0.10f), new(0.190f, 0.62f, 0.135f), 0.018f, 0.08f);                                // behind the shoulder
    }

    /// <summary>A point on the middle of the neck, at a share of its length: the neck sinks before it rises.</summary>
    public Vector3 OnCamelNeck(float share)
    {
        var (root, head) = (Joint("Neck 1"), Joint("Head"));
        // The sag is zero at both ends, so the curve still meets root and head. The power moves
        // the lowest point towards the breast: it lies at a share of about 0.44, where the sag is
        // 0.36 of the neck's length.
        var sag = breed.Neck * 0.36f * MathF.Sin(MathF.PI * MathF.Pow(share, 0.85f));
        return Vector3.Lerp(root + new Vector3(0, -0.06f, -0.02f), head, share) - Crestwards * sag;
    }

    /// <summary>
    /// The sections thin steadily from 0.155 at the breast to 0.062 at the head, and pass to the
    /// second neck bone at 0.66.
    /// </summary>
    void CamelNeck(Clay clay) => Bow(clay, breed.Coat.Side, 0.66f, 0.03f,
        ("Neck 1", OnCamelNeck(0), 0.155f), ("Neck 1", OnCamelNeck(0.22f), 0.118f), ("Neck 1", OnCamelNeck(0.44f), 0.092f),
        ("Neck 2", OnCamelNeck(0.66f), 0.078f), ("Neck 2", OnCamelNeck(0.86f), 0.070f), ("Neck 2", OnCamelNeck(1), 0.062f));

    void CamelForeLeg(Clay clay)
    {
        // The rig names its joints for an animal on paws. In this leg the forearm's joint is the
        // elbow, the fore foot's is the knee and the toes' is the fetlock.
        var (arm, elbow, knee, fetlock) = (Joint("L Arm"), Joint("L Forearm"), Joint("L Fore Foot"), Joint("L Fore Toes"));
        Muscle(clay, "L Shoulder", arm + new Vector3(-0.020f, 0.180f, -0.190f), 0.060f, arm + new Vector3(0.004f, 0.010f, -0.040f), 0.074f,
            0.55f, 0.04f);
        Muscle(clay, "L Arm", arm + new Vector3(0, 0, -0.030f), 0.066f, elbow + new Vector3(0.004f, 0.020f, 0), 0.070f, 0.8f, 0.035f);
        // Stops at 80 percent of the way with a radius of 0.031, so that the knee, 0.046 thick,
        // stands out as a knot.
        Muscle(clay, "L Forearm", elbow, 0.066f, Vector3.Lerp(elbow, knee, 0.80f), 0.031f, 0.85f, 0.03f);
        Knee(clay, "L Fore Foot", knee, 0.046f);
        CamelFoot(clay, "L Fore Foot", "L Fore Toes", knee, fetlock, 1);
    }

    void CamelHindLeg(Clay clay)
    {
        // As in the foreleg, the joints are read anew: the shank begins at the stifle and the hind
        // foot at the hock.
        var (thigh, stifle, hock, fetlock) = (Joint("L Thigh"), Joint("L Shank"), Joint("L Hind Foot"), Joint("L Hind Toes"));
        // Two muscles make the thigh, one before and one behind. Their lower ends lie 0.08 apart,
        // so the leg is broad from the side but flat from the front.
        Muscle(clay, "L Thigh", thigh + new Vector3(-0.006f, 0.020f, 0.030f), 0.118f, stifle + new Vector3(0, 0.020f, -0.010f), 0.070f, 0.56f,
            0.035f);
        Muscle(clay, "L Thigh", thigh + new Vector3(-0.010f, 0.020f, -0.050f), 0.078f, stifle + new Vector3(0, -0.030f, -0.090f), 0.052f,
            0.62f, 0.025f);
        Muscle(clay, "L Shank", stifle + new Vector3(0, -0.005f, -0.025f), 0.068f, Vector3.Lerp(stifle, hock, 0.78f), 0.031f, 0.72f, 0.03f);
        // A thin cord behind the shank, from halfway down to the point of the hock.
        Muscle(clay, "L Shank", Vector3.Lerp(stifle, hock, 0.50f) + new Vector3(0, 0, -0.040f), 0.020f, hock + new Vector3(0, 0.040f, -0.040f),
            0.016f, flow: 0.015f);
        Knee(clay, "L Hind Foot", hock + new Vector3(0, 0.010f, -0.012f), 0.042f);
        CamelFoot(clay, "L Hind Foot", "L Hind Toes", hock, fetlock, 0.96f);
    }

    /// <summary>A knee of the foreleg, with the bare callus that kneeling leaves.</summary>
    void Knee(Clay clay, string bone, Vector3 at, float thick)
    {
        // The callus below is centred ahead of the joint. For a thickness of 0.046 it reaches
        // about 0.055 forward, so it shows some 0.009 beyond the knee.
        Lump(clay, bone, breed.Coat.Side, at + new Vector3(0, 0.022f, 0), thick, at + new Vector3(0, -0.022f, 0), thick * 0.92f, flow: 0.018f);
        Lump(clay, bone, breed.Coat.Feet, at + new Vector3(0, 0.012f, thick * 0.62f), thick * 0.58f, at + new Vector3(0, -0.018f, thick * 0.60f),
            thick * 0.52f, flow: 0.012f);
    }

    /// <summary>
    /// Size scales the radii and the spread of the toes, but the heights are fixed. The smaller
    /// hind feet, at 0.96, therefore stand at the same level as the fore feet.
    /// </summary>
    void CamelFoot(Clay clay, string bone, string toes, Vector3 from, Vector3 fetlock, float size)
    {
        var coat = breed.Coat;
        Lump(clay, bone, coat.Side, from, 0.030f * size, fetlock, 0.027f * size, flow: 0.02f);
        Lump(clay, toes, coat.Side, fetlock, 0.036f * size, fetlock with { Y = 0.060f, Z = fetlock.Z + 0.014f }, 0.038f * size, flow: 0.015f);
        // Two broad toes that spread from 0.024 to 0.034 on either side. Squashed to 0.66 of their
        // height, they come down almost exactly to the ground: 0.030 less 0.029 at the back, 0.024
        // less 0.024 in front.
        foreach (var side in new[] { -1f, 1f })
            Lump(clay, toes, coat.Feet, new(fetlock.X + side * 0.024f * size, 0.030f, fetlock.Z - 0.012f), 0.044f * size,
                new(fetlock.X + side * 0.034f * size, 0.024f, fetlock.Z + 0.058f), 0.037f * size, new(1, 0.66f, 1), 0.010f);
    }

    void CamelHead(Clay clay)
    {
        var side = breed.Coat.Side;
        // The solid parts of the head come first, and the hollows are then pressed into them. Z
        // runs forward along the head, from the lid near 0.27 to the lips near 0.9.
        Bow(clay, side, 0.84f, 0.006f, Part(0, 0.06f, 0.150f), Part(0.030f, 0.24f, 0.185f), Part(0.012f, 0.42f, 0.150f),
            Part(0.004f, 0.60f, 0.122f), Part(-0.022f, 0.78f, 0.112f), Part(-0.050f, 0.90f, 0.092f));
        Bone(clay, "Head", side, new(0.080f, -0.110f, 0.22f), 0.120f, new(0.066f, -0.110f, 0.42f), 0.086f, 0.5f, 0.06f);         // cheek
        Bone(clay, "Head", side, new(0.090f, 0.118f, 0.27f), 0.062f, new(0.118f, 0.088f, 0.43f), 0.044f);                        // lid
        Bone(clay, "Head", side, new(0.050f, -0.045f, 0.86f), 0.078f, new(0.044f, -0.105f, 0.965f), 0.062f, flow: 0.02f);        // lips
        Hollow(clay, new(0, 0.030f, 1.02f), 0.012f, new(0, -0.140f, 1.04f), 0.020f, 0.03f);                                      // the split
        Hollow(clay, new(0.100f, 0.020f, 0.87f), 0.012f, new(0.074f, -0.006f, 0.97f), 0.018f, 0.02f);                            // nostril
        Hollow(clay, new(0.104f, -0.130f, 0.70f), 0.010f, new(0.080f, -0.150f, 0.94f), 0.012f, 0.03f);                           // mouth
        Hollow(clay, new(0.156f, 0.030f, 0.37f), 0.034f, new(0.156f, 0.026f, 0.39f), 0.034f, 0.03f);                             // eye
    }

    MeshSketch Wool(Clay clay)
    {
        // Locks are collected in two sketches because only the fringe goes through Fine. Both are
        // laid for the left side and doubled together at the end.
        var (hair, fringe, length) = (new MeshSketch(), new MeshSketch(), breed.Shag);
        const int Rows = 17;
        for (var row = 0; row < Rows; row++)
        {
            // From the jaw down to the breast, each row over the roots of the next.
            var share = 0.96f - 0.94f * row / (Rows - 1);
            var (middle, along) = (OnCamelNeck(share), (OnCamelNeck(share - 0.03f) - OnCamelNeck(share + 0.03f)).Normalized());
            // The throat gets the longest locks and the sides shorter ones: 1.22 against 0.89. The
            // sine then adds up to half again towards the middle of the neck.
            foreach (var aside in new[] { 0.10f, 0.55f, 1.2f })
                Tuft(hair, middle + (new Vector3(aside, 0, 0) - Crestwards) * 0.1f, along + new Vector3(0.1f * aside, -0.9f, 0.25f),
                    (1.25f - 0.30f * aside) * (0.8f + 0.4f * MathF.Sin(MathF.PI * share)), 0.32f);
            // The crest has its fringe only on the upper neck; of the 17 rows the first 12 lie
            // above this share.
            if (share > 0.3f) Tuft(fringe, middle + (new Vector3(0.3f, 0, 0) + Crestwards) * 0.1f, along + new Vector3(0.5f, -0.2f, 0), 0.62f, 0.30f);
        }
        foreach (var hump in humps)
            for (var ring = 0; ring < 3; ring++)
                for (var i = 0; i < 7; i++)
                {
                    // Seven locks cover about half a circle, since doubling supplies the other
                    // side. Each ring is turned by half a step, so its locks hang over the gaps of
                    // the one above, and sits lower and wider: 0.96, 0.66 and 0.36 of the hump, at
                    // radii 0.02, 0.07 and 0.12.
                    var (sin, cos) = MathF.SinCos((i + 0.5f * ring) * MathF.PI / 6.5f);
                    var out_ = new Vector3(sin, 0, cos);
                    Tuft(hair, new Vector3(0, 0.99f + breed.Hump * (0.96f - 0.30f * ring), hump - 0.02f) + out_ * (0.02f + 0.05f * ring),
                        out_ + new Vector3(0, -0.8f, -0.2f), 0.85f, 0.28f);
                }
        // The forelock parts around 0.20: locks rooted behind it point forward, the one at 0.27
        // points back.
        foreach (var (aside, ahead) in new[] { (0.02f, 0.16f), (0.07f, 0.20f), (0.03f, 0.27f), (0.06f, 0.10f) })
            Tuft(hair, InHead(aside, 0.4f, ahead), new(aside * 6, 0.2f, 1 - ahead * 5), 0.52f, 0.42f);
        var (arm, elbow, knee) = (Joint("L Arm"), Joint("L Forearm"), Joint("L Fore Foot"));
        for (var row = 0; row < 6; row++)
            for (var i = 0; i < 6; i++)
            {
                // These rings go all the way round, because the leg stands clear of the middle
                // plane. Odd rows are turned by half a step, and locks at the back of the leg are
                // longer and trail behind.
                var (sin, cos) = MathF.SinCos((i + row % 2 * 0.5f) * MathF.Tau / 6);
                Tuft(fringe, Vector3.Lerp(Vector3.Lerp(arm, elbow, 0.4f), knee, 0.72f * row / 5) + new Vector3(sin, 0, cos) * 0.1f,
                    new(sin * 0.2f, -1, cos < 0 ? -0.35f : 0), cos < 0 ? 0.95f : 0.72f, 0.20f);
            }
        for (var i = 0; i < 9; i++)                                                                      // under the chest
            Tuft(fringe, new(0.05f, 0.45f, 0.34f - 0.05f * i), new(0.2f, -0.6f, -1), 0.62f, 0.25f);
        return hair.Add(fringe.Fine()).Double(Rig);

        // Size changes only the length; the width stays at 0.17 of the breed's shag, so short
        // locks look stubbier.
        void Tuft(MeshSketch where, Vector3 at, Vector3 way, float size, float lift) =>
            where.Add(Lock(clay, at, way, length * size, length * 0.17f, breed.Coat.Hair, lift, root: breed.Coat.Hair * woolShade));
    }

    /// <summary>
    /// Multiplied into the colour of the hair at the roots: darker there, and slightly warmer
    /// because red loses least.
    /// </summary>
    static readonly Color woolShade = new(0.72f, 0.68f, 0.68f);
}
