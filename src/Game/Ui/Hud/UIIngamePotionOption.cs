using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>Chooses the potion of a button, and how low life or mana may sink before the character drinks it by himself.</summary>
public sealed class UIIngamePotionOption : Component
{
    const int ForLife = 1, NotShown = -1;
    static readonly int[] lifePotions = [36, 34, 32, 24, 23, 25], manaPotions = [35, 33, 30, 29, 31];
    static readonly Color missing = Color.FromBytes(72, 72, 72, 255);

    /// <summary>The kind of potion: 1 for life, 2 for mana.</summary>
    public int PotionType = -1;

    public Slider? Slider_AutoGuage;
    public Label? Label_AutoGuage;

    // Widgets for each kind of potion. The objects that are pressed carry its number in their names.
    public Label?[] ArrLb_Potion = [];
    public Sprite?[] Sp_PotionIcon = [], Sp_PotionSelect = [];

    int[] potionIndex = manaPotions;
    int hotkeyIndex = 1, gaugeValue = NotShown;

    public void Init()
    {
        (potionIndex, hotkeyIndex) = PotionType == ForLife ? (lifePotions, 0) : (manaPotions, 1);
        for (var kind = 0; kind < potionIndex.Length; kind++)
            Sp_PotionIcon.ElementAtOrDefault(kind)?.SpriteName = IconOfItem(potionIndex[kind]);
    }

    protected override void Enabled()
    {
        Listen(BCMsgID.SERVER_R_SETITEMHOTKEY, SetItemHotkey);
        Listen(BCMsgID.SERVER_R_UPDATEITEMHOTKEY, UpdatePotion);
    }

    public void ActivateUI()
    {
        Reset_PotionOption();
        gaugeValue = PotionType == ForLife ? CurrentAvatar.mAutoRecoveryLifeRatio : CurrentAvatar.mAutoRecoveryManaRatio;
        Set_Gauge();
    }

    public void Reset_PotionOption()
    {
        for (var kind = 0; kind < potionIndex.Length; kind++)
        {
            var amount = Get_inventoryItemTotalAmount(potionIndex[kind]);
            var isChosen = CurrentAvatar.mItemHotkeyInfo[hotkeyIndex] == potionIndex[kind];
            Sp_PotionIcon.ElementAtOrDefault(kind)?.Color = isChosen || amount > 0 ? Color.White : missing;
            SET_ACTIVE_GAMEOBJECT(isChosen, Sp_PotionSelect.ElementAtOrDefault(kind));
            SET_LABEL_FIXCOLOR(ArrLb_Potion.ElementAtOrDefault(kind), amount > 0 ? $"{amount:n0}" : "");
        }
    }

    public void Set_Gauge() => InitGauge();

    public void InitGauge()
    {
        Slider_AutoGuage?.Value = gaugeValue * 0.01f;
        SET_LABEL_FIXCOLOR(Label_AutoGuage, $"{gaugeValue}%");
    }

    public void OnValueChange_Gauge()
    {
        if (Slider_AutoGuage is not { } slider) return;
        slider.Value = Math.Clamp(slider.Value, 0.1f, 0.9f);
        SET_LABEL_FIXCOLOR(Label_AutoGuage, $"{ChosenRatio}%");
    }

    /// <summary>
    /// The percentage that the player has chosen. In single precision: doubles would see a little more than the value and round it up each time.
    /// </summary>
    int ChosenRatio => Slider_AutoGuage is { } slider ? (int)MathF.Ceiling(slider.Value * 100f) : gaugeValue;

    /// <summary>Chooses a potion. The one in use is put away by choosing it again.</summary>
    public void Onclick_Potion()
    {
        var name = Pointer.Sender?.Name ?? "";
        var kind = Math.Max(0, Array.FindIndex(["0", "1", "2", "3", "4", "5"], name.Contains));
        if (kind >= potionIndex.Length || Get_inventoryItemTotalAmount(potionIndex[kind]) < 1) return;
        var isChosen = CurrentAvatar.mItemHotkeyInfo[hotkeyIndex] == potionIndex[kind];
        S02_NETWORK_OBJECT.Instance.T_SET_ITEM_HOTKEY(hotkeyIndex + 1, isChosen ? 0 : potionIndex[kind]);
    }

    public void SetItemHotkey(int type, int itemIdx)
    {
        if (type == PotionType) Reset_PotionOption();
    }

    public void UpdatePotion(int itemIdx) => Reset_PotionOption();

    public void OnClickCloseButton() => Onclick_Close();

    /// <summary>Keeps what was chosen also when something else closes the panel.</summary>
    protected override void Disabled()
    {
        if (gaugeValue != NotShown && ChosenRatio != gaugeValue) Onclick_Close();
    }

    public void Onclick_Close()
    {
        gaugeValue = ChosenRatio;
        Network.SendSoon(TellRatio);
    }

    bool TellRatio() => PotionType == ForLife
        ? Network.T_AUTO_RECOVERY_RATIO(gaugeValue, CurrentAvatar.mAutoRecoveryManaRatio)
        : Network.T_AUTO_RECOVERY_RATIO(CurrentAvatar.mAutoRecoveryLifeRatio, gaugeValue);

    public void Close() => SetActivate(false);

    public void Server_Recv_SetPotion() => Close();

    public void SetActivate(bool isActive) => Object.IsActive = isActive;

    /// <returns>-1 for what is no potion of this side.</returns>
    public int Get_ArrayPotionIndex(int itemIndex) => Array.IndexOf(potionIndex, itemIndex);

    public int[] Get_ItemAmount() => Array.ConvertAll(potionIndex, Get_inventoryItemTotalAmount);
}
