namespace Vantor.Engine;

/// <summary>A text that came as a file: a table, a list of strings, settings.</summary>
public sealed class TextFile(string text) : Asset
{
    public string Text => text;
}
