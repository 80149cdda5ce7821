/*
 * Shows one row of the exchange table and asks the server to carry it out. Set_ExchangeItem loads
 * the row into exchangeData, which all later steps read, and fills the cells. SetExchangeCount
 * then works out from the bag how often the exchange could be done, and RefreshUI repeats only
 * that part. Onclick_Exchange checks materials and room again before it sends anything, and leaves
 * the outcome of the request in IsAsked.
 */
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>An exchange: what it takes, what it gives, and how often the player could do it.</summary>
public sealed class UIExchangeItem : Component
{
    public const int MostMaterials = 6;

    /// <summary>
    /// The count starts here and only goes down, so this is also what is shown when no material has
    /// a need above zero.
    /// </summary>
    const int Most = 999;

    static readonly Color unable = Color.FromBytes(167, 167, 167, 255);

    public Label? LbResultItemAmount, LbExchangeAmount;
    public ExchangeItemInfo?[] MaterialItemInfos = [];
    public ExchangeItemInfo? ResultItemInfos;
    public Sprite? SpExchangeButton;

    EXCHANGE_DATA exchangeData;
    /// <summary>
    /// How many times the exchange could be done, not how many pieces it would give.
    /// </summary>
    int resultAmount;

    /// <summary>The row of the exchange in the table.</summary>
    public int TableIndex { get; set; }

    /// <summary>Whether the server is asked for the exchange.</summary>
    public bool IsAsked { get; set; }

    /// <summary>
    /// Only the first mReadMaterialCount entries count as materials; whatever follows them in the
    /// array is ignored.
    /// </summary>
    IEnumerable<EXCHANGE_MATERIAL_INFO> Materials => exchangeData.mMaterialInfo.Take(exchangeData.mReadMaterialCount);

    public void Set_ExchangeItem(int tableIndex)
    {
        exchangeData = S03_DATA_OBJECT.Instance.GET_EXCHANGE_DATA(tableIndex);
        // Index 0 means there is no such row, and the cells and labels keep what they showed.
        if (exchangeData.mIndex == 0) return;
        // Zip stops at the shorter side, so cells beyond the last material are not touched here.
        foreach (var (cell, material) in MaterialItemInfos.Zip(Materials))
            cell?.SetExchangeItemInfo(material.mMaterial_Icon_Index, material.mMaterialNeedAmount);
        ResultItemInfos?.SetExchangeItemInfo(exchangeData.mResultItemIndex, exchangeData.mResultAmount);
        SET_LABEL_FIXCOLOR(LbResultItemAmount, exchangeData.mResultAmount < 2 ? "" : $"{exchangeData.mResultAmount}");
        SetExchangeCount();
    }

    /// <summary>
    /// One material may be held under several item indices, and the amounts of them all are added
    /// up.
    /// </summary>
    static int Owned(in EXCHANGE_MATERIAL_INFO material) => material.mMaterial_Duplicate_Index.Sum(Get_inventoryItemTotalAmount);

    bool IsPossibleExchangeItem => Materials.All(static material => Owned(material) >= material.mMaterialNeedAmount);

    public void SetExchangeCount()
    {
        if (SpExchangeButton.Exists()) SpExchangeButton.Color = IsPossibleExchangeItem ? Color.White : unable;
        resultAmount = Most;
        // The scarcest material decides, in whole exchanges: owning 10 and 5 where 3 and 2 are
        // needed gives 3 and 2, so 2. A need of zero is skipped, as it would divide by zero.
        foreach (var material in Materials)
            if (material.mMaterialNeedAmount > 0) resultAmount = Math.Min(resultAmount, Owned(material) / material.mMaterialNeedAmount);
        SET_LABEL_FIXCOLOR(LbExchangeAmount, Format.Text(VynStringTable.Get(10755), resultAmount));
        foreach (var (cell, material) in MaterialItemInfos.Zip(Materials)) cell?.ShowOwned(Owned(material), material.mMaterialNeedAmount);
    }

    public void RefreshUI() => SetExchangeCount();

    public void Onclick_Exchange()
    {
        if (!IsPossibleExchangeItem) return;
        if (GetEmptyInventoryIndex_StackItem(exchangeData.mResultItemIndex, exchangeData.mResultAmount) == -1)
        {
            Global.SHOW_MESSAGE_1(10757);                                    // no room
            return;
        }
        Global.Click();
        // Takes the last slot that holds any variant of the first material, or -1 if none does.
        var slot = Array.FindLastIndex(CurrentAvatar.mInventoryInfo,
            item => item.mIndex > 0 && exchangeData.mMaterialInfo[0].mMaterial_Duplicate_Index?.Contains(item.mIndex) == true);
        var (network, number) = (S02_NETWORK_OBJECT.Instance, exchangeData.mExchangeIndex);
        // A negative exchange number is itself sent as the first argument, without a slot;
        // otherwise the slot goes first and the number second.
        IsAsked = number < 0 ? network.T_USE_INVENTORY_ITEM(number, -1, -1) : network.T_USE_INVENTORY_ITEM(slot, number, -1);
        if (!IsAsked) Global.SHOW_MESSAGE_1(10756);                          // the server is busy
    }

    public void SetActive(bool active) => Object.IsActive = active;
}
