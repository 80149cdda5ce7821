namespace Vantor.Game;

/// <summary>The character in its window, dressed as it is now.</summary>
public sealed class CharacterCam : Component
{
    /// <summary>The motion before the first one in which people stand for a picture: each weapon has its own.</summary>
    const int PoseBeforeFirst = 129;

    const float Size = 10;                       // layouts are measured for it

    /// <summary>The place of the character below this object.</summary>
    public Vector3 MODEL_POS;

    readonly CharCacheInfo mCharCacheInfo = new();
    PortraitModel? model;

    static bool IsInCastleCostume => UtilitySetting.Check_EquipedSiegeCostume() && UtilitySetting.Check_IsActiveSiegeCostume()
        && UtilitySetting.Check_EquipingSiegeCostume(showMessage: false);

    protected override void Enabled()
    {
        Listen(BCMsgID.UI_CASTLE_UPDATE_BY_TOGGLE, (bool _) => UpdateCharModel());
        Pose();
    }

    void Pose() => PlayCharAnim(PoseBeforeFirst + Math.Clamp(UtilitySetting.CurrentAvatar.mWeapon, 1, 3));

    public void PlayCharAnim(int animIndex) => model?.Play(animIndex);

    /// <summary>Hides the character: it is neither seen nor built before the window opens.</summary>
    public void Initialize1() => Activate(false);

    public void SetActiveCharacterCamera1(bool isActive)
    {
        Activate(isActive);
        UpdateCharModel();
    }

    public void Activate(bool isActive) => Object.IsActive = isActive;

    /// <summary>Builds the character anew if it looks different now, and is seen.</summary>
    public void UpdateCharModel()
    {
        if (Object.IsActiveInTree && !mCharCacheInfo.Check(UtilitySetting.CurrentAvatar, IsInCastleCostume)) LoadCharModel();
    }

    public void LoadCharModel()
    {
        ref var avatar = ref UtilitySetting.CurrentAvatar;
        mCharCacheInfo.Update(avatar, IsInCastleCostume);
        model ??= new(MakeStand());
        model.Build(ref avatar, IsInCastleCostume);
        Pose();
        Object.SetLayer(SceneLayer.Interface);
    }

    SceneObject MakeStand()
    {
        var stand = new SceneObject("Stand");
        VynGlue.AttachChild(stand, Object, MODEL_POS, Geometry.Rotation(0, 180, 0), new(Size));
        return stand;
    }

    /// <summary>Everything that the model was built from.</summary>
    sealed class CharCacheInfo
    {
        int[] look = [];

        public void Update(in G_AVATAR_INFO avatar, bool isInCastleCostume) => look = LookOf(avatar, isInCastleCostume);

        /// <summary>Whether the character still looks like that.</summary>
        public bool Check(in G_AVATAR_INFO avatar, bool isInCastleCostume) => look.AsSpan().SequenceEqual(LookOf(avatar, isInCastleCostume));

        static int[] LookOf(in G_AVATAR_INFO avatar, bool isInCastleCostume) =>
        [
            avatar.mGMState, avatar.mTribe[0], avatar.mTribe[1], avatar.mGender, avatar.mHead, avatar.mFace, avatar.mWeapon,
            avatar.mCostumeViewState, avatar.mCapeViewState, isInCastleCostume ? avatar.mGuildMemberRole : -1,
            .. avatar.mEquipInfo.Select(static item => item.mIndex), .. avatar.mEquipInfo.Select(static item => item.mImprove),
        ];
    }
}
