using System.Xml.Linq;

namespace Vantor.ContentArt;

/// <summary>A file that layouts can refer to, most of all another layout.</summary>
/// <param name="root">The layout with all templates put into it; none for what recipes made.</param>
sealed class Layout(string source, string bundle, string file, XElement? root)
{
    readonly Lazy<string> text = new(() => root!.ToString(SaveOptions.DisableFormatting));

    /// <summary>The file that its author wrote or a recipe made.</summary>
    public string Source => source;

    public string Bundle => bundle;

    /// <summary>Its name in the bundle.</summary>
    public string File => file;

    public XElement? Root => root;

    /// <summary>What the game will read.</summary>
    public string Text => text.Value;

    /// <summary>Of an effect: "once", or "loops" until someone takes it away.</summary>
    public string? Plays { get; init; }
}
