namespace Vantor.Game;

/// <summary>Makes a thing of letters that were found.</summary>
public sealed partial class UIRecipe_LetterMix : UIRecipe;
