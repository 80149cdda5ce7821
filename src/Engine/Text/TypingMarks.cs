namespace Vantor.Engine;

/// <summary>What a text input shows beside the letters of its label. Places are gaps between letters, 0 before the first.</summary>
/// <param name="Caret">Where the next letter comes.</param>
/// <param name="Selected">The letters that typing replaces.</param>
/// <param name="Composed">The letters that are not finished yet.</param>
readonly record struct TypingMarks(int Caret, bool IsCaretLit, (int From, int To) Selected, (int From, int To) Composed);
