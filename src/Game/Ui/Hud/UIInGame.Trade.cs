namespace Vantor.Game;

/// <summary>Somebody to trade with. The player can mean somebody else in the world meanwhile.</summary>
public sealed partial class UIInGame
{
    const int MenuSound = 3;
    static readonly (int Index, int Unique) nobody = (-1, -1);

    (int Index, int Unique) tradePartner = nobody;

    public bool IsTrading => tradePartner != nobody;

    /// <summary>The other player of a trade, while he is in sight.</summary>
    public PlayerActor? TradePartner => InGameManager.Instance?.Find(ObjectSort.Player, tradePartner.Index, tradePartner.Unique) as PlayerActor;

    /// <summary>The place of the other player in the world; -1 for nobody.</summary>
    public int TradePlayerIndex => TradePartner?.ClientIndex ?? -1;

    /// <summary>Takes a step in the trade.</summary>
    public bool AskTradePartner(int sort) => Network.T_COMMUNITY(sort, tradePartner.Index, tradePartner.Unique);

    public void SetActiveTradeInfo(int tObjectServerIndex, int tObjectUniqueNumber)
    {
        tradePartner = (tObjectServerIndex, tObjectUniqueNumber);
        (Global.tTargetAvatarObjectIndex, Global.tTargetAvatarObjectUniqIndex) = tradePartner;
        Global.PLAY_UI_EFFECT_SOUND(MenuSound);
        Setactivate(false);
        Mainmenu?.OpenTradeInven();
        if (UIController.ShownScreen<UITrade>() is null) AskTradePartner(CommunitySort.CancelTrade);             // there is no table to trade at
    }

    public void CloseTradeInfo()
    {
        tradePartner = nobody;
        Global.tTargetAvatarObjectIndex = Global.tTargetAvatarObjectUniqIndex = -1;
        UIController.Screen<UITrade>()?.Reset();
        // the player may have gone on already
        if (Mainmenu is { CurrActiveMenuType: UtilitySetting.eMainMenu_TYPE.eTradeInven } menu) menu.SetMenuClose();
    }
}
