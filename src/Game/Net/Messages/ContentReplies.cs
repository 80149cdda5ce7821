/*
 * Declares what the server reports about the world, castles, quests, events, soul animals and
 * pets. An answer names in Frees the lock that its request took: QuestRequest takes Item, for
 * instance, and QuestMessage frees it. Records without Frees bring news and release nothing. Many
 * news records start with ObjectSort, ObjectIndex and UniqueNumber to say whom they are about.
 * Each answer has its own values for success, so results cannot be tested in one common way.
 */
namespace Vantor.Game;

// The state of the world, castles, quests, events, soul animals and pets.

[Reply(63, "R_QUEST_INFO", Frees = Locks.Item)]
public partial struct QuestMessage
{
    /// <summary>
    /// Frees is declared for the whole record and not for one result, so the Item lock taken by
    /// QuestRequest is tied to this reply, whatever Result holds.
    /// </summary>
    public int Result, Work;
    [Length(5)] public int[] Quest;
}

[Reply(83, "R_PEACE_CHANNEL_TIME")] public partial struct PeaceChannelTimeMessage { public int Time; }

/// <summary>Something changed in the world; the sort says what.</summary>
[Reply(121, "R_WORLD_INFO")]
public partial struct WorldMessage
{
    /// <summary>
    /// To be read before the rest, because one record carries battle, raid and world values
    /// together and only the sort tells which change is meant.
    /// </summary>
    public int Sort;
    public int Battle;                           // 0 to 13
    public int Value;
    /// <summary>
    /// Marked Scratch, as are the whole castle and guild records in CastleMessage and
    /// ObjectGuildMessage; the ITEM_FACTOR fields of other replies are not.
    /// </summary>
    [Scratch] public G_WORLD_INFO World;
    /// <summary>
    /// Counts from 0, so 2 is the third tribe, while VagabondsAnswer numbers its tribes from 1 in
    /// its field names.
    /// </summary>
    public int RaidTribe;                        // 0 to 2
    public int RaidChannel;                      // 0 to 4
    public int RaidStep;                         // 0 to 2
}

[Reply(130, "R_PREMIUM_DUNGEON_TIME")] public partial struct PremiumDungeonTimeMessage { public int Time; }
[Reply(135, "R_PET_DOUBLE_TIME_INFO")] public partial struct PetDoubleTimeMessage { public int Sort, Time; }
[Reply(136, "R_LOW_LEVEL_DOUBLE_TIME_INFO")] public partial struct LowLevelDoubleTimeMessage { public int Sort, Time; }
[Reply(139, "R_WAR_DAMAGE_POINT_INFO")] public partial struct WarDamagePointMessage { public int Points; }

/// <summary>The places that the next attack of a raid boss will strike. All eight come, the first ones count.</summary>
[Reply(142, "R_RAID_ATTACK_INFO")]
public partial struct RaidAttackMessage
{
    /// <summary>
    /// Must lie within 0 to 8. With 3, Places[0] to Places[2] will be struck and Places[3] to
    /// Places[7] are to be ignored; a larger count than 8 would run past the array.
    /// </summary>
    public int Count;
    [Length(8)] public Vector3[] Places;
}

[Reply(145, "R_DAY_QUEST_INFO", Frees = Locks.Item)]
public partial struct DayQuestMessage
{
    public int Result;
    /// <summary>
    /// Not only the works 1 to 3 that QuestRequest knows: from 10 on, Quest holds declared quests,
    /// so test for that range before treating it as an answer to a single step.
    /// </summary>
    public int Work;                             // 10 and more: the declared quests
    [Length(5)] public int[] Quest;
}

[Reply(146, "R_OBJECT_ANIMAL_EXPERIENCE_INFO")]
public partial struct ObjectAnimalExperienceMessage
{
    public int ObjectSort, ObjectIndex, UniqueNumber, Improve, Hunger, Experience;
}

[Reply(147, "R_ANIMAL_DOUBLE_TIME_INFO")] public partial struct AnimalDoubleTimeMessage { public int Sort, Time; }

