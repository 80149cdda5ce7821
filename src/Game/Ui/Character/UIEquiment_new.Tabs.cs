using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>The tabs over the things that the character carries.</summary>
public sealed partial class UIEquiment_new
{
    static int TabOf(int place) => place switch
    {
        5 or 12 => Weapons,
        1 or 2 or 4 or 6 => Armour,
        >= 0 and <= 14 => Jewellery,
        _ => Others,
    };

    /// <param name="button">One whose name has the tab's number in it, from 1.</param>
    public void OnClickInvenTypeButton(SceneObject button)
    {
        var tab = 0;
        for (var i = 3; i >= 0; i--)
            if (button.Name.Contains((char)('1' + i))) tab = i;
        if (tab == currInvenTypeButtonIndex || ItemThrowAwayInfo is { IsSelling: true }) return;     // another tab forgets what is marked
        SetInvenTypeButton(tab);
        SetInvenTypeScrollList(tab);
        StatMinimum?.Reset();
        if (IsSelling) ItemThrowAwayInfo!.Reset();
        else equipmentItemInfo?.OnClickExit();
    }

    void InitInvenTypeButton()
    {
        foreach (var picture in Img_InvenTypeButton) picture?.SpriteName = "UI_IMG_TAP_BG_OFF";
        foreach (var label in LB_InvenTypeButton) label?.Color = Color.FromBytes(128, 121, 141, 255);
    }

    void SetInvenTypeButton(int index)
    {
        InitInvenTypeButton();
        currInvenTypeButtonIndex = index;
        Img_InvenTypeButton.ElementAtOrDefault(index)?.SpriteName = "UI_IMG_TAP_BG_ON";
        LB_InvenTypeButton.ElementAtOrDefault(index)?.Color = Color.White;
        SET_ACTIVE_GAMEOBJECT(index != Others, ItemThrowAwayInfo?.EqualItemCheckObj);
    }

    void SetInvenTypeScrollList(int index)
    {
        ItemScrollView?.SetCurrSelectItemTypeSort(index switch { Weapons => 5, Armour => 2, Jewellery => 8, _ => 15 });
        if (IsSelling) return;
        if (equipmentItemInfo is { Object.IsActive: true }) equipmentItemInfo.OnInvenUseItem(0);
        SET_ACTIVE_GAMEOBJECT(false, UnEquipMentButton);
    }
}
