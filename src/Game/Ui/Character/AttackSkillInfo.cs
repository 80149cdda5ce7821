namespace Vantor.Game;

/// <summary>A place for what a screen says about attacks.</summary>
public sealed class AttackSkillInfo : UIObjContents;
