using Vantor.Engine;

namespace Vantor.ContentArt.Modelling;

/// <summary>
/// A finished sketch that several models share which differ in their colours alone: shade and simpler looks take most of the time that a model costs.
/// </summary>
sealed class Form
{
    readonly MeshSketch first, finished;

    /// <summary>The colours of the first sketch, before any shade lay on them.</summary>
    readonly Color[] colors;

    /// <param name="finish">Shades the sketch and makes its simpler looks; every corner must still be one of the sketch's.</param>
    public Form(MeshSketch sketch, Func<MeshSketch, MeshSketch> finish)
    {
        (first, colors) = (sketch, new Color[sketch.Corners.Length]);
        for (var i = 0; i < colors.Length; i++) (sketch.Corners[i].Origin, colors[i]) = (i, sketch.Corners[i].Color);
        finished = finish(sketch);
    }

    /// <summary>The finished mesh with the colours of another sketch, or nothing if that one has other triangles.</summary>
    public MeshSketch? Dyed(MeshSketch sketch)
    {
        if (ReferenceEquals(sketch, first)) return finished;
        if (sketch.Corners.Length != colors.Length) return null;
        for (var i = 0; i < colors.Length; i++)
            if (sketch.Corners[i].Position != first.Corners[i].Position) return null;
        return finished.Dyed(corner =>
        {
            var (bare, other) = (colors[corner.Origin], sketch.Corners[corner.Origin].Color);
            return new(Shaded(other.R, corner.Color.R, bare.R), Shaded(other.G, corner.Color.G, bare.G), Shaded(other.B, corner.Color.B, bare.B),
                other.A);
        });

        static float Shaded(float other, float shaded, float bare) => bare > 0 ? other * (shaded / bare) : other;
    }
}
