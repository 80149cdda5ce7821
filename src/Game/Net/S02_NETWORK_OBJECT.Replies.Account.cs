/*
 * Brings answers about login, characters, account linking and mail into the global state and then
 * tells the screens. Handle reaches these methods through Dispatch, on the same path for each
 * message. State is stored before the event that announces it, so that listeners find the new
 * values. Events are broadcast directly here and not through Announce, so an exception that
 * escapes a listener reaches Handle and ends the connection. Slots in these messages count from 1,
 * while the avatar array counts from 0.
 */
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>What the servers tell about the account, its characters and its mail.</summary>
public sealed partial class S02_NETWORK_OBJECT
{
    partial void R_PLAYER_NUM_INFO(in PlayerCountMessage message) =>
        (S01_GLOBAL_OBJECT.Instance.mPLAYER_LIMIT_NUM, S01_GLOBAL_OBJECT.Instance.mPLAYER_PRESENT_NUM) =
            (message.PlayerLimit, message.PlayersPresent);

    partial void R_LOAD_OK(in LoginAnswer message)
    {
        Log.Detail($"R_LOAD_OK: {message.Result}, {message.Avatars.Length} places for characters");
        var global = S01_GLOBAL_OBJECT.Instance;
        (global.mPLAYER_LIMIT_NUM, global.mPLAYER_PRESENT_NUM) = (message.PlayerLimit, message.PlayersPresent);
        global.mCHANNEL_NUMBER = message.Channel;
        // Comes before the screen is told, so that the avatar storage is ready when the screen
        // takes the characters.
        global.PrepareAvatars();
        // Told before the result is checked, because the screen has to hear of a refused login
        // too.
        UIController.Screen<TITLEPanelUI>()?.R_LOAD_OK(
            message.Result, message.Account.mBlockInfo, message.GameID, message.Avatars,
            message.IsCreationClosed, message.IsTribe1Closed, message.IsTribe2Closed, message.IsTribe3Closed);
        // A refused login drops the connection through Close and not Fail, so mNetworkErrorState
        // stays as it is and no lost connection is reported for it.
        if (message.Result != 0)
        {
            Close();
            return;
        }
        ref readonly var account = ref message.Account;
        // Position 0 holds mFirstBuyGold_1, and so on up to position 5 for mFirstBuyGold_6.
        global.mFirstBuyGold = [account.mFirstBuyGold_1, account.mFirstBuyGold_2, account.mFirstBuyGold_3,
            account.mFirstBuyGold_4, account.mFirstBuyGold_5, account.mFirstBuyGold_6];
        // Until the level for this content is reached, mEvent_1 keeps its earlier value and no
        // refresh is broadcast.
        if (!S03_DATA_OBJECT.Instance.GET_CONTENTS_DATA(S14_CONTENTS_KEY.CONTENTS_KEY_10).CheckIsLevelAchieve()) return;
        global.mEvent_1 = account.mEvent_1;
        BroadCastMessenger.Broadcast(BCMsgID.SERVER_R_REFRESH_LEADER_CHARACTER);
    }

    partial void R_CREATE_AVATAR_OK(in CreateAvatarAnswer message) =>
        UIController.Screen<CHARCREATEPanelUI>()?.R_CREATE_AVATAR_OK(message.Result, message.Slot, message.Avatar);

    partial void R_DELETE_AVATAR_OK(in DeleteAvatarAnswer message)
    {
        // Only a delete time other than 0 takes the purchases from the name; the event goes out in
        // both cases.
        if (message.DeleteTime != 0) RenameBuyer(message.Slot, "");
        BroadCastMessenger<int, int>.Broadcast(BCMsgID.SERVER_R_DELETE_AVATAR, message.Slot, message.DeleteTime);
    }

