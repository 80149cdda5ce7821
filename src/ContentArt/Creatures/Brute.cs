/*
 * Models the bare body of a strong man in clay and hands it out as a mesh, the picture that covers
 * it, and a separate mesh of head, hands, clothes and gear. Sculpt heaps the lumps on the bones
 * once, when the class is initialised. Body and Paint both work from that one clay and the one
 * roll, which is what keeps the mesh and its picture in register. Dress does not contain the body,
 * so a caller needs both meshes for a complete man.
 */
using Vantor.ContentArt.Modelling;
using Vantor.ContentArt.People;
using Vantor.Engine;
using static Vantor.ContentArt.People.Dye;

namespace Vantor.ContentArt.Creatures;

/// <summary>The strongest of a gang: bare to the belt, with tattoos.</summary>
static class Brute
{
    const string Picture = "Brute.tile.png";

    public static readonly Surface Skin = new("Brute") { Texture = Picture };

    /// <summary>
    /// Static fields are initialised from top to bottom, and the ones below lean on this one:
    /// tailor, head and skin take it directly, while clay and roll reach it through Joint. Moved
    /// beneath them, it would still be null when they ask for it.
    /// </summary>
    static readonly Figure man = Figure.Man;
    static readonly Tailor tailor = new(man);
    static readonly Head head = new(man, 3);
    static readonly Color skin = PeopleModels.Skin(man);

    static readonly Clay clay = Sculpt();

    /// <summary>
    /// The arm's axis starts 9 cm before the shoulder joint and ends 2 cm past the hand joint, both
    /// measured along the arm's direction.
    /// </summary>
    static readonly SkinRoll roll = new(man.Rig,
        new(["Pelvis", "Spine", "Chest", "Neck", "Clavicle"], new(0, 1.56f, -0.01f), new(0, 0.92f, 0), 0.55f),
        new(["Arm", "Forearm", "Hand"], Joint("L UpperArm") - Figure.ArmDirection * 0.09f, Joint("L Hand") + Figure.ArmDirection * 0.02f,
            0.45f));

    static Vector3 Joint(string bone) => man.Rig.Joint(bone);

