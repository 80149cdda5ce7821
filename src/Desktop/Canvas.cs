using Raylib_cs;

namespace Vantor.Desktop;

/// <summary>
/// What the world is drawn on. Whoever has a graphics card draws it twice as wide and high as the window and brings it down
/// onto that, so that every edge, leaf and fold is smooth; else it is the window itself, or a smaller picture that is enlarged.
/// </summary>
static class Canvas
{
    const int Larger = 2;

    /// <summary>The canvas' share of the window's width and height where it is small.</summary>
    const float Smaller = 2 / 3f;

    /// <summary>In a window with more pixels each is too small for stairs to be seen.</summary>
    const int CoarseWindow = 3440 * 1440;

    /// <summary>Seconds in which frames come late, until it is known that there is no time to spare. A land that loads takes less.</summary>
    const double Patience = 4;

    static PictureTarget? picture;
    static double late;

    /// <summary>Whether a small canvas is already seen. Models among widgets then lie on the window itself, and are sharp.</summary>
    static bool isEnlarged;

    /// <summary>The picture that is drawn on; none when that is the window.</summary>
    static PictureTarget? Current => isEnlarged ? null : picture;

    /// <summary>Whether the canvas is wanted larger than the window, as there is time for it.</summary>
    public static bool IsLarge { get; set; }

    /// <summary>Whether the canvas is smaller than the window, as a processor draws that cannot keep pace otherwise.</summary>
    public static bool IsSmall { get; set; }

    /// <summary>How many pixels of the canvas are mixed into one of the window.</summary>
    public static int Samples => Width > Raylib.GetRenderWidth() ? Larger * Larger : 1;

    public static int Width => Current?.Width ?? Raylib.GetRenderWidth();

    public static int Height => Current?.Height ?? Raylib.GetRenderHeight();

    /// <summary>Begins a frame.</summary>
    /// <param name="canBeSmall">Whether nobody looks at faces from near, who would miss the pixels.</param>
    public static void Begin(bool canBeSmall = true)
    {
        var (width, height) = (Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        var wanted = IsLarge && width * height <= CoarseWindow ? (width * Larger, height * Larger)
            : IsSmall && canBeSmall ? ((int)MathF.Ceiling(width * Smaller), (int)MathF.Ceiling(height * Smaller)) : default;
        if (wanted != (picture?.Width ?? 0, picture?.Height ?? 0))
        {
            Dispose();
            if (wanted != default) picture = new(wanted.Item1, wanted.Item2, hasDepth: true);
        }
        isEnlarged = false;
        Resume();
    }

    /// <summary>Draws on the canvas again, after something else was painted.</summary>
    public static void Resume()
    {
        if (Current is not { } canvas) BeginWindow();
        else canvas.Begin();
    }

    static void BeginWindow()
    {
        Rlgl.DisableFramebuffer();
        Rlgl.Viewport(0, 0, Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
    }

    /// <summary>Copies what the canvas shows so far.</summary>
    public static void CopyTo(PictureTarget copy)
    {
        copy.Take(Current);
        Resume();
    }

    /// <summary>Goes on with what the window shows, for models that stand among widgets. What the models leave free comes back unchanged.</summary>
    public static void GoOn()
    {
        Current?.Take(null);
        Resume();
    }

    /// <summary>Brings the canvas into the window, on which is drawn from now on.</summary>
    public static void Show()
    {
        Rlgl.DrawRenderBatchActive();
        if (Current is not { } canvas) return;
        BeginWindow();
        Rlgl.DisableColorBlend();
        // Each pixel of the window looks right between four of a large canvas, and so mixes them evenly.
        Raylib.DrawTexturePro(canvas.Content, new(0, 0, canvas.Width, -canvas.Height),
            new(0, 0, Raylib.GetRenderWidth(), Raylib.GetRenderHeight()), default, 0, Raylib_cs.Color.White);
        Rlgl.DrawRenderBatchActive();
        Rlgl.EnableColorBlend();
        isEnlarged = canvas.Width < Raylib.GetRenderWidth();
    }

    /// <summary>
    /// Takes notice of how long a frame took, and gives up on being large where the card cannot keep pace. Where a processor draws, the canvas
    /// becomes small then.
    /// </summary>
    public static void Notice(double seconds)
    {
        const double due = 1.0 / FrameClock.FramesPerSecond, standstill = 0.5;               // which tells nothing of the frames after it
        late = seconds > due * 1.2 ? late + Math.Min(seconds, standstill) : Math.Max(late - seconds / 2, 0);
        if (late <= Patience) return;
        IsLarge = false;
        IsSmall = !Display.HasGraphicsCard;
    }

    public static void Dispose()
    {
        picture?.Dispose();
        (picture, isEnlarged, late) = (null, false, 0);
    }
}
