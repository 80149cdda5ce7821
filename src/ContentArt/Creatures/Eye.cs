using Vantor.ContentArt.Modelling;
using Vantor.ContentArt.People;
using Vantor.Engine;

namespace Vantor.ContentArt.Creatures;

/// <summary>An eye that lies in the skin like a lens. It looks along y, its inner corner at z 1.</summary>
static class Eye
{
    static readonly Color rim = Dyes.Hex("1E1918");

    /// <param name="isFierce">Whether it is narrow as a hunter's, or round.</param>
    /// <param name="isFine">Whether its outline is round from near, too. A hunter's is narrower then, with a slit that sees in the dark.</param>
    public static MeshSketch Of(Color iris, bool isFierce, bool isFine = false)
    {
        var eye = new MeshSketch();
        foreach (var (size, height, color) in new[] { (1.28f, 0.10f, rim), (0.92f, 0.16f, iris), (0.40f, 0.20f, rim) })
        {
            // Seen from the left the nose is ahead; a hunter's upper lid hangs low.
            var lid = isFierce ? isFine ? 0.14f : 0.30f : 0.62f;
            Vector2[] outline = size < 0.5f ? isFine && isFierce ? [new(-0.42f, 0), new(0, -1.25f), new(0.42f, 0), new(0, 0.55f)]
                : [new(-1, 0), new(0, -1), new(1, 0), new(0, 0.9f)]
                : [new(-1, 0.05f), new(-0.55f, -0.52f), new(0.30f, -0.56f), new(1.05f, -0.14f), new(0.45f, lid),
                    new(-0.50f, lid + 0.06f)];
            if (isFine) outline = [.. outline.SelectMany((corner, i) =>
                new[] { Vector2.Lerp(corner, outline[(i + outline.Length - 1) % outline.Length], 0.25f),
                    Vector2.Lerp(corner, outline[(i + 1) % outline.Length], 0.25f) })];
            eye.Add(MeshSketch.Loft([Ring(outline, size * 1.06f, height - 0.2f), Ring(outline, size, height)],
                startCap: false).Smooth(20).Paint(color));
        }
        var (glint, up) = (0.20f, isFierce ? 0.06f : 0.26f);
        return eye.Add(MeshSketch.Cap([.. new Vector2[] { new(0.9f, 0), new(0, -1), new(-0.9f, 0), new(0, 1) }
            .Select(point => new Vector3(-up - point.Y * glint, 0.23f, 0.22f + point.X * glint))]).Paint(Color.White).Fine());
    }

    static Vector3[] Ring(Vector2[] outline, float size, float height) =>
        [.. outline.Reverse().Select(point => new Vector3(-point.Y * size, height, point.X * size))];
}