    partial void R_CHANGE_NAME_OK(in ChangeNameAnswer message)
    {
        // Has to precede the broadcast: RenameBuyer looks up the old name in the global avatar
        // array, which a listener may overwrite with the new one.
        if (message.Result == 0) RenameBuyer(message.Slot, message.Avatar.mAvatarName);
        BroadCastMessenger<int, int, G_AVATAR_INFO>.Broadcast(BCMsgID.SERVER_R_RENAME_AVATAR, message.Result, message.Slot, message.Avatar);
    }

    /// <summary>Hands over what a character bought before to his new name.</summary>
    static void RenameBuyer(int slot, string name)
    {
        var global = S01_GLOBAL_OBJECT.Instance;
        // Slot 1 is place 0. A slot below 1 or beyond the array is passed over silently, unlike
        // with Within, which would end the connection.
        if (slot >= 1 && slot <= global.mG_AVATAR_INFO.Length) global.RenameBuyer(global.mG_AVATAR_INFO[slot - 1].mAvatarName, name);
    }

    partial void R_CHANGE_LOOK_OK(in ChangeLookAnswer message)
    {
        // A failure is not announced from here; listeners hear of success alone.
        if (message.Result == 0) BroadCastMessenger<int>.Broadcast(BCMsgID.SERVER_R_LOOKCHANGE_AVATAR, 0);
    }

    /// <summary>One of the characters now takes part in the level event.</summary>
    partial void R_LEVEL_EVENT_STATE_OK(in LevelEventStateAnswer message)
    {
        var global = S01_GLOBAL_OBJECT.Instance;
        if (message.Result != 0)
        {
            UIController.ShownScreen<CharacterScreenUI>()?.T_ZONE_LOAD_OK(result: 2, 0, "", 0);         // which only takes the cover off the buttons
            return;
        }
        global.mEvent_1 = 1;
        // Within rejects a slot without a place: slot 0 gives -1, which as an unsigned number is
        // larger than any length, and the exception ends the connection.
        ref var avatar = ref global.mG_AVATAR_INFO[Within(global.mG_AVATAR_INFO, message.Slot - 1)];
        (avatar.mLevelEventState, avatar.mLevelEventPoint) = (1, message.Points);
        BroadCastMessenger<int>.Broadcast(BCMsgID.SERVER_R_SELECT_LEADER_CHARACTER, message.Slot);
    }

    partial void R_LINK_OK(in LinkAnswer message)
    {
        // Login type, identity and guest flag change together and on success alone; a failure
        // leaves the account as it was and only shows a message.
        if (message.Result == 0)
        {
            var global = S01_GLOBAL_OBJECT.Instance;
            global.mLoginType = (GlobalEnumList.E_LOGIN_TYPE)message.LoginType;
            (global.SocialID, global.UserEmailAdress, global.mGuest) = (message.SocialID, message.Email, false);
            Preferences.Delete(PlatformLogin.StoredGuest);
            BroadCastMessenger.Broadcast(BCMsgID.SERVER_SOCIAL_LINK_FINISH);
            UIController.Screen<UIMainMenu>()?.SetMenuClose();
            global.SHOW_MESSAGE_1("Link Success");
        }
        else S01_GLOBAL_OBJECT.Instance.SHOW_MESSAGE_1(12085);                           // "the account could not be linked"
    }

    /// <summary>Takes the mails, which belong to the network: the next answer renews them in place.</summary>
    partial void R_GET_MAILBOX_INFO_OK(in MailboxAnswer message)
    {
        // Without an InGameManager the assignment is skipped, yet the event still goes out.
        InGameManager?.MailBox = message.Account.mMailboxInfo;
        BroadCastMessenger.Broadcast(BCMsgID.SERVER_R_MAILINFO_OK);
    }

    partial void R_MAILBOX_TO_INVENTORY_OK(in MailboxToInventoryAnswer message) =>
        BroadCastMessenger.Broadcast(BCMsgID.SERVER_R_MAILBOX_INVENTORY_OK);
}
