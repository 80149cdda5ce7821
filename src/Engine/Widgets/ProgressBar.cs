namespace Vantor.Engine;

/// <summary>The way in which a bar fills.</summary>
public enum BarDirection { Right, Left, Up, Down }

/// <summary>
/// Shows a value from 0 to 1 by how much of its background the foreground covers: a filled sprite by its fill amount,
/// every other widget by its size.
/// </summary>
public class ProgressBar : Component
{
    /// <summary>Run after each change of the value. They may set it again.</summary>
    public CallbackList Changed = new();

    /// <summary>The widget that covers the background. It stands in the layout as it looks when the bar is full.</summary>
    public Widget? Foreground;

    public Widget? Background;

    public BarDirection Direction;

    [Saved] float value;
    [Saved] Vector4 way;                  // left, bottom, right and top of the full foreground, in units of its parent
    bool isTelling;

    public float Value
    {
        get => value;
        set
        {
            if (float.IsNaN(value)) return;
            value = Math.Clamp(value, 0, 1);
            if (this.value == value) return;
            this.value = value;
            Show();
            if (isTelling) return;                             // a callback corrects the value: it knows
            isTelling = true;
            try { Changed.Run(Object); }
            finally { isTelling = false; }
        }
    }

    protected bool IsUpright => Direction is BarDirection.Up or BarDirection.Down;

    /// <summary>The part of the way that the foreground covers.</summary>
    protected virtual (float From, float To) Covered => (0, value);

    protected override void Created() => Show();

    protected virtual void Show()
    {
        if (!Foreground.Exists()) return;
        var (from, to) = Covered;
        if (Foreground is Sprite { Form: SpriteForm.Filled } sprite) sprite.FillAmount = to;
        else Foreground.AreaInParent = Part(from, to);
    }

    /// <summary>What lies between two shares of the way.</summary>
    protected Vector4 Part(float from, float to)
    {
        var area = Way;
        if (Direction is BarDirection.Left or BarDirection.Down) (from, to) = (1 - to, 1 - from);
        if (IsUpright) (area.Y, area.W) = (area.Y + (area.W - area.Y) * from, area.Y + (area.W - area.Y) * to);
        else (area.X, area.Z) = (area.X + (area.Z - area.X) * from, area.X + (area.Z - area.X) * to);
        return area;
    }

    protected Vector4 Way
    {
        get
        {
            if (way == default && Foreground.Exists()) way = Foreground.AreaInParent;
            return way;
        }
    }

    /// <summary>How far along the way a point of the screen is, from 0 to 1.</summary>
    protected float ShareAt(Vector2 screenPoint)
    {
        if (!Foreground.Exists() || Foreground.Object.Parent is not { } parent) return value;
        var point = PointerState.PointIn(parent, screenPoint);
        var share = IsUpright ? (point.Y - Way.Y) / (Way.W - Way.Y) : (point.X - Way.X) / (Way.Z - Way.X);
        return Direction is BarDirection.Left or BarDirection.Down ? 1 - share : share;
    }
}
