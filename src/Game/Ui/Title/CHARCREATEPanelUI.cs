/*
 * Leads the player through creating a character as a small state machine. ChangeStep is the
 * centre: it stores the step in currCreateStep and shows or hides the parts that belong to it,
 * while OnClickConfirm and OnClickBackBtn decide which step comes next. Confirming the looks sends
 * the request through CreateAvatar, which locks the confirm button until R_CREATE_AVATAR_OK takes
 * the answer, or Step gives up waiting. A success stores the character in the account's list and
 * leads to character selection.
 */
using System.Globalization;
using TitleStep = Vantor.Game.UtilitySetting.E_TITLESCENE_UI_TYPE;

namespace Vantor.Game;

/// <summary>Makes a new character: tribe, looks and name, with a preview of what it may become.</summary>
public sealed class CHARCREATEPanelUI : UIObj
{
    const int Tribe = 0, AboutTribe = 1, Looks = 2, Preview = 3, Name = 4;
    const int CreationScene = 4;
    const float SecondsToLooks = 0.4f;                           // while the camera comes nearer

    public Label? CurrStepNameLabel, ConfirmBtnLabel;
    public TribeSelect? SelectTribe;
    public TribeInfo? SelectedTribeInfo;
    public CharCustomizing? CharCustomizing;
    public CharPreview? CharPreview;
    public CharNickName? CharNickName;
    public SceneObject? ConfirmBtn;
    public BoxCollider? ConfirmBtnCollider;

    /// <summary>
    /// Starts at -1, which is no step, so that the first ChangeStep(Tribe) is not dismissed as a
    /// repeat.
    /// </summary>
    int currCreateStep = -1;
    int selectedTribeIndex;                                      // from 0
    (int Gender, int Hair, int Face, int Weapon) chosen;           // who comes back from the preview or the name goes on with the same looks

    /// <summary>
    /// Looked up at each use; null without a main camera or without this component on it, and then
    /// the camera moves are skipped.
    /// </summary>
    internal static CharacterCreate_Camera? CharacterCam => Camera.Main?.Object.Get<CharacterCreate_Camera>();

    public override void Initialize(int depth)
    {
        SelectTribe?.Initialize();
        SelectedTribeInfo?.Initialize();
        CharCustomizing?.Reset();
        CharPreview?.Intialize();
        CharNickName?.Initialize();
        setactivate(false);
        base.Initialize(depth);
    }

    public override void ActivateUI()
    {
        setactivate(true);
        ChangeStep(Tribe);
        CharacterCam?.CameraCreateToNormal();
        Global.mPRESENT_SCENE_NUMBER = CreationScene;
    }

    public override void DeActivateUI() => setactivate(false);

