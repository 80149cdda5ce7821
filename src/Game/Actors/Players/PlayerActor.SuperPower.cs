using static Vantor.Game.ActionKind;

namespace Vantor.Game;

/// <summary>The aura of a complete set of the highest equipment. Riders have none.</summary>
public sealed partial class PlayerActor
{
    SceneObject? mSuperPowerEffectObj;

    public void SetSuperPowerEffect()
    {
        mSuperPowerEffectObj.SafeDestroy();
        mSuperPowerEffectObj = UtilitySetting.LoadSuperPowerBodyEffect(ref AvatarInfo.mEquipInfo, AvatarInfo.mTribe[0], IsRiding);
        if (mSuperPowerEffectObj is null) return;
        VynGlue.AttachChild(mSuperPowerEffectObj, mMODEL);
        mSuperPowerEffectObj.IsActive = mBuffEffectHideFlag == 0;
    }

    /// <summary>Holds the aura to the character's place. Who serves a siege engine stands a metre before his own.</summary>
    public void updateForRootEffectFollowing() =>
        mSuperPowerEffectObj?.LocalPosition = IsBeforeSeat(ActionInfo.mIndex) ? Vector3.UnitZ : Vector3.Zero;

    /// <summary>Shows that the pet has grown into something new.</summary>
    public void PetLevelUpFX()
    {
        if (!mPetActor.Exists() || AssetLoad.CreateCommonNameEffect("PET_levelupFX") is not { } effect) return;
        var pet = mPetActor.Object;
        effect.SetLocal(pet.Position, pet.Rotation, Vector3.One);
    }
}
