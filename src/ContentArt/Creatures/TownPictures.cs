using SkiaSharp;
using Vantor.ContentArt.Modelling;
using Vantor.ContentArt.People;
using Vantor.Engine;

namespace Vantor.ContentArt.Creatures;

/// <summary>One picture for the painted faces of all who live in the towns, and another one for their clothes.</summary>
static class TownPictures
{
    const string Faces = "TownFaces.png", Cloth = "Townspeople.png";

    const int Columns = 3, Width = 1024, Height = 5 * PatternExtensions.FaceHeight;

    /// <summary>A white place beside the faces, for skin that nothing is painted on.</summary>
    static readonly Vector2 bare = new(Width - 20, 20);

    public static readonly Surface FaceSurface = new("TownFaces") { Texture = Faces }, ClothSurface = new("Townspeople") { Texture = Cloth };

    public static void Paint(ContentOutput output)
    {
        output.Add(ContentOutput.Resources, Cloth, PeopleModels.Paint(Figure.Man));

        using var surface = SKSurface.Create(new SKImageInfo(Width, Height, SKColorType.Rgba8888, SKAlphaType.Opaque));
        surface.Canvas.Clear(SKColors.White);
        foreach (var face in Enum.GetValues<TownFace>())
        {
            var (look, place) = (FaceLook.Of(face), PlaceOf(face));
            surface.Canvas.Save();
            surface.Canvas.Translate(place.X, place.Y);
            FacePainter.Paint(surface.Canvas, look, SkinOf(look));
            surface.Canvas.Restore();
        }
        using var picture = surface.Snapshot();
        output.Add(ContentOutput.Resources, Faces, picture.ToPng());
    }

    static Vector2 PlaceOf(TownFace face) =>
        new((int)face % Columns * PatternExtensions.FaceWidth, (int)face / Columns * PatternExtensions.FaceHeight);

    public static Color SkinOf(FaceLook look) => look.Tanned(PeopleModels.Skin(look.IsWoman ? Figure.Woman : Figure.Man));

    /// <summary>Moves a head's places in the picture from the first face of its people to its own face.</summary>
    public static MeshSketch Painted(MeshSketch head, TownFace face) => head.Texture(corner =>
    {
        var pixel = corner.TexCoord * PatternExtensions.PictureSize;
        return (pixel.Y < PatternExtensions.FaceHeight ? pixel + PlaceOf(face) : bare) / new Vector2(Width, Height);
    });
}
