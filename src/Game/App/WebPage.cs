namespace Vantor.Game;

/// <summary>Pages that open in the player's browser.</summary>
static class WebPage
{
    /// <summary>Refuses an address of any other kind than a web page's.</summary>
    public static void Open(string address)
    {
        if (Uri.TryCreate(address, UriKind.Absolute, out var page) && page.Scheme is "http" or "https") App.OpenAddress(page);
        else Log.Warning($"\"{address}\" is no address of a web page");
    }
}
