namespace Vantor.Game;

/// <summary>Lifts a branch of widgets over one above it: their own depths then count from that widget's.</summary>
public sealed class VuiRelativeDepth : Component
{
    public enum ExecuteType { OnStart, OnEnable, OnUpdate }

    public ExecuteType _Excute = ExecuteType.OnEnable;

    /// <summary>Whether lifting once is enough: the component then switches itself off.</summary>
    public bool _SetOnce = true;

    /// <summary>The widget over which the branch is lifted; without one, the nearest above.</summary>
    public Widget? _Parent;

    /// <summary>The depths that the layout gave.</summary>
    readonly Dictionary<Widget, int> C_Widgets = [];

    public Widget? Parent => _Parent ??= Object.Parent?.GetAbove<Widget>();

    public bool IsReady => !_SetOnce || IsEnabled;

    protected override void FirstRun() => SetDepthIf(ExecuteType.OnStart);

    protected override void Enabled() => SetDepthIf(ExecuteType.OnEnable);

    protected override void Step() => SetDepthIf(ExecuteType.OnUpdate);

    protected override void Destroyed() => ClearCache();

    void SetDepthIf(ExecuteType now)
    {
        if (_Excute == now && IsReady) SetDepth();
    }

    /// <param name="useCachedWidget">Nothing came or went since the last time.</param>
    public void SetDepth(bool useCachedWidget = false)
    {
        if (Parent is not { } parent)
        {
            IsEnabled = false;
            return;
        }
        if (!useCachedWidget || C_Widgets.Count == 0) WidgetCaching();
        foreach (var (widget, depth) in C_Widgets) widget.Depth = parent.Depth + depth;
        IsEnabled = !_SetOnce;
    }

    /// <summary>Puts the depths back first, so that they never add up.</summary>
    public void WidgetCaching()
    {
        ClearCache();
        foreach (var widget in Object.GetAllBelow<Widget>()) C_Widgets[widget] = widget.Depth;
    }

    public void ClearCache()
    {
        foreach (var (widget, depth) in C_Widgets) widget.Depth = depth;
        C_Widgets.Clear();
    }
}
