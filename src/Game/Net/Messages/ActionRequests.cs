namespace Vantor.Game;

// What the player's character does and how it grows.

[Request(7, WaitsFor = Locks.Action, Locks = Locks.Action)] public partial struct ActionRequest { public G_ACTION_INFO Action; }

[Request(8, WaitsFor = Locks.Action)]
public partial struct ActionEndRequest
{
    public int Action;
    public float Front;
    public Vector3 Position;
}

[Request(9, WaitsFor = Locks.Action)] public partial struct PositionRequest { public Vector3 Position; }

[Request(10, WaitsFor = Locks.General)]
public partial struct HitRequest
{
    public int State;                            // 1: the player hit, 2: was hit
    public Vector3 Position;                     // the player's
    public int OtherSort, OtherIndex, OtherUnique, HitAction;
    public int HitSkill;                         // 0: a plain blow
}

[Request(11, WaitsFor = Locks.General | Locks.Action, Locks = Locks.Action)]
public partial struct ReviveRequest
{
    public int Kind;                             // 0 normal, 1 expert, 2 perfect
}

[Request(12, WaitsFor = Locks.General | Locks.Item, Locks = Locks.Item, ShowsWait = true)]
public partial struct UseStatPointRequest
{
    public int Vitality;                         // points to add
    public int Ki, Strength, Wisdom;
}

[Request(13, WaitsFor = Locks.General | Locks.Item, Locks = Locks.Item, ShowsWait = true)]
public partial struct UseSkillPointRequest { public int Points, Skill; }

[Request(14, WaitsFor = Locks.General | Locks.Item, Locks = Locks.Item)] public partial struct OutlawStateRequest { public int State; }

[Request(15, WaitsFor = Locks.General | Locks.Item, Locks = Locks.Item, ShowsWait = true)]
public partial struct AutoRecoveryRatioRequest
{
    public int Life;                             // percent
    public int Mana;
}

[Request(91, WaitsFor = Locks.Action)] public partial struct InvalidPositionRequest;

[Request(105, WaitsFor = Locks.General | Locks.Item, Locks = Locks.Item)]
public partial struct GmStateRequest
{
    public int State;                            // 1: to be seen, 2: hidden
}
