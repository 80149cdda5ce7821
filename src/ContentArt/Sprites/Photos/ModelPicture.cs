/*
 * Turns command-line arguments into one PNG made of square views. The arguments are read into
 * options and model files, a ModelScene supplies the triangles for a moment, and each view is
 * drawn on its own ModelCanvas and copied into its cell. The point looked at and the height shown
 * are settled at the first frame, before any view is drawn, and then stay the same for the whole
 * picture.
 */
using System.Globalization;
using SkiaSharp;

namespace Vantor.ContentArt;

/// <summary>
/// Draws finished model files into a picture without a window or a graphics card: one view beside the other, or the
/// frames of a motion.
/// </summary>
public sealed class ModelPicture
{
    public const string Usage = """
        --preview OUT.png [--clip MOTION.anim.glb] [--frames 8] [--turn 0,40,90,180] [--size 360] [--look x,y,z] [--height 2.2] MODEL.glb...
          --turn    degrees by which the model turns to its left, one view for each; with --clip one row for each
          --look    the point in the picture's middle, --height how many metres it shows; else the whole model
        """;

    readonly ModelScene scene;
    readonly float[] turns;
    readonly int size;
    readonly int frames;
    Vector3? look;
    float? height;

    /// <summary>Draws a picture as the arguments behind "--preview" ask for it.</summary>
    public static void Run(ReadOnlySpan<string> arguments)
    {
        var options = new Dictionary<string, string>();
        var files = new List<string>();
        // The first argument is the output, so reading starts at 1. An option takes the next
        // argument whatever it looks like, so "--turn -40,0" works; a repeated option keeps its
        // last value, and one at the very end counts as a file.
        for (var i = 1; i < arguments.Length; i++)
            if (arguments[i].StartsWith("--", StringComparison.Ordinal) && i
                + 1 < arguments.Length) options[arguments[i][2..]] = arguments[++i];
            else files.Add(arguments[i]);
        if (arguments.IsEmpty || files.Count == 0) throw new ContentError(Usage);

        // Drawing ends before the output is created, so a model that fails to load leaves an
        // earlier picture untouched.
        using var picture = new ModelPicture(files, options).Draw();
        using var file = File.Create(arguments[0]);
        picture.Encode(file, SKEncodedImageFormat.Png, 100);
    }

    ModelPicture(List<string> files, Dictionary<string, string> options)
    {
        // The scene comes first, because the defaults below depend on whether it has a motion.
        // Without a clip there is one frame, whatever "--frames" says.
        scene = new(new(), files, options.GetValueOrDefault("clip"));
        frames = scene.HasMotion ? int.Parse(options.GetValueOrDefault("frames", "8"), CultureInfo.InvariantCulture) : 1;
        size = int.Parse(options.GetValueOrDefault("size", "360"), CultureInfo.InvariantCulture);
        turns = Numbers(options.GetValueOrDefault("turn", scene.HasMotion ? "50" : "0,40,90,180"));
        // Needs at least three numbers; fewer make the constructor throw.
        if (options.TryGetValue("look", out var point)) look = new Vector3(Numbers(point));
        if (options.TryGetValue("height", out var metres)) height = Numbers(metres)[0];
    }

    static float[] Numbers(string text) =>
        [.. text.Split(',').Select(number => float.Parse(number, CultureInfo.InvariantCulture))];

    SKBitmap Draw()
    {
        // With a motion, time runs to the right and turns run downwards: 8 frames and 2 turns at
        // size 360 give 2880 by 720 pixels.
        var columns = scene.HasMotion ? frames : turns.Length;
        var rows = scene.HasMotion ? turns.Length : 1;
        var picture = new SKBitmap(columns * size, rows * size, SKColorType.Rgba8888, SKAlphaType.Opaque);
        using var canvas = new SKCanvas(picture);
        for (var frame = 0; frame < frames; frame++)
        {
            // The last frame falls on the motion's end: with 8 frames, frame 7 is at the full
            // duration. A single frame shows time 0, as the divisor is at least 1.
            var faces = scene.Faces(scene.Duration * frame / Math.Max(frames - 1, 1));
            Frame(faces);
            for (var turn = 0; turn < turns.Length; turn++)
            {
                using var view = View(faces, turns[turn]);
                canvas.DrawBitmap(view, (scene.HasMotion ? frame : turn) * size, (scene.HasMotion ? turn : 0) * size,
                    new SKSamplingOptions());
            }
        }
        return picture;
    }

    /// <summary>Sets the section of all frames from the first frame's model, unless the arguments name one.</summary>
    void Frame(List<ModelFace> faces)
    {
        // Later frames return here, so the model moves within a fixed section instead of being
        // centred anew each time.
        if (look is not null && height is not null) return;
        var bounds = Engine.Bounds.Empty;
        foreach (var face in faces) bounds = bounds.With(face.A.Position);
        look ??= bounds.Center;
        // The diagonal of the footprint counts as width, so that the model fits at any turn. A
        // model 0.6 wide, 1.8 high and 0.4 deep has a diagonal of 0.72, so 1.8 * 1.12 = 2.016
        // metres are shown.
        height ??= Math.Max(bounds.Size.Y, new Vector2(bounds.Size.X, bounds.Size.Z).Length()) * 1.12f;
    }

    SKBitmap View(List<ModelFace> faces, float turn)
    {
        // The view is from slightly above, so that the ground shows where the feet stand.
        var matrix = Matrix4x4.CreateTranslation(-look!.Value) * Matrix4x4.CreateRotationY(turn * MathF.PI / 180) * Matrix4x4.CreateRotationX(0.12f);
        var canvas = new ModelCanvas(size, matrix, height!.Value);
        // Background, ground, model: this order matters, because dots ignore and leave no depth.
        // Marks drawn last would lie over the feet.
        canvas.Clear(new(0.80f, 0.79f, 0.75f), new(0.60f, 0.60f, 0.58f));
        Ground(canvas);
        foreach (var face in faces) canvas.Fill(face);
        return canvas.ToBitmap();
    }

    /// <summary>Draws a mark at every half metre of the ground.</summary>
    static void Ground(ModelCanvas canvas)
    {
        // Nine lines each way, from -2 to 2 metres, made of dots one centimetre apart at height 0.
        for (var line = -4; line <= 4; line++)
            for (var step = -200; step <= 200; step++)
            {
                canvas.Dot(new(line * 0.5f, 0, step * 0.01f), new(0.52f, 0.52f, 0.50f));
                canvas.Dot(new(step * 0.01f, 0, line * 0.5f), new(0.52f, 0.52f, 0.50f));
            }
    }
}
