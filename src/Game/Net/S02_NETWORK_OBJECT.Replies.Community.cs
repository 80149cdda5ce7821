/*
 * Turns the server's messages about dealings between two players into popups, stored state and
 * answers. R_COMMUNITY_OK is the centre: by sort and result it has the player asked (BeAsked),
 * shows a duel's course (FollowDuel) or works through an outcome from a table (Follow). The
 * popup's buttons call the onCallback methods, which answer through Respond or Decline, and what
 * comes of that arrives in R_COMMUNITY_OK again. IsBusy is shared by these steps and tells the
 * rest of the game that the player is occupied. Friend lists and arrivals are handled apart from
 * this exchange.
 */
using static Vantor.Game.CommunitySort;
using static Vantor.Game.CommunityStep;

namespace Vantor.Game;

/// <summary>What two players ask each other: a duel, a trade, friendship, to join a party.</summary>
public sealed partial class S02_NETWORK_OBJECT
{
    const int Yes = 1, No = 2;

    /// <summary>
    /// Can only be set here; the flag itself lives in S01_GLOBAL_OBJECT. BeAsked, Follow, Respond
    /// and the end of a duel set it, and the last one to do so wins.
    /// </summary>
    static bool IsBusy
    {
        set => S01_GLOBAL_OBJECT.Instance.IsPlayerOccupiedByNetwork = value;
    }

    partial void R_OBJECT_COMMUNITY_INFO(in ObjectCommunityMessage message)
    {
        // Without a player actor for this index and unique number nothing is stored.
        if (Actor<PlayerActor>(ObjectSort.Player, message.ObjectIndex, message.UniqueNumber) is not { } player) return;
        // Taken by ref, so that the name below is written into the actor's own record and not into
        // a copy.
        ref var shown = ref player.AvatarInfo;
        // The order is fixed: state, step, partner index, partner unique number. CopyTo throws if
        // the target holds fewer than four.
        int[] state = [message.State, message.Step, message.PartnerIndex, message.PartnerUnique];
        state.CopyTo(shown.mCommunityObjectInfo, 0);
        shown.mCommunityObjectName = message.Partner;
        message.Place.CopyTo(shown.mCommunityCoordInfo);
        Tell(() => UIController.Screen<UITrade>()?.UpdateTradeState(player.ClientIndex));
    }

    partial void R_COMMUNITY_OK(in CommunityAnswer message)
    {
        // A lambda cannot capture an in parameter, so the message is copied first.
        var answer = message;
        Tell(() =>
        {
            // Sort and result decide together. A pair without a case of its own is looked up in
            // the table, and one that is missing there too does nothing.
            switch (answer.Sort, answer.Result)
            {
                case (Duel, 4): BeAsked(answer, kind: 0, option: 1, isBusy: false, onCallbackPvpResponseOk, onCallbackPvpResponseCancel); break;
                case (Trade, 4): BeAsked(answer, kind: 1, option: 2, isBusy: true, onCallbackTradeResponseOk, onCallbackTradeResponseCancel); break;
                case (Friend, 4):
                    BeAsked(answer, kind: 2, option: 3, isBusy: true, onCallbackFriendRequestResponseOK,
                        onCallbackFriendRequestResponseCancel);
                    break;
                case (Party, 5):
                    BeAsked(answer, kind: 3, option: null, isBusy: false, onCallbackPartyResponseOk, onCallbackPartyResponseCancel);
                    break;
                case (DuelAnswer, >= 7 and <= 13): FollowDuel(answer); break;
                default: if (CommunityOutcome.All.TryGetValue((answer.Sort, answer.Result), out var outcome)) Follow(outcome, answer); break;
            }
        });
    }

    /// <summary>Asks the player on behalf of somebody else, unless he does not want to be asked.</summary>
    /// <param name="option">Where he says so; null where the server has looked already.</param>
    void BeAsked(in CommunityAnswer question, int kind, int? option, bool isBusy, Action accept, Action decline)
    {
        // Any setting but 1 refuses at once, without a popup and without touching IsBusy. The
        // refusal goes out under the question's sort plus 2, so it depends on how the sorts are
        // numbered.
        if (option is { } place && UtilitySetting.CurrentAvatar.mCommunityOptionInfo[place] != 1)
        {
            T_COMMUNITY(question.Sort + 2, No, 0);
            return;
        }
        // Trade and friendship occupy the player as soon as he is asked; a duel or a party does
        // not until he answers.
        IsBusy = isBusy;
        // Has to come before the new popup is shown, or it would clear the question itself.
        if (question.Sort == Trade && IsOwnDead) UIController.Instance?.ClearPopup();
        // If the asking player has no actor here, the question is still shown, with an empty name.
        var name = Actor<PlayerActor>(ObjectSort.Player, question.ObjectIndex, question.UniqueNumber)?.AvatarInfo.mAvatarName ?? "";
        UIController.Instance?.SetActiveCommunityResponsePopup(kind, name, accept, decline);
    }

