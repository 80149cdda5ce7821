using System.Globalization;
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>How many of a thing are sold, and for how much each. The keypad writes into the field that was touched last.</summary>
public sealed class UIMarketRegistPopup : Component
{
    public enum SELECT_TYPE { NONE, AMOUNT, SILVER, GOLD }

    internal const int MostOffers = 10, LeastGold = 10;

    public UIEquipmentInfo_new? Equipment;
    public UIMarketCalculator? Calculator;
    public Label? Lb_InputAmount, Lb_InputSilver, Lb_InputGold, Lb_TotalSilver, Lb_TotalGold, Lb_ImpossibleRegist;
    public Sprite? Sp_SelectAmount, Sp_SelectSilver, Sp_SelectGold, CostumeCombineIcon;
    public SceneObject? Obj_RegistButton, Obj_CancelButton, Obj_EquipImpossible;

    int inventSlotIndex, itemAmount, silverMoney, goldMoney, totalSilverMoney, totalGoldMoney;
    ITEM_FACTOR clickItem;
    SELECT_TYPE SelectType;
    UIMarketRegistTab? ownerTab;

    public void Init(UIMarketRegistTab owner)
    {
        ownerTab = owner;
        Calculator?.Init(this);
        Equipment?.Initialize();
    }

    public void OpenPopup(int index, MARKET_OPENTYPE type)
    {
        (inventSlotIndex, clickItem) = (index, CurrentAvatar.mInventoryInfo[index].Kept());
        SET_ACTIVE_GAMEOBJECT(IsAvailableItem(clickItem.mIndex), Obj_EquipImpossible);
        var canSell = type == MARKET_OPENTYPE.NPC;
        SET_ACTIVE_GAMEOBJECT(!canSell, Lb_ImpossibleRegist);
        SET_ACTIVE_GAMEOBJECT(canSell, Obj_RegistButton);
        SET_ACTIVE_GAMEOBJECT(canSell, Obj_CancelButton);
        ItemLook.ShowMark(CostumeCombineIcon, clickItem);
        Reset();
        Equipment?.SetItemData_Market(true, clickItem, S03_DATA_OBJECT.Instance.GetItemAtlas(clickItem.mIndex));
    }

    public void Reset()
    {
        itemAmount = silverMoney = goldMoney = 0;
        ShowTotals();
        OnClickInputAmount();
    }

    // ---- fields ----

    public void OnClickInputAmount() => Select(SELECT_TYPE.AMOUNT, itemAmount, clickItem.mDuplication);

    public void OnClickInputSilver() => Select(SELECT_TYPE.SILVER, silverMoney, HighestPrice);

    public void OnClickInputGold() => Select(SELECT_TYPE.GOLD, goldMoney, HighestPrice);

    int HighestPrice => LIMIT_SILVER_AMOUNT / Math.Max(itemAmount, 1);

    void Select(SELECT_TYPE field, int value, int most)
    {
        SelectType = field;
        SET_ACTIVE_GAMEOBJECT(field == SELECT_TYPE.AMOUNT, Sp_SelectAmount);
        SET_ACTIVE_GAMEOBJECT(field == SELECT_TYPE.SILVER, Sp_SelectSilver);
        SET_ACTIVE_GAMEOBJECT(field == SELECT_TYPE.GOLD, Sp_SelectGold);
        Calculator?.OpenCalculator(value, most);
    }

    /// <summary>Called when a key was pressed.</summary>
    public void SetCalculator(int inputData)
    {
        switch (SelectType)
        {
            case SELECT_TYPE.AMOUNT: itemAmount = inputData; break;
            case SELECT_TYPE.SILVER: silverMoney = inputData; break;
            case SELECT_TYPE.GOLD: goldMoney = inputData; break;
        }
        ShowTotals();
    }

    void ShowTotals()
    {
        SetTotalSilverMoney();
        SetTotalGoldMoney();
        SET_LABEL_FIXCOLOR(Lb_InputAmount, itemAmount.ToString(CultureInfo.InvariantCulture));
        SET_LABEL_FIXCOLOR(Lb_InputSilver, Format.Text("{0:n0}", silverMoney));
        SET_LABEL_FIXCOLOR(Lb_InputGold, Format.Text("{0:n0}", goldMoney));
    }

    public void SetTotalSilverMoney() => totalSilverMoney = ShowTotal(ref silverMoney, Lb_TotalSilver);

    public void SetTotalGoldMoney() => totalGoldMoney = ShowTotal(ref goldMoney, Lb_TotalGold);

    /// <summary>Shows the sum of a price. More pieces lower one whose sum no purse could hold.</summary>
    int ShowTotal(ref int price, Label? label)
    {
        if ((long)itemAmount * price > LIMIT_SILVER_AMOUNT) price = LIMIT_SILVER_AMOUNT / itemAmount;
        SET_LABEL_FIXCOLOR(label, Format.Text("{0:n0}", price * itemAmount));
        return price * itemAmount;
    }

    // ---- selling ----

    /// <summary>Lays the thing out. The tab closes the popup when the server has taken it.</summary>
    public void OnClick_RegistItem()
    {
        if (totalGoldMoney < LeastGold) Global.SHOW_MESSAGE_1(10900);                                // ten gold at least
        else if (itemAmount < 1) Global.SHOW_MESSAGE_1(10901);                                       // how many?
        else if (ownerTab?.RegistList?.Listings.Count >= MostOffers)
            Global.SHOW_MESSAGE_2(VynStringTable.Get(10902), Color.Red);      // ten offers at most
        else if (!IsStillThere)
        {
            Global.SHOW_MESSAGE_1(10831);                                                            // try again
            OnClickClose();
            BroadCastMessenger.Broadcast(BCMsgID.UI_MARKETINVEN_UPDATE);
        }
        else if (!S02_NETWORK_OBJECT.Instance.T_MARKET_REGISTER(inventSlotIndex, itemAmount, totalGoldMoney, totalSilverMoney)) Log.Info("패킷 전송 실패");
    }

    /// <summary>
    /// Whether the thing still lies in its slot, by which alone the server knows it: while the player thinks of a price, his hunt goes on and may put
    /// another one there.
    /// </summary>
    bool IsStillThere =>
        CurrentAvatar.mInventoryInfo[inventSlotIndex] is var item && item.mIndex == clickItem.mIndex && item.mDuplication >= itemAmount;

    public void OnClickClose() => Object.Hide();
}
