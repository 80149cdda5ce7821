namespace Vantor.Game;

/// <summary>Lets a model light up warmly when it has just been put on, so that the player sees what his choice changed.</summary>
public sealed class FreshLook : Component
{
    const float Brightness = 0.35f, Seconds = 0.9f;

    readonly List<SkinnedRenderer> skins = [];
    float left = 1;

    protected override void FirstRun() => skins.AddRange(Object.GetAllBelow<SkinnedRenderer>());

    protected override void LateStep()
    {
        left = Math.Max(0, left - Clock.FrameTime / Seconds);
        foreach (var skin in skins) skin.Flare = Brightness * left * left;
        if (left == 0) IsEnabled = false;
    }
}
