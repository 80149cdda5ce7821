namespace Vantor.ContentArt;

/// <summary>What a button's picture tells about it.</summary>
enum ButtonState { Normal, Hover, Pressed, Disabled }
