using SkiaSharp;
using Vantor.ContentArt.People;
using Vantor.Engine;

namespace Vantor.ContentArt.Folk;

/// <summary>Everybody in a town shares its people's picture. Its three faces are a shaven man's, a woman's and a bearded man's here.</summary>
static class FolkFaces
{
    const int Shaven = 1, Womans = 2, Bearded = 3;

    static readonly FaceLook[] looks = [FaceLook.Of(1, isWoman: false, 1), FaceLook.Of(1, isWoman: true, 1), FaceLook.Of(1, isWoman: false, 3)];

    public static byte[] Paint(int tribe)
    {
        const int Width = PatternExtensions.FaceWidth, Height = PatternExtensions.FaceHeight;
        using var faces = new SKBitmap(new SKImageInfo(looks.Length * Width, Height, SKColorType.Rgba8888, SKAlphaType.Opaque));
        using (var canvas = new SKCanvas(faces))
            foreach (var (i, look) in looks.Index())
            {
                canvas.Save();
                canvas.Translate(i * Width, 0);
                FacePainter.Paint(canvas, look, Skin(i + 1));
                canvas.Restore();
            }

        // Clear pixels must keep their colour: what is clear there takes no dye.
        using var picture = SKBitmap.Decode(PeopleModels.Paint(Figure.Man, tribe),
            new SKImageInfo(PatternExtensions.PictureWidth, PatternExtensions.PictureHeight, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        for (var row = 0; row < Height; row++)
            faces.GetPixelSpan().Slice(row * faces.RowBytes, faces.RowBytes).CopyTo(picture.GetPixelSpan()[(row * picture.RowBytes)..]);
        return picture.ToPng();
    }

    /// <summary>Which of them somebody wears, from 1.</summary>
    public static int Of(FaceLook shape) => shape.IsWoman ? Womans : shape.Beard == Beard.None ? Shaven : Bearded;

    /// <summary>The skin of all who wear it.</summary>
    public static Color Skin(int face) => looks[face - 1].Tanned(PeopleModels.Skin(face == Womans ? Figure.Woman : Figure.Man));
}
