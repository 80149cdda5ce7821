using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>
/// The page of the character's values. Points are placed on a copy of its record, which shows what they would change; only the
/// server's answer changes the record itself.
/// </summary>
public sealed partial class UIStat : UIObjContents
{
    /// <summary>The four values that points go into.</summary>
    enum Value { Vitality, Ki, Strength, Wisdom }

    const int FeatureOfNewBeginning = 1002, NewBeginning = -2;

    public Label? LBStatDivisionText, LBVitalityText, LBManaText, LBStreghText, LBDexText, LBStatPointText, LBStatSaveText;
    public Label? LBVitality, LBMana, LBStregh, LBDex;

    /// <summary>Texts that say how many points a touch places, and how many are left.</summary>
    public Label? LBStatAddPoint, LBStatPoint;

    // Texts of what was placed and not saved yet. A value without any shows a plus in the place of its button to take points back.
    public Label? LBTempVitality, LBTempMana, LBTempStregh, LBTempDex;
    public SceneObject? Btn_Minus_Vitality, Btn_Minus_Mana, Btn_Minus_Stregh, Btn_Minus_Dex;
    public SceneObject? Icon_Plus_Vitality, Icon_Plus_Mana, Icon_Plus_Stregh, Icon_Plus_Dex;

    /// <summary>The touch area of the button that saves.</summary>
    public BoxCollider? SaveBtnCollider;

    /// <summary>The button that takes all points back that were ever placed.</summary>
    public SceneObject? ResetButton;

    readonly int[] upStatPointArray = [1, 10, 50, 100];
    int defaultPlusStatPoint = 1, currStatPointIndex;
    int currStatPoint;                           // not placed yet
    int tempUp_Vitiality_Stat, tempUp_Mana_Stat, tempUp_Strength_Stat, tempUp_Dex_Stat;
    G_AVATAR_INFO tempInfo;                      // shares all but the four values with the record

    public override void InitializeContents()
    {
        WriteCaptions();
        UpDataStatData();
        base.InitializeContents();
    }

    public override void Reset(int type)
    {
        Refresh();
        OnClickResetPoint();
        SetActivateSaveBtnCollider(true);
        SET_ACTIVE_GAMEOBJECT(CanBeginAnew, ResetButton);
        base.Reset(0);
    }

    static bool CanBeginAnew => Tables.GET_CONTENTS_ACTIVE_DATA(FeatureOfNewBeginning)
        && Tables.GET_CONTENTS_DATA(FeatureOfNewBeginning).mScales is [var highest, ..] && CurrentAvatar.mLevel <= highest;

    /// <summary>To be called when the server has changed the record.</summary>
    public void UpDataStatData()
    {
        Refresh();
        ShowFreePoints(CurrentAvatar.mStatPoint);
        SetActivateSaveBtnCollider(true);
    }

    /// <summary>Shows what the record says. Whoever calls it says how many points are free.</summary>
    void Refresh()
    {
        tempInfo = CurrentAvatar;
        tempUp_Vitiality_Stat = tempUp_Mana_Stat = tempUp_Strength_Stat = tempUp_Dex_Stat = 0;
        (currStatPointIndex, defaultPlusStatPoint) = (0, 1);
        ShowStep();
        foreach (var value in Enum.GetValues<Value>()) ShowValue(value);
        ShowAbilities();
        ShowCharacter();
    }

    void ShowFreePoints(int points)
    {
        currStatPoint = points;
        SET_LABEL(LBStatPoint, $"{points:n0}", Color.White);
    }

    void ShowStep() => SET_LABEL(LBStatAddPoint, $" +{defaultPlusStatPoint}", Color.White);

    void ShowValue(Value value)
    {
        var (pending, (total, amount, minus, plus)) = (Pending(value), WidgetsOf(value));
        SET_LABEL(total, $"{PointsOf(ref tempInfo, value):n0}", Color.White);
        SetSkillOptionData_FixColor(amount, $"{pending:n0}", isActive: pending > 0);
        SET_ACTIVE_GAMEOBJECT(pending > 0, minus);
        SET_ACTIVE_GAMEOBJECT(pending <= 0, plus);
    }

    (Label? Total, Label? Amount, SceneObject? Minus, SceneObject? Plus) WidgetsOf(Value value) => value switch
    {
        Value.Vitality => (LBVitality, LBTempVitality, Btn_Minus_Vitality, Icon_Plus_Vitality),
        Value.Ki => (LBMana, LBTempMana, Btn_Minus_Mana, Icon_Plus_Mana),
        Value.Strength => (LBStregh, LBTempStregh, Btn_Minus_Stregh, Icon_Plus_Stregh),
        _ => (LBDex, LBTempDex, Btn_Minus_Dex, Icon_Plus_Dex),
    };

