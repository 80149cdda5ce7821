namespace Vantor.Game;

/// <summary>Shows the logo for some seconds and goes on to the patch scene.</summary>
public sealed class Intro : Component
{
    public Texture? Intro_Logo;

    /// <summary>The picture in which the logo appears.</summary>
    public Picture? Image;

    protected override void FirstRun() => StartRoutine(Show());

    IEnumerator<Wait> Show()
    {
        Scenes.LoadInBackground("M01_PATCH");
        yield return Wait.Seconds(3);
        SetAlpha(1);
        Image?.Image = Intro_Logo;
        yield return Wait.Seconds(4);

        var start = Clock.Time;
        for (var alpha = 1f; alpha > 0;)
        {
            alpha = Clock.Time - start < 1 ? alpha - Clock.FrameTime : 0;
            SetAlpha(alpha);
            yield return Wait.Frame;
        }
        Scenes.Load("M01_PATCH");
    }

    void SetAlpha(float alpha) => Image?.Color = Color.White.WithAlpha(MathF.Max(alpha, 0));
}