    /// <summary>
    /// Also false while there is no own actor, so a missing character does not count as dead.
    /// </summary>
    bool IsOwnDead => Own is { IsAlive: false };

    /// <summary>
    /// Works through one outcome: text first, then the busy flag, then each step whose flag is set.
    /// Flags can be combined, so one outcome may close a popup and open a trade as well.
    /// </summary>
    void Follow(in CommunityOutcome outcome, in CommunityAnswer answer)
    {
        const int alsoSaid = 100493;
        var (global, steps) = (S01_GLOBAL_OBJECT.Instance, outcome.Steps);
        var text = VynStringTable.Get(outcome.Text);
        // This one result gets a second text, added on a new line.
        if (answer is { Sort: AgreeToTrade, Result: 3 }) text += " \n " + VynStringTable.Get(alsoSaid);
        if (outcome.IsRed) global.SHOW_MESSAGE_2(text, Color.Red);
        else global.SHOW_MESSAGE_1(text);
        IsBusy = outcome.IsBusy;
        if (UIController.Instance is { } controller)
        {
            // Kinds follow from the order of the sorts: below Trade is 0, from Trade to below
            // Friend 1, from Friend to below Party 2, the rest 3. A new sort has to be numbered to
            // fit.
            var kind = KindOf(answer.Sort);
            // The popup is closed only if it is about this same kind, so news of a trade leaves a
            // question about a party open.
            if (steps.HasFlag(CloseRequest) && controller.IsAskingFor(kind) || steps.HasFlag(CloseAnswer) && controller.IsAskedFor(kind))
                controller.ClearPopup();
            if (steps.HasFlag(AwaitAnswer) && controller.IsAskingFor(kind)) controller.SetChangeRequestPopupState(kind);
        }
        // Uses the sort of the answer as it came, unlike BeAsked, which adds 2.
        if (steps.HasFlag(Refuse)) T_COMMUNITY(answer.Sort, No, 0);
        if (steps.HasFlag(EndTrade)) UI_InGame?.CloseTradeInfo();
        // The step alone is not enough: the popup of the dead opens only if the own character is
        // dead by now.
        if (steps.HasFlag(SeeDeath) && IsOwnDead) ShowDeath();
        if (steps.HasFlag(BeginDuel)) StartDuel();
        if (steps.HasFlag(BeginTrade)) OpenTrade(answer.ObjectIndex, answer.UniqueNumber);
        if (steps.HasFlag(ShowRegistered)) UIController.Screen<UITrade>()?.SetRegisterItemsComplete(answer.ObjectIndex, answer.UniqueNumber);
        if (steps.HasFlag(ShowAccepted)) UIController.Screen<UITrade>()?.SetAcceptingTrade(answer.ObjectIndex, answer.UniqueNumber);
    }

    /// <summary>What an exchange is about, as the popups count it.</summary>
    static int KindOf(int sort) => sort switch { < Trade => 0, < Friend => 1, < Party => 2, _ => 3 };

    /// <summary>
    /// Opens the popup with a count of 0, where R_REVIVE_TIME passes the time from its message.
    /// </summary>
    void ShowDeath()
    {
        ref readonly var own = ref UtilitySetting.CurrentAvatar;
        UIController.Instance?.DeadPopupOpen(own.mExperiencePenalty, own.mOutlawPoint, LoseItemFactors, 0);
    }

    void StartDuel()
    {
        UI_InGame?.UIUseItem?.SetEnable(true);
        Own?.EnterDuel();
    }

    /// <summary>Shows how a duel goes: five seconds are counted down, and in the end one has won.</summary>
    void FollowDuel(in CommunityAnswer news)
    {
        // Results 7 to 13 come in here: 7 announces the duel, 8 to 11 count down, 12 begins it and
        // 13 ends it.
        const int announced = 7, begins = 12, over = 13;
        var panel = UI_InGame?.UIpvpInfo;
        switch (news.Result)
        {
            case announced:
                panel?.SetActiveCount(true, 5);
                panel?.SetActivateSTART(true);
                break;
            case begins: panel?.SetActivateSTART(false); break;
            case over:
                UI_InGame?.UIUseItem?.SetEnable(true);
                // Reset before the check for an own actor, so that leaving early there cannot keep
                // the player busy.
                IsBusy = false;
                if (Own is not { } own) return;
                own.CombatMode = false;
                // The message names the winner: if it is the own character he has won, otherwise
                // he has lost.
                if (own.Matches(news.ObjectIndex, news.UniqueNumber)) panel?.SetActivateVICTORY(true);
                else panel?.SetActivateLOSE(true);
                break;
            // Counts down from 12: result 8 shows 4, 9 shows 3, 10 shows 2 and 11 shows 1.
            default: panel?.SetActiveCount(true, begins - news.Result); break;
        }
    }