    ref int Pending(Value value)
    {
        switch (value)
        {
            case Value.Vitality: return ref tempUp_Vitiality_Stat;
            case Value.Ki: return ref tempUp_Mana_Stat;
            case Value.Strength: return ref tempUp_Strength_Stat;
            default: return ref tempUp_Dex_Stat;
        }
    }

    static ref int PointsOf(ref G_AVATAR_INFO avatar, Value value)
    {
        switch (value)
        {
            case Value.Vitality: return ref avatar.mVitality;
            case Value.Ki: return ref avatar.mKi;
            case Value.Strength: return ref avatar.mStrength;
            default: return ref avatar.mWisdom;
        }
    }

    public void OnClickPlusStatPoint()
    {
        if (currStatPoint <= 0) return;
        Click();
        currStatPointIndex = (currStatPointIndex + 1) % upStatPointArray.Length;
        defaultPlusStatPoint = upStatPointArray[currStatPointIndex];
        ShowStep();
    }

    public void OnClickUP_VITIALITY_STAT_POINT() => Place(Value.Vitality);
    public void OnClickUP_MANA_STAT_POINT() => Place(Value.Ki);
    public void OnClickUP_STRENGTH_STAT_POINT() => Place(Value.Strength);
    public void OnClickUP_DEX_STAT_POINT() => Place(Value.Wisdom);

    public void OnClickDown_VITIALITY_STAT_POINT() => TakeBack(Value.Vitality);
    public void OnClickDown_MANA_STAT_POINT() => TakeBack(Value.Ki);
    public void OnClickDown_STRENGTH_STAT_POINT() => TakeBack(Value.Strength);
    public void OnClickDown_DEX_STAT_POINT() => TakeBack(Value.Wisdom);

    void Place(Value value)
    {
        if (currStatPoint < 1)
        {
            Global.Refuse(100382);               // no free points
            return;
        }
        Click();
        defaultPlusStatPoint = Math.Min(defaultPlusStatPoint, currStatPoint);
        Move(value, defaultPlusStatPoint);
    }

    void TakeBack(Value value)
    {
        if (Pending(value) <= 0) return;
        Click();
        defaultPlusStatPoint = upStatPointArray[currStatPointIndex];
        Move(value, -Math.Min(defaultPlusStatPoint, Pending(value)));
    }

    void Move(Value value, int points)
    {
        PointsOf(ref tempInfo, value) += points;
        Pending(value) += points;
        ShowFreePoints(currStatPoint - points);
        ShowValue(value);
        updateAvatarAbilibyInfo();
    }

    /// <summary>Drops what was placed and not saved.</summary>
    public void OnClickResetPoint()
    {
        Click();
        ShowFreePoints(CurrentAvatar.mStatPoint);
        Refresh();
    }

    public void OnClickSaveStatPoint()
    {
        if (CurrentAvatar.mStatPoint < 1)
        {
            Global.Refuse(100382);
            return;
        }
        Click();
        ref var stored = ref CurrentAvatar;
        var (vitality, ki) = (tempInfo.mVitality - stored.mVitality, tempInfo.mKi - stored.mKi);
        var (strength, wisdom) = (tempInfo.mStrength - stored.mStrength, tempInfo.mWisdom - stored.mWisdom);
        if (vitality <= 0 && ki <= 0 && strength <= 0 && wisdom <= 0) return;
        SetActivateSaveBtnCollider(!S02_NETWORK_OBJECT.Instance.T_USE_STAT_POINT(vitality, ki, strength, wisdom));
    }

    /// <summary>Lets the button that saves be pressed, or not: while the server has not answered, it cannot be.</summary>
    public void SetActivateSaveBtnCollider(bool isActive) => SET_ACTIVE_GAMEOBJECT(isActive, SaveBtnCollider);

    /// <summary>Asks the player whether he wants all points back.</summary>
    public void OnClickResetStat()
    {
        Click();
        var screens = UIController.Instance;
        screens?.OpenCommonPopup(601005, 601006, PopupKind.Yellow, BeginAnew, screens.ClearPopup);

        void BeginAnew()
        {
            screens.ClearPopup();
            SendResetStat();
        }
    }

    /// <summary>Asks the server for all points back.</summary>
    public void SendResetStat() => S02_NETWORK_OBJECT.Instance.T_USE_INVENTORY_ITEM(NewBeginning, -1, -1);

    static void Click() => Global.Click();
}
