namespace Vantor.Game;

/// <summary>News are seen over the world, but over a page of the menu they lie in its bar, where they hide no button.</summary>
public sealed class NewsPlace : Component
{
    const float SizeInBar = 0.8f;

    static readonly Vector3 inBar = new(-119, 332, 0);                   // between the page's title and the purse

    Vector3 overWorld;

    protected override void Created() => overWorld = Object.LocalPosition;

    protected override void LateStep()
    {
        var isPageOpen = UIController.ShownScreen<UITopMenu>() is not null;
        (Object.LocalPosition, Object.LocalScale) = isPageOpen ? (inBar, new Vector3(SizeInBar)) : (overWorld, Vector3.One);
    }
}
