/*
 * Gives callers the signatures for reporting actions, position, community requests and hits, but
 * every body is the constant false: no argument is read, nothing is written to the connection and
 * no lock is set, so the return value is all that a caller gets.
 */
namespace Vantor.Game;

/// <summary>What characters tell the server.</summary>
public sealed partial class S02_NETWORK_OBJECT
{
    public bool T_G_ACTION_INFO_1(int tIndex, float tFront, float tCoord_1_X, float tCoord_1_Y, float tCoord_1_Z, float tCoord_2_X, float tCoord_2_Y,
        float tCoord_2_Z, float tSpeed, int tSkillIndex, int tTargetObjectSort, int tTargetObjectServerIndex, int tTargetObjectUniqueNumber) => false;

    public bool T_G_ACTION_INFO_2(int tIndex, float tFront, float tCoord_1_X, float tCoord_1_Y, float tCoord_1_Z) => false;

    public bool T_COORD(float tCoord_1_X, float tCoord_1_Y, float tCoord_1_Z) => false;

    public bool T_COMMUNITY(int tSort, int tObjectServerIndex, int tObjectUniqueNumber) => false;

    public bool T_HIT(int tHitState, float tCoord_1_X, float tCoord_1_Y, float tCoord_1_Z, int tOtherObjectSort, int tOtherObjectIndex,
        int tOtherUniqueNumber, int tHitActionIndex, int tHitSkillIndex) => false;
}
