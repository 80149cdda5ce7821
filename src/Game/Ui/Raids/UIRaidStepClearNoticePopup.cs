/*
 * Presents the boss of one raid step, then swaps that message for the list of his items when the
 * server says so. SetStep supplies the step that the texts and the final check rely on, so it has
 * to run before the countdown ends. The items come one message at a time and each becomes an entry
 * in the grid. The popup closes when the countdown runs out or when the server ends the display.
 */
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>After each boss of the high raid: who he was, and then for some seconds what he leaves.</summary>
public sealed class UIRaidStepClearNoticePopup : UISubPopupBase
{
    const float Shown = 15;
    const int LastStep = 3;

    public Label? MessageLabel, NoticeLabel, Steplabel, CountLabel;
    public SceneObject? RaidPreviewItemlistObj, MassageObj;
    public Sprite? CountBar;
    public Grid? grid;

    int step;
    float Count = Shown;

    protected override void Enabled()
    {
        base.Enabled();
        Listen(BCMsgID.SERVER_R_HIGH_RAID_STEP_ITEMS_SHOW, SetItemsShowObj);
        Listen(BCMsgID.SERVER_R_HIGH_RAID_ITEMS_SHOW_START, OnServer_ShowItem);
        Listen(BCMsgID.SERVER_R_HIGH_RAID_ITEMS_SHOW_END, ClosePopup);
    }

    public void SetStep(int step)
    {
        this.step = step;
        // Steps count from 1: step 1 is FirstGuardian itself, step 3 is FirstGuardian + 2.
        var boss = S03_DATA_OBJECT.Instance.GetMonsterName(MonsterNumber.FirstGuardian + step - 1);
        SET_LABEL_FIXCOLOR(MessageLabel, VynStringTable.Get(12054, boss, "5"));
        SET_LABEL_FIXCOLOR(NoticeLabel, step == LastStep ? VynStringTable.Get(12067) : VynStringTable.Get(12057, boss, ""));
        SET_LABEL_FIXCOLOR(Steplabel, $"{step}");
    }

    void SetItemsShowObj()
    {
        SET_ACTIVE_GAMEOBJECT(false, MassageObj);
        SET_ACTIVE_GAMEOBJECT(true, RaidPreviewItemlistObj);
        StartRoutine(CountDown());
    }

    IEnumerator<Wait> CountDown()
    {
        while (Count > 0)
        {
            // The bar is set before the frame's time is taken off, so it starts full; the label
            // follows afterwards and drops the fraction, so 14.98 reads 14.
            CountBar?.FillAmount = Count / Shown;
            Count -= Clock.FrameTime;
            SET_LABEL_FIXCOLOR(CountLabel, $"{(int)Count}");
            yield return Wait.Frame;
        }
        ClosePopup();
        // Nothing yields after ClosePopup, so the routine still gets here. For step 3 the damage
        // is compared with the standard at index 2.
        if (step == LastStep && GetWarDamagePoint() < GetRaidAuctionProceedStandardDmg(step - 1)) UIController.Instance?.SetActiveKickRaidPopup();
    }

    void OnServer_ShowItem(ITEM_FACTOR item)
    {
        Log.Detail($"Item {item.mIndex} will be sold after step {step}");
        if (grid is null || AssetLoad.CreateUIPrefabLoad("UIRaidPreviewItem") is not { } made) return;
        VynGlue.AttachChild(made, grid.Object, Vector3.Zero, Quaternion.Identity, Vector3.One);
        // Grade 4 becomes Item_6 and grade 1 becomes Item_9.
        made.Name = $"Item_{10 - GetItemGrade(item.mIndex)}";                // the grid lays out by name: the best first
        made.Get<UIRaidPreviewItem>()?.SetRaidPreviewItem(item);
        grid.ArrangeSoon();
    }

    public void ClosePopup()
    {
        Log.Detail("What the boss left is no longer shown");
        Close();
    }

    public void OnClickChat() => BroadCastMessenger.Broadcast(BCMsgID.UI_AUCTION_CHAT_CLICK);
}
