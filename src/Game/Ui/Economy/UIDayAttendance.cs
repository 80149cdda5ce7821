using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>
/// The pass of twenty days: each brings gold, and each block of five days a thing besides, when none of them was missed. It shows the
/// record and asks the server for today's share.
/// </summary>
public sealed class UIDayAttendance : UISubPopupBase
{
    /// <summary>The states of a day, and of a block: collecting today completes it, it is complete, a day was missed, days are to come.</summary>
    public enum State { NONE = -1, AVAILABLE, CHECKED, FAILED, DISABLED }

    public const int ATTENDANCE_DAY = GoldPass.Long;

    /// <summary>The parent of the days.</summary>
    public Grid? grid;

    /// <summary>The button for today's gold, and the text that takes its place.</summary>
    public SceneObject? ReceiveBtnObj, ReceivedObj;

    public Label? NextDayLabel;

    /// <summary>For each block: what covers it while days are to come, its tick or cross, and the arrow that leads to its thing.</summary>
    public SceneObject?[] DisableReward5DaysObj = [];

    public Sprite?[] CheckReward5DaysObj = [], ArrowsObj = [];

    /// <summary>The pictures of what each block brings.</summary>
    public Sprite?[] RewardIcons = [];

    public Label?[] RewardNames = [];

    List<UIDayAttendanceItem> AttendanceItemList = [];
    State[] ItemStateArr = [], Reward5DaysItemStateArr = [];

    /// <summary>Whether today's gold waits.</summary>
    bool IsNotReceived => ItemStateArr.Contains(State.AVAILABLE);

    protected override void Enabled()
    {
        Listen(BCMsgID.SERVER_R_SHOP_DAYGOLD_CHECK_SUCCESS, ServerDayGoldCheckSuccess);
        Listen(BCMsgID.UI_DEAD, ClosePopup);
    }

    public void Init()
    {
        Object.Show();
        for (var block = 0; block < GoldPass.BlockRewards.Length; block++)
        {
            var reward = GoldPass.BlockRewards[block];
            ItemLook.ShowIcon(RewardIcons.ElementAtOrDefault(block), Tables.GetItemAtlas(reward), Tables.mITEM_INFO[reward].m2DDataNumber);
            SET_LABEL_FIXCOLOR(RewardNames.ElementAtOrDefault(block), Tables.GET_NAME_WITH_ITEM_DATA(reward));
        }
        UpdateUI();
    }

    public void UpdateUI()
    {
        if (AttendanceItemList.Count == 0) CreateItems();
        ItemStateArr = GetItemStateArr();
        for (var day = 0; day < AttendanceItemList.Count; day++)
            AttendanceItemList[day].UpdateUI(day + 1, GoldPass.GoldPerDay(ATTENDANCE_DAY), ItemStateArr[day], "");
        ReceiveBtnObj?.IsActive = IsNotReceived;
        ReceivedObj?.IsActive = !IsNotReceived;
        ShowRestOfDay(NextDayLabel);
        Reward5DaysItemStateArr = GetReward5DaysInfo(ItemStateArr);
        SetReward5DaysUI(Reward5DaysItemStateArr);
    }

    /// <summary>Shows when more comes, as that depends on where the player lives.</summary>
    public static void ShowRestOfDay(Label? label)
    {
        var rest = GoldPass.RestOfDay(Clock.Utc);
        SET_LABEL_FIXCOLOR(label, VynStringTable.Get(605766, rest.Hours, rest.Minutes));
    }

    void CreateItems()
    {
        for (var day = 0; day < ATTENDANCE_DAY && AssetLoad.CreateUIPrefabLoad("AttendanceItem") is { } cell; day++)
        {
            AttachObj(cell, grid?.Object);
            if (cell.Get<UIDayAttendanceItem>() is { } item) AttendanceItemList.Add(item);
        }
        grid?.Arrange();
    }

    public static State[] GetItemStateArr() => GoldPass.Of(CurrentAvatar, ATTENDANCE_DAY, Clock.Utc).Days;

    /// <returns>How it is with each block.</returns>
    public static State[] GetReward5DaysInfo(State[] itemStateArr) =>
        [.. itemStateArr.Chunk(GoldPass.DaysOfBlock).Select(static days => days.Contains(State.FAILED) ? State.FAILED
        : days.Contains(State.DISABLED) ? State.DISABLED
        : days.Contains(State.AVAILABLE) ? State.AVAILABLE : State.CHECKED)];

    void SetReward5DaysUI(State[] reward5DaysInfo)
    {
        for (var block = 0; block < reward5DaysInfo.Length; block++)
        {
            var state = reward5DaysInfo[block];
            ArrowsObj.ElementAtOrDefault(block)?.Color = state == State.AVAILABLE ? Color.Yellow : Color.White;
            DisableReward5DaysObj.ElementAtOrDefault(block)?.IsActive = state == State.DISABLED;
            var mark = CheckReward5DaysObj.ElementAtOrDefault(block);
            SET_ACTIVE_GAMEOBJECT(state is State.CHECKED or State.FAILED, mark);
            mark?.SpriteName = UIDayAttendanceItem.MarkOf(state);
        }
    }

    /// <summary>Asks for today's gold. Called by the receive button.</summary>
    public void Confirm()
    {
        if (HasRoom()) S02_NETWORK_OBJECT.Instance.T_DAY_GOLD();
        else S01_GLOBAL_OBJECT.Instance.SHOW_MESSAGE_1(10388);               // the bag is too full
    }

    /// <summary>Whether the bag has room for the thing of a block that today completes; the last day may bring two.</summary>
    bool HasRoom()
    {
        for (var block = 0; block < Reward5DaysItemStateArr.Length; block++)
            if (Reward5DaysItemStateArr[block] == State.AVAILABLE && Get_InventoryEmptySlotIndex(GoldPass.BlockRewards[block], 1) == -1) return false;
        return ItemStateArr[^1] != State.AVAILABLE || CheckEmptyInventorySlot(2);
    }

    /// <summary>Called when the server has answered, whatever it said.</summary>
    void ServerDayGoldCheckSuccess()
    {
        var wasWaiting = IsNotReceived;
        UpdateUI();
        if (!wasWaiting || IsNotReceived) return;
        var isComplete = ItemStateArr.All(static day => day == State.CHECKED);
        S01_GLOBAL_OBJECT.Instance.SHOW_MESSAGE_1(isComplete ? 10389 : 10390);           // all of it, or today's
    }

    public void ClosePopup() => Close();
}
