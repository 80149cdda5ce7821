/*
 * Runs the button that switches the castle guild's dress on the character's model. _Update shows
 * the control only while such a dress is equipped, and tints the button by the view state. A click
 * sends the other state and tints the button, but leaves the model alone. The model, the life
 * value and the character panel are refreshed when the UI_CASTLE_UPDATE_BY_TOGGLE message arrives.
 */
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>Beside the character's model: shows or hides the dress of a castle's guild on it, and tells what that is worth.</summary>
public sealed class UICastleCostumeToggle : Component
{
    const int Click = 3, Shown = 0, Hidden = 1, CostumePart = 16;

    /// <summary>The sprite of the button, pale while the dress is hidden.</summary>
    public Sprite? m_SelectChangeSiegeCostume;

    public SceneObject? m_ActiveGroup;
    public CharacterCam? m_CharacterCam;
    public UIEquipmentInfo_new? m_EquipmentInfo_new;
    public UIStatMinimum? mStatMinimum;

    protected override void Enabled() => Listen(BCMsgID.UI_CASTLE_UPDATE_BY_TOGGLE, Update_CharacterModel);

    public void _Update()
    {
        SetActive(Check_EquipedSiegeCostume());
        UpdateSelectChangeSiegeCostume(Get_CastleCostumeViewState());
    }

    public void SetActive(bool active)
    {
        Object.IsActive = active;
        // The group is set by itself as well, because OnClick_OpenSiegeCostumeStat hides it on its
        // own.
        m_ActiveGroup?.IsActive = active;
    }

    public void UpdateSelectChangeSiegeCostume(int castleCostumeViewState) =>
        m_SelectChangeSiegeCostume?.Color = castleCostumeViewState == Hidden ? new Color(0.5f, 0.5f, 0.5f) : Color.White;

    public void OnClick_ChangeSiegeCostume()
    {
        S01_GLOBAL_OBJECT.Instance.PLAY_UI_EFFECT_SOUND(Click);
        // A dress that is seen sends 1 and greys the button, otherwise 0 is sent and it turns
        // white. If the call returns false, the colour stays.
        var next = Check_IsActiveSiegeCostume() ? Hidden : Shown;
        if (Network.T_CASTLE_COSTUME_VIEW_STATE(next)) UpdateSelectChangeSiegeCostume(next);
    }

    public void OnClick_OpenSiegeCostumeStat()
    {
        m_ActiveGroup?.Hide();
        // The group comes back when the function passed here is called, or when SetActive shows it
        // again.
        m_EquipmentInfo_new?.SetSiegeCostumeInfo(true, Get_SiegeCostumeItemIndex(), () => m_ActiveGroup?.Show());
    }

    /// <param name="resetEquipment">The character itself changes its clothes, too.</param>
    void Update_CharacterModel(bool resetEquipment)
    {
        m_CharacterCam?.UpdateCharModel();
        // The camera's model is already updated by now; only the rest needs the player in the
        // world, taken from place 0.
        if (InGameManager.Instance?.Players[0] is not { } own) return;
        if (resetEquipment) own.ResetForceEquipment(CostumePart);
        var life = S03_DATA_OBJECT.Instance.GET_LIFE_WITH_MY_CHARACTER(ref CurrentAvatar, ref own.AvatarInfo);
        // D3 pads with zeros to three digits: 45 becomes 045, while 1200 stays as it is.
        SET_LABEL_FIXCOLOR(mStatMinimum?.LBStaminaValue, Format.Text("{0:D3}", life));
        UIController.ShownScreen<UICharacterPanel>()?.Equipment?.RefreshBottomStatUpdate();
    }
}
