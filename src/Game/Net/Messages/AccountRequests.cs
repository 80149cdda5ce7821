namespace Vantor.Game;

// Signing in, the account's characters, the way into a zone, mail.

/// <summary>The player signs in on the chosen server.</summary>
[Request(1, To = Servers.Login, WaitsFor = Locks.General, Locks = Locks.General)]
public partial struct LoginRequest
{
    public int Version;
    public int LoginType;                        // who vouches for the player
    [Text(101)] public string Account;
    [Text(101)] public string SocialID;
    [Text(101)] public string Password;
    public int Platform;                         // 1 Android, 3 iOS, 0 others
}

[Request(3, To = Servers.Login, WaitsFor = Locks.General, Locks = Locks.General)]
public partial struct CreateAvatarRequest
{
    public int Slot;                             // from 1
    [Text(21)] public string Name;
    public int Tribe;                            // from 1
    public int Gender;                           // from 1
    public int Head, Face, Weapon;
}

[Request(4, To = Servers.Login, WaitsFor = Locks.General, Locks = Locks.General)]
public partial struct DeleteAvatarRequest
{
    public int Slot;                             // from 1
}

/// <summary>Asks which server has the zone that a character wants to enter. The answer also allows it.</summary>
[Request(5, To = Servers.Login | Servers.Zone, WaitsFor = Locks.General, Locks = Locks.General)]
public partial struct ZoneMoveRequest
{
    public int Slot;                             // a character from 1; in a zone a ZoneMove
    public int Zone, NpcCommand;
}

[Request(6, To = Servers.Login, WaitsFor = Locks.General, Locks = Locks.General)]
public partial struct ChangeNameRequest
{
    public int Slot;                             // from 1
    [Text(21)] public string Name;
}

/// <summary>Makes a character the leader of the event for levels.</summary>
[Request(7, To = Servers.Login, WaitsFor = Locks.General, Locks = Locks.General)]
public partial struct LevelEventStateRequest
{
    public int Slot;                             // from 1
}

[Request(8, To = Servers.Login, WaitsFor = Locks.General, Locks = Locks.General)]
public partial struct ChangeLookRequest
{
    public int Slot;                             // from 1
    public int Gender, Head, Face;
}

/// <summary>The first words to a zone server: the character that was chosen before comes in.</summary>
[Request(6, WaitsFor = Locks.General, Locks = Locks.General)]
public partial struct ZoneEntryRequest
{
    [Text(101)] public string GameID;            // from the answer to signing in
}

[Request(80, WaitsFor = Locks.General, Locks = Locks.General)] public partial struct MailboxRequest;

[Request(81, WaitsFor = Locks.General | Locks.Item, Locks = Locks.Item)]
public partial struct MailboxToInventoryRequest { public int Mail, InventorySlot; }

/// <summary>A guest signs in with another company, to keep his characters.</summary>
[Request(112, WaitsFor = Locks.General, Locks = Locks.General)]
public partial struct LinkRequest
{
    public int LoginType;
    [Text(101)] public string LinkID;
    [Text(101)] public string SocialID;
}
