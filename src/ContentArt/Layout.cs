using System.Xml.Linq;

namespace Vantor.ContentArt;

/// <summary>A file that layouts can refer to, most of all another layout.</summary>
/// <param name="Source">The file that its author wrote or a recipe made.</param>
/// <param name="File">Its name in the bundle.</param>
/// <param name="Root">The layout with all templates put into it; none for what recipes made.</param>
sealed record Layout(string Source, string Bundle, string File, XElement? Root)
{
    /// <summary>Of an effect: "once", or "loops" until someone takes it away.</summary>
    public string? Plays { get; init; }
}
