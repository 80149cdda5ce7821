using static Vantor.Game.MonsterNumber;

namespace Vantor.Game;

/// <summary>The motion of each action, with its effect and its sound.</summary>
public sealed partial class EnemyActor
{
    /// <summary>Models whose motions need no effect, or bring it along.</summary>
    static readonly int[] plainModels = [1, 8, 16, 25, 34, 152, 153, 154, 157, 158];

    /// <summary>Whether the master of the nine arts is something else during his action.</summary>
    bool IsTransformed => MonsterInfo.mIndex == MasterOfArts && ActionInfo.mIndex is >= 746 and <= 749;

    public void CHANGE_ACTION(int tActionIndex, bool tCheckCrossFadeAnimation, bool tCheckMotionEffect, bool tCheckMotionSound)
    {
        ActionInfo.mIndex = tActionIndex;
        PLAY_MOTION(tCheckCrossFadeAnimation, tCheckMotionEffect, tCheckMotionSound);
    }

    public void PLAY_MOTION(bool tCheckCrossFadeAnimation, bool tCheckMotionEffect, bool tCheckMotionSound)
    {
        mIsCalculatingChargingPos = false;                               // a course is for one charge, wherever that ends
        if (tCheckMotionEffect)
        {
            if (MonsterInfo.mIndex is >= FirstGuardian and <= MasterOfArts) StartEffect(3, 0, tPriority: 2);
            else if (DistanceToPlayerSquared < EarshotSquared && Array.IndexOf(plainModels, ModelNumber) < 0) StartEffect(3, 0);
        }
        if (tCheckMotionSound && mAnim.Exists()) Sound(ActionInfo.mIndex, IsTransformed ? SecondModel : ModelNumber);
        if (IsTransformed) StartClock();                                 // his own body keeps its pose, unseen
        else if (ActionInfo.mIndex == Held) BeHeld(tCheckCrossFadeAnimation);
        else if (IsFightingNear) PlayFighting(tCheckCrossFadeAnimation);
        else PlayMotion(tCheckCrossFadeAnimation, ModelNumber, MonsterAnimationLoad);
    }

    /// <summary>Holds the monster in whatever pose it is, as its nerves were struck, unless its kind has a motion for it.</summary>
    void BeHeld(bool isFading)
    {
        reeling = fall = 0;
        if (HasMotion(Held)) PlayMotion(isFading, ModelNumber, MonsterAnimationLoad);
        else
        {
            StartClock();
            if (mAnim.Exists()) mAnim.Stop();
        }
    }

    /// <summary>Whether the model has a motion; some are nobody's duty.</summary>
    bool HasMotion(int motion) => mAnim.Exists() && Learn(mAnim, ModelNumber, motion, MonsterAnimationLoad);

    MotionClip? MonsterAnimationLoad(int model, int motion) => AssetLoad.MonsterAnimationLoad(model, motion, MonsterInfo.mIndex,
        ObjectIndex);

    /// <summary>Moves what the master of the nine arts has turned into.</summary>
    public void PlaySubAnimation(bool tCheckCrossFadeAnimation, int monster3dDataIndex, int actionIndex)
    {
        if (mSubAnim.Exists()) Play(mSubAnim, tCheckCrossFadeAnimation, monster3dDataIndex, actionIndex, AssetLoad.MonsterAnimationLoad);
    }

    void Sound(int motion) => Sound(motion, ModelNumber);

    void Sound(int motion, int model)
    {
        if (DistanceToPlayerSquared < EarshotSquared) S01_GLOBAL_OBJECT.Instance.PLAY_3D_MONSTER_MOTION_SOUND(GetCoord1(), model, motion);
    }
}
