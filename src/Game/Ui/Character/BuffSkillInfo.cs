namespace Vantor.Game;

/// <summary>A place for what a screen says about buffs.</summary>
public sealed class BuffSkillInfo : UIObjContents;
