namespace Vantor.Game;

/// <summary>The glow around those whom a skill or a complete set makes stronger.</summary>
public sealed partial class PlayerActor
{
    // Reasons to hide the aura: sitting or swimming, too far from the camera, a game master who hides.
    public const int BAF_MOTION = 1, BAF_DIST = 2, BAF_RIDAZEV = 4;

    const int ProtectionRow = 9, SentRows = 11;

    int mBuffEffectHideFlag;

    /// <summary>The auras: one for all skills, one for the protective energy.</summary>
    readonly SceneObject?[] mBuffEffectObj = new SceneObject?[2];

    bool isStronger, isProtected;

    void FollowBuffs()
    {
        var buffs = AvatarInfo.mSkillBuffInfo;
        var hasBuff = false;
        for (var row = 0; row < SentRows; row++) hasBuff |= row != ProtectionRow && buffs[row, 0] != 0;
        if (isStronger != hasBuff) SetBuffEffect(isStronger = hasBuff);
        var hasProtection = buffs[ProtectionRow, 0] != 0;
        if (isProtected != hasProtection) SetGangGiEffect(isProtected = hasProtection);
    }

    public void SetBuffEffect(bool val) =>
        SetAura(ref mBuffEffectObj[0], val ? AssetLoad.CreateCharacterEffectLoad(AvatarInfo.mTribe[0], 1, 14, false) : null, Vector3.Zero);

    public void SetGangGiEffect(bool val) =>
        SetAura(ref mBuffEffectObj[1], val ? AssetLoad.CreateCommonNameEffect("hosin_skill_02") : null, new(0, 1.2f, 0));

    void SetAura(ref SceneObject? aura, SceneObject? made, Vector3 place)
    {
        aura.SafeDestroy();
        aura = made;
        if (made is null) return;
        made.Name = "CHARACTER_EFFECT";
        made.SetLayer(SceneLayer.Effects);
        made.IsActive = mBuffEffectHideFlag == 0;
        VynGlue.AttachChild(made, Object, place, Quaternion.Identity, Vector3.One);
    }

    /// <param name="val">False: the reason to hide the auras holds from now on.</param>
    public void ActivateBuffEffects(int flag, bool val)
    {
        var reasons = Flagged(mBuffEffectHideFlag, flag, !val);
        if (reasons == mBuffEffectHideFlag) return;
        mBuffEffectHideFlag = reasons;
        foreach (var aura in mBuffEffectObj) aura?.IsActive = reasons == 0;
        mSuperPowerEffectObj?.IsActive = reasons == 0;
    }

    void DestroyBuffEffects()
    {
        isStronger = isProtected = false;
        mSuperPowerEffectObj.SafeDestroy();
        mSuperPowerEffectObj = null;
        foreach (ref var aura in mBuffEffectObj.AsSpan()) SetAura(ref aura, null, default);
    }
}
