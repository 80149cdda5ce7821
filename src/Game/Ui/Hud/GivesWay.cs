namespace Vantor.Game;

/// <summary>Buttons that leave the world to the eye: they are as clear as they are needed, and most vanish while somebody speaks.</summary>
public sealed class GivesWay : Component
{
    const float Appearing = 6, Vanishing = 2;                            // how much of the opacity in a second

    /// <summary>How clear the buttons are: without an opponent, with one, and while somebody speaks to the character.</summary>
    public float InPeace = 1, InFight = 1, InTalk;

    Panel? panel;

    /// <summary>Whether the buttons have vanished, or are about to.</summary>
    public bool IsGone => Wished == 0;

    float Wished => IsTalking ? InTalk : IsPeaceful ? InPeace : InFight;

    static bool IsTalking => UIInGame.Instance?.LeftTopMenu?.questInfo?.SpeechInfoRoot is { IsActive: true };

    static bool IsPeaceful => InGameManager.Instance is not { mAUTO_COMBAT_STATE: true } and not { IsFighting: true }
        and not { TargetForActorObjectSort: ObjectSort.Monster or ObjectSort.Player };

    protected override void LateStep()
    {
        panel ??= Object.Get<Panel>();
        if (panel is null) return;
        var wished = Wished;
        if (panel.Alpha < wished) panel.Alpha = Math.Min(panel.Alpha + Appearing * Clock.FrameTime, wished);
        else if (panel.Alpha > wished) panel.Alpha = Math.Max(panel.Alpha - Vanishing * Clock.FrameTime, wished);
    }
}
