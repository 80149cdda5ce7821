namespace Vantor.ContentArt;

/// <summary>What one prop covers of a painting, and how far each of its points is.</summary>
sealed class PropPicture
{
    /// <summary>Points drawn for each pixel, along a side: they make edges soft.</summary>
    const int Samples = 3;

    readonly Vista vista;
    readonly Vector3 sun;
    readonly int left, top, width, height, wide;
    readonly Vector4[] colors, points;
    readonly float[] depths, near;

    /// <param name="seen">Where a point is on the painting; z is how far away.</param>
    public PropPicture(IEnumerable<ModelFace> faces, Vista vista, int paintingWidth, int paintingHeight, Func<Vector3, Vector3> seen)
    {
        (this.vista, sun) = (vista, Vector3.Normalize(vista.Light));
        var all = faces.Select(face => (Face: face, A: seen(face.A.Position), B: seen(face.B.Position), C: seen(face.C.Position)))
            .Where(static face => Math.Min(face.A.Z, Math.Min(face.B.Z, face.C.Z)) > 0.5f).ToArray();
        var low = all.Aggregate(new Vector3(float.MaxValue), static (low, face) => Vector3.Min(low, Vector3.Min(face.A, Vector3.Min(face.B, face.C))));
        var high = all.Aggregate(new Vector3(float.MinValue), static (high, face) => Vector3.Max(high, Vector3.Max(face.A, Vector3.Max(face.B, face.C))));
        (left, top) = ((int)Math.Clamp(low.X, 0, paintingWidth), (int)Math.Clamp(low.Y, 0, paintingHeight));
        (width, height) = ((int)Math.Clamp(high.X + 1, left, paintingWidth) - left, (int)Math.Clamp(high.Y + 1, top, paintingHeight) - top);

        wide = width * Samples;
        points = new Vector4[wide * height * Samples];
        near = new float[points.Length];
        Array.Fill(near, float.MaxValue);
        foreach (var (face, a, b, c) in all) Fill(face, Sample(a), Sample(b), Sample(c));

        (colors, depths) = (new Vector4[width * height], new float[width * height]);
        for (var i = 0; i < colors.Length; i++)
        {
            var (sum, depth) = (Vector4.Zero, float.MaxValue);
            for (var sample = 0; sample < Samples * Samples; sample++)
            {
                var place = (i / width * Samples + sample / Samples) * wide + i % width * Samples + sample % Samples;
                (sum, depth) = (sum + points[place], Math.Min(depth, near[place]));
            }
            (colors[i], depths[i]) = (sum / (Samples * Samples), depth);
        }
        points = [];
        near = [];
    }

    Vector3 Sample(Vector3 point) => new((point.X - left) * Samples, (point.Y - top) * Samples, point.Z);

    void Fill(in ModelFace face, Vector3 a, Vector3 b, Vector3 c)
    {
        var area = (b.X - a.X) * (c.Y - a.Y) - (b.Y - a.Y) * (c.X - a.X);
        if (MathF.Abs(area) < 1e-6f) return;
        var high = height * Samples;
        for (var y = Math.Max((int)Math.Min(a.Y, Math.Min(b.Y, c.Y)), 0); y <= Math.Min((int)Math.Max(a.Y, Math.Max(b.Y, c.Y)) + 1, high - 1); y++)
            for (var x = Math.Max((int)Math.Min(a.X, Math.Min(b.X, c.X)), 0); x <= Math.Min((int)Math.Max(a.X, Math.Max(b.X, c.X)) + 1, wide - 1); x++)
            {
                var (px, py) = (x + 0.5f, y + 0.5f);
                var u = ((b.X - px) * (c.Y - py) - (b.Y - py) * (c.X - px)) / area;
                var v = ((c.X - px) * (a.Y - py) - (c.Y - py) * (a.X - px)) / area;
                if (u < 0 || v < 0 || u + v > 1) continue;
                (u, v, var w) = (u / a.Z, v / b.Z, (1 - u - v) / c.Z);           // what is far takes less room
                var depth = 1 / (u + v + w);
                var place = y * wide + x;
                if (depth >= near[place]) continue;

                (u, v, w) = (u * depth, v * depth, w * depth);
                var color = (face.A.Color * u + face.B.Color * v + face.C.Color * w) * face.Tint;
                if (face.Texture?[face.A.TexCoord * u + face.B.TexCoord * v + face.C.TexCoord * w] is { } painted)
                    color = face.HasHoles ? color * painted : painted * Vector4.Lerp(Vector4.One, color, painted.W);        // thread takes no dye
                if (face.HasHoles && color.W < 0.5f) continue;
                near[place] = depth;
                points[place] = new(new Vector3(color.X, color.Y, color.Z) * Light(face, face.A.Normal * u + face.B.Normal * v + face.C.Normal * w), 1);
            }
    }

    Vector3 Light(in ModelFace face, Vector3 normal)
    {
        if (normal == default) return new(1.15f);
        normal = Vector3.Normalize(normal);
        var (facing, leaves) = (Vector3.Dot(normal, sun), face.HasHoles && face.IsTwoSided);
        return vista.Hour.Sun * Math.Clamp(leaves ? facing * 0.36f + 0.60f : facing * 0.9f + 0.1f, 0, 1) + vista.Hour.Shade * (0.65f + 0.35f * normal.Y);
    }

    /// <summary>The prop's colour at a pixel, weighted with how much of it is covered, and its distance.</summary>
    public (Vector4 Color, float Depth) At(int x, int y)
    {
        if (x < left || y < top || x >= left + width || y >= top + height) return default;
        var place = (y - top) * width + x - left;
        return (colors[place], depths[place]);
    }
}
