namespace Vantor.Game;

/// <summary>Pages that open in the player's browser.</summary>
static class WebPage
{
    /// <summary>Opens a page. Refuses an address of any other kind than a web page's.</summary>
    /// <param name="say">Tells the player where else to find the page when nothing opens it. Without one, a short message does.</param>
    public static void Open(string address, Action<string>? say = null)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out var page) || page.Scheme is not ("http" or "https"))
        {
            Log.Warning($"\"{address}\" is no address of a web page");
            return;
        }
        App.AddressFailed = () => (say ?? S01_GLOBAL_OBJECT.Instance.SHOW_MESSAGE_1)(VynStringTable.Get(600014, page.GetLeftPart(UriPartial.Path)));
        Log.Detail($"The browser opens {page.GetLeftPart(UriPartial.Path)}");
        App.OpenAddress(page);
    }
}
