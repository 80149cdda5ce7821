/*
 * Lets the player choose a class, a second type and an entry, and draws what the market table
 * holds for that choice. The choice itself lives in the owning UIMarketSearchFilter, so a click
 * writes there at once and the popup then redraws from it. A new class refills everything through
 * Set_SubClassType, a new second type refills the entries, and a new entry only moves the mark and
 * the text. Init must have set the filter before any of this runs.
 */
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>The popup in which the player says what kind of thing he looks for: a class, a second type in some of them, an entry.</summary>
public sealed class UIMarketFilterItemType : Component
{
    const int Click = 3;

    public SceneObject?[] classTabs = [], Obj_ClassCheck = [];
    public Grid? gridClass;

    /// <summary>The row of second types.</summary>
    public Label?[] ArrLbSecondType = [];
    public SceneObject?[] ArrObjSecondTypeItem = [], Obj_SkillWeaponCheck = [];
    public ScrollView? Scroll_SubClassType;

    public SceneObject?[] Obj_ItemType = [], Obj_ItemTypeCheck = [];
    public Sprite?[] Spr_ItemType = [];
    public Label?[] Lab_ItemType = [];
    public Label? Lb_itemType;

    UIMarketSearchFilter? ownerFilter;

    UIMarketSearchFilter Filter => ownerFilter!;

    /// <summary>
    /// Throws for a class that is missing from the filter's Classes, so Set_SubClassType tests the
    /// key before it uses this.
    /// </summary>
    UIMarketSearchFilter.ClassLook Look => UIMarketSearchFilter.Classes[Filter.SelectClassType];

    /// <summary>Fills the tabs. A class that the table does not know has none.</summary>
    public void Init(UIMarketSearchFilter owner)
    {
        ownerFilter = owner;
        // Classes count from 1 in the table and tabs from 0, so the tab at place 0 asks for class
        // 1. The grid is arranged only after the empty tabs are hidden.
        for (var i = 0; i < classTabs.Length; i++)
            if (Tables.GET_MARKET_DIC_LIST(i + 1) is not { Count: > 0 }) classTabs[i]?.Hide();
        gridClass?.Arrange();
    }

    public void OpenPopup()
    {
        // Nothing is reset here: the popup opens on whatever the filter has selected at that
        // moment.
        Object.Show();
        Set_SubClassType();
        ActivateCheck_SkillWeapon();
    }

    public void Onclick_ClassType(SceneObject obj)
    {
        S01_GLOBAL_OBJECT.Instance.PLAY_UI_EFFECT_SOUND(Click);
        var chosen = (MARKET_CLASS_TYPE)UIMarketPage.NumberOf(obj, 10, 9, 8, 7, 6, 5, 4, 3, 2, 1);
        // A touch on the class already chosen ends here, so its second type and entry are kept. A
        // different class puts both back to 1, because the old numbers belong to another list.
        if (chosen < 0 || chosen == Filter.SelectClassType) return;
        (Filter.SelectClassType, Filter.SelectSubClassType, Filter.SelectSecondType) = (chosen, 1, 1);
        // Has to follow the new selection, as the entries are looked up by class and second type.
        Set_SubClassType();
        ActivateCheck_SkillWeapon();
    }

    public void Onclick_SkillWeapon(SceneObject obj)
    {
        S01_GLOBAL_OBJECT.Instance.PLAY_UI_EFFECT_SOUND(Click);
        // A number of zero or less leaves the second type as it was, but the entry still returns
        // to 1 below.
        if (UIMarketPage.NumberOf(obj, 4, 3, 2, 1) is > 0 and var second) Filter.SelectSecondType = second;
        Filter.SelectSubClassType = 1;
        ActivateCheck_SkillWeapon();
        // The second type is part of the table lookup, so icons and names must be fetched again;
        // the tabs and the row of second types stay as they are.
        ShowEntries();
        ShowChoice();
    }

    public void Onclick_ItemType(SceneObject obj)
    {
        S01_GLOBAL_OBJECT.Instance.PLAY_UI_EFFECT_SOUND(Click);
        // Touching something without a number gives a negative result, which is stored as entry 0.
        Filter.SelectSubClassType = Math.Max(UIMarketPage.NumberOf(obj, 12, 11, 10, 9, 8, 7, 6, 5, 4, 3, 2, 1), 0);
        ShowChoice();
    }

    /// <summary>
    /// Closing is enough, since every click has already written its choice to the filter.
    /// </summary>
    public void Onclick_Select() => Object.Hide();

    /// <summary>Fills the popup for the chosen class.</summary>
    public void Set_SubClassType()
    {
        if (!UIMarketSearchFilter.Classes.ContainsKey(Filter.SelectClassType)) return;
        // A class without groups passes an empty list, which switches the whole row of second
        // types off.
        Set_SecondType(Look.HasGroups ? Filter.GroupNames : []);
        ShowEntries();
        ShowChoice();
        ActivateCheck_Class();
    }

