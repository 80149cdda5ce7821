namespace Vantor.Game;

/// <summary>The domain that stands for a server's address.</summary>
public sealed class DNS
{
    public string? Domain;
    public string? Address;
}
