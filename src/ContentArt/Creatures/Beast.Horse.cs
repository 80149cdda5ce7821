using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Creatures;

/// <summary>Horses have hardly any fur, so that every muscle and every bone shows: they are shaped one by one.</summary>
sealed partial class Beast
{
    bool IsHorse => breed.Feet == Feet.Hooves;

    void Horse(Clay clay)
    {
        HorseTrunk(clay);
        HorseNeck(clay);
        HorseForeLeg(clay);
        HorseHindLeg(clay);
        HorseHead(clay);
    }

    void HorseTrunk(Clay clay)
    {
        var (coat, wide) = (breed.Coat, new Vector3(0.80f, 1, 1));
        Lump(clay, "Chest", coat.Side, new(0, 0.755f, 0.22f), 0.215f, new(0, 0.755f, -0.02f), 0.228f, wide);
        Lump(clay, "Spine", coat.Side, new(0, 0.755f, -0.02f), 0.226f, new(0, 0.815f, -0.24f), 0.160f, wide);
        Lump(clay, "Chest", coat.Back, new(0, 0.920f, 0.19f), 0.075f, new(0, 0.880f, -0.02f), 0.070f, new(0.75f, 1, 1), 0.06f);                 // withers
        Lump(clay, "Pelvis", coat.Back, new(0.055f, 0.850f, -0.24f), 0.128f, new(0.048f, 0.815f, -0.42f), 0.105f, new(0.9f, 1, 1), 0.035f);         // two halves of the croup
        Lump(clay, "Chest", coat.Side, new(0.074f, 0.730f, 0.365f), 0.088f, new(0.056f, 0.610f, 0.33f), 0.080f, new(0.9f, 1.2f, 0.85f), 0.032f);   // breast, parted in the middle
    }

    void HorseNeck(Clay clay)
    {
        var (coat, flat, full) = (breed.Coat, new Vector3(0.56f, 1, 1), breed.NeckEnd / 0.105f);
        var (root, head) = (Joint("Neck 1"), Joint("Head"));
        var along = (head - root).Normalized();
        var above = Vector3.Cross(along, Vector3.UnitX);
        Vector3 At(float share, float up) => Vector3.Lerp(root, head, share) + above * up;

        Lump(clay, "Neck 1", coat.Side, At(-0.10f, -0.005f), 0.172f * MathF.Sqrt(full), At(0.45f, 0.020f), 0.098f * full, flat, 0.06f);
        Lump(clay, "Neck 2", coat.Side, At(0.45f, 0.020f), 0.098f * full, At(0.96f, 0.008f), 0.072f * full, flat, 0.05f);
        // The crest rises in a bow from the withers to the poll.
        Lump(clay, "Neck 1", coat.Side, At(-0.02f, 0.118f), 0.078f, At(0.45f, 0.106f), 0.054f, flat, 0.05f);
        Lump(clay, "Neck 2", coat.Side, At(0.45f, 0.106f), 0.054f, At(0.97f, 0.060f), 0.042f, flat, 0.05f);
        // The muscle that runs from the jaw to the breast, and the windpipe before it.
        Lump(clay, "Neck 2", coat.Side, At(0.86f, -0.018f) + new Vector3(0.034f, 0, 0), 0.030f, At(0.30f, -0.046f) + new Vector3(0.064f, 0, 0), 0.044f, flow: 0.018f);
        Lump(clay, "Neck 1", coat.Side, At(0.30f, -0.046f) + new Vector3(0.064f, 0, 0), 0.044f, At(-0.18f, -0.090f) + new Vector3(0.075f, 0, 0), 0.058f, flow: 0.018f);
    }

    void HorseForeLeg(Clay clay)
    {
        var (coat, limb) = (breed.Coat, breed.Limb);
        var (arm, elbow, knee, fetlock) = (Joint("L Arm"), Joint("L Forearm"), Joint("L Fore Foot"), Joint("L Fore Toes"));
        Lump(clay, "L Shoulder", coat.Side, new(0.105f, 0.890f, 0.20f), 0.085f, arm + new Vector3(0.002f, 0, -0.085f), 0.092f, new(0.50f, 1, 1), 0.030f);
        Lump(clay, "L Arm", coat.Side, new(0.130f, 0.760f, 0.21f), 0.090f, elbow + new Vector3(0.010f, 0.015f, -0.020f), 0.070f, new(0.55f, 1, 1), 0.020f);        // behind the blade
        Lump(clay, "L Forearm", coat.Side, elbow + new Vector3(0, -0.010f, 0.004f), 0.074f * limb, Vector3.Lerp(elbow, knee, 0.72f), 0.043f * limb, new(0.85f, 1, 1.05f), 0.025f);
        Lump(clay, "L Forearm", coat.Side, Vector3.Lerp(elbow, knee, 0.14f) + new Vector3(0.010f, 0, 0.036f), 0.046f * limb, Vector3.Lerp(elbow, knee, 0.80f) + new Vector3(0.004f, 0, 0.012f), 0.028f * limb, flow: 0.014f);
        Lump(clay, "L Fore Foot", Color.Lerp(coat.Side, coat.Feet, 0.6f), knee + new Vector3(0, 0.020f, 0.006f), 0.042f * limb, knee + new Vector3(0, -0.016f, 0.006f), 0.039f * limb, new(0.95f, 1, 1), 0.020f);
        HorseFoot(clay, "L Fore Foot", "L Fore Toes", knee, fetlock);
    }

