namespace Vantor.Game;

/// <summary>The rows of a book without an end. They are made anew each time it opens.</summary>
public sealed class UIAttendanceInfinityList : Component
{
    public UIInfinityScrollView? InfinityScrollView;

    protected override void Disabled()
    {
        foreach (var row in InfinityScrollView?.Object.Children.ToList() ?? []) row.Destroy();
        Log.Info("Clear");
    }
}
