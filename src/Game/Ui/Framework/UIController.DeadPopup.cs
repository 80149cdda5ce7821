namespace Vantor.Game;

/// <summary>What lies over the world while the player's character is dead. It is made once and then only hidden.</summary>
public sealed partial class UIController
{
    UIDeadPopup? deadPopup;

    public bool IsDeadPopupOpen => deadPopup is { Object.IsActive: true };

    /// <summary>
    /// Shows the popup of death, also each second until the character may be revived. What was opened over it meanwhile stays then.
    /// </summary>
    /// <param name="count">Seconds until the character may be revived; 0 when the popup only comes back.</param>
    public void DeadPopupOpen(int mExperiencePenalty, int outlawPoint, IReadOnlyList<ITEM_FACTOR> loseItems, int count)
    {
        if (!IsDeadPopupOpen) LeaveEverything();
        loadDeadPopup();
        if (count == 0 && InGameManager.Instance is { } world) LeaveBattle(world);
        deadPopup?.SetActiveDeadCommonPopup(mExperiencePenalty, outlawPoint, loseItems, count);
    }

    /// <summary>Closes whatever the player had open when his character fell, and what others asked him.</summary>
    void LeaveEverything()
    {
        OnCloseQuitPopup();
        closeAllUI();
        Screen<UIMainMenu>()?.SetMenuClose();                            // it hears no news while a page hides it
        if (popup is { IsBetweenPlayers: true }) ClearPopup();
        ForgetCommunityPopups();
        BroadCastMessenger.Broadcast(BCMsgID.UI_Open_Dead_Popup);
    }

    static void LeaveBattle(InGameManager world)
    {
        if (UtilitySetting.AVATAR_IS_BATTLE_STATE) UtilitySetting.BATTLE_STATE_CHANNEL_MOVE_DELAY_DELTA_T = 0;
        UtilitySetting.AVATAR_IS_BATTLE_STATE = false;
        world.Players[0]?.ResetLockAndFreeSkill();
    }

    /// <summary>Shows the popup of death again when something else had taken its place.</summary>
    public void DeadPopupReopen()
    {
        if (InGameManager.Instance is null || UtilitySetting.IsCharacterAlive || IsDeadPopupOpen) return;
        ref readonly var avatar = ref UtilitySetting.CurrentAvatar;
        DeadPopupOpen(avatar.mExperiencePenalty, avatar.mOutlawPoint, S02_NETWORK_OBJECT.Instance.LoseItemFactors, count: 0);
    }

    public UIDeadPopup? loadDeadPopup()
    {
        if (deadPopup is null)
        {
            deadPopup = Attach(AssetLoad.CreateUIPrefabLoad("UIDeadPopup"), Object)?.Get<UIDeadPopup>();
            deadPopup?.initialize();
        }
        deadPopup?.Object.Show();
        return deadPopup;
    }

    public void ClearDeadPopup()
    {
        if (deadPopup is null) return;
        ForgetCommunityPopups();
        deadPopup.Object.Hide();
    }
}