    public void ChangeStep(int nextStep)
    {
        if (nextStep == currCreateStep) return;
        // Has to be read before currCreateStep is overwritten, as it depends on the step being
        // left.
        var keepsLooks = currCreateStep is Preview or Name;
        currCreateStep = nextStep;
        // Leaving the looks within the 0.4 seconds would otherwise let the delayed call show them
        // over another step.
        CancelCalls(ShowLooks);
        UtilitySetting.SET_LABEL(CurrStepNameLabel,
            VynStringTable.Get(nextStep switch { Looks or Name => 100295, Preview => 100079, _ => 100294 }), Color.White);
        if (nextStep is AboutTribe or Looks or Preview)
        {
            // The choice is taken over before the selector is switched off. Without a selector the
            // last known tribe stays.
            selectedTribeIndex = SelectTribe?.CurrSelectTribeIndex ?? selectedTribeIndex;
            SelectTribe?.SetActive(false);
        }
        CharNickName?.SetActive(nextStep == Name);
        switch (nextStep)
        {
            case Tribe:
                SelectTribe?.SetActive(true);                    // which chooses the first one that is open
                // Read only after the selector is active, because activating it makes the choice.
                selectedTribeIndex = SelectTribe?.CurrSelectTribeIndex ?? selectedTribeIndex;
                ShowTribeInfo();
                CharCustomizing?.SetActive(false);
                break;
            case AboutTribe:
                ShowTribeInfo();
                LeaveLooks();
                break;
            case Looks:
                SelectedTribeInfo?.SetActive(false);
                // The presets of the tribe and gender must be set before Choose can pick hair,
                // face and weapon among them. Coming from the tribes, gender 0 is used and the
                // name typed earlier is cleared.
                CharCustomizing?.SetCurrTribeCharPresets(selectedTribeIndex, keepsLooks ? chosen.Gender : 0);
                if (keepsLooks) CharCustomizing?.CharPreset?.Choose(chosen.Hair, chosen.Face, chosen.Weapon);
                else
                {
                    CharCustomizing?.InputUserNickName?.Value = "";
                    CharNickName?.Initialize();
                }
                CharPreview?.ClearCharacterModel();
                CharPreview?.SetActive(false);
                ConfirmBtn?.Show();
                CallAfter(SecondsToLooks, ShowLooks);
                break;
            case Preview:
                SelectedTribeInfo?.SetActive(false);
                // The looks must be remembered before LeaveLooks resets the part that holds them.
                // Coming back from the preview, the Looks step restores them from chosen.
                RememberLooks();
                LeaveLooks();
                CharPreview?.SetChacterData(selectedTribeIndex, chosen.Gender, chosen.Hair, chosen.Face, chosen.Weapon);
                CharPreview?.SetActive(true);
                ConfirmBtn?.Hide();
                break;
            case Name:
                RememberLooks();
                CharNickName?.SetCharacterAvatarData(selectedTribeIndex, chosen.Gender, chosen.Hair, chosen.Face, chosen.Weapon);
                break;
        }
    }

    void RememberLooks()
    {
        var presets = CharCustomizing?.CharPreset;
        // Without presets each index becomes -1, meaning nothing chosen.
        chosen = (presets?.CurrSelectGenderIndex ?? -1, presets?.CurrSelectHairIndex ?? -1,
            presets?.CurrSelectFaceIndex ?? -1, presets?.CurrSelectWeaponIndex ?? -1);
    }

    void ShowTribeInfo()
    {
        SelectedTribeInfo?.SetSelectTribeInfo(selectedTribeIndex);
        SelectedTribeInfo?.SetActive(true);
        CharPreview?.SetActive(false);
        ConfirmBtn?.Show();
    }

    /// <summary>
    /// A method of its own, so that ChangeStep can cancel the delayed call by naming it.
    /// </summary>
    void ShowLooks() => CharCustomizing?.SetActive(true);

    void LeaveLooks()
    {
        CharCustomizing?.Reset();
        CharCustomizing?.SetActive(false);
    }

    public void OnClickBackBtn()
    {
        // Looks goes straight back to Tribe, as confirming came straight from there; counting down
        // by one would land on AboutTribe. Later steps do count down: Preview (3) goes to Looks
        // (2).
        if (currCreateStep == Looks)
        {
            selectedTribeIndex = 0;
            CharCustomizing?.Reset();
            ChangeStep(Tribe);
            CharacterCam?.CameraCreateToNormal();
        }
        else if (currCreateStep > Tribe) ChangeStep(currCreateStep - 1);
        else
        {
            SelectTribe?.Reset();
            // From the first step the way back leads out of the panel: to character selection if
            // the account has a character, otherwise to the title.
            var hasCharacter = CHARSELECTPanelUI.IsCharacterExist();
            TitleController.Instance?.ChangeTitleStep(hasCharacter ? TitleStep.CHAR_SELECT : TitleStep.TITLE);
            if (hasCharacter) CharacterCam?.CameraNormalToCreate();
        }
    }

    /// <summary>
    /// The button means something different in each step. In Looks it acts only once the
    /// customizing part is active, so a press during the short wait does nothing, and a null from
    /// TakeName sends no request.
    /// </summary>
    public void OnClickConfirm()
    {
        if (currCreateStep == Tribe)
        {
            if (SelectTribe is null) return;
            if (SelectTribe.CurrSelectTribeIndex < 0)
            {
                TitleController.Refuse(100052);                  // "choose a tribe"
                return;
            }
            ChangeStep(Looks);
            CharacterCam?.CameraNormalToCreate();
        }
        else if (currCreateStep == AboutTribe) ChangeStep(Looks);
        else if (currCreateStep == Looks && CharCustomizing is { Object.IsActive: true, CharPreset: { } presets }
            && CharCustomizing.TakeName() is { } name)
            CreateAvatar(selectedTribeIndex, presets.CurrSelectGenderIndex, presets.CurrSelectHairIndex, presets.CurrSelectFaceIndex,
                presets.CurrSelectWeaponIndex, name);
    }

