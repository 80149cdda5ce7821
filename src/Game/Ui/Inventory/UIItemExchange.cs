namespace Vantor.Game;

/// <summary>Things for better things.</summary>
public sealed partial class UIItemExchange : UIObj;
