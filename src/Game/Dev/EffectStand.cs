namespace Vantor.Game;

/// <summary>Shows an effect again and again where it stands.</summary>
public sealed class EffectStand : Component
{
    public SceneObject? Effect;

    /// <summary>Seconds from one showing to the next; 0 for what plays on by itself.</summary>
    public float Every = 3;

    SceneObject? shown;

    protected override void FirstRun() => Play();

    void Play()
    {
        shown?.Destroy();
        shown = Effect?.Copy(Object);
        if (Every > 0) CallAfter(Every, Play);
    }
}