    void ShowEntries()
    {
        // Some classes list their entries for one people only; for these the filter's
        // SelectTribeType joins the lookup. Icons and names must come from the same lookup, or a
        // name would stand under the wrong icon.
        Set_SprItemType(Look.IsForTribe ? Get_MarketIconItemIndex2() : Get_MarketIconItemIndex());
        // Null stands for no names and hides all the name labels, while the icons stay.
        Set_LabelItemType(!Look.ShowsNames ? null : Look.IsForTribe ? Get_MarkeLocalString2() : Get_MarkeLocalString());
    }

    void ShowChoice()
    {
        // The filter goes first, because the next line reads the text of its label.
        Filter.Set_LabelItemType();
        SET_LABEL_FIXCOLOR(Lb_itemType, VynStringTable.Get(12105, Filter.Lb_SubClassType?.Text ?? ""));
        ActivateCheck_SubClass();
    }

    public void Set_SecondType(string[] name)
    {
        // The number of labels sets the limit: names beyond it are dropped, and places without a
        // name are switched off. Two names and four places leave the last two hidden.
        for (var i = 0; i < ArrLbSecondType.Length; i++)
        {
            if (i < name.Length) SET_LABEL_FIXCOLOR(ArrLbSecondType[i], name[i]);
            if (i < ArrObjSecondTypeItem.Length) ArrObjSecondTypeItem[i]?.IsActive = i < name.Length;
        }
        Scroll_SubClassType?.Rewind();
    }

    public void Set_SecondType(int[] localeCodes) => Set_SecondType(LocaleCodeToString(localeCodes));

    public void Set_SprItemType(int[]? itemIndex)
    {
        for (var i = 0; i < Spr_ItemType.Length; i++)
        {
            // Comparing with the length of a null list gives false, so null hides every entry just
            // as an empty list does.
            var isThere = i < itemIndex?.Length;
            if (i < Obj_ItemType.Length) Obj_ItemType[i]?.IsActive = isThere;
            if (isThere)
                ItemLook.ShowIcon(Spr_ItemType[i], Tables.GetItemAtlas(itemIndex![i]),
                    Tables.GET_2D_DATA_NUMBERE_WITH_ITEM_DATA(itemIndex[i]));
        }
    }

    public void Set_LabelItemType(string[]? itemtype)
    {
        for (var i = 0; i < Lab_ItemType.Length; i++)
        {
            // Past the end of the list, or without a list, the name is empty and the label is
            // hidden, so no name of the class shown before remains.
            var name = itemtype?.ElementAtOrDefault(i) ?? "";
            SET_LABEL_FIXCOLOR(Lab_ItemType[i], name);
            SET_ACTIVE_GAMEOBJECT(name != "", Lab_ItemType[i]);
        }
    }

    public void Set_LabelItemType(int[] localeCodes) => Set_LabelItemType(LocaleCodeToString(localeCodes));

    // ---- entries: of the class, or of the class for one people ----

    List<MARKET_DATA> OfClass => Tables.GET_MARKET_LIST((int)Filter.SelectClassType, Filter.SelectSecondType);

    List<MARKET_DATA> OfTribe => Tables.GET_MARKET_LIST((int)Filter.SelectClassType, Filter.SelectSecondType, (int)Filter.SelectTribeType);

    public int[]? Get_MarketIconItemIndex() => IconsOf(OfClass);

    public int[]? Get_MarketIconItemIndex2() => IconsOf(OfTribe);

    public string[]? Get_MarkeLocalString() => NamesOf(OfClass);

    public string[]? Get_MarkeLocalString2() => NamesOf(OfTribe);

    /// <summary>
    /// No entries become null here and in NamesOf, which the two setters take as nothing to show.
    /// </summary>
    static int[]? IconsOf(List<MARKET_DATA> entries) => entries.Count == 0 ? null : [.. entries.Select(static entry => entry.mItemIconIndex)];

    string[]? NamesOf(List<MARKET_DATA> entries) =>
        entries.Count == 0 ? null : LocaleCodeToString([.. entries.Select(static entry => entry.mItemNameIndex)]);

    public string[] LocaleCodeToString(int[] localeCodes) => Array.ConvertAll(localeCodes, static text => VynStringTable.Get(text));

    // ---- marks ----

    public void ActivateCheck_Class() => UIMarketSearchFilter.Check(Obj_ClassCheck, (int)Filter.SelectClassType);

    public void ActivateCheck_SubClass() => UIMarketSearchFilter.Check(Obj_ItemTypeCheck, Filter.SelectSubClassType);

    public void ActivateCheck_SkillWeapon() => UIMarketSearchFilter.Check(Obj_SkillWeaponCheck, Filter.SelectSecondType);
}
