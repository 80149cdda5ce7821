namespace Vantor.Game;

/// <summary>Buttons that leave the world to the eye: they are as clear as they are needed, and most vanish while somebody speaks.</summary>
public sealed class GivesWay : Component
{
    const float Appearing = 6, Vanishing = 2;                            // how much of the opacity in a second

    /// <summary>How clear the buttons are: without an opponent, with one, and while somebody speaks to the character.</summary>
    public float InPeace = 1, InFight = 1, InTalk;

    /// <summary>Whether the buttons had vanished, or were about to, when the last frame ended. Their keys rest, too.</summary>
    public bool IsGone { get; private set; }

    Panel? panel;

    static bool IsTalking => UIInGame.Instance?.LeftTopMenu?.questInfo?.SpeechInfoRoot is { IsActive: true };

    static bool IsPeaceful => InGameManager.Instance is not { mAUTO_COMBAT_STATE: true } and not { IsFighting: true }
        and not { TargetForActorObjectSort: ObjectSort.Monster or ObjectSort.Player };

    protected override void LateStep()
    {
        panel ??= Object.Get<Panel>();
        if (panel is null) return;
        var wished = IsTalking ? InTalk : IsPeaceful ? InPeace : InFight;
        IsGone = wished == 0;
        if (panel.Alpha < wished) panel.Alpha = Math.Min(panel.Alpha + Appearing * Clock.FrameTime, wished);
        else if (panel.Alpha > wished) panel.Alpha = Math.Max(panel.Alpha - Vanishing * Clock.FrameTime, wished);
    }
}
