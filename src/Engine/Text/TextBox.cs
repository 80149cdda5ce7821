namespace Vantor.Engine;

/// <summary>What becomes of a text that is larger than its label.</summary>
public enum TextOverflow
{
    /// <summary>The text is written smaller.</summary>
    Shrink,

    /// <summary>The text ends with dots where there is no more room.</summary>
    Cut,

    /// <summary>The label takes the text's size: its height, and without wrapping its width too.</summary>
    Grow,

    /// <summary>Only a part of the text is seen, which a text list or a text input moves.</summary>
    Scroll,
}

/// <summary>The room for a text and how it may fill it. All lengths are in widget units.</summary>
readonly record struct TextBox(
    float Width, float Height, float FontSize, bool Wraps, TextOverflow Overflow, float LetterSpacing, float LineSpacing);
