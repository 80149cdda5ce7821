/*
 * Keeps the search criteria of the market and turns them into one request to the server. Clicks on
 * people, grade, level and order change the stored choice and its marks without sending anything;
 * Reset and OnClickSearch send. When the network cannot take the request, isSearchDue stays set
 * and Step tries again until it goes through. The sort order is not part of the request, but is
 * kept here for others to read.
 */
using static Vantor.Game.MARKET_CLASS_TYPE;
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>
/// What the player looks for: for which people, of which grade and level, and what kind of thing. Only the button that searches, a new
/// opening and a purchase ask the server.
/// </summary>
public sealed class UIMarketSearchFilter : Component
{
    public enum GradeType { None, Bon, Bo, Myong, Sin }

    public enum LV_TYPE { LV_SEONG = 1, LV_GAP, LV_KYUNG, LV_TAE_KYUNG }

    public enum SEARCH_SORT_TYPE { ORDERBY_SILVER = 1, ORDERBY_GOLD, DESCENDING_SILVER, DESCENDING_GOLD }

    /// <summary>How a class is shown and searched.</summary>
    /// <param name="Name">The text that names it.</param>
    /// <param name="IsForTribe">Its entries are those of the chosen people.</param>
    /// <param name="HasGroups">The player chooses among second types first.</param>
    /// <param name="ShowsNames">Pictures alone do not tell its entries apart.</param>
    internal sealed record ClassLook([TextId] int Name, bool IsForTribe = false, bool HasGroups = false, bool ShowsNames = false);

    /// <summary>
    /// Search and Entries index this table directly and throw on a missing key, so a class that can
    /// be selected needs a row here. IsForTribe also decides which form of GET_MARKET_LIST is
    /// asked.
    /// </summary>
    internal static readonly Dictionary<MARKET_CLASS_TYPE, ClassLook> Classes = new()
    {
        [WEAPON] = new(10079, IsForTribe: true, ShowsNames: true),
        [ARMOR] = new(10064, HasGroups: true, ShowsNames: true),
        [JEWELRY] = new(10061, ShowsNames: true),
        [CONSUMABLE] = new(10904, HasGroups: true),
        [SKILL] = new(10905, IsForTribe: true, HasGroups: true, ShowsNames: true),
        [MATERIAL] = new(10906),
        [STATPOTION] = new(10907),
        [ETC] = new(10812, HasGroups: true),
        [MAKE_MATERIAL] = new(10908, HasGroups: true),
        [RECIPE] = new(10909, IsForTribe: true, HasGroups: true),
    };

    /// <summary>
    /// Indexed by LV_TYPE minus 1, so the order has to follow that enum: LV_GAP is 2 and gives 113
    /// to 145.
    /// </summary>
    static readonly (int Lowest, int Highest)[] bands = [(1, 112), (113, 145), (146, 157), (158, 169)];

    public Grid? Obj_TribeItemParent;
    public SceneObject? Obj_VagabondItem;
    public SceneObject?[] Obj_TribeCheck = [], Obj_GradeCheck = [], Obj_LvCheck = [], Obj_SortCheck = [];
    public Label? Lb_ClassType, Lb_SubClassType;
    public UIMarketFilterItemType? Popup_ItemType;

    /// <summary>Whether the server was busy with something else, and is asked again.</summary>
    bool isSearchDue;

    public TRIBE_TYPE SelectTribeType { get; private set; } = TRIBE_TYPE.JEONGPA;
    public GradeType SelectGradeType { get; private set; }
    public MARKET_CLASS_TYPE SelectClassType { get; internal set; } = WEAPON;
    public int SelectSecondType { get; internal set; }
    /// <summary>
    /// Counts from 1, while the entry lists count from 0. The initial 0 therefore points at no
    /// entry until Reset or a choice sets it.
    /// </summary>
    public int SelectSubClassType { get; internal set; }
    public LV_TYPE SelectLvType { get; private set; } = LV_TYPE.LV_SEONG;
    public int SelectMinLv { get; private set; }
    public int SelectMaxLv { get; private set; }
    public int SelectSortType { get; private set; }
    public int SelectSortMoneyType { get; private set; }
    public SEARCH_SORT_TYPE SelectSearchSortType { get; private set; }

    /// <summary>Lays out the row of peoples without the vagabonds, who search for the one that they were born into.</summary>
    public void Init()
    {
        Obj_VagabondItem?.Hide();
        if (Obj_TribeItemParent is { } row)
        {
            row.Object.LocalPosition = new(-111.3f, 193.5f, 0);
            row.CellWidth = 109.6f;
            row.Arrange();
        }
        Popup_ItemType?.Init(this);
    }

