/*
 * Reports to the server what the character does, where it stands and how its points are spent. The
 * methods fill a request from plain numbers and return what Send says, without checking or storing
 * the values. T_REVIVE alone does work on this side, and it does so between asking whether it may
 * send and sending. Many parameters are neighbouring ints or floats, so swapped arguments would
 * compile unnoticed.
 */
namespace Vantor.Game;

/// <summary>What the player's character does and how it grows.</summary>
public sealed partial class S02_NETWORK_OBJECT
{
    /// <summary>
    /// Sends the full action: two points, speed, skill and target. The points become new arrays in
    /// the order X, Y, Z. The target is named by sort, server index and unique number together.
    /// </summary>
    public bool T_G_ACTION_INFO_1(
        int tIndex, float tFront, float tCoord_1_X, float tCoord_1_Y, float tCoord_1_Z, float tCoord_2_X,
        float tCoord_2_Y, float tCoord_2_Z, float tSpeed, int tSkillIndex, int tTargetObjectSort,
        int tTargetObjectServerIndex, int tTargetObjectUniqueNumber) =>
        Send(new ActionRequest
        {
            Action = new()
            {
                mIndex = tIndex, mFront = tFront, mCoord_1 = [tCoord_1_X, tCoord_1_Y, tCoord_1_Z],
                mCoord_2 = [tCoord_2_X, tCoord_2_Y, tCoord_2_Z], mSpeed = tSpeed, mSkillIndex = tSkillIndex,
                mTargetObjectSort = tTargetObjectSort, mTargetObjectServerIndex = tTargetObjectServerIndex,
                mTargetObjectUniqueNumber = tTargetObjectUniqueNumber,
            },
        });

    /// <summary>Reports that an action has run out and the character goes on by itself.</summary>
    public bool T_G_ACTION_INFO_2(int tIndex, float tFront, float tCoord_1_X, float tCoord_1_Y, float tCoord_1_Z) =>
        Send(new ActionEndRequest
        {
            Action = tIndex, Front = tFront, Position = new(tCoord_1_X, tCoord_1_Y, tCoord_1_Z),
        });

    /// <summary>
    /// Sends the position alone, with neither an action nor a facing.
    /// </summary>
    public bool T_COORD(float tCoord_1_X, float tCoord_1_Y, float tCoord_1_Z) =>
        Send(new PositionRequest { Position = new(tCoord_1_X, tCoord_1_Y, tCoord_1_Z) });

    /// <summary>
    /// The position, the other object and the action and skill behind the hit travel together in
    /// one request. The other object is given by sort, index and unique number.
    /// </summary>
    public bool T_HIT(
        int tHitState, float tCoord_1_X, float tCoord_1_Y, float tCoord_1_Z, int tOtherObjectSort,
        int tOtherObjectIndex, int tOtherUniqueNumber, int tHitActionIndex, int tHitSkillIndex) =>
        Send(new HitRequest
        {
            State = tHitState, Position = new(tCoord_1_X, tCoord_1_Y, tCoord_1_Z), OtherSort = tOtherObjectSort,
            OtherIndex = tOtherObjectIndex, OtherUnique = tOtherUniqueNumber, HitAction = tHitActionIndex,
            HitSkill = tHitSkillIndex,
        });

    /// <summary>Asks to be revived. Whoever does so is done with his death, even if the request does not get through.</summary>
    public bool T_REVIVE(int tUseItemSort)
    {
        // Asked before anything is cleared: if a revival cannot be requested now, the popup and
        // the list of lost items stay.
        if (!CanSend<ReviveRequest>()) return false;
        Tell(static () => UIController.Screen<UICharacterPanel>()?.Equipment?.UpdateEquipmentItem());
        Tell(static () => UIController.Instance?.ClearDeadPopup());
        // Cleared before sending, and not restored should Send return false.
        LoseItemFactors.Clear();
        return Send(new ReviveRequest { Kind = tUseItemSort });
    }

    /// <summary>
    /// The numbered parameters stand for vitality, ki, strength and wisdom in that order, so (0, 0,
    /// 5, 0) puts five points into strength.
    /// </summary>
    public bool T_USE_STAT_POINT(int tStatPoint_1, int tStatPoint_2, int tStatPoint_3, int tStatPoint_4) =>
        Send(new UseStatPointRequest
        {
            Vitality = tStatPoint_1, Ki = tStatPoint_2, Strength = tStatPoint_3, Wisdom = tStatPoint_4,
        });

    /// <summary>
    /// The amount comes first and the skill second: (1, 7) spends one point on skill 7.
    /// </summary>
    public bool T_USE_SKILL_POINT(int tSkillPoint, int tSkillNumber) =>
        Send(new UseSkillPointRequest { Points = tSkillPoint, Skill = tSkillNumber });

    public bool T_OUTLAW_STATE(int tOutlawState) => Send(new OutlawStateRequest { State = tOutlawState });

    /// <summary>
    /// Life comes before mana, and both are sent together, so a caller changing one must pass the
    /// other's present value too.
    /// </summary>
    public bool T_AUTO_RECOVERY_RATIO(int tAutoRecoveryLifeRatio, int tAutoRecoveryManaRatio) =>
        Send(new AutoRecoveryRatioRequest { Life = tAutoRecoveryLifeRatio, Mana = tAutoRecoveryManaRatio });

    /// <summary>
    /// Carries no position, only the fact itself.
    /// </summary>
    public bool T_INVALID_COORD() => Send(new InvalidPositionRequest());
    public bool T_GM_STATE(int tState) => Send(new GmStateRequest { State = tState });
}
