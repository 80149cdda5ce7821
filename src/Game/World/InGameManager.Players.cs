/*
 * Holds the cameras, the auto-combat flag and the target's identity, which the world's other code
 * shares.
 */
namespace Vantor.Game;

/// <summary>What characters ask of the world.</summary>
public sealed partial class InGameManager
{
    /// <summary>
    /// Either may be null; Step then measures distances from the default position.
    /// </summary>
    public Camera? WorldCam, UICam;
    /// <summary>
    /// While set, only townspeople can be picked, and picking one calls OnClickAutoCombat.
    /// </summary>
    public bool mAUTO_COMBAT_STATE;
    /// <summary>
    /// Sort, index and unique number name one object together, so change all three at once.
    /// </summary>
    public int TargetForActorObjectSort, TargetForActorObjectIndex, TargetForActorObjectUniqNumber;

    public WorldActor? Find(int tObjectSort, int tObjectIndex, int tUniqueNumber) => null;

    public bool CHECK_ATTACK_TARGET_POSSIBLE(int tObjectSort, int tObjectIndex, int tUniqueNumber, int tRegionAttackState) => false;

    public void OnLJumpCoolTime(int clientIndex) { }

    public void CREATE_EFFECT_OBJECT(int tSortValue_1, int tSortValue_2, int tMasterClientIndex, int tMasterObjectSort, int tMasterObjectServerIndex,
        int tMasterObjectUniqueNumber, in G_ACTION_INFO tG_ACTION_INFO, int tPriority, bool tAllowDuplicate) { }

    public void CREATE_PARTY_SKILL_EFFECT_OBJECT(int tSortValue_1, int tSortValue_2, int tMasterClientIndex, int tMasterObjectSort,
        int tMasterObjectServerIndex, int tMasterObjectUniqueNumber, in G_ACTION_INFO tG_ACTION_INFO) { }
}
