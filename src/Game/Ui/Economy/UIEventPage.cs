namespace Vantor.Game;

/// <summary>What is given for things that were collected.</summary>
public sealed partial class UIEventPage : UIObj;
