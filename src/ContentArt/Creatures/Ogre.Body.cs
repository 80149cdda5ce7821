/*
 * Models the ogre's body as clay: rounded lumps between two points, with a radius at each end,
 * each belonging to a bone. Sculpt starts the clay and passes it to Trunk, Arm, Leg and Head,
 * which add the large masses first and the muscles upon them. Places are in metres in the figure's
 * rest pose; limbs and head are measured from the rig's joints, while most of the trunk has fixed
 * places. Only left limbs, and lumps on the left half or the middle line, are entered. The gear is
 * fitted to the finished clay, so a change of shape here moves what the ogre wears.
 */
using Vantor.ContentArt.Modelling;
using Vantor.ContentArt.People;
using Vantor.Engine;

namespace Vantor.ContentArt.Creatures;

/// <summary>The naked body, muscle by muscle.</summary>
sealed partial class Ogre
{
    /// <summary>Colours that stand for skin, pale skin and dark skin: each kind of ogre puts its own in their place.</summary>
    static readonly Color hide = Color.Red, pale = Color.Green, dark = new(0, 0, 1);

    /// <summary>The places of the ogre's skin in its picture.</summary>
    static SkinRoll Unroll() => new(figure.Rig,
        new(["Pelvis", "Spine", "Chest", "Neck", "Clavicle"], new(0, 1.40f, -0.01f), new(0, 0.64f, 0.01f), 0.36f),
        new(["Head"], Joint("Head") + new Vector3(0, 0.25f, -0.01f), Joint("Head") + new Vector3(0, -0.15f, 0.05f), 0.22f),
        new(["Arm", "Forearm", "Hand"], Joint("L UpperArm") - Figure.ArmDirection * 0.11f, Joint("L Hand") + Figure.ArmDirection * 0.03f, 0.24f),
        new(["Thigh", "Calf", "Foot", "Toe"], Joint("L Thigh") + new Vector3(0, 0.06f, 0), Joint("L Foot") with { Y = 0 }, 0.18f));

    /// <summary>
    /// The clay has a flow of 0.045 of its own. Where a lump passes a flow, it is a smaller one,
    /// from 0.035 at the skull down to 0.008 in the face.
    /// </summary>
    static Clay Sculpt()
    {
        var clay = new Clay(figure.Rig) { Flow = 0.045f };
        Trunk(clay);
        Arm(clay);
        Leg(clay);
        Head(clay);
        return clay;
    }

    static void Trunk(Clay clay)
    {
        // Pelvis, spine and chest overlap generously, so the trunk has no gaps between them. These
        // heights are fixed numbers and do not follow the rig; only the neck's lumps end at a
        // joint, the head's. If the rig's proportions change, the numbers here must change with
        // them.
        clay.Add("Pelvis", hide, new(0.050f, 0.785f, -0.005f), 0.150f, new(0.040f, 0.740f, -0.01f), 0.145f)
            .Add("Spine", hide, new(0, 0.890f, 0.015f), 0.170f, new(0, 1.000f, 0.005f), 0.170f, new(1.22f, 1, 0.95f))
            .Add("Chest", hide, new(0.065f, 1.070f, -0.005f), 0.180f, new(0.110f, 1.170f, -0.010f), 0.165f, new(1.10f, 1, 0.95f))
            .Add("Spine", pale, new(0, 0.900f, 0.095f), 0.140f, new(0, 0.990f, 0.075f), 0.130f, new(1.25f, 1, 0.9f))
            .Add("Chest", hide, new(0.112f, 1.122f, 0.122f), 0.090f, new(0.215f, 1.165f, 0.082f), 0.078f, new(1, 0.92f, 0.72f), 0.014f)
            .Add("Chest", hide, new(0.225f, 1.100f, -0.050f), 0.095f, new(0.135f, 0.890f, -0.050f), 0.055f, flow: 0.022f)
            .Add("Chest", hide, new(0.040f, 1.265f, -0.060f), 0.110f, new(0.235f, 1.275f, -0.030f), 0.080f, flow: 0.030f)
            .Add("Chest", hide, new(0.125f, 1.175f, -0.135f), 0.078f, new(0.175f, 1.065f, -0.120f), 0.058f, flow: 0.014f)
            .Add("Chest", hide, new(0.048f, 1.150f, -0.142f), 0.050f, new(0.046f, 0.860f, -0.112f), 0.044f, flow: 0.016f)
            .Add("Neck", hide, new(0, 1.220f, 0.030f), 0.118f, Joint("Head"), 0.105f)
            .Add("Neck", hide, new(0.060f, 1.190f, 0.085f), 0.030f, Joint("Head") + new Vector3(0.080f, 0.020f, -0.02f), 0.040f, flow: 0.014f);
        // Three flat pads on each side of the middle. Each lower one sits 16 millimetres further
        // ahead, at 0.178, 0.194 and 0.210, so the belly bulges towards the belt.
        foreach (var (row, height) in new[] { 1.030f, 0.960f, 0.890f }.Index())                             // the belly is hard under its fat
            clay.Add("Spine", pale, new(0.056f, height, 0.178f + 0.016f * row), 0.050f, squash: new(1.12f, 0.72f, 0.62f), flow: 0.010f);
        // Ribs on the flank, each running forwards, inwards and down. The first goes from 0.205
        // aside and 1.035 high to 0.172 and 1.009; the next ones lie 5 centimetres lower and 12
        // millimetres nearer the middle.
        foreach (var (row, height) in new[] { 1.035f, 0.985f, 0.935f }.Index())
            clay.Add("Chest", hide, new(0.205f - 0.012f * row, height, 0.060f), 0.026f,
                new(0.172f - 0.012f * row, height - 0.026f, 0.118f), 0.018f, flow: 0.010f);
    }

