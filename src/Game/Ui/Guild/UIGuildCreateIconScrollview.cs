/*
 * Offers fifty marks in a list and tells the page which one was touched. The list calls
 * OnUpdateItem to fill a row; a touched row hands its number up to the scroll view, which
 * refreshes the selection and then broadcasts the number.
 */
namespace Vantor.Game;

/// <summary>The marks from which a new guild chooses.</summary>
public sealed class UIGuildCreateIconScrollview : Component
{
    const int ICON_AMOUNT = 50;

    public UIListView ListView = new() { E_UI_DetilType = GlobalEnumList.E_UI_DETAIL_TYPE.E_GUILD_CREATE_ICON };

    int selectIconIndex = 1;

    protected override void Enabled() => Initialize();

    public void Initialize()
    {
        (ListView.OnGetItemCount, ListView.OnUpdateItem) = (static () => ICON_AMOUNT, OnUpdateItem);
        ListView.Init(0);
    }

    /// <summary>
    /// Rows count from 0 and marks from 1: row 0 shows mark 1, row 49 shows mark 50.
    /// </summary>
    void OnUpdateItem(int index, SceneObject row) => row.Get<UIGuildIconItem>()?.SetActivate(index + 1, selectIconIndex);

    /// <summary>Called when a mark was touched.</summary>
    public void OnCurrSelectItem(int index)
    {
        SelectIconItem(index);
        BroadCastMessenger<int>.Broadcast(BCMsgID.UI_GUILD_CREATE_CLICK_ICON, index);
    }

    /// <summary>
    /// Sends no broadcast, so the page can set the selection itself without being called back.
    /// </summary>
    public void SelectIconItem(int iconIndex)
    {
        selectIconIndex = iconIndex;
        ListView.Refresh(0);
    }
}

/// <summary>A mark to choose.</summary>
public sealed class UIGuildIconItem : Component
{
    public Sprite? Sp_GuildIcon;
    public Label? Lb_MarkName;
    public SceneObject? Obj_Select;

    /// <summary>
    /// Kept from the last filling of the row, since a click brings no number with it.
    /// </summary>
    public int IconIndex { get; private set; }

    public void SetActivate(int iconIndex, int selectIndex)
    {
        IconIndex = iconIndex;
        Object.Show();
        Lb_MarkName?.Text = VynStringTable.Get(10589, iconIndex);
        Sp_GuildIcon?.SpriteName = UtilitySetting.Get_GuildIconSpriteName(iconIndex);
        SetActivate_SelectSpr(iconIndex == selectIndex);
    }

    public void SetActivate_SelectSpr(bool isActive) => Obj_Select?.IsActive = isActive;

    public void OnClick() => Object.GetAbove<UIGuildCreateIconScrollview>()?.OnCurrSelectItem(IconIndex);
}
