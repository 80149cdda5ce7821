namespace Vantor.Engine;

/// <summary>Where lines and letters stand in the label, and what is under a point.</summary>
public partial class Label
{
    /// <summary>What the link under a point of the screen leads to, or none.</summary>
    public string? LinkAt(Vector2 screenPoint) => LinkAtLocal(ToLocal(screenPoint));

    /// <summary>A point of the screen in widget units from the object's position.</summary>
    internal Vector2 ToLocal(Vector2 screenPoint)
    {
        if (Camera.Of(SceneLayer.Interface) is not { } camera) return new(float.NaN);
        var local = Object.ToLocal(camera.FromScreen(screenPoint));
        return new(local.X, local.Y);
    }

    /// <param name="point">In widget units from the object's position.</param>
    internal string? LinkAtLocal(Vector2 point)
    {
        var lines = Lines;
        for (var i = FirstLine; i < EndLine; i++)
        {
            var (pen, line) = (PenAt(i), lines.Lines[i]);
            var middle = pen.Y + lines.CapHeight / 2;
            if (MathF.Abs(point.Y - middle) > lines.LineHeight / 2) continue;
            for (var j = line.Start; j < line.End && point.X >= pen.X; j++)
            {
                pen.X += lines.Letters[j].Advance * lines.FontSize + letterSpacing;
                if (point.X < pen.X) return content.LinkAt(lines.Letters[j].Index);
            }
        }
        return null;
    }

    /// <summary>Where the first letter of a line begins, in widget units from the object's position.</summary>
    Vector2 PenAt(int line)
    {
        var area = Area;
        var free = new Vector2(area.Z - area.X - layout.Lines[line].Width, area.W - area.Y - (EndLine - FirstLine) * layout.LineHeight);
        if (overflow == TextOverflow.Scroll) free.X = Math.Max(free.X, 0);
        var left = area.X + free.X * (alignment switch { TextAlignment.Left => 0, TextAlignment.Center => 0.5f, _ => 1 });
        var top = area.W - free.Y * (verticalAlignment switch { VerticalAlignment.Top => 0, VerticalAlignment.Middle => 0.5f, _ => 1 });
        return new(left - hiddenWidth, top - (line - FirstLine + 0.5f) * layout.LineHeight - layout.CapHeight / 2);
    }
}
