/*
 * Keeps a flag that tells whether an effect of a party skill still holds. Set names the effect and
 * its caster and raises the flag; Logic then works it out anew on each call, from the caster's
 * action, skill and party. Logic changes only the flag: the object itself goes with DestroySelf.
 */
using static Vantor.Game.ActionKind;

namespace Vantor.Game;

/// <summary>What a party's joint skill draws on the ground and on its members, as long as the one who began it holds it.</summary>
public sealed class PartySkillEffectObject : Component
{
    public bool mValidState;
    public int mSortValue_1, mSortValue_2;
    public int mMasterObjectSort, mMasterObjectServerIndex, mMasterObjectUniqueNumber;

    public void Set(int tSortValue_1, int tSortValue_2, int tMasterClientIndex, int tMasterObjectSort, int tMasterObjectServerIndex,
        int tMasterObjectUniqueNumber)
    {
        (mSortValue_1, mSortValue_2) = (tSortValue_1, tSortValue_2);
        (mMasterObjectSort, mMasterObjectServerIndex, mMasterObjectUniqueNumber) =
            (tMasterObjectSort, tMasterObjectServerIndex, tMasterObjectUniqueNumber);
        mValidState = true;
    }

    /// <summary>
    /// Families other than 0, 1, 2 and 5 do not ask about the caster and stay valid.
    /// </summary>
    public void Logic(float tTime) => mValidState = mSortValue_1 is not (0 or 1 or 2 or 5) || Lasts();

    bool Lasts()
    {
        if (InGameManager.Instance is not { } world) return false;
        if (world.Find(mMasterObjectSort, mMasterObjectServerIndex, mMasterObjectUniqueNumber) is not PlayerActor caster) return false;
        var action = caster.ActionInfo.mIndex;
        var party = world.Players[0]?.AvatarInfo.mPartyName ?? "";
        // Also true when neither has a party, as both names are empty; isJoint excludes that.
        var isOwn = caster.AvatarInfo.mPartyName == party;
        var isForParty = caster.ActionInfo.mSkillIndex is 79 or 81;
        var isJoint = party != "" && isOwn;
        // Family 5 with skill 79 or 81 needs a shared party, with other skills a differing one.
        return mSortValue_1 switch
        {
            0 => action == PartyStance && isOwn && (!isForParty || party != ""),
            1 => action is PartyStance or PartySkill && (!isForParty || isJoint),
            2 => action is PartyStance or PartySkill,
            _ => action == PartyStance && (isForParty ? isJoint : !isOwn),
        };
    }

    public void DestroySelf()
    {
        mValidState = false;
        Object.SafeDestroy();
    }
}
