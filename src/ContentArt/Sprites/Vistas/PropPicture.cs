/*
 * Draws the faces of one prop into a small picture of its own, so that a painter can ask for its
 * colour and distance at a pixel. The constructor does the work: it projects the corners with
 * seen, fits a frame around them, lets Fill draw samples * samples points for each pixel into
 * points and near, and averages these into colors and depths. Fill keeps the nearest face at a
 * point and lights it with Light. Afterwards At reads the averaged arrays and nothing changes any
 * more, so several threads can ask at once.
 */
namespace Vantor.ContentArt;

/// <summary>What one prop covers of a painting, and how far each of its points is.</summary>
sealed class PropPicture
{
    readonly Vista vista;
    readonly Vector3 sun;
    readonly int left, top, width, height, wide, samples;
    readonly Vector4[] colors, points;
    readonly float[] depths, near;

    /// <param name="seen">Where a point is on the painting; z is how far away.</param>
    /// <param name="samples">Points drawn for each pixel, along a side: they make edges soft and patterns calm.</param>
    public PropPicture(
        IEnumerable<ModelFace> faces, Vista vista, int paintingWidth, int paintingHeight, Func<Vector3, Vector3> seen, int samples)
    {
        (this.vista, this.samples, sun) = (vista, samples, Vector3.Normalize(vista.Light));
        // A face with one corner at 0.5 or nearer is dropped whole, as a projection that divides
        // by distance breaks down close to the eye.
        var all = faces.Select(face => (Face: face, A: seen(face.A.Position), B: seen(face.B.Position), C: seen(face.C.Position)))
            .Where(static face => Math.Min(face.A.Z, Math.Min(face.B.Z, face.C.Z)) > 0.5f).ToArray();
        // With no faces left these limits stay crossed, the clamps below give a width and height
        // of 0, and At finds nothing anywhere.
        var (low, high) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        foreach (var (_, a, b, c) in all) (low, high) = (Vector3.Min(low, Lowest(a, b, c)), Vector3.Max(high, Highest(a, b, c)));
        (left, top) = ((int)Math.Clamp(low.X, 0, paintingWidth), (int)Math.Clamp(low.Y, 0, paintingHeight));
        (width, height) = ((int)Math.Clamp(high.X + 1, left, paintingWidth) - left, (int)Math.Clamp(high.Y + 1, top, paintingHeight) - top);

        wide = width * samples;
        points = new Vector4[wide * height * samples];
        near = new float[points.Length];
        Array.Fill(near, float.MaxValue);
        foreach (var (face, a, b, c) in all) Fill(face, Sample(a), Sample(b), Sample(c));

        (colors, depths) = (new Vector4[width * height], new float[width * height]);
        for (var i = 0; i < colors.Length; i++)
        {
            // Points that no face covers stay zero, so the mean is already weighted: 4 of 9 points
            // covered give W = 4/9.
            var (sum, depth) = (Vector4.Zero, float.MaxValue);
            for (var sample = 0; sample < samples * samples; sample++)
            {
                // With width 10 and 3 samples, pixel 12 is row 1, column 2, and its sample 5 is
                // row 1, column 2 within it: (3 + 1) * 30 + 6 + 2 = 128.
                var place = (i / width * samples + sample / samples) * wide + i % width * samples + sample % samples;
                (sum, depth) = (sum + points[place], Math.Min(depth, near[place]));
            }
            (colors[i], depths[i]) = (sum / (samples * samples), depth);
        }
        points = [];
        near = [];
    }

    Vector3 Sample(Vector3 point) => new((point.X - left) * samples, (point.Y - top) * samples, point.Z);

    void Fill(in ModelFace face, Vector3 a, Vector3 b, Vector3 c)
    {
        // Keeps its sign, so that u and v come out positive for faces turned either way; near 0
        // the face is seen edge-on and the divisions would blow up.
        var area = (b.X - a.X) * (c.Y - a.Y) - (b.Y - a.Y) * (c.X - a.X);
        if (MathF.Abs(area) < 1e-6f) return;
        var (low, high) = (Vector3.Max(Lowest(a, b, c), Vector3.Zero), Highest(a, b, c) + Vector3.One);
        for (var y = (int)low.Y; y <= Math.Min((int)high.Y, height * samples - 1); y++)
            for (var x = (int)low.X; x <= Math.Min((int)high.X, wide - 1); x++)
            {
                var (px, py) = (x + 0.5f, y + 0.5f);
                var u = ((b.X - px) * (c.Y - py) - (b.Y - py) * (c.X - px)) / area;
                var v = ((c.X - px) * (a.Y - py) - (c.Y - py) * (a.X - px)) / area;
                if (u < 0 || v < 0 || u + v > 1) continue;
                (u, v, var w) = (u / a.Z, v / b.Z, (1 - u - v) / c.Z);           // what is far takes less room
                // One over distance runs evenly across the painting, distance itself does not:
                // halfway between corners at 2 and 6 it is 1 / (0.25 + 0.083) = 3, not 4.
                var depth = 1 / (u + v + w);
                var place = y * wide + x;
                if (depth >= near[place]) continue;

                (u, v, w) = (u * depth, v * depth, w * depth);
                var color = (face.A.Color * u + face.B.Color * v + face.C.Color * w) * face.Tint;
                if (face.Texture?[face.A.TexCoord * u + face.B.TexCoord * v + face.C.TexCoord * w] is { } painted)
                    color = face.HasHoles ? color * painted
                        : painted * Vector4.Lerp(Vector4.One, color, painted.W);             // thread takes no dye
                // Has to come before near is written, or a hole would hide what stands behind it.
                if (face.HasHoles && color.W < 0.5f) continue;
                near[place] = depth;
                var light = Light(face, face.A.Normal * u + face.B.Normal * v + face.C.Normal * w);
                points[place] = new(new Vector3(color.X, color.Y, color.Z) * light, 1);
            }
    }

    static Vector3 Lowest(Vector3 a, Vector3 b, Vector3 c) => Vector3.Min(a, Vector3.Min(b, c));

    static Vector3 Highest(Vector3 a, Vector3 b, Vector3 c) => Vector3.Max(a, Vector3.Max(b, c));

    Vector3 Light(in ModelFace face, Vector3 normal)
    {
        if (normal == default) return new(1.15f);
        normal = Vector3.Normalize(normal);
        var (facing, leaves) = (Vector3.Dot(normal, sun), face.HasHoles && face.IsTwoSided);
        // Leaves keep 0.24 of the sun when turned away and get 0.96 when facing it; other faces go
        // from 0 to 1.
        var lit = Math.Clamp(leaves ? facing * 0.36f + 0.60f : facing * 0.9f + 0.1f, 0, 1);
        return vista.Hour.Sun * lit + vista.Hour.Shade * (0.65f + 0.35f * normal.Y);
    }

    /// <summary>The prop's colour at a pixel, weighted with how much of it is covered, and its distance.</summary>
    public (Vector4 Color, float Depth) At(int x, int y)
    {
        // Outside the frame the depth is 0 as well, so callers have to look at W before they use
        // it.
        if (x < left || y < top || x >= left + width || y >= top + height) return default;
        var place = (y - top) * width + x - left;
        return (colors[place], depths[place]);
    }
}
