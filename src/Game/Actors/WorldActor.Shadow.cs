namespace Vantor.Game;

/// <summary>An actor throws a shadow while there is no reason against it.</summary>
public abstract partial class WorldActor
{
    public const int SHF_OPTION = 1, SHF_DIST = 2;               // the reasons: switched off, too far from the camera

    protected int mShadowHideFlag;

    /// <param name="val">False: the reason holds from now on.</param>
    public void UpdateShadowCastingMode(int flag, bool val)
    {
        var reasons = Flagged(mShadowHideFlag, flag, !val);
        if (reasons == mShadowHideFlag) return;
        mShadowHideFlag = reasons;
        CastShadows(reasons == 0);
    }

    /// <summary>Shows or hides shadows as the player has chosen, which may have changed.</summary>
    public void ResetShadowCastingMode() => UpdateShadowCastingMode(SHF_OPTION, WantsShadow);

    /// <summary>Notes a reason, or that it is gone, for what is worn from now on.</summary>
    public void SetShadowFlag(int flag, bool val) => mShadowHideFlag = Flagged(mShadowHideFlag, flag, !val);

    protected void InitShadowFlag()
    {
        mShadowHideFlag = 0;
        SetShadowFlag(SHF_OPTION, WantsShadow);
    }

    protected virtual bool WantsShadow => OptionData.Instance.OptionSetting.GetEnableShadow();

    protected virtual void CastShadows(bool casts) { }

    protected static int Flagged(int flags, int flag, bool isSet) => isSet ? flags | flag : flags & ~flag;
}
