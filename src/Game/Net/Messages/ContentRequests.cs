namespace Vantor.Game;

// News, quests, events, castles, soul animals and pets.

[Request(37, WaitsFor = Locks.General | Locks.Item, Locks = Locks.Item)]
public partial struct QuestRequest
{
    public int Work;                             // 1 accept, 2 look closer, 3 complete
}

/// <summary>Everybody shall hear of an item.</summary>
[Request(79, WaitsFor = Locks.General)] public partial struct NewsRequest { public int Sort, Item, Improve, Melt, Experience; }

[Request(87, WaitsFor = Locks.General | Locks.Item, Locks = Locks.Item)] public partial struct DayQuestRequest { public int Work; }

[Request(88, WaitsFor = Locks.General | Locks.Action | Locks.Item | Locks.Summon,
    Locks = Locks.Action | Locks.Item | Locks.Summon, ShowsWait = true)]
public partial struct AnimalSummonStateRequest
{
    public int State;                            // 1: come, 0: go
}

[Request(89, WaitsFor = Locks.General, Locks = Locks.General)] public partial struct EggInfoSizeRequest;

/// <summary>The player's animal eats what lies about. No answer.</summary>
[Request(90, WaitsFor = Locks.General)] public partial struct AnimalPickItemRequest { public int ObjectSort, ObjectIndex, UniqueNumber; }

[Request(100, WaitsFor = Locks.General | Locks.Item, Locks = Locks.Item)]
public partial struct CastleCostumeStateRequest { public int State; }

[Request(101, WaitsFor = Locks.General | Locks.Item, Locks = Locks.Item)]
public partial struct CastleCostumeViewStateRequest
{
    public int State;                            // 0: to be seen
}

[Request(102, WaitsFor = Locks.General | Locks.Item, Locks = Locks.Item)] public partial struct CastleOpenPrisonRequest;

[Request(103, WaitsFor = Locks.General | Locks.Item, Locks = Locks.Item)]
public partial struct CastleOpenGateRequest
{
    public int Gate;
    public int State;                            // 1: open, 0: shut
}

[Request(104, WaitsFor = Locks.General | Locks.Item, Locks = Locks.Item)] public partial struct CastleOutsideRequest;
[Request(106, WaitsFor = Locks.General | Locks.Item, Locks = Locks.Item)] public partial struct CastleOccupyRequest;
[Request(107, WaitsFor = Locks.General | Locks.Item, Locks = Locks.Item)] public partial struct CastleFixRequest;

/// <summary>Feeds items to the pet or the soul animal.</summary>
[Request(109, WaitsFor = Locks.General, Locks = Locks.General)]
public partial struct FeedRequest
{
    public int EquipSlot;                        // 0 pet, 7 soul animal
    public int InventorySlot;
    [Length(10), Flexible] public int[] Materials;     // -1: none
}

[Request(114, WaitsFor = Locks.General)] public partial struct MiniGameDiceRequest;

[Request(118, WaitsFor = Locks.General, Locks = Locks.General)]
public partial struct AnimalItemEquipRequest
{
    public int AnimalSlot;                       // in the inventory
    public int ItemSlot;
    public int EquipSlot;                        // the animal's
    public bool IsEquip;
}

[Request(119, WaitsFor = Locks.General, Locks = Locks.General)]
public partial struct AnimalItemReinforceRequest
{
    public int AnimalSlot, EquipSlot, MaterialSlot;
}

[Request(123, WaitsFor = Locks.General, Locks = Locks.General)]
public partial struct PetItemEquipRequest
{
    public int PetSlot;                          // -1: the one worn
    public int ItemSlot, EquipSlot;
    public bool IsEquip;
}

/// <summary>In which tribes can one become a vagabond?</summary>
[Request(124, WaitsFor = Locks.General, Locks = Locks.General)] public partial struct VagabondsRequest;

/// <summary>Is it the time when improving works better?</summary>
[Request(125, WaitsFor = Locks.General, Locks = Locks.General)] public partial struct ImproveEventRequest;
