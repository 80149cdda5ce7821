namespace Vantor.Desktop;

enum InputAnswerKind { Letters, Gathered, TakesKey, LateKey, Done }

/// <summary>What the player's input program says.</summary>
/// <param name="Text">The letters that it has written, or those that it gathers so far.</param>
/// <param name="Key">One that it gives back after all.</param>
readonly record struct InputAnswer(InputAnswerKind Kind, string Text = "", WindowMessage Key = default);
