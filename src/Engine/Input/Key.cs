/*
 * Lists keys as consecutive values: None is the zero default, and Digit0 + n or Keypad0 + n is
 * digit n.
 */
namespace Vantor.Engine;

/// <summary>The keys that the program knows.</summary>
public enum Key
{
    None,
    A, D, E, L, Q, S, W,
    Escape, Space, Shift, Enter, Backspace, Delete, Tab, Home, End, Left, Right, Up, Down, PageUp, PageDown,
    Digit0, Digit1, Digit2, Digit3, Digit4, Digit5, Digit6, Digit7, Digit8, Digit9,
    Keypad0, Keypad1, Keypad2, Keypad3, Keypad4, Keypad5, Keypad6, Keypad7, Keypad8, Keypad9,
}
