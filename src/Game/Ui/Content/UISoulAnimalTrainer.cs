namespace Vantor.Game;

/// <summary>Eggs of soul animals, and who hatches them.</summary>
public sealed partial class UISoulAnimalTrainer : UIObj;
