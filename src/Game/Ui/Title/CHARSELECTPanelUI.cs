/*
 * Runs the screen on which a character is chosen, and leads from it into the world, to creation or
 * back to the title. ActivateUI arranges the slots and then shows the chosen character, or moves
 * on to creation if the account has none. Clicks on the slot buttons come back here and change
 * charAvatarSlotIndex, from which ShowModel refreshes labels, buttons, model and camera together.
 */
using TitleStep = Vantor.Game.UtilitySetting.E_TITLESCENE_UI_TYPE;

namespace Vantor.Game;

/// <summary>The account's characters: one is chosen and steps into the world, new ones are made, old ones deleted.</summary>
public sealed partial class CHARSELECTPanelUI : CharacterListUI
{
    public Label? CurrStepNameLabel, CharDeleteLabel, ConnectLabel, HpLabel, AtkLabel, GuildLabel;

    /// <summary>Whether no new character may be made, of any tribe.</summary>
    public static bool IsCreationBlocked =>
        Global.LimitTotalCreateState == 1
        || (Global.LimiTribe1_CreateState, Global.LimiTribe2_CreateState, Global.LimiTribe3_CreateState) == (1, 1, 1);

    public override void Initialize(int depth)
    {
        Preferences.Set("IsRunState", 0);                        // nobody runs or hunts by himself when he arrives
        Preferences.Set("IsAutoState", 0);
        base.Initialize(depth);
        refresh_LevelAchieveEventLabel();
    }

    public override void ActivateUI()
    {
        Open();
        Refresh_LeaderInfo();
        setactivate(true);
        ArrangeSlots();
        // Comes last, as it may leave for the creation step; otherwise it fills the slot buttons,
        // whose leader buttons depend on whether they hold a character.
        Reset_CharacterData();
    }

    public override void DeActivateUI() => setactivate(false);

    protected override void Enabled()
    {
        Listen(BCMsgID.SERVER_R_DELETE_AVATAR, R_DELETE_AVATAR_OK);
        // The event is checked when the panel is enabled: if it is not live then, the leader
        // messages get no listener.
        if (!IsLevelEventLive) return;
        Listen(BCMsgID.SERVER_R_SELECT_LEADER_CHARACTER, R_SELECT_LEADER_AVATAR_OK);
        Listen(BCMsgID.SERVER_R_REFRESH_LEADER_CHARACTER, Refresh_LeaderInfo);
    }

    /// <summary>
    /// A slot with an empty name counts as free.
    /// </summary>
    public static bool IsCharacterExist() => Array.Exists(Global.mG_AVATAR_INFO, static avatar => avatar.mAvatarName != "");

    /// <summary>Shows the chosen character anew; without any, one is made first.</summary>
    void Reset_CharacterData()
    {
        modelManager.ClearCharModel();
        if (!IsCharacterExist())
        {
            TitleController.Instance?.ChangeTitleStep(TitleStep.CHAR_CREATE);
            return;
        }
        ShowModel();
    }

    void ShowModel()
    {
        ShowCharacter();
        modelManager.LoadCharModel(charAvatarSlotIndex);
        Set_Connectbutton();
        if (modelManager.mCharSkeleton is { } skeleton) CharacterCam?.LookAt(skeleton.Object);
    }

    public void OnClickCharacterChange(int selectedSlotIndex)
    {
        Click();
        // Must be set before ShowModel, which reads it. The index counts from 0 and
        // SetCurrAvatarSlot from 1, so index 0 is passed on as 1.
        charAvatarSlotIndex = selectedSlotIndex;
        UtilitySetting.SetCurrAvatarSlot(selectedSlotIndex + 1);
        ShowModel();
    }

    public void OnClickCharacterCreate()
    {
        Click();
        // An empty slot's button shows a lock in this case but still passes the click on, so the
        // refusal happens here.
        if (IsCreationBlocked)
        {
            Global.SHOW_MESSAGE_1(10369);                        // "no new characters at the moment"
            return;
        }
        modelManager.ClearCharModel();
        TitleController.Instance?.ChangeTitleStep(TitleStep.CHAR_CREATE);
    }

    public void OnClickPLAYGAME() => EnterWorld();

    public void OnClickBackBtn()
    {
        Click();
        // Going back to the title ends the connection; going on to creation keeps it.
        S02_NETWORK_OBJECT.Instance.Close();
        modelManager.ClearCharModel();
        TitleController.Instance?.ChangeTitleStep(TitleStep.TITLE);
    }
}