    void HorseHindLeg(Clay clay)
    {
        var (coat, limb) = (breed.Coat, breed.Limb);
        var (thigh, stifle, hock, fetlock) = (Joint("L Thigh"), Joint("L Shank"), Joint("L Hind Foot"), Joint("L Hind Toes"));
        Lump(clay, "L Thigh", coat.Side, thigh + new Vector3(0.010f, 0.010f, 0.040f), 0.140f, stifle + new Vector3(0.008f, 0.040f, 0), 0.092f, new(0.58f, 1, 1), 0.026f);
        Lump(clay, "L Thigh", coat.Side, thigh + new Vector3(-0.004f, 0.010f, -0.070f), 0.110f, stifle + new Vector3(0.004f, 0.010f, -0.135f), 0.066f, new(0.62f, 1, 1), 0.020f);  // a furrow parts it from the one before
        Lump(clay, "L Shank", coat.Side, stifle + new Vector3(0, 0.020f, -0.030f), 0.080f * limb, Vector3.Lerp(stifle, hock, 0.90f), 0.037f * limb, new(0.80f, 1, 1), 0.024f);
        Lump(clay, "L Shank", coat.Side, Vector3.Lerp(stifle, hock, 0.40f) + new Vector3(0, 0.010f, -0.060f), 0.028f * limb, hock + new Vector3(0, 0.045f, -0.036f), 0.020f * limb, flow: 0.016f);
        Lump(clay, "L Hind Foot", Color.Lerp(coat.Side, coat.Feet, 0.6f), hock + new Vector3(0, 0.034f, -0.024f), 0.034f * limb, hock + new Vector3(0, -0.020f, 0.004f), 0.042f * limb, new(0.85f, 1, 1), 0.020f);
        HorseFoot(clay, "L Hind Foot", "L Hind Toes", hock, fetlock);
    }

    /// <summary>Thin bone with the sinew behind it, the knob of the fetlock, and the slanting pastern down to the hoof.</summary>
    void HorseFoot(Clay clay, string bone, string toes, Vector3 from, Vector3 fetlock)
    {
        var (feet, limb) = (breed.Coat.Feet, breed.Limb);
        Lump(clay, bone, feet, from, 0.033f * limb, fetlock, 0.026f * limb, flow: 0.016f);
        Lump(clay, bone, feet, from + new Vector3(0, -0.03f, -0.030f), 0.018f * limb, fetlock + new Vector3(0, 0.010f, -0.024f), 0.018f * limb, flow: 0.008f);
        Lump(clay, toes, feet, fetlock + new Vector3(0, 0.008f, -0.006f), 0.037f * limb, fetlock + new Vector3(0, -0.006f, -0.004f), 0.036f * limb, flow: 0.012f);
        Lump(clay, toes, feet, fetlock, 0.030f * limb, fetlock with { Y = 0.052f, Z = fetlock.Z + 0.016f }, 0.036f * limb, flow: 0.014f);
    }

    /// <summary>A long wedge of bone: broad between the eyes, with round cheeks, fine lips and wide nostrils.</summary>
    void HorseHead(Clay clay)
    {
        var (coat, size) = (breed.Coat, breed.Head);
        var (mask, narrow) = (coat.Mask ?? coat.Side, new Vector3(0.74f, 1, 1));
        void Bone(Color color, Vector3 from, float radius, Vector3 to, float end, Vector3? squash = null, float flow = 0.02f) =>
            Lump(clay, "Head", color, InHead(from.X, from.Y, from.Z), radius * size, InHead(to.X, to.Y, to.Z), end * size, squash, flow);

        Bone(mask, new(0, 0.015f, 0.15f), 0.150f, new(0, 0.020f, 0.38f), 0.140f, narrow);
        Bone(mask, new(0, 0.010f, 0.38f), 0.138f, new(0, -0.020f, 0.72f), 0.090f, narrow);
        Bone(coat.Belly, new(0, -0.020f, 0.72f), 0.090f, new(0, -0.050f, 0.885f), 0.086f, new(0.85f, 1, 1));
        Bone(mask, new(0.062f, -0.105f, 0.22f), 0.122f, new(0.056f, -0.085f, 0.34f), 0.108f, new(0.52f, 1, 1), 0.010f);             // cheek
        Bone(mask, new(0.082f, 0.078f, 0.35f), 0.040f, new(0.078f, 0.048f, 0.47f), 0.028f, flow: 0.010f);                            // brow
        Bone(mask, new(0.090f, -0.010f, 0.46f), 0.022f, new(0.062f, -0.040f, 0.66f), 0.016f, flow: 0.010f);                          // the ridge below the eye
        Bone(coat.Belly, new(0.052f, -0.005f, 0.900f), 0.036f, new(0.058f, -0.045f, 0.875f), 0.032f, flow: 0.006f);                   // nostril
        Bone(coat.Belly, new(0, -0.105f, 0.905f), 0.040f, new(0, -0.110f, 0.850f), 0.040f, new(1.2f, 0.8f, 1), 0.008f);             // lip
    }

