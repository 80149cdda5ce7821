using System.Runtime.InteropServices;
using SkiaSharp;
using Vantor.ContentArt.Modelling;

namespace Vantor.ContentArt;

readonly record struct ModelVertex(Vector3 Position, Vector3 Normal, Vector2 TexCoord, Vector4 Color);

/// <summary>One triangle with its picture and dye.</summary>
/// <param name="Shine">The share of the sun's light that it mirrors.</param>
readonly record struct ModelFace(ModelVertex A, ModelVertex B, ModelVertex C, ModelTexture? Texture, Vector4 Tint, bool IsTwoSided = false,
    bool HasHoles = false, float Shine = 0);

/// <summary>Pixels from which triangles take their colours.</summary>
sealed record ModelTexture(int Width, int Height, SKColor[] Pixels)
{
    public static ModelTexture Of(byte[] file)
    {
        using var codec = SKCodec.Create(new SKMemoryStream(file));
        using var bitmap = SKBitmap.Decode(codec, new(codec.Info.Width, codec.Info.Height, SKColorType.Bgra8888, SKAlphaType.Unpremul));
        // "Pixels" would forget what colour clear ones have
        return new(bitmap.Width, bitmap.Height, MemoryMarshal.Cast<byte, SKColor>(bitmap.GetPixelSpan()).ToArray());
    }

    public Vector4 this[Vector2 place]
    {
        get
        {
            var x = (int)((place.X - MathF.Floor(place.X)) * Width);
            var y = (int)((place.Y - MathF.Floor(place.Y)) * Height);
            var color = Pixels[Math.Min(y, Height - 1) * Width + Math.Min(x, Width - 1)];
            return new Vector4(color.Red, color.Green, color.Blue, color.Alpha) / 255;
        }
    }
}

/// <summary>Draws triangles into a square picture, seen straight from the front, without a graphics card.</summary>
/// <param name="view">Turns and moves the model so that the picture's middle is the origin.</param>
/// <param name="height">Metres that the picture shows from top to bottom.</param>
/// <param name="samples">Points along a side of each pixel, which make edges soft.</param>
sealed class ModelCanvas(int size, Matrix4x4 view, float height, int samples = 3)
{
    readonly int wide = size * samples;
    readonly float scale = size * samples / height;
    readonly Vector4[] pixels = new Vector4[size * size * samples * samples];
    readonly float[] depths = [.. Enumerable.Repeat(float.NegativeInfinity, size * size * samples * samples)];

    /// <summary>The direction to the sun. The longer it is, the brighter is the sun against the light from all sides.</summary>
    public Vector3 Sun { get; init; } = Vector3.Normalize(new(-0.5f, 0.7f, 0.6f));

    /// <summary>The brightness that a light from behind gives to upper edges, whatever their colour.</summary>
    public float Rim { get; init; }

    /// <summary>
    /// The colour of a point by its dye, its picture's colour and its normal; null for a hole. Without this function it is lit by daylight.
    /// </summary>
    public Func<Vector4, Vector4, Vector3, Vector3?>? Light { get; init; }

    /// <summary>Fills the ground with colours from the top down; without this it is clear.</summary>
    public void Clear(Vector3 top, Vector3 bottom)
    {
        for (var y = 0; y < wide; y++) pixels.AsSpan(y * wide, wide).Fill(new(Vector3.Lerp(top, bottom, (float)y / wide), 1));
    }

    public void Dot(Vector3 point, Vector3 color)
    {
        var (x, y) = ((int)Seen(point).X, (int)Seen(point).Y);
        if (x >= 0 && x < wide && y >= 0 && y < wide) pixels[y * wide + x] = new(color, 1);
    }

    Vector3 Seen(Vector3 point)
    {
        var seen = Vector3.Transform(point, view) * scale;
        return new(wide / 2f + seen.X, wide / 2f - seen.Y, seen.Z);
    }

    /// <summary>The triangles that face the viewer and lie within the picture: only they need light.</summary>
    public MeshSketch Seen(MeshSketch sketch)
    {
        var seen = new MeshSketch();
        var corners = sketch.Corners;
        for (var i = 0; i < corners.Length; i += 3)
        {
            var (a, b, c) = (Seen(corners[i].Position), Seen(corners[i + 1].Position), Seen(corners[i + 2].Position));
            var (least, most) = (Vector3.Min(a, Vector3.Min(b, c)), Vector3.Max(a, Vector3.Max(b, c)));
            if (Area(a, b, c) <= 0 && most.X >= 0 && most.Y >= 0 && least.X <= wide && least.Y <= wide)
                seen.Triangle(corners[i], corners[i + 1], corners[i + 2], sketch.Surfaces[i / 3]);
        }
        return seen;
    }

    /// <summary>The doubled area of a triangle, above 0 if it shows its back.</summary>
    static float Area(Vector3 a, Vector3 b, Vector3 c) => (b.X - a.X) * (c.Y - a.Y) - (b.Y - a.Y) * (c.X - a.X);

