namespace Vantor.Engine;

/// <summary>A rectangle in logical pixels, measured from the upper left corner.</summary>
public readonly record struct OverlayArea(float X, float Y, float Width, float Height)
{
    public bool Contains(Vector2 point) => point.X >= X && point.X < X + Width && point.Y >= Y && point.Y < Y + Height;
}

public enum OverlayKind { Box, Button, PressedButton, ScrollBar }

/// <summary>One rectangle of the overlay, as the window draws it.</summary>
/// <param name="Clip">The part of the screen that it may cover.</param>
/// <param name="Text">Stands in the middle of the area; a scroll bar has none.</param>
public readonly record struct OverlayItem(OverlayKind Kind, OverlayArea Area, OverlayArea Clip, Label? Text)
{
    /// <summary>Fills an older geometry with the letters, as seen from the middle of the area with y up.</summary>
    public void FillText(WidgetGeometry geometry)
    {
        geometry.Clear();
        Text?.Fill(geometry, Text.Color);
    }
}

/// <summary>
/// Boxes and buttons that developer scenes draw and ask at once, each frame anew, in <c>DrawOverlay</c> of their
/// components. The game's own screens use widgets.
/// </summary>
public sealed class DebugOverlay
{
    /// <summary>Logical pixels by which a finger may move and still press a button; beyond them it has scrolled.</summary>
    const float TapReach = 10;

    const float WheelStep = 60, BarWidth = 6;

    readonly List<OverlayItem> items = [];
    readonly List<Label> texts = [];
    OverlayArea clip;
    OverlayItem? bar;
    Vector2 offset;
    Vector2 pressed, finger, movement;
    bool isDown, wasLifted;
    int textsUsed;
    Texture? letters;

    public static float Width => App.ScreenSize.X;

    public static float Height => App.ScreenSize.Y;

    public IReadOnlyList<OverlayItem> Items => items;

    /// <summary>Draws a frame with a text in it.</summary>
    public void Box(OverlayArea area, string text) => Add(OverlayKind.Box, area, text);

    /// <summary>Draws a frame that can be pressed.</summary>
    /// <returns>Whether it was pressed in this frame.</returns>
    public bool Button(OverlayArea area, string text)
    {
        var shown = Add(OverlayKind.Button, area, text);
        if (!(shown.Contains(pressed) && clip.Contains(pressed) && Vector2.Distance(pressed, finger) < TapReach)) return false;
        if (isDown) items[^1] = items[^1] with { Kind = OverlayKind.PressedButton };
        return wasLifted;
    }

    /// <summary>Begins an area that shows a part of a larger one. What follows is placed in the larger one.</summary>
    /// <param name="position">How far it is scrolled, as this returned it last.</param>
    public Vector2 BeginScroll(OverlayArea area, Vector2 position, Vector2 content)
    {
        if (isDown && area.Contains(pressed)) position -= movement;
        if (area.Contains(finger)) position.Y -= Input.Axis("Mouse ScrollWheel") * WheelStep;
        var room = Vector2.Max(content - new Vector2(area.Width, area.Height), Vector2.Zero);
        position = Vector2.Clamp(position, Vector2.Zero, room);

        if (room.Y > 0)
        {
            var length = area.Height * area.Height / content.Y;
            var top = area.Y + (area.Height - length) * position.Y / room.Y;
            bar = new(OverlayKind.ScrollBar, new(area.X + area.Width - BarWidth, top, BarWidth, length), area, null);
        }
        clip = area;
        offset = new Vector2(area.X, area.Y) - position;
        return position;
    }

    public void EndScroll()
    {
        if (bar is { } drawnLast) items.Add(drawnLast);
        bar = null;
        clip = new(0, 0, Width, Height);
        offset = Vector2.Zero;
    }

    /// <summary>Whether a point of the screen lies under what was drawn last. All of an area that scrolls counts.</summary>
    internal bool Covers(Vector2 point)
    {
        point = FromTop(point);
        foreach (var item in items)
            if (item.Clip.Contains(point) && (item.Kind == OverlayKind.ScrollBar || item.Area.Contains(point))) return true;
        return false;
    }

    internal void Begin()
    {
        if (texts.Count > 0 && letters != Glyphs.Texture)
        {
            letters = Glyphs.Texture;
            foreach (var text in texts) text.Redraw();
        }
        EndScroll();
        items.Clear();
        textsUsed = 0;
        wasLifted = false;
        movement = Vector2.Zero;
        if (!isDown) pressed = new(float.NaN);
        finger = FromTop(Input.MousePosition);
        foreach (var touch in Input.Touches)
        {
            finger = FromTop(touch.Position);
            movement = touch.Movement with { Y = -touch.Movement.Y };
            if (touch.Phase == TouchPhase.Began) pressed = finger;
            wasLifted = touch.Phase == TouchPhase.Ended;
            isDown = touch.IsDown;
            break;
        }
        if (Input.Touches.Count == 0) isDown = false;
    }

    static Vector2 FromTop(Vector2 point) => point with { Y = Height - point.Y };

    OverlayArea Add(OverlayKind kind, OverlayArea area, string text)
    {
        var shown = area with { X = area.X + offset.X, Y = area.Y + offset.Y };
        if (shown.Y > clip.Y + clip.Height || shown.Y + shown.Height < clip.Y) return shown;

        if (textsUsed == texts.Count) texts.Add(new() { FontSize = 15, HasCodes = false, Wraps = false, Overflow = TextOverflow.Shrink });
        var label = texts[textsUsed++];
        (label.Text, label.Width, label.Height) = (text, (int)area.Width, (int)area.Height);
        items.Add(new(kind, shown, clip, label));
        return shown;
    }
}
