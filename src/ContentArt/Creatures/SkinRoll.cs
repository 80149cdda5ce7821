using SkiaSharp;
using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt.Creatures;

/// <summary>
/// A body's skin unrolled into one picture, so that it can be painted with what its triangles are too coarse for. Each part is wound round an axis
/// of its own; the parts lie below each other, and the picture goes on beyond its left and right edges.
/// </summary>
/// <param name="strips">The strips from the top of the picture. Those of limbs are for the left side, and the right one wears the same.</param>
sealed class SkinRoll(Rig rig, params IReadOnlyList<SkinRoll.Strip> strips)
{
    public const int Wide = 512, High = 1024;

    /// <param name="Bones">The endings of the names of bones that move this part.</param>
    /// <param name="From">The point where the axis begins and the strip has its upper edge; it leads to <paramref name="To"/>.</param>
    /// <param name="Rows">How high it is, as a share of the picture.</param>
    public sealed record Strip(string[] Bones, Vector3 From, Vector3 To, float Rows)
    {
        readonly Vector3 along = (To - From).Normalized();

        /// <summary>The direction of the body's front across a part's axis; the middle of the picture shows it.</summary>
        Vector3 Ahead => (Vector3.UnitZ - along * along.Z).Normalized();
        Vector3 Aside => Vector3.Cross(along, Ahead);

        public (float Around, float Down) Find(Vector3 point)
        {
            var from = point - From;
            return (MathF.Atan2(Vector3.Dot(from, Aside), Vector3.Dot(from, Ahead)) / MathF.Tau + 0.5f,
                Math.Clamp(Vector3.Dot(from, along) / Vector3.Distance(From, To), 0.01f, 0.99f));
        }

        public (Vector3 Inside, Vector3 Way) Ray(float around, float down)
        {
            var (sin, cos) = MathF.SinCos((around - 0.5f) * MathF.Tau);
            return (Vector3.Lerp(From, To, down), Ahead * cos + Aside * sin);
        }
    }

    /// <summary>A speck that stays white, for whatever is not skin.</summary>
    public static readonly Vector2 Bare = new(1.5f / Wide, 1.5f / High);

    /// <summary>Gives each corner of a body its place in the picture.</summary>
    public MeshSketch Lay(MeshSketch body)
    {
        var corners = body.Corners;
        for (var i = 0; i < corners.Length; i += 3)
        {
            var triangle = corners.Slice(i, 3);
            var (strip, top) = StripOf(triangle[0].Bones);
            var isRight = (triangle[0].Position + triangle[1].Position + triangle[2].Position).X < 0;
            var first = 0f;
            for (var corner = 0; corner < 3; corner++)
            {
                var at = triangle[corner].Position;
                if (strip.From.X > 0 && isRight) at.X = -at.X;
                var (around, down) = strip.Find(at);
                if (corner == 0) first = around;
                else if (MathF.Abs(around - first) > 0.5f) around += MathF.Sign(first - around);
                triangle[corner].TexCoord = new(around, top + down * strip.Rows);
            }
        }
        return body;
    }

    (Strip Strip, float Top) StripOf(in BoneShares bones)
    {
        var name = rig.Name(bones.A);
        var top = 0f;
        foreach (var strip in strips)
        {
            if (Array.Exists(strip.Bones, name.EndsWith)) return (strip, top);
            top += strip.Rows;
        }
        return (strips[0], 0);
    }

    /// <param name="paint">The colour of a point on the clay. The less opaque it is, the less it takes of the body's own colour.</param>
    public byte[] Paint(Clay clay, Func<Vector3, Vector3, Color> paint)
    {
        using var picture = new SKBitmap(Wide, High, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        var pixels = new byte[Wide * High * 4];
        Parallel.For(0, High, row =>
        {
            var (down, place) = ((row + 0.5f) / High, 0);
            while (place < strips.Count - 1 && down > strips[place].Rows) down -= strips[place++].Rows;
            for (var column = 0; column < Wide; column++)
            {
                var (inside, way) = strips[place].Ray((column + 0.5f) / Wide, down / strips[place].Rows);
                var (at, outwards) = clay.Touch(clay.Above(inside, way, 0));
                var color = row < 4 && column < 4 ? Color.White : paint(at, outwards);
                var pixel = pixels.AsSpan((row * Wide + column) * 4);
                (pixel[0], pixel[1], pixel[2], pixel[3]) = (Byte(color.R), Byte(color.G), Byte(color.B), Byte(color.A));
            }
        });
        pixels.CopyTo(picture.GetPixelSpan());
        return picture.ToPng();

        static byte Byte(float share) => (byte)(Math.Clamp(share, 0, 1) * 255);
    }
}
