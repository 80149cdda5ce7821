namespace Vantor.Game;

/// <summary>
/// Numbers of one moment fan out, away from the player's character: none lies on another or on him, so each can be read.
/// </summary>
public sealed partial class HudObject
{
    /// <summary>Where there may be room, in widths and heights of the number; outwards is to the right.</summary>
    static readonly Vector2[] fan =
    [
        new(0, 0), new(0.8f, 0.6f), new(0, 1.2f), new(1.1f, -0.5f), new(0.8f, 1.8f), new(1.9f, 0.3f),
        new(0, 2.4f), new(-0.8f, 0.6f), new(-0.8f, 1.8f), new(-1.1f, -0.5f), new(-1.9f, 0.3f), new(0, -1.2f),
        new(0, 3.6f), new(-0.8f, 3), new(0, -2.4f), new(-1.6f, 1.5f),
    ];

    static readonly Vector2[] column =
        [new(0, 0), new(0, 1.1f), new(0, 2.2f), new(0, -1.1f), new(0, 3.3f), new(0, -2.2f), new(0, 4.4f), new(0, -3.3f)];

    /// <summary>Where the first number stands, in pixels of the interface from the place of the sign.</summary>
    Vector2 start;

    Vector2[] steps = fan;
    float outwards = 1;                                                  // -1: to the left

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
        const float digit = 0.6f, line = 1.15f;                          // of the letters' size
        const float critical = 2, plain = 1.25f, others = 0.62f;         // so far the clips let them grow
        var growth = clip switch { Critical => critical, Plain => plain, Others => others, _ => 1 };
        if (dmgLabel is BrushNumber figures) size = new Vector2(figures.Breadth, figures.Height) * growth;
        else if (dmgLabel is not null) size = new Vector2(dmgLabel.Text.Length * digit, line) * dmgLabel.FontSize * growth;
    }

    /// <summary>Over the head of who was struck, a little away from the player's character: one sees how the blow meets him.</summary>
    void StandOver(SceneObject owner)
    {
        const float highest = 170, above = 1.12f;                        // giants' heads are out of sight; of the height
        var (feet, height) = (owner.Position, owner.Get<WorldActor>()?.ObjectHeight ?? 0);
        var place = OnScreen(feet + Vector3.UnitY * (above * height));
        outwards = place.X < OnScreen(InGameManager.Instance?.Players[0]?.Object.Position ?? feet).X ? -1 : 1;
        start = new(place.X + outwards * size.X / 4, Math.Clamp(place.Y + size.Y / 2, 0, highest));

        Vector3 OnScreen(Vector3 point) => Object.ToLocal(UtilitySetting.Get2DUIPos(point));
    }

    /// <summary>Beside whom the player sees from behind: what he does must not be covered.</summary>
    void StandBehind() => (start, steps, outwards) = (new(-120 - size.X / 2, 0), column, -1);

    /// <summary>Beside the player's character, one below the other.</summary>
    void StandAside() => (start, steps) = (new(250, -30), column);

    /// <summary>The middle of the screen, which no button or list covers: left, bottom, right and top, from its centre.</summary>
    static readonly Vector4 free = new(-250, -210, 310, 265);

    /// <summary>Steps aside for the numbers that are in the air.</summary>
    public void Spread(params ReadOnlySpan<HudObject?[]> inTheAir)
    {
        if (!isActive || HudAnimation is not { Object: var number }) return;
        foreach (var step in steps)
        {
            number.LocalPosition = new(start + step * size * new Vector2(outwards, 1), 0);
            number.LocalPosition += BackIntoView;
            if (!LiesOnOneOf(inTheAir)) return;
        }
    }

    Vector3 BackIntoView => Area is var area
        ? new(Math.Max(free.X - area.X, 0) + Math.Min(free.Z - area.Z, 0), Math.Max(free.Y - area.Y, 0) + Math.Min(free.W - area.W, 0), 0) : default;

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
