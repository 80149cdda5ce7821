using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>Signs beside the model: how strong the set is that the character wears, and the costume of its castle.</summary>
public sealed partial class UIEquiment_new
{
    /// <summary>The signs of a strong set, one for each of four levels.</summary>
    public SceneObject?[] arr_ActiveBuffs = [];

    public SceneObject? defaultActiveBuff;

    /// <summary>The text that tells what the sign means, as long as it is held.</summary>
    public SceneObject? BuffToolTip;

    public void SetActiveSuperBuff() => SetActiveSuperBuff(true);

    /// <param name="isActive">The soul animal's screen covers the model, and the signs with it.</param>
    public void SetActiveSuperBuff(bool isActive)
    {
        var level = isActive ? Get_ActiveSuperPowerIndex() % 5 : 0;          // two rows of sets bring the same
        SET_ACTIVE_GAMEOBJECT(level == 0, defaultActiveBuff);
        for (var i = 0; i < arr_ActiveBuffs.Length; i++) SET_ACTIVE_GAMEOBJECT(level == i + 1, arr_ActiveBuffs[i]);
    }

    public void OnPressBuffIcon()
    {
        if (BuffToolTip?.Get<UICharSuperBuffTooltip>() is not { } tip) return;
        tip.SetInfo();
        BuffToolTip.Show();
    }

    public void OnReleaseBuffIcon() => BuffToolTip?.Hide();

    public void ActiveSiege(bool active)
    {
        grp_Siege?.SetActive(active);
        if (active) grp_Siege?._Update();
    }
}