    public void OpenTab() => Reset();

    /// <summary>Begins with what the character itself could use first, the cheapest on top.</summary>
    public void Reset()
    {
        // The avatar's number is one lower than TRIBE_TYPE: a stored 1 becomes 2, the lowest value
        // that the buttons in OnClickTribe can give.
        SelectTribeType = (TRIBE_TYPE)(CurrentAvatar.mTribe[0] + 1);
        ActivateCheck_Tribe();
        SelectGradeType = GradeType.Bon;
        ActivateCheck_Grade();
        (SelectSubClassType, SelectClassType, SelectSecondType) = (1, WEAPON, 1);
        // Comes after people, class and second type are set, since the label is looked up from
        // them.
        Set_LabelItemType();
        SelectLvType = LV_TYPE.LV_SEONG;
        // Has to run before the search, because it fills SelectMinLv and SelectMaxLv, here with 1
        // and 112.
        Set_SelctLvType();
        (SelectSortMoneyType, SelectSortType, SelectSearchSortType) = (1, 1, SEARCH_SORT_TYPE.ORDERBY_GOLD);
        Set_SortType();
        OnClickSearch();
        Popup_ItemType?.Object.Hide();
    }

    protected override void Step()
    {
        // The retry reads the criteria as they stand now, so a choice changed while waiting goes
        // into the request.
        if (isSearchDue) isSearchDue = !Search();
    }

    public void OnClickSearch()
    {
        isSearchDue = !Search();
        if (isSearchDue) Log.Info("OnClickSearch() 서버 통신 실패");
    }

    /// <returns>False when the server has to be asked again.</returns>
    bool Search()
    {
        // The first argument says whose offers are wanted; the player's own list sends 2 in its
        // place.
        const int others = 1;
        var entry = SelectSubClassType - 1;
        var number = Classes[SelectClassType].IsForTribe
            ? GetServerSearchItemIndex(SelectClassType, SelectSecondType, SelectTribeType, entry)
            : GetServerSearchItemIndex(SelectClassType, SelectSecondType, entry);
        // Nothing in the tables matches the choice, so no request is sent. It counts as done,
        // since false would make Step repeat it endlessly.
        if (number == -1) return true;
        // These two classes send their second type and then the entry's number; the others send
        // the number alone. With second type 2 and number 57, RECIPE sends (2, 57) and MATERIAL
        // sends (57, 0).
        var (second, third) = SelectClassType is MAKE_MATERIAL or RECIPE ? (SelectSecondType, number) : (number, 0);
        return S02_NETWORK_OBJECT.Instance.T_MARKET_SEARCH(
            others, (int)SelectTribeType, (int)SelectGradeType, (int)SelectClassType, second, third, SelectMinLv, SelectMaxLv);
    }

    public int GetServerSearchItemIndex(MARKET_CLASS_TYPE mainType, int secondType, TRIBE_TYPE tribeType, int index) =>
        NumberAt(Tables.GET_MARKET_LIST((int)mainType, secondType, (int)tribeType), index);

    public int GetServerSearchItemIndex(MARKET_CLASS_TYPE mainType, int secondType, int index) =>
        NumberAt(Tables.GET_MARKET_LIST((int)mainType, secondType), index);

    /// <summary>
    /// An index outside the list, including the -1 that comes from entry 0, yields -1, which Search
    /// takes as nothing to ask.
    /// </summary>
    static int NumberAt(List<MARKET_DATA> entries, int index) => index >= 0 && index < entries.Count ? entries[index].mMarketSearchIndex : -1;

    // ---- choosing ----

    public void OnClickTribe(SceneObject tribeObj)
    {
        var tribe = (TRIBE_TYPE)UIMarketPage.NumberOf(tribeObj, 2, 3, 4, 5);
        // NumberOf gives -1 for a name without 2 to 5. Choosing the same people again returns too,
        // so that the chosen weapon or skill is not reset.
        if (tribe < 0 || tribe == SelectTribeType) return;
        SelectTribeType = tribe;
        ActivateCheck_Tribe();
        // Weapons and skills are listed per people, so the old position would mean something else
        // in the new list; both start at the first again.
        if (SelectClassType is WEAPON or SKILL) (SelectSecondType, SelectSubClassType) = (1, 1);
        Set_LabelItemType();
    }

    public void Onclick_Grade(SceneObject obj)
    {
        var grade = UIMarketPage.NumberOf(obj, 1, 2, 3, 4);
        // Zero is not among the numbers looked for, so a click cannot set the grade back to None.
        if (grade < 0) return;
        SelectGradeType = (GradeType)grade;
        ActivateCheck_Grade();
    }

