/*
 * Turns a model's triangles into an ink drawing by way of three buffers, which hold colour, normal
 * and depth for each sample. The constructor fills them, keeping the nearest face at every sample.
 * Paint then has Lines find outlines and creases, and averages the samples of each pixel into a
 * wash with those lines over it. The buffers are only read after construction, and a colour with W
 * of 0 marks a sample that no face covers.
 */
using Vantor.ContentArt.Places;

namespace Vantor.ContentArt;

/// <summary>
/// Somebody of the game's world as an ink painter sees him: thin washes that leave the paper bare where light falls, and lines that swell
/// and thin out along every form.
/// </summary>
sealed class InkFigure
{
    /// <summary>Points looked at for each pixel, along a side.</summary>
    const int Samples = 3;

    static readonly Vector2[] sides = [Vector2.UnitX, -Vector2.UnitX, Vector2.UnitY, -Vector2.UnitY];

    /// <summary>
    /// Width and height count pixels; wide and high count samples and are the measures of the
    /// buffers.
    /// </summary>
    readonly int width, height, wide, high;
    readonly float scale;
    readonly Vector2 middle;
    readonly Vector4[] dyes;
    readonly Vector3[] normals;
    readonly float[] depths;
    readonly Noise noise = new(9);

    /// <param name="faces">What is seen from z, in metres.</param>
    /// <param name="middle">Where the origin lies on the painting, in pixels.</param>
    /// <param name="metre">How many pixels a metre takes.</param>
    public InkFigure(IEnumerable<ModelFace> faces, int width, int height, Vector2 middle, float metre)
    {
        (this.width, this.height, this.middle, scale) = (width, height, middle, metre * Samples);
        (wide, high) = (width * Samples, height * Samples);
        (dyes, normals, depths) = (new Vector4[wide * high], new Vector3[wide * high], new float[wide * high]);
        // Lets the first face win anywhere, and later makes the step from the figure to empty
        // paper infinitely deep, which Lines draws as an outline.
        Array.Fill(depths, float.NegativeInfinity);
        foreach (var face in faces) Fill(face);
    }

    /// <summary>
    /// Y is flipped because rows run downwards. Z stays in metres, so the depth limits in Lines are
    /// metres too, and a greater z is nearer.
    /// </summary>
    Vector3 Seen(Vector3 point) => new(middle.X * Samples + point.X * scale, middle.Y * Samples - point.Y * scale, point.Z);

    void Fill(in ModelFace face)
    {
        var (a, b, c) = (Seen(face.A.Position), Seen(face.B.Position), Seen(face.C.Position));
        var area = (b.X - a.X) * (c.Y - a.Y) - (b.Y - a.Y) * (c.X - a.X);
        // After the flip a face seen from the front has a negative area. A positive one is seen
        // from behind and is dropped unless it has two sides; a sliver is dropped before anything
        // is divided by its area.
        if (MathF.Abs(area) < 1e-6f || area > 0 && !face.IsTwoSided) return;
        var (low, most) = (Vector3.Min(a, Vector3.Min(b, c)), Vector3.Max(a, Vector3.Max(b, c)));
        for (var y = Math.Max((int)low.Y, 0); y <= Math.Min((int)most.Y + 1, high - 1); y++)
            for (var x = Math.Max((int)low.X, 0); x <= Math.Min((int)most.X + 1, wide - 1); x++)
            {
                var (px, py) = (x + 0.5f, y + 0.5f);
                // Each weight is the share of the triangle opposite its corner. Dividing by the
                // signed area makes weights inside positive for either winding.
                var u = ((b.X - px) * (c.Y - py) - (b.Y - py) * (c.X - px)) / area;
                var v = ((c.X - px) * (a.Y - py) - (c.Y - py) * (a.X - px)) / area;
                var w = 1 - u - v;
                if (u < 0 || v < 0 || w < 0) continue;
                var (place, depth) = (y * wide + x, a.Z * u + b.Z * v + c.Z * w);
                // At equal depth the earlier face stays.
                if (depth <= depths[place]) continue;

                var dye = (face.A.Color * u + face.B.Color * v + face.C.Color * w) * face.Tint;
                // Without holes, the texture's alpha tells how far the dye takes: at 1 the texture
                // is multiplied by it, at 0 it keeps its own colour. With holes, alpha is real
                // transparency.
                if (face.Texture?[face.A.TexCoord * u + face.B.TexCoord * v + face.C.TexCoord * w] is { } painted)
                    dye = face.HasHoles ? dye * painted : painted * Vector4.Lerp(Vector4.One, dye, painted.W);      // thread takes no dye
                // Must come before the depth is written, or a hole would hide what lies behind it.
                if (face.HasHoles && dye.W < 0.5f) continue;
                var normal = Vector3.Normalize(face.A.Normal * u + face.B.Normal * v + face.C.Normal * w);
                (depths[place], dyes[place], normals[place]) = (depth, dye with { W = 1 }, area > 0 ? -normal : normal);
            }
    }