    /// <summary>Fine locks that grow from the crest, lie over the neck and stream towards the withers in one wave, and a forelock.</summary>
    MeshSketch FlowingMane()
    {
        var (mane, coat, length) = (new MeshSketch(), breed.Coat, breed.Crest);
        var (root, head) = (Joint("Neck 1"), Joint("Head"));
        var along = (head - root).Normalized();
        var above = Vector3.Cross(along, Vector3.UnitX);
        var fall = Vector3.Normalize(above * (1.9f * breed.Stands - 0.95f) - along);
        var full = breed.NeckEnd / 0.105f;
        var count = (int)(length * length * 620);
        for (var i = 0; i < count; i++)
        {
            var (share, own, layer) = ((i + Stray(i)) / count, Stray(i + 500), i % 3);
            var from = Vector3.Lerp(root, head, share * 1.08f - 0.02f) + above * Geometry.Lerp(0.176f, 0.094f * full, share);
            var reach = length * (0.80f + 0.75f * share + 0.20f * own);
            var aside = (0.050f + 0.016f * layer - 0.016f * share) * full;
            mane.Add(Strand(from, at => fall * (reach * at)
                + new Vector3(0.03f * Stray(i + 900) * at, 0, 0) + above * (0.05f * Stray(i + 300) * at * at)
                + new Vector3(aside * MathF.Sin(MathF.Min(1, at * 2.4f) * MathF.PI / 2) + 0.05f * breed.Stands * at * at * own, 0, 0)
                + above * (0.20f * length * at * MathF.Sin(5.2f * at + 3 * share + 0.5f * own) - 0.05f * layer * MathF.Sin(at * MathF.PI)),
                0.021f + 0.005f * own, Color.Lerp(coat.Hair, coat.Tip, 0.30f * (2 - layer)), "Neck 1", "Neck 2", share));
        }
        mane.Double(Rig);
        foreach (var side in new[] { -0.04f, -0.015f, 0.01f, 0.035f })
            mane.Add(Strand(InHead(side * 0.5f, 0.14f, 0.17f), at => new(side * at * 2, 0.030f * MathF.Sin(at * 3) - 0.13f * at, 0.17f * at), 0.016f, coat.Hair, "Head", "Head", 0));
        return mane;
    }

    /// <summary>Each hair's own chance, from -1 to 1.</summary>
    static float Stray(int hair) => 2 * (MathF.Abs(MathF.Sin(hair * 12.9898f) * 43758.547f) % 1) - 1;

    /// <summary>A flat lock that tapers to a point and is darkest where it grows.</summary>
    /// <param name="way">From its root, by a share of its length.</param>
    MeshSketch Strand(Vector3 root, Func<float, Vector3> way, float thick, Color color, string bone, string next, float share)
    {
        const int Steps = 6;
        var strand = MeshSketch.Tube([.. Enumerable.Range(0, Steps + 1).Select(step => (root + way(step / (float)Steps)) * H)],
            at => new Vector2(1, 0.35f) * (thick * H * MathF.Max(0.03f, MathF.Sin(MathF.Pow(0.12f + 0.88f * at, 0.7f) * MathF.PI))), 4, up: Vector3.UnitX, hasEnds: false).Smooth(85).Texture(Combed);
        foreach (ref var corner in strand.Corners)
        {
            var grown = Math.Clamp(Vector3.Distance(corner.Position, root * H) / (0.22f * H), 0, 1);
            corner.Color = color * Color.Lerp(new(0.80f, 0.77f, 0.80f), Color.White, grown);
            corner.Normal = (corner.Normal + new Vector3(0.9f, 0.7f, 0)).Normalized();                   // all of them together are lit as one soft sheet
        }
        var bones = BoneShares.Between(Rig[bone], Rig[next], Math.Clamp(share, 0, 1));
        return strand.Bind(_ => bones);
    }

    MeshSketch Nostril(Clay clay)
    {
        var (at, outwards) = clay.Touch(Vector3.Transform(new(0.090f, -0.010f, 0.945f), HeadFrame));
        return MeshSketch.Sphere(1, 8, 4).Scale(0.55f, 0.2f, 1).Scale(0.026f * breed.Head * H).Transform(Upright(at, outwards, Vector3.UnitY)).Double().Paint(breed.Coat.Nose).Bind(Rig["Head"]);
    }
}
