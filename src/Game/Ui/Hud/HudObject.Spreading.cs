namespace Vantor.Game;

/// <summary>
/// Numbers of one moment fan out, away from the player's character: none lies on another, on his head or on a button, so each can be
/// read. What his target loses is written larger than what a sweeping blow takes from those around.
/// </summary>
public sealed partial class HudObject
{
    /// <summary>Places where there may be room for a number, in its widths and heights; outwards is to the right.</summary>
    static readonly Vector2[] fan =
    [
        new(0, 0), new(0.8f, 0.6f), new(0, 1.2f), new(1.1f, -0.5f), new(0.8f, 1.8f), new(1.9f, 0.3f),
        new(0, 2.4f), new(-0.8f, 0.6f), new(-0.8f, 1.8f), new(-1.1f, -0.5f), new(-1.9f, 0.3f), new(0, -1.2f),
        new(0, 3.6f), new(-0.8f, 3), new(0, -2.4f), new(-1.6f, 1.5f),
    ];

    static readonly Vector2[] column =
        [new(0, 0), new(0, 1.1f), new(0, 2.2f), new(0, -1.1f), new(0, 3.3f), new(0, -2.2f), new(0, 4.4f), new(0, -3.3f)];

    /// <summary>The place of the first number, in pixels of the interface from the place of the sign.</summary>
    Vector2 start;

    Vector2[] steps = fan;
    float outwards = 1;                                                  // -1: to the left

    /// <summary>The room that a number takes while it stands, and where the middle of that is, in pixels of the interface.</summary>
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
        const float digit = 0.6f, line = 1.15f;                          // width and height, as shares of the letters' size
        const float critical = 2, plain = 1.25f, others = 0.62f;         // how many times their size the clips make them
        var growth = clip switch { Critical => critical, Plain => plain, Others => others, _ => 1 };
        if (dmgLabel is BrushNumber figures) size = new Vector2(figures.Breadth, figures.Height) * growth;
        else if (dmgLabel is not null) size = new Vector2(dmgLabel.Text.Length * digit, line) * dmgLabel.FontSize * growth;
    }

    /// <summary>Makes the numbers smaller of whom the player does not mean, or those of a sweeping blow would cover the fight.</summary>
    void Weigh(SceneObject owner)
    {
        const float beside = 0.62f;
        var weight = InGameManager.Instance?.Target is { } target && target.Object != owner ? beside : 1;
        HudAnimation?.Object.LocalScale = new(weight);
        size *= weight;
    }

    /// <summary>
    /// Puts the numbers over the head of who was struck, a little away from the player's character: one sees how the blow meets him.
    /// </summary>
    void StandOver(SceneObject owner)
    {
        const float highest = 170, above = 1.12f;                        // units, as giants' heads are out of sight; share of the body's height
        Weigh(owner);
        var place = OnScreen(owner, above);
        outwards = place.X < OnScreen(InGameManager.Instance?.Players[0]?.Object ?? owner, 0).X ? -1 : 1;
        start = new(place.X + outwards * size.X / 4, Math.Clamp(place.Y + size.Y / 2, 0, highest));
    }

    /// <param name="height">1 is the top of his head, 0 where he stands.</param>
    Vector3 OnScreen(SceneObject body, float height) =>
        Object.ToLocal(UtilitySetting.Get2DUIPos(body.Position + Vector3.UnitY * (height * (body.Get<WorldActor>()?.ObjectHeight ?? 0))));

    /// <summary>Puts the numbers beside whom the player sees from behind: what he does must not be covered.</summary>
    void StandBehind()
    {
        HudAnimation?.Object.LocalScale = Vector3.One;
        (start, steps, outwards) = (new(-120 - size.X / 2, 0), column, -1);
    }

    /// <summary>Puts the numbers beside the player's character, one below the other.</summary>
    void StandAside() => (start, steps) = (new(250, -30), column);

    /// <summary>Left, bottom, right and top of where a number can be read, from the middle of the screen.</summary>
    static readonly Vector4 view = new(-600, -210, 480, 265);

    /// <summary>Corners that buttons and lists fill of the view: from each of these points outwards.</summary>
    static readonly Vector2[] corners =
    [
        new(-250, 85),                                                   // the notes
        new(-395, -115),                                                 // the stick
        new(440, 140),                                                   // the map
        new(310, -25),                                                   // the skills
        new(130, -90),                                                   // potions, and what lies over them
    ];

    /// <summary>Steps aside for the numbers that are in the air.</summary>
    public void Spread(params ReadOnlySpan<HudObject?[]> inTheAir)
    {
        if (!isActive || HudAnimation is not { Object: var number }) return;
        var head = HeadOfPlayer;
        foreach (var step in steps)
        {
            number.LocalPosition = new(start + step * size * new Vector2(outwards, 1), 0);
            number.LocalPosition += BackIntoView;
            if (!Overlap(Area, head) && !LiesOnOneOf(inTheAir)) return;
        }
    }

    Vector4 HeadOfPlayer
    {
        get
        {
            const float breadth = 80, chin = 0.8f, crown = 1.1f;
            if (InGameManager.Instance?.Players[0]?.Object is not { } player) return default;
            var (low, high) = (Object.LocalPosition + OnScreen(player, chin), Object.LocalPosition + OnScreen(player, crown));
            return new(low.X - breadth / 2, low.Y, low.X + breadth / 2, high.Y);
        }
    }

    Vector3 BackIntoView
    {
        get
        {
            var area = Area;
            var way = new Vector2(Math.Max(view.X - area.X, 0) + Math.Min(view.Z - area.Z, 0),
                Math.Max(view.Y - area.Y, 0) + Math.Min(view.W - area.W, 0));
            foreach (var corner in corners)
            {
                var (right, up) = (MathF.Sign(corner.X), MathF.Sign(corner.Y));
                var deepX = right * ((right > 0 ? area.Z : area.X) + way.X - corner.X);
                var deepY = up * ((up > 0 ? area.W : area.Y) + way.Y - corner.Y);
                if (deepX <= 0 || deepY <= 0) continue;
                if (deepX < deepY) way.X -= right * deepX;
                else way.Y -= up * deepY;
            }
            return new(way, 0);
        }
    }

    static bool Overlap(in Vector4 one, in Vector4 other) => one.X < other.Z && other.X < one.Z && one.Y < other.W && other.Y < one.W;

    bool LiesOnOneOf(ReadOnlySpan<HudObject?[]> pools)
    {
        var own = Area;
        foreach (var pool in pools)
            foreach (var other in pool)
                if (other is { isActive: true } && other != this && Overlap(own, other.Area)) return true;
        return false;
    }
}
