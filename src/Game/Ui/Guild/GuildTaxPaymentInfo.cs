namespace Vantor.Game;

/// <summary>A member who can be paid.</summary>
public sealed class GuildTaxPaymentInfo : GuildMemberData
{
    /// <summary>What is entered for one of those who are selected goes for all of them.</summary>
    public bool IsSelected { get; set; }

    /// <summary>Gold that he is to get.</summary>
    public int ReceiveToGold { get; set; }
}
