using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Creatures;

/// <summary>A lock of hair: it leaves the skin steeply, bends over, curls a little to one side and ends in a point. It is darkest where it grows.</summary>
/// <param name="Lift">How far it stands off the skin, as a share of its length, and <paramref name="Sag"/> how far its end sinks.</param>
readonly record struct Tress(float Length, float Width, float Lift, float Sag, Color Root, Color Middle, Color Tip)
{
    static readonly float[] steps = [0, 0.20f, 0.48f, 0.77f, 1], widths = [0.50f, 1, 0.92f, 0.56f, 0.01f], lifts = [0, 0.55f, 1, 0.95f, 0.62f];

    public MeshSketch Grow(Vector3 foot, Vector3 way, Vector3 outwards)
    {
        var (length, lift, sag, width) = (Length, Lift, Sag, Width);
        var aside = Vector3.Cross(outwards, way).Normalized();
        var turn = foot * (9.7f / Math.Max(length, 0.05f));
        var curl = MathF.Sin(turn.X * 3.1f + turn.Y * 5.3f + turn.Z * 4.1f);                // each has its own
        length *= 1 + 0.16f * MathF.Sin(turn.Y * 7.7f + turn.Z * 2.9f);
        Vector3[] path = [.. steps.Select((step, i) => foot + (way * step + outwards * (lift * lifts[i]) + aside * (0.20f * curl * step * step) - Vector3.UnitY * (sag * step * step)) * length)];
        var hair = MeshSketch.Tube(path, share => new Vector2(width, width * 0.42f) * widths[(int)MathF.Round(share * (widths.Length - 1))], 3, up: outwards, hasEnds: false);
        var (root, middle, tip) = (Root, Middle, Tip);
        var shade = 1 + 0.12f * curl;
        return hair.Smooth(75).Paint(corner =>
        {
            var along = Math.Clamp(Vector3.Distance(corner.Position, foot) / length, 0, 1);
            var color = along < 0.45f ? Color.Lerp(root, middle, along / 0.45f) : Color.Lerp(middle, tip, (along - 0.45f) / 0.55f);
            return color * new Color(shade, shade, shade);
        });
    }
}
