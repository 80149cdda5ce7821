namespace Vantor.Game;

/// <summary>A monster in the world. Doors, walls and keeps of a besieged castle are monsters too.</summary>
public sealed partial class EnemyActor : Component
{
    /// <summary>Actors are kept for the next who comes; this one is taken.</summary>
    public bool mValidState;

    public G_OBJECT_FOR_MONSTER MonsterInfo;

    public Vector3 GetCoord1() => MonsterInfo.mG_ACTION_INFO.mCoord_1 is [var x, var y, var z, ..] ? new(x, y, z) : default;

    public bool Check_Door() => MonsterInfo.mIndex is >= 382 and <= 396;

    public bool Check_Wall() => MonsterInfo.mIndex is >= 397 and <= 399;

    protected override void Created() => MonsterInfo.Initialize();
}
