namespace Vantor.Engine;

/// <summary>A switch that is on or off. A click changes it; so can code, which is told to everyone in the same way.</summary>
public sealed class Toggle : Component, ITouchable
{
    /// <summary>Run after each change. <see cref="PointerState.Sender"/> is the toggle's object.</summary>
    public CallbackList Changed = new();

    /// <summary>Shown only while it is on: a check mark, a lit tab.</summary>
    public SceneObject? Mark;

    /// <summary>Shown only while it is off.</summary>
    public SceneObject? OffMark;

    [Saved] bool isOn;

    public bool IsOn
    {
        get => isOn;
        set
        {
            if (isOn == value) return;
            isOn = value;
            Show();
            Changed.Run(Object);
        }
    }

    protected override void Created() => Show();

    void ITouchable.Clicked() => IsOn = !isOn;

    void Show()
    {
        if (Mark is not null) Mark.IsActive = isOn;
        if (OffMark is not null) OffMark.IsActive = !isOn;
    }
}