[Reply(148, "R_OBJECT_ANIMAL_SUMMON_STATE")]
public partial struct ObjectAnimalSummonStateMessage
{
    public int ObjectSort, ObjectIndex, UniqueNumber, State;
}

[Reply(149, "R_ANIMAL_SUMMON_STATE_OK", Frees = Locks.Action | Locks.Item | Locks.Summon, EndsWait = true, Unused = 1)]
public partial struct AnimalSummonStateAnswer
{
    /// <summary>
    /// Action, Item and Summon are just the locks that AnimalSummonStateRequest takes, and EndsWait
    /// matches its ShowsWait. Leave one out and requests that wait for it, such as QuestRequest for
    /// Item, stay held up.
    /// </summary>
    public int Result;
}

/// <summary>An egg that hatches.</summary>
[Reply(150, "R_EGG_INFO")]
public partial struct EggMessage
{
    public int SlotCount;
    /// <summary>
    /// The first egg has slot 0, so it can serve as an index as it is; check it against SlotCount
    /// first.
    /// </summary>
    public int Slot;                             // from 0
    public int Egg, Time;
}

[Reply(151, "R_EGG_INFO_SIZE_OK", Frees = Locks.General)] public partial struct EggInfoSizeAnswer { public int Result; }

[Reply(152, "R_LEVEL_EVENT_STATE_OK", Frees = Locks.General)]
public partial struct LevelEventStateAnswer
{
    public int Result;
    /// <summary>
    /// One has to be taken off before it is used as an index: slot 1 is entry 0. EggMessage counts
    /// from 0 instead.
    /// </summary>
    public int Slot;                             // from 1
    public int Points;
}

[Reply(153, "R_LEVEL_EVENT_POINT_INFO")] public partial struct LevelEventPointMessage { public int Points; }
[Reply(163, "R_WAR_DAMAGE_POINT_INFO_ZONE_046_TYPE_OK")] public partial struct AnimalBossDamageMessage { public int Value; }

/// <summary>Something changed about the castles; the sort says what.</summary>
[Reply(164, "R_CASTLE_INFO")]
public partial struct CastleMessage
{
    /// <summary>
    /// As in WorldMessage, the sort decides how the other fields are to be read.
    /// </summary>
    public int Sort, Value, Reserved;
    [Scratch] public G_CASTLE_INFO Castles;
}

[Reply(165, "R_OBJECT_CASTLE_COSTUME_STATE")]
public partial struct ObjectCastleCostumeStateMessage
{
    public int ObjectSort, ObjectIndex, UniqueNumber, State;
}

[Reply(166, "R_CASTLE_COSTUME_STATE_OK", Frees = Locks.Item)] public partial struct CastleCostumeStateAnswer { public int Result, State; }

[Reply(167, "R_OBJECT_CASTLE_COSTUME_VIEW_STATE")]
public partial struct ObjectCastleCostumeViewStateMessage
{
    /// <summary>
    /// CastleCostumeViewStateRequest uses 0 for a costume that is to be seen, so do not take a 1 to
    /// mean visible by habit.
    /// </summary>
    public int ObjectSort, ObjectIndex, UniqueNumber, State;
}

[Reply(168, "R_CASTLE_COSTUME_VIEW_STATE_OK", Frees = Locks.Item, Unused = 1)]
public partial struct CastleCostumeViewStateAnswer { public int Result; }

[Reply(169, "R_CASTLE_PRISON_INFO")] public partial struct CastlePrisonMessage { public int State, Time; }
[Reply(170, "R_CASTLE_OPEN_PRISON_OK", Frees = Locks.Item)] public partial struct CastleOpenPrisonAnswer;
[Reply(171, "R_CASTLE_OPEN_GATE_OK", Frees = Locks.Item)] public partial struct CastleOpenGateAnswer { public int Result; }
[Reply(172, "R_CASTLE_OUTSIDE_OK", Frees = Locks.Item)] public partial struct CastleOutsideAnswer { public int Result; }
[Reply(175, "R_CASTLE_OCCUPY_OK", Frees = Locks.Item)] public partial struct CastleOccupyAnswer { public int Result; }
[Reply(176, "R_CASTLE_FIX_OK", Frees = Locks.Item)] public partial struct CastleFixAnswer { public int Result; }

