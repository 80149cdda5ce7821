using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>A member gives of his own to the guild: merits, and tickets for hunts and for sieges.</summary>
public sealed class UIGuild_Contribution : Component
{
    public const int BIDDING_CONTRIBUTION_MAX = MostTicketsOfMember;

    const int RaidTicket = 1519, BiddingTicket = 1525;

    const int Merits = 0, RaidTickets = 1, BiddingTickets = 2;           // the rows

    /// <summary>Texts of what the member has, and of what he wants to give.</summary>
    public Label?[] ActivityLabel = [], ContributionLabel = [];

    public Label? BiddingContributionStatus;

    public void SetActive(bool active)
    {
        Object.IsActive = active;
        if (!active) Reset();
        ShowHoldings();
    }

    void Reset()
    {
        foreach (var label in ContributionLabel) label?.Text = "0";
    }

    /// <summary>Shows what the member has. What he wants to give stays.</summary>
    public void ShowHoldings()
    {
        for (var row = 0; row < ActivityLabel.Length; row++) ActivityLabel[row]?.Text = Format.Text("{0:n0}", Held(row));
        BiddingContributionStatus.SetActive(!Check_IsGuildMaster());
        BiddingContributionStatus?.Text = $"{GetMyBiddingTicketContribution()}/{BIDDING_CONTRIBUTION_MAX}";
    }

    static int Held(int row) => row switch
    {
        Merits => CurrentAvatar.mContributionPoint,
        RaidTickets => Math.Max(0, Get_inventoryItemTotalAmount(RaidTicket)),
        _ => Get_inventoryItemTotalAmount(BiddingTicket),
    };

    /// <summary>How many siege tickets the member can still give.</summary>
    static int GetBiddingContribution() =>
        Check_IsGuildMaster() ? Held(BiddingTickets) : Math.Min(Held(BiddingTickets), BIDDING_CONTRIBUTION_MAX - GetMyBiddingTicketContribution());

    // ---- how much ----

    public void OnClickOpenContributionCalculatorPopup() => Open(Merits, Held(Merits));

    public void OnClickOpenRaidTicketCalculatorPopup() => Open(RaidTickets, Held(RaidTickets));

    public void OnClickOpenSiegeTicketCalculatorPopup() => Open(BiddingTickets, Math.Max(0, GetBiddingContribution()));

    void Open(int row, int most)
    {
        if (ContributionLabel[row] is { } amount) UICalculator.Open(most, amount);
    }

    /// <summary>What was entered for a row. A check of its own tells the player that it is too much.</summary>
    int Amount(int row) => UICalculator.ValueIn(ContributionLabel[row], int.MaxValue);

    // ---- giving ----

    public void OnClick_ContributionRequest()
    {
        if (Amount(Merits) < 1) Global.SHOW_MESSAGE_1(10555);
        else if (Amount(Merits) > Held(Merits)) Global.SHOW_MESSAGE_1(10556);
        else Give(2, Merits);
    }

    public void OnClick_ContributionRaidTicketPointRequest()
    {
        if (Amount(RaidTickets) < 1) Global.SHOW_MESSAGE_1(10558);
        else if (Held(RaidTickets) == 0) return;
        else if (Amount(RaidTickets) > Held(RaidTickets)) Global.SHOW_MESSAGE_1(10559);
        else Give(4, RaidTickets);
    }

    public void OnClickSiegeTicketRequest()
    {
        var amount = Amount(BiddingTickets);
        if (!IsBiddingTime()) Global.SHOW_MESSAGE_1(10560);
        else if (amount < 1 || amount > Held(BiddingTickets)) Global.SHOW_MESSAGE_1(10561);
        else if (GetBiddingContribution() < 1) Global.SHOW_MESSAGE_1(10562);             // he has given all that he may
        else if (amount > GetBiddingContribution()) Global.SHOW_MESSAGE_1(10563);
        else
        {
            Log.Detail($"value : {amount} -> 입찰권 전용 패킷 보내기");
            Give(6, BiddingTickets);
        }
    }

    void Give(int sort, int row)
    {
        if (!S02_NETWORK_OBJECT.Instance.T_GUILD_SAFE_MONEY(sort, Amount(row), 0)) Global.Refuse(10557);
    }
}
