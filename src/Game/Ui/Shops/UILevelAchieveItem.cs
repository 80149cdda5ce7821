/*
 * Fills one row of the reward list and passes its clicks on. Set_ItemData looks the reward up by
 * number and keeps it; the labels, the button's colour and the lock are then drawn from that entry
 * and the current avatar. A click exchanges nothing here: it broadcasts the entry, and
 * UILevelAchieveEvent, which listens, asks the player and sends the request.
 */
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>A reward of the level event: from which level it can be had, and for how many points.</summary>
public sealed class UILevelAchieveItem : Component
{
    const int Click = 3;

    public Label? requireLevelLabel, itemNameLabel, itemImproveLabel, itemAmountLabel, requirePointLabel;
    public Sprite? itemIconSprite, itemGradeSprite, exchangeBtn;

    /// <summary>The objects over what the character is too young for.</summary>
    public SceneObject? fadePanelObj, lockIconObj;

    LEVEL_EVENT_DATA eventData;

    /// <summary>
    /// A change of points touches only the button's colour, so the labels and the lock are left as
    /// they are.
    /// </summary>
    protected override void Enabled() => Listen(BCMsgID.UI_REFRESH_AMOUNT_EVENT_POINT, refresh_ExchangeBtn);

    /// <param name="index">The reward's number.</param>
    public void Set_ItemData(int index)
    {
        eventData = Tables.GET_LVEVENT_DATA(index);
        refresh_ItemData();
        refresh_ExchangeData();
    }

    public void refresh_ItemData()
    {
        // Decides the colour of the level: 112 still gets the first one, 113 the second.
        const int firstOfMasters = 113;
        var item = eventData.mItemIndex;
        SET_LABEL_FIXCOLOR(requireLevelLabel,
            Format.Text(eventData.mLevel < firstOfMasters ? "[FFE763FF]{0}[-]" : "[B346F1FF]{0}[-]", GET_LEVEL_STRING(eventData.mLevel)));
        SET_LABEL_FIXCOLOR(itemNameLabel, Tables.GET_NAME_WITH_ITEM_DATA(item));
        ItemLook.ShowIcon(itemIconSprite, Tables.GetItemAtlas(item), Tables.GET_2D_DATA_NUMBERE_WITH_ITEM_DATA(item));
        itemGradeSprite?.SpriteName = GET_ITEM_GRADE_BG(item);

        var isJewellery = CHECK_IS_DECO1_ITEM(item);
        // One label serves two purposes: the level that gear or jewellery requires, or for other
        // things how many come with one exchange.
        if (isJewellery || CHECK_IS_EQUIP_ITEM(item)) SET_LABEL(itemAmountLabel, GET_ITEM_REQUIRE_LEVEL(item), levelColor);
        else SET_LABEL(itemAmountLabel, Format.Text("{0}", eventData.mBuyCount), Color.White);
        SET_LABEL_FIXCOLOR(itemImproveLabel, Format.Text("+{0:n0}", eventData.mItemImprove * EHANCE_MULTIPLE_VALUE));
        SET_ACTIVE_GAMEOBJECT(!isJewellery && CHECK_IS_EQUIP_ITEM(item), itemImproveLabel);
        SET_LABEL_FIXCOLOR(requirePointLabel, Format.Text("{0}", eventData.mBuyCost));
        refresh_ExchangeBtn();
    }

    public void refresh_ExchangeBtn()
    {
        if (!exchangeBtn.Exists()) return;
        exchangeBtn.SpriteName = check_EnoughPoint() ? "UI_BTN_BLUE_H56" : "UI_BTN_RED_H56";
        // The button holds sprite names of its own for its normal and hover states, so they must
        // change together with the sprite.
        if (exchangeBtn.Object.Get<Button>() is { } button) button.NormalSprite = button.HoverSprite = exchangeBtn.SpriteName;
    }

    public void refresh_ExchangeData()
    {
        fadePanelObj?.IsActive = check_LockItem();
        lockIconObj?.IsActive = check_LockItem();
    }

    public bool check_EnoughPoint() => CurrentAvatar.mLevelEventPoint >= eventData.mBuyCost;

    /// <summary>
    /// The required level itself is enough: at 50 for a reward of level 50 the row is open, at 49
    /// locked.
    /// </summary>
    public bool check_LockItem() => CurrentAvatar.mLevel < eventData.mLevel;

    public bool check_FadePanelActive() => check_LockItem();

    public void OnClick_Exchange()
    {
        // A locked row ignores the click without sound or message, so too few points are reported
        // only for rewards whose level is reached.
        if (check_FadePanelActive()) return;
        S01_GLOBAL_OBJECT.Instance.PLAY_UI_EFFECT_SOUND(Click);
        if (check_EnoughPoint()) BroadCastMessenger<LEVEL_EVENT_DATA>.Broadcast(BCMsgID.UI_CLICK_LEVEL_ACHIEVE_POINT_EXCHANGE, eventData);
        else S01_GLOBAL_OBJECT.Instance.SHOW_MESSAGE_1(10798);                   // too few points
    }

    public void OnClick_ShowItemInfo()
    {
        if (check_FadePanelActive()) return;
        S01_GLOBAL_OBJECT.Instance.PLAY_UI_EFFECT_SOUND(Click);
        BroadCastMessenger<LEVEL_EVENT_DATA>.Broadcast(BCMsgID.UI_CLICK_LEVEL_ACHIEVE_SHOW_ITEM, eventData);
    }
}
