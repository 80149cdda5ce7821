/*
 * Shows the result of improving, upgrading or melting an item. Each SetInfo method first calls
 * Read, which stores the kind of work in TypeIndex and the item's present state in curItemInfo,
 * then writes the two values with SetLevel, and lets SetResult choose sound, effect and news.
 * SetResult relies on both fields, so Read has to come first. CloseResult clears the effects,
 * tells listeners and hides the object.
 */
using static Vantor.Game.ItemLook;
using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>
/// What came of the smith's work: the thing, its value before and after, and light or smoke. Great successes are news for everybody.
/// </summary>
public sealed class UIInven_EffectEnhance : Component
{
    const int Enhanced = 0, Upgraded = 1, Melted = 2;
    const int Triumph = 403, Rise = 404, Success = 405, Failure = 406;       // sounds

    public Label? LBText_Large_Text, LBLarge_Value_1, LBLarge_Value_2;
    public Sprite? BookCover, ItemIcon;
    public SceneObject? Success_Efect_Noraml, Success_Efect_Max, Success_Efect_Change, Fail_Efect_Change;
    /// <summary>
    /// OfImprovement compares this with the new level to see whether a threshold was passed.
    /// SetInfo does not fill it, so it must be set before SetInfo is called.
    /// </summary>
    public int prevItemImprove;
    public ITEM_FACTOR curItemInfo;
    public int TypeIndex;

    /// <summary>Tells of an improvement.</summary>
    /// <param name="prevItemInfo">The thing as it was before.</param>
    /// <param name="itemInventoryIndex">Where it is worn, or where it lies.</param>
    /// <returns>The thing as it is now.</returns>
    public ITEM_FACTOR SetInfo(bool isSuccess, ITEM_FACTOR prevItemInfo, bool isEquip, int itemInventoryIndex, bool isSubWeapon)
    {
        Read(Enhanced, isEquip, itemInventoryIndex, isSubWeapon);
        // The label shows the level times EHANCE_MULTIPLE_VALUE, while OfImprovement compares the
        // plain level with its thresholds.
        SetLevel(prevItemInfo.mImprove * EHANCE_MULTIPLE_VALUE, curItemInfo.mImprove * EHANCE_MULTIPLE_VALUE, isSuccess);
        SetResult(isSuccess);
        return curItemInfo;
    }

    public ITEM_FACTOR SetInfo_Upward(bool isSuccess, ITEM_FACTOR prevItemInfo, bool isEquip, int itemInventoryIndex, bool isSubWeapon)
    {
        Read(Upgraded, isEquip, itemInventoryIndex, isSubWeapon);
        // An upgrade is read from the item number, not from a level field, so the ranks of the old
        // and the new mIndex are compared.
        SetLevel(Rank(prevItemInfo.mIndex), Rank(curItemInfo.mIndex), isSuccess);
        SetResult(isSuccess);
        return curItemInfo;
    }

    public ITEM_FACTOR SetInfo_Melt(bool isSuccess, ITEM_FACTOR prevItemInfo, bool isEquip, int itemInventoryIndex, bool isSubWeapon)
    {
        Read(Melted, isEquip, itemInventoryIndex, isSubWeapon);
        SetLevel(prevItemInfo.mMelt, curItemInfo.mMelt, isSuccess);
        SetResult(isSuccess);
        return curItemInfo;
    }

    void Read(int type, bool isEquip, int slot, bool isSubWeapon)
    {
        TypeIndex = type;
        // For a second weapon the given slot is ignored and EquipSlot.SecondWeapon is used
        // instead.
        curItemInfo = GET_SELECT_ITEM_FACTOR(isSubWeapon ? EquipSlot.SecondWeapon : slot, isEquip).Kept();
        SET_LABEL_FIXCOLOR(LBText_Large_Text, Tables.GET_NAME_WITH_ITEM_DATA(curItemInfo.mIndex));
        ShowIcon(ItemIcon, Tables.GetItemAtlas(curItemInfo.mIndex), curItemInfo);
    }

    static string Rank(int item)
    {
        // The first matching arm wins: level 146 takes text 12169, 145 and 113 take 100404, and
        // 112 takes 100198.
        var level = LevelOf(item);
        return GetObjectLv(level) + VynStringTable.Get(level switch { >= 146 => 12169, >= 113 => 100404, _ => 100198 });
    }