    public void Onclick_Lv(SceneObject obj)
    {
        var band = UIMarketPage.NumberOf(obj, 1, 2, 3, 4);
        if (band is < 0 or 4) Log.Info($"{obj.Name} was not implemented.");
        if (band > 0) SelectLvType = (LV_TYPE)band;
        // Runs even when the name held no number; the former band is then kept and merely marked
        // again.
        Set_SelctLvType();
    }

    public void Onclick_SortType(SceneObject obj)
    {
        // 2 is looked for before 1, so a name that contains both counts as 2. Without either, the
        // direction stays as it was.
        if (UIMarketPage.NumberOf(obj, 2, 1) is > 0 and var direction) SelectSortType = direction;
        ChooseOrder();
    }

    public void Onclick_SortMoney(SceneObject obj)
    {
        if (UIMarketPage.NumberOf(obj, 2, 1) is > 0 and var money) SelectSortMoneyType = money;
        ChooseOrder();
    }

    /// <summary>Orders the offers by gold, up or down: everything costs that.</summary>
    void ChooseOrder()
    {
        // Direction 2 means descending and anything else ascending; the chosen money has no say in
        // it.
        SelectSearchSortType = SelectSortType == 2 ? SEARCH_SORT_TYPE.DESCENDING_GOLD : SEARCH_SORT_TYPE.ORDERBY_GOLD;
        Set_SortType();
    }

    public void Onclick_ItemTypeSelect()
    {
        S01_GLOBAL_OBJECT.Instance.Click();
        Popup_ItemType?.OpenPopup();
    }

    // ---- showing what is chosen ----

    /// <summary>What can be chosen of the class and its second type.</summary>
    internal List<MARKET_DATA> Entries => Classes[SelectClassType].IsForTribe
        ? Tables.GET_MARKET_LIST((int)SelectClassType, SelectSecondType, (int)SelectTribeType)
        : Tables.GET_MARKET_LIST((int)SelectClassType, SelectSecondType);

    /// <summary>The texts that name the second types of the class.</summary>
    internal int[] GroupNames => (SelectClassType == SKILL
        ? Tables.GET_MARKET_SECOND_NAME_INDEX_LIST((int)SelectClassType, (int)SelectTribeType)
        : Tables.GET_MARKET_SECOND_NAME_INDEX_LIST((int)SelectClassType)) ?? [];

    public void Set_LabelItemType()
    {
        if (!Classes.TryGetValue(SelectClassType, out var look)) return;
        SET_LABEL_FIXCOLOR(Lb_ClassType, VynStringTable.Get(look.Name));
        // A position outside the list gives a default entry with name 0, which leaves the label
        // blank below instead of failing.
        var entry = Entries.ElementAtOrDefault(SelectSubClassType - 1).mItemNameIndex;
        var group = look.HasGroups ? GroupNames.ElementAtOrDefault(SelectSecondType - 1) : 0;
        // For a class with groups both names have to exist, and the text becomes "entry(group)". A
        // class without groups shows the entry's name alone.
        SET_LABEL_FIXCOLOR(Lb_SubClassType, entry == 0 || look.HasGroups && group == 0 ? ""
            : look.HasGroups ? $"{VynStringTable.Get(entry)}({VynStringTable.Get(group)})" : VynStringTable.Get(entry));
    }

    public void Set_SelctLvType()
    {
        // Guards the index into bands, which has one row for each value from 1 to 4.
        if (SelectLvType is < LV_TYPE.LV_SEONG or > LV_TYPE.LV_TAE_KYUNG) return;
        (SelectMinLv, SelectMaxLv) = bands[(int)SelectLvType - 1];
        Check(Obj_LvCheck, (int)SelectLvType);
    }

    public void Set_SortType() => Check(Obj_SortCheck, SelectSortType);

    /// <summary>
    /// The people's marks begin at TRIBE_TYPE 2, hence the minus 1: 2 lights the first mark, 5 the
    /// fourth, and 1 lights none.
    /// </summary>
    public void ActivateCheck_Tribe() => Check(Obj_TribeCheck, (int)SelectTribeType - 1);

    public void ActivateCheck_Grade() => Check(Obj_GradeCheck, (int)SelectGradeType);

    /// <param name="chosen">From 1.</param>
    internal static void Check(SceneObject?[] marks, int chosen)
    {
        // Going through the whole array also puts out the former mark, so at most one stays lit.
        // The array's order has to match the numbers, and a chosen 0 clears them all.
        for (var i = 0; i < marks.Length; i++) marks[i]?.IsActive = i + 1 == chosen;
    }
}