    /// <param name="light">From where it comes; the side away from it is washed with ink.</param>
    /// <param name="mist">How much of it lies before the figure, up to 1; it is thicker below.</param>
    public void Paint(InkPainting painting, Vector3 light, Pigments pigments, float mist = 0)
    {
        light = Vector3.Normalize(light);
        var (lines, ink) = (Lines(light), Pigments.Wash(pigments.Ink));
        var (lit, shade, paper) = (Pigments.Wash(pigments.Light), Pigments.Wash(pigments.Shade), Pigments.Wash(pigments.Paper));
        painting.Wash(0, 0, width, height, (x, y) =>
        {
            var (sum, line, covered) = (Vector3.Zero, 0f, 0);
            // All samples of a pixel stray by the same amount, so washes and lines wobble
            // together. The offset of 500 gives the two directions different noise.
            var (aside, down) = (Unsteady(x, y), Unsteady(x + 500, y));
            for (var sample = 0; sample < Samples * Samples; sample++)
            {
                var place = Math.Clamp(y * Samples + sample / Samples + down, 0, high - 1) * wide
                    + Math.Clamp(x * Samples + sample % Samples + aside, 0, wide - 1);
                // Added before the test for emptiness, because thick lines spill over the figure's
                // edge onto bare samples.
                line += lines[place];
                if (dyes[place].W == 0) continue;
                covered++;
                sum += Washed(place, x, y, light, lit, shade);
            }
            if (covered == 0 && line == 0) return default;
            const int All = Samples * Samples;
            // With 6 of 9 samples covered, body is 0.67. The colour is divided by the covered
            // samples alone, so edges grow thinner but not darker.
            var (body, drawn) = ((float)covered / All, line / All);
            var color = covered == 0 ? ink : Vector3.Lerp(sum / covered, ink, drawn);
            var low = (float)y / height;
            var thick = mist == 0 ? 0 : Ease.Step(0.95f - mist, 1.1f - 0.5f * mist, low + 0.2f * noise.Cloud(x / 300f, y / 90f, 4));
            var end = low + 0.05f * noise.Cloud(x / 120f, y / 60f, 4);
            return (Vector3.Lerp(color, paper, mist), Math.Max(body, drawn) * Ease.Step(1.03f, 0.88f, end) * (1 - thick));
        });
    }

    /// <summary>By how many points a hand strays.</summary>
    int Unsteady(int x, int y) => (int)MathF.Round(noise.Cloud(x / 34f, y / 34f, 2) * 1.5f * Samples);

