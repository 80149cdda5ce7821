namespace Vantor.Game;

/// <summary>
/// News and messages are seen over the world, but beside the open menu. While there is a window or a page they lie above it, where they
/// hide nothing; as all have the same place there, the nearest one is seen alone.
/// </summary>
public sealed class NewsPlace : Component
{
    const float SizeAbove = 0.8f;

    static readonly Vector3 inBar = new(-119, 332, 0);                   // between the page's title and the purse
    static readonly Vector3 aboveWindow = new(0, 340, 0);
    static readonly Vector3 besideMenu = new(-230, 0, 0);                // from where they lie over the world

    Vector3 overWorld;
    Panel? panel;

    protected override void Created() => (overWorld, panel) = (Object.LocalPosition, Object.Get<Panel>());

    protected override void LateStep()
    {
        var isInBar = UIController.ShownScreen<UITopMenu>() is not null;
        var isAbove = isInBar || UIController.Instance?.IsWindowOpen() == true;
        Object.LocalScale = isAbove ? new(SizeAbove) : Vector3.One;
        Object.LocalPosition = isInBar ? inBar : isAbove ? aboveWindow
            : UIController.ShownScreen<UIMainMenu>() is null ? overWorld : overWorld + besideMenu;
        panel?.Alpha = isAbove && IsBehindOther() ? 0 : 1;
    }

    bool IsBehindOther()
    {
        foreach (var beside in Object.Parent?.Children ?? [])
            if (beside.IsActive && beside.TryGet<NewsPlace>(out var other) && other.panel?.Depth > panel?.Depth) return true;
        return false;
    }
}
