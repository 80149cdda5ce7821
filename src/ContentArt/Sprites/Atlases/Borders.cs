namespace Vantor.ContentArt;

/// <summary>Parts of a sprite, in widget units, that keep their size when it is stretched.</summary>
readonly record struct Borders(int Left, int Top, int Right, int Bottom);
