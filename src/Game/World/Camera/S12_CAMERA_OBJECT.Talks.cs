namespace Vantor.Game;

/// <summary>While somebody speaks to the target, both stand above the window with his words.</summary>
public sealed partial class S12_CAMERA_OBJECT
{
    /// <summary>Who speaks to the target.</summary>
    public SceneObject? Speaker;

    const float Lowering = 8;                                            // degrees: the lower end of the screen has the words
    const float Pace = 2.6f;                                             // how much of the way the view goes in a second

    float lowered;

    void LookAtTalk()
    {
        var wished = Speaker.Exists() ? Lowering : 0;
        if (lowered == wished || !view.Exists()) return;
        var next = MathF.Abs(wished - lowered) < 0.01f ? wished : Geometry.Lerp(lowered, wished, Math.Min(Clock.FrameTime * Pace, 1));
        view.Rise += lowered - next;
        lowered = next;
    }
}
