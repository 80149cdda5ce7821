namespace Vantor.Game;

/// <summary>
/// Keeps the plates over heads readable, however many there are: a plate that would lie on a nearer one, or under the buttons
/// of the screen, fades until there is room for it. The target's comes first, then the player's own. Far ones are smaller and paler.
/// </summary>
public sealed class NamePlates : Component
{
    const float SecondsToFade = 0.2f, SecondsBetweenLooks = 0.5f;

    /// <summary>Units of the interface that a hidden plate needs beyond its own room to return, or it would flicker.</summary>
    const float Margin = 0.012f;

    /// <summary>Free room around each name, or many of them would read as one heap.</summary>
    const float Apart = 0.014f;

    /// <summary>Room that a plate of little weight needs beyond its own to be shown at all: it is smaller and paler.</summary>
    const float ApartOfWeightless = 0.25f;

    const int Shade = 44;                                                // pixels of a name's ground beside it, where it thins out
    const float SignWidth = 34;                                          // pixels that one takes beside the name
    const float Seen = 0.3f;                                             // opacity; a fainter widget hides nothing

    readonly List<(MonsterUIInfo Plate, float Order)> plates = [];
    readonly List<Vector4> taken = [], screen = [];
    readonly List<Sprite> widgets = [];
    float sinceLook = SecondsBetweenLooks;

    protected override void LateStep()
    {
        if ((sinceLook += Clock.FrameTime) >= SecondsBetweenLooks) LookAtScreen();
        Collect();
        taken.Clear();
        taken.AddRange(screen);
        foreach (var (plate, _) in plates)
        {
            if (plate.NameLabel is not { } name || plate.Panel is not { } panel) continue;
            var nearness = Math.Clamp(1.16f - 0.018f * (plate.Object.Position.Z - Object.Position.Z) / WorldActor.Behind, 0.66f, 1) * plate.Weight;
            name.Object.Parent?.LocalScale = new(nearness);
            name.Alpha = plate.IsNamed ? Math.Min(1, nearness + 0.22f) : 0;
            plate.Ground?.IsEnabled = plate.IsNamed;
            plate.Ground?.Width = name.Width + Shade;
            var (left, right) = (plate.Obj_GuildIcon is { IsActive: true } ? SignWidth : 0, plate.HasBadge ? SignWidth : 0);
            var unnamed = plate.IsNamed ? 0 : name.Width / 2;
            var area = AreaOf(name, left - unnamed, right - unnamed);
            var apart = Apart + ApartOfWeightless * (1 - plate.Weight);
            var hasRoom = plate.IsNeeded && !LiesOn(taken, area, panel.Alpha > 0.5f ? apart : apart + Margin);
            if (hasRoom) taken.Add(area);
            panel.Alpha = Math.Clamp(panel.Alpha + (hasRoom ? 1 : -1) * Clock.FrameTime / SecondsToFade, 0, plate.Weight);
        }
    }

    void LookAtScreen()
    {
        sinceLook = 0;
        screen.Clear();
        widgets.Clear();
        UIInGame.Instance?.Object.GetAllBelow(widgets, includeHidden: false);
        foreach (var widget in widgets)
            if (widget is { IsEnabled: true, FinalAlpha: > Seen }) screen.Add(AreaOf(widget));
        AddEdges();
    }

    /// <summary>Adds the edges of the window to what is taken: a name that they cut off says nothing.</summary>
    void AddEdges()
    {
        const float beyond = 9;
        if (InGameManager.Instance?.UICam is not { } flat) return;
        var (low, high) = (flat.FromViewport(Vector3.Zero), flat.FromViewport(new(1, 1, 0)));
        screen.Add(new(low.X - beyond, low.Y, low.X, high.Y));
        screen.Add(new(high.X, low.Y, high.X + beyond, high.Y));
        screen.Add(new(low.X, high.Y, high.X, high.Y + beyond));
    }

    /// <summary>Lists the plates that are shown, in the order in which they find room.</summary>
    void Collect()
    {
        const float first = -2, second = -1;                             // depths before all others, which lie ahead of the camera
        plates.Clear();
        var own = InGameManager.Instance?.Players[0]?.mUIInfo;
        foreach (var child in Object.Children)
            if (child.IsActive && child.Get<MonsterUIInfo>() is { } plate)
                plates.Add((plate, plate.LockOnIcon is { IsActive: true } ? first : plate == own ? second : child.LocalPosition.Z));
        plates.Sort(static (one, other) => one.Order.CompareTo(other.Order));
    }

    static Vector4 AreaOf(Widget widget, float moreToTheLeft = 0, float moreToTheRight = 0)
    {
        var area = widget.Area;
        var (low, high) = (widget.Object.ToWorld(new(area.X - moreToTheLeft, area.Y, 0)),
            widget.Object.ToWorld(new(area.Z + moreToTheRight, area.W, 0)));
        return new(low.X, low.Y, high.X, high.Y);
    }

    static bool LiesOn(List<Vector4> others, Vector4 area, float margin)
    {
        foreach (var other in others)
            if (area.X - margin < other.Z && other.X < area.Z + margin && area.Y - margin < other.W && other.Y < area.W + margin) return true;
        return false;
    }
}
