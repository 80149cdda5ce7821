namespace Vantor.Engine;

/// <summary>Where lines stand between the sides of their label.</summary>
public enum TextAlignment { Left, Center, Right }

/// <summary>Where a text stands between the top and the bottom of its label.</summary>
public enum VerticalAlignment { Top, Middle, Bottom }
