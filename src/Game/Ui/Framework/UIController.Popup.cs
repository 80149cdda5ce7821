namespace Vantor.Game;

/// <summary>
/// The one question that a scene can ask at a time. A new one takes the place of the old one, in the same popup. Whoever
/// asks takes the popup away with his answers.
/// </summary>
public sealed partial class UIController
{
    const float InFrontOfAll = 1000;

    UIPopUpCommon? popup;

    /// <summary>Whether the player has begun something that the popup asks about; others do not wait for him to look at a page.</summary>
    bool isOwnQuestion;

    /// <summary>The number that the answer is about.</summary>
    public int Parameter;

    /// <summary>What the player asks another one: 0 a duel, 1 a trade, 2 friendship, 3 to join the party; -1 nothing.</summary>
    public int CurrActiveCommunityRequestPopupType { get; set; } = -1;

    /// <summary>
    /// What another player asks him: 0 a duel, 1 a trade, 2 friendship, 3 to join the party, 4 to come to the guild's master. Also a <see
    /// cref="QA_POPUP_TYPE"/>.
    /// </summary>
    public int CurrActiveCommunityResponsePopupType { get; set; } = -1;

    public bool IsActiveCommunityRequestPopup() => popup is not null && CurrActiveCommunityRequestPopupType != -1;

    public bool IsActiveCommunityResponsePopup() => popup is not null && CurrActiveCommunityResponsePopupType != -1;

    /// <summary>Whether the popup is the player's request of a type to another one. His questions about other matters have numbers as well.</summary>
    public bool IsAskingFor(int type) => popup is { IsBetweenPlayers: true } && CurrActiveCommunityRequestPopupType == type;

    /// <summary>Whether the popup is another player's request of a type.</summary>
    public bool IsAskedFor(int type) => popup is { IsBetweenPlayers: true } && CurrActiveCommunityResponsePopupType == type;

    public UIPopUpCommon? loadPopupObj() =>
        popup ??= Attach(AssetLoad.CreateUIPrefabLoad("UIPopUpCommon"), Object, InFrontOfAll)?.Get<UIPopUpCommon>();

    public void ClearPopup()
    {
        if (popup is null) return;
        ForgetCommunityPopups();
        popup.Object.Destroy();
        popup = null;
        isOwnQuestion = false;
    }

    /// <summary>Drops the question when the player leaves the page on which he was asked.</summary>
    public void DropOwnQuestion()
    {
        if (isOwnQuestion) ClearPopup();
    }

    public void ClearAllPopup()
    {
        ClearPopup();
        ClearDeadPopup();
    }

    void ForgetCommunityPopups() => CurrActiveCommunityRequestPopupType = CurrActiveCommunityResponsePopupType = -1;

    /// <summary>The popup for the next question.</summary>
    /// <param name="isKnown">There is something to show: for nothing, no popup is made.</param>
    UIPopUpCommon? Question(bool isKnown = true, int request = -1, int response = -1, bool isOwn = true)
    {
        if (!isKnown && popup is null || loadPopupObj() is not { } question) return null;
        isOwnQuestion = isOwn;
        (CurrActiveCommunityRequestPopupType, CurrActiveCommunityResponsePopupType) = (request, response);
        return question;
    }

    public void SetActiveQAPopup(QA_POPUP_TYPE type, string targetName, Action? onConfirm, Action? onCancel) =>
        Question(UIPopUpCommon.Knows(type), response: (int)type)?.SetActiveQAPopup(type, targetName, onConfirm, onCancel);

    public void SetLevelCombatEnterPopup(QA_POPUP_TYPE type, string targetName, Action? onConfirm, Action? onCancel) =>
        Question(UIPopUpCommon.Knows(type), CurrActiveCommunityRequestPopupType, CurrActiveCommunityResponsePopupType)?
            .SetActiveQAPopup(type, targetName, onConfirm, onCancel);

    public void GuildPopup(GUILD_POPUP_TYPE type, string name, Action? onConfirm, Action? onCancel) =>
        Question(UIPopUpCommon.Knows(type))?.SetActiveGuildCommonPopup(type, name, onConfirm, onCancel);

    public void CommonPopup(int type, string name, int parameter, Action? onConfirm, Action? onCancel)
    {
        Parameter = parameter;
        Question(UIPopUpCommon.KnowsCommon(type), isOwn: false)?.SetActiveCommonPopup(type, name, onConfirm, onCancel);
    }

    public void OpenCommonPopup([TextId] int titleId, [TextId] int messageId, Color color, Action? onConfirm, Action? onCancel) =>
        OpenCommonPopup(VynStringTable.Get(titleId), VynStringTable.Get(messageId), color, onConfirm, onCancel);

    /// <summary>Asks a question with a button for each answer that there is.</summary>
    public void OpenCommonPopup(string title, string message, Color color, Action? onConfirm, Action? onCancel) =>
        Question()?.OpenCommonPopup(title, message, color, onConfirm, onCancel);

    public void OnBuyConfirmPopup(string title, string content, string bottom, Action? onConfirm, Action? onCancel) =>
        Question()?.SetActiveConfrimPopup(title, content, bottom, onConfirm, onCancel);

    public void SetActive_ConfirmPopup(string title, string center, string bottom, Action? onConfirm, Action? onCancel) =>
        Question()?.SetActive_ConfirmPopup(title, center, bottom, onConfirm, onCancel);

    public void SetActive_OneButtonPopup(string title, string center, string bottom, Action? onConfirm) =>
        Question()?.SetActiveOneButtonPopup(title, center, bottom, onConfirm);

    public void SetActive_EventExchangePopup(string message, Action? onConfirm, Action? onCancel) =>
        Question()?.SetActive_EventExchangePopup(message, onConfirm, onCancel);

    public void SetActiveCharDeletePopup(Action? onConfirm, Action? onCancel) =>
        Question()?.SetActiveCHARDeletePopup(onConfirm, onCancel);

    public void SetActiveLeaderSelectPopup(Action? onConfirm, Action? onCancel) =>
        Question()?.SetActiveSelectLeaderCharacterPopup(onConfirm, onCancel);

    public void OutLawPopupOpen(int type, Action? onConfirm, Action? onCancel) =>
        Question()?.SetActiveOutLawPopup(type, onConfirm, onCancel);

    public void SetActiveSoulAnimalTrainerPopup(int popupType, int gold, Action? onConfirm, Action? onCancel) =>
        Question()?.setActiveSoulAnimalTrainerPopup(popupType, gold, onConfirm, onCancel);

    /// <summary>Says something to somebody who has no say: the popup has no buttons.</summary>
    public void SetActiveKickRaidPopup()
    {
        ClearAllPopup();
        loadPopupObj()?.SetActiveRaidKickPopup();
    }

    public void SetActiveDragonWarDungeonPopup(int type) =>
        Attach(AssetLoad.CreateUIPrefabLoad("UI_DragonWarDungeonPopup"), Object)?.Get<UIDragonWarDungeon>()?.Init(type);
}
