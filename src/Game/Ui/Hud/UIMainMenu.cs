namespace Vantor.Game;

/// <summary>The menu that leads to all windows of the game.</summary>
public sealed partial class UIMainMenu : UIObj
{
    /// <summary>The options, once they were opened.</summary>
    public UIOption? UiOptionPanel { get; private set; }

    public void SetMenuClose() => Object.Hide();
    public void SetMenuPage(int pageIndex, int isShortcut, int pageOption, int pageOption2, int pageOption3) { }
    public void OpenSystemOptionPage() { }
    public void SetUICombatType(E_COMBAT_TYPE type) { }
    public void OpenMarketPage(MARKET_OPENTYPE type) { }
    public void OpenRaidCombine() { }
    public void OpenCombineCostumeUI() { }
    public void OpenSoulAnimalTrainerUI() { }
    public void OpenGuildRaidSummoner() { }
    public void OpenBlackSmithUIPopup() { }
    public void OpenCaslteShop() { }
    public void OpenSiegePopup(int page, int npc, int objectIndex) { }
}
