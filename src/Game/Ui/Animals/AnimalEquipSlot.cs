using static Vantor.Game.UISoulAnimalEquipPanel;
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>A piece that an animal wears, or the place for one.</summary>
public sealed class AnimalEquipSlot : Component
{
    public ANIMAL_EQUIP_TYPE _SlotType;

    /// <summary>The picture of what belongs at the place, while nothing does.</summary>
    public Sprite? _BackgroundIcon;

    public Sprite? _Background, _SelectBox, _ItemIcon;
    public Label? _ImproveLabel;

    /// <summary>The glows for three pieces that are all that good.</summary>
    public SceneObject? _Imp10Effect, _Imp15Effect;

    Action<ANIMAL_EQUIP_TYPE, AnimalEquipSlot>? OnSelectEquipment;

    public int ItemIndex { get; private set; }

    public bool IsEquiped => ItemIndex > 0;

    public Atlas? Atlas => _ItemIcon?.Atlas;

    public void Initialize(Action<ANIMAL_EQUIP_TYPE, AnimalEquipSlot> onSelect)
    {
        OnSelectEquipment = onSelect;
        SetActive(0);
    }

    public void SetActive(int itemIndex)
    {
        ItemIndex = itemIndex;
        SET_ACTIVE_GAMEOBJECT(IsEquiped, _Background);
        SET_ACTIVE_GAMEOBJECT(!IsEquiped, _BackgroundIcon);
        if (IsEquiped)
        {
            var tables = S03_DATA_OBJECT.Instance;
            ItemLook.ShowIcon(_ItemIcon, tables.GetItemAtlas(itemIndex), tables.GET_2D_DATA_NUMBERE_WITH_ITEM_DATA(itemIndex));
            _Background?.SpriteName = GetItemGradeBGName(itemIndex);
        }
        ItemLook.ShowImprovement(_ImproveLabel, GetSoulAnimalEquipImprove(itemIndex));
    }

    /// <param name="improve">How good the least of the three pieces is.</param>
    public void SetImproveEffect(int improve)
    {
        SET_ACTIVE_GAMEOBJECT(improve is >= 10 and <= 14, _Imp10Effect);
        SET_ACTIVE_GAMEOBJECT(improve >= 15, _Imp15Effect);
    }

    public void SetSelectBox(bool isActive) => SET_ACTIVE_GAMEOBJECT(isActive, _SelectBox);

    public void OnClickButton() => OnSelectEquipment?.Invoke(_SlotType, this);
}
