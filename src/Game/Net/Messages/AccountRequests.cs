namespace Vantor.Game;

// Signing in, the account's characters, the way into a zone, mail.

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

[Request(5, To = Servers.Login | Servers.Zone, WaitsFor = Locks.General, Locks = Locks.General)]
public partial struct ZoneMoveRequest
{
    public int Slot;                             // a character from 1, or in a zone the kind of move
    public int Zone, NpcCommand;
}

[Request(6, To = Servers.Login, WaitsFor = Locks.General, Locks = Locks.General)]
public partial struct ChangeNameRequest
{
    public int Slot;                             // from 1
    [Text(21)] public string Name;
}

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

[Request(6, WaitsFor = Locks.General, Locks = Locks.General)]
public partial struct ZoneEntryRequest
{
    [Text(101)] public string GameID;            // from the answer to signing in
}

[Request(80, WaitsFor = Locks.General, Locks = Locks.General)] public partial struct MailboxRequest;

[Request(81, WaitsFor = Locks.General | Locks.Item, Locks = Locks.Item)]
public partial struct MailboxToInventoryRequest { public int Mail, InventorySlot; }

[Request(112, WaitsFor = Locks.General, Locks = Locks.General)]
public partial struct LinkRequest
{
    public int LoginType;
    [Text(101)] public string LinkID;
    [Text(101)] public string SocialID;
}
