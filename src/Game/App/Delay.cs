namespace Vantor.Game;

/// <summary>Hides everything on and below its object and shows it some seconds later.</summary>
public sealed class Delay : Component
{
    public float delayTime = 1;

    protected override void FirstRun()
    {
        Object.Hide();
        CallAfter(delayTime, Object.Show);
    }
}
