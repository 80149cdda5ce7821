using System.Net;
using System.Text.RegularExpressions;

namespace Vantor.Game;

/// <summary>A web page over the game: what it says, and the way into the browser for whoever wants to see all of it.</summary>
public sealed class WebViewBG : Component
{
    const int LongestText = 20_000;              // letters; whoever reads more does so in the browser
    const RegexOptions Linear = RegexOptions.NonBacktracking | RegexOptions.IgnoreCase | RegexOptions.Singleline;

    static readonly Regex unseen = new("<head\\b.*?</head>|<script\\b.*?</script>|<style\\b.*?</style>|<!--.*?-->", Linear);
    static readonly Regex ends = new("<br\\b[^>]*>|</(p|div|li|tr|h[1-6])>", Linear);
    static readonly Regex marks = new("<[^>]*>", Linear);

    public Label? Address, Page;
    public ScrollView? View;

    string address = "";

    /// <summary>Lays a page over everything else.</summary>
    /// <param name="parent">Whose end is that of the page, too.</param>
    public static WebViewBG? Open(string address, SceneObject? parent)
    {
        if (AssetLoad.LoadResource<SceneObject>("TITLE/WebViewPanel")?.Copy() is not { } panel) return null;
        UtilitySetting.AttachObj(panel, parent);
        if (panel.Get<WebViewBG>() is not { } view) return null;
        view.Load(address);
        return view;
    }

    void Load(string page)
    {
        address = page;
        UtilitySetting.SET_LABEL_FIXCOLOR(Address, Label.Escape(page));
        UtilitySetting.SET_LABEL_FIXCOLOR(Page, VynStringTable.Get(600016));                     // "one moment"
        StartRoutine(Read());
    }

    IEnumerator<Wait> Read()
    {
        using var answer = Web.GetText(address);
        yield return Wait.For(answer);
        if (answer.Error is { } error) Log.Detail($"The page {address} cannot be read: {error}");
        var words = answer.Result is { } page ? WordsOf(page) : "";                              // some pages are made by scripts alone
        var lines = words.Split('\n').Select(Label.Escape);
        UtilitySetting.SET_LABEL_FIXCOLOR(Page, words != "" ? string.Join('\n', lines) : VynStringTable.Get(600017));
        View?.Rewind();
    }

    /// <summary>The words of a page, without its mark-up.</summary>
    public static string WordsOf(string page)
    {
        const StringSplitOptions words = StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries;
        var text = marks.Replace(ends.Replace(unseen.Replace(page, "").ReplaceLineEndings(" "), "\n"), "");
        text = string.Join('\n', WebUtility.HtmlDecode(text).Split('\n', words).Select(static line => string.Join(' ', line.Split(' ', words))));
        return text.Length > LongestText ? text[..LongestText] + " …" : text;
    }

    public void OnClickBrowser() => WebPage.Open(address, text => UtilitySetting.SET_LABEL_FIXCOLOR(Page, text));

    public void ViewDestroy() => Object.Destroy();
}
