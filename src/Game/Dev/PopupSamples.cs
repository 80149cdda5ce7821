/*
 * Holds a fixed list of named samples, each a delegate that opens the common popup with one type
 * and ready-made names or numbers. The helper Each turns a row of types into such entries, and
 * popups that need a call of their own are written out between them. NoticeStage picks an entry by
 * its index, and PopupSheet goes through them in order.
 */
namespace Vantor.Game;

/// <summary>Every question that the common popup can ask, filled with what a player might read.</summary>
public static class PopupSamples
{
    const string Name = "Baram", Guild = "Crane and Tiger";

    /// <summary>Fills a popup. Both of its answers call the same.</summary>
    public delegate void Sample(UIPopUpCommon popup, Action answer);

    /// <summary>
    /// The order here is that of the rows in NoticeStage and of the pages in PopupSheet.
    /// Enumerable.Range takes a start and a count, so "Common " runs from 1 to 3 and "Trainer "
    /// from 0 to 4. The raid and death samples drop the answer, so the caller's action is not
    /// called through them.
    /// </summary>
    public static readonly IReadOnlyList<(string Name, Sample Ask)> All =
    [
        .. Each(Enum.GetValues<QA_POPUP_TYPE>().Where(UIPopUpCommon.Knows), "", (type, popup, answer) =>
            popup.SetActiveQAPopup(type, Name, answer, answer)),
        .. Each(Enum.GetValues<GUILD_POPUP_TYPE>().Where(UIPopUpCommon.Knows), "", (type, popup, answer) =>
            popup.SetActiveGuildCommonPopup(type, SubjectOf(type), answer, answer)),
        .. Each(Enumerable.Range(0, 4), "Request ", (type, popup, answer) =>
            popup.SetActiveCommunityRequestPopup(type, Name, answer, answer)),
        ("Request waits", static (popup, answer) =>
        {
            // The same call as in "Request 0", followed by a change of the popup's state.
            popup.SetActiveCommunityRequestPopup(0, Name, answer, answer);
            popup.SetChagneRequestPopupState(0);
        }),
        .. Each(Enumerable.Range(0, 5), "Response ", (type, popup, answer) =>
            popup.SetActiveCommunityResponsePopup(type, Name, answer, answer)),
        .. Each(Enumerable.Range(1, 3), "Common ", (type, popup, answer) =>
            popup.SetActiveCommonPopup(type, Name, answer, answer)),
        .. Each(Enumerable.Range(0, 5), "Trainer ", (type, popup, answer) =>
            popup.setActiveSoulAnimalTrainerPopup(type, 12000, answer, answer)),
        ("Delete a character", static (popup, answer) => popup.SetActiveCHARDeletePopup(answer, answer)),
        ("Leader", static (popup, answer) => popup.SetActiveSelectLeaderCharacterPopup(answer, answer)),
        ("Become an outlaw", static (popup, answer) => popup.SetActiveOutLawPopup(0, answer, answer)),
        ("Outlaw no more", static (popup, answer) => popup.SetActiveOutLawPopup(1, answer, answer)),
        ("Out of the raid", static (popup, _) => popup.SetActiveRaidKickPopup()),
        ("Death", static (popup, _) => popup.SetActiveDeadCommonPopup(0, 30)),
        ("Exchange", static (popup, answer) =>
            popup.SetActive_EventExchangePopup("3 Storm Rings for 1 Storm Sword?", answer, answer)),
        .. Each([10003, 10007, 10010, 10012, 10022, 30013, 30018, 30015], "Buy ", (product, popup, answer) =>
            popup.SetActiveBuyGoldMoneyPopup(product, answer, answer)),
        .. Each([(10009, 0, 3), (10012, 0, 4), (30014, 0, 5), (10019, 1, 1), (10012, 1, 4), (10022, 1, 5), (10019, 10, 1)],
            "Bought ", (purchase, popup, answer) =>
            popup.SetActiveResultBuyGoldMoneyPopup(purchase.Item1, purchase.Item2, purchase.Item3, answer)),
        ("The purchase failed", static (popup, answer) => popup.SetActiveFailBuyGoldMoneyPopup(1, answer)),
    ];

    /// <summary>
    /// The type's own text follows the prefix: the tuple (10009, 0, 3) becomes "Bought (10009, 0,
    /// 3)". Each sample captures its type and can be asked repeatedly.
    /// </summary>
    static IEnumerable<(string, Sample)> Each<T>(IEnumerable<T> types, string name, Action<T, UIPopUpCommon, Action> ask) =>
        types.Select(type => ($"{name}{type}", (Sample)((popup, answer) => ask(type, popup, answer))));

    /// <summary>
    /// The range goes by the numeric values of the enum, so a member added between its two ends
    /// would get the person's name too.
    /// </summary>
    static string SubjectOf(GUILD_POPUP_TYPE type) => type switch
    {
        GUILD_POPUP_TYPE.EXPANSION_GUILD => UtilitySetting.Get_GuildGradeName(1),
        GUILD_POPUP_TYPE.GUILD_MEMBER_BAN or >= GUILD_POPUP_TYPE.DELEGATION_MASTER and <= GUILD_POPUP_TYPE.SET_SUB_MASTER_CANCEL => Name,
        _ => Guild,
    };
}
