using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>What is new behind the menu's buttons. It hears of news only while they show.</summary>
public sealed partial class UIMainMenu
{
    public SceneObject? ObjShopNewMark, ObjMailNewMark;

    protected override void Enabled()
    {
        Listen(BCMsgID.SERVER_R_RANK_INFO_OK, Server_R_RankInfoOK);
        Listen(BCMsgID.SERVER_R_MAILINFO_OK, SetNewMark);
        Listen(BCMsgID.SERVER_R_SHOP_DAYGOLD_7_CHECK_SUCCESS, CheckDayAttenDanceGold);
        Listen(BCMsgID.SERVER_R_SHOP_DAYGOLD_CHECK_SUCCESS, CheckDayAttenDanceGold);
        Listen(BCMsgID.SERVER_SOCIAL_LINK_FINISH, Refresh_GuestAlpha);
        Listen(BCMsgID.UI_Open_Dead_Popup, SetMenuClose);
        SetNewMark();
        ShowButtons();                                               // the level event may have begun for the character
        CheckDayAttenDanceGold();
        if (!Object.TryGet<AlphaTween>(out var appearing)) return;
        appearing.ResetToBeginning();
        appearing.PlayForward();
    }

    public void SetNewMark()
    {
        SET_ACTIVE_GAMEOBJECT(HasMyMail(), ObjMailNewMark);
        SET_ACTIVE_GAMEOBJECT(Preferences.Has(UPDATE_FIRST_CONNENT_NEWMARK)
            && Preferences.GetInt(UPDATE_FIRST_CONNENT_NEWMARK) < S00_APP_DEF.mVERSION_VALUE, ObjShopNewMark);
    }

    /// <summary>Makes pale what guests cannot use.</summary>
    public void Refresh_GuestAlpha()
    {
        foreach (var widget in guestAlphaSpr) widget?.Alpha = Global.mGuest ? 0.5f : 1;
    }
}
