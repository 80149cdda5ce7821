using static Vantor.Game.PopupKind;

namespace Vantor.Game;

/// <summary>What is asked about the player's own things: goods, animals, characters, the way out.</summary>
public sealed partial class UIPopUpCommon
{
    static readonly Dictionary<QA_POPUP_TYPE, PopupKind> questions = new()
    {
        [QA_POPUP_TYPE.REGIST_ITEM] = Ask(100480, 100481, 100482),
        [QA_POPUP_TYPE.PARTY_BAN] = Warn(10948, 10949),
        [QA_POPUP_TYPE.PARTY_LEAVE] = Warn(10950, 10951) with { Lead = "{0} " },
        [QA_POPUP_TYPE.SELL_ITEM] = Warn(10952, 10953),
        [QA_POPUP_TYPE.MOVE_CHARACTER_SELECT] = Warn(10954, 10955),
        [QA_POPUP_TYPE.VERSION_INFO_ERROR] = Warn(10956, 10957) with { Buttons = BTN_TYPE_CONFIRM_ONLY },
        [QA_POPUP_TYPE.LOG_OUT] = Warn(10958, 10959),
        [QA_POPUP_TYPE.TRIBE_WAR] = Warn(10960, 10961) with { Lead = "{0}" },
        [QA_POPUP_TYPE.SELL_IMPROVE_ITEM] = Warn(10952, 10962),
        [QA_POPUP_TYPE.CONSUME_PET_SIN] = Ask(12008, 12009),
        [QA_POPUP_TYPE.CONSUME_PET_HAS_EXP] = Ask(12008, 12086),
        [QA_POPUP_TYPE.CONSUME_PET_SIN_HAS_EXP] = Ask(12008, 12087),
        [QA_POPUP_TYPE.ENTER_DUNGEON] = Warn(10963, 100569),
        [QA_POPUP_TYPE.CHANGE_LANGUAGE] = Ask(12029, 12019),
    };

    /// <summary>What some ways of signing in have to say when one signs out.</summary>
    static readonly Dictionary<GlobalEnumList.E_LOGIN_TYPE, PopupKind> farewells = new()
    {
        [GlobalEnumList.E_LOGIN_TYPE.E_GUEST] = Warn(10958, 12037),
        [GlobalEnumList.E_LOGIN_TYPE.E_APPLE] = Warn(10958, 12036),
        [GlobalEnumList.E_LOGIN_TYPE.E_FACEBOOK] = Warn(10958, 12038),
    };

    static readonly Dictionary<int, PopupKind> fixedQuestions = new()
    {
        [1] = Ask(10996, 10997), [2] = Ask(10517, 12032), [3] = Warn(12089, 12068),
    };

    static readonly PopupKind
        deletion = Ask(11048, 100543, 11049),
        leader = Ask(11050, 11051),
        turningOutlaw = Ask(100532, 100534) with { Color = Red },
        outlaw = Ask(100532, 100533) with { Color = Red },
        raidKick = Ask(100597, 100598, 100599) with { Color = Red },
        death = Ask(10944, 10945, 10946);

    public static bool Knows(QA_POPUP_TYPE type) => questions.ContainsKey(type);

    public static bool KnowsCommon(int type) => fixedQuestions.ContainsKey(type);

    /// <summary>Asks a question. A type that does not exist shows what the popup held before.</summary>
    /// <param name="targetName">Whom it is about.</param>
    public void SetActiveQAPopup(QA_POPUP_TYPE type, string targetName, Action? onConfirm, Action? onCancel)
    {
        var kind = questions.GetValueOrDefault(type);
        if (type == QA_POPUP_TYPE.LOG_OUT) kind = farewells.GetValueOrDefault(S01_GLOBAL_OBJECT.Instance.mLoginType, kind!);
        if (kind is not null) Show(kind, onConfirm, onCancel, targetName);
        else ShowAgain(onConfirm, onCancel);
    }

    void ShowAgain(Action? onConfirm, Action? onCancel)
    {
        Guage?.Object.Hide();
        Keep(onConfirm, onCancel);
        setActiveBtnRoot(true);
        setActive(true);
    }

    /// <summary>Asks a question. Of a type that does not exist, only the answers are kept.</summary>
    public void SetActiveCommonPopup(int type, string name, Action? onConfirm, Action? onCancel)
    {
        Guage?.Object.Hide();
        Keep(onConfirm, onCancel);
        if (fixedQuestions.TryGetValue(type, out var kind)) Show(kind, onConfirm, onCancel);
    }

    public void SetActiveCHARDeletePopup(Action? onConfirm, Action? onCancel) => Show(deletion, onConfirm, onCancel);

    public void SetActiveSelectLeaderCharacterPopup(Action? onConfirm, Action? onCancel) => Show(leader, onConfirm, onCancel);

    /// <param name="type">0 to become an outlaw, anything else to stop being one.</param>
    public void SetActiveOutLawPopup(int type, Action? onConfirm, Action? onCancel) =>
        Show(type == 0 ? turningOutlaw : outlaw, onConfirm, onCancel);

    public void SetActiveRaidKickPopup() => Announce(raidKick);

    /// <param name="count">Seconds.</param>
    public void SetActiveDeadCommonPopup(int type, int count) => Announce(death, count);

    /// <summary>Shows a text without buttons, which stays until somebody takes it away.</summary>
    void Announce(PopupKind kind, params ReadOnlySpan<object?> values)
    {
        Show(kind, null, null, values);
        setActiveBtnRoot(false);
        setBtnEnable(false, BTN_TYPE_TWO_BTN);
    }
}
