namespace Vantor.Game;

/// <summary>Gives the current character a new name, after it used the scroll for that. From here the way leads back into the world.</summary>
public sealed class CHARRENAMEPanelUI : CharacterListUI
{
    const int Depth = 4, RenameScroll = 1117, ChoosingCharacter = 1, Renaming = 2;

    public TextInput? charChangeName;

    public override void Initialize(int depth) => base.Initialize(Depth);

    public override void ActivateUI()
    {
        Open();
        if (!HasCharacter) return;
        ShowCharacter();
        modelManager.LoadCharModel(charAvatarSlotIndex);
        if (modelManager.mCharSkeleton is { } skeleton) CharacterCam?.LookAt(skeleton.Object);
        setactivate(true);
        ArrangeSlots();
    }

    protected override void Enabled() => Listen(BCMsgID.SERVER_R_RENAME_AVATAR, R_RENAME_AVATAR_OK);

    public void OnClickRenameConfirm()
    {
        var name = charChangeName?.Value ?? "";
        if (!UtilitySetting.CheckNickName(name)) return;
        if (Array.Exists(UtilitySetting.CurrentAvatar.mInventoryInfo, static item => item.mIndex == RenameScroll))
            S02_NETWORK_OBJECT.Instance.T_CHANGE_NAME(charAvatarSlotIndex + 1, name);
    }

    void R_RENAME_AVATAR_OK(int resultIndex, int slotNumber, G_AVATAR_INFO avatarInfo)
    {
        if (resultIndex == 0) OnClickBackBtn();
        else TitleController.Refuse(resultIndex switch { 1 => 100091, 3 => 100093, _ => 100012 });
    }

    public void OnClickBackBtn()
    {
        if (Global.changeCharacterStep == Renaming && EnterWorld()) Global.changeCharacterStep = ChoosingCharacter;
    }

    /// <summary>Takes the answer to the way into the world. A refusal leaves the player here, so the way back must work again.</summary>
    public override void T_ZONE_LOAD_OK(int result, int zoneNumber, string zoneIP, int zonePort)
    {
        if (result != 0) Global.changeCharacterStep = Renaming;
        base.T_ZONE_LOAD_OK(result, zoneNumber, zoneIP, zonePort);
    }
}