    void OpenTrade(int partnerIndex, int partnerUnique)
    {
        // Empties the five own offers before the window opens, so that nothing from an earlier
        // trade is left. The loop goes by ref, as changing a copy would not reach the array.
        foreach (ref var offer in UtilitySetting.CurrentAvatar.mTradeInfo.AsSpan(0, 5)) offer.mIndex = 0;
        UI_InGame?.SetActiveTradeInfo(partnerIndex, partnerUnique);
    }

    /// <summary>
    /// R_COMMUNITY_OK hands these to the popup in pairs. Refusing a duel or a trade goes through
    /// Decline, which sends nothing for the dead; refusing friendship or a party is always sent.
    /// </summary>
    public void onCallbackPvpResponseOk() => Respond(DuelAnswer, Yes);
    public void onCallbackPvpResponseCancel() => Decline(DuelAnswer);
    public void onCallbackTradeResponseOk() => Respond(TradeAnswer, Yes);
    public void onCallbackTradeResponseCancel() => Decline(TradeAnswer);
    public void onCallbackFriendRequestResponseOK() => Respond(FriendAnswer, Yes);
    public void onCallbackFriendRequestResponseCancel() => Respond(FriendAnswer, No);
    public void onCallbackPartyResponseOk() => Respond(PartyAnswer, Yes);
    public void onCallbackPartyResponseCancel() => Respond(PartyAnswer, No);

    /// <summary>Sends the player's answer to somebody's question. The server's reply to it closes the popup.</summary>
    void Respond(int sort, int answer)
    {
        // Stays set until a later message changes it, usually the outcome that Follow works
        // through.
        IsBusy = true;
        T_COMMUNITY(sort, answer, 0);
    }

    /// <summary>Turns a question down. The dead need not answer: the server has done so for them.</summary>
    void Decline(int sort)
    {
        // Only closes the popup; IsBusy stays as BeAsked left it.
        if (IsOwnDead) UIController.Instance?.ClearPopup();
        else Respond(sort, No);
    }

    partial void R_FRIEND_INFO(in FriendMessage message)
    {
        const int isHere = 5;
        var (news, friends) = (message, UtilitySetting.CurrentAvatar.mFriendInfo);
        Log.Detail($"Friend {news.Slot}, {news.Name}, level {news.Level} in zone {news.Zone}: {news.Sort}");
        // The cast turns a negative slot into a huge number, so one comparison checks both ends:
        // -1 becomes 4294967295.
        var isKnownSlot = (uint)news.Slot < (uint)friends.Length;
        switch (news.Sort)
        {
            // With a slot outside the list no case fits, and the news is dropped.
            case 1 or 2 when isKnownSlot:
                friends[news.Slot] = news.Name;
                Tell(() => UIController.Screen<UIFriends>()?.UpdateFriendList(new() { Name = news.Name }));
                break;
            case 3 or 4:
                // The screen goes by name, so the friend disappears from it even if the slot is
                // unknown.
                if (isKnownSlot) friends[news.Slot] = "";
                Tell(() => UIController.Screen<UIFriends>()?.RemoveFriendData(news.Name));
                break;
            case isHere:
                // Only the screen learns this; the stored names stay as they are. Of the zone the
                // last three digits count: 2037 becomes 37.
                Tell(() => UIController.Screen<UIFriends>()?.UpdateFriendList(new()
                {
                    Name = news.Name, IsLogin = true, Lv = news.Level, ZoneNumber = news.Zone % 1000, Tribe = [news.Tribe1, news.Tribe2],
                    GuildName = news.Guild, MarkSort = news.Mark, MarkColor = news.MarkColor,
                }));
                break;
        }
    }

    /// <summary>Welcomes who comes into the world, with an empty chat.</summary>
    partial void R_LOGIN_INFO(in LoginMessage message)
    {
        Log.Detail($"{message.Name} has come: {message.Value}");
        // Arrivals of others are only logged. The chat is emptied just for the player himself, and
        // only if its panel exists.
        if (message.Name != UtilitySetting.CurrentAvatar.mAvatarName || UI_InGame?.UIIngameChat is not { } chat) return;
        Tell(() =>
        {
            chat.InitTextList();
            chat.AddTextList(0, UtilitySetting.CHAT_ALARM_CLOLOR, VynStringTable.Get(10235), "");
        });
    }

    partial void R_LOGOUT_INFO(in LogoutMessage message) => Log.Detail($"{message.Name} has gone: {message.Value}");
}
