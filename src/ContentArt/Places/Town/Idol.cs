using Vantor.Engine;
using Vantor.ContentArt.Modelling;

namespace Vantor.ContentArt.Places;

/// <summary>Animals that somebody carved out of boulders to watch over roads. Their front is +z.</summary>
static class Idol
{
    static readonly Color amber = new(1, 0.72f, 0.30f), plume = new(0.42f, 0.44f, 0.48f);

    /// <summary>An owl two metres high, with eyes that shine at <see cref="OwlEyes"/>.</summary>
    public static MeshSketch Owl(int triangles = 700)
    {
        var owl = Ruin.Carve(triangles, static add =>
        {
            add(new(0, 0.02f, 0), 0.47f, new(0, 0.20f, 0), 0.46f, new(1.15f, 0.75f, 1.05f));             // the boulder it sits on
            add(new(0, 0.64f, -0.02f), 0.39f, new(0, 1.12f, -0.04f), 0.42f, new(1.12f, 1, 0.9f));
            add(new(0, 1.50f, 0), 0.39f, new(0, 1.55f, 0), 0.38f, new(1.2f, 0.86f, 0.94f), 0.09f);
            add(new(0.28f, 1.76f, 0.04f), 0.10f, new(0.46f, 2.08f, -0.02f), 0.02f, flow: 0.05f);       // ears
            add(new(0.43f, 1.24f, -0.03f), 0.18f, new(0.37f, 0.46f, -0.18f), 0.09f, new(0.55f, 1, 1.4f), 0.025f);
            add(new(0.175f, 1.53f, 0.29f), 0.175f, new(0.18f, 1.53f, 0.30f), 0.17f, new(1, 1, 0.36f), 0.012f);   // the discs around its eyes
            add(new(0.02f, 1.63f, 0.38f), 0.05f, new(0.38f, 1.80f, 0.22f), 0.045f, flow: 0.02f);       // brows
            add(new(0, 1.52f, 0.38f), 0.06f, new(0, 1.36f, 0.45f), 0.018f, flow: 0.015f);
            add(new(0.10f, 0.34f, 0.36f), 0.055f, new(0.08f, 0.22f, 0.49f), 0.04f, flow: 0.012f);
            add(new(0.20f, 0.34f, 0.35f), 0.055f, new(0.22f, 0.22f, 0.47f), 0.04f, flow: 0.012f);
        });
        owl.Paint(static corner => Color.Lerp(corner.Color, plume, 0.7f * Ease.Step(0, 0.5f, MathF.Sin(corner.Position.Y * 34 + 2.2f * MathF.Abs(MathF.Sin(corner.Position.X * 17))))
            * Ease.Step(0.40f, 0.55f, corner.Position.Y) * Ease.Step(1.42f, 1.30f, corner.Position.Y)));
        foreach (var eye in OwlEyes)
            owl.Add(MeshSketch.Sphere(0.11f, 8, 5).Scale(1, 1, 0.6f).Move(eye).Of(Stuff.Plain, amber).Cover(Grotto.Shining));
        return owl;
    }

    public static readonly Vector3[] OwlEyes = [new(-0.175f, 1.545f, 0.335f), new(0.175f, 1.545f, 0.335f)];
}
