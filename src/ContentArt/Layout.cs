using System.Xml.Linq;

namespace Vantor.ContentArt;

/// <summary>A file that layouts can refer to, most of all another layout.</summary>
/// <param name="root">The layout with all templates put into it; none for what recipes made.</param>
sealed class Layout(string source, string bundle, string file, XElement? root)
{
    readonly Lazy<string> text = new(() => root!.ToString(SaveOptions.DisableFormatting));

    /// <summary>The path of the file that its author wrote or a recipe made.</summary>
    public string Source => source;

    public string Bundle => bundle;

    /// <summary>The file's name in the bundle.</summary>
    public string File => file;

    public XElement? Root => root;

    /// <summary>The text that the game will read.</summary>
    public string Text => text.Value;

    /// <summary>How an effect plays: "once", or "loops" until somebody takes it away. Null for other layouts.</summary>
    public string? Plays { get; init; }
}
