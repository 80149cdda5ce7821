/*
 * Packs the arguments of each call into a request and hands it to Send. The returned bool says
 * whether the request went out, not whether the server agreed; answers come in later through the
 * R_ methods. T_ZONE_1 and T_LINK also change something on this side, and only once the request
 * was sent. Entering a zone takes two steps, T_ZONE_1 for the address of its server and T_ZONE_2
 * for the entry itself.
 */
namespace Vantor.Game;

/// <summary>Signing in, the account's characters, the way into a zone, mail.</summary>
public sealed partial class S02_NETWORK_OBJECT
{
    /// <summary>
    /// The platform is sent as a number worked out here: 1 on Android, 3 on iOS and 0 on anything
    /// else, such as a desktop.
    /// </summary>
    public bool T_LOAD(
        int tVersionValue, GlobalEnumList.E_LOGIN_TYPE tLoginType, string tI_ID, string tGOOGLE_IDENTIFIER,
        string tPassword) =>
        Send(new LoginRequest
        {
            Version = tVersionValue, LoginType = (int)tLoginType, Account = tI_ID, SocialID = tGOOGLE_IDENTIFIER,
            Password = tPassword, Platform = OperatingSystem.IsAndroid() ? 1 : OperatingSystem.IsIOS() ? 3 : 0,
        });

    public bool T_CREATE_AVATAR(
        int tSlotNumber, string tAvatarName, int tTribe, int tGender, int tHead, int tFace, int tWeapon) =>
        Send(new CreateAvatarRequest
        {
            Slot = tSlotNumber, Name = tAvatarName, Tribe = tTribe, Gender = tGender, Head = tHead, Face = tFace,
            Weapon = tWeapon,
        });

    public bool T_DELETE_AVATAR(int tSlotNumber) => Send(new DeleteAvatarRequest { Slot = tSlotNumber });

    public bool T_ZONE_1(int tSlotNumber, int tZoneNumber, int tNPCCommand)
    {
        if (!Send(new ZoneMoveRequest { Slot = tSlotNumber, Zone = tZoneNumber, NpcCommand = tNPCCommand })) return false;
        // R_ZONE_1_OK sets this flag to true once the move is granted, so it stays false while the
        // answer is awaited. If sending fails, the flag keeps its old value.
        S01_GLOBAL_OBJECT.Instance.IsChangeZoneNumber = false;
        return true;
    }

    public bool T_CHANGE_NAME(int tSlotNumber, string tAvatarName) =>
        Send(new ChangeNameRequest { Slot = tSlotNumber, Name = tAvatarName });

    public bool T_LEVEL_EVENT_STATE(int tSlotNumber) => Send(new LevelEventStateRequest { Slot = tSlotNumber });

    public bool T_CHANGE_LOOK(int tSlotNumber, int tGender, int tHead, int tFace) =>
        Send(new ChangeLookRequest { Slot = tSlotNumber, Gender = tGender, Head = tHead, Face = tFace });

    /// <summary>
    /// The answer to this, R_ZONE_2_OK, replaces the avatar, party, guild and world data held for
    /// the player.
    /// </summary>
    public bool T_ZONE_2(string tG_ID) => Send(new ZoneEntryRequest { GameID = tG_ID });
    public bool T_GET_MAILBOX_INFO() => Send(new MailboxRequest());

    /// <summary>
    /// The first number is the mail to take from, the second the inventory slot to put it in.
    /// </summary>
    public bool T_MAILBOX_TO_INVENTORY(int tMailboxInfoIndex, int tInventoryInfoIndex) =>
        Send(new MailboxToInventoryRequest { Mail = tMailboxInfoIndex, InventorySlot = tInventoryInfoIndex });

    /// <summary>Asks to link the account. The one request that shows the player only after it was sent that the server is asked.</summary>
    public bool T_LINK(GlobalEnumList.E_LOGIN_TYPE tLoginType, string tLinkID, string tGOOGLE_IDENTIFIER)
    {
        // Leaving here keeps the wait display from appearing when no request is under way that
        // could be answered.
        if (!Send(new LinkRequest { LoginType = (int)tLoginType, LinkID = tLinkID, SocialID = tGOOGLE_IDENTIFIER })) return false;
        ShowWait(true);
        return true;
    }
}
