namespace Vantor.Engine;

/// <summary>The kinds of letters that the interface is written in.</summary>
public enum FontStyle
{
    Regular,
    Bold,

    /// <summary>Letters as a brush draws them, for headings.</summary>
    Title,
}
