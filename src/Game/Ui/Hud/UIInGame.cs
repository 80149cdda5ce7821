namespace Vantor.Game;

/// <summary>The screen over the running world.</summary>
public sealed partial class UIInGame : Component
{
    static UIInGame? latest;

    public static UIInGame? Instance => latest.OrNull();

    // Its panels. A layout may do without any of them.
    public UIInGameActorInfo? UIActorInfo;
    public UIInGameCharacterInfo? UICharacterInfo;
    public UIInGameMiniMap? UIMiniMap;
    public UIInGameChat? UIIngameChat;
    public UICommonSkill? UICommonSKills;
    public UIInGameExp? UIExp;
    public UIInGameUseItem? UIUseItem;
    public UIInGameSkill? UISkillBtns;
    public UI_LEFT_MENU? LeftTopMenu;
    public UIRaidBossStausBar? UIRaidBossStatus;
    public MoveController? MoveControl;

    /// <summary>Made when the player first opens it.</summary>
    public UIMainMenu? Mainmenu { get; set; }

    protected override void Created() => latest = this;
}
