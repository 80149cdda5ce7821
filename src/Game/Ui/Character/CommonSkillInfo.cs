namespace Vantor.Game;

/// <summary>A place for what a screen says about skills for everybody.</summary>
public sealed class CommonSkillInfo : UIObjContents;
