namespace Vantor.Game;

/// <summary>What came of improving a thing, and of buying and selling in shops. Things and money have changed before.</summary>
public sealed partial class S02_NETWORK_OBJECT
{
    partial void R_ITEM_IMPROVE_OK(in ItemImproveAnswer message) => Announce(BCMsgID.UI_ENHANCE_ITEM, message.Result);

    partial void R_ITEM_LEVEL_UP_OK(in ItemLevelUpAnswer message)
    {
        const int brokenJewel = 4;
        Announce(BCMsgID.UI_UPDOWN_ITEM, message.Result);
        if (message.Result == brokenJewel) Announce(BCMsgID.SERVER_R_JEWEL_LEVELUP_RESULT, brokenJewel);
    }

    partial void R_ITEM_MELT_OK(in ItemMeltAnswer message) => Announce(BCMsgID.UI_MELT_ITEM, message.Result);

    partial void R_SOCKET_EXTRACT_OK(in SocketExtractAnswer message) => Announce(BCMsgID.UI_MELT_ITEM, message.Result);

    partial void R_ITEM_LEVEL_DOWN_OK(in ItemLevelDownAnswer message) => Announce(BCMsgID.SERVER_R_DOWN_GRADE_ITEM, message.Result);

    /// <summary>Goes on with a sale. Several things are sold one after another: each answer lets the next one go, also a refusal.</summary>
    partial void R_INVENTORY_TO_SHOP_OK(in InventoryToShopAnswer message)
    {
        TellHandling(message.Result, 100394, 100395);
        Tell(static () => UIController.Screen<UITopMenu>()?.UpdateTopMenu());
        Tell(static () => UIController.Screen<UICharacterPanel>()?.Equipment?.ItemThrowAwayInfo?.UpdateSellItem());
    }

    partial void R_SHOP_TO_INVENTORY_OK(in ShopToInventoryAnswer message)
    {
        const int bought = 0, silent = 2, levelEvent = 4;
        var result = message.Result;
        if (result is not (bought or silent)) S01_GLOBAL_OBJECT.Instance.Refuse(100380);
        else if (result == bought)
        {
            S01_GLOBAL_OBJECT.Instance.PLAY_UI_EFFECT_SOUND(HandlingSound);
            S01_GLOBAL_OBJECT.Instance.SHOW_MESSAGE_1(message.Shop == levelEvent ? 10233 : 100381);
            Tell(static () => UIController.Screen<UITopMenu>()?.UpdateTopMenu());
        }
        Announce(BCMsgID.SERVER_R_SHOP_ITEM_BUY_SUCCESS, result, message.Goods);
    }
}
