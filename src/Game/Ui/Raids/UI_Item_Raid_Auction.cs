using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>A thing of the auction: whether it waits, is sold now, or to whom it went.</summary>
public sealed class UI_Item_Raid_Auction : Component
{
    public enum Status { Wait, Process, Calculate, Done }

    public Sprite? Img_ItemBg, Img_ItemIcon;
    public Label? Lb_ItemName, Lb_Status, Lb_BuyPrice, Lb_BuyName, Lb_Amount;

    /// <summary>The object that tells who bought the thing, and for how much.</summary>
    public SceneObject? GrpBuyPriceObj;

    /// <summary>The object that frames the thing which is sold now.</summary>
    public SceneObject? SelectObj;

    ITEM_FACTOR ItemInfo;

    public void SetInfo(ITEM_FACTOR info, Status status)
    {
        ItemInfo = info;
        ItemLook.ShowIcon(Img_ItemIcon, info.Get_Atlas(), info);
        Img_ItemBg?.SpriteName = GetItemGradeBGName(info.mIndex);
        SET_LABEL_FIXCOLOR(Lb_ItemName, S03_DATA_OBJECT.Instance.GET_NAME_WITH_ITEM_DATA(info.mIndex));
        SET_LABEL_FIXCOLOR(Lb_Amount, info.mDuplication >= 2 ? Format.Text("{0:n0}", info.mDuplication) : "");
        ChangeStatus(status);
    }

    public void ChangeStatus(Status status)
    {
        var (text, color) = status switch
        {
            Status.Wait => (VynStringTable.Get(11098), Color.FromBytes(190, 190, 190)),
            Status.Process => (VynStringTable.Get(11099), Color.FromBytes(149, 255, 78)),
            Status.Calculate => (VynStringTable.Get(11100), Color.FromBytes(201, 13, 157)),
            _ => ("", Color.White),
        };
        SET_LABEL(Lb_Status, text, color);
        SET_ACTIVE_GAMEOBJECT(status is Status.Process or Status.Calculate, SelectObj);
        SET_ACTIVE_GAMEOBJECT(status == Status.Done, GrpBuyPriceObj);
    }

    public void SetPriceInfo(int price, string name)
    {
        SET_LABEL_FIXCOLOR(Lb_BuyPrice, $"{price}");
        SET_LABEL_FIXCOLOR(Lb_BuyName, name);
    }

    public void OnClickItem() => BroadCastMessenger<ITEM_FACTOR>.Broadcast(BCMsgID.UI_AUCTION_ITEM_CLICK, ItemInfo);
}
