namespace Vantor.Game;

/// <summary>What others build. Each member moves to the file of its subject then.</summary>
public sealed partial class InGameManager
{
    // whom the player means
    public PickEffect? EffPick { get; private set; }
    public bool mAUTO_COMBAT_STATE, mFAST_RUN_STATE;
    public int TargetForActorObjectSort, TargetForActorObjectIndex, TargetForActorObjectUniqNumber, TargetForActorObjectClientIndex;

    public void INITIALIZE_CURR_SET_TARGET() => TargetForActorObjectSort = TargetForActorObjectIndex
        = TargetForActorObjectUniqNumber = TargetForActorObjectClientIndex = 0;

    void findCurrSetTarget() { }
    public bool CHECK_ATTACK_TARGET_POSSIBLE(int tObjectSort, int tObjectIndex, int tUniqueNumber, int tRegionAttackState) => false;
    bool setTargetForFieldItemActorState(int bon, int bo, int myung, int sin) => false;
    public void SetMenuTarget() { }
    static bool IsInDuel(PlayerActor player) => player.AvatarInfo.mCommunityObjectInfo[0] == 3;

    // ways
    bool LOAD_WAY_POINT_INFO_FROM_CSV() => true;
    void LOAD_WAY_POINT_DATA_FROM_CSV() { }
    void loadPortalData() => PORTAL = S03_DATA_OBJECT.Instance.GET_PORTAL_FOR_ZONE(Global.mZONE_NUMBER) ?? [];
    void CheckDungeonRaidPortal() { }
    public void CheckExitPortalLevel() { }

    // what happens in a zone by itself
    void checkSoulAnimalZoneTime(float dTime) { }
    void checkSoulAnimalKickOutTime(float dTime) { }
    public void CheckShowLifeMessage(EnemyActor monster, int presentLifeSize) { }
    public void OnLJumpCoolTime(int clientIndex) { }
    public void ChangeDeclareBoardState() { }
}
