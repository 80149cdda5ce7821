using System.Runtime.InteropServices;
using SkiaSharp;
using Vantor.ContentArt.Creatures;
using Vantor.ContentArt.Modelling;
using Vantor.ContentArt.People;
using Vantor.Engine;

namespace Vantor.ContentArt.Effects;

/// <summary>
/// The great fox's fur: many thin skins over one another, each with fewer and finer hairs than the one below, so that its outline is soft.
/// </summary>
static partial class GreatFox
{
    const int Layers = 26;
    /// <summary>Metres up to which hair is short: it is fine and needs few layers.</summary>
    const float Short = 0.085f;

    /// <summary>Metres by which the lowest layer is sure to lie over the skin.</summary>
    const float Clear = 0.007f;

    public const string FurFile = "FoxFur.tile.png";

    static readonly Noise tufts = new(31);

    static readonly Color
        duskRoot = Dyes.Hex("1E1050"), duskTip = Dyes.Hex("6246CC"), moonRoot = Dyes.Hex("2E2070"), moonTip = Dyes.Hex("A390EC");

    static readonly Surface fur = new("Fox fur") { Shader = "Ink", Texture = FurFile, IsSeeThrough = true };

    /// <param name="body">The clay with jaw and ears, which are meshes of their own.</param>
    static MeshSketch Fur(Beast beast, Clay clay, MeshSketch body)
    {
        var (pelt, skin, toHead) = (new MeshSketch(), clay.Skin(5000), ToHead(beast));
        for (var i = 0; i < body.Corners.Length; i += 3)
            if (body.Corners[i].Bones.A == beast.Rig["Jaw"] || Vector3.Transform(body.Corners[i].Position, toHead).Y > breed.Face.Skull * 0.5f)
                skin.Triangle(body.Corners[i], body.Corners[i + 1], body.Corners[i + 2]);
        HidePainter.Lay(skin, 1.3f);
        var corners = skin.Corners.ToArray();
        var hairs = corners.Select(corner => HairAt(beast, Vector3.Transform(corner.Position, toHead), corner)).ToArray();
        var longest = Enumerable.Range(0, corners.Length / 3).Select(i => hairs.Skip(i * 3).Take(3).Max(static hair => hair.Length)).ToArray();
        for (var i = 0; i < corners.Length; i++)
            if (longest[i / 3] < Short) corners[i].TexCoord *= 2;
        for (var layer = 1; layer <= Layers; layer++)
            for (var i = 0; i < corners.Length; i += 3)
                if (longest[i / 3] >= Short || layer % 3 == 0) pelt.Triangle(Raised(i, layer), Raised(i + 1, layer), Raised(i + 2, layer), fur);
        return pelt;

        Corner Raised(int i, int layer)
        {
            var (corner, (length, way, pale)) = (corners[i], hairs[i]);
            var (up, stands) = ((float)layer / Layers, Math.Clamp(length / 0.14f, 0.15f, 1));
            return corner with
            {
                Position = corner.Position + corner.Normal * (Clear + length * stands * (0.75f * up - 0.25f * up * up))
                    + way * (length * MathF.Pow(up, 1.5f)),
                Color = Hue(corner, up, pale).WithAlpha(1 - 0.74f * up),
            };
        }
    }

    static Matrix4x4 ToHead(Beast beast) =>
        Matrix4x4.Invert(beast.HeadFrame, out var toHead) ? toHead : throw new InvalidOperationException("The head has no size");

    static bool IsEar(Vector3 spot) => spot.Y > breed.Face.Skull * 0.95f && spot.Z > -0.1f;

    /// <summary>The colour of hair: dark at its roots, and where it faces down.</summary>
    static Color Hue(in Corner corner, float up, float pale)
    {
        var lit = 0.64f + 0.36f * corner.Normal.Y + 0.34f * Math.Max(corner.Normal.Z, 0);
        return Color.Lerp(Color.Lerp(duskRoot, moonRoot, pale), Color.Lerp(duskTip, moonTip, pale), up * Math.Clamp(lit, 0.2f, 1));
    }

    /// <summary>The colour of the skin, which shows between hair; only the nose is bare.</summary>
    static Color SkinAt(Beast beast, in Corner corner)
    {
        var spot = Vector3.Transform(corner.Position, ToHead(beast));
        return spot.Z > 0.93f ? corner.Color.WithAlpha(1) : Hue(corner, 0.45f, HairAt(beast, spot, corner).Pale);
    }

