namespace Vantor.Game;

/// <summary>A member who can be paid.</summary>
public sealed class GuildTaxPaymentInfo : GuildMemberData
{
    /// <summary>Whether the member is selected: what is entered for one of those goes for all of them.</summary>
    public bool IsSelected { get; set; }

    /// <summary>Gold that the member is to get.</summary>
    public int ReceiveToGold { get; set; }
}