    /// <summary>Draws a whole sketch with its picture.</summary>
    public void Fill(MeshSketch sketch, ModelTexture? picture)
    {
        var corners = sketch.Corners;
        for (var i = 0; i < corners.Length; i += 3) Fill(new(Of(corners[i]), Of(corners[i + 1]), Of(corners[i + 2]), picture, Vector4.One));

        static ModelVertex Of(in Corner corner) =>
            new(corner.Position, corner.Normal, corner.TexCoord, new(corner.Color.R, corner.Color.G, corner.Color.B, corner.Color.A));
    }

    public void Fill(in ModelFace face)
    {
        var (a, b, c) = (Seen(face.A.Position), Seen(face.B.Position), Seen(face.C.Position));
        var area = Area(a, b, c);
        if (MathF.Abs(area) < 1e-6f || area > 0 && !face.IsTwoSided) return;

        var left = Math.Max((int)Math.Min(a.X, Math.Min(b.X, c.X)), 0);
        var right = Math.Min((int)Math.Max(a.X, Math.Max(b.X, c.X)) + 1, wide - 1);
        var top = Math.Max((int)Math.Min(a.Y, Math.Min(b.Y, c.Y)), 0);
        var bottom = Math.Min((int)Math.Max(a.Y, Math.Max(b.Y, c.Y)) + 1, wide - 1);
        for (var y = top; y <= bottom; y++)
            for (var x = left; x <= right; x++)
            {
                var point = new Vector2(x + 0.5f, y + 0.5f);
                var u = ((b.X - point.X) * (c.Y - point.Y) - (b.Y - point.Y) * (c.X - point.X)) / area;
                var v = ((c.X - point.X) * (a.Y - point.Y) - (c.Y - point.Y) * (a.X - point.X)) / area;
                var w = 1 - u - v;
                if (u < 0 || v < 0 || w < 0) continue;
                var depth = a.Z * u + b.Z * v + c.Z * w;
                if (depth <= depths[y * wide + x]) continue;

                var color = (face.A.Color * u + face.B.Color * v + face.C.Color * w) * face.Tint;
                var normal = Vector3.Normalize(Vector3.TransformNormal(face.A.Normal * u + face.B.Normal * v + face.C.Normal * w, view));
                if (area > 0) normal = -normal;
                var painted = face.Texture?[face.A.TexCoord * u + face.B.TexCoord * v + face.C.TexCoord * w];
                if (Light is not null)
                {
                    if (Light(color, painted ?? Vector4.One, normal) is not { } seen) continue;
                    (depths[y * wide + x], pixels[y * wide + x]) = (depth, new(seen, 1));
                    continue;
                }
                if (painted is { } paint)
                    color = face.HasHoles ? color * paint : paint * Vector4.Lerp(Vector4.One, color, paint.W);        // embroidery takes no dye
                if (face.HasHoles && color.W < 0.5f) continue;
                depths[y * wide + x] = depth;
                pixels[y * wide + x] = new(new Vector3(color.X, color.Y, color.Z) * Daylight(normal, face.Shine) + Edge(normal), 1);
            }
    }

    Vector3 Daylight(Vector3 normal, float shine)
    {
        var sun = Math.Max(Vector3.Dot(normal, Sun) * 0.8f + 0.2f, 0);
        var sky = Vector3.Lerp(new(0.34f, 0.31f, 0.29f), new(0.52f, 0.56f, 0.62f), normal.Y * 0.5f + 0.5f);
        var light = sky + new Vector3(0.72f, 0.68f, 0.60f) * sun;
        if (shine > 0) light += new Vector3(shine
            * MathF.Pow(Math.Max(Vector3.Dot(normal, Vector3.Normalize(Vector3.Normalize(Sun) + Vector3.UnitZ)), 0), 14));
        return light;
    }

    Vector3 Edge(Vector3 normal) => Rim == 0 ? default
        : new Vector3(0.95f, 0.97f, 1) * Rim * MathF.Pow(1 - Math.Clamp(normal.Z, 0, 1), 3) * Math.Max(normal.Y * 0.6f + 0.4f, 0);

    public SKBitmap ToBitmap()
    {
        var colors = new SKColor[size * size];
        for (var i = 0; i < colors.Length; i++)
        {
            var sum = Vector4.Zero;
            for (var sample = 0; sample < samples * samples; sample++)
                sum += pixels[(i / size * samples + sample / samples) * wide + i % size * samples + sample % samples];
            // Where the ground is clear, only the drawn points count in the colour.
            var color = Vector3.Clamp(new Vector3(sum.X, sum.Y, sum.Z) / Math.Max(sum.W, 1), Vector3.Zero, Vector3.One) * 255;
            colors[i] = new((byte)color.X, (byte)color.Y, (byte)color.Z, (byte)(sum.W / (samples * samples) * 255));
        }
        return new(size, size, SKColorType.Rgba8888, SKAlphaType.Unpremul) { Pixels = colors };
    }
}
