using Vantor.Engine;
using Vantor.ContentArt.Modelling;

namespace Vantor.ContentArt.Places;

/// <summary>Animals that somebody carved out of boulders to watch over roads. Their front is +z.</summary>
static class Idol
{
    static readonly Color amber = new(1, 0.72f, 0.30f), plume = new(0.42f, 0.44f, 0.48f);

    /// <summary>An owl two metres high, with eyes that shine at <see cref="OwlEyes"/>.</summary>
    public static MeshSketch Owl(int triangles = 900)
    {
        var owl = Ruin.Carve(triangles, static add =>
        {
            add(new(0, 0.05f, 0), 0.46f, new(0, 0.30f, 0), 0.44f, new(1.1f, 0.8f, 1));                 // the boulder it sits on
            add(new(0, 0.62f, -0.04f), 0.40f, new(0, 1.10f, -0.06f), 0.36f, new(1.05f, 1, 0.9f));
            add(new(0, 1.52f, 0), 0.36f, new(0, 1.56f, 0), 0.34f, new(1.15f, 0.85f, 0.95f), 0.04f);
            add(new(0.26f, 1.74f, 0.06f), 0.09f, new(0.36f, 2.02f, 0.02f), 0.03f, flow: 0.04f);        // ears
            add(new(0.36f, 1.18f, -0.02f), 0.16f, new(0.34f, 0.50f, -0.16f), 0.09f, new(0.6f, 1, 1.2f), 0.02f);
            add(new(0.05f, 1.74f, 0.26f), 0.05f, new(0.30f, 1.76f, 0.22f), 0.045f, flow: 0.02f);       // brows
            add(new(0, 1.54f, 0.34f), 0.06f, new(0, 1.38f, 0.40f), 0.02f, flow: 0.01f);
            add(new(0.13f, 0.36f, 0.36f), 0.08f, new(0.14f, 0.30f, 0.46f), 0.05f, flow: 0.02f);
        });
        owl.Paint(static corner => Color.Lerp(corner.Color, plume, 0.7f * Ease.Step(0, 0.5f, MathF.Sin(corner.Position.Y * 34 + 2.2f * MathF.Abs(MathF.Sin(corner.Position.X * 17))))
            * Ease.Step(0.40f, 0.55f, corner.Position.Y) * Ease.Step(1.42f, 1.30f, corner.Position.Y)));
        foreach (var eye in OwlEyes)
            owl.Add(MeshSketch.Sphere(0.095f, 8, 5).Scale(1, 1, 0.6f).Move(eye).Of(Stuff.Plain, amber).Cover(Grotto.Shining));
        return owl;
    }

    public static readonly Vector3[] OwlEyes = [new(-0.15f, 1.60f, 0.31f), new(0.15f, 1.60f, 0.31f)];
}