    public void SetLevel(int prevLevel, int afterLevel, bool isSuccess) => SetLevel($"{prevLevel}", $"{afterLevel}", isSuccess);

    public void SetLevel(string prev, string after, bool isSuccess)
    {
        SET_LABEL_FIXCOLOR(LBLarge_Value_1, prev);
        // Only the new value is coloured, by a code written into the text: pale yellow for
        // success, grey for failure. The closing [-] ends the colour.
        SET_LABEL_FIXCOLOR(LBLarge_Value_2, $"[{(isSuccess ? "FFF392FF" : "9C9C9CFF")}]{after}[-]");
    }

    public void SetResult(bool isSuccess)
    {
        // The reset has to come first, since it hides all four effects and turns the cover white;
        // later it would undo the grey and the effect set below.
        InitSet();
        if (!isSuccess) BookCover?.Color = Color.FromBytes(178, 178, 178);
        // Failure is decided before the kind of work, so it looks alike for all three. Only
        // OfImprovement can ask for news.
        var (sound, effect, isNews) = !isSuccess ? (Failure, Fail_Efect_Change, false)
            : TypeIndex == Melted ? (Success, Success_Efect_Max, false)
            : TypeIndex == Upgraded ? OfUpgrade()
            : OfImprovement();
        S01_GLOBAL_OBJECT.Instance.PLAY_UI_EFFECT_SOUND(sound);
        effect?.Show();
        if (isNews) S02_NETWORK_OBJECT.Instance.T_NEWS(1, curItemInfo.mIndex, curItemInfo.mImprove, curItemInfo.mMelt, curItemInfo.mExperience);
    }

    (int Sound, SceneObject? Effect, bool IsNews) OfUpgrade() => Tables.GET_UPGRADE_LEVEL_WITH_ITEM_DATA(curItemInfo.mIndex) switch
    {
        145 => (Triumph, Success_Efect_Change, false),
        122 or 134 => (Rise, Success_Efect_Change, false),
        _ => (Success, Success_Efect_Noraml, false),
    };

    (int Sound, SceneObject? Effect, bool IsNews) OfImprovement()
    {
        const int highGrade = 4, rareOptions = 3;
        var (item, improve) = (curItemInfo.mIndex, curItemInfo.mImprove);
        var threshold = Get_SinLevelState(item) is 3 or 4 ? SUPER_IMPROVE_VALUE_3_SET : SUPER_IMPROVE_VALUE;
        // Only the step that crosses the threshold counts. If it were 10, going from 9 to 10 would
        // be a triumph, but 10 to 11 would not.
        if (prevItemImprove < threshold && improve >= threshold)
            return (Triumph, Success_Efect_Max, Tables.GET_TYPE_INFO_1_WITH_ITEM_DATA(item) == highGrade);
        // A costume measured by SUPER_IMPROVE_VALUE has a second triumph, at exactly
        // MAX_LIMIT_IMPROVE_COSTUME. It becomes news only with three or more options.
        if (threshold == SUPER_IMPROVE_VALUE && improve == MAX_LIMIT_IMPROVE_COSTUME && curItemInfo.Check_IsCostume())
            return (Triumph, Success_Efect_Max,
                Tables.GET_MAX_COSTUME_OptionCount(item, curItemInfo.mExperience, curItemInfo.mImproveSafeDate) >= rareOptions);
        return (Success, Success_Efect_Noraml, false);
    }

    public void InitSet()
    {
        ItemIcon?.Color = Color.White;
        BookCover?.Color = Color.White;
        ReadOnlySpan<SceneObject?> effects = [Success_Efect_Noraml, Success_Efect_Max, Success_Efect_Change, Fail_Efect_Change];
        foreach (var effect in effects) effect?.Hide();
    }

    public void CloseResult()
    {
        if (Object.IsActive) S01_GLOBAL_OBJECT.Instance.Click();             // who opens the smith's panel closes a hidden one
        InitSet();
        // Listeners are told even when the object was already hidden, and before it is hidden
        // here.
        BroadCastMessenger.Broadcast(BCMsgID.UI_CLOSE_EHANCE_RESULT);
        Object.Hide();
    }
}
