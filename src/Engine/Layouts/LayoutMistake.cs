namespace Vantor.Engine;

/// <summary>Something wrong in a layout, and where its author finds it.</summary>
public readonly record struct LayoutMistake(string File, int Line, string Text)
{
    public override string ToString() => $"{File}({Line}): {Text}";
}
