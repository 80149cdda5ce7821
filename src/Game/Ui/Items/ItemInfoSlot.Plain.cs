namespace Vantor.Game;

/// <summary>
/// Content that others made has sections without a place for a long text. They keep the width that was drawn, have their rows at fixed heights,
/// and a description in four of them.
/// </summary>
public sealed partial class ItemInfoSlot
{
    bool IsPlain => InfoSlotText is null;

    void FitPlain()
    {
        const int row = 25, step = 12, mostRows = 5;                 // of the touched area's middle, which is the lower the more rows there are
        var (rowsAt, foot, middle, belowSockets) = infoSlotType switch
        {
            RefiningAbilities => (150, 5, 155, 0),
            Sockets => (95, 60, 130, 20),
            _ => (140, 45, 140, 0),
        };
        var height = row * (rowsShown + 1) + foot;
        LabelRoot?.LocalPosition = new(0, rowsAt, 0);
        InfoSlotBG?.Height = height;
        DeltaOffset = height + belowSockets;
        if (!Bcollider.Exists()) return;
        Bcollider.Center = Bcollider.Center with { Y = middle + step * (mostRows - rowsShown) };
        Bcollider.Size = Bcollider.Size with { Y = DeltaOffset };
    }
}
