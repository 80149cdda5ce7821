namespace Vantor.Game;

/// <summary>A place for what a screen says about passive skills.</summary>
public sealed class PassiveSkillInfo : UIObjContents;
