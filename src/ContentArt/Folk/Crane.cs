/*
 * Builds cranes from simple shapes as the bytes of a glTF model, and writes the texts of the clips
 * that move them. Flying and Standing hang their moving parts as nodes below a Body node and pass
 * the tree to Write, which adds the settings of the clip player. Flight and Watch reach those
 * parts by path, such as Body/L Wing or Body/Neck, so names and nesting of the nodes must agree
 * with the paths.
 */
using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Folk;

/// <summary>White cranes with black wing tips and a red crown. They fly in circles, and stand in shallow water.</summary>
static class Crane
{
    static readonly Color white = new(0.97f, 0.96f, 0.93f), black = new(0.16f, 0.16f, 0.18f), red = new(0.80f, 0.18f, 0.14f),
        horn = new(0.62f, 0.58f, 0.44f);

    /// <param name="feathers">The one colour of another bird's feathers; cranes have none.</param>
    public static byte[] Flying(Color? feathers = null)
    {
        // The neck goes into the body's own mesh here, since Flight turns nothing but the wings.
        var body = Body().Add(Head(new(0, 0.10f, 0.98f), Vector3.UnitZ))
            .Add(Neck(new(0, 0.02f, 0.25f), new(0, 0.03f, 0.62f), new(0, 0.10f, 0.94f)));
        foreach (var x in new[] { -0.05f, 0.05f })
            body.Add(MeshSketch.Tube([new(x, -0.04f, -0.3f), new(x, -0.02f, -1.05f)], 0.014f, 3).Paint(black));
        var crane = new ModelNode("Crane").Add("Body", body);
        foreach (var (side, name) in new[] { (1, "L Wing"), (-1, "R Wing") })
            crane.Children[0].Add([new ModelNode(name) { Position = new(side * 0.10f, 0.08f, 0.05f), Mesh = Wing(side) }]);
        // The wings are the body's children, so the body itself is put before them; its mesh holds
        // head, neck and legs, which take the one colour too.
        if (feathers is { } color)
            foreach (var part in crane.Children[0].Children.Prepend(crane.Children[0])) part.Mesh?.Paint(color);
        return Write(crane);
    }

    public static byte[] Standing()
    {
        var body = Body().Turn(Vector3.UnitX, -18).Move(0, 0.95f, 0);
        foreach (var (x, foot) in new[] { (-0.06f, 0.04f), (0.06f, -0.05f) })
            body.Add(MeshSketch.Tube([new(x, 0.85f, -0.05f), new(x, 0.45f, -0.02f), new(x, -0.1f, foot)], 0.014f, 4)
                .Paint(black));
        body.Add(MeshSketch.Sphere(0.15f, 6, 4).Scale(0.8f, 1.2f, 0.9f).Move(0, 0.84f, -0.34f).Paint(black));
        // The neck is a node of its own, with its mesh starting at the node's origin, so that
        // Watch bends neck and head together about the shoulders.
        var neck = Neck(default, new(0, 0.28f, 0.12f), new(0, 0.46f, 0.06f), new(0, 0.60f, 0.12f))
            .Add(Head(new(0, 0.62f, 0.15f), Vector3.Normalize(new(0, -0.15f, 1))));
        var crane = new ModelNode("Crane").Add("Body", body.Occlude(0.2f));
        crane.Children[0].Add([new ModelNode("Neck") { Position = new(0, 1.05f, 0.26f), Mesh = neck }]);
        return Write(crane);
    }

    static byte[] Write(ModelNode crane)
    {
        crane.Attributes["With"] = "ClipPlayer";
        crane.Attributes["ClipPlayer.PlaysWhenShown"] = crane.Attributes["ClipPlayer.PosesOnlyWhenSeen"] = "True";
        return GltfFile.Write(crane);
    }

    static MeshSketch Body() => MeshSketch.Sphere(0.17f, 8, 5).Scale(0.85f, 0.85f, 2.1f).Paint(white);

    /// <summary>
    /// Thins from a radius of 0.075 at the first point to 0.03 at the last. Corners within 0.3 m of
    /// the last point are black, so the way must end at the head.
    /// </summary>
    static MeshSketch Neck(params Vector3[] way) => MeshSketch.Tube(way, static share => new(0.075f - 0.045f * share), 6)
        .Paint(corner =>
        Vector3.Distance(corner.Position, way[^1]) < 0.3f ? black : white);

    static MeshSketch Head(Vector3 at, Vector3 ahead) => MeshSketch.Sphere(0.05f, 6, 4).Scale(0.8f, 0.9f, 1.3f).Move(at)
        .Paint(white)
        .Add(MeshSketch.Sphere(0.034f, 5, 3).Move(at + new Vector3(0, 0.028f, 0)).Paint(red))
        .Add(MeshSketch.Tube([at + ahead * 0.04f, at + ahead * 0.24f], static share => new(0.018f * (1.1f - share)), 4)
            .Paint(horn));

    /// <summary>A wing in two parts, for the arm and the hand, with fingered feathers.</summary>
    static MeshSketch Wing(int side)
    {
        var wing = new MeshSketch();
        (float Out, float Front, float Back, float Up)[] ribs = [(0, 0.16f, -0.26f, 0), (0.5f, 0.24f, -0.26f, 0.05f),
            (0.95f, 0.17f, -0.30f, 0.03f), (1.35f, -0.05f, -0.24f, 0)];
        // Neighbouring ribs are joined by a quad, so four ribs give three panels.
        for (var i = 0; i + 1 < ribs.Length; i++)
        {
            var (a, b) = (ribs[i], ribs[i + 1]);
            wing.Quad(At(a, a.Back), At(b, b.Back), At(b, b.Front), At(a, a.Front));
        }
        // The first three ribs have their back corners at -0.26, -0.26 and -0.30, behind the limit
        // of -0.25, and the last rib lies 1.35 out, beyond 1.2. So the rear edge and the tip are
        // black, while the other front corners stay white.
        return wing.Flat().Line()
            .Paint(static corner => MathF.Abs(corner.Position.X) > 1.2f || corner.Position.Z < -0.25f ? black : white);

        Vector3 At((float Out, float Front, float Back, float Up) rib, float z) => new(side * rib.Out, rib.Up, z);
    }

    /// <summary>The keys of flying: four beats, then a long glide.</summary>
    public static string Flight
    {
        // Both wings share the beats with opposite signs: at 0.35 s the left one gets "0 0 34" and
        // the right one "0 0 -34". The first and the last key are both 8 degrees, so the end meets
        // the start. Numbers are written invariantly, because a decimal comma would be mixed up
        // with the commas between keys.
        get
        {
            (float At, int Up)[] beats = [(0, 8), (0.35f, 34), (0.75f, -24), (1.15f, 34), (1.55f, -24), (1.95f, 34), (2.35f, -24),
                (2.8f, 10), (6, 8)];
            return Round.Clip(("Body/L Wing", "Turn", Keys(1)), ("Body/R Wing", "Turn", Keys(-1)));

            string Keys(int side) => string.Join(", ", beats
                .Select(beat => FormattableString.Invariant($"{beat.At}: 0 0 {side * beat.Up}")));
        }
    }

    /// <summary>The keys of a standing crane, which looks about, and now and then into the water.</summary>
    public static string Watch => Round.Clip(("Body/Neck", "Turn",
        "0: 0 0 0, 2: 0 0 0, 2.4: 0 40 0, 5: 0 40 0, 5.5: 0 -10 0, 7: 0 -10 0, 7.5: 95 -10 0, 7.9: 110 -10 0, 8.4: 96 -10 0, 9: 0 0 0, 11: 0 0 0"));
}