    /// <summary>The hair at a place: its length in metres, its direction, and how pale it is, from 0 to 1.</summary>
    /// <param name="spot">The place in the space of the head.</param>
    static (float Length, Vector3 Way, float Pale) HairAt(Beast beast, Vector3 spot, in Corner corner)
    {
        var (at, high) = (corner.Position, corner.Position.Y / beast.Height);
        var (neck, head) = (beast.Rig.Joint("Neck 1"), beast.Rig.Joint("Head"));
        var along = Math.Clamp(Vector3.Dot(at - neck, head - neck) / (head - neck).LengthSquared(), 0, 1);
        var throat = Ease.Step(0.62f, 0.30f, Vector3.Distance(at, Vector3.Lerp(neck, head, along))) * Ease.Step(-0.1f, 0.15f, at.Z - neck.Z + 0.25f)
            * Ease.Step(0.10f, -0.05f, spot.Y);
        var face = Ease.Step(0.05f, 0.30f, spot.Z) * Ease.Step(-0.45f, -0.25f, spot.Y);
        var cheek = face * Ease.Step(0.44f, 0.26f, spot.Z) * Ease.Step(0.09f, 0.17f, MathF.Abs(spot.X)) * Ease.Step(0.10f, -0.02f, spot.Y);
        var length = Ease.Mix(0.12f, 0.36f, throat) * Ease.Mix(0.16f, 1, Ease.Step(0.28f, 0.62f, high));
        length = Ease.Mix(length, Ease.Mix(0.065f, 0.035f, Ease.Step(0.25f, 0.60f, spot.Z)), face);
        length = Ease.Mix(length, 0.26f, cheek) * (1 + 0.42f * tufts.Cloud(at.X * 7 + at.Z * 5, at.Y * 4 - at.Z * 3, 2));
        if (IsEar(spot)) return (0.05f, new(0, 1, -0.2f), corner.Normal.Z > 0.2f ? 0.6f : 0.2f);
        var way = Vector3.Lerp(new(0, -0.45f, -0.8f), new(0, -1, -0.1f), throat);
        way = Vector3.Lerp(way, new(MathF.Sign(at.X) * 0.25f, 0.15f, -1), face);
        way = Vector3.Lerp(way, new(MathF.Sign(at.X) * 0.7f, -0.55f, -0.5f), cheek);

        way -= corner.Normal * Math.Min(Vector3.Dot(way, corner.Normal), 0);                       // no hair grows into the skin

        // Lips, cheeks and brows are pale; around the eyes and along the nose the fur is dark.
        var (aside, eye) = (MathF.Abs(spot.X), breed.Face.Skull * 0.62f);
        var brow = Ease.Step(0.07f, 0.03f, Vector3.Distance(new(aside, spot.Y, spot.Z), new(eye * 0.7f, 0.15f, breed.Face.Stop - 0.06f)));
        var lips = face * Ease.Step(0.05f, -0.01f, spot.Y + 0.06f * Ease.Step(0.4f, 0.9f, spot.Z));
        return (length, way, Math.Max(throat * Ease.Step(-0.2f, 0.4f, corner.Normal.Z), Math.Max(cheek, Math.Max(brow, lips))));
    }

    /// <summary>Paints the picture of hairs seen from their ends, each highest in its middle.</summary>
    public static byte[] FurPicture()
    {
        const int Size = 256, Across = 34;
        var (chance, pixels) = (new RepeatingNoise(9), new byte[Size * Size * 4]);
        for (var y = 0; y < Size; y++)
            for (var x = 0; x < Size; x++)
            {
                var (u, v, high, light) = ((float)x / Size * Across, (float)y / Size * Across, 0f, 0f);
                for (var row = (int)v - 1; row <= (int)v + 1; row++)
                    for (var column = (int)u - 1; column <= (int)u + 1; column++)
                    {
                        var (a, b) = ((column + Across) % Across, (row + Across) % Across);
                        var (aside, down) = (column + 0.5f + 0.45f * chance.Chance(a, b) - u, row + 0.5f + 0.45f * chance.Chance(a + 100, b) - v);
                        var hair = (0.78f + 0.34f * chance.Chance(a, b + 100)) * (1.45f - 1.5f * MathF.Sqrt(aside * aside + down * down));
                        if (hair > high) (high, light) = (hair, chance.Chance(a + 50, b + 50));
                    }
                var i = (y * Size + x) * 4;
                (pixels[i], pixels[i + 2], pixels[i + 3]) = ((byte)(128 + 26 * light), 255, (byte)(Math.Clamp(high, 0, 1) * 255));
            }
        using var bitmap = new SKBitmap(new SKImageInfo(Size, Size, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        Marshal.Copy(pixels, 0, bitmap.GetPixels(), pixels.Length);
        return bitmap.ToPng();
    }
}
