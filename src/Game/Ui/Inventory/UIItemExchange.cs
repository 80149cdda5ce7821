using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>Things for better things. Each exchange that is open to the character's tribe has a row.</summary>
public sealed partial class UIItemExchange : UIObj
{
    const int ForAll = 0, ForVagabonds = 4;

    public SceneObject? grid;

    readonly List<UIExchangeItem> exchangeItemList = [];

    protected override void Enabled() => Listen(BCMsgID.UI_USE_INVEN_ITEM, Server_Combine);

    public override void ActivateUI()
    {
        var exchanges = new List<int>();
        foreach (ref readonly var row in S03_DATA_OBJECT.Instance.mEXCHANGE_DATA.Rows)
            if (IsOpen(row.mTribe)) exchanges.Add(row.mIndex);
        if (!exchanges.SequenceEqual(exchangeItemList.Select(static row => row.TableIndex))) MakeRows(exchanges);
        setactivate(true);
        foreach (var row in exchangeItemList)
        {
            row.IsAsked = false;                                             // an answer that came while the screen was closed
            row.Set_ExchangeItem(row.TableIndex);
        }
    }

    public override void DeActivateUI() => setactivate(false);

    static bool IsOpen(int tribe) => tribe == ForAll || tribe == CurrentAvatar.mTribe[0] || tribe == ForVagabonds && CurrentAvatar.mTribe[1] == 1;

    /// <summary>Makes the rows. Who left his tribe since the last time has other exchanges.</summary>
    void MakeRows(List<int> exchanges)
    {
        foreach (var row in exchangeItemList) row.Object.Destroy();
        exchangeItemList.Clear();
        foreach (var exchange in exchanges)
        {
            var materials = Math.Min(S03_DATA_OBJECT.Instance.GET_EXCHANGE_DATA(exchange).mReadMaterialCount, UIExchangeItem.MostMaterials);
            if (AssetLoad.CreateUIPrefabLoad($"Prefab_{materials}_Exchange_item") is not { } root
                || root.Get<UIExchangeItem>() is not { } row)
                continue;
            VynGlue.AttachChild(root, grid ?? Object, Vector3.Zero, Quaternion.Identity, Vector3.One);
            row.TableIndex = exchange;
            exchangeItemList.Add(row);
        }
        grid?.Get<Grid>()?.ArrangeSoon();
    }

    /// <summary>Called when something was used; only an exchange that was begun here is commented.</summary>
    public void Server_Combine(int result)
    {
        foreach (var row in exchangeItemList) row.RefreshUI();
        if (exchangeItemList.Find(static row => row.IsAsked) is not { } asked) return;
        asked.IsAsked = false;
        if (result == 0) Global.SHOW_MESSAGE_1(10758);                       // it is done
        else Global.SHOW_MESSAGE_1(10759);
    }
}
