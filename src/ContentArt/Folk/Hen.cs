/*
 * Builds a hen as a glTF model of two nodes, a body and a neck below it, and writes the keys that
 * move it about. Model and Clip are tied by node names alone: the tracks "Body" and "Body/Neck"
 * must match the nodes that Model adds. Forward is positive z, and the feet stand at height 0.
 */
using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Folk;

/// <summary>Hens look for grains between people's feet.</summary>
static class Hen
{
    /// <summary>About how many seconds each of the flock's hens takes for its round, so that no two keep step.</summary>
    public static readonly float[] Rounds = [8.2f, 11.4f, 9.7f];

    public static byte[] Model(Color feathers)
    {
        Color red = new(0.78f, 0.16f, 0.12f), horn = new(0.88f, 0.66f, 0.30f), dark = feathers * new Color(0.55f, 0.55f, 0.6f);
        // Each piece is painted before it is added, so the tail keeps its darker shade.
        var body = MeshSketch.Sphere(0.13f, 8, 5).Scale(0.85f, 0.9f, 1.25f).Move(0, 0.22f, 0).Paint(feathers)
            .Add(MeshSketch.Sphere(0.09f, 6, 4).Scale(0.5f, 1.25f, 0.7f).Turn(Vector3.UnitX, -38).Move(0, 0.33f, -0.17f)
                .Paint(dark));
        // Add changes the body in place, as its result is dropped here.
        foreach (var side in new[] { -1, 1 })
            body.Add(MeshSketch.Sphere(0.1f, 6, 4).Scale(0.3f, 0.65f, 1.1f).Move(side * 0.1f, 0.23f, -0.03f).Paint(dark))
                .Add(MeshSketch.Tube([new(side * 0.045f, 0.14f, 0), new(side * 0.045f, 0, 0.01f),
                    new(side * 0.045f, 0.005f, 0.06f)], 0.009f, 4).Paint(horn));
        // The neck is shaped round an origin near its foot, because the clip turns it about that
        // point.
        var neck = MeshSketch.Tube([new(0, -0.03f, -0.03f), new(0, 0.10f, 0.03f), new(0, 0.16f, 0.045f)],
            static share => new(0.06f - 0.028f * share), 6).Paint(feathers)
            .Add(MeshSketch.Sphere(0.042f, 6, 4).Move(0, 0.185f, 0.055f).Paint(feathers))
            .Add(MeshSketch.Cone(0.016f, 0.045f, 4).Turn(Vector3.UnitX, 90).Move(0, 0.18f, 0.09f).Paint(horn))
            .Add(MeshSketch.Box(0.012f, 0.045f, 0.06f).Move(0, 0.235f, 0.05f).Paint(red))
            .Add(MeshSketch.Box(0.014f, 0.035f, 0.016f).Move(0, 0.14f, 0.095f).Paint(red));
        var hen = new ModelNode("Hen").Add("Body", body.Occlude(0.1f));
        hen.Children[0].Add([new ModelNode("Neck") { Position = new(0, 0.26f, 0.12f), Mesh = neck.Scale(0.85f) }]);
        hen.Attributes["With"] = "ClipPlayer";
        hen.Attributes["ClipPlayer.PlaysWhenShown"] = hen.Attributes["ClipPlayer.PosesOnlyWhenSeen"] = "True";
        return GltfFile.Write(hen);
    }

    /// <summary>The keys of a hen's round: some steps, some pecks, a look up.</summary>
    public static string Clip(float seconds)
    {
        Vector2[] spots = [new(0, 0), new(0.5f, 0.6f), new(1.2f, 0.2f), new(0.7f, -0.5f)];
        // Each of the four spots gets an equal share of the time, less one second: 8.2 s gives 8.2
        // / 4 - 1 = 1.05 s. At 4 s or less nothing is left for pecking.
        var rest = seconds / spots.Length - 1;
        var (places, turns, corners) = Round.Keys(spots, speed: 0.7f, rest);
        // Pecks are timed as shares of the rest, so they fit any round. With 1.05 s the neck is
        // first down after 0.16 s and upright again at 0.89 s, before the rest ends. Invariant
        // formatting matters, since commas part the keys.
        var neck = corners.SelectMany(corner => new[] { (0f, 0), (0.15f, 105), (0.3f, 75), (0.42f, 108), (0.55f, 80), (0.66f, 108), (0.85f, 0) }
            .Select(peck => FormattableString.Invariant($"{corner + rest * peck.Item1:0.##}: {peck.Item2} 0 0")));
        return Round.Clip(("Body", "At", places), ("Body", "Turn", turns), ("Body/Neck", "Turn", string.Join(", ", neck)));
    }
}
