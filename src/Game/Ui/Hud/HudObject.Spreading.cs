namespace Vantor.Game;

/// <summary>Numbers of one moment fan out: none lies on another, so each can be read.</summary>
public sealed partial class HudObject
{
    /// <summary>Where there may be room, in widths and heights of the number.</summary>
    static readonly Vector2[] fan =
    [
        new(0, 0), new(0.8f, 0.6f), new(-0.8f, 0.6f), new(0, 1.2f), new(1.1f, -0.5f), new(-1.1f, -0.5f),
        new(0.8f, 1.8f), new(-0.8f, 1.8f), new(0, 2.4f), new(1.9f, 0.3f), new(-1.9f, 0.3f), new(0, -1.2f),
    ];

    /// <summary>How much room it takes while it stands, and where the middle of that is, in pixels of the interface.</summary>
    Vector2 size;

    public Vector4 Area
    {
        get
        {
            var middle = Object.LocalPosition + (HudAnimation?.Object.LocalPosition ?? default);
            return new(middle.X - size.X / 2, middle.Y - size.Y / 2, middle.X + size.X / 2, middle.Y + size.Y / 2);
        }
    }

    void Measure(int clip)
    {
        const float digit = 0.6f, line = 1.15f, critical = 1.55f;        // of the letters' size; the clips let them grow so far
        if (dmgLabel is null) return;
        var height = dmgLabel.FontSize * (clip == Critical ? critical : 1);
        size = new(dmgLabel.Text.Length * digit * height, line * height);
    }

    /// <summary>Steps aside for the numbers that are in the air.</summary>
    public void Spread(params ReadOnlySpan<HudObject?[]> inTheAir)
    {
        if (!isActive || HudAnimation is not { Object: var number }) return;
        foreach (var step in fan)
        {
            number.LocalPosition = new(step * size, 0);
            if (!LiesOnOneOf(inTheAir)) return;
        }
    }

    bool LiesOnOneOf(ReadOnlySpan<HudObject?[]> pools)
    {
        var own = Area;
        foreach (var pool in pools)
            foreach (var other in pool)
                if (other is { isActive: true } && other != this && other.Area is var area
                    && own.X < area.Z && area.X < own.Z && own.Y < area.W && area.Y < own.W) return true;
        return false;
    }
}
