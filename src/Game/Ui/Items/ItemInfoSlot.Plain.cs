namespace Vantor.Game;

/// <summary>
/// Sections in content that others made. They are not drawn from their upper left corner on, keep the width that they have, and their rows stand at
/// fixed heights.
/// </summary>
public sealed partial class ItemInfoSlot
{
    bool IsPlain => InfoSlotBG is not { Pivot.Y: 1, Object.LocalPosition.Y: 0 };

    void FitPlain(Sprite ground)
    {
        const int row = 25, step = 12, mostRows = 5;                 // a row's height, and how much each lowers the touched area's middle
        var (rowsAt, foot, middle, belowSockets) = infoSlotType switch
        {
            RefiningAbilities => (150, 5, 155, 0),
            Sockets => (95, 60, 130, 20),
            _ => (140, 45, 140, 0),
        };
        var height = row * (rowsShown + 1) + foot;
        LabelRoot?.LocalPosition = new(0, rowsAt, 0);
        ground.Height = height;
        DeltaOffset = height + belowSockets;
        if (!Bcollider.Exists()) return;
        Bcollider.Center = Bcollider.Center with { Y = middle + step * (mostRows - rowsShown) };
        Bcollider.Size = Bcollider.Size with { Y = DeltaOffset };
    }
}
