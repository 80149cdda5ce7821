/*
 * Sculpts the demon's mask that the masked swordsman wears. Demon first lays lumps of clay around
 * the chin of the shared head and draws a skin over them, then adds eyes, mouth, teeth and horns
 * as meshes of their own. The lumps must be complete before Eyes is called, because it asks the
 * clay where its surface is. All is bound to the bone "Head" at the end, so that the mask follows
 * the head.
 */
using Vantor.ContentArt.Modelling;
using Vantor.ContentArt.People;
using Vantor.Engine;

namespace Vantor.ContentArt.Creatures;

static partial class Bandit
{
    /// <summary>
    /// Built at the first use, when man and head have their values, and only once, even though
    /// robbers are dressed on several threads.
    /// </summary>
    static readonly Lazy<MeshSketch> demon = new(Demon);

    /// <summary>
    /// The mask of a demon, in red lacquer. Its brows, horns and teeth are large, so that they are read from farther away than any face.
    /// </summary>
    static MeshSketch Demon()
    {
        const int Triangles = 1500;
        var (red, dark, gold, bone, ink) =
            (Dyes.Hex("C22A18"), Dyes.Hex("4A100C"), Dyes.Hex("E8B04A"), Dyes.Hex("F4E6C4"), Dyes.Hex("120A0A"));
        var clay = new Clay(man.Rig) { Flow = 0.012f };
        // The two large masses have a flow of 0.03, the cheeks the usual 0.012, and nose, brows
        // and mouth only 0.003 to 0.006.
        Lump(red, new(0, 0.150f, 0.012f), 0.096f, new(0, 0.060f, 0.024f), 0.078f, 0.03f);
        Lump(red, new(0, 0.010f, 0.052f), 0.048f, new(0, -0.022f, 0.064f), 0.034f, 0.03f);
        Lump(red, new(0.048f, 0.080f, 0.084f), 0.026f, new(0.084f, 0.092f, 0.046f), 0.026f);                              // cheeks
        Lump(red, new(0, 0.120f, 0.112f), 0.014f, new(0, 0.074f, 0.140f), 0.020f, 0.006f);                                // nose
        Lump(red, new(0.022f, 0.070f, 0.120f), 0.014f, new(0.026f, 0.076f, 0.108f), 0.012f, 0.004f);
        Lump(gold, new(0.010f, 0.124f, 0.120f), 0.015f, new(0.066f, 0.156f, 0.096f), 0.019f, 0.004f);                     // brows
        // Starts with the place and radius at which the lump before ended, so that both make one
        // brow that tapers to 0.004.
        Lump(gold, new(0.066f, 0.156f, 0.096f), 0.019f, new(0.120f, 0.214f, 0.050f), 0.004f, 0.006f);
        Lump(dark, new(0.030f, 0.062f, 0.114f), 0.009f, new(0.078f, 0.040f, 0.084f), 0.011f, 0.003f);                     // around the mouth

        var shell = clay.Skin(Triangles).Texture(static _ => new(0.5f)).WearFolded(Pattern.Jade, Color.White);
        // Both pairs have the same middle. The bright one is smaller but deeper, 0.017 against
        // 0.012, and so stands out of the dark one.
        var features = Eyes(0.034f, 0.018f, 0.012f).Wear(Pattern.Plain, ink).Add(Eyes(0.011f, 0.009f, 0.017f).Wear(Pattern.Jade, Dyes.Hex("FFC83A")))
            .Add(MeshSketch.Sphere(1, 14, 8).Scale(0.058f, 0.021f, 0.026f).Move(head.Chin + new Vector3(0, 0.022f, 0.084f)).Wear(Pattern.Plain, ink));
        var teeth = new MeshSketch();
        // The teeth follow the curve of the mouth: at x = 0.008 they stand at a depth of 0.111, at
        // x = 0.038 at 0.098.
        foreach (var (x, length) in new[] { (0.008f, 0.018f), (0.022f, 0.018f), (0.038f, 0.040f) })
            teeth.Add(MeshSketch.Cone(0.0085f, length, 5).Turn(Vector3.UnitX, 176).Move(head.Chin + new Vector3(x, 0.042f, 0.112f - 10 * x * x)));
        // The tusk stays thick for long and narrows late; 1.03 instead of 1 keeps its tip from
        // shrinking to nothing, as it does for the horns.
        teeth.Add(MeshSketch.Tube(Tailor.Curve([head.Chin + new Vector3(0.046f, -0.004f, 0.084f), head.Chin + new Vector3(0.060f, 0.016f, 0.112f),
            head.Chin + new Vector3(0.064f, 0.066f, 0.116f)], 2), static share => new(0.0100f * (1.03f - share * share)), 6));
        var horns = MeshSketch.Tube(Tailor.Curve([head.Chin + new Vector3(0.052f, 0.196f, 0.070f), head.Chin + new Vector3(0.086f, 0.246f, 0.100f),
            head.Chin + new Vector3(0.088f, 0.318f, 0.096f)], 3), static share => new(0.0190f * (1.03f - share)), 7);
        return shell.Add(features).Add(teeth.Double().Wear(Pattern.Jade, bone)).Add(horns.Double().Wear(Pattern.Jade, gold))
            .Bind(man.Rig["Head"]);

        // Turned before it is moved, so that it tilts about its own middle.
        MeshSketch Eyes(float wide, float high, float deep) => MeshSketch.Sphere(1, 10, 6).Scale(wide, high, deep).Turn(Vector3.UnitZ, 24)
            .Turn(Vector3.UnitY, 22).Move(clay.Above(head.Chin + new Vector3(0.044f, 0.112f, 0.02f), Vector3.UnitZ, 0)).Double();

        // Takes places relative to the chin, so that the mask moves along if the head's measures
        // change.
        void Lump(Color color, Vector3 from, float radius, Vector3 to, float end, float flow = 0.012f) =>
            clay.Add("Head", color, head.Chin + from, radius, head.Chin + to, end, flow: flow);
    }
}
