/*
 * Builds the whole picture in layers and returns it as an encoded image. Every layer goes over the
 * earlier ones: sky, mountains, what is behind the people, the people, and what is before them.
 * The order of the scene's lists therefore decides what hides what.
 */
using SkiaSharp;

namespace Vantor.ContentArt;

/// <summary>Paints a scene as ink painters do, from the far to the near: washes, mountains, people.</summary>
sealed class InkPainter(int width, int height, InkScene scene, ModelStore store)
{
    readonly Pigments pigments = scene.Pigments;
    readonly Noise noise = new(21);

    public byte[] Paint()
    {
        var painting = new InkPainting(width, height);
        // Both coordinates are divided by the height, so the disc stays round on a wide painting.
        painting.Wash(0, 0, width, height, (x, y) => (Sky((float)x / height, (float)y / height), 1));
        var seed = 1;
        foreach (var mountain in scene.Mountains)
        {
            // The crown comes first, so that the mountain's rock and trees cover his feet.
            if (mountain.Crown is { } crown) Paint(painting, crown);
            // The seed follows the place in the list; inserting a mountain reshapes all after it.
            painting.Draw(sketch => new InkMountain(mountain, pigments, height, seed++).Paint(sketch));
        }
        if (scene.Behind is { } behind) painting.Draw(behind);
        foreach (var person in scene.People) Paint(painting, person);
        if (scene.Before is { } before) painting.Draw(before);
        return painting.Png(grain: 0.035f);
    }

    /// <summary>
    /// Shares of the height become pixels here.
    /// </summary>
    void Paint(InkPainting painting, InkModel model) =>
        new InkFigure(model.Faces(store), width, height, model.At * height, model.Size * height)
            .Paint(painting, scene.Light, pigments, model.Mist);

    /// <summary>A broad wet brush went over the paper, from side to side, and around the sun.</summary>
    Vector3 Sky(float x, float y)
    {
        var (paper, glow, disc) = (Pigments.Wash(pigments.Paper), Pigments.Wash(pigments.Glow), Pigments.Wash(pigments.Disc));
        var cloud = noise.Cloud(x * 1.6f, y * 5, 5);
        var streak = noise.Cloud(x * 0.8f, y * 60, 3);
        var color = Vector3.Lerp(paper, Pigments.Wash(pigments.Sky), Math.Clamp(0.95f - y * 1.75f + 0.75f * cloud + 0.10f * streak, 0, 1));
        var haze = Math.Clamp(y * 2 - 1, 0, 1) * Math.Clamp(noise.Cloud(x * 0.9f + 7, y * 9, 5) * 2, 0, 1);
        color = Vector3.Lerp(color, Pigments.Wash(pigments.Slope), 0.26f * haze);
        var away = Vector2.Distance(new(x, y), new(scene.Disc.X, scene.Disc.Y));
        color = Vector3.Lerp(color, glow, MathF.Exp(-away * 3.4f) * Math.Clamp(0.9f + 0.5f * cloud, 0, 1));
        var rough = away + 0.0016f * noise.Cloud(x * 90, y * 90, 3);
        // The disc's edge softens over two pixels inside its radius.
        var inside = Math.Clamp((scene.Disc.Z - rough) * height / 2, 0, 1);
        return Vector3.Lerp(color, disc, inside * Math.Clamp(0.86f + 0.30f * noise.Cloud(x * 9, y * 14, 4), 0, 1));
    }
}
