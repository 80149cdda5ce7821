namespace Vantor.Game;

// What the player's character does and how it grows.

/// <summary>The character begins to do something. It does nothing else until the server says so.</summary>
[Request(7, WaitsFor = Locks.Action, Locks = Locks.Action)] public partial struct ActionRequest { public G_ACTION_INFO Action; }

/// <summary>An action has run out, and the character goes on by itself. No answer.</summary>
[Request(8, WaitsFor = Locks.Action)]
public partial struct ActionEndRequest
{
    public int Action;
    public float Front;
    public Vector3 Position;
}

/// <summary>Where the character is, twice a second while it moves. No answer.</summary>
[Request(9, WaitsFor = Locks.Action)] public partial struct PositionRequest { public Vector3 Position; }

/// <summary>A blow met. The server decides what it did.</summary>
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

/// <summary>The character fell through the ground. The server puts it back.</summary>
[Request(91, WaitsFor = Locks.Action)] public partial struct InvalidPositionRequest;

[Request(105, WaitsFor = Locks.General | Locks.Item, Locks = Locks.Item)]
public partial struct GmStateRequest
{
    public int State;                            // 1: to be seen, 2: hidden
}