    /// <summary>Flat colour, then two washes where light does not fall. Their brush runs dry, so they end in streaks.</summary>
    Vector3 Washed(int place, int x, int y, Vector3 light, Vector3 lit, Vector3 shade)
    {
        var (dye, normal) = (new Vector3(dyes[place].X, dyes[place].Y, dyes[place].Z), normals[place]);
        // Stretched far more down than across, this noise gives narrow, slightly slanting streaks.
        var (pool, hairs) = (noise.Cloud(x / 80f, y / 80f, 3), noise.Cloud((x + 0.25f * y) / 3.5f, y / 45f, 2));
        // Reaches its full 0.75 once red exceeds blue by 0.2; the streaks below then shrink to
        // 0.025 of their strength.
        var warm = Math.Clamp((dye.X - dye.Z) * 5, 0, 1) * 0.75f;                                      // skin and gold do not turn grey
        var facing = Vector3.Dot(normal, light) + 0.10f * pool + 0.20f * hairs * (1 - 1.3f * warm);    // and faces get no scratches
        // The two washes add up to 1, the second starting only where the form has turned well away
        // from the light.
        var dark = 0.62f * Ease.Step(0.14f, -0.02f, facing) + 0.38f * Ease.Step(-0.40f, -0.62f, facing);
        var washed = Vector3.Lerp(dye, lit, Math.Clamp(0.17f + 0.10f * pool + 0.10f * Ease.Step(0.5f, 0.9f, facing), 0, 1));
        shade *= Vector3.Lerp(Vector3.One, new(1.60f, 1.18f, 0.92f), warm);
        return washed * Vector3.Lerp(Vector3.Min(lit * 1.05f, Vector3.One), shade, dark);
    }

    /// <summary>How much ink the brush leaves at each point.</summary>
    float[] Lines(Vector3 light)
    {
        var lines = new float[wide * high];
        // The outermost samples are left out so that all four neighbours exist.
        Parallel.For(1, high - 1, y =>
        {
            for (var x = 1; x < wide - 1; x++)
            {
                var place = y * wide + x;
                if (dyes[place].W == 0) continue;
                var (weight, behind) = (0f, Vector2.Zero);
                foreach (var way in sides)
                {
                    var next = (int)way.X + (int)way.Y * wide;
                    var fall = depths[place] - depths[place + next];
                    // A surface turned aside changes depth quickly without having an edge, so it
                    // is allowed a larger step. At 300 samples a metre the allowance grows from
                    // 0.004 to about 0.037.
                    var steep = 0.004f + 2.5f / scale * (1 - Math.Clamp(normals[place].Z, 0, 1)) * 4;
                    // A deep step gets a full line and a shallow one 0.6. Where depth hardly
                    // changes, normals more than about 57 degrees apart make a faint crease.
                    if (fall > 0.012f + steep) (weight, behind) = (Math.Max(weight, fall > 0.08f ? 1 : 0.6f), behind + way);
                    else if (MathF.Abs(fall) < 0.02f && Vector3.Dot(normals[place], normals[place + next]) < 0.55f)
                        weight = Math.Max(weight, 0.34f);
                }
                if (weight == 0) continue;
                // Directions that cancel out leave zero, which cannot be normalized. Otherwise an
                // edge facing away from the light gives a positive shade and a thicker line;
                // light.Y is negated because rows run down.
                var shade = behind == default ? 0 : Math.Clamp(-Vector2.Dot(Vector2.Normalize(behind), new(light.X, -light.Y)), -1, 1);
                var press = 0.72f + 1.3f * noise.Cloud(x / 130f, y / 130f, 2) + 0.55f * shade;
                // The radius stays between about 0.55 and 7.2 samples.
                Dot(lines, x, y, Math.Clamp(weight * press, 0.16f, 2.1f) * Samples * 1.15f);
            }
        });
        return lines;
    }

    void Dot(float[] lines, int x, int y, float radius)
    {
        var reach = (int)radius + 1;
        for (var down = -reach; down <= reach; down++)
            for (var aside = -reach; aside <= reach; aside++)
            {
                if (x + aside < 0 || x + aside >= wide || y + down < 0 || y + down >= high) continue;
                ref var line = ref lines[(y + down) * wide + x + aside];
                // The greatest value is kept, so overlapping dots do not darken each other. The
                // rim is soft: at a distance equal to the radius the ink is 0.5.
                line = Math.Max(line, Math.Clamp(radius - MathF.Sqrt(aside * aside + down * down) + 0.5f, 0, 1));
            }
    }
}