    static void Arm(Clay clay)
    {
        var (shoulder, elbow, wrist) = (Joint("L UpperArm"), Joint("L Forearm"), Joint("L Hand"));
        // A plain core along the bone comes first, so that the muscles have something to lie on
        // and the arm stays whole between them.
        clay.Add("L UpperArm", hide, shoulder, 0.080f, elbow, 0.062f);
        // For example, the first muscle runs from the shoulder to 47% of the bone, 0.040 to the
        // side away from the palm and 0.022 ahead. At its far end both distances shrink to 80%, so
        // it draws in towards the bone as it thins from 0.088 to 0.040. A negative distance aside
        // lies on the palm's side, a negative one ahead lies behind.
        clay.Add("L UpperArm", hide, shoulder, elbow, 0.010f,
            new(0.00f, 0.47f, 0.040f, 0.022f, 0.088f, 0.040f),  // the shoulder's three heads
            new(0.02f, 0.42f, 0.018f, 0.066f, 0.070f, 0.034f),
            new(0.02f, 0.42f, 0.018f, -0.060f, 0.072f, 0.034f),
            new(0.46f, 0.70f, -0.012f, 0.046f, 0.060f, 0.056f),
            new(0.40f, 0.66f, -0.004f, -0.050f, 0.062f, 0.056f),
            new(0.50f, 0.80f, 0.036f, -0.024f, 0.046f, 0.036f));

        // Both pieces meet at 45% of the forearm with the same radius, 0.066, so the colour
        // changes without a step in the shape.
        clay.Add("L Forearm", hide, elbow, 0.060f, Vector3.Lerp(elbow, wrist, 0.45f), 0.066f)
            .Add("L Forearm", dark, Vector3.Lerp(elbow, wrist, 0.45f), 0.066f, wrist, 0.052f);
        // The first muscle starts at -0.08: Lerp goes on past its ends, so it begins a little
        // beyond the elbow and bridges the joint.
        clay.Add("L Forearm", hide, elbow, wrist, 0.010f,
            new(-0.08f, 0.42f, 0.026f, 0.030f, 0.060f, 0.048f),
            new(0.08f, 0.46f, -0.030f, 0.014f, 0.060f, 0.042f),
            new(0.06f, 0.44f, 0.012f, -0.036f, 0.056f, 0.040f));
    }

