namespace Vantor.Game;

/// <summary>
/// News and messages are seen over the world, but beside the open menu, and over one of its pages in the bar, where they hide nothing.
/// </summary>
public sealed class NewsPlace : Component
{
    const float SizeInBar = 0.8f;

    static readonly Vector3 inBar = new(-119, 332, 0);                   // between the page's title and the purse
    static readonly Vector3 besideMenu = new(-230, 0, 0);                // from where they lie over the world

    Vector3 overWorld;

    protected override void Created() => overWorld = Object.LocalPosition;

    protected override void LateStep()
    {
        (Object.LocalPosition, Object.LocalScale) = UIController.ShownScreen<UITopMenu>() is not null ? (inBar, new(SizeInBar))
            : (UIController.ShownScreen<UIMainMenu>() is null ? overWorld : overWorld + besideMenu, Vector3.One);
    }
}
