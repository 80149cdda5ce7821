namespace Vantor.Game;

/// <summary>Makes improvements of a thing safe again.</summary>
public sealed partial class UIChar_ImproveCountReset : Component;
