namespace Vantor.Game;

/// <summary>The character in its window, dressed as it is now. A finger turns it.</summary>
public sealed partial class CharacterCam : Component, ITouchable
{
    /// <summary>How people stand for a picture; each weapon has its own way, which follows this.</summary>
    const int PoseBeforeFirst = 129;

    /// <summary>Where it stands.</summary>
    public SceneObject? Stand;

    PortraitModel? model;
    int[] shownLook = [];
    Vector3 front;

    protected override void Created() => front = Stand?.LocalAngles ?? default;

    protected override void Enabled()
    {
        Listen(BCMsgID.UI_CASTLE_UPDATE_BY_TOGGLE, (bool _) => UpdateCharModel());
        Stand?.LocalAngles = front;
        Pose();
    }

    void Pose() => model?.Play(PoseBeforeFirst + Math.Clamp(UtilitySetting.CurrentAvatar.mWeapon, 1, 3));

    public void SetActiveCharacterCamera1(bool isActive)
    {
        Activate(isActive);
        UpdateCharModel();
    }

    public void Activate(bool isActive) => Object.IsActive = isActive;

    /// <summary>Builds the character anew if it looks different now, and is seen.</summary>
    public void UpdateCharModel()
    {
        if (Stand is null || !Object.IsActiveInTree) return;
        ref var avatar = ref UtilitySetting.CurrentAvatar;
        var isInCastleCostume = UtilitySetting.Check_EquipedSiegeCostume() && UtilitySetting.Check_IsActiveSiegeCostume()
            && UtilitySetting.Check_EquipingSiegeCostume(showMessage: false);
        int[] look =
        [
            avatar.mGMState, avatar.mTribe[0], avatar.mTribe[1], avatar.mGender, avatar.mHead, avatar.mFace, avatar.mWeapon,
            avatar.mCostumeViewState, avatar.mCapeViewState, isInCastleCostume ? avatar.mGuildMemberRole : -1,
            .. avatar.mEquipInfo.Select(static item => item.mIndex), .. avatar.mEquipInfo.Select(static item => item.mImprove),
        ];
        if (look.AsSpan().SequenceEqual(shownLook)) return;
        shownLook = look;
        model ??= new(Stand);
        model.Build(ref avatar, isInCastleCostume);
        Pose();
        Stand.SetLayer(SceneLayer.Interface);
    }

    float ITouchable.DragThreshold => 0;

    /// <summary>Across the whole screen is once around.</summary>
    void ITouchable.Dragged(Vector2 movement) => Stand?.LocalAngles -= new Vector3(0, movement.X * 360 / App.ScreenSize.X, 0);
}
