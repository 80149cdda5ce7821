namespace Vantor.Game;

/// <summary>Deleting a character takes a while, in which it can be taken back.</summary>
public sealed partial class CHARSELECTPanelUI
{
    public Label? Lb_RemainDeleteTime, Lb_Delete;
    public SceneObject? Obj_DeleteButton, Obj_DeletecancelButton, Obj_ConnectButton;

    /// <summary>Shows whether the character can play: one that is being deleted cannot.</summary>
    void Set_Connectbutton()
    {
        if (!HasCharacter) return;
        var isLeaving = Shown.mDeleteTime != 0;
        Obj_ConnectButton?.IsActive = !isLeaving;
        Obj_DeleteButton?.IsActive = !isLeaving;
        Obj_DeletecancelButton?.IsActive = isLeaving;
        Lb_RemainDeleteTime?.Object.IsActive = isLeaving;
        if (!isLeaving) return;

        var left = UtilitySetting.SetRemainTime(Shown.mDeleteTime);
        if (left > TimeSpan.Zero)
        {
            UtilitySetting.SET_LABEL_FIXCOLOR(Lb_RemainDeleteTime, VynStringTable.Get(10370, left.Days, left.Hours, left.Minutes));
            UtilitySetting.SET_LABEL_FIXCOLOR(Lb_Delete, VynStringTable.Get(10372));     // "keep it"
            return;
        }
        UtilitySetting.SET_LABEL_FIXCOLOR(Lb_RemainDeleteTime, VynStringTable.Get(10371));
        UtilitySetting.SET_LABEL_FIXCOLOR(Lb_Delete, VynStringTable.Get(10368));         // "deleted"
        Global.SHOW_MESSAGE_1(10367);                                                    // "it will be gone when you come back"
    }

    public void OnClickDeleteCharacter()
    {
        Click();
        if (!HasCharacter) return;
        if (ReasonToStay(Shown) is not 0 and var reason)
        {
            TitleController.Refuse(VynStringTable.Get(reason));
            return;
        }
        UIController.Instance?.SetActiveCharDeletePopup(() =>
        {
            UIController.Instance?.ClearPopup();
            if (S02_NETWORK_OBJECT.Instance.T_DELETE_AVATAR(charAvatarSlotIndex + 1)) Obj_Block?.Show();
        }, ClearPopup);
    }

    /// <summary>Why a character cannot be deleted: nobody leaves friends, party or guild behind without a word.</summary>
    static int ReasonToStay(in G_AVATAR_INFO avatar)
    {
        if (avatar.mFriendInfo.AsSpan().ContainsAnyExcept("")) return 100528;
        if (avatar.mPartyName != "") return 100529;
        if (avatar.mGuildName != "") return 100530;
        return avatar.mGuildNameForPermit != "" ? 10366 : 0;
    }

    static void ClearPopup() => UIController.Instance?.ClearPopup();

    /// <summary>Takes a deletion back, by the request that asked for it.</summary>
    public void Onclick_DeleteCancel()
    {
        if (!HasCharacter) return;
        if (Shown.mDeleteTime != 0 && UtilitySetting.SetRemainTime(Shown.mDeleteTime) <= TimeSpan.Zero) Reset_CharacterData();
        else S02_NETWORK_OBJECT.Instance.T_DELETE_AVATAR(charAvatarSlotIndex + 1);
    }

    void R_DELETE_AVATAR_OK(int slotnumber, int delteTime)
    {
        Obj_Block?.Hide();
        if (slotnumber < 1 || slotnumber > Global.mG_AVATAR_INFO.Length) return;
        charAvatarSlotIndex = slotnumber - 1;
        Shown.mDeleteTime = delteTime;
        Reset_CharacterData();
    }
}
