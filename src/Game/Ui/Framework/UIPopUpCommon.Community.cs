using static Vantor.Game.PopupKind;

namespace Vantor.Game;

/// <summary>What players ask each other: a duel, a trade, friendship, to join a party, and to come to the guild's master.</summary>
public sealed partial class UIPopUpCommon
{
    const int PartyRequest = 3;
    const float SecondsToAnswer = 10;

    static readonly PopupKind[] requests =
        [Ask(11056, 11065, 10947), Ask(11057, 11066, 10947), Ask(11058, 11067, 10947), Ask(11059, 11068, 10947)];

    static readonly PopupKind waiting = Ask(11056, 10964, 10947) with { Buttons = BTN_TYPE_CANCEL_ONLY };

    static readonly PopupKind[] responses =
        [Ask(11060, 11069), Ask(11061, 11070), Ask(11062, 11071), Ask(11063, 11072), Ask(11064, 11073)];

    /// <summary>Whether two players have to agree on the question. With the death of one it is void.</summary>
    public bool IsBetweenPlayers { get; private set; }

    public static bool KnowsRequest(int type) => type >= 0 && type < requests.Length;

    public static bool KnowsResponse(int type) => type >= 0 && type < responses.Length;

    /// <summary>Shows what the player asks somebody.</summary>
    public void SetActiveCommunityRequestPopup(int type, string targetAvatarName, Action? onConfirm, Action? onCancel)
    {
        Show(requests[type], onConfirm, onCancel, targetAvatarName);
        IsBetweenPlayers = true;
    }

    /// <summary>Shows that the request is on its way. When no answer comes in time, it is taken back.</summary>
    public void SetChagneRequestPopupState(int type)
    {
        Show(waiting with { Title = requests[type].Title }, null, null);
        IsBetweenPlayers = true;
        StartGauge();
    }

    /// <summary>Shows what somebody asks the player, who refuses by not answering. Only an invitation to a party waits.</summary>
    public void SetActiveCommunityResponsePopup(int type, string requestAvatarName, Action? onConfirm, Action? onCancel)
    {
        Show(responses[type], onConfirm, onCancel, requestAvatarName);
        IsBetweenPlayers = type <= PartyRequest;
        if (type != PartyRequest) StartGauge();
    }

    void StartGauge()
    {
        Guage?.Initialize(this);
        Guage?.SetActive(true, SecondsToAnswer, "");
    }
}
