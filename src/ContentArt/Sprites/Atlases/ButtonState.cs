namespace Vantor.ContentArt;

/// <summary>The states of a button that its picture shows.</summary>
enum ButtonState { Normal, Hover, Pressed, Disabled }
