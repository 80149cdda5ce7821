namespace Vantor.Game;

/// <summary>A place for a page of the bag that has nothing to do by itself.</summary>
public sealed class UIInven_Downward : UIObjContents;
