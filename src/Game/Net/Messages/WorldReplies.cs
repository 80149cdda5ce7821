/*
 * Declares what the server tells of the avatars, characters, monsters and items around the player.
 * An insert brings the whole record of an object, later messages change single values of it, and a
 * delete takes it away. Objects are named by index and unique number; where one message serves
 * several kinds, a sort comes first, while inserts and deletes have a number for each kind
 * instead. Two replies can free Action: the refusal, and the action itself if it is the player's
 * own.
 */
namespace Vantor.Game;

// Whom and what the player sees, and what happens to them.

[Reply(7, "R_INSERT_AVATAR_OBJECT")]
public partial struct InsertAvatarObjectMessage
{
    public int ObjectIndex, UniqueNumber;
    /// <summary>
    /// Only lent to the handler: the next avatar is read into the same record, so one that is to
    /// stay in the world has to be assigned to another.
    /// </summary>
    [Scratch] public G_OBJECT_FOR_AVATAR Object;
}

[Reply(8, "R_INSERT_NPC_OBJECT")]
public partial struct InsertNpcObjectMessage
{
    public int ObjectIndex, UniqueNumber;
    [Scratch] public G_OBJECT_FOR_NPC Object;
}

[Reply(9, "R_INSERT_MONSTER_OBJECT")]
public partial struct InsertMonsterObjectMessage
{
    public int ObjectIndex, UniqueNumber;
    [Scratch] public G_OBJECT_FOR_MONSTER Object;
}

[Reply(10, "R_INSERT_ITEM_OBJECT")]
public partial struct InsertItemObjectMessage
{
    public int ObjectIndex, UniqueNumber;
    [Scratch] public G_OBJECT_FOR_ITEM Object;
}

[Reply(11, "R_DELETE_AVATAR_OBJECT")] public partial struct DeleteAvatarObjectMessage { public int ObjectIndex, UniqueNumber; }
[Reply(12, "R_DELETE_NPC_OBJECT")] public partial struct DeleteNpcObjectMessage { public int ObjectIndex, UniqueNumber; }
[Reply(13, "R_DELETE_MONSTER_OBJECT")] public partial struct DeleteMonsterObjectMessage { public int ObjectIndex, UniqueNumber; }
[Reply(14, "R_DELETE_ITEM_OBJECT")] public partial struct DeleteItemObjectMessage { public int ObjectIndex, UniqueNumber; }

/// <summary>What the player's character wanted to do is not allowed.</summary>
[Reply(15, "R_INVALID_T_G_ACTION_INFO_1", Frees = Locks.Action)] public partial struct ActionRefusedMessage;

/// <summary>What somebody does. The player's own character hears of itself, too.</summary>
[Reply(16, "R_G_ACTION_INFO_OK", Frees = Locks.Action, FreesIf = nameof(S02_NETWORK_OBJECT.IsOwnAction))]
public partial struct ActionMessage
{
    /// <summary>
    /// These come for other characters too, so FreesIf asks IsOwnAction about each one. Without it,
    /// a neighbour's step would free the lock of the player's own unanswered action.
    /// </summary>
    public int ObjectSort, ObjectIndex, UniqueNumber;
    public G_ACTION_INFO Action;
}

[Reply(17, "R_OBJECT_INVINCIBILITY_INFO")]
public partial struct ObjectInvincibilityMessage
{
    public int ObjectSort, ObjectIndex, UniqueNumber, State1, State2;
}

[Reply(18, "R_OBJECT_LIFE_INFO")]
public partial struct ObjectLifeMessage { public int ObjectSort, ObjectIndex, UniqueNumber, MostLife, Life; }

[Reply(19, "R_OBJECT_MANA_INFO")]
public partial struct ObjectManaMessage { public int ObjectSort, ObjectIndex, UniqueNumber, MostMana, Mana; }

[Reply(20, "R_OBJECT_SKILL_BUFF_INFO")]
public partial struct ObjectSkillBuffMessage
{
    public int ObjectSort, ObjectIndex, UniqueNumber;
    /// <summary>
    /// One message tells of one buff only, so the others stay as they are.
    /// </summary>
    public int Buff;                             // place among the buffs
    public int Value1, Value2;
}

/// <summary>What a blow did.</summary>
[Reply(21, "R_HIT_INFO")]
public partial struct HitMessage
{
    /// <summary>
    /// With 4 the next two fields name no object and must not be used to look one up.
    /// </summary>
    public int VictimSort;                       // 4: nobody, only a message
    public int VictimIndex, VictimUnique;
    /// <summary>
    /// A test for 1 finds only plain hits and misses the critical ones, which come as 2.
    /// </summary>
    public int Result;                           // 0 missed, 1 hit, 2 critical, 3 and 4 marked
    public int AttackerSort, AttackerIndex, AttackerUnique, HitAction, Damage;
}

/// <summary>Somebody is an outlaw, or about to become one.</summary>
[Reply(31, "R_OBJECT_OUTLAW_INFO")]
public partial struct ObjectOutlawMessage
{
    /// <summary>
    /// Being an outlaw and being about to become one have separate fields, and both arrive each
    /// time.
    /// </summary>
    public int ObjectSort, ObjectIndex, UniqueNumber, KillPoint1, KillPoint2;
    public int OutlawState, OutlawPoint, ReadyState, ReadyTime;
}

/// <summary>Somebody changed clothes.</summary>
[Reply(48, "R_OBJECT_EQUIP_INFO")]
public partial struct ObjectEquipMessage
{
    /// <summary>
    /// Stands where most of the other messages have ObjectSort. Both are plain numbers, so mixing
    /// them up would not fail when it is read.
    /// </summary>
    public int Change, ObjectIndex, UniqueNumber, EquipSlot;
    public ITEM_FACTOR Item;
}

[Reply(84, "R_OBJECT_USE_TELEPORT", Unused = 2)] public partial struct ObjectUseTeleportMessage;

[Reply(137, "R_OBJECT_COSTUME_VIEW_STATE")]
public partial struct ObjectCostumeViewStateMessage
{
    /// <summary>
    /// The same form as the cape's message, but the requests for the two count opposite ways, so
    /// the meaning of State should not be carried from one to the other.
    /// </summary>
    public int ObjectSort, ObjectIndex, UniqueNumber, State;
}

[Reply(143, "R_OBJECT_CAPE_VIEW_STATE")]
public partial struct ObjectCapeViewStateMessage { public int ObjectSort, ObjectIndex, UniqueNumber, State; }

[Reply(173, "R_OBJECT_GM_STATE")] public partial struct ObjectGmStateMessage { public int ObjectSort, ObjectIndex, UniqueNumber, State; }
[Reply(174, "R_GM_STATE_OK", Frees = Locks.Item, Unused = 1)] public partial struct GmStateAnswer { public int Result; }

/// <summary>Somebody threw dice.</summary>
[Reply(182, "R_MINI_GAME_DICE")] public partial struct MiniGameDiceMessage { public int ObjectIndex, UniqueNumber, Die1, Die2; }