    static void Leg(Clay clay)
    {
        var (hip, knee, ankle, toe) = (Joint("L Thigh"), Joint("L Calf"), Joint("L Foot"), Joint("L Toe"));
        // The calf too changes colour at 45%, and both pieces carry the same 15 millimetres
        // backwards there, so they must be moved together. The foot takes only its place along the
        // ground from ankle and toe; its heights are set outright to keep the sole level.
        clay.Add("L Thigh", hide, hip + new Vector3(0.01f, 0, 0), 0.130f, knee, 0.076f)
            .Add("L Calf", hide, knee + new Vector3(0, -0.03f, -0.01f), 0.084f, Vector3.Lerp(knee, ankle, 0.45f) - new Vector3(0, 0, 0.015f), 0.082f)
            .Add("L Calf", dark, Vector3.Lerp(knee, ankle, 0.45f) - new Vector3(0, 0, 0.015f), 0.080f, ankle, 0.056f)
            .Add("L Calf", hide, knee + new Vector3(0, 0.010f, 0.052f), 0.046f, flow: 0.014f)
            .Add("L Foot", dark, ankle with { Y = 0.052f }, 0.056f, toe with { Y = 0.042f }, 0.056f, new(1.2f, 0.9f, 1), 0.02f);
        // Two long muscles on the front of the thigh, from 28% to 80% of its length. Towards the
        // knee they close in to 70% of their distance and lie less far ahead.
        foreach (var aside in new[] { -0.046f, 0.052f })
            clay.Add("L Thigh", hide, Vector3.Lerp(hip, knee, 0.28f) + new Vector3(aside, 0, 0.062f), 0.070f,
                Vector3.Lerp(hip, knee, 0.80f) + new Vector3(aside * 0.7f, 0, 0.044f), 0.046f, flow: 0.010f);
        // Three toes that spread: each ends 5 centimetres ahead and at 1.2 times its distance
        // aside, so the outer one goes from 0.048 to 0.058.
        foreach (var x in new[] { -0.046f, 0.002f, 0.048f })
            clay.Add("L Toe", dark, toe + new Vector3(x, 0.008f, 0.020f), 0.030f, toe + new Vector3(x * 1.2f, 0.002f, 0.070f), 0.023f, flow: 0.010f);
    }

    static void Head(Clay clay)
    {
        // The places below count from the head's joint, so the whole head goes along if the rig
        // moves it. Face aims at the clay from the same joint, and its tusks have fixed places
        // there: reshaping jaw or lips calls for a look at those as well.
        var head = Joint("Head");
        Lump(new(0, 0.110f, -0.015f), 0.118f, new(0, 0.092f, 0.030f), 0.112f, flow: 0.035f, squash: new(0.96f, 0.96f, 1));
        // The brow falls from 0.124 on the outside to 0.094 near the nose, which makes the scowl.
        // The eye is sought just below it, at 0.072.
        Lump(new(0.084f, 0.124f, 0.104f), 0.034f, new(0.014f, 0.094f, 0.148f), 0.034f, flow: 0.012f);
        Lump(new(0.094f, 0.044f, 0.088f), 0.044f, new(0.062f, 0.026f, 0.124f), 0.034f, flow: 0.018f);
        // Jaw and lower lip are pale. The gap between the lower lip, near -0.047, and the upper
        // one, above 0.012, is where Face lays the mouth.
        Lump(new(0.084f, -0.050f, 0.050f), 0.070f, new(0.030f, -0.078f, 0.132f), 0.060f, flow: 0.020f, color: pale);
        Lump(new(0.058f, -0.048f, 0.172f), 0.024f, new(0, -0.046f, 0.188f), 0.026f, flow: 0.010f, color: pale);
        Lump(new(0.050f, 0.012f, 0.150f), 0.026f, new(0, 0.020f, 0.172f), 0.022f, flow: 0.010f);
        Lump(new(0, 0.080f, 0.152f), 0.024f, new(0, 0.048f, 0.178f), 0.032f, flow: 0.012f, squash: new(1.2f, 0.9f, 1));
        Lump(new(0.034f, 0.040f, 0.166f), 0.022f, new(0.032f, 0.040f, 0.156f), 0.022f, flow: 0.008f);
        // The ear: a flattened lump that runs outwards, up and back from 0.112 to 0.245, thinning
        // from 32 to 8 millimetres.
        Lump(new(0.112f, 0.070f, 0.000f), 0.032f, new(0.245f, 0.110f, -0.080f), 0.008f, flow: 0.015f, squash: new(1, 1, 0.6f));

        void Lump(Vector3 from, float radius, Vector3 to, float endRadius, float flow, Vector3? squash = null, Color? color = null) =>
            clay.Add("Head", color ?? hide, head + from, radius, head + to, endRadius, squash, flow);
    }
}
