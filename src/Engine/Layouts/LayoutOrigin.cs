namespace Vantor.Engine;

/// <summary>Where an element or attribute was written, when it came into a layout from another file.</summary>
sealed record LayoutOrigin(string File, int Line);
