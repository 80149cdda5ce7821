/*
 * Turns an outline into a shaded picture without modelling a body: the blurred coverage of the
 * shape serves as a height map, whose slopes give the normals for the light. The constructor fixes
 * the pixel area, draws the coverage and blurs it once; Shade then reads both arrays and leaves
 * them unchanged, so one relief can be shaded repeatedly. All buffers share the layout y *
 * area.Width + x. The shape must already be in the canvas's pixels, and the picture belongs at
 * Corner with no further scaling.
 */
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Vantor.ContentArt;

/// <summary>
/// Shades a shape as a body whose surface curves down towards its edges. Computed in single precision, since the
/// eight bits of a canvas would show as steps.
/// </summary>
sealed class Relief
{
    /// <summary>
    /// Y grows downwards, so the negative x and y put the light at the top left, in front of the
    /// picture.
    /// </summary>
    static readonly Vector3 Light = Vector3.Normalize(new(-0.55f, -0.75f, 0.8f));
    /// <summary>
    /// Halfway between the light and a viewer straight above; a normal that points this way shines
    /// most.
    /// </summary>
    static readonly Vector3 Half = Vector3.Normalize(Light + Vector3.UnitZ);

    readonly SKRectI area;
    readonly byte[] cover;
    readonly float[] height;
    readonly float depth;

    /// <param name="shape">The outline in pixels.</param>
    /// <param name="depth">Pixels from the edge to where the surface is flat.</param>
    public Relief(SKPath shape, float depth)
    {
        this.depth = depth;
        var bounds = shape.TightBounds;
        var margin = (int)MathF.Ceiling(depth) + 2;
        // The margin leaves room for the blur and for the outermost pixels, which Shade skips.
        // With depth 3 it is 5: a shape from 10.4 that is 20.2 wide gets an area from 5 that is 31
        // wide.
        area = SKRectI.Create(
            (int)MathF.Floor(bounds.Left) - margin, (int)MathF.Floor(bounds.Top) - margin,
            (int)MathF.Ceiling(bounds.Width) + 2 * margin, (int)MathF.Ceiling(bounds.Height) + 2 * margin);
        cover = Cover(shape);
        // Depth 6 gives radius 3, and three means reach 9 pixels with little weight at the far
        // end. Radius 1 is the least that still yields a slope.
        height = Smooth(cover, Math.Max(1, (int)MathF.Round(depth / 2)));
    }

    public SKPointI Corner => area.Location;

    /// <param name="steepness">1 is a half round edge.</param>
    public SKImage Shade(Material material, float steepness)
    {
        var pixels = new byte[area.Width * area.Height * 4];
        var color = new Vector3(material.Color.Red, material.Color.Green, material.Color.Blue) / 255;
        var noise = new Random(1);                              // equal pictures in every build
        var cloud = material.Grain > 0 ? Smooth(Dust(noise), 1) : null;

        // The outermost pixels are left out because the slope reads all four neighbours.
        for (var y = 1; y < area.Height - 1; y++)
            for (var x = 1; x < area.Width - 1; x++)
            {
                var i = y * area.Width + x;
                if (cover[i] == 0) continue;

                // Lower minus higher neighbour, so the slope points outwards, down the body.
                var slope = new Vector3(
                    height[i - 1] - height[i + 1], height[i - area.Width] - height[i + area.Width], 0);
                var normal = Vector3.Normalize(slope * depth * steepness + Vector3.UnitZ);
                // Division by Light.Z makes a flat surface come out at 0.42 + 0.58 = 1, which
                // keeps the material's colour there; edges towards the light get brighter, others
                // fall to 0.42 at the least.
                var brightness = 0.42f + 0.58f * Math.Max(0, Vector3.Dot(normal, Light)) / Light.Z;

                // Large bodies would look flat without the fall of light from one corner to the other.
                brightness *= 1.12f - 0.26f * (0.4f * x / area.Width + 0.6f * y / area.Height);
                if (cloud is not null) brightness += (cloud[i] - 0.5f) * material.Grain * 4;

                // The last factor is 0 where the surface is flat. Without it the middle of a body
                // would shine too, as its normal is not far from Half.
                var shine = material.Shine * MathF.Pow(Math.Max(0, Vector3.Dot(normal, Half)), material.Sharpness * 4)
                    * Math.Min(1, slope.Length() * depth * steepness * 2);
                // Brightness above 1.05 is partly added as white, so that strongly lit edges
                // bleach.
                var lit = color * brightness + new Vector3(Math.Max(0, brightness - 1.05f) * 0.5f + shine);
                Put(pixels, i, lit, cover[i], noise);
            }

        var info = new SKImageInfo(area.Width, area.Height, SKColorType.Rgba8888, SKAlphaType.Premul);
        return SKImage.FromPixelCopy(info, pixels);
    }

