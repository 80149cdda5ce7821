namespace Vantor.Game;

/// <summary>The screen over the running world.</summary>
public sealed partial class UIInGame : Component
{
    public static UIInGame? Instance { get; private set; }

    public UIRaidBossStausBar? UIRaidBossStatus;

    protected override void Created() => Instance = this;

    protected override void Destroyed() => Instance = null;
}
