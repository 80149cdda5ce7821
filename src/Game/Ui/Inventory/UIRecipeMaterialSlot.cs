using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>A material of a recipe: how many it takes and how many there are, or how good the piece of equipment is.</summary>
public sealed class UIRecipeMaterialSlot : Component
{
    const float SizeOfJewels = 0.4f;

    /// <summary>The colours around a number, so that one can read it on any thing.</summary>
    static readonly Color ink = Color.FromBytes(30, 21, 17), paper = Color.FromBytes(255, 240, 222);

    public Sprite? itemIcon;
    public SceneObject? dimmedObj, isLock, jewelGridObj;
    public Label? equipLevelLabel, equipImproveLabel, materialCountLabel, nameLabel;
    public Sprite?[] jewelSlotSpr = [], jewelIconSpr = [];

    protected override void Disabled()
    {
        foreach (var label in (ReadOnlySpan<Label?>)[equipLevelLabel, equipImproveLabel, materialCountLabel]) SET_ACTIVE_GAMEOBJECT(false, label);
    }

    public void Init() => SET_ACTIVE_GAMEOBJECT(false, isLock);

    public void Set_Dimmed(bool active) => SET_ACTIVE_GAMEOBJECT(active, dimmedObj);

    public void Set_ItemInfo(Atlas? atlas, string spriteName)
    {
        if (itemIcon.Exists()) (itemIcon.Atlas, itemIcon.SpriteName) = (atlas, spriteName);
    }

    public void Set_StackItemInfo(string countInfo, Color fontColor)
    {
        Show(level: "", improve: "", countInfo);
        SET_LABEL(materialCountLabel, countInfo, fontColor);
        LightUp(materialCountLabel, fontColor == Color.Red);
        SET_ACTIVE_GAMEOBJECT(false, jewelGridObj);
    }

    /// <summary>Writes a count in red, or not. Red drowns in a cell that is dark because something is missing: it gets a light ground.</summary>
    static void LightUp(Label? count, bool isRed)
    {
        if (count is null) return;
        (count.IsOnDark, count.EffectColor, count.EffectSize) = (!isRed, isRed ? paper : ink, isRed ? 3 : 1);
    }

    public void Set_CantCombineEquipItem(string currentImprove, string countInfo) => Show(level: "", currentImprove, countInfo);

    public void Set_EquipItemInfo(ITEM_FACTOR itemFactor)
    {
        Show(itemFactor.Get_LevelString(), itemFactor.Get_ImproveString(), count: "");
        SET_ACTIVE_GAMEOBJECT(S03_DATA_OBJECT.Instance.GET_ITEM_CHECK_LOCK(itemFactor.mIndex) > 0, isLock);
    }

    /// <summary>Shows that several pieces will do, and none is chosen yet.</summary>
    public void Set_ToChoose()
    {
        Show(level: "", improve: "", count: "?");
        Set_Dimmed(true);
        SET_ACTIVE_GAMEOBJECT(false, jewelGridObj);
    }

    void Show(string level, string improve, string count)
    {
        foreach (var (label, text) in (ReadOnlySpan<(Label?, string)>)[(equipLevelLabel, level),
            (equipImproveLabel, improve), (materialCountLabel, count)])
        {
            if (text != "") SET_LABEL(label, text, Color.White);
            if (label == materialCountLabel) LightUp(label, isRed: false);
            SET_ACTIVE_GAMEOBJECT(text != "", label);
        }
    }

    public void Set_JewelInfo(int itemIndex, int[]? socketInfo) =>
        ItemLook.ShowSockets(jewelGridObj, jewelIconSpr, jewelSlotSpr, itemIndex, socketInfo ?? new int[jewelSlotSpr.Length], SizeOfJewels);
}
