/*
 * Draws one slot of the character list and passes its clicks to the selection panel. Show fills it
 * from the account's data and remembers the slot and whether a character is in it; the click
 * handlers and leader refreshes rely on both, so Show has to run first. While a character is being
 * renamed, clicks on the slot are ignored.
 */
namespace Vantor.Game;

/// <summary>The button of one of the account's characters, or of an empty place for one.</summary>
public sealed class CharacterBtnUiInfo : Component
{
    const int Renaming = 2, CoveringDepth = 25;

    public Label? CharacterNameLabel, CharacterLvLabel;
    public Sprite? CharacterSelectSpr, CharacterBgSpr, CharacterTribeIcon;
    public Widget? CharacterCreateIcon, IMG_Limit_LockIcon;
    public Sprite?[] SPTribeLight = [];
    public RotationTween? TRTribeLight;

    /// <summary>The button that makes the character the one which leads in the level event.</summary>
    public SceneObject? eventSelectBtnObj;

    public SceneObject? selectedLeaderObj;

    bool isActivate;                                             // holds a character
    int currSlotIndex;

    static CHARSELECTPanelUI? Selection => UIController.Screen<CHARSELECTPanelUI>();

    public static bool isCheckRenameStep() => Global.changeCharacterStep == Renaming;

    /// <summary>Fills the button for a place among the account's characters.</summary>
    internal void Show(int slot, bool isSelected)
    {
        // The slot counts from 0 and must lie within the account's array. The entry is read in
        // place through a reference, without a copy.
        ref readonly var avatar = ref Global.mG_AVATAR_INFO[slot];
        currSlotIndex = slot;
        isActivate = avatar.mAvatarName != "";

        UtilitySetting.SET_LABEL_FIXCOLOR(CharacterNameLabel, Label.Escape(avatar.mAvatarName));
        UtilitySetting.SET_LABEL_FIXCOLOR(CharacterLvLabel, UtilitySetting.LevelAndRank(avatar.mLevel));
        // The level is hidden for an empty slot and also for a character at level 0.
        CharacterLvLabel?.Object.IsActive = isActivate && avatar.mLevel > 0;

        var tribe = isActivate ? avatar.GetTribe_Look() : 0;
        TribePictures.Show(tribe, CharacterTribeIcon, SPTribeLight);
        // Tribes 0 and 1 share the name without a number; tribe 2 gets the one ending in 02. An
        // empty slot keeps its former picture.
        if (isActivate) CharacterSelectSpr?.SpriteName = tribe <= 1 ? "UI_IMG_CHA_SELECT_BG" : $"UI_IMG_CHA_SELECT_BG0{tribe}";
        CharacterCreateIcon?.Object.IsActive = !isActivate;
        IMG_Limit_LockIcon?.Object.IsActive = !isActivate && CHARSELECTPanelUI.IsCreationBlocked;

        setCharSelectSprIcon(isSelected);
        TRTribeLight?.IsEnabled = isSelected;
        // Both refreshes read isActivate or currSlotIndex, which were set above. An empty slot
        // hides the two objects itself, so that nothing remains from a character shown there
        // before.
        if (isActivate)
        {
            Refresh_SelectLeaderBtn();
            Refresh_LeaderBtn();
        }
        else
        {
            eventSelectBtnObj?.Hide();
            selectedLeaderObj?.Hide();
        }
    }

    /// <summary>Shows the icon of a character. While one gets a new name, the others lie under their backgrounds.</summary>
    void setCharSelectSprIcon(bool isSelected)
    {
        CharacterSelectSpr?.Object.IsActive = isSelected;
        CharacterBgSpr?.Object.IsActive = !isSelected;
        if (isCheckRenameStep() && !isSelected) CharacterBgSpr?.Depth = CoveringDepth;
    }

    public void OnClickCharacterSelect()
    {
        // This and the creation click test isActivate in opposite ways, so a slot answers to one
        // of them at a time.
        if (isActivate && !isCheckRenameStep()) Selection?.OnClickCharacterChange(currSlotIndex);
    }

    public void OnClickCharacterCreate()
    {
        if (!isActivate && !isCheckRenameStep()) Selection?.OnClickCharacterCreate();
    }

    public void OnClick_LeaderCharacterSelect()
    {
        if (isActivate && !isCheckRenameStep()) Selection?.OnClick_SelectLeaderCharacter(currSlotIndex);
    }

    /// <summary>
    /// The mark needs a live event as well, so a leader goes unmarked once the event is over and
    /// the button is refreshed.
    /// </summary>
    public void Set_IsLeader(bool isLeader) => selectedLeaderObj?.IsActive = isLeader && CHARSELECTPanelUI.IsLevelEventLive;

    /// <summary>
    /// The button is offered while no leader exists; as soon as there is one, a refresh hides it on
    /// every slot.
    /// </summary>
    public void Refresh_SelectLeaderBtn() =>
        eventSelectBtnObj?.IsActive = isActivate && CHARSELECTPanelUI.CanChooseLeader && !Global.CHECK_HAVE_LEADER();

    /// <summary>
    /// Takes the leader from the stored account data, whereas the panel calls Set_IsLeader directly
    /// with the place from the server's answer.
    /// </summary>
    public void Refresh_LeaderBtn() => Set_IsLeader(Global.mG_AVATAR_INFO[currSlotIndex].mLevelEventState == 1);
}
