namespace Vantor.Game;

/// <summary>A monster in the world. Doors, walls and keeps of a besieged castle are monsters too.</summary>
public sealed partial class EnemyActor : WorldActor, IShows<G_OBJECT_FOR_MONSTER>
{
    public G_OBJECT_FOR_MONSTER MonsterInfo;

    public override int Sort => ObjectSort.Monster;

    public override ref G_ACTION_INFO ActionInfo => ref MonsterInfo.mG_ACTION_INFO;

    /// <summary>Makes the actor ready for its first monster.</summary>
    public bool Initialize()
    {
        MonsterInfo.Initialize();
        Release();
        return true;
    }

    public void Set(int tClientIndex, int tObjectIndex, int tUniqueNumber, in G_OBJECT_FOR_MONSTER tG_OBJECT_FOR_MONSTER)
    {
        Bind(tClientIndex, tObjectIndex, tUniqueNumber);
        SetMonsterInfo(tG_OBJECT_FOR_MONSTER);
    }

    public void SetMonsterInfo(in G_OBJECT_FOR_MONSTER tG_OBJECT_FOR_MONSTER) => MonsterInfo.Assign(tG_OBJECT_FOR_MONSTER);

    public void Renew(in G_OBJECT_FOR_MONSTER record)
    {
        SetMonsterInfo(record);
        R_G_ACTION_INFO_OK(record.mG_ACTION_INFO);
    }

    public override void R_G_ACTION_INFO_OK(in G_ACTION_INFO tG_ACTION_INFO) => ActionInfo.Assign(tG_ACTION_INFO);

    public override void Off() => Release();

    public bool Check_Door() => MonsterInfo.mIndex is >= 382 and <= 396;

    public bool Check_Wall() => MonsterInfo.mIndex is >= 397 and <= 399;

    protected override void Created() => MonsterInfo.Initialize();
}
