namespace Vantor.Game;

/// <summary>Hides its object and everything below it, and shows all of it some seconds later.</summary>
public sealed class Delay : Component
{
    public float delayTime = 1;

    protected override void FirstRun()
    {
        SetShown(Object, false);
        CallAfter(delayTime, () => SetShown(Object, true));
    }

    /// <summary>Shows or hides an object with everything below it, also what was hidden by itself.</summary>
    static void SetShown(SceneObject subject, bool isShown)
    {
        subject.IsActive = isShown;
        foreach (var child in subject.Children) SetShown(child, isShown);
    }
}
