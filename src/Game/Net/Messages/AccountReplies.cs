namespace Vantor.Game;

// Signing in, the account's characters, the way into a zone, mail.

/// <summary>Says nothing, and so keeps the line open.</summary>
[Reply(0, "R_CHECK_SOCKET")] public partial struct CheckSocketMessage;

[Reply(1, "R_PLAYER_NUM_INFO")] public partial struct PlayerCountMessage { public int PlayerLimit, PlayersPresent; }

/// <summary>The account with its characters, if the player may come in.</summary>
[Reply(2, "R_LOAD_OK", Frees = Locks.General)]
public partial struct LoginAnswer
{
    public int Result, PlayerLimit, PlayersPresent, Channel;
    [Scratch] public G_MEMBER_INFO Account;
    [Text(101)] public string GameID;            // names the session at the zone servers
    [Length(6), Flexible, Scratch] public G_AVATAR_INFO[] Avatars;
    public int IsCreationClosed;                 // other than 0: no new characters
    public int IsTribe1Closed, IsTribe2Closed, IsTribe3Closed;
}

[Reply(3, "R_CREATE_AVATAR_OK", Frees = Locks.General)]
public partial struct CreateAvatarAnswer
{
    public int Result;
    public int Slot;                             // from 1
    [Scratch] public G_AVATAR_INFO Avatar;
}

[Reply(4, "R_DELETE_AVATAR_OK", Frees = Locks.General)]
public partial struct DeleteAvatarAnswer
{
    public int Slot;                             // from 1
    public int DeleteTime;                       // seconds since 1970; 0: it stays
}

/// <summary>The server of the zone.</summary>
[Reply(5, "R_ZONE_1_OK", Frees = Locks.General)]
public partial struct ZoneMoveAnswer
{
    public int Result;                           // 1 to 4: refused
    public int Zone;
    [Text(16)] public string Address;
    public int Port;
}

/// <summary>Everything that the program must know before it shows the zone.</summary>
[Reply(6, "R_ZONE_2_OK", Frees = Locks.General | Locks.Summon)]       // connecting anew leaves the latter
public partial struct ZoneEntryAnswer
{
    public int PlayerLimit, PlayersPresent;
    [Scratch] public G_WORLD_INFO World;
    [Scratch] public G_CASTLE_INFO Castles;
    public int Channel;
    [Scratch] public G_AVATAR_INFO Avatar;
    [Scratch] public G_PARTY_INFO Party;
    [Scratch] public G_GUILD_INFO Guild;
    public int ObjectIndex;                      // the player's
    public int UniqueNumber;
    [Scratch] public G_OBJECT_FOR_AVATAR Object;
    public int PrisonState, PrisonTime;
}

/// <summary>The account again, with its mails.</summary>
[Reply(128, "R_GET_MAILBOX_INFO_OK", Frees = Locks.General)]
public partial struct MailboxAnswer
{
    public int Result;
    [Scratch] public G_MEMBER_INFO Account;
}

[Reply(129, "R_MAILBOX_TO_INVENTORY_OK", Frees = Locks.Item, Unused = 3)] public partial struct MailboxToInventoryAnswer;

[Reply(140, "R_CHANGE_NAME_OK", Frees = Locks.General)]
public partial struct ChangeNameAnswer
{
    public int Result;
    public int Slot;                             // from 1
    [Scratch] public G_AVATAR_INFO Avatar;
}

[Reply(162, "R_CHANGE_LOOK_OK", Frees = Locks.General)]
public partial struct ChangeLookAnswer
{
    public int Result, Slot;
    [Scratch] public G_AVATAR_INFO Avatar;
}

[Reply(181, "R_LINK_OK", Frees = Locks.General, EndsWait = true)]
public partial struct LinkAnswer
{
    public int Result, LoginType;
    [Text(101)] public string SocialID;
    [Text(101)] public string Email;
}
