using static Vantor.Game.InGameManager;
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>Becoming an outlaw, and the ways out of the world.</summary>
public sealed partial class UIInGame
{
    static bool IsOutlaw => CurrentAvatar.mOutlawState != 0;

    public void OnClickOutlaw() => UIController.Instance?.OutLawPopupOpen(IsOutlaw ? 1 : 0, onCallbackConfirm, onCallbackCancel);

    /// <summary>Asks the server for the other mode. Its answer changes it.</summary>
    public void onCallbackConfirm()
    {
        S02_NETWORK_OBJECT.Instance.T_OUTLAW_STATE(IsOutlaw ? 0 : 1);
        onCallbackCancel();
    }

    public void onCallbackCancel() => UIController.Instance?.ClearPopup();

    public void onCallbackPvpResponse_Cancel() => onCallbackCancel();

    public void SetActivateOutLawBtn(int outlawState)
    {
        if (InGameManager.Instance is { } world)
        {
            (world.IsCao, world.pvpMode) = outlawState != 0 ? (true, PVPMODE.CAO) : (false, PVPMODE.PEACE);
            if (outlawState == 0) world.mAUTO_COMBAT_STATE = true;           // the button below ends it
        }
        OnClickAutoCombat();
        BroadCastMessenger.Broadcast(BCMsgID.UI_AUTO_COMBAT);
    }

    public void OnClickCharacterChange()
    {
        if (Check_InPrison()) Global.SHOW_MESSAGE_1(12000);
        else UIController.Instance?.SetActiveQAPopup(QA_POPUP_TYPE.MOVE_CHARACTER_SELECT, "", onCallbackChangeCharacterConfirm,
            onCallbackChangeCharacterCancel);
    }

    public void onCallbackChangeCharacterConfirm() => Global.ReturnToTitle(step: 1);

    public void onCallbackChangeCharacterCancel() => UIController.Instance?.ClearPopup();

    /// <summary>Leaves for the title, and forgets all by which that could sign in by itself.</summary>
    public void OnClickLogOut()
    {
        (Global.SocialID, Global.UserEmailAdress, Global.mGuest, Global.mLoginType) = (null, null, false, default);
        Global.changeCharacterStep = -1;
        Scenes.Load("M02_LOGIN");
    }
}
