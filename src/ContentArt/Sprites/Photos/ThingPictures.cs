using System.Reflection;
using SkiaSharp;
using Vantor.ContentArt.Modelling;
using Vantor.Engine;

namespace Vantor.ContentArt;

/// <summary>
/// Pictures of things in the world, taken of the very models that are worn, carried, ridden or followed there. A sprite's number names the model.
/// </summary>
sealed partial class ThingPictures
{
    readonly Dictionary<string, string> files;
    readonly ModelTextures textures = new();
    readonly Dictionary<string, Action<Sketch, SpriteRow>> all;

    /// <param name="models">The finished models, by bundle and file name.</param>
    public ThingPictures(IEnumerable<(string Bundle, string File, string Path)> models)
    {
        files = models.ToDictionary(static made => $"{made.Bundle}/{made.File}", static made => made.Path);
        all = Methods.ToDictionary(static method => method.Name, method => method.CreateDelegate<Action<Sketch, SpriteRow>>(this));
    }

    /// <summary>The kinds of pictures: each public method with these parameters takes one.</summary>
    static IEnumerable<MethodInfo> Methods => typeof(ThingPictures).GetMethods(BindingFlags.Instance | BindingFlags.Public)
        .Where(static method => method.ReturnType == typeof(void));

    public static bool Knows(SpriteRow row) => Methods.Any(method => method.Name == row.Drawing);

    public Action<Sketch, SpriteRow>? Find(SpriteRow row) => all.GetValueOrDefault(row.Drawing);

    List<ModelFace> Faces(SpriteRow row, string bundle, params IEnumerable<string> models) => Faces(row, bundle, models, mesh: null);

    /// <param name="mesh">The name of the only mesh that is seen, or null: a hat has one for the hair below it.</param>
    List<ModelFace> Faces(SpriteRow row, string bundle, IEnumerable<string> models, string? mesh) =>
        new ModelScene(textures, models.Select(model => files.GetValueOrDefault($"{bundle}/{model}.glb")
            ?? throw new ContentError($"{row.Source}: there is no model {model} for the sprite {row.Name}"))).Faces(mesh: mesh);

    /// <summary>Takes a picture of a model that fills the square, before a faint light that parts it from dark ground.</summary>
    /// <param name="view">Turns the model so that its front faces the viewer.</param>
    static void Take(Sketch sketch, IReadOnlyCollection<ModelFace> faces, Matrix4x4 view)
    {
        using var picture = Take(faces, view, (int)(sketch.Width * SpriteSheet.Scale));
        Show(sketch, picture, margin: 2);
    }

    /// <param name="size">Pixels in the sprite. The picture is drawn larger and then made smaller, so that patterns stay calm.</param>
    static SKImage Take(IReadOnlyCollection<ModelFace> faces, Matrix4x4 view, int size)
    {
        var bounds = Bounds.Empty;
        foreach (var face in faces)
            bounds = bounds.With(Vector3.Transform(face.A.Position, view)).With(Vector3.Transform(face.B.Position, view))
                .With(Vector3.Transform(face.C.Position, view));

        var height = Math.Max(bounds.Size.X, bounds.Size.Y);
        var canvas = new ModelCanvas(2 * size, view * Matrix4x4.CreateTranslation(-bounds.Center), height, samples: 2)
        {
            Sun = new(-1.02f, 1.1f, 1.06f), Rim = 0.62f,
        };
        foreach (var face in faces)
        {
            canvas.Fill(face with { IsTwoSided = false });
            canvas.Fill(Lining(face, height * 0.003f));
        }
        using var picture = canvas.ToBitmap();
        return SKImage.FromBitmap(picture);
    }

    static void Show(Sketch sketch, SKImage picture, float margin)
    {
        using var outline = SKImageFilter.CreateDropShadow(0, 0, 0.6f, 0.6f, Palette.Ink.Faded(0.9f));
        using var shadow = SKImageFilter.CreateDropShadow(0, 0, 2.6f, 2.6f, Palette.LightBrass.Faded(0.5f), outline);
        using var paint = new SKPaint { ImageFilter = shadow };
        sketch.Canvas.DrawImage(picture, sketch.Area.Inset(margin), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear), paint);
    }

    /// <summary>The dark back of a triangle, a little behind its front.</summary>
    static ModelFace Lining(in ModelFace face, float behind)
    {
        return face with { A = Back(face.A), B = Back(face.C), C = Back(face.B), Tint = face.Tint * new Vector4(0.45f, 0.45f, 0.5f, 1),
            IsTwoSided = false, Shine = 0 };

        ModelVertex Back(in ModelVertex vertex) =>
            vertex with { Position = vertex.Position + vertex.Normal * behind, Normal = -vertex.Normal };
    }

    static ModelFace Moved(in ModelFace face, in Matrix4x4 by) =>
        face with { A = Moved(face.A, by), B = Moved(face.B, by), C = Moved(face.C, by) };

    static ModelVertex Moved(in ModelVertex vertex, in Matrix4x4 by) =>
        vertex with { Position = Vector3.Transform(vertex.Position, by), Normal = Vector3.TransformNormal(vertex.Normal, by) };

    static Matrix4x4 Turned(float aside, float down = 0) =>
        Matrix4x4.CreateRotationY(aside * MathF.PI / 180) * Matrix4x4.CreateRotationX(down * MathF.PI / 180);
}
