namespace Vantor.Game;

/// <summary>
/// Gives the current character another gender, hair and face, after it used the scroll for that. What is tried is worn by
/// a copy; the character changes when the server agreed.
/// </summary>
public sealed class CHARLOOKCHANGEPanelUI : CharacterScreenUI
{
    const int Depth = 4, LookScroll = 1116, ChoosingCharacter = 1, ChangingLooks = 3, HairsOnAPage = 3;

    public SceneObject?[] SelectGenderIconSpr = [], hairSetObjs = [], hairSelectObjs = [], headSelectObjs = [];
    public Button?[] hairButtons = [], headBtns = [];

    G_AVATAR_INFO avatarInfo;

    public override void Initialize(int depth) => base.Initialize(Depth);

    public override void ActivateUI()
    {
        Open();
        if ((uint)charAvatarSlotIndex >= Global.mG_AVATAR_INFO.Length) return;
        avatarInfo.Initialize();
        avatarInfo.Assign(Global.mG_AVATAR_INFO[charAvatarSlotIndex]);
        ShowLand(avatarInfo.mTribe[0]);
        ShowOnly(hairSetObjs, avatarInfo.mHead > HairsOnAPage ? 1 : 0);
        Refresh();
        setactivate(true);
    }

    protected override void Enabled() => Listen(BCMsgID.SERVER_R_LOOKCHANGE_AVATAR, R_AVATAR_LOOK_CHANGE_OK);

    void Refresh()
    {
        ShowOnly(SelectGenderIconSpr, avatarInfo.mGender - 1);
        ShowOnly(hairSelectObjs, avatarInfo.mHead - 1);
        ShowOnly(headSelectObjs, avatarInfo.mFace - 1);
        PresetPictures.ShowHair(hairButtons, avatarInfo.mTribe[0], avatarInfo.mGender);
        PresetPictures.ShowFaces(headBtns, avatarInfo.mTribe[0], avatarInfo.mGender);
        modelManager.LoadCharModelInner(ref avatarInfo);
        if (modelManager.mCharSkeleton is { } skeleton) CharacterCam?.Follow(skeleton.Object);
    }

    static void ShowOnly(SceneObject?[] marks, int shown)
    {
        for (var i = 0; i < marks.Length; i++) marks[i]?.IsActive = i == shown;
    }

    public void OnClick_Gender(SceneObject obj)
    {
        if (Choose(ref avatarInfo.mGender, NumberIn(obj.Name, most: 2))) CharacterCam?.ShowWhole();
    }

    public void OnClick_Hair(SceneObject obj) => ChooseHead(ref avatarInfo.mHead, NumberIn(obj.Name, most: 6));

    public void OnClick_Face(SceneObject obj) => ChooseHead(ref avatarInfo.mFace, NumberIn(obj.Name, most: 3));

    /// <summary>Takes a choice of hair or face, which are looked at from near.</summary>
    void ChooseHead(ref int value, int chosen)
    {
        if (!Choose(ref value, chosen)) return;
        modelManager.ShowFace();
        CharacterCam?.ShowFace();
    }

    /// <summary>The lowest of the numbers from 1 that a button's name contains; 0 when it has none.</summary>
    static int NumberIn(string name, int most)
    {
        for (var number = 1; number <= most; number++)
            if (name.Contains((char)('0' + number))) return number;
        return 0;
    }

    bool Choose(ref int value, int chosen)
    {
        if (chosen == 0 || value == chosen) return false;
        value = chosen;
        Refresh();
        return true;
    }

    public void OnClick_NextHair()
    {
        foreach (var page in hairSetObjs) page?.IsActive = !page.IsActive;
    }

    public void OnClickConfirm()
    {
        ref readonly var now = ref UtilitySetting.CurrentAvatar;
        if ((now.mGender, now.mHead, now.mFace) == (avatarInfo.mGender, avatarInfo.mHead, avatarInfo.mFace))
            TitleController.Refuse(10360);                                               // "nothing changed"
        else if (UtilitySetting.Get_InventoryInfoSlotIndex(LookScroll) >= 0)
            S02_NETWORK_OBJECT.Instance.T_CHANGE_LOOK(charAvatarSlotIndex + 1, avatarInfo.mGender, avatarInfo.mHead, avatarInfo.mFace);
    }

    void R_AVATAR_LOOK_CHANGE_OK(int resultIndex)
    {
        if (resultIndex == 0) OnClickBackBtn();
        else TitleController.Refuse(100012);
    }

    public void OnClickBackBtn()
    {
        if (Global.changeCharacterStep == ChangingLooks && EnterWorld()) Global.changeCharacterStep = ChoosingCharacter;
    }

    /// <summary>Takes the answer to the way into the world. A refusal leaves the player here, so the way back must work again.</summary>
    public override void T_ZONE_LOAD_OK(int result, int zoneNumber, string zoneIP, int zonePort)
    {
        if (result != 0) Global.changeCharacterStep = ChangingLooks;
        base.T_ZONE_LOAD_OK(result, zoneNumber, zoneIP, zonePort);
    }
}
