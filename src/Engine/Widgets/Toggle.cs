namespace Vantor.Engine;

/// <summary>A switch that is on or off. A click changes it; so can code, which is told to everyone in the same way.</summary>
public sealed class Toggle : Component, ITouchable
{
    /// <summary>Run after each change. <see cref="PointerState.Sender"/> is the toggle's object.</summary>
    public CallbackList Changed = new();

    /// <summary>The object that is shown only while the toggle is on: a check mark, a lit tab.</summary>
    public SceneObject? Mark;

    /// <summary>The object that is shown only while the toggle is off.</summary>
    public SceneObject? OffMark;

    /// <summary>The page that a tab opens: shown while the toggle is on.</summary>
    public SceneObject? Page;

    /// <summary>
    /// Whether the toggle stands in a row of which one is on: a click never switches it off, but switching it on does so to the others.
    /// </summary>
    public bool IsOneOfMany;

    [Saved] bool isOn;

    public bool IsOn
    {
        get => isOn;
        set
        {
            if (isOn == value) return;
            isOn = value;
            Show();
            if (isOn && IsOneOfMany) SwitchOffOthers();
            Changed.Run(Object);
        }
    }

    void SwitchOffOthers()
    {
        foreach (var sibling in Object.Parent?.Children ?? [])
            if (sibling.Get<Toggle>() is { IsOneOfMany: true } other && other != this) other.IsOn = false;
    }

    protected override void Created() => Show();

    void ITouchable.Clicked() => IsOn = IsOneOfMany || !isOn;

    void Show()
    {
        if (Mark is not null) Mark.IsActive = isOn;
        if (Page is not null) Page.IsActive = isOn;
        if (OffMark is not null) OffMark.IsActive = !isOn;
    }
}
