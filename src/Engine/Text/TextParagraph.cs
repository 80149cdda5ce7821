namespace Vantor.Engine;

/// <summary>One entry of a text list, with its mark-up.</summary>
public sealed class TextParagraph(string text)
{
    public string Text = text;
}