    static Clay Sculpt()
    {
        // All lumps are white, since the colours come later, from Body and Paint. Lumps are given
        // only for the middle and for the side where X is positive, and limbs only for the bones
        // marked L.
        var (clay, hide) = (new Clay(man.Rig) { Flow = 0.035f }, Color.White);
        clay.Add("Pelvis", hide, new(0, 0.98f, 0), 0.118f, new(0, 1.02f, 0), 0.116f, new(1.20f, 1, 0.92f))
            .Add("Spine", hide, new(0, 1.04f, 0), 0.116f, new(0, 1.16f, 0.002f), 0.116f, new(1.12f, 1, 0.84f))
            .Add("Chest", hide, new(0.050f, 1.26f, -0.012f), 0.120f, new(0.080f, 1.37f, -0.018f), 0.108f, new(1.05f, 1, 0.92f))
            .Add("Chest", hide, new(0.054f, 1.345f, 0.072f), 0.058f, new(0.140f, 1.390f, 0.046f), 0.050f, new(1, 0.95f, 0.80f), 0.010f)
            .Add("Chest", hide, new(0.020f, 1.495f, -0.050f), 0.062f, new(0.150f, 1.462f, -0.036f), 0.052f, flow: 0.024f)
            .Add("Chest", hide, new(0.140f, 1.335f, -0.062f), 0.062f, new(0.090f, 1.130f, -0.048f), 0.040f, flow: 0.016f)
            .Add("Chest", hide, new(0.085f, 1.385f, -0.098f), 0.046f, new(0.115f, 1.300f, -0.092f), 0.036f, flow: 0.010f)
            .Add("Chest", hide, new(0.030f, 1.320f, -0.096f), 0.030f, new(0.030f, 1.060f, -0.080f), 0.028f, flow: 0.012f)
            .Add("Neck", hide, new(0, 1.46f, -0.025f), 0.072f, new(0, 1.575f, -0.004f), 0.062f)
            .Add("Neck", hide, new(0.022f, 1.475f, 0.038f), 0.014f, new(0.052f, 1.600f, -0.005f), 0.016f, flow: 0.012f);
        // Four pairs of belly muscles from the top down, each row set 2 mm farther back: the first
        // at a depth of 0.078, the last at 0.072. The last row is also taller, 1.2 against 0.86.
        foreach (var (row, height) in new[] { 1.230f, 1.172f, 1.114f, 1.050f }.Index())
            clay.Add("Spine", hide, new(0.034f, height, 0.078f - 0.002f * row), 0.031f,
                squash: new(1.05f, row == 3 ? 1.2f : 0.86f, 0.72f), flow: 0.008f);
        foreach (var (row, height) in new[] { 1.268f, 1.226f, 1.184f }.Index())
            clay.Add("Chest", hide, new(0.142f - 0.010f * row, height, 0.036f), 0.017f,
                new(0.106f - 0.006f * row, height - 0.022f, 0.076f), 0.011f, flow: 0.008f);
        clay.Add("Spine", hide, new(0.098f, 1.130f, 0.030f), 0.044f, new(0.104f, 1.030f, 0.030f), 0.040f, flow: 0.014f);
        Arm();
        return clay;

        void Arm()
        {
            var (shoulder, elbow, wrist) = (Joint("L UpperArm"), Joint("L Forearm"), Joint("L Hand"));
            clay.Add("L UpperArm", hide, shoulder, 0.058f, elbow, 0.046f);
            clay.Add("L UpperArm", hide, shoulder, elbow, 0.013f,
                new(0.00f, 0.46f, 0.028f, 0.016f, 0.060f, 0.026f),  // the shoulder's three heads
                new(0.02f, 0.40f, 0.012f, 0.046f, 0.047f, 0.022f),
                new(0.02f, 0.40f, 0.012f, -0.042f, 0.048f, 0.022f),
                new(0.44f, 0.72f, -0.006f, 0.032f, 0.043f, 0.038f),
                new(0.36f, 0.66f, -0.002f, -0.034f, 0.043f, 0.038f));
            // Two pieces meet 45 percent of the way down the forearm, so that it stays thick near
            // the elbow and thins only from there to the wrist.
            clay.Add("L Forearm", hide, elbow, 0.045f, Vector3.Lerp(elbow, wrist, 0.45f), 0.043f)
                .Add("L Forearm", hide, Vector3.Lerp(elbow, wrist, 0.45f), 0.040f, wrist, 0.0275f);
            clay.Add("L Forearm", hide, elbow, wrist, 0.013f,
                new(-0.06f, 0.42f, 0.016f, 0.020f, 0.038f, 0.028f),
                new(0.08f, 0.46f, -0.018f, 0.010f, 0.036f, 0.025f),
                new(0.06f, 0.44f, 0.006f, -0.022f, 0.034f, 0.024f));
        }
    }

    /// <summary>
    /// Skinning the clay waits until somebody first asks for the body, and is done once.
    /// </summary>
    static readonly Lazy<MeshSketch> body = new(static () => roll.Lay(clay.Skin(6400)));

    /// <summary>
    /// Paint goes on a copy, so the kept mesh stays as it was for the next caller.
    /// </summary>
    public static MeshSketch Body() => body.Value.Copy().Paint(FaceLook.Of(3, false, 3).Tanned(skin));

    public static void Paint(ContentOutput output, string bundle) => output.Add(bundle, Picture,
        roll.Paint(clay, new WarPaint(clay, WarPaint.Tattooed).At));

    public static MeshSketch Dress(Dyes dyes)
    {
        var plunder = new Plunder(dyes);
        // The hands get the same face look and tan as Body, so that they match the arms. Neckless
        // pulls in only what lies at or below 1.515 m: a point at (0.05, 1.50, 0.02) moves to
        // (0.03, 1.50, 0.004).
        return Neckless(head.Build(3, skin)).Add(new Hair(man, head) { IsHumble = true }.Make(1, dyes))
            .Add(Hand.Both(man, Pattern.Plain, FaceLook.Of(3, false, 3).Tanned(skin)))
            .Add(new Legwear(0, Deep, 1.5f, Footwear.Wraps, Leather, Light).Make(tailor, dyes, skin))
            .Add(plunder.Rags(-0.42f, 0.42f, 0.58f, 0.030f, dyes.Tribe)).Add(plunder.Rags(0.36f, 0.64f, 0.50f, 0.022f, dyes.Deep))
            .Add(plunder.Girdle()).Add(plunder.Beads(clay)).Add(plunder.Cleaver());
    }

    /// <summary>Narrows the neck that every head brings along, so that the brute's own thicker one hides it.</summary>
    static MeshSketch Neckless(MeshSketch face) =>
        face.Bend(static point => point.Y > 1.515f ? point : point with { X = point.X * 0.6f, Z = point.Z * 0.6f - 0.008f });
}
