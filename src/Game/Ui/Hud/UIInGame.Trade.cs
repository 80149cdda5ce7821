namespace Vantor.Game;

/// <summary>Somebody to trade with.</summary>
public sealed partial class UIInGame
{
    const int MenuSound = 3;

    /// <summary>With whom the player trades, by his place in the world; -1 for nobody.</summary>
    public int TradePlayerIndex { get; set; } = -1;

    public void SetActiveTradeInfo(int tObjectServerIndex, int tObjectUniqueNumber)
    {
        (Global.tTargetAvatarObjectIndex, Global.tTargetAvatarObjectUniqIndex) = (tObjectServerIndex, tObjectUniqueNumber);
        TradePlayerIndex = InGameManager.Instance?.Find(ObjectSort.Player, tObjectServerIndex, tObjectUniqueNumber)?.ClientIndex ?? -1;
        Global.PLAY_UI_EFFECT_SOUND(MenuSound);
        Setactivate(false);
        Mainmenu?.OpenTradeInven();
        if (UIController.ShownScreen<UITrade>() is null) S02_NETWORK_OBJECT.Instance.T_COMMUNITY(CommunitySort.CancelTrade, tObjectServerIndex, tObjectUniqueNumber);      // there is no table to trade at
    }

    public void CloseTradeInfo()
    {
        Global.tTargetAvatarObjectIndex = Global.tTargetAvatarObjectUniqIndex = -1;
        UIController.Screen<UITrade>()?.Reset();
        if (Mainmenu is { CurrActiveMenuType: UtilitySetting.eMainMenu_TYPE.eTradeInven } menu) menu.SetMenuClose();     // the player may have gone on already
        TradePlayerIndex = -1;
    }
}
