using static Vantor.Game.UtilitySetting;

namespace Vantor.Game;

/// <summary>Takes the bid for the right to attack a castle. Another one is added to what the guild has bid there.</summary>
public sealed class UIGuildSiegeBiddingPopup : UISubPopupBase
{
    const int Bid = 7;

    public Label? HaveBiddingTicketCountLabel, CalculatorTitlelabel, BiddingTitleLabel;

    /// <summary>The text that receives the amount from the keys.</summary>
    public Label? BiddingTicketCountLabel;

    int CastleNum;

    /// <summary>How many tickets the guild has not bid anywhere.</summary>
    static int HaveBiddingTicketCount => S01_GLOBAL_OBJECT.Instance.mG_GUILD_INFO.mBidMoney - GetAlreadyBiddingAllTicket();

    protected override void Enabled()
    {
        base.Enabled();
        Listen(BCMsgID.SERVER_SIEGE_BIDDING_UPDATE, Close);
        Listen(BCMsgID.SERVER_R_GUILD_EXPEL, Close);
    }

    public void Init(int castleNum)
    {
        CastleNum = castleNum;
        HaveBiddingTicketCountLabel?.Text = Format.Text("{0:n0}", HaveBiddingTicketCount);
        BiddingTicketCountLabel?.Text = "0";
        var hasBid = GetAlreadyBiddingTicket(CastleNum) > 0;
        CalculatorTitlelabel?.Text = VynStringTable.Get(hasBid ? 10643 : 10641);
        BiddingTitleLabel?.Text = VynStringTable.Get(hasBid ? 10644 : 10642);
    }

    public void OnClickOpenCalculator()
    {
        if (BiddingTicketCountLabel is { } amount) UICalculator.Open(HaveBiddingTicketCount, amount);
    }

    /// <summary>Sends the bid. The castles' new record closes the popup.</summary>
    public void OnClickBidding()
    {
        var amount = UICalculator.ValueIn(BiddingTicketCountLabel, int.MaxValue);
        if (amount < 1 || amount > HaveBiddingTicketCount) S01_GLOBAL_OBJECT.Instance.SHOW_MESSAGE_1(10561);
        else S02_NETWORK_OBJECT.Instance.T_GUILD_SAFE_MONEY(Bid, amount, CastleNum + 1);
    }

    public void OnClickCloseButton() => Close();
}