/// <summary>The soul animal that has become another one.</summary>
[Reply(177, "R_ANIMAL_EVO_OK", Frees = Locks.Item)]
public partial struct AnimalEvoAnswer
{
    /// <summary>
    /// Success is -1 here, where FeedAnswer has 1 and AnimalItemReinforceAnswer has 1 and more. A
    /// test for a positive result would take every evolution for a failure.
    /// </summary>
    public int Result;                           // -1: it worked
    public ITEM_FACTOR Animal;
}

[Reply(179, "R_PET_ANIMAL_EXTRA_ADD_EXP", Frees = Locks.General)]
public partial struct FeedAnswer
{
    public int Result;                           // 1: it worked
    /// <summary>
    /// FeedRequest numbers the equip slot 0 for the pet and 7 for the soul animal.
    /// </summary>
    public int EquipSlot, InventorySlot;
    /// <summary>
    /// Replaces the amount held and is not added to it: with 500 before and 450 here, 450 are left.
    /// </summary>
    public int Silver;                           // the new total
    public ITEM_FACTOR Item;
}

[Reply(184, "R_ANIMAL_ITEM_EQUIP", Frees = Locks.General, FreesLate = true)]
public partial struct AnimalItemEquipAnswer
{
    /// <summary>
    /// The fields after Result are those of AnimalItemEquipRequest in the same order. FreesLate is
    /// set here and on AnimalItemReinforceAnswer, but not on the otherwise similar
    /// PetItemEquipAnswer.
    /// </summary>
    public int Result, AnimalSlot, ItemSlot, EquipSlot;
    public bool IsEquip;
}

[Reply(185, "R_OBJECT_ANIMAL_ITEM_EQUIP")]
public partial struct ObjectAnimalItemEquipMessage
{
    public int ObjectSort, ObjectIndex, UniqueNumber;
    public ITEM_FACTOR Animal;
}

[Reply(186, "R_ANIMAL_ITEM_REINFORCE", Frees = Locks.General, FreesLate = true)]
public partial struct AnimalItemReinforceAnswer
{
    /// <summary>
    /// Three ranges to keep apart: 2 is a success, 0 a failed attempt and -1 a refusal. A test for
    /// other than 0 would count the refusal as a success.
    /// </summary>
    public int Result;                           // 1 and more: it worked, 0: it failed, below 0: refused
    public int AnimalSlot, EquipSlot;
    public int Silver;                           // the new total
    /// <summary>
    /// To be taken over after a failure too, since it tells what is there after the attempt and not
    /// what was hoped for.
    /// </summary>
    public int Item;                             // after the attempt
}

[Reply(187, "R_OBJECT_ANIMAL_ITEM_REINFORCE")]
public partial struct ObjectAnimalItemReinforceMessage
{
    public int ObjectSort, ObjectIndex, UniqueNumber;
    public ITEM_FACTOR Animal;
}

[Reply(193, "R_PET_ITEM_EQUIP", Frees = Locks.General)]
public partial struct PetItemEquipAnswer
{
    /// <summary>
    /// The request may give -1 as PetSlot for the pet that is worn, so check for a negative slot
    /// before looking into the inventory.
    /// </summary>
    public int Result, PetSlot, ItemSlot, EquipSlot;
    public bool IsEquip;
}

[Reply(194, "R_OBJECT_PET_ITEM_EQUIP")]
public partial struct ObjectPetItemEquipMessage
{
    public int ObjectSort, ObjectIndex, UniqueNumber;
    public ITEM_FACTOR Pet;
}

[Reply(195, "R_GET_TRIBE_4_INFO_BY_ONE_USER", Frees = Locks.General)]
public partial struct VagabondsAnswer
{
    /// <summary>
    /// VagabondsRequest has no field to choose a tribe, so one answer covers all three.
    /// </summary>
    public int Tribe1;                           // 1: its vagabonds are open
    public int Tribe2, Tribe3;
}

[Reply(196, "R_GET_EXTREME_IMPROVE_EVENT_STATE_BY_ONE_USER", Frees = Locks.General)]
public partial struct ImproveEventAnswer { public int State, Time; }