    /// <summary>
    /// Writes a premultiplied pixel: colours are scaled by the opacity and may not exceed it. The
    /// cast cuts off fractions, so the random share rounds 127.5 to 127 or 128 equally often and
    /// hides bands.
    /// </summary>
    static void Put(byte[] pixels, int i, Vector3 color, byte opacity, Random noise)
    {
        var scale = (float)opacity;
        var dither = noise.NextSingle();
        pixels[i * 4] = (byte)Math.Clamp(color.X * scale + dither, 0, opacity);
        pixels[i * 4 + 1] = (byte)Math.Clamp(color.Y * scale + dither, 0, opacity);
        pixels[i * 4 + 2] = (byte)Math.Clamp(color.Z * scale + dither, 0, opacity);
        pixels[i * 4 + 3] = opacity;
    }

    byte[] Cover(SKPath shape)
    {
        var result = new byte[area.Width * area.Height];
        var info = new SKImageInfo(area.Width, area.Height, SKColorType.Alpha8, SKAlphaType.Premul);
        // Skia draws straight into the array, one byte for each pixel, so the array must not move
        // until the surface is disposed; only then is the handle freed.
        var memory = GCHandle.Alloc(result, GCHandleType.Pinned);
        using (var surface = SKSurface.Create(info, memory.AddrOfPinnedObject(), area.Width))
        using (var paint = new SKPaint { IsAntialias = true })
        {
            surface.Canvas.Translate(-area.Left, -area.Top);
            surface.Canvas.DrawPath(shape, paint);
        }
        memory.Free();
        return result;
    }

    byte[] Dust(Random noise)
    {
        var result = new byte[area.Width * area.Height];
        noise.NextBytes(result);
        return result;
    }

    /// <summary>
    /// Three running means after each other: nearly a Gaussian blur, at the same price for any radius.
    /// </summary>
    float[] Smooth(byte[] source, int radius)
    {
        var from = new float[source.Length];
        for (var i = 0; i < source.Length; i++) from[i] = source[i] / 255f;
        var to = new float[source.Length];
        for (var pass = 0; pass < 3; pass++)
        {
            // Rows go into the second array and columns back into the first, so each pass ends
            // with its result in from.
            for (var y = 0; y < area.Height; y++) Mean(from, to, y * area.Width, 1, area.Width, radius);
            for (var x = 0; x < area.Width; x++) Mean(to, from, x, area.Width, area.Height, radius);
        }
        return from;
    }

    /// <summary>
    /// Slides a window along one row or column, given by start and step. With radius 1, entry 0
    /// becomes (0 + first + second) / 3: places beyond the ends count as zero. The arrays must
    /// differ, since values are read again when they leave the window.
    /// </summary>
    static void Mean(float[] from, float[] to, int start, int step, int count, int radius)
    {
        var sum = 0f;
        for (var i = -radius; i < count + radius; i++)
        {
            if (i + radius < count && i + radius >= 0) sum += from[start + (i + radius) * step];
            if (i - radius - 1 >= 0) sum -= from[start + (i - radius - 1) * step];
            if (i >= 0 && i < count) to[start + i * step] = sum / (2 * radius + 1);
        }
    }
}
