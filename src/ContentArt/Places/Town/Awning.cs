using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Places;

/// <summary>A striped awning of cloth, which hangs a little between its ropes.</summary>
static class Awning
{
    const float Hem = 0.32f;

    static readonly Color white = new(0.95f, 0.93f, 0.88f);

    /// <param name="stripes">The number of stripes of equal width, in the cloth's colour and white in turn.</param>
    /// <param name="edge">Height and z of the edge over the street, from which a hem hangs.</param>
    /// <param name="wall">Height and z of the edge at the back.</param>
    public static MeshSketch Make(float width, int stripes, Vector2 edge, Vector2 wall, Color cloth)
    {
        var (awning, wide) = (new MeshSketch(), width / stripes);
        for (var stripe = 0; stripe < stripes; stripe++)
        {
            var piece = new MeshSketch();
            for (var half = 0; half < 2; half++)
            {
                var (left, right) = (stripe + half * 0.5f, stripe + half * 0.5f + 0.5f);
                foreach (var (from, to) in new[] { (0, 0.5f), (0.5f, 1f) })
                    piece.Quad(At(left, from), At(right, from), At(right, to), At(left, to));
                piece.Quad(Below(left), Below(right), At(right, 0), At(left, 0));
            }
            awning.Add(piece.Flat().Of(Stuff.Cloth, stripe % 2 == 0 ? cloth : white).Line());
        }
        return awning.Paint(corner =>
        {
            var shade = 0.84f + 0.20f * MathF.Cos((corner.Position.X / wide + stripes / 2f) * MathF.Tau);
            return corner.Color * new Color(shade, shade, Math.Min(1, shade + 0.05f));
        });

        // Ropes run between the stripes, and the middle of each stripe hangs lower.
        Vector3 At(float place, float up)
        {
            var along = Vector2.Lerp(edge, wall, up);
            return new(place * wide - width / 2, along.X - 0.07f * Sag(place) - 0.20f * up * (1 - up), along.Y);
        }

        Vector3 Below(float place) => At(place, 0) + new Vector3(0, -Hem * (0.72f + 0.4f * Sag(place)), 0.05f * Sag(place));

        static float Sag(float place) => MathF.Abs(MathF.Sin(place * MathF.PI));
    }
}
