using SkiaSharp;
using Vantor.ContentArt.People;
using Vantor.Engine;

namespace Vantor.ContentArt.Folk;

/// <summary>
/// The painted faces of townspeople, who share their people's picture. Its three faces are a shaven man's, a woman's and a bearded man's here.
/// </summary>
static class FolkFaces
{
    const int Shaven = 1, Womans = 2, Bearded = 3;

    /// <summary>
    /// The looks of the three faces. Eyes are calm and lids unpainted: from some steps away, heroes' eyes would be all that one sees.
    /// </summary>
    static readonly FaceLook[] looks =
    [
        FaceLook.Of(1, isWoman: false, 1) with
            { Openness = 10.4f, EyeWidth = 0.96f, Slant = 4, Brow = 6.4f, Frown = 2, Arch = 3.4f, Smile = 2.6f, Tan = -0.10f, Iris = brown },
        FaceLook.Of(1, isWoman: true, 1) with
            { Openness = 10.6f, EyeWidth = 0.92f, Slant = 3, Brow = 3.8f, Frown = 1, Arch = 4, Smile = 3, Fullness = 0.05f, Tan = -0.25f,
                Iris = brown,
            Lips = new(0xFFC46A60), Shadow = new(0xFFC08070) },
        FaceLook.Of(1, isWoman: false, 3) with { Openness = 10.4f, EyeWidth = 0.94f, Brow = 6.8f, Frown = 2, Tan = 0.04f, HasScar = false },
    ];

    static SKColor brown => new(0xFF4E3424);

    /// <param name="isPrinted">Whether the clothes are those of a feast, with its prints.</param>
    public static byte[] Paint(int tribe, bool isPrinted = false)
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

        // Clear pixels keep their colour in the copy: what is clear in this picture takes no dye.
        using var picture = SKBitmap.Decode(PeopleModels.Paint(Figure.Man, tribe),
            new SKImageInfo(PatternExtensions.PictureWidth, PatternExtensions.PictureHeight, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        for (var row = 0; row < Height; row++)
            faces.GetPixelSpan().Slice(row * faces.RowBytes, faces.RowBytes).CopyTo(picture.GetPixelSpan()[(row * picture.RowBytes)..]);
        if (isPrinted) new Prints(tribe).Over(picture);
        return picture.ToPng();
    }

    /// <summary>The number of the painted face that fits somebody, from 1.</summary>
    public static int Of(FaceLook shape) => shape.IsWoman ? Womans : shape.Beard == Beard.None ? Shaven : Bearded;

    /// <summary>A head with its own form, and with eyes, brows and lips where the painted face has them.</summary>
    public static FaceLook Fitted(FaceLook shape)
    {
        var painted = looks[Of(shape) - 1];
        return painted with
        {
            Jaw = shape.Jaw, ChinWidth = shape.ChinWidth, Roundness = shape.Roundness, Chin = shape.Chin, Nose = shape.Nose,
            Cheeks = shape.Cheeks, Hair = shape.Hair,
        };
    }

    /// <summary>The skin colour of everybody with a painted face.</summary>
    public static Color Skin(int face) => looks[face - 1].Tanned(PeopleModels.Skin(face == Womans ? Figure.Woman : Figure.Man));
}