    public void CreateAvatar(
        int avatarTribeIndex, int avatarGenderIndex, int avatarHairIndex, int avatarFaceIndex, int avatarWeaponIndex, string avatarNickName)
    {
        var free = Array.FindIndex(Global.mG_AVATAR_INFO, static avatar => avatar.mAvatarName == "");
        // Slot, tribe and gender count from 1 in the request, while hair, face and weapon go as
        // they are. Slot index 2, tribe 0 and gender 1 are sent as 3, 1 and 2.
        var isSent = S02_NETWORK_OBJECT.Instance.T_CREATE_AVATAR(
            free + 1, avatarNickName, avatarTribeIndex + 1, avatarGenderIndex + 1, avatarHairIndex, avatarFaceIndex, avatarWeaponIndex);
        // Locked only if the request really went out; otherwise no answer would come to unlock it.
        ConfirmBtnCollider?.IsEnabled = !isSent;
    }

    /// <summary>Gives a server up that keeps silent for a while, so that the player may try again.</summary>
    protected override void Step()
    {
        // The locked button marks a pending request. Once the network object no longer waits, -1
        // is handled like a refusal; that unlocks the button, so this does not repeat in the next
        // step.
        if (ConfirmBtnCollider is { IsEnabled: false } && !S02_NETWORK_OBJECT.Instance.mWaitForPacketResult) R_CREATE_AVATAR_OK(-1, 0, default);
    }

    public void R_CREATE_AVATAR_OK(int resultIndex, int slotNumber, G_AVATAR_INFO avatarInfo)
    {
        // Unlocked before the result is looked at, so that a refused player can try again.
        ConfirmBtnCollider?.IsEnabled = true;
        if (resultIndex != 0)
        {
            TitleController.Refuse(RefusalOf(resultIndex));
            return;
        }
        CharPreview?.ClearCharacterModel();
        CharCustomizing?.Reset();
        // The slot number counts from 1. One outside the list is not stored, but the panel still
        // moves on.
        if (slotNumber >= 1 && slotNumber <= Global.mG_AVATAR_INFO.Length)
        {
            // Stored before the change of step below, so that character selection already finds
            // the new character in the list.
            Global.mG_AVATAR_INFO[slotNumber - 1].Assign(avatarInfo);
            UtilitySetting.SetCurrAvatarSlot(slotNumber);
        }
        if (Object.IsActive) TitleController.Instance?.ChangeTitleStep(TitleStep.CHAR_SELECT);
        else UIController.Screen<CHARSELECTPanelUI>()?.ActivateUI();           // the player went back there meanwhile
        RememberFirst();
    }

    /// <summary>
    /// Results 1 to 3 have their own texts; any other, such as the -1 from Step, gets the general
    /// 100012.
    /// </summary>
    internal static string RefusalOf(int result) =>
        VynStringTable.Get(result switch { 1 => 100091, 2 => 100092, 3 => 100093, _ => 100012 });

    /// <summary>Notes the day of the first character, from which on it is counted who comes back.</summary>
    static void RememberFirst()
    {
        const string isKnown = "FIRST_CHARACTER_CREATE";
        // The stored flag lets this run for the first character only. It is set last, after the
        // day has been written.
        if (Preferences.GetInt(isKnown) != 0) return;
        Global.SetFirebaseLogEvent(0, isKnown);
        // The invariant culture keeps the same digits and calendar whatever the device's language;
        // month and day have no leading zeros.
        Preferences.Set("FIRST_CONNECT_DAYTIME", Clock.Local.ToString("yyyy_M_d", CultureInfo.InvariantCulture));
        Preferences.Set(isKnown, 1);
    }

    public void SetCurrSelectWeaponDesc(int selectWeaponIndex) => CharCustomizing?.SetCurrSelectWeaponDesc(selectWeaponIndex);
}
